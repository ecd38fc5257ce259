namespace Trovanites.Game;

/// One mask of one hero.
public partial class MaskData(long maskId, int heroId)
{
    readonly StatModifier baseStat = new(StatModifier.Type.AttackDamageAndMaxHealthIncrease, 0);

    public long MaskId { get; } = maskId;
    public int HeroId { get; } = heroId;
    public int SkinIndex { get; private set; }
    public int ItemLevel { get; private set; } = 1;
    public Element Element { get; private set; }
    public RarityType Rarity { get; private set; }
    public int LegendarySkillId { get; private set; }
    public bool IsHidden { get; set; }

    public event Action? OnPreMaskReroll, OnMaskReroll;

    public string SkinName => (Rarity == RarityType.Legendary ? HeroSettings.HeroLegendMaskSkins : HeroSettings.HeroMaskSkins)[SkinIndex];
    public Sprite? SmallUiIconSprite => Content.Hero(HeroId).MaskSprite(SkinName);

    public StatModifier[] GetRollableBonusStats() => [];
    public StatModifier? GetUniqueBonusStat() => null;
    public StatModifier GetBaseStat() => baseStat;
    public StatModifier[] GetElementStats() => [];
    public StatModifier? GetGlobalElementStat() => null;
    public void CalculateRuneBonus(long[] runeIds) { }
    public void RecalculateUpgradableStats() { }

    /// Another bonus in place of a rolled one.
    public void RerollStat()
    {
        OnPreMaskReroll.Raise();
        OnMaskReroll.Raise();
    }
}
