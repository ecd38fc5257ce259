/*
 * Adds the skill's Amount, as a whole number, to the team's burst charge through Rail.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

public sealed class AstralBurstPetSkill : PetSkill
{
    /// <summary>
    /// The cast drops the fraction: 2.9 gives 2.
    /// </summary>
    int charge => (int)Amount;

    public override void Activate() => Rail.AddTeamBurstChargeWithEffect(charge);

    protected override bool IsCount => true;
    protected override PetSkillEffects? Projectile => PetSkillEffects.Astral;
}
