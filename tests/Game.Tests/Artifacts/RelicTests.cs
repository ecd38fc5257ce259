/*
 * Buys, upgrades, sells and loads relics in a running game and checks that the game and its server
 * end with the same steps and souls. The game books an upgrade at once but sends it later, several
 * steps together. Here therefore reads the game's side, while OnServer waits for the server and
 * reads the other, and many tests end by comparing the two. Between them sits the FaultyNetwork,
 * which counts calls and can refuse or lose them. The constructor provides 500 souls, 200 gems and
 * one relic, on which the numbers in the tests rest.
 */
using static Trovanites.Game.ArtifactsManager;

namespace Trovanites.Game.Tests;

/// Souls, relics and the server that counts both.
public sealed class RelicTests : RestartTest
{
    const int Arrow = 1;
    const long Souls = 500;

    /// <summary>
    /// Filled by the callback in Start, which wraps the server anew for each game built there, so
    /// the calls counted belong to that game alone.
    /// </summary>
    FaultyNetwork network = null!;

    static ArtifactsManager Relics => ArtifactsManager.Instance;
    static Artifact Relic => Relics.GetArtifactById(Arrow)!;
    static ArtifactsMenuUI Tab => UIManager.Instance.GetMenuUI<ArtifactsMenuUI>();

    public RelicTests()
    {
        game = Start();
        game.Load(isNew: true);
        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete);
        TestGame.Player.Prestige = 1;
        TestGame.Player.IncreaseStages(1, 0, 0, true);
        game.Server.Give(souls: Souls, gems: 200, relics: 1);
    }

    TestGame Start() => new(folder, server => network = new(server));

    void OpenTab()
    {
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Artifact);
        game.Run(2);
    }

    void Tap(Component target) => game.Tap(target.GameObject);

    /// Steps and souls.
    static (int, long) Here => (Relic.Upgrades, TestGame.Player.Souls);

    (int, long) OnServer()
    {
        // Without this wait, calls still on their way would be missed. A relic that the server
        // does not know counts as -1 steps, which is also what the game shows for a sold one.
        game.Server.WaitIdle();
        var server = game.Server.Server;
        return server.Store.Change(AccountManager.UserId, player =>
        {
            var turn = new Turn(server, player);
            return (turn.State.Artifacts.Find(Arrow)?.upgrades ?? -1, turn.Player.souls);
        });
    }

    [Theory]
    [InlineData("a pause")]
    [InlineData("a saved game")]
    [InlineData("a closed window")]
    public void Quick_taps_go_to_the_server_together(string end)
    {
        OpenTab();
        var button = Tab.artifactListScrollView.Content.GameObject.GetInChildren<ArtifactUpgradeUIListItem>()!.upgradeButton;
        // Eight taps a tenth of a second apart cost one soul each. The gaps are too short for
        // anything to be sent, so the server still has 0 steps and all 500 souls afterwards.
        for (int i = 0; i < 8; i++)
        {
            Tap(button);
            game.Run(0.1);
        }
        Assert.Equal((8, Souls - 8), Here);
        Assert.Equal((0, Souls), OnServer());
        int calls = network.Calls.Count;
        // A little over a second without a tap sends the steps. Saving or closing the game must
        // not lose them either, although no such pause has gone by.
        if (end == "a pause") game.Run(1.1);
        else if (end == "a saved game") TestGame.Flow.SaveGame(true);
        else
        {
            game.Dispose();
            game = Start();
            game.Load();
        }
        Assert.Equal((8, Souls - 8), Here);
        Assert.Equal(Here, OnServer());
        // All eight steps went out in a single call.
        if (end == "a pause") Assert.Equal(calls + 1, network.Calls.Count);
    }

    [Fact]
    public void Whoever_holds_the_button_has_spent_his_souls_within_half_a_minute()
    {
        game.Server.Give(souls: 300_000);
        OpenTab();
        Tap(Tab.upgradeMaxButton!);
        var button = Tab.RowOf(Relic).upgradeButton;
        // The input sink takes places on the screen, so the centre of the button is converted from
        // its own coordinates first.
        var place = Camera.Canvas.WorldToScreen(button.Transform.ToWorld(new(button.Rectangle.Rect.Center, 0)));
        game.Engine.InputSink.PointerPressed(place);
        game.Run(30);
        game.Engine.InputSink.PointerReleased(place);
        // What is left may be no more than the price of the next level, so it was the lack of
        // souls that ended the buying, not the half minute.
        Assert.InRange(TestGame.Player.Souls, 0, Relic.CostOf(Relic.StepsTo(nextLevel: true)));
        game.Run(2);
        Assert.Equal(Here, OnServer());
    }

    [Fact]
    public void A_step_that_was_never_affordable_still_says_what_it_is()
    {
        // Takes all 500 souls away, so that not even the first step can be paid.
        TestGame.Player.AddSouls(-Souls);
        OpenTab();
        var button = Tab.RowOf(Relic).upgradeButton;
        Assert.Equal(("Upgrade", false, false), (button.titleText.Value, button.iconImage.Enabled, button.IsEnabled));
    }

    /// The first batch, or both of two that are on their way.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Refused_steps_are_paid_back_once(int batches)
    {
        network.Refuse("submitPlayerAction");
        for (int i = 0; i < batches; i++)
        {
            for (int step = 0; step < 3; step++) Assert.True(Relic.Upgrade(1));
            // Sent by hand, without waiting for the pause. With two batches the second is
            // therefore on its way before the first has been refused.
            Relic.SendUpgradeToServer();
        }
        // This step is still unsent when the refusal arrives. It must be taken back with the
        // others, and no soul may be returned twice, so the player ends with exactly 500.
        Relic.Upgrade(1);
        game.Run(1.5);
        Assert.Equal((0, Souls), Here);
        Assert.Equal(0, Relic.SoulsUsed);
        // Null means that the network has no answer of its own and lets the call through to the
        // server again. The next steps must then be accepted, which shows that the refusal left
        // nothing behind.
        network.Answer = static _ => null;
        Relic.Upgrade(Relic.StepsTo(nextLevel: true));
        game.Run(1.5);
        Assert.Equal(6, Relic.Upgrades);
        Assert.Equal(Here, OnServer());
    }

    /// Also when the server has never heard of the last one.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sold_relic_gives_back_the_souls_of_its_last_taps(bool isLastLost)
    {
        for (int i = 0; i < 4; i++) Relic.Upgrade(1);
        OpenTab();
        PopUpManager.Show(PopUpManager.PopupWindowType.ARTIFACT_INFO, Relic);
        game.Run(0.3);
        int asked = 0;
        // Only the first submitPlayerAction is lost, as asked counts them. Later attempts and all
        // other functions reach the server.
        network.Answer = function => isLastLost && function == "submitPlayerAction" && asked++ == 0 ? new() : null;
        Relic.Upgrade(1);
        Tap(((ArtifactInfoPopUp)PopUpManager.Instance.GetFirstPopUp()!).disenchantButton);
        game.Run(0.3);
        Tap(((ArtifactDisenchantConfirmationPopUp)PopUpManager.Instance.GetFirstPopUp()!).yesButton);
        // The lost call needs far more time to be sorted out than one that is answered.
        game.Run(isLastLost ? 32 : 2);
        // The souls of all five taps come back with one more on top, 501 in all, and the sale
        // takes 25 of the 200 gems. Steps of -1 mean that the relic is no longer owned.
        Assert.Equal((-1, Souls + 1, 175, false), (Relic.Upgrades, TestGame.Player.Souls, TestGame.Player.Gem, PopUpManager.Instance.HasPopStack()));
        Assert.Equal(Here, OnServer());
        Assert.Empty(Relics.OrderedOwnedArtifactSetsList);
    }

    /// The highest level came after he had passed it.
    [Fact]
    public void A_relic_above_its_highest_level_keeps_its_steps_and_pays_them_back()
    {
        const int Steps = 3000;
        const long Spent = 45_000;
        var lantern = Relics.GetArtifactById(43)!;
        // The steps and the souls spent are put straight into the server's record, because the
        // game itself would refuse to go past the highest level.
        game.Server.Give(more: turn => turn.State.Artifacts.Put(new() { id = lantern.Id, upgrades = Steps, spent = Spent }));
        OpenTab();
        Assert.Equal((Steps, false), (lantern.Upgrades, Tab.RowOf(lantern).upgradeButton.GameObject.ActiveSelf));
        Assert.False(lantern.Upgrade(1));
        long price = FormulaCalculations.CalculateArtifactDiscoverCost(1);
        Relics.SellArtifact(lantern, null);
        game.Run(2);
        // Here tells the steps of the first relic, which stays at 0. Only the souls show the sale:
        // 500, the 45,000 spent on the lantern and the price of a discovery.
        Assert.Equal((0, Souls + Spent + price), Here);
        Assert.Equal(Here, OnServer());
    }

    [Fact]
    public void Three_relics_come_and_one_stays()
    {
        OpenTab();
        Tap(Tab.discoverButton);
        game.Run(2);
        var choice = (ArtifactDiscoverPopUp)PopUpManager.Instance.GetFirstPopUp()!;
        // Reads the cards anew at each call, so that the offers before and after the reroll can be
        // compared.
        string Offered() => string.Join(' ', choice.artifactDiscoverListItems.Select(static c => c.AssignedArtifact.Name));
        string first = Offered();
        Tap(choice.artifactDiscoverListItems[0]);
        Tap(choice.rerollButton);
        game.Run(0.3);
        Tap(((GemConfirmPopUp)PopUpManager.Instance.GetFirstPopUp()!).yesButton);
        game.Run(2);
        // The reroll costs 25 gems and also drops the choice of the first card, so the button for
        // choosing is off until another card is tapped.
        Assert.Equal((175, false, false), (TestGame.Player.Gem, first == Offered(), choice.selectButton.IsEnabled));

        Tap(choice.artifactDiscoverListItems[1]);
        Tap(choice.artifactDiscoverListItems[2]);
        // Only the card tapped last stays selected.
        Assert.Equal([false, false, true], choice.artifactDiscoverListItems.Select(static c => c.IsSelected));
        var chosen = choice.artifactDiscoverListItems[2].AssignedArtifact;
        Tap(choice.selectButton);
        game.Run(2);
        Assert.Equal((true, false, 2, false), (chosen.IsOwned, chosen.IsNew, Relics.ArtifactsCount, PopUpManager.Instance.HasPopStack()));
        Assert.Equal(Here, OnServer());
    }

    /// He clicks before the cards are there.
    [Theory]
    [InlineData(0.25)]
    [InlineData(0.5)]
    [InlineData(0.7)]
    [InlineData(0.9)]
    [InlineData(1.3)]
    public void A_quick_hand_chooses_its_relic(double apart)
    {
        OpenTab();
        Tap(Tab.discoverButton);
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ArtifactDiscoverPopUp);
        var card = ((ArtifactDiscoverPopUp)PopUpManager.Instance.GetFirstPopUp()!).artifactDiscoverListItems[2];
        // The hand begins while the cards unfold.
        game.Run(0.7);
        // Taps the same spot for 2.8 seconds: twelve times at 0.25 seconds apart, three times at
        // 1.3. Whatever their number, the card must end up selected, so a further tap may not undo
        // the choice.
        for (double left = 2.8; left > 0; left -= apart)
        {
            game.TapAt(card.Transform.Position);
            game.Run(apart);
        }
        Assert.True(card.IsSelected);
    }

    [Fact]
    public void The_last_relic_of_a_set_completes_it_and_the_last_of_all_needs_no_choice()
    {
        // Leaves a single relic to be discovered. The tap then brings it at once, with no cards to
        // choose from, and the button for discovering goes away.
        game.Server.Give(souls: 100_000_000, relics: 43);
        int sets = Relics.ArtifactSetsCompletedCount;
        double power = GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.ArtifactBonusIncrease);
        OpenTab();
        Tap(Tab.discoverButton);
        game.Run(3);
        Assert.IsType<ArtifactSetCompletePopUp>(PopUpManager.Instance.GetFirstPopUp());
        Assert.Equal((sets + 1, 1, false), (Relics.ArtifactSetsCompletedCount, Relics.NewArtifactSetsCompletedCount, Tab.discoverButton.GameObject.ActiveInHierarchy));
        // The completed set raises the bonus of the relics by half.
        Assert.Equal(power * 1.5, GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.ArtifactBonusIncrease), 5);
    }

    /// With all relics in it.
    [Fact]
    public void The_list_scrolls_without_feeding_the_collector()
    {
        game.Server.Give(relics: 47);
        // The fight stands still, so that what it allocates is not blamed on the list.
        TestGame.Flow.TogglePause(true);
        OpenTab();
        var list = Tab.artifactListScrollView;
        Assert.Equal(1, list.NormalizedPosition);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
        {
            list.NormalizedPosition = 1 - i / 100f;
            game.Step();
        }
        // A hundred positions from the top almost to the end may allocate 20,000 bytes together,
        // 200 for each step.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 20_000);
    }

    /// Won on the road, or loaded without a server.
    [Fact]
    public void Special_relics_stay_and_come_only_once()
    {
        long price = Relics.DiscoverCost;
        // The milestone is claimed from the server, so the stage has to be raised there and not in
        // the game alone.
        game.Server.Give(more: static turn => turn.Player.maxStage = 400);
        int milestone = MilestoneManager.Datas.IndexOf(MilestoneManager.Datas.First(static m => m.RewardType == RewardType.Relic2));
        MilestoneManager.Instance.ClaimRewardByIndex(milestone, null);
        game.RunUntil(static () => Relics.OwnedSpecialArtifactsCount > 0);
        // Brings the same relic a second time, which must change neither the counts nor the price
        // of the next discovery.
        Relics.BuyArtifact(new BuyArtifactReturnData { artifactId = 1001 });
        Assert.Equal((1, 1, price), (Relics.ArtifactsCount, Relics.OwnedSpecialArtifactsCount, Relics.DiscoverCost));
        // The game's own data is loaded back in place of a server record, and the special relic
        // must still be owned.
        var cache = ((IServerSaveDataHandler)Relics).GetSaveData()!;
        ((IServerSaveDataHandler)Relics).LoadSaveData(1, cache);
        Assert.True(Relics.GetArtifactById(1001)!.IsOwned);
    }
    /// Also for who has none but the plainest runes.
    [Fact]
    public void The_bonus_for_the_best_rune_outlives_the_game()
    {
        game.Dispose();
        game = TestGame.Started(folder: folder);
        game.Server.Give(relics: 100);
        float boost = RunesManager.Instance.RuneLevelDamageAndHealthBoost;
        // Without a real bonus here the last comparison would hold even if the restart lost it.
        Assert.NotEqual(1, boost);
        game = TestGame.Returned(folder, game.Die());
        Assert.Equal(boost, RunesManager.Instance.RuneLevelDamageAndHealthBoost);
    }
}
