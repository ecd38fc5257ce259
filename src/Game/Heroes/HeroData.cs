/*
 * Joins a hero's fixed settings with the state that is saved for him. The unlock flags read and
 * write the `saved` record directly, so a change to them needs no copying before a save; the texts
 * are worked out from the settings on each read. The constructor makes the record, then the
 * talents, then one entry for each mask set, so MasksManager must know its sets before a hero is
 * made.
 */
namespace Trovanites.Game;

/// The lasting record of one hero. It outlives battles and prestiges.
public sealed partial class HeroData
{
    public HeroSettings HeroSettings { get; }
    public HeroStatus HeroStatus { get; set; }
    public bool IsUnlocked { get => saved.isUnlocked; private set => saved.isUnlocked = value; }
    /// Unlocked and not yet looked at.
    public bool IsNew { get => saved.isNew; private set => saved.isNew = value; }

    public HeroData(HeroSettings heroSettings)
    {
        HeroSettings = heroSettings;
        // Three zeros are three empty rune slots. The -1 is set by hand because the default 0
        // would be a valid position in a list of skins.
        saved = new() { heroId = heroSettings.HeroId, maskId = -1, runeIds = new long[3], skinIndex = -1, maskSkinIndex = -1 };
        BuildTalents();
        foreach (var set in MasksManager.Instance.MaskSetSettings) maskSetDictionary[set.MaskSetBonusType] = new(set);
    }

    public string Name => HeroSettings.Name;
    public HeroRoleType Role => HeroSettings.HeroRoleType;
    public string TalentAtlasAddress => "talents/" + HeroSettings.Key;
    public string Dialogue => HeroSettings.Dialogue;
    public string Description => HeroSettings.Desc;
    public string UltimateName => HeroSettings.UltimateName;
    public string OrbSkillName => HeroSettings.OrbSkillName;
    public IReadOnlyList<ShapeType> runeSlotShapes => HeroSettings.RuneSlotShapes;

    public string UltimateDesc => Fill(HeroSettings.UltimateDescFormat, HeroSettings.UltimateValueStrings);

    /// `index` is the length of the chain less one.
    public string GetOrbSkillDescriptionByIndex(int index)
    {
        // A chain of five gives index 4 and the fifth text. Indexes 0 and 1 both end at the first
        // text.
        string format = index switch
        {
            4 => HeroSettings.OrbSkill5DescFormat,
            3 => HeroSettings.OrbSkill4DescFormat,
            2 => HeroSettings.OrbSkill3DescFormat,
            _ => HeroSettings.OrbSkill1DescFormat,
        };
        // An index beyond the list of values gives an empty array, and Fill then leaves the text
        // as it is.
        return Fill(format, HeroSettings.OrbSkillValueStrings.ElementAtOrDefault(index) ?? []);
    }

    public string LegendaryMaskSkillDescription(int id) => HeroSettings.GetLegendarySkillDescriptionByLegendaryId(id);

    /// <summary>
    /// With no values string.Format is skipped, so braces in the text stay; with some, a
    /// placeholder beyond the last value throws.
    /// </summary>
    static string Fill(string format, string[] values) => values.Length == 0 ? format : string.Format(format, values);

    /// The first four are introduced by their own lesson and so never count as new.
    public void Unlock()
    {
        // Without this a second call would mark a hero as new again after he has been looked at.
        if (IsUnlocked) return;
        IsUnlocked = true;
        IsNew = HeroSettings.HeroId is not (1 or 2 or 3 or 4);
    }

    public void ResetIsNew() => IsNew = false;
}
