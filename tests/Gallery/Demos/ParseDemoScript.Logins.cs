/*
 * Describes each login method by its account type, the fields it asks for and the agent calls that
 * take them, so that one row of buttons serves them all. A button takes the entry from `Current`,
 * gathers the typed fields with Texts and passes both them and an answer callback to the entry's
 * call. Linking, unlinking and updating go through Use, which shows a message if the entry has no
 * such call.
 */
using Trovanites.Game;
using Answer = System.Action<Trovanites.Game.PFCode, int, string>;
using PairCall = System.Action<string, string, System.Action<Trovanites.Game.PFCode, int, string>?>;

namespace Trovanites.Gallery;

/// What each kind of login asks for, and the calls that take it.
partial class ParseDemoScript
{
    const string NotSupported = "Not Supported!";

    /// <summary>
    /// The texts arrive in the order of the login's `Fields`, so f[0] is the first name listed
    /// there.
    /// </summary>
    delegate void LoginCall(string[] fields, Answer answer);

    /// <summary>
    /// A null Link, Unlink or Update means that this login does not offer the call.
    /// </summary>
    sealed record Login(ParseAccountType Type, string[] Fields, LoginCall SignUp, LoginCall SignIn, LoginCall? Link = null, Action<Answer>? Unlink = null, LoginCall? Update = null);

    /// In the order of `LoginMethod`.
    Login[] Logins =>
    [
        new(ParseAccountType.ANONYMOUS, ["User name", "Password"], static (f, answer) => Agent.signUp(f[0], f[1], "", answer), static (f, answer) => Agent.signIn(f[0], f[1], answer)),
        new(ParseAccountType.ANONYMOUS, ["Anonymous id", "Session token"], SignUpAnonymous, SignInAnonymous),
        Pair(ParseAccountType.FACEBOOK, "Access token", Agent.signUpFacebook, Agent.signInFacebook, Agent.linkUserFacebook, Agent.unlinkUserFacebook, Agent.updateFacebookAuthData),
        Pair(ParseAccountType.GOOGLE_PLAY_GAMES, "Access token", Agent.signUpGPGames, Agent.signInGPGames, Agent.linkUserGPGames, Agent.unlinkUserGPGames, Agent.updateGPGamesAuthData),
        new(ParseAccountType.GAME_CENTER, ["Id", "Public key URL", "Signature", "Salt", "Time stamp", "Bundle id"],
            static (f, answer) => Agent.signUpGameCenter(f[0], f[1], f[2], f[3], f[4], f[5], answer), static (f, answer) => Agent.signInGameCenter(f[0], f[1], f[2], f[3], f[4], f[5], answer),
            static (f, answer) => Agent.linkUserGameCenter(f[0], f[1], f[2], f[3], f[4], f[5], answer), Agent.unlinkUserGameCenter,
            static (f, answer) => Agent.updateGameCenterAuthData(f[0], f[1], f[2], f[3], f[4], f[5], answer)),
        Pair(ParseAccountType.XIAO_MI, "Login token", WithDebug(Agent.signUpXiaoMi), WithDebug(Agent.signInXiaoMi), WithDebug(Agent.linkUserXiaoMi), Agent.unlinkUserXiaoMi,
            WithDebug(Agent.updateXiaoMiAuthData)),
        Pair(ParseAccountType.SIGNIN_WITH_APPLE, "Identity token", Agent.signUpSignInWithApple, Agent.signInSignInWithApple, Agent.linkUserSignInWithApple, Agent.unlinkUserSignInWithApple,
            Agent.updateSignInWithAppleAuthData),
        Pair(ParseAccountType.GOOGLE, "Identity token", Agent.signUpGoogle, Agent.signInGoogle, Agent.linkUserGoogle, Agent.unlinkUserGoogle, Agent.updateGoogleAuthData),
    ];

    /// <summary>
    /// For logins with just an id and one proof. Take turns a call with two strings into one that
    /// reads them from f[0] and f[1].
    /// </summary>
    static Login Pair(ParseAccountType type, string proof, PairCall signUp, PairCall signIn, PairCall link, Action<Answer> unlink, PairCall update)
    {
        static LoginCall Take(PairCall call) => (f, answer) => call(f[0], f[1], answer);
        return new(type, ["Id", proof], Take(signUp), Take(signIn), Take(link), unlink, Take(update));
    }

    /// <summary>
    /// The choice is read when the call runs, not when the list is built. That matters because
    /// Build reads `Logins` before it sets `debug`. Index 1 is "Debug".
    /// </summary>
    PairCall WithDebug(Action<string, string, bool, Answer?> call) => (id, token, answer) => call(id, token, debug.Index == 1, answer);

    static void SignUpAnonymous(string[] f, Answer answer)
    {
        // An empty id chooses the call without one; the session token plays no part in signing up.
        if (f[0] == "") Agent.signUpAnonymous(answer);
        else Agent.signUpAnonymous(f[0], answer);
    }

    static void SignInAnonymous(string[] f, Answer answer)
    {
        // The token counts only when the id is empty; with an id it is ignored.
        if (f[0] == "") Agent.signInWithSessionToken(f[1], answer);
        else Agent.signInAnonymous(f[0], answer);
    }

    /// <summary>
    /// Reads the panel of the chosen method anew at each use, so the calls get what stands in the
    /// fields at the click.
    /// </summary>
    string[] Texts => [.. logins[(int)m_loginMethod].Fields.Select(static f => f.Text)];

    public void OnSignUpClicked() => Current.SignUp(Texts, Tell("Sign Up Result: ", updatesLogin: true, fetchesData: true));
    public void OnLoginClicked() => Current.SignIn(Texts, onLoginDone);
    public void OnLinkedClicked() => Use(Current.Link, Tell("Linked Result: ", true));
    public void OnUpdateAuthDataClicked() => Use(Current.Update, Tell("Update AuthData Result: "));
    /// <summary>
    /// Unlinking takes no fields, so it is wrapped to fit LoginCall and drops the texts. A missing
    /// one must stay null, or Use could not tell that it is not supported.
    /// </summary>
    public void OnUnlinkedClicked() => Use(Current.Unlink is { } unlink ? (_, answer) => unlink(answer) : null, Tell("Unlink Result: ", true));

    void Use(LoginCall? call, Answer answer)
    {
        if (call == null) msg = NotSupported;
        else call(Texts, answer);
    }
}
