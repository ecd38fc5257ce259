/*
 * Two endless rotations on top of `LoopedEffect`, a slow lean and a rattle with a pause, which
 * both go back to `initialAngle` when stopped.
 */
namespace Trovanites.Game;

/// Leans to one side and to the other.
public sealed class ShakeEffect : LoopedEffect
{
    public Vector3 initialAngle, offset;
    public float duration = 1;

    /// <summary>
    /// With a resting angle of 0 and an offset of 10 the legs end at 10 and -10, each after
    /// `duration`.
    /// </summary>
    protected override Sequence Build() =>
        Tweens.Sequence().Append(Transform.LocalRotateTo(initialAngle + offset, duration)).Append(Transform.LocalRotateTo(initialAngle - offset, duration));

    protected override void Rest() => Transform.LocalEuler = initialAngle;
}

/// Rattles, rests, rattles.
public sealed class ShakePunchEffect : LoopedEffect
{
    public Vector3 initialAngle, offset;
    public float duration = 1, interval;
    public int vibrato = 10;

    protected override Sequence Build() => Tweens.Sequence().Append(Transform.PunchRotation(offset, duration, vibrato, 1)).Interval(interval);
    protected override void Rest() => Transform.LocalEuler = initialAngle;
    /// <summary>
    /// The base stops on disabling only with `playOnEnable`; this stops however it was started.
    /// </summary>
    protected override void OnDisabled() => StopEffect();
}
