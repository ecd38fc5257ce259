/*
 * Gives every hero a timed attack buff whenever a monster dies. It listens to the monsters from
 * `TurnOn` to `TurnOff`.
 */
namespace Trovanites.Game;

/// Each fallen enemy encourages the team for a while.
public sealed class AttackDamageTempIncreaseOnEnemyDeathEvolutionSkill : GodEvolutionSkill
{
    internal float amount, buffDuration;

    /// <summary>
    /// Made at the first death and then reused, so `amount` must be set before that and later
    /// changes have no effect.
    /// </summary>
    StatModifier Courage => field ??= new(StatModifier.Type.AttackDamageIncrease, amount);

    protected override void TurnOn() => MonstersManager.Instance.OnMonsterDeath += MonstersManager_OnMonsterDeath;
    protected override void TurnOff() => MonstersManager.Instance.OnMonsterDeath -= MonstersManager_OnMonsterDeath;

    void MonstersManager_OnMonsterDeath(Monster monster)
    {
        foreach (var hero in Heroes.Heroes) hero.ApplyBuff(BuffType.DamageGod, Courage, buffDuration);
    }
}
