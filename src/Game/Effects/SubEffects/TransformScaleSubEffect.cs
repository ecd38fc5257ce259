/*
 * Scales a transform to toScale with Play, or back to fromScale with PlayReverse, each starting
 * from the scale it has at that time. Kill and Stop leave it at zero, not at fromScale.
 */
namespace Trovanites.Game;

/// Grows a thing, or shrinks it.
public sealed class TransformScaleSubEffect : SubEffect
{
    public float delay, duration = 1;
    public Transform targetTransform = null!;
    public Vector3 fromScale, toScale = Vector3.One;

    public void SetFromToScale(Vector3 from, Vector3 to) => (fromScale, toScale) = (from, to);
    public override void Init() => targetTransform.LocalScale = fromScale;
    public void InitReverse() => targetTransform.LocalScale = toScale;
    public override void Play() => targetTransform.ScaleTo(toScale, duration).Delay(delay).Id(this);
    /// <summary>
    /// Ends in Stop, so the thing vanishes even if fromScale isn't zero.
    /// </summary>
    public void PlayReverse() => targetTransform.ScaleTo(fromScale, duration).Delay(delay).Id(this).OnComplete(Stop);
    public override void Stop() => Kill();

    /// Swells once and settles at its full size.
    public void Punch()
    {
        // A running scale tween would pull at the same scale. With toScale 1, X and Y go to 2 and
        // back to 1 in half a second.
        Tweens.Kill(this);
        targetTransform.ScaleTo(new Vector3(toScale.X + 1, toScale.Y + 1, 0), 0.25f).OnComplete(Settle);
    }

    void Settle() => targetTransform.ScaleTo(toScale, 0.25f);

    public override void Kill()
    {
        targetTransform.LocalScale = Vector3.Zero;
        Tweens.Kill(this);
    }
}
