using System.Text.Json.Nodes;

namespace Trovanites.Game;

public sealed partial class ServerManager
{
    const string PREFKEY_LOCAL_CACHEDATA = "CACHEDATA", SERVER_VERSION_KEY = "saveDataVersion";

    internal readonly Dictionary<string, IServerSaveDataHandler> handlers = [];
    JsonObject? loadedServerDataObject;
    int _loadedServerDataVersion;

    /// The build that the server calls current; 0 until it has answered.
    public int ServerCurrentVersion { get; private set; }
    /// It keeps one of a newer build, which this one can't read.
    public bool HasNewerSave { get; private set; }
    /// At this start: it has compared the game's save with its own.
    public bool HasSeenSave => ServerCurrentVersion > 0;
    /// The server hasn't answered: the records are those of the last start.
    public bool IsLoadedFromCache { get; private set; }

    public int LoadedServerDataVersion
    {
        get
        {
            if (_loadedServerDataVersion == 0) _loadedServerDataVersion = loadedServerDataObject?[SERVER_VERSION_KEY]?.To<int>() ?? Version;
            return _loadedServerDataVersion;
        }
    }

    /// Hands over the loaded record at once. The first handler of a key stays.
    public void RegisterDataHandler(string key, IServerSaveDataHandler serverDataHandler)
    {
        if (handlers.TryAdd(key, serverDataHandler)) LoadDataToHandler(key, serverDataHandler);
    }

    void LoadDataToHandler(string key, IServerSaveDataHandler handler)
    {
        if (loadedServerDataObject?[key] is not { } record) return;
        try { handler.LoadSaveData(LoadedServerDataVersion, record); }
        catch (Exception e) { Log.Fault(e, handler); }
    }

    void LoadDataToHandlers(JsonObject records)
    {
        loadedServerDataObject = records;
        foreach (var (key, handler) in handlers) LoadDataToHandler(key, handler);
    }

    /// The stored records first, then the server's. Without an answer the game goes on with the stored ones.
    public IEnumerator<Wait> LoadAsync()
    {
        if (SavedText.Get(PREFKEY_LOCAL_CACHEDATA) is { Length: > 0 } text)
        {
            IsLoadedFromCache = true;
            LoadDataToHandlers(SavedText.Read(text)!);
        }
        var agent = ParseAgent.Instance;
        if (!agent.IsCurrentUserAvailable) yield break;
        JsonObject? answer = null;
        if (agent.IsUserDataAuthenticated) yield return Wait.For(StartRoutine(AskForData(a => answer = a)));
        if (!agent.IsUserDataAuthenticated || ReadStatus(answer) == PlayerActionStatus.USER_IS_NULL)
        {
            // The session has gone, but not the user.
            PFCode? renewal = null;
            agent.signInAsOwner((code, _, _) => renewal = code);
            yield return Wait.Until(() => renewal != null);
            if (renewal == PFCode.SUCCESS) yield return Wait.For(StartRoutine(AskForData(a => answer = a)));
        }
        var status = ReadStatus(answer);
        if (status == PlayerActionStatus.VERSION_TOO_LOW)
        {
            UIManager.ShowVersionOutdated();
            while (true) yield return Wait.Frame;
        }
        if (status == PlayerActionStatus.SUCCESS && answer!["result"] is JsonObject result) TakeIn(result);
    }

    /// Null without an answer that can be read.
    IEnumerator<Wait> AskForData(Action<JsonObject?> callback)
    {
        using var call = SendEncrypted("getPlayerGameData", new()
        {
            ["version"] = Version,
            ["clientRunDataString"] = SaveSystem.Instance.GetSaveData(),
            ["platform"] = CurrentPlatform,
            ["isEditorMode"] = Content.Game.IsEditorMode,
        });
        yield return call.Answered;
        var answer = ErrorOf(call) == null ? Decrypt(call) : null;
        if (ParseSetting.isLogging) Log.Info($"getPlayerGameData => Result: {answer?.ToJsonString(WireJson.Options)}");
        callback(answer);
    }

    void TakeIn(JsonObject result)
    {
        IsLoadedFromCache = false;
        if (result[SERVER_VERSION_KEY] is { } version) _loadedServerDataVersion = version.To<int>();
        if (result["serverCurrentVersion"] is { } current) ServerCurrentVersion = current.To<int>();
        HasNewerSave = result["isSaveNewer"]?.To<bool>() == true;
        if (result["current"] is { } run) SaveSystem.Instance.ReplaceSaveData(run.ToJsonString(WireJson.Options));
        LoadDataToHandlers(result);
    }

    public void SaveCache()
    {
        var records = new Dictionary<string, JsonNode?>(handlers.Count + 1);
        foreach (var (key, handler) in handlers) records[key] = handler.GetSaveData();
        records[SERVER_VERSION_KEY] = Version;
        Preferences.SetText(PREFKEY_LOCAL_CACHEDATA, WireJson.ToText(records));
    }

    public static void ClearCacheData() => Preferences.Delete(PREFKEY_LOCAL_CACHEDATA);
    public static void ReplaceCacheData(JsonObject records) => Preferences.SetText(PREFKEY_LOCAL_CACHEDATA, records.ToJsonString(WireJson.Options));
}
