/*
 * Does arithmetic on the significand and exponent separately and leaves it to the constructor to
 * bring the result back to one digit before the point. Sums first bring both operands to the
 * higher exponent. The named methods only forward to the operators.
 */
namespace Trovanites.Rules;

public readonly partial struct BigFloat
{
    public static BigFloat operator +(BigFloat left, BigFloat right)
    {
        // With exponents more than eight apart, the operand with the lower exponent is dropped,
        // since a float significand could not show it.
        int gap = left.exponent - right.exponent;
        if (gap > SIGNIFICANT_DIGITS) return left;
        if (gap < -SIGNIFICANT_DIGITS) return right;
        // 5E3 + 2E2 has a gap of 1, so 2 becomes 0.2 and the sum is 5.2E3.
        return gap < 0
            ? new(right.significand + left.significand * FastExponent(gap), right.exponent)
            : new(left.significand + right.significand * FastExponent(-gap), left.exponent);
    }

    public static BigFloat operator -(BigFloat left, BigFloat right) => left + -right;
    /// <summary>
    /// 5E3 * 4E2 gives 20E5, which the constructor turns into 2E6.
    /// </summary>
    public static BigFloat operator *(BigFloat left, BigFloat right) => new(left.significand * right.significand, left.exponent + right.exponent);

    /// <summary>
    /// Throws as whole numbers do, where a float division would give infinity.
    /// </summary>
    public static BigFloat operator /(BigFloat leftSide, BigFloat rightSide) => rightSide == ZERO
        ? throw new DivideByZeroException(nameof(rightSide))
        : new(leftSide.significand / rightSide.significand, leftSide.exponent - rightSide.exponent);

    /// <summary>
    /// Flooring gives the result the sign of the divisor, unlike the % of int: -7 % 5 floors -1.4
    /// to -2 and yields 3. The final rounding makes the result whole.
    /// </summary>
    public static BigFloat operator %(BigFloat left, int right)
    {
        BigFloat divisor = right;
        return Round(left - Floor(left / divisor) * divisor);
    }

    /// <summary>
    /// Negating zero gives plain zero, because the constructor clears the sign.
    /// </summary>
    public static BigFloat operator -(BigFloat value) => new(-value.significand, value.exponent);
    public static BigFloat operator ++(BigFloat value) => value + ONE;
    public static BigFloat operator --(BigFloat value) => value - ONE;

    public static BigFloat Add(BigFloat left, BigFloat right) => left + right;
    public static BigFloat Subtract(BigFloat left, BigFloat right) => left - right;
    public static BigFloat Multiply(BigFloat left, BigFloat right) => left * right;
    public static BigFloat Divide(BigFloat left, BigFloat right) => left / right;
    public static BigFloat Mod(BigFloat left, int right) => left % right;
    public static BigFloat Negate(BigFloat value) => -value;
    public static BigFloat Increment(BigFloat value) => value + ONE;
    public static BigFloat Decrement(BigFloat value) => value - ONE;

    public static BigFloat Abs(BigFloat value) => value.IsNegative ? -value : value;

    /// Cuts the power into steps of `exponentLimitBreak`, each of which a double can hold.
    public static BigFloat Pow(double baseNumber, int exponentNumber, int exponentLimitBreak)
    {
        if (exponentNumber < 0)
        {
            RulesHost.Warn("BigFloat.Pow has not implemented negative exponent yet!");
            return ZERO;
        }
        if (exponentNumber == 0) return ONE;
        // For 10 to the 700th with a limit of 300 there are 2 steps and a rest of 100, so 1E100 is
        // multiplied twice by 1E300. The limit must not be zero, and the base raised to it must
        // fit a double, or the step is capped at the largest double.
        var (steps, rest) = Math.DivRem(exponentNumber, exponentLimitBreak);
        BigFloat result = Math.Pow(baseNumber, rest);
        if (steps == 0) return result;
        BigFloat step = Math.Pow(baseNumber, exponentLimitBreak);
        for (; steps > 0; steps--) result *= step;
        return result;
    }

    /// Ties go to the even integer.
    public static BigFloat Round(BigFloat value) => value.IsRoundable ? new(MathF.Round(value.Plain), 0) : value;
    public static BigFloat Floor(BigFloat value) => value.IsRoundable ? new(MathF.Floor(value.Plain), 0) : value;
    public static BigFloat Ceil(BigFloat value) => value.IsRoundable ? new(MathF.Ceiling(value.Plain), 0) : value;

    /// <summary>
    /// From 10^7 up a float holds no fraction, so larger values need no rounding.
    /// </summary>
    bool IsRoundable => exponent is >= -7 and <= 7;
    float Plain => significand * FastExponent(exponent);
}
