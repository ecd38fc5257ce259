/*
 * Shows a main and a smaller line for 3.5 seconds in one tween sequence. PlayEffect resets what
 * the last run left behind, fills in the texts and starts the sequence, which also starts and
 * stops the particles; End hides the object and reports completion.
 */
namespace Trovanites.Game;

/// Two lines that spring up over a bar, with particles.
public sealed partial class InfoMessageEffect : VisualEffect<InfoMessageEffect.Data>
{
    public readonly record struct Data(string mainMessage, string subMessage);

    Image infoBackground = null!, middleBar = null!;
    Text infoText = null!, smallInfoText = null!;
    ParticleSystem[] particleSystems = [];

    public override void PlayEffect(Data data, Action<VisualEffect<Data>>? onCompleteHandler, Action<VisualEffect<Data>>? onTriggerHandler)
    {
        base.PlayEffect(data, onCompleteHandler, onTriggerHandler);
        // Otherwise the fades and the End of a run still under way would cut into the new one.
        Tweens.Kill(this);
        (infoText.Value, smallInfoText.Value) = (data.mainMessage, data.subMessage);
        infoBackground.SetAlpha(0);
        middleBar.SetAlpha(0);
        foreach (var text in (ReadOnlySpan<Text>)[infoText, smallInfoText])
        {
            // The last run faded the texts to 0, and this time they appear by growing, not by
            // fading.
            text.SetAlpha(1);
            text.Transform.LocalScale = Vector3.Zero;
        }
        // Bars are in at 0.3, texts at 0.7, particles run from 0.2 to 2, and everything fades from
        // 2.5 to 3.5.
        Tweens.Sequence().Id(this)
            .Insert(0, infoBackground.FadeTo(1, 0.3f)).Insert(0, middleBar.FadeTo(1, 0.3f))
            .Insert(0.2f, infoText.Transform.ScaleTo(1, 0.5f).Ease(Ease.OutElastic)).Insert(0.2f, smallInfoText.Transform.ScaleTo(1, 0.5f).Ease(Ease.OutElastic))
            .CallAt(0.2f, PlayParticleSystem).CallAt(2, StopParticleSystem)
            .Insert(2.5f, infoText.FadeTo(0, 1)).Insert(2.5f, smallInfoText.FadeTo(0, 1)).Insert(2.5f, infoBackground.FadeTo(0, 1)).Insert(2.5f, middleBar.FadeTo(0, 1))
            .OnComplete(End);
        GameObject.SetActive(true);
    }

    void End()
    {
        // Hidden before the handler runs, so a handler that plays the message again isn't undone.
        GameObject.SetActive(false);
        InvokeCompleteEvent();
    }

    public void PlayParticleSystem()
    {
        foreach (var system in particleSystems) system.Play();
    }

    public void StopParticleSystem()
    {
        foreach (var system in particleSystems) system.Stop();
    }

    protected override void OnDestroyed() => Tweens.Kill(this);
}
