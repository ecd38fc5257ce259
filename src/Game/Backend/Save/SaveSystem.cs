using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// The run as one JSON document, to which every manager gives its part.
public sealed class SaveSystem
{
    sealed class Slot { public SaveSystem? Instance; }

    public const string SAVEKEY_VERSION = "VERSION";
    const string PREFKEY_LOCAL_SAVEDATA = "GAMEDATA", PREFKEY_OWNER = "GAMEDATA_USER";

    readonly Dictionary<string, ILocalSaveDataHandler> handlers = [];
    JsonObject? loadedSaveDataDictionary;
    int currentSaveDataVersion = -1;

    public event Action? OnBeforeDataSaved, OnDataSaved, OnDataLoaded;

    public static SaveSystem Instance => GameEngine.Current.Single<Slot>().Instance ??= new();
    public static void DestroyInstance() => GameEngine.Current.Single<Slot>().Instance = null;

    public bool IsSaveEnabled { get; set; }
    public bool IsSaveDataLoaded => loadedSaveDataDictionary != null;
    public int LoadedSaveDataVersion => VersionOf(loadedSaveDataDictionary);
    /// In game time.
    public double LastSaveLoadTime { get; private set; }
    public string LastSaveData { get; private set; } = "";

    public int CurrentSaveDataVersion
    {
        get => currentSaveDataVersion;
        set
        {
            if (currentSaveDataVersion >= 0) Log.Warning("Save Data Version cannot be changed twice!");
            else currentSaveDataVersion = value;
        }
    }

    /// A manager that comes after loading gets its part at once.
    public void RegisterSaveDataHandler(string key, ILocalSaveDataHandler handler)
    {
        if (handlers.ContainsKey(key)) Log.Warning($"SaveGameSystem : Key [{key}] already exists! Overwriting with new handler!");
        handlers[key] = handler;
        LoadDataToHandler(key, handler);
    }

    /// The text written, or null while saving is off.
    public string? Save()
    {
        if (!IsSaveEnabled) return null;
        OnBeforeDataSaved.Raise();
        var document = new Dictionary<string, JsonNode?>(handlers.Count + 1);
        foreach (var (key, handler) in handlers) document[key] = PartOf(key, handler);
        document[SAVEKEY_VERSION] = currentSaveDataVersion;
        string text = WireJson.ToText(document);
        SetSaveData(text);
        (LastSaveLoadTime, LastSaveData) = (Clock.Game, text);
        OnDataSaved.Raise();
        return text;
    }

    /// One that fails stays as it was saved last, and holds nobody else up.
    JsonNode? PartOf(string key, ILocalSaveDataHandler handler)
    {
        try { return handler.GetSaveData(); }
        catch (Exception e)
        {
            Log.Fault(e, handler);
            return SavedText.Read(LastSaveData)?[key]?.DeepClone();
        }
    }

    /// False when a newer build wrote the save. It is kept aside then, since the next save replaces it.
    public bool Load()
    {
        string text = GetSaveData();
        if (text == "") return true;
        var document = SavedText.Read(text)!;
        if (VersionOf(document) > currentSaveDataVersion)
        {
            SavedText.SetAside(PREFKEY_LOCAL_SAVEDATA, text);
            return false;
        }
        loadedSaveDataDictionary = document;
        foreach (var (key, handler) in handlers) LoadDataToHandler(key, handler);
        (LastSaveLoadTime, LastSaveData) = (Clock.Game, text);
        OnDataLoaded.Raise();
        return true;
    }

    /// The save before, unless it was somebody else's.
    JsonObject? Earlier => Preferences.GetEarlierText(PREFKEY_OWNER) is var owner && (owner == "" || owner == Owner) ? SavedText.Earlier(PREFKEY_LOCAL_SAVEDATA) : null;

    /// What can't be read in it has been replaced.
    public string GetSaveData()
    {
        string text = SavedText.Get(PREFKEY_LOCAL_SAVEDATA);
        var (document, earlier) = (SavedText.Read(text), Earlier);
        bool isNewer = VersionOf(document) > currentSaveDataVersion;
        // The version may just as well be damaged: then the save before has the right one.
        if (isNewer) document = VersionOf(earlier) > currentSaveDataVersion ? null : earlier;
        if (document == null || !SavedRecords.Mend(document, earlier) && !isNewer) return text;
        SavedText.SetAside(PREFKEY_LOCAL_SAVEDATA, text);
        document[SAVEKEY_VERSION] ??= currentSaveDataVersion;
        text = WireJson.ToText(document);
        SetSaveData(text);
        return text;
    }

    public void SetSaveData(string newSaveData) => Preferences.SetText(PREFKEY_LOCAL_SAVEDATA, newSaveData);

    /// For a save from elsewhere. The one that was here is kept aside.
    public void ReplaceSaveData(string newSaveData)
    {
        if (Preferences.GetText(PREFKEY_LOCAL_SAVEDATA) is { Length: > 0 } text) SavedText.SetAside(PREFKEY_LOCAL_SAVEDATA, text);
        SetSaveData(newSaveData);
    }

    /// The next one belongs to the same user.
    public void ClearSaveData() => ReplaceSaveData("");

    public bool HasSave => Preferences.GetText(PREFKEY_LOCAL_SAVEDATA) != "";
    /// Whose save it is. Empty when it was played without a user.
    public string Owner => Preferences.GetText(PREFKEY_OWNER);

    /// Another user's save waits here until he comes back. `userId` goes on with his own, which has waited too or comes from the server;
    /// what was played without a user stays until the server has compared the two. True when the server's records that are kept here aren't his.
    public bool TakeOver(string userId, string serversRun = "")
    {
        string owner = Owner;
        if (owner == userId) return false;
        string own = Preferences.GetText(KeyOf(userId)) is { Length: > 0 } waiting ? waiting : serversRun;
        Preferences.SetText(PREFKEY_OWNER, userId);
        Preferences.Delete(KeyOf(userId));
        if (owner != "") Preferences.SetText(KeyOf(owner), Preferences.GetText(PREFKEY_LOCAL_SAVEDATA));
        if (owner != "" || !HasSave) SetSaveData(own);
        return owner != "" || own != "";
    }

    static string KeyOf(string userId) => $"{PREFKEY_LOCAL_SAVEDATA}_{userId}";

    void LoadDataToHandler(string key, ILocalSaveDataHandler handler)
    {
        if (loadedSaveDataDictionary == null || !loadedSaveDataDictionary.TryGetPropertyValue(key, out var part)) return;
        if (TryLoad(key, handler, part) || part == null) return;
        SavedText.SetAside(key, WireJson.ToText(part));
        if (Earlier?[key] is { } earlier && !JsonNode.DeepEquals(part, earlier)) TryLoad(key, handler, earlier);
    }

    bool TryLoad(string key, ILocalSaveDataHandler handler, JsonNode? part)
    {
        try
        {
            if (part == null) handler.ClearSaveData();
            else handler.LoadSaveData(LoadedSaveDataVersion, part);
            return true;
        }
        catch (Exception e)
        {
            Log.Warning($"SaveSystem.LoadDataToHandler : Error when loading game data to key {key}.\n{e.Message}\n{e.StackTrace}");
            return false;
        }
    }

    static int VersionOf(JsonObject? document) => document?[SAVEKEY_VERSION] is JsonValue value && value.TryGetValue(out int version) ? version : 0;
}
