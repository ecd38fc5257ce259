/*
 * Checks that charms keep their effect, remaining time, stock and price through pauses, restarts,
 * sudden deaths and changes of the clock. A test acts on the current game, then calls `Leave`,
 * which ends it and puts a new one, started from the same `folder`, into `game`. The static
 * helpers ask `PerksManager.Instance` at each call, so after `Leave` the tests fetch a charm again
 * through `Perk<T>()` instead of keeping the earlier reference.
 */
namespace Trovanites.Game.Tests;

public sealed class PerkTests : RestartTest
{
    static PerksManager Perks => PerksManager.Instance;
    /// <summary>
    /// Throws unless exactly one charm is of this type or derived from it.
    /// </summary>
    static T Perk<T>() where T : Perk => Perks.AllPerks.OfType<T>().Single();
    /// <summary>
    /// Rounding to hundredths of an hour hides the few seconds that tests let pass: 3 hours less 5
    /// seconds are 2.9986 and give 3.
    /// </summary>
    static double Hours(DurationPerk perk) => Math.Round(perk.DurationRemaining / 3600, 2);
    static double Full => Perk<DamagePerk>().ActualDurationInHours;
    /// <summary>
    /// A stat of 1 means no bonus, so a multiplier of 0.5 would make this 1.5.
    /// </summary>
    static double Strong => 1 + Perk<DamagePerk>().damageMultiplier;
    static double Damage => GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.AttackDamageIncrease);

    public PerkTests() => game = TestGame.Started(30, folder: folder);

    /// Closes the game for a while, or kills it.
    void Leave(double hours, bool isKilled = false) => game = TestGame.Returned(folder, (isKilled ? game.Die() : game.Close()).AddHours(hours));

    [Fact]
    public void A_timed_charm_runs_on_while_the_game_is_closed()
    {
        var charm = Perk<DamagePerk>();
        // The tuple is evaluated from left to right: the first call starts the charm, the second
        // is refused because it runs already, and the refusal does not lengthen it.
        Assert.Equal((true, false, Strong, Full), (charm.Activate(), charm.Activate(), Damage, Hours(charm)));
        Leave(2);
        Assert.Equal((Strong, Full - 2, true), (Damage, Hours(Perk<DamagePerk>()), Perk<DamagePerk>().InGamePerk!.GameObject.ActiveSelf));
        // Two hours are gone, one is added and half an hour passes in the background, which leaves
        // `Full - 2 + 1 - 0.5`, or `Full - 1.5`.
        Perk<DamagePerk>().ExtendDuration(1);
        game.Away(1800);
        game.Run(1);
        Assert.Equal(Full - 1.5, Hours(Perk<DamagePerk>()));
        game.Away(3600 * (Full - 1.5));
        game.Run(3);
        Assert.Equal((1, false), (Damage, Perk<DamagePerk>().InGamePerk!.GameObject.ActiveSelf));
        Perk<DamagePerk>().Activate();
        Leave(Full + 1);
        Assert.Equal((1, false), (Damage, Perk<DamagePerk>().IsActive));
    }

    /// By less than is left of it, or by more.
    [Theory]
    [InlineData(-1)]
    [InlineData(2)]
    public void A_clock_put_forward_takes_nothing_from_a_running_charm(double beyondItsEnd)
    {
        Perk<DamagePerk>().Activate();
        // Only the device's clock jumps; no game time passes with it. With 2 the clock stands two
        // hours past the charm's end, yet the charm must stay active with its full time.
        game.Host.UtcNow = game.Host.UtcNow.AddHours(Full + beyondItsEnd);
        game.Run(6);
        Assert.Equal((true, Full), (Perk<DamagePerk>().IsActive, Hours(Perk<DamagePerk>())));
        Leave(1, isKilled: true);
        Assert.Equal((Strong, Full - 1), (Damage, Hours(Perk<DamagePerk>())));
    }

    /// Without the server nobody knows how long the game was closed.
    [Fact]
    public void A_charm_that_waits_for_the_servers_time_stays_in_the_save()
    {
        Perk<OrbPerk>().Activate();
        ILocalSaveDataHandler handler = Perks;
        // Taken while the charm runs and before it is stopped, so that a running charm can later
        // come only from this save.
        var saved = handler.GetSaveData()!;
        Perk<OrbPerk>().Deactivate();
        var network = new FaultyNetwork(game.Server) { IsConnectionReachable = false };
        CurrentGame.Cloud = network;
        // This sync fails for want of a connection. The charm then loaded stays inactive, but must
        // be written back word for word, or a save made in the meantime would lose it. The next
        // sync succeeds and starts it with its full time.
        TimeManager.Instance.SyncServerTime();
        handler.LoadSaveData(0, saved);
        Assert.Equal((false, saved.ToJsonString()), (Perk<OrbPerk>().IsActive, handler.GetSaveData()!.ToJsonString()));
        network.IsConnectionReachable = true;
        TimeManager.Instance.SyncServerTime();
        game.Run(1);
        Assert.Equal(Perk<OrbPerk>().ActualDurationInHours, Hours(Perk<OrbPerk>()));
    }

    /// Answers that the game never took are paid back at the next start.
    [Theory]
    [InlineData("before the answer", 0)]
    [InlineData("after the answer", 1)]
    [InlineData("during its show", 1)]
    [InlineData("after its show", 0)]
    public void What_was_paid_for_survives_the_games_death(string moment, int stock)
    {
        game.Server.Give(gems: 500);
        // Puts the 500 gems into the save first, so that a death before the answer has them to
        // return to.
        TestGame.Flow.SaveGame(true);
        game.Run(1);
        var charm = Perk<DamagePerk>();
        long gems = moment == "before the answer" ? 500 : 500 - charm.Cost;
        bool isDone = false;
        Perks.PurchasePerk(charm, _ => isDone = true);
        if (moment != "before the answer") game.RunUntil(() => isDone);
        // `UseCharge` takes the charge out of the stock at once and returns the action that makes
        // the charm work. Dying between the two must bring the charge back, hence a stock of 1 for
        // "during its show"; once the action has run, the stock stays 0 and the charm is active.
        var act = moment is "during its show" or "after its show" ? Perks.UseCharge(charm) : null;
        if (act != null) Assert.Equal(0, charm.InventoryCount);
        if (moment == "during its show") TestGame.Flow.SaveGame(false);
        if (moment == "after its show") act!();
        Leave(0, isKilled: true);
        Assert.Equal((stock, gems, moment == "after its show"), (Perk<DamagePerk>().InventoryCount, TestGame.Player.Gem, Perk<DamagePerk>().IsActive));
    }

    [Fact]
    public void A_charge_that_cannot_act_comes_back()
    {
        var charm = Perk<DamagePerk>();
        charm.AddInventoryCount(2);
        // Both charges leave the stock before either acts. The first starts the charm, the second
        // finds it running and goes back, and calling the first again changes nothing, so 1 of 2
        // remains.
        Action first = Perks.UseCharge(charm), second = Perks.UseCharge(charm);
        first();
        second();
        first();
        Assert.Equal((1, Full), (charm.InventoryCount, Hours(charm)));
    }

    [Fact]
    public void The_hunters_charm_fells_everybody()
    {
        Assert.True(Perk<KillPerk>().Activate());
        Assert.Empty(TestGame.Enemies.GetAllTargets(false));
        // Nobody is left to fell, yet the call succeeds, unlike that of a timed charm already
        // running.
        Assert.True(Perk<KillPerk>().Activate());
    }

    /// <summary>
    /// Buys through the offer and the store's answer, and returns as soon as the show is up. Her
    /// effects have not set in by then, which the Empress test uses to kill the game in between.
    /// </summary>
    void BuyTheEmpress()
    {
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded);
        var offer = (EmpressOfCharmsPopUp)PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.EMPRESS_OF_CHARMS, "Shop");
        game.Run(0.5);
        game.Tap(offer.purchaseButton.GameObject);
        game.Run(0.5);
        game.AnswerStore();
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ActivatePerkPopUp);
    }

    [Fact]
    public void A_VIP_level_that_comes_with_the_Empress_is_told()
    {
        BuyTheEmpress();
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is VipRankUpPopUp);
        Assert.Equal(ShopManager.Instance.VipLevel, ((VipRankUpPopUp)PopUpManager.Instance.GetFirstPopUp()!).PopUpData.newLevel);
    }

    /// Killed before she arrived, she still lengthens what ran when she was bought, but once.
    [Fact]
    public void The_Empress_strengthens_charms_for_good()
    {
        var empress = CurrentGame.Content.Perks.Empress;
        var (hours, cost) = (Perk<OrbPerk>().ActualDurationInHours, Perk<KillPerk>().Cost);
        // The amount is added as hours, not as a factor: 3 hours and an amount of 1 would make 4.
        double longer = hours + empress.PassiveStatsData.Single(static s => s.ModifierType == StatModifier.Type.PerkDurationIncrease).Amount;
        long cheaper = cost - Perk<KillPerk>().Settings.EmpressCostReduction;
        Perk<OrbPerk>().Activate();
        BuyTheEmpress();
        Assert.Equal(cost, Perk<KillPerk>().Cost);
        Leave(0, isKilled: true);
        // The first pass checks what the killed game owed; the second, after another purchase and
        // a restart, must find the same values, so nothing is added twice.
        for (int i = 0; i < 2; i++)
        {
            Assert.Equal((longer, longer), (Hours(Perk<OrbPerk>()), Perk<OrbPerk>().ActualDurationInHours));
            Assert.Equal((cheaper, true), (Perk<KillPerk>().Cost, GameViewManager.Instance.empressPerk.GameObject.ActiveSelf));
            Perks.PurchaseEmpress();
            Leave(0);
        }
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        var monster = TestGame.Enemies.Monsters[0];
        Pending.Settle();
        var before = TestGame.Player.Gold;
        monster.Suicide();
        // Brings in the monster's gold before it is compared. With a drop bonus of 0.5, a monster
        // worth 100 would have to yield about 150.
        Pending.Settle();
        Assert.Equal(1 + empress.ActiveGoldDrop, ((TestGame.Player.Gold - before) / monster.Gold).ToDouble(), 0.05);
        // Without her, the old duration and price must return exactly.
        Perks.Empress.Deactivate();
        Assert.Equal((hours, cost), (Perk<OrbPerk>().ActualDurationInHours, Perk<KillPerk>().Cost));
    }

    [Fact]
    public void Won_charges_go_to_the_stock()
    {
        // Index 3 is the fourth charm and gets both charges; index 99 lies beyond the list and
        // must be passed over without an error.
        ShopManager.Instance.GiveItems(new() { newPerksWithIndex = [new() { index = 3, quantity = 2 }, new() { index = 99, quantity = 1 }] });
        Assert.Equal("0 0 0 2 0 0", string.Join(' ', Perks.AllPerks.Select(static p => p.InventoryCount)));
    }
}
