/*
 * Keeps only whether a login succeeded; Answer tells Initialize and Login whether the service
 * works, and the id and token are asked of LocalProfile each time.
 */
namespace Trovanites.Game;

/// Plays the social network's login for the one profile of this machine.
public sealed class LocalFacebook : LocalService, IFacebookLogin
{
    bool hasLoggedIn;

    public bool IsInitialized { get; private set; }
    /// <summary>
    /// The flag outlasts a bad mood, so the login is back once the service answers again.
    /// </summary>
    public bool IsLoggedIn => hasLoggedIn && Mood == ServiceMood.Answers;
    public string UserId => IsLoggedIn ? LocalProfile.Of(ParseAccountType.FACEBOOK).Id : "";
    public string Token => IsLoggedIn ? LocalProfile.Of(ParseAccountType.FACEBOOK).Code : "";

    public void Initialize(Action done) => Answer(works =>
    {
        IsInitialized = works;
        done();
    });

    /// Here nobody counts.
    public void ActivateApp() { }

    public void Login(string[] permissions, Action<string> answer) => Answer(works =>
    {
        hasLoggedIn = works;
        answer(works ? "" : "The login was refused");
    });
}
