using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// How far the server follows numbers that the game sends, and how often it pays on one UTC day. The game keeps to the same bounds.
public sealed record ServerLimits(
    [Range(0, int.MaxValue)] int MinimumVersion,
    [Range(1, 10000)] double MaxPrestigeMultiplier,
    [Range(0, 1)] double MaxMaskCostReduction,
    [Range(0, 7)] double MaxChestReductionHours,
    [Range(0, 239)] double MaxCoreReductionMinutes,
    [Range(0, 1000)] int StagesAhead,
    [Range(0, 1000)] int MaxFateTokens,
    [Range(1, 100000)] int TournamentPointsPerSecond,
    [Range(1, int.MaxValue)] int MaxRunDocumentBytes,
    [Range(1, 1000)] int PrestigeStage,
    [Range(1, 300)] int IdentifiedAtOnce,
    [Range(1, 1000)] int FairyGemsPerDay,
    [Range(1, 1000)] int QuestsPerDay,
    [Range(1, 1000)] int QuestsPerChest,
    [Range(1, 1000)] int AdRewardsPerDay,
    [Range(0, 3600)] int EventGraceSeconds)
{
    public const int MaxCores = 2;

    public double PrestigeMultiplier(double sent) => Math.Clamp(sent, 1, MaxPrestigeMultiplier);
    public double MaskCostReduction(double sent) => Math.Clamp(sent, 0, MaxMaskCostReduction);

    /// Whole hours come off, halves to even.
    public TimeSpan FreeChestCooldown(int baseHours, double reductionHours) => TimeSpan.FromHours(baseHours - Math.Round(Math.Clamp(reductionHours, 0, MaxChestReductionHours)));
    public TimeSpan FreeCoreCooldown(double reductionMinutes) => TimeSpan.FromMinutes(240 - Math.Clamp(reductionMinutes, 0, MaxCoreReductionMinutes));
}
