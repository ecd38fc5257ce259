namespace Trovanites.Game;

public sealed class OrbPerk : DurationPerk
{
    protected override StatModifier[] CreateModifiers() => [Modifier(StatModifier.Type.OrbSpawnSpeedIncrease, "speedMultiplier")];
}
