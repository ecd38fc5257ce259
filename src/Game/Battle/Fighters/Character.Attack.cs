namespace Trovanites.Game;

partial class Character
{
    const double BlindMissChance = 0.5;
    const float StunSeconds = 3, StunDamageDelay = 0.3f;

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
        if (attacker.AttackDamage * damageMultiplier >= CurrentHealth) TargetDeath = true;
    }

    public virtual void Attack(Character? target, AttackType attackType, float damageMultiplier, Element element)
    {
        if (target == null) { OnAttackMissed.Raise(this, null, attackType); return; }
        double typeMultiplier = GetDamageMultiplierByAttackType(attackType);
        bool usesBonus = attackType == AttackType.Normal && AutoAttackBonusMultiplier > 0;
        if (usesBonus) typeMultiplier *= AutoAttackBonusMultiplier;
        if (IsBlindActive && RandomEx.Chance01(BlindMissChance))
        {
            OnCriticalMissed.Raise(this);
            OnAttackMissed.Raise(this, target, attackType);
            return;
        }
        bool isCritical = RandomEx.Chance01(CriticalChance + (target.IsMarkedActive ? target.statContainer.GetStatAmount(StatModifier.Type.CriticalResistDecrease) : 0));
        var damage = AttackDamage * damageMultiplier * typeMultiplier * (isCritical ? CriticalDamage : 1);
        var (landed, _) = target.ReceiveDamage(this, attackType, damage, isCritical, element: element, elementDamageMultiplier: element == Element.Neutral ? 0 : ElementalDamage);
        if (landed && isCritical) OnCriticalAttack.Raise(this);
        else OnCriticalMissed.Raise(this);
        if (!landed) { OnAttackMissed.Raise(this, target, attackType); return; }
        if (usesBonus) AutoAttackBonusMultiplier = 0;
        if (attackType == AttackType.Normal && RandomEx.Chance01(AutoAttackStunChance)) Stun(target);
        if (RandomEx.Chance01(ElementalChance) && target.CurrentState != State.Dead) ApplyElementalEffect(target);
        if (attackType == AttackType.Skill && target.CurrentState == State.Dead) OnKilledByOrbSkill.Raise(this, target);
        OnAttackHit.Raise(this, target, attackType);
    }

    void Stun(Character target)
    {
        float duration = StunSeconds * (float)statContainer.GetStatAmount(StatModifier.Type.DebuffDurationIncrease);
        target.ApplyBuff(BuffType.Stun, new StatModifier(StatModifier.Type.Stun, 1), duration, attacker: this);
        if (StunDamage != 1) Tweens.After(StunDamageDelay, () => target.ReceiveDamage(this, AttackType.Normal, AttackDamage * StunDamage));
    }

    double StunDamage => statContainer.GetStatAmount(StatModifier.Type.AutoAttackStunDamage);

    /// Sets the target alight, freezes or charges it.
    protected virtual void ApplyElementalEffect(Character target) { }
}
