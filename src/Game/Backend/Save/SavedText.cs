using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Saved JSON objects. What can't be read is kept, never overwritten unseen.
static class SavedText
{
    const string PREFKEY_BACKUP = "GAMEDATA_BACKUP";
    const int KeptBackups = 20;

    public static JsonObject? Read(string text)
    {
        try { return JsonNode.Parse(text) as JsonObject; }
        catch (JsonException) { return null; }
    }

    /// As the file of preferences before the last one had it.
    public static JsonObject? Earlier(string prefKey) => Read(Preferences.GetEarlierText(prefKey));

    /// The newest that can be read, or nothing.
    public static string Get(string prefKey)
    {
        string text = Preferences.GetText(prefKey);
        if (text == "" || Read(text) != null) return text;
        Log.Error($"{prefKey} can't be read and is set aside");
        SetAside(prefKey, text);
        text = Earlier(prefKey) == null ? "" : Preferences.GetEarlierText(prefKey);
        Preferences.SetText(prefKey, text);
        return text;
    }

    /// What a service keeps in a file of its own; new where there is none that can be read.
    public static T OfFile<T>(string filename) where T : new()
    {
        string text = "";
        try
        {
            QuorvantaUtils.ReadFromFile(filename, out text);
            if (text != "") return Read(text).To<T>() ?? throw new JsonException();
        }
        catch (JsonException)
        {
            Log.Warning($"{filename} can't be read and is set aside");
            SetAside(filename, text);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"{filename} can't be read: {e.Message}"); }
        return new();
    }

    public static void SetAside(string name, string text)
    {
        var backups = Read(Preferences.GetText(PREFKEY_BACKUP)) ?? [];
        if (backups.Any(b => b.Value!.To<string>() == text)) return;
        backups[$"{name} {Clock.UtcNow:s}"] = text;
        if (backups.Count > KeptBackups) backups.RemoveAt(0);
        Preferences.SetText(PREFKEY_BACKUP, WireJson.ToText(backups));
    }
}
