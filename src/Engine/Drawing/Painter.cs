/*
 * Builds the picture of a frame in two passes and hands it to the host. Collect walks the active
 * tree, gathers the renderers outside canvases with a sort key each, and sets canvases aside. The
 * sorted renderers are painted through the battle's view; then PaintTree paints each canvas over
 * them in plain tree order, without that view. The lists are fields so that their memory serves
 * again in the next frame.
 */
namespace Trovanites.Engine;

/// Sorts all that is to be seen into one draw list: the world by layer, depth and tree order, then the canvases.
sealed class Painter
{
    readonly DrawList list = new();
    readonly List<Canvas> canvases = [];
    ulong[] keys = new ulong[1024];
    (Renderer Renderer, float Alpha)[] seen = new (Renderer, float)[1024];
    int count;

    public static void Paint(GameEngine engine) => engine.Single<Painter>().Run(engine);

    void Run(GameEngine engine)
    {
        count = 0;
        canvases.Clear();
        foreach (var root in engine.Scenes.Roots) Collect(root, 1);
        Array.Sort(keys, seen, 0, count);
        list.Begin();
        list.PixelScale = engine.Host.PixelScale;
        var view = Camera.BattleView;
        foreach (var (renderer, alpha) in seen.AsSpan(0, count)) Paint(renderer, view.Then(renderer.Transform.World), alpha);
        Sort(canvases);
        foreach (var canvas in canvases) PaintTree(canvas.GameObject, 1);
        list.End();
        engine.Host.Draw(list);
        // Lets go of the renderers, which the array would otherwise keep alive until overwritten.
        Array.Clear(seen, 0, count);
    }

    public static void Sort(List<Canvas> canvases)
    {
        // An insertion sort, because it is stable: canvases of equal Order stay in tree order.
        for (int i = 1; i < canvases.Count; i++)
            for (int k = i; k > 0 && canvases[k - 1].Order > canvases[k].Order; k--) (canvases[k - 1], canvases[k]) = (canvases[k], canvases[k - 1]);
    }

    void Collect(GameObject o, float alpha)
    {
        if (!o.ActiveInHierarchy) return;
        foreach (var c in o.Components)
        {
            // The subtree of a canvas is left to PaintTree, so a canvas within another is painted
            // with the outer one and its own Order does not count.
            if (c is Canvas canvas) { if (canvas.IsInEffect) canvases.Add(canvas); return; }
            if (c is CanvasGroup { IsInEffect: true } group) alpha *= group.Alpha;
            // Goes on instead of returning, since canvases further down start again at full alpha
            // and must still be found.
            if (alpha <= 0 || c is not Renderer { IsInEffect: true } renderer) continue;
            if (count == keys.Length) { Array.Resize(ref keys, count * 2); Array.Resize(ref seen, count * 2); }
            keys[count] = Key(renderer, count);
            seen[count++] = (renderer, alpha);
        }
        for (int i = 0; i < o.Transform.ChildCount; i++) Collect(o.Transform.Child(i).GameObject, alpha);
    }

    /// Layer, then depth from far to near, then tree order.
    public static ulong Key(Renderer r, int order)
    {
        // Adding 0 turns -0 into +0, so both zeros get the same key.
        uint z = BitConverter.SingleToUInt32Bits(-r.Transform.World.Z + 0f);
        // Makes the bits of a float sort as an unsigned number: Z 5 gives -5, 0xC0A00000, inverted
        // 0x3F5FFFFF; Z 0 gives 0x80000000 and so is painted later, in front.
        z = (z & 0x80000000) != 0 ? ~z : z | 0x80000000;
        // The running number in the low 24 bits keeps keys of equal layer and depth apart, as
        // Array.Sort is not stable.
        return (ulong)r.Layer << 56 | (ulong)z << 24 | (uint)order & 0xFFFFFF;
    }

    void PaintTree(GameObject o, float alpha)
    {
        if (!o.ActiveInHierarchy) return;
        bool clips = false;
        foreach (var c in o.Components)
        {
            if (c is Canvas && !c.IsInEffect) return;
            if (c is CanvasGroup { IsInEffect: true } group) alpha *= group.Alpha;
            else if (c is Viewport { IsInEffect: true } port) { clips = true; list.PushClip(port.Area); }
        }
        if (alpha > 0)
        {
            // A second loop, so that groups and viewports count wherever they stand among the
            // components.
            foreach (var c in o.Components) if (c is Renderer { IsInEffect: true } renderer) Paint(renderer, renderer.Transform.World, alpha);
            for (int i = 0; i < o.Transform.ChildCount; i++) PaintTree(o.Transform.Child(i).GameObject, alpha);
        }
        if (clips) list.PopClip();
    }

    void Paint(Renderer renderer, in Affine place, float alpha)
    {
        // A renderer that throws is logged and the rest of the frame is still painted.
        try { renderer.Paint(list, place, alpha); } catch (Exception e) { Log.Fault(e, renderer); }
    }
}
