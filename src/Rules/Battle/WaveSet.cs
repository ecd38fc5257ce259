using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// The waves that an area draws from. The first stages of all take the normal ones by their place.
public sealed record WaveSet(
    [MinLength(3)] ImmutableArray<MonsterWaveSettings> NormalMonsterWaves,
    [MinLength(1)] ImmutableArray<MonsterWaveSettings> MiniBossWaves,
    [MinLength(1)] ImmutableArray<MonsterWaveSettings> GoldenMonsterWaves,
    MonsterWaveSettings MaskMonsterWave,
    MonsterWaveSettings BossWave,
    MonsterWaveSettings VoidMonsterWave,
    MonsterWaveSettings JesterMonsterWave);
