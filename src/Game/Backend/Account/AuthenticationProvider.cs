/*
 * Holds, for one kind of login, the data the current user has for it, along with the texts and the
 * flag that ParseAgent needs. BackendClient passes the data in through RestoreAuthentication when
 * the user has some under AuthType, and calls Deauthenticate otherwise, on registration and at
 * each change of user. The derived classes fix the constructor's values and build the dictionary
 * that a login or link sends.
 */
namespace Trovanites.Game;

/// A kind of login, with the current user's data of it.
public class AuthenticationProvider(ParseAccountType type, string loginName = "", string idName = "", bool isRefetched = false)
{
    public ParseAccountType Type => type;
    public string AuthType { get; } = ParseDefinition.convertParseTypeToString(type);
    public Dictionary<string, string>? AuthData { get; private set; }
    /// <summary>
    /// Empty without data, but null when the data has no "id"; ParseAgent.getLinkedID turns both
    /// into an empty string.
    /// </summary>
    public string? AuthID => AuthData == null ? "" : AuthData.GetValueOrDefault("id");

    public string MissingCredentials => $"Missing {loginName} Login Credentials";
    public string InvalidId => $"Update AuthData for Invalid {idName} Id";
    /// The server adds to the user's data after a login.
    public bool IsRefetched => isRefetched;

    public void Deauthenticate() => AuthData = null;

    public bool RestoreAuthentication(Dictionary<string, string> authData)
    {
        // Kept by reference: BackendClient passes the dictionary out of CurrentUser.authData, so a
        // change made here would show there too.
        AuthData = authData;
        return true;
    }
}

public sealed class AnonymousAuthenticationProvider() : AuthenticationProvider(ParseAccountType.ANONYMOUS)
{
    /// <summary>
    /// Like the other builders below, it has to write "id": AuthID reads that key, and
    /// ParseAgent.Update looks it up without a fallback.
    /// </summary>
    public static Dictionary<string, string> GetAuthData(string id) => new() { ["id"] = id };
}

public sealed class FacebookAuthenticationProvider() : AuthenticationProvider(ParseAccountType.FACEBOOK, "Facebook", "Facebook")
{
    public static Dictionary<string, string> GetAuthData(string id, string accessToken) => new() { ["id"] = id, ["access_token"] = accessToken };
}

public sealed class GameCenterAuthenticationProvider() : AuthenticationProvider(ParseAccountType.GAME_CENTER, "Game Center", "GameCenter")
{
    public static Dictionary<string, string> GetAuthData(string id, string publicKeyUrl, string signature, string salt, string timeStamp, string bundleId) =>
        new() { ["id"] = id, ["pKeyUrl"] = publicKeyUrl, ["sig"] = signature, ["salt"] = salt, ["timeStamp"] = timeStamp, ["bid"] = bundleId };
}

/// <summary>
/// The last argument makes ParseAgent fetch the user again after a successful login, link or
/// update.
/// </summary>
public sealed class GoogleAuthenticationProvider() : AuthenticationProvider(ParseAccountType.GOOGLE, "Google", "Google", true)
{
    public static Dictionary<string, string> GetAuthData(string id, string authCode) => new() { ["id"] = id, ["auth_code"] = authCode };
}

public sealed class GPGamesAuthenticationProvider() : AuthenticationProvider(ParseAccountType.GOOGLE_PLAY_GAMES, "Google Play Games", "GPGames", true)
{
    public static Dictionary<string, string> GetAuthData(string id, string accessToken) => new() { ["id"] = id, ["auth_code"] = accessToken };
}

public sealed class SignInWithAppleAuthenticationProvider() : AuthenticationProvider(ParseAccountType.SIGNIN_WITH_APPLE, "SignInWithApple", "SignInWithApple")
{
    public static Dictionary<string, string> GetAuthData(string id, string idToken) => new() { ["id"] = id, ["idToken"] = idToken };
}

public sealed class XiaoMiAuthenticationProvider() : AuthenticationProvider(ParseAccountType.XIAO_MI, "Xiao Mi", "XiaoMi")
{
    public static Dictionary<string, string> GetAuthData(string id, string mode, string loginToken) =>
        new() { ["id"] = id, ["mode"] = mode, ["login_token"] = loginToken };
}
