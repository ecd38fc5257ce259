namespace Trovanites.Game;

/// Changes the hero's ultimate. Two such masks never work together; the ultimate heeds the last one.
public abstract class UltimateMaskSkill : LegendaryMaskHeroSkill
{
    public override void ToggleEquip(bool on)
    {
        base.ToggleEquip(on);
        if (on) Caster.UltimateSkill?.RegisterSkillModifier(this);
    }
}
