/*
 * Measures renderers against a camera, stretches them to it, and sets alpha or sprite.
 * IsVisibleFrom and FitToCamera share View, the rectangle between the world points of the viewport
 * corners (0, 0) and (1, 1).
 */
namespace Trovanites.Game;

public static class BoundsExtensions
{
    public static Rect GetBoundsIncludingChildren(this Component component)
    {
        var renderers = new List<Renderer>();
        component.GameObject.GetInChildren(renderers);
        var bounds = default(Rect);
        foreach (var renderer in renderers) bounds = bounds.Center == Vector2.Zero ? renderer.Bounds : bounds.Join(renderer.Bounds);
        return bounds;
    }
}

public static class RendererExtensions
{
    public enum CameraFitMode { None, StretchHorizontal, StretchVertical, StretchBoth }

    /// <summary>
    /// The canvas camera counts without the IsInEffect test. Touching the edge of the view isn't
    /// enough, as the overlap needs both width and height.
    /// </summary>
    public static bool IsVisibleFrom(this Renderer renderer, Camera camera) =>
        (camera == Camera.Canvas || camera.IsInEffect) && View(camera).Intersect(renderer.Bounds) is { Width: > 0, Height: > 0 };

    public static void FitToCamera(this Renderer renderer, Camera camera, CameraFitMode fitMode)
    {
        // A factor on the present scale, not a new scale, since the bounds already reflect that
        // scale: a view 1200 wide over bounds 600 wide doubles scale.X.
        Vector2 stretch = View(camera).Size / renderer.Bounds.Size;
        var scale = renderer.Transform.LocalScale;
        if (fitMode is CameraFitMode.StretchHorizontal or CameraFitMode.StretchBoth) scale.X *= stretch.X;
        if (fitMode is CameraFitMode.StretchVertical or CameraFitMode.StretchBoth) scale.Y *= stretch.Y;
        renderer.Transform.LocalScale = scale;
    }

    public static void SetAlpha(this Renderer renderer, float alpha) => renderer.Color = renderer.Color.WithAlpha(alpha);

    public static void SetSprite(this Image image, Sprite? sprite, bool matchSize = false)
    {
        image.Sprite = sprite;
        // Follows the assignment, so that the size is that of the new sprite.
        if (matchSize) image.SetNativeSize();
    }

    static Rect View(Camera camera) => Rect.Between(camera.ViewportToWorld(Vector2.Zero).ToXY(), camera.ViewportToWorld(Vector2.One).ToXY());
}
