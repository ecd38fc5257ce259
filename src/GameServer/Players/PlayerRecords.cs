/*
 * Builds the snapshot of a player's state that goes into an answer as JSON, one record for each
 * key. `AddTo` is the entry: it delivers the inbox, builds the records from the turn's player row
 * and state, and only then serialises them into the answer. The other methods map stored rows to
 * the wire types and share nothing but the turn. Offers, events and messages come from helpers
 * created on that same turn, so they see the changes already made in it.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// The player's state in the records that the game's managers read.
sealed class PlayerRecords(Turn turn)
{
    PlayerRow Player => turn.Player;
    PlayerState State => turn.State;

    public void AddTo(JsonObject answer)
    {
        // One instance serves both calls, and delivery comes first, so that the messages and all
        // the other records show the state after it.
        var inbox = new Inbox(turn);
        inbox.Deliver();
        // The whole array is evaluated before the first assignment, so a record that fails to
        // build leaves none of these keys in the answer. The values are typed as object, which the
        // serialiser writes by their runtime type.
        foreach (var (key, record) in new (string, object)[]
        {
            ("player", Profile()), ("heroes", Heroes()), ("pets", Pets()), ("runes", Runes()), ("masks", Masks()), ("artifacts", Artifacts()),
            ("shop", Shop()), ("events", Events()), ("inbox", inbox.Messages()),
        }) answer[key] = JsonSerializer.SerializeToNode(record, WireJson.Options);
    }

    PlayerServerSaveData Profile() => new()
    {
        gems = Player.gems, souls = Player.souls, prestige = Player.prestige, maskDust = Player.maskDust,
        maxStage = Player.maxStage, chestPoints = Player.chestPoints, maskDropStages = Player.maskDropStages,
        playerName = Player.playerName, freeNameChange = Player.freeNameChange, offensiveNameState = Player.offensiveNameState,
        empress = Player.empress, isPrereg = Player.isPrereg,
        isPreregRewardClaimed = turn.HasClaimed(Turn.PreregistrationClaim), isPreregReward2Claimed = turn.HasClaimed(Turn.PreregistrationClaim2),
        followFb = Follows(0), followInsta = Follows(1), followTwit = Follows(2), followYT = Follows(3), followEmail = Follows(4),
        superTranscendTime = Player.superTranscendTime, serverTime = turn.Now,
        slotDatas = Player.slotDatas, iapSlotDatas = Player.iapSlotDatas, adsSlotData = Player.adsSlotData,
    };

    /// <summary>
    /// The number is part of the key under which the claim is stored, so the links 0 to 4 must keep
    /// their meaning.
    /// </summary>
    bool Follows(int link) => turn.HasClaimed(Turn.FollowClaim, Turn.Key(link));

    HeroesServerSaveData Heroes()
    {
        // Sorting comes before grouping because a lookup keeps the order of its source. If hero 3
        // got costume 5, hero 1 costume 0 and hero 3 costume 2, the result is hero 3 with [5, 2],
        // then hero 1 with [0].
        var owned = State.Cosmetics.All.OrderBy(c => c.order).ToLookup(c => (c.hero, c.isMask), c => c.index);
        return new()
        {
            unlockSkins = [.. owned.Where(o => !o.Key.isMask).Select(o => new HeroesServerSaveData.UnlockedSkin { heroId = o.Key.hero, costumeIndex = [.. o] })],
            unlockMaskSkins = [.. owned.Where(o => o.Key.isMask).Select(o => new HeroesServerSaveData.UnlockedMaskSkin { heroId = o.Key.hero, maskIndex = [.. o] })],
        };
    }

    MasksServerSaveData Masks() =>
        new() { data = State.Masks.All.ToDictionary(m => m.id, m => (MasksServerSaveData.Mask)m), owned = [.. State.Masks.Keys], nextId = Player.nextMaskId };

    RunesServerSaveData Runes() => new()
    {
        data = State.Runes.All.ToDictionary(r => r.id, r => (RunesServerSaveData.Rune)r), owned = [.. State.Runes.Keys], nextId = Player.nextRuneId, masteryExp = Player.masteryExp,
    };

    PetsServerSaveData Pets() =>
        new() { data = State.Pets.All.ToDictionary(p => p.id, p => (PetsServerSaveData.Pet)p), owned = [.. State.Pets.Keys], lastFreeCore = Player.lastFreeCore };

    /// <summary>
    /// `owned` repeats the keys of `data` because a dictionary promises no order, and `order` rises
    /// with each relic given.
    /// </summary>
    ArtifactsServerSaveData Artifacts() => new()
    {
        data = State.Artifacts.All.ToDictionary(a => a.id, a => new ArtifactsServerSaveData.Artifact { upgrades = a.upgrades, spent = a.spent }),
        owned = [.. State.Artifacts.All.OrderBy(a => a.order).Select(a => a.id)],
    };

    ShopServerSaveData Shop()
    {
        var offers = new OfferList(turn);
        return new()
        {
            lastFreeChest = Player.lastFreeChest, dailyDate = Player.dailyDate, dailyItems = Player.dailyItems, dailyPurchased = Player.dailyPurchased,
            vipLevel = Player.vipLevel, vipPoints = Player.vipPoints,
            subscriptions = Subscriptions(),
            rotatingPackData = offers.RotatingPack(), beginnerPackDuration = turn.Settings.Offers.BeginnerPackHours, promotions = offers.Promotions(),
        };
    }

    Dictionary<string, ShopServerSaveData.Subscription> Subscriptions()
    {
        Dictionary<string, ShopServerSaveData.Subscription> latest = [];
        // The store lists grants by rising expiry, so a later one with the same key overwrites an
        // earlier one. Of two that end on day 10 and day 40, the one of day 40 stays. Those that
        // have run out are included too.
        foreach (var (transaction, product, expiry) in turn.Store.Subscriptions()) latest[ShopServerSaveData.Subscription.KeyOf(product)] = new() { transactionId = transaction, expiry = expiry };
        return latest;
    }

    EventsServerSaveData Events()
    {
        var events = new EventList(turn);
        // The counters are added to a record that is already filled. Without an event of the kind,
        // the gem pot shows tier 0 and the gem dance an empty list.
        return events.AddCounters(new()
        {
            available = events.Available(),
            gemPotData = new() { currentTier = events.Latest(EventCode.GemPot)?.tier ?? 0 },
            gemDanceTiers = events.Latest(EventCode.CrystalDance)?.claimedTiers ?? [],
        });
    }
}
