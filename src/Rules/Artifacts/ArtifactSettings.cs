/*
 * Holds the artifact sets and searches them afresh at each call; `Find` gives null for an unknown
 * id.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record ArtifactSettings(ImmutableArray<ArtifactSetData> AllArtifactSets)
{
    public IEnumerable<ArtifactData> AllArtifacts => AllArtifactSets.SelectMany(s => s.Artifacts);
    public ArtifactData? Find(int id) => AllArtifacts.FirstOrDefault(a => a.Id == id);
}
