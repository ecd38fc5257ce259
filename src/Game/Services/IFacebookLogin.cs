namespace Trovanites.Game;

/// The login of a social network.
public interface IFacebookLogin
{
    bool IsInitialized { get; }
    /// The callback comes also if it failed.
    void Initialize(Action done);
    /// The network counts how often the game is opened.
    void ActivateApp();

    bool IsLoggedIn { get; }
    /// Empty if nobody is logged in.
    string UserId { get; }
    string Token { get; }
    /// `permissions`: what the game may read. Answers with the reason if nobody is logged in then.
    void Login(string[] permissions, Action<string> answer);
}
