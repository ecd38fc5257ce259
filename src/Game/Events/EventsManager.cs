namespace Trovanites.Game;

public partial class EventsManager : MonoSingleton<EventsManager>
{
    /// One event as the player sees it.
    public partial class Event
    {
        public enum SyncState { None, Joining, Updating, Claiming }

        public EventCode Code { get; init; }
        public EventState State { get; private set; }
        public SyncState CurrentSyncState { get; private set; }
        public T? GetData<T>() where T : class => null;
    }

    public event Action<EventCode>? OnEventJoined;
    /// With the old state and the new one.
    public event Action<Event, EventState, EventState>? OnEventStateUpdated;

    /// The trader of the first pick-up event has been sent on.
    public bool TriggerFirstEventTrader { get; set; }

    public Event? GetEvent(EventCode code) => null;
    public bool CheckIsEventActive(EventCode code) => false;
    public bool CheckIsEventOpen(EventCode code) => false;
    /// Of a running event; 1 without one.
    public double GetMultiplier(EventCode code) => 1;
    /// Begins the pause until the next orb fever, or ends it.
    public void SetOrbFeverNextAvailableTime(bool resetToNull) { }
    /// Won in a prestige, paid out at its end.
    public void AddInventoryEventCurrency(int amount) { }
    public void UnlockEventInGame(EventCode code, bool showPopUp) { }

    void Update(Event changed, EventState old, EventState now)
    {
        OnEventStateUpdated.Raise(changed, old, now);
        if (now == EventState.Joined) OnEventJoined.Raise(changed.Code);
    }
}
