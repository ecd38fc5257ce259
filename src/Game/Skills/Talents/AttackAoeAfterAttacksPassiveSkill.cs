/*
 * Counts the hero's automatic attacks and, when enough have come, plays his second attack
 * animation. The animation's event fires a volley at all places, and each shot deals its damage
 * only on arrival.
 */
namespace Trovanites.Game;

/// Every so many attacks the hero shoots at all monsters.
public sealed partial class AttackAoeAfterAttacksPassiveSkill : HeroPassiveSkill
{
    const float DamageMultiplier = 1.2f;
    internal int baseAttackCount = 15, attackCountPerLevel = 1;
    ProjectileController projectileController = null!;
    int attackCount;

    /// <summary>
    /// Begins at 15 - 1 = 14; the step is negative, so higher levels need fewer attacks.
    /// </summary>
    TalentValue AttackCount => TalentValue.Number(baseAttackCount - attackCountPerLevel, -attackCountPerLevel);
    protected override TalentValue[] Values => [AttackCount];

    protected override void Init() => projectileController.Init();

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnAutoAttackTriggered += Caster_OnAutoAttackTriggered;
    }

    void Caster_OnAutoAttackTriggered(Character caster, Character target)
    {
        // Attacks made while the skill isn't ready aren't counted, because `IsReady` is tested
        // before the increment.
        if (!IsReady || ++attackCount < (int)AttackCount.At(Level)) return;
        attackCount = 0;
        if (Caster.HeroSettings.AutoAttackAnimations is [_, var second, ..]) Caster.PlayAnimationAndIdle(second, false).action?.OnEvent += ShootAtAll;
    }

    void ShootAtAll(RigTrack track, RigEvent moment)
    {
        // Asked again, as the hero's state may have changed since the animation began.
        if (IsReady) projectileController.ShootAtAllPlaces(Projectile_OnHit, SkillParts.VolleyShot, true);
    }

    void Projectile_OnHit(Character[]? targets)
    {
        if (!IsReady) return;
        foreach (var target in targets ?? []) if (target.Exists()) Caster.Attack(target, Character.AttackType.Normal, DamageMultiplier, Element.Neutral);
    }
}
