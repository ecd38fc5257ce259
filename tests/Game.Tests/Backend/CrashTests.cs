/*
 * Kills the game at awkward moments, starts it again over the same folder and compares what the
 * player then owns with what was earned, bought or paid. The constructor starts a game at stage 7.
 * A test usually prepares server and save, acts and calls Die, which goes through Return to a new
 * TestGame at the old one's time. The static accessors look up the running game at each use, so
 * values to compare are read into locals before Die. Where an answer has to get lost,
 * CurrentGame.Cloud becomes a FaultyNetwork around the same server.
 */
namespace Trovanites.Game.Tests;

/// The process dies.
public sealed partial class CrashTests : RestartTest
{
    static PlayerManager Player => TestGame.Player;
    static HeroData Dog => TestGame.Heroes.Heroes[0].Data;

    /// <summary>
    /// The tests count on this stage: 7 is what they expect after a restart, and 8 after a boss.
    /// </summary>
    public CrashTests()
    {
        game = TestGame.Started(stage: 7, folder: folder);
        game.Run(6);
    }

    static int Runes => RunesManager.Instance.GetAllRuneDataList().Count;

    /// <summary>
    /// The new game goes on at the very moment the old one died, so no time passes in between.
    /// </summary>
    void Die() => Return(game.Die());

    /// <summary>
    /// The clock must be set before Begin, or the start would reckon with another time. Afterwards
    /// the shared field holds the new game, and battle has begun.
    /// </summary>
    void Return(DateTime now)
    {
        game = new(folder);
        game.Host.UtcNow = now;
        GameStart.Begin();
        game.AwaitBattle();
    }

    [Fact]
    public void Levels_and_gold_are_saved_soon_without_a_boss()
    {
        Player.AddGold(1000);
        TestGame.Heroes.Heroes[0].LevelUp(3, true);
        var (gold, level) = (Player.Gold, TestGame.Heroes.Heroes[0].Level);
        // Nothing asks for a save here, so the game must have made one by itself within these 5.1
        // seconds.
        game.Run(5.1);
        Die();
        Assert.Equal((gold, level), (Player.Gold, TestGame.Heroes.Heroes[0].Level));
    }

    /// The stage is saved as he falls, and nothing more for seconds.
    [Fact]
    public void A_boss_leaves_stage_and_gold_together()
    {
        game.PlayTo(GameManager.WaveType.MiniBoss);
        game.Run(6);
        // The expected sum is taken while the wave still stands: the gold in hand plus what the
        // whole wave will drop.
        var gold = Player.Gold + TestGame.Enemies.CurrentWaveTotalGold;
        game.Clear();
        // Dying straight after the fight leaves no time for a later save. Stage 8 without the
        // wave's gold, or the gold without the stage, would show that the two were saved apart.
        Die();
        Assert.Equal((8, gold), (Player.Stage, Player.Gold));
    }

    /// He hands it over when he leaves. The server has booked it already.
    [Fact]
    public void What_the_merchant_held_for_the_season_is_not_paid_twice()
    {
        Season.Join(game.Server);
        EventsManager.Instance.AddInventoryEventCurrency(20);
        // The save is made while the 20 are still in the inventory, so the restart meets a save
        // and a server that both know of them.
        TestGame.Flow.SaveGame(false);
        Die();
        Assert.Equal(0, EventsManager.Instance.InventoryEventCurrency);
    }

    [Fact]
    public void What_is_on_its_way_during_a_save_is_kept()
    {
        // The current stage is made one that drops a mask, so the monster carrying it is sure to
        // come.
        Player.maskDropStages = [Player.Stage];
        game.Clear();
        game.RunUntil(static () => TestGame.Enemies.Monsters.Any(static m => m.Type == MonsterType.Mask));
        game.Clear();
        CurrencyManager.Instance.CreateCircleCoinExplosion(1e9, 20, default, default, 500, CurrencyManager.ExplosionType.Burst, isUI: true);
        game.Run(0.3);
        // This guards the test itself: mask and coins must still be on their way when the save is
        // made, or the last assert would prove nothing.
        Assert.Equal((0, true), (Player.UnidentifiedMasks, Player.Gold < 1e9));
        TestGame.Flow.SaveGame(false);
        Die();
        // The gold is compared with "at least", since the player owned some before the coins flew.
        Assert.Equal((1, true), (Player.UnidentifiedMasks, Player.Gold >= 1e9));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Gems_are_paid_only_for_what_is_saved(bool isAnswerTaken)
    {
        game.Server.Give(gems: 500);
        Dog.IncreasePassiveSkillPoints(1);
        Dog.UpgradePassiveSkill(Dog.AllPassiveSkillData[0].Id);
        // The spent point has to be in the save first. Otherwise a restart without the answer
        // would find no spent points, which looks the same as a reset.
        TestGame.Flow.SaveGame(true);
        game.Run(1);
        long gems = Player.Gem;
        bool isDone = false;
        TestGame.Heroes.ResetTalents(Dog, _ => isDone = true);
        // Without this wait the game dies while the answer is still out.
        if (isAnswerTaken) game.RunUntil(() => isDone);
        Die();
        // Both sides must agree: either the gems are gone and the points are free again, or
        // neither has happened.
        Assert.Equal((isAnswerTaken, isAnswerTaken), (Player.Gem < gems, Dog.SpentPassiveSkillPoints == 0));
        // The line above would let a surplus pass, so here the amount must match exactly.
        if (!isAnswerTaken) Assert.Equal(gems, Player.Gem);
    }

    /// While what she brought still flies.
    [Fact]
    public void A_fairys_gifts_are_paid_once()
    {
        // The sum is worked out before the gifts are given and rounded, to be compared with the
        // player's gold as it stands after the restart.
        var expected = BigFloat.Round(Player.Gold + FairyManager.CalculateFinalGoldAmount(isSmallGold: false, ignoreEvent: false));
        int paid = 0;
        foreach (var bonus in (FairyBonus[])[FairyBonus.Player_GoldLarge, FairyBonus.Player_GemLarge])
            FairyManager.Instance.GiveFairyBonus(bonus, default, 1, Vector3.Zero, _ => paid++);
        game.RunUntil(() => paid == 2);
        // Both callbacks have come, yet neither gift has arrived in full. Dying now is what the
        // test is about.
        Assert.True(Player.Gold < expected && Player.Gem == 0);
        Die();
        Assert.Equal((expected, CurrentGame.Content.Fairy.LargeGemAmount), (Player.Gold, Player.Gem));
    }

    /// Before the server has heard of them, or afterwards.
    [Theory]
    [InlineData(0.5, 0)]
    [InlineData(1.5, 3)]
    public void Souls_are_paid_only_for_steps_that_stay(double seconds, int kept)
    {
        game.Server.Give(souls: 100, relics: 1);
        // The relic is looked up at each use, because after Die it belongs to another game.
        static ArtifactsManager.Artifact Relic() => ArtifactsManager.Instance.GetArtifactById(1)!;
        for (int i = 0; i < 3; i++) Relic().Upgrade(1);
        game.Run(seconds);
        // The save is made in both cases, so the outcome hangs on how long the steps had to reach
        // the server: after 0.5 seconds none stays, after 1.5 all three do.
        TestGame.Flow.SaveGame(false);
        Die();
        // Souls in hand and souls in the relic must make 100 together, whether the steps were kept
        // or dropped. A step lost without its price would leave fewer.
        Assert.Equal((kept, 100), (Relic().Upgrades, Player.Souls + Relic().SoulsUsed));
    }

    /// Before its reveal ends the road still counts it as open, and pays it anew.
    [Fact]
    public void A_reward_whose_reveal_dies_is_paid_once()
    {
        int index = MilestoneManager.Datas.IndexOf(MilestoneManager.Datas.First(static d => d.RewardType == RewardType.TutorialRuneFuse));
        int before = Runes, count = MilestoneManager.Datas[index].Count;
        TestGame.StandOnRoad(index, stage: 7);
        // The player is lifted just to the milestone's own stage, and the save then knows the
        // reward as reached but not yet claimed.
        Player.IncreaseStages(MilestoneManager.Datas[index].Stage - Player.Stage, 0, 0, true);
        TestGame.Flow.SaveGame(true);
        MilestoneManager.Instance.CheckMilestoneClaim();
        ClaimUntilReveal();
        // The runes are in hand before the reveal is over, so a claim repeated after the restart
        // could give them twice.
        Assert.Equal(before + count, Runes);
        Die();
        ClaimUntilReveal();
        // The count is the same as before the death although the claim ran again, and the road has
        // now moved on to this milestone.
        Assert.Equal((before + count, index), (Runes, MilestoneManager.Instance.LastClaim));

        // Goes through the claim up to the open reveal and stops there, without closing it. The
        // condition also acts: while it polls, it closes event news that lie on top. It waits for
        // popups to stop moving before it touches them.
        void ClaimUntilReveal()
        {
            game.RunUntil(static () =>
            {
                // News of events come first.
                if (PopUpManager.Instance.GetFirstPopUp() is EventPopUp { IsAnimating: false, GameObject.ActiveSelf: true } news) news.CloseThePop();
                return PopUpManager.Instance.GetFirstPopUp() is MilestoneAchievePopUp { isCancellable: true, IsAnimating: false };
            });
            PopUpManager.Instance.CloseFirstPopUp();
            game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ClaimEventRewardPopUp);
            game.Run(1);
        }
    }

    /// The first of two equal rewards waits, since its claim failed twice. The next one is the player's.
    [Fact]
    public void A_reward_that_waits_costs_no_other()
    {
        const int Waiting = 33, Next = 37;
        static int Epics() => MasksManager.Instance.GetAllMasks().Count(static m => m.Rarity == RarityType.Epic);
        // The server has to know stage 400 too, not only the game, before it is asked for these
        // rewards.
        game.Server.Give(more: static turn => turn.Player.maxStage = 400);
        TestGame.StandOnRoad(Next + 1, stage: 400, Waiting, Next);
        // The later milestone is claimed first, while the equal earlier one still waits. If the
        // server booked the claim on the wrong one, the second round would bring no further mask.
        foreach (int milestone in (int[])[Next, Waiting])
        {
            int before = Epics();
            MilestoneManager.Instance.ClaimRewardByIndex(milestone, null);
            game.RunUntil(() => Epics() > before);
            Pending.Settle();
            game.Run(0.5);
            Die();
            // One more epic mask each time. The list of waiting rewards still holds something
            // after Next and is empty after Waiting.
            Assert.Equal((before + 1, milestone == Next), (Epics(), MilestoneManager.Instance.NotClaim.Count > 0));
        }
    }

    /// The mask is dust on the server, and the game still shows it. Or the souls for a relic's steps aren't there any more.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_missed_an_answer_is_not_refused_for_ever(bool isRelic)
    {
        // The relic stands one step below a full level, so the single step asked for later
        // completes it.
        game.Server.Give(masks: 1, relics: 1, souls: 10_000, more: static turn => turn.State.Artifacts.All.Single().upgrades = ArtifactData.StepsPerLevel - 1);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Artifact);
        // The server does the work, but the game never hears of it. That makes the two disagree
        // about the mask.
        var network = new FaultyNetwork(game.Server) { LosesAnswers = true };
        CurrentGame.Cloud = network;
        var mask = MasksManager.Instance.GetAllMasks().MaxBy(static m => m.MaskId)!;
        // The refund is added beforehand, since the server has booked it even though the game
        // believes that the call failed.
        long dust = Player.MaskDust + MasksManager.GetRefund(mask);
        bool isOver = false;
        MasksManager.Instance.DisenchantMask(mask, _ => isOver = true);
        game.RunUntil(() => isOver);
        network.LosesAnswers = false;
        if (isRelic)
        {
            // The souls are taken in the server's store directly, behind the game's back, so the
            // game still offers a step it can't pay.
            game.Server.Server.Store.Change(AccountManager.UserId, static player => player.Player.souls = 0);
            ArtifactsManager.Instance.GetArtifactById(1)!.Upgrade(1);
        }
        else TestGame.Flow.Ask(done => MasksManager.Instance.EnhanceMask(mask, done));
        game.AcceptRestart();
        // After the restart the game has taken over the server's view: the refund is there, the
        // mask is gone, and the stage is still 7.
        Assert.Equal((7, dust, null), (Player.Stage, Player.MaskDust, MasksManager.Instance.GetMaskDataByMaskId(mask.MaskId)));
    }

    MaskSetBonus Epics(GlobalDef.MaskSetBonus kind) => Dog.maskSetDictionary[kind];

    /// The second tap aims at another mask.
    [Fact]
    public void A_carving_whose_answer_was_lost_is_paid_once()
    {
        game.Server.Give(dust: 1000);
        var network = new FaultyNetwork(game.Server) { LosesAnswers = true };
        CurrentGame.Cloud = network;
        foreach (var aim in (GlobalDef.MaskSetBonus[])[GlobalDef.MaskSetBonus.AllMaskFireEpic, GlobalDef.MaskSetBonus.AllMaskIceEpic])
        {
            bool isOver = false;
            MasksManager.Instance.CraftMask(TestGame.Dog, false, Epics(aim), 120, (_, _) => isOver = true);
            game.RunUntil(() => isOver);
            // Only the first answer gets lost. The second carving is answered, though it names
            // another aim.
            network.LosesAnswers = false;
        }
        static (int, long) Held() => (MasksManager.Instance.GetAllMasks().Count(static m => m.Rarity == RarityType.Epic), Player.MaskDust);
        // 1000 less a single price of 120 makes 880. Two paid carvings would leave 760 and two
        // epic masks.
        Assert.Equal((1, 880), Held());
        Die();
        Assert.Equal((1, 880), Held());
    }

    [Fact]
    public void A_mask_whose_answer_died_counts_once()
    {
        static long Earned() => StatisticsManager.Instance.GetCareerStats<long>(StatisticsManager.CareerStats.MasksEarnedL);
        game.Server.Give(dust: 1000);
        // The save comes before the carving, so it can't know the new mask.
        TestGame.Flow.SaveGame(true);
        game.Run(1);
        long earned = Earned();
        MasksManager.Instance.CraftMask(TestGame.Dog, false, Epics(GlobalDef.MaskSetBonus.AllMaskEpic), 120, static (_, _) => { });
        // The first return must count the mask that was never heard of. The second shows that it
        // isn't counted again once the game has run on.
        for (int i = 0; i < 2; i++)
        {
            Die();
            Assert.Equal(earned + 1, Earned());
            game.Run(6);
        }
    }

    /// A game may run for weeks. On a full disk nothing is settled.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Saves_name_what_was_bought_until_the_server_has_settled_it(bool isDiskFull)
    {
        static int Charms() => PerksManager.Instance.AllPerks.Sum(static p => p.InventoryCount);
        static int Named() => TestGame.SavedPlayer["receipts"]!.AsArray().Count;
        // Ten prices for nine purchases, so the money never runs out on the way.
        long gems = 10 * PerksManager.Instance.AllPerks[0].Cost;
        game.Server.Give(gems: gems);
        TestGame.Flow.SaveGame(false);
        // One sound save must be on the disk before it fills up, since the full-disk case comes
        // back to it.
        Preferences.Flush();
        if (isDiskFull) game.FillDisk();
        for (int i = 0; i < 9; i++)
        {
            PerksManager.Instance.PurchasePerk(PerksManager.Instance.AllPerks[0], null);
            game.Run(1);
            // However slow the disk is.
            Preferences.Flush();
            // With room on the disk the list grows to four and stays there: 1, 2, 3, 4, 4 and so
            // on. On a full disk it grows with each purchase up to nine, since none may be
            // dropped.
            Assert.Equal(isDiskFull ? i + 1 : Math.Min(i + 1, 4), Named());
        }
        var paid = (9, Player.Gem);
        Die();
        // On the full disk the purchases never reached a file, so charms and price are both
        // undone: none in hand and the full sum back.
        Assert.Equal(isDiskFull ? (0, gems) : paid, (Charms(), Player.Gem));
    }

    /// Until it comes nothing more is saved.
    [Fact]
    public void A_lesson_that_takes_the_screen_costs_no_restart()
    {
        Player.AddGold(1000);
        var gold = Player.Gold;
        PopUpManager.Show(PopUpManager.PopupWindowType.SERVER_DATA_NEWER);
        game.Run(0.5);
        // The popup is swept away without anybody pressing its button. The game must still get
        // through loading, with the gold kept and saving allowed again.
        PopUpManager.Instance.TerminateAllPop();
        game.RunUntil(static () => LoadingManager.isInstanceReady);
        game.AwaitBattle();
        Assert.Equal((gold, true), (Player.Gold, SaveSystem.Instance.IsSaveEnabled));
    }

    /// A deal of the same place, but of another day.
    [Fact]
    public void A_lost_answer_is_not_taken_for_another_day_s()
    {
        const int Place = 1;
        static ShopManager.MaskShopItem Deal() => (ShopManager.MaskShopItem)ShopManager.Instance.DailyDealItems[Place]!;
        game.Server.Give(gems: 10_000);
        var network = new FaultyNetwork(game.Server);
        CurrentGame.Cloud = network;
        for (int day = 0; day < 3; day++)
        {
            int answers = 0;
            ShopManager.Instance.RefreshDailyItems(true, _ => answers++);
            game.RunUntil(() => answers == 1);
            // Only the first day's answer gets lost. The purchases of the next two days must go
            // through.
            network.LosesAnswers = day == 0;
            ServerManager.PlayerActionResult? bought = null;
            ShopManager.Instance.BuyDailyItem(Place, result => bought = result);
            game.RunUntil(() => bought != null);
            Assert.Equal(day > 0, bought!.isSuccess);
            // The mask received must be the one on offer that day. The first day's unheard answer,
            // handed out for the same place, would bring another mask.
            if (day > 0)
                Assert.Equal((Deal().MaskData.heroId, Deal().MaskData.rarity, Deal().MaskData.skinIndex),
                    bought.Read<ShopReturnData>().newMasksWithId.Select(static m => (m.heroId, m.rarity, m.skin)).Single());
            network.LosesAnswers = false;
            game.Host.UtcNow += TimeSpan.FromDays(1);
        }
    }

    /// What the game has booked reaches the disk, or dies with it. An answer that got lost before costs nothing else.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_seasons_goods_are_paid_only_for_what_is_saved(bool isSaved)
    {
        const int Charm = 5;
        static int Charms() => PerksManager.Instance.AllPerks.Sum(static p => p.InventoryCount);
        Season.Join(game.Server, bought: 2, eventCurrency: 100, more: static turn => turn.Player.gems = 500);
        TestGame.Flow.SaveGame(true);
        // This purchase is sent but its answer is dropped, and the cloud is set back straight
        // after, so the season's calls start with one open matter.
        CurrentGame.Cloud = new FaultyNetwork(game.Server) { LosesAnswers = true };
        PerksManager.Instance.PurchasePerk(PerksManager.Instance.AllPerks[0], null);
        game.Run(0.1);
        CurrentGame.Cloud = game.Server;
        Preferences.Flush();
        string file = Path.Combine(folder, "preferences.json");
        // The save as it was before the season's purchases is kept, to be put back if they are to
        // be lost.
        byte[] earlier = File.ReadAllBytes(file);

        int answers = 0;
        // Only successes count, so the wait below ends when the three calls have all gone through.
        void Answered(ServerManager.PlayerActionResult result) => answers += result.isSuccess ? 1 : 0;
        var season = EventsManager.Instance;
        season.BuyPickUpReward(season.GetPickUpShopData(Charm)!, 0, Answered);
        season.ClaimPickUpSlot(EventsSettings.PickUp.FreeSpins, Answered);
        season.BuyPickUpSlots(180, Answered);
        game.RunUntil(() => answers == 3);
        var end = game.Die();
        // The file is swapped between death and return. The new game thus finds the earlier save,
        // while the server has booked the later purchases.
        if (!isSaved) File.WriteAllBytes(file, earlier);
        Return(end);

        season = EventsManager.Instance;
        Assert.Equal(isSaved ? (1, 1, 5, true) : (0, 0, 0, false), (Charms(), season.EventSlotDatas.Count, season.EventIapSlotDatas.Count, season.SlotResetTime > game.Host.UtcNow));
        long held = 0;
        // Nothing is given here. The callback only reads the gems the server holds for the player.
        game.Server.Give(more: turn => held = turn.Player.gems);
        // 500 less 180 for the slots makes 320, so the perk whose answer got lost isn't charged.
        // Without the save the full 500 are back.
        Assert.Equal((isSaved ? 320 : 500, isSaved), (held, season.PickUpReward.Contains(Charm)));
        if (!isSaved) Assert.Equal(100, season.EventCurrency);
    }

    /// At the trader's machine, before anything was spun and the season's tree introduced.
    [Fact]
    public void A_season_that_has_just_begun_keeps_its_button()
    {
        game.Host.UtcNow = new(2026, 1, 26, 10, 0, 0, DateTimeKind.Utc);
        // 23 stages on top of the 7 make 30.
        Player.IncreaseStages(23, 0, 0, true);
        TestGame.Flow.SaveGame(true);
        DieAndHearTheNews();
        Season.Join(game.Server);
        EventsManager.Instance.GetEvent(EventCode.PickUpShop)!.IsShownOnStart = false;
        TestGame.Flow.SaveGame(true);
        DieAndHearTheNews();
        game.Run(3);
        Assert.True(HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop)!.GameObject.ActiveInHierarchy);

        // Restarts and clears away the popups of the start, one after another, until the game
        // reports that its check is complete. The condition does the closing itself, and only once
        // a popup is shown and at rest.
        void DieAndHearTheNews()
        {
            Die();
            game.RunUntil(static () =>
            {
                if (PopUpManager.Instance.GetFirstPopUp() is { IsAnimating: false, GameObject.ActiveSelf: true } news) news.CloseThePop();
                return TestGame.Flow.IsStartGamePopUpCheckComplete;
            });
        }
    }
}
