/*
 * Runs purchases, restores and subscription checks against the store and answers each caller with
 * an IAPCode. A purchase passes Open, which stores its id and callback, then goes to the store,
 * whose reply comes back through ProcessPurchase or OnPurchaseFailed and ends in AnswerPurchase,
 * which frees the place again. Restores and subscription checks are answered within the call and
 * don't take that place. Ids of held purchases stay in m_purchases until a consumable is
 * confirmed.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class IAPAgent
{
    /// <summary>
    /// Empty while no purchase is open. It is set and cleared together with m_purchaseCallback, and
    /// a store reply counts as the answer only if its id matches.
    /// </summary>
    string m_purchasingId = "";
    Action<IAPCode, string, IAPVerifiedProduct?>? m_purchaseCallback;

    (IAPCode code, string message) Refusal =>
        Application.DataFolder == null ? NoFolder
        : checkInternetNotAvailable ? NoInternet
        : checkCannotMakePurchased ? (IAPCode.IAP_NOT_ENABLE, "You need to enable In App Purchase")
        : checkInitNotDone ? (IAPCode.INITIALIZATION_INCOMPLETE, "Initialization isn't complete. Please wait a while")
        : !isShopLoaded ? (IAPCode.PRODUCTS_NOTYET_LOADED, "request Inventory isn't called")
        : default;

    /// What the store still holds is handed over without another sale.
    public void purchaseItem(string productId, Action<IAPCode, string, IAPVerifiedProduct?> callback)
    {
        // On false the callback has already had its answer.
        if (!Open(productId, callback)) return;
        IAPSetting.Tell("purchaseItem=> identifiers: " + productId);
        IAPSetting.Tell("callPurchaseItem=> identifiers: " + productId);
        // A consumable that was paid for but never confirmed is such a case: the store reported it
        // unasked, Hold kept it, and its receipt still exists. Buying it again then delivers it
        // without a new payment.
        if (m_purchases.Contains(productId) && Store.GetReceipt(productId) != null) AnswerPurchase(IAPCode.SUCCESS);
        else Store.InitiatePurchase(productId);
    }

    /// From one subscription, which must be running, to another.
    public void updateSubscription(string oldProductId, string productId, Action<IAPCode, string, IAPVerifiedProduct?> callback)
    {
        // The place is taken before the old subscription is checked, so a failed check must go
        // through AnswerPurchase to free it.
        if (!Open(productId, callback)) return;
        IAPSetting.Tell($"updateSubscription=> identifiers: {oldProductId} to {productId}");
        checkSubscriptionActive(oldProductId, (code, _) =>
        {
            if (code == IAPCode.SUCCESS) Store.ReplaceSubscription(oldProductId, productId);
            else AnswerPurchase(IAPCode.SUBSCRIPTION_UPDATE_FAIL, "Old Subscription is not active");
        });
    }

    /// <summary>
    /// Returns true with the place taken, or false after telling the caller why not.
    /// </summary>
    bool Open(string productId, Action<IAPCode, string, IAPVerifiedProduct?> callback)
    {
        // No objection is `default`: its code has to equal SUCCESS, and its message is null.
        var refusal = Refusal;
        // Taking a second purchase here would overwrite the first callback, and its caller would
        // never hear back.
        if (refusal.code == IAPCode.SUCCESS && m_purchaseCallback != null) refusal = (IAPCode.OTHER_PURCHASE_PENDING, nameof(IAPCode.OTHER_PURCHASE_PENDING));
        if (refusal.code == IAPCode.SUCCESS && Find(productId) == null) refusal = (IAPCode.PRODUCT_UNAVAILABLE, nameof(IAPCode.PRODUCT_UNAVAILABLE));
        if (refusal.code != IAPCode.SUCCESS)
        {
            // Goes to the new caller's callback; a purchase that is already open stays untouched.
            callback(refusal.code, refusal.message, null);
            return false;
        }
        (m_purchasingId, m_purchaseCallback) = (productId, callback);
        return true;
    }

    void IStoreListener.ProcessPurchase(string productId)
    {
        // A restore is answered at once, so none is ever open.
        IAPSetting.Tell($"Process Purchase: {productId}, isRestoringNow: {false}, isPurchasingNow: {m_purchaseCallback != null}");
        // Has to come before the answer: the callback may call confirmPurchase, which takes a
        // consumable out of m_purchases, and holding it afterwards would put it back.
        Hold(productId);
        if (productId == m_purchasingId) AnswerPurchase(IAPCode.SUCCESS);
    }

    void IStoreListener.OnPurchaseFailed(string productId, StoreFailure reason)
    {
        Log.Info($"Product Id: {productId}, FailReason: {reason}");
        if (reason == StoreFailure.DuplicateTransaction && Find(productId) is { Definition.type: ProductType.Subscription } subscription)
            Log.Info("isItem Available for purchases?: " + subscription.IsForSale);
        // A failure for an id that isn't open is only logged. DuplicateTransaction means that the
        // player already has it and counts as SUCCESS, though AnswerPurchase still turns that into
        // HAS_NO_RECEIPT if no receipt is found.
        if (productId != m_purchasingId) Log.Error("Purchase Callback is missing!");
        else AnswerPurchase(reason switch
        {
            StoreFailure.PurchasingUnavailable => IAPCode.PURCHASING_UNAVAILABLE,
            StoreFailure.ExistingPurchasePending => IAPCode.OTHER_PURCHASE_PENDING,
            StoreFailure.ProductUnavailable => IAPCode.PRODUCT_UNAVAILABLE,
            StoreFailure.SignatureInvalid => IAPCode.SIGNATURE_INVALID,
            StoreFailure.UserCancelled => IAPCode.PLAYER_CANCEL,
            StoreFailure.PaymentDeclined => IAPCode.PAYMENT_DECLINE,
            StoreFailure.DuplicateTransaction => IAPCode.SUCCESS,
            _ => IAPCode.UNKNOWN,
        });
    }

    /// <summary>
    /// Closes the open purchase and tells its caller. SUCCESS always comes with a verified purchase
    /// and an empty message; otherwise the purchase is null and the message falls back on the
    /// code's name, such as PLAYER_CANCEL.
    /// </summary>
    void AnswerPurchase(IAPCode code, string? message = null)
    {
        // The receipt is looked up while m_purchasingId still holds the id. Both fields are then
        // cleared before the callback runs, so that it can start the next purchase itself.
        var (callback, purchase) = (m_purchaseCallback, code == IAPCode.SUCCESS ? getIAPVerifiedProduct(m_purchasingId) : null);
        (m_purchasingId, m_purchaseCallback) = ("", null);
        if (code == IAPCode.SUCCESS && purchase == null) code = IAPCode.HAS_NO_RECEIPT;
        callback.Raise(code, purchase != null ? "" : message ?? code.ToString(), purchase);
    }

    /// What the store holds, as far as it is known here: no dialogue is shown.
    public void restorePurchases(Action<IAPCode, string, List<IAPVerifiedProduct>?> callback)
    {
        var (code, message) = Refusal;
        // The list is null on a refusal, but empty when nothing is held.
        callback(code, message ?? "", code == IAPCode.SUCCESS ? HeldPurchases() : null);
    }

    /// The goods have come. Consumables can then be sold again.
    public void confirmPurchase(string productId)
    {
        // Other types stay in m_purchases, so buying them again is answered from their receipt.
        if (Find(productId) is { Definition.type: ProductType.Consumable }) m_purchases.Remove(productId);
        Store.ConfirmPendingPurchase(productId);
    }

    public void confirmPurchases(IEnumerable<string> productIds)
    {
        foreach (string id in productIds) confirmPurchase(id);
    }

    static StoreProduct? Find(string productId) => Store.Products.FirstOrDefault(p => p.Definition.id == productId);

    /// Null without a receipt.
    public IAPVerifiedProduct? getIAPVerifiedProduct(string productId)
    {
        // The receipt is JSON whose Payload is again JSON, stored as text, hence the second parse.
        // Text that isn't valid JSON throws. `validationData` gets the signed json first and its
        // signature second.
        if (Find(productId) is not { } product || Store.GetReceipt(productId) is not { } text) return null;
        var receipt = JsonNode.Parse(text)!;
        var payload = JsonNode.Parse((string)receipt["Payload"]!)!;
        return new(productId, (string)receipt["TransactionID"]!, [(string)payload["json"]!, (string)payload["signature"]!], product.Definition);
    }

    /// <summary>
    /// Null also until initialization is done.
    /// </summary>
    public SubscriptionInfo? getSubscriptionInfo(string productId) => isShopInit ? Store.GetSubscriptionInfo(productId) : null;

    public void checkSubscriptionActive(string productId, Action<IAPCode, SubscriptionInfo?> callback)
    {
        var code = Refusal.code;
        // An unknown product ends here as well, as INVALID_TYPE.
        if (code == IAPCode.SUCCESS && Find(productId) is not { Definition.type: ProductType.Subscription }) code = IAPCode.INVALID_TYPE;
        if (code != IAPCode.SUCCESS)
        {
            callback(code, null);
            return;
        }
        IAPSetting.Tell("checkSubscription=> identifiers: " + productId);
        var info = Store.GetSubscriptionInfo(productId);
        // An expired subscription still hands its info over; only VERIFY_FAIL comes with null.
        callback(info == null ? IAPCode.VERIFY_FAIL : info.IsExpired ? IAPCode.EXPIRED : IAPCode.SUCCESS, info);
    }

    public void manageSubscription(string productId, Action? changed = null) => Store.ManageSubscription(productId, changed);
    /// Only another platform has receipts to refresh.
    public static void refreshiOSReceipt(Action<IAPCode, string> callback) => callback(IAPCode.CLIENT_ERROR, "not support!");
    /// Only another platform lets a game arrange its store page.
    public static void setPromotionStoreOrder(IEnumerable<string> productIds) { }
    public static void setPromotionStoreItemVisibility(string productId, bool isVisible) { }
    public static void checkPreorder() => Log.Info("checkPreOrder - Not Supported");
}
