namespace Trovanites.Game;

/// A badge that asks to be noticed: a swell, then a rest.
public sealed class BounceEffect : LoopedEffect
{
    const float Duration = 0.5f, Pause = 1;

    public Vector3 initialScale = Vector3.One;
    public float bounceScale = 0.5f;

    /// Also while it is hidden.
    public override void PlayEffect() => Begin();

    protected override Sequence Build() => Tweens.Sequence().Append(Transform.PunchScale(new(bounceScale), Duration, 10, 0)).Interval(Pause);
    protected override void Rest() => Transform.LocalScale = initialScale;
}
