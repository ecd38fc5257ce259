using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// The points that each tier asks for, and the gems it pays.
public sealed record GemDanceEventData([Range(1, 99999)] ImmutableArray<int> Tier, [Range(1, 99999)] ImmutableArray<long> Reward);
