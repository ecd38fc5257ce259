namespace Trovanites.Rules;

/// Constants that many parts of the game share. Times in seconds, costs and rewards in gems.
public static partial class GlobalDef
{
    public const float OFFLINE_GOLD_TIME_LIMIT = 172800, BOSS_TIMER_DURATION = 30, SHIELDSTUN_DURATION = 2.5f;

    public const int GOD_MAX_EXP = 5, GOD_MAX_LEVEL = 5, GOD_TALENT_UNLOCK_COUNT = 1, GOD_START_UNLOCK_TALENT_LEVEL = 2, ARTIFACT_MAX_EXP = 5;
    public const int PET_MAX_LEVEL = 100, MASK_LIMIT = 300, MASK_MAX_LEVEL = 10, MASK_STAT_REROLL_BASE_COST = 2, REROLL_COST = 25;
    /// Masks that may wait to be looked at; while that many wait, no mask monster comes.
    public const int UNIDENTIFIED_MASK_CLAIM_LIMIT = 20;
    /// The most that taking back a hero's talents costs.
    public const int HERO_TALENT_RESET_COST = 100;
    public const int MAX_VIP_LEVEL = 7, TOKEN_LIMIT = 30;

    public const long SUPER_PRESTIGE_COST = 150, CHANGE_NAME_COST = 200;
    public const float SUPER_PRESTIGE_MULTIPLIER = 2;

    public const int FOLLOW_US_GEM_REWARD = 25, RATE_US_GEM_REWARD = 50;
    public const int UNLOCK_PRE_REG_REWARDS_CLAIM_STAGE = 20, UNLOCK_PRE_REG_REWARDS_2_CLAIM_STAGE = 80;

    public static readonly string[] ROMAN_NUMERALS = ["I", "II", "III", "IV", "V"];
}
