/*
 * Checks that the lesson of the gods ends as known when the player buys the god on his own or
 * leaves in the middle. Both tests start on the road at the arcana reward and give enough gold for
 * the first level; they differ in whether the purchase falls inside the lesson or before it.
 */
namespace Trovanites.Game.Tests;

public sealed class GodLessonTests : RoadLessonTest
{
    [Fact]
    public void The_lesson_is_known_to_whoever_bought_the_god_in_it()
    {
        StartAt(RewardType.TutorialArcana, "rune", "pet", "midas", "dailyQuest", "arcana", "perk");
        TestGame.Player.AddGold(3000);
        // Stops at the purchase itself, before the lesson has marked itself as known. The restart
        // must then conclude it from the god's level.
        PlayUntil(static () => GodsManager.Instance.GetGodList[0].Level == 1);
        Assert.False(Lessons.HasUnlockGod);
        Restart();
        Assert.True(Lessons.HasUnlockGod);
    }

    /// A reward that flies to its place holds the lesson up, and not the player.
    [Fact]
    public void Who_buys_the_god_before_the_lesson_meets_the_Empress_all_the_same()
    {
        StartAt(RewardType.TutorialArcana, "rune", "pet", "mask", "shop", "midas", "dailyQuest", "arcana", "perk");
        var (hud, god) = (HUDUIManager.Instance, UIManager.Instance.GetMenuUI<GodUpgradeUI>().FirstGod);
        // As if the first charm had only just been used.
        hud.ToggleEmpressButton(false, false);
        // Holds the lesson back while the god is bought by hand; the matching false below lets it
        // go on.
        Lessons.MilestoneClaiming(true);
        TestGame.Player.AddGold(3000);
        game.Run(1);
        PopUpManager.Instance.TerminateAllPop();
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.God);
        game.Run(1);
        game.Tap(god.upgradeButton.GameObject);
        Assert.Equal((1, false, false), (god.AssignedGod.Level, Lessons.HasUnlockGod, hud.empressButton.GameObject.ActiveSelf));
        Lessons.MilestoneClaiming(false);
        PlayUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete);
        Assert.Equal((true, true), (Lessons.HasUnlockGod, hud.empressButton.GameObject.ActiveSelf));
    }
}
