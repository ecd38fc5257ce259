/*
 * Checks the prestige, which gives up a run for a new one at stage 1: the heroes rise, the server
 * answers, a team is chosen, a merchant's slot machine takes the tokens, and the battle begins
 * again. The constructor saves a well-stocked run in a folder, so that Die can end the game at one
 * of the named Steps and start another from the same save. Tests begin with Flow.Prestige, go on
 * with PlayUntil, which lets DoPrestige act for the player, or with RunUntil, which leaves him
 * idle, and then look at the scene and the player's goods.
 */
namespace Trovanites.Game.Tests;

public sealed class PrestigeTests : RestartTest
{
    const int Tokens = 3;

    static PlayerManager Player => TestGame.Player;
    static GameManager Flow => TestGame.Flow;

    /// <summary>
    /// The later checks count on these numbers: stage 120, 20 souls, at least 5000 gold, and three
    /// more heroes for a team of four. One hero is levelled up so that the return to level 1 can be
    /// seen. The save at the end, with a second to finish, is what Die goes back to in a test.
    /// </summary>
    public PrestigeTests()
    {
        game = TestGame.Started(stage: 120, folder: folder);
        foreach (int id in (int[])[TestGame.Mouse, TestGame.Cat, TestGame.Eagle]) TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(id)!);
        game.Server.Give(gems: 500, souls: 20);
        Player.AddGold(5000);
        Player.AddFateToken(Tokens);
        TestGame.Heroes.Heroes[1].LevelUp(5, true);
        Flow.SaveGame(true);
        game.Run(1);
    }

    /// <summary>
    /// The condition is asked first, so DoPrestige does nothing more once it holds. The wait also
    /// ends when DoPrestige answers false, so coming out of it does not by itself prove the
    /// condition.
    /// </summary>
    void PlayUntil(Func<bool> condition) => game.RunUntil(() => condition() || !game.DoPrestige());
    /// <summary>
    /// The count alone is not enough: it is 1 as soon as the server has answered, while the choice
    /// of heroes and the merchant are still to come. It fits a first prestige only, so tests that
    /// start from another count compare Player.Prestige themselves.
    /// </summary>
    static bool IsInNewRun => Player.Prestige == 1 && Flow.CurrentGameScene == GameManager.GameScene.Battle;

    /// <summary>
    /// Ends the game and starts a new one on the same folder. The clock is set to the moment of the
    /// end before GameStart.Begin, so that no absence lies between the two. The last wait is needed
    /// because Flow and the scene can be used only when the new manager is ready. The tests carry
    /// plain values over this call, such as Goods.
    /// </summary>
    void Die()
    {
        var end = game.Die();
        game = new(folder);
        game.Host.UtcNow = end;
        GameStart.Begin();
        game.RunUntil(static () => GameManager.isInstanceReady && Flow.CurrentGameScene != GameManager.GameScene.Unknown);
    }

    /// <summary>
    /// As a tuple it compares by value, so one check before and after a restart tells whether
    /// winnings were lost or paid twice.
    /// </summary>
    static (long, long, long, int, int) Goods =>
        (Player.Souls, Player.Gem, Player.MaskDust, MasksManager.Instance.GetAllMasks().Count, RunesManager.Instance.GetAllVisibleRuneDataList().Count);

    /// <summary>
    /// Conditions in the order in which a prestige meets them, each to be awaited after
    /// Flow.Prestige; some, like a mere pause, would hold at other times too. The theories pass
    /// only the names and look the condition up here. The machine's steps go by PrestigeSlotIndex,
    /// which reaches 3 with the last of the three tokens and then AllSlotsShown. Souls above 20
    /// mean winnings, because 20 is what the constructor gave.
    /// </summary>
    static readonly Dictionary<string, Func<bool>> Steps = new()
    {
        ["The heroes rise"] = static () => Flow.IsPause,
        ["The server is asked"] = static () => !TestGame.Heroes.Heroes[0].GameObject.ActiveSelf,
        ["The server has answered"] = static () => Player.Prestige == 1,
        ["Two heroes are chosen"] = static () => UIManager.Instance.heroSelectionUI.ListItems.Count(static t => t.IsSelected) == 2,
        ["The team sets out"] = static () => TestGame.Heroes.Heroes.Count == 4 && Player.Prestige == 1,
        ["The merchant speaks"] = static () => DialogManager.Instance.AsksForTapAt != null,
        ["The first token is in the machine"] = static () => Player.PrestigeSlotIndex == 1 && Player.Prestige == 1,
        ["The last one is"] = static () => Player.PrestigeSlotIndex == Tokens,
        ["The merchant says farewell"] = static () => Player.PrestigeSlotIndex == Tokens && DialogManager.Instance.AsksForTapAt != null,
        ["He has left"] = static () => Player.Prestige == 1 && Player.PrestigeSlotIndex == PlayerManager.AllSlotsShown,
        ["The winnings fly"] = static () => Player.Souls > 20,
    };

    public static TheoryData<string> StepNames => [.. Steps.Keys];

    [Fact]
    public void What_comes_meanwhile_shows_itself_in_the_new_run()
    {
        var relics = ArtifactsManager.Instance.AllArtifactSets[0].Artifacts;
        // All relics of the set but the last, so that buying that one completes the set and calls
        // for a window.
        game.Server.Give(relics: relics.Count - 1);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Artifact);
        ArtifactsManager.Instance.BuyArtifact(new() { artifactId = relics[^1].Id });
        Assert.Equal(1, ArtifactsManager.Instance.NewArtifactSetsCompletedCount);
        Flow.Prestige(false, 1);
        game.RunUntil(Steps["The heroes rise"]);
        // The second window to be held back. Neither may show during the prestige; in the new run
        // the set's comes first, and the eggs' only when that one has been closed.
        UIManager.Instance.GetMenuUI<PetMenuUI>().ShowHatched(new() { newPets = [new() { id = 3, level = 1 }] }, []);
        game.Run(2);
        Assert.Null(PopUpManager.Instance.GetFirstPopUp());
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ArtifactSetCompletePopUp);
        Assert.True(IsInNewRun);
        game.Run(2);
        PopUpManager.Instance.GetFirstPopUp()!.CloseThePop();
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is PetHatchPopUp);
    }

    /// The answer to a tap just before.
    [Fact]
    public void What_was_asked_for_waits_for_the_new_run_too()
    {
        Flow.Prestige(false, 1);
        game.RunUntil(Steps["The heroes rise"]);
        // Even a window marked as asked for has to wait while the prestige holds the screen.
        ScreenHold.Instance.ShowWhenFree(static () => PopUpManager.Show(PopUpManager.PopupWindowType.CREDITS), isAsked: true);
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is CreditsPopUp);
        Assert.True(IsInNewRun);
    }

    [Theory]
    [MemberData(nameof(StepNames))]
    public void Killed_on_its_way_a_prestige_goes_on_where_it_stood(string step)
    {
        Flow.Prestige(false, 1);
        PlayUntil(Steps[step]);
        // What the restart owes depends on this. If the server had not begun the new run, the old
        // one must be whole, with stage 120, 20 souls and its gold, and the prestige is started
        // again. If it had, the count stays at 1 and the new game goes on by itself.
        bool wasBegun = Player.Prestige == 1;
        Die();
        Assert.Equal(wasBegun, Player.Prestige == 1);
        if (!wasBegun)
        {
            Assert.Equal((120, 20, true), (Player.Stage, Player.Souls, Player.Gold >= 5000));
            Flow.Prestige(false, 1);
        }
        PlayUntil(static () => IsInNewRun && TestGame.Enemies.MonsterCount > 0);
        Assert.All(TestGame.Heroes.Heroes, static h => Assert.Equal(Character.State.Alive, h.CurrentState));
        var species = Art.Sprite("icons/species-" + TestGame.Enemies.Monsters[0].Species.ToString().ToLowerInvariant());
        Assert.Equal(species, HUDUIManager.Instance.StageIcon.GameObject.Get<Image>()!.Sprite);
        game.Run(2);
        // Taken when the winnings have been paid: no souls are waiting and no token is left. The
        // second kill then shows that the save holds the same.
        var goods = Goods;
        Assert.Equal((0L, 0, 4), (Player.TranscendingSouls, Player.FateToken, TestGame.Heroes.Heroes.Count));
        Die();
        Assert.Equal(goods, Goods);
    }

    [Theory]
    [InlineData("Two heroes are chosen")]
    [InlineData("The merchant speaks")]
    public void No_rail_flashes_by_where_it_goes_on(string step)
    {
        Flow.Prestige(false, 1);
        PlayUntil(Steps[step]);
        Die();
        // A single step, because a flash would be over if the game ran longer. A negative Y on the
        // screen means that the rail is out of sight.
        game.Step();
        Assert.True(Camera.Canvas.WorldToScreen(TestGame.Rail.Transform.Position).Y < 0);
    }

    /// The server has begun the new run while the game plays on in the old one. A new start brings them together, even if its own answer is lost.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_prestige_whose_answer_was_lost_costs_nothing_of_the_old_run(bool isLostAgain)
    {
        // Passes requests on to the real test server but drops the answers, so the server begins
        // the new run and the game hears only of a failure. It has to be in place before the
        // prestige is asked for.
        var network = new FaultyNetwork(game.Server) { LosesAnswers = true };
        CurrentGame.Cloud = network;
        Flow.Prestige(false, 1);
        game.RunUntil(static () => PopUpManager.Instance.HasPopStack());
        PopUpManager.Instance.TerminateAllPop();
        // The old run goes on without knowing: stage 120 becomes 121 and 5000 gold become 6000.
        // These are the values that must survive the restart below.
        Player.IncreaseStages(1, 0, 0, true);
        Player.AddGold(1000);
        Flow.SaveGame(false);
        network.LosesAnswers = false;
        // Now the answer arrives, and as the server is a run ahead, it leads to the restart window
        // instead of a prestige.
        Flow.Prestige(false, 1);
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is RestartPopUp);
        network.LosesAnswers = isLostAgain;
        game.AcceptRestart();
        Assert.Equal((121, 20, true), (Player.Stage, Player.Souls, Player.Gold >= 6000));
        // With the restart's answer lost as well, only another start can bring the two together
        // before the prestige is tried again.
        if (isLostAgain) Die();
        Flow.Prestige(false, 1);
        PlayUntil(static () => IsInNewRun);
    }

    /// No greeting follows that could bring him.
    [Fact]
    public void The_fox_comes_to_spent_gems_also_after_the_first_prestige()
    {
        Player.AddGem(1000);
        // Moves the clock to a moment at which the gem pot is open; the wait after it gives the
        // events manager time to notice.
        game.Host.UtcNow = EventsSettings.FirstDay.AddDays(7 + 28 * 80).AddHours(1);
        PlayUntil(static () => EventsManager.Instance.CheckIsEventOpen(EventCode.GemPot));
        Flow.Prestige(false, 1);
        PlayUntil(static () => IsInNewRun);
        // The gems added at the start are spent only now, in the new run, so the button can start
        // tracking only because of this spending.
        Player.AddGem(-1000);
        PlayUntil(static () => HUDUIManager.Instance.GetEventButton(EventCode.GemPot)!.IsTracking);
    }

    [Fact]
    public void Greetings_after_an_interrupted_prestige_hold_the_battle()
    {
        Flow.Prestige(false, 1);
        PlayUntil(Steps["The merchant says farewell"]);
        Die();
        Player.IsComeback = true;
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ComebackPopUp);
        game.Run(5);
        // The scene is already the battle, but it stands still as long as the greeting is open.
        // Closing it must end the pause and let monsters come.
        Assert.Equal((true, GameManager.GameScene.Battle), (Flow.IsPause, Flow.CurrentGameScene));
        PopUpManager.Instance.GetFirstPopUp()!.OnBackPressed();
        game.RunUntil(static () => !Flow.IsPause && TestGame.Enemies.MonsterCount > 0);
    }

    [Fact]
    public void They_hold_it_for_nobody_who_has_gone()
    {
        Flow.Prestige(false, 1);
        PlayUntil(Steps["The merchant says farewell"]);
        Die();
        Player.IsComeback = true;
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ComebackPopUp);
        // Nobody touches the window here, so the pause has to end without the back press of the
        // test before.
        game.Run(30);
        game.RunUntil(static () => !Flow.IsPause && TestGame.Enemies.MonsterCount > 0);
    }

    /// What his tokens win is his all the same.
    [Theory]
    [InlineData("The merchant speaks")]
    [InlineData("The first token is in the machine")]
    [InlineData("The merchant says farewell")]
    public void The_new_run_begins_without_a_player_who_has_gone(string step)
    {
        // The lessons' first mask and rune are seen only then.
        Die();
        Flow.Prestige(false, 1);
        PlayUntil(Steps[step]);
        // Long enough without a tap for the game to stop waiting for the player. From here on
        // RunUntil is used, not PlayUntil, as DoPrestige would act in his stead.
        game.Run(330);
        game.RunUntil(static () => IsInNewRun && TestGame.Enemies.MonsterCount > 0);
        game.Run(2);
        var goods = Goods;
        Assert.Equal((0L, 0), (Player.TranscendingSouls, Player.FateToken));
        Die();
        Assert.Equal(goods, Goods);
    }

    [Fact]
    public void Whoever_leaves_the_machine_unread_is_taught_next_time()
    {
        // Makes the lesson of the machine due again. The wait ends when the lesson holds the taps;
        // left alone, it must let go of them and not count as learnt.
        TestGame.Forget("slotMachine");
        Flow.Prestige(false, 1);
        PlayUntil(static () => Scenes.Find<SlotMachinePopUp>() != null && TutorialManager.Instance.HoldsTaps);
        game.Run(330);
        game.RunUntil(static () => IsInNewRun && TestGame.Enemies.MonsterCount > 0 && !Flow.IsPause);
        Assert.Equal((false, false, false), (TutorialManager.Instance.HasUnlockSlotMachine, TutorialManager.Instance.HoldsTaps, TutorialManager.Instance.IsTutorialRunning));
    }

    /// Jesters come only to those who know it.
    [Fact]
    public void Whoever_leaves_the_machine_after_a_spin_knows_it()
    {
        TestGame.Forget("slotMachine");
        Flow.Prestige(false, 1);
        // The difference to the test before: one token has been played, and that is enough for the
        // machine to count as known even though the player then leaves.
        PlayUntil(Steps["The first token is in the machine"]);
        game.Run(330);
        game.RunUntil(static () => IsInNewRun && TestGame.Enemies.MonsterCount > 0);
        Assert.True(TutorialManager.Instance.HasUnlockSlotMachine);
    }

    [Fact]
    public void A_lesson_that_waited_behind_a_window_leaves_with_the_machine()
    {
        TestGame.Forget("slotMachine");
        Flow.Prestige(false, 1);
        PlayUntil(static () => Scenes.Find<SlotMachinePopUp>() != null);
        // Covers the machine, so that its lesson has to wait behind this window. When the machine
        // is opened again later, the old lesson must not come up and hold the taps.
        PopUpManager.Show(PopUpManager.PopupWindowType.NO_ADS);
        game.Run(330);
        game.RunUntil(static () => IsInNewRun && TestGame.Enemies.MonsterCount > 0 && !Flow.IsPause);
        PopUpManager.Show(PopUpManager.PopupWindowType.SLOT_MACHINE);
        game.Step(3);
        Assert.False(TutorialManager.Instance.HoldsTaps);
    }

    /// The store asks for as long as the player thinks.
    [Fact]
    public void The_machine_waits_for_tokens_that_are_being_bought()
    {
        Flow.Prestige(false, 1);
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is BuyTokenPopUp { IsAnimating: false });
        game.Run(1);
        game.Tap(((BuyTokenPopUp)PopUpManager.Instance.GetFirstPopUp()!).buyButton.GameObject);
        // The same time that elsewhere ends the wait for an absent player. The store has not
        // answered yet, so the machine must still be there when AnswerStore brings the ten spins.
        game.Run(330);
        game.AnswerStore();
        game.RunUntil(static () => Player.SpinsLeft == 10);
        Assert.NotNull(Scenes.Find<SlotMachinePopUp>());
    }

    [Fact]
    public void A_jackpot_that_nobody_collects_is_his_too()
    {
        Flow.Prestige(false, 1);
        PlayUntil(Steps["The merchant speaks"]);
        long gems = Player.Gem;
        // Puts a jackpot in place of the server's spin: 100 gems in the first reward and nothing
        // in the other two. The gems were noted before, so the sum must grow by exactly 100
        // without a tap to collect it.
        Player.SetSlotDatas(new SlotReturnData
        {
            isJackpot = true, slotTypeList = [SlotType.Gem, SlotType.Gem, SlotType.Gem], rewardDataList = [new() { gemsQuantity = 100 }, new(), new()],
        });
        PlayUntil(Steps["The first token is in the machine"]);
        game.Run(330);
        game.RunUntil(() => IsInNewRun && Player.Gem == gems + 100);
    }

    [Fact]
    public void A_pack_that_was_never_looked_at_is_offered_after_an_interrupted_prestige()
    {
        // Loaded before the prestige, so that the pack is in the save from which the killed game
        // starts again. There it is offered like a greeting and keeps the battle paused.
        var unseen = new ShopManager.ShopLocalSaveData { firstPackIsOffered = true, currentRotatingPack = new() { productId = "trovanites.beginner", duration = 4 } };
        ((ILocalSaveDataHandler)ShopManager.Instance).LoadSaveData(1000, WireJson.ToNode(unseen)!);
        Flow.Prestige(false, 1);
        PlayUntil(Steps["The merchant says farewell"]);
        Die();
        PlayUntil(static () => PopUpManager.Instance.GetFirstPopUp() is BuyBeginnerPackPopUp);
        game.Run(5);
        Assert.True(Flow.IsPause);
    }

    [Fact]
    public void A_refused_prestige_gives_the_run_back()
    {
        Player.Prestige = 3;
        Player.DefeatedJester();
        var eagle = TestGame.Heroes.Heroes[3];
        game.PlayTo(GameManager.WaveType.Boss);
        Flow.LeaveBoss();
        game.Run(1);
        // Turned off only after the boss fight has been left, so that the prestige is the request
        // that fails. The ultimate begun next must outlive the refusal.
        game.Server.IsConnectionReachable = false;
        eagle.UltimateAttack();
        game.Run(3);
        Flow.Prestige(false, 1);
        // Heroes still active but without their uiContainer show that the prestige has really
        // begun to take the run apart before it is refused.
        game.RunUntil(static () => TestGame.Heroes.Heroes.All(static h => h is { GameObject.ActiveInHierarchy: true, uiContainer.ActiveSelf: false }));
        game.RunUntil(static () => PopUpManager.Instance.HasPopStack());
        Assert.True(HUDUIManager.Instance.GameObject.GetInChildren<BossMessageEffect>()!.GameObject.ActiveInHierarchy);
        PopUpManager.Instance.TerminateAllPop();
        game.Run(2);
        Assert.True(eagle.IsUltiActive);
        // The run must be as it stood: stage, count and pause here, then orbs, the heroes'
        // uiContainer, music and the one boss.
        Assert.Equal((120, 3L, false, false), (Player.Stage, Player.Prestige, Flow.IsPause, Flow.IsInPrestige));
        Assert.Equal((false, true), (TutorialManager.Instance.IsTutorialRunning, TestGame.Rail.IsSpawningOrbs));
        Assert.All(TestGame.Heroes.Heroes, static h => Assert.True(h.uiContainer!.ActiveInHierarchy));
        Assert.True(Mixer.Group("music").Volume > 0);
        Assert.Equal(MonsterType.Boss, TestGame.Enemies.Monsters.Single().Type);
        // He ends what he has begun, and charges anew.
        game.RunUntil(() => !eagle.IsUltiActive);
    }

    [Fact]
    public void A_double_click_chooses_a_hero()
    {
        Flow.Prestige(false, 1);
        var choice = UIManager.Instance.heroSelectionUI;
        game.RunUntil(() => choice.GameObject.ActiveInHierarchy);
        game.Run(2);
        // The pattern passes over tiles without a hero as well as those whose hero is still
        // locked.
        var tile = choice.ListItems.First(static t => t.AssignedHeroData is { IsUnlocked: true });
        game.DoubleClick(tile.GameObject);
        Assert.True(tile.IsSelected);
    }

    [Fact]
    public void An_absence_during_it_brings_the_new_run_nothing()
    {
        Flow.Prestige(false, 1);
        game.RunUntil(static () => UIManager.Instance.heroSelectionUI.GameObject.ActiveInHierarchy);
        // Eight hours pass while the heroes are being chosen. The new run must still begin at
        // stage 1, without a window.
        game.Away(8 * 3600);
        PlayUntil(static () => IsInNewRun);
        game.Run(1);
        Assert.Equal((1, false), (Player.Stage, PopUpManager.Instance.HasPopStack(true)));
    }

    /// Two others have the screen at the moment of the wish.
    [Fact]
    public void One_that_has_to_wait_begins_on_a_clear_screen_and_ends_the_fight()
    {
        var lessons = TutorialManager.Instance;
        game.PlayTo(GameManager.WaveType.Boss);
        ScreenHold.Instance.Take(ScreenHolder.Fever);
        ScreenHold.Instance.Take(ScreenHolder.Warp);
        Flow.Prestige(false, 1);
        // One holder has given the screen back, the other has not, so the prestige must go on
        // waiting.
        ScreenHold.Instance.GiveBack(ScreenHolder.Fever);
        game.Run(1);
        Assert.False(Flow.IsPause);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Hero);
        // Opened together with the menu during the wait, so that there is something to clear away.
        // When the second holder lets go, the prestige must close them all and leave only the boss
        // of the fight.
        for (int i = 0; i < 2; i++) PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CREDITS);
        ScreenHold.Instance.GiveBack(ScreenHolder.Warp);
        game.Run(0.1);
        game.Clear();
        Assert.Equal((true, false, false, 1), (Flow.IsPause, UIManager.Instance.IsMenuOpen, PopUpManager.Instance.HasPopStack(true), TestGame.Enemies.MonsterCount));
        PlayUntil(static () => IsInNewRun);
        Assert.False(lessons.IsTutorialRunning);
    }

    [Theory]
    [InlineData("limbo")]
    [InlineData("an ultimate")]
    [InlineData("a window")]
    public void Only_its_own_music_is_heard(string begunIn)
    {
        // The prestige's own music must play although this channel is off; the last check reads it
        // from the first AudioSource below Flow.
        AudioManager.Instance.SetChannelTypeEnabled(AudioManager.ChannelType.SFX, false);
        if (begunIn == "limbo")
        {
            game.PlayTo(GameManager.WaveType.Boss);
            game.Run(4);
            Flow.LeaveBoss();
            game.Run(2);
        }
        else if (begunIn == "an ultimate") GameViewManager.Instance.PlayUltimateOverlayAndSlowTime(2, 0, 0);
        Flow.Prestige(false, 1);
        game.Run(1);
        // Opened when the prestige is already under way, whereas the other two cases are set up
        // before it. In each of them the battle's music has to be silent by the choice of heroes.
        if (begunIn == "a window") PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CREDITS);
        Assert.False(HUDUIManager.Instance.GameObject.GetInChildren<BossMessageEffect>()!.GameObject.ActiveInHierarchy);
        game.RunUntil(static () => UIManager.Instance.heroSelectionUI.GameObject.ActiveInHierarchy);
        Assert.Equal(0, Mixer.Group("music").Volume);
        // As the lesson of the choice does.
        UIManager.Instance.HideMenu();
        game.Run(1);
        var own = Flow.GameObject.GetInChildren<AudioSource>()!;
        Assert.Equal((0f, 1f, true, false), (Mixer.Group("music").Volume, own.Group.Volume, own.IsPlaying, own.Mute));
    }

    /// Its window may still have been open.
    [Fact]
    public void An_orb_fever_that_was_paid_for_waits_for_the_new_team()
    {
        Tournament.Join(3);
        Flow.Prestige(false, 1);
        game.RunUntil(static () => Player.Prestige == 1);
        // Asked for between the server's answer and the new battle. It must be kept until the new
        // run stands, which the check after the wait proves.
        UIManager.Instance.StartOrbFever();
        PlayUntil(static () => TestGame.Rail.OrbFeverStarted);
        Assert.True(IsInNewRun);
    }

    /// Up to its last second, also in a window that stays open meanwhile.
    [Theory]
    [InlineData(-2, 0)]
    [InlineData(90, SUPER_PRESTIGE_COST)]
    public void What_the_pass_makes_free_costs_gems_only_after_its_end(double sinceEnd, long cost)
    {
        var pass = ShopManager.Instance.SubscriptionItem;
        Player.Prestige = 1;
        // Server and player need the same count, or the prestige would start from two different
        // runs.
        game.Server.Give(more: static turn => turn.Player.prestige = 1);
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded);
        ShopManager.Instance.RequestItemPurchase(pass, null);
        game.AnswerStore();
        game.RunUntil(() => pass.IsActive);
        CurrentGame.Store.ManageSubscription(pass.ProductId);
        game.AnswerStore("STORE_END");
        // The window opens five seconds before the end and stays open. With -2 the game runs 3
        // seconds, so the pass is still good and no price is shown; with 90 it runs 95, and the
        // open window must have changed to the full price.
        game.Host.UtcNow = pass.ExpireDate.AddSeconds(-5);
        game.Run(0.1);
        PopUpManager.Instance.TerminateAllPop();
        var window = PopUpManager.Show(PopUpManager.PopupWindowType.PRESTIGE);
        game.Run(5 + sinceEnd);
        Assert.Equal(cost > 0, window.All<Text>().Exists(t => t.GameObject.ActiveInHierarchy && t.Value.EndsWith($">{SUPER_PRESTIGE_COST}", StringComparison.Ordinal)));
        long gems = Player.Gem;
        game.Tap(window.All<AlertImageButton>()[0].GameObject);
        game.RunUntil(static () => Player.Prestige == 2);
        Assert.Equal(gems - cost, Player.Gem);
    }

    [Fact]
    public void A_new_run_begins_with_souls_and_without_gold()
    {
        // Worked out from stage 120 beforehand, as the new run starts at 1. Without tokens the
        // machine can add nothing, so the souls must be exactly the 20 from the start and these.
        long souls = FormulaCalculations.CalculateSoulsAmount(120, 1, 1);
        Player.AddFateToken(-Tokens);
        game.PlayTo(GameManager.WaveType.Boss);
        Player.maskDropStages = [1, 2];
        Player.AddMaskMonsterKilled(1);
        Flow.Prestige(false, 1);
        game.RunUntil(static () => Flow.CurrentGameScene == GameManager.GameScene.Transcend);
        Assert.DoesNotContain(EffectPool.Root.All<ParticleSystem>(), static p => p.GameObject is { Name: "limbo-flight", ActiveInHierarchy: true });
        PlayUntil(static () => IsInNewRun);
        Assert.Equal(0, Player.CurrentPrestigeMasks);
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        Assert.True(HUDUIManager.Instance.WaveTextTransform.GameObject.ActiveInHierarchy);
        // MaxStage keeps the 120 while the stage falls to 1. The souls of the old run have been
        // paid out, so none are left waiting.
        Assert.Equal((1, 120, 0, 20 + souls, 0L), (Player.Stage, Player.MaxStage, Player.Gold.ToDouble(), Player.Souls, Player.TranscendingSouls));
        Assert.All(TestGame.Heroes.Heroes, static h => Assert.Equal((1, Character.State.Alive), (h.Level, h.CurrentState)));
        Assert.Equal(4, TestGame.Heroes.Heroes.Count);
        Assert.True(UIManager.Instance.GetMenuUI<ShopMenuUI>().FreeChest.Notification.IsPlaying);

        // Whoever of the new team falls first is explained.
        TestGame.Forget("death");
        TestGame.Heroes.Heroes[2].Die();
        game.RunUntil(() => game.DoLesson() && TutorialManager.Instance.HasFirstDeath);
    }

    [Fact]
    public void The_battles_music_is_back_however_soon_the_menu_opens()
    {
        Flow.Prestige(false, 1);
        PlayUntil(static () => Flow.IsReturnFromPrestige);
        game.Run(2);
        UIManager.Instance.ShowMenu();
        float heard = 0;
        PlayUntil(() =>
        {
            // Runs on every poll of the wait: the volume may rise or stay but not fall below what
            // was last heard, though the menu was opened meanwhile.
            Assert.InRange(Mixer.Group("music").Volume, heard, 1);
            heard = Mixer.Group("music").Volume;
            return IsInNewRun;
        });
        game.Run(1);
        Assert.Equal((true, 1f), (UIManager.Instance.IsMenuOpen, Mixer.Group("music").Volume));
    }

    /// Seen or not, the birthday is still there in the new run.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_birthday_hero_is_recommended_for_the_new_team(bool isSeen)
    {
        Birthday.Join(game.Server);
        Birthday.Event.IsShownOnStart = isSeen;
        var button = HUDUIManager.Instance.PrestigeHeroBirthdayBtn;
        Flow.Prestige(false, 1);
        game.RunUntil(static () => UIManager.Instance.heroSelectionUI.GameObject.ActiveInHierarchy);
        game.Run(1);
        // Only a birthday that was already shown gets this button beside the choice of heroes. The
        // window behind it offers nothing to claim there.
        Assert.Equal(isSeen, button.GameObject.ActiveSelf);
        if (isSeen)
        {
            game.Tap(button.GameObject);
            game.Run(0.3);
            var party = Assert.IsType<EventHeroBirthdayPopUp>(PopUpManager.Instance.GetFirstPopUp());
            Assert.False(party.claimButton.GameObject.ActiveInHierarchy);
            PopUpManager.Instance.TerminateAllPop();
        }
        PlayUntil(static () => IsInNewRun);
        game.Run(1);
        // In both cases the button of the choice is gone, and the event's own button is there
        // instead.
        Assert.Equal((false, true), (button.GameObject.ActiveSelf, HUDUIManager.Instance.GetEventButton(EventCode.HeroBirthday)!.GameObject.ActiveInHierarchy));
    }
}
