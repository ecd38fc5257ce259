namespace Trovanites.Game;

/// Who the player is on the server.
public static partial class AccountManager
{
    public static bool IsUserAvailable => ParseAgent.Instance.IsCurrentUserAvailable;
    /// Empty without a user.
    public static string UserId => ParseAgent.Instance.UserId;

    /// The answer comes whether it worked or not.
    public static void SignUpAnonymousUser(Action? callback) => ParseAgent.Instance.signUpAnonymous((code, _, message) =>
    {
        if (code != PFCode.SUCCESS) Log.Warning($"No anonymous sign-up: {message}");
        callback.Raise();
    });
}
