using System.Text.Json.Nodes;

namespace Trovanites.Rules;

/// A user as account calls answer it. `sessionToken` is only set by those that begin a session.
public sealed class CloudUser
{
    public string objectId = "";
    public string? sessionToken, username;
    /// The login data by type ("anonymous", "google", …).
    public Dictionary<string, Dictionary<string, string>> authData = [];
    public JsonObject fields = [];
}
