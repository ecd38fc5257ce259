/*
 * Lays out the idle gold window in two forms: gold alone, or gold with a block for stages and
 * masks. Both use AddGold, and positions are counted down from Below, the lower edge of the
 * GoldHeap. The texts are created empty and filled by RefreshPopUp; in the form with gold alone,
 * those for progress stay null.
 */
namespace Trovanites.Game;

partial class IdleGoldPopUp
{
    const float Below = PopUpFrame.ContentY - GoldHeap.Height;

    public static IdleGoldPopUp BuildGold() => PopUpFrame.Small<IdleGoldPopUp>(Words("TITLE"), static pop => pop.AddGold(0), 670 + GoldHeap.Height);

    /// Also tells of stages and masks, or where the team got stuck.
    public static IdleGoldPopUp BuildProgress() => PopUpFrame.Small<IdleGoldPopUp>(Words("TITLE"), static pop =>
    {
        // Moves the amount and the buttons down by 200 to make room for the counts; the window is
        // 200 higher for it, 870 instead of 670.
        pop.AddGold(-200);
        pop.progress = pop.Panel.Group("Progress", 0, Below - 165);
        pop.stageAmountText = AddCount(pop.progress, "icons/milestone", "STAGES", -180);
        pop.maskAmountText = AddCount(pop.progress, "icons/new-mask", "MASKS", 180);
        // Lies in the same place as the group above, since RefreshPopUp shows only one of the two.
        pop.standstillText = pop.Panel.Label("", 0, Below - 165, TextKind.Name, width: 700);
    }, 870 + GoldHeap.Height);

    static string Words(string key) => Language.Get("UI_POPUP_IDLE_" + key, "game");

    void AddGold(float below)
    {
        GoldHeap.Build(Panel, PopUpFrame.ContentY);
        Panel.Label(Words("DESC"), 0, Below - 40, TextKind.Label, width: 700);
        goldEarnAmountText = Panel.Label("", 0, Below - 140 + below, 80, Palette.Gold, width: 700);
        watchAdButton = Panel.TextButton(Util.InsertSprite(Util.SpriteType.WatchAd) + Words("DOUBLE"), 200, Below - 330 + below, 370);
        vipPointReward = VipPointReward.Build(watchAdButton.Transform, 140, 62, 1).GameObject;
        var collect = Panel.TextButton(Words("COLLECT"), -200, Below - 330 + below, 370, look: "secondary").WayOut();
        // Collecting is nothing but closing, as CloseThePop hands over the gold.
        collect.OnClick += CloseThePop;
    }

    static Text AddCount(Transform parent, string icon, string words, float x)
    {
        var plate = parent.Plate(Palette.Ground, x, 0, 330, 170).Transform;
        plate.Picture(icon, -95, 0, 110, 110);
        plate.Label(Words(words), 50, -42, TextKind.Note);
        return plate.Label("", 50, 18, TextKind.Heading);
    }
}
