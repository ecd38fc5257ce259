/*
 * Runs a monster's attacks from the countdown to the hit. A tick leads to the base countdown or to
 * the ultimate, and AutoAttack and UltimateAttack only aim and start animations. The blow itself
 * comes from AnimationState_Event, when the running animation reaches its shooting moment: a
 * projectile flies, and its hit calls Attack. A stun clears the animation track, and debuffs
 * colour the body.
 */
namespace Trovanites.Game;

partial class Monster
{
    const float AimTime = 0.1f, DarkenTime = 0.3f, DarkFor = 0.8f;
    /// The most they breathe on before they strike: a wave doesn't move as one.
    const float LongestBreath = 0.5f;

    /// <summary>
    /// Ticks since the last ultimate, from 0 up to ultimateAttackBaseCooldown.
    /// </summary>
    int ultimateAttackCount;
    /// <summary>
    /// Kept from AutoAttack until the animation's event, which doesn't say whom it is meant for.
    /// </summary>
    Character? autoAttackTarget;

    public override void AttackCountdownTick()
    {
        if (!hasUltimateAttack) { base.AttackCountdownTick(); return; }
        // With a cooldown of 3, three ticks go to the base countdown and the fourth is the
        // ultimate.
        if (ultimateAttackCount < ultimateAttackBaseCooldown)
        {
            base.AttackCountdownTick();
            ultimateAttackCount++;
            return;
        }
        UltimateAttack();
        // This tick skips the base countdown, so the timer is reset by hand. Timer and count start
        // anew even if UltimateAttack found nobody to strike.
        ResetAttackTimer();
        ultimateAttackCount = 0;
    }

    public override void AutoAttack(Character targetCharacter)
    {
        if (MonstersManager.Instance.ForceDisableAttack || attackAnimation == null) return;
        AimAt(targetCharacter.BodyPoint);
        autoAttackTarget = targetCharacter;
        var breath = skeleton.Set(0, idleAnimation, false);
        // Starts near the end of the idle animation, so that only the rest of it delays the
        // strike: of 2 seconds with a roll of 0.3 it starts at 1.7. A boss starts at the very end
        // and strikes without delay.
        breath.Time = idleAnimation.Duration - (IsBossLevel ? 0 : GameRandom.Range(0, LongestBreath));
        var strike = skeleton.Queue(0, attackAnimation, false);
        strike.EventsWhileFading = true;
        // Tied to the strike's start, as the breath before it has a different length each time.
        strike.OnStart += _ => PlayNormalAttackSound();
        skeleton.Queue(0, idleAnimation, true);
    }

    public void UltimateAttack()
    {
        // Without a target there is neither animation nor darkness.
        bool hasVictims = EnemyTargetProvider.GetAllTargets(false).Length > 0;
        if (MonstersManager.Instance.ForceDisableAttack || ultimateAttackAnimation == null || !hasVictims) return;
        AimAt(EnemyTargetProvider.GetCenterPosition());
        if (showUltimateBlackLayer)
        {
            GameViewManager.Instance.ShowMonsterUltimateLayer(DarkenTime);
            // Darkens until 0.3 seconds, holds until 0.8 and is clear again at 1.1.
            GameViewManager.Instance.HideMonsterUltimateLayer(DarkenTime).Delay(DarkFor);
        }
        PlayOnce(ultimateAttackAnimation);
        PlayUltimateAttackSound();
    }

    public void PlayNormalAttackSound() => AudioManager.Instance.PlayAudio(attackAudio);
    public void PlayUltimateAttackSound() => AudioManager.Instance.PlayAudio(ultimateAttackAudio);

    /// Its events still come when another animation cuts it short.
    void PlayOnce(RigAnimation animation)
    {
        skeleton.Set(0, animation, false).EventsWhileFading = true;
        skeleton.Queue(0, idleAnimation, true);
    }

    void AimAt(Vector3 point)
    {
        // A figure without this bone attacks without aiming. The earlier move is ended first, or
        // two would pull at the bone.
        if (targetBone == null) return;
        Tweens.Kill(targetBone);
        targetBone.MoveTo(skeleton.ToSkeleton(point), AimTime);
    }

    void AnimationState_Event(RigTrack track, RigEvent moment)
    {
        if (track.Animation == ultimateAttackAnimation && moment == shootEventData) ShootUltimate();
        // A target that is gone by now costs the normal attack its shot. The ultimate above
        // doesn't depend on this target.
        if (track.Animation != attackAnimation || !autoAttackTarget.Exists()) return;
        if (moment == shootEventData) projectileController.ShootProjectile(autoAttackTarget.BodyPoint, autoAttackTarget, AutoAttackProjectile_OnHit);
        else if (moment == chargeEventData) Charge(autoAttackTarget);
    }

    /// The wind-up of larger ones: the target glows, the weapon draws a trail.
    void Charge(Character target)
    {
        if (chargeEffectsOnHero == null || trailEffectOnWeapon == null) return;
        chargeEffectsOnHero.Transform.Position = target.BodyPoint;
        chargeEffectsOnHero.PlayEffect();
        trailEffectOnWeapon.PlayEffect();
    }

    /// Heroes' ultimates slow him down and lessons hold him up, so the blow has a sound of its own.
    void ShootUltimate()
    {
        // Not for mini-bosses, who end most stages: the battle doesn't grow dark for them either.
        if (showUltimateBlackLayer) AudioManager.Instance.PlaySound("SFX_GREAT_BLOW", AudioChannel.BATTLE_CENTER);
        // Asked again at the moment of the shot, since heroes may have fallen or returned since
        // the animation began.
        var heroes = EnemyTargetProvider.GetAllTargets(false);
        if (type == MonsterType.Jester) Slam(heroes);
        else if (ultimateAimCenter) ultimateProjectileController?.ShootProjectile(EnemyTargetProvider.GetCenterPosition(), heroes, AutoAttackProjectile_OnHit);
        else foreach (var hero in heroes) ultimateProjectileController?.ShootProjectile(hero.BodyPoint, hero, AutoAttackProjectile_OnHit);
    }

    /// <summary>
    /// Serves normal shots and ultimates alike. Heroes may vanish while the projectile flies, so
    /// each is checked on arrival.
    /// </summary>
    void AutoAttackProjectile_OnHit(Character[]? heroes)
    {
        if (heroes == null) return;
        foreach (var hero in heroes) if (hero.Exists()) Attack(hero, AttackType.Normal, 1, Element.Neutral);
    }

    protected override void StatContainer_OnStatsUpdated(StatModifier.Type type, StatModifier modifier)
    {
        base.StatContainer_OnStatsUpdated(type, modifier);
        // Runs for each changed stat, but acts only when a stun is in force on a living monster.
        // Emptying the track also drops the queued strike, so that he stands idle instead of
        // finishing it.
        if (type != StatModifier.Type.Stun || !IsStunned || CurrentState != State.Alive) return;
        skeleton.SetEmpty(0, 0);
        skeleton.Set(0, idleAnimation, true);
    }

    public override void ToggleDebuffEffects(StatModifier.Type statType, bool toggle)
    {
        base.ToggleDebuffEffects(statType, toggle);
        // When one debuff ends, the first in debuffEffects whose stat isn't 0 gives its colour, so
        // another still at work stays visible. With none left the body goes back to black.
        var visual = toggle ? GetDebuffVisualEffect(statType) : Array.Find(debuffEffects, v => statContainer.GetStatAmount(v.debuffType) != 0);
        BlackPointColorValue = visual?.characterBodyColor ?? Color.Black;
    }
}
