/*
 * Plays the milestone road from a written save: stages are passed, and the windows, heroes,
 * lessons and rewards that follow must come in order and only once. Start loads a save with a
 * given number of claimed milestones, IncreaseStages passes stages, and Close and WelcomeHero
 * answer the windows as they appear. LastClaim counts the milestones gone by and so is also the
 * index of the next one. NotClaim holds the indexes of those whose reward is still owed,
 * NewlyAdded those that joined the road behind the player.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

/// With its flights and windows, closed by taps.
public sealed class MilestoneTests : IDisposable
{
    /// <summary>
    /// Set by the factory handed to TestGame. Tests cut the connection through it.
    /// </summary>
    FaultyNetwork network = null!;
    readonly TestGame game;

    static MilestoneManager Road => MilestoneManager.Instance;
    static PopUpManager PopUps => PopUpManager.Instance;
    static PlayerManager Player => PlayerManager.Instance;

    public MilestoneTests() => game = new(null, server => network = new(server));

    /// <summary>
    /// The listed lessons count as learnt, so they don't step between a test and its windows.
    /// Prestige is left out, and one test needs its lesson to begin. With attacks disabled the
    /// heroes don't fight their own way to further stages, which would upset the counts.
    /// </summary>
    void Start(int lastClaim, int version = 321)
    {
        const string lessons = """
            {
              "intro":true,"fairy":true,"rune":true,"mask":true,"shop":true,"runeFuse":true,"goldWave":true,"death":true,
              "pet":true,"midas":true,"dailyQuest":true,"perk":true,"arcana":true,"mouseUlti":true,"stagUlti":true,"eagleUlti":true
            }
            """;
        SaveSystem.Instance.SetSaveData($$"""{"VERSION":{{version}},"tutorial":{{lessons}},"milestone":{"lastClaim":{{lastClaim}}} }""");
        game.Load();
        game.Step(3);
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Waits until the window is in front, may be closed and stands still, since a tap before that
    /// wouldn't close it. The half second afterwards lets the closing play out. A window of another
    /// type in front keeps this waiting, so a row of calls also checks the order.
    /// </summary>
    T Close<T>() where T : PopUp
    {
        game.RunUntil(static () => PopUps.GetFirstPopUp() is T { isCancellable: true, IsAnimating: false });
        var shown = (T)PopUps.GetFirstPopUp()!;
        game.Tap(shown.closeButton!.GameObject);
        game.Run(0.5);
        return shown;
    }

    /// Cuts his speech short.
    void WelcomeHero()
    {
        game.RunUntil(static () => PopUps.GetFirstPopUp() is HeroUnlockPopUp);
        PopUps.GetFirstPopUp()!.CloseThePopImmediately();
    }

    [Fact]
    public void Stages_passed_at_once_pay_one_after_the_other()
    {
        Start(0);
        Player.IncreaseStages(9, 0, 0, true);
        game.RunUntil(static () => PopUps.GetFirstPopUp() is MilestoneAchievePopUp);
        Assert.False(TestGame.Flow.IsPause);
        Close<MilestoneAchievePopUp>();
        WelcomeHero();
        Close<MilestoneAchievePopUp>();
        Close<MilestoneAchievePopUp>();
        Close<MilestoneAchievePopUp>();
        // The fourth milestone brings a hero, and it isn't counted until he has been welcomed:
        // LastClaim is still 3 here and turns 4 after WelcomeHero.
        Assert.Equal((3, true), (Road.LastClaim, TestGame.Flow.IsPause));
        WelcomeHero();
        game.Run(3);
        Assert.Equal((4, false, false, 3), (Road.LastClaim, PopUps.HasPopStack(), TestGame.Flow.IsPause, TestGame.Heroes.Heroes.Count));

        // A new run starts from the first stage, the road doesn't.
        Player.Stage = 1;
        Player.IncreaseStages(5, 0, 0, true);
        game.Run(2);
        Assert.Equal((4, false), (Road.LastClaim, PopUps.HasPopStack()));
    }

    /// Early ones lie at the lower end of the road, late ones at the upper.
    [Theory]
    [InlineData(1)]
    [InlineData(200)]
    [InlineData(689)]
    public void The_road_opens_where_the_player_stands(int stage)
    {
        // Any loaded game will do here, as the next line loads the road again with the stage of
        // the case.
        Start(99);
        ((ILocalSaveDataHandler)Road).LoadSaveData(SaveSystem.Instance.CurrentSaveDataVersion, JsonNode.Parse($$"""{"lastClaim":99,"stage":{{stage}}}""")!);
        var road = (MilestonePopUp)PopUps.OpenPop(PopUpManager.PopupWindowType.MILESTONE);
        game.Run(1);
        var next = road.nodes.Find(n => MilestoneManager.Datas[n.Index].Stage > stage)!;
        // The node's position is turned into the viewport's own space, since the rectangle it must
        // lie in is given there.
        var place = road.scroll.Viewport.ToLocal(next.Transform.Position);
        Assert.True(road.scroll.Viewport.Rect.Contains(new(place.X, place.Y)));
    }

    [Fact]
    public void No_offer_comes_between_a_milestone_and_its_lesson()
    {
        var prestige = MilestoneManager.Datas.First(static d => d.RewardType == RewardType.Prestige);
        Start(MilestoneManager.Datas.IndexOf(prestige));
        Player.IncreaseStages(prestige.Stage - 1, 0, 0, true);
        game.RunUntil(static () => PopUps.GetFirstPopUp() is MilestoneAchievePopUp { isCancellable: true, IsAnimating: false });
        // Tapped by hand instead of through Close, which would run on for half a second without
        // looking at the screen.
        game.Tap(PopUps.GetFirstPopUp()!.closeButton!.GameObject);
        bool isQuiet = false;
        for (int i = 0; i < 60; i++)
        {
            game.Step();
            // Gathers over all the steps: a single quiet moment would be enough for an offer to
            // slip in before the lesson.
            isQuiet |= UIManager.IsScreenQuiet;
        }
        Assert.Equal((false, true), (isQuiet, TutorialManager.Instance.IsTutorialRunning));
    }

    /// Twice a second, where the button of the hero's last page will stand.
    bool GoesOnTappingOrbs()
    {
        game.TapAt(new(0, -790, 0));
        game.Run(0.45);
        return true;
    }

    [Fact]
    public void Who_goes_on_tapping_orbs_misses_neither_milestone_nor_hero()
    {
        Start(0);
        Player.IncreaseStages(1, 0, 0, true);
        game.RunUntil(() => GoesOnTappingOrbs() && PopUps.GetFirstPopUp() is MilestoneAchievePopUp { isCancellable: true });
        // The window can be closed by now, but ten more taps in the old rhythm must not do it.
        // Close finds it still there after a pause of 0.6 seconds.
        for (int i = 0; i < 10; i++) GoesOnTappingOrbs();
        game.Run(0.6);
        Close<MilestoneAchievePopUp>();
        game.RunUntil(() => GoesOnTappingOrbs() && PopUps.GetFirstPopUp() is HeroUnlockPopUp);
        game.Run(0.6);
        game.RunUntil(() => GoesOnTappingOrbs() && PopUps.GetFirstPopUp() is HeroUnlockPopUp { isCancellable: true });
        for (int i = 0; i < 10; i++) GoesOnTappingOrbs();
        game.Run(0.6);
        Close<HeroUnlockPopUp>();
        game.Run(1);
        Assert.False(PopUps.HasPopStack());
    }

    [Fact]
    public void A_hero_who_must_wait_is_claimed_once()
    {
        Start(0);
        List<RewardType> claimed = [];
        Road.OnMilestoneClaim += claimed.Add;
        // Puts the settings in front as soon as the claim is told, so the hero's window has to
        // wait behind them.
        Road.OnMilestoneClaim += static _ => PopUps.OpenPop(PopUpManager.PopupWindowType.SETTINGS);
        Player.IncreaseStages(1, 0, 0, true);
        Close<MilestoneAchievePopUp>();
        game.RunUntil(static () => PopUps.GetFirstPopUp() is SettingsPopUp { IsAnimating: false });
        // Another stage passed while the hero waits must not start the same claim again: the list
        // below holds HeroMouse once.
        Player.IncreaseStages(1, 0, 0, true);
        PopUps.GetFirstPopUp()!.CloseThePop();
        WelcomeHero();
        game.Run(3);
        Assert.Equal((1, false), (Road.LastClaim, PopUps.HasPopStack()));
        Assert.Equal([RewardType.HeroMouse], claimed);
    }

    /// <summary>
    /// Read from the save data, one digit for each charm in its order, 1 where it is unlocked.
    /// </summary>
    static string UnlockedCharms() => string.Join(' ', ((ILocalSaveDataHandler)PerksManager.Instance).GetSaveData()!["allPerks"]!.AsArray().Select(static p => (bool)p!["isLock"]! ? 0 : 1));

    [Fact]
    public void Charms_of_the_road_are_unlocked_for_whoever_passes_or_has_passed()
    {
        Start(11);
        // The first charm's milestone lies among the 11 already claimed, so the load itself must
        // unlock it. The second is unlocked by passing its stage.
        Assert.Equal("1 0 0 0 0 0", UnlockedCharms());
        Player.IncreaseStages(39, 0, 0, true);
        Close<MilestoneAchievePopUp>();
        Assert.Equal("1 1 0 0 0 0", UnlockedCharms());
    }

    [Fact]
    public void A_relic_of_the_road_is_seen_among_the_others()
    {
        int relic = MilestoneManager.Datas.IndexOf(MilestoneManager.Datas.First(static d => d.RewardType == RewardType.Relic1));
        game.Load(isNew: true);
        ((ILocalSaveDataHandler)Road).LoadSaveData(321, JsonNode.Parse($$"""{"lastClaim":{{relic}}}""")!);
        // The server keeps its own highest stage, which is raised to the relic's stage before the
        // game reaches it.
        game.Server.Give(more: turn => turn.Player.maxStage = MilestoneManager.Datas[relic].Stage);
        Player.IncreaseStages(MilestoneManager.Datas[relic].Stage - Player.Stage, 0, 0, true);
        Close<MilestoneAchievePopUp>();
        game.Run(3);
        Assert.True(UIManager.Instance.IsMenuOpen && UIManager.Instance.GetMenuUI<ArtifactsMenuUI>().IsMenuActive);
    }

    [Fact]
    public void The_first_mask_comes_with_its_milestone()
    {
        Start(4);
        Player.IncreaseStages(11, 0, 0, true);
        Close<MilestoneAchievePopUp>();
        Assert.False(MasksManager.Instance.GetMaskDataByMaskId(50)!.IsHidden);
    }

    [Fact]
    public void Lessons_of_passed_milestones_begin_at_the_start()
    {
        Start(3);
        List<RewardType> told = [];
        Road.OnMilestoneClaim += told.Add;
        game.Run(TestGame.Flow.CheckStartGamePopUp(true));
        // The start raises the claim event again for the three milestones already passed, in road
        // order. Listeners hear it without any new claim, and LastClaim stays at 3.
        Assert.Equal([RewardType.HeroMouse, RewardType.Fairy, RewardType.TutorialRune], told);
        Road.TutorialIncreaseMilestoneClaim(true);
        Assert.Equal(3, Road.LastClaim);
    }

    [Fact]
    public void A_reward_that_fails_twice_waits_on_the_road()
    {
        Start(7);
        Assert.False(RunesManager.Instance.NewRuneAvailable);
        network.IsConnectionReachable = false;
        Player.IncreaseStages(21, 0, 0, true);
        // After the first failure the same milestone is shown once more. After the second the road
        // moves on to 8 and index 7 goes to NotClaim, so a lost connection doesn't block the game.
        for (int i = 0; i < 2; i++)
        {
            Close<MilestoneAchievePopUp>();
            Close<InternetRequiredPopUp>();
        }
        game.Run(3);
        Assert.Equal((8, false, false), (Road.LastClaim, PopUps.HasPopStack(), TestGame.Flow.IsPause));
        Assert.Equal([7], Road.NotClaim);

        network.IsConnectionReachable = true;
        game.Tap(HUDUIManager.Instance.MilestoneButton.GameObject);
        game.Run(2);
        // The battle reaches the next one meanwhile.
        Player.IncreaseStages(3, 0, 0, true);
        // The owed reward is claimed from its node while the next milestone is already due. Both
        // must come through: 7 leaves NotClaim, and LastClaim goes from 8 to 9.
        game.Tap(PopUps.GetFirstPopUp()!.All<MilestoneNode>().Single(static n => n.Index == 7).GameObject.GetInChildren<ImageButton>()!.GameObject);
        Close<ClaimEventRewardPopUp>();
        Assert.True(TutorialManager.Instance.IsTutorialRunning);
        Close<MilestoneAchievePopUp>();
        game.Run(4);
        Assert.Equal((9, true, false, false), (Road.LastClaim, RunesManager.Instance.NewRuneAvailable, PopUps.HasPopStack(), TestGame.Flow.IsPause));
        Assert.Empty(Road.NotClaim);
    }

    /// The second save was written when two milestones, one of them between those that wait, weren't there yet.
    [Theory]
    [InlineData("""{"lastClaim":38,"stage":400,"notClaim":[33,37,999]}""")]
    [InlineData("""{"lastClaim":36,"stage":400,"notClaim":[32,35],"passedStage":400,"notClaimStages":[330,400,345000]}""")]
    public void Milestones_are_known_by_their_stages(string saved)
    {
        game.Load(isNew: true);
        ILocalSaveDataHandler road = Road;
        road.LoadSaveData(321, JsonNode.Parse(saved)!);
        // The second round loads what the first one saved, so writing and reading must agree as
        // well.
        for (int time = 0; time < 2; time++)
        {
            Assert.Equal((420, "330 400"), (MilestoneManager.Datas[Road.LastClaim].Stage, string.Join(' ', Road.NotClaim.Select(static i => MilestoneManager.Datas[i].Stage))));
            road.LoadSaveData(321, road.GetSaveData()!);
        }
    }

    /// Heroes joined the road over time: who had passed their place meets them now.
    [Theory]
    [InlineData(110, 20, 20, "", 5)]
    [InlineData(110, 21, 22, "21", 6)]
    [InlineData(116, 25, 25, "21", 6)]
    [InlineData(201, 46, 48, "32 47", 8)]
    [InlineData(202, 46, 46, "", 7)]
    public void Old_saves_find_new_milestones(int version, int lastClaim, int now, string added, int heroes)
    {
        Start(0);
        ((ILocalSaveDataHandler)Road).LoadSaveData(version, JsonNode.Parse($$"""{"lastClaim":{{lastClaim}}}""")!);
        Assert.Equal((now, added, heroes), (Road.LastClaim, string.Join(' ', Road.NewlyAdded), TestGame.Heroes.AllHeroDatas.Count(static h => h.IsUnlocked)));
    }

    [Fact]
    public void A_new_milestone_behind_the_player_is_shown_at_the_start()
    {
        Start(25, 116);
        Assert.Equal(RewardType.HeroHen, Close<MilestoneAchievePopUp>().PopUpData.RewardType);
        game.Run(3);
        // The late milestone is shown without counting again: LastClaim stays at 25, and
        // NewlyAdded is emptied so that it won't return.
        Assert.Equal((25, false), (Road.LastClaim, PopUps.HasPopStack()));
        Assert.Empty(Road.NewlyAdded);
    }
}
