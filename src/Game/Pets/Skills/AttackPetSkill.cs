/*
 * Hits each target from MonstersManager when activated. Subclasses say in Strike(Character) what a
 * hit does, and can build it from the two helpers here, one for damage and one for a condition.
 */
namespace Trovanites.Game;

/// Strikes all monsters with a share of the team's attack.
public abstract class AttackPetSkill : PetSkill
{
    float dmgPercent => Amount;

    public override void Activate()
    {
        foreach (var monster in MonstersManager.Instance.GetAllTargets(false)) Strike(monster);
    }

    protected abstract void Strike(Character monster);

    /// <summary>
    /// The factors are multiplied: team attack 100, `elementDamage` 2 and a share of 0.5 give 100.
    /// </summary>
    protected void Strike(Character monster, BigFloat elementDamage, Element element) =>
        monster.ReceiveDamage(null, Character.AttackType.Normal, HeroesManager.Instance.TeamAttackDamage * elementDamage * dmgPercent, element: element);

    protected void Afflict(Character monster, BuffType condition, StatModifier.Type stat) => monster.ApplyBuff(condition, new StatModifier(stat, 1), duration);
}
