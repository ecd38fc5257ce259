using System.Security.Cryptography;
using System.Text;

namespace Trovanites.Desktop;

/// Pictures that are drawn together and so share a page.
sealed class PictureSheet(PictureFile[] files, float scale, int pageSize, bool stays = false)
{
    /// Folders in the order in which a start needs them; the others follow.
    static readonly string[] First = ["kit", "title", "icons", "tabs", "portraits", "rail", "orbs", "runes", "backgrounds", "masks", "rigs/heroes", "rigs/monsters"];
    /// Screens mix so many of them: these share large pages. The others get small ones, which come and go quickly.
    const int Mixed = 8;
    const double LargeShare = 0.8;
    /// Pixels of a small one, in rows of the largest page.
    const int SmallRows = 340;

    public readonly PictureFile[] Files = files;
    /// In memory, whether it is seen or not.
    public readonly bool Stays = stays;

    public static List<PictureSheet> Divide(IEnumerable<PictureFile> files, float scale, int pageSize)
    {
        var sheets = new List<PictureSheet>();
        var open = new List<PictureFile>();
        foreach (var kind in files.GroupBy(f => f.Sprite.Name[..f.Sprite.Name.LastIndexOf('/')]).OrderBy(g => Rank(g.Key)).GroupBy(g => Rank(g.Key) < Mixed))
        {
            double room = pageSize * (kind.Key ? LargeShare * pageSize : SmallRows), used = 0;
            foreach (var folder in kind)
            {
                // What is drawn on top of each other, such as a figure's parts, shares a page: each change of page costs time.
                if (used + folder.Sum(AreaOf) > room) Close();
                foreach (var file in folder)
                {
                    if (used + AreaOf(file) > room) Close();
                    open.Add(file);
                    used += AreaOf(file);
                }
            }
            Close();

            void Close()
            {
                if (open.Count == 0) return;
                sheets.Add(new([.. open], scale, pageSize, kind.Key));
                open.Clear();
                used = 0;
            }
        }
        return sheets;

        double AreaOf(PictureFile file) => Math.Pow(scale * file.Sprite.Detail, 2) * file.Sprite.Width * file.Sprite.Height;
    }

    static int Rank(string folder) => Array.FindIndex(First, folder.StartsWith) is var i and >= 0 ? i : First.Length;

    public List<PicturePage> Draw(CancellationToken stop)
    {
        var cutouts = new Cutout[Files.Length];
        try
        {
            // Large sheets are drawn one after the other, small ones side by side.
            var options = new ParallelOptions { CancellationToken = stop, MaxDegreeOfParallelism = Stays ? PictureLoad.Workers : 1 };
            Parallel.For(0, Files.Length, options, i => cutouts[i] = new(Files[i], ScaleOf(Files[i].Sprite)));
            return PicturePage.Pack(cutouts, pageSize);
        }
        finally { foreach (var cutout in cutouts) cutout?.Dispose(); }
    }

    /// None is larger than its page.
    float ScaleOf(Sprite sprite) => MathF.Min(scale * sprite.Detail, (pageSize - 16) / MathF.Max(sprite.Width, sprite.Height));

    /// Changes with everything that the pages depend on.
    public string Name
    {
        get
        {
            using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
            hash.AppendData(Encoding.UTF8.GetBytes($"4 {scale} {pageSize} {PicturePage.Levels}"));
            foreach (var file in Files)
            {
                hash.AppendData(Encoding.UTF8.GetBytes($"{file.Sprite.Name} {file.Sprite.IsSliced} {file.Sprite.Detail} {file.Text.Length}\n"));
                hash.AppendData(file.Text);
            }
            return Convert.ToHexStringLower(hash.GetHashAndReset().AsSpan(0, 12));
        }
    }
}
