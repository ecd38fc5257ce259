namespace Trovanites.Game;

public sealed class UltimatePerk : DurationPerk
{
    protected override StatModifier[] CreateModifiers() => [Modifier(StatModifier.Type.UltimateChargeIncrease, "ultimateChargeMultiplier")];
}
