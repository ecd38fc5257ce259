/*
 * Finds a god's texts, pictures and colour from his settings, so that screens needn't know how
 * keys and paths are made. Nearly all of it is derived from the name of `GodType`: renaming a
 * value there means renaming its texts and pictures as well.
 */
namespace Trovanites.Game;

/// The pictures, colours and texts that belong to a god's settings.
public static class GodSettingsAssets
{
    const string Sheet = "god";

    extension(GodSettings god)
    {
        public string Name => Language.Get(god.GodType.ToString(), Sheet);
        public string Description => Language.Get(god.GodType + "_DESC", Sheet);
        public Color TextColor => Color.Hex(god.GodTextColor);
        public Sprite? Sprite => Art.Sprite("gods/" + Picture(god));
        public Util.SpriteType StatSpriteType => god.GodType switch
        {
            GodType.DESTRUCTION => Util.SpriteType.AttackStat,
            GodType.WEALTH => Util.SpriteType.GoldStat,
            GodType.HEALTH => Util.SpriteType.HealthStat,
            _ => Util.SpriteType.Star,
        };

        // Talents count from 0 in code and from 1 in names: index 0 of `WEALTH` is "gods/wealth-1"
        // here and "WEALTH_EVO_1_NAME" below.
        public Sprite? TalentSprite(int index) => Art.Sprite($"gods/{Picture(god)}-{index + 1}");
        public string TalentName(int index) => Language.Get($"{god.GodType}_EVO_{index + 1}_NAME", Sheet);
        public string TalentDescription(int index) => Language.Get($"{god.GodType}_EVO_{index + 1}", Sheet);
        public string StatDescription(float amount) => Language.Format(god.GodType + "_BASE", Sheet, PercentText(amount));
    }

    /// "12.5", of what is given as a share.
    public static string PercentText(float share) => NumberUtils.ToPercentDisplayString(share);

    /// <summary>
    /// Invariant, because in a Turkish culture the "I" of `DESTRUCTION` would become a dotless one
    /// and the path would miss.
    /// </summary>
    static string Picture(GodSettings god) => god.GodType.ToString().ToLowerInvariant();
}
