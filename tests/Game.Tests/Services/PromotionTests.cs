/*
 * Checks when the ad manager's promotion page appears, how it holds up the game and how it goes
 * away. The constructor starts a game with one prestige and runs it until gifts may be shown;
 * xUnit builds a new instance for each case, so each has its own game. Comes asks the ad manager
 * for a page and ClosePage taps it away. game.Run lets the game itself run, while game.Host.UtcNow
 * moves the wall clock, by which the hour between two pages is measured.
 */
using System.Text.Json.Nodes;
using PopupWindowType = Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

/// The makers' other games between two battles.
public sealed class PromotionTests : IDisposable
{
    readonly TestGame game = TestGame.Started(5, prestige: 1);

    static AdManager Ads => AdManager.Instance;
    static PromotionPage? Page => Scenes.Find<PromotionPage>();

    public PromotionTests() => game.RunUntil(static () => TestGame.Flow.CanShowGifts);

    public void Dispose() => game.Dispose();

    /// The fourth at the latest shows one.
    bool Comes()
    {
        // Showing one is a matter of chance, so it asks up to four times and stops as soon as a
        // page is open.
        for (int i = 0; i < 4 && Page == null; i++) Ads.ShowInterstitialWithChance("stats");
        return Page != null;
    }

    void ClosePage()
    {
        game.Run(0.5);
        game.Tap(Page!.closeButton.GameObject);
        game.Run(0.5);
        Assert.Null(Page);
    }

    [Fact]
    public void The_game_waits_for_nobody_who_has_gone()
    {
        Assert.True(Comes());
        // After 31 seconds the page is still open, yet ten more seconds of running move the game's
        // clock by ten.
        game.Run(31);
        double now = Clock.Game;
        game.Run(10);
        Assert.Equal(10, Clock.Game - now, 0.1);
        ClosePage();
    }

    [Fact]
    public void One_comes_at_most_every_hour_and_the_game_waits()
    {
        Assert.True(Comes());
        double now = Clock.Game;
        game.Run(2);
        Assert.Equal((now, false), (Clock.Game, UIManager.Instance.IsBackButtonEnabled));
        ClosePage();
        Assert.True(Clock.Game > now && UIManager.Instance.IsBackButtonEnabled);
        // 59 minutes are too few and the sixtieth suffices. The four vain requests in between
        // don't start the hour anew.
        game.Host.UtcNow += TimeSpan.FromMinutes(59);
        game.Step();
        Assert.False(Comes());
        game.Host.UtcNow += TimeSpan.FromMinutes(1);
        game.Step();
        Assert.True(Comes());
    }

    [Theory]
    [InlineData(PopupWindowType.MILESTONE)]
    [InlineData(PopupWindowType.SETTINGS)]
    [InlineData(PopupWindowType.ALL_ARTIFACTS_SET)]
    [InlineData(PopupWindowType.INBOX)]
    [InlineData(PopupWindowType.CREDITS)]
    [InlineData(PopupWindowType.ALL_HEROES)]
    [InlineData(PopupWindowType.STATS)]
    public void It_follows_some_windows_when_nothing_else_is_open(PopupWindowType type)
    {
        void OpenAndClose()
        {
            var window = PopUpManager.Show(type);
            game.Run(0.5);
            window.CloseThePop();
            game.Run(0.5);
        }
        for (int i = 0; i < 4 && Page == null; i++) OpenAndClose();
        ClosePage();
        // Two hours rule out the hourly limit, so the window left open below is what keeps the
        // page away.
        game.Host.UtcNow += TimeSpan.FromHours(2);
        game.Step();
        var other = PopUpManager.Show(PopupWindowType.COMMUNITY);
        game.Run(0.5);
        for (int i = 0; i < 4; i++) OpenAndClose();
        Assert.Null(Page);
        Assert.Equal(other, PopUpManager.Instance.GetFirstPopUp());
    }

    [Fact]
    public void None_comes_before_a_prestige_in_a_lesson_or_from_a_service_that_fails()
    {
        TestGame.Player.Prestige = 0;
        Assert.False(Comes());
        TestGame.Player.Prestige = 1;
        TestGame.Flow.CurrentGameScene = GameManager.GameScene.Transcend;
        Assert.False(Comes());
        TestGame.Flow.CurrentGameScene = GameManager.GameScene.Battle;
        ((LocalTolvo)CurrentGame.Promotion).Mood = ServiceMood.Fails;
        Assert.False(Comes());
        // A service that fails must not leave the game standing still.
        Assert.Equal(1f, Clock.Scale);
        ((LocalTolvo)CurrentGame.Promotion).Mood = ServiceMood.Answers;
        // The same requests succeed now, so each refusal above came from its own condition, and
        // the failure didn't use up the hour.
        Assert.True(Comes());
    }

    [Theory]
    [InlineData(-0.5, false)]
    [InlineData(0.5, true)]
    public void The_hour_outlives_a_restart_but_not_a_clock_that_was_wrong(double hours, bool comes)
    {
        // Half an hour ago is within the hour, so no page comes. Half an hour ahead can't be a
        // past showing, so it is ignored and one comes.
        var saved = JsonNode.Parse($$"""{"crossPromo":"{{Clock.UtcNow.AddHours(hours):o}}"}""")!;
        ((ILocalSaveDataHandler)Ads).LoadSaveData(1, saved);
        Assert.Equal(comes, Comes());
    }

    [Fact]
    public void A_restart_frees_the_game()
    {
        Assert.True(Comes());
        // The restart happens while the page is open and holds the clock, so both time scales must
        // return to 1.
        RestartManager.RestartFromLoading(false);
        game.RunUntil(static () => LoadingManager.isInstanceReady);
        Assert.Equal((1f, 1f, false), (Clock.Scale, Tweens.TimeScale, TolvoAgent.Instance.IsCovering));
    }

    [Fact]
    public void The_menu_leads_to_all_of_them()
    {
        var hud = HUDUIManager.Instance;
        game.Tap(hud.MenuButton.GameObject);
        game.Run(0.5);
        game.Tap(hud.All<ImageButton>().Single(static e => e.toggleGraphics.Length > 1 && e.toggleGraphics[1] is ToggleRichText { textLabel.Value: "More games" }).GameObject);
        game.Run(0.5);
        game.TapAt(new(0, 500, 0));
        game.Run(0.5);
        // The page outlives the first Escape, which undoes what the tap opened; the second closes
        // the page.
        for (int i = 0; i < 2; i++)
        {
            Assert.NotNull(Page);
            game.Engine.InputSink.KeyPressed(Key.Escape);
            game.Run(0.5);
        }
        Assert.Equal((null, false, false), (Page, PluginAgent.Instance.HasDialog, TolvoAgent.Instance.IsCovering));
    }
}
