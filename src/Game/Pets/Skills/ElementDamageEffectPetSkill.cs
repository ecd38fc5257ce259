/*
 * One element chooses damage, condition and visuals alike, so the switch in Strike and the two
 * effect properties have to be kept in step. An element other than ice, electric or fire deals
 * nothing and shows nothing.
 */
using PetSkillEffects = Trovanites.Game.EffectManager.PetSkillEffects;

namespace Trovanites.Game;

/// Strikes with an element and leaves its condition behind.
public sealed class ElementDamageEffectPetSkill : AttackPetSkill
{
    internal Element element = Element.Fire;

    protected override void Strike(Character monster)
    {
        var heroes = HeroesManager.Instance;
        switch (element)
        {
            case Element.Ice:
                Strike(monster, heroes.TeamIceElementDamage, element);
                Afflict(monster, BuffType.Frost, StatModifier.Type.Frost);
                break;
            case Element.Electric:
                Strike(monster, heroes.TeamElectricElementDamage, element);
                Afflict(monster, BuffType.Static, StatModifier.Type.Static);
                // Static and burn need a second call that brings in the team's attack damage;
                // frost is only the condition.
                monster.ApplyStatic(heroes.TeamAttackDamage);
                break;
            case Element.Fire:
                Strike(monster, heroes.TeamFireElementDamage, element);
                Afflict(monster, BuffType.Burn, StatModifier.Type.Burn);
                monster.ApplyBurn(null, duration, heroes.TeamAttackDamage);
                break;
        }
    }

    protected override PetSkillEffects? Projectile => element switch
    {
        Element.Ice => PetSkillEffects.Frost,
        Element.Electric => PetSkillEffects.Static,
        Element.Fire => PetSkillEffects.Burn,
        _ => null,
    };

    /// <summary>
    /// Null for fire replaces the base's fallback to Projectile, so a burning monster gets no mark.
    /// </summary>
    protected override PetSkillEffects? Mark => element is Element.Ice or Element.Electric ? PetSkillEffects.Stun : null;
}
