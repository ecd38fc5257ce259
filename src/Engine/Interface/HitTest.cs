/*
 * Answers which objects lie under a screen point. First wants the frontmost, All the whole list,
 * and both go through Find, which walks the canvases from the front and then collects the world's
 * renderers by paint key. Walk handles canvas subtrees, WalkWorld the rest, and both leave the
 * final word to IsHit, which asks a renderer in its own space. The working lists are shared by all
 * searches, so one must not begin inside another.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// Finds what lies under a point, front to back: canvases first, then the world.
sealed class HitTest
{
    readonly List<Canvas> canvases = [];
    readonly List<(ulong Key, GameObject Object)> world = [];
    readonly List<GameObject> found = [];

    public GameObject? First(Vector2 at, out Camera camera)
    {
        found.Clear();
        Find(at, found, true);
        // With a canvas hit Find returns before the world is walked, which leaves this list empty
        // and picks the canvas camera.
        bool inWorld = world.Count > 0;
        camera = inWorld ? Camera.Battle : Camera.Canvas;
        return found.Count > 0 ? found[0] : null;
    }

    public void All(Vector2 at, List<GameObject> into)
    {
        into.Clear();
        Find(at, into, false);
    }

    void Find(Vector2 at, List<GameObject> into, bool onlyFirst)
    {
        // What has slid out beside the picture isn't seen.
        if (!new Rect(0, 0, Screen.Size.X, Screen.Size.Y).Contains(at)) return;
        canvases.Clear();
        world.Clear();
        var roots = GameEngine.Current.Scenes.Roots;
        foreach (var root in roots) FindCanvases(root);
        Painter.Sort(canvases);
        for (int i = canvases.Count - 1; i >= 0; i--)
            if (Walk(canvases[i].GameObject, at, into, onlyFirst)) return;
        int order = 0;
        var inWorld = Camera.Battle.ScreenToWorld(at);
        foreach (var root in roots) WalkWorld(root, inWorld, ref order);
        world.Sort(static (a, b) => b.Key.CompareTo(a.Key));
        // An object with several renderers under the point stands in the list several times; its
        // foremost entry wins.
        foreach (var (_, o) in world) if (!into.Contains(o)) into.Add(o);
    }

    void FindCanvases(GameObject o)
    {
        if (!o.ActiveInHierarchy) return;
        // The search stops at the outermost canvas. Walk meets the inner ones at their place in
        // the tree.
        if (o.Get<Canvas>() is { } canvas) { if (canvas.IsInEffect) canvases.Add(canvas); return; }
        for (int i = 0; i < o.Transform.ChildCount; i++) FindCanvases(o.Transform.Child(i).GameObject);
    }

    static bool Walk(GameObject o, Vector2 at, List<GameObject> into, bool onlyFirst)
    {
        if (!o.ActiveInHierarchy) return false;
        foreach (var c in o.Components)
        {
            if (c is Canvas && !c.IsInEffect) return false;
            if (!c.IsInEffect) continue;
            if (c is CanvasGroup { BlocksInput: false }) return false;
            // Area counts from the centre, the point from the lower left corner, so the middle is
            // taken off first.
            if (c is Viewport port && !port.Area.Contains(at - Screen.Middle)) return false;
        }
        // Children lie in front of their parent, later ones in front of earlier ones. True ends
        // the whole search, which happens only when one hit is enough.
        for (int i = o.Transform.ChildCount - 1; i >= 0; i--)
            if (Walk(o.Transform.Child(i).GameObject, at, into, onlyFirst)) return true;
        if (!IsHit(o, Camera.Canvas.ScreenToWorld(at))) return false;
        into.Add(o);
        return onlyFirst;
    }

    void WalkWorld(GameObject o, Vector3 at, ref int order)
    {
        if (!o.ActiveInHierarchy || o.Get<Canvas>() != null || o.Get<CanvasGroup>() is { BlocksInput: false }) return;
        order++;
        foreach (var c in o.Components)
            if (c is Renderer { TakesInput: true, IsInEffect: true } r && IsHit(r, at)) world.Add((Painter.Key(r, order), o));
        for (int i = 0; i < o.Transform.ChildCount; i++) WalkWorld(o.Transform.Child(i).GameObject, at, ref order);
    }

    static bool IsHit(GameObject o, Vector3 at)
    {
        foreach (var c in o.Components) if (c is Renderer { TakesInput: true, IsInEffect: true } r && IsHit(r, at)) return true;
        return false;
    }

    static bool IsHit(Renderer r, Vector3 at)
    {
        if (r.Transform.World.IsFlat) return false;
        var p = r.Transform.ToLocal(at);
        return r.Covers(new(p.X, p.Y));
    }
}
