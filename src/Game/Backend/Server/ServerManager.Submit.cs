using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Trovanites.Game;

public sealed partial class ServerManager
{
    /// For managers that refuse an action before it is sent.
    public static PlayerActionResult GetFailedPlayerActionResult(string errorMessage) =>
        new(PlayerActionStatus.FAILED, "", null, new(PFCode.PF_ERRORCODE, -1, errorMessage));

    /// For managers: what an answer gives or takes is booked first, whatever has become of the screen that asked, and then the caller hears of it.
    public static Action<PlayerActionResult> Book<T>(Action<T> book, Action<PlayerActionResult>? callback) where T : new() =>
        (result => { if (result.isSuccess) book(result.Read<T>()); }) + callback;

    public void SubmitPlayerAction(string action, object? data, Action<PlayerActionResult>? callback, int autoRetry = 0) =>
        SubmitPlayerAction(action, data, true, callback, autoRetry);

    /// What fails on its way and what the server refuses is tried again `autoRetry` times. `wish`: the part of `data` that the player has chosen, if the rest is drawn anew each time.
    public void SubmitPlayerAction(string action, object? data, bool checkVersion, Action<PlayerActionResult>? callback, int autoRetry = 0, object? wish = null)
    {
        if (IsConnectionReachable) StartRoutine(Submit(action, data, checkVersion, callback, autoRetry, action + WireJson.ToText(wish ?? data)));
        else callback.Raise(new(PlayerActionStatus.NO_INTERNET, action, data, NoInternet));
    }

    const int NameLength = 16;

    /// The names of requests that ended without an answer, by what they asked for. Asked again, they keep their names: the server may have served them.
    readonly Dictionary<string, string> unanswered = [];

    bool IsUnanswered(string action, object data) => unanswered.Count > 0 && unanswered.ContainsKey(action + WireJson.ToText(data));

    /// The server may have given or taken what the game doesn't know of. Only a new start tells: until then it would refuse the same again and again.
    public bool IsRefusedForMissedAnswers(PlayerActionResult result) => !result.isSuccess && result.error == null && (unanswered.Count > 0 || IsLoadedFromCache);

    IEnumerator<Wait> Submit(string action, object? data, bool checkVersion, Action<PlayerActionResult>? callback, int autoRetry, string wish)
    {
        string name = unanswered.Remove(wish, out string? given) ? given : RandomNumberGenerator.GetHexString(NameLength);
        callback = (result => { if (result.error != null) unanswered[wish] = name; }) + callback;
        var agent = ParseAgent.Instance;
        PlayerActionResult result;
        do
        {
            if (!agent.IsCurrentUserAvailable)
            {
                Error? outcome = null;
                agent.signUpAnonymous((code, errorCode, message) => outcome = SignUpAnonymousCallback(code, errorCode, message));
                yield return Wait.ForAnswer(() => outcome != null);
                if (!agent.IsCurrentUserAvailable) { callback.Raise(new(PlayerActionStatus.FAILED, action, data, outcome)); yield break; }
            }
            if (!agent.IsUserDataAuthenticated) { callback.Raise(new(PlayerActionStatus.USER_NOT_AUTHENTICATED, action, data, NotAuthenticated)); yield break; }

            using var call = SendEncrypted("submitPlayerAction", new()
            {
                ["action"] = action,
                ["version"] = Version,
                ["checkVersion"] = checkVersion,
                ["platform"] = CurrentPlatform,
                ["data"] = data ?? new { },
                ["request"] = name,
            });
            if (ParseSetting.isLogging && call.StartError == null) Log.Info($"SubmitPlayerAction Called => Action: {action}, Data: {WireJson.ToText(data)}");
            yield return call.Answered;
            result = ReadResult(call, action, data);
        } while (!result.isSuccess && result.error?.status != PFCode.TRY_CATCH_ERROR && autoRetry-- > 0);
        callback.Raise(result);
    }

    static Error SignUpAnonymousCallback(PFCode code, int errorCode, string message)
    {
        if (ParseSetting.isLogging) Log.Info(code == PFCode.SUCCESS ? "Anonymous User Signed Up!" : $"Anonymous User Sign Up Failed! Code : {code}. Message : {message}");
        return new(code, errorCode, message);
    }

    PlayerActionResult ReadResult(ServerCall call, string action, object? data)
    {
        if (ErrorOf(call) is { } error)
        {
            if (ParseSetting.isLogging) Log.Info($"SubmitPlayerAction {(call.StartError == null ? "Failed" : "Caught Exception")} => Action: {action}, Message: {error.message}");
            return new(PlayerActionStatus.FAILED, action, data, error);
        }
        var answer = Decrypt(call);
        if (ParseSetting.isLogging) Log.Info($"SubmitPlayerAction Result => Action: {action}, Result: {answer?.ToJsonString(WireJson.Options)}");
        if (ReadStatus(answer) is not { } status) return new(PlayerActionStatus.FAILED, action, data, WrongFormat);
        call.Taken();
        if (answer!["receipt"]?.To<string>() is { } receipt) PlayerManager.Instance.KeepReceipt(receipt);
        if (EventsManager.isInstanceReady && answer["season"].To<SeasonState>() is { } season) EventsManager.Instance.TakeIn(season);
        return new(status, action, data, null, answer!["result"]);
    }

    static PlayerActionStatus? ReadStatus(JsonObject? answer) =>
        answer?["status"] is JsonValue value && value.TryGetValue(out int status) ? (PlayerActionStatus)status : null;
}
