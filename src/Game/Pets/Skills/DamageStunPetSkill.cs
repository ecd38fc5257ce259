/*
 * Hits a monster with neutral damage, passing a factor of one, then stuns it through the inherited
 * Afflict.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

public sealed class DamageStunPetSkill : AttackPetSkill
{
    protected override void Strike(Character monster)
    {
        Strike(monster, BigFloat.ONE, Element.Neutral);
        Afflict(monster, BuffType.Stun, StatModifier.Type.Stun);
    }

    protected override PetSkillEffects? Projectile => PetSkillEffects.Stun;
}
