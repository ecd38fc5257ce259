/*
 * Gives a living hero the chosen stat while his health is at or above the limit.
 */
namespace Trovanites.Game;

public sealed class StatIncreaseWhenHealthAboveEvolutionSkill : HealthEvolutionSkill
{
    internal StatModifier.Type statModifierType;
    internal float amountPercentage, healthAbovePercentage;

    protected override StatModifier Stat => field ??= new(statModifierType, amountPercentage);
    protected override bool Asks(float health) => health >= healthAbovePercentage;
}
