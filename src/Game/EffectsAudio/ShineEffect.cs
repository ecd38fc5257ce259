/*
 * Leads a renderer's colour and the object's scale to their lit values and back, once or in a
 * loop. The sequence carries this component as its id, and through it IsPlaying, a restart,
 * StopEffect and the destruction find it.
 */
namespace Trovanites.Game;

/// Lights a text or picture up and lets it go back.
public sealed class ShineEffect : Component
{
    public float startDuration = 0.2f, endDuration = 0.2f, interval = 1;
    public Color defaultColor = Color.White, effectColor = Color.White;
    public float effectScale = 1;
    public bool playOnEnable, isLoop;
    Renderer? target;

    Renderer Target => target ??= Get<Renderer>()!;
    public bool IsPlaying => Tweens.IsTweening(this);

    public void PlayEffect()
    {
        Tweens.Kill(this);
        Target.Color = defaultColor;
        var sequence = Tweens.Sequence().Unscaled().Id(this).Append(Target.ColorTo(effectColor, startDuration)).Join(Transform.ScaleTo(effectScale, startDuration))
            .Append(Target.ColorTo(defaultColor, endDuration)).Join(Transform.ScaleTo(1, endDuration));
        // The pause comes after the way back, so by default one round takes 0.2 + 0.2 + 1 = 1.4
        // seconds.
        if (isLoop) sequence.Interval(interval).Loops(-1);
    }

    public void StopEffect()
    {
        Tweens.Kill(this);
        // A killed tween leaves colour and scale part way, so both are set back by hand.
        Target.Color = defaultColor;
        Transform.LocalScale = Vector3.One;
    }

    protected override void OnEnabled()
    {
        if (playOnEnable) PlayEffect();
    }

    protected override void OnDisabled()
    {
        if (playOnEnable) StopEffect();
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
