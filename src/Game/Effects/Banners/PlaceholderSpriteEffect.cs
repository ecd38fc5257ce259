/*
 * Moves a sprite from startPosition to endPosition while its alpha goes to endAlpha and back, then
 * hides the object.
 */
namespace Trovanites.Game;

/// A picture that drifts by and flashes up on its way.
public sealed class PlaceholderSpriteEffect : VisualEffect
{
    public SpriteRenderer spriteRenderer = null!;
    public Transform spriteTransform = null!;
    public Vector3 startPosition, endPosition;
    public float startAlpha, endAlpha, duration;
    public Ease ease = Ease.Linear;

    public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        base.PlayEffect(onCompleteHandler, onTriggerHandler);
        // Finishes the old run before the object is shown, because that run ends by hiding it.
        Tweens.Complete(this);
        spriteRenderer.SetAlpha(startAlpha);
        spriteTransform.LocalPosition = startPosition;
        GameObject.SetActive(true);
        // With a duration of 2, endAlpha is reached at 1 and startAlpha again at 2, when the way
        // ends too.
        Tweens.Sequence().Id(this).Ease(ease).Append(spriteRenderer.FadeTo(endAlpha, duration / 2)).Insert(0, spriteTransform.LocalMoveTo(endPosition, duration))
            .Insert(duration / 2, spriteRenderer.FadeTo(startAlpha, duration / 2)).OnComplete(() => GameObject.SetActive(false));
    }
}
