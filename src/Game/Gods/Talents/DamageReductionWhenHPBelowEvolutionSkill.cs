/*
 * Gives a living hero armour while his health is below the limit; at exactly the limit he gets
 * none.
 */
namespace Trovanites.Game;

public sealed class DamageReductionWhenHPBelowEvolutionSkill : HealthEvolutionSkill
{
    internal float armorPercentage, healthBelowPercentage;

    protected override StatModifier Stat => field ??= new(StatModifier.Type.ArmorIncrease, armorPercentage);
    protected override bool Asks(float health) => health < healthBelowPercentage;
}
