using System.Collections.Concurrent;
using System.Text.Json;

namespace Trovanites.Engine;

/// Pictures that stand in texts: a sheet is a list of picture keys in art/sheets.
static class TextSheets
{
    static readonly ConcurrentDictionary<string, string[]> Known = new();

    /// Null, and an error in the log, when there is no such picture.
    public static Sprite? Find(ReadOnlySpan<char> sheet, int index)
    {
        string file = Path.Combine(Application.ContentFolder, "art", "sheets", $"{sheet}.json");
        var keys = Known.GetOrAdd(file, static f => File.Exists(f) ? JsonSerializer.Deserialize<string[]>(File.ReadAllText(f))! : []);
        if ((uint)index < (uint)keys.Length) return Art.Sprite(keys[index]);
        Log.Error($"There is no picture {index} in the text sheet '{sheet}'");
        return null;
    }
}
