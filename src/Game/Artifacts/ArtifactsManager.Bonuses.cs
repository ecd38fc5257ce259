namespace Trovanites.Game;

/// Beside its ability every relic adds to one of three sums.
partial class ArtifactsManager
{
    readonly StatModifier[] allArtifactsBonusStatModifierList =
        [new(StatModifier.Type.AttackDamageIncrease, 0), new(StatModifier.Type.MaxHealthIncrease, 0), new(StatModifier.Type.MonsterGoldIncrease, 0)];

    /// Counts every bonus. Some relics raise it.
    public static float BonusFactor => (float)GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.ArtifactBonusIncrease);

    public float GetAllBonusStat(StatModifier.Type type) => Array.Find(allArtifactsBonusStatModifierList, m => m.ModifierType == type)!.Amount;

    void AddBonuses()
    {
        foreach (var sum in allArtifactsBonusStatModifierList) GlobalStatManager.Instance.ApplyStat(sum);
        GlobalStatManager.Instance.OnStatsUpdated += GlobalStatSystemStatsChangedHandler;
    }

    void GlobalStatSystemStatsChangedHandler(StatModifier.Type type)
    {
        if (type != StatModifier.Type.ArtifactBonusIncrease) return;
        RecalculateBonuses();
        OnAllStatsRecalculated.Raise();
    }

    void RecalculateBonuses()
    {
        foreach (var sum in allArtifactsBonusStatModifierList)
        {
            // One that is just being sold or loaded is still listed, and gives nothing.
            float amount = owned.Sum(a => a.IsOwned && a.BonusType == sum.ModifierType ? a.GetStats()[^1].Amount : 0) * BonusFactor;
            if (amount != sum.Amount) sum.UpdateAmount(amount);
        }
    }
}
