using System.Buffers;
using System.Runtime.InteropServices;

namespace Trovanites.Desktop;

/// Where a picture lies: its number in the sheet, its pixels in the page, its share of the whole picture in units.
readonly record struct PicturePlace(int Picture, Rect Pixels, Rect Trim);

/// A finished page of pixels. Those in borrowed `buffers`, which may be longer, are given back once the window has them.
sealed class PicturePage(int width, int height, byte[] pixels, PicturePlace[] places, ArrayPool<byte>? buffers = null)
{
    /// Smaller copies that the drawing uses; the gutter keeps neighbours apart in all of them.
    public const int Levels = 2;
    const int Gutter = 1 << Levels, Bleed = Gutter / 2;

    public readonly int Width = width, Height = height;
    public readonly byte[] Pixels = pixels;
    public readonly PicturePlace[] Places = places;
    /// Each half as wide and high as the one before. Made here, on a worker: some graphics drivers would hold the game up for them.
    public readonly byte[][] Smaller = Shrink(width, height, pixels, buffers);

    public void GiveBack()
    {
        if (buffers == null) return;
        buffers.Return(Pixels);
        foreach (var copy in Smaller) buffers.Return(copy);
    }

    static byte[][] Shrink(int width, int height, byte[] pixels, ArrayPool<byte>? buffers)
    {
        var smaller = new byte[Levels][];
        for (int i = 0; i < Levels; i++) smaller[i] = pixels = Half(width >> i, height >> i, pixels, buffers);
        return smaller;
    }

    /// Without the last row or column of an odd number.
    public static byte[] Half(int width, int height, byte[] pixels, ArrayPool<byte>? buffers = null)
    {
        var half = buffers?.Rent(width * height) ?? new byte[width * height];
        var from = MemoryMarshal.Cast<byte, uint>(pixels.AsSpan());
        var to = MemoryMarshal.Cast<byte, uint>(half.AsSpan());
        for (int y = 0, i = 0; y < height - 1; y += 2)
        {
            var upper = from.Slice(y * width, width);
            var lower = from.Slice((y + 1) * width, width);
            for (int x = 0; x < width - 1; x += 2) to[i++] = Mean(upper[x], upper[x + 1], lower[x], lower[x + 1]);
        }
        return half;
    }

    /// Two of the four channels at a time.
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint Pair = 0x00FF00FF, Rounding = 0x00020002;
        uint low = (a & Pair) + (b & Pair) + (c & Pair) + (d & Pair) + Rounding;
        uint high = (a >> 8 & Pair) + (b >> 8 & Pair) + (c >> 8 & Pair) + (d >> 8 & Pair) + Rounding;
        return low >> 2 & Pair | (high >> 2 & Pair) << 8;
    }

    /// Tallest first, on shelves that make the page about square; a new page begins where one is full.
    public static List<PicturePage> Pack(Cutout[] cutouts, int size)
    {
        var pages = new List<PicturePage>();
        var places = new List<(int Picture, int X, int Y)>();
        int x = Gutter, y = Gutter, shelf = 0;
        int width = Math.Max(cutouts.Max(c => Gutter + Cell(c.Width)), (int)(1.1 * Math.Sqrt(cutouts.Sum(c => (double)Cell(c.Width) * Cell(c.Height)))));
        foreach (int i in Enumerable.Range(0, cutouts.Length).OrderByDescending(i => cutouts[i].Height))
        {
            int w = Cell(cutouts[i].Width), h = Cell(cutouts[i].Height);
            if (x + w > Math.Min(width, size)) { x = Gutter; y += shelf; shelf = 0; }
            if (y + h > size) { pages.Add(Fill(cutouts, places, size)); places.Clear(); x = y = Gutter; shelf = 0; }
            places.Add((i, x, y));
            x += w;
            shelf = Math.Max(shelf, h);
        }
        if (places.Count > 0) pages.Add(Fill(cutouts, places, size));
        return pages;
    }

    /// Sprites begin at whole pixels of the smallest copy.
    static int Cell(int length) => (length + Gutter - 1) / Gutter * Gutter + Gutter;

    static PicturePage Fill(Cutout[] cutouts, List<(int Picture, int X, int Y)> places, int size)
    {
        int width = Math.Min(size, places.Max(p => p.X + Cell(cutouts[p.Picture].Width))), height = places.Max(p => p.Y + Cell(cutouts[p.Picture].Height));
        var bytes = new byte[width * height * 4];
        var pixels = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        foreach (var (i, x, y) in places) Copy(cutouts[i], pixels, x, y, width);
        return new(width, height, bytes, [.. places.Select(p => new PicturePlace(p.Picture, cutouts[p.Picture].Bounds with { X = p.X, Y = p.Y }, cutouts[p.Picture].Trim))]);
    }

    static void Copy(Cutout c, Span<uint> page, int x, int y, int width)
    {
        int above = c.Cut.HasFlag(Cutout.Sides.Top) ? Bleed : 0, below = c.Cut.HasFlag(Cutout.Sides.Bottom) ? Bleed : 0;
        for (int row = -above; row < c.Height + below; row++)
        {
            var line = c.Line(Math.Clamp(row, 0, c.Height - 1));
            int at = (y + row) * width + x;
            line.CopyTo(page[at..]);
            if (c.Cut.HasFlag(Cutout.Sides.Left)) page.Slice(at - Bleed, Bleed).Fill(line[0]);
            if (c.Cut.HasFlag(Cutout.Sides.Right)) page.Slice(at + c.Width, Bleed).Fill(line[^1]);
        }
    }
}
