/*
 * Gives each hero alive at activation a shield of the level-scaled amount; those fallen at that
 * moment get none.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

public sealed class BarrierPetSkill : PetSkill
{
    float shieldPercent => Amount;

    public override void Activate()
    {
        foreach (var hero in AliveHeroes) hero.ReceiveShield(null, shieldPercent);
    }

    protected override PetSkillEffects? Projectile => PetSkillEffects.Shield;
}
