namespace Trovanites.Game;

/// Counts how many whole levels the player's gold would pay for in a row.
partial class HeroUpgradeUIListItem
{
    /// Of the next tap, and of all taps to the next level.
    BigFloat nextCost, nextLevelCost;
    /// Gold up to `maxReachLevel`, and up to one level more.
    BigFloat maxAccumulateCost, exceedAccumulateCost;
    int maxReachLevel;

    public bool IsLevelUpAvailable => PlayerManager.Instance.Gold >= nextLevelCost;

    static BigFloat StepCost(int level, int exp) => FormulaCalculations.CalculateHeroCost(level, exp) * new BigFloat(GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.UpgradeCostDecrease));

    static BigFloat CalculateNextLevelCost(int level, int exp)
    {
        var sum = BigFloat.ZERO;
        for (int last = FormulaCalculations.GetExpRequirement(level); exp <= last; exp++) sum += StepCost(level, exp);
        return sum;
    }

    void RecalculateNextCost() => nextCost = Tab.IsUpgradeMax ? CalculateNextLevelCost(assignedHero!.Level, assignedHero.Exp) : StepCost(assignedHero!.Level, assignedHero.Exp);
    void RecalculateNextLevelCost() => nextLevelCost = CalculateNextLevelCost(assignedHero!.Level, assignedHero.Exp);

    void ForgetCounting() => (maxAccumulateCost, exceedAccumulateCost, maxReachLevel) = (BigFloat.ZERO, BigFloat.ZERO, 0);

    /// More gold goes on from the last count. Less, or another level, counts anew.
    void UpdateAvailableLevelUp()
    {
        var (gold, level, exp) = (PlayerManager.Instance.Gold, assignedHero!.Level, assignedHero.Exp);
        if (gold >= exceedAccumulateCost)
        {
            if (maxReachLevel > level) CalculateAccumulateCost(maxReachLevel - 1, 0);
            else CalculateAccumulateCost(level - 1, exp);
        }
        else if (gold < maxAccumulateCost || level != heroPreviousLevel)
        {
            ForgetCounting();
            CalculateAccumulateCost(level - 1, exp);
        }
    }

    /// `level` is one below the first that is priced.
    void CalculateAccumulateCost(int level, int exp)
    {
        var step = BigFloat.ZERO;
        while (PlayerManager.Instance.Gold >= exceedAccumulateCost)
        {
            maxAccumulateCost += step;
            step = CalculateNextLevelCost(++level, exp);
            if (exceedAccumulateCost <= maxAccumulateCost) exceedAccumulateCost += step;
            exp = 0;
        }
        maxReachLevel = level;
        UpdateLevelUpNotification(maxReachLevel - assignedHero!.Level);
    }

    /// Steps within a level then need no new count.
    void DeductAccumulateCost(BigFloat upgradedCost)
    {
        if (upgradedCost <= BigFloat.ZERO) return;
        exceedAccumulateCost = Less(exceedAccumulateCost, upgradedCost);
        maxAccumulateCost = Less(maxAccumulateCost, upgradedCost);
    }

    static BigFloat Less(BigFloat amount, BigFloat cost) => amount > cost ? amount - cost : BigFloat.ZERO;
}
