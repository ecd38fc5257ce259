/*
 * Sends joins, moved join dates, tournament claims and seen marks to the server and books the
 * answers on the local events. Joins, date updates and claims are refused while the event's
 * CurrentSyncState isn't None; each sets it before sending and clears it just before raising the
 * callback. Failed date updates wait in pendingUpdateEventList and unsent seen marks in the save,
 * while the season's shop and the birthday's pack are tried again by timer.
 */
using static Trovanites.Game.ServerManager;

namespace Trovanites.Game;

/// Joining, and what else of an event the server must know.
partial class EventsManager
{
    const float TriesAgainAfter = 30;

    /// Their join dates haven't reached the server yet.
    readonly List<Event> pendingUpdateEventList = [];
    /// <summary>
    /// Dates from a save wait here by event id until that event is in eventsList, so the device's
    /// save and the server's may be read in either order.
    /// </summary>
    List<EventsLocalSaveData.PendingUpdateEvent> loadedPendingUpdateEventList = [];

    /// <summary>
    /// Raised inside TakeIn while the event is still marked as Joining, so a handler that starts
    /// another join, date update or claim for it is refused.
    /// </summary>
    public event Action<EventCode>? OnEventJoined;
    /// Whatever the answer was.
    public event Action<EventCode>? OnEventJoinedAfterCallback;

    public void JoinEvent(EventCode code, Action<PlayerActionResult, EventCode>? callback) => JoinEvent(code, 0, callback);

    public void JoinEvent(EventCode code, int tournamentStartScore, Action<PlayerActionResult, EventCode>? callback)
    {
        var joined = GetEvent(code);
        if (ObstacleOf(joined) is { } obstacle)
        {
            callback.Raise(GetFailedPlayerActionResult(obstacle), code);
            return;
        }
        joined!.CurrentSyncState = Event.SyncState.Joining;
        // Quests start afresh just for a birthday that is still Open. Joining again from another
        // state leaves them as they are.
        if (code == EventCode.HeroBirthday && joined.State == EventState.Open)
        {
            MissionManager.Instance.ResetEventQuest();
            MissionManager.Instance.CheckEventMission();
        }
        ServerManager.Instance.JoinEvent(joined.Id, tournamentStartScore, result =>
        {
            // A clock put right meanwhile may have brought another one of its kind.
            if (result.isSuccess && GetEvent(code)?.Id == joined.Id && result.value.To<EventsServerSaveData>() is { } answer) TakeIn(code, answer);
            // Cleared before the callbacks, so that they can start the next request for this event
            // without being refused.
            joined.CurrentSyncState = Event.SyncState.None;
            callback.Raise(result, code);
            OnEventJoinedAfterCallback.Raise(code);
        });
    }

    /// <summary>
    /// Null means that a request may start. A missing event gives an obstacle too, which is what
    /// lets callers write `known!` after the check.
    /// </summary>
    static string? ObstacleOf(Event? known) => known switch
    {
        null => "Event Code not found",
        { CurrentSyncState: not Event.SyncState.None } => "Event Sync In Progress",
        _ => null,
    };

    /// <summary>
    /// Ended passes, so a tournament's reward can be claimed after its end. Claimed doesn't, so it
    /// isn't asked for twice.
    /// </summary>
    static string? ObstacleOfJoined(Event? known) => ObstacleOf(known) ?? (known!.State is EventState.Joined or EventState.Ended ? null : "Event has not been joined");

    void TakeIn(EventCode code, EventsServerSaveData answer)
    {
        ShopManager.Instance.JoinServerPromotionsByEvent(answer.promos);
        foreach (var record in answer.available)
        {
            if (GetEvent(CodeOf(record)) is not { } known) continue;
            known.TakeIn(record);
            if (!record.isTournament) continue;
            EventTournamentManager.Instance.ResetEventTournament();
            EventTournamentManager.Instance.SetEventTournament(known, record.roomId, record.tournamentPlayerId);
        }
        BeginCounting(code, answer);
        OnEventJoined.Raise(code);
    }

    /// <summary>
    /// Takes just the counters of the joined kind. A pick-up answer without dailyAdsDropSet is
    /// passed over whole, since TakeInPickUps would overwrite the count and the reset times even
    /// then.
    /// </summary>
    void BeginCounting(EventCode code, EventsServerSaveData answer)
    {
        if (code == EventCode.GemPot && answer.gemPotData is { } pot) GemPotTier = pot.currentTier;
        else if (GetEvent(code)!.IsPickUpEvent && answer.dailyAdsDropSet != null) TakeInPickUps(answer);
        else if (code == EventCode.CrystalDance) GemDanceTiers = answer.gemDanceTiers ?? [];
    }

    /// For events that were joined before the player saw them: their time begins when he does.
    public void UpdateEventJoinTime(EventCode code, DateTime newJoinDate, Action<PlayerActionResult>? callback)
    {
        var known = GetEvent(code);
        if ((ObstacleOfJoined(known) ?? (TimeManager.Instance.IsServerTimeSync ? null : "Time Sync In Progress")) is { } obstacle)
        {
            callback.Raise(GetFailedPlayerActionResult(obstacle));
            return;
        }
        if (code is EventCode.PickUp or EventCode.PickUpShop || CheckIsExcludeUpdateJoinDate(code)) return;
        known!.CurrentSyncState = Event.SyncState.Updating;
        // The dates count on the device before the server answers. With 48 hours and a join at
        // 10:00 on the 1st, the end is 10:00 on the 3rd.
        known.SetJoinedData(newJoinDate, newJoinDate.AddHours(known.DurationInHours));
        ServerManager.Instance.UpdateEventJoinDate(known.Id, newJoinDate, result =>
        {
            // A failure keeps the local dates and queues the event once. CheckPendingUpdateEvents
            // sends them again, and the queue goes into the device's save.
            if (result.isSuccess) pendingUpdateEventList.Remove(known);
            else if (!pendingUpdateEventList.Contains(known)) pendingUpdateEventList.Add(known);
            known.CurrentSyncState = Event.SyncState.None;
            callback.Raise(result);
        });
    }

    /// One that made room for the next of its kind needs no date any more.
    public void CheckPendingUpdateEvents()
    {
        // Runs over a copy, because the loop itself and the answers to its requests remove entries
        // from the list.
        foreach (var known in pendingUpdateEventList.ToArray())
            if (known.JoinDate is { } joined && GetEvent(known.Code) == known) UpdateEventJoinTime(known.Code, joined, null);
            else pendingUpdateEventList.Remove(known);
    }

    /// Each is taken over once: the server's later dates are newer.
    void CheckLoadedPendingUpdateEventsList() => loadedPendingUpdateEventList.RemoveAll(pending =>
    {
        // False keeps the entry until its event is loaded. True drops it, as its date is then on
        // the event and queued for the server.
        if (eventsList.Find(e => e.Id == pending.eventId) is not { } known) return false;
        known.UpdateJoinDate(pending.joinDate);
        if (!pendingUpdateEventList.Contains(known)) pendingUpdateEventList.Add(known);
        return true;
    });

    public void ClaimEventTournamentReward(EventCode code, Action<PlayerActionResult>? callback)
    {
        var known = GetEvent(code);
        if (ObstacleOfJoined(known) is { } obstacle)
        {
            callback.Raise(GetFailedPlayerActionResult(obstacle));
            return;
        }
        known!.CurrentSyncState = Event.SyncState.Claiming;
        ServerManager.Instance.ClaimEventTournamentReward(known.Id, result =>
        {
            if (result.isSuccess) TakeTournamentReward(known, result.Read<EventTournamentRewardReturnData>());
            known.CurrentSyncState = Event.SyncState.None;
            callback.Raise(result);
        });
    }

    void TakeTournamentReward(Event tournament, EventTournamentRewardReturnData reward)
    {
        ShopManager.Instance.GiveItems(reward.itemsReturnData);
        if (reward.itemsReturnData?.maskDustQuantity is > 0 and var dust) AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.Event, $"OrbRoyaleRank{reward.rank}", dust);
        // Claimed is set before the save, so that the items and the state are saved together and
        // ObstacleOfJoined refuses a second claim.
        UpdateEventState(tournament, EventState.Claimed);
        EventTournamentManager.Instance.ResetEventTournament();
        // The next one may have opened long ago.
        RefreshNewEvents();
        GameManager.Instance.SaveGame(true);
    }

    /// The player has been told of it.
    public void MarkSeen(Event known)
    {
        (known.IsShownOnStart, known.HasNotification) = (true, false);
        TrackSeenEvent(known.Id);
        GameManager.Instance.SaveGame(false);
    }

    public void TrackSeenEvent(string id)
    {
        // The id is stored before it is sent and removed only on success, so a lost answer leaves
        // it to be sent again. With a and b stored, success for a removes it and sends b; a
        // failure ends the chain until the next call.
        if (!saved.pendingSeen.Contains(id)) saved.pendingSeen.Add(id);
        ServerManager.Instance.TrackSeenEvent(id, result =>
        {
            if (!result.isSuccess) return;
            saved.pendingSeen.Remove(id);
            if (saved.pendingSeen.Count > 0) TrackSeenEvent(saved.pendingSeen[0]);
        });
    }

    /// Its reward came another way.
    public void ManualClaimedEvent(EventCode code)
    {
        if (GetEvent(code) is not { } known) return;
        UpdateEventState(known, EventState.Claimed);
        GameManager.Instance.SaveGame(true);
    }

    /// The season's shop opens with the season. It is tried until it works.
    public void JoinPickUpShopEvent(Action<PlayerActionStatus>? callback)
    {
        // Does nothing and raises no callback unless the season is Joined and its shop Open. This
        // also ends the retries once the shop has left Open.
        if (GetEvent(EventCode.PickUp) is { State: EventState.Joined } && GetEvent(EventCode.PickUpShop) is { State: EventState.Open })
            JoinEvent(EventCode.PickUpShop, (result, _) => callback.Raise(result.status));
    }

    void PickUpShopJoined(PlayerActionStatus status)
    {
        if (status != PlayerActionStatus.SUCCESS) RetryJoinPickUpShopEvent();
        else GetEvent(EventCode.PickUpShop)?.IsShownOnStart = true;
    }

    public void RetryJoinPickUpShopEvent() => Tweens.After(TriesAgainAfter, () => JoinPickUpShopEvent(PickUpShopJoined)).Id(this);

    /// The birthday's pack comes with the birthday. It is tried until it works.
    public static void JoinEventServerPromo(Action<PlayerActionResult, string>? callback, string productId) => ShopManager.Instance.JoinServerPromotion(productId, callback);

    void BirthdayPackJoined(PlayerActionResult result, string productId)
    {
        if (result.isSuccess) HUDUIManager.Instance.HeroBirthdayButtonChecking();
        else RetryJoinEventServerPromo();
    }

    public void RetryJoinEventServerPromo()
    {
        // A pack with an EndDate counts as joined and ends the retries: JoinWhatBelongsTogether,
        // too, asks for it just while that date is null.
        if (GetEvent(EventCode.HeroBirthday) != null && ShopManager.Instance.GetServerPromo(HERO_BIRTHDAY_PRODUCT_ID) is { EndDate: not null }) return;
        Tweens.After(TriesAgainAfter, () =>
        {
            if (GetEvent(EventCode.HeroBirthday) != null) JoinEventServerPromo(BirthdayPackJoined, HERO_BIRTHDAY_PRODUCT_ID);
        }).Id(this);
    }
}
