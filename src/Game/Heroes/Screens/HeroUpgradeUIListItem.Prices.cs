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

    void RecalculateCosts() => (nextCost, nextLevelCost) = (assignedHero!.CostOf(Tab.IsUpgradeMax), assignedHero.CostOf(true));

    void ForgetCounting() => maxAccumulateCost = exceedAccumulateCost = BigFloat.ZERO;

    void UpdateAvailableLevelUp()
    {
        var gold = PlayerManager.Instance.Gold;
        if (gold >= maxAccumulateCost && gold < exceedAccumulateCost) return;
        int level = assignedHero!.Level;
        maxAccumulateCost = BigFloat.ZERO;
        exceedAccumulateCost = assignedHero.CostOf(true);
        while (gold >= exceedAccumulateCost && level - assignedHero.Level < MostCounted)
        {
            maxAccumulateCost = exceedAccumulateCost;
            exceedAccumulateCost += Hero.CostAt(++level, 0, true);
        }
        UpdateLevelUpNotification(level - assignedHero.Level);
    }
}
