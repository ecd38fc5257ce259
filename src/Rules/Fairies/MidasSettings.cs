using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `GoldBoostAmount`: the gold factor for 0 to 3 videos watched.
public sealed record MidasSettings([Length(4, 4), Range(1, 1000)] ImmutableArray<float> GoldBoostAmount, [Range(0, 1)] float GoldenMonsterBoost);
