using System.Text.Json.Nodes;

namespace Trovanites.Game;

public sealed partial class ServerManager
{
    const string PREFKEY_LOCAL_CACHEDATA = "CACHEDATA", SERVER_VERSION_KEY = "saveDataVersion";

    readonly Dictionary<string, IServerSaveDataHandler> handlers = [];
    JsonObject? loadedServerDataObject;
    int _loadedServerDataVersion;

    /// The build that the server calls current; 0 until it has answered.
    public int ServerCurrentVersion { get; private set; }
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

    /// The stored records first, then the server's.
    public IEnumerator<Wait> LoadAsync()
    {
        if (SavedText.Get(PREFKEY_LOCAL_CACHEDATA) is { Length: > 0 } text)
        {
            IsLoadedFromCache = true;
            LoadDataToHandlers(SavedText.Read(text)!);
        }
        yield break;
    }

    public void SaveCache()
    {
        var records = new Dictionary<string, JsonNode?>(handlers.Count + 1);
        foreach (var (key, handler) in handlers) records[key] = handler.GetSaveData();
        records[SERVER_VERSION_KEY] = Version;
        Preferences.SetText(PREFKEY_LOCAL_CACHEDATA, WireJson.ToText(records));
    }

    public static void ClearCacheData() => Preferences.Delete(PREFKEY_LOCAL_CACHEDATA);
}
