/*
 * Keeps a small key-value store per user in a file, and reads messages about changes made
 * elsewhere. The static getters and setters work on Values, which loads the current user's file at
 * first use and again when the user changes. Setters and deletions touch memory alone until Save
 * is called. Independently of that store, KeyValueStoreDidChangeExternally parses a message and
 * hands the result to ExternalChanges.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Small values that follow the account to every device.
public sealed class iCloudAgent
{
    const string FileName = "account-values";

    Dictionary<string, JsonNode?>? values;
    /// <summary>
    /// The user whose values are loaded; compared with the current one at every access.
    /// </summary>
    string owner = "";

    public static iCloudAgent Instance => GameEngine.Current.Single<iCloudAgent>();

    /// Another device has changed something.
    public Action<iCloudExternalChange>? ExternalChanges { get; set; }

    /// Those of whoever plays now.
    static Dictionary<string, JsonNode?> Values
    {
        get
        {
            var agent = Instance;
            // A change of user replaces the dictionary, so whatever hasn't been saved by then is
            // gone. Call Save before the account changes.
            if (agent.values == null || agent.owner != AccountManager.UserId)
            {
                agent.owner = AccountManager.UserId;
                agent.values = SavedText.OfFile<Dictionary<string, JsonNode?>>(FileOf(agent.owner));
            }
            return agent.values;
        }
    }

    static string FileOf(string user) => FileName + "-" + user;

    public static void SetInt(string key, int value) => Values[key] = value;
    public static void SetFloat(string key, float value) => Values[key] = value;
    public static void SetString(string key, string value) => Values[key] = value;

    public static int GetInt(string key, int defaultValue = 0) => Get(key, defaultValue);
    public static float GetFloat(string key, float defaultValue = 0) => Get(key, defaultValue);
    public static string GetString(string key, string defaultValue = "") => Get(key, defaultValue);
    /// <summary>
    /// A missing key, a null and a value of another kind all give the default: GetInt on a stored
    /// text doesn't throw.
    /// </summary>
    static T Get<T>(string key, T defaultValue) => Values.GetValueOrDefault(key) is JsonValue value && value.TryGetValue(out T? known) ? known : defaultValue;

    public static bool HasKey(string key) => Values.ContainsKey(key);
    public static void DeleteKey(string key) => Values.Remove(key);
    public static void DeleteAll() => Values.Clear();

    /// <summary>
    /// Values first switches to the current user if needed, so the file's name and its content
    /// belong to the same user.
    /// </summary>
    public static void Save() => QuorvantaUtils.SaveToFile(FileOf(AccountManager.UserId), WireJson.ToText(Values));

    /// Reason, count, then key length, type and value length of each entry, each followed by a point; then keys and values without anything between them.
    public void KeyValueStoreDidChangeExternally(string keyValues)
    {
        if (ExternalChanges == null) return;
        iCloudExternalChange change;
        // Only the parsing is guarded; what a listener throws goes on to the caller.
        try { change = Parse(keyValues); }
        catch (Exception e) when (e is FormatException or ArgumentException or IndexOutOfRangeException or OverflowException)
        {
            Log.Warning($"A message about changed values can't be read: {e.Message}");
            return;
        }
        ExternalChanges(change);
    }

    /// <summary>
    /// Example: 0.1.3.1.2.abc42 has reason 0 and one entry with a key of 3 characters, type 1 (a
    /// whole number) and a value of 2. The header takes 10 characters, then come the key abc and
    /// the value 42.
    /// </summary>
    static iCloudExternalChange Parse(string message)
    {
        const int Begin = 2, EntryFields = 3;
        string[] fields = message.Split('.');
        int Number(int i) => int.Parse(fields[i]);
        int count = Number(1);
        // Checked before the array is made, so a wrong count can't ask for a huge one. Eight
        // fields leave room for (8 - 2) / 3 = 2 entries.
        if (count < 0 || count > (fields.Length - Begin) / EntryFields) throw new FormatException("Its count is wrong");
        int header = Begin + EntryFields * count;
        // Counts the header fields alone, with a point for each. Keys and values may contain
        // points, which split them into further fields that mean nothing here.
        int at = fields.Take(header).Sum(static f => f.Length + 1);
        var changes = new iCloudKeyValueChange[count];
        for (int i = 0; i < count; i++)
        {
            int keyLength = Number(Begin + EntryFields * i), length = Number(Begin + EntryFields * i + 2);
            var type = (iCloudValueType)Number(Begin + EntryFields * i + 1);
            // A null entry has no text, whatever length it states, so the position below moves by
            // the value actually taken.
            string key = message.Substring(at, keyLength), value = type == iCloudValueType.iCloudDataNull ? "" : message.Substring(at + keyLength, length);
            at += keyLength + value.Length;
            changes[i] = new(key, type, type switch
            {
                iCloudValueType.iCloudDataInt => int.Parse(value),
                iCloudValueType.iCloudDataFloat => float.Parse(value),
                iCloudValueType.iCloudDataString => value,
                _ => null,
            });
        }
        return new((iCloudChangeReason)Number(0), changes);
    }
}
