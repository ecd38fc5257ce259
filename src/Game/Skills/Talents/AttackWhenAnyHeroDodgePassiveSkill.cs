/*
 * While active, listens for any hero's dodge and answers with a shot at the attacker. A portal
 * opens first, the shot leaves it 0.3 seconds later, and damage falls when the shot lands.
 * Readiness is tested at the dodge and again at the hit.
 */
namespace Trovanites.Game;

/// Whoever misses a hero is shot at from a portal.
public sealed partial class AttackWhenAnyHeroDodgePassiveSkill : HeroPassiveSkill
{
    const float BASE_DAMAGE_MULTIPLIER = 1, ShotDelay = 0.3f;
    internal float damageMultiplierPerLevel = 0.1f;
    ProjectileController projectileController = null!;
    /// They hide themselves.
    GameObject[] portalEffects = [];

    /// <summary>
    /// Begins at 1 + 0.1 = 1.1 times the damage.
    /// </summary>
    TalentValue Damage => TalentValue.Percent(BASE_DAMAGE_MULTIPLIER + damageMultiplierPerLevel, damageMultiplierPerLevel);
    protected override TalentValue[] Values => [Damage];

    protected override void Init() => projectileController.Init();

    public override bool ActivateEffect()
    {
        // Subscribing hangs on the base's true, so a call that it turns down adds no second
        // handler.
        if (!base.ActivateEffect()) return false;
        HeroesManager.Instance.OnAnyHeroDodged += HeroesManager_OnAnyHeroDodged;
        return true;
    }

    public override bool DeactivateEffect()
    {
        if (!base.DeactivateEffect()) return false;
        // `Living` may be null, and then there is nothing to unsubscribe from.
        HeroesManager.Living?.OnAnyHeroDodged -= HeroesManager_OnAnyHeroDodged;
        return true;
    }

    void HeroesManager_OnAnyHeroDodged(Character hero, Character attacker)
    {
        if (!IsReady) return;
        // With all three portals showing, the last one is used again.
        var portal = Array.Find(portalEffects, static p => !p.ActiveSelf) ?? portalEffects[^1];
        portal.SetActive(true);
        Tweens.AfterReal(ShotDelay, () => Shoot(portal.Transform.Position, attacker)).Id(this);
    }

    void Shoot(Vector3 from, Character attacker)
    {
        // The attacker may be gone after the delay; the shot then flies at an empty place, without
        // a callback.
        if (attacker.Exists()) projectileController.ShootProjectile(attacker.BodyPoint, attacker, Projectile_OnHit, SkillParts.VolleyShot, otherHand: true, from);
        else projectileController.ShootProjectile(Caster.EnemyTargetProvider.GetEmptyBodyPoint(), (Character?)null, null, SkillParts.VolleyShot, otherHand: true, from);
    }

    void Projectile_OnHit(Character[]? targets)
    {
        if (!IsReady) return;
        foreach (var target in targets ?? []) if (target.Exists()) Caster.Attack(target, Character.AttackType.Normal, Damage.At(Level), Element.Neutral);
    }
}
