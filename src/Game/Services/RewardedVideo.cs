/*
 * Shows a full-screen card for five seconds of real time and reports its course as video events.
 * Show builds the card, hands it the video and the listener, and tells that it opened and started.
 * OnUpdate then runs the bar and the counter until the time is up, which earns the reward; the
 * close button and the back input end it early without one. Both ways meet in End.
 */
namespace Trovanites.Game;

/// Stands in for a video: a card with a tip about the game, for as long as a short film.
sealed class RewardedVideo : Component
{
    const int Order = 900, Tips = 6;
    const double Length = 5;

    AdVideo video = null!;
    Action<VideoEvent> tell = null!;
    Image bar = null!;
    Text left = null!;
    double endsAt;

    public static void Show(AdVideo video, Action<VideoEvent> tell)
    {
        var shown = Templates.Build(Build);
        (shown.video, shown.tell, shown.endsAt, video.IsOpen) = (video, tell, Clock.Real + Length, true);
        // Told last, when the fields are set and IsOpen is true, so a listener already finds the
        // video open.
        tell(VideoEvent.AdOpened);
        tell(VideoEvent.AdStarted);
    }

    protected override void OnEnabled() => Input.OnBack += GiveUp;
    protected override void OnDisabled() => Input.OnBack -= GiveUp;

    void GiveUp() => End(false);

    protected override void OnUpdate()
    {
        double rest = endsAt - Clock.Real;
        // With 2 of the 5 seconds left the bar stands at 1 - 2 / 5 = 0.6.
        bar.FillAmount = (float)Math.Clamp(1 - rest / Length, 0, 1);
        // Rounded up, so 4.2 seconds show as 5, and the counter doesn't drop to 0 in the last
        // frame.
        left.Value = Math.Max(1, Math.Ceiling(rest)).ToString();
        if (rest <= 0) End(true);
    }

    void End(bool isRewarded)
    {
        GameObject.Destroy();
        if (isRewarded)
        {
            tell(VideoEvent.AdEnded);
            tell(VideoEvent.AdRewarded);
        }
        // Set before AdClosed, so that whoever hears of the closing can read the outcome from the
        // video.
        video.IsRewarded = isRewarded;
        tell(VideoEvent.AdClosed);
    }

    static RewardedVideo Build()
    {
        var canvas = Canvas.Create("Video", Order);
        var ground = canvas.Transform.Surface(Palette.Ink);
        ground.Rectangle.Fill(-200, -200, -200, -200);
        ground.TakesInput = true;
        var video = canvas.GameObject.Add<RewardedVideo>();
        var at = canvas.Transform;
        at.Glow("reveal/rays", 0, 250, 1100, 1100).Color = Palette.Edge.WithAlpha(0.3f);
        at.Picture("icons/video", 0, 250, 300, 300);
        at.Label(Language.Get("UI_VIDEO_TIP", "game"), 0, -80, TextKind.Heading, Palette.Gold);
        // The 1 is added because the text keys count from 1. Raising Tips needs a text for each
        // new number.
        at.Label(Language.Get("UI_VIDEO_TIP_" + (1 + EffectRandom.Range(0, Tips)), "game"), 0, -250, TextKind.Name, width: 880, height: 240);
        video.bar = at.Bar(0, -480, 700).bar;
        video.left = at.Label("", 0, -480, TextKind.Number);
        at.CloseButton(460, 870).OnClick += video.GiveUp;
        return video;
    }
}
