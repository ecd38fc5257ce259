/*
 * Strengthens the caster's attacks, with extras from the mask: Modifier adds attack speed for him,
 * ExtraModifier passes part of the damage to his allies. Begin changes the orbs before the cast,
 * GiveBuffs acts after it.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The dog strikes much harder. Another hero's orbs become his.
public sealed class DamageBuffUltimateSkill : BuffUltimateSkill
{
    const float OrbChangeDelay = 1;
    internal float damageIncrease = 2, duration = 20;

    protected override BuffType MainBuff => BuffType.DamageDog;
    protected override float BaseDuration => duration;
    public override string[] GetValueString() => [SkillTexts.Number(damageIncrease * 100), SkillTexts.Number(duration)];

    protected override void Begin()
    {
        // With no living rail nothing is changed.
        OrbsRailUIView.Living?.ChangeHeroOrb(Caster, OrbChangeDelay);
    }

    protected override void GiveBuffs(float duration)
    {
        Give(Caster, BuffType.DamageDog, Stat.AttackDamageIncrease, damageIncrease, duration);
        if (Modifier > 0)
        {
            Give(Caster, BuffType.SpeedDog, Stat.AttackSpeedIncrease, Modifier, duration);
            ShowMask(Caster);
        }
        if (ExtraModifier <= 0) return;
        foreach (var ally in Caster.AllyTargetProvider.GetAllTargets(false))
        {
            // He already has the full amount.
            if (ally == Caster) continue;
            // With damageIncrease 2 and an ExtraModifier of 0.25 an ally gets 0.5.
            Give(ally, BuffType.DamageDog, Stat.AttackDamageIncrease, damageIncrease * ExtraModifier, duration);
            ShowMask(ally);
        }
    }
}
