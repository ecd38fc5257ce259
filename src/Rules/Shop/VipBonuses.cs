using System.Collections.Immutable;
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Rules;

/// What each VIP level gives for good.
public static class VipBonuses
{
    /// By level from 1 to 7; 0 where a level doesn't have the bonus yet.
    static readonly ImmutableArray<(StatModifier.Type Type, float[] Amounts)> table =
    [
        (VipPrestigeArcanaIncrease, [0.2f, 0.3f, 0.4f, 0.5f, 0.6f, 0.8f, 1]),
        (DailyDealsCostReduction, [0, 0.1f, 0.15f, 0.2f, 0.25f, 0.3f, 0.3f]),
        (TalentResetCostReduction, [0, 0, 1, 1, 1, 1, 1]),
        (ShinyName, [0, 0, 1, 1, 2, 2, 3]),
        (SmallChestRuneAmountIncrease, [0, 0, 0, 1, 1, 1, 1]),
        (Mid2ChestRuneAmountIncrease, [0, 0, 0, 1, 1, 1, 2]),
        (MidChestRuneAmountIncrease, [0, 0, 0, 1, 2, 2, 3]),
        (BigChestRuneAmountIncrease, [0, 0, 0, 2, 3, 4, 5]),
        (ChestPointsRequirementReduction, [0, 0, 0, 5, 10, 15, 20]),
        (JesterTokenDropIncrease, [0, 0, 0, 0, 1, 2, 3]),
        (FairyNoAds, [0, 0, 0, 0, 1, 1, 1]),
        (MaskMonsterDropIncrease, [0, 0, 0, 0, 0, 1, 1]),
        (MidasNoAds, [0, 0, 0, 0, 0, 1, 1]),
    ];

    /// Empty for level 0 and levels that don't exist.
    public static List<StatModifier.Data> GetVipStats(int level) => level is < 1 or > MAX_VIP_LEVEL ? []
        : [.. table.Where(b => b.Amounts[level - 1] > 0).Select(b => new StatModifier.Data(b.Type, b.Amounts[level - 1]))];

    /// The VIP level alone as a total of each stat, for prices and amounts that the server computes.
    public static StatTotals Totals(int level)
    {
        var totals = new StatTotals();
        foreach (var bonus in GetVipStats(level)) totals.Add(bonus.ModifierType, bonus.Amount);
        return totals;
    }
}
