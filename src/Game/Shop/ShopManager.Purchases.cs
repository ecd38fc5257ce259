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
        // One set of choices can be kept: what an earlier one paid for is fetched first.
        if (selection != null && saveIapSelection.Count > 0)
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
                GameManager.Instance.SaveGame(false);
            }
            var store = IAPManager.Instance;
            if (isSubscription) store.RequestSubscriptionPurchase(productId, result => Book(result, selection, callback), selection);
            else store.RequestItemPurchase(productId, result => Book(result, selection, callback), selection);
        }
    }

    void Book(IAPManager.PurchaseResult result, Dictionary<string, object?>? selection, Action<IAPManager.PurchaseResult>? callback)
    {
        if (result.status != IAPManager.PurchaseStatus.SUCCESS)
        {
            callback.Raise(result);
            return;
        }
        string productId = result.verifiedProduct!.productId;
        CountPack(productId);
        if (FindItem(productId) is SubscriptionShopItem subscription)
        {
            subscription.CheckActive(false, () =>
            {
                subscription.CheckActiveState();
                callback.Raise(result);
            });
            return;
        }
        GiveItems(result.shopReturnData);
        Forget(selection);
        GameManager.Instance.SaveGame(false);
        callback.Raise(result);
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
        IAPManager.Instance.RestorePurchases(result => BookRestored(result, selection, callback), selection);
    }

    void BookRestored(IAPManager.RestoreResult result, Dictionary<string, object?> selection, Action<IAPManager.RestoreResult>? callback)
    {
        if (result.status == IAPManager.PurchaseStatus.SUCCESS)
        {
            foreach (var granted in result.purchaseResults) GiveRestored(granted);
            Forget(selection);
            GameManager.Instance.SaveGame(false);
        }
        callback.Raise(result);
    }

    /// Some products are paid out by a scene that doesn't run now.
    void GiveRestored(PurchaseResults granted)
    {
        var player = PlayerManager.Instance;
        CountPack(granted.productId);
        GiveItems(granted.shopReturnData);
        player.AddGem(FindItem(granted.productId)?.Contents.HiddenGems ?? 0);
        if (granted.shopReturnData?.extraReturnData is not { } bought) return;
        player.SetIapSlotDatas(bought.slotResults);
        player.KeepTokensForResults();
    }

    /// A purchase that broke off after it was paid is granted now, and the player hears of it.
    void CheckOwnedItems()
    {
        if (!isDataLoaded || !IAPManager.Instance.IsProductLoaded) return;
        var owned = IAPManager.Instance.GetOwnedItemsList().FindAll(static p => Instance.FindItem(p.productId) is { } item && CheckItemValidForPurchase(item));
        var selection = saveIapSelection;
        if (owned.Count > 0) IAPManager.VerifyOwnedPurchases(owned, result => BookRestored(result, selection, TellRestored), selection);
    }

    static void TellRestored(IAPManager.RestoreResult result)
    {
        if (result.purchaseResults.Count == 0) return;
        if (result.Brings(EMPRESS_PACK_ID)) PerksManager.Instance.PurchaseEmpress();
        PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.PURCHASES_RESTORED);
    }
}
