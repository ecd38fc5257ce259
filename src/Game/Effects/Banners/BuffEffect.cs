/*
 * Lifts an icon from its parent's origin to the local point `distance`, fading it in and out, and
 * then reports completion.
 */
namespace Trovanites.Game;

/// An icon that rises from a buff.
public sealed class BuffEffect : VisualEffect
{
    public bool playOnEnable;
    public SpriteRenderer buff = null!;
    public float duration;
    public Vector3 distance;
    public Ease easing = Ease.Linear;

    protected override void OnEnabled()
    {
        if (playOnEnable) PlayEffect();
    }

    public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        base.PlayEffect(onCompleteHandler, onTriggerHandler);
        buff.SetAlpha(0);
        buff.Transform.LocalPosition = Vector3.Zero;
        // With a duration of 1 the icon appears until 0.2, stays full until 0.6 and is gone at 1,
        // rising all the while.
        Tweens.Sequence().Ease(easing).Append(buff.Transform.LocalMoveTo(distance, duration)).Join(buff.FadeTo(1, duration / 5)).Insert(duration * 3 / 5, buff.FadeTo(0, duration * 2 / 5))
            .OnComplete(InvokeCompleteEvent);
    }
}
