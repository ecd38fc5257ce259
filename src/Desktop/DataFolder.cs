using Trovanites.Files;

namespace Trovanites.Desktop;

/// The player's folder, held by one game at a time: two would overwrite each other's saves.
static class DataFolder
{
    const int WindowsSharing = unchecked((int)0x80070020), LinuxLocked = 11, MacLocked = 35, FullDisk = 28, ReadOnlyDisk = 30;

    /// Null on a full disk: the game can be played, and says itself that nothing is saved.
    public static FileStream? Claim(string folder)
    {
        if (File.Exists(folder)) throw Unusable(folder, new FileInfo(folder).LinkTarget is { } target ? $"it is a link to {target}, where there is no folder" : "it is a file");
        try { Directory.CreateDirectory(folder); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new StartException($"The folder {folder} for saves can't be made: {ReasonFor(e, Path.GetDirectoryName(folder)!)}. Use --data FOLDER for another one.");
        }

        string file = Path.Combine(folder, "in-use");
        try
        {
            RefuseLinks(folder);
            SafeFile.Protect(file);
            MakeReadable(file, folder);
            var claim = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            // The rest only now: a game that runs may be saving.
            try { foreach (string known in Directory.GetFiles(folder)) MakeReadable(known, folder); }
            catch { claim.Dispose(); throw; }
            return claim;
        }
        catch (IOException e) when (e.HResult is WindowsSharing or LinuxLocked or MacLocked)
        {
            throw new FolderInUseException($"The game already runs with the saves in {folder}. Use --data FOLDER for another player.");
        }
        catch (IOException e) when (e.HResult == FullDisk) { return null; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { throw Unusable(folder, ReasonFor(e, folder)); }
    }

    /// A folder from somebody else may hold some, and saving would overwrite what they lead to. The folder itself may well lie behind one.
    static void RefuseLinks(string folder)
    {
        foreach (var entry in new DirectoryInfo(folder).EnumerateFileSystemInfos())
            if (entry.LinkTarget is { } target) throw Unusable(folder, $"{entry.Name} in it is a link to {target}");
    }

    /// Before it is taken for damaged: the game may have run once with the rights of somebody else.
    static void MakeReadable(string file, string folder)
    {
        try { File.OpenRead(file).Dispose(); }
        catch (UnauthorizedAccessException) when (IsOwn(file)) { SafeFile.Protect(file); }
        catch (UnauthorizedAccessException) { throw Unusable(folder, $"{Path.GetFileName(file)} in it belongs to somebody else"); }
        catch (IOException) { }   // the game that holds it is named below
    }

    public static StartException Unusable(string folder, string reason) => new($"The folder {folder} can't be used for saves: {reason.TrimEnd('.')}. Use --data FOLDER for another one.");

    static string ReasonFor(Exception e, string folder) => e switch
    {
        { HResult: ReadOnlyDisk } => "its disk can only be read",
        UnauthorizedAccessException when !IsOwn(folder) => "it belongs to somebody else",
        UnauthorizedAccessException => "it is protected against changes",
        _ => e.Message.TrimEnd('.'),
    };

    /// Only its owner may set the rights of a folder or file, even to what they are.
    static bool IsOwn(string path)
    {
        if (OperatingSystem.IsWindows()) return true;
        try { File.SetUnixFileMode(path, File.GetUnixFileMode(path)); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
        return true;
    }
}
