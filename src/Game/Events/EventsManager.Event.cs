using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class EventsManager
{
    /// One event as the player sees it.
    public sealed class Event(EventsServerSaveData.Event record)
    {
        public enum SyncState { None, Joining, Updating, Claiming }

        readonly JsonNode? data = record.data;

        public string Id { get; } = record.id;
        public EventCode Code { get; } = CodeOf(record);
        public EventState State { get; private set; } = record.state;
        public DateTime OpenDate { get; } = record.openDate;
        public DateTime CloseDate { get; } = record.closeDate;
        public DateTime? JoinDate { get; private set; } = record.joinDate;
        public DateTime? EndDate { get; private set; } = record.endDate;
        /// From the moment of joining.
        public int DurationInHours { get; } = record.durationHours;
        public bool IsTournament { get; } = record.isTournament;
        public bool IsPickUpEvent { get; } = record.isPickUpEvent;
        /// At most one request is under way.
        public SyncState CurrentSyncState { get; set; }

        /// What the player was told of already: the event, its pack, its quests.
        public bool IsShownOnStart { get; set; }
        public bool IsIAPPopUpShown { get; set; }
        public bool IsRelatedPopUpShown { get; set; }
        /// Its button has news.
        public bool HasNotification { get; set; }

        /// With the old state and the new one.
        public event Action<Event, EventState, EventState>? OnStateUpdated;

        public T? GetData<T>() where T : class => data.To<T>();

        public void UpdateState(EventState state)
        {
            var old = State;
            State = state;
            OnStateUpdated.Raise(this, old, state);
        }

        /// Joined, or over since.
        public void TakeIn(EventsServerSaveData.Event answer) => (State, JoinDate, EndDate) = (answer.state, answer.joinDate, answer.endDate);
        public void SetJoinedData(DateTime? joined, DateTime? end) => (State, JoinDate, EndDate) = (EventState.Joined, joined, end);
        public void UpdateJoinDate(DateTime? joined) => JoinDate = joined;

        public EventsServerSaveData.Event GetSaveData() => new()
        {
            id = Id, eventCode = Code.ToString(), state = State, openDate = OpenDate, closeDate = CloseDate, joinDate = JoinDate, endDate = EndDate,
            data = data?.DeepClone(), durationHours = DurationInHours,
        };
    }

    static EventCode CodeOf(EventsServerSaveData.Event record) => Enum.TryParse(record.eventCode, out EventCode code) ? code : EventCode.Unknown;
}
