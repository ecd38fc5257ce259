/*
 * Raises the wearer's attack damage while the mask is on, he is alive and his health is at or
 * above a threshold. Each health update and each change of equipment leads to CheckCondition,
 * which switches the effect on or off.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Much stronger while the hero is hardly hurt.
public sealed class DamageIncreaseWhenHealthAboveMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseAmount = 1, healthAbove = 0.95f;
    StatModifier statModifier = null!;

    protected override string Picture => "icons/attack-health";

    /// <summary>
    /// Built once from baseAmount, so that RemoveStat gets the very instance that ApplyStat got.
    /// </summary>
    internal override void Build() => statModifier = new(Stat.AttackDamageIncrease, baseAmount);
    protected override void Listen() => Caster.OnHealthUpdated += CheckCondition;
    protected override void StopListening() => Caster.OnHealthUpdated -= CheckCondition;

    public override void ToggleEquip(bool on)
    {
        base.ToggleEquip(on);
        // Checked after the base call, to see IsEquip as that leaves it, and without waiting for a
        // health update.
        CheckCondition(Caster);
    }

    /// <summary>
    /// The threshold itself counts: 0.95 keeps the bonus, 0.94 drops it.
    /// </summary>
    void CheckCondition(Character caster)
    {
        if (IsEquip && caster.CurrentState == Character.State.Alive && caster.CurrentHealthPercentage >= healthAbove) ActivateEffect();
        else DeactivateEffect();
    }

    public override bool ActivateEffect()
    {
        // The base's answer guards the stat, which is applied only when that is true.
        if (!base.ActivateEffect()) return false;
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
