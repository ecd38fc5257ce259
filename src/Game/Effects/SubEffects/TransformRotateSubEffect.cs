/*
 * Turns a picture to endRotation after a delay; Play and Kill both put it back to startRotation.
 */
namespace Trovanites.Game;

/// Turns a picture from one angle to another.
public sealed class TransformRotateSubEffect : DelayedStopSubEffect
{
    public SpriteRenderer spriteRenderer = null!;
    public Vector3 startRotation, endRotation;
    public float duration = 0.5f, delayStart;

    public override void Init() => spriteRenderer.Transform.LocalEuler = startRotation;

    public override void Play()
    {
        Init();
        spriteRenderer.Enabled = true;
        // The shortest way is worked out after the delay, from the angle the picture has by then.
        // Wait and turn share the id, so Kill ends either.
        Tweens.AfterReal(delayStart, () => spriteRenderer.Transform.LocalRotateTo(ShortestWay(spriteRenderer.Transform.LocalEuler, endRotation), duration).Id(this)).Id(this);
    }

    public override void Kill()
    {
        spriteRenderer.Enabled = false;
        Init();
        Tweens.Kill(this);
    }
}
