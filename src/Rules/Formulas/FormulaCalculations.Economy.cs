/*
 * Prices and yields outside battle: talents, gods, artifacts, masks, runes, pets and the souls of
 * a prestige. The methods keep no state; levels, counts and discounts come from the caller. Gods
 * and artifacts number their steps through all levels, six to a level.
 */
namespace Trovanites.Rules;

public static partial class FormulaCalculations
{
    /// Ten gems for each group of five points, at most 100.
    public static int CalculateTalentResetCost(int spentPoints, IStatTotals? stats = null) =>
        (int)Math.Round(Math.Min((spentPoints - 1) / 5 * 10 + 10, HERO_TALENT_RESET_COST) * (stats?.GetStatAmount(StatModifier.Type.TalentResetCostReduction) ?? 1));

    /// <summary>
    /// The stat is the factor that remains, not the part taken off: 0.8 makes 40 of 50.
    /// </summary>
    public static long CalculateDailyDealCost(double price, IStatTotals stats) => (long)Math.Round(price * stats.GetStatAmount(StatModifier.Type.DailyDealsCostReduction));

    /// <summary>
    /// Level 1 with exp 0 is step 1, so the first price already holds costMultiplier once; level 2
    /// starts at step 7.
    /// </summary>
    public static BigFloat CalculateGodCost(int level, int exp, int baseCost, int costMultiplier) =>
        baseCost * BigFloat.Pow(costMultiplier, exp + 6 * level - 5, 1500);

    /// For a prestige.
    public static long CalculateSoulsAmount(int stages, double multiplier, double vipMultiplier)
    {
        // Up to stage 35 the power is 0, and the minimum below still pays one soul before the
        // multipliers. 65 stages give 2 ^ 1.95, about 3.86, so 4 souls.
        double souls = Math.Ceiling(Math.Pow(Math.Max(0, stages - 35) / 15f, 1.95f));
        return (long)Math.Ceiling(Math.Max(1, souls) * multiplier * vipMultiplier);
    }

    /// <summary>
    /// Agrees with the overload below if upgrades counts all steps so far: level 2 with exp 0 and 6
    /// upgrades are both step 7.
    /// </summary>
    public static long CalculateArtifactCost(int level, int exp, float costX, float costY) => level < 1 ? 0 : ArtifactCost(exp + 6 * level - 5, costX, costY);
    public static long CalculateArtifactCost(int upgrades, float costX, float costY) => upgrades < 0 ? 0 : ArtifactCost(upgrades + 1, costX, costY);
    static long ArtifactCost(int step, float costX, float costY) => Math.Max(1, (long)MathF.Round(costX * MathF.Pow(step, costY)));

    public static long CalculateArtifactDiscoverCost(int artifactsCount) => (long)MathF.Floor(MathF.Pow(1.35f, artifactsCount + 1) * (artifactsCount + 1));
    public static long CalculateSellArtifactSoulsRegained(long soulsUsed, long lastBuyCost) => soulsUsed + lastBuyCost;
    /// <summary>
    /// The level's share stops growing at level 20: with 3 artifacts that is 100 + 15 + 15 = 130.
    /// </summary>
    public static long CalculateArtifactDisenchantCost(int artifactCount, int level) => Math.Min(5 * level, 100) + 5 * artifactCount + 15;

    /// <summary>
    /// A factor, hence the 1 added last: item level 0 without enhancement gives 1.2, or 1.75 if
    /// Legendary.
    /// </summary>
    public static float CalculateMaskBaseStat(int itemLvl, int enhanceLvl, RarityType rarity)
    {
        float k = rarity switch { RarityType.Rare => 1.25f, RarityType.Epic => 1.875f, RarityType.Legendary => 3.75f, _ => 1 };
        return (1 + 0.1f * enhanceLvl) * (k * (MathF.Pow(1.15f, itemLvl) * 0.2f)) + 1;
    }

    public static float CalculateMaskElementDamage(int enhanceLvl) => 0.1f + 0.01f * enhanceLvl;
    public static float CalculateMaskElementChance(int enhanceLvl) => 0.01f + 0.001f * enhanceLvl;
    public static float CalculateMaskGlobalElementChance(int enhanceLvl) => 0.005f + 0.0005f * enhanceLvl;

    public static long CalculateSellMaskRewardRegained(long dustSpent, RarityType rarity) =>
        (long)MathF.Round(dustSpent * 0.3f) + rarity switch { RarityType.Rare => 3, RarityType.Epic => 10, RarityType.Legendary => 50, _ => 1 };

    /// <summary>
    /// Here the reduction is the part taken off: level 3 at 0.25 costs 15 instead of 20.
    /// </summary>
    public static int CalculateMaskEnhanceCost(int level, double costReduction) => (int)Math.Round((1 - costReduction) * (5 * level + 5));
    /// `discount`: what an event leaves of the price.
    public static long CalculateMaskRerollCost(int rerollCount, float discount) => Math.Max(1, (long)(discount * MathF.Pow(MASK_STAT_REROLL_BASE_COST, rerollCount + 1)));
    /// <summary>
    /// Whole groups of 25 stages: 24 gives 0, 25 gives 1.
    /// </summary>
    public static int CalculateMaskItemLevel(int maxStage) => maxStage / 25;

    /// `collectCount`: the hero's masks of that rarity collected so far.
    public static int CalculateMaskCraftCost(int collectCount, bool isLegend) => Math.Min(collectCount, 19) * (isLegend ? 40 : 20) + (isLegend ? 240 : 120);

    /// <summary>
    /// Level 1 is the base amount itself, as for pets below.
    /// </summary>
    public static float CalculateRuneStat(int level, float baseAmount, bool isCritDmg) => baseAmount * MathF.Pow(isCritDmg ? 1.5f : 1.75f, level - 1);
    /// A pet at its highest level stays there; one below it may pass it.
    public static int CalculatePetLevel(int level, int levelsMore) => level < PET_MAX_LEVEL ? level + levelsMore : level;
    public static float CalculatePetPassiveStatAmount(float baseAmount, int levels) => levels < 1 ? 0 : baseAmount * MathF.Pow(1.15f, levels - 1);
}
