namespace Trovanites.Game;

/// All masks and all runes. They count as seen when it closes.
public sealed class InventoryPopUp : PopUp
{
    const float Width = 1080, Height = 1860, TabsY = -298;
    const int MaskTab = 0, RuneTab = 1;

    TabBar tabs = null!;
    internal FloatEffect maskNotification = null!;
    FloatEffect runeNotification = null!;

    public InventoryMasks Masks { get; private set; } = null!;
    public InventoryRunes Runes { get; private set; } = null!;
    public BaseButton RuneButton => tabs.ButtonOf(RuneTab);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        tabs.OnSelected += Show;
        Follower.Attach(this, static () => (MasksManager.Instance.NewMaskAvailable, RunesManager.Instance.NewRuneAvailable), UpdateNotifications);
        Show(MaskTab);
    }

    /// Masks count the runes of their heroes, and runes show the masks of theirs: each half changes the other.
    void Show(int tab)
    {
        Masks.GameObject.SetActive(tab == MaskTab);
        Runes.GameObject.SetActive(tab == RuneTab);
        if (tab == MaskTab) Masks.RearrangeMasks();
        else
        {
            // Whoever leaves the masks has done with turning them to dust.
            Masks.ResetMaskPanel();
            Runes.RearrangeRunes();
        }
    }

    void UpdateNotifications()
    {
        maskNotification.Toggle(MasksManager.Instance.NewMaskAvailable);
        runeNotification.Toggle(RunesManager.Instance.NewRuneAvailable);
    }

    /// The new mastery, or an open list of orders.
    public override Action? CloseOverlay => Runes.rankUpPanel.CloseShown ?? Masks.sortButton.CloseChoices ?? Runes.sortButton.CloseChoices;

    public override void callCloseCallback()
    {
        MasksManager.Instance.ResetAllMaskStatus();
        RunesManager.Instance.ResetAllRuneStatus();
        base.callCloseCallback();
    }

    public static InventoryPopUp Build() => PopUpFrame.Create<InventoryPopUp>(Language.Get("UI_INVENTORY", "game"), Width, Height, static pop =>
    {
        pop.tabs = TabBar.Build(pop.Panel, 0, TabsY, 1000, (Language.Get("UI_MASKS", "game"), Color.Hex("#D98A1E")), (Language.Get("UI_RUNE_PLURAL", "game"), Color.Hex("#2F7FB8")));
        float height = Height + TabsY - PopUpFrame.Margin;
        pop.Masks = InventoryMasks.Build(pop.Panel, 0, TabsY, Width, height);
        pop.Runes = InventoryRunes.Build(pop.Panel, 0, TabsY, Width, height, pop.popMain);
        pop.maskNotification = pop.Panel.BobbingBadge(-30, TabsY + 76, out _);
        pop.runeNotification = pop.Panel.BobbingBadge(470, TabsY + 76, out _);
    });
}
