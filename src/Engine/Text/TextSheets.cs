namespace Trovanites.Engine;

/// Pictures that stand in texts: each sheet is a list of picture keys in art/sheets.
sealed class TextSheets
{
    readonly Dictionary<string, string[]> sheets = [];

    /// A white square, and a line in the log, when there is no such picture.
    public Sprite Find(ReadOnlySpan<char> sheet, int index)
    {
        if (!sheets.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(sheet, out var keys)) keys = sheets[sheet.ToString()] = Read(sheet.ToString());
        if ((uint)index < (uint)keys.Length) return Art.Sprite(keys[index]) ?? Sprite.White;
        Log.Missing($"There is no picture {index} in the text sheet '{sheet}'");
        return Sprite.White;
    }

    static string[] Read(string sheet)
    {
        string folder = Path.Combine(Application.ContentFolder, "art", "sheets");
        return sheet.AsSpan().ContainsAny('/', '\\', '.') || !File.Exists(Path.Combine(folder, sheet + ".json")) ? [] : StrictJson.Read<string[]>(folder, sheet + ".json");
    }
}
