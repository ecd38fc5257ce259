/*
 * Loads a player's single row and his keyed rows from the database, adapts them to the present
 * content, and lets game code change them in memory. Nothing is written until Save compares them
 * with the values last loaded or written. ServerStore calls Save inside a transaction and drops
 * the whole object if that fails, so memory and database don't drift apart.
 */
namespace Trovanites.GameServer;

/// All that the server keeps of one player, held in memory while he plays.
sealed class PlayerState
{
    static readonly Table players = new("player", typeof(PlayerRow));
    /// <summary>
    /// The key names must pick the same fields as the lambdas of the Rows below: the database tells
    /// rows apart by the former, memory by the latter.
    /// </summary>
    static readonly Table
        masks = new("mask", typeof(MaskReturnData), "id"), runes = new("rune", typeof(RuneReturnData), "id"), pets = new("pet", typeof(PetReturnData), "id"),
        artifacts = new("artifact", typeof(ArtifactRow), "id"), cosmetics = new("cosmetic", typeof(CosmeticRow), "hero", "isMask", "index"),
        pairs = new("mask_pair", typeof(MaskPairRow), "hero", "rarity", "skin", "element"), events = new("event", typeof(EventRow), "id"),
        promotions = new("promotion", typeof(PromotionRow), "id"), claims = new("claim", typeof(ClaimRow), "kind", "key"),
        counters = new("counter", typeof(CounterRow), "kind"), messages = new("message", typeof(MessageRow), "id");

    /// <summary>
    /// Must stand below the tables, because static fields are set in the order of the text. A new
    /// kind of row belongs here, to be created and cleared, and also in "all", to be loaded and
    /// saved.
    /// </summary>
    public static readonly Table[] Tables = [players, masks, runes, pets, artifacts, cosmetics, pairs, events, promotions, claims, counters, messages];

    public readonly string User;
    public readonly PlayerRow Player;
    public readonly Rows<long, MaskReturnData> Masks = new(masks, static m => m.id);
    public readonly Rows<long, RuneReturnData> Runes = new(runes, static r => r.id);
    public readonly Rows<int, PetReturnData> Pets = new(pets, static p => p.id);
    public readonly Rows<int, ArtifactRow> Artifacts = new(artifacts, static a => a.id);
    public readonly Rows<(int Hero, bool IsMask, int Index), CosmeticRow> Cosmetics = new(cosmetics, static c => (c.hero, c.isMask, c.index));
    public readonly Rows<(int, RarityType, int, Element), MaskPairRow> MaskPairs = new(pairs, static p => (p.hero, p.rarity, p.skin, p.element));
    public readonly Rows<string, EventRow> Events = new(events, static e => e.id);
    public readonly Rows<string, PromotionRow> Promotions = new(promotions, static p => p.id);
    public readonly Rows<(string Kind, string Key), ClaimRow> Claims = new(claims, static c => (c.kind, c.key));
    public readonly Rows<string, CounterRow> Counters = new(counters, static c => c.kind);
    public readonly Rows<string, MessageRow> Messages = new(messages, static m => m.id);

    readonly IRows[] all;
    /// <summary>
    /// What the database holds of the player's own row, with the user first. Empty means that no
    /// row has been written yet.
    /// </summary>
    object?[] savedPlayer = [];

    public bool IsNew => savedPlayer.Length == 0;

    public PlayerState(Database database, string user, GameContent content)
    {
        User = user;
        all = [Masks, Runes, Pets, Artifacts, Cosmetics, MaskPairs, Events, Promotions, Claims, Counters, Messages];
        Player = (PlayerRow?)players.Load(database, user).SingleOrDefault() ?? new();
        foreach (var rows in all) rows.Load(database, user);
        // Asked separately, since a missing row has already been replaced by a fresh PlayerRow.
        // Without a stored row this stays empty, and the first Save writes one.
        if (database.Scalar("SELECT 1 FROM player WHERE user = $0", user) != null) savedPlayer = players.Values(user, Player);
        (Player.nextMaskId, Player.nextRuneId) = (Math.Max(Player.nextMaskId, Masks.Keys.LastOrDefault() + 1), Math.Max(Player.nextRuneId, Runes.Keys.LastOrDefault() + 1));
        // Only after the next ids are set: if mask 41 is the highest and gets hidden, the next is
        // still at least 42. Otherwise a new mask could take its id and replace it in the
        // database.
        HideUnknown(content);
        NameMilestonesByStage();
    }

    /// What this build doesn't know would break every request. It stays in the database, unseen.
    void HideUnknown(GameContent content)
    {
        bool IsHero(int id) => content.Heroes.Any(h => h.HeroId == id);
        Player.unlockedHeroes = [.. Player.unlockedHeroes.Where(IsHero)];
        Masks.Hide(m => !IsHero(m.heroId));
        Pets.Hide(p => content.Pets.All(known => known.Id != p.id));
        Artifacts.Hide(a => content.Artifacts.Find(a.id) == null);
        // A room's name must pass too, because TournamentRoom reads its first seven characters as
        // a hexadecimal number.
        Events.Hide(e => content.Events.Kinds.All(s => Occurrence.Find(e.id, s) == null) || e.roomId is { } room && !TournamentRoom.IsName(room));
    }

    /// Earlier builds named them by their places, which are mere numbers.
    void NameMilestonesByStage()
    {
        // A list of its own, since the loop removes from and adds to the rows it would be walking
        // through.
        foreach (var claim in Claims.All.Where(Turn.IsMilestone).ToList())
        {
            if (!int.TryParse(claim.key, out int place)) continue;
            // Removed while the claim still has its old key. The next Save then deletes the old
            // database row and writes the renamed one.
            Claims.Remove((claim.kind, claim.key));
            claim.key = Turn.StageKey(EarlierRoad.StageAt(place));
            Claims.Put(claim);
        }
    }

    public void Save(Database database)
    {
        // Lists become JSON text here, so a change inside a list is noticed as well.
        object?[] values = players.Values(User, Player);
        if (!values.AsSpan().SequenceEqual(savedPlayer)) players.Put(database, values);
        savedPlayer = values;
        foreach (var rows in all) rows.Save(database, User);
    }
}
