using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// How many stars a drawn rune has: entry i of `Chances` is for the player's mastery rank + `Above` + i.
public sealed record StarOdds([Range(0, 9)] int Above, [Range(0, 100)] ImmutableArray<float> Chances)
{
    public int Lowest(int masteryRank) => masteryRank + Above;
    public int Highest(int masteryRank) => Lowest(masteryRank) + Chances.Length - 1;
    public int Draw(Random random, int masteryRank) => Lowest(masteryRank) + Rules.Chances.Draw(random, Chances.AsSpan());
}
