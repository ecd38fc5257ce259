namespace Trovanites.Game;

/// Sells something of the store and reveals what came. A purchase that fails leaves the offer open.
public abstract partial class OfferPopUp<T> : PopUp<T>
{
    protected OfferCountdown countdown = null!;
    protected internal BaseButton buyButton = null!;
    protected Text priceText = null!;
    protected VipPointReward vipPointReward = null!;
    ShopManager.IAPShopItem? shownItem;

    /// Where it was opened from, for the statistics of purchases.
    public string CartType { get; set; } = "";
    /// What a tap on the price buys. Null when the store doesn't have it.
    protected abstract ShopManager.IAPShopItem? ShopItem { get; }
    protected abstract DateTime? EndDate { get; }
    /// What the buyer chose, for products that let him.
    protected virtual Dictionary<string, object?>? Selection => null;
    /// Isn't sold to somebody who has no room for them.
    protected virtual bool BringsMasks => false;

    public event Action? onPurchased;

    protected override void OnStart()
    {
        base.OnStart();
        buyButton.OnClick += BuyButton_OnClick;
        countdown.EndDate = () => EndDate;
        shownItem = ShopItem;
        shownItem?.OnUpdated += UpdatePriceText;
        // The store may have told its prices while this window waited.
        UpdatePriceText();
    }

    protected override void OnDestroyed() => shownItem?.OnUpdated -= UpdatePriceText;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        UpdatePriceText();
    }

    protected virtual void UpdatePriceText()
    {
        if (ShopItem is not { } item) return;
        priceText.Value = item.FormattedPrice;
        vipPointReward.UpdateVipPointReward(item.Contents.VipPoints);
    }

    void BuyButton_OnClick()
    {
        if (ShopItem is not { } item || BringsMasks && !MaskFullPopUp.HasRoom()) return;
        Asking.Buy(item, result => BuyItemPackCallback(item, result), Selection);
    }

    void BuyItemPackCallback(ShopManager.IAPShopItem item, IAPManager.PurchaseResult result)
    {
        onPurchased.Raise();
        if (result.shopReturnData is { } given) Show(given);
        AnalyticsManager.TrackIAP(item, result.verifiedProduct, CartType);
        OnBuyItemPackSuccessful(result.shopReturnData);
        if (this.Exists()) CloseThePop();
    }

    /// VIP points and a new VIP level come after the goods, which would hide them.
    void Show(ShopReturnData given)
    {
        var place = vipPointReward.Transform.Position;
        Reveal(given).onCloseCallback += () =>
        {
            UIManager.Instance.PlayGetVipPointEffect(place, given, 1, forceFlyToShopTab: true, skipAddVipPoint: true, skipLevelUpChecking: true);
            if (given.vipLevelIncrease > 0) VipRankUpPopUp.Tell(given.vipLevelIncrease);
        };
    }

    /// Opens, at once, the window that shows what came. The player has it already.
    protected abstract PopUp Reveal(ShopReturnData given);

    /// It is sold: time for reports, and for what is over with it. Null when nothing came.
    protected virtual void OnBuyItemPackSuccessful(ShopReturnData? given) { }
}
