/*
 * Checks what VIP levels change: the global stats, an open prestige window, the ladder of levels
 * and the window that tells of a new rank. Most tests give points through AddVipPointsReward,
 * where the level is an increase and not a target, and then read the stats or the words on the
 * screen. The restart test runs two games one after the other on the same folder and expects
 * level, points and bonuses in the second.
 */
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class VipTests : ShellTest
{
    static ShopManager Shop => ShopManager.Instance;

    static float Bonus(StatModifier.Type type) => (float)GlobalStatManager.Instance.GetStatAmount(type);

    /// Goes up over two levels at once, and again; each bonus counts once, at its newest value.
    [Fact]
    public void A_level_brings_its_bonuses_for_good()
    {
        // The first three are factors that rest at 1, the last two are sums that rest at 0.
        string Bonuses() => $"{Bonus(VipPrestigeArcanaIncrease):0.##} {Bonus(DailyDealsCostReduction):0.##} {Bonus(TalentResetCostReduction)} {Bonus(JesterTokenDropIncrease)} {Bonus(FairyNoAds)}";
        Assert.Equal("1 1 1 0 0", Bonuses());
        Shop.AddVipPointsReward(new ShopReturnData { vipPointsReward = 100, vipLevelIncrease = 2 });
        Assert.Equal("1.3 0.9 1 0 0", Bonuses());
        // From level 2 to level 5. The deals stand at 0.75 and not at 0.9 * 0.75 = 0.675, so the
        // newer value takes the place of the older.
        Shop.AddVipPointsReward(new ShopReturnData { vipPointsReward = 2000, vipLevelIncrease = 3 });
        Assert.Equal("1.6 0.75 0 1 1", Bonuses());
        // Applying the same level again must change nothing.
        Shop.UpdateVipStats();
        Assert.Equal("1.6 0.75 0 1 1", Bonuses());
    }

    /// Gems for the super prestige are bought from its own window, and bring points.
    [Fact]
    public void The_open_prestige_tells_the_souls_that_a_new_level_adds()
    {
        Player.IncreaseStages(120, 0, 0, true);
        string Opened() => Open<PrestigePopUp>(PopUpManager.PopupWindowType.PRESTIGE).Words();
        // Opened for its effect alone; the window has to be there before the level rises.
        Opened();
        var window = Front<PrestigePopUp>();
        Shop.AddVipPointsReward(new ShopReturnData { vipPointsReward = 100, vipLevelIncrease = 2 });
        game.Run(0.2);
        // Read before Opened runs again: the window that stayed open must already say what a
        // freshly opened one says.
        string told = window.Words();
        Assert.Equal(Opened(), told);
    }

    /// <summary>
    /// The sign and the unit follow from the type: 0.15 off the deals is "-15%", 15 points fewer
    /// are "-15", and a bonus that is simply on or off has no amount to show.
    /// </summary>
    [Theory]
    [InlineData(VipPrestigeArcanaIncrease, 0.2f, "+20%")]
    [InlineData(DailyDealsCostReduction, 0.15f, "-15%")]
    [InlineData(ChestPointsRequirementReduction, 15, "-15")]
    [InlineData(Mid2ChestRuneAmountIncrease, 2, "+2")]
    [InlineData(FairyNoAds, 1, "")]
    public void Amounts_are_short(StatModifier.Type type, float amount, string text) => Assert.Equal(text, ShopManager.GetVipBonusAmount(type, amount));

    /// Levels passed are gone from the ladder; each block is as high as its bonuses need.
    [Theory]
    [InlineData(0, 5, "5/20", 200, 200, 320, 620, 740, 860, 860)]
    [InlineData(5, 2100, "2100/5000", 740, 860, 860)]
    [InlineData(7, 13000, "13000", 860)]
    public void The_ladder_begins_at_the_own_level(int level, int points, string progress, params int[] heights)
    {
        Shop.AddVipPointsReward(new ShopReturnData { vipPointsReward = points, vipLevelIncrease = level });
        var window = Open<VipInfoPopUp>(PopUpManager.PopupWindowType.VIP_INFO);
        // The blocks stand for levels 1 to 7. Level 0 lists all seven, level 5 keeps 740, 860, 860
        // for levels 5, 6 and 7, so the own level is still among them.
        Assert.Equal(heights, window.All<VipItemList>().Select(static b => (int)b.ItemParentHeight));
        // At level 7 there is no next target, so the points stand without a slash.
        Assert.Contains(window.All<Text>(), t => t.GameObject.ActiveInHierarchy && t.Value.EndsWith(progress, StringComparison.Ordinal));
    }

    [Fact]
    public void Points_that_land_tell_of_the_new_level_until_it_is_read()
    {
        UIManager.Instance.PlayGetVipPointEffect(default, new() { vipPointsReward = 100, vipLevelIncrease = 2 }, 0);
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is VipRankUpPopUp);
        var window = Front<VipRankUpPopUp>();
        // The data holds the level before and the level after.
        Assert.Equal(new(0, 2), window.PopUpData);
        game.Run(1);
        // Escape comes while the window can't be cancelled yet, so it must stay in front; the
        // close button is tapped only once isCancellable is set.
        Escape();
        Assert.Same(window, Front<VipRankUpPopUp>());
        game.RunUntil(() => window.isCancellable);
        Tap(window.closeButton!);
        game.Run(0.3);
        Assert.Null(PopUpManager.Instance.GetFirstPopUp());
    }
}

public sealed class VipRestartTests : RestartTest
{
    [Fact]
    public void The_level_survives_a_start()
    {
        game = new(folder);
        game.Load();
        game.Server.Give(more: static turn => (turn.Player.vipLevel, turn.Player.vipPoints) = (5, 2100));
        // The first game has to let go of the folder before the second opens it.
        game.Dispose();
        game = new(folder);
        game.Load();
        var shop = ShopManager.Instance;
        // The stat is checked besides the level, as the bonuses must be applied anew on loading.
        Assert.Equal((5, 2100, 1.0), (shop.VipLevel, shop.VipPoints, GlobalStatManager.Instance.GetStatAmount(FairyNoAds)));
    }
}
