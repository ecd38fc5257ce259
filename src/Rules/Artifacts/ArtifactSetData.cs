using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record ArtifactSetData(int Id, StatModifier.Type SetStatBonusType, float SetStatBonusAmount, ImmutableArray<ArtifactData> Artifacts, bool IsSpecial)
{
    public string Name => RulesHost.Text($"ARTIFACT_SET_{Id}", "artifact");
    public string BonusDesc => RulesHost.Text($"ARTIFACT_SET_{Id}_BONUS", "artifact");
}
