/*
 * Works out a fighter's combat values from its own modifiers and those of the whole game.
 * RecalculateStats is the centre: it calls the small Calculate methods, which derived fighters can
 * override one at a time, and stores the results in the properties that combat reads. Most of the
 * methods get their numbers from GetLocalAndGlobalStatAmount. Healing has its own method, and so
 * has damage reduction, because both must also follow a shield that comes or goes.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

partial class Character
{
    const double BaseArmorFactor = 0.9756097793579102, ArmorWeight = 0.05;
    /// <summary>
    /// Keeps the divisor of the cooldown above 0 however strong the slowing is. At a base of 2 s
    /// the longest cooldown is 10 s.
    /// </summary>
    const double SlowestAttackSpeed = 0.2;

    /// Seconds between auto-attacks.
    public double AttackCooldown { get; private set; }
    /// <summary>
    /// RecalculateStats writes this and the values below again, so one set by hand lasts until its
    /// next run. A lasting change belongs in a modifier.
    /// </summary>
    public virtual BigFloat AttackDamage { get; set; }
    public virtual double DodgeChance { get; set; }
    /// Multiplies what hits; below 1 it protects.
    public virtual double DamageReduction { get; set; }
    /// The largest hit as a share of the maximum health; 0 for none.
    public virtual double DamageCap { get; set; }
    /// <summary>
    /// Rolled as a chance from 0 to 1, ahead of the dodge.
    /// </summary>
    public virtual double RedirectDamageChance { get; set; }
    public virtual double CriticalChance { get; set; }
    public virtual double CriticalDamage { get; set; }
    public virtual double ElementalChance { get; set; }
    /// The share of an elemental hit that is dealt once more.
    public virtual double ElementalDamage { get; set; }
    /// Multiplies burn, frost and static damage.
    public virtual double ElementalDamageIncrease { get; set; }
    public virtual double SoulOrbChance { get; set; }
    public virtual double PowerOrbChance { get; set; }
    public virtual double FireElementDamage { get; set; }
    public virtual double IceElementDamage { get; set; }
    public virtual double ElectricElementDamage { get; set; }
    public virtual BigFloat AverageDamage { get; set; }
    public virtual BigFloat AverageDps { get; set; }
    public virtual BigFloat Armor { get; set; }
    public virtual double AutoAttackStunChance { get; set; }

    /// False for a modifier held already.
    public virtual bool ApplyStat(StatModifier? modifier) => modifier != null && statContainer.AddPermanentStat(modifier);
    /// <summary>
    /// Changes the container alone; the values above follow with the next recalculation. False for
    /// null.
    /// </summary>
    public virtual bool RemoveStat(StatModifier? modifier) => modifier != null && statContainer.RemovePermanentStat(modifier);

    public virtual double GetLocalAndGlobalStatAmount(Stat type)
    {
        double own = statContainer.GetStatAmount(type);
        // Before the global stats are ready the fighter's own amount stands alone.
        if (!GlobalStatManager.isInstanceReady) return own;
        double global = GlobalStatManager.Instance.GetStatAmount(type);
        // The type of the stat decides: added, 0.1 and 0.2 give 0.3; multiplied, 1.5 and 1.2 give
        // 1.8. A formula that uses a stat has to fit its type.
        return StatModifier.GetStatComputeType(type) == StatModifier.StatComputeType.Addition ? own + global : own * global;
    }

    /// Each step reads what the ones before it wrote.
    public virtual void RecalculateStats()
    {
        AttackDamage = CalculateBaseDamage() * CalculateDamageMultiplier();
        // More than a stored number: for a living fighter the setter also adjusts health and
        // shield, and it allows no maximum below 1.
        MaxHealth = BigFloat.Round(CalculateBaseHealth() * CalculateHealthMultiplier());
        // With a base of 2 s, a bonus of 0 gives 2 s and one of 1 gives 1 s. Frost alone makes it
        // 2 / 0.8 = 2.5 s.
        AttackCooldown = CalculateBaseAttackCooldown() / Math.Max(SlowestAttackSpeed, CalculateAttackSpeedIncreased() + 1);
        DodgeChance = CalculateDodgeChance();
        RecalculateDamageReduction();
        DamageCap = CalculateDamageCap();
        RedirectDamageChance = CalculateRedirectDamageChance();
        CriticalChance = CalculateBaseCritChance() + CalculateCritChanceIncrease();
        CriticalDamage = CalculateBaseCritDamage() * CalculateCritDamageMultiplier();
        ElementalChance = CalculateElementalChance();
        ElementalDamageIncrease = CalculateElementalDamage();
        // Uses the increase from the line above, so the two can't change places.
        ElementalDamage = CalculateBaseElementalMultiplier() * ElementalDamageIncrease;
        SoulOrbChance = CalculateSoulOrbChance();
        PowerOrbChance = CalculatePowerOrbChance();
        CalculateAllElementsDamage();
        // DebuffChanceIncrease counts here and in the elemental chance, so changing that stat
        // moves both.
        AutoAttackStunChance = GetLocalAndGlobalStatAmount(Stat.AutoAttackStunChance) + GetLocalAndGlobalStatAmount(Stat.DebuffChanceIncrease);
        // 100 damage with a critical chance of 0.2, critical damage of 2 and elemental damage of
        // 0.5 gives 100 * 1.4 * 1.5 = 210.
        AverageDamage = AttackDamage * (CriticalChance * CriticalDamage + 1) * (ElementalDamage + 1);
        // At a cooldown of 2 s those 210 come to 105 a second. A cooldown of 0 divides by 1
        // instead.
        AverageDps = AverageDamage / (AttackCooldown == 0 ? 1 : AttackCooldown);
    }

    /// <summary>
    /// The second part counts only under a shield, which is why the setter of the shield calls this
    /// when one appears or is used up.
    /// </summary>
    public void RecalculateHealPerSecond() => HealPerSecond =
        (float)GetLocalAndGlobalStatAmount(Stat.RegenerateHealth) + (HasShield ? (float)GetLocalAndGlobalStatAmount(Stat.RegenerateHealthWhenHasShield) : 0);

    public void RecalculateDamageReduction()
    {
        // Armor goes first, because the reduction is worked out from it.
        Armor = CalculateBaseArmor();
        DamageReduction = CalculateDamageReduction();
    }

    /// <summary>
    /// A neutral base: unless overridden, the damage is just the product of the multipliers. Base
    /// health does the same.
    /// </summary>
    protected virtual BigFloat CalculateBaseDamage() => 1;

    /// <summary>
    /// All parts are multiplied, so a bonus whose condition isn't met has to count as 1, not 0.
    /// This reads HasShield and IsMarkedActive, and a change of either needs a new recalculation.
    /// </summary>
    protected virtual double CalculateDamageMultiplier() =>
        GetLocalAndGlobalStatAmount(Stat.AttackDamageIncrease) * GetLocalAndGlobalStatAmount(Stat.AttackDamageReduction)
        * GetLocalAndGlobalStatAmount(Stat.AttackDamageAndMaxHealthIncrease) * GetLocalAndGlobalStatAmount(Stat.GlobalAttackDamageIncrease)
        * (HasShield ? GetLocalAndGlobalStatAmount(Stat.AttackDamageIncreaseWhenHasShield) : 1)
        * (IsMarkedActive ? GetLocalAndGlobalStatAmount(Stat.MarkedAttackDamageReduction) : 1);

    protected virtual BigFloat CalculateBaseHealth() => 1;

    protected virtual double CalculateHealthMultiplier() =>
        GetLocalAndGlobalStatAmount(Stat.MaxHealthIncrease) * GetLocalAndGlobalStatAmount(Stat.AttackDamageAndMaxHealthIncrease)
        * GetLocalAndGlobalStatAmount(Stat.GlobalMaxHealthIncrease);

    protected virtual double CalculateDodgeChance() => GetLocalAndGlobalStatAmount(Stat.DodgeChanceIncrease);
    protected virtual double CalculateBaseAttackCooldown() => 2;

    /// <summary>
    /// 0 means normal speed, since RecalculateStats adds 1. A bonus of 0.5 under frost leaves 0.3.
    /// </summary>
    protected virtual double CalculateAttackSpeedIncreased() =>
        GetLocalAndGlobalStatAmount(Stat.AttackSpeedIncrease) - (IsFrostActive ? FROST_SLOW : 0) - GetLocalAndGlobalStatAmount(Stat.AttackSpeedDecrease);

    /// <summary>
    /// Amplifying stats belong here too: they multiply the same factor, so the result can rise
    /// above 1 and make hits stronger.
    /// </summary>
    protected virtual double CalculateDamageReduction() =>
        CalculateArmorDamageReduction() * GetLocalAndGlobalStatAmount(Stat.ExtraDamageAmplify) * (IsMarkedActive ? GetLocalAndGlobalStatAmount(Stat.MarkedDamageAmplify) : 1);

    /// <summary>
    /// Armor of 0 lets about 0.976 of a hit through, 20 halves that to about 0.488, and 60 leaves
    /// about 0.244. More armor helps less and less and never brings the factor to 0.
    /// </summary>
    protected virtual double CalculateArmorDamageReduction() => BaseArmorFactor / (1 + ArmorWeight * Armor.ToDouble());
    protected virtual BigFloat CalculateBaseArmor() => 0;
    protected virtual double CalculateDamageCap() => GetLocalAndGlobalStatAmount(Stat.DamageCap);
    protected virtual double CalculateRedirectDamageChance() => GetLocalAndGlobalStatAmount(Stat.RedirectDamageChanceIncrease);
    protected virtual double GetDamageMultiplierByAttackType(AttackType attackType) => 1;
    protected virtual double GetDamageMultiplierByCharacterState(Character? attacker) => 1;
    protected virtual double CalculateBaseCritChance() => 0;
    protected virtual double CalculateCritChanceIncrease() => GetLocalAndGlobalStatAmount(Stat.CriticalRateIncrease);
    /// <summary>
    /// Added before the multiplier is applied: 0.5 extra with a multiplier of 1.2 gives 2.5 * 1.2 =
    /// 3.
    /// </summary>
    protected virtual double CalculateBaseCritDamage() => GetLocalAndGlobalStatAmount(Stat.CriticalDamageIncreaseAdd) + 2;
    protected virtual double CalculateCritDamageMultiplier() => GetLocalAndGlobalStatAmount(Stat.CriticalDamageIncrease);
    protected virtual double CalculateElementalChance() =>
        GetLocalAndGlobalStatAmount(Stat.ElementalChanceIncrease) + GetLocalAndGlobalStatAmount(Stat.DebuffChanceIncrease);
    protected virtual double CalculateElementalDamage() =>
        GetLocalAndGlobalStatAmount(Stat.ElementalDamageIncrease) * GetLocalAndGlobalStatAmount(Stat.GlobalElementalDamageIncrease);
    protected virtual double CalculateBaseElementalMultiplier() => GetLocalAndGlobalStatAmount(Stat.ElementalDamageMultiplier);
    protected virtual double CalculateSoulOrbChance() => GetLocalAndGlobalStatAmount(Stat.SpawnSoulOrbChance);
    protected virtual double CalculatePowerOrbChance() => GetLocalAndGlobalStatAmount(Stat.SpawnPowerOrbChance);
    /// <summary>
    /// Sets all three to 0; a fighter with damage of an element overrides this.
    /// </summary>
    protected virtual void CalculateAllElementsDamage() => FireElementDamage = IceElementDamage = ElectricElementDamage = 0;
}
