/*
 * Fixed numbers and ids of the timed events, kept as constants beside the loaded settings.
 */
namespace Trovanites.Rules;

public static partial class GlobalDef
{
    public const int EVENT_MISSION_ID_START_INDEX = 1000;

    /// <summary>
    /// At 25 points each, 160 astral awards make the 4000 of the maximum.
    /// </summary>
    public const int EVENT_GEMDANCE_ASTRAL_POINT = 25, EVENT_GEMDANCE_CHAIN5_POINT = 5, EVENT_GEMDANCE_CHAIN4_POINT = 1, EVENT_GEMDANCE_MAX_POINTS = 4000;
    /// <summary>
    /// Six hours.
    /// </summary>
    public const float EVENT_GEMDANCE_OFFER_SECONDS = 21600;
    public const string EVENT_GEMDANCE_OFFER_PRODUCT_ID = "trovanites.crystal.dance";

    public const string EVENT_SEASON_ANALYTICS = "XMAS20", EVENT_SEASON_PROMO_ID = "crystals.seasonal.skins";
    public const string HERO_BIRTHDAY_ANALYTICS = "BDAY20", HERO_BIRTHDAY_PRODUCT_ID = "trovanites.skins.bday";
    public const long HERO_BIRTHDAY_TOKEN_GIFT = 5;
}
