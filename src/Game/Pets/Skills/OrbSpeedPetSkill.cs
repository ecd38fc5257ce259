/*
 * Buffs the orb spawn speed globally and lights the rail's glow for equally long; the level-scaled
 * amount is that time in seconds.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Orbs come twice as fast for a while.
public sealed class OrbSpeedPetSkill : PetSkill
{
    const int Glow = 1;
    const float Quicker = 0.5f;

    float buffDuration => Amount;

    public override void Activate()
    {
        GlobalStatManager.Instance.ApplyBuff(BuffType.OrbSpeed, new StatModifier(StatModifier.Type.OrbSpawnSpeedIncrease, Quicker), buffDuration);
        Rail.ToggleGlowEffect(true, Glow);
        // The glow has its own timer, so it needs the buff's duration.
        After(buffDuration, static () => Rail.ToggleGlowEffect(false, Glow));
    }

    protected override bool IsCount => true;
    protected override PetSkillEffects? Projectile => PetSkillEffects.OrbSpeed;
}
