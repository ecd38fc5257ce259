/*
 * Moves a transform between two local positions after a delay; Play begins from fromPosition each
 * time.
 */
namespace Trovanites.Game;

/// Moves a thing.
public sealed class TransformPositionSubEffect : SubEffect
{
    public Transform targetTransform = null!;
    public Vector3 fromPosition, toPosition;
    public float duration = 0.5f, delayStart;

    public override void Init() => targetTransform.LocalPosition = fromPosition;

    public override void Play()
    {
        Init();
        // Both the wait and the move carry the id, so Kill ends either.
        Tweens.AfterReal(delayStart, () => targetTransform.LocalMoveTo(toPosition, duration).Id(this)).Id(this);
    }

    /// <summary>
    /// A move under way runs on to its end.
    /// </summary>
    public override void Stop() { }

    public override void Kill()
    {
        Init();
        Tweens.Kill(this);
    }
}
