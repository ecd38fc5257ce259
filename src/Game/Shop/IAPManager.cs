/*
 * Connects to the store for the current user, loads the product list with the purchases the store
 * still holds, and answers questions about both. Control runs through callbacks: OnStart calls
 * InitIAPAgent, its success calls LoadIAPProducts, and a successful load fills both lists and
 * raises OnProductListLoaded. A step that fails leaves its flag as it was, and GetReady later
 * takes the chain up again at the step that is missing. Until the first successful load both lists
 * are empty.
 */
namespace Trovanites.Game;

/// Purchases with real money: the store sells, the server grants, and only then the store forgets the purchase.
public sealed partial class IAPManager : MonoSingleton<IAPManager>
{
    public const string PREREG_PRODUCT_ID = ProductSettings.Preregistration;

    List<IAPProduct> _listOfProduct = [];
    List<IAPVerifiedProduct> _listOfOwnItems = [];

    public event Action? OnProductListLoaded;

    public bool IsAgentInit { get; private set; }
    public bool IsProductLoaded { get; private set; }

    static IAPAgent Agent => IAPAgent.Instance;

    public List<IAPProduct> GetProductList() => _listOfProduct;
    /// What the store still held for the player when its list came.
    public List<IAPVerifiedProduct> GetOwnedItemsList() => _listOfOwnItems;

    protected override void OnStart() => InitIAPAgent();

    void InitIAPAgent()
    {
        Agent.setUserId(AccountManager.UserId);
        Agent.init(InitCallback);
    }

    void InitCallback(IAPCode result, string error)
    {
        if (result == IAPCode.PLUGIN_ERROR_MSG) Log.Warning(error);
        // Leaving here keeps IsAgentInit false, so the next GetReady goes through init again and
        // not straight to the product list.
        if (result != IAPCode.SUCCESS) return;
        IsAgentInit = true;
        LoadIAPProducts();
    }

    void LoadIAPProducts() => Agent.requestIAPProduct(RequestIAPProductCompletedCallback);

    void RequestIAPProductCompletedCallback(IAPCode code, string message, List<IAPProduct>? products, List<IAPVerifiedProduct>? owned)
    {
        if (code == IAPCode.PLUGIN_ERROR_MSG) Log.Warning(message);
        // A failed reload returns before the assignment, so the flag and lists of an earlier load
        // stay in use.
        if (code != IAPCode.SUCCESS) return;
        (IsProductLoaded, _listOfProduct, _listOfOwnItems) = (true, products!, owned!);
        foreach (var purchase in owned!) Log.Info("Owned Item : " + purchase.productId);
        // Raised after the flag and both lists are set, so handlers can read them. Each successful
        // load raises it again, so a handler must bear being called more than once.
        OnProductListLoaded.Raise();
    }

    /// <summary>
    /// The first reason that applies wins: a player who is offline and has no user gets
    /// INTERNET_NOT_AVAILABLE.
    /// </summary>
    PurchaseStatus Readiness =>
        !ServerManager.IsConnectionReachable ? PurchaseStatus.INTERNET_NOT_AVAILABLE
        : !AccountManager.IsUserAvailable ? PurchaseStatus.USER_NOT_AVAILABLE
        : !IsProductLoaded ? PurchaseStatus.IAP_NOT_INITIALIZED
        : PurchaseStatus.SUCCESS;

    /// A store that isn't ready is asked once more, for the next try.
    PurchaseStatus GetReady()
    {
        var readiness = Readiness;
        // Init handed over the id of its own moment; setting it again ties what follows to the
        // account in use now.
        if (readiness == PurchaseStatus.SUCCESS) Agent.setUserId(AccountManager.UserId);
        else if (readiness == PurchaseStatus.IAP_NOT_INITIALIZED && IsAgentInit) LoadIAPProducts();
        else if (readiness == PurchaseStatus.IAP_NOT_INITIALIZED) InitIAPAgent();
        // This is the status from before the reload was asked for. The caller gets
        // IAP_NOT_INITIALIZED even though loading has begun, and only a later call can return
        // SUCCESS.
        return readiness;
    }

    public static SubscriptionInfo? GetSubscriptionInfo(string productId) => Agent.getSubscriptionInfo(productId);
    public static void CheckIsSubscriptionActive(string productId, Action<IAPCode> callback) => Agent.checkSubscriptionActive(productId, (code, _) => callback(code));
    /// Null without a receipt.
    public static IAPVerifiedProduct? GetVerifiedProduct(string productId) => Agent.getIAPVerifiedProduct(productId);
    public static void UpdateServerSubscriptionDate(string productId, string transactionId, DateTime expiry) =>
        ServerManager.Instance.UpdateSubscriptionDate(productId, transactionId, expiry);

    /// For tries without a store.
    public static DateTime AddTestSubscriptionData(string productId) => Clock.UtcNow.AddMinutes(10);
    public static bool GetTestSubscriptionActive(string productId) => false;
    public static DateTime GetTestSubscriptionExpiryDate(string productId) => default;

    /// Asks the server about the store's mark of players who registered before the game came out.
    public void CheckIsPreregisteredPlayer(Action<PurchaseStatus, bool> callback)
    {
        // Reads Readiness and not GetReady, so asking here starts no reload. With any status but
        // SUCCESS the false means "not known", not "not registered".
        if (Readiness != PurchaseStatus.SUCCESS) callback(Readiness, false);
        else if (!_listOfOwnItems.Exists(static p => p.productId == PREREG_PRODUCT_ID) || GetVerifiedProduct(PREREG_PRODUCT_ID) is not { } mark) callback(PurchaseStatus.SUCCESS, false);
        else ServerManager.Instance.UpdatePreregistration(mark.transactionId, mark.productId, result =>
            callback(result.isSuccess ? PurchaseStatus.SUCCESS : PurchaseStatus.SERVER_ERROR, result.isSuccess && result.value?["isPrereg"]?.GetValue<bool>() == true));
    }
}
