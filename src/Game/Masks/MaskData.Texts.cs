namespace Trovanites.Game;

/// What screens say of a mask.
partial class MaskData
{
    public const int BONUS_LINES = 5, UNIQUE_LINE = MaskBonus.UniqueLine, SKILL_LINE = 4;

    UIManager.MaskRaritySetting RarityLook => UIManager.GetMaskRaritySetting(Rarity)!;
    public HeroData? Hero => HeroesManager.Instance.GetHeroDataByHeroId(HeroId);
    public bool IsWorn => Hero?.EquippedMaskId == MaskId;

    public string RarityText => Language.Get(RarityLook.textKey, "game").WrapWithColorTag(RarityLook.color);
    public Sprite? ElementSprite => Art.Sprite("icons/element-" + Element.ToString().ToLowerInvariant());

    /// Three lines are rolled; from epic on there is the element's, and at last the legendary skill.
    public bool HasBonus(int line) => line switch
    {
        UNIQUE_LINE => Rarity >= RarityType.Epic,
        SKILL_LINE => IsLegendary,
        _ => line < rollableBonus.Length && line < RarityLook.randomStatAmount,
    };

    /// Below a title with its name, the element's bonus is described; elsewhere it is named.
    public string GetBonusText(int line, bool isTitled = false) => line switch
    {
        UNIQUE_LINE when isTitled => GetUniqueBonusStat().GetDescription(UIManager.uniqueBonusNumberColor, UIManager.uniqueBonusStatTextColor),
        UNIQUE_LINE => AmountOf(GetUniqueBonusStat()).WrapWithColorTag(UIManager.uniqueBonusNumberColor) + " "
            + WithinLine(StatModifier.GetNameFormat(uniqueBonus)).WrapWithColorTag(UIManager.uniqueBonusStatTextColor),
        SKILL_LINE => UIManager.ParseGeneralTextFormatting(Hero?.LegendaryMaskSkillDescription(LegendarySkillId) ?? "", UIManager.legendBonusNumberColor),
        _ => GetRollableBonusStats()[line].GetDescription(UIManager.bonusNumberColor, UIManager.bonusStatTextColor),
    };

    /// Names of stats begin like titles.
    static string WithinLine(string name) => char.ToLowerInvariant(name[0]) + name[1..];
    static string AmountOf(StatModifier bonus) => $"+{bonus.Amount * 100:0.0}%";

    /// One, two, four or five.
    public string[] GetBonusLines() => [.. Enumerable.Range(0, BONUS_LINES).Where(HasBonus).Select(line => GetBonusText(line))];
}
