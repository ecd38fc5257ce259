/*
 * A duration perk whose one modifier raises the ultimate's charge, by 2 unless set otherwise.
 */
namespace Trovanites.Game;

public sealed class UltimatePerk : DurationPerk
{
    internal float ultimateChargeMultiplier = 2;

    protected override StatModifier[] CreateModifiers() => [new(StatModifier.Type.UltimateChargeIncrease, ultimateChargeMultiplier)];
}
