/*
 * Plays one shot from its start to its hit and then makes itself free for the next. PlayEffect
 * resets and aims the object, then hits at once or hands over to Fly, GrowBeam or ShrinkBeam. Each
 * way leads to OnProjectileHit, which stops effects and, at once or after a delay, calls
 * TriggerHitCallback to raise the caller's callback and the trigger event. A flight ends
 * RestsAfterHit seconds after that, a beam when its sequence is over; End then clears the data and
 * switches the object off.
 */
namespace Trovanites.Game;

/// A shot: a thing that flies to its target, or a beam that is there at once.
public sealed partial class ProjectileEffect : VisualEffect<ProjectileEffect.Data>
{
    /// `chainLength` and `alterIndex` name the template; -1 for none.
    public struct Data
    {
        public Vector3 originPosition, targetPosition;
        public Character[]? targetCharacters;
        public Action<Character[]?>? onHitCallback;
        public int chainLength, alterIndex;
    }

    /// <summary>
    /// In seconds, and as a factor on speed: at speed 5 a beam grows in 1 / 5 = 0.2 seconds and
    /// draws back in 1 / (0.4 * 5) = 0.5.
    /// </summary>
    const float RestsAfterHit = 2, BeamRetreat = 0.4f;

    /// Units a second, for beams of their own length; below 1 the shot hits at once.
    public float speed = 1000;
    public bool lookAtTarget = true, flipLookAt;
    public Vector3 eulerAngleOffset;
    /// Seconds between the arrival and the hit, and the end of the picture.
    public float hitCallbackDelay, hitFadeDelay;
    public SubEffect[] subEffects = [], subEffectsToScale = [], subEffectsActivateOnShoot = [], hitEffects = [];
    public ParticleLengthScale[] subEffectsToScaleLength = [];
    public bool scaleWhenShoot, randomHitEffect;
    /// A beam in place of a flight. It draws back to its end, or with `reverseScaleToTarget` grows from its origin.
    public bool scaleToTarget, reverseScaleToTarget;
    public SpriteRenderer? scaleToTargetSprite;
    public SpriteRenderer[] scaleToTargetSpriteChild = [];
    public float scaleToTargetDelay;
    /// Above 1 it flies on beyond its target.
    public float relativeDistanceMultiplier = 1;
    public Transform projectileTransform = null!;
    public Transform? reverseScaleTransform;

    /// For whoever builds a shot.
    public void GetAllSubEffects()
    {
        // Replaces subEffects alone; the other lists stay as they were set.
        var found = new List<SubEffect>();
        GameObject.GetInChildren(found);
        subEffects = [.. found];
    }

    public override void PlayEffect(Data data, Action<VisualEffect<Data>>? onCompleteHandler, Action<VisualEffect<Data>>? onTriggerHandler)
    {
        base.PlayEffect(data, onCompleteHandler, onTriggerHandler);
        foreach (var e in subEffects) e.Init();
        // A used beam was left at an X scale of 0 by ShrinkBeam and would otherwise stay
        // invisible.
        projectileTransform.LocalScale = Vector3.One;
        // Placed before it is turned, since the direction to the target depends on where it
        // stands.
        projectileTransform.Position = data.originPosition;
        if (lookAtTarget)
        {
            projectileTransform.LookAtX2D(data.targetPosition, flipLookAt);
            projectileTransform.Euler += eulerAngleOffset;
        }
        GameObject.SetActive(true);
        foreach (var e in subEffects) e.Play();
        foreach (var e in subEffectsToScaleLength) e.UpdateLengthScale(data.originPosition, data.targetPosition);
        // No tween is made here, and this also keeps the divisions by speed below away from zero.
        if (speed < 1)
        {
            OnProjectileHit();
            if (scaleWhenShoot) foreach (var e in subEffectsToScale) e.PlayScaleStart();
            return;
        }
        var way = data.targetPosition - projectileTransform.Position;
        // Depth is left out, as the shift in Z must not lengthen the flight.
        float distance = new Vector2(way.X, way.Y).Length();
        if (!scaleToTarget) Fly(data.targetPosition, distance);
        else if (reverseScaleToTarget) GrowBeam(distance);
        else ShrinkBeam(data.targetPosition, distance);
    }

    void Fly(Vector3 target, float distance)
    {
        // 500 units at speed 1000 and a time scale of 1 take 0.5 seconds.
        float duration = distance / (speed * DebugTools.animationTimeScale);
        var flight = Tweens.Sequence().Id(this);
        if (relativeDistanceMultiplier == 1)
        {
            flight.Append(projectileTransform.MoveXTo(target.X, duration).Ease(Ease.Linear))
                .Join(projectileTransform.MoveYTo(target.Y, duration).Ease(Ease.Linear)).OnComplete(OnProjectileHit);
        }
        else
        {
            // With a factor of 1.5 and a duration of 0.4, it flies 0.6 seconds to a point half as
            // far again, and the hit comes at 0.4, as it passes the target.
            var end = projectileTransform.Position + (target - projectileTransform.Position) * relativeDistanceMultiplier;
            float whole = duration * relativeDistanceMultiplier;
            flight.Append(projectileTransform.MoveXTo(end.X, whole).Ease(Ease.Linear)).Join(projectileTransform.MoveYTo(end.Y, whole).Ease(Ease.Linear)).CallAt(duration, OnProjectileHit);
        }
        // Depth has a tween of its own and reaches the target's Z halfway through the time.
        flight.Insert(0, projectileTransform.MoveZTo(target.Z, duration / 2).Ease(Ease.Linear));
        foreach (var e in subEffectsActivateOnShoot)
        {
            e.Init();
            e.Play();
        }
        if (scaleWhenShoot) foreach (var e in subEffectsToScale) e.PlayScaleStart(duration);
    }

    void GrowBeam(float distance)
    {
        // This kind of beam needs both reverseScaleTransform and scaleToTargetSprite.
        var beam = reverseScaleTransform!;
        beam.LocalScale = new(0, 1, 0);
        scaleToTargetSprite!.Size = new(scaleToTargetSprite.Size.X, distance);
        // The hit comes once the beam has its full width; only then does it draw back.
        Tweens.Sequence().Id(this).Interval(scaleToTargetDelay).Append(beam.ScaleXTo(1, 1 / speed)).Call(OnProjectileHit)
            .Append(beam.ScaleXTo(0, 1 / (BeamRetreat * speed))).OnComplete(End);
    }

    void ShrinkBeam(Vector3 target, float distance)
    {
        // Standing at the target, the beam shrinks in X towards that end.
        projectileTransform.Position = target;
        float height = scaleToTargetSprite!.Size.Y;
        scaleToTargetSprite.Size = new(distance, height);
        // Gives each child the proportions of the main sprite: distance 6 and height 2 make a
        // child of height 1 three wide. The height must not be zero.
        foreach (var child in scaleToTargetSpriteChild) child.Size = new(distance / height * child.Size.Y, child.Size.Y);
        Tweens.Sequence().Id(this).Interval(scaleToTargetDelay).Append(projectileTransform.ScaleXTo(0, 1 / speed)).OnComplete(EndBeam);
        // The hit doesn't wait for scaleToTargetDelay or the shrinking.
        OnProjectileHit();
    }

    void EndBeam()
    {
        StopSubEffects();
        End();
    }

    /// It has arrived.
    public void OnProjectileHit()
    {
        // For a beam the delay has to be shorter than what is left of its sequence, because End
        // clears the data that the callback is read from.
        if (hitCallbackDelay > 0) Tweens.AfterReal(hitCallbackDelay, TriggerHitCallback).Id(this);
        else TriggerHitCallback();
        // A beam is still to be seen after its hit, so its effects are left to its sequence.
        if (!scaleToTarget)
        {
            if (hitFadeDelay > 0) Tweens.AfterReal(hitFadeDelay, StopSubEffects).Id(this);
            else StopSubEffects();
        }
        foreach (var e in subEffectsActivateOnShoot) e.Stop();
    }

    public void TriggerHitCallback()
    {
        // While the component is disabled the hit has no effect, yet a flight still reaches End
        // and becomes free.
        if (Enabled)
        {
            EffectData.onHitCallback.Raise(EffectData.targetCharacters);
            // Follows the caller's callback, so the controller's impact is shown after the hit was
            // dealt with.
            InvokeTriggerEvent();
            if (randomHitEffect && hitEffects.Length > 0) Show(hitEffects[EffectRandom.Range(0, hitEffects.Length)]);
            else foreach (var e in hitEffects) Show(e);
        }
        if (!scaleToTarget) Tweens.AfterReal(RestsAfterHit, End).Id(this);
    }

    static void Show(SubEffect effect)
    {
        effect.Init();
        effect.Play();
    }

    void StopSubEffects()
    {
        foreach (var e in subEffects) e.Stop();
    }

    void End()
    {
        // Before the data is cleared, so that listeners can still read it.
        InvokeCompleteEvent();
        GameObject.SetActive(false);
        // It may lie unused for hours, and would keep monsters whose area is long over.
        SetData(default);
    }

    protected override void OnDestroyed()
    {
        // Cancels a flight or a delayed hit still under way, whose callback is then not raised.
        Tweens.Kill(this);
        foreach (var e in subEffects) e.Kill();
        foreach (var e in subEffectsActivateOnShoot) e.Kill();
        foreach (var e in hitEffects) e.Kill();
    }
}
