/*
 * Grants armour while the hero's health is at or below a threshold, and both the armour and the
 * threshold grow with the level.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Armour when the hero is badly hurt.
public sealed class DamageReductionWhenHealthBelowPassiveSkill : HealthPassiveSkill
{
    internal float baseArmor = 0.5f, armorPercentagePerLevel = 0.15f, healthBelowPercentage, healthPercentagePerLevel = 0.03f;

    TalentValue Armor => TalentValue.Percent(baseArmor + armorPercentagePerLevel, armorPercentagePerLevel, "+({0})%");
    /// <summary>
    /// With `healthBelowPercentage` at 0.3 the threshold begins at 0.33, so higher levels switch
    /// the armour on earlier.
    /// </summary>
    TalentValue Health => TalentValue.Percent(healthBelowPercentage + healthPercentagePerLevel, healthPercentagePerLevel, "+({0})%");
    protected override TalentValue[] Values => [Armor, Health];
    protected override Stat StatType => Stat.ArmorIncrease;
    protected override float Amount => Armor.At(Level);
    protected override bool Condition => IsReady && Caster.CurrentHealthPercentage <= Health.At(Level);

    public void CheckCondition() => CheckEffectState();
}
