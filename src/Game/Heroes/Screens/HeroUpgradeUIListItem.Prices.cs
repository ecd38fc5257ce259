namespace Trovanites.Game;

/// Counts how many whole levels the player's gold would pay for in a row.
partial class HeroUpgradeUIListItem
{
    /// What the badge holds.
    const int MostCounted = 999;

    /// Of the next tap, and of all taps to the next level.
    BigFloat nextCost, nextLevelCost;
    /// Between these amounts of gold the last count holds.
    BigFloat maxAccumulateCost, exceedAccumulateCost;

    public bool IsLevelUpAvailable => PlayerManager.Instance.Gold >= nextLevelCost;

    static BigFloat StepCost(int level, int exp) =>
        FormulaCalculations.CalculateHeroCost(level, exp) * new BigFloat(GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.UpgradeCostDecrease));

    static BigFloat CalculateNextLevelCost(int level, int exp)
    {
        var sum = BigFloat.ZERO;
        for (int last = FormulaCalculations.GetExpRequirement(level); exp <= last; exp++) sum += StepCost(level, exp);
        return sum;
    }

    void RecalculateNextCost() =>
        nextCost = Tab.IsUpgradeMax ? CalculateNextLevelCost(assignedHero!.Level, assignedHero.Exp) : StepCost(assignedHero!.Level, assignedHero.Exp);
    void RecalculateNextLevelCost() => nextLevelCost = CalculateNextLevelCost(assignedHero!.Level, assignedHero.Exp);

    void ForgetCounting() => maxAccumulateCost = exceedAccumulateCost = BigFloat.ZERO;

    void UpdateAvailableLevelUp()
    {
        var gold = PlayerManager.Instance.Gold;
        if (gold >= maxAccumulateCost && gold < exceedAccumulateCost) return;
        int level = assignedHero!.Level;
        maxAccumulateCost = BigFloat.ZERO;
        exceedAccumulateCost = CalculateNextLevelCost(level, assignedHero.Exp);
        while (gold >= exceedAccumulateCost && level - assignedHero.Level < MostCounted)
        {
            maxAccumulateCost = exceedAccumulateCost;
            exceedAccumulateCost += CalculateNextLevelCost(++level, 0);
        }
        UpdateLevelUpNotification(level - assignedHero.Level);
    }
}
