/*
 * Gives the hero extra attack damage while he wears the mask, lives and has at least 95% of his
 * health. Health changes and revival lead to CheckCondition, which switches the effect on or off,
 * and the base class's IsActive keeps the modifier from being applied or removed twice.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Much stronger while the hero is hardly hurt.
public sealed class DamageIncreaseWhenHealthAboveMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseAmount = 1, healthAbove = 0.95f;
    StatModifier statModifier = null!;

    protected override string Picture => "icons/attack-health";

    internal override void Build() => statModifier = new(Stat.AttackDamageIncrease, baseAmount) { IsPassing = true };
    /// <summary>
    /// ToggleEquip sets IsEquip before it calls ActivateEffect, so a healthy hero gets the bonus as
    /// soon as he puts the mask on.
    /// </summary>
    bool IsDue => IsEquip && Caster.CurrentState == Character.State.Alive && Caster.CurrentHealthPercentage >= healthAbove;

    protected override void Listen()
    {
        Caster.OnHealthUpdated += CheckCondition;
        // His health is full before he stands again.
        Caster.OnRevived += CheckCondition;
    }

    protected override void StopListening()
    {
        Caster.OnHealthUpdated -= CheckCondition;
        Caster.OnRevived -= CheckCondition;
    }

    void CheckCondition(Character caster)
    {
        if (IsDue) ActivateEffect();
        else DeactivateEffect();
    }

    public override bool ActivateEffect()
    {
        // IsDue has to come first: the base call already sets IsActive, and the effect would count
        // as on without its stat.
        if (!IsDue || !base.ActivateEffect()) return false;
        Caster.ApplyStat(statModifier);
        ShowOn(Caster);
        return true;
    }

    public override bool DeactivateEffect()
    {
        if (!base.DeactivateEffect()) return false;
        Caster.RemoveStat(statModifier);
        return true;
    }
}
