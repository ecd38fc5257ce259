using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.Engine;

/// The clips of a content folder by name, from the recipes in content/sounds. Shared by all games of the process.
public sealed class SoundLibrary
{
    static readonly ConcurrentDictionary<string, Lazy<SoundLibrary>> Folders = new();

    readonly Dictionary<string, AudioClip> clips = [], moved = [];
    readonly Dictionary<string, SoundRecipe> recipes = [];
    readonly Dictionary<string, JsonObject> written;
    Task? making;

    SoundLibrary(string folder)
    {
        written = ContentTable.Read<JsonObject>(folder, "sounds");
        foreach (string name in written.Keys)
        {
            try { clips[name] = Clip(name, Recipe(name)); }
            catch (Exception e) when (e is JsonException or FormatException) { throw new InvalidDataException($"sounds: {name}: {e.Message}", e); }
        }
    }

    AudioClip Clip(string name, SoundRecipe recipe)
    {
        var maker = new SoundMaker(recipe, Recipe);
        return new(name, maker.Frames, maker.IsStereo, maker.Make) { Orders = recipe.Orders };
    }

    public static SoundLibrary In(string contentFolder) => Folders.GetOrAdd(Path.GetFullPath(contentFolder), static f => new(() => new(f))).Value;

    /// Null, and a line in the log, when there is no such sound.
    public static AudioClip? Clip(string name)
    {
        if (In(Application.ContentFolder).Find(name) is { } found) return found;
        Log.Missing($"There is no sound '{name}'");
        return null;
    }

    /// "COIN+3" is the sound "COIN" three semitones higher.
    public AudioClip? Find(string name)
    {
        lock (moved)
        {
            if (clips.TryGetValue(name, out var clip) || moved.TryGetValue(name, out clip)) return clip;
            int sign = name.LastIndexOfAny(['+', '-']);
            if (sign < 0 || !recipes.TryGetValue(name[..sign], out var recipe) || !int.TryParse(name.AsSpan(sign), out int semitones)) return null;
            return moved[name] = Clip(name, recipe with { Pitch = recipe.Pitch + semitones });
        }
    }

    public IReadOnlyCollection<string> Names => clips.Keys;

    /// Makes the samples of all clips on worker threads, the longest first. Instruments (small letters) only sound in others.
    public Task MakeAll()
    {
        lock (clips) return making ??= Task.Run(() =>
        {
            Parallel.ForEach(Partitioner.Create(clips.Values.Where(static c => char.IsUpper(c.Name[0])).OrderByDescending(static c => c.Frames).ToList(), true), static clip => clip.TryMake());
            SoundMaker.ForgetSpare();
        });
    }

    SoundRecipe Recipe(string name)
    {
        if (recipes.TryGetValue(name, out var known)) return known;
        return recipes[name] = Whole(name, 0).Deserialize<SoundRecipe>(StrictJson.Options)!;
    }

    /// An entry with `like` takes from that one what it doesn't say itself.
    JsonObject Whole(string name, int depth)
    {
        if (!written.TryGetValue(name, out var entry)) throw new FormatException($"there is no sound '{name}'");
        if (entry["like"] is not { } model) return entry;
        if (depth > 10) throw new FormatException("'like' leads back to itself");
        var whole = (JsonObject)Whole(model.GetValue<string>(), depth + 1).DeepClone();
        foreach (var (member, value) in entry) if (member != "like") whole[member] = value?.DeepClone();
        return whole;
    }
}
