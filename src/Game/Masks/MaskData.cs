namespace Trovanites.Game;

/// One mask of one hero. `MasksManager` owns it; screens and heroes only look.
public sealed partial class MaskData
{
    public const int MAX_ENHANCEMENT = MASK_MAX_LEVEL;

    MasksServerSaveData.Mask saved = new();

    public long MaskId { get; }
    public int HeroId => saved.heroId;
    /// Within the hero's mask looks.
    public int SkinIndex => saved.skin;
    public int ItemLevel => saved.iLevel;
    public Element Element => saved.element;
    public RarityType Rarity => saved.rarity;
    public int EnhancementLevel => saved.enhance;
    /// Makes the next reroll dearer.
    public int RerollCount => saved.reroll;
    /// Not looked at yet.
    public bool IsNew { get; set; }
    /// Owned, but not shown yet.
    public bool IsHidden { get; set; }
    /// On enhancing it; a part comes back when it is disenchanted.
    public long DustSpent => saved.dust;
    /// The hero's number times 100, and 1 to 3. 0 for none.
    public int LegendarySkillId => saved.legendaryId;

    public StatModifier.Type[] rollableBonus => saved.rollable;
    public StatModifier.Type uniqueBonus => saved.unique;
    /// Colours that the wearer's runes should have.
    public ColorType[] runeBonuses => saved.runeBonuses;
    public float runeMultiplier { get; private set; } = 1;

    public event Action? OnMaskEnhance;
    /// Around a change of the bonuses: the wearer puts the old ones off, then the new ones on.
    public event Action? OnPreMaskReroll, OnMaskReroll;

    public MaskData(long maskId, MasksServerSaveData.Mask record)
    {
        MaskId = maskId;
        LoadSaveData(record);
        if (HeroesManager.Living?.GetHeroDataByHeroId(HeroId) is { } hero) CalculateRuneBonus(hero.EquippedRuneIds);
    }

    public MaskData(MaskReturnData record) : this(record.id, record) { }

    public MasksServerSaveData.Mask GetSaveData() => saved;

    public MaskReturnData ConvertToMaskReturnData()
    {
        var record = WireJson.ToNode(saved).To<MaskReturnData>()!;
        record.id = MaskId;
        return record;
    }

    /// The hero may wear it already, so other bonuses than before come in like a reroll.
    public void LoadSaveData(MasksServerSaveData.Mask record)
    {
        bool isRerolled = rollableBonusStats != null && !(rollableBonus.AsSpan().SequenceEqual(record.rollable) && uniqueBonus == record.unique);
        if (isRerolled) OnPreMaskReroll.Raise();
        saved = record;
        if (baseStat != null) RecalculateUpgradableStats();
        if (!isRerolled) return;
        (rollableBonusStats, uniqueBonusStat) = (null, null);
        OnMaskReroll.Raise();
    }

    /// One level. Price and limit are the manager's.
    public void Enhance(long cost)
    {
        saved.enhance++;
        saved.dust += cost;
        RecalculateUpgradableStats();
        OnMaskEnhance.Raise();
    }

    /// Another bonus in place of a rolled one; index 3 is the unique one.
    public void RerollStat(int bonusIndex, StatModifier.Type newType)
    {
        OnPreMaskReroll.Raise();
        if (bonusIndex < 3) (saved.rollable[bonusIndex], rollableBonusStats) = (newType, null);
        else (saved.unique, uniqueBonusStat) = (newType, null);
        saved.reroll++;
        OnMaskReroll.Raise();
    }
}
