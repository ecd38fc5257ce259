/*
 * Checks the first god's steps, levels and prices against fixed numbers: 0.1 of its stat for each
 * step, and a price of 2500 that triples with each. A change to those settings therefore has to be
 * made here too.
 */
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class GodTests : IDisposable
{
    readonly TestGame game = TestGame.Started();

    static God First => GodsManager.Instance.GetGodList[0];

    public void Dispose()
    {
        // A test also fails when the game has gathered faults, even if its own checks passed.
        Assert.Empty(game.Faults);
        game.Dispose();
    }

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
        Assert.Equal((level, exp, tiers), (First.Level, First.Exp, First.OpenTiers));
        Assert.Equal(share * 0.1, First.CurrentStatAmount, 5);
        // Two steps in, the price is 2500 * 9 = 22500; the tolerance is a hundred-thousandth of
        // it.
        Assert.Equal(2500 * Math.Pow(3, power), First.CostOf(false).ToDouble(), 2500 * Math.Pow(3, power) * 1e-5);
    }

    [Fact]
    public void The_rest_of_a_level_costs_its_steps()
    {
        for (int i = 0; i < 4; i++) First.Upgrade();
        var steps = BigFloat.ZERO;
        // After four steps the remaining three cost 202500, 607500 and 1822500, together 2632500;
        // the discount below halves that to 1316250.
        for (int exp = 3; exp <= 5; exp++) steps += First.CostAt(1, exp, false);
        Assert.Equal(steps.ToDouble(), First.CostOf(true).ToDouble(), 1);
        GlobalStatManager.Instance.ApplyStat(new(UpgradeCostDecrease, 0.5f));
        Assert.Equal(steps.ToDouble() / 2, First.CostOf(true).ToDouble(), 1);
    }
}
