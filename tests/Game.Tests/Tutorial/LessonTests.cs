/*
 * Plays the later lessons one by one in a game where the first battle is already known. The
 * constructor loads such a save, waits for monsters and keeps the heroes from attacking, so that
 * little happens but what a test causes. Find gives for a subject the action that brings it about
 * and the check whether its lesson is known. A typical test calls the action, lets PlayUntil do
 * what the lesson asks until the check holds, and ends with AssertFree. The lessons, windows and
 * battle are static instances, so the game is disposed after each case.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

/// Whoever knows the first battle meets everything else for the first time.
public sealed class LessonTests : IDisposable
{
    readonly TestGame game = new();

    static TutorialManager Lessons => TutorialManager.Instance;
    static PopUpManager PopUps => PopUpManager.Instance;

    public LessonTests()
    {
        // Names the lessons that must stay silent here. Those that Find checks are left out and so
        // are still to come; the three ultimates are in, and tests about them load a second save
        // over this one.
        SaveSystem.Instance.SetSaveData("""
            {
              "VERSION":321,"milestone":{"lastClaim":52},
              "tutorial":{
                "intro":true,"rune":true,"mask":true,"shop":true,"arcana":true,"pet":true,"midas":true,"dailyQuest":true,"perk":true,"prestige":true,
                "mouseUlti":true,"stagUlti":true,"eagleUlti":true
              }
            }
            """);
        game.Load();
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        foreach (var hero in TestGame.Heroes.Heroes)
        {
            // Without attacks the monsters stay until a test clears them. Invulnerable heroes fall
            // only when a test calls Die, which works all the same.
            hero.ForceDisableAttack = true;
            hero.ApplyStat(new(StatModifier.Type.Invulnerable, 1));
        }
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The condition counts only in a moment when DoLesson returns true.
    /// </summary>
    void PlayUntil(Func<bool> condition) => game.RunUntil(() => game.DoLesson() && condition());

    static void AssertFree()
    {
        // Nothing of a lesson may be left over: no words, no held taps and no pause.
        Assert.Equal("", Lessons.Words());
        Assert.Equal((false, false, false), (Lessons.IsTutorialRunning, Lessons.HoldsTaps, TestGame.Flow.IsPause));
    }

    (Action Happen, Func<bool> IsKnown) Find(string subject) => subject switch
    {
        "power orb" => (static () => TestGame.Rail.SpawnOrb(true, OrbSpecialType.Power, 0), static () => Lessons.HasFirstPowerOrb),
        "soul orb" => (static () => TestGame.Rail.SpawnOrb(true, OrbSpecialType.Soul, 0), static () => Lessons.HasFirstSoulOrb),
        "boost orb" => (FireLongChain, static () => Lessons.HasFirstBoostOrb),
        "golden monster" => (static () => Spawn(MonsterType.Golden), static () => Lessons.HasFirstGoldWave),
        "mask monster" => (static () => Spawn(MonsterType.Mask), static () => Lessons.HasFirstMaskMonster),
        "void monster" => (static () => Spawn(MonsterType.Void), static () => Lessons.HasFirstVoidWraith),
        "jester" => (static () => Spawn(MonsterType.Jester), static () => Lessons.HasFirstJester),
        "lost boss" => (LeaveBoss, static () => Lessons.HasFirstLeaveBoss),
        "god" => (static () => TestGame.Player.AddGold(3000), static () => Lessons.HasUnlockGod),
        "death" => (Fall, static () => Lessons.HasFirstDeath),
        _ => (DropMask, static () => Lessons.HasFirstMaskDrop),
    };

    /// <summary>
    /// The type is set first and taken up by the wave that follows. The kind of wave has to suit
    /// it: a void monster comes with a mini boss, a jester with a boss, the others with a normal
    /// wave.
    /// </summary>
    static void Spawn(MonsterType type)
    {
        var player = TestGame.Player;
        player.maskDropStages = [1, 2];
        // Overrides whatever stage the test has raised the player to: the golden wave is always
        // asked for at stage 7.
        if (type == MonsterType.Golden) (player.Stage, player.CurrentWave) = (7, 1);
        TestGame.Enemies.SetSaveMonster(type);
        var wave = type switch { MonsterType.Void => GameManager.WaveType.MiniBoss, MonsterType.Jester => GameManager.WaveType.Boss, _ => GameManager.WaveType.Normal };
        TestGame.Enemies.SpawnNewWave(player.Stage, wave, true);
        // Fails here, and not in some later wait, if the wave brought something else.
        Assert.Equal(type, TestGame.Enemies.Monsters[^1].Type);
    }

    /// <summary>
    /// The orb comes first because the lesson of the fallen needs one of theirs to point at; a
    /// death alone explains nothing.
    /// </summary>
    void Fall()
    {
        game.AddOrbs("d");
        TestGame.Heroes.Heroes[0].Die();
    }

    /// <summary>
    /// The limit is raised before the orbs come, so that four of a kind can join into one chain.
    /// Firing its first orb fires the chain; if none of four has formed, First throws.
    /// </summary>
    void FireLongChain()
    {
        TestGame.Heroes.Heroes[0].MaxChainLength = 5;
        game.AddOrbs("dddd");
        TestGame.Rail.OrbChains.First(static c => c.ChainLength >= 4).Orbs[0].Activate();
    }

    void LeaveBoss()
    {
        // The gold of these waves would call him in between.
        GodsManager.Instance.GetGodList[0].Upgrade();
        // Whoever has left a boss is in Limbo, so a second call has to go back to the fight first.
        // Otherwise PlayTo clears waves until the mini boss comes.
        if (TestGame.Flow.CurrentWaveType == GameManager.WaveType.Limbo) TestGame.Flow.FightBoss();
        game.PlayTo(GameManager.WaveType.MiniBoss);
        TestGame.Flow.LeaveBoss();
    }

    /// <summary>
    /// Does by hand what a dropped mask would bring: the mask itself, the button to claim it and
    /// the start of the lesson.
    /// </summary>
    static void DropMask()
    {
        TestGame.Player.IncreaseUnidentifiedMask(1, true);
        HUDUIManager.Instance.ToggleNewMaskClaimButton(on: true);
        Lessons.StartMaskDropTutorial();
    }

    /// Behind an open window it waits, and so does the battle.
    [Theory]
    [InlineData("power orb")]
    [InlineData("soul orb")]
    [InlineData("boost orb")]
    [InlineData("golden monster")]
    [InlineData("mask monster")]
    [InlineData("void monster")]
    [InlineData("jester")]
    [InlineData("lost boss")]
    [InlineData("god")]
    [InlineData("death")]
    [InlineData("mask")]
    public void Everything_new_is_explained_once(string subject)
    {
        var (happen, isKnown) = Find(subject);
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        game.Run(0.5);
        // The window opens before the event, so the lesson finds the screen taken from the start.
        PopUps.OpenPop(PopUpManager.PopupWindowType.SETTINGS);
        happen();
        game.Run(2.5);
        // The pause comes with the window. That no taps are held shows that the lesson hasn't
        // begun.
        Assert.Equal((true, false), (TestGame.Flow.IsPause, Lessons.HoldsTaps));
        PopUps.GetFirstPopUp()!.CloseThePop();
        PlayUntil(isKnown);
        game.Run(1);
        AssertFree();
        // The same event once more, now that its lesson is known, must neither speak nor stop the
        // battle.
        happen();
        game.Run(3);
        AssertFree();
    }

    /// <summary>
    /// The tab is opened before the gold comes, because the gold is what calls the lesson.
    /// </summary>
    void AffordGodWithOpen(UIManager.MenuType tab)
    {
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)tab);
        game.Run(1);
        TestGame.Player.AddGold(3000);
    }

    [Fact]
    public void The_lesson_of_the_gods_goes_on_in_their_open_tab()
    {
        AffordGodWithOpen(UIManager.MenuType.God);
        game.RunUntil(static () => Lessons.AsksForTapAt != null);
        Assert.NotEqual("", Lessons.Words());
        PlayUntil(static () =>
        {
            // Checked at every step and not just at the end, so that a menu closed and opened
            // again would be noticed.
            Assert.True(UIManager.Instance.IsMenuOpen);
            return Lessons.HasUnlockGod;
        });
        AssertFree();
    }

    /// The tab it points at slides down with the open menu.
    [Fact]
    public void Its_hand_stays_on_the_screen()
    {
        AffordGodWithOpen(UIManager.MenuType.Hero);
        game.RunUntil(static () => Lessons.clickIndicator.GameObject.ActiveSelf && !UIManager.Instance.IsMenuOpen);
        // The menu counts as closed while it still slides, so the hand is judged a second later,
        // when the tab has come to rest.
        game.Run(1);
        Assert.True(Lessons.clickIndicator.GameObject.Get<Image>()!.Bounds.Y > -Camera.Canvas.ScreenToWorld(Screen.Size).Y);
    }

    [Fact]
    public void It_lets_the_player_finish_a_purchase()
    {
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Shop);
        game.Run(1);
        UIManager.Instance.All<GemShopUIItem>()[0].TriggerClick();
        // The mask drops while the dialog of the store is open. The lesson must wait for the
        // answer and then also for the window that shows what was bought.
        game.RunUntil(static () => Scenes.Find<NativeDialog>() != null);
        DropMask();
        game.Run(3);
        Assert.False(Lessons.HoldsTaps);
        game.AnswerStore();
        game.RunUntil(static () => PopUps.GetFirstPopUp() is OpenGemPackPopUp);
        game.Run(1);
        Assert.False(Lessons.HoldsTaps);
        PopUps.TerminateAllPop();
        PlayUntil(static () => Lessons.HasFirstMaskDrop);
    }

    /// One that waited for another, or that the other's end brings.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void It_lets_a_window_open_that_follows(bool isWaiting)
    {
        PopUp? next = null;
        // Keeps the window in next, so that the test can tell it from the first one.
        void OpenNext() => next = PopUps.OpenPop(PopUpManager.PopupWindowType.COMMUNITY);
        var first = PopUps.OpenPop(PopUpManager.PopupWindowType.SETTINGS);
        if (isWaiting) OpenNext();
        game.Run(0.5);
        // If the second window is already waiting, the mask drops as the first closes. If not, the
        // first one's end opens the second and the mask drops right after. Either way the window
        // has to win over the lesson.
        first.onCloseCallback += isWaiting ? DropMask : OpenNext;
        first.CloseThePop();
        if (!isWaiting) DropMask();
        game.Run(3);
        // Three seconds are enough for a lesson to push in; the second window must still be in
        // front, with no taps held.
        Assert.Equal((next, false), (PopUps.GetFirstPopUp(), Lessons.HoldsTaps));
        next!.CloseThePop();
        PlayUntil(static () => Lessons.HasFirstMaskDrop);
    }

    [Fact]
    public void Who_falls_among_the_greetings_is_explained_after_them()
    {
        TestGame.Player.IsComeback = true;
        // The greetings run as a routine over several frames, so the death on the next line falls
        // among them.
        TestGame.Flow.StartRoutine(TestGame.Flow.CheckStartGamePopUp(true));
        TestGame.Heroes.Heroes[0].Die();
        game.RunUntil(static () => PopUps.GetFirstPopUp() is ComebackPopUp);
        game.Run(1);
        Assert.False(Lessons.HoldsTaps);
        PopUps.GetFirstPopUp()!.CloseThePop();
        PlayUntil(static () => Lessons.HasFirstDeath);
    }

    [Fact]
    public void The_fallen_are_explained_when_an_orb_of_theirs_lies_there()
    {
        // An orb that came by itself would start the lesson and spoil the four seconds of silence
        // below.
        TestGame.Rail.ToggleOrbSpawn(false);
        TestGame.Heroes.Heroes[0].Die();
        game.Run(4);
        AssertFree();
        game.AddOrbs("d");
        PlayUntil(static () => Lessons.HasFirstDeath);
    }

    [Fact]
    public void The_hand_that_points_at_a_lost_boss_goes_when_the_fallen_are_explained()
    {
        LeaveBoss();
        PlayUntil(static () => Lessons.HasFirstLeaveBoss);
        Assert.False(Lessons.HoldsTaps);
        Fall();
        game.RunUntil(static () => Lessons.AsksForTapAt != null);
        // The hand must have left the boss for something in the lower half, where y is negative.
        Assert.True(Lessons.AsksForTapAt!.Value.Y < 0);
    }

    /// After its end it would go on pointing.
    [Fact]
    public void The_hand_that_points_at_a_lost_boss_goes_in_time_though_a_burst_has_the_screen()
    {
        LeaveBoss();
        PlayUntil(static () => Lessons.HasFirstLeaveBoss);
        Assert.True(Lessons.clickIndicator.GameObject.ActiveSelf);
        // The lesson is already known, but its hand still shows. It has to go by its own time even
        // while another holds the screen.
        ScreenHold.Instance.Take(ScreenHolder.Burst);
        game.Run(6);
        Assert.False(Lessons.clickIndicator.GameObject.ActiveSelf);
    }

    [Fact]
    public void A_lost_boss_sends_to_the_tab_that_sells_levels()
    {
        LeaveBoss();
        game.RunUntil(static () => Lessons.Words() != "");
        // The name is taken from the button itself, so the words must agree with what the menu
        // shows.
        Assert.Contains($"{UIManager.Instance.MenuButtons[(int)UIManager.MenuType.Hero].Name} tab", Lessons.Words());
    }

    [Fact]
    public void The_hand_points_at_a_lost_boss_once_somebody_stands()
    {
        TestGame.Rail.ToggleOrbSpawn(false);
        LeaveBoss();
        foreach (var hero in TestGame.Heroes.Heroes) hero.Die();
        // The lesson becomes known though nobody stands to be pointed out, and its hand stays
        // hidden.
        PlayUntil(static () => Lessons.HasFirstLeaveBoss);
        Assert.False(Lessons.clickIndicator.GameObject.ActiveSelf);
        // Takes enough off the countdown to revive him. The hand must show at once, as no time
        // runs before the check.
        TestGame.Heroes.Heroes[0].DecreaseReviveCountdown(100);
        Assert.True(Lessons.clickIndicator.GameObject.ActiveSelf);
    }

    [Fact]
    public void A_monster_that_makes_room_for_the_boss_leaves_its_lesson_to_the_next_one()
    {
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        LeaveBoss();
        PlayUntil(static () => Lessons.HasFirstLeaveBoss);
        Spawn(MonsterType.Mask);
        // Too short for the lesson to be read: the boss fight then takes the monster away, and the
        // lesson must end without counting as known.
        game.Run(0.5);
        TestGame.Flow.FightBoss();
        game.Run(3);
        AssertFree();
        game.Tap(Scenes.Find("Leave the boss place")!.Transform.Child(0).GameObject);
        Assert.Equal(GameManager.WaveType.Limbo, TestGame.Flow.CurrentWaveType);
        Spawn(MonsterType.Mask);
        PlayUntil(static () => Lessons.HasFirstMaskMonster);
    }

    [Fact]
    public void A_reward_and_a_lesson_that_wait_for_the_same_window_come_one_after_the_other()
    {
        // Puts the player on the road before milestone 16 at stage 1, so that raising him to its
        // stage below makes exactly that reward due.
        TestGame.StandOnRoad(16, stage: 1);
        PopUps.OpenPop(PopUpManager.PopupWindowType.SETTINGS);
        DropMask();
        game.Run(2.5);
        TestGame.Player.IncreaseStages(MilestoneManager.Datas[16].Stage, 0, 0, true);
        MilestoneManager.Instance.CheckMilestoneClaim();
        PopUps.GetFirstPopUp()!.CloseThePop();
        // Both waited for the same window. The reward comes first, and while it is open the lesson
        // may hold no taps.
        game.RunUntil(static () => PopUps.GetFirstPopUp() is MilestoneAchievePopUp { isCancellable: true });
        Assert.False(Lessons.HoldsTaps);
        PopUps.GetFirstPopUp()!.CloseThePop();
        PlayUntil(static () => Lessons.HasFirstMaskDrop);
    }

    /// Portal and reward end while a lesson speaks.
    [Fact]
    public void Who_gives_the_screen_back_leaves_the_others_their_hold_and_their_pause()
    {
        DropMask();
        game.Run(1);
        // The lesson has the screen already, so now there are three holders: warp, reward and
        // lesson.
        Lessons.MilestoneClaiming(on: true, holder: ScreenHolder.Warp);
        Lessons.MilestoneClaiming(on: true, holder: ScreenHolder.Reward);
        // Ending the warp leaves the reward, and ending the reward leaves the lesson. Each time
        // the taps and the pause must stay, since a holder may give back only its own share.
        foreach (var (ended, left) in new[] { (ScreenHolder.Warp, ScreenHolder.Reward), (ScreenHolder.Reward, ScreenHolder.Lesson) })
        {
            Lessons.MilestoneClaiming(on: false, holder: ended);
            Assert.Equal((true, true, true), (ScreenHold.Instance.IsHeldBy(left), Lessons.HoldsTaps, TestGame.Flow.IsPause));
        }
        PlayUntil(static () => Lessons.HasFirstMaskDrop);
        AssertFree();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_orb_fever_tapped_just_before_a_reward_waits_for_its_end(bool isTournamentOver)
    {
        Tournament.Join(1);
        int fevers = 0;
        // Counts fevers that ran to their end, so one that was dropped or only begun leaves it at
        // 0.
        TestGame.Rail.OnOrbFeverFlowEnded += () => fevers++;
        TestGame.StandOnRoad(16, stage: 1);
        TestGame.Player.IncreaseStages(MilestoneManager.Datas[16].Stage, 0, 0, true);
        MilestoneManager.Instance.CheckMilestoneClaim();
        // The reward is on its way but its window isn't open yet, which is the moment when the
        // button can still be tapped.
        game.Run(0.3);
        TestGame.Rail.HeroUltimateUI.OrbFeverButton.TriggerClick();
        game.RunUntil(static () => PopUps.GetFirstPopUp() is MilestoneAchievePopUp { isCancellable: true });
        Assert.False(TestGame.Rail.IsExpanded);
        // The tournament ends while the fever waits. It must then be dropped: 0 fevers instead of
        // 1.
        if (isTournamentOver) EventsManager.Instance.UpdateEventState(EventsManager.Instance.GetEvent(EventCode.OrbTournament)!, EventState.Ended);
        PopUps.GetFirstPopUp()!.CloseThePop();
        game.RunUntil(static () => !Lessons.IsTutorialRunning);
        game.Run(3);
        Assert.Equal((isTournamentOver ? 0 : 1, false), (fevers, TestGame.Rail.IsExpanded));
    }

    [Theory]
    [InlineData("power orb")]
    [InlineData("lost boss")]
    [InlineData("death")]
    public void While_nobody_is_there_the_battle_goes_on_and_the_lesson_waits(string subject)
    {
        var (happen, isKnown) = Find(subject);
        TestGame.Rail.ToggleOrbSpawn(false);
        // So long without a touch counts as nobody being there, and what happens next must not
        // stop the battle.
        game.Run(31);
        happen();
        game.Run(3);
        AssertFree();
        Assert.False(isKnown());
        // High above the orbs, so the touch tells that somebody is back and fires nothing.
        game.TapAt(new(0, 700, 0));
        game.Run(0.1);
        Assert.True(Lessons.HoldsTaps);
        PlayUntil(isKnown);
    }

    /// The touch that brings him back only stops the battle: he hasn't read a word.
    [Theory]
    [InlineData("power orb")]
    [InlineData("boost orb")]
    [InlineData("mask monster")]
    [InlineData("lost boss")]
    [InlineData("god")]
    [InlineData("death")]
    [InlineData("mask")]
    public void When_its_reader_turns_away_the_battle_goes_on_under_a_lesson(string subject)
    {
        var (happen, isKnown) = Find(subject);
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        // No orb may come by itself before the lesson asks for its tap.
        TestGame.Rail.ToggleOrbSpawn(false);
        happen();
        game.RunUntil(static () => Lessons.AsksForTapAt != null);
        game.Run(31);
        // The orbs were turned off above, so this also shows that the battle going on has turned
        // them on again.
        Assert.Equal((false, true), (TestGame.Flow.IsPause, TestGame.Rail.IsSpawningOrbs));
        // Neither this tap nor the step after it may count as reading: the pause is back, the
        // lesson still holds and isn't known.
        game.TapAt(Lessons.AsksForTapAt!.Value);
        game.DoLesson();
        game.Run(0.1);
        Assert.Equal((true, true, false), (TestGame.Flow.IsPause, Lessons.HoldsTaps, isKnown()));
        PlayUntil(isKnown);
        game.Run(1);
        AssertFree();
    }

    [Theory]
    [InlineData("power orb")]
    [InlineData("boost orb")]
    [InlineData("golden monster")]
    [InlineData("mask monster")]
    [InlineData("jester")]
    [InlineData("death")]
    public void What_has_gone_unread_leaves_its_lesson_to_the_next_one(string subject)
    {
        var (happen, isKnown) = Find(subject);
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        happen();
        game.RunUntil(static () => Lessons.AsksForTapAt != null);
        game.Run(31);
        // Takes away what the lesson speaks of, each in its way: orbs are cleared, the fallen hero
        // is revived and monsters are killed.
        if (subject.EndsWith("orb")) TestGame.Rail.DebugClearOrbs();
        else if (subject == "death") TestGame.Heroes.Heroes[0].DecreaseReviveCountdown(100);
        else game.Clear();
        game.Run(1);
        Assert.Equal((false, false), (Lessons.HoldsTaps, isKnown()));
        // Brings the reader back first, or the second event would find nobody there and its lesson
        // would wait.
        game.TapAt(new(0, 700, 0));
        game.Run(0.1);
        happen();
        PlayUntil(isKnown);
    }

    /// Quickly, where the orbs lie.
    void Tap(double seconds)
    {
        // Taken once, so the taps stay in one spot while orbs come and go. There must be an orb to
        // begin with.
        var place = TestGame.Rail.Orbs[0].Transform.Position;
        // Each round is one tap and takes 0.2 off the count, so Tap(0.2) taps once.
        for (; seconds > 0; seconds -= 0.2)
        {
            game.TapAt(place);
            game.Run(0.15);
        }
    }

    /// It reads nothing, but nothing holds it for ever.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hand_that_never_rests_on_the_orbs_gets_through_and_goes_on(bool isLesson)
    {
        // Many orbs, as some must be left to fire when the lesson or the window has gone.
        game.AddOrbs("dddddddddddd");
        Tap(1);
        if (isLesson) Find("lost boss").Happen();
        else PopUps.OpenPop(PopUpManager.PopupWindowType.COMMUNITY);
        Tap(4);
        // Four seconds of hasty tapping must not have dismissed it.
        Assert.True(Lessons.HoldsTaps || PopUps.HasPopStack());
        // The tapping goes on inside the condition, so the hand doesn't rest while the test waits.
        // RunUntil sets the limit to it.
        game.RunUntil(() =>
        {
            Tap(0.2);
            return !Lessons.HoldsTaps && !PopUps.HasPopStack();
        });
        int left = TestGame.Rail.Orbs.Count;
        Tap(2);
        // The taps reach the orbs again.
        Assert.True(TestGame.Rail.Orbs.Count < left);
    }

    /// Between the two the hand taps on orbs that it doesn't mean.
    [Fact]
    public void Quick_taps_close_one_window_after_the_other_over_the_orbs()
    {
        game.AddOrbs("dddd");
        PopUps.OpenPop(PopUpManager.PopupWindowType.COMMUNITY);
        // The delay leaves a gap after the first window in which the taps fall on the orbs below.
        // They must not keep the second from being closed.
        PopUps.OpenPop(PopUpManager.PopupWindowType.FOLLOW_US).delayOpenDuration = 0.6f;
        game.Run(1);
        Tap(2);
        Assert.False(PopUps.HasPopStack(true));
    }

    [Fact]
    public void An_orb_that_comes_back_as_a_plain_one_is_not_explained()
    {
        TestGame.Rail.ToggleOrbSpawn(false);
        PopUps.OpenPop(PopUpManager.PopupWindowType.SETTINGS);
        var orb = TestGame.Rail.SpawnOrb(true, OrbSpecialType.Power, 0);
        TestGame.Rail.DebugClearOrbs();
        // The rail hands out the cleared orb again, now without its power. A lesson that waited
        // with this very object has to look at what it is now.
        Assert.Same(orb, TestGame.Rail.SpawnOrb(true, OrbSpecialType.None, -1));
        game.Run(1);
        PopUps.GetFirstPopUp()!.CloseThePop();
        game.Run(1);
        AssertFree();
    }

    /// The hero lies there already, or falls before the lesson's turn has come.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_grey_orb_of_a_fallen_hero_leaves_its_lesson_to_the_next_one(bool waits)
    {
        TestGame.Rail.ToggleOrbSpawn(false);
        // Either the hero has fallen before his power orb comes, or both happen behind the window
        // and he falls last. In both cases the orb is grey when the lesson would speak.
        if (waits) PopUps.OpenPop(PopUpManager.PopupWindowType.SETTINGS);
        else Fall();
        game.AddOrbs("D");
        if (waits) Fall();
        PopUps.GetFirstPopUp()?.CloseThePop();
        PlayUntil(static () => Lessons.HasFirstDeath);
        game.Run(1);
        AssertFree();
        // Only the death was explained. The power orb stays unknown until he stands again and a
        // new one comes.
        Assert.False(Lessons.HasFirstPowerOrb);
        TestGame.Heroes.Heroes[0].DecreaseReviveCountdown(1000);
        game.AddOrbs("D");
        PlayUntil(static () => Lessons.HasFirstPowerOrb);
    }

    [Fact]
    public void An_orb_that_cannot_be_fired_holds_nobody()
    {
        var orb = TestGame.Rail.SpawnOrb(true, OrbSpecialType.Power, 0)!;
        Assert.True(Lessons.IsTutorialRunning);
        // Fired already, the orb can't be tapped any more, so the lesson must let go without
        // counting as known.
        orb.AlreadyTapped = true;
        game.Run(1);
        AssertFree();
        Assert.False(Lessons.HasFirstPowerOrb);

        // Here no hero can fire at all. The lesson must still come to its end and count as known,
        // or the player would be stuck in it.
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableOrbCast = true;
        TestGame.Rail.SpawnOrb(true, OrbSpecialType.Power, 0);
        PlayUntil(static () => Lessons.HasFirstPowerOrb);
        game.Run(1);
        AssertFree();
    }

    /// Their buttons fly in for a moment, and a tap beside them fires nothing.
    [Fact]
    public void Ultimates_ready_together_are_all_introduced()
    {
        ILocalSaveDataHandler save = Lessons;
        // Loading over the running game forgets the three ultimates that the constructor had
        // marked as known.
        save.LoadSaveData(321, JsonNode.Parse("""{"intro":true}""")!);
        foreach (var hero in TestGame.Heroes.Heroes) Lessons.CheckHeroUltiTutorial(hero);
        foreach (var hero in TestGame.Heroes.Heroes) hero.UltimateCharge = hero.UltimateCost;
        // One step a second, tapping whenever a lesson holds the taps. Twelve are plenty for three
        // cards, and a card that never closes fails the check below.
        for (int i = 0; i < 12; i++)
        {
            game.Run(1);
            if (Lessons.HoldsTaps) game.TapAt(new(0, 700, 0));
        }
        AssertFree();
        // The order is that of the keys in the save and says nothing about which card came first.
        Assert.Equal("mouseUlti stagUlti eagleUlti", string.Join(' ', save.GetSaveData()!.AsObject().Where(static f => f.Key.EndsWith("Ulti") && (bool)f.Value!).Select(static f => f.Key)));
    }

    /// It was meant for an orb. Each card has its time, also after one that its lit button closed at once.
    [Fact]
    public void A_hurried_tap_leaves_the_card_of_an_ultimate()
    {
        ILocalSaveDataHandler save = Lessons;
        var (mouse, stag) = (TestGame.Heroes.Heroes[1], TestGame.Heroes.Heroes[2]);
        save.LoadSaveData(321, JsonNode.Parse("""{"intro":true}""")!);
        foreach (var hero in (Hero[])[mouse, stag])
        {
            Lessons.CheckHeroUltiTutorial(hero);
            hero.UltimateCharge = hero.UltimateCost;
        }
        // The flag is set when the card appears, not when it closes, so here the card has only
        // just come and the tap below is too early.
        game.RunUntil(() => (bool)save.GetSaveData()!["mouseUlti"]!);
        game.TapAt(new(0, 700, 0));
        Assert.True(Lessons.HoldsTaps);
        // The lit button is the one tap that may close a card at once.
        game.Tap(OrbsRailUIView.Instance.HeroUltimateUI.GetHeroUltiImageButton(mouse)!.GameObject);
        game.RunUntil(() => (bool)save.GetSaveData()!["stagUlti"]!);
        // The second card has its own time: a tap after 1 second is still too early, one after 1.5
        // seconds closes it.
        game.Run(1);
        game.TapAt(new(0, 700, 0));
        Assert.True(Lessons.HoldsTaps);
        game.Run(0.5);
        game.TapAt(new(0, 700, 0));
        AssertFree();
    }

    [Fact]
    public void An_ultimate_fired_before_its_introduction_gets_it_the_next_time()
    {
        ILocalSaveDataHandler save = Lessons;
        var mouse = TestGame.Heroes.Heroes[1];
        mouse.UltimateCharge = mouse.UltimateCost;
        // Fills the charge while this ultimate still counts as known, so no card appears. The save
        // that forgets it is loaded after that.
        game.Run(2);
        save.LoadSaveData(321, JsonNode.Parse("""{"intro":true}""")!);
        Lessons.CheckHeroUltiTutorial(mouse);
        // Fired before time runs on, so the introduction has had no moment to show itself.
        TestGame.Rail.HeroUltimateUI.GetHeroUltiImageButton(mouse)!.TriggerClick();
        game.RunUntil(() => mouse.IsUltiActive);
        game.RunUntil(() => !mouse.IsUltiActive);
        // A missed introduction leaves the flag unset, and the next full charge brings the card.
        Assert.False((bool)save.GetSaveData()!["mouseUlti"]!);
        mouse.UltimateCharge = mouse.UltimateCost;
        PlayUntil(() => (bool)save.GetSaveData()!["mouseUlti"]!);
        PlayUntil(static () => !Lessons.IsTutorialRunning);
        AssertFree();
    }

    /// The oldest saves don't know the lessons of the road; those of one version claim some that nobody gave.
    [Theory]
    [InlineData(118, 7, "")]
    [InlineData(118, 8, "rune")]
    [InlineData(118, 25, "rune mask shop pet perk")]
    [InlineData(119, 25, "")]
    [InlineData(320, 25, "death", "rune", "death")]
    [InlineData(321, 25, "rune death", "rune", "death")]
    public void What_an_old_player_has_seen_follows_from_his_stage(int version, int stage, string known, params string[] saved)
    {
        ILocalSaveDataHandler save = Lessons, road = MilestoneManager.Instance;
        // Has to come first, because the lessons of an old save are worked out from the stage that
        // the road holds.
        road.LoadSaveData(320, JsonNode.Parse($$"""{"stage":{{stage}}}""")!);
        // Each name in saved becomes a flag set to true. With rune and death saved, 320 drops rune
        // and keeps death, while 321 keeps both; 118 at stage 8 gives rune with nothing saved.
        save.LoadSaveData(version, new JsonObject(saved.Select(static s => KeyValuePair.Create(s, (JsonNode?)true))));
        var flags = save.GetSaveData()!.AsObject();
        // All flags are written, also the unset ones, so a new lesson changes the 41. The known
        // ones are listed in the order of the save: 321 gives "rune death".
        Assert.Equal((41, known), (flags.Count, string.Join(' ', flags.Where(static f => (bool)f.Value!).Select(static f => f.Key))));
    }
}
