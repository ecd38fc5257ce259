/*
 * Keeps the hero's stats in step with the mask he wears. Equipping takes the old mask's stats and
 * handlers off, then puts the new one's on; a reroll does the same for the bonus stats alone.
 * Whatever ApplyMaskStats adds, RemoveMaskStats has to take away again, so the two must change
 * together. Set bonuses run beside this: the main part goes to HeroesManager, and the hero's own
 * part is held in maskSetSelfStats.
 */
namespace Trovanites.Game;

/// What the worn mask and full mask sets give the hero.
partial class Hero
{
    readonly Dictionary<StatModifier.Type, StatModifier> maskSetSelfStats = [];

    /// The mask he wears.
    public MaskData? maskData { get; set; }

    void HeroData_MaskEquipped(long oldMaskId, long newMaskId)
    {
        // The old mask is taken from maskData, not from the id, and has to go while the field
        // still points to it.
        if (maskData != null)
        {
            LeaveMask();
            RemoveMaskStats();
        }
        maskData = MasksManager.Instance.GetMaskDataByMaskId(newMaskId);
        if (maskData == null) return;
        maskData.OnPreMaskReroll += MaskData_PreMaskReroll;
        maskData.OnMaskReroll += MaskData_MaskReroll;
        // The base stat depends on the runes, so they are counted before ApplyMaskStats reads it.
        maskData.CalculateRuneBonus(Data.EquippedRuneIds);
        ApplyMaskStats();
        Data.SetMaskSkin(this, HeroData.KeepCosmeticMask);
        Dress();
        OnEquipMask.Raise();
    }

    /// <summary>
    /// The reroll handlers work on maskData and not on the sender. A mask left subscribed would
    /// change the bonuses of its successor when rerolled.
    /// </summary>
    void LeaveMask()
    {
        maskData?.OnPreMaskReroll -= MaskData_PreMaskReroll;
        maskData?.OnMaskReroll -= MaskData_MaskReroll;
    }

    public void ApplyMaskStats()
    {
        if (maskData == null) return;
        ApplyBonusStats();
        ToggleLegendarySkill(true);
        ApplyStat(maskData.GetBaseStat());
        foreach (var stat in maskData.GetElementStats()) ApplyStat(stat);
        if (maskData.GetGlobalElementStat() is { } global) GlobalStatManager.Instance.ApplyStat(global);
        // The whole team is recalculated, because a hero's multiplier can depend on the masks of
        // the others.
        HeroesManager.Living?.RecalculateAllHeroesStats();
    }

    public void RemoveMaskStats()
    {
        if (maskData == null) return;
        RemoveBonusStats();
        ToggleLegendarySkill(false);
        RemoveStat(maskData.GetBaseStat());
        foreach (var stat in maskData.GetElementStats()) RemoveStat(stat);
        if (maskData.GetGlobalElementStat() is { } global) GlobalStatManager.Instance.RemoveStat(global);
    }

    void ApplyBonusStats()
    {
        foreach (var stat in maskData!.GetRollableBonusStats()) ApplyStat(stat);
        ApplyStat(maskData.GetUniqueBonusStat());
    }

    void RemoveBonusStats()
    {
        foreach (var stat in maskData!.GetRollableBonusStats()) RemoveStat(stat);
        RemoveStat(maskData.GetUniqueBonusStat());
    }

    void ToggleLegendarySkill(bool on)
    {
        // Id 0 means the mask has no legendary skill. An id that isn't among this hero's skills
        // finds null and does nothing.
        if (maskData!.LegendarySkillId != 0) GetLegendMaskSkillById(maskData.LegendarySkillId)?.ToggleEquip(on);
    }

    public LegendaryMaskHeroSkill? GetLegendMaskSkillById(int id) => Array.Find(legendMaskSkills, s => s.ID == id);

    /// <summary>
    /// Runs while the mask still has its old rolls; afterwards they could no longer be found for
    /// removal.
    /// </summary>
    void MaskData_PreMaskReroll() => RemoveBonusStats();

    void MaskData_MaskReroll()
    {
        ApplyBonusStats();
        HeroesManager.Living?.RecalculateAllHeroesStats();
    }

    /// After a change of the mask's level or of what masks are worth.
    public void RecalculateMaskStats()
    {
        if (maskData == null) return;
        RemoveStat(maskData.GetBaseStat());
        maskData.RecalculateUpgradableStats();
        ApplyStat(maskData.GetBaseStat());
    }

    /// The mask counts the colours of the runes.
    void ApplyMaskRuneBonusStat()
    {
        if (maskData == null) return;
        RemoveStat(maskData.GetBaseStat());
        maskData.CalculateRuneBonus(Data.EquippedRuneIds);
        ApplyStat(maskData.GetBaseStat());
    }

    /// A full set serves the team, and some its hero once more.
    public void AddMaskSetStats(StatModifier mainStat, StatModifier? selfStat)
    {
        HeroesManager.Living?.AddTeamMaskSetStats(mainStat);
        if (selfStat == null) return;
        // The first one of a type is stored as a ratio: main 1.5 and self 0.3 give (0.3 + 1.5) /
        // 1.5 = 1.2, and 1.5 * 1.2 is 1.8, the sum of both. A later one changes the held modifier
        // in place.
        if (maskSetSelfStats.TryGetValue(selfStat.ModifierType, out var known)) known.UpdateAmount(known.Amount * selfStat.Amount);
        else ApplyStat(maskSetSelfStats[selfStat.ModifierType] = new(selfStat.ModifierType, (selfStat.Amount + mainStat.Amount) / mainStat.Amount));
    }

    public void InitMaskSetStats()
    {
        foreach (var set in Data.maskSetDictionary.Values) if (set.HasBuff) AddMaskSetStats(set.mainStat, set.selfStat);
    }

    /// <summary>
    /// Takes off only the hero's own part. Without the Clear, the next set would update a modifier
    /// that is no longer applied.
    /// </summary>
    public void RemoveMaskSetStats()
    {
        foreach (var stat in maskSetSelfStats.Values) RemoveStat(stat);
        maskSetSelfStats.Clear();
    }
}
