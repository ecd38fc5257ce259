/*
 * Chooses one fallen hero at random and sends a projectile from the pet. Waking the hero and the
 * attack on the monsters wait for the callback at the end of that flight.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Wakes a fallen hero, who strikes all monsters at once.
public sealed class ReviveDamagePetSkill : PetSkill
{
    float dmg => Amount;

    public override void Activate()
    {
        Hero[] fallen = [.. HeroesManager.Instance.Heroes.Where(static h => h.CurrentState == Character.State.Dead)];
        if (fallen.Length == 0) return;
        var hero = RandomEx.Choice(fallen);
        var mark = GetConditionEffect(hero.Transform.Position);
        // Made at the start but hidden until the projectile arrives.
        mark?.SetActive(false);
        PetInGame.Send(GetConditionEffectProjectile(petInGame!.BodyPosition), hero.Transform.Position, projectileSpeed, () =>
        {
            mark?.SetActive(true);
            // The hero may be gone by the time of arrival; then nobody attacks.
            if (hero.Exists()) Wake(hero);
        });
    }

    void Wake(Hero hero)
    {
        hero.CheckAliveBeforePrestige();
        foreach (var monster in MonstersManager.Instance.GetAllTargets(false)) hero.Attack(monster, Character.AttackType.Normal, dmg, Element.Neutral);
    }

    protected override PetSkillEffects? Projectile => PetSkillEffects.Revive;
}
