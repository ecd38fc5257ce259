/*
 * Orders values by sign, then exponent, then significand, without working out the full number. The
 * comparison operators, Max, Min and CompareTo all rest on Compare, while equality compares the
 * stored parts exactly. Comparing exponents first is valid only because the constructors bring
 * significands into one range.
 */
namespace Trovanites.Rules;

public readonly partial struct BigFloat
{
    public static int Compare(BigFloat leftSide, BigFloat rightSide)
    {
        var (left, right) = (leftSide.significand, rightSide.significand);
        // Zero has exponent 0 and would otherwise pass for more than one half.
        if (left == 0 || right == 0 || left < 0 != right < 0 || leftSide.exponent == rightSide.exponent) return left.CompareTo(right);
        // Among negatives the higher exponent is the smaller number: -5E3 against -2E2 gives -1.
        return leftSide.exponent > rightSide.exponent == left > 0 ? 1 : -1;
    }

    /// <summary>
    /// There is no tolerance, so two sums that differ in the last bit are unequal.
    /// </summary>
    public static bool operator ==(BigFloat left, BigFloat right) => left.exponent == right.exponent && left.significand == right.significand;
    public static bool operator !=(BigFloat left, BigFloat right) => !(left == right);
    public static bool operator >(BigFloat left, BigFloat right) => Compare(left, right) > 0;
    public static bool operator <(BigFloat left, BigFloat right) => Compare(left, right) < 0;
    public static bool operator >=(BigFloat left, BigFloat right) => Compare(left, right) >= 0;
    public static bool operator <=(BigFloat left, BigFloat right) => Compare(left, right) <= 0;

    public static BigFloat Max(BigFloat left, BigFloat right) => left > right ? left : right;
    public static BigFloat Min(BigFloat left, BigFloat right) => left < right ? left : right;

    /// <summary>
    /// Starting from the first value keeps an all-negative list from answering zero; only an empty
    /// one does.
    /// </summary>
    public static BigFloat Max(params ReadOnlySpan<BigFloat> values)
    {
        BigFloat best = values.IsEmpty ? ZERO : values[0];
        foreach (var value in values) if (value > best) best = value;
        return best;
    }

    public static BigFloat Min(params ReadOnlySpan<BigFloat> values)
    {
        BigFloat best = values.IsEmpty ? ZERO : values[0];
        foreach (var value in values) if (value < best) best = value;
        return best;
    }

    public int CompareTo(BigFloat anotherNumber) => Compare(this, anotherNumber);
    public bool Equals(BigFloat other) => this == other;
    /// <summary>
    /// A boxed int or double is not equal even if it has the same value, as no conversion takes
    /// place here.
    /// </summary>
    public override bool Equals(object? obj) => obj is BigFloat other && this == other;
    /// <summary>
    /// Uses the same two fields as ==, so equal values share a hash. It differs between runs and
    /// must not be stored.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(significand, exponent);
}
