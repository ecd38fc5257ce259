/*
 * Lays out the cat's window: the scene with the current factor, three lamps with the factor of
 * each step, a larger lamp for the last step, the time and the video button. Build only places the
 * parts and writes the words that don't change; UpdateAllAdsItem sets the rest from the level.
 */
namespace Trovanites.Game;

partial class ClawOfMidasPopUp
{
    /// <summary>
    /// Each row hangs on the one above, so moving SceneY moves all. From ContentY they lie at -215,
    /// -525, -700 and -845.
    /// </summary>
    const float SceneY = PopUpFrame.ContentY - 215, LampY = SceneY - 310, TimeY = LampY - 175, ButtonY = TimeY - 145;

    Text currentBoostAmountText = null!, descriptionText = null!, countDownText = null!;
    ToggleImage[] lamps = [];
    ToggleImage maxLamp = null!;
    GameObject countDownBackground = null!, vipPointReward = null!;
    ProgressBar countDownFill = null!;
    ImageButton watchAdButton = null!;

    static string Words(string key) => Language.Get(key, "game");
    static string FactorText(int level) => "x" + MidasManager.GetGoldBoostAmount(level);

    public static ClawOfMidasPopUp Build() => PopUpFrame.Create<ClawOfMidasPopUp>(Words("UI_POPUP_MIDAS_TITLE"), 1050, 1186, static pop =>
    {
        var scene = pop.Panel.Plate(Palette.Ground, 0, SceneY, 978, 430).Transform;
        MidasCatView.Build(scene, -230, 4, 380);
        scene.Label(Words("UI_POPUP_MIDAS_GOLD"), 230, 100, TextKind.Label, width: 440);
        pop.currentBoostAmountText = scene.Label("", 230, -20, 130, Palette.Gold, width: 440);

        // The order matters: lamps[i] stands for level i + 1, and both the lighting and the bounce
        // count on it.
        pop.lamps = [pop.Lamp(1, -390), pop.Lamp(2, -235), pop.Lamp(3, -80)];
        var most = pop.Panel.Plate(Palette.Ground, 250, LampY, 478, 150).Transform;
        pop.maxLamp = LampOn(most, -170, 0, 92);
        // The chance at the highest level, whatever the present one is.
        string chance = new StatModifier(StatModifier.Type.GoldenMonsterChanceIncrease, MidasManager.GetGoldenMonsterBoostAmount(MidasManager.MAX_ADCOUNT)).GetDescription();
        most.Label(chance, 55, 0, TextKind.Note, Color.White, width: 320, height: 120);

        // The boost is kept in seconds and told in hours: 7200 reads as 2. The text shares its
        // place with the countdown, and UpdateAllAdsItem shows at most one of them.
        pop.descriptionText = pop.Panel.Label(Language.Format("UI_POPUP_MIDAS_DESC", "game", Content.PowerUps.MonsterGoldBoost / 3600), 0, TimeY, TextKind.Words, width: 920, height: 90);
        pop.countDownFill = pop.Panel.Bar(0, TimeY, 900, 60);
        // The bar's parent, so hiding it takes fill and time along.
        pop.countDownBackground = pop.countDownFill.Transform.Parent!.GameObject;
        pop.countDownText = pop.countDownFill.Transform.Label("", 0, 0, TextKind.Number);

        pop.watchAdButton = pop.Panel.TextButton("", 0, ButtonY, 560);
        pop.vipPointReward = VipPointReward.Build(pop.watchAdButton.Transform, 225, 62, 1).GameObject;
    });

    ToggleImage Lamp(int level, float x)
    {
        Panel.Label(FactorText(level), x, LampY - 60, TextKind.Name, Palette.Gold, width: 150);
        return LampOn(Panel, x, LampY + 16, 104);
    }

    static ToggleImage LampOn(Transform parent, float x, float y, float size) => parent.Picture("midas/light-off", x, y, size, size).Toggle("midas/light", "midas/light-off");
}
