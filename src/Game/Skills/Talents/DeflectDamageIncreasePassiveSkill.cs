/*
 * Registers itself with the hero's deflect skill, which asks `GetModifier` for extra damage
 * whenever a counter-strike lands.
 */
namespace Trovanites.Game;

/// Counter-strikes hurt more the worse the hero feels.
public sealed class DeflectDamageIncreasePassiveSkill : HeroPassiveSkill, HeroPassiveSkill.IPassiveSkillEffectModifier
{
    const float Step = 10;
    internal float baseDmg = 0.14f, dmgPerLevel = 0.04f, baseExtraDmg = 0.025f, extraDmgPerLevel = 0.005f, hpBelowMultiplier = 0.01f;

    TalentValue Damage => TalentValue.Percent(baseDmg, dmgPerLevel);
    TalentValue ExtraDamage => TalentValue.Percent(baseExtraDmg, extraDmgPerLevel);
    protected override TalentValue[] Values => [Damage, ExtraDamage];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        // The deflect skill must already be on the object; otherwise nothing is registered.
        Get<DeflectDamagePassiveSkill>()?.RegisterSkillModifier(this);
        CheckEffectState();
    }

    public float GetModifier()
    {
        if (!IsActive) return 0;
        // Whole tenths of lost health count: at 0.65 health 35 is missing, which makes 3 steps, so
        // 0.14 + 3 * 0.025 = 0.215.
        float missing = (1 - Caster.CurrentHealthPercentage) / hpBelowMultiplier;
        return Damage.At(Level) + ExtraDamage.At(Level) * MathF.Truncate(missing / Step);
    }
}
