/*
 * Damages and stuns the enemies in one blow, timed by a routine and not by the cast animation.
 * Activate starts ActivateDelay, which waits, strikes if the caster still lives, lets the backdrop
 * stand briefly and deactivates. Because Abort is empty, it does not cut the routine short when
 * the hero falls.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The bear strikes all enemies down.
public sealed partial class DamageAndStunAllEnemySkill : HeroUltimateSkill
{
    const float StrikeDelay = 2, BackdropTime = 0.4f, AllyBuffSeconds = 8, Beyond = 600;

    internal float damageMultiplier, stunDuration;
    ProjectileController projectileController = null!;
    /// One for each enemy.
    ParticleSystemEffect[] hitEffects = [];
    Backdrop backdrop = null!;

    protected override float PersonaEntranceFrame => 38;
    public override string[] GetValueString() => [SkillTexts.Number(damageMultiplier * 100), SkillTexts.Number(stunDuration)];

    protected override void Init()
    {
        base.Init();
        projectileController.Init();
    }

    public override void Activate()
    {
        base.Activate();
        Cast();
        StartRoutine(ActivateDelay());
    }

    /// The routine comes to its end by itself.
    public override void Abort() { }

    IEnumerator<Wait> ActivateDelay()
    {
        // Real seconds, so the slowed battle does not delay the blow.
        yield return Wait.RealSeconds(StrikeDelay);
        EndCast();
        // Only the hero's flag falls here; IsActive stays true until Deactivate, after the
        // backdrop.
        Caster.ToggleUltiActive(false);
        backdrop.Sweep();
        if (IsCasterAlive) Strike();
        yield return Wait.Seconds(BackdropTime);
        backdrop.Fade();
        Deactivate();
    }

    void Strike()
    {
        var place = GameViewManager.Instance.monsterPositions[0].missPosition.Position;
        projectileController.ShootProjectile(place + new Vector3(Beyond, 0, 0), (Character?)null, null, SkillParts.VolleyShot, otherHand: false);
        // The shot has no target, so damage, stun and bursts are dealt here directly, without
        // waiting for it to land.
        Projectile_OnHitManual(Caster.EnemyTargetProvider.GetAllTargets(false));
        // One Modifier feeds both buffs: 0.3 adds 0.3 to attack damage and to attack speed for 8
        // seconds.
        if (Modifier <= 0) return;
        foreach (var ally in Caster.AllyTargetProvider.GetAllTargets(false))
        {
            ally.ApplyBuff(BuffType.DamageBear, new StatModifier(Stat.AttackDamageIncrease, Modifier), AllyBuffSeconds);
            ally.ApplyBuff(BuffType.SpeedBear, new StatModifier(Stat.AttackSpeedIncrease, Modifier), AllyBuffSeconds);
            ShowMask(ally);
        }
    }

    void Projectile_OnHitManual(Character[] targets)
    {
        for (int i = 0; i < targets.Length; i++)
        {
            Caster.Strike(targets[i], OrbChain.MAX_POSSIBLE_CHAIN, damageMultiplier);
            targets[i].ApplyBuff(BuffType.Stun, new StatModifier(Stat.Stun, 1), stunDuration, attacker: Caster);
            hitEffects.PlayAt(i, targets[i].BodyPoint);
        }
        Caster.PlayHeavyHitSound();
    }
}
