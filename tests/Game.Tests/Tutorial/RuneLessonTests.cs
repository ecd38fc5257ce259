/*
 * Covers the rune lessons of the road: the first rune is put on, two equal ones are fused, and a
 * lesson left by the back key doesn't spoil the one after it. Each test starts at its milestone
 * and ends by checking whether lesson, pause and held taps are as they should be.
 */
namespace Trovanites.Game.Tests;

public sealed class RuneLessonTests : RoadLessonTest
{
    [Fact]
    public void The_first_rune_of_the_road_is_worn()
    {
        int road = StartAt(RewardType.TutorialRune, "fairy");
        PlayUntil(static () => Lessons.HasFirstRune);
        // Rune 50 must sit in the first slot of the dog.
        Assert.Equal((50, road + 1), (TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!.EquippedRuneIds[0], Road));
        PlayUntil(static () => !Lessons.IsTutorialRunning && !PopUpManager.Instance.HasPopStack());
        Assert.Equal((false, false), (TestGame.Flow.IsPause, Lessons.HoldsTaps));
    }

    /// A tap beside its opening changes nothing.
    [Fact]
    public void Who_leaves_its_last_words_by_the_back_key_gets_the_next_lesson_whole()
    {
        StartAt(RewardType.TutorialRune, "fairy", "death");
        PlayUntil(static () => Lessons.HasFirstRune);
        // Two presses, a second apart, so that each window has time to close before the next
        // press. The lesson must be over after them.
        for (int windows = 2; windows > 0; windows--)
        {
            game.Engine.InputSink.KeyPressed(Key.Escape);
            game.Run(1);
        }
        Assert.False(Lessons.IsTutorialRunning);
        // The mask and its claim button have to be there before the next lesson is started by
        // hand.
        TestGame.Player.IncreaseUnidentifiedMask(1, true);
        HUDUIManager.Instance.ToggleNewMaskClaimButton(on: true);
        Lessons.StartMaskDropTutorial();
        game.Run(2);
        game.TapAt(new(0, 700, 0));
        // Taps are still held, so the tap beside the opening has not ended the lesson.
        Assert.True(Lessons.HoldsTaps);
    }

    [Fact]
    public void Two_equal_runes_of_the_road_are_fused()
    {
        StartAt(RewardType.TutorialRuneFuse, "rune", "mask", "shop");
        game.RunUntil(() =>
        {
            game.DoLesson();
            // While the lesson holds the taps, or no window is open, there is nothing to press and
            // only the end is checked. popUpRunning keeps the loop from ending while windows are
            // still being handled.
            if (Lessons.HoldsTaps || PopUpManager.Instance.GetFirstPopUp() is not { } shown)
                return Lessons.HasFirstRuneFuse && !Lessons.IsTutorialRunning && !PopUpManager.Instance.popUpRunning;
            // The fuse window is tapped when at rest and left alone while it moves. It never
            // reaches CloseThePop, since the branch below also asks for a window at rest.
            if (shown is RuneFusePopUp { IsAnimating: false } fuse) game.Tap(fuse.fuseButton.GameObject);
            else if (shown.isCancellable && !shown.IsAnimating) shown.CloseThePop();
            return false;
        });
        Assert.Equal((2, false, false), (RunesManager.Instance.HighestRuneLevel, TestGame.Flow.IsPause, Lessons.HoldsTaps));
    }
}
