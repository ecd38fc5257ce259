using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `MaskPrices` by rarity, `RuneLevels` in percent from level 1 on. A rune costs twice as much with each level.
public sealed record DailyDealSettings(
    [Range(1, 999)] long FreeGems, [Range(1, 999)] long FreeDust, [Range(1, 99999)] ImmutableArray<int> MaskPrices, [Range(0, 100)] ImmutableArray<float> RuneLevels,
    [Range(1, 9999)] int RunePrice, ImmutableArray<DailyDealSettings.PetOffer> Pets, [Range(1, 9999)] int PetLevelPrice, [Range(1, 24)] int PeriodHours)
{
    public sealed record PetOffer([Range(1, 100)] int Levels, [Range(0, 100)] float Chance);

    /// When the deals of that moment give way to new ones: the same for everybody.
    public DateTime EndOf(DateTime moment)
    {
        long period = TimeSpan.FromHours(PeriodHours).Ticks;
        return new((moment.Ticks / period + 1) * period, moment.Kind);
    }
}
