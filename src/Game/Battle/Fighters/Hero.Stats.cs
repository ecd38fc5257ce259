/*
 * Works out the hero's numbers from level, steps, mask, runes, role and team. RecalculateStats is
 * the centre: the base class runs the Calculate overrides, then the values only heroes have are
 * set and the team is told. Two handlers react to changed modifiers. The one for his own container
 * switches taunts and event handlers and shares team bonuses with GlobalStatManager; the one for
 * global stats recalculates only what the changed type affects.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

partial class Hero
{
    const double BaseCritChance = 0.1;
    const int AttacksToBonus = 5, ArmorOfHero = 5;

    /// <summary>
    /// Whether the handlers below are subscribed at present, so that repeated stat changes don't
    /// add them twice.
    /// </summary>
    bool checkingTauntChance, checkingMonsterDeath;

    /// Seconds.
    public float ReviveDuration { get; set; }
    /// <summary>
    /// Factor on the passing of time in TickRevive, not a duration.
    /// </summary>
    public float ReviveSpeed { get; set; }
    public double StunChanceWhenHitWithShield { get; set; }

    /// <summary>
    /// Types on the enemy side are read from the hero's own container alone, without the global
    /// amount.
    /// </summary>
    public override double GetLocalAndGlobalStatAmount(Stat type) =>
        StatModifier.IsEnemySide(type) ? statContainer.GetStatAmount(type) : base.GetLocalAndGlobalStatAmount(type);

    /// <summary>
    /// Without the manager it gives the value that changes nothing: 0 for types that are added, 1
    /// for those that are multiplied.
    /// </summary>
    static double Global(Stat type) =>
        GlobalStatManager.isInstanceReady ? GlobalStatManager.Instance.GetStatAmount(type) : StatModifier.GetStatComputeType(type) == StatModifier.StatComputeType.Addition ? 0 : 1;

    /// The part of his attack that passes.
    public double AttackBoost => statContainer.GetPassingAmount(Stat.AttackDamageIncrease) * statContainer.GetPassingAmount(Stat.AttackDamageReduction) is var boost and > 0 ? boost : 1;

    public override void RecalculateStats()
    {
        base.RecalculateStats();
        ReviveDuration = FormulaCalculations.CalculateHeroReviveDuration(Level) * (float)GetLocalAndGlobalStatAmount(Stat.ReviveTimeReduction);
        ReviveSpeed = (float)GetLocalAndGlobalStatAmount(Stat.ReviveSpeedIncrease);
        // The cast cuts off fractions, so 4.9 gives a length of 4. The setter raises its event
        // only when the length really changes.
        MaxChainLength = (int)GetLocalAndGlobalStatAmount(Stat.MaxChainLengthIncrease);
        StunChanceWhenHitWithShield = GetLocalAndGlobalStatAmount(Stat.StunChanceWhenHitWithShield);
        HeroesManager.Living?.RecalculateTeamStats();
        OnRecalculateStats.Raise();
    }

    protected override BigFloat CalculateBaseDamage() => FormulaCalculations.CalculateHeroDamage(Level, Exp);
    protected override BigFloat CalculateBaseHealth() => FormulaCalculations.CalculateHeroHealth(Level, Exp);
    protected override double CalculateDamageMultiplier() =>
        base.CalculateDamageMultiplier() * RuneBoost * CalculateMaskTypeBonusMultiplier() * CalculateRoleTypeDamageMultiplier();
    protected override double CalculateHealthMultiplier() => base.CalculateHealthMultiplier() * RuneBoost * CalculateMaskTypeBonusMultiplier();
    protected override double CalculateBaseAttackCooldown() => heroSettings.BaseAttackCooldown;
    protected override double CalculateBaseCritChance() => BaseCritChance;

    /// <summary>
    /// Stays 1 as long as no runes manager exists.
    /// </summary>
    static double RuneBoost => RunesManager.Living?.RuneLevelDamageAndHealthBoost ?? 1;

    /// Some masks grow with the masks of the whole team.
    double CalculateMaskTypeBonusMultiplier()
    {
        // The check is a range over enum values, so the mask types between these two have to stay
        // together in StatModifier.Type. With an amount of 0.05 and a team value of 4 the
        // multiplier is 1 + 0.05 * 4 = 1.2.
        if (maskData?.GetUniqueBonusStat() is not { ModifierType: >= Stat.FireMaskIncreaseAttackDamageAndMaxHealth and <= Stat.ElementMaskIncreaseAttackDamageAndMaxHealth } bonus) return 1;
        return HeroesManager.isInstanceReady ? 1 + bonus.Amount * HeroesManager.Instance.GetAllHeroesMaskType(bonus.ModifierType) : 1;
    }

    /// <summary>
    /// Any role other than attacker or defender takes the supporter's stat.
    /// </summary>
    double CalculateRoleTypeDamageMultiplier() => Global(heroSettings.HeroRoleType switch
    {
        HeroRoleType.Attacker => Stat.AttackerAttackDamageIncrease,
        HeroRoleType.Defender => Stat.DefenderAttackDamageIncrease,
        _ => Stat.SupporterAttackDamageIncrease,
    });

    /// <summary>
    /// Not a plain query: once the count has reached 5, a normal attack uses up the bonus and
    /// resets the count. Call it only for a hit that is really dealt. Skills take their own
    /// multiplier and leave the count alone.
    /// </summary>
    protected override double GetDamageMultiplierByAttackType(AttackType attackType)
    {
        if (attackType == AttackType.Skill) return GetLocalAndGlobalStatAmount(Stat.OrbSkillDamageIncrease);
        if (attackType != AttackType.Normal || AutoAttackCount < AttacksToBonus) return 1;
        ResetAutoAttackCount();
        return GetLocalAndGlobalStatAmount(Stat.Every5thAutoAttackDealExtraDamage);
    }

    /// <summary>
    /// The switch binds tighter than the plus, so it picks only the amount to add. Without a mask
    /// the element is null and 0 is added.
    /// </summary>
    protected override double CalculateElementalChance() => base.CalculateElementalChance() + maskData?.Element switch
    {
        Element.Fire => Global(Stat.GlobalFireChanceIncrease),
        Element.Ice => Global(Stat.GlobalIceChanceIncrease),
        Element.Electric => Global(Stat.GlobalElectricChanceIncrease),
        _ => 0,
    };

    /// <summary>
    /// Here too the switch comes before the multiplication, and 1 leaves the damage as it is when
    /// there is no mask or no matching element.
    /// </summary>
    protected override double CalculateElementalDamage() => base.CalculateElementalDamage() * maskData?.Element switch
    {
        Element.Fire => Global(Stat.FireDamageIncrease),
        Element.Ice => Global(Stat.IceDamageIncrease),
        Element.Electric => Global(Stat.ElectricDamageIncrease),
        _ => 1,
    };

    /// <summary>
    /// Reads the finished ElementalDamage, which must be calculated earlier. Only the field of the
    /// mask's own element is set here.
    /// </summary>
    protected override void CalculateAllElementsDamage()
    {
        base.CalculateAllElementsDamage();
        if (maskData?.Element == Element.Fire) FireElementDamage = ElementalDamage;
        else if (maskData?.Element == Element.Ice) IceElementDamage = ElementalDamage;
        else if (maskData?.Element == Element.Electric) ElectricElementDamage = ElementalDamage;
    }

    /// <summary>
    /// Stat amounts of 1.2 and 1.1 give 1.2 * 5 * 1.1 = 6.6, and a shield stat of 1.5 raises that
    /// to 9.9. The result depends on HasShield, so it is out of date once a shield comes or goes
    /// until it is calculated again.
    /// </summary>
    protected override BigFloat CalculateBaseArmor() =>
        GetLocalAndGlobalStatAmount(Stat.ArmorIncrease) * ArmorOfHero * GetLocalAndGlobalStatAmount(Stat.GlobalArmorIncrease)
        * (HasShield ? GetLocalAndGlobalStatAmount(Stat.ArmorIncreaseWhenHasShield) : 1);

    /// One that is held already is folded in anew.
    public override bool ApplyStat(StatModifier? modifier) =>
        modifier != null && (base.ApplyStat(modifier) || statContainer.UpdatePermanentStat(modifier, modifier.Amount, modifier.Amount));

    protected override void StatContainer_OnStatsUpdated(Stat type, StatModifier modifier)
    {
        base.StatContainer_OnStatsUpdated(type, modifier);
        // The amount left over after the change decides, so a second source keeps the effect on
        // when the first one goes.
        bool isOn = statContainer.GetStatAmount(type) != 0;
        switch (type)
        {
            case Stat.Taunt: IsTauntActive = isOn; break;
            case Stat.TauntChanceIncrease: WatchTaunts(isOn); break;
            case Stat.EnemyDeathUltiChargeChance: WatchMonsterDeaths(isOn); break;
            case Stat.UltimateCostDecrease: RecalculateUltimateCost(); break;
            case Stat.GlobalAttackDamageIncrease or Stat.GlobalElementalDamageIncrease or Stat.GlobalMaxHealthIncrease or Stat.GlobalArmorIncrease
                or Stat.MonsterGoldIncrease or Stat.GetExtraGoldChance or Stat.BurnGoldIncrease or Stat.FrostGoldIncrease or Stat.StaticGoldIncrease:
                ShareWithTeam(modifier); break;
        }
    }

    /// The team has the bonus as long as the hero holds it.
    void ShareWithTeam(StatModifier modifier)
    {
        // The same handler serves adding and removing; whether the container still holds the
        // modifier tells them apart. The very same object is passed on, so both calls name the
        // same modifier.
        if (!GlobalStatManager.isInstanceReady) return;
        if (statContainer.Holds(modifier)) GlobalStatManager.Instance.ApplyStat(modifier);
        else GlobalStatManager.Instance.RemoveStat(modifier);
    }

    void WatchTaunts(bool on)
    {
        // When the manager isn't ready the flag stays as it was, and a later change of the stat
        // can try again.
        if (on == checkingTauntChance || !HeroesManager.isInstanceReady) return;
        checkingTauntChance = on;
        if (on) HeroesManager.Instance.OnGetAutoAttackTarget += HeroesManager_OnGetAutoAttackTarget;
        else HeroesManager.Instance.OnGetAutoAttackTarget -= HeroesManager_OnGetAutoAttackTarget;
    }

    void WatchMonsterDeaths(bool on)
    {
        // Same rule as for taunts: flag and subscription change together or not at all.
        if (on == checkingMonsterDeath || !MonstersManager.isInstanceReady) return;
        checkingMonsterDeath = on;
        if (on) MonstersManager.Instance.OnMonsterDeath += OnMonsterDeathChargeUltiChance;
        else MonstersManager.Instance.OnMonsterDeath -= OnMonsterDeathChargeUltiChance;
    }

    /// <summary>
    /// Types not listed here need no work from the hero. A changed mask bonus renews only the
    /// mask's base stat, and regeneration only the healing per second.
    /// </summary>
    protected virtual void GlobalStatContainer_OnStatsUpdated(Stat type)
    {
        switch (type)
        {
            case Stat.ElementalDamageIncrease or Stat.FireDamageIncrease or Stat.IceDamageIncrease or Stat.ElectricDamageIncrease
                or Stat.AttackDamageAndMaxHealthIncrease or Stat.RuneStarDamageAndHealthIncrease:
                RecalculateStats(); break;
            case Stat.RegenerateHealth or Stat.RegenerateHealthWhenHasShield: RecalculateHealPerSecond(); break;
            case Stat.MaskBonusIncrease: RecalculateMaskStats(); break;
        }
    }
}
