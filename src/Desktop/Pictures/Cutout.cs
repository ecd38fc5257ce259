/*
 * Draws one SVG picture at a given scale and finds the part of its bitmap worth putting on a page.
 * The constructor draws, looks for ink and fixes the bounds once; afterwards `Line` hands out
 * views into the bitmap, which must be copied before `Dispose`. `Alone` does so for a page of a
 * single picture.
 */
using System.Runtime.InteropServices;
using SkiaSharp;
using Svg.Skia;

namespace Trovanites.Desktop;

/// The pixels of one picture without its clear margins. `Bounds` is what the sprite shows of them, `Trim` the same in units.
/// A side on which the drawing touches the edge of its box is `Cut`: the gutter there repeats the last pixels.
sealed class Cutout : IDisposable
{
    [Flags] public enum Sides { None, Left = 1, Top = 2, Right = 4, Bottom = 8 }

    readonly SKBitmap bitmap;
    public readonly int X, Y, Width, Height;
    public readonly Rect Bounds, Trim;
    public readonly Sides Cut;

    public Cutout(PictureFile file, float scale)
    {
        var sprite = file.Sprite;
        float w = sprite.Width * scale, h = sprite.Height * scale;
        // The hundredth taken off keeps float error from adding a column or row: 100.004 gives
        // 100, 100.4 gives 101.
        bitmap = Draw(file, scale, (int)MathF.Ceiling(w - 0.01f), (int)MathF.Ceiling(h - 0.01f));
        int left = 0, top = 0, right = bitmap.Width, bottom = bitmap.Height;
        // A sliced sprite keeps its whole box, clear margins included, so all four sides count as
        // cut.
        if (!sprite.IsSliced) FindInk(out left, out top, out right, out bottom);
        // A side that isn't cut keeps one clear pixel beside the ink. With ink in columns 3 to 9
        // of 20, left becomes 2 and right 11: 9 pixels wide.
        if (left == 0) Cut |= Sides.Left; else left--;
        if (top == 0) Cut |= Sides.Top; else top--;
        if (right == bitmap.Width) Cut |= Sides.Right; else right++;
        if (bottom == bitmap.Height) Cut |= Sides.Bottom; else bottom++;
        (X, Y, Width, Height) = (left, top, right - left, bottom - top);
        // The bitmap was rounded up, the sprite wasn't: at w = 10.4 there are 11 columns, but
        // Bounds ends at 10.4.
        Bounds = new(0, 0, MathF.Min(right, w) - left, MathF.Min(bottom, h) - top);
        // Rows count from the top, units from the bottom, hence the subtraction.
        Trim = new(left / scale, sprite.Height - (top + Bounds.Height) / scale, Bounds.Width / scale, Bounds.Height / scale);
    }

    /// A picture for itself, so many pixels wide.
    public static TexturePage Alone(PictureFile file, float width)
    {
        using var cutout = new Cutout(file, width / file.Sprite.Width);
        var bytes = new byte[cutout.Width * cutout.Height * 4];
        for (int y = 0; y < cutout.Height; y++) cutout.Line(y).CopyTo(MemoryMarshal.Cast<byte, uint>(bytes.AsSpan())[(y * cutout.Width)..]);
        return new(cutout.Width, cutout.Height, bytes);
    }

    static SKBitmap Draw(PictureFile file, float scale, int width, int height)
    {
        using var svg = new SKSvg();
        SKPicture? picture;
        try { picture = svg.Load(new MemoryStream(file.Text)); }
        catch (Exception e) { throw new InvalidDataException($"{file.Path}: {e.Message}", e); }
        if (picture is not { CullRect: { Width: > 0, Height: > 0 } box }) throw new InvalidDataException($"{file.Path}: the picture can't be drawn");
        var bitmap = new SKBitmap(new SKImageInfo(Math.Max(1, width), Math.Max(1, height), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(file.Sprite.Width * scale / box.Width, file.Sprite.Height * scale / box.Height);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    void FindInk(out int left, out int top, out int right, out int bottom)
    {
        (left, top, right, bottom) = (bitmap.Width, bitmap.Height, 0, 0);
        for (int y = 0; y < bitmap.Height; y++)
        {
            var row = Row(y);
            // Clearing left 0 in every channel, so any other value is ink, however faint.
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }
        // Without ink `right` is still 0; the first pixel then stands in, so the size stays above
        // zero.
        if (right == 0) (left, top, right, bottom) = (0, 0, 1, 1);
    }

    ReadOnlySpan<uint> Row(int y) => MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan()).Slice(y * bitmap.Width, bitmap.Width);

    /// Row `y` of the cutout; above and below it the gutter.
    public ReadOnlySpan<uint> Line(int y) => Row(Y + y).Slice(X, Width);

    public void Dispose() => bitmap.Dispose();
}
