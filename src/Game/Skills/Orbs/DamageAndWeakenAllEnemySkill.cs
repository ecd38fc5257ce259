/*
 * Throws at one target with short chains, while chains of 3 or more hit all enemies at once and
 * weaken the survivors. For the long ones Strike deals the damage itself, next to a shot that
 * flies past the enemies. Spikes come from a shared pool, on hits, under enemies and, for chains
 * of 5, along the way to them. Begin turns the hero's aim and Rest gives it back.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The bear: one target, or all of them, who then strike less hard.
public sealed partial class DamageAndWeakenAllEnemySkill : HeroOrbSkill<DamageAndWeakenAllEnemySkill.DamageAndWeakenAllEnemySkillData>
{
    public sealed class DamageAndWeakenAllEnemySkillData : Row
    {
        public float weakenMultiplier, weakenDuration;
    }

    const float Beyond = 600, SpikeStep = 0.05f;
    const int ManySpikes = 3, SpikesOnTheWay = 4;

    /// For chains of 3 and 4, and of 5; one for each enemy.
    ParticleSystemEffect[][] hitEffects = [];
    BearSpikeEffect[] spikeEffects = [];
    Backdrop backdrop = null!;

    protected override string[] Texts(DamageAndWeakenAllEnemySkillData row) =>
        [SkillTexts.Percent(row.damageMultiplier), SkillTexts.Percent(row.weakenMultiplier), SkillTexts.Number(row.weakenDuration)];

    protected override void Begin(SkillActivation cast)
    {
        if (cast.skillData != null) Caster.BoneAimTarget = GameViewManager.Instance.bossMonsterPosition.missPosition.Position;
        if (cast.Length >= 5) backdrop.Play(0.8f, 1.2f);
    }

    protected override void Strike(SkillActivation cast)
    {
        if (cast.skillData is not { } row)
        {
            if (PickTarget(cast) is { CurrentState: Character.State.Alive } target)
                projectileController.ShootProjectile(target.Transform.Position, target, cast.Projectile_OnHit, cast.Length, otherHand: false);
            else Miss(cast, false);
            return;
        }
        // Aimed 600 beyond the first monster place; the damage comes from the loop below.
        ShootAt(cast, GameViewManager.Instance.monsterPositions[0].missPosition.Position + new Vector3(Beyond, 0, 0), false);
        var enemies = Caster.EnemyTargetProvider.GetAllTargets(false);
        for (int i = 0; i < enemies.Length; i++)
        {
            // Chains of 3 raise no spikes under the enemies.
            if (cast.Length >= 4) RaiseSpikes(enemies[i].Transform.Position, ManySpikes);
            Attack(cast, enemies[i]);
            hitEffects[cast.Length >= 5 ? 1 : 0].PlayAt(i, enemies[i].Transform.Position);
        }
        if (cast.Length >= 5) SplitGround();
        PlayHitSound(cast);
        // A row without weakening ends here, before a buff of 0 is applied.
        if (row.weakenMultiplier <= 0) return;
        // Comes after the attacks, which may have killed some, so the state is checked again.
        foreach (var enemy in enemies)
            if (enemy.CurrentState == Character.State.Alive)
                enemy.ApplyBuff(BuffType.Weaken, new StatModifier(Stat.AttackDamageReduction, row.weakenMultiplier), row.weakenDuration, attacker: Caster);
    }

    protected override void Projectile_OnHit(SkillActivation cast, Character[]? targets)
    {
        // A chain of 1 asks for 2 spikes and a chain of 2 for 3.
        foreach (var target in targets ?? []) if (target.Exists()) RaiseSpikes(target.Transform.Position, cast.Length + 1);
        base.Projectile_OnHit(cast, targets);
    }

    /// Spikes run from him to his enemies.
    void SplitGround()
    {
        Vector3 from = Caster.Transform.Position, to = GameViewManager.Instance.monsterCenterPosition.Position;
        for (int i = 1; i <= SpikesOnTheWay; i++)
        {
            // Four places at 0.2, 0.4, 0.6 and 0.8 of the way, leaving out both ends. The 1f keeps
            // the division from being done in whole numbers, which would give 0 each time.
            var place = Vector3.Lerp(from, to, i / (SpikesOnTheWay + 1f));
            // Starts at 0, 0.05, 0.1 and 0.15 seconds; place is declared inside the loop, so each
            // call keeps its own.
            Tweens.AfterReal(SpikeStep * (i - 1), () => RaiseSpikes(place, ManySpikes)).Id(this);
        }
    }

    void RaiseSpikes(Vector3 place, int count)
    {
        // If all groups are in use, this one is simply left out.
        if (Array.Find(spikeEffects, static e => !e.GameObject.ActiveSelf) is not { } spikes) return;
        spikes.Init();
        spikes.Transform.Position = place;
        spikes.Play(count);
    }

    protected override void Rest() => Caster.BoneAimTarget = Vector3.Zero;
}
