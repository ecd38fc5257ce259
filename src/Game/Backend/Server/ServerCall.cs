using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// One call to the server with its time limit, for routines to wait on.
sealed class ServerCall : IDisposable
{
    const float TimeLimit = 30;

    readonly CloudCall? task;
    readonly Timeout timeout = TimeoutHelper.CreateTimeout(TimeLimit);
    /// A game that ends lets the call reach the server first.
    readonly IDisposable busy = Application.Busy();
    readonly string? password;

    /// With a password, parameters and answer travel encrypted.
    public ServerCall(string function, Dictionary<string, object?>? parameters, Func<string>? findPassword = null)
    {
        try
        {
            password = findPassword?.Invoke();
            task = Cloud.Call(function, password == null ? parameters : SecureUtils.EncryptCloudCodeParams(password, parameters!));
        }
        catch (Exception e) { StartError = new(PFCode.TRY_CATCH_ERROR, -1, e.Message); }
    }

    /// The call couldn't even be made.
    public ServerManager.Error? StartError { get; }
    public bool IsWaiting => task is { IsDone: false } && !timeout.HasReached;

    public ServerManager.Error? Error
    {
        get
        {
            if (StartError != null) return StartError;
            var (status, code, message) = ServerManager.checkTaskComplete(task!, timeout.HasReached);
            return status == PFCode.SUCCESS ? null : new(status, code, message);
        }
    }

    public JsonNode? Answer => task!.Result;

    /// The answer as an object, or null when it is anything else.
    public JsonObject? ReadObject()
    {
        if (password == null) return Answer as JsonObject;
        try { return SecureUtils.DecryptAndDeserialize<JsonNode>(password, task!.Text) as JsonObject; }
        catch (JsonException) { return null; }
    }

    /// From now on the server takes the same request as a new one.
    public void Taken() => task!.Taken();

    public void Dispose() => busy.Dispose();
}
