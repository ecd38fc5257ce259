/*
 * Puts one or two stat modifiers on the hero, or on GlobalStatManager when IsGlobal is set. They
 * go when he dies or takes the mask off and return when he revives with it on. The base class's
 * IsActive keeps applying and removing in pairs.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// One or two stats while the hero lives, for him or for all.
public sealed class StatIncreaseLegendaryMaskSkill : LegendaryMaskHeroSkill
{
    internal Stat statModifierType, statModifierType2;
    internal float baseAmount, baseAmount2;
    internal bool IsGlobal;
    StatModifier[] stats = [];

    protected override string Picture => "icons/health";

    internal override void Build()
    {
        // The types and amounts are read here, so they have to be set before Build. Stat.None as
        // the second type means a single stat.
        stats = statModifierType2 == Stat.None ? [new(statModifierType, baseAmount)] : [new(statModifierType, baseAmount), new(statModifierType2, baseAmount2)];
        Caster.AfterDeath += _ => DeactivateEffect();
        Caster.OnRevived += _ => { if (IsEquip) ActivateEffect(); };
    }

    public override bool ActivateEffect()
    {
        // Death is tested before the base call, which would otherwise mark the effect as on
        // without its stats.
        if (Caster.CurrentState == Character.State.Dead || !base.ActivateEffect()) return false;
        foreach (var stat in stats)
        {
            if (IsGlobal) GlobalStatManager.Instance.ApplyStat(stat);
            else Caster.ApplyStat(stat);
        }
        ShowOn(Caster);
        return true;
    }

    public override bool DeactivateEffect()
    {
        if (!base.DeactivateEffect()) return false;
        foreach (var stat in stats)
        {
            if (!IsGlobal) Caster.RemoveStat(stat);
            else GlobalStatManager.Living?.RemoveStat(stat);
        }
        return true;
    }
}
