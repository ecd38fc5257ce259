/*
 * Holds the tables that give masks, runes, stats and pets their colours and pictures. Each Get
 * method searches its array for the row with the given key and hands out that shared row. A row
 * stores its key and a few values; the other colours and the sprites are worked out from Palette,
 * Kit and Art each time a property is read.
 */
using System.Collections.Immutable;

namespace Trovanites.Game;

/// How items are decorated, by what they are. Null for a key that nothing has.
partial class UIManager
{
    /// One background for each bonus line. `randomStatAmount`: how many bonuses are rolled.
    public sealed record MaskRaritySetting(RarityType rarityType, string textKey, ImmutableArray<Color> bonusStatBackgroundColor, int randomStatAmount, float glowEffectScale)
    {
        public StringTableEntry textEntry => new("game", textKey);
        public StringTableEntry fullTextEntry => new("game", textKey);
        public Color color => Palette.Of(rarityType);
        /// <summary>
        /// 35 % of the rarity's colour over the ground; the info text below takes only 20 % and so
        /// lies closer to the ground.
        /// </summary>
        public Color elementStatBackgroundColor => Color.Lerp(Palette.Ground, color, 0.35f);
        public Color infoTextColor => Color.Lerp(Palette.Ground, color, 0.2f);
        public Sprite? itemBackground => Art.Sprite(Kit.PopUpOf(rarityType));
        public Sprite? smallItemBackground => Art.Sprite(Kit.TileOf(rarityType));
        public Sprite? bigItemBackground => itemBackground;
        /// White: it takes the rarity's colour.
        public Sprite? enhanceLevelBackground => Art.Sprite("kit/level");
        public Sprite? glowEffectSprite => Art.Sprite("reveal/rays");
    }

    public sealed record RuneColorSetting(ColorType color)
    {
        public Color glowColor => Palette.Of(color);
        /// <summary>
        /// Half colour, half ground, so an inactive rune keeps a hint of its own colour.
        /// </summary>
        public Color inactiveColor => Color.Lerp(Palette.Of(color), Palette.Ground, 0.5f);
    }

    public sealed record StatTypeSetting(StatModifier.Type statType, Util.SpriteType statIconType, string picture, Color statColor)
    {
        public Sprite? statIcon => Art.Sprite("icons/" + picture);
    }

    public sealed record PetColorSetting(PetStatType statType)
    {
        public Color topBackgroundColor => Color.White;
        public Color bottomBackgroundColor => Palette.Of(statType);
        /// <summary>
        /// The pet's colour with 35 % ink; the particle glow takes 25 % white instead.
        /// </summary>
        public Color levelBackgroundColor => Color.Lerp(Palette.Of(statType), Palette.Ink, 0.35f);
        public Color glowColor => Palette.Of(statType);
        public Color particleGlowColor => Color.Lerp(Palette.Of(statType), Color.White, 0.25f);
    }

    /// <summary>
    /// Static fields are set in the order they are written, so these must stand above
    /// maskRaritySettings, which reads them; below it they would still be unset.
    /// </summary>
    static readonly Color Line = Color.Hex("#4A3566"), UniqueLine = Color.Hex("#2C4F7C"), SkillLine = Color.Hex("#7A4F2B");

    /// Of the lines that tell of masks and runes.
    public static readonly Color runeDescColor = Color.White, bonusActivatedDmgTextColor = Palette.Good, bonusNumberColor = Palette.Gold, bonusStatTextColor = Color.White,
        uniqueBonusNumberColor = Color.Hex("#7FE3FF"), uniqueBonusStatTextColor = Color.White, legendBonusNumberColor = Palette.Gold;

    /// <summary>
    /// The list of backgrounds may be longer than the rolled count: an epic mask has four, three
    /// for rolled bonuses and one unique; a legendary one adds a skill line and has five.
    /// </summary>
    static readonly MaskRaritySetting[] maskRaritySettings =
    [
        new(RarityType.Normal, "UI_COMMON", [Line], 1, 1), new(RarityType.Rare, "UI_RARE", [Line, Line], 2, 1),
        new(RarityType.Epic, "UI_EPIC", [Line, Line, Line, UniqueLine], 3, 1.15f), new(RarityType.Legendary, "UI_LEGENDARY", [Line, Line, Line, UniqueLine, SkillLine], 3, 1.3f),
    ];

    /// <summary>
    /// A colour without a row here gets null from GetRuneColorSetting, so a new rune colour needs
    /// its own row.
    /// </summary>
    static readonly RuneColorSetting[] runeColorSettings = [new(ColorType.Red), new(ColorType.Blue), new(ColorType.Green)];
    static readonly PetColorSetting[] petColorSettings = [new(PetStatType.Attack), new(PetStatType.Health), new(PetStatType.Gold)];

    /// <summary>
    /// The search goes by the exact type, so the global attack and health bonuses have rows of
    /// their own, though they look like the plain ones.
    /// </summary>
    static readonly StatTypeSetting[] statSetting =
    [
        new(StatModifier.Type.AttackDamageIncrease, Util.SpriteType.AttackStat, "attack", Palette.TooDear),
        new(StatModifier.Type.MaxHealthIncrease, Util.SpriteType.HealthStat, "health", Palette.Good),
        new(StatModifier.Type.MonsterGoldIncrease, Util.SpriteType.GoldStat, "gold", Palette.Gold),
        new(StatModifier.Type.GlobalAttackDamageIncrease, Util.SpriteType.AttackStat, "attack", Palette.TooDear),
        new(StatModifier.Type.GlobalMaxHealthIncrease, Util.SpriteType.HealthStat, "health", Palette.Good),
    ];

    /// <summary>
    /// Array.Find takes the first match, so a second row with the same key would never be seen.
    /// </summary>
    public static MaskRaritySetting? GetMaskRaritySetting(RarityType rarity) => Array.Find(maskRaritySettings, s => s.rarityType == rarity);
    public static RuneColorSetting? GetRuneColorSetting(ColorType color) => Array.Find(runeColorSettings, s => s.color == color);
    public static StatTypeSetting? GetStatSetting(StatModifier.Type statType) => Array.Find(statSetting, s => s.statType == statType);
    public static PetColorSetting? GetPetColorSetting(PetStatType statType) => Array.Find(petColorSettings, s => s.statType == statType);
}
