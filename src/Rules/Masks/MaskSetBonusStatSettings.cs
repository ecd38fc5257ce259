/*
 * Describes what a set of masks grants and finds its text.
 */
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

/// `StatAmount` serves the whole team, `SelfStatAmount` the set's hero alone.
public sealed record MaskSetBonusStatSettings(
    MaskSetBonus MaskSetBonusType, StatModifier.Type StatType, [Range(0, 10)] float StatAmount, [Range(1, 5)] int CollectionAmount, [Range(0, 10)] float SelfStatAmount = 0)
{
    /// <summary>
    /// Leans on the order of MaskSetBonus: whatever stands at or after AllMaskLegend is legendary.
    /// </summary>
    public bool IsLegend => MaskSetBonusType >= MaskSetBonus.AllMaskLegend;
    /// <summary>
    /// The key holds the enum's number, so renumbering MaskSetBonus changes which text is found.
    /// </summary>
    public string StringTableKey => $"SET_{(IsLegend ? "LEGEND" : "EPIC")}_{(int)MaskSetBonusType}";
    public string Desc => RulesHost.Text(StringTableKey, "mask");
}
