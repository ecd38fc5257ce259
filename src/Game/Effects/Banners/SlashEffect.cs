/*
 * Stretches, moves and fades a slash sprite, then reports completion. PlayEffect holds the common
 * course; Moving, Move and Place are the steps a subclass replaces to change what travels and
 * where.
 */
namespace Trovanites.Game;

/// A cut across a target, from above to below.
public class SlashEffect : VisualEffect
{
    public float distance, duration;
    public Vector3 startScale = new(0.5f, 0.2f, 1), endScale = new(0.2f, 1, 1);
    public SpriteRenderer slash = null!;

    protected virtual Transform Moving => slash.Transform;
    /// <summary>
    /// Place starts it at +distance, so a distance of 100 makes a cut 200 long.
    /// </summary>
    protected virtual Tween Move() => slash.Transform.LocalMoveYTo(-distance, duration);
    protected virtual void Place() => slash.Transform.SetLocalPositionY(distance);

    public override void PlayEffect(Action<VisualEffect>? onCompleteHandler, Action<VisualEffect>? onTriggerHandler)
    {
        base.PlayEffect(onCompleteHandler, onTriggerHandler);
        Place();
        Moving.LocalScale = startScale;
        slash.SetAlpha(0);
        // Over 0.5 seconds the sprite brightens for 0.1 and fades for the other 0.4.
        Tweens.Sequence().Append(Move()).Join(Moving.ScaleTo(endScale, duration)).Join(slash.FadeTo(1, duration / 5)).Insert(duration / 5, slash.FadeTo(0, duration * 4 / 5))
            .OnComplete(InvokeCompleteEvent);
    }
}

/// The same on its way to a point of the world.
public sealed class SlashProjectileEffect : SlashEffect
{
    public Transform slashTransform = null!;
    public Vector3 destination;

    protected override Transform Moving => slashTransform;
    protected override Tween Move() => slashTransform.MoveTo(destination, duration);
    /// <summary>
    /// Left empty, so the flight starts wherever slashTransform stands when the effect is played.
    /// </summary>
    protected override void Place() { }
}
