/*
 * Plays the first battle as a new player would and notes which lesson texts appear, in their
 * order. PlayUntil drives it: on each check it lets the game do what the lesson asks, has Listen
 * add new words to told, and only then looks at the condition. Start opens the game on the folder
 * of the test, so a game disposed and started again goes on from what was saved there.
 */
namespace Trovanites.Game.Tests;

public sealed class FirstBattleTests : RestartTest
{
    static TutorialManager Lessons => TutorialManager.Instance;
    static Hero Dog => TestGame.Heroes.Heroes[0];

    public FirstBattleTests() => game = Start();

    TestGame Start()
    {
        var next = new TestGame(folder);
        next.Load();
        return next;
    }

    /// <summary>
    /// In the order in which a whole run must tell them: the first test compares this list with
    /// told as it stands.
    /// </summary>
    static readonly string[] Keys = ["START1", "START2", "START3", "START4", "ORBSKILL", "ULTI", "ULTI2", "SPARKS", "SPARKS2", "UPGRADE", "TALENT1", "TALENT2", "TALENT3", "TALENT4", "TALENT5"];
    readonly List<string> told = [];

    /// <summary>
    /// Active is not enough, since a button may wait beyond the edge: it must lie within 540 of the
    /// middle and below 960.
    /// </summary>
    static bool IsSeen(Component button) => button.GameObject.ActiveInHierarchy && MathF.Abs(button.Transform.Position.X) < 540 && button.Transform.Position.Y < 960;

    /// Notes every box of words once.
    bool Listen()
    {
        // What leads elsewhere stays away.
        var hud = HUDUIManager.Instance;
        // Holds from the first words until the game has started. The mask button is judged by its
        // x alone, even while inactive.
        Assert.False(told.Count > 0 && !Lessons.HasStartedGame && (IsSeen(hud.DailyQuestButton) || MathF.Abs(hud.NewMaskButton.Transform.Position.X) < 540));
        var words = Lessons.All<Text>();
        // Compares with the parsed text, as that is what the box shows. A key already in told is
        // skipped, so each is noted at its first appearance.
        told.AddRange(Keys.Where(k => !told.Contains(k) && words.Exists(w => w.GameObject.ActiveInHierarchy && w.Value == UIManager.GetParsedTutorialString("TUTORIAL_INFO_" + k, "tutorial"))));
        return true;
    }

    /// <summary>
    /// Listen returns true just to fit into this chain. While DoLesson returns false, neither the
    /// words nor the condition are looked at.
    /// </summary>
    void PlayUntil(Func<bool> condition) => game.RunUntil(() => game.DoLesson() && Listen() && condition());

    void Close()
    {
        game.Run(1);
        // A window can refuse to close at first, so the tap waits for isCancellable. There must be
        // a window by now, or this fails on null.
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp()!.isCancellable);
        game.Tap(PopUpManager.Instance.GetFirstPopUp()!.closeButton!.GameObject);
        game.Run(1);
    }

    [Fact]
    public void A_new_player_is_led_to_his_first_talent()
    {
        // Whoever leaves in the middle begins anew. His gift waits for the end.
        game.Host.Links.Enqueue("trovanites://gift/FIRST-SPARK");
        PlayUntil(static () => TestGame.Player.Stage == 1);
        // The old game has to go before the next one opens the same folder.
        game.Dispose();
        game = Start();
        Assert.Equal((0, false), (TestGame.Player.Stage, Lessons.HasStartComic));
        told.Clear();

        PlayUntil(() => told.Contains("ULTI2"));
        Assert.All(TestGame.Rail.Orbs, static o => Assert.True(o.Owner!.CanActivateOrb));
        PlayUntil(static () => UIManager.Instance.IsMenuOpen);
        Assert.Equal(0, Dog.StatContainer.GetBuffsCount);   // he learns from his own strength
        game.Run(1.5);
        game.DoubleClick(UIManager.Instance.GetMenuUI<HeroUpgradeUI>().TutorialHeroItem.upgradeButton.GameObject);
        // Both clicks of the double click have to count.
        Assert.Equal(2, Dog.Exp);
        PlayUntil(static () => Dog.MaxChainLength > 1);
        Close();
        PlayUntil(static () => Lessons.HasStartedGame);
        Assert.Equal(Keys, told);

        // The window stays open until the player has seen enough; the first tap puts the talent away.
        Assert.Equal((true, true, true), (TestGame.Flow.IsPause, Lessons.IsTutorialRunning, SaveSystem.Instance.IsSaveEnabled));
        // One or two windows may be open here, and Close would fail without any, hence the check
        // before each round.
        for (int i = 0; i < 2 && PopUpManager.Instance.HasPopStack(); i++) Close();
        Assert.Equal((false, false, true), (TestGame.Flow.IsPause, Lessons.IsTutorialRunning, UIManager.Instance.IsBackButtonEnabled));
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is DeeplinkGiftPopUp);

        game.Dispose();
        game = Start();
        Assert.Equal((true, 1, true), (Lessons.HasStartedGame, TestGame.Player.Stage, Dog.MaxChainLength > 1));
    }

    [Theory]
    [InlineData("ORBSKILL")]
    [InlineData("ULTI2")]
    public void It_waits_for_whoever_turns_away(string words)
    {
        PlayUntil(() => told.Contains(words));
        game.Run(1);
        Assert.True(TestGame.Flow.IsPause);
        // A minute without a touch doesn't let this battle go on, unlike the later lessons, which
        // give way after half as long.
        game.Run(60);
        Assert.True(TestGame.Flow.IsPause);
        PlayUntil(static () => UIManager.Instance.IsMenuOpen);
    }

    [Fact]
    public void A_wave_that_comes_just_before_the_first_ultimate_still_explains_its_gold()
    {
        PlayUntil(static () => Dog.IsUltimateReady);
        game.Run(0.6);
        TestGame.Enemies.SpawnNewWave(1, GameManager.WaveType.Normal, true);
        PlayUntil(static () => UIManager.Instance.IsMenuOpen);
        // The first five are START1 to START4 and ORBSKILL. ULTI2 is missing because the wave came
        // in between, but both texts about the sparks still follow.
        Assert.Equal(["ULTI", "SPARKS", "SPARKS2"], told[5..]);
    }
}
