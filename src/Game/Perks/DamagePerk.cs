/*
 * Raises attack damage by damageMultiplier while it runs; DurationPerk does the timing.
 */
namespace Trovanites.Game;

public sealed class DamagePerk : DurationPerk
{
    internal float damageMultiplier = 5;

    protected override StatModifier[] CreateModifiers() => [new(StatModifier.Type.AttackDamageIncrease, damageMultiplier)];
}
