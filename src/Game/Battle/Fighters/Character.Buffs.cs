/*
 * Turns buffs and stat changes into the flags, icons, effects and events of a fighter. ApplyBuff
 * shows the icon, hands the modifiers to the stat container and tells the listeners. The two
 * StatContainer handlers take the way back: one cleans up after a buff that has gone, the other
 * sets the condition flags from the stat totals. Both lead to RecalculateStats, which reads those
 * flags.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

partial class Character
{
    bool isStunned, isTauntActive;

    public bool IsStunned
    {
        get => isStunned;
        set
        {
            if (isStunned == value) return;
            isStunned = value;
            // Raised when a stun begins; the end of one passes without an event.
            if (value) OnStunned.Raise(this);
        }
    }

    public bool IsTauntActive
    {
        get => isTauntActive;
        set
        {
            if (isTauntActive == value) return;
            isTauntActive = value;
            (value ? OnTauntActivated : OnTauntDeactivated).Raise(this);
        }
    }

    public bool IsBlindActive { get; set; }
    public bool IsInvulnerable { get; set; }
    public bool IsBurnActive { get; set; }
    public bool IsFrostActive { get; set; }
    public bool IsStaticActive { get; set; }
    public bool IsMarkedActive { get; set; }

    /// <summary>
    /// Leads to the overload with an array, so an override of that one covers both.
    /// </summary>
    public virtual bool ApplyBuff(BuffType buffType, StatModifier stat, float duration, bool last = false, Character? attacker = null) =>
        ApplyBuff(buffType, [stat], duration, last, attacker);

    /// `last`: it survives the fighter's death.
    public virtual bool ApplyBuff(BuffType buffType, StatModifier[] statModifier, float duration, bool last = false, Character? attacker = null)
    {
        var debuffIcon = IconOf(buffType);
        if (debuffIcon is { } icon) UpdateBuffIcons(buffType, icon, false);
        // Set before the container gets the buff, so a recalculation set off by AddBuff already
        // counts the mark.
        if (buffType == BuffType.Marked) IsMarkedActive = true;
        statContainer.AddBuff(buffType, statModifier, duration, last);
        OnBuffGained.Raise(this, buffType);
        // Having an icon is what makes a buff count as a debuff here.
        if (debuffIcon != null && attacker != null) OnDebuffed.Raise(this, attacker);
        if (buffType is BuffType.HealMouse or BuffType.HealPet) RecalculateHealPerSecond();
        return true;
    }

    protected virtual void StatContainer_OnBuffsRemoved(BuffType type)
    {
        OnBuffRemoved.Raise(this, type);
        if (IconOf(type) is { } icon) UpdateBuffIcons(type, icon, true);
        // Runs after the icon's entry is gone. With two marks in the list the first removal leaves
        // one, and the fighter stays marked.
        if (type != BuffType.Marked || buffIconList.Contains(BuffType.Marked)) return;
        IsMarkedActive = false;
        RecalculateStats();
    }

    protected virtual void StatContainer_OnStatsUpdated(Stat type, StatModifier modifier)
    {
        // Asks for the total and not for the modifier, so when one of two stuns ends the flag
        // stays on as long as the sum isn't 0.
        bool isOn = statContainer.GetStatAmount(type) != 0;
        switch (type)
        {
            case Stat.Stun: IsStunned = isOn; ToggleDebuffEffects(type, isOn); break;
            case Stat.Blind: IsBlindActive = isOn; break;
            case Stat.Invulnerable: IsInvulnerable = isOn; break;
            case Stat.Burn: IsBurnActive = isOn; ToggleDebuffEffects(type, isOn); break;
            case Stat.Frost: IsFrostActive = isOn; ToggleDebuffEffects(type, isOn); break;
            case Stat.Static: IsStaticActive = isOn; ToggleDebuffEffects(type, isOn); break;
            case Stat.RegenerateHealth or Stat.RegenerateHealthWhenHasShield: RecalculateHealPerSecond(); break;
        }
        // Comes after the switch because attack speed depends on IsFrostActive.
        RecalculateStats();
    }

    public virtual void ApplyTemporaryInvulnerability(float duration, bool showVisualEffect)
    {
        // The buff carries the protection, and IsInvulnerable follows from its stat. The visual
        // effect runs beside it on its own timer.
        ApplyBuff(BuffType.Invulnerable, new StatModifier(Stat.Invulnerable, 1), duration);
        if (showVisualEffect) ToggleInvulnerableEffect(true, duration);
    }
}
