namespace Trovanites.Rules;

/// How a player action ended. The server never sends the negative ones or `FAILED`.
public enum PlayerActionStatus
{
    USER_NOT_AUTHENTICATED = -2,
    NO_INTERNET = -1,
    SUCCESS = 0,
    FAILED = 1,
    ACTION_UNDEFINED = 2,
    USER_IS_NULL = 3,
    VERSION_TOO_LOW = 4,
    PLATFORM_UNKNOWN = 5,
    DECRYPTION_FAILED = 7,
    SERVER_DATA_NEWER = 8,
    COST_INSUFFICIENT = 11,
    ACTION_INVALID = 12,
    ITEM_ALREADY_OWNED = 13,
}
