namespace Trovanites.Game;

/// The billing service of a store. It holds a purchase until the game confirms that its goods have come.
public interface IStoreService
{
    /// Whose purchases these are.
    string UserId { get; set; }
    IReadOnlyList<StoreProduct> Products { get; }

    void Initialize(IStoreListener listener);
    /// Ends in the listener's `ProcessPurchase` or `OnPurchaseFailed`.
    void InitiatePurchase(string productId);
    void ReplaceSubscription(string oldProductId, string productId);
    void ConfirmPendingPurchase(string productId);
    /// Where the player ends a subscription.
    void ManageSubscription(string productId, Action? changed = null);

    /// Null while the player doesn't hold it.
    string? GetReceipt(string productId);
    /// Null for somebody who never had it.
    SubscriptionInfo? GetSubscriptionInfo(string productId);
}

public interface IStoreListener
{
    void OnInitialized();
    void OnInitializeFailed(StoreFailure reason);
    /// Also comes unasked, for what was never confirmed.
    void ProcessPurchase(string productId);
    void OnPurchaseFailed(string productId, StoreFailure reason);
}

public sealed record StoreProduct(ProductDefinition Definition, IAPProduct Offer, bool IsForSale = true);

public enum StoreFailure
{
    Unknown, PurchasingUnavailable, NoProductsAvailable, AppNotKnown, ExistingPurchasePending, ProductUnavailable, SignatureInvalid, UserCancelled, PaymentDeclined,
    DuplicateTransaction,
}
