namespace Trovanites.Game;

/// The season's guests: a fairy with some of its currency, and the trader with his slot machine.
partial class FairyManager
{
    public const string EventPlacement = "EventKoi";
    const int TraderSoonest = 30, TraderLatest = 120, PiecesAtMost = 10;
    const float SmallRadius = 300, LargeRadius = 500;

    Fairy eventTrader = null!;
    /// At most one is out.
    Fairy? eventFairy;
    double eventFairyDue;
    ServerManager.PlayerActionResult? eventFailResult;
    /// What she offered last.
    FairyEventPopUp? fairyEventPopUp;

    static EventsManager Events => EventsManager.Instance;
    public static bool IsEventFairyAdAvailable => AdManager.CheckVideoAdsAvailable(EventPlacement);
    static bool IsSeason => Events.CheckIsEventActive(EventCode.PickUp);
    static float EventFairyInterval => GameRandom.Range(Content.Fairy.EventInterval, Content.Fairy.EventIntervalHigh);

    internal Fairy? EventFairy => eventFairy;
    internal Fairy EventTrader => eventTrader;

    /// The trader is out, or may not come yet.
    public bool IsEventTraderActive { get; private set; } = true;
    public bool EventTraderObjIsActive => eventTrader.GameObject.ActiveSelf;
    public void SetEventTraderActive(bool on) => IsEventTraderActive = on;

    /// He brings the first spin, which begins the season for the player, and those that are free later.
    static bool HasTraderBusiness => Events.CheckIsEventJoinable(EventCode.PickUp) || IsSeason && (IsDailySpinFree || Events.OwesFinishedSpins);
    /// His machine stops the battle; a team burst, an orb fever and a lesson have clocks of their own. He waits.
    static bool HasTimeForTrader =>
        GameManager.Instance.CurrentGameScene == GameManager.GameScene.Battle && !ScreenHold.Instance.IsTaken
        && OrbsRailUIView.Instance is { IsExpanded: false, IsTeamBurstDue: false };
    static bool IsDailySpinFree => Events.SlotResetTime <= TimeManager.Instance.ServerUtcTime;

    void LoadEvent()
    {
        eventTrader = Fairy.BuildTrader(UIManager.Instance.fairyContainer);
        Events.OnEventJoined += code => { if (code == EventCode.PickUp) AwaitEventFairy(); };
        AwaitEventFairy();
        if (Events.CheckIsEventJoinable(EventCode.PickUp)) (IsEventTraderActive, Events.TriggerFirstEventTrader) = (false, true);
        else if (IsSeason) Tweens.After(GameRandom.Range(TraderSoonest, TraderLatest), () => SetEventTraderActive(false)).Id(this);
    }

    void AwaitEventFairy() => (eventFairy, eventFairyDue) = (null, Clock.Real + EventFairyInterval);

    /// She may stay while the season's shop is open: what she brings still buys something. A video that runs may end first.
    void CloseOverdueOffer()
    {
        if (fairyEventPopUp.Exists() && fairyEventPopUp is { IsAnimating: false, isCancellable: true } && !IsSeason && !Events.CheckIsEventActive(EventCode.PickUpShop))
            fairyEventPopUp.CloseThePop();
    }

    /// A season that ends takes its guests along.
    void UpdateEvent()
    {
        if (!IsSeason) eventFairy?.Leave();
        else if (eventFairy == null && eventFairyDue < Clock.Real) SpawnEventFairy();
        if (!HasTraderBusiness) eventTrader.Leave();
        else if (!IsEventTraderActive && !EventTraderObjIsActive) SpawnEventTrader();
    }

    public void SpawnEventFairy()
    {
        if (!ServerManager.IsConnectionReachable || !IsSeason || eventFairy != null) return;
        Events.RefreshPickUps();
        if (Events.DailyPickUp < 1) return;
        eventFairy = Send(Fairy.Type.Event, false);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_KOI_EVENT_APPEAR);
    }

    public void SpawnEventTrader()
    {
        if (IsEventTraderActive || EventTraderObjIsActive) return;
        eventTrader.Spawn(Fairy.Type.EventTrader, Entrance, Lifetime, false);
        IsEventTraderActive = true;
        AudioManager.Instance.PlayAudio(AudioItem.SFX_MINI_TRADER_APPEAR);
    }

    void RemoveEventGuest(Fairy guest)
    {
        if (guest == eventTrader)
        {
            guest.GameObject.SetActive(false);
            IsEventTraderActive = false;
            return;
        }
        Remove(guest);
        AwaitEventFairy();
    }

    void TapEventGuest(Fairy guest)
    {
        if (guest.CurrentState == Fairy.State.Loading || GameManager.Instance.CurrentGameScene == GameManager.GameScene.Transcend) return;
        if (guest == eventTrader && !(HasTimeForTrader && HasTraderBusiness)) return;
        if (guest.CurrentState != Fairy.State.NoInternet) StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.FairiesTappedL, 1L);
        ShowTap(guest.Kind, guest.Transform.Position);
        if (guest == eventTrader) TapTrader();
        else TapEventFairy(guest);
        OnFairyTapped.Raise();
    }

    void TapTrader()
    {
        eventTrader.GameObject.SetActive(false);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_MINI_TRADER_CLICK);
        OpenEventSlots(IsSeason && !IsDailySpinFree ? EventsSettings.PickUp.FinishedSpins : EventsSettings.PickUp.FreeSpins);
        AnalyticsManager.TrackDesignEvent("SeasonalEvent:XMAS20:SlotShown");
    }

    /// The battle waits behind the machine.
    public static void OpenEventSlots(float spins)
    {
        TutorialManager.Instance.Pause(true);
        AudioManager.Instance.PlayAudio(AudioItem.SFX_EVENT_SLOT_APPEAR);
        PopUpManager.Show(PopupWindowType.SLOT_MACHINE_EVENT, spins);
    }

    /// Some of the day's fairies have more, for a video.
    void TapEventFairy(Fairy fairy)
    {
        AudioManager.Instance.PlayAudio(AudioItem.SFX_KOI_EVENT_CLICK);
        Events.RefreshPickUps();
        if (IsEventFairyAdAvailable && Events.DailyAdsDropSet.Contains(Events.DailyPickUp))
        {
            Events.RemoveDailyAdsDropSet(Events.DailyPickUp);
            fairyEventPopUp = (FairyEventPopUp)PopUpManager.Show(PopupWindowType.FAIRY_EVENT, Content.Events.PickUps.AdCurrency);
            RemoveEventGuest(fairy);
        }
        else if (fairy.CurrentState == Fairy.State.NoInternet && UIManager.ShowPlayerActionErrorResultPopUp(eventFailResult, true) is { } error) error.onCloseCallback += () => Claim(fairy);
        else Claim(fairy);
    }

    /// She waits for the answer, and for a better connection.
    void Claim(Fairy fairy)
    {
        if (eventFairy != fairy || fairy.CurrentState == Fairy.State.Loading) return;
        fairy.SetState(Fairy.State.Loading);
        GiveEventFairyCurrency(SeasonId, Content.Events.PickUps.Currency, fairy.Transform.Position, result =>
        {
            eventFailResult = result;
            // The season's end has taken her along.
            if (eventFairy != fairy) return;
            if (result.isSuccess || result.status == PlayerActionStatus.ACTION_INVALID) RemoveEventGuest(fairy);
            else fairy.SetState(Fairy.State.NoInternet);
        });
    }

    public static string SeasonId => Events.GetEvent(EventCode.PickUp)?.Id ?? "";

    /// It is the player's also when nothing can be shown. `caughtAt`: of a fairy who asks for a video.
    public void GiveEventFairyCurrency(string season, int amount, Vector3 place, Action<ServerManager.PlayerActionResult>? callback, DateTime? caughtAt = null) =>
        ServerManager.Instance.ClaimEventCurrency(season, amount,
            ServerManager.Book<EventCurrencyReturnData>(claimed => GiveEventFairyCurrency(claimed, amount, place, amount == Content.Events.PickUps.AdCurrency), callback), caughtAt: caughtAt);

    void GiveEventFairyCurrency(EventCurrencyReturnData claimed, int amount, Vector3 place, bool isLarge)
    {
        Events.ClaimEventCurrency(claimed);
        EventPickUpShopButton.Collect(amount, PiecesAtMost, place, isLarge ? LargeRadius : SmallRadius);
        if (claimed.vipPointsReward > 0)
            UIManager.Instance.PlayGetVipPointEffect(isLarge ? VIP_POINT_SPAWNPOINT : place,
                new() { vipPointsReward = claimed.vipPointsReward, vipLevelIncrease = claimed.vipLevelIncrease }, 0);
        if (Events.OwesFinishedSpins && HasTimeForTrader) OpenEventSlots(EventsSettings.PickUp.FinishedSpins);
        GameManager.Instance.SaveGame(true);
    }
}
