/*
 * Carries the events with their dates and state, and beside them the player's progress that
 * belongs to no single entry: gem pot, event currency, pick-ups and slot reset. Promotions have
 * the same form as in `ShopServerSaveData`.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Rules;

/// The server's view of all events, and the answer to joining one.
public sealed class EventsServerSaveData
{
    public sealed class Event
    {
        /// <summary>
        /// The code is kept as text here, not as an `EventCode`, so a name that the enum lacks can
        /// still be read.
        /// </summary>
        public string id = "", eventCode = "";
        public DateTime showDate, openDate, closeDate, hideDate;
        /// <summary>
        /// Left as raw JSON, so whoever reads it must know the form that the event uses.
        /// </summary>
        public JsonNode? data;
        /// <summary>
        /// Null when there is no such date, unlike the four above, which then hold the default
        /// `DateTime`.
        /// </summary>
        public DateTime? joinDate, endDate;
        public int durationHours;
        public EventState state;
        public bool isTournament;
        public string? roomId, tournamentPlayerId;
        public bool isPickUpEvent;
    }

    public sealed class GemPotData
    {
        public long currentAmount;
        public int currentTier;
    }

    public List<Event> available = [];
    public GemPotData? gemPotData;
    public int eventCurrency;
    /// <summary>
    /// Null and an empty array can be told apart here, so check for null before going through it.
    /// </summary>
    public int[]? pickUpReward;
    public int dailyPickUp;
    public DateTime dailyPickUpResetTime;
    public int[]? dailyAdsDropSet;
    public DateTime slotResetTime;
    public List<int>? gemDanceTiers;
    public List<ShopServerSaveData.Promotion> promos = [];
}
