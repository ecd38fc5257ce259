using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// All that goes between the game and its server. Every request ends in exactly one answer.
public sealed partial class ServerManager : MonoSingleton<ServerManager>
{
    internal const float TimeLimit = 30;

    static readonly Error NoInternet = new(PFCode.NO_CONNECTION, -1, "No Internet");
    static readonly Error NotAuthenticated = new(PFCode.USER_DATA_NOT_AUTHENTICATED, -1, "Not Authenticated");
    static readonly Error WrongFormat = new(PFCode.PF_ERRORCODE, -1, "Return Format incorrect");

    string? password;

    public static bool IsConnectionReachable => Cloud.IsConnectionReachable;
    public static string CurrentPlatform => "android";

    static int Version => Content.Game.VersionCode;

    /// Shared with the server by way of the settings or the player's folder.
    string Password => password ??= Content.Game.ServerPassword(Application.DataFolder ?? throw new InvalidOperationException("The game has no data folder"));

    /// The result of a finished call. A passed time limit wins.
    public static (PFCode status, int code, string message) checkTaskComplete(CloudCall task, bool timeout) =>
        timeout ? (PFCode.PF_CANCELLED, -1, "Timeout")
        : task.Error is { } error ? (PFCode.PF_ERRORCODE, error.Code, error.Message)
        : task.IsCancelled ? (PFCode.PF_CANCELLED, -1, "Task Cancelled.")
        : (PFCode.SUCCESS, -1, "");

    ServerCall Send(string function, Dictionary<string, object?>? parameters) => new(() => Cloud.Call(function, parameters), TimeoutHelper.CreateTimeout(TimeLimit));
    ServerCall SendEncrypted(string function, Dictionary<string, object?> parameters) =>
        new(() => Cloud.Call(function, SecureUtils.EncryptCloudCodeParams(Password, parameters)), TimeoutHelper.CreateTimeout(TimeLimit));

    /// Null when the answer is anything else than an encrypted object.
    JsonObject? Decrypt(ServerCall call)
    {
        try { return call.Answer is JsonValue text && text.TryGetValue(out string? encrypted) ? SecureUtils.DecryptAndDeserialize<JsonNode>(Password, encrypted) as JsonObject : null; }
        catch (JsonException) { return null; }
    }

    static Error? ErrorOf(ServerCall call) => call.Outcome is { status: not PFCode.SUCCESS } failure ? new(failure.status, failure.code, failure.message) : null;
}
