namespace Trovanites.Game;

/// The events that the server has planned for this player. Of each kind the game sees one at a time.
public sealed partial class EventsManager : MonoSingleton<EventsManager>
{
    const float CheckedEvery = 60, RefreshedEvery = 3600;

    readonly List<Event> eventsList = [];
    /// In real time: the hours go on while the game rests.
    double refreshDue;

    /// All of them, in the server's order.
    public IReadOnlyList<Event> EventsList => eventsList;
    /// The one of each kind that counts.
    public Dictionary<EventCode, Event> EventDictionary { get; } = [];

    public event Action? OnEventListUpdated;
    public event Action<EventCode>? OnEventListUpdatedByCode;
    /// Of those that count, with the old state and the new one.
    public event Action<Event, EventState, EventState>? OnEventStateUpdated;
    public event Action<EventCode>? OnEventEnded;

    protected override void init()
    {
        base.init();
        OnEventListUpdatedByCode += static code =>
        {
            if (code == EventCode.PickUpShop) Instance.InitPickUpShopEventData();
        };
    }

    public void Load()
    {
        ServerManager.Instance.RegisterDataHandler(SAVE_KEY, this);
        SaveSystem.Instance.RegisterSaveDataHandler(SAVE_KEY, this);
    }

    protected override void OnStart()
    {
        Repeat(CheckEventTime, 0, CheckedEvery);
        Repeat(CheckPendingUpdateEvents, 0, CheckedEvery);
        refreshDue = Clock.Real + RefreshedEvery;
        OrbsRailUIView.Instance.OnOrbChainActivated += ScoreOrbChain;
        GameViewManager.Instance.OnAstralBurstEnded += ScoreAstralBurst;
    }

    public Event? GetEvent(EventCode code) => EventDictionary.GetValueOrDefault(code);

    protected override void OnUpdate()
    {
        var now = Now;
        for (int i = 0; i < eventsList.Count; i++) FollowClock(eventsList[i], now);
        RemindOfGift();
        if (Clock.Real >= refreshDue) RefreshNewEvents();
    }

    void FollowClock(Event known, DateTime now)
    {
        switch (known.State)
        {
            case EventState.Visible when known.OpenDate <= now:
                UpdateEventState(known, known.JoinDate == null ? EventState.Open : EventState.Joined);
                break;
            case EventState.Open when known.CloseDate < now:
                UpdateEventState(known, EventState.Closed);
                break;
            case EventState.Joined when known.EndDate < now:
                UpdateEventState(known, EventState.Ended);
                OnEventEnded.Raise(known.Code);
                break;
            // The clock was ahead when it came. The server lets it wait, too.
            case EventState.Open or EventState.Joined when now < known.OpenDate && !(known.JoinDate <= now):
                UpdateEventState(known, EventState.Visible);
                break;
        }
    }

    public void SettleTheClock()
    {
        foreach (var known in eventsList.ToArray()) Reopen(known, Now);
        if (EventGiftClaimedTime is { } taken) EventGiftClaimedTime = TimeManager.Instance.Passed(taken);
        var latestFever = Now.AddMinutes(SettingOf(EventCode.OrbTournament)!.Tournament!.OrbFever.CooldownMinutes);
        if (OrbFeverNextAvailableTime > latestFever) OrbFeverNextAvailableTime = latestFever;
    }

    /// What only a clock that was ahead has ended.
    void Reopen(Event known, DateTime now)
    {
        if (known.State == EventState.Ended && known.EndDate > now) UpdateEventState(known, EventState.Joined);
        else if (known.State == EventState.Closed && known.CloseDate > now) UpdateEventState(known, EventState.Open);
    }

    public void UpdateEventState(Event changed, EventState state)
    {
        changed.UpdateState(state);
        CheckAndUpdateEventDictionary(changed.Code);
    }

    /// One that is over makes room for the next of its kind.
    public bool CheckAndUpdateEventDictionary(EventCode code)
    {
        if (GetEvent(code) is not { } kept || eventsList.Find(e => MayReplace(kept, e)) is not { } next) return false;
        Keep(next);
        OnEventListUpdated.Raise();
        OnEventListUpdatedByCode.Raise(code);
        CheckEventTime();
        return true;
    }

    static bool MayReplace(Event kept, Event next) => next != kept && next.Code == kept.Code
        && kept.State is EventState.Hidden or EventState.Closed or EventState.Claimed && next.State is EventState.Open or EventState.Joined or EventState.Ended;

    void Keep(Event next)
    {
        if (GetEvent(next.Code) is { } old) old.OnStateUpdated -= TellState;
        EventDictionary[next.Code] = next;
        next.OnStateUpdated += TellState;
    }

    void TellState(Event changed, EventState old, EventState now) => OnEventStateUpdated.Raise(changed, old, now);

    /// What has opened since, and wasn't shown, shows itself.
    public void CheckEventTime()
    {
        if (GameManager.Instance.CurrentGameScene == GameManager.GameScene.Unknown) return;
        foreach (var known in eventsList.ToArray())
        {
            if (known.OpenDate > Now || known.IsShownOnStart && known.Code != EventCode.PickUp) continue;
            if (known.Code == EventCode.PickUp) SendFirstTraderOn();
            UnlockEventInGame(known.Code, false);
        }
    }

    /// The first trader comes with his shop, not before it.
    void SendFirstTraderOn()
    {
        if (TriggerFirstEventTrader || CheckIsEventActive(EventCode.PickUp)) return;
        TriggerFirstEventTrader = true;
        FairyManager.Instance.SetEventTraderActive(false);
    }

    public void RefreshNewEvents()
    {
        refreshDue = Clock.Real + RefreshedEvery;
        ShopManager.Instance.RefreshItemPacks();
        ServerManager.Instance.RefreshNewEvents(result =>
        {
            if (!result.isSuccess || result.value.To<List<EventsServerSaveData.Event>>() is not { } records) return;
            foreach (var record in records)
            {
                var known = eventsList.Find(e => e.Id == record.id) ?? new(record);
                if (GetEvent(known.Code) is not { } kept || IsOver(kept) && !records.Exists(r => r.id == kept.Id)) AddNew(known);
            }
        });
    }

    /// While the server still names it, there is something to take.
    static bool IsOver(Event kept) => kept.State is not (EventState.Open or EventState.Joined);

    void AddNew(Event added)
    {
        var code = added.Code;
        // What was left of the last one can't be taken any more.
        if (eventsList.RemoveAll(e => e.Code == code) > 0) HUDUIManager.Instance.HideEventButton(code);
        eventsList.Add(added);
        if (code == EventCode.GemPot && added.State is EventState.Visible or EventState.Open) GemPotTier = 0;
        Keep(added);
        // The clock was wrong until now. Joining once more tells what the player has reached in it; in the preregistration there is nothing to reach.
        if (code != EventCode.PreRegister && added.State is EventState.Joined or EventState.Ended) JoinEvent(code, static (_, joined) => Instance.CheckPopUpAndButton(joined, false));
        else if (CheckIfCanUnlockEvent(code) && CheckIsEventOpen(code))
        {
            if (CheckIsEventAutoJoin(code)) UnlockEventInGame(code, false);
            else if (code == EventCode.PickUp) SendFirstTraderOn();
            else if (code != EventCode.PickUpShop) CheckPopUpAndButton(code, false);
        }
        OnEventListUpdated.Raise();
        OnEventListUpdatedByCode.Raise(code);
    }
}
