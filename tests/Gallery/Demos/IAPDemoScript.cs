/*
 * Puts the calls of the store adapter on buttons and writes their answers into one message text.
 * Build makes the page and fills the widget fields, which OnStart needs when it listens to the
 * drop-down and sets the user id. The product query fills both `m_shopProducts` and the drop-down;
 * buying and the subscription calls look up the chosen name in that list through WithSelected.
 * They therefore find a product only after a query has succeeded.
 */
using Trovanites.Game;

namespace Trovanites.Gallery;

/// Every call to the store's adapter on a button, without the game or its server. The answers stand below.
sealed class IAPDemoScript : Component
{
    internal Text m_uiTextMsg = null!;
    internal InputField m_uiUserId = null!;
    internal Kit.Choice m_uiDropDownList = null!;
    List<IAPProduct> m_shopProducts = [];

    static IAPAgent Agent => IAPAgent.Instance;

    /// <summary>
    /// Null as long as no product bears the chosen name, such as before the first query. Of equal
    /// names the first in the list counts.
    /// </summary>
    IAPProduct? Selected => m_shopProducts.Find(p => p.m_name == m_uiDropDownList.Text);

    protected override void OnStart()
    {
        m_uiDropDownList.OnChanged += _ => Show(WireJson.ToText(Selected));
        // The agent gets the field's text from the start, even if it is empty.
        OnSetId();
    }

    /// <summary>
    /// Answers may hold a "&lt;", which the text would otherwise read as markup.
    /// </summary>
    void Show(string message) => m_uiTextMsg.Value = Text.Escape(message);

    static string MessagePart(string message) => message == "" ? "" : $" , Message: {message}";

    public void OnSetId()
    {
        Agent.setUserId(m_uiUserId.Text);
        Show("Set User Id: " + m_uiUserId.Text);
    }

    public void OnEmptyId()
    {
        m_uiUserId.Text = "";
        Agent.clearUserId();
        Show("empty User Id");
    }

    public void OnInitClicked()
    {
        // Clears the last answer, so that it is not taken for the one still to come.
        Show("");
        Agent.init((code, message) => Show($"IAP Status: {code}{MessagePart(message)}"));
    }

    public void OnIsShopInitClicked() => Show($"Is Shop Initiated?: {Agent.isShopInit}");
    public void OnIsShopLoadedClicked() => Show($"Is Shop Loaded?: {Agent.isShopLoaded}");

    public void OnQueryInventoryClicked()
    {
        Show("Query Inventory");
        Agent.requestIAPProduct((code, message, products, owned) =>
        {
            string text = $"Query Result: {code}{MessagePart(message)}";
            // Without products the earlier list and options stay as they are. The list is replaced
            // before the options, so a lookup during that change already meets the new products.
            if (products != null)
            {
                m_shopProducts = products;
                m_uiDropDownList.SetOptions(products.Select(static p => p.m_name));
                text += $", total Product: {products.Count}";
                if (owned != null) text += $", total Own Products: {owned.Count}, Please consider to either consume the items or pass in things to player";
            }
            Show(text);
        });
    }

    public void OnCheckPreOrderClicked()
    {
        Show("Check is App Preordered");
        IAPAgent.checkPreorder();
    }

    public void OnRefreshReceiptClicked()
    {
        Show("Refresh iOS Receipt");
        IAPAgent.refreshiOSReceipt((code, data) => Show($"onRefreshReceiptReturned Result: {code}, data: {data}"));
    }

    /// <summary>
    /// Runs the action with the chosen product, or tells that there is none, so the actions need no
    /// null check of their own.
    /// </summary>
    void WithSelected(Action<IAPProduct> act)
    {
        if (Selected is { } product) act(product);
        else Show("Wrong Selection is Clicked");
    }

    /// One subscription takes the place of the other.
    public void OnBuyItemClicked() => WithSelected(product =>
    {
        void Bought(IAPCode code, string message, IAPVerifiedProduct? purchase)
        {
            Show($"onPurchaseItemReturn For Id: {product.m_id} Result: {code}, Please Confirm Purchase to make sure this IAP won't be called again.{MessagePart(message)}");
            // The purchase is confirmed as soon as it is reported, since this page has nothing to
            // hand out first. A null purchase leaves nothing to confirm.
            if (purchase != null) Agent.confirmPurchase(purchase.productId);
        }
        // Looks for another subscription that still runs; one never bought has no info and does
        // not match. With a running A and a chosen B, A is exchanged for B. For other products
        // this stays null, and they are bought the usual way.
        string? running = IsSubscription(product) ? m_shopProducts.Find(p => p != product && IsSubscription(p) && Agent.getSubscriptionInfo(p.m_id) is { IsExpired: false })?.m_id : null;
        if (running != null) Agent.updateSubscription(running, product.m_id, Bought);
        else Agent.purchaseItem(product.m_id, Bought);
    });

    /// <summary>
    /// The kind of a product comes from the game's own shop content, not from the adapter; an id
    /// unknown there counts as no subscription.
    /// </summary>
    static bool IsSubscription(IAPProduct product) => CurrentGame.Content.Shop.Find(product.m_id) is { Type: ProductType.Subscription };

    public void OnGetSubscriptionClicked() => WithSelected(product =>
    {
        if (Agent.getSubscriptionInfo(product.m_id) is not { } info)
        {
            Show("Item is not Subscription/ Subscription not yet purchased!");
            return;
        }
        var first = product.m_introductoryInfo;
        // Some lines are derived: subscribed is the reverse of expired, auto-renewing the reverse
        // of cancelled, and the remaining time turns negative once the end has passed. Without
        // introductory info, price and period stay empty and the cycle is 0.
        string text = string.Join('\n',
            $"ProductId: {info.ProductId}",
            $"PurchaseDate:{info.PurchaseDate:s}",
            $"ExpiredDate:{info.ExpireDate:s}",
            $"IsSubscripbed:{!info.IsExpired}",
            $"IsExpired:{info.IsExpired}",
            $"IsCanceled:{info.IsCancelled}",
            $"IsInFreeTrial:{info.IsFreeTrial}",
            $"IsAutoRenewing:{!info.IsCancelled}",
            $"RemainingTime:{info.ExpireDate - Clock.UtcNow}",
            $"IsInIntroductoryPrice:{info.IsIntroductoryPricePeriod}",
            $"IntroductoryPrice:{first?.m_formattedPrice}",
            $"IntroductoryPricePeriod:{(first != null ? "1 month" : "")}",
            $"ProductIntroductoryPricePeriodCycle:{(first != null ? 1 : 0)}");
        Log.Info(text);
        Show(text);
    });

    public void OnCheckSubscriptionClicked() => WithSelected(product =>
    {
        Show("Check Subscription: " + product.m_id);
        // The info is read only on SUCCESS and must not be null then; for other codes the second
        // line stays empty.
        Agent.checkSubscriptionActive(product.m_id, (code, info) =>
            Show($"onCheckSubscriptionReturn Result: {code}\n{(code == IAPCode.SUCCESS ? $"productId: {info!.ProductId}\nexpiryTime: {info.ExpireDate:s}" : "")}"));
    });

    public void OnRestoreClicked() => Agent.restorePurchases((code, message, purchases) =>
    {
        string text = $"RestorePurchasesReturn Result: {code}{MessagePart(message)}";
        // Null purchases leave just code and message. Each id is followed by a comma, so two of
        // them read "a,b,". Nothing is confirmed here, which the text points out.
        if (purchases != null)
            text += $", total Product: {purchases.Count}\nContent: {string.Concat(purchases.Select(static p => p.productId + ","))}\n"
                + "all the Products Must be Confirmed after you unlock the content";
        Show(text);
    });

    public static void OnQuitClicked() => Application.Quit();

    public static IAPDemoScript Build() => Templates.Build(static () =>
    {
        var page = Kit.Page("Store");
        // The component is made before the widgets so that the buttons can be bound to its
        // methods. These use the message text only when they run, so it can be made last.
        var demo = page.GameObject.Add<IAPDemoScript>();
        demo.m_uiUserId = Kit.Field(page, "User id", new(0, 850), 1000);
        demo.m_uiDropDownList = Kit.Choose(page, new(0, 740), 1000);
        Kit.Buttons(page, 630, ("Set id", demo.OnSetId), ("Empty id", demo.OnEmptyId), ("Initialise", demo.OnInitClicked), ("Is initialised?", demo.OnIsShopInitClicked),
            ("Products", demo.OnQueryInventoryClicked), ("Are loaded?", demo.OnIsShopLoadedClicked), ("Buy", demo.OnBuyItemClicked), ("Restore", demo.OnRestoreClicked),
            ("Subscription", demo.OnGetSubscriptionClicked), ("Does it run?", demo.OnCheckSubscriptionClicked), ("Preordered?", demo.OnCheckPreOrderClicked),
            ("Receipt", demo.OnRefreshReceiptClicked), ("Quit", OnQuitClicked));
        demo.m_uiTextMsg = Kit.Message(page, 90);
        return demo;
    });
}
