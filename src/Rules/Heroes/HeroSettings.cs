/*
 * Holds the fixed data of one hero: costs, skills, skin lists and the keys of its texts, with the
 * permitted ranges as attributes. Talents are filled in afterwards by TalentsFile.AddTo, which
 * returns a copy. Key is worked out once at construction, so a copy made by a with expression that
 * changes StringTableKey keeps the old Key and Rig.
 */
using System.Collections.Immutable;
using System.ComponentModel.DataAnnotations;

namespace Trovanites.Rules;

public sealed partial record HeroSettings(
    [Range(0, 7)] int HeroId,
    [RegularExpression("[A-Z]+")] string StringTableKey,
    [Range(0, 9999)] int UnlockStage,
    HeroRoleType HeroRoleType,
    [Range(1, 999)] int UltimateCost,
    [Range(0.1, 60)] double BaseAttackCooldown,
    [RegularExpression("#[0-9A-F]{6}")] string OrbChainLinkColor,
    [Length(3, 3)] ImmutableArray<ShapeType> RuneSlotShapes,
    [MinLength(1)] ImmutableArray<string> HeroCostumeSkins,
    ImmutableArray<string> HeroCosmeticMaskSkins,
    ImmutableArray<SkinSeasonText> CostumeSeasons,
    ImmutableArray<SkinSeasonText> MaskSeasons,
    ImmutableArray<string> UnlockDialogKeys,
    OrbSkillSettings OrbSkill,
    SkillSettings Ultimate,
    [Length(3, 3)] ImmutableArray<NumberedSkill> LegendaryMaskSkills)
{
    /// Everybody begins with him.
    public const int Dog = 1;

    /// Talents in the order of their ids.
    public ImmutableArray<PassiveSkillSettings> PassiveSkillSettings { get; init; } = [];
    /// <summary>
    /// Null until TalentsFile.AddTo has run, so nothing may read it on a hero before that.
    /// </summary>
    public MaxChainPassiveSkillSettings MaxChainPassiveSkillSettings { get; init; } = null!;

    /// Names the hero's art: "dog".
    public string Key { get; } = StringTableKey.ToLowerInvariant();
    public string Rig => "heroes/" + Key;
    /// <summary>
    /// Hero 0 gets mask 1 and hero 7 gets mask 8.
    /// </summary>
    public int DefaultMaskId => HeroId + 1;

    public static readonly ImmutableArray<string> HeroMaskSkins = ["mask1", "mask2", "mask3", "mask4", "mask5"];
    public static readonly ImmutableArray<string> HeroLegendMaskSkins = ["legend1", "legend2", "legend3", "legend4", "legend5"];
    public string DefaultMaskSkin => HeroMaskSkins[0];
    public string DefaultCostumeSkin => HeroCostumeSkins[0];
}
