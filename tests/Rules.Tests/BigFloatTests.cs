/*
 * Pins down how BigFloat stores, reckons, orders, rounds, converts and prints numbers kept as a
 * significand and a power of ten. Same compares both parts, so a result of the right size still
 * fails when it isn't normalised. Big builds numbers from raw parts, also such as no double could
 * hold.
 */
using System.Text.Json;

namespace Trovanites.Rules.Tests;

public class BigFloatTests
{
    static BigFloat Big(float s, int e) => new(s, e);

    static void Same(float s, int e, BigFloat actual) => Assert.Equal((s, e), (actual.Significand, actual.Exponent));

    [Fact]
    public void Numbers_are_normalised()
    {
        // Fifteen with exponent 2 must end up as 1.5 with exponent 3. Zero drops its exponent and
        // NaN becomes zero, while infinity turns into the largest number of the type it came from,
        // hence 308 for a double and 38 for a float. 999,999,999 has more digits than a float
        // keeps and becomes 1e9.
        Same(1.5f, 3, 1500);
        Same(1.5f, 3, Big(15, 2));
        Same(-5, -2, -0.05);
        Same(5, -2, 0.05f);
        Same(1, 9, 999_999_999);
        Same(9.223372f, 18, long.MaxValue);
        Same(0, 0, Big(0, 7));
        Same(0, 0, double.NaN);
        Same(1.7976931f, 308, double.PositiveInfinity);
        Assert.Equal(38, ((BigFloat)float.NegativeInfinity).Exponent);
        Same(2.1474836f, 9, BigFloat.INTMAX);
    }

    [Fact]
    public void Arithmetic_ignores_what_is_too_small()
    {
        // Beside 2e10 a 30 is lost, and 5e-20 vanishes even when only zero is added. The sum of
        // 9.5 and 0.7 has to carry into the next exponent, and 3e500 times 4e199 is 12e699, which
        // must come back as 1.2e700.
        Same(5, 20, 5e20 + (BigFloat)0);
        Same(0, 0, 5e-20 + BigFloat.ZERO);
        Same(2, 10, 2e10 + (BigFloat)30);
        Same(-5, 20, 3 - (BigFloat)5e20);
        Same(1.02f, 1, 9.5 + (BigFloat)0.7);
        Same(1.2f, 700, Big(3, 500) * Big(4, 199));
        Same(5, -301, Big(1, 100) / Big(2, 400));
        Same(2, 0, (BigFloat)17 % 5);
        Assert.Throws<DivideByZeroException>(() => BigFloat.ONE / 0);
    }

    [Theory]
    [InlineData(2, 3)]
    [InlineData(-3, -2)]
    [InlineData(-1, 0)]
    [InlineData(0, 0.5)]
    [InlineData(-0.5, 0)]
    [InlineData(9e5, 2e6)]
    [InlineData(-2e6, -9e5)]
    public void Order_follows_the_value(double less, double more)
    {
        // The pairs cover both signs, zero on either side, and neighbours like 9e5 and 2e6, where
        // the smaller number has the larger significand. A comparison that looks at significands
        // before exponents, or forgets to turn round for negative numbers, fails here.
        BigFloat a = less, b = more;
        Assert.True(a < b && b > a && a <= b && b >= a && a != b);
        Assert.Equal((-1, 1, 0), (a.CompareTo(b), b.CompareTo(a), a.CompareTo(a)));
        Assert.Equal((b, a), (BigFloat.Max(a, b), BigFloat.Min(a, b)));
        Assert.Equal((b, a), (BigFloat.Max(a, b, a), BigFloat.Min(b, a, b)));
    }

    [Fact]
    public void Rounding_sends_ties_to_the_even_number()
    {
        Same(2, 0, BigFloat.Round(2.5));
        Same(4, 0, BigFloat.Round(3.5));
        Same(0, 0, BigFloat.Round(-0.4));
        Same(-3, 0, BigFloat.Floor(-2.5));
        Same(3, 0, BigFloat.Ceil(2.1));
        // A number as tiny as 4e-8 comes back as it is and doesn't become zero.
        Same(4, -8, BigFloat.Round(4e-8));
    }

    [Fact]
    public void Powers_go_beyond_a_double()
    {
        // The third argument doesn't show in the result: 2 to the 10th is 1024 even with a 5
        // there. A negative power gives zero, not a fraction.
        Same(1.024f, 3, BigFloat.Pow(2, 10, 5));
        Same(1, 0, BigFloat.Pow(7, 0, 5));
        Same(0, 0, BigFloat.Pow(7, -1, 5));
        Same(1, 4000, BigFloat.Pow(10, 4000, 300));
    }

    [Fact]
    public void Conversions_stop_at_the_ends_of_their_type()
    {
        // Floating types run into infinity, but an int stops at its own ends. -1e9 has as many
        // digits as those ends and still fits, so it must come through unchanged.
        Assert.Equal(double.PositiveInfinity, Big(1, 400).ToDouble());
        Assert.Equal(float.PositiveInfinity, Big(5, 38).ToFloat());
        Assert.Equal((int.MaxValue, int.MinValue, -1_000_000_000, 2), (((BigFloat)3e9).ToInt32(), ((BigFloat)(-3e9)).ToInt32(), ((BigFloat)(-1e9)).ToInt32(), ((BigFloat)2.5).ToInt32()));
    }

    [Fact]
    public void Text_and_json()
    {
        Assert.Equal("1.234567E+6", ((BigFloat)1234567).ToString());
        Assert.Equal("5.000000E-2", ((BigFloat)0.05).ToString());
        Assert.Equal("1.50E+3", ((BigFloat)1500).ToString(2));
        Assert.Throws<ArgumentOutOfRangeException>(() => BigFloat.ONE.ToString(9));
        Assert.Equal("""{"s":1.5,"e":3}""", JsonSerializer.Serialize<BigFloat>(1500));
        // Reading normalises, so parts written by hand as 15 and 2 are accepted.
        Same(1.5f, 3, JsonSerializer.Deserialize<BigFloat>("""{"s":15,"e":2}"""));
    }
}
