/*
 * Plays the orb tournament lesson up to its first fever and through several ways of interrupting
 * it. The constructor forgets the lesson, joins a tournament, starts the lesson and runs until a
 * tap is asked for, so the tests share that starting point. From there they follow the lesson,
 * ignore it or end the event, then check that the screen is released or that monsters come back.
 */
namespace Trovanites.Game.Tests;

public sealed class TournamentLessonTests : IDisposable
{
    readonly TestGame game = TestGame.Started(31, 1);

    static TutorialManager Lessons => TutorialManager.Instance;
    static OrbsRailUIView Rail => TestGame.Rail;

    public TournamentLessonTests()
    {
        TestGame.Forget("orbTournament");
        Tournament.Join(3);
        Lessons.StartOrbTournamentTutorial();
        game.RunUntil(static () => Lessons.AsksForTapAt != null);
    }

    public void Dispose() => game.Dispose();

    /// Who opens it himself in the moment before closes it first: of two, the lower one would offer a reward that is taken.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_fever_ends_in_the_tournaments_window(bool isTapped)
    {
        game.RunUntil(() => game.DoLesson() && Rail.OrbFeverStarted);
        Assert.Equal((true, true), (Lessons.HasFirstOrbTournament, Lessons.IsTutorialRunning));
        if (isTapped)
        {
            // The window is opened and shut by hand once the fever is over; the window for
            // changing the name must still follow, just as it does without this detour.
            game.RunUntil(static () => !Rail.OrbFeverStarted);
            HUDUIManager.Instance.GetEventButton(EventCode.OrbTournament)!.TriggerClick();
            game.Run(5);
            Assert.IsType<EventOrbTournamentPopUp>(PopUpManager.Instance.GetFirstPopUp()).CloseThePop();
        }
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ChangeNamePopUp { IsAnimating: false });
        Assert.True(Lessons.IsTutorialRunning);
        // Closing one window may bring up another, so the front one is closed until none is left.
        // Only then does the lesson count as finished.
        while (PopUpManager.Instance.GetFirstPopUp() is { } open)
        {
            open.CloseThePop();
            game.Run(1);
        }
        Assert.Equal((false, false, false), (Lessons.IsTutorialRunning, Lessons.IsOrbTournamentTutorialReady, TestGame.Flow.IsPause));
    }

    [Fact]
    public void The_battle_goes_on_after_a_void_monster_that_fell_during_the_first_fever()
    {
        game.RunUntil(() => game.DoLesson() && Rail.OrbFeverStarted);
        BeatVoidMonster();
        for (; PopUpManager.Instance.GetFirstPopUp() is { } open; game.Run(1)) open.CloseThePop();
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
    }

    [Fact]
    public void The_battle_goes_on_after_a_void_monster_that_fell_while_nobody_was_there()
    {
        // Forty seconds without a tap leave the battle unpaused, while the lesson itself stays
        // open even after the boss has fallen.
        game.Run(40);
        Assert.False(TestGame.Flow.IsPause);
        BeatVoidMonster();
        Assert.True(Lessons.IsTutorialRunning);
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
    }

    void BeatVoidMonster()
    {
        // The void monster is set before the boss wave restarts, because the restart is what
        // brings it onto the field.
        game.PlayTo(GameManager.WaveType.MiniBoss);
        TestGame.Enemies.SetSaveMonster(MonsterType.Void);
        TestGame.Enemies.RestartBossWave(TestGame.Player.Stage, GameManager.WaveType.MiniBoss);
        game.Clear();
        Assert.True(GameViewManager.Instance.IsWarpOpen);
        game.Run(20);
    }

    [Fact]
    public void A_tournament_that_ends_meanwhile_lets_go_of_the_screen()
    {
        EventsManager.Instance.UpdateEventState(EventsManager.Instance.GetEvent(EventCode.OrbTournament)!, EventState.Ended);
        game.Run(1);
        Assert.Equal((false, false, false, false), (Lessons.HoldsTaps, Lessons.IsTutorialRunning, Lessons.HasFirstOrbTournament, TestGame.Flow.IsPause));
    }
}
