using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// The gems that each tier takes.
public sealed record GemPotEventData([Range(1, 99999)] ImmutableArray<long> Tier)
{
    public static long PayoutOf(long gem) => 2 * gem;
}
