namespace Trovanites.Engine;

/// Loads pictures and records by key while the game goes on.
public static class Assets
{
    /// "icons/masks[fox]" is the part "fox" of "icons/masks". Records are JSON files of the content folder.
    public static AssetHandle<T> Load<T>(string key) where T : class
    {
        var handle = new AssetHandle<T>();
        string folder = Application.ContentFolder, path = key.Replace('[', '/').TrimEnd(']');
        Application.Run(() => Find<T>(folder, path), found =>
        {
            if (found == null) Log.Missing($"There is no asset '{key}'");
            handle.Complete(found);
        }, e =>
        {
            Log.Error($"The asset '{key}' can't be loaded: {e.Message}");
            handle.Complete(null);
        });
        return handle;
    }

    static T? Find<T>(string folder, string path) where T : class
    {
        if (typeof(T) == typeof(Sprite)) return (T?)(object?)Art.In(folder).Find(path);
        return File.Exists(Path.Combine(folder, path + ".json")) ? StrictJson.Read<T>(folder, path + ".json") : null;
    }
}
