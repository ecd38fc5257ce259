/*
 * Computes the numbers of battle: heroes' damage, health and prices, monsters' health, damage and
 * gold, and the gold earned while away. Hero values pass through Grown, monsters' health and
 * damage through StageCurve, and rounding follows the last factor. The constants come from
 * FormulaSettings.Instance, which throws until the content is loaded. Prices of whole levels are
 * cached there too.
 */
namespace Trovanites.Rules;

/// The game's balance. The order of operations and the places of rounding are part of it.
public static partial class FormulaCalculations
{
    static HeroVariables Hero => FormulaSettings.Instance.HeroVars;
    static MonsterVariables Monster => FormulaSettings.Instance.MonsterVars;

    /// Steps to buy within a hero level.
    public static int GetExpRequirement(int level) => (level - 1) / 5 + 5;

    /// <summary>
    /// At level 1 with exp 0 both powers in Grown have exponent 0, which leaves DamageA + 1 +
    /// DamageX.
    /// </summary>
    public static BigFloat CalculateHeroDamage(int level, int exp)
    {
        var v = Hero;
        BigFloat start = v.DamageA + level + BigFloat.Pow(v.DamageX, level, v.DamageXExpLimit);
        return BigFloat.Round(Grown(start, level, exp, v.DamageY, v.DamageYExpLimit, v.DamageB, v.DamageZ, v.DamageZExpLimit));
    }

    public static BigFloat CalculateHeroHealth(int level, int exp)
    {
        var v = Hero;
        BigFloat start = v.HealthA + level + BigFloat.Pow(v.HealthX, level, v.HealthXExpLimit);
        return BigFloat.Round(Grown(start, level, exp, v.HealthY, v.HealthYExpLimit, v.HealthB, v.HealthZ, v.HealthZExpLimit) * v.HealthC);
    }

    /// Gold for the next step.
    public static BigFloat CalculateHeroCost(int level, int exp)
    {
        var v = Hero;
        BigFloat start = v.CostA + BigFloat.Pow(v.CostX, level - 1, v.CostXExpLimit);
        // The division is of integers: within a level it gives 0 until exp reaches the
        // requirement, then 1. At level 1 exp 0 to 4 cost the factor CostD, exp 5 CostC + CostD.
        return BigFloat.Round(Grown(start, level, exp, v.CostY, v.CostYExpLimit, v.CostB, v.CostZ, v.CostZExpLimit) * (v.CostC * (exp / GetExpRequirement(level)) + v.CostD));
    }

    /// Gold for all steps from `exp` to the next level. Late levels have hundreds, and screens add up many levels: whole ones are kept.
    public static BigFloat CalculateHeroLevelCost(int level, int exp = 0) => exp == 0 ? FormulaSettings.Instance.HeroLevelCosts.GetOrAdd(level, static l => SumOfSteps(l, 0)) : SumOfSteps(level, exp);

    /// <summary>
    /// The last step is included: level 1 adds up six prices, for exp 0 to 5. An exp beyond the
    /// requirement gives zero.
    /// </summary>
    static BigFloat SumOfSteps(int level, int exp)
    {
        var sum = BigFloat.ZERO;
        for (int last = GetExpRequirement(level); exp <= last; exp++) sum += CalculateHeroCost(level, exp);
        return sum;
    }

    /// <summary>
    /// Y counts groups of five levels: levels 1 to 5 need 5 steps and get exponent 0, level 6 needs
    /// 6 and gets 1. Z is spread over the required steps, so each step grows less where more are
    /// needed.
    /// </summary>
    static BigFloat Grown(BigFloat start, int level, int exp, float y, int yLimit, float b, float z, int zLimit)
    {
        int required = GetExpRequirement(level);
        return start * BigFloat.Pow(y, required - 5, yLimit) * BigFloat.Pow(b + z / required, exp, zLimit);
    }

    /// In seconds.
    public static int CalculateHeroReviveDuration(int level) => Math.Min(level + 8, 70);

    /// The place of a stage in its group of five.
    public static int GetStageMultiplier(int stage) => (stage - 1) % 5 + 1;

    /// <summary>
    /// Mind the numbering: HealthCurveLevel2 ends X, HealthCurveLevel ends Y and starts Z,
    /// HealthCurveLevel3 starts Z2. The damage curve does the same.
    /// </summary>
    public static BigFloat CalculateMonsterHealth(int stage, MonsterType type)
    {
        var v = Monster;
        BigFloat p = StageCurve(stage, v.HealthW, v.HealthX, v.HealthCurveLevel2, v.HealthY, v.HealthCurveLevel,
            v.HealthZ, v.HealthZExpLimit, v.HealthZ2, v.HealthCurveLevel3, v.HealthZ2ExpLimit);
        return BigFloat.Round(IsBossLike(type) ? p * (v.HealthBossMultiplier * GetStageMultiplier(stage)) : p);
    }

    public static BigFloat CalculateMonsterDamage(int stage, MonsterType type)
    {
        var v = Monster;
        BigFloat p = StageCurve(stage, v.DamageW, v.DamageX, v.DamageCurveLevel2, v.DamageY, v.DamageCurveLevel,
            v.DamageZ, v.DamageZExpLimit, v.DamageZ2, v.DamageCurveLevel3, v.DamageZ2ExpLimit) / v.DamageA;
        // The boss factor climbs within a group of five and then falls back: stage 5 has five
        // times DamageBossMultiplier, stage 6 has it once.
        return BigFloat.Round(IsBossLike(type) ? p * (v.DamageBossMultiplier * GetStageMultiplier(stage)) : p);
    }

    /// X damps the first stages, Y carries the curve to `yStage`, Z and Z2 take over later.
    static BigFloat StageCurve(int stage, float w, float x, int xStage, float y, int yStage, float z, int zLimit, float z2, int z2Stage, int z2Limit) =>
        w * (BigFloat.Pow(x, Math.Min(stage, xStage), 1500) * BigFloat.Pow(y, Math.Min(stage, yStage), 1500)
            * BigFloat.Pow(z, Math.Max(stage - yStage, 0), zLimit) * BigFloat.Pow(z2, Math.Max(stage - z2Stage, 0), z2Limit));

    /// Without stats no bonus counts, the boss's included.
    public static BigFloat CalculateMonsterGold(int stage, MonsterType type, float multiplier, IStatTotals? stats)
    {
        var v = Monster;
        BigFloat gold = v.GoldX * BigFloat.Pow(v.GoldY, stage, v.GoldYExpLimit) * multiplier;
        if (stats == null) return BigFloat.Round(gold);
        gold = gold * stats.GetStatAmount(StatModifier.Type.MonsterGoldIncrease) * stats.GetStatAmount(StatModifier.Type.GoldBoostMultiplier);
        // Only these kinds take the stage's place in its group into account. A type that matches
        // no branch keeps the general bonuses alone.
        if (IsBossLike(type)) gold *= stats.GetStatAmount(StatModifier.Type.MonsterBossGoldIncrease) * (v.GoldBossMultiplier * GetStageMultiplier(stage));
        else if (type == MonsterType.Normal) gold *= stats.GetStatAmount(StatModifier.Type.MonsterNormalGoldIncrease);
        else if (type == MonsterType.Golden) gold *= stats.GetStatAmount(StatModifier.Type.MonsterGoldenGoldIncrease) * 10;
        return BigFloat.Round(gold);
    }

    public static bool IsBossLike(MonsterType type) => type is MonsterType.Boss or MonsterType.MiniBoss or MonsterType.Void or MonsterType.Jester;

    /// <summary>
    /// The rate for one second: 1000 gold at the stage gives 10.
    /// </summary>
    public static BigFloat CalculateBaseIdleGold(BigFloat currentStageGold) => currentStageGold * 0.01f;

    /// At most 48 hours are paid.
    public static BigFloat CalculateIdleGold(BigFloat currentStageGold, double secondsOffline) =>
        BigFloat.Round(CalculateBaseIdleGold(currentStageGold) * Math.Min(secondsOffline, OFFLINE_GOLD_TIME_LIMIT));
}
