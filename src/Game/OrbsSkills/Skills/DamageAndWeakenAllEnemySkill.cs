/*
 * The bear's skill in two forms, chosen by whether the cast carries skill data. Without data,
 * Strike shoots at one living target, and Projectile_OnHit raises spikes where it lands. With
 * data, Strike sends a shot past the enemies, attacks each of them in a loop and then weakens the
 * survivors. Begin sets the caster's aim for the second form, and End clears it for both.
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

    const float Beyond = 600;
    const int ManySpikes = 3;

    /// For chains of 3 and 4, and of 5; one for each enemy.
    ParticleSystemEffect[][] hitEffects = [];
    /// <summary>
    /// Reused effects; an inactive one counts as free.
    /// </summary>
    BearSpikeEffect[] spikeEffects = [];
    Backdrop backdrop = null!;

    protected override string[] Texts(DamageAndWeakenAllEnemySkillData row) =>
        [SkillTexts.Percent(row.damageMultiplier), SkillTexts.Percent(row.weakenMultiplier), SkillTexts.Number(row.weakenDuration)];

    protected override void Begin(SkillActivation cast)
    {
        if (cast.skillData != null) Caster.BoneAimTarget = GameViewManager.Instance.bossMonsterPosition.missPosition.Position;
        // Only the longest chains, of 5, get the backdrop.
        if (cast.Length >= 5) backdrop.Play(0.8f, 1.2f);
    }

    protected override void Strike(SkillActivation cast)
    {
        if (cast.skillData is not { } row)
        {
            if (PickTarget(cast) is { CurrentState: Character.State.Alive } target) projectileController.ShootProjectile(target.Transform.Position, target, cast.Projectile_OnHit, cast.Length, false);
            else Miss(cast, false);
            return;
        }
        // Aimed 600 beyond the first monster's miss position, so the shot flies past; the loop
        // below deals with the enemies.
        ShootAt(cast, GameViewManager.Instance.monsterPositions[0].missPosition.Position + new Vector3(Beyond, 0, 0), false);
        var enemies = Caster.EnemyTargetProvider.GetAllTargets(false);
        for (int i = 0; i < enemies.Length; i++)
        {
            // Chains of 4 alone raise spikes here, three for each enemy.
            if (cast.Length == 4) RaiseSpikes(enemies[i], ManySpikes);
            Attack(cast, enemies[i]);
            // The enemy's index picks its own effect within the set, so the effects don't share
            // one place.
            hitEffects[cast.Length >= 5 ? 1 : 0].PlayAt(i, enemies[i].Transform.Position);
        }
        PlayHitSound(cast);
        // A row with a multiplier of 0 means no weakening.
        if (row.weakenMultiplier <= 0) return;
        // A second pass over the same array, after all the attacks, with a fresh check of who is
        // still alive.
        foreach (var enemy in enemies)
            if (enemy.CurrentState == Character.State.Alive) enemy.ApplyBuff(BuffType.Weaken, new StatModifier(Stat.AttackDamageReduction, row.weakenMultiplier), row.weakenDuration, false, Caster);
    }

    protected override void Projectile_OnHit(SkillActivation cast, Character[]? targets)
    {
        // Null targets count as none. A chain of 2 raises 3 spikes.
        foreach (var target in targets ?? []) if (target.Exists()) RaiseSpikes(target, cast.Length + 1);
        base.Projectile_OnHit(cast, targets);
    }

    void RaiseSpikes(Character enemy, int count)
    {
        // When all the effects are busy the spikes are left out; they are only for show and the
        // hit goes on.
        if (Array.Find(spikeEffects, static e => !e.GameObject.ActiveSelf) is not { } spikes) return;
        spikes.Init();
        spikes.Transform.Position = enemy.Transform.Position;
        spikes.Play(count);
    }

    protected override void End(SkillActivation cast)
    {
        Caster.BoneAimTarget = Vector3.Zero;
        base.End(cast);
    }
}
