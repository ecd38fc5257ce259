/*
 * Follows the first relic from the soul that pays for it to the relic owned, with a restart before
 * the discovery or before the choice. The soul comes first, the road moves on once the choice is
 * open, and the soul is spent only with the selection.
 */
namespace Trovanites.Game.Tests;

public sealed class RelicLessonTests : RoadLessonTest
{
    static ArtifactsManager Relics => ArtifactsManager.Instance;
    static ArtifactDiscoverPopUp? Choice => PopUpManager.Instance.GetFirstPopUp() as ArtifactDiscoverPopUp;

    [Theory]
    [InlineData("")]
    [InlineData("before the discovery")]
    [InlineData("before the choice")]
    public void The_first_relic_costs_the_soul_that_came_with_it(string end)
    {
        int road = StartAt(RewardType.TutorialArcana, "rune", "mask", "shop", "pet", "midas", "dailyQuest", "perk");
        PlayUntil(static () => Lessons.TutorialArcana);
        // The soul is there but the road has not moved yet, so a restart here still finds the
        // milestone ahead.
        Assert.Equal((1, road), (TestGame.Player.Souls, Road));
        if (end == "before the discovery") Restart();
        PlayUntil(static () => Choice != null);
        Assert.Equal((true, road + 1), (Lessons.HasFirstArcana, Road));
        if (end == "before the choice")
        {
            Restart();
            // An event may greet first.
            game.Run(1);
            PopUpManager.Instance.TerminateAllPop();
            // The road has moved on by now, so after this restart the choice is opened by hand
            // from the relic menu.
            UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Artifact);
            game.Run(1);
            game.Tap(UIManager.Instance.GetMenuUI<ArtifactsMenuUI>().discoverButton.GameObject);
        }
        game.Run(2);
        // Opening the choice costs nothing, in the menu as in the lesson.
        Assert.Equal(1, TestGame.Player.Souls);
        game.Tap(Choice!.artifactDiscoverListItems[0].GameObject);
        game.Tap(Choice.selectButton.GameObject);
        PlayUntil(static () => Relics.ArtifactsCount == 1 && !Lessons.TutorialArcana);
        // Owning the relic is not the end: the lesson still holds the taps 2.5 seconds later, also
        // after a restart.
        game.Run(2.5);
        Assert.True(Lessons.HoldsTaps);
        PlayUntil(static () => !Lessons.IsTutorialRunning);
        Assert.Equal((0, false), (TestGame.Player.Souls, TestGame.Flow.IsPause));
        // Neither the spent soul nor the relic may come back changed from the save.
        Restart();
        Assert.Equal((0, 1, false), (TestGame.Player.Souls, Relics.ArtifactsCount, Lessons.TutorialArcana));
    }
}
