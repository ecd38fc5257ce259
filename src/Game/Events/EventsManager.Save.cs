/*
 * Writes and reads the events in two saves: the server's holds the events, tiers and pick-ups, the
 * device's holds seen marks, unsent requests and counters by event. Loading the server's save
 * replaces the Event objects, so dates still unsent are carried over by id and matched again.
 * Loading the device's save puts its marks on the events already in eventsList, then takes up the
 * requests that never got through.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// The server knows the events and what it granted; the device, what the player has seen of them.
partial class EventsManager : IServerSaveDataHandler, ILocalSaveDataHandler
{
    internal const string SAVE_KEY = "events";

    internal sealed class EventsLocalSaveData
    {
        public sealed class PendingUpdateEvent
        {
            public string eventId = "";
            public DateTime? joinDate;
        }

        public HashSet<string>? shownEventsId, hasNotificationEventId, shownIapEventsId, shownRelatedEventsId;
        public List<PendingUpdateEvent>? pendingUpdateEvents;
        public DateTime? orbFeverNextAvailableTime;
        /// <summary>
        /// Ids the server hasn't confirmed yet. The first is sent after loading, and each success
        /// sends the next.
        /// </summary>
        public List<string> pendingSeen = [];
        /// The day whose spins for its last pick-up were taken, by its end.
        public DateTime finishedSpinsTaken;
        public ByEvent<Season> seasons = [];
        public ByEvent<Dance> dances = [];
        public ByEvent<BirthdayGift> birthdayGifts = [];
    }

    internal sealed class Season
    {
        public List<SlotReturnData> eventSlotDatas = [], eventIapSlotDatas = [];
        /// Unsigned, so that one below 0 is odd and the save before gives it.
        public ushort eventSlotIndex, eventIapSlotIndex;
        public int inventoryEventCurrency, pickUpNotifyCost;
        public bool isSlotPaid, pickUpNotify;
    }

    internal sealed class Dance { public int gemDancePoints; }
    internal sealed class BirthdayGift { public DateTime? eventGiftClaimedTime; }

    /// The marks of single events are filled in when it is saved.
    EventsLocalSaveData saved = new();

    /// Its shop is open as long as anything of it counts.
    Season PresentSeason => saved.seasons.Of(EventCode.PickUpShop);
    Dance PresentDance => saved.dances.Of(EventCode.CrystalDance);
    BirthdayGift PresentGift => saved.birthdayGifts.Of(EventCode.HeroBirthday);

    JsonNode? IServerSaveDataHandler.GetSaveData() => WireJson.ToNode(new EventsServerSaveData
    {
        available = [.. eventsList.Select(static e => e.GetSaveData())],
        gemPotData = new() { currentTier = GemPotTier },
        eventCurrency = ReceivedCurrency, pickUpReward = [.. ToldSeason.rewards], dailyPickUp = DailyPickUp, dailyPickUpResetTime = DailyPickUpResetTime,
        dailyAdsDropSet = [.. DailyAdsDropSet], slotResetTime = SlotResetTime, gemDanceTiers = GemDanceTiers,
    });

    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode token)
    {
        var records = token.To<EventsServerSaveData>()!;
        // The old objects are dropped below, and an answer still under way may change one of them.
        // It must not be reported any more.
        foreach (var known in EventDictionary.Values) known.OnStateUpdated -= TellState;
        // PendingUpdates is a lazy query over pendingUpdateEventList, so it has to be copied
        // before that list is cleared, or the unsent dates would be lost.
        loadedPendingUpdateEventList.AddRange(PendingUpdates);
        pendingUpdateEventList.Clear();
        EventDictionary.Clear();
        eventsList.Clear();
        // The tiers come before the events, because Load compares GemPotTier with the length of
        // each pot.
        if (records.gemPotData is { } pot) GemPotTier = pot.currentTier;
        if (records.gemDanceTiers != null) GemDanceTiers = records.gemDanceTiers;
        foreach (var record in records.available) Load(record);
        toldSeasons.Clear();
        (ToldSeason.currency, ToldSeason.rewards) = (records.eventCurrency, [.. records.pickUpReward ?? []]);
        TakeInPickUps(records);
        // Needs the events in place, as it looks them up by their codes.
        JoinWhatBelongsTogether();
        InitPickUpShopEventData();
        CheckLoadedPendingUpdateEventsList();
        OnEventListUpdated.Raise();
    }

    void Load(EventsServerSaveData.Event record)
    {
        var known = new Event(record);
        // A pot whose tiers are used up is left out, unless it is a new one still Visible or Open,
        // which starts again at tier 0. With 3 tiers and GemPotTier 3, a Joined pot is dropped and
        // an Open one resets the tier. A pot without data has length 0 and counts as used up.
        if (known.Code == EventCode.GemPot && GemPotTier >= (known.GetData<GemPotEventData>()?.Tier.Length ?? 0))
        {
            if (known.State is not (EventState.Visible or EventState.Open)) return;
            GemPotTier = 0;
        }
        eventsList.Add(known);
        // The list takes both events of the same code, but only one is kept for it. A later record
        // takes that place if MayReplace allows it.
        if (GetEvent(known.Code) is not { } kept || MayReplace(kept, known)) Keep(known);
        // `is` binds both states before `&&` applies, so isTournament is needed for Ended as well
        // as for Joined.
        if (record.isTournament && known.State is EventState.Joined or EventState.Ended) EventTournamentManager.Instance.SetEventTournament(known, record.roomId, record.tournamentPlayerId);
    }

    void JoinWhatBelongsTogether()
    {
        // Catches up on a shop that wasn't joined along with its season. JoinPickUpShopEvent
        // checks again and sends nothing unless the shop is Open.
        if (GetEvent(EventCode.PickUp) is { State: EventState.Joined } && GetEvent(EventCode.PickUpShop) is { State: not EventState.Joined }) JoinPickUpShopEvent(PickUpShopJoined);
        if (CheckIsEventActive(EventCode.HeroBirthday) && ShopManager.Instance.GetServerPromo(HERO_BIRTHDAY_PRODUCT_ID) is { EndDate: null })
            JoinEventServerPromo(BirthdayPackJoined, HERO_BIRTHDAY_PRODUCT_ID);
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData()
    {
        // The marks live on the events and are gathered anew for each save, so ids of events no
        // longer in the list drop out.
        saved.shownEventsId = IdsOf(static e => e.IsShownOnStart);
        saved.hasNotificationEventId = IdsOf(static e => e.HasNotification);
        saved.shownIapEventsId = IdsOf(static e => e.IsIAPPopUpShown);
        saved.shownRelatedEventsId = IdsOf(static e => e.IsRelatedPopUpShown);
        saved.pendingUpdateEvents = [.. PendingUpdates];
        return WireJson.ToNode(saved);
    }

    IEnumerable<EventsLocalSaveData.PendingUpdateEvent> PendingUpdates =>
        pendingUpdateEventList.Select(static e => new EventsLocalSaveData.PendingUpdateEvent { eventId = e.Id, joinDate = e.JoinDate });

    HashSet<string> IdsOf(Func<Event, bool> has) => [.. eventsList.Where(has).Select(static e => e.Id)];

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        saved = saveDataObject.To<EventsLocalSaveData>()!;
        saved.seasons.TakeOver(EventCode.PickUpShop, saveDataObject);
        saved.dances.TakeOver(EventCode.CrystalDance, saveDataObject);
        saved.birthdayGifts.TakeOver(EventCode.HeroBirthday, saveDataObject);
        // Marks reach just the events that are in eventsList by now. Pending dates, unlike them,
        // wait for their event.
        Mark(saved.shownEventsId, static e => e.IsShownOnStart = true);
        Mark(saved.hasNotificationEventId, static e => e.HasNotification = true);
        Mark(saved.shownIapEventsId, static e => e.IsIAPPopUpShown = true);
        Mark(saved.shownRelatedEventsId, static e => e.IsRelatedPopUpShown = true);
        if (saved.pendingUpdateEvents != null)
        {
            loadedPendingUpdateEventList = saved.pendingUpdateEvents;
            CheckLoadedPendingUpdateEventsList();
        }
        if (saved.pendingSeen.Count > 0) TrackSeenEvent(saved.pendingSeen[0]);
    }

    void Mark(HashSet<string>? ids, Action<Event> mark)
    {
        // A save without this set leaves the marks as they are. Marks are only set here, so an id
        // missing from the set clears nothing.
        if (ids == null) return;
        foreach (var known in eventsList) if (ids.Contains(known.Id)) mark(known);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
