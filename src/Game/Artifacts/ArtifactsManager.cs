namespace Trovanites.Game;

/// All relics, and which of them are the player's. Souls buy them; what they give holds for the whole game.
public sealed partial class ArtifactsManager : MonoSingleton<ArtifactsManager>
{
    ArtifactSet[] allArtifactSets = [];
    Artifact[] allArtifacts = [];
    /// In the order in which they came.
    readonly List<Artifact> owned = [];

    /// Bought or granted.
    public event Action<Artifact>? OnBuyArtifact;
    /// Others are owned now than before.
    public event Action? OnArtifactsUpdated;
    /// The bonuses count more, or less.
    public event Action? OnAllStatsRecalculated;

    public IReadOnlyList<ArtifactSet> AllArtifactSets => allArtifactSets;
    /// Those of which the player owns something, by their first relic.
    public IEnumerable<ArtifactSet> OrderedOwnedArtifactSetsList => owned.Select(static a => a.ParentSet).Distinct();
    /// The one bought last.
    public Artifact? NewArtifact { get; private set; }

    /// Special ones aren't bought, so they don't count for prices.
    public int ArtifactsCount { get; private set; }
    public int OwnedSpecialArtifactsCount => owned.Count - ArtifactsCount;
    public int TotalArtifactsCount => allArtifacts.Length;
    public int TotalNormalArtifactsCount { get; private set; }
    public int TotalArtifactLeftToRoll => TotalNormalArtifactsCount - ArtifactsCount;
    public int ArtifactSetsCompletedCount => allArtifactSets.Count(static s => s.IsSetComplete);
    public int NewArtifactSetsCompletedCount => allArtifactSets.Count(static s => s.IsNewCompleted);
    public int TotalArtifactSetsCount => allArtifactSets.Length;
    public long DiscoverCost => FormulaCalculations.CalculateArtifactDiscoverCost(ArtifactsCount);

    public void Load()
    {
        allArtifactSets = [.. Content.Artifacts.AllArtifactSets.Select(static s => new ArtifactSet(s))];
        allArtifacts = [.. allArtifactSets.SelectMany(static s => s.Artifacts)];
        TotalNormalArtifactsCount = allArtifacts.Count(static a => !a.IsSpecial);
        AddBonuses();
        ServerManager.Instance.RegisterDataHandler(SAVEKEY_SERVER, this);
    }

    protected override void OnDestroyed()
    {
        GlobalStatManager.Living?.OnStatsUpdated -= GlobalStatSystemStatsChangedHandler;
        base.OnDestroyed();
    }

    public Artifact? GetArtifactById(int id) => Array.Find(allArtifacts, a => a.Id == id);

    /// Up to three that can still be found. The server draws its own.
    public List<int> GetArtifactIdsForDiscover() => RandomEx.ChoiceN(allArtifacts.Where(static a => !a.IsSpecial && !a.IsOwned).Select(static a => a.Id).ToList(), 3);

    /// The three to choose from. A new choice costs gems.
    public static void DiscoverArtifact(bool isReroll, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.DiscoverArtifact(isReroll, ServerManager.Book<DiscoverArtifactReturnData>(found =>
        {
            if (found.gemCost == 0) return;
            PlayerManager.Instance.AddGem(-found.gemCost);
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Relic, "RerollRelic", found.gemCost);
        }, callback));

    public void BuyArtifact(Artifact artifact, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.BuyArtifact(artifact.Id, ServerManager.Book<BuyArtifactReturnData>(bought =>
        {
            BuyArtifact(bought);
            artifact.Track("Select");
        }, callback));

    /// What the server has granted. One that is there already stays as it is.
    public void BuyArtifact(BuyArtifactReturnData bought)
    {
        if (GetArtifactById(bought.artifactId) is not { IsOwned: false } artifact) return;
        PlayerManager.Instance.AddSouls(-bought.cost);
        artifact.Unlock();
        owned.Add(artifact);
        NewArtifact = artifact;
        artifact.ParentSet.CheckIsSetComplete();
        artifact.ParentSet.IsNewCompleted = artifact.ParentSet.IsSetComplete;
        CountOwned(artifact);
    }

    /// Its souls come back, those of the steps too. They fly from the middle of the screen.
    public void SellArtifact(Artifact artifact, Action<ServerManager.PlayerActionResult>? callback)
    {
        artifact.SendUpgradeToServer();
        ServerManager.Instance.SellArtifact(artifact.Id, ServerManager.Book<SellArtifactReturnData>(sold =>
        {
            artifact.Sell();
            owned.Remove(artifact);
            artifact.ParentSet.CheckIsSetComplete();
            PlayerManager.Instance.AddGem(-sold.gemCost);
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Relic, "DisenchantRelic", sold.gemCost);
            CountOwned();
            CurrencyManager.Instance.CreateSoulExplosion(
                sold.soulsRegained, 20, Vector3.Zero, new(Vector3.Zero, 800, 500), UIManager.Instance.ArtifactMenuSoulText, unscaledTime: true, 0.2f, 0.2f, 0, addCurrency: true);
        }, callback));
    }

    /// Before anything ends that might take them along.
    public void SendUpgradesToServer()
    {
        foreach (var artifact in owned) artifact.SendUpgradeToServer();
    }

    void CountOwned(Artifact? bought = null)
    {
        ArtifactsCount = owned.Count(static a => !a.IsSpecial);
        RecalculateBonuses();
        if (bought != null) OnBuyArtifact.Raise(bought);
        OnArtifactsUpdated.Raise();
    }
}
