namespace Trovanites.Game.Tests;

public sealed class GodLessonTests : RoadLessonTest
{
    [Fact]
    public void The_lesson_is_known_to_whoever_bought_the_god_in_it()
    {
        StartAt(RewardType.TutorialArcana, "rune", "pet", "midas", "dailyQuest", "arcana", "perk");
        TestGame.Player.AddGold(3000);
        PlayUntil(static () => GodsManager.Instance.GetGodList[0].Level == 1);
        Assert.False(Lessons.HasUnlockGod);
        Restart();
        Assert.True(Lessons.HasUnlockGod);
    }
}
