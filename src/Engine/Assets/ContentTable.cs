/*
 * Merges the JSON files directly inside one folder into a single dictionary; a file that
 * StrictJson refuses, or a key found twice, stops the whole read.
 */
namespace Trovanites.Engine;

/// Entries by name, gathered from all JSON files of a content folder.
public static class ContentTable
{
    public static Dictionary<string, T> Read<T>(string contentFolder, string folder)
    {
        var table = new Dictionary<string, T>();
        string path = Path.Combine(contentFolder, folder);
        if (!Directory.Exists(path)) return table;
        // Sorted by name, so the same one of two clashing files is named in the error on every
        // machine.
        foreach (string file in Directory.EnumerateFiles(path, "*.json").Order(StringComparer.Ordinal))
        {
            string name = $"{folder}/{Path.GetFileName(file)}";
            foreach (var (key, entry) in StrictJson.Parse<Dictionary<string, T>>(name, File.ReadAllBytes(file)))
                if (!table.TryAdd(key, entry)) throw new InvalidDataException($"{name}: '{key}' is in another file too");
        }
        return table;
    }
}
