/*
 * Raises whichever stat it is set up with, and reports that stat's name to statistics.
 */
namespace Trovanites.Game;

public sealed class StatIncreaseEvolutionSkill : StatEvolutionSkill
{
    internal StatModifier.Type statModifierType;
    internal float amount;

    public override string AnalyticName => statModifierType.ToString();
    protected override StatModifier Stat => field ??= new(statModifierType, amount);
}
