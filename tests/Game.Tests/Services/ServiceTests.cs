/*
 * Checks the game's dealings with outside services: rewarded videos, analytics and notifications.
 * Video tests replace CurrentGame.Videos or use the one in place, then compare the callback's
 * result with the state of clock, sound and windows. Analytics tests read analytics.jsonl in the
 * game's folder: they let the game run, count the lines already there, act, run again and compare
 * what was added. That order matters, because earlier entries would otherwise be mixed with those
 * of the test.
 */
using System.Text.Json.Nodes;
using static Trovanites.Game.CurrentGame;

namespace Trovanites.Game.Tests;

public sealed class ServiceTests : ShellTest
{
    /// Whoever waits is paid. Nothing moves meanwhile, and a second video doesn't begin.
    [Theory]
    [InlineData(5.2, "SUCCESS Koi")]
    [InlineData(3, "FAILED")]
    public void A_video_pays_when_it_was_watched(double seconds, string told)
    {
        // Collects the callback's result and the completion event in the order they come. A
        // watched video gives "SUCCESS" and then "Koi"; one that is closed early gives "FAILED"
        // and no event.
        List<string> events = [];
        AdManager.Instance.OnVideoAdCompleted += events.Add;
        double now = Clock.Game;
        AdManager.Instance.ShowVideoAds("Koi", result => events.Add(result.ToString()));
        AdManager.Instance.ShowVideoAds("Koi", result => Assert.Equal(AdManager.VideoAdResult.FAILED, result));
        // Escape at the very start must not end the video, or the longer case couldn't succeed.
        Escape();
        // The longer case runs 4.9 seconds and is paid by then. The shorter runs 2.7, taps the
        // closing button and runs 0.4 more.
        game.Run(seconds - 0.3);
        if (seconds < 5)
        {
            Assert.Equal((now, true, false), (Clock.Game, Mixer.Paused, UIManager.Instance.IsBackButtonEnabled));
            game.TapAt(new(460, 870, 0));
            game.Run(0.4);
        }
        Assert.Equal(told, string.Join(' ', events));
        game.Run(1);
        // About one second has passed on the game's clock, the one after the video; the seconds of
        // the video itself don't count.
        Assert.InRange(Clock.Game - now, 0.9, 1.2);
        Assert.Equal((false, true), (Mixer.Paused, UIManager.Instance.IsBackButtonEnabled));
    }

    /// <summary>
    /// Keeps every video it hands out, so that a test can open or reward it by hand at a moment of
    /// its choice.
    /// </summary>
    sealed class FaultyVideos(bool hasVideo) : IVideoSource
    {
        public readonly List<AdVideo> Shown = [];
        public int Failures;
        public bool HasVideo(string placement) => hasVideo;
        public AdVideo Show(string placement)
        {
            // Throws as often as Failures says. With 1 the first call throws and leaves 0, and the
            // second finds 0 and returns a video.
            if (Failures-- > 0) throw new InvalidOperationException("Not now");
            Shown.Add(new());
            return Shown[^1];
        }
    }

    /// The window stays with its buttons, and the game goes on.
    [Theory]
    [InlineData(false, true, 10, typeof(MessagePopUp))]
    [InlineData(false, false, 0, typeof(InternetRequiredPopUp))]
    [InlineData(true, true, 30, typeof(InternetRequiredPopUp))]
    public void A_video_that_does_not_come_is_told(bool hasVideo, bool isOnline, double after, Type told)
    {
        // Three ways to get nothing: no video while online is given up after 10 seconds, no video
        // while offline is told at once, and a video that is handed out but doesn't open is given
        // up after 30.
        var videos = new FaultyVideos(hasVideo);
        (CurrentGame.Videos, CurrentGame.Cloud) = (videos, new FaultyNetwork(game.Server) { IsConnectionReachable = isOnline });
        Player.UncollectedOfflineGold = 100;
        var window = PopUpManager.Show(PopUpManager.PopupWindowType.IDLE_GOLD, new IdleGoldPopUp.Data(0, 0));
        game.Run(0.5);
        var buttons = window.All<ImageButton>();
        Tap(buttons[^2]);
        if (after > 0)
        {
            // Half a second before the limit the game still waits, with sound and clock stopped
            // and the window in front.
            game.Run(after - 0.5);
            Assert.Equal((true, 0f, window), (Mixer.Paused, Clock.Scale, PopUpManager.Instance.GetFirstPopUp()));
            game.Run(0.5);
        }
        game.Run(0.5);
        // Videos that open and are rewarded after the game gave up must change nothing: the 100
        // gold below stays uncollected and the button can be used again.
        foreach (var late in videos.Shown) (late.IsOpen, late.IsRewarded) = (true, true);
        game.Run(0.5);
        Assert.Equal((told, false, 1f), (PopUpManager.Instance.GetFirstPopUp()!.GetType(), Mixer.Paused, Clock.Scale));
        Escape();
        Assert.Equal((window, true, 100.0), (PopUpManager.Instance.GetFirstPopUp(), buttons[^2].IsEnabled, Player.UncollectedOfflineGold.ToDouble()));
    }

    [Fact]
    public void A_video_counts_though_it_came_at_the_second_try_and_told_of_its_reward_after_its_end()
    {
        var videos = new FaultyVideos(hasVideo: true) { Failures = 1 };
        CurrentGame.Videos = videos;
        AdManager.VideoAdResult? told = null;
        AdManager.Instance.ShowVideoAds("Koi", result => told = result);
        // The first Show throws. The second comes without another request from the test.
        game.RunUntil(() => videos.Shown.Count > 0);
        // A false is not final: when it turns true 0.2 seconds later, the video still counts.
        videos.Shown[0].IsRewarded = false;
        game.Run(0.2);
        videos.Shown[0].IsRewarded = true;
        game.Run(0.2);
        Assert.Equal(AdManager.VideoAdResult.SUCCESS, told);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_closes_a_video_early_is_back_where_he_was(bool byKey)
    {
        Player.UncollectedOfflineGold = 100;
        var window = PopUpManager.Show(PopUpManager.PopupWindowType.IDLE_GOLD, new IdleGoldPopUp.Data(0, 0));
        game.Run(0.5);
        var twice = window.All<ImageButton>()[^2];
        Tap(twice);
        game.Run(1);
        if (byKey) Escape();
        else game.TapAt(new(460, 870, 0));
        game.Run(0.5);
        Assert.Equal((window, true), (PopUpManager.Instance.GetFirstPopUp(), twice.IsEnabled));
    }

    [Fact]
    public void Who_fights_beside_whom_is_told()
    {
        string file = Path.Combine(game.Folder, "analytics.jsonl");
        game.Run(1);
        int before = File.ReadAllLines(file).Length;
        // The empty place is skipped. Each hero is noted as used and then paired with those after
        // him, with the lower id first in the name: 3 before 1 gives DOG-MOUSE, 1 before 0 gives
        // HEN-DOG. Three heroes make three pairs.
        AnalyticsManager.TrackHeroesSelection([Content.Hero(3), null, Content.Hero(1), Content.Hero(0)]);
        game.Run(1);
        Assert.Equal(
        [
            "Trovanites:Used:MOUSE", "Trovanites:AllyPair:DOG-MOUSE", "Trovanites:AllyPair:HEN-MOUSE", "Trovanites:Used:DOG", "Trovanites:AllyPair:HEN-DOG", "Trovanites:Used:HEN",
        ], File.ReadLines(file).Skip(before).Select(static l => (string)JsonNode.Parse(l)!["name"]!));
    }

    [Fact]
    public void Faults_and_slow_moments_of_the_game_are_noted()
    {
        string file = Path.Combine(game.Folder, "analytics.jsonl");
        AnalyticsManager.Instance.StartGame();
        game.Run(1);
        int before = File.ReadAllLines(file).Length;
        // The same error twice leaves one entry, with the line break turned into a space and the
        // double quotes into single ones.
        for (int i = 0; i < 2; i++) Log.Error("A tooth\nis \"loose\"");
        // Thirty steps of 0.1 seconds are three seconds at ten frames each, which gives the
        // critical rate of 10. The 57 seconds that follow fill the minute for the average.
        for (int i = 0; i < 30; i++) game.Engine.Step(0.1);
        game.Run(57);
        Assert.Equal(["Error:A tooth is 'loose'", "CriticalFrameRate10", "AverageFrameRate57"],
            File.ReadLines(file).Skip(before).Select(static l => JsonNode.Parse(l)!).Select(static e => $"{e["name"]}{e["value"]}".Split("  ")[0]));
        game.Faults.Clear();
    }

    [Fact]
    public void A_notification_counts_once_and_only_when_its_time_has_come()
    {
        PluginAgent.Instance.setNotification("", "", Clock.UtcNow.AddSeconds(2), "COMEBACK", 1, "");
        PluginAgent.Instance.setNotification("", "", Clock.UtcNow.AddDays(1), "EVENT", 2, "");
        game.Run(3);
        // The order of the questions matters: the first COMEBACK is due after two of the three
        // seconds and is used up by being asked, so the second is false. EVENT is a day away, and
        // NONE was not set.
        Assert.Equal([true, false, false, false], ((string[])["COMEBACK", "COMEBACK", "EVENT", "NONE"]).Select(PluginAgent.hasNotificationAction));
    }

    [Fact]
    public void What_players_do_is_written_down()
    {
        var analytics = AnalyticsManager.Instance;
        string file = Path.Combine(game.Folder, "analytics.jsonl");
        game.Run(1);
        int before = File.ReadAllLines(file).Length;
        analytics.TrackStageReached(7);
        // 2000 points pass the marks 20, 100 and 2000 at once. The four repeats write nothing
        // more.
        for (int i = 0; i < 5; i++) analytics.TrackVipPoints(2000);
        for (int i = 0; i < 2; i++) analytics.TrackUniqueDesignEvent(AnalyticsManager.UniqueEvents.EmpressPromoShown);
        analytics.IsCrystalPurchasedThisSession = true;
        // Both expenses are written, but the first after a purchase gets one extra entry, between
        // the two.
        for (int i = 0; i < 2; i++) AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Chest, "Wood", 30);
        analytics.TrackAdWatched("Koi");
        foreach (var type in (LogType[])[LogType.Exception, LogType.Log]) AnalyticsManager.TrackErrorEvent(type, "Owl");
        game.Run(1);
        Assert.Equal(
        [
            "Stage:00007", "vip_point_20", "vip_point_100", "vip_point_2000", "Promo:Empress:Shown",
            "Sink:Crystal:Chest:Wood30", "FirstCrystalSinkAfterPurchase:Chest:Wood", "Sink:Crystal:Chest:Wood30",
            "Ads:Koi:Watched", "af_ad_view:af_adrev_ad_type:Koi", "Critical:Owl", "Info:Owl",
        ], File.ReadLines(file).Skip(before).Select(static l => JsonNode.Parse(l)!).Select(static e => $"{e["name"]}{e["value"]}"));
    }
}
