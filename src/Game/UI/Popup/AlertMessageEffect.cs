namespace Trovanites.Game;

/// One line on a dark strip, above menus. A new one takes the place of the last.
public sealed class AlertMessageEffect : VisualEffect<AlertMessageEffect.Data>
{
    public readonly record struct Data(string message);

    const float Rise = 50, Stay = 1, FadeTime = 0.2f, Shade = 0.3f;

    Image alertBackground = null!;
    Text alertText = null!;

    public override void PlayEffect(Data data, Action<VisualEffect<Data>>? onCompleteHandler, Action<VisualEffect<Data>>? onTriggerHandler)
    {
        Tweens.Finish(this);
        base.PlayEffect(data, onCompleteHandler, onTriggerHandler);
        GameObject.SetActive(true);
        alertText.Value = data.message;
        alertBackground.SetAlpha(0);
        alertText.SetAlpha(0);
        var strip = alertBackground.Rectangle;
        strip.SetAnchoredPositionY(-Rise);
        Tweens.Sequence().Unscaled().Id(this).Append(strip.AnchorYTo(0, 0.4f).Ease(Ease.OutQuart)).Insert(0, alertBackground.FadeTo(Shade, FadeTime)).Insert(0, alertText.FadeTo(1, FadeTime))
            .Insert(FadeTime + Stay, alertBackground.FadeTo(0, FadeTime)).Insert(FadeTime + Stay, alertText.FadeTo(0, FadeTime));
    }

    public static AlertMessageEffect Build(Transform parent)
    {
        var root = parent.Group("Alert", 0, 600);
        var alert = root.GameObject.Add<AlertMessageEffect>();
        alert.alertBackground = root.Surface(Color.Black, 0, 0, 1080, 110);
        alert.alertText = alert.alertBackground.Transform.Label("", 0, 0, TextKind.Value, width: 1000);
        // Read over any ground, though the strip is faint.
        alert.alertText.Style = TextStyle.Outlined with { UnderlayDilate = 0.6f, UnderlaySoftness = 0.5f, UnderlayOffset = Vector2.Zero };
        root.GameObject.SetActive(false);
        return alert;
    }
}
