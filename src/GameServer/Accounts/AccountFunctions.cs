/*
 * Answers the game's requests about accounts: logging in, signing up, linking logins, and reading
 * or saving a user's fields. Each way in hands Enter a function that finds or creates a user id;
 * Enter runs it in a transaction, begins a session, describes the user and then adds a preview of
 * the game. The login table leads from a type and id to a user, while names, passwords, fields and
 * the session stand in the user table. The other calls mostly take their user from the request.
 */
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// Users, their logins and sessions. A login id belongs to one user, who has at most one of each type.
sealed class AccountFunctions(Request request)
{
    const string Anonymous = "anonymous";
    /// Where each provider's code stands in the login data.
    static readonly Dictionary<string, string> codeKeys = new() { ["google"] = "auth_code", ["gpgames"] = "auth_code", ["facebook"] = "access_token", ["siwa"] = "idToken" };

    readonly Server server = request.Server;
    readonly Database database = request.Server.Store.Database;

    /// <summary>
    /// Twenty lowercase hex digits. Without a dot in it, an id can stand in a session token, whose
    /// parts are split at dots.
    /// </summary>
    public static string NewId() => RandomNumberGenerator.GetHexString(20, lowercase: true);

    /// The user who holds the login, or a new one.
    [Answers("logIn")]
    public CloudUser LogIn(string authType, Dictionary<string, string> authData) =>
        Enter(() => Holder(authType, Verify(authType, authData)) ?? Create(authType, authData));

    /// As a login, but only for an id that nobody holds.
    [Answers("signUpWith")]
    public CloudUser SignUpWith(string authType, Dictionary<string, string> authData) => Enter(() =>
    {
        // Verify runs before the lookup, so login data that fail the check end in its error and
        // not in this one.
        if (Holder(authType, Verify(authType, authData)) != null) throw new CloudException(CloudError.AccountAlreadyLinked, "Account already Linked!");
        return Create(authType, authData);
    });

    /// <summary>
    /// One at most, since a login id has a single holder.
    /// </summary>
    [Answers("countUsers")]
    public int CountUsers(string authType, string id) => Holder(authType, id) == null ? 0 : 1;

    /// Empty data removes the login.
    [Answers("link")]
    public CloudUser Link(string authType, Dictionary<string, string>? authData) => InOneStep(() =>
    {
        string user = request.DemandUser();
        // The old login of this type goes first. That makes room for the new one, and linking the
        // same id again then finds no holder and isn't refused.
        database.Execute("DELETE FROM login WHERE user = $0 AND type = $1", user, authType);
        if (authData is { Count: > 0 })
        {
            string id = Verify(authType, authData);
            // The user's own login of this type is already gone, so a holder found here is
            // somebody else.
            if (Holder(authType, id) != null) throw new CloudException(CloudError.AccountAlreadyLinked, "Account already Linked!");
            database.Execute("INSERT INTO login (type, id, user) VALUES ($0, $1, $2)", authType, id, user);
        }
        return Describe(user);
    });

    [Answers("signUp")]
    public CloudUser SignUp(string username, string password, string? email) => Enter(() =>
    {
        if (username == "" || password == "") throw new CloudException(CloudError.UsernameMissing, "Username cannot be null/empty");
        if (database.Scalar("SELECT 1 FROM user WHERE username = $0", username) != null) throw new CloudException(CloudError.UsernameTaken, "Account already exists for this username.");
        string user = NewId();
        var fields = new JsonObject();
        if (!string.IsNullOrEmpty(email)) fields["email"] = email;
        // No login row is written. The user is found again by name in the user table, and Describe
        // lists no logins until one is linked.
        database.Execute("INSERT INTO user (id, username, password, fields) VALUES ($0, $1, $2, $3)", user, username, Passwords.Hash(password), fields.ToJsonString());
        return user;
    });

    [Answers("signIn")]
    public CloudUser SignIn(string username, string password) => Enter(() =>
    {
        // An unknown name gives a null hash, which IsRight answers with false, so a wrong name and
        // a wrong password end in the same error.
        bool isRight = Passwords.IsRight(password, (string?)database.Scalar("SELECT password FROM user WHERE username = $0", username));
        return isRight ? (string)database.Scalar("SELECT id FROM user WHERE username = $0", username)!
            : throw new CloudException(CloudError.ObjectNotFound, "Invalid username/password.");
    });

    /// For a game that has lost its session. Only who can read this installation's key can sign for a user of it. Without a name it is who came furthest here, or somebody new.
    [Answers("logInAsOwner")]
    public CloudUser LogInAsOwner(string userId, string proof) => Enter(() =>
    {
        // The proof is checked against the id as it was sent, also when that is empty and the user
        // is only chosen afterwards.
        if (!LoginCode.IsValid(server.Key, LoginCode.Owner, userId, proof)) throw new CloudException(CloudError.ObjectNotFound, "The login could not be verified.");
        string user = userId != "" ? userId : Furthest() ?? NewId();
        if (!user.All(char.IsAsciiHexDigit)) throw new CloudException(CloudError.ObjectNotFound, "There is no such user.");
        // The server may have lost him too, or his login.
        database.Execute("INSERT INTO user (id) VALUES ($0) ON CONFLICT (id) DO NOTHING", user);
        // Only a user without any login gets an anonymous one, under a fresh id; existing logins
        // stay as they are.
        if (database.Scalar("SELECT 1 FROM login WHERE user = $0", user) == null) database.Execute("INSERT INTO login (type, id, user) VALUES ($0, $1, $2)", Anonymous, NewId(), user);
        return user;
    });

    /// Of those who haven't logged out.
    string? Furthest() => (string?)database.Scalar(
        "SELECT id FROM user LEFT JOIN player ON player.user = id WHERE session IS NOT '' ORDER BY prestige DESC, maxStage DESC LIMIT 1");

    /// The user of a session that the game still has.
    [Answers("become")]
    public CloudUser Become(string sessionToken) =>
        Describe(server.Sessions.Find(sessionToken) ?? throw new CloudException(CloudError.InvalidSession, "Invalid session token"), sessionToken);

    [Answers("fetchUser")]
    public CloudUser FetchUser() => Describe(request.DemandUser());

    [Answers("saveUser")]
    public CloudUser SaveUser(JsonObject fields)
    {
        string user = request.DemandUser();
        var stored = Fields(user);
        // Fields are merged by their top-level name: with a and b stored, sending b and c keeps a,
        // replaces b and adds c. A null is stored as null and doesn't remove the field. The clone
        // is needed because a JsonNode can't have two parents.
        foreach (var (name, value) in fields) stored[name] = value?.DeepClone();
        database.Execute("UPDATE user SET fields = $0 WHERE id = $1", stored.ToJsonString(), user);
        return Describe(user);
    }

    /// <summary>
    /// Marks the session as ended instead of making it NULL. Sessions.Find accepts a signed token
    /// for a NULL session, so the old token would otherwise count again.
    /// </summary>
    [Answers("logOut")]
    public void LogOut() => server.Sessions.End(request.DemandUser());

    /// <summary>
    /// Asks for no user, so the game can read it before it logs in.
    /// </summary>
    [Answers("getConfig")]
    public JsonObject GetConfig() => new() { ["minimumVersion"] = server.Content.Server.Limits.MinimumVersion };

    [Answers("extendSessionToken")]
    public object ExtendSessionToken()
    {
        // The token is neither changed nor replaced; the call only demands that the request has a
        // user.
        request.DemandUser();
        return new { status = 0, message = "" };
    }

    [Answers("CheckAccountLinkage")]
    public object CheckAccountLinkage(string userId)
    {
        const int userNotFound = -20;
        // On success the message lists the types of the linked logins. The casts to object give
        // both branches the same anonymous type, without which the expression wouldn't compile.
        return userId == request.DemandUser() ? new { status = 0, message = (object)Describe(userId).authData.Keys } : new { status = userNotFound, message = (object)"User not found" };
    }

    [Answers("CheckAccountMerge")]
    public object CheckAccountMerge() => RefuseMerge();

    [Answers("MergeAccount")]
    public object MergeAccount() => RefuseMerge();

    /// <summary>
    /// The id is only handed out; no user is stored under it.
    /// </summary>
    [Answers("getRandomUserId")]
    public string GetRandomUserId() => NewId();

    /// The requests carry no proof that the second account belongs to the caller.
    static object RefuseMerge()
    {
        const int secondAuthFail = -21;
        return new { status = secondAuthFail, message = "The second account could not be verified" };
    }

    /// Begins a session of the user whom `find` names.
    CloudUser Enter(Func<string> find)
    {
        // Begin overwrites the one session hash that a user has, so a login here ends the session
        // on another device.
        var user = InOneStep(() =>
        {
            string id = find();
            return Describe(id, server.Sessions.Begin(id));
        });
        // Needs the id that `find` gave, and so comes after the transaction.
        user.game = server.Store.Change(user.objectId, player => new PlayerLoad(new(server, player)).Preview());
        return user;
    }

    /// <summary>
    /// Transact returns no result here, so the user is carried out through the captured variable.
    /// </summary>
    CloudUser InOneStep(Func<CloudUser> work)
    {
        CloudUser? user = null;
        database.Transact(() => user = work());
        return user!;
    }

    /// The login id, if the login data prove it.
    string Verify(string type, Dictionary<string, string> data)
    {
        // Checked before the type, so an unsupported service without an id is also answered with
        // LinkedIdMissing.
        if (!data.TryGetValue("id", out string? id) || string.IsNullOrEmpty(id)) throw new CloudException(CloudError.LinkedIdMissing, $"Id is not provided for this service: {type}");
        if (type == Anonymous) return id;
        // Says under which key the code stands: for google the value of auth_code is checked
        // against the id.
        if (!codeKeys.TryGetValue(type, out string? codeKey)) throw new CloudException(CloudError.UnsupportedService, "This authentication method is unsupported.");
        return LoginCode.IsValid(server.Key, type, id, data.GetValueOrDefault(codeKey)) ? id : throw new CloudException(CloudError.ObjectNotFound, "The login could not be verified.");
    }

    /// <summary>
    /// Null if nobody holds the login.
    /// </summary>
    string? Holder(string type, string id) => (string?)database.Scalar("SELECT user FROM login WHERE type = $0 AND id = $1", type, id);

    /// <summary>
    /// Expects that Verify has run on the same data, as in both callers; it makes sure that there
    /// is an id to read here.
    /// </summary>
    string Create(string type, Dictionary<string, string> data)
    {
        string user = NewId();
        database.Execute("INSERT INTO user (id) VALUES ($0)", user);
        database.Execute("INSERT INTO login (type, id, user) VALUES ($0, $1, $2)", type, data["id"], user);
        return user;
    }

    /// <summary>
    /// The token is filled in only for Enter and Become; other answers leave it null. The user must
    /// exist, because Fields reads his row.
    /// </summary>
    CloudUser Describe(string user, string? session = null)
    {
        var found = new CloudUser { objectId = user, sessionToken = session, username = (string?)database.Scalar("SELECT username FROM user WHERE id = $0", user), fields = Fields(user) };
        // A user has one login of each type, so the type can serve as the key.
        using var logins = database.Read("SELECT type, id FROM login WHERE user = $0", user);
        while (logins.Read()) found.authData[logins.GetString(0)] = new() { ["id"] = logins.GetString(1) };
        return found;
    }

    /// <summary>
    /// Fails without a row or without a JSON object in it. Users inserted by id alone are read here
    /// too, so the column needs a default.
    /// </summary>
    JsonObject Fields(string user) => JsonNode.Parse((string)database.Scalar("SELECT fields FROM user WHERE id = $0", user)!)!.AsObject();
}
