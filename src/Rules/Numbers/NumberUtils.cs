using System.Numerics;

namespace Trovanites.Rules;

/// Amounts as the player sees them: 1.23K, 45.6M, 789Aa.
public static class NumberUtils
{
    static readonly string[] units = ["", "K", "M", "B", "T", .. from a in Enumerable.Range('A', 26) from b in Enumerable.Range('a', 26) select $"{(char)a}{(char)b}"];
    /// 10^(3i) as far as a double reaches; the first seven lie within a long.
    static readonly double[] divisors = [.. Enumerable.Range(0, 103).Select(i => Math.Pow(10, 3 * i))];
    const int LongDivisors = 7;

    public static string ToGameDisplayString(BigFloat value, bool truncate)
    {
        var (s, e) = (value.Significand, value.Exponent);
        if (e < 0 || e / 3 >= units.Length) return value.ToString(4);
        if (e < 3 || e < 6 && !truncate) return Text(s * Ten(e), "0");
        float shown = s * Ten(e % 3);
        // What would be rounded to a thousand is one of the next unit.
        return shown >= 999.5f && e / 3 + 1 < units.Length ? Short(1f, units[e / 3 + 1]) : Short(shown, units[e / 3]);
    }

    /// Of health, damage and what else counts in wholes: the last bit of it is shown as 1.
    public static string ToWholeDisplayString(BigFloat value) => ToGameDisplayString(value > 0 && value < 1 ? 1 : value, truncate: true);

    /// 0.25 is 25, and 0.012 is 1.2.
    public static string ToPercentDisplayString(float share)
    {
        double percent = Math.Round(share * 100d, 2);
        return percent switch
        {
            < 1 => ToGameDisplayString(percent),
            < 9.95 => Text(percent, "0.#"),
            _ => ToGameDisplayString(new BigFloat(percent), truncate: true),
        };
    }

    static float Ten(int e) => e switch { 0 => 1, 1 => 10, 2 => 100, 3 => 1000, 4 => 10000, _ => 100000 };

    public static string ToGameDisplayString(double value)
    {
        if (double.IsNaN(value)) return "0";
        if (double.IsPositiveInfinity(value)) return RulesHost.Text("ui_text_astronomical", "game");
        return value < 1 ? value.ToString() : WithUnit(value, divisors.Length);
    }

    public static string ToGameDisplayString(long value) => value < 1 ? value.ToString() : WithUnit(value, LongDivisors);
    public static string ToGameDisplayString(int value) => ToGameDisplayString((long)value);

    static string WithUnit(double value, int count)
    {
        int i = Array.BinarySearch(divisors, 0, count, value);
        if (i < 0) i = ~i - 1;
        if (i > 0 && i + 1 < count && value / divisors[i] >= 999.995) i++;
        return i == 0 ? Text(value, "0") : Text(value / divisors[i], "0.00", units[i]);
    }

    public static string ToMaskDisplayString(float value) =>
        value < 10 ? Text(value, "x0.00") : value < 100 ? Text(value, "x00.0") : "x" + ToGameDisplayString((double)value);

    /// Three digits: 1.23, 45.6 or 789.
    internal static string Short<T>(T value, string unit) where T : IFloatingPoint<T> =>
        Text(value, double.CreateChecked(value) switch { < 9.995 => "0.00", < 99.95 => "0.0", _ => "0" }, unit);

    /// Costs no allocation but the text itself.
    internal static string Text<T>(T value, string format, string unit = "") where T : ISpanFormattable
    {
        Span<char> text = stackalloc char[48];
        value.TryFormat(text, out int length, format, null);
        unit.CopyTo(text[length..]);
        return new(text[..(length + unit.Length)]);
    }
}
