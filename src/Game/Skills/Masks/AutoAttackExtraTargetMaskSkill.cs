/*
 * Listens to the hero's attack animation and sends an extra projectile at a target other than the
 * one attacked. When it lands, Projectile_OnHit strikes with a neutral normal attack scaled by
 * baseAmount, half by default.
 */
namespace Trovanites.Game;

/// Each attack sends a golden arrow at one more monster.
public sealed class AutoAttackExtraTargetMaskSkill : LegendaryMaskHeroSkill
{
    internal float baseAmount = 0.5f;
    ProjectileController projectileController = null!;

    protected override string Picture => "icons/marked";

    internal override void Build() => projectileController = Caster.AddShooter("hand2", Thrown(1.2f, "mask-trail"));
    /// <summary>
    /// Uses the controller that Build makes, so Build has to run first.
    /// </summary>
    protected override void Init() => projectileController.Init();

    protected override void Listen() => Caster.OnAutoAttackAnimationTriggered += Caster_OnAutoAttackAnimationTriggered;
    protected override void StopListening() => Caster.OnAutoAttackAnimationTriggered -= Caster_OnAutoAttackAnimationTriggered;

    void Caster_OnAutoAttackAnimationTriggered(Hero caster, Character target)
    {
        if (!IsActive || caster.CurrentState != Character.State.Alive || caster.EnemyTargetProvider.GetAllTargets(false).Length < 2) return;
        var second = caster.EnemyTargetProvider.GetSingleTargetExcluding(target, false);
        // The search may still find nobody. The arrow then flies to an empty point and gets no hit
        // callback, so it deals no damage.
        projectileController.ShootProjectile(second?.BodyPoint ?? caster.EnemyTargetProvider.GetEmptyBodyPoint(), second, second == null ? null : Projectile_OnHit, SkillParts.VolleyShot);
        ShowOn(caster);
    }

    void Projectile_OnHit(Character[]? targets)
    {
        // The hero may have fallen while the arrow was in the air.
        if (Caster.CurrentState != Character.State.Alive) return;
        foreach (var target in targets ?? []) if (target.Exists()) Caster.Attack(target, Character.AttackType.Normal, baseAmount, Element.Neutral);
    }
}
