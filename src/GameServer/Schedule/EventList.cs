/*
 * Builds the events that the game shows a player, and the counters sent along with them. Available
 * takes from each kind the joined row that isn't over and the coming occurrence, and Describe
 * turns either into an event with dates, payload and state. All of it is worked out anew from
 * turn.Now and the player's state. It isn't a pure read: choosing a birthday hero can write to the
 * player's heroTurns, and AddCounters refreshes the pick-ups.
 */
using System.Collections.Immutable;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// The events that a player is shown, made from the schedule and what he joined.
sealed class EventList(Turn turn)
{
    static readonly JsonSerializerOptions payloadOptions = new(WireJson.Options)
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase, DefaultIgnoreCondition = System.Text.Json.Serialization.JsonIgnoreCondition.WhenWritingNull,
    };
    static readonly DateTime farAway = new(2100, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// "CrystalDance-40" gives CrystalDance; a name that is no event code gives Unknown.
    /// </summary>
    public static EventCode CodeOf(string eventId) => Enum.TryParse(Occurrence.NameOf(eventId), out EventCode code) ? code : EventCode.Unknown;
    public static JsonNode? Payload(object? payload) => payload == null ? null : JsonSerializer.SerializeToNode(payload, payload.GetType(), payloadOptions);

    /// Of each kind first the joined one, until it is over, then the one that is open or opens within a day.
    public List<EventsServerSaveData.Event> Available()
    {
        List<EventsServerSaveData.Event> available = [];
        foreach (var e in turn.Content.Events.Kinds)
        {
            var joined = turn.Joined(e.Code).Where(r => !IsOver(r)).MaxBy(r => r.joinDate);
            // The opening day comes from the joined id, so the event keeps its day even if the
            // schedule has moved since.
            if (joined != null) available.Add(Describe(e, Occurrence.Find(joined.id, e)!, joined));
            var next = Occurrence.At(e, turn.Now);
            // An occurrence that already has a row isn't offered anew. If day 28 is taken and the
            // event returns every 14 days, the next is day 42, in sight from day 41.
            if (turn.State.Events.Has(next.Id)) next = next.Next(e.Every);
            if (turn.Now >= next.Show && turn.Player.maxStage >= e.PlannedFrom) available.Add(Describe(e, next));
        }
        if (turn.Player.isPrereg && !turn.HasClaimed(Turn.PreregistrationClaim2)) available.Add(Preregistration());
        return available;
    }

    /// What the player reached waits until he takes it: a tournament's reward for ever, those of a crystal dance until the next one comes into sight.
    bool IsOver(EventRow row) => row.isClaimed || row.endDate <= turn.Now && CodeOf(row.id) switch
    {
        EventCode.OrbTournament => false,
        EventCode.CrystalDance => row.claimedTiers.Count == Dance.CrystalDance!.Reward.Length || turn.Now >= Occurrence.Find(row.id, Dance)!.Next(Dance.Every).Show,
        _ => true,
    };

    /// <summary>
    /// IsOver needs its reward count and interval. If a dance opened on day 20 and returns every 30
    /// days, unclaimed tiers wait until day 49, when the next one shows.
    /// </summary>
    EventSetting Dance => turn.Content.Events.Of(EventCode.CrystalDance);

    /// <summary>
    /// Without a row the state depends on the opening time alone. With one, a claim goes before the
    /// end date, so a claimed event stays Claimed after its end. It hides only after its full hours
    /// have passed since closing, for those who join at the last moment. Shop nodes are sent with
    /// the items already chosen and Instead emptied.
    /// </summary>
    public EventsServerSaveData.Event Describe(EventSetting e, Occurrence o, EventRow? joined = null) => new()
    {
        id = o.Id, eventCode = e.Code.ToString(), showDate = o.Show, openDate = o.Open, closeDate = o.Close, hideDate = o.Close.AddHours(e.Hours),
        data = Payload(e switch
        {
            { Birthday: { } birthday } => birthday with { HeroId = BirthdayHero(o) },
            { Shop: { } shop } => shop with { PickUpRewards = [.. shop.PickUpRewards.Select(n => n with { Items = ItemsOf(n, o.Open, joined), Instead = [] })] },
            _ => e.Payload,
        }),
        joinDate = joined?.joinDate, endDate = joined?.endDate, durationHours = e.Hours,
        state = joined switch
        {
            null => turn.Now < o.Open ? EventState.Visible : EventState.Open,
            { isClaimed: true } => EventState.Claimed,
            _ => joined.endDate > turn.Now ? EventState.Joined : EventState.Ended,
        },
        isTournament = e.Tournament != null, roomId = joined?.roomId, tournamentPlayerId = joined?.roomId == null ? null : turn.State.User,
        isPickUpEvent = e.Code is EventCode.PickUp or EventCode.PickUpShop,
    };

    /// What was bought in this season looks as it did then.
    public ImmutableArray<ItemData> ItemsOf(PickUpShopRewardData node, DateTime opened, EventRow? joined) =>
        !turn.Content.IsInSeason(node.Items, opened) || turn.OwnsAll(node.Items) && joined?.boughtNodes.Contains(node.Id) != true ? node.Instead : node.Items;

    /// <summary>
    /// The choice is stored under the occurrence's id. OfferList asks with the same name and day,
    /// so the birthday offer and the event agree on the hero.
    /// </summary>
    public int BirthdayHero(Occurrence o) => HeroTurns.Of(turn.Player, o.Name, o.Id, turn.UnlockedHeroes);

    /// <summary>
    /// It has no occurrence and no row, so its state is fixed; Available drops it once
    /// PreregistrationClaim2 is claimed.
    /// </summary>
    EventsServerSaveData.Event Preregistration()
    {
        var begin = EventsSettings.FirstDay;
        return new()
        {
            id = nameof(EventCode.PreRegister), eventCode = nameof(EventCode.PreRegister), showDate = begin, openDate = begin, closeDate = farAway, hideDate = farAway,
            joinDate = begin, endDate = farAway, state = EventState.Joined,
        };
    }

    /// What the game needs besides the events themselves.
    public EventsServerSaveData AddCounters(EventsServerSaveData data)
    {
        // Has to come before the fields below are read, so that they hold the refreshed values.
        turn.RefreshPickUps();
        var player = turn.Player;
        (data.eventCurrency, data.dailyPickUp, data.dailyPickUpResetTime, data.slotResetTime) = (turn.EventCurrency, player.dailyPickUp, player.dailyPickUpResetTime, player.slotResetTime);
        data.dailyAdsDropSet = [.. player.dailyAdsDropSet];
        data.pickUpReward = [.. turn.Running(EventCode.PickUpShop)?.boughtNodes ?? []];
        return data;
    }

    /// <summary>
    /// Unlike Available, this doesn't leave out rows that are over. Null if there are none.
    /// </summary>
    public EventRow? Latest(EventCode code) => turn.Joined(code).MaxBy(r => r.joinDate);
}
