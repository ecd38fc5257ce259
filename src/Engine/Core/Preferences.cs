using System.Text.Json.Nodes;

namespace Trovanites.Engine;

/// The player's options and saves: one small store that survives crashes and full disks.
public static class Preferences
{
    static PreferenceStore Store => GameEngine.Current.PreferenceStore;

    public static string GetText(string key, string otherwise = "") => TextOf(Store.Get(key), otherwise);
    /// As it was one write before the program's start.
    public static string GetEarlierText(string key) => TextOf(Store.GetEarlier(key), "");
    static string TextOf(JsonNode? value, string otherwise) => value is JsonValue v && v.TryGetValue(out string? text) ? text : otherwise;
    public static int GetInt(string key, int otherwise = 0) => Store.Get(key) is JsonValue v && v.TryGetValue(out int number) ? number : otherwise;
    public static void SetText(string key, string value) => Store.Set(key, value);
    public static void SetInt(string key, int value) => Store.Set(key, value);
    public static void Delete(string key) => Store.Set(key, null);

    /// Waits until everything is on disk; false when that failed.
    public static bool Flush() => Store.Flush();

    /// The last write failed. It is tried again.
    public static bool IsFailing => Store.IsFailing;

    public static event Action<Exception> OnWriteFailed
    {
        add => Store.OnWriteFailed += value;
        remove { if (GameEngine.IsRunning) Store.OnWriteFailed -= value; }
    }
}
