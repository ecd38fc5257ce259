/*
 * Describes one fairy gift and builds the keys of its texts from a stem.
 */
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

public sealed record FairyBonusData(FairyBonus Bonus, [Range(1, 10000)] int Weight = 1, string ShortKey = "", bool CanAppearConsecutively = false)
{
    public const string Sheet = "fairy";

    /// <summary>
    /// Small and large gifts share texts and ignore ShortKey: Player_GoldSmall and Player_GoldLarge
    /// both give FAIRY_GOLD_ADTITLE.
    /// </summary>
    string Stem => Bonus switch
    {
        FairyBonus.Player_GoldSmall or FairyBonus.Player_GoldLarge => "GOLD",
        FairyBonus.Player_GemSmall or FairyBonus.Player_GemLarge => "GEM",
        _ => ShortKey,
    };

    public string InfoTextFormat => RulesHost.Text($"FAIRY_{Stem}_TEXT", "tooltips");
    public string AdTitle => RulesHost.Text($"FAIRY_{Stem}_ADTITLE", Sheet);
    public string AdDescriptionFormat => RulesHost.Text($"FAIRY_{Stem}_ADDESC", Sheet);
}
