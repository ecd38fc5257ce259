/*
 * Makes server calls that aren't player actions: the sync of the run, the reset of the player and
 * plain cloud functions. Each runs as a routine that opens a ServerCall, waits for `Answered` and
 * then raises the callback; `using` keeps the game marked busy until that callback has returned.
 * `Answered` also ends the wait for a call that couldn't start or is overdue, so ErrorOf has to be
 * asked before the answer is read. The sync alone is encrypted and kept from overlapping itself.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

public sealed partial class ServerManager
{
    const string ResetAction = "resetPlayerData";

    /// <summary>
    /// Set before the routine starts and cleared before the callback is raised, so that a callback
    /// may ask for the next sync at once.
    /// </summary>
    bool isSyncInProgress;

    /// Gives the server the save just written, one at a time.
    public void SyncCurrentRunData(string saveDataString, Action<Result>? callback)
    {
        // The first reason that applies wins: a player who is both offline and signed out gets
        // NoInternet. A refused save isn't queued; the callback hears of it before this method
        // returns.
        var refusal = !IsConnectionReachable ? NoInternet
            : !ParseAgent.Instance.IsUserDataAuthenticated ? NotAuthenticated
            : isSyncInProgress ? new Error(PFCode.PF_NO_EXCEPTION, -1, "Sync In Progress") : null;
        if (refusal != null) { callback.Raise(new(ResultStatus.FAILED, refusal)); return; }
        isSyncInProgress = true;
        StartRoutine(Sync(saveDataString, callback));
    }

    IEnumerator<Wait> Sync(string saveDataString, Action<Result>? callback)
    {
        using var call = SendEncrypted("syncCurrentRunData", new() { ["version"] = Version, ["clientRunDataString"] = saveDataString, ["isOnDisk"] = !Preferences.IsFailing });
        yield return call.Answered;
        isSyncInProgress = false;
        callback.Raise(ReadSync(call));
    }

    /// <summary>
    /// Looks for a failed call, then for an answer that can't be decrypted, and then at the
    /// server's own verdict.
    /// </summary>
    Result ReadSync(ServerCall call)
    {
        if (ErrorOf(call) is { } failure)
        {
            if (call.StartError != null && ParseSetting.isLogging) Log.Info("SyncCurrentRunData Caught Exception => Message: " + failure.message);
            return new(ResultStatus.FAILED, failure);
        }
        if (Decrypt(call) is not { } answer) return new(ResultStatus.FAILED, WrongFormat);
        if (ParseSetting.isLogging) Log.Info($"CloudCode=> Func Name: syncCurrentRunData, Result: {answer.ToJsonString(WireJson.Options)}");
        // Receipts are settled before the verdict is read, so an answer that refuses the save
        // still settles those it lists.
        if (answer["settled"]?.To<HashSet<string>>() is { Count: > 0 } settled) PlayerManager.Instance.SettleReceipts(settled);
        // A missing `isSuccess` counts as success, because null differs from false. With false, a
        // non-empty `error` gives FAILED with that text, while `{"isSuccess": false}` alone gives
        // SERVER_DATA_NEWER.
        if (answer["isSuccess"]?.To<bool>() != false) return new(ResultStatus.SUCCESS);
        return answer["error"]?.ToString() is { Length: > 0 } error ? new(ResultStatus.FAILED, new(PFCode.PF_ERRORCODE, -1, error)) : new(ResultStatus.SERVER_DATA_NEWER);
    }

    /// Begins anew on the server. The game restarts afterwards and loads what is stored here.
    public void ResetPlayerData(bool isForceReset, Action<PlayerActionResult>? callback) => StartRoutine(Reset(callback));

    IEnumerator<Wait> Reset(Action<PlayerActionResult>? callback)
    {
        if (ParseSetting.isLogging) Log.Info("ResetPlayerData Called");
        using var call = Send(ResetAction, new() { ["version"] = Version, ["platform"] = CurrentPlatform });
        yield return call.Answered;
        callback.Raise(ReadReset(call));
    }

    PlayerActionResult ReadReset(ServerCall call)
    {
        if (ErrorOf(call) is { } failure)
        {
            if (ParseSetting.isLogging) Log.Info($"ResetPlayerData {(call.StartError == null ? "Failed" : "Caught Exception")} => Message: {failure.message}");
            return new(PlayerActionStatus.FAILED, ResetAction, null, failure);
        }
        if (ParseSetting.isLogging) Log.Info($"ResetPlayerData Result => Result: {call.Answer?.ToJsonString(WireJson.Options)}");
        var answer = call.Answer as JsonObject;
        var records = answer?["result"] as JsonObject;
        // An unreadable status is a wrong format, and so is SUCCESS without a `result` object.
        // Other statuses need no records and are passed on below without an Error.
        if (ReadStatus(answer) is not { } status || status == PlayerActionStatus.SUCCESS && records == null) return new(PlayerActionStatus.FAILED, ResetAction, null, WrongFormat);
        if (status == PlayerActionStatus.SUCCESS)
        {
            // The run is replaced if the records hold one; the stored cache is replaced in either
            // case. Handlers in memory aren't told, so a SaveCache after this would write their
            // records over it.
            if (records!["current"] is { } run) SaveSystem.Instance.ReplaceSaveData(run.ToJsonString(WireJson.Options));
            ReplaceCacheData(records);
        }
        return new(status, ResetAction, null, null, records);
    }

    public void GetServerTime(Action<Result> callback) => CallCloudFunction("getServerTime", null, callback);

    public void GetEventTournamentRoomRankingData(string roomId, Action<Result> callback) =>
        CallCloudFunction("getEventTournamentRoomRankingData", new() { ["roomId"] = roomId }, callback);

    /// <summary>
    /// Passes no callback, so the caller doesn't learn whether the message arrived.
    /// </summary>
    public void UploadErrorLog(string message, LogType severity) =>
        CallCloudFunction("addErrorLog", new() { ["message"] = message, ["severity"] = (int)severity, ["version"] = Version }, null);

    /// Any cloud function, unencrypted.
    public void CallCloudFunction(string cloudFunctionName, Dictionary<string, object?>? parameters, Action<Result>? callback)
    {
        if (IsConnectionReachable) StartRoutine(CallFunction(cloudFunctionName, parameters, callback));
        else callback.Raise(new(ResultStatus.FAILED, NoInternet));
    }

    IEnumerator<Wait> CallFunction(string cloudFunctionName, Dictionary<string, object?>? parameters, Action<Result>? callback)
    {
        using var call = Send(cloudFunctionName, parameters);
        yield return call.Answered;
        var failure = ErrorOf(call);
        if (failure == null && ParseSetting.isLogging) Log.Info($"CloudCode=> Func Name: {cloudFunctionName}, Result: {call.Answer}");
        // On success `value` is the answer as it came, without decryption or a look at any status
        // inside it.
        callback.Raise(failure == null ? new(ResultStatus.SUCCESS, null, call.Answer) : new(ResultStatus.FAILED, failure));
    }
}
