using System.Numerics;

namespace Trovanites.Engine;

public enum ImageKind { Simple, Sliced, Filled }
public enum FillMethod { Horizontal, Vertical, Radial }
/// Where a filling begins: left or bottom, right or top. A radial one begins at the top and runs clockwise, or against it.
public enum FillOrigin { Start, End }

public class Image : Graphic
{
    Sprite? sprite;

    /// No sprite: a plain surface in the image's colour.
    public Sprite? Sprite
    {
        get => sprite;
        set { sprite = value; if (value is { IsSliced: true } && Kind == ImageKind.Simple) Kind = ImageKind.Sliced; }
    }

    public ImageKind Kind;
    public float FillAmount = 1;
    public FillMethod FillMethod;
    public FillOrigin FillOrigin;
    /// Keeps the picture's proportions within the rectangle.
    public bool KeepsAspect;

    public void SetNativeSize()
    {
        if (sprite != null) Rectangle.SetSize(sprite.Width, sprite.Height);
    }

    protected internal override void Paint(DrawList list, in Affine place, float alpha)
    {
        if (Color.A * alpha <= 0) return;
        var r = Rectangle.Rect;
        var paint = InkOf(Color, alpha);
        var picture = sprite ?? Sprite.White;
        if (sprite != null && KeepsAspect)
        {
            float fit = MathF.Min(r.Width / sprite.Width, r.Height / sprite.Height);
            r = Rect.Around(r.Center, sprite.Size * fit);
        }
        if (Kind == ImageKind.Sliced && sprite != null) Slices.Paint(list, sprite, place, r, paint);
        else if (Kind == ImageKind.Filled && FillAmount < 1) FilledImage.Paint(list, picture, place, r, paint, FillAmount, FillMethod, FillOrigin);
        else Whole(list, picture, place, r, paint);
    }

    static void Whole(DrawList list, Sprite picture, in Affine place, Rect r, in Ink paint)
    {
        ref readonly var g = ref picture.Region;
        float sx = r.Width / picture.Width, sy = r.Height / picture.Height;
        list.Quad(g.Page, place, new(r.X + g.Trim.X * sx, r.Y + g.Trim.Y * sy, g.Trim.Width * sx, g.Trim.Height * sy), g.U0, g.V0, g.U1, g.V1, paint);
    }
}

/// Nine pieces: corners keep their size; a target smaller than two of them shrinks the whole evenly.
static class Slices
{
    public static void Paint(DrawList list, Sprite s, in Affine place, Rect r, in Ink paint)
    {
        ref readonly var g = ref s.Region;
        var b = s.Border;
        float shrink = MathF.Min(1, MathF.Min(r.Width / MathF.Max(1, b.Left + b.Right), r.Height / MathF.Max(1, b.Top + b.Bottom)));
        Span<float> x = [r.X, r.X + b.Left * shrink, r.X + r.Width - b.Right * shrink, r.X + r.Width];
        Span<float> y = [r.Y + r.Height, r.Y + r.Height - b.Top * shrink, r.Y + b.Bottom * shrink, r.Y];
        Span<float> u = [g.U0, U(g, b.Left), U(g, s.Width - b.Right), g.U1];
        Span<float> v = [g.V0, V(g, s, b.Top), V(g, s, s.Height - b.Bottom), g.V1];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                if (x[column + 1] - x[column] > 0.01f && y[row] - y[row + 1] > 0.01f)
                    list.Quad(g.Page, place, new(x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]), u[column], v[row], u[column + 1], v[row + 1], paint);
    }

    static float U(in SpriteRegion g, float x) => g.U0 + (g.U1 - g.U0) * (x - g.Trim.X) / g.Trim.Width;
    static float V(in SpriteRegion g, Sprite s, float fromTop) => g.V0 + (g.V1 - g.V0) * (fromTop - (s.Height - g.Trim.Y - g.Trim.Height)) / g.Trim.Height;
}

static class FilledImage
{
    public static void Paint(DrawList list, Sprite s, in Affine place, Rect r, in Ink paint, float amount, FillMethod method, FillOrigin origin)
    {
        if (amount <= 0) return;
        if (method == FillMethod.Radial) { Radial(list, s, place, r, paint, amount, origin == FillOrigin.End); return; }
        var part = (method, origin) switch
        {
            (FillMethod.Horizontal, FillOrigin.Start) => r with { Width = r.Width * amount },
            (FillMethod.Horizontal, _) => r with { X = r.X + r.Width * (1 - amount), Width = r.Width * amount },
            (_, FillOrigin.Start) => r with { Height = r.Height * amount },
            _ => r with { Y = r.Y + r.Height * (1 - amount), Height = r.Height * amount },
        };
        ref readonly var g = ref s.Region;
        float sx = r.Width / s.Width, sy = r.Height / s.Height;
        var whole = new Rect(r.X + g.Trim.X * sx, r.Y + g.Trim.Y * sy, g.Trim.Width * sx, g.Trim.Height * sy);
        var seen = whole.Intersect(part);
        if (seen.Width <= 0 || seen.Height <= 0) return;
        float U(float x, in SpriteRegion g) => g.U0 + (g.U1 - g.U0) * (x - whole.X) / whole.Width;
        float V(float y, in SpriteRegion g) => g.V0 + (g.V1 - g.V0) * (whole.Y + whole.Height - y) / whole.Height;
        list.Quad(g.Page, place, seen, U(seen.X, g), V(seen.Y + seen.Height, g), U(seen.X + seen.Width, g), V(seen.Y, g), paint);
    }

    static void Radial(DrawList list, Sprite s, in Affine place, Rect r, in Ink paint, float amount, bool against)
    {
        const int Steps = 32;
        ref readonly var g = ref s.Region;
        var center = r.Center;
        int n = (int)MathF.Ceiling(amount * Steps);
        for (int i = 0; i < n; i++)
        {
            float a = i / (float)Steps, b = MathF.Min(amount, (i + 1) / (float)Steps);
            Vector2 p = Edge(against ? -a : a), q = Edge(against ? -b : b);
            var quad = list.Quad(g.Page);
            quad[0] = Corner(center, place, r, g, s, paint);
            quad[1] = Corner(center + p * r.Size / 2, place, r, g, s, paint);
            quad[2] = Corner(center + q * r.Size / 2, place, r, g, s, paint);
            quad[3] = quad[0];
        }
    }

    /// The point of the unit square's edge at this share of a clockwise round from the top.
    static Vector2 Edge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * 2 * MathF.PI);
        return new Vector2(sin, cos) / MathF.Max(MathF.Abs(sin), MathF.Abs(cos));
    }

    static Vertex Corner(Vector2 at, in Affine place, Rect r, in SpriteRegion g, Sprite s, in Ink paint)
    {
        var p = place.Apply(at.X, at.Y);
        float x = (at.X - r.X) / r.Width * s.Width, y = (at.Y - r.Y) / r.Height * s.Height;
        return new()
        {
            X = p.X, Y = p.Y,
            U = g.U0 + (g.U1 - g.U0) * Math.Clamp((x - g.Trim.X) / g.Trim.Width, 0, 1),
            V = g.V1 + (g.V0 - g.V1) * Math.Clamp((y - g.Trim.Y) / g.Trim.Height, 0, 1),
            Color = paint.Color, Fx = paint.Fx, Black = paint.Black,
        };
    }
}
