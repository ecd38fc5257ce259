namespace Trovanites.Game;

/// How long an offer still runs. When it is over the words pulse; whoever sees them may still buy.
public sealed class OfferCountdown : Component
{
    const float PulseTime = 0.5f, PulseSize = 1.2f;

    Text text = null!;
    bool inCapitals, isExpired;

    /// Null for an offer without an end: nothing is shown.
    public Func<DateTime?> EndDate { get; set; } = static () => null;

    public event Action? OnExpired;

    protected override void OnUpdate()
    {
        if (!isExpired && EndDate() is { } end) UpdateCountdown((end - TimeManager.Instance.ServerUtcTime).TotalSeconds);
    }

    /// In seconds.
    public void UpdateCountdown(double timeLeft)
    {
        if (timeLeft >= 0)
        {
            text.Value = Language.Format("UI_LIMITED_TIME_COUNTDOWN_TEXT", "shop", DateTimeEx.SecondsToHourMinutesString(timeLeft, showHourInTwoDigit: true, useCap: inCapitals));
            return;
        }
        isExpired = true;
        text.Value = Language.Get("UI_LIMITED_TIME_COUNTDOWN_END_TEXT", "shop");
        text.ColorTo(Color.White, PulseTime).Loops(-1, LoopType.Yoyo).Unscaled().Id(this);
        text.Transform.ScaleTo(PulseSize, PulseTime).Loops(-1, LoopType.Yoyo).Unscaled().Id(this);
        OnExpired.Raise();
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public static OfferCountdown Build(Transform parent, float x, float y, bool inCapitals = false)
    {
        var text = parent.Label("", x, y, TextKind.Value, Palette.Gold, width: 700);
        var countdown = text.GameObject.Add<OfferCountdown>();
        (countdown.text, countdown.inCapitals) = (text, inCapitals);
        return countdown;
    }
}
