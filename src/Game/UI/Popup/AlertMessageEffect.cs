/*
 * Shows a short message that rises and fades in, then fades out, reusing one set of views. Build
 * makes them hidden; PlayEffect ends the running animation, refills them and starts anew, while
 * OnUpdate moves them for a boss message.
 */
namespace Trovanites.Game;

/// One line on a dark plate, above menus. A new one takes the place of the last.
public sealed class AlertMessageEffect : VisualEffect<AlertMessageEffect.Data>
{
    public readonly record struct Data(string message);

    const float Rise = 50, Stay = 1, FadeTime = 0.2f, Shade = 0.3f, UsualY = 600, BelowBannerY = 400, Width = 1000, Margin = 40;

    Image alertBackground = null!, plate = null!;
    Text alertText = null!;
    CanvasGroup look = null!;

    public override void PlayEffect(Data data, Action<VisualEffect<Data>>? onCompleteHandler, Action<VisualEffect<Data>>? onTriggerHandler)
    {
        Tweens.Finish(this);
        base.PlayEffect(data, onCompleteHandler, onTriggerHandler);
        GameObject.SetActive(true);
        // OnUpdate only lowers it, to 400, so each message has to start from the usual height
        // again.
        Transform.SetLocalPositionY(UsualY);
        alertText.Value = data.message;
        // A text 300 wide gets a plate of 380; from 920 on the plate stays at 1000.
        plate.Rectangle.SetWidth(MathF.Min(alertText.PreferredWidth + 2 * Margin, Width));
        look.Alpha = 0;
        var strip = alertBackground.Rectangle;
        strip.SetAnchoredPositionY(-Rise);
        // Runs on unscaled time, whatever the game's speed. The fade in ends at 0.2 seconds, the
        // slide at 0.4, and the fade out lasts from 1.2 to 1.4.
        Tweens.Sequence().Unscaled().Id(this).Append(strip.AnchorYTo(0, 0.4f).Ease(Ease.OutQuart))
            .Insert(0, look.FadeTo(1, FadeTime)).Insert(FadeTime + Stay, look.FadeTo(0, FadeTime));
    }

    /// The boss is announced at the usual place.
    protected override void OnUpdate()
    {
        if (HUDUIManager.Living is { HasBossMessage: true }) Transform.SetLocalPositionY(BelowBannerY);
    }

    public static AlertMessageEffect Build(Transform parent)
    {
        var root = parent.Group("Alert", 0, UsualY);
        var alert = root.GameObject.Add<AlertMessageEffect>();
        alert.look = root.GameObject.Add<CanvasGroup>();
        alert.alertBackground = root.Surface(Color.Black.WithAlpha(Shade), 0, 0, 1080, 110);
        alert.plate = alert.alertBackground.Transform.Plate(Palette.Ink, 0, 0, Width, 90);
        alert.alertText = alert.alertBackground.Transform.Label("", 0, 0, TextKind.Value, width: Width - 2 * Margin);
        root.GameObject.SetActive(false);
        return alert;
    }
}
