using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class ServiceTests : ShellTest
{
    /// Whoever waits is paid. Nothing moves meanwhile, and a second video doesn't begin.
    [Theory]
    [InlineData(5.2, "SUCCESS Koi")]
    [InlineData(3, "FAILED")]
    public void A_video_pays_when_it_was_watched(double seconds, string told)
    {
        List<string> events = [];
        AdManager.Instance.OnVideoAdCompleted += events.Add;
        double now = Clock.Game;
        AdManager.Instance.ShowVideoAds("Koi", result => events.Add(result.ToString()));
        AdManager.Instance.ShowVideoAds("Koi", result => Assert.Equal(AdManager.VideoAdResult.FAILED, result));
        Escape();
        game.Run(seconds - 0.3);
        if (seconds < 5)
        {
            Assert.Equal((now, true, false), (Clock.Game, Mixer.Paused, UIManager.Instance.IsBackButtonEnabled));
            game.TapAt(new(460, 870, 0));
        }
        Assert.Equal(told, string.Join(' ', events));
        game.Run(1);
        Assert.InRange(Clock.Game - now, 0.9, 1.2);
        Assert.Equal((false, true), (Mixer.Paused, UIManager.Instance.IsBackButtonEnabled));
    }

    [Fact]
    public void A_notification_counts_once_and_only_when_its_time_has_come()
    {
        PluginAgent.setNotification("COMEBACK", Clock.UtcNow.AddSeconds(2));
        PluginAgent.setNotification("EVENT", Clock.UtcNow.AddDays(1));
        game.Run(3);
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
        for (int i = 0; i < 5; i++) analytics.TrackVipPoints(2000);
        for (int i = 0; i < 2; i++) analytics.TrackUniqueDesignEvent(AnalyticsManager.UniqueEvents.EmpressPromoShown);
        analytics.IsCrystalPurchasedThisSession = true;
        for (int i = 0; i < 2; i++) AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Chest, "Wood", 30);
        game.Run(1);
        Assert.Equal(
        [
            "Stage:00007", "vip_point_20", "vip_point_100", "vip_point_2000", "Promo:Empress:Shown",
            "Sink:Crystal:Chest:Wood30", "FirstCrystalSinkAfterPurchase:Chest:Wood", "Sink:Crystal:Chest:Wood30",
        ], File.ReadLines(file).Skip(before).Select(static l => JsonNode.Parse(l)!).Select(static e => $"{e["name"]}{e["value"]}"));
    }
}
