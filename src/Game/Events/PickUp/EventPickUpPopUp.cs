/*
 * Runs the season's window, from collecting the currency to spending it. It opens on the PickUp
 * event and turns to PickUpShop once collecting is over, either at opening or when the countdown
 * runs out while it is shown; `evt` holds whichever of the two counts. A tap on a node opens the
 * one reward dialogue, a purchase there refreshes the nodes, and when all rewards are claimed the
 * final page takes the tree's place. `selectedButton` must be kept through a purchase, since it
 * tells which node to celebrate.
 */
namespace Trovanites.Game;

/// The season's tree of rewards. While its currency can be collected, it also tells how much of that is left today.
public sealed partial class EventPickUpPopUp : EventPopUp
{
    /// Up to this reward the lower half is of interest.
    const int LowerHalf = 12;
    const float ScrollDelay = 0.2f, MoveTime = 0.2f, FinalButtonSize = 2.5f, EndsEarly = 0.5f, TwinkleTime = 1.3f, DimLight = 0.25f;

    SeasonalEventRewardButton? selectedButton;
    bool openIAPPopUp;

    static EventsManager Events => EventsManager.Instance;
    static string Season(string key, params object[] values) => Language.Format(key, "seasonal", values);
    /// <summary>
    /// A moment that has passed counts as zero seconds, so a countdown never turns negative.
    /// </summary>
    static string TimeFor(DateTime moment, bool useCap) => DateTimeEx.SecondsToHourMinutesString(Math.Max(0, (moment - Now).TotalSeconds), showHourInTwoDigit: true, useCap: useCap);
    static int PickUpsPerDay => Content.Events.PickUps.PerDay;

    public override void OpenThePop()
    {
        base.OpenThePop();
        // Remembered now for CloseThePop, since UpdateEvent may put the shop in the place of `evt`
        // before then.
        openIAPPopUp = evt is { IsIAPPopUpShown: false };
        if (evt != null && Events.GetEvent(EventCode.PickUpShop) is { IsShownOnStart: false } shop) Events.MarkSeen(shop);
        if (Events.CheckIsEventJoinable(EventCode.PickUpShop)) Events.JoinEvent(EventCode.PickUpShop, null);
        // Comes before UpdateEvent, which may replace this text with the one about claiming.
        descText!.Value = Reused("UI_POPUP_EVENT_DESC");
        UIUpdateBasedOnSeasonalEvent(Events.CurrentSeasonalEventSetting);
        if (!Events.CheckIsEventActive(EventCode.PickUp)) UpdateEvent();
        Events.OnEventCurrencyUpdated += UpdateCurrencyOwned;
        // InitRewards looks up the shop's data for each node, so this has to come first.
        Events.InitPickUpShopEventData();
        InitRewards();
        ShowPage(Events.AllPickUpRewardIsClaimed());
        UpdateCurrencyOwned();
        // Waits a moment in real time before it scrolls. Like the twinkling below it carries this
        // window as its id, by which OnDestroyed stops it.
        if (!Events.AllPickUpRewardIsClaimed()) Tweens.AfterReal(ScrollDelay, CheckScrollToBottom).Id(this);
        // Every second chain of lights is bright while the others are dim.
        foreach (var (i, chain) in bulbs.Index())
        {
            chain.SetAlpha(i % 2 == 0 ? 1 : DimLight);
            chain.FadeTo(i % 2 == 0 ? DimLight : 1, TwinkleTime).Ease(Ease.InOutSine).Unscaled().Id(this).Loops(-1, LoopType.Yoyo);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        infoButton.OnClick += () => TogglePanel(infoBackground);
        finalRewardButton.OnClick += () => TogglePanel(finalRewardInfo);
        finalRewardPageButton.OnClick += () => TogglePanel(finalRewardInfo);
        dailyLimitButton.OnClick += () => TogglePanel(dailyLimitInfo);
        finalRewardBuyButton.OnClick += FinalRewardBuyButton_OnClick;
        finalRewardBuyButton.OnRefused += RewardInfoDialogue.TellWhyNot;
        // Hides the dialogue directly and not through CloseAllRewardInfoDialogues, which would
        // also forget the node that UpdateNextRewards is to celebrate.
        rewardInfo.OnPurchasedReward += () => rewardInfo.Toggle(false);
        rewardInfo.OnPurchasedRewardClosePop += UpdateNextRewards;
        foreach (var node in rewardButtons) node.OnButtonClicked += OnButtonClickedCallback;
        // The dialogue scrolls with the tree, so it is closed once its place is out of view.
        scrollRect.OnValueChanged += _ =>
        {
            if (rewardInfo.IsLostIn(scrollRect)) CloseAllRewardInfoDialogues();
        };
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        // When no manager is alive any more there is nothing to unsubscribe from.
        EventsManager.Living?.OnEventCurrencyUpdated -= UpdateCurrencyOwned;
    }

    void InitRewards()
    {
        foreach (var node in rewardButtons)
        {
            // A node without data keeps none, and a tap on it opens no dialogue.
            if (Events.GetPickUpShopData(node.Id) is not { } reward) continue;
            node.AssignReward(reward);
            node.UpdateNotification(false);
        }
        // Who was told of one reward sees all that can be had.
        if (Array.Exists(rewardButtons, static n => n.HasNotification)) foreach (var node in rewardButtons) node.UpdateNotification(true);
    }

    void CheckScrollToBottom()
    {
        // With nothing in PickUpReward the highest number counts as 0, where Max alone would
        // throw. So 0 to 12 scrolls down to the root, and from 13 on the view stays where it is.
        if (Events.PickUpReward.DefaultIfEmpty().Max() <= LowerHalf) scrollRect.ScrollTo(0, MoveTime).Unscaled().Id(this);
    }

    protected override void OnUpdate()
    {
        disableOverlay.SetActive(!EventsManager.IsOnline);
        UpdateCountdownText();
        if (dailyLimitButton.GameObject.ActiveSelf) UpdateDailyLimit();
    }

    /// <summary>
    /// Half a second before collecting ends it turns to the shop, and the shop's countdown shows
    /// from the next frame on. If there is no shop event, `evt` stays as it is and each frame tries
    /// again.
    /// </summary>
    protected override void UpdateCountdownText()
    {
        if (evt?.EndDate is not { } end) return;
        bool isShop = evt.Code == EventCode.PickUpShop;
        countdownText!.Value = isShop && end <= Now ? Words("UI_EVENT_END") : Season(isShop ? "UI_POPUP_EVENT_CLAIM_COUNTDOWN" : "UI_POPUP_EVENT_PICK_UP_COUNTDOWN", TimeFor(end, true));
        if (isShop) countdownText.Color = timeLeftToClaimColor;
        else if ((end - Now).TotalSeconds <= EndsEarly) UpdateEvent();
    }

    /// Nothing can be collected any more; what was collected can still be spent.
    void UpdateEvent()
    {
        // Without a shop the window stays as it is.
        if (Events.GetEvent(EventCode.PickUpShop) is not { } shop) return;
        evt = shop;
        foreach (var gone in (GameObject[])[dailyLimitButton.GameObject, dailyLimitInfo]) gone.SetActive(false);
        // Who hasn't met the trader yet has it all before him.
        if (!Events.CheckIsEventJoinable(EventCode.PickUp))
        {
            descText!.Value = Reused("UI_POPUP_EVENT_CLAIM_DESC");
            foreach (var gone in (GameObject[])[infoButton.GameObject, infoButtonBg.GameObject, infoBackground]) gone.SetActive(false);
        }
    }

    void UpdateDailyLimit()
    {
        // Refreshed before the count is read, so that a new day shows at once.
        Events.RefreshPickUps();
        // DailyPickUp is what is left today, and the bar shows what is used up: 5 left of 20 gives
        // 15/20 and a bar at 0.75. The cast keeps the division from being one of integers, which
        // would give 0.
        int caught = PickUpsPerDay - Events.DailyPickUp;
        dailyLimitCountText.Value = dailyLimitInfoCountText.Value = $"{caught}/{PickUpsPerDay}";
        dailyLimitBar.Value = (float)caught / PickUpsPerDay;
        dailyLimitRefreshText.Value = Season("UI_POPUP_EVENT_DAILY_LIMIT_REFRESH", TimeFor(Events.DailyPickUpResetTime, false));
    }

    void UpdateCurrencyOwned()
    {
        Util.SetTextWithSprite(currencyOwnedText, Util.SpriteType.EventCurrency, $"{Events.EventCurrency}");
        // Can be bought with enough currency and while the shop is active. That all rewards are
        // claimed isn't asked here, because the button stands on the final page, which ShowPage
        // shows only then.
        finalRewardBuyButton.Show(Util.SpriteType.EventCurrency, $"{EventsManager.FinalRewardCost}",
            Events.EventCurrency >= EventsManager.FinalRewardCost && Events.CheckIsEventActive(EventCode.PickUpShop));
    }

    /// One panel at a time; a second tap on its button closes it.
    void TogglePanel(GameObject panel)
    {
        // Read before the overlays are closed, because afterwards every panel is hidden and a
        // second tap would open it again.
        bool isShown = panel.ActiveSelf;
        CloseInfoOverlay_OnClick();
        if (isShown) return;
        panel.SetActive(true);
        panel.Transform.LocalScale = Vector3.Zero;
        panel.Transform.ScaleTo(1, InfoBubble.Growth).Unscaled().Id(panel);
    }

    /// <summary>
    /// Null when nothing is open over the tree.
    /// </summary>
    public override Action? CloseOverlay => rewardInfo.IsShown || infoBackground.ActiveSelf || finalRewardInfo.ActiveSelf || dailyLimitInfo.ActiveSelf ? CloseInfoOverlay_OnClick : null;

    void CloseInfoOverlay_OnClick()
    {
        CloseAllRewardInfoDialogues();
        foreach (var panel in (GameObject[])[infoBackground, finalRewardInfo, dailyLimitInfo]) panel.SetActive(false);
    }

    void CloseAllRewardInfoDialogues()
    {
        rewardInfo.Toggle(false);
        selectedButton = null;
    }

    void OnButtonClickedCallback(SeasonalEventRewardButton node)
    {
        // Compared before closing, which clears `selectedButton`; a second tap on the same node
        // therefore only closes its dialogue.
        bool isSame = node == selectedButton;
        CloseInfoOverlay_OnClick();
        if (isSame || node.RewardData == null) return;
        selectedButton = node;
        rewardInfo.Show(node, HasNoRoomAbove(node));
    }

    void UpdateNextRewards()
    {
        // A purchase is answered later, and the window may be gone by then.
        if (!this.Exists()) return;
        if (Events.AllPickUpRewardIsClaimed())
        {
            selectedButton = null;
            UpdateToFinalRewardPage();
            return;
        }
        foreach (var node in rewardButtons)
        {
            node.UpdateUI();
            node.ToggleNotification(false);
        }
        // Null when the dialogue was closed in the meantime by a tap or by scrolling; then nothing
        // is celebrated.
        selectedButton?.Celebrate();
    }

    /// The urn flies from its corner to the middle.
    void UpdateToFinalRewardPage()
    {
        CloseInfoOverlay_OnClick();
        allRewardsObject.SetActive(false);
        var flying = finalRewardButton.Transform;
        // Both moves run together for 0.2 seconds. ShowPage then hides the flying button in the
        // same step that shows the page, so the large urn takes over from it.
        Tweens.Sequence().Unscaled().Id(this).Append(flying.MoveTo(finalRewardPageButton.Transform.Position, MoveTime))
            .Join(flying.ScaleTo(FinalButtonSize, MoveTime)).OnComplete(() => ShowPage(true));
    }

    void ShowPage(bool isFinal)
    {
        allRewardsObject.SetActive(!isFinal);
        finalRewardButton.GameObject.SetActive(!isFinal);
        finalRewardObject.SetActive(isFinal);
    }

    void FinalRewardBuyButton_OnClick() => this.Ask(static done => Events.BuyFinalReward(done), static result =>
    {
        // An answer without goods opens no chest.
        if (result.Read<EventShopReturnData>().shopReturnData is not { } given) return;
        var contents = new ShopChestReturnData { newRunesWithId = given.newRunesWithId, newPetsWithId = given.newPetsWithId, gemsQuantity = given.gemsQuantity };
        PopUpManager.Show(PopupWindowType.OPEN_CHEST, new OpenChestPopUp.Data(OpenChestPopUp.ChestType.EventContainer, contents, showGemTitle: true));
    });

    public override void CloseThePop()
    {
        // Leaves before anything else is done, so a close that is refused during the animation
        // doesn't clear notifications or open the offer.
        if (isAnimating) return;
        base.CloseThePop();
        if (Array.Exists(rewardButtons, static n => n.HasNotification)) Events.ForgetPickUpNotification();
        var hud = HUDUIManager.Instance;
        hud.GetEventButton(EventCode.PickUpShop)?.ToggleNotification(false);
        if (openIAPPopUp && ShopManager.Instance.GetServerPromo(EVENT_SEASON_PROMO_ID) != null) hud.GetServerPromoButton(EVENT_SEASON_PROMO_ID)?.OpenPopUp();
    }
}
