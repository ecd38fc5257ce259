/*
 * Tells the player that gems are short, as a pop-up when IsVipAvailable holds and as an alert line
 * otherwise. Open chooses the form; in the pop-up SetData subscribes ShowMissing to gem changes,
 * and OnDestroyed takes it off again.
 */
namespace Trovanites.Game;

/// Something costs more gems than there are.
public sealed partial class NotEnoughGemPoUp : PopUp<NotEnoughGemPoUp.Data>
{
    /// The whole price.
    public readonly record struct Data(long gemNeeded);

    internal Text missing = null!;

    /// New players only get a short line.
    public static void Open(long price)
    {
        if (MilestoneManager.IsVipAvailable) PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.NOT_ENOUGH_GEM, new Data(price), PopInsertType.IMMEDIATE);
        else PopUpManager.Instance.PlayAlertMessage(new(Language.Get("UI_GEM_NOTENOUGH", "game")));
    }

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        PlayerManager.Instance.OnGemUpdated += ShowMissing;
        ShowMissing();
    }

    /// <summary>
    /// With a price of 500 and 380 gems the amount shown is 120. It stops at 0 when the gems
    /// outgrow the price while the pop-up is open.
    /// </summary>
    void ShowMissing() =>
        missing.Value = Language.Format("UI_POPUP_GEMS_MISSING", "game", Util.InsertSprite(Util.SpriteType.Gem) + LongConversion.GemDisplayString(Math.Max(0, PopUpData.gemNeeded - PlayerManager.Instance.Gem)));

    protected override void OnDestroyed()
    {
        // The player manager can be gone before the pop-up is, and then there is no event left to
        // leave.
        if (PlayerManager.isInstanceReady) PlayerManager.Instance.OnGemUpdated -= ShowMissing;
    }

    public static NotEnoughGemPoUp Build() => PopUpFrame.Small<NotEnoughGemPoUp>(Language.Get("UI_GEM_NOTENOUGH", "game"), static pop =>
    {
        pop.Panel.Balance(Util.SpriteType.Gem, 0, -260);
        pop.missing = pop.Panel.Label("", 0, -370, TextKind.Name, width: 760);
        pop.Panel.Label(Language.Get("UI_POPUP_GEMS_HINT", "game"), 0, -490, TextKind.Words, Palette.Soft, width: 720, height: 140);
    }, 620);
}
