/*
 * Plays the prestige lesson up to its window, then takes the offer or closes it. Either way the
 * lesson counts as learnt and the road moves on by one, but only the button leads to a prestige.
 */
namespace Trovanites.Game.Tests;

public sealed class PrestigeLessonTests : RoadLessonTest
{
    static PrestigePopUp? Choice => PopUpManager.Instance.GetFirstPopUp() as PrestigePopUp;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_prestige_is_shown_and_may_wait(bool isMade)
    {
        int road = StartAt(RewardType.Prestige, "rune", "mask", "shop", "pet", "god", "perk", "arcana", "midas");
        // PlayUntil leaves this window open, so the choice stays with the test.
        PlayUntil(static () => Choice != null && !Lessons.HoldsTaps);
        Assert.Equal((false, road), (Lessons.HasUnlockPrestige, Road));
        if (isMade) game.Tap(Choice!.GetPrestigeButton().GameObject);
        else Choice!.CloseThePop();
        game.Run(0.1);
        Assert.Equal((true, road + 1), (Lessons.HasUnlockPrestige, Road));
        // The two ways end differently: one with the prestige counted, the other with the pause
        // lifted.
        PlayUntil(() => isMade ? TestGame.Player.Prestige == 1 : !TestGame.Flow.IsPause);
        Assert.Equal(isMade, TestGame.Flow.IsInPrestige);
    }
}
