/*
 * Brings the store up and loads its products, keeping the flags that decide which requests are let
 * through. The order is init, then the store's OnInitialized, a short wait, isShopInit, and then
 * requestIAPProduct, which sets isShopLoaded; purchases are refused before that. Refusals are
 * answered through the same callback as successes, with a code and a message. The list m_purchases
 * is shared with the purchase methods of this class.
 */
namespace Trovanites.Game;

/// The game's side of the store. Every request gets exactly one answer, and one purchase is open at a time.
public sealed partial class IAPAgent : Component, IStoreListener
{
    /// <summary>
    /// Fetched from the current GameEngine, so the agent isn't tied to a static field.
    /// </summary>
    sealed class Slot { public IAPAgent? Instance; }

    const float InitDelay = 1;

    static readonly (IAPCode, string) NoFolder = (IAPCode.DEVICE_PATH_EMPTY, "Persistent Data Path is Null!"), NoInternet = (IAPCode.INTERNET_CONNECTION, "No Internet Connection");

    /// <summary>
    /// Ids of what the player holds, each once, since Hold is the only way in.
    /// </summary>
    readonly List<string> m_purchases = [];
    /// <summary>
    /// Turned off when the store reports PurchasingUnavailable, and stays off for as long as this
    /// agent lives.
    /// </summary>
    bool m_isIAPEnabled = true;
    Action<IAPCode, string>? m_initCallback;

    /// It goes with the scene, so that the next player's purchases are read anew.
    public static IAPAgent Instance
    {
        get
        {
            var slot = GameEngine.Current.Single<Slot>();
            // An agent that was destroyed no longer exists by this test, and a new one takes its
            // place with empty state.
            return slot.Instance.Exists() ? slot.Instance : slot.Instance = new GameObject("IAPPlugin").Add<IAPAgent>();
        }
    }

    public static IAPAgent CreateInstanceIfNeeded() => Instance;

    public bool isShopInit { get; private set; }
    public bool isShopLoaded { get; private set; }
    public static bool checkInternetNotAvailable => !ServerManager.IsConnectionReachable;
    public bool checkInitNotDone => !isShopInit;
    public bool checkCannotMakePurchased => !m_isIAPEnabled;

    public void setUserId(string userId) => Store.UserId = userId;
    public void clearUserId() => Store.UserId = "";
    public string getUserId() => Store.UserId;

    public void init(Action<IAPCode, string> callback)
    {
        if (Application.DataFolder == null) Answer(callback, NoFolder);
        else if (checkInternetNotAvailable) Answer(callback, NoInternet);
        else if (isShopInit) callback(IAPCode.INIT_DONE_PREV, "Init Done Before!");
        else
        {
            // Stored before the call, because the store may fail within Initialize and answer at
            // once, as LocalStore does.
            m_initCallback = callback;
            Store.Initialize(this);
        }
    }

    static void Answer(Action<IAPCode, string> callback, (IAPCode code, string message) refusal) => callback(refusal.code, refusal.message);

    void IStoreListener.OnInitialized() => StartRoutine(EndInit());

    IEnumerator<Wait> EndInit()
    {
        // Requests during this second get INITIALIZATION_INCOMPLETE. LocalStore reports its
        // unconfirmed purchases right after OnInitialized, so they are already held when requests
        // are let in.
        yield return Wait.RealSeconds(InitDelay);
        isShopInit = true;
        AnswerInit(IAPCode.SUCCESS, "");
    }

    void IStoreListener.OnInitializeFailed(StoreFailure reason)
    {
        Log.Warning("Billing failed to initialize!");
        switch (reason)
        {
            // Only this failure shuts purchases off. After the others init can be called again, as
            // isShopInit is still false.
            case StoreFailure.PurchasingUnavailable:
                Log.Warning("Billing disabled!");
                m_isIAPEnabled = false;
                AnswerInit(IAPCode.IAP_NOT_ENABLE, "In App Purchase Disabled!");
                break;
            case StoreFailure.NoProductsAvailable:
                Log.Warning("No products available for purchase!");
                AnswerInit(IAPCode.INITIALIZATION_INCOMPLETE, "No available Product can be purchased!");
                break;
            case StoreFailure.AppNotKnown:
                const string Unknown = "Is your App correctly uploaded on the relevant publisher console?";
                Log.Error(Unknown);
                AnswerInit(IAPCode.INITIALIZATION_INCOMPLETE, Unknown);
                break;
            default: AnswerInit(IAPCode.UNKNOWN, reason.ToString()); break;
        }
    }

    void AnswerInit(IAPCode code, string message)
    {
        var callback = m_initCallback;
        // Cleared before the callback runs: if that calls init again, its new callback must not be
        // wiped.
        m_initCallback = null;
        callback.Raise(code, message);
    }

    /// <summary>
    /// Succeeds once per agent. Later calls get PRODUCTS_ALREDY_LOADED and null for both lists.
    /// </summary>
    public void requestIAPProduct(Action<IAPCode, string, List<IAPProduct>?, List<IAPVerifiedProduct>?> callback)
    {
        (IAPCode code, string message) refusal =
            Application.DataFolder == null ? NoFolder
            : checkInitNotDone ? (IAPCode.INITIALIZATION_INCOMPLETE, "Initialization isn't complete. Please retry/wait a while")
            : checkInternetNotAvailable ? NoInternet
            : isShopLoaded ? (IAPCode.PRODUCTS_ALREDY_LOADED, "Shop already loaded")
            : default;
        if (refusal.code != IAPCode.SUCCESS)
        {
            callback(refusal.code, refusal.message, null, null);
            return;
        }
        // Consumables are left out, as they arrive through ProcessPurchase while unconfirmed. The
        // rest may be long confirmed and is known only by its receipt.
        foreach (var product in Store.Products)
            if (product.Definition.type != ProductType.Consumable && Store.GetReceipt(product.Offer.m_id) != null) Hold(product.Offer.m_id);
        // Only logs: the id stays in m_purchases, and HeldPurchases leaves it out of the answer.
        foreach (string id in m_purchases)
            if (getIAPVerifiedProduct(id) == null) Log.Error("getVerifiedProductFromId is Fail with ID: " + id);
        // Set before the callback, so that it can already buy.
        isShopLoaded = true;
        callback(IAPCode.SUCCESS, "", [.. Store.Products.Select(static p => p.Offer)], HeldPurchases());
    }

    void Hold(string productId)
    {
        // An id can come from both ProcessPurchase and the receipt search. Keeping it once lets
        // confirmPurchase clear it with a single Remove.
        if (!m_purchases.Contains(productId)) m_purchases.Add(productId);
    }

    List<IAPVerifiedProduct> HeldPurchases() => [.. m_purchases.Select(getIAPVerifiedProduct).OfType<IAPVerifiedProduct>()];
}
