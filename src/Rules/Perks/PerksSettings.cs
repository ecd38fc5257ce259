/*
 * Finds a perk by its index and prices it with or without the Empress; an unknown index throws.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record PerksSettings(ImmutableArray<PerkSettings> Perks, EmpressSettings Empress)
{
    /// In gems.
    public long CostOf(int index, bool hasEmpress) => Perks.First(p => p.Index == index).CostWith(hasEmpress);
}
