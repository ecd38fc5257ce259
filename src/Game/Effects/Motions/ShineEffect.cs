/*
 * Takes a renderer's colour to `effectColor` and back, with the scale alongside, once or in a loop
 * on unscaled time. It starts by call or on being enabled, perhaps after `startDelay`. Delay and
 * sequence carry the same id, so one kill ends either and `IsPlaying` covers both.
 */
namespace Trovanites.Game;

/// Lights a text or picture up, perhaps growing, and lets it go back.
public sealed class ShineEffect : Component
{
    public float startDuration = 0.2f, endDuration = 0.2f, interval = 1, startDelay;
    public Color defaultColor = Color.White, effectColor = Color.White;
    /// While it plays; the default colour without one.
    public Color? startColor;
    public float startScale = 1, effectScale = 1;
    public Ease startEase = Ease.Linear, endEase = Ease.Linear;
    public bool playOnEnable, isLoop;
    Renderer? target;

    /// <summary>
    /// Looked up at first use and kept; the object must have a renderer.
    /// </summary>
    Renderer Target => target ??= Get<Renderer>()!;
    public bool IsPlaying => Tweens.IsTweening(this);

    public void PlayEffect()
    {
        StopEffect();
        // Has to follow `StopEffect`, which writes the default colour. A single run ends on this
        // colour, not on the default one.
        var rest = startColor ?? defaultColor;
        Target.Color = rest;
        var sequence = Tweens.Sequence().Append(Target.ColorTo(effectColor, startDuration).Ease(startEase)).Join(Transform.ScaleTo(effectScale, startDuration).Ease(startEase))
            .Append(Target.ColorTo(rest, endDuration).Ease(endEase)).Join(Transform.ScaleTo(startScale, endDuration).Ease(endEase));
        // With the default times a looped round lasts 0.2 + 0.2 + 1 = 1.4 seconds.
        if (isLoop) sequence.Interval(interval).Loops(-1);
        sequence.Unscaled().Id(this);
    }

    public void StopEffect()
    {
        Tweens.Kill(this);
        Target.Color = defaultColor;
        Transform.LocalScale = new(startScale);
    }

    protected override void OnEnabled()
    {
        if (!playOnEnable) return;
        if (startDelay > 0) Tweens.AfterReal(startDelay, PlayEffect).Id(this);
        else PlayEffect();
    }

    protected override void OnDisabled()
    {
        // After a finished single run nothing is reset here.
        if (IsPlaying) StopEffect();
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
