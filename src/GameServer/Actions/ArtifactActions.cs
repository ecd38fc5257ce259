namespace Trovanites.GameServer;

sealed class ArtifactActions : PlayerActions
{
    const int Offered = 3;
    const string First = "firstArtifact";

    int[] Unowned => [.. Content.Artifacts.AllArtifacts.Where(a => !a.IsSpecial && !State.Artifacts.Has(a.Id)).Select(a => a.Id)];
    int Owned => State.Artifacts.Keys.Count(id => !Known(id).IsSpecial);
    /// For the first one the game has given itself the soul that it pays.
    bool IsGift => !Turn.HasClaimed(First) && (Player.souls < DiscoverCost(Owned) || Turn.NewestRun() is { Document.HasLessonSoul: true });

    /// An offer stays until something of it is bought or it is rerolled.
    [Answers("artifacts.discover")]
    public DiscoverArtifactReturnData Discover(bool isReroll)
    {
        int[] unowned = Unowned;
        Refusal.Unless(unowned.Length > (isReroll ? Offered : 0));
        if (!IsGift && Player.souls < DiscoverCost(Owned)) throw new Refusal(PlayerActionStatus.COST_INSUFFICIENT);
        long cost = isReroll ? Turn.TakeGems(REROLL_COST) : 0;
        // Who pays for others gets the same again only if too few others are left.
        if (isReroll || Player.artifactOffer.Length == 0)
            Player.artifactOffer = [.. Draw(unowned)];
        return new() { gemCost = cost, discoverList = Player.artifactOffer };
    }

    /// One for each bonus, as long as there are such: a run without more gold gets nowhere. Nor does a first one that brings only health.
    IEnumerable<int> Draw(int[] unowned) => Chances.Distinct(Random, unowned, unowned.Length).OrderBy(Player.artifactOffer.Contains)
        .Where(id => Owned > 0 || BonusOf(id) != StatModifier.Type.MaxHealthIncrease).GroupBy(BonusOf).SelectMany(static bonus => bonus.Index())
        .OrderBy(relic => (Player.artifactOffer.Contains(relic.Item), relic.Index)).Take(Offered).Select(static relic => relic.Item);

    StatModifier.Type BonusOf(int id) => Known(id).AbilityBonusList[^1].StatModifier;

    [Answers("artifacts.buy")]
    public BuyArtifactReturnData Buy(int artifactId)
    {
        var settings = Content.Artifacts.Find(artifactId) ?? throw Refusal.Invalid;
        Refusal.IfOwned(State.Artifacts.Has(artifactId));
        long cost = 0;
        if (settings.IsSpecial)
        {
            var relic = Content.Milestones.First(m => m.RewardType == MilestoneData.RewardOf(artifactId));
            Turn.PayMilestone(relic.Stage, relic.RewardType, relic.Count, static () => new());
        }
        else
        {
            Refusal.Unless(Player.artifactOffer.Contains(artifactId));
            Player.artifactOffer = [];
            bool isGift = IsGift;
            cost = isGift ? 1 : Turn.TakeSouls(DiscoverCost(Owned));
            if (isGift) Turn.ClaimOnce(First);
        }
        Turn.GiveRelic(artifactId);
        return new() { artifactId = artifactId, cost = cost };
    }

    /// The game may not have heard of the last steps. It pays only for those above them.
    [Answers("artifacts.upgrade")]
    public void Upgrade(int artifactId, int startUpgrade, int totalUpgradeCount)
    {
        var artifact = Find(artifactId);
        var settings = Known(artifactId);
        long end = (long)startUpgrade + totalUpgradeCount, mostSteps = settings.MaxLevel == 0 ? int.MaxValue : (settings.MaxLevel - 1) * ArtifactData.StepsPerLevel;
        Refusal.Unless(startUpgrade <= artifact.upgrades && totalUpgradeCount > 0 && end <= mostSteps);
        for (; artifact.upgrades < end; artifact.upgrades++)
            artifact.spent += Turn.TakeSouls(FormulaCalculations.CalculateArtifactCost(artifact.upgrades, settings.CostFactorX, settings.CostFactorY));
    }

    [Answers("artifacts.sell")]
    public SellArtifactReturnData Sell(int artifactId)
    {
        var artifact = Find(artifactId);
        Refusal.Unless(!Known(artifactId).IsSpecial);
        int owned = Owned;
        long gemCost = Turn.TakeGems(FormulaCalculations.CalculateArtifactDisenchantCost(owned, artifact.Level));
        long soulsRegained = FormulaCalculations.CalculateSellArtifactSoulsRegained(artifact.spent, DiscoverCost(owned - 1));
        Player.souls += soulsRegained;
        State.Artifacts.Remove(artifactId);
        return new() { artifactId = artifactId, soulsRegained = soulsRegained, gemCost = gemCost };
    }

    static long DiscoverCost(int owned) => FormulaCalculations.CalculateArtifactDiscoverCost(owned);
    ArtifactRow Find(int id) => State.Artifacts.Find(id) ?? throw Refusal.Invalid;
    ArtifactData Known(int id) => Content.Artifacts.Find(id)!;
}
