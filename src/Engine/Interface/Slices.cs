namespace Trovanites.Engine;

/// Pictures stretched over a rectangle, of which only the part `seen` is drawn.
static class Slices
{
    /// Nine pieces: corners keep their size; a target smaller than two of them shrinks the whole evenly.
    public static void Paint(DrawList list, Sprite s, in Affine place, in Rect r, in Rect seen, in Ink ink)
    {
        ref readonly var g = ref s.Region;
        var b = s.Border;
        float shrink = MathF.Min(1, MathF.Min(r.Width / MathF.Max(1, b.Left + b.Right), r.Height / MathF.Max(1, b.Top + b.Bottom)));
        Span<float> x = [r.X, r.X + b.Left * shrink, r.X + r.Width - b.Right * shrink, r.X + r.Width];
        Span<float> y = [r.Y + r.Height, r.Y + r.Height - b.Top * shrink, r.Y + b.Bottom * shrink, r.Y];
        float cutX = Surplus(s.Width - b.Left - b.Right, x[2] - x[1]), cutY = Surplus(s.Height - b.Top - b.Bottom, y[1] - y[2]);
        Span<float> u = [g.U0, U(g, b.Left), U(g, b.Left + cutX), U(g, s.Width - b.Right - cutX), U(g, s.Width - b.Right), g.U1];
        Span<float> v = [g.V0, V(g, s, b.Top), V(g, s, b.Top + cutY), V(g, s, s.Height - b.Bottom - cutY), V(g, s, s.Height - b.Bottom), g.V1];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] - x[column] > 0.01f && y[row] - y[row + 1] > 0.01f)
                    Cut(list, g.Page, place, new(x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]),
                        u[2 * column], v[2 * row], u[2 * column + 1], v[2 * row + 1], seen, ink);
    }

    /// What to leave out at either end of a middle piece that would be squeezed so far that its edges blur.
    static float Surplus(float length, float room) => MathF.Max(0, length - room * 1.4f) / 2;

    public static void PaintWhole(DrawList list, Sprite s, in Affine place, in Rect r, in Rect seen, in Ink ink)
    {
        ref readonly var g = ref s.Region;
        Cut(list, g.Page, place, Inked(s, r), g.U0, g.V0, g.U1, g.V1, seen, ink);
    }

    /// The part of `r` that the picture's pixels cover.
    public static Rect Inked(Sprite s, in Rect r)
    {
        var trim = s.Region.Trim;
        float sx = r.Width / s.Width, sy = r.Height / s.Height;
        return new(r.X + trim.X * sx, r.Y + trim.Y * sy, trim.Width * sx, trim.Height * sy);
    }

    static void Cut(DrawList list, TexturePage page, in Affine place, in Rect r, float u0, float v0, float u1, float v1, in Rect seen, in Ink ink)
    {
        float left = MathF.Max(r.X, seen.X), right = MathF.Min(r.X + r.Width, seen.X + seen.Width);
        float low = MathF.Max(r.Y, seen.Y), high = MathF.Min(r.Y + r.Height, seen.Y + seen.Height);
        if (right <= left || high <= low) return;
        float u = (u1 - u0) / r.Width, v = (v1 - v0) / r.Height, top = r.Y + r.Height;
        list.Quad(page, place, new(left, low, right - left, high - low), u0 + (left - r.X) * u, v0 + (top - high) * v, u0 + (right - r.X) * u, v0 + (top - low) * v, ink);
    }

    static float U(in SpriteRegion g, float x) => g.U0 + (g.U1 - g.U0) * (x - g.Trim.X) / g.Trim.Width;
    static float V(in SpriteRegion g, Sprite s, float fromTop) => g.V0 + (g.V1 - g.V0) * (fromTop - (s.Height - g.Trim.Y - g.Trim.Height)) / g.Trim.Height;
}
