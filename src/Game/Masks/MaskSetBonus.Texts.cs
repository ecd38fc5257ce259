/*
 * Turns a set's number and settings into translated texts and sprites for the screens. Nearly
 * everything falls into three cases, tested in the same order: a set of one look (`IsOfLook`), of
 * one element (`OfElement`), or of all looks. The hero is passed in with each call, because the
 * set itself doesn't know whose it is.
 */
namespace Trovanites.Game;

/// What screens say and show of a set.
partial class MaskSetBonus
{
    static string Text(string key) => Language.Get(key, "mask");
    /// <summary>
    /// Fire gives "SET_INFO_FIRE", and titles add "_CAPS". Ask for it only when `OfElement` isn't
    /// null; otherwise the key ends after "SET_INFO_".
    /// </summary>
    string ElementKey => "SET_INFO_" + OfElement.ToString()!.ToUpperInvariant();
    /// <summary>
    /// Looks count from 1 in the set's number but from 0 among the skins, so number 3 names look 2.
    /// </summary>
    string MaskName(HeroSettings hero, bool caps) => hero.GetMaskName(Number - 1, caps, maskSetSettings.IsLegend);

    public string Desc => Text(maskSetSettings.StringTableKey);

    public string GetDescription(HeroSettings hero, Color highlight)
    {
        // The translated text must fit the case: name, amount and own amount are {0}, {1} and {2},
        // but without an own amount {0} is the amount. A placeholder beyond the array makes
        // `string.Format` throw.
        object[] amounts = maskSetSettings.SelfStatAmount != 0
            ? [hero.NameNonCaps, Percent(maskSetSettings.StatAmount), Percent(maskSetSettings.SelfStatAmount)] : [Percent(maskSetSettings.StatAmount)];
        return UIManager.ParseGeneralTextFormatting(string.Format(Desc, amounts), highlight);
    }

    /// Its numbers shine once they are paid.
    public void Describe(Text text, HeroSettings hero) =>
        (text.Value, text.Color) = HasBuff ? (GetDescription(hero, Palette.Gold), Color.White) : (GetDescription(hero, Palette.Soft), Palette.Soft);

    /// <summary>
    /// 0.125 becomes 12.5. Rounding also drops the float's noise, so 0.15f reads 15.
    /// </summary>
    static double Percent(float amount) => Math.Round(amount * 100d, 1);

    public string GetSetTypeWithNameString(HeroSettings hero) =>
        IsOfLook ? $"{MaskName(hero, true)} {Text("SET_BONUS_2")}" : OfElement != null ? $"{Text(ElementKey + "_CAPS")} {Text("SET_BONUS_3")}" : Text("SET_BONUS_1");

    public string GetSetTypeCompleteWithNameString(HeroSettings hero) =>
        IsOfLook ? $"{MaskName(hero, true)} {Text("SET_COMPLETED_ASPECT")}" : OfElement != null ? $"{Text(ElementKey + "_CAPS")} {Text("SET_COMPLETED_ELEMENT")}" : Text("SET_COMPLETED_BASIC");

    /// What completes it.
    public string GetUnlockBonusString(HeroSettings hero) =>
        IsOfLook ? string.Format(Text("SET_COMPLETE_INFO_ASPECT"), MaskName(hero, false))
        : OfElement != null ? string.Format(Text("SET_COMPLETE_INFO_ELEMENT"), hero.NameNonCaps, Text(ElementKey))
        : string.Format(Text("SET_COMPLETE_INFO_BASIC"), hero.NameNonCaps);

    public Sprite? GetIcon(HeroSettings hero) =>
        IsOfLook ? LookSprite(hero, Number - 1) : Art.Sprite(OfElement is { } element ? "icons/element-" + element.ToString().ToLowerInvariant() : "icons/mask-sets");

    /// Of what the set collects.
    public Sprite? GetEntrySprite(HeroSettings hero, int entry) =>
        IsOfLook ? Art.Sprite("icons/element-" + ((Element)entry).ToString().ToLowerInvariant()) : LookSprite(hero, entry);

    /// <summary>
    /// `look` counts from 0 and must lie within the chosen skin list, legendary or ordinary.
    /// </summary>
    Sprite? LookSprite(HeroSettings hero, int look) => hero.MaskSprite((maskSetSettings.IsLegend ? HeroSettings.HeroLegendMaskSkins : HeroSettings.HeroMaskSkins)[look]);
}
