using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Fires orbs in the player's place and finds gold in them.
public sealed class GoldOnOrbPetSkill : PetSkill
{
    float goldPercent => Amount;

    public override void Activate() => Rail.ActivateOrbsWithDelay(1, goldPercent, Palette.Of(PetStatType.Gold));

    protected override PetSkillEffects? Projectile => PetSkillEffects.Yellow;
}
