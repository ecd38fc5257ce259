/*
 * Shoots one target with short chains; chains of 3 or more go for all enemies and leave them
 * crippled and, if the row says so, blind. Chains of 3 and 4 shoot at all places, while a chain of
 * 5 sends one shot through and deals the damage directly. The debuffs are applied in Strike and
 * not in the hit callback. Begin turns the hero's aim for long chains and Rest resets it.
 */
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game;

/// The eagle: one target, or all of them, whom then everything hurts more.
public sealed partial class DebuffDamageAttackSkill : HeroOrbSkill<DebuffDamageAttackSkill.DebuffDamageAttackSkillData>
{
    public sealed class DebuffDamageAttackSkillData : Row
    {
        public float damageDebuffMultiplier, debuffDuration;
        public bool blind;
    }

    const float Before = 1600, Beyond = 600;

    RigAnimation? animationReference2, animationReference4;
    /// One for each enemy.
    ParticleSystemEffect[] hitEffects = [];
    TransformScaleSubEffect shootWaveEffect = null!;

    protected override string[] Texts(DebuffDamageAttackSkillData row) =>
        [SkillTexts.Percent(row.damageMultiplier), SkillTexts.Percent(row.damageDebuffMultiplier), SkillTexts.Number(row.debuffDuration)];

    /// <summary>
    /// 2 and 4 have animations of their own; the base would give them those of 1 and 3.
    /// </summary>
    protected override RigAnimation? GetAnimationReferenceAsset(int orbChainLength) => orbChainLength switch
    {
        4 => animationReference4,
        2 => animationReference2,
        _ => base.GetAnimationReferenceAsset(orbChainLength),
    };

    protected override void Begin(SkillActivation cast)
    {
        if (cast.skillData != null) Caster.BoneAimTarget = GameViewManager.Instance.bossMonsterPosition.missPosition.Position;
        if (cast.Length != 2) return;
        shootWaveEffect.InitReverse();
        shootWaveEffect.PlayReverse();
    }

    protected override void Strike(SkillActivation cast)
    {
        if (cast.skillData is not { } row) { Shoot(cast, PickTarget(cast), false); return; }
        // ShootThrough attacks before the debuffs below, so its own damage comes ahead of this
        // cast's cripple.
        if (cast.Length >= 5) ShootThrough(cast);
        else projectileController.ShootAtAllPlaces(cast.Projectile_OnHit, cast.Length, true);
        // The stat multiplies here: 4 seconds with a stat of 1.5 last 6, and a stat of 0 leaves
        // nothing.
        float duration = row.debuffDuration * (float)GetStat(Stat.DebuffDurationIncrease);
        foreach (var place in GameViewManager.Instance.GetAllMonstersPosition())
        {
            // Skips empty places as well as monsters that are no longer alive.
            if (place.AssignedCharacter is not { CurrentState: Character.State.Alive } monster) continue;
            monster.ApplyBuff(BuffType.Cripple, new StatModifier(Stat.ExtraDamageAmplify, row.damageDebuffMultiplier), duration, attacker: Caster);
            if (row.blind) monster.ApplyBuff(BuffType.Blind, new StatModifier(Stat.Blind, 1), duration, attacker: Caster);
        }
    }

    void ShootThrough(SkillActivation cast)
    {
        var place = GameViewManager.Instance.monsterPositions[0].missPosition.Position;
        // Flies from 1600 before the first place to 600 beyond it, 2200 in all.
        ShootAt(cast, place + new Vector3(Beyond, 0, 0), true, place - new Vector3(Before, 0, 0));
        var enemies = Caster.EnemyTargetProvider.GetAllTargets(false);
        for (int i = 0; i < enemies.Length; i++)
        {
            Attack(cast, enemies[i]);
            hitEffects.PlayAt(i, enemies[i].BodyPoint);
        }
        PlayHitSound(cast);
    }

    protected override void Rest() => Caster.BoneAimTarget = Vector3.Zero;
}
