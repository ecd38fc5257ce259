namespace Trovanites.Game;

/// Logins: signing up and in with them, adding them to a user and taking them away.
public sealed class ParseAuthUtils
{
    readonly AuthenticationProvider[] providers =
    [
        new AnonymousAuthenticationProvider(), new FacebookAuthenticationProvider(), new GameCenterAuthenticationProvider(), new GPGamesAuthenticationProvider(),
        new XiaoMiAuthenticationProvider(), new SignInWithAppleAuthenticationProvider(), new GoogleAuthenticationProvider(),
    ];

    public void Initialize()
    {
        foreach (var provider in providers) BackendClient.Current.Register(provider);
    }

    public AuthenticationProvider? Find(ParseAccountType type) => Array.Find(providers, p => p.Type == type);
    public bool IsCurrentUserLinked(string authType) => BackendClient.Current.CurrentUser?.authData.ContainsKey(authType) ?? false;

    /// Answers how many users hold the login id.
    public CloudCall CheckAccountIsNull(string authType, string id) =>
        Cloud.Call("countUsers", new Dictionary<string, object?> { ["authType"] = authType, ["id"] = id });

    /// A new user, unless somebody holds the login id.
    public CloudCall SignUpWithAuthDataAsync(string authType, Dictionary<string, string> data) => Call("signUpWith", authType, data);
    /// The user who holds the login, or a new one.
    public CloudCall LogInWithAuthDataAsync(string authType, Dictionary<string, string> data) => Call("logIn", authType, data);
    public CloudCall LinkWithAuthDataAsync(string authType, Dictionary<string, string>? data) => Call("link", authType, data);
    public CloudCall UnlinkWithAuthProviderAsync(string authType) => LinkWithAuthDataAsync(authType, null);

    public CloudCall SignUpAnonymousAsync(string id) => SignUpWithAuthDataAsync("anonymous", AnonymousAuthenticationProvider.GetAuthData(id));
    public CloudCall LogInAnonymousAsync(string id) => LogInWithAuthDataAsync("anonymous", AnonymousAuthenticationProvider.GetAuthData(id));

    static CloudCall Call(string function, string authType, Dictionary<string, string>? data) =>
        Cloud.Call(function, new Dictionary<string, object?> { ["authType"] = authType, ["authData"] = data });
}
