using System.ComponentModel.DataAnnotations;
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Rules;

/// What an artifact gives: at level 1, more for each level, more for each step within a level.
public sealed record AbilityBonusData(StatModifier.Type StatModifier, [Range(0, 1000)] float StatAmountBase,
    [Range(0, 1000)] float StatAmountPerLevel, [Range(0, 1000)] float StatAmountPerExp)
{
    public float AmountAt(int level, int exp) => StatAmountBase + StatAmountPerLevel * Math.Max(0, level - 1) + StatAmountPerExp * exp;

    public string GetStatAmountPerLevelDisplay() => StatModifier switch
    {
        BossTimerIncrease => $"+{Plain(StatAmountPerLevel)}s",
        SkipMonsterWave or ChestPointsRequirementReduction => $"-{Plain(StatAmountPerLevel)}",
        // Their descriptions begin with a minus, too.
        ReviveTimeReduction or OrbSpawnSpeedIncrease or MaskEnhanceCostReduction or UpgradeCostDecrease => $"-{Plain(StatAmountPerLevel * 100)}%",
        _ when Rules.StatModifier.IsCount(StatModifier) => $"+{Plain(StatAmountPerLevel)}",
        _ => $"+{Plain(StatAmountPerLevel * 100)}%",
    };

    static string Plain(float value) => value.ToString("G7");
}
