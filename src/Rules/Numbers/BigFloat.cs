/*
 * Stores a number as a float significand and an int exponent, which gives about seven exact digits
 * over a huge range. Constructors bring the significand to a size from 1 up to 10, or both parts
 * to 0 for zero, and the operators and comparisons count on that. NaN and infinities never get in:
 * they are replaced with a warning. The tables of powers of ten serve the exponent searches and
 * FastExponent.
 */
using System.Text.Json.Serialization;

namespace Trovanites.Rules;

/// Significand × 10^exponent, for amounts that grow without bound.
[JsonConverter(typeof(BigFloatJsonSerializer))]
public readonly partial struct BigFloat : IEquatable<BigFloat>, IComparable<BigFloat>
{
    public const int SIGNIFICANT_DIGITS = 8, DEFAULT_TOSTRING_DECIMALS = 6, TEN_INTEGER = 10;

    readonly float significand;
    readonly int exponent;

    public float Significand => significand;
    public int Exponent => exponent;
    public bool IsNegative => significand < 0;

    /// <summary>
    /// Static fields are set in the order they are written, so the tables must stay above INTMAX
    /// and INTMIN, whose constructors read them.
    /// </summary>
    static readonly float[] allPositiveFloatExponents = [.. Enumerable.Range(0, 39).Select(e => float.Parse($"1E{e}"))];
    static readonly float[] allNegativeFloatExponents = [.. Enumerable.Range(0, 39).Select(e => float.Parse($"1E-{e}"))];
    /// <summary>
    /// Ends at 10^18, the highest power of ten that a long can hold.
    /// </summary>
    static readonly long[] allPositiveLongExponents = [.. Enumerable.Range(0, 19).Select(e => long.Parse("1" + new string('0', e)))];

    /// <summary>
    /// The default struct is a valid zero, so fresh arrays and fields need no setup.
    /// </summary>
    public static readonly BigFloat ZERO = default, ONE = new(1, 0);
    public static readonly BigFloat DOUBLEMAX = new(double.MaxValue), DOUBLEMIN = new(double.MinValue);
    public static readonly BigFloat FLOATMAX = new(3.4028235f, 38), FLOATMIN = new(-3.4028235f, 38);
    public static readonly BigFloat INTMAX = new(int.MaxValue), INTMIN = new(int.MinValue);

    /// <summary>
    /// Takes any finite significand: 1234 with exponent 0 is stored as 1.234 with exponent 3.
    /// </summary>
    public BigFloat(float significand, int exponent)
    {
        significand = Finite(significand, nameof(significand));
        CheckSignificand(ref significand, ref exponent);
        (this.significand, this.exponent) = (significand, exponent);
    }

    /// The significand may come out as 10 after rounding; the next operation brings it back below.
    public BigFloat(double number)
    {
        if (double.IsNaN(number)) RulesHost.Warn("number is NaN");
        if (double.IsInfinity(number))
        {
            RulesHost.Warn(number > 0 ? "number is PositiveInfinity" : "number is NegativeInfinity");
            number = number > 0 ? double.MaxValue : double.MinValue;
        }
        // Zero, NaN and subnormal numbers stop here, and both fields stay 0.
        if (!double.IsNormal(number)) return;
        // Floor, not a cast, is needed below 1: 0.05 has a logarithm of about -1.3 and must get
        // -2, giving 5E-2.
        exponent = (int)Math.Floor(Math.Log10(Math.Abs(number)));
        significand = (float)(number / Math.Pow(10, exponent));
    }

    public BigFloat(float number) : this(Finite(number, nameof(number)), ExponentLookup(number), false) { }
    /// <summary>
    /// The long passes through a float, so digits past about the seventh are lost.
    /// </summary>
    public BigFloat(long number) : this(number, ExponentLookup(number), false) { }
    public BigFloat(int number) : this((long)number) { }
    public BigFloat(BigFloat number) => this = number;

    /// <summary>
    /// The bool only tells this constructor from the public one: here the number is the whole
    /// value, not a significand. The public constructor then corrects what the division rounds out
    /// of range.
    /// </summary>
    BigFloat(float number, int exponent, bool _) : this(number / MathF.Pow(10, exponent), exponent) { }

    public static implicit operator BigFloat(double number) => new(number);
    public static implicit operator BigFloat(float number) => new(number);
    public static implicit operator BigFloat(long number) => new(number);
    public static implicit operator BigFloat(int number) => new(number);

    static float Finite(float value, string name)
    {
        if (float.IsFinite(value)) return value;
        RulesHost.Warn($"{name} is {(float.IsNaN(value) ? "NaN" : value > 0 ? "PositiveInfinity" : "NegativeInfinity")}");
        return float.IsNaN(value) ? 0 : value > 0 ? float.MaxValue : float.MinValue;
    }

    static void CheckSignificand(ref float significand, ref int exponent)
    {
        // Zero needs exponent 0, or two zeros could be unequal.
        if (significand == 0) (significand, exponent) = (0, 0);   // also turns -0 into 0
        else if (significand is >= TEN_INTEGER or < 1)
        {
            // Negative significands also come here, being below 1; for -5 the shift is 0 and
            // nothing changes.
            int shift = ExponentLookup(significand);
            exponent += shift;
            significand /= FastExponent(shift);
        }
    }

    /// <summary>
    /// Finds the exponent of the highest power of ten not above the size of the value: 1234 gives
    /// 3, 0.05 gives -2. The entry for 10^0 ends either search.
    /// </summary>
    static int ExponentLookup(float value)
    {
        value = MathF.Abs(value);
        if (value == 0 || float.IsNaN(value)) return 0;
        int i = 38;
        if (value >= 1)
        {
            while (allPositiveFloatExponents[i] > value) i--;
            return i;
        }
        while (value >= allNegativeFloatExponents[i]) i--;
        return -(i + 1);
    }

    static int ExponentLookup(long value)
    {
        if (value == 0) return 0;
        // Math.Abs throws for long.MinValue, which has no positive counterpart; long.MaxValue has
        // the same number of digits.
        value = value == long.MinValue ? long.MaxValue : Math.Abs(value);
        int i = 18;
        while (allPositiveLongExponents[i] > value) i--;
        return i;
    }

    /// <summary>
    /// A positive e must not exceed 38, where the table ends.
    /// </summary>
    static float FastExponent(int e) => e >= 0 ? allPositiveFloatExponents[e] : allNegativeFloatExponents[Math.Min(-e, 38)];

    /// <summary>
    /// Values past the largest double become infinity here, though they are finite as a BigFloat.
    /// </summary>
    public double ToDouble() => this > DOUBLEMAX ? double.PositiveInfinity : this < DOUBLEMIN ? double.NegativeInfinity : significand * Math.Pow(10, exponent);
    public float ToFloat() => this > FLOATMAX ? float.PositiveInfinity : this < FLOATMIN ? float.NegativeInfinity : significand * FastExponent(exponent);
    /// <summary>
    /// Clamps before computing, which keeps the cast within int and the exponent within the table.
    /// Ties go to the even integer, so 2.5 gives 2.
    /// </summary>
    public int ToInt32() => this >= INTMAX ? int.MaxValue : this <= INTMIN ? int.MinValue : (int)MathF.Round(significand * FastExponent(exponent));
}
