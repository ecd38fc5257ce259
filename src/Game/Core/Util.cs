/*
 * Builds the rich text that puts small pictures in texts, and finds where such a picture is seen.
 * InsertSprite is the core: it takes sheet and index from Place, and the other text methods wrap
 * its result or write it into a Text. The position methods go through the canvas camera, so that
 * flying pieces can aim at a picture in a counter. Nothing is kept between calls.
 */
namespace Trovanites.Game;

/// Small pictures in texts.
public static class Util
{
    public enum SpriteType
    {
        /// <summary>
        /// None is -1, so Gold is 0. The order here is not the order in the sheets: Place holds
        /// that.
        /// </summary>
        None = -1, Gold, Gem, MaskDust, TalentPoint, Souls, Star, Token, HealthStat, AttackStat, GoldStat, CritStat, SpecialStat,
        AttackHealthStat, WatchAd, MonthlySub, VipPoint, EventCurrency,
    }

    /// <summary>
    /// None and EventCurrency have no place and would throw, so InsertSprite answers them first. A
    /// new member needs a case here or there.
    /// </summary>
    static (string Sheet, int Index) Place(SpriteType type) => type switch
    {
        SpriteType.Gold => ("ui_icon_currency", 0),
        SpriteType.Gem => ("ui_icon_currency", 1),
        SpriteType.Souls => ("ui_icon_currency", 2),
        SpriteType.Token => ("ui_icon_currency", 3),
        SpriteType.TalentPoint => ("ui_icon_currency", 4),
        SpriteType.MaskDust => ("ui_icon_currency", 5),
        SpriteType.AttackHealthStat => ("ui_icon_currency", 6),
        SpriteType.VipPoint => ("ui_icon_currency", 7),
        SpriteType.HealthStat => ("ui_icon_stats", 0),
        SpriteType.AttackStat => ("ui_icon_stats", 1),
        SpriteType.GoldStat => ("ui_icon_stats", 2),
        SpriteType.CritStat => ("ui_icon_stats", 3),
        SpriteType.SpecialStat => ("ui_icon_stats", 4),
        SpriteType.MonthlySub => ("ui_icon_stats", 5),
        SpriteType.WatchAd => ("ui_icon_stats", 6),
        SpriteType.Star => ("ui_icon_stats", 7),
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// `appendSpace` adds nothing: the pictures bring their own margin.
    public static string InsertSprite(SpriteType spriteType, bool appendSpace = false, Color? spriteColor = null)
    {
        if (spriteType == SpriteType.None) return "";
        // This picture has a sheet of its own and takes no colour, so `spriteColor` has no effect
        // on it.
        if (spriteType == SpriteType.EventCurrency) return "<sprite=\"ui_event_currency_02\" index=0>";
        var (sheet, index) = Place(spriteType);
        // Without a colour the picture is tinted white: Gem gives sheet ui_icon_currency, index 1,
        // white.
        return $"<sprite=\"{sheet}\" index={index} color=#{(spriteColor ?? Color.White).ToRGBAHex()}>";
    }

    public static string InsertSpriteWithSetting(SpriteType spriteType, bool appendSpace, Color? spriteColor, float spriteSizePercentage, int spriteBaseOffset) =>
        $"<voffset={spriteBaseOffset}><size={spriteSizePercentage}%>{InsertSprite(spriteType, appendSpace, spriteColor)}</size></voffset>";

    public static void SetTextWithSprite(Text textMesh, SpriteType spriteType, string text, bool appendSpace = false, Color? spriteColor = null) =>
        textMesh.Value = InsertSprite(spriteType, appendSpace, spriteColor) + text;

    /// The colour is the text's; the picture keeps its own.
    public static void SetTextWithSpriteColor(Text textMesh, SpriteType spriteType, string text, Color color, bool appendSpace = false) =>
        textMesh.Value = $"{InsertSprite(spriteType, appendSpace)}<#{color.ToRGBAHex()}>{text}</color>";

    /// Where the picture that begins a text is seen: on the canvas, or at the same point of the battle.
    public static Vector3 ConvertIconPosInTextToWorldPos(Text textMesh, bool objectLayeringIsUI)
    {
        // Reads character 0, so the answer fits only a text that begins with its picture.
        var corner = textMesh.Transform.ToWorld(textMesh.CharacterCorner(0, Corner.BottomRight));
        // The two cameras share only the screen, so a canvas point reaches the battle by way of
        // it.
        return objectLayeringIsUI ? corner : Camera.Battle.ScreenToWorld(Camera.Canvas.WorldToScreen(corner));
    }

    /// Reads the object's place as a point of the screen.
    public static Vector3 ConvertIconPosToWorldPos(RectTransform trans) => Camera.Canvas.ScreenToWorld(trans.Position.ToXY());
}
