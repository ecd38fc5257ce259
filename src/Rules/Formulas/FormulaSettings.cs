using System.Collections.Concurrent;

namespace Trovanites.Rules;

public sealed partial record FormulaSettings(HeroVariables HeroVars, MonsterVariables MonsterVars)
{
    const int LIMIT_DIFF = 10;

    /// The curves of the loaded content, the same for every game of the process.
    public static FormulaSettings Instance
    {
        get => field ?? throw new InvalidOperationException("The game's content isn't loaded yet");
        internal set;
    }

    /// By level, once they have been added up. Other curves have others.
    internal ConcurrentDictionary<int, BigFloat> HeroLevelCosts { get; } = [];

    /// Every base with the limit beside it, by the name of the limit.
    internal IEnumerable<(string Name, double Base, int Limit)> Limits()
    {
        var (h, m) = (HeroVars, MonsterVars);
        // With the five steps of the first levels the last base is largest.
        yield return (nameof(h.DamageXExpLimit), h.DamageX, h.DamageXExpLimit);
        yield return (nameof(h.DamageYExpLimit), h.DamageY, h.DamageYExpLimit);
        yield return (nameof(h.DamageZExpLimit), h.DamageB + h.DamageZ / 5, h.DamageZExpLimit);
        yield return (nameof(h.HealthXExpLimit), h.HealthX, h.HealthXExpLimit);
        yield return (nameof(h.HealthYExpLimit), h.HealthY, h.HealthYExpLimit);
        yield return (nameof(h.HealthZExpLimit), h.HealthB + h.HealthZ / 5, h.HealthZExpLimit);
        yield return (nameof(h.CostXExpLimit), h.CostX, h.CostXExpLimit);
        yield return (nameof(h.CostYExpLimit), h.CostY, h.CostYExpLimit);
        yield return (nameof(h.CostZExpLimit), h.CostB + h.CostZ / 5, h.CostZExpLimit);
        yield return (nameof(m.DamageZExpLimit), m.DamageZ, m.DamageZExpLimit);
        yield return (nameof(m.DamageZ2ExpLimit), m.DamageZ2, m.DamageZ2ExpLimit);
        yield return (nameof(m.HealthZExpLimit), m.HealthZ, m.HealthZExpLimit);
        yield return (nameof(m.HealthZ2ExpLimit), m.HealthZ2, m.HealthZ2ExpLimit);
        yield return (nameof(m.GoldYExpLimit), m.GoldY, m.GoldYExpLimit);
    }

    public static void CalculateLimit(double baseNumber, out int limit) => limit = CalculateLimitInternal(baseNumber, 1500);

    /// An exponent close below the one where the power leaves the range of a double.
    static int CalculateLimitInternal(double baseNumber, int start)
    {
        const int most = 14999;
        if (start is < 2 or > most) return 1;
        int low = 1, best = 1, current = start;
        while (true)
        {
            if (double.IsInfinity(Math.Pow(baseNumber, current)))
            {
                if (low + current > 2 * most + 1) return best;
                current = (low + current) / 2;
                if (current <= low) return best;
            }
            else if (current - low > LIMIT_DIFF)
            {
                int next = current + (low + current) / 2;
                if (next > most || next <= current) return current;
                low = best = current;
                current = next;
            }
            else
            {
                int next = current - 1;
                if (next > most || next <= low) return current;
                best = current;
                current = next;
            }
        }
    }
}
