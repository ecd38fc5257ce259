using System.Collections.Concurrent;
using System.Text;

namespace Trovanites.Files;

/// Files that only the user can read. The old one stays whole until the new one is on disk.
/// On Windows it can't be replaced while a virus scanner or a backup reads it: the new content waits in memory then.
public static class SafeFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;
    const int MostTries = 10, TryEvery = 100;

    /// What waits for its old file.
    sealed class Place
    {
        public Task? Waiting;
        public ReadOnlyMemory<byte> Newest;
    }

    static readonly ConcurrentDictionary<string, Place> places = new();

    public static Task Write(string path, string text, string? backup = null) => Write(path, Encoding.UTF8.GetBytes(text), backup);

    /// Returns at once. What it returns is over by then, unless the old file has to be waited for, and holds why it couldn't be written. `backup`: where the old one goes.
    public static Task Write(string path, ReadOnlyMemory<byte> content, string? backup = null)
    {
        var place = places.GetOrAdd(path, static _ => new());
        lock (place)
        {
            if (place.Waiting == null)
            {
                if (Try(() => WriteFresh(path, content)) is { } failure) return Task.FromException(failure);
                if (Try(() => Replace(path, backup)) == null) return Task.CompletedTask;
            }
            place.Newest = content;
            // Who waits for the one before waits for this one.
            return place.Waiting ??= Await(place, path, backup);
        }
    }

    static string Fresh(string path) => path + ".new";

    static void WriteFresh(string path, ReadOnlyMemory<byte> content)
    {
        File.Delete(Fresh(path));
        try
        {
            using var stream = Open(Fresh(path), FileMode.CreateNew);
            stream.Write(content.Span);
            stream.Flush(true);
        }
        catch
        {
            // Half of it would take the last room on the disk.
            File.Delete(Fresh(path));
            throw;
        }
    }

    static void Replace(string path, string? backup)
    {
        if (backup != null && File.Exists(path)) File.Replace(Fresh(path), path, backup);
        else File.Move(Fresh(path), path, overwrite: true);
    }

    /// Null when it is done.
    static Exception? Try(Action step)
    {
        try
        {
            step();
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return e; }
    }

    static Task Await(Place place, string path, string? backup)
    {
        var end = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        // The program doesn't end before it.
        new Thread(() =>
        {
            Exception? failure;
            for (int tries = 2; ; tries++)
            {
                Thread.Sleep(TryEvery);
                lock (place)
                {
                    failure = Try(() =>
                    {
                        WriteFresh(path, place.Newest);
                        Replace(path, backup);
                    });
                    if (failure != null && tries < MostTries) continue;
                    (place.Waiting, place.Newest) = (null, default);
                    break;
                }
            }
            if (failure == null) end.SetResult();
            else end.SetException(failure);
        }).Start();
        return end.Task;
    }

    /// Null if there is none.
    public static string? Read(string path) => ReadBytes(path) is { } content ? new StreamReader(new MemoryStream(content)).ReadToEnd() : null;

    public static byte[]? ReadBytes(string path)
    {
        var place = places.GetOrAdd(path, static _ => new());
        lock (place)
        {
            if (place.Waiting != null) return place.Newest.ToArray();
            if (!File.Exists(path)) return null;
            try { return File.ReadAllBytes(path); }
            catch (UnauthorizedAccessException)
            {
                Protect(path);
                return File.ReadAllBytes(path);
            }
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
}
