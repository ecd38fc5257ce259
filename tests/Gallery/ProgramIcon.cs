/*
 * Turns one SVG picture into an icon file with eight sizes. Write loads the drawing, has Ink find
 * the part that isn't transparent, and has Draw render that part once for each size as a PNG. The
 * file is a header, one entry for each image, then the images in the same order.
 */
using SkiaSharp;
using Svg.Skia;

namespace Trovanites.Gallery;

/// The icon that the system shows for the program, made of one picture of the art without its margins.
static class ProgramIcon
{
    static readonly int[] Sizes = [16, 20, 24, 32, 48, 64, 128, 256];

    public static int Write(string picture, string file)
    {
        using var svg = new SKSvg();
        var drawing = svg.Load(Path.Combine(GameFiles.Content, "art", picture + ".svg"))!;
        var ink = Ink(drawing);
        // Drawn in full before the file is created, because the entries need each image's length,
        // and so a failed drawing leaves an existing icon alone.
        var images = Sizes.Select(size => Draw(drawing, ink, size)).ToArray();
        using var icon = new BinaryWriter(File.Create(file));
        foreach (int number in (int[])[0, 1, Sizes.Length]) icon.Write((ushort)number);
        // Where the first image begins: after 6 bytes of header and 16 for each of 8 entries, at
        // 134. The loop then adds each image's length.
        int at = 6 + 16 * Sizes.Length;
        for (int i = 0; i < Sizes.Length; at += images[i++].Length)
        {
            // 256 doesn't fit and is written as 0.
            foreach (int part in (int[])[Sizes[i], Sizes[i], 0, 0, 1, 0, 32, 0]) icon.Write((byte)part);
            icon.Write(images[i].Length);
            icon.Write(at);
        }
        foreach (byte[] image in images) icon.Write(image);
        return 0;
    }

    static SKRect Ink(SKPicture drawing)
    {
        using var bitmap = new SKBitmap((int)drawing.CullRect.Width, (int)drawing.CullRect.Height);
        using var canvas = new SKCanvas(bitmap);
        canvas.DrawPicture(drawing);
        var ink = SKRect.Empty;
        for (int y = 0; y < bitmap.Height; y++)
            for (int x = 0; x < bitmap.Width; x++)
                if (bitmap.GetPixel(x, y).Alpha > 0) ink = ink.IsEmpty ? SKRect.Create(x, y, 1, 1) : SKRect.Union(ink, SKRect.Create(x, y, 1, 1));
        return ink;
    }

    static byte[] Draw(SKPicture drawing, SKRect ink, int size)
    {
        using var bitmap = new SKBitmap(size, size);
        using var canvas = new SKCanvas(bitmap);
        // The calls act on the drawing from last to first: the ink's centre goes to the origin, is
        // scaled, then moves to the middle. Ink of 400 by 300 at size 32 is scaled by 0.08 to 32
        // by 24, with 4 left free above and below.
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(size / MathF.Max(ink.Width, ink.Height));
        canvas.Translate(-ink.MidX, -ink.MidY);
        canvas.DrawPicture(drawing);
        return bitmap.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
