namespace Trovanites.Game;

public sealed partial class ServerManager
{
    const string ResetAction = "resetPlayerData";

    /// Gives the server the save just written, one at a time.
    public void SyncCurrentRunData(string saveDataString, Action<Result>? callback) => callback.Raise(new(ResultStatus.FAILED, NoInternet));

    /// Begins anew on the server. The game restarts afterwards.
    public void ResetPlayerData(bool isForceReset, Action<PlayerActionResult>? callback) => callback.Raise(new(PlayerActionStatus.FAILED, ResetAction, null, NoInternet));

    public void GetServerTime(Action<Result> callback) => CallCloudFunction("getServerTime", null, callback);

    public void GetEventTournamentRoomRankingData(string roomId, Action<Result> callback) =>
        CallCloudFunction("getEventTournamentRoomRankingData", new() { ["roomId"] = roomId }, callback);

    public void UploadErrorLog(string message, LogType severity) =>
        CallCloudFunction("addErrorLog", new() { ["message"] = message, ["severity"] = (int)severity, ["version"] = Version }, null);

    /// Any cloud function, unencrypted.
    public void CallCloudFunction(string cloudFunctionName, Dictionary<string, object?>? parameters, Action<Result>? callback) => callback.Raise(new(ResultStatus.FAILED, NoInternet));
}
