/*
 * Turns a hero into his saved record and back. Many properties write straight into `saved`, so
 * GetSaveData only has to refill the talents and mask sets. LoadSaveData mends gaps in the record,
 * makes it the current one, then rebuilds talents, the max chain, mask sets and, for old versions,
 * the unlock. That order matters, since the later steps read what the earlier ones set.
 */
namespace Trovanites.Game;

partial class HeroData
{
    /// Builds up to these wrote no cosmetic masks, and no unlocked heroes.
    const int VERSION_WITHOUT_COSMETIC_MASKS = 263, VERSION_WITHOUT_UNLOCKS = 217;

    /// Talents and sets of masks are filled in when it is saved.
    HeroesLocalSaveData.HeroData saved;

    public HeroesLocalSaveData.HeroData GetSaveData()
    {
        saved.passiveSkills = [.. AllPassiveSkillData.Select(static t => t.GetSaveData())];
        // Sets without a collection are left out. A set numbered 7 holding 0, 2 and 3 becomes "7"
        // with "0,2,3".
        saved.maskSetBonusShort = maskSetDictionary.Where(static s => s.Value.collection.Count > 0).ToDictionary(static s => Number(s.Key), static s => string.Join(',', s.Value.collection));
        saved.maskSetNotification = SetsWhere(static s => s.HasNotification);
        saved.maskSetIsNew = SetsWhere(static s => s.IsNew);
        return saved;
    }

    /// <summary>
    /// Saves hold the enum's number, so renumbering the sets would make old saves point at others.
    /// </summary>
    static string Number(GlobalDef.MaskSetBonus set) => ((int)set).ToString();
    int[] SetsWhere(Func<MaskSetBonus, bool> holds) => [.. maskSetDictionary.Where(s => holds(s.Value)).Select(static s => (int)s.Key)];

    public void LoadSaveData(HeroesLocalSaveData.HeroData saveData, int versionNumber)
    {
        // Must come before `saved` is replaced, because EquippedMaskId still reads the old record
        // here.
        if (saveData.maskId <= 0) saveData.maskId = EquippedMaskId;
        // Makes exactly three slots: a lone 5 becomes 5, 0, 0, and a fourth rune is dropped.
        saveData.runeIds = [.. saveData.runeIds.Concat(new long[3]).Take(3)];
        if (versionNumber <= VERSION_WITHOUT_COSMETIC_MASKS) saveData.maskSkinIndex = -1;
        saved = saveData;
        LoadTalents(saveData.passiveSkills);
        // A call gives one level at most, so it is tried once per entry; those without points
        // enough do nothing. It needs the spent points that LoadTalents has just summed.
        foreach (var _ in HeroSettings.MaxChainPassiveSkillSettings.SpentSkillPointsProgress) UpgradeMaxChainPassiveSkill();
        LoadMaskSets(saveData);
        if (versionNumber <= VERSION_WITHOUT_UNLOCKS && !IsUnlocked) UnlockByStage();
    }

    void LoadTalents(HeroesLocalSaveData.HeroData.PassiveSkillData[] talents)
    {
        SpentPassiveSkillPoints = 0;
        foreach (var talent in talents)
        {
            // A talent that the hero no longer has is skipped, and its levels don't count as
            // spent.
            if (!_passiveSkillById.TryGetValue(talent.id, out var own)) continue;
            own.LoadSaveData(talent);
            SpentPassiveSkillPoints += own.Level;
        }
        // A second pass, since the locks depend on the sum of all levels, which is complete only
        // now.
        for (int i = 0; i < talents.Length; i++)
        {
            CheckNextPassiveSkill(talents[i].id, false);
            if (i < 2 && _passiveSkillById.TryGetValue(talents[i].id, out var first)) first.IsConnected = true;
        }
    }

    void LoadMaskSets(HeroesLocalSaveData.HeroData saveData)
    {
        // A key that is no number is looked up as -1; a set that isn't found is passed over.
        foreach (var (key, text) in saveData.maskSetBonusShort ?? [])
            SetOf(int.TryParse(key, out int set) ? set : -1)?.LoadData(ReadNumbers(text));
        // Null leaves the flag as it was, while an empty list turns it off.
        if (saveData.maskSetNotification is { } notified)
        {
            HasMaskSetNotification = notified.Length > 0;
            foreach (int set in notified) SetOf(set)?.ToggleNotification(true);
        }
        foreach (int set in saveData.maskSetIsNew ?? []) SetOf(set)?.ToggleIsNew(true);
    }

    MaskSetBonus? SetOf(int set) => maskSetDictionary.GetValueOrDefault((GlobalDef.MaskSetBonus)set);

    static List<int> ReadNumbers(string text)
    {
        var numbers = new List<int>();
        // "1,x,3" gives 1 and 3 and one warning, so a bad part doesn't lose the rest.
        foreach (string part in text.Split(','))
            if (int.TryParse(part, out int number)) numbers.Add(number);
            else Log.Warning($"'{part}' in a saved mask set is no number");
        return numbers;
    }

    /// Old saves only tell how far the player has come.
    void UnlockByStage()
    {
        if (HeroSettings.HeroId == HeroSettings.Dog || PlayerManager.Instance.MaxStage < HeroSettings.UnlockStage) return;
        IsUnlocked = true;
        var masks = MasksManager.Instance;
        // The default mask if owned, else the first of the hero's. With neither he is unlocked all
        // the same and a warning is logged. The id is set directly, so OnMaskEquipped isn't
        // raised.
        if (masks.HasMaskData(HeroSettings.DefaultMaskId)) EquippedMaskId = HeroSettings.DefaultMaskId;
        else if (masks.GetFilteredMaskDataList(HeroSettings.HeroId) is [var first, ..]) EquippedMaskId = first.MaskId;
        else Log.Warning("TROVANITE DOES NOT HAVE ANY MASKS");
    }
}
