using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// Artifacts as they are written: prices stand with the set, and each place in a set has its own bonus.
sealed record ArtifactsFile([Length(3, 3)] ImmutableArray<AbilityBonusData> Bonuses, ImmutableArray<ArtifactsFile.Set> AllArtifactSets)
{
    public sealed record Set(
        int Id, StatModifier.Type SetStatBonusType, [Range(0, 1000)] float SetStatBonusAmount,
        [Range(0.001, 100)] float CostFactorX, [Range(1, 3)] float CostFactorY, [Length(3, 3)] ImmutableArray<Artifact> Artifacts, RarityType Rarity, bool IsSpecial = false);

    public sealed record Artifact(int Id, AbilityBonusData Ability, [Range(0, 1000)] int MaxLevel = 0);

    public ArtifactSettings Build() => new([.. AllArtifactSets.Select(s => new ArtifactSetData(s.Id, s.SetStatBonusType, s.SetStatBonusAmount,
        [.. s.Artifacts.Zip(Bonuses, (a, bonus) => new ArtifactData(a.Id, a.MaxLevel, s.CostFactorX, s.CostFactorY, s.IsSpecial, [a.Ability, bonus]))], s.Rarity, s.IsSpecial))]);
}
