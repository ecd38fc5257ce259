/*
 * Subtracts the world positions of opposite viewport corners: (-5, -3) and (5, 3) give a size of
 * 10 by 6, with the rectangle starting at (-5, -3).
 */
namespace Trovanites.Game;

/// What a camera sees, in world units.
public static class CameraExtensions
{
    public static Vector2 GetViewportSize(this Camera camera) => (camera.ViewportToWorld(Vector2.One) - camera.ViewportToWorld(Vector2.Zero)).ToXY();

    public static Rect GetViewportRect2D(this Camera camera)
    {
        Vector2 corner = camera.ViewportToWorld(Vector2.Zero).ToXY(), size = camera.GetViewportSize();
        return new(corner.X, corner.Y, size.X, size.Y);
    }
}
