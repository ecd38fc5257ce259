namespace Trovanites.Game;

/// One mask of one hero. `MasksManager` owns it; screens and heroes only look.
public sealed partial class MaskData
{
    public const int MAX_ENHANCEMENT = MASK_MAX_LEVEL;

    public long MaskId { get; }
    public int HeroId { get; private set; }
    /// Within the hero's mask looks.
    public int SkinIndex { get; private set; }
    public int ItemLevel { get; private set; }
    public Element Element { get; private set; }
    public RarityType Rarity { get; private set; }
    public int EnhancementLevel { get; private set; }
    /// Makes the next reroll dearer.
    public int RerollCount { get; private set; }
    /// Not looked at yet.
    public bool IsNew { get; set; }
    /// Owned, but not shown yet.
    public bool IsHidden { get; set; }
    /// On enhancing it; a part comes back when it is disenchanted.
    public long DustSpent { get; private set; }
    /// The hero's number times 100, and 1 to 3. 0 for none.
    public int LegendarySkillId { get; private set; }

    public StatModifier.Type[] rollableBonus { get; private set; } = [];
    public StatModifier.Type uniqueBonus { get; private set; }
    /// Colours that the wearer's runes should have.
    public ColorType[] runeBonuses { get; private set; } = [];
    public float runeMultiplier { get; private set; } = 1;

    public event Action? OnMaskEnhance;
    /// Around a change of the bonuses: the wearer puts the old ones off, then the new ones on.
    public event Action? OnPreMaskReroll, OnMaskReroll;

    public MaskData(long maskId, MasksServerSaveData.Mask record)
    {
        MaskId = maskId;
        LoadSaveData(record);
        if (HeroesManager.isInstanceReady && HeroesManager.Instance.GetHeroDataByHeroId(HeroId) is { } hero) CalculateRuneBonus(hero.EquippedRuneIds);
    }

    public MaskData(MaskReturnData record) : this(record.id, record) { }

    public MasksServerSaveData.Mask GetSaveData() => Fill(new MasksServerSaveData.Mask());
    public MaskReturnData ConvertToMaskReturnData() => Fill(new MaskReturnData { id = MaskId });

    T Fill<T>(T record) where T : MasksServerSaveData.Mask
    {
        (record.heroId, record.skin, record.element, record.rarity, record.iLevel) = (HeroId, SkinIndex, Element, Rarity, ItemLevel);
        (record.enhance, record.reroll, record.dust, record.legendaryId) = (EnhancementLevel, RerollCount, DustSpent, LegendarySkillId);
        (record.rollable, record.unique, record.runeBonuses) = ([.. rollableBonus], uniqueBonus, [.. runeBonuses]);
        return record;
    }

    /// The hero may wear it already, so other bonuses than before come in like a reroll.
    public void LoadSaveData(MasksServerSaveData.Mask record)
    {
        bool isRerolled = rollableBonusStats != null && !(rollableBonus.AsSpan().SequenceEqual(record.rollable) && uniqueBonus == record.unique);
        if (isRerolled) OnPreMaskReroll.Raise();
        (HeroId, SkinIndex, Element, Rarity, ItemLevel) = (record.heroId, record.skin, record.element, record.rarity, record.iLevel);
        (EnhancementLevel, RerollCount, DustSpent, LegendarySkillId) = (record.enhance, record.reroll, record.dust, record.legendaryId);
        (rollableBonus, uniqueBonus, runeBonuses) = ([.. record.rollable], record.unique, [.. record.runeBonuses]);
        if (baseStat != null) RecalculateUpgradableStats();
        if (!isRerolled) return;
        (rollableBonusStats, uniqueBonusStat) = (null, null);
        OnMaskReroll.Raise();
    }

    /// One level. Price and limit are the manager's.
    public void Enhance(long cost)
    {
        EnhancementLevel++;
        DustSpent += cost;
        RecalculateUpgradableStats();
        OnMaskEnhance.Raise();
    }

    /// Another bonus in place of a rolled one; index 3 is the unique one.
    public void RerollStat(int bonusIndex, StatModifier.Type newType)
    {
        OnPreMaskReroll.Raise();
        if (bonusIndex < 3) (rollableBonus[bonusIndex], rollableBonusStats) = (newType, null);
        else (uniqueBonus, uniqueBonusStat) = (newType, null);
        RerollCount++;
        OnMaskReroll.Raise();
    }
}
