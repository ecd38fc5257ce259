namespace Trovanites.Game;

public sealed class RevivePerk : DurationPerk
{
    protected override StatModifier[] CreateModifiers() =>
        [Modifier(StatModifier.Type.ArmorIncrease, "armorMultiplier"), Modifier(StatModifier.Type.ReviveSpeedIncrease, "reviveSpeedMultiplier")];
}
