/*
 * Plays the Midas lesson up to its window and leaves that by either way out, the film or closing
 * it. Both end the lesson and move the road on by one, but only the film brings level 1.
 */
namespace Trovanites.Game.Tests;

public sealed class MidasLessonTests : RoadLessonTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_golden_cat_wakes_for_a_film(bool isWatched)
    {
        CurrentGame.Videos = new QuickVideos();
        int road = StartAt(RewardType.Midas, "perk", "rune", "mask", "pet", "god", "shop");
        ClawOfMidasPopUp? window = null;
        // PlayUntil won't do here: it would close the Midas window as soon as the taps are free,
        // before the test can choose.
        game.RunUntil(() =>
        {
            game.DoLesson();
            window = PopUpManager.Instance.GetFirstPopUp() as ClawOfMidasPopUp;
            if (PopUpManager.Instance.GetFirstPopUp() is { isCancellable: true } other and not ClawOfMidasPopUp) other.CloseThePop();
            return window != null && !Lessons.HoldsTaps;
        });
        Assert.Equal((false, true), (Lessons.HasUnlockMidas, TestGame.Flow.IsPause));
        if (isWatched) game.Tap(window!.GetFirstAdButton.GameObject);
        else window!.CloseThePop();
        game.Run(1);
        Assert.Equal((true, road + 1, false, isWatched ? 1 : 0), (Lessons.HasUnlockMidas, Road, Lessons.IsTutorialRunning || TestGame.Flow.IsPause, MidasManager.Instance.Level));
    }
}
