/*
 * Brings the game past its opening windows, raises the stage by one and follows the quest lesson
 * to its window. Three missions must be there while the game pauses, and closing the window ends
 * both lesson and pause.
 */
namespace Trovanites.Game.Tests;

public sealed class QuestLessonTests : RoadLessonTest
{
    [Fact]
    public void The_first_quests_come_with_their_lesson()
    {
        StartAt(RewardType.PerkKill, "rune", "mask", "pet", "god", "shop", "midas", "perk");
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        PlayUntil(static () => GameManager.Instance.IsStartGamePopUpCheckComplete);
        TestGame.Player.IncreaseStages(1, 0, 0, true);
        // PlayUntil could close the quest window before it is looked at.
        game.RunUntil(() => game.DoLesson() && Lessons.HasUnlockDailyQuest);
        var window = Assert.IsType<DailyQuestPopUp>(PopUpManager.Instance.GetFirstPopUp());
        Assert.Equal((3, true), (MissionManager.Instance.Missions.Count, TestGame.Flow.IsPause));
        window.CloseThePop();
        game.Run(1);
        Assert.Equal((false, false), (Lessons.IsTutorialRunning, TestGame.Flow.IsPause));
    }
}
