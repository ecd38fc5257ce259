/*
 * Makes orbs come faster by speedMultiplier while it runs; DurationPerk does the timing.
 */
namespace Trovanites.Game;

public sealed class OrbPerk : DurationPerk
{
    internal float speedMultiplier = 0.5f;

    protected override StatModifier[] CreateModifiers() => [new(StatModifier.Type.OrbSpawnSpeedIncrease, speedMultiplier)];
}
