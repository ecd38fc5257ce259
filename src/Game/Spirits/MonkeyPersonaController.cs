/*
 * Flinches when his hero is hit, and on leaving fires a volley with the damage from
 * SetFinalDamage. PlayDisappearAnimation sets owesCounter and ShootBack clears it: at the
 * animation's "shoot" event, at once without an animation, or when a team burst cuts in. Activate
 * resets the damage to zero, so SetFinalDamage has to come after it.
 */
namespace Trovanites.Game;

/// Stays with his hero, flinches with him, and pays the monsters back when he leaves.
public sealed partial class MonkeyPersonaController : PersonaController
{
    const float StaggerPause = 0.5f;

    internal ProjectileController projectileController = null!;
    float totalDmg;
    /// <summary>
    /// Minus infinity lets the very first hit pass the pause. Hits at 10.0, 10.3 and 10.6 s make
    /// him flinch at the first and the third.
    /// </summary>
    double staggerTime = double.NegativeInfinity;
    /// He leaves and hasn't struck back yet.
    bool owesCounter;

    protected override bool IsSeen => owesCounter || base.IsSeen;

    protected override void OnCreated() => projectileController.Init();
    protected override void OnStart() => Hero.OnDamageReceived += Hero_OnDamageReceived;

    public void SetFinalDamage(float dmg) => totalDmg = dmg;

    public override void Activate()
    {
        totalDmg = 0;
        base.Activate();
    }

    void Hero_OnDamageReceived(Character hero, Character attacker, BigFloat damage)
    {
        if (!IsActive || IsBursting || Clock.Real - staggerTime < StaggerPause || Animation("hit") is not { } flinch) return;
        staggerTime = Clock.Real;
        // Track 1 lies over the running animation and is cleared at its end, so that the one below
        // shows again.
        skeletonAnimation!.Set(1, flinch, false).OnComplete += _ => skeletonAnimation.Clear(1);
    }

    public override void PlayDisappearAnimation()
    {
        // Set before anything plays: without an animation ShootBack runs at once and has to find
        // the debt to clear it.
        owesCounter = true;
        var leaving = Leave("disappear");
        if (leaving == null) ShootBack();
        else leaving.OnEvent += Leaving_OnEvent;
    }

    void Leaving_OnEvent(RigTrack track, RigEvent moment)
    {
        if (moment.Name == "shoot") ShootBack();
    }

    void ShootBack()
    {
        owesCounter = false;
        projectileController.ShootAtAllPlaces(Projectile_OnHit, SkillParts.VolleyShot, false);
    }

    void Projectile_OnHit(Character[]? targets)
    {
        // The damage is read on impact, not at the shot. Targets may be null or gone by then; the
        // sound plays all the same.
        foreach (var target in targets ?? []) if (target.Exists()) Hero.Attack(target, Character.AttackType.Ulti, totalDmg, Element.Neutral);
        Hero.PlayHeavyHitSound();
    }

    public override void ActivateSpecial()
    {
        // A flinch still running would lie over the burst's animations.
        skeletonAnimation?.Clear(1);
        // A team burst calls him back before he is gone.
        if (owesCounter) ShootBack();
        base.ActivateSpecial();
    }

    /// <summary>
    /// Hides him directly, without the base class's delay of 0.5 s.
    /// </summary>
    protected override void LeaveBurst() => Hide(null);
}
