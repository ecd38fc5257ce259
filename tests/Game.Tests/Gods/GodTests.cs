/*
 * Checks the first god's arithmetic on a started game: how steps turn into levels, tiers, bonus
 * and price, and how a saved record is brought back into its valid range. Expected values come
 * from the god's own settings, so the tests hold when its numbers are tuned.
 */
using System.Text.Json.Nodes;
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class GodTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    static God First => GodsManager.Instance.GetGodList[0];

    public void Dispose() => game.Dispose();

    /// Steps bought → level, steps within it, share in steps, open tiers, price of the next step in steps of the price.
    [Theory]
    [InlineData(0, 0, 0, 0, 0, 0)]
    [InlineData(1, 1, 0, 1, 0, 1)]
    [InlineData(6, 1, 5, 6, 0, 6)]
    [InlineData(7, 2, 0, 7, 1, 7)]
    [InlineData(21, 4, 2, 21, 3, 21)]
    [InlineData(25, 5, 0, 25, 4, 25)]
    public void Steps_become_levels(int steps, int level, int exp, int share, int tiers, int power)
    {
        for (int i = 0; i < steps; i++) First.Upgrade();
        // The first step opens level 1 and each further level takes six: 7 steps make level 2, 21
        // make level 4 with 2 over.
        Assert.Equal((level, exp, tiers), (First.Level, First.Exp, First.OpenTiers));
        Assert.Equal(share * First.Settings.StatAmountPerLevel, First.CurrentStatAmount, 5);
        double price = First.Settings.BaseCost * Math.Pow(First.Settings.CostMultiplier, power);
        // The tolerance grows with the price, as a fixed one would mean nothing at the 25th power.
        Assert.Equal(price, First.CostOf(false).ToDouble(), price * 1e-5);
    }

    [Fact]
    public void The_rest_of_a_level_costs_its_steps()
    {
        // Four steps reach level 1 with 3 steps in it, so those at 3, 4 and 5 remain.
        for (int i = 0; i < 4; i++) First.Upgrade();
        var steps = BigFloat.ZERO;
        for (int exp = 3; exp <= 5; exp++) steps += First.CostAt(1, exp, false);
        Assert.Equal(1, (First.CostOf(true) / steps).ToDouble(), 5);
        GlobalStatManager.Instance.ApplyStat(new(UpgradeCostDecrease, 0.5f));
        Assert.Equal(0.5, (First.CostOf(true) / steps).ToDouble(), 5);
    }

    /// A level opens one tier from the second on, and each tier has its own two talents.
    [Theory]
    [InlineData("""{"level":9,"exp":7,"talents":[1,5,-3,6]}""", 5, 0, "1 -1 -1 6")]
    [InlineData("""{"level":3,"exp":9,"talents":[0,3,4,6]}""", 3, 5, "0 3 -1 -1")]
    [InlineData("""{"level":-1,"exp":2,"talents":[]}""", 0, 0, "-1 -1 -1 -1")]
    public void A_saved_god_is_one_that_can_be(string record, int level, int exp, string talents)
    {
        ((ILocalSaveDataHandler)GodsManager.Instance).LoadSaveData(0, JsonNode.Parse($$"""{"gods":[{{record}},null]}""")!);
        // Level 9 is cut to 5, and its 7 steps to 0 as nothing follows. Talent 5 is dropped
        // because the second tier has only 2 and 3. The null record is passed over.
        Assert.Equal((level, exp, talents), (First.Level, First.Exp, string.Join(' ', First.TalentUnlock)));
        // An inactive talent turns into -1 here, so the texts agree only if each one kept is also
        // in effect.
        Assert.Equal(talents, string.Join(' ', First.TalentUnlock.Select(static t => t >= 0 && First.EvolutionSkills[t].IsActive ? t : -1)));
    }
}
