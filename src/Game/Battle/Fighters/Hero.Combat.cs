/*
 * Covers how a hero picks targets, strikes and takes hits. AutoAttack remembers its target and
 * starts an animation; the hit event in that animation shoots the projectile, and only the
 * projectile's arrival deals the damage. Targets come from EnemyTargetProvider through
 * SwitchTarget and are kept until they are gone. Receive and Self_OnShieldBroken answer blows with
 * a stun or a strike back. HeroesManager_OnGetAutoAttackTarget lets the hero draw a monster's
 * attack to himself.
 */
namespace Trovanites.Game;

partial class Hero
{
    const int MouseId = 3;
    const float ConditionSeconds = 5, ShieldStrikeDelay = 0.2f;

    Character? currentTarget, autoAttackTarget;

    /// The team burst holds all attacks with it.
    public bool ForceDisableAttack { get; set; }

    /// <summary>
    /// The three action states form one pattern, so the base test and ForceDisableAttack count for
    /// each of them.
    /// </summary>
    public override bool CanAttack =>
        base.CanAttack && !ForceDisableAttack && CurrentActionState is ActionState.Idle or ActionState.AttackAnimation or ActionState.Dead;

    /// Looks for a new one when the old one is gone.
    public Character? CurrentTarget => currentTarget?.CurrentState == State.Alive ? currentTarget : SwitchTarget(1);

    /// Leaves to others who is about to die.
    public Character? OrbSkillCurrentTarget(float damageMultiplier) =>
        currentTarget is { TargetDeath: false, CurrentState: State.Alive } ? currentTarget : SwitchTarget(damageMultiplier);

    Character? SwitchTarget(float damageMultiplier)
    {
        // Every switch replaces the old target, also with null, and raises the event even when the
        // same one comes back.
        currentTarget = EnemyTargetProvider.GetSingleTarget(false);
        // Tells the new target what this hero is about to do to it; OrbSkillCurrentTarget later
        // passes over those whose TargetDeath is set.
        currentTarget?.CalculateTargetingDeath(this, damageMultiplier);
        OnTargetSwitched.Raise(this, currentTarget);
        return currentTarget;
    }

    public override Character? GetAutoAttackTarget() => CurrentTarget;

    /// Without a target the attack stays ready.
    public override void AttackCountdownTick()
    {
        if (TriggerAutoAttack() != null) ResetAttackTimer();
    }

    public override void AutoAttack(Character targetCharacter) =>
        AutoAttack(targetCharacter, heroSettings.AutoAttackAnimations is { Length: > 0 } all ? RandomEx.Choice(all) : null);

    void AutoAttack(Character target, RigAnimation? animation)
    {
        // A hero without attack animations or a skeleton stops here, so no projectile follows.
        if (animation == null || heroSkeleton == null) return;
        autoAttackTarget = target;
        throwingHand?.bone = IsSecondAttack(animation) ? "hand2" : "hand";
        var (track, _) = PlayAnimationAndIdle(animation, true);
        // Replaces the speed set by PlayAnimationAndIdle, so that the swing keeps up with the
        // attack rate: a base cooldown of 2 seconds and a present one of 1 play it twice as fast.
        track!.TimeScale = DebugTools.animationTimeScale * (float)(heroSettings.BaseAttackCooldown / AttackCooldown);
        PlayNormalAttackSound();
    }

    /// <summary>
    /// False for fewer than two animations, as the pattern needs a second entry.
    /// </summary>
    bool IsSecondAttack(RigAnimation animation) => heroSettings.AutoAttackAnimations is [_, var second, ..] && second == animation;

    void AnimationState_Event(RigTrack track, RigEvent moment)
    {
        // The track is checked too, so that a hit event in another animation, such as a skill's,
        // shoots nothing here.
        if (moment != heroSettings.HitEventAsset || autoAttackTarget is not { } target || !heroSettings.AutoAttackAnimations.Contains(track.Animation)) return;
        // True for each hero but the one with id 3, for whom it depends on which of his attacks is
        // playing.
        bool otherHand = heroSettings.HeroId != MouseId || IsSecondAttack(track.Animation);
        // Aims at where the target stands now, not where it stood when the swing began.
        projectileController?.ShootProjectile(target.BodyPoint, target, AutoAttackProjectile_OnHit, 0, otherHand, alterProjectile: IsUltiActive ? 0 : -1);
        OnAutoAttackAnimationTriggered.Raise(this, target);
    }

    void AutoAttackProjectile_OnHit(Character[]? targets)
    {
        foreach (var target in targets ?? [])
        {
            // A target may be gone by the time the projectile lands.
            if (!target.Exists()) continue;
            Attack(target, AttackType.Normal, 1, Element.Neutral);
            PlayLightHitSound();
        }
    }

    /// Every hit carries the element of the mask.
    protected override void Attack(Character? target, Blow blow) => base.Attack(target, blow with { Element = maskData?.Element ?? blow.Element });

    /// <summary>
    /// Without a mask, or with an element not listed, nothing is added to the hit.
    /// </summary>
    protected override void ApplyElementalEffect(Character target)
    {
        switch (maskData?.Element)
        {
            case Element.Ice: target.ApplyBuff(BuffType.Frost, new StatModifier(StatModifier.Type.Frost, 1), ConditionSeconds, attacker: this); break;
            case Element.Electric:
                // Comes before the new Static buff, so it meets the target as earlier hits left
                // it.
                target.ApplyStatic(AttackDamage);
                target.ApplyBuff(BuffType.Static, new StatModifier(StatModifier.Type.Static, 1), ConditionSeconds, attacker: this);
                break;
            case Element.Fire:
                target.ApplyBuff(BuffType.Burn, new StatModifier(StatModifier.Type.Burn, 1), ConditionSeconds, attacker: this);
                // Gets the same five seconds as the Burn buff.
                target.ApplyBurn(this, ConditionSeconds);
                break;
        }
    }

    /// Nothing hurts him during his ultimate's animation.
    protected override (bool landed, bool redirected) Receive(Blow blow)
    {
        // The base class never sees such a blow, so none of its effects on the hero take place.
        if (CurrentActionState == ActionState.UltimateAnimation) return (false, blow.IsRedirected);
        var result = base.Receive(blow);
        // The shield is looked at after the blow, so one that is gone by then neither flashes nor
        // stuns.
        if (!result.landed || result.redirected || !HasShield) return result;
        FlashShield();
        if (RandomEx.Chance01(StunChanceWhenHitWithShield)) blow.Attacker?.ApplyBuff(BuffType.Stun, new StatModifier(StatModifier.Type.Stun, 1), SHIELDSTUN_DURATION);
        return result;
    }

    /// Some shields strike back when they break.
    void Self_OnShieldBroken(Character self, Character attacker)
    {
        if (ShieldDamage <= 0) return;
        ShieldBrokenEffect();
        Tweens.AfterReal(ShieldStrikeDelay, () =>
        {
            // The stat is read again when the strike falls, 0.2 real seconds later, so a change in
            // between counts.
            Attack(attacker, AttackType.Skill, (float)ShieldDamage, Element.Neutral);
            if (attacker.Exists()) EffectManager.Living?.CreateShieldBrokeDmgEffect(attacker.BodyPoint)?.PlayEffect();
        }).Id(this);
    }

    double ShieldDamage => GetLocalAndGlobalStatAmount(StatModifier.Type.DealDamageWhenShieldBroken);

    /// A monster looks for a hero: this one may step forward.
    Character? HeroesManager_OnGetAutoAttackTarget()
    {
        // Null leaves the choice to others. The chance is rolled only while he is alive, and
        // OnTaunted is raised only when the roll succeeds.
        if (CurrentState != State.Alive || !RandomEx.Chance01(GetLocalAndGlobalStatAmount(StatModifier.Type.TauntChanceIncrease))) return null;
        OnTaunted.Raise();
        return this;
    }
}
