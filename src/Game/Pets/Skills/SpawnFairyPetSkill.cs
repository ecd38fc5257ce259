/*
 * Calls as many fairies as the amount has whole units, so 2.9 brings 2, and opens the rail's
 * portal effect.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Fairies follow its light.
public sealed class SpawnFairyPetSkill : PetSkill
{
    const float PortalTime = 4;

    int count => (int)Amount;

    public override void Activate()
    {
        FairyManager.Instance.SpawnFairies(count);
        Rail.ToggleFairyPortalEffect(true);
        // The portal closes by game time, whatever becomes of the fairies.
        After(PortalTime, static () => Rail.ToggleFairyPortalEffect(false));
    }

    protected override bool IsCount => true;
    protected override PetSkillEffects? Projectile => PetSkillEffects.Fairy;
}
