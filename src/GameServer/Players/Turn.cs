namespace Trovanites.GameServer;

/// One request of a player: his state, with the time and the luck that decide it.
sealed partial class Turn
{
    public const string PreregistrationClaim = "preregistration", PreregistrationClaim2 = "preregistration2", FollowClaim = "followUs";

    readonly Server server;
    readonly string? request;

    public PlayerState State { get; }
    public DateTime Now { get; }
    public PlayerRow Player => State.Player;
    public GameContent Content => server.Content;
    public ServerSettings Settings => server.Content.Server;
    public Random Random => server.Random;
    public StoreGrants Store { get; }

    /// `request`: the name that the game has given it.
    public Turn(Server server, PlayerState state, string? request = null)
    {
        (this.server, this.request, State, Now) = (server, request, state, server.Now);
        Store = new(server.Store.Database, server.Ledger, state.User);
        if (state.IsNew && state.Masks.Count == 0) NewPlayer.Equip(this);
    }

    public int MasteryRank => Content.Runes.RankAt(Player.masteryExp);
    public IReadOnlyList<int> UnlockedHeroes =>
        Player.unlockedHeroes.Length > 0 ? Player.unlockedHeroes : [.. Content.StartingHeroIndexes.Select(i => Content.Heroes[i].HeroId)];
    /// A little longer than the game shows, like events: what was free at the tap costs nothing.
    public bool IsSubscriber => Store.Subscriptions().Any(s => s.Expiry.AddSeconds(Settings.Limits.EventGraceSeconds) > Now);

    /// What the server knows of the player's stats: his VIP level and his artifacts.
    public StatTotals Stats
    {
        get
        {
            var totals = VipBonuses.Totals(Player.vipLevel);
            foreach (var artifact in State.Artifacts.All)
            {
                var ability = Content.Artifacts.Find(artifact.id)!.AbilityBonusList[0];
                totals.Add(ability.StatModifier, ability.AmountAt(artifact.Level, artifact.Step));
            }
            return totals;
        }
    }

    public int CountOf(StatModifier.Type stat) => (int)Math.Round(Stats.GetStatAmount(stat));

    public long TakeGems(long cost) => Take(ref Player.gems, cost);
    public long TakeDust(long cost) => Take(ref Player.maskDust, cost);
    public long TakeSouls(long cost) => Take(ref Player.souls, cost);
    public long TakeEventCurrency(long cost)
    {
        long held = EventCurrency;
        Take(ref held, cost);
        EventCurrency = (int)held;
        return cost;
    }

    static long Take(ref long held, long cost)
    {
        if (held < cost) throw new Refusal(PlayerActionStatus.COST_INSUFFICIENT);
        held -= cost;
        return cost;
    }

    public static string Key(int number) => number.ToString();
    public bool HasClaimed(string kind, string key = "") => State.Claims.Has((kind, key));

    /// For things given once.
    public void ClaimOnce(string kind, string key = "", ShopReturnData? granted = null)
    {
        Refusal.IfOwned(HasClaimed(kind, key));
        State.Claims.Put(new() { kind = kind, key = key, granted = granted });
    }

    /// Counts one more on this UTC day, or says that the day's limit is reached.
    public bool TryCount(string kind, int limit) => Count(kind, 1, limit) == 1;

    /// As many of those wanted as this UTC day still allows.
    public int Count(string kind, int wanted, int limit)
    {
        var counter = State.Counters.Find(kind) ?? State.Counters.Put(new() { kind = kind });
        if (counter.day != Now.Date) (counter.day, counter.count) = (Now.Date, 0);
        int allowed = Math.Clamp(limit - counter.count, 0, wanted);
        counter.count += allowed;
        return allowed;
    }
}
