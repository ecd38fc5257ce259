namespace Trovanites.Game;

public static class BoundsExtensions
{
    /// In the world. Of what stands on a canvas and of sprites; particles and figures count as points.
    public static Rect GetBounds(this Renderer renderer)
    {
        var own = renderer switch
        {
            SpriteRenderer { Sprite: { } sprite } s => new Rect(-sprite.Pivot.X * s.Size.X, -sprite.Pivot.Y * s.Size.Y, s.Size.X, s.Size.Y),
            Graphic => renderer.Rectangle.Rect,
            _ => default,
        };
        var t = renderer.Transform;
        Vector2 a = t.ToWorld(new(own.Min, 0)).ToXY(), b = t.ToWorld(new(own.Max, 0)).ToXY(),
            c = t.ToWorld(new(own.Min.X, own.Max.Y, 0)).ToXY(), d = t.ToWorld(new(own.Max.X, own.Min.Y, 0)).ToXY();
        var min = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var size = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)) - min;
        return new(min.X, min.Y, size.X, size.Y);
    }

    public static Rect GetBoundsIncludingChildren(this Component component)
    {
        var renderers = new List<Renderer>();
        component.GameObject.GetInChildren(renderers);
        var bounds = default(Rect);
        foreach (var renderer in renderers) bounds = bounds.Center == Vector2.Zero ? renderer.GetBounds() : Around(bounds, renderer.GetBounds());
        return bounds;
    }

    static Rect Around(Rect a, Rect b)
    {
        var min = Vector2.Min(a.Min, b.Min);
        var size = Vector2.Max(a.Max, b.Max) - min;
        return new(min.X, min.Y, size.X, size.Y);
    }
}

public static class RendererExtensions
{
    public enum CameraFitMode { None, StretchHorizontal, StretchVertical, StretchBoth }

    public static bool IsVisibleFrom(this Renderer renderer, Camera camera) =>
        (camera == Camera.Canvas || camera.IsInEffect) && View(camera).Intersect(renderer.GetBounds()) is { Width: > 0, Height: > 0 };

    public static void FitToCamera(this Renderer renderer, Camera camera, CameraFitMode fitMode)
    {
        Vector2 stretch = View(camera).Size / renderer.GetBounds().Size;
        var scale = renderer.Transform.LocalScale;
        if (fitMode is CameraFitMode.StretchHorizontal or CameraFitMode.StretchBoth) scale.X *= stretch.X;
        if (fitMode is CameraFitMode.StretchVertical or CameraFitMode.StretchBoth) scale.Y *= stretch.Y;
        renderer.Transform.LocalScale = scale;
    }

    public static void SetAlpha(this Renderer renderer, float alpha) => renderer.Color = renderer.Color.WithAlpha(alpha);

    public static void SetSprite(this Image image, Sprite? sprite, bool matchSize = false)
    {
        image.Sprite = sprite;
        if (matchSize) image.SetNativeSize();
    }

    static Rect View(Camera camera)
    {
        Vector2 min = camera.ViewportToWorld(Vector2.Zero).ToXY(), max = camera.ViewportToWorld(Vector2.One).ToXY();
        return new(min.X, min.Y, max.X - min.X, max.Y - min.Y);
    }
}
