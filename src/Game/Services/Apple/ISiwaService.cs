namespace Trovanites.Game;

/// Sign in with Apple, as the system offers it.
public interface ISiwaService
{
    bool IsSupported { get; }
    /// With the user's data as JSON, or the reason.
    void Login(Action<bool, string> answer);
    /// With an error's text, or an empty one.
    void CheckCredential(string userId, Action<string, UserCredentialState> answer);
}

public enum UserCredentialState { Revoked, Authorized, NotFound }
public enum UserDetectionStatus { Unsupported, Unknown, LikelyReal }

public sealed class SiwaUserInfo
{
    public string userId = "", email = "", displayName = "", idToken = "";
    public UserDetectionStatus realUserStatus;
}
