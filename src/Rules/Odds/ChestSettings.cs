using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `Dust`: least and most. `Promise`: one of the masks is surely so rare, or rarer. `RuneBonus`: the stat that adds runes.
public sealed record ChestSettings(
    [Range(0, 3)] int Index, [Range(0, 9999)] long Cost, [Range(0, 99)] int Masks, [Range(0, 99)] int Runes, [Range(0, 9999)] ImmutableArray<int> Dust,
    [Range(0, 999)] int Points, [Range(0, 999)] int EventCurrency, StarOdds RuneStars, StatModifier.Type RuneBonus, RarityType? Promise = null)
{
    public bool IsFree => Index == ChestsSettings.Free;
    public int RuneCount(IStatTotals stats) => Runes + (int)Math.Round(stats.GetStatAmount(RuneBonus));
}
