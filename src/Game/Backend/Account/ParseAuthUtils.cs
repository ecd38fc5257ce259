namespace Trovanites.Game;

/// Logins: signing up and in with them, adding them to a user and taking them away. A token cancels the call.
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
    public CloudCall SignUpWithAuthDataAsync(string authType, Dictionary<string, string> data, CancellationToken token = default) => Call("signUpWith", authType, data, token);
    /// The user who holds the login, or a new one.
    public CloudCall LogInWithAuthDataAsync(string authType, Dictionary<string, string> data, CancellationToken token = default) => Call("logIn", authType, data, token);
    public CloudCall LinkWithAuthDataAsync(string authType, Dictionary<string, string>? data, CancellationToken token = default) => Call("link", authType, data, token);
    public CloudCall UnlinkWithAuthProviderAsync(string authType, CancellationToken token = default) => LinkWithAuthDataAsync(authType, null, token);

    public CloudCall SignUpAnonymousAsync(string id, CancellationToken token = default) => SignUpWithAuthDataAsync("anonymous", AnonymousAuthenticationProvider.GetAuthData(id), token);
    public CloudCall LogInAnonymousAsync(string id, CancellationToken token = default) => LogInWithAuthDataAsync("anonymous", AnonymousAuthenticationProvider.GetAuthData(id), token);

    static CloudCall Call(string function, string authType, Dictionary<string, string>? data, CancellationToken token) =>
        Cloud.Call(function, new Dictionary<string, object?> { ["authType"] = authType, ["authData"] = data }).CancelWith(token);
}
