/*
 * Shows one daily deal and carries out its purchase, while subclasses supply the look and the name
 * for statistics. SetData chooses between the gem button and the video button and then calls
 * ShowDeal. Both ways meet in Buy, which asks the server; BuyDailyItemCallback reports the result,
 * opens the reward pop-up and closes this one. The shop's own callback runs only when that reward
 * is closed.
 */
using ResourceItemType = Trovanites.Game.AnalyticsManager.ResourceItemType;
using SingleRewardType = Trovanites.Game.SingleRewardItem.SingleRewardType;

namespace Trovanites.Game;

/// One of the day's deals in full, for gems or, the first of them, for a video.
public abstract partial class BuyShopDailyItemPopUp<T> : PopUp<BuyShopDailyItemPopUp<T>.Data> where T : ShopManager.ShopItem
{
    /// `stockAmount`: how many the reward shows, of what is counted. `onPurchasedCallback` follows when the player has seen it.
    public sealed record Data(T shopItem, int itemIndex, bool isAdItem, int stockAmount, Action<ShopReturnData> onPurchasedCallback);

    const string Placement = "ShopFreeDailyItem";

    protected T Deal => PopUpData.shopItem;
    long ItemPrice => ShopManager.GetDealCost(Deal);

    /// As the statistics call it.
    protected abstract string AnalyticsName { get; }
    protected abstract void ShowDeal();

    protected override void OnStart()
    {
        base.OnStart();
        buyButton.OnClick += BuyButton_OnClick;
        watchAdButton.OnClick += WatchAdButton_OnClick;
        // The price is worked out anew on each read, so the label is kept in step with it while
        // the pop-up is open.
        Follower.Attach(this, () => ItemPrice, ShowPrice);
    }

    public override void SetData(Data popUpData)
    {
        base.SetData(popUpData);
        watchAdButton.GameObject.SetActive(popUpData.isAdItem);
        buyButton.GameObject.SetActive(!popUpData.isAdItem);
        gemAmountParent.SetActive(!popUpData.isAdItem);
        ShowPrice();
        ShowDeal();
    }

    void ShowPrice() => buyButton.LabelOf().Value = BaseShopUIItem.GemPrice(ItemPrice);

    /// <summary>
    /// Only masks need a free place; for other deals the check on the left is already true and
    /// MaskFullPopUp isn't asked.
    /// </summary>
    bool HasRoom() => Deal is not ShopManager.MaskShopItem || MaskFullPopUp.HasRoom();

    void WatchAdButton_OnClick()
    {
        if (!HasRoom()) return;
        // Keeps a second tap from starting another video. EnableAgain is the way back, for the
        // video as well as for the request in Buy; after a success the pop-up closes.
        watchAdButton.IsEnabled = false;
        Asking.WatchVideo(Placement, Buy, EnableAgain);
    }

    void EnableAgain() => watchAdButton.IsEnabled = true;

    void BuyButton_OnClick()
    {
        if (NotEnoughGemPoUp.CanPay(ItemPrice) && HasRoom()) Buy();
    }

    /// <summary>
    /// Only the index goes to BuyDailyItem, so itemIndex must belong to the deal on display.
    /// </summary>
    void Buy() => this.Ask(done => ShopManager.Instance.BuyDailyItem(PopUpData.itemIndex, done), BuyDailyItemCallback, _ => EnableAgain());

    void BuyDailyItemCallback(ServerManager.PlayerActionResult result)
    {
        var given = result.Read<ShopReturnData>();
        Report(given);
        // The callback reads PopUpData after this pop-up has closed, so the data must outlast the
        // closing.
        PopUpManager.Show(PopupWindowType.SINGLE_REWARD, new SingleRewardPopUp.Data(RewardTypeOf(given), given, PopUpData.stockAmount))
            .onCloseCallback += () => PopUpData.onPurchasedCallback(given);
        CloseThePop();
    }

    /// <summary>
    /// The first match wins: an answer with a new mask and some dust counts as Mask. A list that is
    /// null fails its pattern just as an empty one does, so it needs no check of its own.
    /// </summary>
    static SingleRewardType RewardTypeOf(ShopReturnData given) => given switch
    {
        { newMasksWithId.Count: > 0 } => SingleRewardType.Mask,
        { newPetsWithId.Count: > 0 } => SingleRewardType.Pet,
        { newRunesWithId.Count: > 0 } => SingleRewardType.Rune,
        { maskDustQuantity: > 0 } => SingleRewardType.Dust,
        { gemsQuantity: > 0 } => SingleRewardType.Gem,
        _ => SingleRewardType.None,
    };

    void Report(ShopReturnData given)
    {
        // "Mask:Epic" keeps its colon for a video and becomes "MaskEpic" for gems. The amount
        // spent is the one the server returned, not the one on the button.
        if (PopUpData.isAdItem) AnalyticsManager.Instance.TrackAdWatched("DailyDeal:" + AnalyticsName);
        else AnalyticsManager.TrackCrystalSink(ResourceItemType.DailyDeal, AnalyticsName.Replace(":", ""), given.gemCost);
        if (given.gemsQuantity > 0) AnalyticsManager.TrackCrystalSource(ResourceItemType.DailyDeal, "WatchedAd", given.gemsQuantity);
        if (given.maskDustQuantity > 0) AnalyticsManager.TrackDustSource(ResourceItemType.DailyDeal, "WatchedAd", given.maskDustQuantity);
    }
}
