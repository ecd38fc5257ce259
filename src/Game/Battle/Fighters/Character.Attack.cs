/*
 * Times a fighter's auto-attacks and settles what each blow does. TickAttack gathers time until
 * the cooldown is reached, then TriggerAutoAttack picks a target and calls AutoAttack, which is
 * empty here and left to overrides. A hit arrives through Attack, which rolls for blindness and a
 * critical, hands the blow to the target's Receive, and then raises events and applies stun or
 * elemental effects.
 */
namespace Trovanites.Game;

partial class Character
{
    const double BlindMissChance = 0.5;
    const float StunSeconds = 3, StunDamageDelay = 0.3f;

    /// <summary>
    /// Counts up from 0 to AttackCooldown. It stands still while CanAttack is false, so a stun
    /// delays the next attack without losing the time gathered.
    /// </summary>
    protected float attackCountdown;

    /// Multiplies the next auto-attack that lands; 0 for none.
    public virtual double AutoAttackBonusMultiplier { get; set; }
    /// Kept for skills that count.
    public int AutoAttackCount { get; private set; }
    /// An attack on its way will kill this fighter.
    public bool TargetDeath { get; set; }

    public virtual bool CanAttack => CurrentState == State.Alive && !IsStunned && !GameManager.FightersWait;

    void TickAttack()
    {
        if (!CanAttack) return;
        attackCountdown += Clock.Delta;
        if (AttackCooldown <= attackCountdown) AttackCountdownTick();
    }

    /// <summary>
    /// The timer starts over even when there was no target, so the next try comes a full cooldown
    /// later.
    /// </summary>
    public virtual void AttackCountdownTick()
    {
        TriggerAutoAttack();
        ResetAttackTimer();
    }

    public virtual void ResetAttackTimer() => attackCountdown = 0;
    public virtual void ResetAutoAttackCount() => AutoAttackCount = 0;
    public virtual void AddAutoAttackCount() => AutoAttackCount++;

    /// Null when there is nobody to attack.
    public virtual Character? TriggerAutoAttack()
    {
        if (GetAutoAttackTarget() is not { } target) return null;
        AutoAttack(target);
        OnAutoAttackTriggered.Raise(this, target);
        return target;
    }

    public virtual Character? GetAutoAttackTarget() => EnemyTargetProvider.GetSingleTarget(false);

    /// Begins the animation whose hit event deals the damage.
    public virtual void AutoAttack(Character targetCharacter) { }

    public virtual void CalculateTargetingDeath(Character attacker, float damageMultiplier)
    {
        // An estimate from plain attack damage, without criticals or the attack type's multiplier:
        // 50 damage times 2 marks a fighter with 100 health. The mark is only set here, not
        // cleared.
        if (attacker.AttackDamage * damageMultiplier >= CurrentHealth) TargetDeath = true;
    }

    public void Attack(Character? target, AttackType attackType, float damageMultiplier, Element element) =>
        Attack(target, new(this, attackType, AttackDamage * damageMultiplier) { Element = element });

    /// The blow as the attack means it, before luck and bonuses.
    protected virtual void Attack(Character? target, Blow blow)
    {
        if (target == null) { OnAttackMissed.Raise(this, null, blow.Type); return; }
        double typeMultiplier = GetDamageMultiplierByAttackType(blow.Type);
        bool usesBonus = blow.Type == AttackType.Normal && AutoAttackBonusMultiplier > 0;
        if (usesBonus) typeMultiplier *= AutoAttackBonusMultiplier;
        // A blind miss returns before the target receives anything, so the auto-attack bonus is
        // kept for a later blow.
        if (IsBlindActive && RandomEx.Chance01(BlindMissChance))
        {
            OnCriticalMissed.Raise(this);
            OnAttackMissed.Raise(this, target, blow.Type);
            return;
        }
        // A marked target adds its own amount to the attacker's chance: 0.2 and 0.1 make 0.3.
        bool isCritical = RandomEx.Chance01(CriticalChance + (target.IsMarkedActive ? target.statContainer.GetStatAmount(StatModifier.Type.CriticalResistDecrease) : 0));
        // For example, 100 damage with a type multiplier of 1.5 and a critical factor of 2 gives
        // 300.
        var damage = blow.Damage * typeMultiplier * (isCritical ? CriticalDamage : 1);
        var (landed, _) = target.Receive(blow with { Damage = damage, IsCritical = isCritical, ElementalDamage = ElementalDamage });
        // A critical that doesn't land counts as a missed one.
        if (landed && isCritical) OnCriticalAttack.Raise(this);
        else OnCriticalMissed.Raise(this);
        if (!landed) { OnAttackMissed.Raise(this, target, blow.Type); return; }
        // Spent only now that the blow has landed.
        if (usesBonus) AutoAttackBonusMultiplier = 0;
        if (blow.Type == AttackType.Normal && RandomEx.Chance01(AutoAttackStunChance)) Stun(target);
        if (RandomEx.Chance01(ElementalChance) && target.CurrentState != State.Dead) ApplyElementalEffect(target);
        // Receive has already dealt the damage, so a dead target here means that the blow left it
        // dead.
        if (blow.Type == AttackType.Skill && target.CurrentState == State.Dead) OnKilledByOrbSkill.Raise(this, target);
        OnAttackHit.Raise(this, target, blow.Type);
    }

    void Stun(Character target)
    {
        // The stat works as a factor: 1 keeps the 3 seconds, 1.5 makes them 4.5.
        float duration = StunSeconds * (float)statContainer.GetStatAmount(StatModifier.Type.DebuffDurationIncrease);
        target.ApplyBuff(BuffType.Stun, new StatModifier(StatModifier.Type.Stun, 1), duration, attacker: this);
        // A factor of 1 means no extra damage. Otherwise a second hit follows after 0.3 seconds,
        // sent straight to ReceiveDamage, so it skips the rolls and events of Attack; AttackDamage
        // is read when it strikes.
        if (StunDamage != 1) Tweens.After(StunDamageDelay, () => target.ReceiveDamage(this, AttackType.Normal, AttackDamage * StunDamage));
    }

    double StunDamage => statContainer.GetStatAmount(StatModifier.Type.AutoAttackStunDamage);

    /// Sets the target alight, freezes or charges it.
    protected virtual void ApplyElementalEffect(Character target) { }
}
