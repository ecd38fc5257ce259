namespace Trovanites.Game;

/// Plays the social network's login for the one profile of this machine.
public sealed class LocalFacebook : LocalService, IFacebookLogin
{
    public void Login(Action<string, string, string> answer) => Answer(works =>
    {
        var (id, token) = LocalProfile.Of(ParseAccountType.FACEBOOK);
        if (works) answer(id, token, "");
        else answer("", "", "The login was refused");
    });
}
