/*
 * Checks that the team burst lesson holds the screen with the gauge charged to 330 after one
 * prestige, doesn't start without one, and leaves the game unpaused in both cases.
 */
namespace Trovanites.Game.Tests;

public sealed class TeamBurstLessonTests
{
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void The_gauge_is_shown_in_the_first_run_after_a_prestige(int prestige, bool isShown)
    {
        using var game = TestGame.Started(1, prestige);
        var lessons = TutorialManager.Instance;
        TestGame.Forget("teamBurst");
        TestGame.Rail.ToggleOrbSpawn(false);
        game.TapAt(Vector3.Zero);
        TestGame.Player.IncreaseStages(1, 0, 0, true);
        game.Run(1);
        Assert.Equal((isShown, isShown ? 330 : 0), (lessons.HoldsTaps, TestGame.Rail.TeamBurstCharge));
        // Each pass plays a step of the lesson before it asks whether the lesson is over.
        game.RunUntil(() => game.DoLesson() && !lessons.IsTutorialRunning);
        Assert.Equal((isShown, false, false), (lessons.HasUnlockAstralBurst, lessons.HoldsTaps, TestGame.Flow.IsPause));
    }
}
