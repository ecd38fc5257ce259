/*
 * Signs the player in and out of the games service and hands out his ids, his name and an auth
 * code. setupClient and connect both lead to SignIn, whose answer ends in OnLoginResult: it runs
 * afterLogin, compares the account with the last one, stores the outcome and tells the waiting
 * callbacks. loginEnds marks a running attempt, and logout clears what belongs to the player who
 * leaves.
 */
namespace Trovanites.Game;

/// The game's only way to the games service.
public sealed partial class GameAgent : Plugin<GameAgent>
{
    /// <summary>
    /// Under SIGN_IN_STATE a 1 stands for a failed sign-in and keeps setupClient from trying again.
    /// A successful one or a logout writes 0.
    /// </summary>
    const string SIGN_IN_STATE = "GplayNowSignIn", LOGIN_ID = "gservice_id";

    /// A service may stay silent.
    const double LoginPatience = 30;

    Action? afterLogin;
    double loginEnds;
    Action<GSCode>? loginCallback;
    Action<GSCode, string>? authCallback;

    /// For small secrets on this machine.
    public IAS Sec { get; set; } = new ISec(InstallationKey.Get(Application.DataFolder!));
    /// <summary>
    /// A sign-in begun at 100 seconds counts as running until 130, unless an answer sets loginEnds
    /// to 0 before. After that a new attempt may start even if no answer came.
    /// </summary>
    public bool IsLoggingIn => Clock.Real < loginEnds;
    /// Who signed in is who signed in here last.
    public bool IsSameAccount { get; private set; }

    public event Action<Achievement[]>? OnAchievementLoaded;
    /// Small values that another device has changed.
    public event Action<iCloudDataChanged>? OniCloudDataExternalChanged;

    static IGamesService Service => Games;

    public bool IsLogined => Service.IsSignedIn;
    public string AccountId => IsLogined ? Service.PlayerId : "";
    public string getAccountName() => IsLogined ? Service.PlayerName : "";
    public string GoogleId => IsLogined ? Service.GoogleId : "";

    public void invokeiCloudChanged(iCloudDataChanged changed) => OniCloudDataExternalChanged.Raise(changed);

    /// Signs in without a question, unless the player refused last time.
    public void setupClient()
    {
        if (!GServiceSetting.Instance.isUseAutoLogin || Preferences.GetInt(SIGN_IN_STATE) == 1 || IsLoggingIn || IsLogined) return;
        SignIn(true);
    }

    public void connect(Action<GSCode>? callback)
    {
        if (IsLoggingIn) callback.Raise(GSCode.LOGGING_IN);
        else if (IsLogined) callback.Raise(GSCode.SUCCESS);
        else
        {
            // Added before SignIn, because an exception there leads to OnLoginResult within the
            // same call.
            loginCallback += callback;
            SignIn(false);
        }
    }

    void SignIn(bool silently)
    {
        loginEnds = Clock.Real + LoginPatience;
        // An exception counts as a refused sign-in, so those who wait are told and loginEnds is
        // reset.
        try { Service.SignIn(silently, OnLoginResult); }
        catch (Exception e)
        {
            Log.Warning($"The games service can't sign in: {e.Message}");
            OnLoginResult(false);
        }
    }

    /// <summary>
    /// Such a callback hears one result: OnLoginResult empties the list before raising it.
    /// </summary>
    public void addExtraLoginCallback(Action<GSCode> callback) => loginCallback += callback;
    public void removeExtraLoginCallback(Action<GSCode> callback) => loginCallback -= callback;

    void OnLoginResult(bool isIn)
    {
        loginEnds = 0;
        if (isIn)
        {
            afterLogin.Raise();
            if (GServiceSetting.Instance.isAutoRetrieveAchv) getAchievements();
        }
        if (loginCallback is not { } waiting) return;
        loginCallback = null;
        // Done before the callbacks run, so that they find IsSameAccount settled.
        if (isIn) CheckSameAccount();
        Preferences.SetInt(SIGN_IN_STATE, isIn ? 0 : 1);
        waiting.Raise(isIn ? GSCode.SUCCESS : GSCode.FAIL);
    }

    void CheckSameAccount()
    {
        string file = QuorvantaUtils.make64(LOGIN_ID);
        IsSameAccount = false;
        try
        {
            // No file means that nobody signed in here before, and that counts as the same
            // account. A file that can't be decrypted counts as another. Either id may match the
            // stored one.
            QuorvantaUtils.ReadFromFile(file, out byte[]? known);
            IsSameAccount = known == null || Sec.TryDecrypt(known, out string id) && (id == GoogleId || id == AccountId);
            // The present id becomes the one that the next sign-in is compared with.
            QuorvantaUtils.SaveToFile(file, Sec.Encrypt(GoogleId));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error("checkSameAccount Encryption Fail!\n" + e.Message); }
        GServiceSetting.Tell($"Check Same Account : {IsSameAccount}");
    }

    public void logout(Action<GSCode>? callback)
    {
        if (IsLoggingIn)
        {
            callback.Raise(GSCode.LOGGING_IN);
            return;
        }
        // Reached only when no sign-in is running; otherwise its late answer could undo the
        // logout.
        Service.SignOut();
        // These percentages belong to the player who leaves. Kept, they would have the next
        // player's reports answered with ALREADY_REPORTED.
        reached.Clear();
        (IsSameAccount, afterLogin, readCallback, writeCallback) = (false, null, null, null);
        Preferences.SetInt(SIGN_IN_STATE, 0);
        callback.Raise(GSCode.SUCCESS);
    }

    /// With just these blanks.
    static string AuthDataOf(string id, string code) => $"{{\"id\": {WireJson.ToText(id)},\"auth_code\": {WireJson.ToText(code)}}}";

    /// Answers with id and code as a JSON text. A new request takes the place of the last.
    public void getAuthData(Action<GSCode, string>? callback, bool isGPGames)
    {
        if (callback == null) return;
        if (!IsLogined) callback(GSCode.NOT_LOGINED, "Not Logged In");
        else if (!GServiceSetting.Instance.isEnableAuthData) callback(GSCode.AUTH_DISABLED, "Auth Data Retrieval Disabled");
        else
        {
            authCallback = callback;
            Service.GetServerAuthCode((works, code) =>
            {
                // An answer that finds no callback waiting is dropped.
                if (authCallback is not { } waiting) return;
                authCallback = null;
                // isGPGames chooses the player's id within the games service, otherwise that of
                // the whole account goes with the code.
                if (works) waiting(GSCode.SUCCESS, AuthDataOf(isGPGames ? AccountId : GoogleId, code));
                else waiting(GSCode.FAIL, "Request server auth code failed.");
            });
        }
    }
}
