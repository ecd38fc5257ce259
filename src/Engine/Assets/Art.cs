using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Trovanites.Engine;

/// The pictures of a content folder by key: "icons/gold" is art/icons/gold.svg, "rigs/heroes/dog/axe" a part of a rig.
/// Sizes come from the files; a window adds the pixels. Shared by all games of the process.
public sealed partial class Art
{
    static readonly ConcurrentDictionary<string, Art> Folders = new();
    static readonly JsonSerializerOptions Options = new() { PropertyNameCaseInsensitive = true };

    readonly string folder;
    readonly ConcurrentDictionary<string, Sprite?> sprites = new();
    readonly Dictionary<string, Border> borders = [];
    /// By picture or by folder.
    readonly Dictionary<string, float> details;

    Art(string folder)
    {
        this.folder = folder;
        foreach (var (name, border) in ReadTable<Border>(Path.Combine("kit", "slices.json"))) borders["kit/" + name] = border;
        details = ReadTable<float>("large.json");
    }

    Dictionary<string, T> ReadTable<T>(string name)
    {
        string file = Path.Combine(folder, "art", name);
        return File.Exists(file) ? JsonSerializer.Deserialize<Dictionary<string, T>>(File.ReadAllText(file), Options)! : [];
    }

    /// 0 to 1: how much of the art a window has drawn. Loading screens wait for it; without a window it is 1.
    public static float Ready => GameEngine.Current.Host.PicturesReady;

    public static Art In(string contentFolder) => Folders.GetOrAdd(Path.GetFullPath(contentFolder), static f => new Art(f));

    /// The picture, or null and a line in the log.
    public static Sprite? Sprite(string key)
    {
        if (In(Application.ContentFolder).Find(key) is { } found) return found;
        Log.Missing($"There is no picture '{key}'");
        return null;
    }

    public Sprite? Find(string key) => key == "white" ? Engine.Sprite.White : sprites.GetOrAdd(key, Read);

    public string FileOf(string key) => Path.Combine(folder, key.StartsWith("rigs/") ? "" : "art", key + ".svg");

    /// Keys of all pictures there are.
    public IEnumerable<string> Keys()
    {
        foreach (string top in (string[])["art", "rigs"])
        {
            string root = Path.Combine(folder, top);
            if (!Directory.Exists(root)) continue;
            foreach (string file in Directory.EnumerateFiles(root, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                yield return Path.GetRelativePath(top == "art" ? root : folder, file)[..^4].Replace('\\', '/');
        }
    }

    Sprite? Read(string key)
    {
        string file = FileOf(key);
        if (!File.Exists(file)) return null;
        using var reader = new StreamReader(file);
        var head = new char[1024];
        var tag = SvgTag().Match(new string(head, 0, reader.ReadBlock(head)));
        if (ViewBox().Match(tag.Value) is { Success: true } box)
            return new Sprite(key, Number(box.Groups[1]), Number(box.Groups[2])) { Border = borders.GetValueOrDefault(key), Detail = DetailOf(key) };
        throw new InvalidDataException($"{Path.GetRelativePath(folder, file)}: the picture has no viewBox");
    }

    float DetailOf(string key) => details.GetValueOrDefault(key, details.GetValueOrDefault(Path.GetDirectoryName(key)!, 1));
    static float Number(Group g) => float.Parse(g.ValueSpan);

    [GeneratedRegex("<svg[^>]*>")] private static partial Regex SvgTag();
    [GeneratedRegex("""viewBox="\s*[-\d.]+[\s,]+[-\d.]+[\s,]+([\d.]+)[\s,]+([\d.]+)""")] private static partial Regex ViewBox();
}
