/*
 * Imitates a billing service with dialogues and a ledger in place of payment. A purchase goes from
 * Offer through Ask, where the player answers, to End, which either reports a failure or sells and
 * then calls the listener's ProcessPurchase. Initialize must come first, because it stores the
 * listener that End answers to. Products come from the shop's content, and purchases are kept
 * apart by UserId.
 */
namespace Trovanites.Game;

/// Plays a store: it asks, sells and remembers as one would, but takes no money. Tests let it fail.
public sealed partial class LocalStore : IStoreService
{
    const int PeriodDays = 30;
    const string Texts = "store", Currency = "USD";

    List<StoreLedger.Purchase>? purchases;
    /// <summary>
    /// Built on first use and then kept, with the names and texts of the language at that moment.
    /// </summary>
    StoreProduct[]? products;
    IStoreListener? listener;

    /// <summary>
    /// Makes Initialize fail, and also a purchase that the player has agreed to. Null lets both go
    /// on.
    /// </summary>
    public StoreFailure? Failure { get; set; }
    /// Seconds from the player's answer to the store's.
    public float AnswersAfter { get; set; }

    public string UserId { get; set; } = "";
    public IReadOnlyList<StoreProduct> Products => products ??= [.. Content.Shop.Products.Select(Describe)];

    static StoreProduct Describe(ProductSettings p)
    {
        // Granted quantities fill the blanks of the product's text in their order; without a grant
        // there are none.
        object[] amounts = [.. Content.Server.Grants.Find(p.ProductId)?.Items.Select(static i => (object)i.Quantity) ?? []];
        var first = p.IntroductoryPrice is { } price ? new IntroductoryInfo(price, Currency, Format(price)) : null;
        string name = Language.Get(p.ProductId, Texts), about = Language.Format(p.ProductId + ".about", Texts, amounts);
        return new(new(p.ProductId, p.ProductId, p.Type), new(p.ProductId, name, about, Format(p.Price), p.Price, Currency, first));
    }

    static string Format(double price) => "$" + price.ToString("0.00");

    public void Initialize(IStoreListener listener)
    {
        this.listener = listener;
        // An unreadable ledger fails as Unknown unless Failure names another reason.
        if (Failure != null || !TryOpen())
        {
            listener.OnInitializeFailed(Failure ?? StoreFailure.Unknown);
            return;
        }
        // Everybody who plays now was there early.
        if (UserId != "" && Last(IAPManager.PREREG_PRODUCT_ID) == null) Sell(IAPManager.PREREG_PRODUCT_ID);
        // The listener hears of readiness before any purchase. FindAll makes a new list, so a
        // listener that causes a sale doesn't disturb the loop. The preregistration product is
        // sold as confirmed and isn't reported here.
        listener.OnInitialized();
        foreach (var purchase in Purchases.FindAll(p => p.userId == UserId && !p.isConfirmed)) listener.ProcessPurchase(purchase.productId);
    }

    StoreLedger.Purchase? Last(string productId) => Purchases.FindLast(p => p.userId == UserId && p.productId == productId);
    /// <summary>
    /// Counts on the id being in the shop's content, also for ids read from the ledger.
    /// </summary>
    static ProductSettings SettingsOf(string productId) => Content.Shop.Find(productId)!;

    public void InitiatePurchase(string productId) => Offer(productId, null);
    /// <summary>
    /// If the old product was never bought, Last gives null and the new one is simply sold.
    /// </summary>
    public void ReplaceSubscription(string oldProductId, string productId) => Offer(productId, Last(oldProductId));

    void Offer(string productId, StoreLedger.Purchase? replaced) => Ask(productId, "STORE_OFFER", "STORE_BUY", "STORE_CANCEL", wants =>
    {
        // Without a delay the answer comes within the dialogue's own callback.
        if (AnswersAfter > 0) Tweens.After(AnswersAfter, () => End(productId, wants, replaced));
        else End(productId, wants, replaced);
    });

    /// <summary>
    /// Shared by sales and by ManageSubscription. An id that isn't among the products makes First
    /// throw.
    /// </summary>
    void Ask(string productId, string body, string yes, string no, Action<bool> answer)
    {
        var offer = Products.First(p => p.Offer.m_id == productId).Offer;
        // Null for a product without a running or past subscription. Asking can renew an overdue
        // one, so the date shown is current.
        var until = GetSubscriptionInfo(productId)?.ExpireDate;
        var dialog = NativeDialog.Build(offer.m_name, Language.Format(body, Texts, offer.m_description, Terms(offer), until), Language.Get(yes, Texts), Language.Get(no, Texts));
        dialog.IsCancellable = true;
        dialog.OnAnswered += answer;
    }

    string Terms(IAPProduct offer)
    {
        var settings = SettingsOf(offer.m_id);
        // Sell gives free days on the same condition, so the two must change together. Free days
        // come before an introductory price when a product has both.
        bool isNew = Last(offer.m_id) == null;
        return settings.Type != ProductType.Subscription ? offer.m_formattedPrice
            : isNew && settings.FreeDays > 0 ? Language.Format("STORE_FREE_DAYS", Texts, offer.m_formattedPrice, settings.FreeDays)
            : isNew && offer.m_introductoryInfo is { } first ? Language.Format("STORE_FIRST_MONTH", Texts, offer.m_formattedPrice, first.m_formattedPrice)
            : Language.Format("STORE_MONTHLY", Texts, offer.m_formattedPrice);
    }

    /// <summary>
    /// The player's no is looked at first, so a set Failure shows only after a yes. A sale that
    /// can't be written ends as Unknown.
    /// </summary>
    void End(string productId, bool wants, StoreLedger.Purchase? replaced)
    {
        if (!wants) listener!.OnPurchaseFailed(productId, StoreFailure.UserCancelled);
        else if (Failure is { } failure) listener!.OnPurchaseFailed(productId, failure);
        else Sell(productId, replaced, isSold =>
        {
            if (isSold) listener!.ProcessPurchase(productId);
            else listener!.OnPurchaseFailed(productId, StoreFailure.Unknown);
        });
    }
}
