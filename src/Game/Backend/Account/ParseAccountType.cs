/*
 * Names the kinds of login and turns each into the key under which the user's data of it is kept.
 */
namespace Trovanites.Game;

public enum ParseAccountType { ANONYMOUS, GAME_CENTER, GOOGLE_PLAY_GAMES, FACEBOOK, XIAO_MI, SIGNIN_WITH_APPLE, GOOGLE }

/// <summary>
/// ANONYMOUS falls to the last case, and so would a new member without a line of its own.
/// </summary>
public static class ParseDefinition
{
    /// The server's name for a kind of login.
    public static string convertParseTypeToString(ParseAccountType type) => type switch
    {
        ParseAccountType.GAME_CENTER => "gcenter",
        ParseAccountType.GOOGLE_PLAY_GAMES => "gpgames",
        ParseAccountType.FACEBOOK => "facebook",
        ParseAccountType.XIAO_MI => "xiaomi",
        ParseAccountType.SIGNIN_WITH_APPLE => "siwa",
        ParseAccountType.GOOGLE => "google",
        _ => "anonymous",
    };
}
