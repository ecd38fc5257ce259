/*
 * Shows a boost with its remaining time and a tip that opens separately. `Show` takes the function
 * for the seconds left; `OnUpdate` asks it in each frame, writes the time and starts `FadeOut` at
 * zero, which ends by deactivating the object. The button's holds and clicks lead to
 * `OnHoldTooltips` instead. Fade tweens belong to the component and tip tweens to `tipArrow`, so
 * that either can be killed without the other.
 */
namespace Trovanites.Game;

/// A running boost: icon, time left, and a tip for whoever taps or holds the icon.
public sealed class DisplayTextWithTimer : Component
{
    const float TipX = -15, TipTime = 0.2f, PunchTime = 0.6f;
    static readonly Vector2 TimedIcon = new(72, 62), PlainIcon = new(108, 108);

    internal Text timerText = null!, tipText = null!;
    internal RectTransform displayObject = null!, tipArrow = null!, tipBackground = null!;
    internal Image icon = null!;
    internal ImageButton button = null!;
    public float fadeOutTime = 2;
    /// Its row may take it away once it is hidden.
    public bool removeDisplay = true;
    Func<float>? timerFunction;
    /// <summary>
    /// The whole second now on display; -1 matches none, so the first one is written, even 0.
    /// </summary>
    int shownSecond = -1;

    public Image Icon => icon;

    protected override void OnStart()
    {
        button.AddTip(OnHoldTooltips);
        // `Build` leaves the tip active, so it is put away here before its first use.
        tipArrow.GameObject.SetActive(false);
    }

    public void UpdateDisplayText(string text) => tipText.Value = text;
    public void UpdateIconSprite(Sprite? sprite) => icon.Sprite = sprite;
    public void UpdateIconSize(float width, float height) => icon.Rectangle.SetSize(width, height);

    /// The tip stays at one place of the screen wherever the notice stands in its row.
    public void SetTipsPosition() => tipBackground.SetAnchoredPositionX(TipX - Rectangle.AnchoredPosition.X);

    /// `timerDelegate` gives the seconds left; without it the icon is larger and stays until its owner hides it.
    public void Show(Func<float>? timerDelegate = null)
    {
        // Stops a fade that is still running, whose end would switch the icon off again. The
        // alphas are set back below because a finished fade leaves them at 0.
        Tweens.Kill(this);
        var size = timerDelegate == null ? PlainIcon : TimedIcon;
        UpdateIconSize(size.X, size.Y);
        timerText.GameObject.SetActive(timerDelegate != null);
        timerText.SetAlpha(1);
        icon.SetAlpha(1);
        GameObject.SetActive(true);
        (timerFunction, shownSecond) = (timerDelegate, -1);
        Tweens.Complete(displayObject);
        displayObject.PunchScale(new(1.2f), PunchTime, 1, 0).Ease(Ease.InCubic);
    }

    protected override void OnUpdate()
    {
        if (timerFunction == null) return;
        // A function that has run past its end may give less than zero; the text stops at 0.
        float left = MathF.Max(0, timerFunction());
        UpdateTimerText(left);
        if (left > 0) return;
        // Forgotten before fading, so that the next frames don't start the fade again.
        timerFunction = null;
        FadeOut();
    }

    public void UpdateTimerText(float seconds)
    {
        // Compares whole seconds: 59.9 and 59.2 both count as 59, and the text is made once for
        // them.
        if ((int)seconds == shownSecond) return;
        shownSecond = (int)seconds;
        // Hours appear only above 3600 seconds; exactly 3600 is still given in minutes.
        timerText.Value = seconds > 3600 ? DateTimeEx.SecondsToHourMinutesString(seconds) : DateTimeEx.SecondsToMinutesString(seconds);
    }

    public void FadeOut()
    {
        timerText.FadeTo(0, fadeOutTime).Id(this);
        icon.FadeTo(0, fadeOutTime).Id(this);
        Tweens.AfterReal(fadeOutTime, () => GameObject.SetActive(false)).Id(this);
    }

    void OnHoldTooltips(bool isHolding)
    {
        // Opening the tip while it shrinks must stop the shrinking, or its `OnComplete` would hide
        // the tip that has just opened.
        Tweens.Kill(tipArrow);
        if (isHolding)
        {
            tipArrow.GameObject.SetActive(true);
            tipArrow.LocalScale = Vector3.Zero;
        }
        var scale = tipArrow.ScaleTo(isHolding ? 1 : 0, TipTime);
        // Stays active until it has shrunk, otherwise the closing wouldn't be seen.
        if (!isHolding) scale.OnComplete(() => tipArrow.GameObject.SetActive(false));
    }

    /// Nobody lets go of an icon that has gone.
    protected override void OnDisabled()
    {
        // The next `Show` would otherwise bring back a tip that was open when the icon went.
        Tweens.Kill(tipArrow);
        tipArrow.GameObject.SetActive(false);
    }

    public static DisplayTextWithTimer Build()
    {
        var notice = GameObject.Rect("Timed notice").Add<DisplayTextWithTimer>();
        notice.Rectangle.SizeDelta = new(110, 110);
        notice.displayObject = notice.Transform.Group("Boost", 0, 0, 110, 110);
        notice.icon = notice.displayObject.Place(0, 12, TimedIcon.X, TimedIcon.Y);
        notice.timerText = notice.displayObject.Label("", 0, -38, TextKind.Note, Color.White, width: 110);
        notice.button = notice.Transform.TapArea<ImageButton>(0, 0, 110, 110);
        (notice.button.enableHoldInvoke, notice.button.enabledAudio) = (true, AudioItem.NONE);
        notice.tipArrow = notice.Transform.Group("Tip", 0, 60);
        notice.tipBackground = notice.tipArrow.Picture("kit/row", 0, 62, 620, 110).Rectangle;
        notice.tipText = notice.tipBackground.Label("", 0, 0, TextKind.Words, width: 570, height: 90);
        return notice;
    }
}
