namespace Trovanites.Game;

/// Who the player is on the server. Everybody begins without a name and may add logins, which other installations know him by.
public static partial class AccountManager
{
    public enum ResultStatus { SUCCESS, FAILED, AUTH_DATA_USED_IN_ANOTHER_ACCOUNT = 3, ACCOUNT_AUTH_DATA_LINKED, ACTION_IN_PROGRESS, NOT_SUPPORTED }

    public sealed record Error(PFCode status, int code, string message);

    public sealed record Result(ResultStatus status, Error? error = null)
    {
        public bool isSuccess => status == ResultStatus.SUCCESS;
        public string ToErrorString() => error == null ? status.ToString() : $"{error.message} [USER.{(int)status}.{(int)error.status}.{error.code}]";
    }

    const float StepTime = 30;
    const string SignUpKey = "SignUpAnonymous";
    const int AlreadyLinked = 208;

    sealed class State
    {
        public ParseAccountType LastProvider;
        public bool IsLoginRunning, IsLinkRunning;
    }

    static State Now => GameEngine.Current.Single<State>();
    static ParseAgent Agent => ParseAgent.Instance;

    public static bool IsUserAvailable => Agent.IsCurrentUserAvailable;
    public static bool IsUserDataAuthenticated => Agent.IsUserDataAuthenticated;
    public static bool IsGoogleLinked => Agent.isUserLinked(ParseAccountType.GOOGLE);
    public static bool IsFacebookLinked => Agent.isUserLinked(ParseAccountType.FACEBOOK);
    public static bool IsAnonymousUserAccount => !IsGoogleLinked && !IsFacebookLinked;
    /// Empty without a user.
    public static string UserId => Agent.UserId;

    static Result Failed(PFCode code, int backendCode, string message) => new(ResultStatus.FAILED, new(code, backendCode, message));

    /// The answer comes whether it worked or not.
    public static void SignUpAnonymousUser(Action<Result>? callback)
    {
        bool isAnswered = false;
        void Answer(PFCode code, int backendCode, string message)
        {
            if (isAnswered) return;
            isAnswered = true;
            TimeoutHelper.Instance.CancelTimeout(SignUpKey);
            if (code != PFCode.SUCCESS) Log.Warning($"No anonymous sign-up: {message}");
            callback.Raise(code == PFCode.SUCCESS ? new(ResultStatus.SUCCESS) : Failed(code, backendCode, message));
        }
        TimeoutHelper.Instance.SetTimeout(SignUpKey, StepTime, () => Answer(PFCode.PF_NO_EXCEPTION, -1, "Timeout"));
        Agent.signUpAnonymous(new(Answer));
    }

    /// Adds the login to the present account, or signs in where there is none yet.
    public static void Connect(ParseAccountType provider, Action<Result>? callback)
    {
        if (IsUserAvailable) Link(provider, callback);
        else Login(provider, callback);
    }

    static void Login(ParseAccountType provider, Action<Result>? callback)
    {
        if (Now.IsLoginRunning) { callback.Raise(InProgress); return; }
        Now.IsLoginRunning = true;
        void End(PFCode code, int backendCode, string message)
        {
            Now.IsLoginRunning = false;
            callback.Raise(code == PFCode.SUCCESS ? new(ResultStatus.SUCCESS) : Failed(code, backendCode, message));
        }
        Now.LastProvider = provider;
        Agent.checkAccountIsNull(provider, LocalProfile.Of(provider).Id, new((code, backendCode, message) =>
        {
            if (code == PFCode.SUCCESS) SignUp(provider, End);
            else if (code == PFCode.LOGIN_CREDENTIAL_USED) SignIn(provider, End);
            else End(code, backendCode, message);
        }));
    }

    static void Link(ParseAccountType provider, Action<Result>? callback)
    {
        if (Now.IsLinkRunning) { callback.Raise(InProgress); return; }
        Now.IsLinkRunning = true;
        void End(PFCode code, int backendCode, string message)
        {
            Now.IsLinkRunning = false;
            callback.Raise(code == PFCode.SUCCESS ? new(ResultStatus.SUCCESS) : new(StatusOfLink(code, backendCode), new(code, backendCode, message)));
        }
        Now.LastProvider = provider;
        var (id, proof) = LocalProfile.Of(provider);
        Agent.checkAccountIsNull(provider, id, new((code, backendCode, message) =>
        {
            if (code != PFCode.SUCCESS) End(code, backendCode, message);
            else if (provider == ParseAccountType.GOOGLE) Agent.linkUserGoogle(id, proof, new(End));
            else Agent.linkUserFacebook(id, proof, new(End));
        }));
    }

    static Result InProgress => new(ResultStatus.ACTION_IN_PROGRESS, new(PFCode.PF_NO_EXCEPTION, -1, "Account Action In Progress"));

    static ResultStatus StatusOfLink(PFCode code, int backendCode) => code switch
    {
        PFCode.LOGIN_CREDENTIAL_USED => ResultStatus.AUTH_DATA_USED_IN_ANOTHER_ACCOUNT,
        PFCode.PF_ERRORCODE when backendCode == AlreadyLinked => ResultStatus.AUTH_DATA_USED_IN_ANOTHER_ACCOUNT,
        PFCode.USER_ALREADY_LINKED => ResultStatus.ACCOUNT_AUTH_DATA_LINKED,
        _ => ResultStatus.FAILED,
    };

    static void SignUp(ParseAccountType provider, onPFDelegate callback)
    {
        var (id, proof) = LocalProfile.Of(provider);
        if (provider == ParseAccountType.GOOGLE) Agent.signUpGoogle(id, proof, callback);
        else Agent.signUpFacebook(id, proof, callback);
    }

    static void SignIn(ParseAccountType provider, onPFDelegate callback)
    {
        var (id, proof) = LocalProfile.Of(provider);
        if (provider == ParseAccountType.GOOGLE) Agent.signInGoogle(id, proof, callback);
        else Agent.signInFacebook(id, proof, callback);
    }

    /// To the account that holds the login asked for last. If that fails, the player is who he was.
    public static void SwitchAccount(Action<Result>? callback)
    {
        if (Now.LastProvider == ParseAccountType.ANONYMOUS) { callback.Raise(Failed(PFCode.PF_NO_EXCEPTION, -1, "Last Login Is Null")); return; }
        if (!IsUserAvailable) { callback.Raise(Failed(PFCode.PF_NO_EXCEPTION, -1, "User Is Null")); return; }
        string former = Agent.getLinkedID(ParseAccountType.ANONYMOUS);
        Agent.logoutCurrentUser(new((code, backendCode, message) =>
        {
            if (code != PFCode.SUCCESS) { callback.Raise(Failed(code, backendCode, message)); return; }
            SignIn(Now.LastProvider, new((code, _, _) =>
            {
                if (code == PFCode.SUCCESS) callback.Raise(new(ResultStatus.SUCCESS));
                else Agent.signInAnonymous(former, new((code, backendCode, message) => callback.Raise(Failed(code, backendCode, message))));
            }));
        }));
    }
}
