/*
 * Holds one stat modifier and applies it to the hero or, if shared, to the whole team, as the
 * effect switches on and off. Subclasses name the stat, amount and condition, and call
 * CheckEffectState when something the condition depends on has changed.
 */
namespace Trovanites.Game;

/// A talent that gives a stat while its condition holds.
public abstract class StatPassiveSkill : HeroPassiveSkill
{
    StatModifier statModifier = null!;

    protected abstract StatModifier.Type StatType { get; }
    protected abstract float Amount { get; }
    /// For the whole team.
    protected virtual bool IsShared => false;
    protected virtual bool IsPassing => true;

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        // Comes after base init because Amount may read Level, which is 0 until Data is set.
        statModifier = new(StatType, 0) { IsPassing = IsPassing };
        UpdateEffect();
    }

    /// <summary>
    /// Changes the same instance that was applied, so a level-up needs no removal and new
    /// application.
    /// </summary>
    protected override void UpdateEffect() => statModifier.UpdateAmount(Amount);

    public override bool ActivateEffect()
    {
        if (!base.ActivateEffect()) return false;
        Apply(statModifier);
        return true;
    }

    public override bool DeactivateEffect()
    {
        if (!base.DeactivateEffect()) return false;
        Remove(statModifier);
        return true;
    }

    protected void Apply(StatModifier modifier)
    {
        if (!IsShared) Caster.ApplyStat(modifier);
        else GlobalStatManager.Living?.ApplyStat(modifier);
    }

    protected void Remove(StatModifier modifier)
    {
        if (!IsShared) Caster.RemoveStat(modifier);
        else GlobalStatManager.Living?.RemoveStat(modifier);
    }
}
