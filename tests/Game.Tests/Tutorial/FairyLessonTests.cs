/*
 * Plays a saved game until the first fairy has been met, and checks that she leaves the battle
 * running, no taps held, no fairy behind and some gold. The save puts the player either just
 * before her milestone or just past it; the loop then does what the lessons ask.
 */
namespace Trovanites.Game.Tests;

public sealed class FairyLessonTests
{
    /// From the road, or with the next fairy for those who have passed it.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_fairy_waits_to_be_tapped(bool isPassed)
    {
        using var game = new TestGame();
        // With the first fairy milestone at index 10, lastClaim would be 10 for the one who still
        // meets it and 11 for the one who has passed it.
        int road = MilestoneManager.Datas.IndexOf(MilestoneManager.Datas.First(static m => m.RewardType == RewardType.Fairy)) + (isPassed ? 1 : 0);
        SaveSystem.Instance.SetSaveData($$$"""
            {
              "VERSION":321,"PLAYER":{"stage":5,"wave":1},
              "milestone":{"lastClaim":{{{road}}},"stage":{{{(isPassed ? 5 : 4)}}}},"tutorial":{"intro":true,"unlockHeroes":true}
            }
            """);
        game.Load();
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        TestGame.Enemies.ToggleDisableAttack(true);
        // At most 360 steps of half a second, so a fairy that never comes fails the assertion
        // below instead of hanging the test.
        for (int i = 0; i < 360 && !TutorialManager.Instance.HasFirstFairy; i++)
        {
            // Lessons wait while nobody is there.
            if (!TutorialManager.Instance.HoldsTaps) game.TapAt(Vector3.Zero);
            // An ultimate slows the battle, but not her.
            Clock.Scale = TutorialManager.Instance.HoldsTaps ? 0.2f : 1;
            game.Run(0.5);
            game.DoLesson();
            if (!TutorialManager.Instance.HoldsTaps && PopUpManager.Instance.GetFirstPopUp() is { isCancellable: true, IsAnimating: false } news) news.CloseThePop();
        }
        Assert.True(TutorialManager.Instance.HasFirstFairy);
        // The scale is static and may still be 0.2 from the last step.
        Clock.Scale = 1;
        game.Run(3);
        Assert.Equal((false, false, 0), (TestGame.Flow.IsPause, TutorialManager.Instance.HoldsTaps, FairyManager.Instance.Fairies.Count));
        Assert.True(TestGame.Player.Gold > 0);
    }
}
