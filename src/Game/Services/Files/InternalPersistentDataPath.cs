/*
 * Finds a folder that can be written to and remembers it in a Slot held by the current GameEngine.
 * Outside Android it is the application's data folder, taken without a test. On Android the usual
 * folder is tested first, then each of AndroidFolders in turn until one works.
 */
namespace Trovanites.Game;

/// The writable folder for files of services. Some phones refuse the usual one.
public static class InternalPersistentDataPath
{
    sealed class Slot { public string? Folder; }

    const string Identifier = "com.trovanites";
    static readonly string[][] AndroidFolders = [["storage", "emulated", "0", "Android", "data"], ["storage", "sdcard0", "Android", "data"], ["data", "data"]];

    /// Found once; null while there is none.
    public static string? persistentDataPathInternal => GameEngine.Current.Single<Slot>().Folder ??= Find();

    static string? Find() => OperatingSystem.IsAndroid() ? FindOnAndroid(getAndroidPath(), Identifier) : Application.DataFolder;

    /// <summary>
    /// The candidates are evaluated lazily, so the search stops at the first that works and creates
    /// no folders in the later ones.
    /// </summary>
    internal static string? FindOnAndroid(string? usual, string identifier) =>
        IsDirectoryWritable(usual) ? usual : AndroidFolders.Select(f => GetPersistentDataPath([.. f, identifier, "files"])).FirstOrDefault(static f => f != null);

    static string getAndroidPath() => Environment.GetFolderPath(Environment.SpecialFolder.Personal);

    /// Makes the last folder of the path when only that is missing.
    public static string? GetPersistentDataPath(string[] components)
    {
        // The components "data", "data", "com.trovanites", "files" become
        // "/data/data/com.trovanites/files", of which "/data/data/com.trovanites" must exist
        // already.
        string path = Path.DirectorySeparatorChar + string.Join(Path.DirectorySeparatorChar, components);
        try
        {
            if (!Directory.Exists(Path.GetDirectoryName(path))) return null;
            if (!Directory.Exists(path))
            {
                Log.Info("creating directory: " + path);
                Directory.CreateDirectory(path);
            }
            if (IsDirectoryWritable(path)) return path;
            Log.Warning("[ParseDLL]persistent data path not writable: " + path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning("[ParseDLL] Get Persistent Data Path Exception Error: " + e.Message); }
        return null;
    }

    public static bool IsDirectoryWritable(string? folder)
    {
        if (!Directory.Exists(folder)) return false;
        // Only a real write shows whether the folder can be used. The random name keeps the probe
        // from touching a file that is there.
        string probe = Path.Combine(folder, Path.GetRandomFileName());
        try
        {
            File.Create(probe).Dispose();
            File.Delete(probe);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }   // that is the answer
    }
}
