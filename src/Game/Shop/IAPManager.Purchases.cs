namespace Trovanites.Game;

partial class IAPManager
{
    /// Granted by the server, and still held by the store.
    readonly HashSet<string> unconfirmed = [];

    public void RequestItemPurchase(string productId, Action<PurchaseResult>? callback, Dictionary<string, object?>? selection) =>
        RequestPurchaseInternal(productId, false, callback, selection);
    public void RequestSubscriptionPurchase(string productId, Action<PurchaseResult>? callback, Dictionary<string, object?>? selection) =>
        RequestPurchaseInternal(productId, true, callback, selection);

    void RequestPurchaseInternal(string productId, bool isSubscription, Action<PurchaseResult>? callback, Dictionary<string, object?>? selection)
    {
        if (GetReady() is not PurchaseStatus.SUCCESS and var obstacle)
        {
            callback.Raise(new(obstacle));
            return;
        }
        // Or the store would hand over once more what a full disk has kept here.
        Confirm([]);
        Agent.purchaseItem(productId, (code, message, purchase) =>
        {
            if (purchase == null)
            {
                var failure = Failure(code, message);
                callback.Raise(failure);
                if (failure.status == PurchaseStatus.IAP_ERROR) Log.Warning($"PurchaseCompletedCallback {code} : {message}");
                return;
            }
            var expiry = isSubscription ? GetSubscriptionInfo(productId)?.ExpireDate : null;
            ServerManager.Instance.ClaimIAP(purchase.transactionId, purchase.productId, expiry, selection, result => ClaimIAPCallback(purchase, result, callback));
        });
    }

    static PurchaseResult Failure(IAPCode code, string message)
    {
        var status = StatusOf(code);
        return status == PurchaseStatus.INTERNET_NOT_AVAILABLE ? new(status) : new(status, iapCode: code, errorMessage: message);
    }

    /// What isn't confirmed stays with the store and comes back at the next start.
    static void ClaimIAPCallback(IAPVerifiedProduct purchase, ServerManager.PlayerActionResult result, Action<PurchaseResult>? callback)
    {
        switch (result.status)
        {
            case PlayerActionStatus.SUCCESS:
                callback.Raise(new(PurchaseStatus.SUCCESS, purchase, result.Read<ShopReturnData>()));
                ConfirmItemPurchase(purchase.productId);
                break;
            case PlayerActionStatus.ITEM_ALREADY_OWNED:
                callback.Raise(new(PurchaseStatus.ITEM_ALREADY_OWNED, purchase));
                break;
            default:
                callback.Raise(new(PurchaseStatus.SERVER_ERROR, purchase, serverError: result.error));
                break;
        }
    }

    public static void ConfirmItemPurchase(string productId) => Confirm([productId]);

    /// The store may forget them once their goods are on disk. What couldn't be written waits for the next call.
    static void Confirm(IEnumerable<string> productIds)
    {
        var unconfirmed = Instance.unconfirmed;
        unconfirmed.UnionWith(productIds);
        if (unconfirmed.Count == 0 || !Preferences.Flush()) return;
        Agent.confirmPurchases(unconfirmed);
        unconfirmed.Clear();
    }

    /// Claims what the store holds. The results are those that bring something new.
    public void RestorePurchases(Action<RestoreResult>? callback, Dictionary<string, object?>? selection)
    {
        if (GetReady() is not PurchaseStatus.SUCCESS and var obstacle)
        {
            callback.Raise(new(obstacle, []));
            return;
        }
        Agent.restorePurchases((code, message, purchases) =>
        {
            if (purchases != null)
            {
                Restore(purchases, false, selection, (result, _) => callback.Raise(result));
                return;
            }
            var failure = Failure(code, message);
            callback.Raise(new(failure.status, [], failure.iapCode, null, failure.errorMessage));
            if (failure.status == PurchaseStatus.IAP_ERROR) Log.Warning($"RestorePurchasesCallback {code} : {message}");
        });
    }

    /// The store may forget what the server has granted. The rest is claimed now.
    public static void VerifyOwnedPurchases(List<IAPVerifiedProduct> purchases, Action<RestoreResult>? callback, Dictionary<string, object?>? selection) =>
        Restore(purchases, isVerifyOnly: true, null, (result, open) =>
        {
            if (open.Count > 0) Restore(purchases.FindAll(p => open.Contains(p.productId)), isVerifyOnly: false, selection, (claimed, _) => callback.Raise(claimed));
            else callback.Raise(result);
        });

    /// Answers also which products the server hasn't granted.
    static void Restore(List<IAPVerifiedProduct> purchases, bool isVerifyOnly, Dictionary<string, object?>? selection, Action<RestoreResult, List<string>> callback) =>
        ServerManager.Instance.RestorePurchases(purchases, isVerifyOnly, selection, answer =>
        {
            if (!answer.isSuccess)
            {
                callback(new(PurchaseStatus.SERVER_ERROR, [], serverError: answer.error), []);
                return;
            }
            var results = answer.Read<RestorePurchasesReturnData>().purchaseResults;
            // Before the server has seen the save it doesn't know whether what it granted has ever come.
            bool hasSeenSave = ServerManager.Instance.HasSeenSave;
            var settled = results.ToLookup(r => r.status == PlayerActionStatus.SUCCESS || r.status == PlayerActionStatus.ITEM_ALREADY_OWNED && hasSeenSave, static r => r.productId);
            callback(new(PurchaseStatus.SUCCESS, [.. results.Where(static r => r.status == PlayerActionStatus.SUCCESS)]), [.. settled[false]]);
            Confirm(settled[true]);
        });
}
