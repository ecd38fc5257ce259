/*
 * Feeds links into the host's queue and checks which window appears and what the player owns
 * afterwards. A link is read, its code goes to the server, and the gift or a refusal is shown when
 * the game has room for it. The tests break this path at different points: a lesson begins, the
 * answer is lost, the connection fails or the program dies. Restarts use the same folder, so what
 * was stored survives while the objects are new.
 */
namespace Trovanites.Game.Tests;

/// Links that the system hands to the program. Anybody may have written them.
public sealed class DeeplinkTests : RestartTest
{
    static PlayerManager Player => TestGame.Player;
    static PopUp? Window => PopUpManager.Instance.GetFirstPopUp();

    public DeeplinkTests()
    {
        game = TestGame.Started(5, folder: folder);
        // Waits until gifts may be shown; otherwise a link opened by a test could be held back,
        // and a missing window would prove nothing.
        game.RunUntil(static () => TestGame.Flow.CanShowGifts);
    }

    /// <summary>
    /// Runs after every test here: whatever the link said, the program must not have opened an
    /// address.
    /// </summary>
    public override void Dispose()
    {
        Assert.Empty(game.Host.OpenedUrls);
        base.Dispose();
    }

    /// <summary>
    /// Starts the program again on the same folder. The links are queued before loading, so the
    /// game finds them as if they had started it. The wait ends at a window or when gifts may be
    /// shown, whichever comes first.
    /// </summary>
    void Return(DateTime now, params string[] links)
    {
        game = new(folder);
        game.Host.UtcNow = now;
        foreach (string link in links) game.Host.Links.Enqueue(link);
        game.Load();
        game.RunUntil(static () => Window != null || TestGame.Flow.CanShowGifts);
    }

    void Open(string link)
    {
        game.Host.Links.Enqueue(link);
        game.Run(0.5);
    }

    /// <summary>
    /// A gift window can't be closed straight away, so this waits until it may be. The time
    /// afterwards lets the next window in the queue open.
    /// </summary>
    void CloseGift()
    {
        game.RunUntil(static () => Window!.isCancellable);
        Window!.CloseThePop();
        game.Run(0.5);
    }

    [Theory]
    [InlineData("trovanites://gift/FIRST-SPARK", typeof(DeeplinkGiftPopUp), 100)]
    [InlineData("TROVANITES://gift/FIRST-SPARK/", typeof(DeeplinkGiftPopUp), 100)]
    [InlineData("trovanites://open?deep_link_value=gift,%20FIRST-SPARK", typeof(DeeplinkGiftPopUp), 100)]
    [InlineData("trovanites://open?deep_link_value=gift,../../GAMEDATA", typeof(DeeplinkGiftFailedPopUp), 0)]
    [InlineData("trovanites://open?deep_link_value=shop,FIRST-SPARK", null, 0)]
    [InlineData("trovanites://gift/NOT-A-CODE", typeof(DeeplinkGiftFailedPopUp), 0)]
    [InlineData("trovanites://gift/FIRST-SPARK?next=https://evil.example", typeof(DeeplinkGiftFailedPopUp), 0)]
    [InlineData("trovanites://gift/../../GAMEDATA", typeof(DeeplinkGiftFailedPopUp), 0)]
    [InlineData("trovanites://gift/FIRST-SPARK\n; rm -rf ~", typeof(DeeplinkGiftFailedPopUp), 0)]
    [InlineData("https://evil.example/gift/FIRST-SPARK", typeof(DeeplinkGiftFailedPopUp), 0)]
    [InlineData("trovanites:", typeof(DeeplinkGiftFailedPopUp), 0)]
    [InlineData("trovanites://shop/FIRST-SPARK", null, 0)]
    public void A_link_brings_the_gift_of_its_code_and_nothing_else(string link, Type? shown, long gems)
    {
        Open(link);
        Assert.Equal((shown, gems), (Window?.GetType(), Player.Gem));
        // Nothing of the link may remain, in memory or in the preferences, or it could be played
        // again later.
        Assert.Equal((false, ""), (DeeplinkManager.Instance.HasDeeplinkData, Preferences.GetText("CONVERSION_DEEPLINK")));
    }

    [Fact]
    public void The_same_gift_comes_once_and_links_wait_for_each_other()
    {
        game.Host.Links.Enqueue("trovanites://gift/FIRST-SPARK");
        game.Host.Links.Enqueue("trovanites://gift/LUCKY-THREE");
        game.Run(0.5);
        // Both links were waiting, but only the first has paid out: the 3 tokens of the second
        // come after the first window is closed.
        Assert.Equal((100, 0), (Player.Gem, Player.FateToken));
        CloseGift();
        Assert.IsType<DeeplinkGiftPopUp>(Window);
        Assert.Equal((100, 3), (Player.Gem, Player.FateToken));
        CloseGift();
        Open("trovanites://gift/FIRST-SPARK");
        Assert.IsType<DeeplinkGiftFailedPopUp>(Window);
        Assert.Equal((100, 3), (Player.Gem, Player.FateToken));
    }

    [Fact]
    public void A_lesson_that_begins_before_the_answer_comes_first()
    {
        game.Host.Links.Enqueue("trovanites://gift/FIRST-SPARK");
        // The lesson must begin while the question is under way. The answer then has time to
        // arrive, but its window waits, and opens within the very call that ends the lesson.
        game.RunUntil(static () => DeeplinkManager.Instance.IsCheckingWithServer);
        TutorialManager.Instance.ToggleTutorialRunning(true);
        game.Run(0.5);
        Assert.Null(Window);
        TutorialManager.Instance.ToggleTutorialRunning(false);
        Assert.IsType<DeeplinkGiftPopUp>(Window);
    }

    [Fact]
    public void Gifts_that_never_arrived_come_at_the_next_start()
    {
        // The server gets the question, but its answer is dropped. The second link waits behind
        // the first, so the program dies with both unfinished.
        CurrentGame.Cloud = new FaultyNetwork(game.Server) { LosesAnswers = true };
        Open("trovanites://gift/LUCKY-THREE");
        Open("trovanites://gift/FIRST-SPARK");
        Assert.True(DeeplinkManager.Instance.IsCheckingWithServer);
        Return(game.Die());
        Assert.Equal((0, 3), (Player.Gem, Player.FateToken));
        // Another greeting waits behind the first one.
        var greeting = PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CREDITS);
        CloseGift();
        Assert.Same(greeting, Window);
        greeting.CloseThePop();
        game.Run(3);
        Assert.IsType<DeeplinkGiftPopUp>(Window);
        Assert.Equal((100, 3), (Player.Gem, Player.FateToken));
        // Two more starts must bring neither gift again nor show a window.
        for (int i = 0; i < 2; i++) Return(game.Die());
        Assert.Equal((3, null), (Player.FateToken, Window));
    }

    [Fact]
    public void Without_a_connection_the_player_may_try_again()
    {
        var network = new FaultyNetwork(game.Server) { IsConnectionReachable = false };
        CurrentGame.Cloud = network;
        Open("trovanites://gift/FIRST-SPARK");
        var question = Assert.IsType<DeeplinkGiftErrorPopUp>(Window);
        // Trying again without a connection keeps the same window open. Only the try after the
        // connection returns closes it and brings the gems.
        game.Tap(question.yesButton.GameObject);
        game.Run(0.3);
        Assert.Equal((question, 0), (Window, Player.Gem));
        network.IsConnectionReachable = true;
        game.Tap(question.yesButton.GameObject);
        game.Run(0.5);
        Assert.Equal((false, 100), (question.Exists(), Player.Gem));
        Assert.IsType<DeeplinkGiftPopUp>(Window);
    }

    [Fact]
    public void A_link_that_starts_the_program_in_vain_is_told_once()
    {
        var now = game.Die();
        // The network is handed over with the new game, since the link is dealt with during the
        // start. It answers submitPlayerAction with an empty reply, so the gift can't be given.
        game = new(folder, static server => new FaultyNetwork(server) { Answer = static function => function == "submitPlayerAction" ? new() : null });
        game.Host.UtcNow = now;
        game.Host.Links.Enqueue("trovanites://gift/FIRST-SPARK");
        game.Load();
        game.RunUntil(static () => Window is DeeplinkGiftErrorPopUp);
        game.Run(0.5);
        Window!.CloseThePop();
        game.RunUntil(static () => TestGame.Flow.CanShowGifts);
        // A minute without another window shows that the failed link is not tried and reported
        // again.
        game.Run(60);
        Assert.Null(Window);
    }

    [Theory]
    [InlineData("trovanites://gift/FIRST-SPARK")]
    [InlineData("trovanites://open?deep_link_value=gift,FIRST-SPARK")]
    public void A_link_that_starts_the_program_is_shown_when_the_player_can_see_it(string link)
    {
        Return(game.Die(), link);
        // Return may stop as soon as gifts can be shown, which can be just before the window
        // opens.
        game.RunUntil(static () => Window != null);
        Assert.IsType<DeeplinkGiftPopUp>(Window);
        Assert.Equal(100, Player.Gem);
    }
}
