/*
 * Packs letters into rows on a square page and lets Skia draw them straight into the pixel array
 * that the texture was given. A caller first reserves a box with `Take`, then passes the same box
 * to `Draw`, which also reports the changed lines to the texture.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Trovanites.Engine;

/// A page on which letters are drawn in rows.
sealed class GlyphPage
{
    public readonly TexturePage Texture;
    readonly SKCanvas canvas;
    readonly SKSurface surface;
    readonly List<(int Top, int Height, int Used)> rows = [];
    int bottom;

    public GlyphPage(int side)
    {
        // Skia keeps the raw address of these pixels, so the garbage collector must not move them.
        var pixels = GC.AllocateArray<byte>(side * side * 4, pinned: true);
        Texture = new(side, side, pixels);
        surface = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul), Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0), side * 4);
        canvas = surface.Canvas;
    }

    public void Clear()
    {
        // Only the rows are forgotten; old pixels stay until `Draw` wipes the box it is given.
        rows.Clear();
        bottom = 0;
    }

    /// The first row that is high enough without wasting much, else a new one.
    public bool Take(int width, int height, out int x, out int y)
    {
        for (int i = 0; i < rows.Count; i++)
        {
            var row = rows[i];
            // A letter 20 high takes rows from 20 to 27 high.
            if (row.Height < height || row.Height > height + height / 4 + 2 || row.Used + width > Texture.Width) continue;
            (x, y) = (row.Used, row.Top);
            rows[i] = row with { Used = row.Used + width };
            return true;
        }
        (x, y) = (0, bottom);
        // A full page is left as it was.
        if (bottom + height > Texture.Height) return false;
        rows.Add((bottom, height, width));
        bottom += height;
        return true;
    }

    public void Draw<T>(int x, int y, int width, int height, Action<SKCanvas, T> draw, T state)
    {
        canvas.Save();
        // The clip also limits the clearing, which would otherwise wipe the whole page.
        canvas.ClipRect(new(x, y, x + width, y + height));
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(x, y);
        draw(canvas, state);
        canvas.Restore();
        canvas.Flush();
        Texture.MarkDirty(y, y + height);
    }
}
