namespace Trovanites.Game;

/// Every purchase with real money comes through here, and its goods are booked here.
partial class ShopManager
{
    /// What the buyer chose for the purchase that isn't granted yet.
    Dictionary<string, object?> saveIapSelection = [];

    public event Action? OnAnySubscriptionActiveChanged;

    /// The one that the player has or could have.
    public SubscriptionShopItem SubscriptionItem => !SubscriptionItemNormal.IsActive && PlayerManager.Instance.IsPreregisteredPlayer ? SubscriptionItemPrereg : SubscriptionItemNormal;
    public bool IsSubscriptionActive => SubscriptionItem.IsActive;

    void AnySubscription_OnActiveChanged() => OnAnySubscriptionActiveChanged.Raise();

    /// `selection` holds the buyer's choices, for products that need some. The callback comes exactly once.
    public void RequestItemPurchase(IAPShopItem item, Action<IAPManager.PurchaseResult>? callback, Dictionary<string, object?>? selection = null) =>
        RequestItemPurchase(item.ProductId, item.ItemType == ProductType.Subscription, callback, selection);

    public void RequestItemPurchase(string productId, bool isSubscription, Action<IAPManager.PurchaseResult>? callback, Dictionary<string, object?>? selection = null)
    {
        // One set of choices can be kept: what was paid for with an earlier one is fetched first, unless it is this product, which then comes as chosen now.
        if (selection != null && saveIapSelection.Count > 0 && IAPManager.GetVerifiedProduct(productId) == null)
        {
            RestorePurchases(restored =>
            {
                if (restored.status == IAPManager.PurchaseStatus.SUCCESS) Buy();
                else callback.Raise(new(restored.status, null, null, restored.iapCode, restored.serverError, restored.errorMessage));
            });
            return;
        }
        Buy();

        void Buy()
        {
            if (selection != null)
            {
                saveIapSelection = selection;
                // The server must know the heroes among whom the buyer chose.
                GameManager.Instance.SaveGame(true);
            }
            var (store, answer) = (IAPManager.Instance, (result => Book(result, selection)) + callback);
            if (isSubscription) store.RequestSubscriptionPurchase(productId, answer, selection);
            else store.RequestItemPurchase(productId, answer, selection);
        }
    }

    void Book(IAPManager.PurchaseResult result, Dictionary<string, object?>? selection)
    {
        if (result.status != IAPManager.PurchaseStatus.SUCCESS) return;
        string productId = result.verifiedProduct!.productId;
        CountPack(productId);
        if (FindItem(productId) is SubscriptionShopItem subscription) subscription.CheckActive(false, subscription.CheckActiveState);
        else GiveItems(result.shopReturnData);
        Forget(selection);
        GameManager.Instance.SaveGame(false);
    }

    void CountPack(string productId)
    {
        if (productId == RotatingPromotionItem.ProductId) rotatingPromotionPack.SetPurchased();
    }

    /// Choices for another purchase stay.
    void Forget(Dictionary<string, object?>? selection)
    {
        if (saveIapSelection == selection) saveIapSelection = [];
    }

    /// Fetches what was paid for and never came.
    public void RestorePurchases(Action<IAPManager.RestoreResult>? callback)
    {
        var selection = saveIapSelection;
        IAPManager.Instance.RestorePurchases((result => BookRestored(result, selection)) + callback, selection);
    }

    void BookRestored(IAPManager.RestoreResult result, Dictionary<string, object?> selection)
    {
        if (result.status != IAPManager.PurchaseStatus.SUCCESS) return;
        foreach (var granted in result.purchaseResults) GiveRestored(granted);
        Forget(selection);
        GameManager.Instance.SaveGame(false);
    }

    /// Some products are paid out by a scene that doesn't run now.
    void GiveRestored(PurchaseResults granted)
    {
        CountPack(granted.productId);
        // A bundle with all extras is the same offer as the one with two.
        if (serverPromoDict.Keys.FirstOrDefault(id => granted.productId.StartsWith(id, StringComparison.Ordinal)) is { } promotion) RemoveServerPromotion(promotion);
        GiveItems(granted.shopReturnData);
        PlayerManager.Instance.AddGem(FindItem(granted.productId)?.Contents.HiddenGems ?? 0);
    }

    /// A purchase that broke off after it was paid is granted now, and the player hears of it.
    void CheckOwnedItems()
    {
        if (!isDataLoaded || !IAPManager.Instance.IsProductLoaded) return;
        var owned = IAPManager.Instance.GetOwnedItemsList().FindAll(static p => Instance.FindItem(p.productId) is { } item && CheckItemValidForPurchase(item));
        var selection = saveIapSelection;
        if (owned.Count > 0) IAPManager.VerifyOwnedPurchases(owned, result =>
        {
            BookRestored(result, selection);
            TellRestored(result);
        }, selection);
    }

    static void TellRestored(IAPManager.RestoreResult result)
    {
        if (result.purchaseResults.Count == 0) return;
        if (result.Brings(EMPRESS_PACK_ID)) PerksManager.Instance.PurchaseEmpress();
        PopUpManager.Instance.OpenPop(PopupWindowType.PURCHASES_RESTORED);
    }
}
