using System.Text.Json.Nodes;

namespace Trovanites.Rules;

/// A user as account calls answer it. `sessionToken` is only set by those that begin a session or go on with one.
public sealed class CloudUser
{
    public string objectId = "";
    public string? sessionToken, username;
    /// The login data by type ("anonymous", "google", …).
    public Dictionary<string, Dictionary<string, string>> authData = [];
    public JsonObject fields = [];
    /// The player's records and run, as a load answers them. Sent with each new session, for a game that was somebody else's until then.
    public JsonObject? game;
}
