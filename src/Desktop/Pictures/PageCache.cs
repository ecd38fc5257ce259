using System.Buffers;
using System.IO.Compression;
using System.Text.RegularExpressions;

namespace Trovanites.Desktop;

/// Finished pages on disk, so only the first start draws the art. Without a writable folder every start does.
sealed partial class PageCache(string folder)
{
    static readonly TimeSpan Kept = TimeSpan.FromDays(7);
    /// Bytes of a full disk that are left to the player's saves.
    const long Spare = 100_000_000;
    static readonly string Unfinished = $".{Environment.ProcessId}";

    /// The player may keep pictures of his own there.
    [GeneratedRegex(@"[/\\][0-9a-f]{24}\.pages(\.\d+)?$")] private static partial Regex Ours();

    string FileOf(string sheet) => Path.Combine(folder, sheet + ".pages");

    public List<PicturePage>? Read(string sheet, ArrayPool<byte> buffers)
    {
        string file = FileOf(sheet);
        if (!File.Exists(file)) return null;
        try
        {
            using var reader = new BinaryReader(new ZLibStream(File.OpenRead(file), CompressionMode.Decompress));
            if (reader.ReadString() != sheet) throw new InvalidDataException("It holds other pictures");
            var pages = new List<PicturePage>();
            for (int count = reader.ReadInt32(); pages.Count < count;) pages.Add(ReadPage(reader, buffers));
            // The checksum is compared at the very end.
            if (reader.BaseStream.ReadByte() >= 0) throw new InvalidDataException("It is too long");
            Touch(file);
            return pages;
        }
        // Damaged numbers fail in many ways.
        catch (Exception e)
        {
            Log.Warning($"The finished pictures in {file} are unreadable and drawn anew: {e.Message}");
            return null;
        }
    }

    static void Touch(string file)
    {
        try { File.SetLastWriteTimeUtc(file, DateTime.UtcNow); }
        // Where this can't be written, nothing is removed either.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { }
    }

    static PicturePage ReadPage(BinaryReader reader, ArrayPool<byte> buffers)
    {
        int width = reader.ReadInt32(), height = reader.ReadInt32();
        var places = new PicturePlace[reader.ReadInt32()];
        for (int i = 0; i < places.Length; i++) places[i] = new(reader.ReadInt32(), ReadRect(reader), ReadRect(reader));
        int length = checked(width * height * 4);
        var pixels = buffers.Rent(length);
        reader.BaseStream.ReadExactly(pixels, 0, length);
        return new(width, height, pixels, places, buffers);
    }

    static Rect ReadRect(BinaryReader reader) => new(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());

    /// Whether they can be read again.
    public bool Write(string sheet, List<PicturePage> pages)
    {
        string file = FileOf(sheet), fresh = file + Unfinished;
        try
        {
            Directory.CreateDirectory(folder);
            if (new DriveInfo(folder).AvailableFreeSpace < Spare) throw new IOException("The disk is nearly full");
            using (var writer = new BinaryWriter(new ZLibStream(File.Open(fresh, FileMode.CreateNew), CompressionLevel.Fastest)))
            {
                writer.Write(sheet);
                writer.Write(pages.Count);
                foreach (var page in pages) WritePage(writer, page);
            }
            File.Move(fresh, file, true);
            return true;
        }
        // Of a folder on another machine nobody tells how full it is.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warning($"Finished pictures can't be kept: {e.Message}");
            return false;
        }
    }

    static void WritePage(BinaryWriter writer, PicturePage page)
    {
        writer.Write(page.Width);
        writer.Write(page.Height);
        writer.Write(page.Places.Length);
        foreach (var place in page.Places)
        {
            writer.Write(place.Picture);
            WriteRect(writer, place.Pixels);
            WriteRect(writer, place.Trim);
        }
        writer.Write(page.Pixels);
    }

    static void WriteRect(BinaryWriter writer, Rect r)
    {
        writer.Write(r.X);
        writer.Write(r.Y);
        writer.Write(r.Width);
        writer.Write(r.Height);
    }

    /// Forgets what no start has used for a while, and what couldn't be written to its end.
    public void Tidy()
    {
        if (!Directory.Exists(folder)) return;
        try
        {
            foreach (string file in Directory.EnumerateFiles(folder).Where(static f => Ours().IsMatch(f)))
                if (file.EndsWith(Unfinished) || DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > Kept) File.Delete(file);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"Old pictures can't be removed: {e.Message}"); }
    }
}
