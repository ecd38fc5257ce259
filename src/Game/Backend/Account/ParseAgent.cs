/*
 * Runs account operations against the server and brings their answers into the game. A public
 * method first makes its local checks, then passes a function that starts the call to Run, or to
 * RunForUser when the answer is a user. Both end in the Complete routine, which waits, applies a
 * successful answer and raises the callback last. A user's answer goes through TakeIn, which
 * changes the save's owner before the client's user. The client's current user is the shared state
 * that the checks, the late-answer test and the save all depend on.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Account operations. Each reports once: a failed check inside the call, everything else in a later frame.
public sealed partial class ParseAgent : MonoSingleton<ParseAgent>
{
    readonly ParseAuthUtils auth = new();
    readonly BackendClient client = BackendClient.Current;
    /// <summary>
    /// Everybody who waits for the one anonymous sign-up under way. It is only meaningful together
    /// with isSigningUp, and both are reset in one step.
    /// </summary>
    onPFDelegate? anonymousSignUpCallbacks;
    bool isSigningUp;

    public new static ParseAgent Instance
    {
        get
        {
            // Creation comes first, so a caller needn't have set the agent up before.
            createInstanceIfNeed();
            return MonoSingleton<ParseAgent>.Instance;
        }
    }

    public static void createInstanceIfNeed()
    {
        if (!isInstanceReady) createInstance();
        // Stands outside the condition: the dispatcher is made sure of even when the agent is
        // already there.
        MainThreadDispatcher.CreateInstanceIfNeeded();
    }

    protected override void init()
    {
        base.init();
        GameObject.KeepAcrossScenes();
        // Read even when logging is off, so the warning about an unknown server set appears in
        // either case.
        var set = ParseSetting.CurrentServerSet;
        if (ParseSetting.isLogging) Log.Info("Use Set Name: " + set.name);
        // Registers the login providers with the backend client.
        auth.Initialize();
    }

    public bool IsConnectionReachable => Cloud.IsConnectionReachable;
    public bool IsCurrentUserAvailable => client.CurrentUser != null;
    public bool IsUserDataAuthenticated => client.IsAuthenticated;
    public bool IsUserDataAvailable => client.CurrentUser != null;
    /// Empty without a user.
    public string UserId => client.CurrentUser?.objectId ?? "";
    public JsonObject currentParseConfig => client.Config;

    public static PFCode checkTaskComplete(CloudCall task, out int errorCode, out string message)
    {
        (var status, errorCode, message) = ServerManager.checkTaskComplete(task, false);
        return status;
    }

    /// <summary>
    /// For this and the checks below, true means go on. False means the callback has already been
    /// told, so the caller only has to return and must not raise it again.
    /// </summary>
    public bool checkHasInternet(onPFDelegate? callback) => Check(IsConnectionReachable, callback, PFCode.NO_CONNECTION, "No Internet Connection");
    public bool checkIsNoUser(onPFDelegate? callback) => Check(!IsCurrentUserAvailable, callback, PFCode.USER_ALREADY_LOGIN, "User already Login");
    public bool checkIsUserLogin(onPFDelegate? callback) => Check(IsCurrentUserAvailable, callback, PFCode.USER_NO_LOGIN, "User no Login");
    public bool checkIsUserAuthenticated(onPFDelegate? callback) =>
        Check(IsUserDataAuthenticated, callback, PFCode.USER_DATA_NOT_AUTHENTICATED, "User Data Not Authenticated");
    public bool checkIsUserLinked(ParseAccountType type, onPFDelegate? callback) =>
        Check(isUserLinked(type), callback, PFCode.USER_NOT_LINKED, "User Not Linked to " + type);
    public bool checkIsUserUnlinked(ParseAccountType type, onPFDelegate? callback) =>
        Check(!isUserLinked(type), callback, PFCode.USER_ALREADY_LINKED, "User already Linked to " + type);

    /// <summary>
    /// One null or empty entry is enough to fail: "anna" with "" is refused before a call is
    /// started.
    /// </summary>
    static bool checkCredentials(onPFDelegate? callback, string message, params IEnumerable<string?> credentials) =>
        Check(!credentials.Any(string.IsNullOrEmpty), callback, PFCode.MISSING_CREDENTIAL, message);

    static bool Check(bool isMet, onPFDelegate? callback, PFCode failure, string message)
    {
        // A failed local check has -1 as its error code, since no server answer stands behind it.
        if (!isMet) callback.Raise(failure, -1, message);
        return isMet;
    }

    /// Somebody new, unless this installation knows whose game it is, however his login got lost. Callers that come while a sign-up is on its way share its user.
    public void signUpAnonymous(onPFDelegate? callback)
    {
        if (!checkHasInternet(callback) || !checkIsNoUser(callback)) return;
        // Joined before the test below, so a second caller is added to the list and then returns
        // without starting another call. Adding a null callback changes nothing.
        anonymousSignUpCallbacks += callback;
        if (isSigningUp) return;
        isSigningUp = true;
        // The connection is checked once more inside. A failure there also comes through this
        // function, so the flag is cleared then too.
        signInAsOwner((code, errorCode, message) =>
        {
            // The list is taken out and the state reset before anybody is told. A callback may
            // thus start a new sign-up without being lost or called twice.
            var callbacks = anonymousSignUpCallbacks;
            (isSigningUp, anonymousSignUpCallbacks) = (false, null);
            callbacks.Raise(code, errorCode, message);
        });
    }

    public void signUpAnonymous(string id, onPFDelegate? callback)
    {
        // The checks stop at the first that fails, so several faults still give one report.
        if (!checkHasInternet(callback) || !checkIsNoUser(callback) || !checkCredentials(callback, "Anonymous Id is null", id)) return;
        RunForUser(() => auth.SignUpAnonymousAsync(id), callback);
    }

    public void signInAnonymous(string id, onPFDelegate? callback)
    {
        if (!checkHasInternet(callback) || !checkIsNoUser(callback) || !checkCredentials(callback, "Missing Anonymous ID", id)) return;
        RunForUser(() => auth.LogInAnonymousAsync(id), callback);
    }

    public void signUp(string user, string password, string? email, onPFDelegate? callback)
    {
        if (!checkHasInternet(callback) || !checkIsNoUser(callback) || !checkCredentials(callback, "Username cannot be null/empty", user, password)) return;
        var data = new Dictionary<string, object?> { ["username"] = user, ["password"] = password };
        // Without an email the key is left out altogether, not sent empty.
        if (!string.IsNullOrEmpty(email)) data["email"] = email;
        RunForUser(() => Cloud.Call("signUp", data), callback);
    }

    public void signIn(string user, string password, onPFDelegate? callback)
    {
        if (!checkHasInternet(callback) || !checkIsNoUser(callback) || !checkCredentials(callback, "Username cannot be null/empty", user, password)) return;
        RunForUser(() => Cloud.Call("signIn", new Dictionary<string, object?> { ["username"] = user, ["password"] = password }), callback);
    }

    public void signInWithSessionToken(string sessionToken, onPFDelegate? callback)
    {
        if (!checkHasInternet(callback) || !checkIsNoUser(callback) || !checkCredentials(callback, "Session Token Empty!", sessionToken)) return;
        RunForUser(() => Cloud.Call("become", new Dictionary<string, object?> { ["sessionToken"] = sessionToken }), callback);
    }

    /// Signs in in the present user's place. Nothing changes before the answer brings the other's game; `leave` then ends the present one.
    public void switchUser(ParseAccountType type, Dictionary<string, string> authData, Action leave, onPFDelegate? callback)
    {
        if (!checkHasInternet(callback) || !checkIsUserLogin(callback)) return;
        // The present user stays in place while the call runs. On success `leave` runs first,
        // while he is still the client's user, then the log-out is sent without waiting for its
        // answer, and only then is the new user taken in.
        RunForUser(() => auth.LogInWithAuthDataAsync(ParseDefinition.convertParseTypeToString(type), authData), callback, leave: () =>
        {
            leave();
            Cloud.Call("logOut");
        });
    }

    /// For a game that has lost its user or his session: this installation vouches for him. Without a save it is whoever came furthest here, or somebody new.
    public void signInAsOwner(onPFDelegate? callback)
    {
        if (!checkHasInternet(callback)) return;
        // The present user goes before the save's owner. The id that is sent and the id that is
        // signed have to be the same, hence the one variable.
        string userId = UserId != "" ? UserId : SaveSystem.Instance.Owner;
        string proof = LoginCode.Sign(InstallationKey.Get(Application.DataFolder!), LoginCode.Owner, userId);
        RunForUser(() => Cloud.Call("logInAsOwner", new Dictionary<string, object?> { ["userId"] = userId, ["proof"] = proof }), callback);
    }

    public void syncCurrentUser(onPFDelegate? callback)
    {
        if (checkHasInternet(callback) && checkIsUserLogin(callback)) RunForUser(() => Cloud.Call("fetchUser"), callback);
    }

    public void saveUserData(onPFDelegate? callback)
    {
        // The login check has to pass before CurrentUser is used below without a null test.
        if (!checkHasInternet(callback) || !checkIsUserLogin(callback) || !checkIsUserAuthenticated(callback)) return;
        RunForUser(() => Cloud.Call("saveUser", new Dictionary<string, object?> { ["fields"] = client.CurrentUser!.fields }), callback);
    }

    public void logoutCurrentUser(onPFDelegate? callback)
    {
        // Forget runs only after a successful answer in time. After a failure the user stays
        // logged in locally.
        if (checkHasInternet(callback) && checkIsUserLogin(callback)) Run(() => Cloud.Call("logOut"), callback, _ => client.Forget());
    }

    public void syncConfigFile(onPFDelegate? callback)
    {
        // An answer that is no JSON object leaves an empty config, not null.
        if (checkHasInternet(callback)) Run(() => Cloud.Call("getConfig"), callback, answer => client.Config = answer as JsonObject ?? []);
    }

    /// Kept in memory until `saveUserData`.
    public bool setUserData<T>(string key, T data)
    {
        // Has no callback: false is the only sign that nothing was stored.
        if (!IsConnectionReachable || !IsUserDataAuthenticated) return false;
        client.CurrentUser!.fields[key] = WireJson.ToNode(data);
        return true;
    }

    public JsonNode? getUserData(string key) => IsConnectionReachable && IsUserDataAuthenticated ? client.CurrentUser!.fields[key] : null;

    /// For calls that answer the user.
    void RunForUser(Func<CloudCall> start, onPFDelegate? callback, Action<PFCode>? followUp = null, Action? leave = null)
    {
        // Remembers who asked, because the user may change during the wait. If "" asked and "B"
        // plays by now, an answer for "C" is refused, while one for "B" is accepted. The exception
        // becomes a PF_ERRORCODE report in Complete.
        string asker = UserId;
        Run(start, callback, answer =>
        {
            var user = answer.To<CloudUser>()!;
            if (UserId != asker && UserId != user.objectId) throw new InvalidOperationException("Somebody else plays by now");
            leave?.Invoke();
            TakeIn(user);
        }, followUp);
    }

    void TakeIn(CloudUser user)
    {
        // The game is taken off the user, so the client doesn't keep it along with him. Its
        // "current" entry goes to the save system as text, or "" if there is none. The cached
        // server records are replaced only if TakeOver says that they aren't this user's.
        var game = user.game ?? [];
        user.game = null;
        if (SaveSystem.Instance.TakeOver(user.objectId, game["current"]?.ToJsonString(WireJson.Options) ?? "")) ServerManager.ReplaceCacheData(game);
        client.TakeIn(user);
    }

    void Run(Func<CloudCall> start, onPFDelegate? callback, Action<JsonNode?> takeIn, Action<PFCode>? followUp = null) =>
        StartRoutine(Complete(start, callback, takeIn, followUp));

    /// An answer that comes too late changes nothing.
    static IEnumerator<Wait> Complete(Func<CloudCall> start, onPFDelegate? callback, Action<JsonNode?> takeIn, Action<PFCode>? followUp)
    {
        // `using` disposes of the call when the routine ends, whatever the outcome.
        using var call = new ServerCall(start, TimeoutHelper.CreateTimeout(ServerManager.TimeLimit));
        yield return call.Answered;
        var (status, errorCode, message) = call.Outcome;
        // Overrides even a success, so that the next line skips takeIn.
        if (call.IsOverdue) status = PFCode.PF_ERRORCODE;
        // An answer that can't be applied counts as a failed call, so the callback still gets its
        // report.
        try { if (status == PFCode.SUCCESS) takeIn(call.Answer); }
        catch (Exception e) { (status, message) = (PFCode.PF_ERRORCODE, e.Message); }
        // Left out when the call never started. Otherwise it gets the final status, before the
        // callback does.
        if (call.StartError == null) followUp?.Invoke(status);
        callback.Raise(status, errorCode, message);
    }
}
