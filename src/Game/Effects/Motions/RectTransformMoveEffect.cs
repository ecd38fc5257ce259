/*
 * Slides `rect` once from `origin` to `destination`, on call or on being enabled, and can hide its
 * own object on arrival.
 */
namespace Trovanites.Game;

/// Slides an element in.
public sealed class RectTransformMoveEffect : Component
{
    public RectTransform rect = null!;
    public Vector3 origin, destination;
    /// `speed` is the seconds that the way takes.
    public float speed, delay;
    public Ease ease = Ease.Linear;
    public bool playOnEnable, disableOnComplete;

    public void PlayEffect()
    {
        // Set before the delay begins, so the element waits at its origin.
        rect.AnchoredPosition = origin.ToXY();
        var move = rect.AnchorTo(destination.ToXY(), speed).Delay(delay).Ease(ease);
        if (disableOnComplete) move.OnComplete(() => GameObject.SetActive(false));
    }

    protected override void OnEnabled()
    {
        if (playOnEnable) PlayEffect();
    }

    /// <summary>
    /// Completing instead of killing leaves an element hidden half way at its destination.
    /// </summary>
    protected override void OnDisabled() => Tweens.Complete(rect);
}
