namespace Trovanites.Rules;

/// Constants that many parts of the game share.
public static partial class GlobalDef
{
    public const float OFFLINE_GOLD_TIME_LIMIT = 172800;   // seconds
    public const int GOD_MAX_EXP = 5, GOD_MAX_LEVEL = 5, ARTIFACT_MAX_EXP = 5;
    public const int MASK_LIMIT = 300, MASK_MAX_LEVEL = 10, MASK_STAT_REROLL_BASE_COST = 2, REROLL_COST = 25;
    public const int MAX_VIP_LEVEL = 7, TOKEN_LIMIT = 30, EVENT_MISSION_ID_START_INDEX = 1000;
    public const long SUPER_PRESTIGE_COST = 150, CHANGE_NAME_COST = 200;
    public const float SUPER_PRESTIGE_MULTIPLIER = 2;

    /// Masks that may wait to be looked at; while that many wait, no mask monster comes.
    public const int UNIDENTIFIED_MASK_CLAIM_LIMIT = 20;
    /// Seconds.
    public const float BOSS_TIMER_DURATION = 30;
}
