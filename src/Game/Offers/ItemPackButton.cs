/*
 * Opens the present item pack from the HUD: AssignItemPack sets the pack and its picture, and
 * TriggerClick opens the window and keeps the button out meanwhile. A purchase hides the button,
 * whether the window was opened here or by GameManager, whose event is held from OnStart to
 * OnDestroyed.
 */
namespace Trovanites.Game;

/// The present pack of items.
public sealed class ItemPackButton : OfferButton
{
    ShopManager.ItemPackData? itemPackData;

    protected override void OnStart()
    {
        base.OnStart();
        GameManager.Instance.OnItemPackPurchased += OnPurchasedCallback;
    }

    protected override void OnDestroyed()
    {
        GameManager.Living?.OnItemPackPurchased -= OnPurchasedCallback;
        base.OnDestroyed();
    }

    public void AssignItemPack(string? productId)
    {
        // Without a product id the earlier pack and picture stay.
        if (string.IsNullOrEmpty(productId)) return;
        itemPackData = ShopManager.GetItemPackData(productId);
        if (itemPackData != null) PromoSprite = itemPackData.icon;
        // The badge shows while the pack has no expiry date, the same test by which GameManager
        // decides to open it by itself.
        ToggleNotification(!ShopManager.Instance.ItemPackHasExpireDate);
    }

    public override void TriggerClick()
    {
        base.TriggerClick();
        if (itemPackData != null && UIManager.OpenItemPackPopUp(itemPackData.itemPackType, PopInsertType.IMMEDIATE, PopUpCartType.ButtonPopUp).popUp is { } offer)
        {
            offer.onPurchased += OnPurchasedCallback;
            KeepOutFor(offer);
        }
        ToggleNotification(false);
    }

    static void OnPurchasedCallback() => HUDUIManager.Instance.ToggleItemPackButton(false);

    public static ItemPackButton Build(Transform parent) => Build<ItemPackButton>(parent, null);
}
