namespace Trovanites.Game;

/// All runes, as wide as the screen. They count as seen when it closes.
public sealed class InventoryPopUp : PopUp
{
    const float Width = 1080, Height = 1860;

    public InventoryRunes Runes { get; private set; } = null!;

    public override void callCloseCallback()
    {
        RunesManager.Instance.ResetAllRuneStatus();
        base.callCloseCallback();
    }

    public static InventoryPopUp Build() => PopUpFrame.Create<InventoryPopUp>(Language.Get("UI_INVENTORY", "game"), Width, Height,
        static pop => pop.Runes = InventoryRunes.Build(pop.Panel, 0, PopUpFrame.ContentY, Width, Height + PopUpFrame.ContentY - PopUpFrame.Margin, pop.popMain));
}
