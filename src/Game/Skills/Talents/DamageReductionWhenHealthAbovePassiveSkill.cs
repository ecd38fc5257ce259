/*
 * Grants armour, marked as shared, while the hero's health is at or above a threshold.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Armour for everybody while the hero is well.
public sealed class DamageReductionWhenHealthAbovePassiveSkill : HealthPassiveSkill
{
    /// <summary>
    /// `healthAbovePercentage` left at 0 is met at any health.
    /// </summary>
    internal float baseArmor = 0.3f, armorPercentagePerLevel = 0.07f, healthAbovePercentage;

    /// <summary>
    /// Begins at 0.3 + 0.07 = 0.37.
    /// </summary>
    TalentValue Armor => TalentValue.Percent(baseArmor + armorPercentagePerLevel, armorPercentagePerLevel);
    protected override TalentValue[] Values => [Armor];
    protected override Stat StatType => Stat.ArmorIncrease;
    protected override float Amount => Armor.At(Level);
    protected override bool IsShared => true;
    protected override bool Condition => IsReady && Caster.CurrentHealthPercentage >= healthAbovePercentage;
}
