/*
 * Plays one thrust as a single tween sequence: fade in, turn and move out together, then turn and
 * move back, then fade out. Init sets the starting pose and must come before a Play that is to
 * begin from it; Kill hides the picture and ends the sequence.
 */
namespace Trovanites.Game;

/// A sting that shoots out and is drawn back.
public sealed class InsectMiniBossSubEffect : DelayedStopSubEffect
{
    const float FadeTime = 0.1f;

    public Transform rotateObject = null!;
    public SpriteRenderer spriteRenderer = null!;
    public Vector3 fromRotation, toRotation, shootStartPosition, shootEndPosition;
    public float fromAlpha, toAlpha = 1, shootDuration = 0.5f, hitDuration = 0.2f;
    public Ease shootEasing = Ease.Linear, hitEasing = Ease.Linear;

    public override void Init()
    {
        spriteRenderer.SetAlpha(fromAlpha);
        (rotateObject.LocalPosition, rotateObject.LocalEuler) = (shootStartPosition, fromRotation);
    }

    public override void Play()
    {
        spriteRenderer.Enabled = true;
        // Going from 350 to 10 degrees gives 370, a turn of 20 instead of -340. The way back is
        // reckoned from this value, since the object hasn't turned yet when the sequence is built.
        var to = ShortestWay(rotateObject.LocalEuler, toRotation);
        Tweens.Sequence()
            .Append(spriteRenderer.FadeTo(toAlpha, shootDuration).Ease(shootEasing))
            .Join(rotateObject.LocalRotateTo(to, shootDuration).Ease(shootEasing))
            .Join(rotateObject.LocalMoveTo(shootEndPosition, shootDuration).Ease(shootEasing))
            .Append(rotateObject.LocalRotateTo(ShortestWay(to, fromRotation), hitDuration).Ease(hitEasing))
            .Join(rotateObject.LocalMoveYTo(shootStartPosition.Y, hitDuration).Ease(hitEasing))
            .Append(spriteRenderer.FadeTo(fromAlpha, FadeTime)).Id(this);
    }

    public override void Kill()
    {
        spriteRenderer.Enabled = false;
        Tweens.Kill(this);
    }
}
