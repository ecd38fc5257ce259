/*
 * Pairs a species with the line-ups its area can field, each joining a set of waves with template
 * paths by rank. Small, normal, mini-boss and boss paths are passed in, while golden, mask, void
 * and jester monsters have fixed paths, the same for each area.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record AreaSettings(MonsterSpecies MonsterSpecies, ImmutableArray<AreaSettings.MonsterWaveGroup> MonsterWaveGroups)
{
    /// One line-up of the area: its waves, and the templates of its monsters.
    public sealed record MonsterWaveGroup(
        WaveSet Waves,
        ImmutableArray<string> SmallMonsterPrefabPaths, ImmutableArray<string> NormalMonsterPrefabPaths, ImmutableArray<string> MiniBossPrefabPaths, string BossPrefabPath)
    {
        public ImmutableArray<string> GoldenMonsterPrefabPaths { get; } = ["monsters/golden"];
        public string MaskMonsterPrefabPath => "monsters/mask";
        public string VoidMonsterPrefabPath => "monsters/void";
        public string JesterMonsterPrefabPath => "monsters/jester";
    }
}
