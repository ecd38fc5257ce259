/*
 * Sells the subscription and shows its state. ReadyThePop fills the window through UpdateContent,
 * which runs again when the store's products have loaded or the subscription was managed. The buy
 * button leads through Asking.Buy to a callback that celebrates, refreshes the inbox, reports the
 * purchase and raises OnPurchased. The end of the celebration closes the window.
 */
namespace Trovanites.Game;

/// Sells the subscription. Opened without a value where no report is asked for.
public sealed partial class MonthlySubPopUp : PopUp<MonthlySubPopUp.Data>
{
    /// `cartType` tells the place that opened it: "shop", "transcend" or "preregistrationrewards".
    public sealed record Data(string cartType);

    const string STRINGTABLE_SHEET = "shop";
    /// <summary>
    /// AboveLine and Alone are heights of the price on its button: 27 with descText2 beneath it, 4
    /// without.
    /// </summary>
    const float StaysFor = 1.2f, ShrinkTime = 0.3f, AboveLine = 27, Alone = 4;

    public event Action? OnPurchased;

    static ShopManager Shop => ShopManager.Instance;
    static bool IsEarlyFriendsOffer => Shop.SubscriptionItem == Shop.SubscriptionItemPrereg;
    /// <summary>
    /// Adds up the gifts of the first mail meant for subscribers: 100 and 50 would give 150. First
    /// throws if there is no such mail.
    /// </summary>
    static long GemsPerDay => Content.Server.Grants.Mails.First(static m => m.IsForSubscribers).Gifts.Sum(static g => g.Quantity);

    static string Words(string key, params object[] values) => Language.Format(key, STRINGTABLE_SHEET, values);

    protected override void OnStart()
    {
        base.OnStart();
        purchaseButton.OnClick += PurchaseButton_OnClick;
        manageButton.OnClick += () => IAPAgent.Instance.manageSubscription(Shop.SubscriptionItem.ProductId, () =>
        {
            // The answer may come after the window has been destroyed.
            if (this.Exists()) UpdateContent();
        });
        // Prices may arrive while the window exists, so the texts are filled again. OnDestroyed
        // takes the handler off, since IAPManager would otherwise keep calling a dead window.
        IAPManager.Instance.OnProductListLoaded += UpdateContent;
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        UpdateContent();
        purchasedEffect.GameObject.SetActive(false);
        eventSlotBg.SetActive(EventsManager.Instance.CheckIsEventActive(EventCode.PickUp));
    }

    /// <summary>
    /// May run any number of times: visibility, texts and sizes are all set again from the shop's
    /// present state.
    /// </summary>
    public void UpdateContent()
    {
        var item = Shop.SubscriptionItem;
        string price = item.FormattedPrice.WrapWithCurrencyFont(), firstPrice = item.FormattedIntroductoryPrice.WrapWithCurrencyFont();
        purchaseButton.GameObject.SetActive(!Shop.IsSubscriptionActive);
        purchasedButton.SetActive(Shop.IsSubscriptionActive);
        // The server may know of one that the store has lost.
        manageButton.GameObject.SetActive(item.GetInfo() != null);
        descText2.GameObject.SetActive(item.HasIntroductoryPeriod && !Shop.IsSubscriptionActive);
        // Must follow the line above, as it reads the visibility just set there.
        purchaseText.Rectangle.SetAnchoredPositionY(descText2.GameObject.ActiveSelf ? AboveLine : Alone);
        TitleText!.Value = Shop.SubscriptionName;
        if (IsEarlyFriendsOffer)
        {
            descText.Value = Words("UI_POPUP_MONTHLY_SUB_PRE_REG_DESC_GOOGLE", GemsPerDay);
            smallDescText.Value = Words("UI_POPUP_MONTHLY_SUB_PRE_REG_DESC_2_GOOGLE");
        }
        else
        {
            descText.Value = Words("UI_MONTHLY_SUB_NORMAL_DESC", GemsPerDay);
            smallDescText.Value = Words("UI_MONTHLY_SUB_FREE_TRIAL");
        }
        smallDescText.GameObject.SetActive(IsEarlyFriendsOffer || item.HasIntroductoryPeriod);
        // Both are needed, since these texts name the introductory price. An early friends' offer
        // without an introductory period takes the normal price and terms.
        if (item.HasIntroductoryPeriod && IsEarlyFriendsOffer)
        {
            purchaseText.Value = Words("UI_MONTHLY_SUB_PRE_REG_PRICE_TEXT", firstPrice.WrapWithFontSizeTag(52));
            // The label keeps its size between calls, so each branch sets its own.
            purchaseText.Size = 48;
            descText2.Value = Words("UI_MONTHLY_SUB_PRE_REG_PRICE_TEXT_2", price);
            termText.Value = Words("UI_POPUP_MONTHLY_SUB_PRE_REG_TERM", firstPrice);
        }
        else
        {
            purchaseText.Value = Words("UI_MONTHLY_SUB_NORMAL_PRICE_TEXT", price.ToFontSizeTag(60), "".ToFontSizeTag(56));
            purchaseText.Size = 60;
            descText2.Value = Words("UI_MONTHLY_SUB_FREE_TRIAL");
            termText.Value = Words("UI_POPUP_MONTHLY_SUB_NORMAL_TERM", price);
        }
        // Comes last because it replaces the terms chosen above: a cancelled subscription that is
        // still active shows the day it ends.
        if (Shop.IsSubscriptionActive && item.GetInfo() is { IsCancelled: true } ended) termText.Value = Words("UI_MONTHLY_SUB_ENDS", ended.ExpireDate);
    }

    void PurchaseButton_OnClick() => Asking.Buy(Shop.SubscriptionItem, ShopManager_RequestItemPurchaseCallback);

    void ShopManager_RequestItemPurchaseCallback(IAPManager.PurchaseResult result)
    {
        // Only the celebration needs the window. The inbox, the report and the event follow even
        // when it is gone.
        if (this.Exists()) Celebrate();
        InboxManager.Instance.UpdateMessagesFromServer();
        // PopUpData is null when the window was opened without a value, and the report then gets
        // an empty cart type.
        AnalyticsManager.TrackSubscription(Shop.SubscriptionItem, result.verifiedProduct, PopUpData?.cartType ?? "");
        OnPurchased.Raise();
    }

    void Celebrate()
    {
        // From here the closing is left to the tween, which ends after 1.2 + 0.3 = 1.5 seconds.
        isCancellable = false;
        popMain.GameObject.SetActive(false);
        purchasedEffect.GameObject.SetActive(true);
        AudioManager.Instance.PlayAudio(AudioItem.UI_BUY_MONTHLY_SUBSCRIPTION);
        // Unscaled lets it finish even while game time stands still. The id is what OnDestroyed
        // uses to stop it, so that CloseThePop is not called on a destroyed window.
        purchasedEffect.ScaleTo(0, ShrinkTime).Ease(Ease.InQuart).Delay(StaysFor).Unscaled().Id(purchasedEffect).OnComplete(CloseThePop);
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(purchasedEffect);
        IAPManager.Living?.OnProductListLoaded -= UpdateContent;
    }
}
