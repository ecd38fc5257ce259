/*
 * Runs a notice through slide, stay and fade with tweens, and deactivates it at the end. `Show`
 * may come again at any time, as it first clears what the last run left behind.
 */
namespace Trovanites.Game;

/// A notice that slides in, stays and fades.
public sealed class DisplayText : Component
{
    const float From = 600, SlideTime = 0.5f, Stay = 3, IconAlpha = 0.7f, Height = 56, Margin = 32;

    internal Text descText = null!;
    internal RectTransform displayObject = null!;
    internal Image icon = null!;
    public float fadeOutTime = 2;

    public void UpdateDisplayText(string text)
    {
        descText.Value = text;
        // The pill follows the text up to the label's own width: 300 gives 364, and the label's
        // 456 gives the full 520.
        icon.Rectangle.SetWidth(MathF.Min(descText.PreferredWidth, descText.Rectangle.Size.X) + 2 * Margin);
    }

    public void Show()
    {
        // Otherwise the fade or the switching off from an earlier run would hide the new notice.
        Tweens.Kill(this);
        descText.SetAlpha(1);
        icon.SetAlpha(IconAlpha);
        GameObject.SetActive(true);
        Tweens.Complete(displayObject);
        displayObject.SetAnchoredPositionX(From);
        displayObject.AnchorXTo(0, SlideTime);
        // Counted from the start of the slide, so the notice rests for about 2.5 of the 3 seconds.
        Tweens.After(Stay, FadeOut).Id(this);
    }

    public void FadeOut()
    {
        descText.FadeTo(0, fadeOutTime).Id(this);
        icon.FadeTo(0, fadeOutTime).Id(this);
        Tweens.AfterReal(fadeOutTime, () => GameObject.SetActive(false)).Id(this);
    }

    public static DisplayText Build()
    {
        var notice = GameObject.Rect("Notice").Add<DisplayText>();
        notice.Rectangle.SizeDelta = new(520, Height);
        notice.displayObject = notice.Transform.Group("Line", 0, 0, 520, Height);
        notice.icon = notice.displayObject.Picture("kit/pill", 0, 0, 520, Height);
        notice.descText = notice.displayObject.Label("", 0, 0, TextKind.Words, Palette.Gold, width: 520 - 2 * Margin);
        return notice;
    }
}
