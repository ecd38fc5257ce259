using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// How far the server follows numbers that the game sends, and how often it pays on one UTC day. The game keeps to the same bounds.
public sealed record ServerLimits(
    [Range(0, int.MaxValue)] int MinimumVersion,
    [Range(0, 1)] double MaxMaskCostReduction,
    [Range(0, 7)] double MaxChestReductionHours,
    [Range(0, 239)] double MaxCoreReductionMinutes,
    [Range(0, 1000)] int StagesAhead,
    [Range(0, 1000)] int MaxFateTokens,
    [Range(1, 100000)] int FateTokensPerDay,
    [Range(1, 1440)] int PrestigesPerDay,
    [Range(1, 100000)] int TournamentPointsPerSecond,
    [Range(1, 100000)] int DancePointsPerSecond,
    [Range(1, int.MaxValue)] int MaxRunDocumentBytes,
    [Range(1, 1000)] int PrestigeStage,
    [Range(1, 300)] int IdentifiedAtOnce,
    [Range(1, 10000)] int IdentifiedPerDay,
    [Range(1, 1000)] int FairyGemsPerDay,
    [Range(1, 10000)] int SmallFairyGemsPerDay,
    [Range(1, 1000)] int QuestsPerDay,
    [Range(1, 1000)] int QuestsPerChest,
    [Range(1, 1000)] int AdRewardsPerDay,
    [Range(0, 3600)] int EventGraceSeconds,
    [Range(0, 100)] int FairyPromiseDays)
{
    public const int MaxCores = 2;

    const int CoreMinutes = 240;
    const double Rounding = 0.001;

    /// `known`: what the server reckons from the relics. The game has added up the same in another order.
    public static double PrestigeMultiplier(double sent, double known) => Math.Max(1, Cut(sent, known + Rounding, "a prestige's multiplier"));
    public double MaskCostReduction(double sent) => Cut(sent, MaxMaskCostReduction, "a mask's cost reduction");

    /// Whole hours come off, halves to even.
    public TimeSpan FreeChestCooldown(int baseHours, double reductionHours) =>
        TimeSpan.FromHours(baseHours - Math.Round(Cut(reductionHours, MaxChestReductionHours, "the free chest's reduction")));

    public TimeSpan FreeCoreCooldown(double reductionMinutes) =>
        TimeSpan.FromMinutes(CoreMinutes - Cut(reductionMinutes, MaxCoreReductionMinutes, "a core's reduction"));

    /// Honest players never meet a bound.
    public static T Cut<T>(T sent, T most, string what) where T : IComparable<T>
    {
        if (sent.CompareTo(most) <= 0) return sent;
        RulesHost.Warn($"{what} of {sent} is cut to {most}");
        return most;
    }
}
