namespace Trovanites.Game;

public sealed class DamagePerk : DurationPerk
{
    protected override StatModifier[] CreateModifiers() => [Modifier(StatModifier.Type.AttackDamageIncrease, "damageMultiplier")];
}
