using System.Collections.Concurrent;

namespace Trovanites.Engine;

public interface ITemplate { string Path { get; } }

/// C# that builds an object tree and fills its fields. Building runs the code again; live objects are never copied.
public sealed class Template<T>(string path, Func<T> build) : ITemplate where T : Component
{
    public string Path => path;

    /// Hooks run when the outermost builder has returned.
    public T Create(Transform? parent = null, bool keepWorld = false, bool active = true)
    {
        var lifecycle = GameEngine.Current.Lifecycle;
        int before = lifecycle.BeginBuild();
        try
        {
            var made = build();
            if (parent.Exists()) made.Transform.SetParent(parent, keepWorld);
            if (!active) made.GameObject.SetActive(false);
            return made;
        }
        catch
        {
            lifecycle.Abandon(before);
            throw;
        }
        finally { lifecycle.EndBuild(); }
    }
}

/// Templates by path. They hold no state and are shared by all games of the process.
public static class Templates
{
    static readonly ConcurrentDictionary<string, ITemplate> Known = new();

    public static void Add(ITemplate template) => Known[template.Path] = template;

    public static bool Has(string path) => Known.ContainsKey(path);

    /// Null, and an error in the log, when the path is unknown.
    public static Template<T>? Find<T>(string path) where T : Component
    {
        if (Known.GetValueOrDefault(path) is Template<T> found) return found;
        Log.Error($"There is no template '{path}' for {typeof(T).Name}");
        return null;
    }

    /// Runs a builder so that hooks wait until it has returned.
    public static T Build<T>(Func<T> build)
    {
        var lifecycle = GameEngine.Current.Lifecycle;
        lifecycle.BeginBuild();
        try { return build(); } finally { lifecycle.EndBuild(); }
    }
}
