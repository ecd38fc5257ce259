/*
 * Shows one charm in the tab and opens its window on a click. AssignMerchantItem binds the tile to
 * a charm; from then on the charm's events lead to Refresh, and OnUpdate counts down the time
 * while it is active. The badge is switched through UpdateNotification, which also tells PerksUI
 * to look at the tiles again.
 */
namespace Trovanites.Game;

/// A charm in the tab.
public sealed partial class MerchantItem : BaseButton
{
    Perk? assignedPerk;
    bool isFree;

    public Perk? AssignedPerk => assignedPerk;

    public event Action<MerchantPopUp>? OnTutorialGoldPopUpOpen;
    public event Action? OnNotificationUpdated;

    protected override void OnCreated() => OnClick += MerchantItem_OnClick;

    public void AssignMerchantItem(Perk? perk)
    {
        // Leaves the former charm while assignedPerk still points to it; after the next line its
        // handlers could no longer be removed.
        Listen(false);
        assignedPerk = perk;
        if (perk == null) return;
        nameText.Value = perk.Name;
        icon.Sprite = perk.IconSprite;
        lockText.Value = Language.Format("UI_UNLOCK_DESC", "game", perk.UnlockStage);
        Refresh();
        Listen(true);
        Follower.Attach(this, () => perk.Cost, UpdatePriceText);
    }

    /// <summary>
    /// Removes before it adds, so a repeated call doesn't subscribe twice. Without a charm it does
    /// nothing.
    /// </summary>
    void Listen(bool on)
    {
        if (assignedPerk is not { } perk) return;
        perk.OnActiveStateChanged -= Refresh;
        perk.OnInventoryCountChanged -= Refresh;
        perk.OnUnlock -= Unlocked;
        if (!on) return;
        perk.OnActiveStateChanged += Refresh;
        perk.OnInventoryCountChanged += Refresh;
        perk.OnUnlock += Unlocked;
    }

    void Unlocked()
    {
        Refresh();
        UpdateNotification(true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (assignedPerk is { IsActive: true }) UpdatePriceText();
    }

    /// Price, charges in the stock, time left or stage: one of them stands below the picture.
    void Refresh()
    {
        var perk = assignedPerk!;
        bool isLocked = perk.IsOutOfReach;
        // With 3 charges and the charm at rest the stock is shown and the price hidden. While it
        // is active, or free for the tutorial, the charges don't count.
        bool isInStock = !isFree && perk is { IsActive: false, InventoryCount: > 0 };
        icon.SetGrey(isLocked);
        lockIcon.SetActive(isLocked);
        lockText.GameObject.SetActive(isLocked);
        inventoryText.Value = Language.Format("UI_POPUP_MERCHANT_PERK_COUNT", "game", perk.InventoryCount);
        inventoryText.GameObject.SetActive(isInStock);
        priceText.GameObject.SetActive(!isLocked && !isInStock);
        // Reads what the line above has set, so it must follow it. An active charm shows its time
        // without the plate.
        pricePlate.SetActive(priceText.GameObject.ActiveSelf && !perk.IsActive);
        activeGlow.SetActive(perk.IsActive);
        UpdatePriceText();
    }

    void UpdatePriceText() => priceText.Value = isFree ? Language.Get("UI_FREE", "game")
        : assignedPerk!.IsActive ? DateTimeEx.SecondsToHourMinutesString(assignedPerk.DurationRemaining)
        : Util.InsertSprite(Util.SpriteType.Gem) + assignedPerk.Cost;

    /// <summary>
    /// Needs an assigned charm, since Refresh reads it unchecked.
    /// </summary>
    public void SetTutorialPrice(bool free)
    {
        isFree = free;
        Refresh();
    }

    public void UpdateNotification(bool show)
    {
        // Toggled before the event, because PerksUI reads IsPlaying in its handler.
        notification.Toggle(show);
        OnNotificationUpdated.Raise();
    }

    void MerchantItem_OnClick()
    {
        if (assignedPerk is not { } perk) return;
        var popUp = (MerchantPopUp)PopUpManager.Show(PopupWindowType.MERCHANT, perk);
        OnTutorialGoldPopUpOpen.Raise(popUp);
        // A locked charm keeps its badge until it can be used.
        if (!perk.IsLock || DebugTools.UnlockAllMinStages) UpdateNotification(false);
    }
}
