/*
 * Registers the chance as a team stat; it handles no event itself.
 */
namespace Trovanites.Game;

public sealed class InstantKillNormalEnemyEvolutionSkill : StatEvolutionSkill
{
    internal float chanceAmount;

    protected override StatModifier Stat => field ??= new(StatModifier.Type.InstantKillNormalEnemiesChance, chanceAmount);
}
