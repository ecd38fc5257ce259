using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Fires orbs in the player's place, and harder.
public sealed class OrbDamagePetSkill : PetSkill
{
    float dmgPercent => Amount + 1;

    public override void Activate() => Rail.ActivateOrbsWithDelay(dmgPercent, 0, Palette.Of(PetStatType.Attack));

    protected override PetSkillEffects? Projectile => PetSkillEffects.Red;
}
