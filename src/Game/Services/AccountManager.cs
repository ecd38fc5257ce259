using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Who the player is on the server. Everybody begins without a name and may add logins, which other installations know him by.
public static partial class AccountManager
{
    public enum ResultStatus { SUCCESS, FAILED, AUTH_DATA_USED_IN_ANOTHER_ACCOUNT = 3, ACCOUNT_AUTH_DATA_LINKED, ACTION_IN_PROGRESS, NOT_SUPPORTED }

    public sealed record Error(PFCode status, int code, string message);

    /// No answer brings a `value` yet.
    public sealed record Result(ResultStatus status, Error? error = null, JsonNode? value = null)
    {
        public bool isSuccess => status == ResultStatus.SUCCESS;

        public override string ToString() => isSuccess || error == null
            ? $"status : {status}, value : {value}"
            : $"status : {status}, error.status : {error.status}, error.code : {error.code}, error.message : {error.message}, value : {value}";

        public string ToErrorString() => error == null ? status.ToString() : $"{error.message} [USER.{(int)status}.{(int)error.status}.{error.code}]";
    }

    const float StepTime = 30;
    const int AlreadyLinked = 208;

    sealed class State
    {
        /// Of the last try.
        public (ParseAccountType Provider, Dictionary<string, string> Proof) LastLogin = (ParseAccountType.ANONYMOUS, []);
        public bool IsRefreshed;
        /// True for a link, false for a login.
        public readonly HashSet<bool> Running = [];
    }

    static State Now => GameEngine.Current.Single<State>();
    static ParseAgent Agent => ParseAgent.Instance;

    public static bool IsConnectionReachable => ServerManager.IsConnectionReachable;
    public static bool IsUserAvailable => Agent.IsCurrentUserAvailable;
    public static bool IsUserDataAuthenticated => Agent.IsUserDataAuthenticated;
    public static bool IsGoogleLinked => Agent.isUserLinked(ParseAccountType.GOOGLE);
    public static bool IsFacebookLinked => Agent.isUserLinked(ParseAccountType.FACEBOOK);
    public static bool IsAppleLinked => Agent.isUserLinked(ParseAccountType.SIGNIN_WITH_APPLE);
    public static bool IsAnonymousUserAccount => !IsGoogleLinked && !IsFacebookLinked && !IsAppleLinked;
    public static bool IsSignInWithAppleSupported => SiwaAgent.isSupported;
    /// Empty without a user.
    public static string UserId => Agent.UserId;

    static Result ResultOf(PFCode code, int backendCode, string message) =>
        code == PFCode.SUCCESS ? new(ResultStatus.SUCCESS) : new(ResultStatus.FAILED, new(code, backendCode, message));

    /// Somebody has played here. Even if his login is lost, he goes on at once.
    public static bool IsPlayerKnown => IsUserAvailable || SaveSystem.Instance.Owner != "" || SaveSystem.Instance.HasSave;

    /// Once for each start of the program, for somebody who is known here. The game goes on whatever comes back.
    public static void RefreshUser()
    {
        // What the last round of the game has asked for isn't answered any more.
        Now.Running.Clear();
        Outside.Ask(WakeFacebook);
        if (Now.IsRefreshed || !IsUserAvailable) return;
        Now.IsRefreshed = true;
        static onPFDelegate Warn(string call) => (code, backendCode, message) =>
        {
            if (code != PFCode.SUCCESS) Log.Warning($"{call} Failed => _code : {code}, _parseErrCode : {backendCode}, _content : {message}");
        };
        Agent.syncCurrentUser(Warn("syncCurrentUser"));
        Agent.extendSessionToken(Warn("extendSessionToken"));
    }

    static void WakeFacebook()
    {
        if (Facebook.IsInitialized) Facebook.ActivateApp();
        else Facebook.Initialize(static () =>
        {
            if (Facebook.IsInitialized) Facebook.ActivateApp();
            else Log.Warning("Failed to Initialize the Facebook SDK");
        });
    }

    /// Whoever has a save here or came furthest, if he has lost his login, and otherwise somebody new.
    public static void SignUpAnonymousUser(Action<Result>? callback)
    {
        if (!IsConnectionReachable) callback.Raise(ResultOf(PFCode.NO_CONNECTION, -1, "No Internet"));
        else if (IsUserAvailable) callback.Raise(ResultOf(PFCode.USER_ALREADY_LOGIN, -1, "User Already Login"));
        else Agent.signUpAnonymous((code, backendCode, message) =>
        {
            if (message == "Timeout") code = PFCode.PF_NO_EXCEPTION;
            if (ParseSetting.isLogging) Log.Info(code == PFCode.SUCCESS ? "Anonymous User Signed Up!" : $"Anonymous User Sign Up Failed! Code : {backendCode}. Message : {message}");
            callback.Raise(ResultOf(code, backendCode, message));
        });
    }

    /// Adds the login to the present account, or signs in where there is none yet.
    public static void Connect(ParseAccountType provider, Action<Result>? callback)
    {
        bool isLink = IsUserAvailable;
        if (Now.Running.Contains(isLink))
        {
            callback.Raise(new(ResultStatus.ACTION_IN_PROGRESS, new(PFCode.PF_NO_EXCEPTION, -1, "Account Action In Progress")));
            return;
        }
        if (provider == ParseAccountType.SIGNIN_WITH_APPLE && !IsSignInWithAppleSupported)
        {
            callback.Raise(new(ResultStatus.NOT_SUPPORTED, new(PFCode.PF_NO_EXCEPTION, -1, "Sign-in with Apple not supported on this device")));
            return;
        }
        // One that nobody waits for stands in nobody's way.
        if (callback != null) Now.Running.Add(isLink);
        void End(PFCode code, int backendCode, string message)
        {
            if (callback != null) Now.Running.Remove(isLink);
            callback.Raise(code == PFCode.SUCCESS ? new(ResultStatus.SUCCESS) : new(isLink ? StatusOfLink(code, backendCode) : ResultStatus.FAILED, new(code, backendCode, message)));
        }
        AskProvider(provider, (id, proof, message) =>
        {
            if (id == "" || proof == "")
            {
                End(PFCode.PF_ERRORCODE, -1, message);
                return;
            }
            var login = ProofOf(provider, id, proof);
            Now.LastLogin = (provider, login);
            Agent.checkAccountIsNull(provider, id, (code, backendCode, message) =>
            {
                if (code == PFCode.LOGIN_CREDENTIAL_USED && !isLink) Agent.SignIn(provider, login, End);
                else if (code != PFCode.SUCCESS) End(code, backendCode, message);
                else if (isLink) Agent.Link(provider, login, End);
                else Agent.SignUp(provider, login, End);
            });
        });
    }

    /// Answers with id and proof, or with the reason why there are none. The end of patience is one, too.
    static void AskProvider(ParseAccountType provider, Action<string, string, string> answer)
    {
        var limit = Tweens.After(StepTime, () => answer("", "", "Timeout"));
        void Answer(string id, string proof, string reason)
        {
            if (!limit.IsAlive) return;
            limit.Kill();
            answer(id, proof, reason);
        }
        switch (provider)
        {
            case ParseAccountType.GOOGLE: AskGoogle(Answer); break;
            case ParseAccountType.SIGNIN_WITH_APPLE: AskApple(Answer); break;
            default: AskFacebook(Answer); break;
        }
    }

    static void AskGoogle(Action<string, string, string> answer)
    {
        var games = GameAgent.Instance;
        games.connect(connected =>
        {
            if (connected != GSCode.SUCCESS) answer("", "", connected.ToString());
            else games.getAuthData((_, data) =>
            {
                var profile = SavedText.Read(data);
                string id = (string?)profile?["id"] ?? "";
                answer(id, (string?)profile?["auth_code"] ?? "", id == "" ? "Google ID is Empty" : "Auth Data is Empty");
            }, false);
        });
    }

    /// Who is known and still authorised isn't asked again.
    static void AskApple(Action<string, string, string> answer)
    {
        var apple = SiwaAgent.Instance;
        void Answer(GSCode code) => answer(apple.GetUserId ?? "", apple.GetIdToken ?? "", code.ToString());
        void Login() => apple.Login((code, _) => Answer(code));
        if (apple.GetUserId is { } known) apple.CheckCredential(known, state =>
        {
            if (state == UserCredentialState.Authorized) Answer(GSCode.SUCCESS);
            else Login();
        });
        else Login();
    }

    /// Who is logged in there isn't asked again.
    static void AskFacebook(Action<string, string, string> answer)
    {
        void Answer(string reason) => answer(Facebook.UserId, Facebook.Token, reason);
        if (Facebook.IsLoggedIn) Answer("");
        else Facebook.Login(["public_profile"], Answer);
    }

    static Dictionary<string, string> ProofOf(ParseAccountType provider, string id, string proof) => provider switch
    {
        ParseAccountType.GOOGLE => GoogleAuthenticationProvider.GetAuthData(id, proof),
        ParseAccountType.SIGNIN_WITH_APPLE => SignInWithAppleAuthenticationProvider.GetAuthData(id, proof),
        _ => FacebookAuthenticationProvider.GetAuthData(id, proof),
    };

    static ResultStatus StatusOfLink(PFCode code, int backendCode) => code switch
    {
        PFCode.LOGIN_CREDENTIAL_USED => ResultStatus.AUTH_DATA_USED_IN_ANOTHER_ACCOUNT,
        PFCode.PF_ERRORCODE when backendCode == AlreadyLinked => ResultStatus.AUTH_DATA_USED_IN_ANOTHER_ACCOUNT,
        PFCode.USER_ALREADY_LINKED => ResultStatus.ACCOUNT_AUTH_DATA_LINKED,
        _ => ResultStatus.FAILED,
    };

    /// To the account that holds the login asked for last. Until its game has come, the player stays who he is.
    public static void SwitchAccount(Action<Result>? callback)
    {
        var (provider, login) = Now.LastLogin;
        if (provider == ParseAccountType.ANONYMOUS) callback.Raise(ResultOf(PFCode.PF_NO_EXCEPTION, -1, "Last Login Is Null"));
        else if (!IsUserAvailable) callback.Raise(ResultOf(PFCode.PF_NO_EXCEPTION, -1, "User Is Null"));
        else Agent.switchUser(provider, login, Leave, (code, backendCode, message) => callback.Raise(ResultOf(code, backendCode, message)));
    }

    /// Ends the present game with all that is the player's. Nothing of it may reach the next save.
    static void Leave()
    {
        if (!GameManager.isInstanceReady) return;
        Pending.Settle();
        GameManager.Instance.SaveGame(true);
        SaveSystem.Instance.IsSaveEnabled = false;
    }
}
