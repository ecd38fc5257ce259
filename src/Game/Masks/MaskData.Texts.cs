namespace Trovanites.Game;

/// What screens say of a mask.
partial class MaskData
{
    UIManager.MaskRaritySetting RarityLook => UIManager.GetMaskRaritySetting(Rarity)!;

    public string RarityText => Language.Get(RarityLook.textKey, "game").WrapWithColorTag(RarityLook.color);
    public Sprite? ElementSprite => Art.Sprite("icons/element-" + Element.ToString().ToLowerInvariant());

    /// The rolled bonuses; from epic on the element's; and the legendary skill. One, two, four or five.
    public string[] GetBonusLines()
    {
        List<string> lines = [.. GetRollableBonusStats().Take(RarityLook.randomStatAmount).Select(static b => b.GetDescription(UIManager.bonusNumberColor, UIManager.bonusStatTextColor))];
        if (Rarity >= RarityType.Epic)
        {
            var unique = GetUniqueBonusStat();
            string amount = FormattableString.Invariant($"{unique.Amount * 100:0.0}").WrapWithColorTag(UIManager.uniqueBonusNumberColor);
            lines.Add($"+{amount}% {unique.GetName(UIManager.uniqueBonusStatTextColor)}");
        }
        if (IsLegendary) lines.Add(UIManager.ParseGeneralTextFormatting(HeroesManager.Instance.GetHeroDataByHeroId(HeroId)!.LegendaryMaskSkillDescription(LegendarySkillId), UIManager.legendBonusNumberColor));
        return [.. lines];
    }
}
