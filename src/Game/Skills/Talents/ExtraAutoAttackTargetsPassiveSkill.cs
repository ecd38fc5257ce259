/*
 * Gives the hero's auto attack a chance to send extra projectiles at up to two enemies besides its
 * main target. The roll is made when the attack animation triggers, and the damage is dealt later,
 * when a projectile reports its hit.
 */
namespace Trovanites.Game;

/// Attacks may strike two more.
public sealed class ExtraAutoAttackTargetsPassiveSkill : HeroPassiveSkill
{
    const int NUMBER_OF_TARGETS = 2;
    const float AfterDeath = 0.2f;
    internal float baseChance = 0.05f, chancePerLevel = 0.05f;

    TalentValue Chance => TalentValue.Percent(baseChance + chancePerLevel, chancePerLevel);
    protected override TalentValue[] Values => [Chance];

    public override void InitPassiveSkill(HeroData.PassiveSkill? data)
    {
        base.InitPassiveSkill(data);
        Caster.OnAutoAttackAnimationTriggered += Caster_OnAutoAttackAnimationTriggered;
    }

    void Caster_OnAutoAttackAnimationTriggered(Hero caster, Character mainTarget)
    {
        if (!IsReady || !RandomEx.Chance01(Chance.At(Level))) return;
        int left = NUMBER_OF_TARGETS;
        // The main target fails the first test, so it does not use up one of the two places.
        foreach (var target in Caster.EnemyTargetProvider.GetAllTargets(false))
            if (target != mainTarget && left-- > 0) Caster.ProjectileController?.ShootProjectile(target.BodyPoint, target, Projectile_OnHit);
    }

    void Projectile_OnHit(Character[]? targets)
    {
        // The hero may have died while the projectile flew; its hit then counts for a fifth.
        float multiplier = Caster.CurrentState == Character.State.Alive ? 1 : AfterDeath;
        foreach (var target in targets ?? []) if (target.Exists()) Caster.Attack(target, Character.AttackType.Normal, multiplier, Element.Neutral);
    }
}
