/*
 * Plays a panel with a text and stars that grows, stays and fades. Build makes it once and hides
 * it; each PlayEffect resets what the last run left behind, and the end of the sequence hides it
 * again before reporting completion.
 */
namespace Trovanites.Game;

/// The player takes part in an event from now on.
public sealed class EventJoinedEffect : VisualEffect<EventJoinedEffect.Data>
{
    public readonly record struct Data(string text);

    const float GrowTime = 0.2f, Stay = 1.5f, FadeTime = 0.2f;

    Image background = null!;
    Text label = null!;
    ParticleSystem stars = null!;

    public override void PlayEffect(Data data, Action<VisualEffect<Data>>? onCompleteHandler, Action<VisualEffect<Data>>? onTriggerHandler)
    {
        // Stands before the new handlers and SetActive(true): the end of an earlier run hides the
        // object and reports completion, which must not hit the new run.
        Tweens.Complete(this);
        base.PlayEffect(data, onCompleteHandler, onTriggerHandler);
        GameObject.SetActive(true);
        label.Value = data.text;
        // The last run faded both to 0.
        label.SetAlpha(1);
        background.SetAlpha(1);
        Transform.LocalScale = Vector3.Zero;
        stars.Play();
        // Grown at 0.2 seconds, stars stopped at 1.7, gone at 1.9.
        Tweens.Sequence().Unscaled().Id(this).Append(Transform.ScaleTo(1, GrowTime)).Interval(Stay).Call(() => stars.Stop())
            .Append(background.FadeTo(0, FadeTime)).Join(label.FadeTo(0, FadeTime)).OnComplete(() =>
            {
                GameObject.SetActive(false);
                InvokeCompleteEvent();
            });
    }

    public static EventJoinedEffect Build(Transform parent)
    {
        var root = parent.Group("Event joined", 0, 810);
        var effect = root.GameObject.Add<EventJoinedEffect>();
        // Covers the next milestone's note, which a new player sees in the same moment, and leaves the side buttons free.
        effect.background = root.Picture("kit/panel", 0, 0, 876, 190);
        effect.label = root.Label("", 0, 0, TextKind.Heading, Palette.Gold, width: 740);
        effect.stars = root.Effect("ultimate-stars");
        root.GameObject.SetActive(false);
        return effect;
    }
}
