/*
 * Lets a dying hero attack each enemy that his target provider lists. The base registers the stat
 * and calls `Watch` and `Leave` for the heroes.
 */
namespace Trovanites.Game;

/// A hero's last blow strikes all enemies.
public sealed class DealDamageToAllEnemiesOnDeathEvolutionSkill : StatEvolutionSkill
{
    internal float damageMultiplier;

    protected override StatModifier Stat => field ??= new(StatModifier.Type.DealDamageToAllEnemiesOnDeath, damageMultiplier);

    protected override void Watch(Hero hero) => hero.OnDeath += Hero_OnDeath;
    protected override void Leave(Hero hero) => hero.OnDeath -= Hero_OnDeath;

    void Hero_OnDeath(Character hero)
    {
        // `Total` is read at the moment of death, so it includes other sources of the stat.
        foreach (var enemy in hero.EnemyTargetProvider.GetAllTargets(false)) hero.Attack(enemy, Character.AttackType.Normal, (float)Total, Element.Neutral);
    }
}
