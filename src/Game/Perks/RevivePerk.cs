/*
 * Raises armor and the speed of revival while it runs, as two modifiers that DurationPerk applies
 * and removes together.
 */
namespace Trovanites.Game;

public sealed class RevivePerk : DurationPerk
{
    internal float armorMultiplier = 2, reviveSpeedMultiplier = 3;

    protected override StatModifier[] CreateModifiers() =>
        [new(StatModifier.Type.ArmorIncrease, armorMultiplier), new(StatModifier.Type.ReviveSpeedIncrease, reviveSpeedMultiplier)];
}
