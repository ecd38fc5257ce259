namespace Trovanites.Rules;

/// The combined amount of each stat type.
public sealed class StatTotals : IStatTotals
{
    /// Factors of 0 are counted apart, so that one can be taken out again.
    readonly record struct Total(double Value, int Zeros);

    readonly Dictionary<StatModifier.Type, Total> totals = [];

    /// A type that never got an amount reads as neutral: 0 for sums, 1 for products.
    public double GetStatAmount(StatModifier.Type type)
    {
        if (totals.TryGetValue(type, out var total)) return total.Zeros > 0 ? 0 : total.Value;
        return StatModifier.GetStatComputeType(type) == StatModifier.StatComputeType.Addition ? 0 : 1;
    }

    /// False when the amount is 0, which changes nothing.
    public bool Add(StatModifier.Type type, double amount) => Fold(type, amount, true);
    public bool Remove(StatModifier.Type type, double amount) => Fold(type, amount, false);
    public void Clear() => totals.Clear();

    bool Fold(StatModifier.Type type, double amount, bool isAdded)
    {
        if (amount == 0) return false;
        var kind = StatModifier.GetStatComputeType(type);
        bool isSum = kind == StatModifier.StatComputeType.Addition;
        if (!totals.TryGetValue(type, out var total))
        {
            if (!isAdded) return true;
            total = new(isSum ? 0 : 1, 0);
        }
        double factor = kind switch
        {
            StatModifier.StatComputeType.PercentageIncrease => 1 + amount,
            StatModifier.StatComputeType.PercentageReduction => 1 - amount,
            _ => amount,
        };
        if (isSum) total = total with { Value = isAdded ? total.Value + amount : total.Value - amount };
        else if (factor == 0) total = total with { Zeros = total.Zeros + (isAdded ? 1 : -1) };
        else total = total with { Value = isAdded ? total.Value * factor : total.Value / factor };
        totals[type] = total;
        return true;
    }
}
