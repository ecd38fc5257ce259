namespace Trovanites.Engine;

/// Premultiplied pixels, red first, top row first. The window uploads what changed.
public class TexturePage(int width, int height, byte[]? pixels = null)
{
    /// The left half white, the right half clear.
    public static readonly TexturePage Blank = new(8, 1, [.. Enumerable.Repeat((byte)255, 16), .. new byte[16]]);

    public readonly int Width = width, Height = height;
    /// Null where the host uploads them itself.
    public byte[]? Pixels = pixels;
    /// Rows that changed since the last upload, end not included.
    public int DirtyFrom, DirtyTo = height;
    /// The host's own number for it; 0 before the first upload.
    public int Texture;

    public void MarkDirty(int from, int to) => (DirtyFrom, DirtyTo) = (Math.Min(DirtyFrom, from), Math.Max(DirtyTo, to));
    public void MarkClean() => (DirtyFrom, DirtyTo) = (int.MaxValue, 0);
}
