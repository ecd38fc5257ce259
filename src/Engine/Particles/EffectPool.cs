using System.Numerics;

namespace Trovanites.Engine;

/// Ready effects, made beforehand a few each frame. Nothing is created when one is wanted.
public static class EffectPool
{
    static EffectShelves Shelves => GameEngine.Current.Single<EffectShelves>();

    /// True when everything asked for has been made.
    public static bool AllLoaded => Shelves.Missing == 0;

    /// Above all of them, unless somebody has taken one elsewhere.
    public static Transform Root => Shelves.Root;

    /// Wants this many of it; after a change of scenes ask again.
    public static void Add<T>(Template<T> template, int count) where T : Component => Shelves.Of(template, () => template.Create(active: false)).Wanted = count;

    /// One that is hidden, else the one handed out first. It hides itself when its last particle is gone. Null while none has been made.
    public static T? Next<T>(Template<T> template, bool active = true) where T : Component
    {
        if (Shelves.Find(template) is { } shelf) return (T?)shelf.Next(active);
        Log.Error($"The effect '{template.Path}' was never added to the pool");
        return null;
    }
}

sealed class EffectShelves
{
    const int MadePerFrame = 8;

    readonly Dictionary<ITemplate, EffectShelf> shelves = [];
    GameObject? root;

    public EffectShelves() => GameEngine.Current.OnFrameBegin += Step;

    public int Missing
    {
        get
        {
            int missing = 0;
            foreach (var shelf in shelves.Values) missing += shelf.Missing;
            return missing;
        }
    }

    public Transform Root
    {
        get
        {
            ForgetOldScene();
            return (root ??= new GameObject("Effects")).Transform;
        }
    }

    public EffectShelf Of(ITemplate template, Func<Component> make) => Find(template) ?? (shelves[template] = new(this, make));

    public EffectShelf? Find(ITemplate template)
    {
        ForgetOldScene();
        return shelves.GetValueOrDefault(template);
    }

    void ForgetOldScene()
    {
        if (root is not { Destroyed: true }) return;
        root = null;
        shelves.Clear();
    }

    void Step()
    {
        ForgetOldScene();
        int left = MadePerFrame;
        foreach (var shelf in shelves.Values)
        {
            while (left > 0 && shelf.Missing > 0) { shelf.Make(); left--; }
            shelf.HideEnded();
        }
    }
}

/// All instances of one template, the one handed out longest ago first.
sealed class EffectShelf(EffectShelves shelves, Func<Component> make)
{
    sealed class Instance(Component component)
    {
        public readonly Component Component = component;
        public readonly Vector3 Scale = component.Transform.LocalScale, Euler = component.Transform.LocalEuler;
        public readonly List<ParticleSystem> Systems = [];
        public bool HasLived;

        public bool IsAlive
        {
            get
            {
                foreach (var p in Systems) if (p.IsAlive) return true;
                return false;
            }
        }
    }

    readonly List<Instance> instances = [];
    public int Wanted;
    public int Missing => Math.Max(0, Wanted - instances.Count);

    public void Make()
    {
        var made = new Instance(make());
        made.Component.Transform.SetParent(shelves.Root, keepWorld: false);
        made.Component.GameObject.GetInChildren(made.Systems);
        instances.Insert(0, made);
    }

    public Component? Next(bool active)
    {
        if (instances.Count == 0) return null;
        int i = instances.FindIndex(static e => !e.Component.Destroyed && !e.Component.GameObject.ActiveSelf);
        if (i < 0) i = instances.FindIndex(static e => !e.Component.Destroyed);
        if (i < 0) return null;
        var next = instances[i];
        instances.RemoveAt(i);
        instances.Add(next);
        next.HasLived = false;
        var o = next.Component.GameObject;
        o.SetActive(false);
        o.Transform.SetParent(shelves.Root, keepWorld: false);
        (o.Transform.LocalScale, o.Transform.LocalEuler) = (next.Scale, next.Euler);
        o.SetActive(active);
        return next.Component;
    }

    /// Those without particles end in their own way.
    public void HideEnded()
    {
        bool lost = false;
        for (int i = 0; i < instances.Count; i++)
        {
            var e = instances[i];
            if (e.Component.Destroyed) { lost = true; continue; }
            if (e.Systems.Count == 0 || !e.Component.GameObject.ActiveSelf) continue;
            if (e.IsAlive) e.HasLived = true;
            else if (e.HasLived) e.Component.GameObject.SetActive(false);
        }
        if (lost) instances.RemoveAll(static e => e.Component.Destroyed);
    }
}
