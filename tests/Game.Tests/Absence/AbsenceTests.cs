/*
 * Checks what a player gets for time away: gold that waits in the IdleGoldPopUp, stages and masks
 * after a prestige, and charge for the ultimates. Most tests call Start to build a game at a
 * chosen stage and then go away, either with Leave, where the same game lives on, or with
 * CloseFor, where it is closed and loaded again from folder at a later time. Afterwards they
 * compare Player and Window with the formula for idle gold. CloseFor replaces game, so Player and
 * Window are looked up afresh at each use.
 */
namespace Trovanites.Game.Tests;

public sealed class AbsenceTests : RestartTest
{
    const double Minute = 60, Hour = 3600, Day = 86400;

    static PlayerManager Player => TestGame.Player;
    /// <summary>
    /// Null also when the window found is of another kind.
    /// </summary>
    static IdleGoldPopUp? Window => PopUpManager.Instance.GetFirstPopUp(true) as IdleGoldPopUp;

    /// <summary>
    /// IncreaseStages and LevelUp add to what is there, so they get the distance from 1: stage 30
    /// takes 29 more stages. The comeback reward is marked as claimed, which keeps its window out
    /// of tests with long absences.
    /// </summary>
    void Start(int stage, int prestige, int heroLevel)
    {
        game = TestGame.Started(folder: folder);
        Player.IncreaseStages(stage - 1, 0, 0, true);
        Player.Prestige = prestige;
        Player.SetComebackRewardIsClaimed();
        TestGame.Heroes.Heroes[0].LevelUp(heroLevel - 1, true);
        game.Run(1);
    }

    void CloseFor(double seconds)
    {
        // The tests set Prestige directly on the running player, so both values are carried over
        // the restart by hand and put back before the game runs on.
        var (prestige, highest) = (Player.Prestige, Player.MaxStage);
        game = TestGame.Returned(folder, game.Close().AddSeconds(seconds));
        (Player.Prestige, Player.MaxStage) = (prestige, highest);
        game.Run(0.5);
    }

    void Leave(double seconds)
    {
        game.Away(seconds);
        game.Run(0.1);
    }

    [Fact]
    public void Words_name_the_stage_from_which_gold_waits()
    {
        game = new();
        // The texts have to name the same stage as the constant, so a change to one without the
        // other fails here.
        Assert.All((string[])["UI_QUIT_EARLY", "UI_VIDEO_TIP_3", "PAGE_GUIDE"], static key => Assert.Contains($"From stage {GameManager.FirstStageWithIdleGold} on", Language.Get(key, "game")));
    }

    [Theory]
    [InlineData(Minute, false)]
    [InlineData(Minute, true)]
    [InlineData(Hour, false)]
    [InlineData(Hour, true)]
    [InlineData(3 * Day, false)]
    [InlineData(3 * Day, true)]
    public void Gold_waits_after_an_absence(double seconds, bool isClosed)
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        if (isClosed) CloseFor(seconds);
        else Leave(seconds);
        // Less than two minutes pay nothing, and time beyond two days adds nothing: three days,
        // 259,200 seconds, count as 172,800. For the minute expected is 0, so the next line
        // compares 1 with 1 instead of dividing by it.
        double expected = seconds < 120 ? 0 : FormulaCalculations.CalculateIdleGold(Player.GetCurrentStageMonsterGold(), Math.Min(seconds, 2 * Day)).ToDouble();
        Assert.Equal(1, seconds < 120 ? 1 : Player.UncollectedOfflineGold.ToDouble() / expected, 0.02);
        Assert.Equal((30, seconds >= 120), (Player.Stage, Window != null));
        if (Window == null) return;

        // From zero, Gold shows almost purely what the window pays out. The wide tolerance leaves
        // room for what else comes in during these four seconds.
        Player.Gold = 0;
        game.Run(1);
        Window.CloseThePop();
        game.Run(3);
        Assert.Equal(1, Player.Gold.ToDouble() / expected, 0.2);
        Assert.Equal(0, Player.UncollectedOfflineGold.ToDouble());
        // Another minute is too short to pay, so a window here would mean that the collected gold
        // was offered again.
        Leave(Minute);
        Assert.Null(Window);
    }

    /// Minimised or closed, its time goes by.
    [Theory]
    [InlineData(PowerUpManager.PowerUpType.GoldMonster, false, 8 * Hour, 1, 0)]
    [InlineData(PowerUpManager.PowerUpType.GoldBoost, false, 8 * Hour, 1, 0)]
    [InlineData(PowerUpManager.PowerUpType.GoldBoost, false, 10 * Minute, 2, 20 * Minute)]
    [InlineData(PowerUpManager.PowerUpType.GoldBoost, true, 10 * Minute, 2, 20 * Minute)]
    public void A_boost_pays_no_absence_that_it_did_not_outlast(PowerUpManager.PowerUpType type, bool isClosed, double seconds, double factor, double left)
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        // This is the gold without a boost; factor says how many times as much must wait. Ten
        // minutes away leave GoldBoost 20 of its 30 minutes and pay double, while eight hours
        // outlast it and pay the plain sum.
        double expected = FormulaCalculations.CalculateIdleGold(Player.GetCurrentStageMonsterGold(), seconds).ToDouble();
        if (type == PowerUpManager.PowerUpType.GoldBoost) PowerUpManager.Instance.SetAmount(type, 1);
        else PowerUpManager.Instance.ActivatePowerUp(type);
        if (isClosed) CloseFor(seconds);
        else Leave(seconds);
        Assert.Equal(factor, Player.UncollectedOfflineGold.ToDouble() / expected, 0.1);
        var boost = PowerUpManager.Instance.GetPowerUp(type);
        // A boost that has ended counts as 0 seconds left, whatever its DurationRemaining says.
        Assert.Equal(left, boost.IsActive ? boost.DurationRemaining : 0, 5.0);
    }

    /// They fall again as the game begins.
    [Fact]
    public void No_lesson_about_the_fallen_lies_over_the_greeting()
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        ILocalSaveDataHandler lessons = TutorialManager.Instance;
        // Marks the lesson about death as not yet learned, by changing the tutorial's own save
        // data and loading it back, so that the fallen hero gives cause for it.
        var known = lessons.GetSaveData()!;
        known["death"] = false;
        lessons.LoadSaveData(SaveSystem.Instance.CurrentSaveDataVersion, known);
        TestGame.Heroes.Heroes[0].Suicide();
        var end = game.Close();
        game = new(folder);
        // The clock has to stand an hour later before the first step, so that the game starts into
        // the absence.
        game.Host.UtcNow = end.AddSeconds(Hour);
        game.Step();
        game.TapAt(Vector3.Zero);
        game.Load();
        game.RunUntil(static () => Window != null);
        game.Run(2);
        Assert.Equal((Character.State.Dead, false), (TestGame.Heroes.Heroes[0].CurrentState, TutorialManager.Instance.HoldsTaps));
        // Closing the windows again and again must bring the lesson in the end. This shows that it
        // was only put off by the greeting, not lost.
        game.RunUntil(static () =>
        {
            PopUpManager.Instance.TerminateAllPop();
            return TutorialManager.Instance.HoldsTaps;
        });
    }

    /// The gold may still be doubled.
    [Fact]
    public void A_double_click_on_the_window_before_leaves_the_greeting_open()
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.SETTINGS);
        Leave(Hour);
        game.Run(2);
        // The first tap may close the settings, and the second, a quarter of a second later, would
        // then meet the greeting that takes their place.
        for (int i = 0; i < 2; i++)
        {
            game.TapAt(new(0, 900, 0));
            game.Run(0.25);
        }
        game.Run(2);
        Assert.IsType<IdleGoldPopUp>(PopUpManager.Instance.GetFirstPopUp());
    }

    [Fact]
    public void The_next_window_waits_for_the_coins()
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        Leave(Hour);
        game.Run(1);
        var next = PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CREDITS);
        double earned = Player.UncollectedOfflineGold.ToDouble(), before = Player.Gold.ToDouble();
        Window!.CloseThePop();
        // The credits wait behind the greeting, and at the moment they become active the gold must
        // already be in. There is no upper bound, since monsters may pay as well.
        game.RunUntil(() => next.GameObject.ActiveSelf);
        Assert.InRange(Player.Gold.ToDouble() - before, earned * 0.99, double.MaxValue);
    }

    [Fact]
    public void Who_has_prestiged_gets_on_but_not_past_his_limit()
    {
        Start(stage: 100, prestige: 1, heroLevel: 80);
        // He has been at stage 100 and now stands at 20, which leaves room to climb while the
        // absence lasts.
        Player.IncreaseStages(-80, 0, 0, true);
        // Stage 5 already lies behind him and 30 is passed on the way, which makes the two masks
        // expected below. 90 is still ahead after one hour.
        Player.maskDropStages = [5, 30, 90];
        game.PlayTo(GameManager.WaveType.Boss);
        Leave(Hour);
        int reached = Player.Stage;
        Assert.InRange(reached, 50, 54);
        Assert.Equal((GameManager.WaveType.Normal, 1, 2), (TestGame.Flow.CurrentWaveType, Player.CurrentWave, Player.UnidentifiedMasks));
        Assert.Equal(MonsterType.Normal, TestGame.Enemies.SaveMonsterType);
        game.Run(2);
        Assert.Equal(reached, Player.Stage);
        Assert.All(TestGame.Enemies.Monsters, m => Assert.Equal(reached, m.Level));

        // Until DefeatedJester is called the climb ends at 85, however long he is away. After it
        // the same three days take him to 100, the highest stage he had reached, and no further.
        Leave(3 * Day);
        Assert.Equal(85, Player.Stage);
        Player.DefeatedJester();
        Leave(3 * Day);
        Assert.Equal(100, Player.Stage);
    }

    /// Who stood there before is gone, and the mask monster among them has been counted.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_wave_afterwards_is_of_the_new_stage(bool isClosed)
    {
        Start(stage: 100, prestige: 1, heroLevel: 80);
        Player.IncreaseStages(-80, 0, 0, true);
        // Set on the server's player as well as on the game's, so that the mask stage also holds
        // in the case that closes the game and loads it again.
        game.Server.Give(more: static turn => turn.Player.maskDropStages = [20]);
        Player.maskDropStages = [20];
        game.Clear();
        // The absence has to begin while the mask monster stands alone on the field. Only then do
        // the checks below show that it is neither met again nor counted twice.
        game.RunUntil(static () => TestGame.Enemies.Monsters is [{ Type: MonsterType.Mask }]);
        if (isClosed) CloseFor(Hour);
        else Leave(Hour);
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        Assert.All(TestGame.Enemies.Monsters, static m => Assert.Equal((Player.Stage, MonsterType.Normal), (m.Level, m.Type)));
        game.Clear();
        game.Run(2);
        Assert.Equal((true, 1), (Player.Stage > 20, Player.UnidentifiedMasks));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Progress_leads_out_of_limbo(bool isClosed)
    {
        Start(stage: 100, prestige: 1, heroLevel: 80);
        Player.IncreaseStages(-80, 0, 0, true);
        game.PlayTo(GameManager.WaveType.Boss);
        TestGame.Flow.LeaveBoss();
        game.Run(2);
        // Makes sure that leaving the boss did lead into limbo, as otherwise the checks after the
        // absence would prove nothing.
        Assert.True(GameViewManager.Instance.IsInLimbo);
        if (isClosed) CloseFor(Hour);
        else Leave(Hour);
        game.Run(2);
        Assert.Equal((true, GameManager.WaveType.Normal, false), (Player.Stage > 20, TestGame.Flow.CurrentWaveType, GameViewManager.Instance.IsInLimbo));
        Assert.False(HUDUIManager.Instance.FightButton.GameObject.ActiveSelf);
        Assert.Equal(MonsterType.Normal, TestGame.Enemies.SaveMonsterType);
    }

    [Fact]
    public void Short_absences_never_count_twice()
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        // Each minute alone is below the two that pay. Added up they would reach 120 seconds and
        // open the window, and so would the ten minutes of play if they were taken for absence.
        CloseFor(Minute);
        game.Run(10 * Minute);
        CloseFor(Minute);
        Assert.Equal((0.0, null), (Player.UncollectedOfflineGold.ToDouble(), Window));
    }

    [Fact]
    public void An_absence_is_paid_once_however_long_its_window_waits()
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        CloseFor(Hour);
        double earned = Player.UncollectedOfflineGold.ToDouble();
        // Three restarts, three minutes of play and one more minute away follow while the window
        // stays open. None of them may add to the sum or pay the first hour again.
        for (int i = 0; i < 3; i++) CloseFor(Minute);
        game.Run(3 * Minute);
        Leave(Minute);
        Assert.Equal((earned, true), (Player.UncollectedOfflineGold.ToDouble(), Window != null));
    }

    /// A lesson that nobody reads may have the screen for hours.
    [Fact]
    public void What_is_played_until_an_absence_counts_is_no_part_of_it()
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        // While the lesson holds the screen the hour is not yet paid, so the sum is still 0 after
        // 15 minutes of play. As soon as the screen is given back the gold is there, for 3600
        // seconds and not for 4500.
        ScreenHold.Instance.Take(ScreenHolder.Lesson);
        Leave(Hour);
        game.Run(Hour / 4);
        Assert.Equal(0, Player.UncollectedOfflineGold.ToDouble());
        ScreenHold.Instance.GiveBack(ScreenHolder.Lesson);
        double expected = FormulaCalculations.CalculateIdleGold(Player.GetCurrentStageMonsterGold(), Hour).ToDouble();
        Assert.Equal(1, Player.UncollectedOfflineGold.ToDouble() / expected, 0.02);
    }

    [Fact]
    public void One_window_tells_of_all_absences_until_its_gold_is_collected()
    {
        Start(stage: 100, prestige: 1, heroLevel: 80);
        Player.IncreaseStages(-80, 0, 0, true);
        Player.maskDropStages = [25, 27, 90];
        Leave(5 * Minute);
        int first = Player.Stage;
        Leave(Hour);
        Assert.InRange(Player.Stage, first + 1, 99);
        // The window must show just two whole numbers: the stages gained since 20 over both
        // absences, and the two masks from stages 25 and 27. At stage 60 this would read "40 2".
        string all = $"{Player.Stage - 20} 2";
        Assert.Equal(all, Told());
        CloseFor(Minute);
        Assert.Equal(all, Told());

        // The words of the window are joined by '|', and only the pieces that are whole numbers
        // are kept.
        static string Told() => string.Join(' ', Window!.Words().Split('|').Where(static w => int.TryParse(w, out _)));
    }

    [Theory]
    [InlineData("collect")]
    [InlineData("escape")]
    [InlineData("wait")]
    [InlineData("quit")]
    public void A_watched_video_doubles_the_gold_whatever_ends_the_window(string end)
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        Leave(Hour);
        game.Run(0.5);
        double earned = Player.UncollectedOfflineGold.ToDouble();
        Player.Gold = 0;
        game.Tap(Window!.watchAdButton.GameObject);
        game.Run(5.5);
        // The VIP point proves that the video was watched to its end before the window is closed
        // in one of the four ways.
        Assert.Equal(1, ShopManager.Instance.VipPoints);
        if (end == "collect") Window.CloseThePop();
        if (end == "escape") Window.OnBackPressed();
        if (end == "quit")
        {
            CloseFor(10);
            // The doubled sum has to survive the restart, and this second tap must not double it
            // once more: the end result is still twice the first sum, not four times.
            game.Tap(Window!.watchAdButton.GameObject);
        }
        game.Run(4);
        // The window may have gone by itself during the four seconds, hence the question mark.
        Window?.CloseThePop();
        game.Run(3);
        Assert.Equal(2, Player.Gold.ToDouble() / earned, 0.2);
    }

    [Fact]
    public void A_second_video_doubles_only_what_came_in_since()
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        CloseFor(Hour);
        double earned = Player.UncollectedOfflineGold.ToDouble();
        for (int i = 1; i <= 2; i++)
        {
            game.Tap(Window!.watchAdButton.GameObject);
            game.Run(5.5);
            CloseFor(Hour);
            // In units of one hour's gold: the first video makes 2 of 1, and the next hour brings
            // 3. The second video adds only the hour that came since, which gives 4, and the last
            // hour makes 5. Doubling everything again would end at 7.
            Assert.Equal(2 * i + 1, Player.UncollectedOfflineGold.ToDouble() / earned, 0.05);
        }
    }

    [Fact]
    public void A_computer_that_sleeps_is_an_absence()
    {
        Start(stage: 30, prestige: 0, heroLevel: 12);
        // Only the clock jumps, with no call to Away or Close, so the game has to notice the eight
        // hours by itself.
        game.Host.UtcNow = game.Host.UtcNow.AddHours(8);
        game.Run(0.5);
        Assert.Equal(game.Host.UtcNow, TimeManager.Instance.ServerUtcTime, TimeSpan.FromSeconds(1));
        // Whoever opened it is there.
        Assert.InRange(Input.IdleSeconds, 0, 1);
        double expected = FormulaCalculations.CalculateIdleGold(Player.GetCurrentStageMonsterGold(), 8 * Hour).ToDouble();
        Assert.Equal(1, Player.UncollectedOfflineGold.ToDouble() / expected, 0.02);
    }

    [Fact]
    public void A_short_absence_charges_the_ultimates()
    {
        game = TestGame.Started(3);
        int before = TestGame.Heroes.Heroes[0].UltimateCharge;
        game.Away(100);
        game.Run(1);
        // A hundred seconds are too short for gold but still bring about one point of charge for
        // every five seconds.
        Assert.InRange(TestGame.Heroes.Heroes[0].UltimateCharge - before, 19, 22);
    }
}
