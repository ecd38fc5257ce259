/*
 * Asks the rail for ten orbs, with the level-scaled amount as their special chance, and lets it
 * glow for two seconds.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Throws new orbs onto the rail, more of them special.
public sealed class SpawnOrbPetSkill : PetSkill
{
    /// <summary>
    /// The glow number differs from the speed skill's 1, which keeps the two timers apart.
    /// </summary>
    const int Orbs = 10, Glow = 2;
    const float GlowTime = 2;

    float chance => Amount;

    public override void Activate()
    {
        Rail.SpawnOrbsWithDelay(Orbs, OrbSpecialType.None, chance);
        Rail.ToggleGlowEffect(true, Glow);
        After(GlowTime, static () => Rail.ToggleGlowEffect(false, Glow));
    }

    protected override PetSkillEffects? Projectile => PetSkillEffects.OrbSpeed;
}
