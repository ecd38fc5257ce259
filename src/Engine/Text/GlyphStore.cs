using SkiaSharp;

namespace Trovanites.Engine;

/// A letter's picture: in pixels from its place on the base line, y up, and where it lies on its page.
readonly record struct GlyphCell(TexturePage? Page, Rect Area, float U0, float V0, float U1, float V1);

/// One letter in one size and one kind of edge. Lengths are sixteenths of a pixel, `Drop` is how much lower the edge stands a second time.
readonly record struct GlyphKey(Font Font, ushort Glyph, ushort Size, ushort Stroke, ushort Softness, short Drop)
{
    public const float Part = 1 / 16f;
    public static ushort Parts(float pixels) => (ushort)Math.Clamp(MathF.Round(pixels / Part), 0, ushort.MaxValue);
}

/// Letters drawn white on first use, on pages that fill up and then start again.
sealed class GlyphStore
{
    const int Side = 2048, Plenty = 3, RestFrames = 60;

    readonly Dictionary<GlyphKey, GlyphCell> cells = [];
    readonly List<GlyphPage> pages = [new(Side)];
    int filling;
    long frame, startedIn;
    bool crowded;

    /// Grows when all letters have to be looked up anew.
    public int Generation { get; private set; }

    /// Pages start again only between frames: what is drawn already still needs them.
    public void BeginFrame(long now)
    {
        if (frame == now) return;
        frame = now;
        if (!crowded) return;
        crowded = false;
        if (now - startedIn < RestFrames) return;
        startedIn = now;
        cells.Clear();
        foreach (var page in pages) page.Clear();
        filling = 0;
        Generation++;
    }

    public GlyphCell Get(in GlyphKey key)
    {
        if (cells.TryGetValue(key, out var cell)) return cell;
        return cells[key] = Draw(key);
    }

    /// Plain white, for lines.
    public GlyphCell White => Get(default);

    GlyphCell Draw(in GlyphKey key)
    {
        if (key.Font == null)
        {
            Take(4, 4, out int left, out int top).Draw(left, top, 4, 4, static (c, color) => c.Clear(color), SKColors.White);
            return Cell(left + 1, top + 1, 2, 2, default);
        }
        using var path = key.Font.Shape(key.Glyph, key.Size * GlyphKey.Part);
        if (path is null or { IsEmpty: true }) return default;
        float margin = key.Stroke * GlyphKey.Part / 2 + key.Softness * GlyphKey.Part * 3 + 1, drop = key.Drop * GlyphKey.Part;
        var b = path.Bounds;
        int x = (int)MathF.Floor(b.Left - margin), y = (int)MathF.Floor(b.Top - margin + MathF.Min(0, drop));
        int width = (int)MathF.Ceiling(b.Right + margin) - x, height = (int)MathF.Ceiling(b.Bottom + margin + MathF.Max(0, drop)) - y;
        if (width > Side || height > Side) return default;
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, StrokeJoin = SKStrokeJoin.Round };
        if (key.Stroke > 0) (paint.Style, paint.StrokeWidth) = (SKPaintStyle.StrokeAndFill, key.Stroke * GlyphKey.Part);
        using var blur = key.Softness > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, key.Softness * GlyphKey.Part) : null;
        paint.MaskFilter = blur;
        Take(width, height, out int atX, out int atY).Draw(atX, atY, width, height, static (c, s) =>
        {
            c.Translate(-s.x, -s.y);
            c.DrawPath(s.path, s.paint);
            if (s.drop == 0) return;
            c.Translate(0, s.drop);
            c.DrawPath(s.path, s.paint);
        }, (x, y, path, paint, drop));
        return Cell(atX, atY, width, height, new(x, -y - height, width, height));
    }

    GlyphCell Cell(int x, int y, int width, int height, Rect area) =>
        new(pages[filling].Texture, area, x / (float)Side, y / (float)Side, (x + width) / (float)Side, (y + height) / (float)Side);

    GlyphPage Take(int width, int height, out int x, out int y)
    {
        while (!pages[filling].Take(width, height, out x, out y))
        {
            if (++filling == pages.Count) pages.Add(new(Side));
            crowded = filling >= Plenty && filling == pages.Count - 1;
        }
        return pages[filling];
    }
}
