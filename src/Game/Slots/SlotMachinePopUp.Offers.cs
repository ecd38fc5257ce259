/*
 * Offers further spins once tokens run out, by purchase or by video. Both ways lead over an
 * optional VIP rank window and join the usual flow again: bought tokens through `ResumeSpinning`,
 * the video's result through `FreeSpin`, which plays the token's entry and then spins. While a
 * video is asked for, neither its button nor closing is available, and `EnableVideo` gives both
 * back if no spin comes of it.
 */
namespace Trovanites.Game;

/// More spins: ten for money, one for a video.
partial class SlotMachinePopUp
{
    const string Placement = "FreeSlotToken";
    const float TokensLanded = 1.5f;

    ShopReturnData? extraTokenShopData;

    /// Once for each prestige. False when there is nothing to offer.
    bool OfferTokens()
    {
        // Someone who hasn't spun yet in this prestige gets no offer, even with no tokens. A video
        // spin counts as having played.
        bool hasPlayed = Player.PrestigeSlotDatas.Count > 0 || Player.AdsSlotData != null;
        if (Player.FateToken > 0 || Player.OfferedTokenPack || !hasPlayed || !TutorialManager.Instance.HasUnlockSlotMachine) return false;
        ((BuyTokenPopUp)PopUpManager.Show(PopupWindowType.BUY_TOKEN)).OnPopUpCloseWithToken += OnBuyTokenPopUpClosed;
        return true;
    }

    void OnBuyTokenPopUpClosed(ShopReturnData? bought)
    {
        // The purchase window may outlive this one, and its callback must not touch a destroyed
        // window.
        if (!this.Exists()) return;
        extraTokenShopData = bought;
        if (bought?.extraReturnData == null) ResumeSpinning();
        else extraTokenBgButton.GameObject.SetActive(true);
    }

    /// The tokens drop into the counter.
    void ExtraTokenBgButton_OnClick()
    {
        extraTokenBgButton.GameObject.SetActive(false);
        CurrencyManager.Instance.CreateSlotMachineFateTokenDrop(Player.SpinsLeft, true, tokenText);
        Tweens.AfterReal(TokensLanded, () =>
        {
            // The drop gets 1.5 seconds before a rank window covers the counter. Spinning resumes
            // only when that window has closed.
            if (extraTokenShopData!.vipLevelIncrease >= 1) OpenVipRankUp(extraTokenShopData.vipLevelIncrease, ResumeSpinning);
            else ResumeSpinning();
        }).Id(this);
    }

    void WatchAdsButton_OnClick()
    {
        watchAdsButton.IsEnabled = isCancellable = false;
        Asking.WatchVideo(Placement, ClaimFreeSpin, EnableVideo);
    }

    void ClaimFreeSpin()
    {
        this.Ask<AdSlotReturnData>(Player.ClaimAdSlotResult, FreeSpinAfterVip, _ => EnableVideo());
        AnalyticsManager.Instance.TrackAdWatched("SlotMachine");
    }

    void EnableVideo() => watchAdsButton.IsEnabled = isCancellable = true;

    void FreeSpinAfterVip(AdSlotReturnData claimed)
    {
        if (claimed.vipLevelIncrease < 1)
        {
            FreeSpin();
            return;
        }
        closeButton!.IsEnabled = false;
        OpenVipRankUp(claimed.vipLevelIncrease, FreeSpin);
    }

    /// <summary>
    /// `then` runs when the rank window closes, so the spin doesn't start behind it.
    /// </summary>
    static void OpenVipRankUp(int levels, Action then) => VipRankUpPopUp.Tell(levels).onCloseCallback += then;

    /// The video's result has come; its spin costs no token.
    void FreeSpin()
    {
        // The rank window can close after this one is gone, so both the window and the result are
        // checked again.
        if (!this.Exists() || Player.AdsSlotData is not { } free) return;
        PlaceToken(TokenBelow);
        HideButtons(CloseTime);
        InsertToken(() =>
        {
            Player.AddPrestigeSlotIndex();
            // Copied before `ReplaceEventCurrency` runs, so the reels get the types as they
            // arrived, whatever that call does to the result.
            SlotType[] types = [.. free.slotTypeList];
            free.ReplaceEventCurrency();
            PlayEntry();
            Spin(free, types);
        });
    }
}
