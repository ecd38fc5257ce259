namespace Trovanites.Game;

/// Long chains and astral bursts bring points, and points bring gems.
partial class EventsManager
{
    public GemDanceEventData? GemDanceData => GetEvent(EventCode.CrystalDance)?.GetData<GemDanceEventData>();
    public int GemDancePoints { get => PresentDance.gemDancePoints; private set => PresentDance.gemDancePoints = value; }
    /// Whose gems were taken.
    public List<int> GemDanceTiers { get; private set; } = [];

    /// With the points just made.
    public event Action<int>? OnGemDanceScored;

    /// A tier was reached whose gems weren't taken.
    public bool HasGemDanceReward => GemDanceData is { } dance && dance.Tier.Where((points, i) => GemDancePoints >= points && !GemDanceTiers.Contains(i)).Any();

    void ScoreOrbChain(Hero hero, OrbChain.Data chain)
    {
        const int Least = 4;
        if (chain.Length >= Least) ScoreCrystalDance(chain.Length == Least ? EVENT_GEMDANCE_CHAIN4_POINT : EVENT_GEMDANCE_CHAIN5_POINT);
    }

    void ScoreAstralBurst() => ScoreCrystalDance(EVENT_GEMDANCE_ASTRAL_POINT);

    void ScoreCrystalDance(int points)
    {
        if (GemDancePoints >= EVENT_GEMDANCE_MAX_POINTS || !CheckIsEventActive(EventCode.CrystalDance)) return;
        GemDancePoints = Math.Min(GemDancePoints + points, EVENT_GEMDANCE_MAX_POINTS);
        OnGemDanceScored.Raise(points);
    }

    public void AddGemDanceTiers(int index)
    {
        if (!GemDanceTiers.Contains(index)) GemDanceTiers.Add(index);
    }

    /// The last tier brings an offer. An open window still pays when the next dance has come into sight.
    public void ClaimGemDance(string eventId, int tier, Action<ServerManager.PlayerActionResult>? callback)
    {
        string promotion = ShopManager.Instance.GetServerPromo(EVENT_GEMDANCE_OFFER_PRODUCT_ID)?.Id ?? "";
        ServerManager.Instance.ClaimCrystalDanceEvent(eventId, tier, promotion, ServerManager.Book<GemDanceReturnData>(claimed =>
        {
            if (claimed.joinedPromo is { } joined) ShopManager.Instance.SetJoinPromotionData(joined, EVENT_GEMDANCE_OFFER_PRODUCT_ID);
            PlayerManager.Instance.AddGem(claimed.gems);
            AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.Event, $"CrystalDance:Tier{tier}", claimed.gems);
            AddGemDanceTiers(tier);
            // It may have been the last one that was left.
            if (!CheckIsEventActive(EventCode.CrystalDance)) HUDUIManager.Instance.UpdateEventButtonWithCheck(EventCode.CrystalDance);
            GameManager.Instance.SaveGame(true);
        }, callback));
    }
}
