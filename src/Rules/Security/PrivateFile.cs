using System.Text;

namespace Trovanites.Rules;

/// Files that only the user can read. The old one stays whole until the new one is on disk.
public static class PrivateFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    public static void Write(string path, string text)
    {
        string fresh = path + ".new";
        File.Delete(fresh);
        using (var stream = Open(fresh, FileMode.CreateNew))
        {
            stream.Write(Encoding.UTF8.GetBytes(text));
            stream.Flush(true);
        }
        File.Move(fresh, path, overwrite: true);
    }

    /// An empty file, unless there is one.
    public static void Create(string path)
    {
        if (!File.Exists(path)) Open(path, FileMode.CreateNew).Dispose();
    }

    /// Makes a file of earlier times private, and readable if it wasn't.
    public static void Protect(string path)
    {
        if (OperatingSystem.IsWindows()) return;
        try { File.SetUnixFileMode(path, OwnerOnly); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }   // some disks know no rights; a file that can't be used tells when it is opened
    }

    static FileStream Open(string path, FileMode mode)
    {
        var options = new FileStreamOptions { Mode = mode, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = OwnerOnly;
        return new(path, options);
    }

    public static string? Read(string path)
    {
        if (!File.Exists(path)) return null;
        try { return File.ReadAllText(path); }
        catch (UnauthorizedAccessException)
        {
            Protect(path);
            return File.ReadAllText(path);
        }
    }
}
