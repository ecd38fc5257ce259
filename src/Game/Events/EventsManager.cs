using System.Text.Json.Nodes;

namespace Trovanites.Game;

public partial class EventsManager : MonoSingleton<EventsManager>
{
    /// One event as the player sees it.
    public sealed partial class Event(EventsServerSaveData.Event record)
    {
        public enum SyncState { None, Joining, Updating, Claiming }

        readonly JsonNode? data = record.data;

        public string Id { get; } = record.id;
        public EventCode Code { get; } = CodeOf(record);
        public EventState State { get; internal set; } = record.state;
        public DateTime OpenDate { get; } = record.openDate;
        public DateTime CloseDate { get; } = record.closeDate;
        public DateTime? JoinDate { get; private set; } = record.joinDate;
        public DateTime? EndDate { get; private set; } = record.endDate;
        public bool IsTournament { get; } = record.isTournament;
        /// At most one request is under way.
        public SyncState CurrentSyncState { get; set; }
        /// The player has been told of it, and of the quests that belong to it.
        public bool IsShownOnStart { get; set; }
        public bool IsRelatedPopUpShown { get; set; }

        public T? GetData<T>() where T : class => data.To<T>();
        public void SetJoinedData(DateTime? joined, DateTime? end) => (State, JoinDate, EndDate) = (EventState.Joined, joined, end);
    }

    public event Action<EventCode>? OnEventJoined;
    public event Action? OnEventListUpdated;
    /// With the old state and the new one.
    public event Action<Event, EventState, EventState>? OnEventStateUpdated;

    /// In the server's order.
    public Dictionary<EventCode, Event> EventDictionary { get; } = [];
    /// The trader of the first pick-up event has been sent on.
    public bool TriggerFirstEventTrader { get; set; }

    static EventCode CodeOf(EventsServerSaveData.Event record) => Enum.TryParse(record.eventCode, out EventCode code) ? code : EventCode.Unknown;

    public void TriggerEventListUpdated() => OnEventListUpdated.Raise();
    public Event? GetEvent(EventCode code) => EventDictionary.GetValueOrDefault(code);
    /// Of a running event; 1 without one.
    public double GetMultiplier(EventCode code) => CheckIsEventActive(code) ? GetEvent(code)!.GetData<BasicEventData>()?.Multiplier ?? 1 : 1;
    public void UnlockEventInGame(EventCode code, bool showPopUp) { }

    /// When the birthday's gift was last taken. It comes back at midnight.
    public DateTime? EventGiftClaimedTime { get; set; }
    public double GetEventGiftCountdown() => EventGiftClaimedTime is { } taken ? (taken.Date.AddDays(1) - Now).TotalSeconds : 0;

    public void UpdateEventState(Event changed, EventState state)
    {
        var old = changed.State;
        changed.State = state;
        OnEventStateUpdated.Raise(changed, old, state);
    }

    public void JoinEvent(EventCode code, Action<ServerManager.PlayerActionResult, EventCode>? callback)
    {
        if (GetEvent(code) is not { } joined || joined.CurrentSyncState != Event.SyncState.None)
        {
            callback.Raise(ServerManager.GetFailedPlayerActionResult(GetEvent(code) == null ? "Event Code not found" : "Event Sync In Progress"), code);
            return;
        }
        joined.CurrentSyncState = Event.SyncState.Joining;
        ServerManager.Instance.JoinEvent(joined.Id, 0, result =>
        {
            if (result.isSuccess && result.value.To<EventsServerSaveData>() is { } answer)
            {
                foreach (var record in answer.available)
                {
                    GetEvent(CodeOf(record))?.SetJoinedData(record.joinDate, record.endDate);
                    if (record.tournamentPlayerId is { } id) EventTournamentManager.Instance.SetEventTournament(id);
                }
                OnEventJoined.Raise(code);
            }
            joined.CurrentSyncState = Event.SyncState.None;
            callback.Raise(result, code);
        });
    }
}
