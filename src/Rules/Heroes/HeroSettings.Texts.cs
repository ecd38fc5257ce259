/*
 * Looks up the texts of one hero by joining StringTableKey and a suffix into a key, which the
 * private Text method hands to RulesHost.Text with a sheet name. Names of masks and skins come
 * from other sheets, and seasons are found by index in CostumeSeasons and MaskSeasons. Nothing is
 * kept here, so each read asks the host again.
 */
namespace Trovanites.Rules;

public sealed partial record HeroSettings
{
    public string Name => Text("NAME");
    public string NameNonCaps => Text("NAME_NONCAPS");
    public string Dialogue => Text("DIALOGUE");
    public string Desc => Text("DESC");
    public string UltimateName => Text("ULTI_NAME");
    public string UltimateDescFormat => Text("ULTI_DESC");
    public string OrbSkillName => Text("ORB_NAME");
    /// <summary>
    /// The key carries no hero prefix, so heroes share this text.
    /// </summary>
    public string OrbSkill1DescFormat => RulesHost.Text("ORB_DEFAULT", "hero");
    public string OrbSkill3DescFormat => Text("ORB3_DESC");
    public string OrbSkill4DescFormat => Text("ORB4_DESC");
    public string OrbSkill5DescFormat => Text("ORB5_DESC");
    public string GetBirthday() => Text("BIRTHDAY");
    public string GetBackstory() => Text("BACKSTORY");
    public int GetUnlockDialogCount() => UnlockDialogKeys.Length;
    /// <summary>
    /// The index is a place in UnlockDialogKeys, not the key itself, and must lie below
    /// GetUnlockDialogCount.
    /// </summary>
    public string GetUnlockDialog(int dialogIndex) => Text($"UNLOCK{UnlockDialogKeys[dialogIndex]}_DIALOGUE");

    public string GetTalentName(int id) => Text($"TALENT{id}_NAME");
    public string GetTalentDesc(int id) => Text($"TALENT{id}_DESC");

    /// <summary>
    /// Keys count masks from 1: index 0 as a legend in capitals asks for MASK1_NAME_LEGEND_CAPS.
    /// </summary>
    public string GetMaskName(int skinIndex, bool caps, bool isLegend) =>
        Text($"MASK{skinIndex + 1}_NAME{(isLegend ? "_LEGEND" : "")}{(caps ? "_CAPS" : "")}", "mask");

    public string GetCostumeSkinName(int costumeIndex) => Text($"SKIN_NAME_{costumeIndex}", "skin");
    public string GetCosmeticMaskSkinName(int maskSkinIndex) => Text($"MASK_SKIN_NAME_{maskSkinIndex}", "skin");
    public string GetSkinSetName(int maskSkinIndex, int costumeIndex) => Text($"SET_SKIN_{costumeIndex}_MASKSKIN_{maskSkinIndex}_NAME", "skin");

    public string? GetCostumeSkinSeason(int costumeIndex) => Season(CostumeSeasons.FirstOrDefault(s => s.Index == costumeIndex));
    public string? GetCosmeticMaskSkinSeason(int maskSkinIndex) => Season(MaskSeasons.FirstOrDefault(s => s.Index == maskSkinIndex));
    public string GetCosmeticMaskSkinAnalyticName(int maskSkinIndex) => MaskSeasons.FirstOrDefault(s => s.Index == maskSkinIndex)?.AnalyticName ?? "";

    /// <summary>
    /// A birthday skin names no costume itself, so its index comes from the season entry; First
    /// throws if the hero has none.
    /// </summary>
    public int? CostumeOf(ItemData.Skin skin) => skin.IsBirthday ? CostumeSeasons.First(static s => s.AnalyticName == GlobalDef.HERO_BIRTHDAY_ANALYTICS).Index : skin.CostumeIndex;

    /// <summary>
    /// A mask index takes precedence over a costume, and a skin without an entry counts as None.
    /// </summary>
    public SeasonalEvent SeasonOf(ItemData.Skin skin) =>
        (skin.MaskIndex is { } mask ? MaskSeasons.FirstOrDefault(s => s.Index == mask) : CostumeSeasons.FirstOrDefault(s => s.Index == CostumeOf(skin)))?.Season ?? SeasonalEvent.None;

    static string? Season(SkinSeasonText? season) => season == null ? null : RulesHost.Text(season.StringTableKey, "skin");
    string Text(string suffix, string sheet = "hero") => RulesHost.Text($"{StringTableKey}_{suffix}", sheet);
}
