/*
 * Drives a panel of account buttons and reports their answers through one string, msg, which
 * OnUpdate writes to the label. A click handler calls the agent, whose callback replaces msg and
 * may raise two flags. The next update acts on those flags, refreshing the panels and fetching the
 * user's data, then lowers both. The chosen login method picks an entry of Logins, and WithType
 * hands its account type to the link operations.
 */
using System.Text.Json.Nodes;
using Trovanites.Game;

namespace Trovanites.Gallery;

/// Every account operation on a button, for each kind of login. The answers stand below.
sealed partial class ParseDemoScript : Component
{
    enum LoginMethod { Normal, Anonymous, Facebook, GooglePlayGames, GameCenter, XiaoMi, SignInWithApple, Google }

    const string DataKey = "data";

    string msg = "";
    LoginMethod m_loginMethod;
    /// <summary>
    /// Callbacks raise these and OnUpdate lowers them. The first starts true, so the first update
    /// fills the panels.
    /// </summary>
    bool m_needUpdateLogin = true, m_needFetchData;

    static ParseAgent Agent => ParseAgent.Instance;

    /// <summary>
    /// The enum value is the index, so Logins has to keep the order of LoginMethod: GooglePlayGames
    /// reads entry 3.
    /// </summary>
    Login Current => Logins[(int)m_loginMethod];

    protected override void OnStart() => m_needFetchData = Agent.IsCurrentUserAvailable;

    protected override void OnUpdate()
    {
        if (m_needUpdateLogin) RefreshPanels();
        // Added to msg, not put in its place, so the login or logout result that raised the flag
        // stays readable above the fetch answer.
        if (m_needFetchData) msg += "\n" + Fetch();
        (m_needUpdateLogin, m_needFetchData) = (false, false);
        message.Value = Text.Escape(msg);
    }

    public void OnFetchDataClicked() => msg = Fetch();

    /// <summary>
    /// Returns without waiting. With no user it clears the field, and with data on hand it shows
    /// the entry under DataKey, or nothing if there is none. Otherwise it starts a sync whose
    /// callback raises m_needFetchData, so a later update comes back here.
    /// </summary>
    string Fetch()
    {
        if (!Agent.IsCurrentUserAvailable)
        {
            data.Text = "";
            return "Please Login Before Fetch Data";
        }
        if (Agent.IsUserDataAvailable)
        {
            data.Text = Agent.getUserData(DataKey)?.ToString() ?? "";
            return "Get Data Directly: " + data.Text;
        }
        Agent.syncCurrentUser(Tell("SyncUser Result: ", fetchesData: true));
        return "Sync User Before Get Data";
    }

    /// <summary>
    /// Builds a callback: label and flags are fixed now, the result comes later. The flags are
    /// raised whatever the code, and or-ed in, so an answer that needs no refresh can't cancel one
    /// already asked for.
    /// </summary>
    Action<PFCode, int, string> Tell(string label, bool updatesLogin = false, bool fetchesData = false) => (code, errorCode, text) =>
    {
        msg = $"{label}{code}, Parse Err Code: {NameOf(errorCode)}, message: {text}";
        m_needUpdateLogin |= updatesLogin;
        m_needFetchData |= fetchesData;
    };

    /// <summary>
    /// Looks through the public constants of CloudError for an int with this value. IsLiteral is
    /// checked first because GetRawConstantValue throws on a field that is no constant. A number
    /// without a name is shown as it is.
    /// </summary>
    static string NameOf(int errorCode) =>
        typeof(CloudError).GetFields().FirstOrDefault(f => f.IsLiteral && f.GetRawConstantValue() is int code && code == errorCode)?.Name ?? errorCode.ToString();

    Action<PFCode, int, string> onLoginDone => Tell("Login Result: ", updatesLogin: true, fetchesData: true);

    public void OnLogoutClicked() => Agent.logoutCurrentUser(Tell("Logout Result: ", updatesLogin: true, fetchesData: true));

    /// Not for `Normal`, which is no login that one links.
    void WithType(Action<ParseAccountType> act)
    {
        if (m_loginMethod == LoginMethod.Normal) msg = NotSupported;
        else act(Current.Type);
    }

    public void OnIsLinkedClicked() => WithType(type => msg = $"Check if Account is Linked With {m_loginMethod} : {Agent.isUserLinked(type)}");

    public void OnCheckAccountAvailableClicked() => WithType(type => Agent.checkAccountIsNull(type, Texts[0], (code, errorCode, text) =>
        msg = $"Check Account Null Result: {(code == PFCode.SUCCESS ? "Account is Null" : code)}, Parse Err Code: {NameOf(errorCode)}, Message: {text}"));

    public void OnGetUserIdClicked() => WithType(type =>
        msg = Agent.getLinkedID(type) is { Length: > 0 } id ? "Your Linked Id: " + id : "You are not linked to current Service Yet!");

    public void OnSyncConfigClicked() => Agent.syncConfigFile((code, _, _) => msg = $"Config Sync Result: {code == PFCode.SUCCESS}");
    public void OnExtendSessionClicked() => Agent.extendSessionToken(Tell("Extend Session Token Result: "));

    public void OnSaveDataClicked()
    {
        Agent.setUserData(DataKey, data.Text);
        Agent.saveUserData(Tell("Save Data Result: "));
    }

    public void OnGetServerDateClicked() => CallCloud("getServerTime", nameof(OnGetServerDateClicked), static answer => $", date: {JsonValue.Create(answer).To<DateTime>():s}");
    public void OnGetRandomUserIdClicked() => CallCloud("getRandomUserId", nameof(OnGetRandomUserIdClicked), static answer => ", id: " + answer);

    void CallCloud(string function, string button, Func<string, string> read)
    {
        msg = button;
        Agent.callCloudFunction<string>(function, [], (code, errorCode, text, answer) =>
        {
            // Tell assigns msg, so it has to run before the answer is added to it.
            Tell("Server Date Result: ")(code, errorCode, text);
            if (answer != null) msg += read(answer);
        });
    }

    public void OnCheckLinkageClicked()
    {
        msg = nameof(OnCheckLinkageClicked);
        Agent.checkAccountLinkage(firstId.Text, (code, errorCode, text, types) =>
            msg = $"Check Linkage Result: {code}, Parse Err Code: {NameOf(errorCode)}, message: {text}, Content: {string.Join(',', types ?? [])}");
    }

    public void OnCheckMergeClicked()
    {
        msg = nameof(OnCheckMergeClicked);
        Agent.checkMergeAccount(firstId.Text, secondId.Text, [DataKey, "any field"], (code, errorCode, text, entries) =>
            msg = $"Check Linkage Result: {code}, Parse Err Code: {NameOf(errorCode)}, message: {text}, Content:\n{string.Concat((entries ?? []).Select(static e => $"{e.Key}: {e.Value}\n"))}");
    }

    public void OnMergeClicked()
    {
        msg = nameof(OnMergeClicked);
        Agent.mergeAccount(firstId.Text, secondId.Text, new() { [DataKey] = EffectRandom.Range(0, 180).ToString() }, onMergeBack);
    }

    /// A session token is as good as a password: it is used, never shown.
    void onMergeBack(PFCode code, int errorCode, string text)
    {
        // Null means failure or an empty text, which is not the same as an empty object: "{}"
        // parses to no entries and ends in "No need relogin", while an object with a sessionToken
        // leads to a new login.
        var entries = code == PFCode.SUCCESS && text != "" ? JsonNode.Parse(text)!.AsObject() : null;
        string? token = (string?)entries?["sessionToken"];
        msg = $"On Merge Result: {code}, Parse Err Code: {NameOf(errorCode)}, message: {(token != null ? text.Replace(token, "***") : text)}";
        if (entries == null) return;
        msg += entries.Count > 0 ? "\nNeed relogin" : "\nNo need relogin";
        if (entries.Count == 0) return;
        // The sign-in waits in the logout's callback, so the old user is dealt with first. It
        // follows whatever code the logout gives.
        Agent.logoutCurrentUser((_, _, _) => Agent.signInWithSessionToken(token ?? "", onLoginDone));
    }

    public static void OnQuitClicked() => Application.Quit();
}
