/*
 * Pins the balance formulas for heroes, monsters, gold, prices, souls and items to known numbers.
 * The formulas draw on settings shared by the whole program, so the constructor loads the content
 * before a test runs. Small results are compared exactly and large ones through Near. After a
 * deliberate change of the formula settings, the numbers here have to follow.
 */
using static Trovanites.Rules.FormulaCalculations;

namespace Trovanites.Rules.Tests;

public class FormulaTests
{
    public FormulaTests() => _ = Content.Game;

    /// <summary>
    /// Compares the quotient with 1, so the tolerance is relative: about 5 for an expected 518,824.
    /// The expected number must not be zero.
    /// </summary>
    static void Near(double expected, BigFloat actual) => Assert.Equal(1, actual.ToDouble() / expected, 1e-5);

    [Fact]
    public void Heroes_grow_with_level_and_step()
    {
        // The need rises by one after every fifth level: 5 up to level 5, 6 up to level 10, then
        // 7.
        Assert.Equal([5, 5, 6, 6, 7], new[] { 1, 5, 6, 10, 11 }.Select(GetExpRequirement));
        Assert.Equal((9, 3868), (CalculateHeroDamage(1, 0), CalculateHeroDamage(10, 3)));
        Assert.Equal(186, CalculateHeroHealth(1, 0));
        Near(518824, CalculateHeroHealth(12, 4));
        Near(43330, CalculateHeroCost(12, 7));
        Assert.Equal((9, 70), (CalculateHeroReviveDuration(1), CalculateHeroReviveDuration(62)));
    }

    [Fact]
    public void A_new_level_never_weakens_a_hero()
    {
        for (int level = 1; level < 500; level++)
        {
            // The last step of a level is the strongest moment before the next level starts again
            // at step 0. Level 1 needs 5, so its step 5 is held against level 2 at step 0.
            int last = GetExpRequirement(level);
            Assert.True(CalculateHeroDamage(level + 1, 0) >= CalculateHeroDamage(level, last), $"damage of level {level + 1}");
            Assert.True(CalculateHeroHealth(level + 1, 0) >= CalculateHeroHealth(level, last), $"health of level {level + 1}");
        }
    }

    [Fact]
    public void The_first_boss_pays_the_first_level() => Assert.Equal([15, 16, 18, 20, 22, 28], Enumerable.Range(0, 6).Select(step => CalculateHeroCost(1, step)));

    [Fact]
    public void Monsters_grow_with_the_stage()
    {
        Assert.Equal((33, 1446), (CalculateMonsterHealth(1, MonsterType.Golden), CalculateMonsterHealth(7, MonsterType.Jester)));
        // A ratio, as the damages themselves may shift with the settings; 3.98 to 4.02 will do.
        Assert.Equal(4, (CalculateMonsterDamage(7, MonsterType.Void) / CalculateMonsterDamage(7, MonsterType.Mask)).ToDouble(), 0.02);
        var v = FormulaSettings.Instance.MonsterVars;
        // One stage more multiplies health by both rates together, which must hold for the
        // quotient of neighbouring stages.
        Near(v.HealthZ * v.HealthZ2, CalculateMonsterHealth(251, MonsterType.Normal) / CalculateMonsterHealth(250, MonsterType.Normal));
        // Beyond the limit of a single power.
        Near(v.HealthZ * v.HealthZ2, CalculateMonsterHealth(1651, MonsterType.Normal) / CalculateMonsterHealth(1650, MonsterType.Normal));
    }

    [Fact]
    public void Gold_follows_the_kind_of_monster()
    {
        var stats = new StatTotals();
        // Without totals the boss gets no extra, and 16 is what a mask monster pays. Empty totals
        // are not the same as null: with them the boss pays 65.
        Assert.Equal((16, 16), (CalculateMonsterGold(7, MonsterType.Boss, 1, null), CalculateMonsterGold(7, MonsterType.Mask, 1, stats)));
        Assert.Equal((65, 162), (CalculateMonsterGold(7, MonsterType.Boss, 1, stats), CalculateMonsterGold(7, MonsterType.Golden, 1, stats)));
        stats.Add(StatModifier.Type.MonsterGoldIncrease, 1);
        stats.Add(StatModifier.Type.MonsterBossGoldIncrease, 0.5);
        // Doubled by the first bonus, times 1.5 by the boss bonus and times 2 by the argument, the
        // 65 from above would make 390. The result is 388 because rounding comes last.
        Assert.Equal(388, CalculateMonsterGold(7, MonsterType.Boss, 2, stats));
        // Three days are 259,200 seconds, and the result is 1,728 times the amount: once for each
        // 150 seconds.
        Assert.Equal(172_800_000, CalculateIdleGold(100_000, 3 * 86400));
    }

    [Fact]
    public void Prices()
    {
        var half = new StatTotals();
        half.Add(StatModifier.Type.TalentResetCostReduction, 0.5);
        // Ten gems for each five points begun: 6 points cost 20 and 46 cost 100. Zero points still
        // cost 10, and 90 points cost no more than 46.
        Assert.Equal([10, 10, 10, 20, 100, 100], new[] { 0, 1, 5, 6, 46, 90 }.Select(points => CalculateTalentResetCost(points)));
        Assert.Equal((5, 10), (CalculateTalentResetCost(1, half), CalculateTalentResetCost(6, half)));
        Assert.Equal(16_402_500, CalculateGodCost(2, 1, 2500, 3));
        Assert.Equal((0, 19, 1, 242), (CalculateArtifactCost(0, 3, 1, 1.5f), CalculateArtifactCost(2, 0, 1, 1.5f), CalculateArtifactCost(0, 0.001f, 1), CalculateArtifactCost(12, 4, 1.6f)));
        Assert.Equal([1, 3, 7, 13, 22, 36, 57, 88], Enumerable.Range(0, 8).Select(CalculateArtifactDiscoverCost));
        Assert.Equal((125, 25), (CalculateArtifactDisenchantCost(2, 30), CalculateArtifactDisenchantCost(1, 1)));
        // Half of 55 is 27.5, which costs 28.
        Assert.Equal((55, 28, 2), (CalculateMaskEnhanceCost(10, 0), CalculateMaskEnhanceCost(10, 0.5), CalculateMaskEnhanceCost(0, 0.5)));
        Assert.Equal((1000, 120, 500), (CalculateMaskCraftCost(25, true), CalculateMaskCraftCost(0, false), CalculateMaskCraftCost(19, false)));
        Assert.Equal((1, 80), (CalculateSellMaskRewardRegained(0, RarityType.Normal), CalculateSellMaskRewardRegained(100, RarityType.Legendary)));
    }

    /// <summary>
    /// Short runs still give one soul. Both factors multiply: the 4 souls of 65 stages become 4 × 2
    /// × 1.5 = 12.
    /// </summary>
    [Theory]
    [InlineData(35, 1, 1, 1)]
    [InlineData(50, 1, 1, 1)]
    [InlineData(65, 1, 1, 4)]
    [InlineData(65, 2, 1.5, 12)]
    [InlineData(100, 1, 1, 18)]
    public void Souls_of_a_prestige(int stages, double multiplier, double vip, long souls) => Assert.Equal(souls, CalculateSoulsAmount(stages, multiplier, vip));

    [Fact]
    public void Items()
    {
        // The item level changes exactly at 50.
        Assert.Equal((1, 2), (CalculateMaskItemLevel(49), CalculateMaskItemLevel(50)));
        Assert.Equal(3.275626f, CalculateMaskBaseStat(10, 5, RarityType.Epic), 1e-5f);
        Assert.Equal((0.469f, 0.506f), (MathF.Round(CalculateRuneStat(5, 0.05f, false), 3), MathF.Round(CalculateRuneStat(5, 0.1f, true), 3)));
        Assert.Equal((0, 0.176f), (CalculatePetPassiveStatAmount(0.05f, 0), MathF.Round(CalculatePetPassiveStatAmount(0.05f, 10), 3)));
    }

    /// <summary>
    /// 2 to the 1023rd and 10 to the 308th still fit a double, so 1020 and 297 leave some room.
    /// Powers of 1 never overflow, yet a finite limit is expected there as well.
    /// </summary>
    [Theory]
    [InlineData(2, 1020)]
    [InlineData(10, 297)]
    [InlineData(1, 13030)]
    public void Limits_lie_just_below_overflow(double number, int limit)
    {
        FormulaSettings.CalculateLimit(number, out int found);
        Assert.Equal(limit, found);
    }
}
