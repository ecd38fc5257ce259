/*
 * Describes a set of artifacts and the bonus of the whole set. Its texts are looked up by `Id` at
 * each read instead of being stored.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record ArtifactSetData(int Id, StatModifier.Type SetStatBonusType, float SetStatBonusAmount, ImmutableArray<ArtifactData> Artifacts, RarityType Rarity, bool IsSpecial)
{
    public string Name => RulesHost.Text($"ARTIFACT_SET_{Id}", "artifact");
    /// <summary>
    /// With `None` the text comes back as written, without formatting. Otherwise the amount fills
    /// its `{0}`.
    /// </summary>
    public string BonusDesc => SetStatBonusType == StatModifier.Type.None ? BonusText : string.Format(BonusText, SetStatBonusAmount);
    string BonusText => RulesHost.Text($"ARTIFACT_SET_{Id}_BONUS", "artifact");
}
