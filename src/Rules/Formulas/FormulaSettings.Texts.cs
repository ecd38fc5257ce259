/*
 * Writes the curves of FormulaCalculations as text, built at each read from this record's own
 * constants rather than from Instance. Rounding and the exponent limits aren't shown. A change to
 * a formula there must be repeated here by hand.
 */
namespace Trovanites.Rules;

/// The curves with the present constants filled in, for whoever tunes them. Monsters' health and damage lack their last factor, Z2.
public sealed partial record FormulaSettings
{
    public string HeroDamage =>
        $"(HeroLevel + {HeroVars.DamageA} + {HeroVars.DamageX} ^ HeroLevel) * ({HeroVars.DamageY} ^ (EXPRequirement - 5)) * (({HeroVars.DamageB} + ({HeroVars.DamageZ}/EXPRequirement)) ^ EXP)";
    public string HeroHealth =>
        $"(HeroLevel + {HeroVars.HealthA} + {HeroVars.HealthX} ^ HeroLevel) * ({HeroVars.HealthY} ^ (EXPRequirement - 5))"
        + $" * (({HeroVars.HealthB} + ({HeroVars.HealthZ}/EXPRequirement)) ^ EXP) * {HeroVars.HealthC}";
    /// <summary>
    /// ROUNDDOWN stands for the integer division in CalculateHeroCost, which adds CostC at the
    /// level's last step.
    /// </summary>
    public string HeroCost =>
        $"({HeroVars.CostA} + {HeroVars.CostX} ^ (HeroLevel - 1)) * ({HeroVars.CostY} ^ (EXPRequirement - 5))"
        + $" * (({HeroVars.CostB} + ({HeroVars.CostZ}/EXPRequirement)) ^ EXP) * (ROUNDDOWN(EXP/EXPRequirement) * {HeroVars.CostC} + {HeroVars.CostD})";
    /// <summary>
    /// Before the boss factor, as is the damage below.
    /// </summary>
    public string MonsterHealth =>
        $"({MonsterVars.HealthW} * [{MonsterVars.HealthX} ^ MIN(Stage, {MonsterVars.HealthCurveLevel2})]"
        + $" * [{MonsterVars.HealthY} ^ MIN(Stage, {MonsterVars.HealthCurveLevel})] * [{MonsterVars.HealthZ} ^ MAX(Stage – {MonsterVars.HealthCurveLevel}, 0)])";
    public string MonsterDamage =>
        $"({MonsterVars.DamageW} * [{MonsterVars.DamageX} ^ MIN(Stage, {MonsterVars.DamageCurveLevel2})]"
        + $" * [{MonsterVars.DamageY} ^ MIN(Stage, {MonsterVars.DamageCurveLevel})] * [{MonsterVars.DamageZ} ^ MAX(Stage – {MonsterVars.DamageCurveLevel}, 0)])"
        + $" / {MonsterVars.DamageA}";
    /// <summary>
    /// Of a monster before the caller's multiplier, the stats and the factors for its type.
    /// </summary>
    public string MonsterGold => $"[{MonsterVars.GoldX} * ({MonsterVars.GoldY} ^ Stage)]";
}
