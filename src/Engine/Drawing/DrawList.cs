using System.Numerics;
using System.Runtime.InteropServices;

namespace Trovanites.Engine;

/// `Color` tints, `Fx` holds invert, grey, white and additive from the lowest byte up, `Black` is what black becomes.
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public float X, Y, U, V;
    public uint Color, Fx, Black;
}

/// Quads that share page and clip: one draw call. `Clip` is in canvas units.
public readonly record struct DrawRun(TexturePage Page, int First, int Count, Rect? Clip);

/// The picture of a frame: quads from back to front, in canvas units with the origin in the centre.
public sealed class DrawList
{
    Vertex[] vertices = GC.AllocateUninitializedArray<Vertex>(4 * 8192, pinned: true);
    readonly List<DrawRun> runs = new(256);
    readonly List<Rect> clips = [];
    TexturePage? page;
    Rect? clip;
    int first;

    public int QuadCount { get; private set; }
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, QuadCount * 4);
    public ReadOnlySpan<DrawRun> Runs => CollectionsMarshal.AsSpan(runs);
    /// Window pixels for one canvas unit: texts are drawn at this exact size.
    public float PixelScale = 1;

    public void Begin()
    {
        runs.Clear();
        clips.Clear();
        page = null;
        clip = null;
        first = QuadCount = 0;
    }

    public void End() => Cut();

    void Cut()
    {
        if (QuadCount > first) runs.Add(new(page!, first, QuadCount - first, clip));
        first = QuadCount;
    }

    public void PushClip(Rect area)
    {
        Cut();
        clip = clip is { } outer ? outer.Intersect(area) : area;
        clips.Add(clip.Value);
    }

    public void PopClip()
    {
        Cut();
        clips.RemoveAt(clips.Count - 1);
        clip = clips.Count > 0 ? clips[^1] : null;
    }

    /// Four corners to fill: upper left, lower left, lower right, upper right.
    public Span<Vertex> Quad(TexturePage on)
    {
        if (on != page) { Cut(); page = on; }
        if (QuadCount * 4 + 4 > vertices.Length)
        {
            var larger = GC.AllocateUninitializedArray<Vertex>(vertices.Length * 2, pinned: true);
            vertices.CopyTo(larger, 0);
            vertices = larger;
        }
        return vertices.AsSpan(QuadCount++ * 4, 4);
    }

    /// Part `r` of the space of `place`, showing the texture rectangle from (u0, v0) at the upper left to (u1, v1).
    public void Quad(TexturePage on, in Affine place, in Rect r, float u0, float v0, float u1, float v1, in Ink paint) =>
        Quad(on, place, r, u0, v0, u1, v1, paint, paint.Color);

    /// With a colour of its own at the lower side.
    public void Quad(TexturePage on, in Affine place, in Rect r, float u0, float v0, float u1, float v1, in Ink paint, uint lower)
    {
        Vector2 a = place.Apply(r.X, r.Y + r.Height), b = place.Apply(r.X, r.Y), c = place.Apply(r.X + r.Width, r.Y), d = place.Apply(r.X + r.Width, r.Y + r.Height);
        if (!Sees(a, b, c, d)) return;
        var q = Quad(on);
        q[0] = new() { X = a.X, Y = a.Y, U = u0, V = v0, Color = paint.Color, Fx = paint.Fx, Black = paint.Black };
        q[1] = new() { X = b.X, Y = b.Y, U = u0, V = v1, Color = lower, Fx = paint.Fx, Black = paint.Black };
        q[2] = new() { X = c.X, Y = c.Y, U = u1, V = v1, Color = lower, Fx = paint.Fx, Black = paint.Black };
        q[3] = new() { X = d.X, Y = d.Y, U = u1, V = v0, Color = paint.Color, Fx = paint.Fx, Black = paint.Black };
    }

    /// Whether any of this part of `place` can be on the screen and within the present clip.
    public bool Sees(in Affine place, in Rect r) =>
        Sees(place.Apply(r.X, r.Y + r.Height), place.Apply(r.X, r.Y), place.Apply(r.X + r.Width, r.Y), place.Apply(r.X + r.Width, r.Y + r.Height));

    bool Sees(Vector2 a, Vector2 b, Vector2 c, Vector2 d)
    {
        float left = Min(a.X, b.X, c.X, d.X), right = Max(a.X, b.X, c.X, d.X), low = Min(a.Y, b.Y, c.Y, d.Y), high = Max(a.Y, b.Y, c.Y, d.Y);
        if (clip is { } k && (right < k.X || left > k.X + k.Width || high < k.Y || low > k.Y + k.Height)) return false;
        return right >= -Screen.Middle.X && left <= Screen.Middle.X && high >= -Screen.Middle.Y && low <= Screen.Middle.Y;
    }

    static float Max(float a, float b, float c, float d) => MathF.Max(MathF.Max(a, b), MathF.Max(c, d));
    static float Min(float a, float b, float c, float d) => MathF.Min(MathF.Min(a, b), MathF.Min(c, d));

    /// A whole picture with its pivot at the place's origin, stretched to `size`.
    public void Sprite(Sprite sprite, in Affine place, Vector2 size, Vector2 pivot, in Ink paint, float fill = 1)
    {
        ref readonly var g = ref sprite.Region;
        float sx = size.X / sprite.Width, sy = size.Y / sprite.Height;
        var r = new Rect(g.Trim.X * sx - pivot.X * size.X, g.Trim.Y * sy - pivot.Y * size.Y, g.Trim.Width * sx, g.Trim.Height * sy);
        float u1 = g.U1;
        if (fill < 1)
        {
            float seen = Math.Clamp((fill * size.X - g.Trim.X * sx) / r.Width, 0, 1);
            if (seen <= 0) return;
            r = r with { Width = r.Width * seen };
            u1 = g.U0 + (g.U1 - g.U0) * seen;
        }
        Quad(g.Page, place, r, g.U0, g.V0, u1, g.V1, paint);
    }
}

/// The values that travel with every quad.
public readonly record struct Ink(uint Color, uint Fx = 0, uint Black = 0)
{
    public static readonly Ink Plain = new(uint.MaxValue);

    public static Ink Of(Color color, float alpha, PropertyBlock? block, Blend blend)
    {
        if (block == null) return new(color.WithAlpha(color.A * alpha).Packed, blend == Blend.Additive ? 255u << 24 : 0);
        color *= block.Tint;
        return new(color.WithAlpha(color.A * alpha).Packed,
            Byte(block.Invert) | Byte(block.Grayscale) << 8 | Byte(block.FillAlpha) << 16 | (blend == Blend.Additive ? 255u << 24 : 0),
            block.Black.WithAlpha(0).Packed);
    }

    static uint Byte(float v) => (uint)(Math.Clamp(v, 0, 1) * 255 + 0.5f);
}
