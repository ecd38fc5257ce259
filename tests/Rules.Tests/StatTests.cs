/*
 * Tests how stat amounts add up in StatTotals, how a single StatModifier is shown as text, and how
 * it tells its containers of a change. StatTotals combines the amounts of a type by a rule that
 * depends on the type, and can take each one out again. The modifier holds its own amount and
 * passes old and new values to the containers registered with it.
 */
using static Trovanites.Rules.StatModifier;

namespace Trovanites.Rules.Tests;

public class StatTests
{
    [Fact]
    public void Amounts_combine_by_kind_and_can_be_taken_out()
    {
        var totals = new StatTotals();
        // Without any amounts, a sum starts at 0 and a product at 1, so callers can use the result
        // directly.
        Assert.Equal((0d, 1d), (totals.GetStatAmount(StatModifier.Type.DodgeChanceIncrease), totals.GetStatAmount(StatModifier.Type.DamageReceivedReduction)));
        foreach (var type in new[] { StatModifier.Type.AttackDamageIncrease, StatModifier.Type.DamageReceivedReduction, StatModifier.Type.DodgeChanceIncrease, StatModifier.Type.GoldBoostMultiplier })
        {
            Assert.True(totals.Add(type, 0.5));
            Assert.True(totals.Add(type, 0.5));
            // An amount of 0 is refused for each kind. For the multiplier it would otherwise turn
            // the whole product into 0.
            Assert.False(totals.Add(type, 0));
        }
        // Two amounts of 0.5 give a different total for each rule: increases 1.5 x 1.5 = 2.25,
        // reductions (1 - 0.5) x (1 - 0.5) = 0.25, chances 0.5 + 0.5 = 1, multipliers 0.5 x 0.5 =
        // 0.25.
        Assert.Equal(2.25, totals.GetStatAmount(StatModifier.Type.AttackDamageIncrease));
        Assert.Equal(0.25, totals.GetStatAmount(StatModifier.Type.DamageReceivedReduction));
        Assert.Equal(1, totals.GetStatAmount(StatModifier.Type.DodgeChanceIncrease));
        Assert.Equal(0.25, totals.GetStatAmount(StatModifier.Type.GoldBoostMultiplier));
        // Taking one increase out divides its factor away: 2.25 / 1.5 = 1.5.
        totals.Remove(StatModifier.Type.AttackDamageIncrease, 0.5);
        Assert.Equal(1.5, totals.GetStatAmount(StatModifier.Type.AttackDamageIncrease));
    }

    [Fact]
    public void A_reduction_by_everything_can_be_taken_back()
    {
        var totals = new StatTotals();
        totals.Add(StatModifier.Type.UpgradeCostDecrease, 0.5);
        totals.Add(StatModifier.Type.UpgradeCostDecrease, 1);
        Assert.Equal(0, totals.GetStatAmount(StatModifier.Type.UpgradeCostDecrease));
        // A reduction by 1 is a factor of 0, and dividing 0 by 0 would give NaN. The total must
        // therefore still know the other factor, 1 - 0.5 = 0.5, after the product has become 0.
        totals.Remove(StatModifier.Type.UpgradeCostDecrease, 1);
        Assert.Equal(0.5, totals.GetStatAmount(StatModifier.Type.UpgradeCostDecrease));
    }

    /// As an odd save may name it.
    [Theory]
    [InlineData(-1)]
    [InlineData(99)]
    [InlineData(int.MaxValue)]
    public void A_stat_that_there_isnt_changes_nothing(int type) => Assert.Equal(1, new StatTotals().GetStatAmount((StatModifier.Type)type));

    /// <summary>
    /// Shares are shown as percentages with three digits, so 0.05 gives 5.00 and 0.125 gives 12.5.
    /// Times are shown as they are, without trailing zeros or the float's error: 1.8000001 reads
    /// 1.8.
    /// </summary>
    [Theory]
    [InlineData(StatModifier.Type.AttackDamageIncrease, 0.5f, "50.0")]
    [InlineData(StatModifier.Type.AttackDamageIncrease, 0.125f, "12.5")]
    [InlineData(StatModifier.Type.AttackDamageIncrease, 0.05f, "5.00")]
    [InlineData(StatModifier.Type.GoldBoostMultiplier, 3, "300")]
    [InlineData(StatModifier.Type.BossTimerIncrease, 5, "5")]
    [InlineData(StatModifier.Type.BossTimerIncrease, 1.8000001f, "1.8")]
    [InlineData(StatModifier.Type.PerkDurationIncrease, 2, "2")]
    public void Amounts_as_descriptions_show_them(StatModifier.Type type, float amount, string text) =>
        Assert.Equal(text, new StatModifier(type, amount).GetAmountText());

    sealed class Container : IStatModifierContainer
    {
        /// <summary>
        /// Keeps each call in order, so a double or missing one shows in the comparison.
        /// </summary>
        public readonly List<(double, double)> Changes = [];
        public bool UpdatePermanentStat(StatModifier modifier, double oldAmount, double newAmount)
        {
            Changes.Add((oldAmount, newAmount));
            return true;
        }
    }

    [Fact]
    public void A_changed_amount_reaches_each_container_once()
    {
        var (container, modifier) = (new Container(), new StatModifier(StatModifier.Type.MaxHealthIncrease, 1));
        modifier.Register(container);
        // Registering twice must not count twice, or the container would add the same change two
        // times. Registering alone reports nothing, as the single expected entry shows.
        modifier.Register(container);
        modifier.UpdateAmount(2);
        modifier.Unregister(container);
        modifier.UpdateAmount(3);
        Assert.Equal([(1d, 2d)], container.Changes);
    }
}
