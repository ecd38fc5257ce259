/*
 * Builds up attack speed, one stack for each automatic attack up to `maxStacks`. `Watch` follows
 * the state of the latest target, and when that one is no longer alive the stacks drop to 0. Every
 * change goes through `Count`, whose setter refreshes the stat.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// Faster with every attack, until the one attacked falls.
public sealed class AttackSpeedIncreaseWhenSameTargetPassiveSkill : CountedStatPassiveSkill
{
    internal float baseAmount = 0.05f, increasePerLevel;
    /// <summary>
    /// Left at 0, it keeps `Count` at 0 and the skill gives nothing.
    /// </summary>
    internal int maxStacks;
    Character? currentTarget;

    protected override TalentValue Each => TalentValue.Percent(baseAmount, increasePerLevel) with { Format = TalentValue.FinePercent };
    protected override Stat StatType => Stat.AttackSpeedIncrease;
    protected override bool Condition => IsReady;

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnDeath += Caster_OnStateChanged;
        Caster.OnRevived += Caster_OnStateChanged;
        Caster.OnAutoAttackTriggered += Caster_OnAutoAttackTriggered;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Watch(null);
    }

    public void UpdateCurrentStack(int newStackCount) => Count = newStackCount;

    void Caster_OnStateChanged(Character caster) => CheckEffectState();

    void Caster_OnAutoAttackTriggered(Character caster, Character target)
    {
        if (!IsActive) return;
        // Turning to another target keeps the stacks; from then on only the new one's fall clears
        // them.
        Watch(target);
        UpdateCurrentStack(Math.Min(Count + 1, maxStacks));
    }

    void Watch(Character? target)
    {
        // Unsubscribing first keeps it to one handler, even when the same target is attacked
        // again.
        currentTarget?.OnStateChanged -= CurrentTarget_OnStateChanged;
        currentTarget = target;
        currentTarget?.OnStateChanged += CurrentTarget_OnStateChanged;
    }

    void CurrentTarget_OnStateChanged(Character target, Character.State old, Character.State state)
    {
        if (state == Character.State.Alive) return;
        Watch(null);
        UpdateCurrentStack(0);
    }
}
