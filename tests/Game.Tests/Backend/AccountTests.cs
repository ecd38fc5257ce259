/*
 * Checks signing up, signing in, linking and losing a login against a test server, along with the
 * answers each operation gives. Do turns a callback into a plain return value: it starts the
 * operation, runs the game until the answer is there and hands it back. Where an answer must come
 * at once, or must be held or broken, the tests use the agent or the network directly. Folder and
 * game come from the base class, and a restart in the same folder shows what the device remembers.
 */
using onPFDelegate = System.Action<Trovanites.Game.PFCode, int, string>;
using static Trovanites.Game.PFCode;

namespace Trovanites.Game.Tests;

public sealed class AccountTests : RestartTest
{
    FaultyNetwork network = null!;

    public AccountTests() => game = Start();

    /// <summary>
    /// Each start puts a new network into the field, so faults and recorded calls do not carry
    /// over.
    /// </summary>
    TestGame Start() => new(folder, server => network = new(server));

    static ParseAgent Agent => ParseAgent.Instance;

    /// What a login provider hands out.
    string Code(string id) => LoginCode.Sign(InstallationKey.Get(folder), "google", id);

    (PFCode Code, int Error, string Message) Do(Action<onPFDelegate> operation)
    {
        (PFCode, int, string)? answer = null;
        // A second answer fails the assertion. The extra second after the first one gives such a
        // late double the time to show up.
        operation((code, error, message) =>
        {
            Assert.Null(answer);
            answer = (code, error, message);
        });
        game.RunUntil(() => answer != null);
        game.Run(1);
        return answer!.Value;
    }

    /// <summary>
    /// Each row gives: online or not, user present or not, the call, then the expected code and
    /// text. Some rows break two rules at once and so fix the order of the checks: linking Facebook
    /// offline without a user reports the missing user, while checking an empty Google id offline
    /// reports the connection.
    /// </summary>
    public static TheoryData<bool, bool, Action<ParseAgent, onPFDelegate>, PFCode, string> Refusals => new()
    {
        { false, false, (a, c) => a.signUpAnonymous(c), NO_CONNECTION, "No Internet Connection" },
        { true, true, (a, c) => a.signUpAnonymous(c), USER_ALREADY_LOGIN, "User already Login" },
        { true, false, (a, c) => a.signUpAnonymous("", c), MISSING_CREDENTIAL, "Anonymous Id is null" },
        { true, false, (a, c) => a.signUp("fox", "", null, c), MISSING_CREDENTIAL, "Username cannot be null/empty" },
        { true, false, (a, c) => a.logoutCurrentUser(c), USER_NO_LOGIN, "User no Login" },
        { true, false, (a, c) => a.signUpGameCenter("id", "url", "sig", "", "time", "bundle", c), MISSING_CREDENTIAL, "Missing Game Center Login Credentials" },
        { true, false, (a, c) => a.signUpXiaoMi("id", "", true, c), MISSING_CREDENTIAL, "Missing Xiao Mi Login Credentials" },
        { false, false, (a, c) => a.linkUserFacebook("id", "token", c), USER_NO_LOGIN, "User no Login" },
        { true, false, (a, c) => a.unlinkUserFacebook(c), USER_NOT_LINKED, "User Not Linked to FACEBOOK" },
        { true, true, (a, c) => a.updateGPGamesAuthData("id", "code", c), USER_NOT_LINKED, "User Not Linked to GOOGLE_PLAY_GAMES" },
        { false, false, (a, c) => a.checkAccountIsNull(ParseAccountType.GOOGLE, "", c), NO_CONNECTION, "No Internet Connection" },
        { true, false, (a, c) => a.extendSessionToken(c), USER_NO_LOGIN, "User no Login" },
        { true, false, (a, c) => a.mergeAccount("", "", [], c), MISSING_CREDENTIAL, "Primary Id is Null" },
    };

    [Theory]
    [MemberData(nameof(Refusals))]
    public void Checks_answer_at_once_and_send_nothing(bool isOnline, bool hasUser, Action<ParseAgent, onPFDelegate> operation, PFCode code, string message)
    {
        // Signing up needs the server, so it comes before the connection is cut, and its calls are
        // cleared so that they do not count below.
        if (hasUser) Do(Agent.signUpAnonymous);
        network.Calls.Clear();
        network.IsConnectionReachable = isOnline;
        (PFCode, string)? answer = null;
        operation(Agent, (c, _, m) => answer = (c, m));
        // No frame is run between the call and this check, so the answer must have come within the
        // call itself.
        Assert.Equal((code, message), answer);
        Assert.Empty(network.Calls);
    }

    [Fact]
    public void The_user_stays_signed_in_between_starts()
    {
        Assert.Equal(SUCCESS, Do(Agent.signUpAnonymous).Code);
        // Both ids are noted now: after the logout the agent no longer tells the login, yet it is
        // needed to sign in again.
        string user = BackendClient.Current.CurrentUser!.objectId, id = Agent.getLinkedID(ParseAccountType.ANONYMOUS);
        Assert.True(Agent.setUserData("data", 5));
        Assert.Equal(SUCCESS, Do(Agent.saveUserData).Code);

        game.Dispose();
        game = Start();
        // Nothing has signed in since the restart, so user, login and data must come from the
        // device.
        Assert.Equal((user, id, 5), (BackendClient.Current.CurrentUser!.objectId, Agent.getLinkedID(ParseAccountType.ANONYMOUS), Agent.getUserData("data").To<int>()));
        Assert.Equal(SUCCESS, Do(Agent.extendSessionToken).Code);
        Assert.Equal(SUCCESS, Do(Agent.logoutCurrentUser).Code);
        Assert.Equal((false, ""), (Agent.IsCurrentUserAvailable, Agent.getLinkedID(ParseAccountType.ANONYMOUS)));
        Assert.Equal(SUCCESS, Do(c => Agent.signInAnonymous(id, c)).Code);
        Assert.Equal(user, BackendClient.Current.CurrentUser!.objectId);
    }

    [Fact]
    public void Who_has_lost_his_session_gets_a_new_one()
    {
        Do(Agent.signUpAnonymous);
        string user = Agent.UserId, file = Path.Combine(folder, "user.json");
        // The first replacement puts an x before the token, so "abc" becomes "xabc" and is wrong;
        // the second renames the field, so there is none. The second round finds a token to spoil
        // because the first has stored a new one.
        foreach (string token in (string[])["\"sessionToken\":\"x", "\"other\":\""])
        {
            Lose(token);
            game.Run(ServerManager.Instance.LoadAsync());
            // The same user must come back, and the version must come from the server rather than
            // from the cache.
            Assert.Equal((user, CurrentGame.Content.Game.VersionCode, false), (Agent.UserId, ServerManager.Instance.ServerCurrentVersion, ServerManager.Instance.IsLoadedFromCache));
        }
        // A server that stays silent holds nobody up.
        Lose("\"other\":\"");
        network.LosesAnswers = true;
        // Coming to an end is what is checked here, so no assertion follows.
        game.Run(ServerManager.Instance.LoadAsync());

        // The file is edited between Dispose and Start: the old game can no longer write over it,
        // and the new one reads the spoilt text.
        void Lose(string token)
        {
            game.Dispose();
            File.WriteAllText(file, File.ReadAllText(file).Replace("\"sessionToken\":\"", token));
            game = Start();
        }
    }

    [Fact]
    public void A_login_belongs_to_one_user()
    {
        Do(Agent.signUpAnonymous);
        // Success means that nobody uses the login yet. Once it is linked, the same question is
        // answered with LOGIN_CREDENTIAL_USED.
        Assert.Equal(SUCCESS, Do(c => Agent.checkAccountIsNull(ParseAccountType.GOOGLE, "fox", c)).Code);
        Assert.Equal(SUCCESS, Do(c => Agent.linkUserGoogle("fox", Code("fox"), c)).Code);
        Assert.Equal("fox", Agent.getLinkedID(ParseAccountType.GOOGLE));
        Assert.Equal((USER_ALREADY_LINKED, -1, "User already Linked to GOOGLE"), Do(c => Agent.linkUserGoogle("fox", Code("fox"), c)));
        // The user is linked to "fox", so renewing the data for "hen" is refused even though the
        // code for "hen" is properly signed.
        Assert.Equal((INVALID_ID, -1, "Update AuthData for Invalid Google Id"), Do(c => Agent.updateGoogleAuthData("hen", Code("hen"), c)));
        Assert.Equal(LOGIN_CREDENTIAL_USED, Do(c => Agent.checkAccountIsNull(ParseAccountType.GOOGLE, "fox", c)).Code);

        List<string>? linked = null;
        Agent.checkAccountLinkage(BackendClient.Current.CurrentUser!.objectId, (_, _, _, types) => linked = types);
        game.RunUntil(() => linked != null);
        Assert.Equal(["anonymous", "google"], linked!.Order());

        Do(Agent.logoutCurrentUser);
        // The linked login still belongs to the first user after the logout, so it cannot found a
        // second account, but it can sign in to the first.
        Assert.Equal((PF_ERRORCODE, 208, "Account already Linked!"), Do(c => Agent.signUpGoogle("fox", Code("fox"), c)));
        Assert.Equal(SUCCESS, Do(c => Agent.signInGoogle("fox", Code("fox"), c)).Code);
        Assert.Equal(SUCCESS, Do(Agent.unlinkUserGoogle).Code);
        Assert.False(Agent.isUserLinked(ParseAccountType.GOOGLE));
    }

    [Fact]
    public void A_cancelled_call_ends_without_its_answer()
    {
        network.HeldAnswer = "logIn";
        var reason = new CancellationTokenSource();
        var call = new ParseAuthUtils().LogInAnonymousAsync("fox", reason.Token);
        Assert.False(call.IsDone);
        reason.Cancel();
        // Waits until the server has finished, so that there is a real answer to deliver after the
        // cancellation. The call must stay cancelled and keep no result.
        game.Server.WaitIdle();
        network.Deliver();
        Assert.Equal((PF_CANCELLED, -1, "Task Cancelled."), ServerManager.checkTaskComplete(call, false));
        Assert.Null(call.Result);
    }

    [Fact]
    public void Another_users_sign_in_makes_room_for_his_run()
    {
        SaveSystem.Instance.SetSaveData("{}");
        Do(Agent.signUpAnonymous);
        string first = Agent.getLinkedID(ParseAccountType.ANONYMOUS);
        // Signing up with nobody signed in before keeps the run already on the device; it now
        // belongs to the new user.
        Assert.Equal("{}", SaveSystem.Instance.GetSaveData());
        Preferences.SetText("CACHEDATA", "{}");
        Do(Agent.logoutCurrentUser);
        Do(c => Agent.signInGoogle("fox", Code("fox"), c));
        // The first user's run must be out of the way, and the cache, spoilt on purpose above,
        // must have been filled anew for the second.
        Assert.Equal("", SaveSystem.Instance.GetSaveData());
        Assert.Contains("gems", Preferences.GetText("CACHEDATA"));

        // He begins anew, and then the first one comes back.
        SaveSystem.Instance.SetSaveData("""{"VERSION":1}""");
        Do(Agent.logoutCurrentUser);
        Do(c => Agent.signInAnonymous(first, c));
        // The first run returns although the second user has saved since, so the device keeps them
        // apart by user.
        Assert.Equal("{}", SaveSystem.Instance.GetSaveData());
    }

    [Fact]
    public void A_server_that_refuses_or_breaks_is_an_answer_too()
    {
        // The server itself refuses this code, as it was not signed with the installation's key
        // like those from Code.
        Assert.Equal(PF_ERRORCODE, Do(c => Agent.signUpGoogle("fox", "forged", c)).Code);
        // The next two faults take the server's place: an exception is reported with its own
        // message, and a reply that holds no user counts as an error. Neither may leave a user
        // signed in.
        network.Answer = _ => throw new IOException("Broken");
        Assert.Equal((TRY_CATCH_ERROR, -1, "Broken"), Do(Agent.signUpAnonymous));
        network.Answer = _ => FaultyNetwork.Answered("no user");
        Assert.Equal(PF_ERRORCODE, Do(Agent.signUpAnonymous).Code);
        Assert.False(Agent.IsCurrentUserAvailable);
    }
}
