/*
 * Cuts sprites by rectangles on the processor, before their quads reach the draw list. SpriteMask
 * gives its four corners in screen space, and MaskedSprite.Paint turns the sprite into a polygon
 * that Side cuts along one edge after another. `SeenThrough` keeps what lies inside its mask, then
 * `HiddenBy` draws only what lies outside its own. Fan turns the remaining polygons into quads.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// A rectangle, turned as it may be, that cuts sprites.
public sealed class SpriteMask : Component
{
    public Vector2 Size = new(100);
    /// How far beyond its edges what it hides is only half seen, as a share of its size.
    public float Soft;

    internal Vector2[] Corners(Vector2[] into, in Affine view)
    {
        var place = view.Then(Transform.World);
        into[0] = place.Apply(-Size.X / 2, Size.Y / 2);
        into[1] = place.Apply(-Size.X / 2, -Size.Y / 2);
        into[2] = place.Apply(Size.X / 2, -Size.Y / 2);
        into[3] = place.Apply(Size.X / 2, Size.Y / 2);
        return into;
    }
}

/// Cuts a sprite's quad against its masks and draws what is left.
static class MaskedSprite
{
    struct Corner { public Vector2 At, Uv; }

    /// <summary>
    /// One buffer per thread, used for both masks in turn; the first must be done with before the
    /// second fills it.
    /// </summary>
    [ThreadStatic] static Vector2[]? edges;

    public static void Paint(DrawList list, SpriteRenderer r, in Affine place, in Ink paint)
    {
        var g = r.Sprite!.Region;
        Vector2 size = r.Size, pivot = r.Sprite.Pivot;
        float sx = size.X / r.Sprite.Width, sy = size.Y / r.Sprite.Height;
        // Only the part that is not clear is drawn: with Trim.X 10, a width of 100 shown as 200
        // and the pivot in the middle, x is 10 * 2 - 100 = -80.
        float x = g.Trim.X * sx - pivot.X * size.X, y = g.Trim.Y * sy - pivot.Y * size.Y, w = g.Trim.Width * sx, h = g.Trim.Height * sy;
        List<Corner> shape =
        [
            new() { At = place.Apply(x, y + h), Uv = new(g.U0, g.V0) }, new() { At = place.Apply(x, y), Uv = new(g.U0, g.V1) },
            new() { At = place.Apply(x + w, y), Uv = new(g.U1, g.V1) }, new() { At = place.Apply(x + w, y + h), Uv = new(g.U1, g.V0) },
        ];
        edges ??= new Vector2[4];
        if (r.SeenThrough.Exists())
        {
            r.SeenThrough.Corners(edges, Camera.BattleView);
            for (int i = 0; i < 4 && shape.Count > 0; i++) shape = Side(shape, edges[i], edges[(i + 1) % 4], Inner(edges));
        }
        if (!r.HiddenBy.Exists()) { Fan(list, g.Page, shape, paint); return; }
        r.HiddenBy.Corners(edges, Camera.BattleView);
        float inner = Inner(edges);
        for (int i = 0; i < 4 && shape.Count > 0; i++)
        {
            // `fade` points outwards, from the previous corner to this one, and is that side's
            // length times `Soft`: 100 wide with 0.1 gives a strip of 10.
            var (a, b, fade) = (edges[i], edges[(i + 1) % 4], (edges[i] - edges[(i + 3) % 4]) * r.HiddenBy.Soft);
            // What lies beyond this edge is painted now and only the rest goes on to the next
            // edge, so pieces don't overlap and clear colours aren't laid on twice. What is left
            // after four edges is hidden.
            var outside = Side(shape, a, b, -inner);
            if (fade != Vector2.Zero)
            {
                // The share of alpha rises from 0 at the mask's edge to 1 at the far side of the
                // strip.
                Fan(list, g.Page, Side(outside, a + fade, b + fade, inner), paint, p => Vector2.Dot(p - a, fade) / fade.LengthSquared());
                outside = Side(outside, a + fade, b + fade, -inner);
            }
            Fan(list, g.Page, outside, paint);
            shape = Side(shape, a, b, inner);
        }
    }

    /// The sign that the inside of the rectangle has: it may be mirrored.
    static float Inner(Vector2[] e) => Cross(e[1] - e[0], e[2] - e[0]) >= 0 ? 1 : -1;
    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;

    /// <summary>
    /// Keeps the part of a convex polygon on one side of the line through a and b; points on the
    /// line count as kept for either sign.
    /// </summary>
    static List<Corner> Side(List<Corner> shape, Vector2 a, Vector2 b, float sign)
    {
        var kept = new List<Corner>(shape.Count + 1);
        for (int i = 0; i < shape.Count; i++)
        {
            var (p, q) = (shape[i], shape[(i + 1) % shape.Count]);
            float dp = Cross(b - a, p.At - a) * sign, dq = Cross(b - a, q.At - a) * sign;
            if (dp >= 0) kept.Add(p);
            if (dp >= 0 != dq >= 0)
            {
                // The distances have different signs here, so the divisor is never 0: 3 and -1 cut
                // at 0.75 of the way.
                float t = dp / (dp - dq);
                kept.Add(new() { At = Vector2.Lerp(p.At, q.At, t), Uv = Vector2.Lerp(p.Uv, q.Uv, t) });
            }
        }
        return kept;
    }

    static void Fan(DrawList list, TexturePage page, List<Corner> shape, in Ink paint, Func<Vector2, float>? alpha = null)
    {
        // Each quad takes corner 0 and three that follow, sharing one with the next quad. Five
        // corners give 0 1 2 3 and 0 3 4 4, the last a triangle; fewer than three give nothing.
        for (int i = 1; i + 1 < shape.Count; i += 2)
        {
            var quad = list.Quad(page);
            for (int k = 0; k < 4; k++)
            {
                var c = k == 0 ? shape[0] : shape[Math.Min(i + k - 1, shape.Count - 1)];
                quad[k] = new() { X = c.At.X, Y = c.At.Y, U = c.Uv.X, V = c.Uv.Y, Color = alpha == null ? paint.Color : Fade(paint.Color, alpha(c.At)), Fx = paint.Fx, Black = paint.Black };
            }
        }
    }

    /// <summary>
    /// Scales the top byte, the alpha, and leaves the colour bytes as they are.
    /// </summary>
    static uint Fade(uint color, float alpha) => color & 0xFFFFFF | (uint)((color >> 24) * Math.Clamp(alpha, 0, 1)) << 24;
}
