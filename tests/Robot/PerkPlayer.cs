using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Robot;

/// Keeps charms for where he hasn't been for long, and buys one when he is rich, if he buys any. The hunter's waits for a boss.
sealed class PerkPlayer(bool buys) : ITabPlayer
{
    /// Times the price that he must own.
    const int Rich = 10;
    /// Of his highest stage. Below it the team needs no help.
    const double Far = 0.9;

    static PerksUI Page => UIManager.Instance.GetMenuUI<PerksUI>();
    MerchantItem? Wanted => Array.Find(Page.merchantItems, i => Helps(i.AssignedPerk!));

    bool Helps(Perk perk) => perk is { IsLock: false, IsActive: false } && PlayerManager.Instance.Stage >= Far * PlayerManager.Instance.MaxStage
        && (perk.InventoryCount > 0 || buys && PlayerManager.Instance.Gem >= Rich * perk.Cost)
        && (perk is not KillPerk || GameManager.Instance.CurrentWaveType is GameManager.WaveType.MiniBoss or GameManager.WaveType.Boss);

    public MenuType Tab => MenuType.Perk;
    public bool HasSomethingToDo => TutorialManager.Instance.HasUnlockPerk && Wanted != null;

    public bool Act()
    {
        if (Wanted is not { } item) return false;
        Hand.TapIn(Page.scroll, item);
        return true;
    }

    public bool Act(PopUp popUp)
    {
        if (popUp is ActivatePerkPopUp) return true;
        if (popUp is not MerchantPopUp merchant || !Helps(merchant.PopUpData)) return false;
        var button = merchant.inventoryButton.GameObject.ActiveSelf ? merchant.inventoryButton : merchant.purchaseButton;
        if (!merchant.IsAnimating) Hand.Tap(button);
        return true;
    }
}
