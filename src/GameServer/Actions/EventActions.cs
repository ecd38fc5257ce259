namespace Trovanites.GameServer;

/// Joining events, their tournaments and single rewards.
sealed class EventActions : PlayerActions
{
    /// Joining again answers with the same dates, and with what the player has reached since.
    [Answers("events.joinEvent")]
    public EventsServerSaveData JoinEvent(string eventId, int score, bool isEditorMode)
    {
        var code = EventList.CodeOf(eventId);
        var settings = Content.Events.Kinds.FirstOrDefault(e => e.Code == code) ?? throw Refusal.Invalid;
        var occurrence = Occurrence.Find(eventId, settings) ?? throw Refusal.Invalid;
        var events = new EventList(Turn);
        if (State.Events.Find(eventId) is not { } joined)
        {
            Refusal.Unless(Now >= occurrence.Open && occurrence == Occurrence.At(settings, Now));
            joined = State.Events.Put(new()
            {
                id = eventId, joinDate = Now, endDate = Now.AddHours(settings.Hours), scoreDate = Now,
                roomId = code == EventCode.OrbTournament ? Random.GetHexString(TournamentRoom.RoomNameLength, lowercase: true) : null,
            });
        }
        var answer = new EventsServerSaveData { available = [events.Describe(settings, occurrence, joined)] };
        if (code == EventCode.GemPot) answer.gemPotData = new() { currentTier = joined.tier };
        if (code == EventCode.CrystalDance) answer.gemDanceTiers = joined.claimedTiers;
        // Not with its shop, which is joined while the player already picks up and spins.
        if (code == EventCode.PickUp) events.AddCounters(answer);
        if (code == EventCode.HeroBirthday) answer.promos = new OfferList(Turn).JoinWith(code);
        return answer;
    }

    /// For events that were joined before the player saw them: their time begins when he does. Works once.
    [Answers("events.updateJoinDate")]
    public void UpdateJoinDate(string eventId, long joinDateUnix)
    {
        Refusal.Unless(State.Events.Has(eventId) && EventList.CodeOf(eventId) is not (EventCode.PickUp or EventCode.PickUpShop));
        var joined = State.Events.Find(eventId)!;
        if (joined.isJoinDateMoved) return;
        var asked = DateTime.UnixEpoch.AddMilliseconds(Math.Min(joinDateUnix, (Now - DateTime.UnixEpoch).TotalMilliseconds));
        if (asked > joined.joinDate && asked < joined.endDate) (joined.joinDate, joined.endDate) = (asked, joined.endDate + (asked - joined.joinDate));
        joined.isJoinDateMoved = true;
    }

    [Answers("events.trackSeenEventAnalytics")]
    public void TrackSeenEvent(string eventId) { }

    [Answers("events.refreshNewEvents")]
    public List<EventsServerSaveData.Event> RefreshNewEvents(bool isEditorMode) => new EventList(Turn).Available();

    /// Also long after the end: the points may have been made without a connection.
    [Answers("events.updateEventTournamentScore")]
    public object UpdateEventTournamentScore(string tournamentPlayerId, int score, long gemSpent)
    {
        var joined = new EventList(Turn).Latest(EventCode.OrbTournament);
        Refusal.Unless(joined is { isClaimed: false } && tournamentPlayerId == State.User);
        score = ServerLimits.Cut(score, Possible(joined!, joined!.joinDate, Settings.Limits.TournamentPointsPerSecond), "a tournament score");
        if (score > joined.score) (joined.score, joined.scoreDate) = (score, Now);
        joined.gemsSpent = gemSpent;
        return new { joined.score };
    }

    /// The most that anybody could have made by now, or by its end. If it begins in the future, the clock was ahead then or is behind now, and only the opening is certain.
    int Possible(EventRow joined, DateTime since, int pointsPerSecond)
    {
        if (since > Now) since = Occurrence.Find(joined.id, Content.Events.Of(EventList.CodeOf(joined.id)))!.Open;
        return (int)Math.Min(int.MaxValue, ((Now < joined.endDate ? Now : joined.endDate) - since).TotalSeconds * pointsPerSecond);
    }

    [Answers("events.claimEventTournamentReward")]
    public EventTournamentRewardReturnData ClaimEventTournamentReward(string eventId)
    {
        var joined = State.Events.Find(eventId);
        Refusal.Unless(joined?.roomId != null && Now >= joined.endDate);
        Refusal.IfOwned(joined!.isClaimed);
        int rank = new TournamentRoom(Turn, joined).Rank();
        joined.isClaimed = true;
        var prize = Content.Events.Of(EventCode.OrbTournament).Tournament!.Tournament.GetRewardDataByRank(rank)!;
        return new() { rank = rank, itemsReturnData = Turn.Book(Turn.Reward(prize.Items)) };
    }

    /// The game gives the gems and gets them back twice. Answers with the next tier.
    [Answers("events.updateGemPotEvent")]
    public int UpdateGemPotEvent(string eventId, long gem)
    {
        var joined = Turn.DemandRunning(EventCode.GemPot, eventId);
        var tiers = Content.Events.Of(EventCode.GemPot).GemPot!.Tier;
        Refusal.Unless(joined.tier < tiers.Length && gem == tiers[joined.tier]);
        long given = Turn.TakeGems(gem);
        Player.gems += GemPotEventData.PayoutOf(given);
        joined.tier++;
        return joined.tier;
    }

    /// Also after the end, for what was reached before it. The last tier opens the pack that goes with the event.
    [Answers("events.claimCrystalDanceEvent")]
    public GemDanceReturnData ClaimCrystalDanceEvent(string eventId, int tier, string promoId)
    {
        var joined = new EventList(Turn).Latest(EventCode.CrystalDance);
        Refusal.Unless(joined?.id == eventId);
        var dance = Content.Events.Of(EventCode.CrystalDance).CrystalDance!;
        var rewards = dance.Reward;
        // Points count from the moment of joining, wherever its time was moved to.
        Refusal.Unless(tier < rewards.Length && dance.Tier[tier] <= Possible(joined!, joined!.scoreDate, Settings.Limits.DancePointsPerSecond));
        Refusal.IfOwned(joined!.claimedTiers.Contains(tier));
        Player.gems += rewards[tier];
        joined.claimedTiers.Add(tier);
        return new() { gems = rewards[tier], joinedPromo = joined.claimedTiers.Count == rewards.Length ? new OfferList(Turn).JoinGranted(EventCode.CrystalDance) : null };
    }

    /// A chest comes with the chain's last quest. Whoever looks at a finished quest when the birthday ends may still take what it pays.
    [Answers("events.claimEventQuest")]
    public ShopReturnData ClaimEventQuest(int gemsQuantity, bool hasChestReward)
    {
        var events = new EventList(Turn);
        var joined = events.Latest(EventCode.HeroBirthday) ?? throw Refusal.Invalid;
        int hero = events.BirthdayHero(Occurrence.Find(joined.id, Content.Events.Of(EventCode.HeroBirthday))!);
        var chain = Content.Quests.EventDatas.First(d => d.HeroId == hero).Datas;
        Refusal.Unless(joined.tier < chain.Length && chain.Any(q => q.Gem == gemsQuantity));
        joined.tier++;
        return Turn.PayQuest(gemsQuantity, hasChestReward && joined.tier == chain.Length ? Settings.Chests[ChestsSettings.Sacred] : null, isBirthday: true);
    }
}
