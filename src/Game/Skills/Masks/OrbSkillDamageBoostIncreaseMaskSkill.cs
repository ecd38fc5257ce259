/*
 * Offers the hero's BuffAllyDamageOrbSkill a modifier of 0.2 by default, which drops to 0 when the
 * effect is off.
 */
namespace Trovanites.Game;

/// The stag's longer chains strengthen the team more.
public sealed class OrbSkillDamageBoostIncreaseMaskSkill : LegendaryMaskHeroSkill, HeroOrbSkill.IOrbSkillEffectModifier
{
    internal float baseAmount = 0.2f;

    protected override string Picture => "icons/attack";
    public float GetModifier() => IsActive ? baseAmount : 0;
    public float GetExtraModifier() => 0;

    public override void ToggleEquip(bool on)
    {
        base.ToggleEquip(on);
        // Another kind of orb skill gives null here, and nothing is registered.
        if (on) (Caster.OrbSkill as BuffAllyDamageOrbSkill)?.RegisterSkillModifier(this);
    }
}
