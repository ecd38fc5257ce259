/*
 * Pins the exact text that NumberUtils and LongConversion make of amounts, one theory for each
 * kind of number: BigFloat, double, long, and the fractions shown as whole numbers, percentages or
 * mask factors. The rows sit mostly at the borders where rounding, the number of decimals or the
 * unit changes, so a shifted threshold fails by name. The last test measures memory instead of
 * text.
 */
namespace Trovanites.Rules.Tests;

public class NumberDisplayTests
{
    /// <summary>
    /// Without truncate a number is written out up to 999999, with it K starts at 1000. Three
    /// digits are kept after rounding, so 999.6B moves up to 1.00T and 9.996M becomes 10.0M. After
    /// T come letter pairs, one for every three powers of ten: Aa at 15, Ba 26 pairs later at 15 +
    /// 78 = 93, Zz at 2040. From 2043 on, and below 1, powers of ten are shown.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, "0")]
    [InlineData(9.99f, 2, true, "999")]
    [InlineData(1, 3, false, "1000")]
    [InlineData(1, 3, true, "1.00K")]
    [InlineData(9.99999f, 5, false, "999999")]
    [InlineData(1, 6, false, "1.00M")]
    [InlineData(4.56f, 7, false, "45.6M")]
    [InlineData(7.89f, 11, false, "789B")]
    [InlineData(9.996f, 11, false, "1.00T")]
    [InlineData(9.996f, 6, false, "10.0M")]
    [InlineData(1, 15, false, "1.00Aa")]
    [InlineData(1, 93, false, "1.00Ba")]
    [InlineData(2, 2042, false, "200Zz")]
    [InlineData(2, 2043, false, "2.0000E+2043")]
    [InlineData(5, -1, false, "5.0000E-1")]
    public void Big_numbers(float s, int e, bool truncate, string text) => Assert.Equal(text, NumberUtils.ToGameDisplayString(new BigFloat(s, e), truncate));

    /// Nobody reads powers of ten in a fight or in a bonus.
    [Theory]
    [InlineData(0, "0", "0")]
    [InlineData(0.005f, "1", "0.5")]
    [InlineData(0.012f, "1", "1.2")]
    [InlineData(0.25f, "1", "25")]
    [InlineData(15, "15", "1.50K")]
    public void Small_amounts(float value, string whole, string percent) =>
        Assert.Equal((whole, percent), (NumberUtils.ToWholeDisplayString(value), NumberUtils.ToPercentDisplayString(value)));

    /// <summary>
    /// The unit is chosen before rounding here: 999.6 stays below K and reads 1000. NaN counts as
    /// 0, and infinity gives a text key instead of digits.
    /// </summary>
    [Theory]
    [InlineData(999.6, "1000")]
    [InlineData(1000, "1.00K")]
    [InlineData(2.5e15, "2.50Aa")]
    [InlineData(0.25, "0.25")]
    [InlineData(double.NaN, "0")]
    [InlineData(double.PositiveInfinity, "ui_text_astronomical")]
    [InlineData(double.MaxValue, "179.77Dt")]
    public void Doubles(double value, string text) => Assert.Equal(text, NumberUtils.ToGameDisplayString(value));

    /// <summary>
    /// Counts keep two decimals from K on, so 99,999 rounds to 100.00K. Gems are still written out
    /// at that amount, and B is their last unit however large they get.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5", "-5")]
    [InlineData(999, "999", "999")]
    [InlineData(99_999, "100.00K", "99999")]
    [InlineData(150_000, "150.00K", "150K")]
    [InlineData(999_999, "1.00M", "1.00M")]
    [InlineData(2_500_000, "2.50M", "2.50M")]
    [InlineData(25_000_000, "25.00M", "25.0M")]
    [InlineData(1_000_000_000, "1.00B", "1.00B")]
    [InlineData(1_000_000_000_000_000_000, "1.00Ab", "1000000000.00B")]
    public void Counts_and_gems(long value, string count, string gems) =>
        Assert.Equal((count, gems), (NumberUtils.ToGameDisplayString(value), LongConversion.GemDisplayString(value)));

    [Theory]
    [InlineData(2.5f, "x2.50")]
    [InlineData(25, "x25.0")]
    [InlineData(1500, "x1.50K")]
    public void Mask_factors(float value, string text) => Assert.Equal(text, NumberUtils.ToMaskDisplayString(value));

    [Fact]
    public void A_number_costs_only_its_text()
    {
        BigFloat gold = 45_600_000;
        string text = NumberUtils.ToGameDisplayString(gold, true);
        // The call above has already done what happens only once, such as compiling, so this span
        // holds a single ordinary call.
        long start = GC.GetAllocatedBytesForCurrentThread();
        NumberUtils.ToGameDisplayString(gold, true);
        long shown = GC.GetAllocatedBytesForCurrentThread();
        // A copy of equal length costs what the text alone must cost. The counter is read before
        // Assert.Equal runs, so its own allocations stay out of the sum.
        _ = new string(text.AsSpan());
        Assert.Equal(GC.GetAllocatedBytesForCurrentThread() - shown, shown - start);
    }
}
