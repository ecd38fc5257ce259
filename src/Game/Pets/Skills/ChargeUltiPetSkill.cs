/*
 * Adds the level-scaled amount to the ultimate charge of each living hero.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

public sealed class ChargeUltiPetSkill : PetSkill
{
    /// <summary>
    /// The cast drops the fraction: 12.9 charges 12.
    /// </summary>
    int ultiCharge => (int)Amount;

    public override void Activate()
    {
        foreach (var hero in AliveHeroes) hero.IncreaseUltimateCharge(ultiCharge);
    }

    protected override bool IsCount => true;
    protected override PetSkillEffects? Projectile => PetSkillEffects.Ulti;
}
