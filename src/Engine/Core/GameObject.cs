/*
 * A node of the scene tree: it owns a list of components, the first being its transform, and the
 * tree itself hangs on the transforms. Whether it is active is worked out from its own switch and
 * its parent's state, cached in ActiveInHierarchy and pushed down by RefreshActive whenever
 * something changes. Creation and effect of components go through the engine's Lifecycle, delayed
 * destruction through its CallList.
 */
namespace Trovanites.Engine;

public sealed class GameObject : EngineObject
{
    internal readonly GameEngine Engine;
    internal readonly List<Component> Components = new(2);
    /// The scene whose builder still runs; until it ends nothing below this root is in effect.
    internal Scene? HeldBy;
    internal bool Kept;
    /// <summary>
    /// Grows each time the object goes from active to inactive, so comparing it with a remembered
    /// value shows a hiding in between.
    /// </summary>
    internal int TimesHidden;

    public GameObject(string name, Transform? parent = null) : this(name, parent, new Transform()) { }

    /// An object with a `RectTransform`, for canvases.
    public static GameObject Rect(string name, Transform? parent = null) => new(name, parent, new RectTransform());

    GameObject(string name, Transform? parent, Transform transform)
    {
        // Throws when no engine runs on this thread; the object stays with this engine.
        Engine = GameEngine.Current;
        Name = name;
        Transform = transform;
        transform.GameObject = this;
        Components.Add(transform);
        // A destroyed parent counts as none, and the object becomes a root.
        if (parent.Exists()) transform.Attach(parent, parent.ChildCount);
        else Engine.Scenes.AddRoot(this);
        // ActiveInHierarchy starts as false, so this is what first turns the object on, if its
        // parent is active or, for a root, no scene holds it.
        RefreshActive();
    }

    public string Name;
    public string Tag = "Untagged";
    public Transform Transform { get; }
    /// <summary>
    /// Throws InvalidCastException unless the object was made with a RectTransform.
    /// </summary>
    public RectTransform Rectangle => (RectTransform)Transform;
    public bool ActiveSelf { get; private set; } = true;
    public bool ActiveInHierarchy { get; private set; }

    public void SetActive(bool on)
    {
        if (Destroyed || ActiveSelf == on) return;
        ActiveSelf = on;
        RefreshActive();
    }

    public T Add<T>() where T : Component, new()
    {
        // The initializer runs after the component's constructor, so GameObject is still null in
        // there.
        var component = new T { GameObject = this };
        // The caller still gets a component, but one that is in no list and fails Exists().
        if (Destroyed) { component.Destroyed = true; return component; }
        Components.Add(component);
        Engine.Lifecycle.Added(component);
        return component;
    }

    public T? Get<T>() where T : class
    {
        // T may be an interface; the component added first wins.
        foreach (var c in Components) if (c is T found && !c.Destroyed) return found;
        return null;
    }

    public T? GetInParents<T>() where T : class
    {
        // The search begins with this object itself.
        for (Transform? t = Transform; t != null; t = t.Parent) if (t.GameObject.Get<T>() is { } found) return found;
        return null;
    }

    /// This object's own first, then below it in tree order, hidden ones too.
    public void GetInChildren<T>(List<T> into) where T : class
    {
        foreach (var c in Components) if (c is T found && !c.Destroyed) into.Add(found);
        for (int i = 0; i < Transform.ChildCount; i++) Transform.Child(i).GameObject.GetInChildren(into);
    }

    public T? GetInChildren<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        // Depth first: all below the first child is searched before the second child.
        for (int i = 0; i < Transform.ChildCount; i++) if (Transform.Child(i).GameObject.GetInChildren<T>() is { } found) return found;
        return null;
    }

    public void Destroy(float delay = 0)
    {
        if (Destroyed) return;
        // The delay is game time, and until it is over the object works as usual.
        if (delay > 0) Engine.Calls.DestroyLater(this, delay);
        else Engine.Lifecycle.Destroy(this);
    }

    /// <summary>
    /// Marks the root, so the mark stands for the whole tree and not for this object alone.
    /// </summary>
    public void KeepAcrossScenes() => Transform.Root.GameObject.Kept = true;

    internal void RefreshActive()
    {
        // A switched-on child of a hidden parent has ActiveSelf true and ActiveInHierarchy false,
        // and comes back when the parent does.
        bool now = ActiveSelf && !Destroyed && (Transform.Parent is { } p ? p.GameObject.ActiveInHierarchy : HeldBy == null);
        if (now == ActiveInHierarchy) return;
        ActiveInHierarchy = now;
        if (!now) TimesHidden++;
        // If a step in here switches the object again, the nested call has already brought all
        // below to the newer state; the check on `now` then ends this outdated walk.
        for (int i = 0; i < Components.Count && ActiveInHierarchy == now; i++) Components[i].RefreshEffect();
        for (int i = 0; i < Transform.ChildCount && ActiveInHierarchy == now; i++) Transform.Child(i).GameObject.RefreshActive();
    }

    /// <summary>
    /// The path from the root, such as "Canvas/Panel/Button".
    /// </summary>
    public override string ToString() => Transform.Parent is { } p ? $"{p.GameObject}/{Name}" : Name;
}
