using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record PerksSettings(ImmutableArray<PerkSettings> Perks, EmpressSettings Empress)
{
    /// In gems; the Empress makes the kill perk cheaper.
    public long CostOf(int index, bool hasEmpress)
    {
        var perk = Perks.First(p => p.Index == index);
        return perk.Cost - (hasEmpress ? (long)perk.Fields.Get("empressCostReduction") : 0);
    }
}
