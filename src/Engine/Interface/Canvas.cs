using System.Numerics;

namespace Trovanites.Engine;

/// Root of a flat interface. Switched off it is neither drawn nor touchable; its components keep running.
public sealed class Canvas : Component
{
    /// Ranks outer canvases; one inside another is drawn at its place in the tree.
    public int Order;
    public float ScaleFactor = 1;

    /// A canvas that covers the screen.
    public static Canvas Create(string name, int order, Transform? parent = null)
    {
        var canvas = GameObject.Rect(name, parent).Add<Canvas>();
        canvas.Order = order;
        if (parent is RectTransform) canvas.Rectangle.Fill();
        else canvas.Rectangle.SizeDelta = Screen.Size;
        return canvas;
    }
}

/// Fits a canvas to other proportions than its reference.
public class CanvasScaler : Component
{
    public Vector2 ReferenceResolution = Screen.DefaultSize;
    /// 0 follows the width, 1 the height.
    public float Match;

    protected internal override void OnEnabled() => ScaleWithScreen();

    protected virtual void ScaleWithScreen()
    {
        var ratio = Screen.Size / ReferenceResolution;
        float scale = MathF.Pow(2, float.Lerp(MathF.Log2(ratio.X), MathF.Log2(ratio.Y), Match));
        if (Get<Canvas>() is { } canvas) canvas.ScaleFactor = scale;
        Rectangle.SizeDelta = Screen.Size / scale;
        Transform.LocalScale = new(scale, scale, 1);
    }
}

public sealed class CanvasGroup : Component
{
    public float Alpha = 1;
    /// Off: taps go through the whole subtree.
    public bool BlocksInput = true;
}

/// Clips its subtree to its rectangle.
public sealed class Viewport : Component
{
    /// On the screen, in canvas units from the centre.
    public Rect Area
    {
        get
        {
            var r = Rectangle.Rect;
            ref readonly var w = ref Transform.World;
            Vector2 a = w.Apply(r.X, r.Y), b = w.Apply(r.X + r.Width, r.Y + r.Height), min = Vector2.Min(a, b);
            return new(min.X, min.Y, MathF.Abs(b.X - a.X), MathF.Abs(b.Y - a.Y));
        }
    }
}
