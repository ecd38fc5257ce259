using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Premium fairies bring their gifts for a video; `GemChance` is how many of them bring gems. Intervals in seconds, chances and gold multipliers in percent, speed in canvas units a second.
public sealed record FairySettings(
    [Range(1, 9999)] int MinStage, [Range(1, 1e5)] float MinInterval, [Range(1, 1e5)] float MaxInterval,
    [Range(1, 9999)] int PremiumMinStage, [Range(0, 100)] int PremiumChance, [Range(0, 100)] int GemChance, [Range(1, 9999)] int GoldenMonsterMinStage,
    [Range(1, 1e7)] int SmallGoldMultiplier, [Range(1, 1e7)] int LargeGoldMultiplier, [Range(1, 1000)] int SmallGemAmount, [Range(1, 1000)] int LargeGemAmount,
    [Range(1, 1e5)] float EventInterval, [Range(1, 1e5)] float EventIntervalHigh,
    [MinLength(1)] ImmutableArray<FairyBonusData> NormalBonuses, [MinLength(1)] ImmutableArray<FairyBonusData> PremiumBonuses, FairyBonusData GemBonus,
    string DefaultSkin, string EventSkin, [Range(1, 10000)] float Speed)
{
    public FairyBonusData GetBonusData(FairyBonus bonus) =>
        bonus == GemBonus.Bonus ? GemBonus : PremiumBonuses.LastOrDefault(b => b.Bonus == bonus) ?? NormalBonuses.Last(b => b.Bonus == bonus);
}
