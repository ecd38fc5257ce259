/*
 * Gives callers one typed entry for each login service and operation: sign up, sign in, link,
 * unlink and update. A method has the service's provider class turn its arguments into auth data,
 * pairs that with the matching account type and hands both to the class's shared method for the
 * operation. No state is kept and no argument is checked at this level, and nothing is returned,
 * so an outcome can reach the caller only through the callback. Type constant and provider class
 * have to name the same service, which the compiler can't check.
 */
using static Trovanites.Game.ParseAccountType;

namespace Trovanites.Game;

public sealed partial class ParseAgent
{
    /// <summary>
    /// The auth data is an argument, so it is built before SignUp begins. An exception from
    /// GetAuthData would therefore go straight to the caller and not through the callback.
    /// </summary>
    public void signUpGoogle(string id, string authCode, onPFDelegate? callback) => SignUp(GOOGLE, GoogleAuthenticationProvider.GetAuthData(id, authCode), callback);
    public void signInGoogle(string id, string authCode, onPFDelegate? callback) => SignIn(GOOGLE, GoogleAuthenticationProvider.GetAuthData(id, authCode), callback);
    public void linkUserGoogle(string id, string authCode, onPFDelegate? callback) => Link(GOOGLE, GoogleAuthenticationProvider.GetAuthData(id, authCode), callback);
    /// <summary>
    /// Takes neither id nor code, because the account type alone tells Unlink which login is meant.
    /// </summary>
    public void unlinkUserGoogle(onPFDelegate? callback) => Unlink(GOOGLE, callback);
    /// <summary>
    /// Needs the full pair again, since the auth data is built anew from these arguments and not
    /// from an earlier call.
    /// </summary>
    public void updateGoogleAuthData(string id, string authCode, onPFDelegate? callback) =>
        Update(GOOGLE, GoogleAuthenticationProvider.GetAuthData(id, authCode), callback);

    /// <summary>
    /// Takes the same two strings as the Google methods but goes by its own type and provider.
    /// Mixing the two services up would still compile, so check both names when copying a line.
    /// </summary>
    public void signUpGPGames(string id, string authCode, onPFDelegate? callback) =>
        SignUp(GOOGLE_PLAY_GAMES, GPGamesAuthenticationProvider.GetAuthData(id, authCode), callback);
    public void signInGPGames(string id, string authCode, onPFDelegate? callback) =>
        SignIn(GOOGLE_PLAY_GAMES, GPGamesAuthenticationProvider.GetAuthData(id, authCode), callback);
    public void linkUserGPGames(string id, string authCode, onPFDelegate? callback) =>
        Link(GOOGLE_PLAY_GAMES, GPGamesAuthenticationProvider.GetAuthData(id, authCode), callback);
    public void unlinkUserGPGames(onPFDelegate? callback) => Unlink(GOOGLE_PLAY_GAMES, callback);
    public void updateGPGamesAuthData(string id, string authCode, onPFDelegate? callback) =>
        Update(GOOGLE_PLAY_GAMES, GPGamesAuthenticationProvider.GetAuthData(id, authCode), callback);

    /// <summary>
    /// The second string is an access token here, not an auth code. Both are plain strings, so only
    /// the caller can keep them apart.
    /// </summary>
    public void signUpFacebook(string id, string accessToken, onPFDelegate? callback) =>
        SignUp(FACEBOOK, FacebookAuthenticationProvider.GetAuthData(id, accessToken), callback);
    public void signInFacebook(string id, string accessToken, onPFDelegate? callback) =>
        SignIn(FACEBOOK, FacebookAuthenticationProvider.GetAuthData(id, accessToken), callback);
    public void linkUserFacebook(string id, string accessToken, onPFDelegate? callback) =>
        Link(FACEBOOK, FacebookAuthenticationProvider.GetAuthData(id, accessToken), callback);
    public void unlinkUserFacebook(onPFDelegate? callback) => Unlink(FACEBOOK, callback);
    public void updateFacebookAuthData(string id, string accessToken, onPFDelegate? callback) =>
        Update(FACEBOOK, FacebookAuthenticationProvider.GetAuthData(id, accessToken), callback);

    /// <summary>
    /// The service's own name begins with "SignIn". This method signs up with it, and the next one,
    /// with the doubled word, signs in.
    /// </summary>
    public void signUpSignInWithApple(string id, string idToken, onPFDelegate? callback) =>
        SignUp(SIGNIN_WITH_APPLE, SignInWithAppleAuthenticationProvider.GetAuthData(id, idToken), callback);
    public void signInSignInWithApple(string id, string idToken, onPFDelegate? callback) =>
        SignIn(SIGNIN_WITH_APPLE, SignInWithAppleAuthenticationProvider.GetAuthData(id, idToken), callback);
    public void linkUserSignInWithApple(string id, string idToken, onPFDelegate? callback) =>
        Link(SIGNIN_WITH_APPLE, SignInWithAppleAuthenticationProvider.GetAuthData(id, idToken), callback);
    public void unlinkUserSignInWithApple(onPFDelegate? callback) => Unlink(SIGNIN_WITH_APPLE, callback);
    public void updateSignInWithAppleAuthData(string id, string idToken, onPFDelegate? callback) =>
        Update(SIGNIN_WITH_APPLE, SignInWithAppleAuthenticationProvider.GetAuthData(id, idToken), callback);

    /// <summary>
    /// Six strings in a row go on in the same order. A swapped pair, such as signature and salt,
    /// would compile unnoticed, so keep the order equal in the four methods that pass them.
    /// </summary>
    public void signUpGameCenter(string id, string publicKeyUrl, string signature, string salt, string timeStamp, string bundleId, onPFDelegate? callback) =>
        SignUp(GAME_CENTER, GameCenterAuthenticationProvider.GetAuthData(id, publicKeyUrl, signature, salt, timeStamp, bundleId), callback);
    public void signInGameCenter(string id, string publicKeyUrl, string signature, string salt, string timeStamp, string bundleId, onPFDelegate? callback) =>
        SignIn(GAME_CENTER, GameCenterAuthenticationProvider.GetAuthData(id, publicKeyUrl, signature, salt, timeStamp, bundleId), callback);
    public void linkUserGameCenter(string id, string publicKeyUrl, string signature, string salt, string timeStamp, string bundleId, onPFDelegate? callback) =>
        Link(GAME_CENTER, GameCenterAuthenticationProvider.GetAuthData(id, publicKeyUrl, signature, salt, timeStamp, bundleId), callback);
    public void unlinkUserGameCenter(onPFDelegate? callback) => Unlink(GAME_CENTER, callback);
    public void updateGameCenterAuthData(string id, string publicKeyUrl, string signature, string salt, string timeStamp, string bundleId, onPFDelegate? callback) =>
        Update(GAME_CENTER, GameCenterAuthenticationProvider.GetAuthData(id, publicKeyUrl, signature, salt, timeStamp, bundleId), callback);

    /// <summary>
    /// The provider takes the build kind as a word and before the token: id "42", token "t" and
    /// isDebug true become GetAuthData("42", "Debug", "t"), and with isDebug false the middle one
    /// is "Release".
    /// </summary>
    public void signUpXiaoMi(string id, string loginToken, bool isDebug, onPFDelegate? callback) =>
        SignUp(XIAO_MI, XiaoMiAuthenticationProvider.GetAuthData(id, isDebug ? "Debug" : "Release", loginToken), callback);
    public void signInXiaoMi(string id, string loginToken, bool isDebug, onPFDelegate? callback) =>
        SignIn(XIAO_MI, XiaoMiAuthenticationProvider.GetAuthData(id, isDebug ? "Debug" : "Release", loginToken), callback);
    public void linkUserXiaoMi(string id, string loginToken, bool isDebug, onPFDelegate? callback) =>
        Link(XIAO_MI, XiaoMiAuthenticationProvider.GetAuthData(id, isDebug ? "Debug" : "Release", loginToken), callback);
    public void unlinkUserXiaoMi(onPFDelegate? callback) => Unlink(XIAO_MI, callback);
    /// <summary>
    /// Repeats the mapping of isDebug to a word that sign-up, sign-in and link use. A change to
    /// either word has to be made in all four.
    /// </summary>
    public void updateXiaoMiAuthData(string id, string loginToken, bool isDebug, onPFDelegate? callback) =>
        Update(XIAO_MI, XiaoMiAuthenticationProvider.GetAuthData(id, isDebug ? "Debug" : "Release", loginToken), callback);
}
