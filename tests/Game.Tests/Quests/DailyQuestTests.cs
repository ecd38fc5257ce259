/*
 * Tests the daily quests from their manager up to the window that shows them. Most tests put a
 * made-up save into MissionManager through Give or Finish, act by taps or by calls, and read
 * Quests afterwards. Restart closes the game and opens it from the same folder with the clock
 * moved, which is how hours and days pass here. Give, Finish and Drawn replace the quests at hand,
 * so they come before the steps a test wants to measure.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class DailyQuestTests : RestartTest
{
    static MissionManager Quests => MissionManager.Instance;
    static string Kinds => string.Join(' ', Quests.Missions.Select(static m => m.AssignedData.MissionType));

    public DailyQuestTests()
    {
        game = TestGame.Started(45, folder: folder);
        CurrentGame.Videos = new QuickVideos();
        Give([0, 3, 9], [0, 0, 0]);
    }

    /// <summary>
    /// Loads a save built here, as if it were read from disk. hoursAgo says how long the wait for
    /// the next quest has been running; at 0 none is due. The last exchange lies two days back, so
    /// one is available again.
    /// </summary>
    static void Give(int[] ids, int[] progress, int points = 0, int version = 400, double hoursAgo = 0)
    {
        var saved = new MissionManager.MissionLocalSaveData { ids = ids, progress = progress, totalProgress = points, missionDate = Now.AddHours(-hoursAgo), rerollDate = Now.AddDays(-2) };
        ((ILocalSaveDataHandler)Quests).LoadSaveData(version, WireJson.ToNode(saved)!);
    }

    static DateTime Now => TimeManager.Instance.ServerUtcTime;

    /// <summary>
    /// A negative number of hours sets the clock back. Windows that came up at the start are
    /// removed, so that a test's own taps meet none of them.
    /// </summary>
    void Restart(double hours = 0)
    {
        game = TestGame.Returned(folder, game.Close().AddHours(hours));
        game.Step();
        PopUpManager.Instance.TerminateAllPop();
        CurrentGame.Videos = new QuickVideos();
    }

    /// Finished ones, the largest of their kinds.
    static void Finish(int points) => Give([2, 5, 11], [9999, 9999, 9999], points);
    /// <summary>
    /// The second quest that Finish gives, so tests that claim it look at the item with index 1.
    /// </summary>
    static MissionData Largest => CurrentGame.Content.Quests.Datas[5];

    DailyQuestPopUp Open()
    {
        game.Tap(HUDUIManager.Instance.DailyQuestButton.GameObject);
        game.Run(0.3);
        return Assert.IsType<DailyQuestPopUp>(PopUpManager.Instance.GetFirstPopUp());
    }

    /// <summary>
    /// A chain of 3 brings the first quest 3 and the second nothing; a chain of 4 brings them 4 and
    /// 2. The hero's limit is raised to 5 so that it doesn't cut the chain short.
    /// </summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(4, 2)]
    public void Long_chains_count_twice(int length, int counted)
    {
        Give([0, 27], [0, 0]);
        TestGame.Heroes.Heroes[0].MaxChainLength = 5;
        game.AddOrbs(new string('d', length));
        TestGame.Rail.OrbChains.First(c => c.ChainLength == length).Orbs[0].Activate();
        game.Run(1);
        Assert.Equal([length, counted], Quests.Missions.Select(static m => m.Progress));
    }

    [Fact]
    public void A_heros_quest_counts_only_him_and_stops_when_it_is_done()
    {
        var quest = new Mission(new(0, MissionType.UltiUsed, HeroId: 3, Count: 5, UnlockStage: 1, QuestPoint: 0, Gem: 0));
        // Of the heroes -1, 2, 3 and 3 only the last two match, which makes 2. The orbs after them
        // are of another type and add nothing.
        foreach (int hero in (int[])[-1, 2, 3, 3]) quest.IncreaseProgress(MissionType.UltiUsed, 1, hero);
        quest.IncreaseProgress(MissionType.OrbUsed, 9, 3);
        Assert.Equal(2, quest.Progress);
        // From 2 the progress goes to 4 and then to 6, which completes the quest. The third call
        // is ignored, and the 6 isn't cut down to the 5 that were asked for.
        for (int i = 0; i < 3; i++) quest.IncreaseProgress(MissionType.UltiUsed, 2, 3);
        Assert.Equal((6, true), (quest.Progress, quest.Completed));
    }

    [Fact]
    public void A_new_quest_comes_every_eight_hours_and_waits_for_a_place()
    {
        Assert.Equal("OrbUsed MonsterKill UltiUsed", Kinds);
        Finish(0);
        game.Run(1);
        var window = Open();
        game.Tap(window.dailyQuestItems[1].claimButton.GameObject);
        game.Run(3);
        Assert.Equal(("OrbUsed UltiUsed", Largest.QuestPoint, Largest.Gem), (Kinds, Quests.TotalProgress, (int)TestGame.Player.Gem));
        window.CloseThePop();
        GameManager.Instance.SaveGame(false);
        Restart(7.9);
        Assert.Equal("OrbUsed UltiUsed", Kinds);
        // Together with the 7.9 hours before, this is time for four quests, but only one place is
        // free, so there are three and no two of a kind.
        Restart(30);
        Assert.Equal((3, 3), (Quests.Missions.Count, Quests.Missions.Select(static m => m.AssignedData.MissionType).Distinct().Count()));
    }

    /// <summary>
    /// Three days is the border: 2.9 days after the last run up to 2 are asked, at 3.1 none, unless
    /// the stage has reached the best one, which allows 1. Without any prestige none is asked.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 99, 0)]
    [InlineData(1, 2.9, 99, 2)]
    [InlineData(1, 3.1, 99, 0)]
    [InlineData(1, 3.1, 100, 1)]
    public void New_runs_are_asked_only_of_who_began_one_lately_or_stands_at_his_best(int prestige, double daysAgo, int stage, int most)
    {
        TestGame.Player.MaxStage = 100;
        (TestGame.Player.Stage, TestGame.Player.Prestige, TestGame.Player.LastTranscendTime) = (stage, prestige, Now.AddDays(-daysAgo));
        // DefaultIfEmpty turns "no such quest" into 0, where Max would throw.
        Assert.Equal(most, Drawn().Where(static d => d.MissionType == MissionType.TranscendCount).Select(static d => d.Count).DefaultIfEmpty().Max());
    }

    /// What comes to 300 places.
    static IEnumerable<MissionData> Drawn() => Enumerable.Range(0, 100).SelectMany(static _ =>
    {
        // An empty list and a wait of 24 hours make three quests due at once, so a hundred rounds
        // draw 300. The draws are random; the number makes it very unlikely that a possible kind
        // is missed.
        Give([], [], hoursAgo: 24);
        Quests.CheckRefreshMission();
        return Quests.Missions.Select(static m => m.AssignedData);
    });

    [Theory]
    [InlineData(StatModifier.Type.SpawnPowerOrbChance, MissionType.PowerOrb)]
    [InlineData(StatModifier.Type.SpawnSoulOrbChance, MissionType.SoulOrb)]
    public void Special_orbs_are_asked_only_of_a_team_that_makes_some(StatModifier.Type chance, MissionType kind)
    {
        TestGame.Player.MaxStage = 100;
        foreach (double made in (double[])[0.01, 0.02])
        {
            // The stat adds up over the rounds, so the chance is 0.01 in the first and 0.02 in the
            // second, where the quest may appear.
            TestGame.Heroes.Heroes[0].ApplyStat(new(chance, 0.01f));
            Assert.Equal(made >= 0.02, Drawn().Any(d => d.MissionType == kind));
        }
    }

    [Fact]
    public void A_clock_that_was_ahead_delays_quests_by_hours_not_by_days()
    {
        Give([0], [5]);
        GameManager.Instance.SaveGame(false);
        Restart(-100);
        // The saved date now lies 100 hours ahead. The wait in seconds still mustn't exceed one
        // term of eight hours, 28800.
        Assert.InRange(Quests.CooldownTimer, 1, 8 * 3600);
        Restart(8.1);
        Assert.Equal(2, Quests.Missions.Count);
    }

    /// The second claim comes while the first one's points still fly.
    [Fact]
    public void Two_quick_claims_open_one_chest()
    {
        game.Server.Give(more: static turn => turn.Player.questsSinceChest = 8);
        // Both claims together lift the total to 10 above the maximum. The chest takes the maximum
        // and 10 remain, as checked below. This holds as long as quests 2 and 5 give equal points.
        Finish(MissionManager.MAX_TOTAL_PROGRESS + 10 - 2 * Largest.QuestPoint);
        var window = Open();
        game.Tap(window.dailyQuestItems[0].claimButton.GameObject);
        game.Step(3);
        game.Tap(window.dailyQuestItems[1].claimButton.GameObject);
        game.Step(3);
        window.CloseThePop();
        // The first attempt to close has no effect yet, as a chest is still to come.
        Assert.True(window.Exists());
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is OpenChestPopUp);
        Assert.Equal((10, 1), (Quests.TotalProgress, Quests.Missions.Count));
        Assert.True(TestGame.Player.MaskDust > 0);
        PopUpManager.Instance.GetFirstPopUp()!.CloseThePopImmediately();
        game.Run(1);
        window.CloseThePop();
        game.Run(0.5);
        // A second chest would have shown up by now, after the first one and the window were
        // closed.
        Assert.Null(PopUpManager.Instance.GetFirstPopUp());
    }

    [Fact]
    public void Quests_and_road_open_while_a_portal_carries_the_heroes()
    {
        ScreenHold.Instance.Take(ScreenHolder.Warp);
        Open().CloseThePopImmediately();
        game.Tap(HUDUIManager.Instance.MilestoneButton.GameObject);
        Assert.IsType<MilestonePopUp>(PopUpManager.Instance.GetFirstPopUp());
    }

    /// Unless the player turns to another quest meanwhile.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void One_click_closes_it_while_points_still_fly(bool exchanges)
    {
        Finish(0);
        var window = Open();
        game.Tap(window.dailyQuestItems[0].claimButton.GameObject);
        game.Run(0.3);
        game.Tap(window.closeButton!.GameObject);
        game.Run(0.5);
        // The closing was asked for half a second ago and is still pending; this tap has to cancel
        // it.
        if (exchanges) game.Tap(window.dailyQuestItems[1].rerollButton.GameObject);
        game.Run(1.5);
        Assert.Equal(exchanges, window.Exists());
    }

    /// Also those that a chest has taken already.
    [Theory]
    [InlineData(0)]
    [InlineData(170)]
    public void Points_are_counted_at_the_top_as_their_stars_land(int before)
    {
        static string Shown() => HUDUIManager.Instance.DailyQuestButton.Words().Split('|')[0];
        game.Server.Give(more: static turn => turn.Player.questsSinceChest = 8);
        Finish(before);
        var window = Open();
        game.Tap(window.dailyQuestItems[0].claimButton.GameObject);
        // The test is for a difference, not a rise, because a chest can leave the total lower than
        // before. From here on the manager has the new total while the button must still show the
        // old one.
        game.RunUntil(() => Quests.TotalProgress != before);
        game.Run(0.3);
        Assert.Equal($"{before}", Shown());
        game.Run(3);
        Assert.Equal($"{Quests.TotalProgress}", Shown());
    }

    [Fact]
    public void One_quest_a_day_can_be_exchanged_for_a_video()
    {
        var window = Open();
        game.Tap(window.dailyQuestItems[2].rerollButton.GameObject);
        game.Run(0.3);
        game.Tap(Assert.IsType<DailyQuestRerollPopUp>(PopUpManager.Instance.GetFirstPopUp()).yesButton.GameObject);
        game.Run(2);
        Assert.StartsWith("OrbUsed MonsterKill ", Kinds);
        Assert.NotEqual(MissionType.UltiUsed, Quests.Missions[2].AssignedData.MissionType);
        // The open window has to follow the exchange too, not only the manager.
        Assert.Equal(Quests.Missions[2], window.dailyQuestItems[2].AssignedMission);
        Assert.False(window.dailyQuestItems[0].rerollButton.GameObject.ActiveSelf);
        window.CloseThePop();
        Restart(24.1);
        Assert.True(Quests.RerollAvailable);
    }

    /// <summary>
    /// The progress of 2 tells a quest that was kept from a new one. Id 15 shows why the version
    /// matters: it is dropped from a save of 286 but read as TranscendCount from 287 on. With null
    /// expected, the list may be empty or hold a fresh quest that is open at stage 45.
    /// </summary>
    [Theory]
    [InlineData(132, 4, MissionType.PetOrbUsed)]
    [InlineData(286, 15, null)]
    [InlineData(287, 15, MissionType.TranscendCount)]
    [InlineData(400, 999, null)]
    public void Quests_of_older_saves_are_fitted_in(int version, int id, MissionType? expected)
    {
        Give([id], [2], 0, version);
        var first = Quests.Missions.FirstOrDefault();
        if (expected != null) Assert.Equal((expected, 2), (first?.AssignedData.MissionType, first?.Progress));
        else Assert.True(first == null || first.AssignedData.UnlockStage <= 45 && first.Progress == 0);
    }
}
