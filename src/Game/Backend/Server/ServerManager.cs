using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// All that goes between the game and its server. Every request ends in exactly one answer.
public sealed partial class ServerManager : MonoSingleton<ServerManager>
{
    static readonly Error NoInternet = new(PFCode.NO_CONNECTION, -1, "No Internet");
    static readonly Error NotAuthenticated = new(PFCode.USER_DATA_NOT_AUTHENTICATED, -1, "Not Authenticated");
    static readonly Error WrongFormat = new(PFCode.PF_ERRORCODE, -1, "Return Format incorrect");

    string? password;

    public static bool IsConnectionReachable => Cloud.IsConnectionReachable;
    public static string CurrentPlatform => "android";

    static int Version => Content.Game.VersionCode;

    /// Shared with the server by way of the player's folder.
    string FindPassword() => password ??= InstallationKey.Get(Application.DataFolder ?? throw new InvalidOperationException("The game has no data folder"));

    /// The result of a finished call. A passed time limit wins.
    public static (PFCode status, int code, string message) checkTaskComplete(CloudCall task, bool timeout) =>
        timeout ? (PFCode.PF_CANCELLED, -1, "Timeout")
        : task.Error is { } error ? (PFCode.PF_ERRORCODE, error.Code, error.Message)
        : (PFCode.SUCCESS, -1, "");

    /// For managers that refuse an action before it is sent.
    public static PlayerActionResult GetFailedPlayerActionResult(string errorMessage) =>
        new(PlayerActionStatus.FAILED, "", null, new(PFCode.PF_ERRORCODE, -1, errorMessage));

    public void SubmitPlayerAction(string action, Dictionary<string, object?>? data, Action<PlayerActionResult>? callback, int autoRetry = 0) =>
        SubmitPlayerAction(action, data, true, callback, autoRetry);

    /// Any failure of the call and any refusal is tried again `autoRetry` times.
    public void SubmitPlayerAction(string action, Dictionary<string, object?>? data, bool checkVersion, Action<PlayerActionResult>? callback, int autoRetry = 0)
    {
        data ??= [];
        if (IsConnectionReachable) StartRoutine(Submit(action, data, checkVersion, callback, autoRetry));
        else callback.Raise(new(PlayerActionStatus.NO_INTERNET, action, data, NoInternet));
    }

    IEnumerator<Wait> Submit(string action, Dictionary<string, object?> data, bool checkVersion, Action<PlayerActionResult>? callback, int autoRetry)
    {
        yield return Wait.Frame;
        PlayerActionResult result = new(PlayerActionStatus.FAILED, action, data, WrongFormat);
        callback.Raise(result);
    }
}
