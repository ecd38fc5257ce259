namespace Trovanites.Game.Tests;

/// Plays with real taps.
public sealed class PerkTabTests : IDisposable
{
    const int Gold = 0, Damage = 2;

    FaultyNetwork network = null!;
    readonly TestGame game;

    static PerksUI Tab => UIManager.Instance.GetMenuUI<PerksUI>();
    static Perk Charm(int index) => PerksManager.Instance.AllPerks[index];
    static PopUp? Window => PopUpManager.Instance.GetFirstPopUp();

    public PerkTabTests()
    {
        game = new(null, server => network = new(server));
        game.Load(isNew: true);
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        TestGame.Player.IncreaseStages(30, 0, 0, true);
        game.Run(1);
    }

    public void Dispose()
    {
        Assert.Empty(game.Faults);
        game.Dispose();
    }

    MerchantPopUp Open(int index)
    {
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.Perk);
        game.Run(1);
        game.Tap(Tab.merchantItems[index].GameObject);
        game.Run(0.5);
        return (MerchantPopUp)Window!;
    }

    [Theory]
    [InlineData(true, 0, false, "Opens at stage 68", "locked")]
    [InlineData(true, 1, false, "Opens at stage 68", "use")]
    [InlineData(false, 0, false, "100", "buy")]
    [InlineData(false, 1, false, "In stock: 1", "use")]
    [InlineData(false, 1, true, "2:59:59", "")]
    public void Row_and_window_tell_what_can_be_done(bool isLocked, int stock, bool isActive, string line, string button)
    {
        var charm = Charm(Damage);
        ((ILocalSaveDataHandler)PerksManager.Instance).LoadSaveData(0, System.Text.Json.Nodes.JsonNode.Parse($$"""{"allPerks":[null,{},{"isLock":{{(isLocked ? "true" : "false")}},"inventory":{{stock}}}]}""")!);
        charm.AddInventoryCount(0);
        if (isActive) charm.Activate();
        var window = Open(Damage);
        string offered = window.inventoryButton.GameObject.ActiveSelf ? "use" : !window.purchaseButton.GameObject.ActiveSelf ? "" : window.purchaseButton.IsEnabled ? "buy" : "locked";
        Assert.Equal(button, offered);
        Assert.Contains(isActive ? "2:59:5" : line, window.Words());
        Assert.Contains(isActive ? "2:59:5" : line, Tab.merchantItems[Damage].Words());
    }

    [Fact]
    public void A_charm_is_paid_and_acts_when_its_show_is_over()
    {
        game.Server.Give(gems: 150);
        var window = Open(Gold);
        network.IsConnectionReachable = false;
        game.Tap(window.purchaseButton.GameObject);
        game.Run(0.5);
        Assert.IsType<InternetRequiredPopUp>(Window);
        Window!.CloseThePop();
        game.Run(0.5);
        network.IsConnectionReachable = true;

        Pending.Settle();
        var before = TestGame.Player.Gold;
        game.Tap(window.purchaseButton.GameObject);
        game.RunUntil(static () => Window is ActivatePerkPopUp);
        Assert.Equal((50, true, 0), (TestGame.Player.Gem, TestGame.Player.Gold == before, Charm(Gold).InventoryCount));
        game.Run(3);
        Assert.Equal((true, null, false), (TestGame.Player.Gold > before, Window, UIManager.Instance.IsMenuOpen));

        game.Tap(Open(Gold).purchaseButton.GameObject);
        game.Run(0.5);
        Assert.IsType<NotEnoughGemPoUp>(Window);
        Assert.Equal(50, TestGame.Player.Gem);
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
        Assert.Equal((true, 0, null, true), (Charm(Damage).IsActive, Charm(Damage).InventoryCount, Window, Charm(Damage).InGamePerk!.GameObject.ActiveSelf));
    }

    [Fact]
    public void A_tap_on_a_running_charm_tells_its_time()
    {
        Charm(Damage).Activate();
        var icon = Charm(Damage).InGamePerk!;
        game.TapAt(OrbsRailUIView.OnCanvas(icon.Home));
        game.Run(0.1);
        Assert.StartsWith("2:59:5", icon.Words());
        game.Run(3);
        Assert.Equal("", icon.Words());
    }
}
