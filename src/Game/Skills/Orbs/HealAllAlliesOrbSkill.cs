/*
 * Damages enemies and, from chains of 3, heals the team whenever a hit lands. Strike chooses the
 * shot, but the healing waits for the callback: Projectile_OnHit for chains of 3 and 4, StrikeAll
 * for 5. Both end in HealAll, which differs only in the effects it is given.
 */
namespace Trovanites.Game;

/// The hen: one target, or all of them; each hit then heals the team.
public sealed partial class HealAllAlliesOrbSkill : HeroOrbSkill<HealAllAlliesOrbSkill.HealAllAlliesOrbSkillData>
{
    public sealed class HealAllAlliesOrbSkillData : Row
    {
        public float healPercentage;
        public bool overHealToShield;
    }

    /// <summary>
    /// The egg of a chain of 5 starts up here and not at the hand.
    /// </summary>
    static readonly Vector3 SHOOT_ORIGIN = new(0, 1500, 0);
    const float BeforeFighter = -10;

    /// One for each ally.
    ParticleSystemEffect[] orb4HealEffects = [], orb5HealEffects = [];
    /// One for each enemy.
    ParticleSystemEffect[] hitEffects = [];
    ParticleSystemEffect hitAreaEffect = null!;

    protected override string[] Texts(HealAllAlliesOrbSkillData row) => [SkillTexts.Percent(row.damageMultiplier), SkillTexts.Percent(row.healPercentage)];

    protected override void Strike(SkillActivation cast)
    {
        // Chains of 3 and 4 shoot at all places; a chain of 5 drops one egg on the middle without
        // a target, so its callback ignores the targets and strikes everyone.
        if (cast.skillData == null) Shoot(cast, PickTarget(cast), true);
        else if (cast.Length < 5) projectileController.ShootAtAllPlaces(cast.Projectile_OnHit, cast.Length, false);
        else projectileController.ShootProjectile(GameViewManager.Instance.monsterCenterPosition.Position, (Character?)null, _ => StrikeAll(cast), cast.Length, otherHand: true, SHOOT_ORIGIN);
    }

    protected override void Projectile_OnHit(SkillActivation cast, Character[]? targets)
    {
        base.Projectile_OnHit(cast, targets);
        // Runs for each callback, so several hits heal several times. Chains of 3 use the heal's
        // own effect, chains of 4 the marks instead.
        if (cast.skillData != null) HealAll(cast.skillData, cast.Length == 3, cast.Length == 4 ? orb4HealEffects : []);
    }

    void StrikeAll(SkillActivation cast)
    {
        var enemies = Caster.EnemyTargetProvider.GetAllTargets(false);
        for (int i = 0; i < enemies.Length; i++)
        {
            Attack(cast, enemies[i]);
            hitEffects.PlayAt(i, enemies[i].BodyPoint);
        }
        hitAreaEffect.Transform.Position = GameViewManager.Instance.monsterCenterPosition.Position;
        hitAreaEffect.PlayEffect();
        // Only chains of 5 get here, so the row is not null.
        HealAll(cast.skillData!, false, orb5HealEffects);
    }

    void HealAll(HealAllAlliesOrbSkillData row, bool playEffect, ParticleSystemEffect[] marks)
    {
        var allies = Caster.AllyTargetProvider.GetAllTargets(false);
        for (int i = 0; i < allies.Length; i++)
        {
            allies[i].ReceiveHeal(Caster, row.healPercentage, row.overHealToShield, playEffect, true);
            // For chains of 3 the list is empty, so PlayAt gets indices that have no effect.
            marks.PlayAt(i, allies[i].Transform.Position + new Vector3(0, 0, BeforeFighter));
        }
    }
}
