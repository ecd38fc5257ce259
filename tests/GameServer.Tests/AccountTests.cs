/*
 * Checks how the server ties logins, sessions and accounts together. Each test starts with a fresh
 * `TestServer`, which already has an anonymous user, and calls server functions by name. `Google`
 * builds the parameters of a login with a code signed by the installation's key, and `ErrorOf`
 * expects a call to fail and gives back its error code. Calls that name no session are made with
 * the one the server helper holds, so tests that act for somebody else pass that user's token.
 */
namespace Trovanites.GameServer.Tests;

public sealed class AccountTests : IDisposable
{
    readonly TestServer server = new();
    public void Dispose() => server.Dispose();

    /// <summary>
    /// Without a given code the right one is signed for this id. A test passes its own code to be
    /// refused.
    /// </summary>
    object Google(string id, string? code = null) =>
        new { authType = "google", authData = new { id, auth_code = code ?? LoginCode.Sign(InstallationKey.Get(server.Folder), "google", id) } };
    /// <summary>
    /// Fails the test if the call succeeds, so a comparison with its result also proves that an
    /// error came.
    /// </summary>
    int ErrorOf(string function, object parameters, string? session = null) =>
        Assert.Throws<CloudException>(() => server.Call(function, parameters, session: session)).Error.Code;

    [Fact]
    public void A_login_belongs_to_one_user()
    {
        var linked = server.Call<CloudUser>("link", Google("g1"));
        Assert.Equal(["anonymous", "google"], linked.authData.Keys);
        // An id that nobody has linked makes a new user, while `g1` below leads back to the one
        // who linked it.
        var other = server.Call<CloudUser>("logIn", Google("g2"));
        Assert.NotEqual(server.User.objectId, other.objectId);
        Assert.Equal(server.User.objectId, server.Call<CloudUser>("logIn", Google("g1")).objectId);

        // A login that is taken is refused both to another user who wants to link it and to a new
        // sign-up.
        Assert.Equal(CloudError.AccountAlreadyLinked, ErrorOf("link", Google("g1"), other.sessionToken));
        Assert.Equal(CloudError.AccountAlreadyLinked, ErrorOf("signUpWith", Google("g1")));
        Assert.Equal((1, 0), (server.Call<int>("countUsers", new { authType = "google", id = "g1" }), server.Call<int>("countUsers", new { authType = "google", id = "g3" })));
        // Linking with empty data takes the logins away: this user came in with `g2` and has none
        // left.
        Assert.Empty(server.Call<CloudUser>("link", new { authType = "google", authData = new { } }, other.sessionToken).authData);
    }

    [Fact]
    public void Only_proven_logins_count()
    {
        // A forged code gets the same error as a wrong password further down, while a missing id
        // and an unknown service have errors of their own.
        Assert.Equal(CloudError.ObjectNotFound, ErrorOf("logIn", Google("g1", "forged")));
        Assert.Equal(CloudError.LinkedIdMissing, ErrorOf("logIn", new { authType = "google", authData = new { } }));
        Assert.Equal(CloudError.UnsupportedService, ErrorOf("logIn", new { authType = "xiaomi", authData = new { id = "a", login_token = "t" } }));

        server.Call("signUp", new { username = "mole", password = "tunnel" });
        Assert.Equal(CloudError.UsernameTaken, ErrorOf("signUp", new { username = "mole", password = "other" }));
        // The password differs only in its capital letter, so case counts.
        Assert.Equal(CloudError.ObjectNotFound, ErrorOf("signIn", new { username = "mole", password = "Tunnel" }));
        Assert.Equal("mole", server.Call<CloudUser>("signIn", new { username = "mole", password = "tunnel" }).username);
    }

    [Fact]
    public void A_session_ends_with_the_log_out()
    {
        string session = server.User.sessionToken!;
        server.Call("saveUser", new { fields = new { data = 5 } });
        Assert.Equal(5, (int)server.Call<CloudUser>("become", new { sessionToken = session }).fields["data"]!);
        server.Call("logOut");
        // After the log-out a plain call throws, while a sealed one answers with a status instead.
        Assert.Equal(CloudError.InvalidSession, ErrorOf("fetchUser", new { }));
        Assert.Equal((int)PlayerActionStatus.USER_IS_NULL, (int)server.Sealed("submitPlayerAction", new { })["status"]!);
    }

    [Fact]
    public void The_installation_lets_its_own_player_back_in()
    {
        // The proof is the user's id signed with the installation's key for the purpose `Owner`.
        CloudUser Enter(string user) => server.Call<CloudUser>("logInAsOwner", new { userId = user, proof = LoginCode.Sign(InstallationKey.Get(server.Folder), LoginCode.Owner, user) });
        server.Set(turn => turn.Player.maxStage = 5);
        // A stranger has logged in since, yet an empty id must still lead to the player with the
        // progress, just as his own id does.
        server.Call("logIn", new { authType = "anonymous", authData = new { id = "stranger" } });
        Assert.Equal([server.User.objectId, server.User.objectId], [Enter("").objectId, Enter(server.User.objectId).objectId]);
        // An id that the server doesn't know gets an anonymous account under that same id, if the
        // proof fits.
        var lost = Enter("ab12");
        Assert.Equal(("ab12", "anonymous"), (server.Call<CloudUser>("become", new { lost.sessionToken }).objectId, lost.authData.Keys.Single()));
        Assert.Equal(CloudError.ObjectNotFound, ErrorOf("logInAsOwner", new { userId = server.User.objectId, proof = LoginCode.Sign("another key", LoginCode.Owner, server.User.objectId) }));
        // The proof is right here, so it is the form of the id that is refused.
        Assert.Equal(CloudError.ObjectNotFound, Assert.Throws<CloudException>(() => Enter("a.b")).Error.Code);
    }

    [Fact]
    public void Accounts_answer_only_their_own_session()
    {
        Assert.Equal("anonymous", (string?)server.Call("CheckAccountLinkage", new { userId = server.User.objectId })!["message"]![0]);
        // These functions report a foreign id by a negative status in the answer and don't throw.
        Assert.Equal(-20, (int)server.Call("CheckAccountLinkage", new { userId = "somebody" })!["status"]!);
        Assert.Equal(-21, (int)server.Call("MergeAccount", new { primaryId = server.User.objectId, secondaryId = "somebody", data = new { } })!["status"]!);
        Assert.Equal(0, (int)server.Call("extendSessionToken")!["status"]!);
    }
}
