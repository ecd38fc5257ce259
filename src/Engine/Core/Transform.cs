/*
 * Keeps a tree of places and computes world values only when they are read. Setting a local value
 * merely marks this transform and those below it stale; the World getter then rebuilds its matrix
 * from the parent's and keeps it until the next mark. The setters for world values turn what they
 * get into local values through the parent. SetParent moves a whole subtree with Detach and
 * Attach, and a transform without a parent is listed among the roots of Scenes instead.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// Place, turn and size of an object, and its place in the tree. World values are right whenever read.
public class Transform : Component
{
    readonly List<Transform> children = [];
    Vector3 localPosition, localEuler, localScale = Vector3.One;
    Affine world = Affine.Identity;
    private protected bool stale = true;

    public Transform? Parent { get; private set; }
    public Transform Root => Parent?.Root ?? this;
    public int ChildCount => children.Count;
    public Transform Child(int index) => children[index];

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set { localPosition = value; MarkStale(); }
    }

    public Vector3 LocalEuler
    {
        get => localEuler;
        set { localEuler = value; MarkStale(); }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set { localScale = value; MarkStale(); }
    }

    public Vector3 Position
    {
        get { ref readonly var w = ref World; return new(w.X, w.Y, w.Z); }
        set => LocalPosition = Parent == null ? value : Parent.World.Undo(value);
    }

    public Vector3 Euler
    {
        // Angles are summed axis by axis, not composed as rotations, which is why the setter can
        // simply subtract the parent's sum.
        get => Parent == null ? localEuler : Parent.Euler + localEuler;
        set => LocalEuler = Parent == null ? value : value - Parent.Euler;
    }

    /// Size in the world, all parents counted.
    public Vector3 Scale => Parent == null ? localScale : Parent.Scale * localScale;

    public ref readonly Affine World
    {
        get
        {
            if (!stale) return ref world;
            // Position goes through the virtual property, so a subclass that overrides it is
            // heeded here.
            var own = Affine.Of(LocalPosition, localEuler, localScale);
            world = Parent == null ? own : Parent.World.Then(own);
            stale = false;
            return ref world;
        }
    }

    public Vector3 ToWorld(Vector3 point) => World.Apply(point);
    public Vector3 ToLocal(Vector3 point) => World.Undo(point);

    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (Destroyed || parent == Parent) return;
        // Walks up from the new parent before anything is changed, so a refused move leaves the
        // tree as it was.
        for (var t = parent; t != null; t = t.Parent) if (t == this) throw new InvalidOperationException($"{GameObject} can't be put below itself");
        // Must be read before Detach, while the old parents still count.
        var (position, euler, scale) = (Position, Euler, Scale);
        Detach();
        if (parent.Exists()) Attach(parent, parent.ChildCount);
        else GameObject.Engine.Scenes.AddRoot(GameObject);
        if (keepWorld)
        {
            var outer = parent?.Scale ?? Vector3.One;
            Position = position;
            Euler = euler;
            // A world size of 2 below a parent of size 4 becomes 0.5; below a parent of size 0,
            // Ratio gives 0 instead of infinity.
            LocalScale = new(Ratio(scale.X, outer.X), Ratio(scale.Y, outer.Y), Ratio(scale.Z, outer.Z));
        }
        // Detach marks nothing, so a move to the roots without keepWorld needs this to drop the
        // old matrix.
        MarkStale();
        GameObject.RefreshActive();
    }

    static float Ratio(float a, float b) => b == 0 ? 0 : a / b;

    public int SiblingIndex
    {
        get => Parent == null ? GameObject.Engine.Scenes.Roots.IndexOf(GameObject) : Parent.children.IndexOf(this);
        set
        {
            if (Destroyed) return;
            if (Parent == null) GameObject.Engine.Scenes.MoveRoot(GameObject, value);
            else
            {
                Parent.children.Remove(this);
                // Clamped after the removal: of three children two are left, so int.MaxValue
                // becomes 2, the last place.
                Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            }
        }
    }

    public void SetAsFirst() => SiblingIndex = 0;
    public void SetAsLast() => SiblingIndex = int.MaxValue;

    internal void Attach(Transform parent, int index)
    {
        Parent = parent;
        parent.children.Insert(index, this);
        MarkStale();
    }

    internal void Detach()
    {
        if (Parent == null) GameObject.Engine.Scenes.RemoveRoot(GameObject);
        else Parent.children.Remove(this);
        Parent = null;
    }

    /// Everything that hangs on this place is computed anew when next read.
    protected virtual void MarkStale()
    {
        // Whatever lies below a stale transform is stale too, since reading a child's World
        // refreshes its parents first. That is why the walk may stop here.
        if (stale) return;
        stale = true;
        MarkChildrenStale();
    }

    private protected void MarkChildrenStale()
    {
        for (int i = 0; i < children.Count; i++) children[i].MarkStale();
    }
}
