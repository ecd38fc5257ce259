/*
 * Drives the charm tab in a running game by opening the menu, tapping rows, buttons and the rail
 * icon, and reading the shown words and the first pop-up. The constructor prepares a game with a
 * monster, heroes that do not attack and 30 more stages. Tests that need a charm's window get it
 * from `Open`, then let game time run so that shows and windows can follow. `network` wraps the
 * game's server, which lets a test cut the connection.
 */
namespace Trovanites.Game.Tests;

/// Plays with real taps.
public sealed class PerkTabTests : IDisposable
{
    const PerkType Gold = PerkType.Gold, Damage = PerkType.Damage;

    /// <summary>
    /// Filled by the factory given to `TestGame` in the constructor, so it can be used only once
    /// the game has called that factory.
    /// </summary>
    FaultyNetwork network = null!;
    readonly TestGame game;

    static PerksUI Tab => UIManager.Instance.GetMenuUI<PerksUI>();
    static Perk Charm(PerkType type) => PerksManager.Instance.AllPerks.First(p => p.GetPerkType == type);
    static MerchantItem Row(PerkType type) => Array.Find(Tab.merchantItems, i => i.AssignedPerk == Charm(type))!;
    /// "2:59:5", what is left of the damage charm in its first seconds.
    static string JustBegun => $"{((DamagePerk)Charm(Damage)).ActualDurationInHours - 1}:59:5";
    static PopUp? Window => PopUpManager.Instance.GetFirstPopUp();

    public PerkTabTests()
    {
        game = new(null, server => network = new(server));
        game.Load(isNew: true);
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        // Without attacks no hero's kill brings gold, which the gold comparison in the purchase
        // test relies on.
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        TestGame.Player.IncreaseStages(30, 0, 0, true);
        game.Run(1);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Takes the player's way to a charm's window: menu, scroll, tap on the row. The row has to be
    /// in view before the tap, hence the short run after scrolling. The cast throws if another kind
    /// of window came up; if none did, the null shows only at its first use.
    /// </summary>
    MerchantPopUp Open(PerkType charm)
    {
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Perk);
        game.Run(1);
        // The damage charm stands below the edge.
        Tab.scroll.NormalizedPosition = charm == Damage ? 0 : 1;
        game.Run(0.1);
        game.Tap(Row(charm).GameObject);
        game.Run(0.5);
        return (MerchantPopUp)Window!;
    }

    [Theory]
    [InlineData(true, 0, false, "locked")]
    [InlineData(true, 1, false, "use")]
    [InlineData(true, 0, true, "")]
    [InlineData(false, 0, false, "buy")]
    [InlineData(false, 1, false, "use")]
    [InlineData(false, 1, true, "")]
    public void Row_and_window_tell_what_can_be_done(bool isLocked, int stock, bool isActive, string button)
    {
        var charm = Charm(Damage);
        // Entries go by position, and the damage charm's is the third. Loading a save allows
        // mixtures such as locked with one in stock.
        string saved = $$"""{"allPerks":[null,{},{"isLock":{{(isLocked ? "true" : "false")}},"inventory":{{stock}}}]}""";
        ((ILocalSaveDataHandler)PerksManager.Instance).LoadSaveData(0, System.Text.Json.Nodes.JsonNode.Parse(saved)!);
        charm.AddInventoryCount(0);
        if (isActive) charm.Activate();
        var window = Open(Damage);
        // The use button is asked first, so a locked charm with one in stock gives "use". A hidden
        // purchase button gives "", as for a running charm, and one that is shown but disabled
        // gives "locked".
        string offered = window.inventoryButton.GameObject.ActiveSelf ? "use" : !window.purchaseButton.GameObject.ActiveSelf ? "" : window.purchaseButton.IsEnabled ? "buy" : "locked";
        Assert.Equal(button, offered);
        // Running time goes before stock, stock before the lock, and the lock before the price.
        // Row and window must both show the same line.
        string line = isActive ? JustBegun : stock > 0 ? "You have: 1" : isLocked ? $"From stage {charm.UnlockStage} on" : charm.Cost.ToString();
        Assert.Contains(line, window.Words());
        Assert.Contains(line, Row(Damage).Words());
    }

    [Fact]
    public void A_charm_is_paid_and_acts_when_its_show_is_over()
    {
        // Half a price is left after the first purchase, too little for a second: at a cost of
        // 100, 150 are given and 50 remain.
        long rest = Charm(Gold).Cost / 2;
        game.Server.Give(gems: Charm(Gold).Cost + rest);
        var window = Open(Gold);
        network.IsConnectionReachable = false;
        game.Tap(window.purchaseButton.GameObject);
        game.Run(0.5);
        Assert.IsType<InternetRequiredPopUp>(Window);
        Window!.CloseThePop();
        game.Run(0.5);
        network.IsConnectionReachable = true;

        // Settled before gold is read, so that earlier income is not taken for the charm's.
        Pending.Settle();
        var before = TestGame.Player.Gold;
        game.Tap(window.purchaseButton.GameObject);
        game.RunUntil(static () => Window is ActivatePerkPopUp);
        // While the show runs, the gems are already gone but the gold has not moved, and the
        // charge is not in the stock either.
        Assert.Equal((rest, true, 0), (TestGame.Player.Gem, TestGame.Player.Gold == before, Charm(Gold).InventoryCount));
        game.Run(3);
        Assert.Equal((true, null, false), (TestGame.Player.Gold > before, Window, UIManager.Instance.IsMenuOpen));

        game.Tap(Open(Gold).purchaseButton.GameObject);
        game.Run(0.5);
        Assert.IsType<NotEnoughGemPoUp>(Window);
        Assert.Equal(rest, TestGame.Player.Gem);
    }

    /// Something else takes the screen in the middle of it.
    [Theory]
    [InlineData(0.1)]
    [InlineData(1.9)]
    [InlineData(2.2)]
    public void A_show_that_is_cut_short_lets_the_charm_act_once(double seconds)
    {
        Charm(Damage).AddInventoryCount(1);
        game.Tap(Open(Damage).inventoryButton.GameObject);
        game.Run(seconds);
        PopUpManager.Instance.TerminateAllPop();
        game.Run(3);
        // An active charm with a stock of 0 shows that the charge was used up and did not come
        // back.
        Assert.Equal((true, 0, null, true), (Charm(Damage).IsActive, Charm(Damage).InventoryCount, Window, Charm(Damage).InGamePerk!.GameObject.ActiveSelf));
    }

    /// She can be bought beside the battle, while this tab waits behind the closed panel.
    [Fact]
    public void With_the_Empress_the_tab_tells_the_new_price()
    {
        Charm(PerkType.Kill).Unlock();
        // Opening the tab once fills the row with the old price, so the last check fails if
        // reopening does not refresh it.
        Open(PerkType.Kill).CloseThePop();
        UIManager.Instance.HideMenu();
        game.Run(1);
        PerksManager.Instance.PurchaseEmpress();
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Perk);
        game.Run(0.2);
        Assert.Equal($"{Charm(PerkType.Kill).Name}|{Charm(PerkType.Kill).Cost}", Row(PerkType.Kill).Words());
    }

    [Fact]
    public void The_way_to_a_prestige_opens_while_its_stage_is_still_counted_up()
    {
        TestGame.Player.IncreaseStages(PrestigePopUp.OpensAt, 3, 3, true);
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Perk);
        game.Run(1);
        Assert.True(Tab.PrestigeButton.GameObject.ActiveInHierarchy);
    }

    [Fact]
    public void A_tap_on_a_running_charm_tells_its_time()
    {
        Charm(Damage).Activate();
        var icon = Charm(Damage).InGamePerk!;
        game.TapAt(OrbsRailUIView.OnCanvas(icon.Home));
        game.Run(0.1);
        // The expected text lacks the last digit of the seconds, so with three hours all from
        // 2:59:59 down to 2:59:50 pass.
        Assert.StartsWith(JustBegun, icon.Words());
        // The charm still runs after these seconds; only the words that the tap brought up are
        // gone.
        game.Run(3);
        Assert.Equal("", icon.Words());
    }
}
