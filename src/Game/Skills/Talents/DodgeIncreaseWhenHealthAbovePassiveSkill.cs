/*
 * Keeps a dodge bonus on the hero while he is alive and at 85% health or more; the base class
 * tests Condition again whenever his health changes or he revives.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Harder to hit while he is well.
public sealed class DodgeIncreaseWhenHealthAbovePassiveSkill : HealthPassiveSkill
{
    internal float baseDodge = 0.1f, dodgePerLevel = 0.05f, healthAbovePercentage = 0.85f;

    TalentValue Dodge => TalentValue.Percent(baseDodge, dodgePerLevel);
    protected override TalentValue[] Values => [Dodge];
    protected override Stat StatType => Stat.DodgeChanceIncrease;
    protected override float Amount => Dodge.At(Level);
    protected override bool Condition => IsReady && Caster.CurrentHealthPercentage >= healthAbovePercentage;
}
