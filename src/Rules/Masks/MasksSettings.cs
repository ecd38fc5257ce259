/*
 * Gathers the bonuses that masks can have, the set bonuses and the display colours. RollableFor
 * narrows the rollable stats to those that fit an element, and the two ColorOf methods pick a
 * colour by rarity or element.
 */
using System.Collections.Immutable;

namespace Trovanites.Rules;

public sealed record MasksSettings(
    ImmutableArray<MaskBonus> RollableBonuses,
    MaskBonus DefaultMaskRollableBonus,
    ImmutableArray<MaskBonus> UniqueBonuses,
    ImmutableArray<MaskSetBonusStatSettings> MaskSetSettings,
    MasksSettings.Rarities RarityColors,
    MasksSettings.Elements ElementColors)
{
    public sealed record Rarities(string Normal, string Rare, string Epic, string Legendary);
    public sealed record Elements(string Neutral, string Ice, string Electric, string Fire);

    /// A neutral mask has no element whose chance or damage could grow.
    public StatModifier.Type[] RollableFor(Element element) => [.. RollableBonuses.Select(static b => b.Stat).Where(stat =>
        element != Element.Neutral || stat is not (StatModifier.Type.ElementalChanceIncrease or StatModifier.Type.ElementalDamageMultiplier))];

    /// <summary>
    /// Legendary is the default arm, so a rarity added to the enum would take its colour until it
    /// gets an arm.
    /// </summary>
    public string ColorOf(RarityType rarity) => rarity switch
    {
        RarityType.Normal => RarityColors.Normal,
        RarityType.Rare => RarityColors.Rare,
        RarityType.Epic => RarityColors.Epic,
        _ => RarityColors.Legendary,
    };

    /// <summary>
    /// Fire is the default arm in the same way.
    /// </summary>
    public string ColorOf(Element element) => element switch
    {
        Element.Neutral => ElementColors.Neutral,
        Element.Ice => ElementColors.Ice,
        Element.Electric => ElementColors.Electric,
        _ => ElementColors.Fire,
    };
}
