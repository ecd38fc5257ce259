using System.Collections.Concurrent;

namespace Trovanites.Engine;

/// The clips of a content folder by name. Shared by all games of the process.
public sealed class SoundLibrary
{
    static readonly ConcurrentDictionary<string, SoundLibrary> Folders = new();

    readonly Dictionary<string, AudioClip> clips = [];
    Task? making;

    SoundLibrary(string folder) { }

    public static SoundLibrary In(string contentFolder) => Folders.GetOrAdd(Path.GetFullPath(contentFolder), static f => new(f));

    /// Null, and an error in the log, when there is no such sound.
    public static AudioClip? Clip(string name)
    {
        if (In(Application.ContentFolder).Find(name) is { } found) return found;
        Log.Error($"There is no sound '{name}'");
        return null;
    }

    public AudioClip? Find(string name) => clips.GetValueOrDefault(name);
    public IReadOnlyCollection<string> Names => clips.Keys;

    /// Makes the samples of all clips on worker threads, the longest first.
    public Task MakeAll()
    {
        lock (clips) return making ??= Task.Run(() => Parallel.ForEach(Partitioner.Create(clips.Values.OrderByDescending(c => c.Frames).ToList(), true), static clip => clip.Make()));
    }
}
