using System.Text;

namespace Trovanites.Rules;

/// Files that only the user can read. The old one stays whole until the new one is on disk.
public static class PrivateFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const int MostTries = 10, TryEvery = 100;

    /// Texts whose files can't be written yet: on Windows while a virus scanner or a backup reads them.
    static readonly Dictionary<string, string> waiting = [];

    /// Returns at once, also where the old file has to be waited for. `isSure`: waits for it, and throws if it stays.
    public static void Write(string path, string text, bool isSure = false)
    {
        lock (waiting)
        {
            waiting.Remove(path);
            if (Try(path, text) == null) return;
            waiting[path] = text;
        }
        if (isSure)
        {
            if (Await(path, text) is { } failure) throw new IOException(failure.Message, failure);
            return;
        }
        // The program doesn't end before it.
        new Thread(() =>
        {
            if (Await(path, text) is { } failure) RulesHost.Warn($"A file stays as it was: {failure.Message}");
        }).Start();
    }

    /// Null when it is done.
    static Exception? Try(string path, string text)
    {
        string fresh = path + ".new";
        try
        {
            File.Delete(fresh);
            using (var stream = Open(fresh, FileMode.CreateNew))
            {
                stream.Write(Encoding.UTF8.GetBytes(text));
                stream.Flush(true);
            }
            File.Move(fresh, path, overwrite: true);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e; }
    }

    static Exception? Await(string path, string text)
    {
        lock (waiting)
        {
            Exception? failure = null;
            for (int tries = 1; tries < MostTries; tries++)
            {
                Monitor.Wait(waiting, TryEvery);
                // Something newer has been written.
                if (waiting.GetValueOrDefault(path) != text) return null;
                failure = Try(path, text);
                if (failure == null) break;
            }
            waiting.Remove(path);
            return failure;
        }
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
        lock (waiting) if (waiting.TryGetValue(path, out string? text)) return text;
        if (!File.Exists(path)) return null;
        try { return File.ReadAllText(path); }
        catch (UnauthorizedAccessException)
        {
            Protect(path);
            return File.ReadAllText(path);
        }
    }
}
