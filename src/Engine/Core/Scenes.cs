/*
 * Keeps the root objects and the named scene builders, and finds objects in the tree. Load runs
 * Build as a routine without an owner, one builder step at a time. What a step makes is held back:
 * new roots are marked with HeldBy, new components move to the scene's Waiting list. When the
 * builder has ended, Build frees the roots, releases the components for their first hooks and sets
 * IsDone.
 */
namespace Trovanites.Engine;

/// Scenes by name. Their builders are routines, so a loading bar moves while a scene is built.
public static class Scenes
{
    static SceneList List => GameEngine.Current.Scenes;

    public static void Add(string name, Func<IEnumerator<Wait>> build) => List.Builders[name] = build;

    /// Alone (not additive) it first destroys all objects but the kept ones.
    public static SceneLoad Load(string name, bool additive) => List.Load(name, additive);

    /// The first one that is enabled and shown, in tree order. It may still wait for its hooks.
    public static T? Find<T>() where T : Component
    {
        foreach (var root in List.Roots) if (FindIn<T>(root) is { } found) return found;
        return null;
    }

    /// The first shown object of this name.
    public static GameObject? Find(string name)
    {
        foreach (var root in List.Roots) if (FindIn(root, name) is { } found) return found;
        return null;
    }

    static T? FindIn<T>(GameObject o) where T : Component
    {
        if (!o.ActiveInHierarchy) return null;
        foreach (var c in o.Components) if (c is T { Enabled: true, Destroyed: false } found) return found;
        for (int i = 0; i < o.Transform.ChildCount; i++) if (FindIn<T>(o.Transform.Child(i).GameObject) is { } below) return below;
        return null;
    }

    static GameObject? FindIn(GameObject o, string name)
    {
        if (!o.ActiveInHierarchy) return null;
        if (o.Name == name) return o;
        for (int i = 0; i < o.Transform.ChildCount; i++) if (FindIn(o.Transform.Child(i).GameObject, name) is { } below) return below;
        return null;
    }
}

public sealed class SceneLoad
{
    public bool IsDone { get; internal set; }
}

sealed class Scene
{
    public readonly List<Component> Waiting = [];
}

sealed class SceneList(GameEngine engine)
{
    public readonly Dictionary<string, Func<IEnumerator<Wait>>> Builders = [];
    public readonly List<GameObject> Roots = [];
    /// <summary>
    /// The scene whose builder step runs right now, null between steps; AddRoot marks new roots
    /// with it.
    /// </summary>
    Scene? building;

    public void AddRoot(GameObject o)
    {
        Roots.Add(o);
        o.HeldBy = building;
    }

    public void RemoveRoot(GameObject o)
    {
        Roots.Remove(o);
        // Build frees only what it finds in Roots, so an object that leaves the roots loses its
        // hold here.
        o.HeldBy = null;
    }

    public void MoveRoot(GameObject o, int index)
    {
        Roots.Remove(o);
        Roots.Insert(Math.Clamp(index, 0, Roots.Count), o);
    }

    public SceneLoad Load(string name, bool additive)
    {
        // Checked before Clear, so an unknown name leaves the present scene standing.
        if (!Builders.TryGetValue(name, out var build)) throw new ArgumentException($"There is no scene '{name}'");
        if (!additive) Clear();
        var load = new SceneLoad();
        // The first step runs before Start returns; a builder without unmet waits is done when
        // Load answers.
        engine.Routines.Start(null, Build(new Scene(), build, load));
        return load;
    }

    void Clear()
    {
        foreach (var root in Roots.ToArray()) if (!root.Kept) root.Destroy();
        engine.TweenList.KillAll();
        engine.Time.Scale = 1;
        engine.TweenList.Scale = 1;
    }

    IEnumerator<Wait> Build(Scene scene, Func<IEnumerator<Wait>> build, SceneLoad load)
    {
        IEnumerator<Wait>? steps = null;
        while (true)
        {
            // A builder step may itself load a scene, whose Build then runs inside this one; the
            // outer scene is put back afterwards.
            var outer = building;
            building = scene;
            engine.Lifecycle.BeginBuild();
            bool more;
            try
            {
                steps ??= build();
                more = steps.MoveNext();
            }
            finally
            {
                building = outer;
                // Hold must empty the list before EndBuild, which could otherwise run the hooks of
                // a half-built scene.
                scene.Waiting.AddRange(engine.Lifecycle.Hold());
                engine.Lifecycle.EndBuild();
            }
            if (!more) break;
            yield return steps.Current;
        }
        steps.Dispose();
        engine.Lifecycle.BeginBuild();
        foreach (var root in Roots.ToArray()) if (root.HeldBy == scene) { root.HeldBy = null; root.RefreshActive(); }
        // The roots are freed first, then the components, all within one build, so no hook of
        // these runs before the whole scene is in place.
        engine.Lifecycle.Release(scene.Waiting);
        engine.Lifecycle.EndBuild();
        load.IsDone = true;
    }
}
