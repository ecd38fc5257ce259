using System.Collections.Immutable;

namespace Trovanites.Rules;

/// `AbilityBonusList`: the ability, then the bonus. `MaxLevel` 0 means no limit.
public sealed record ArtifactData(int Id, int MaxLevel, float CostFactorX, float CostFactorY, bool IsSpecial, ImmutableArray<AbilityBonusData> AbilityBonusList)
{
    public const int StepsPerLevel = ARTIFACT_MAX_EXP + 1;

    public string ShortKey => $"RELIC_{Id}";
    public string Name => Text("NAME");
    public string Description => Text("DESC");
    /// Only for what takes more than a line to tell.
    public string AbilityDescription => Text("ABILITY_DESC");
    public string BonusDescription => Text("BONUS_DESC");

    /// After so many steps since the purchase.
    public static int LevelAt(int steps) => steps / StepsPerLevel + 1;

    string Text(string suffix) => RulesHost.Text($"{ShortKey}_{suffix}", "artifact");
}
