namespace Trovanites.Game;

/// The login of a social network.
public interface IFacebookLogin
{
    /// With id and token, or the reason why there are none.
    void Login(Action<string, string, string> answer);
}
