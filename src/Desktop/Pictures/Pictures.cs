using System.Buffers;

namespace Trovanites.Desktop;

/// Gives the sprites of the art their pixels at the window's scale.
sealed class Pictures(Art art, string cacheFolder)
{
    static readonly float[] Scales = [0.5f, 0.75f, 1, 1.5f, 2];
    /// Nobody sees that a picture is drawn a tenth larger than it was made, and the next scale takes twice the memory.
    const float Sharp = 0.9f;
    /// Seconds without a change of size before the art is drawn anew.
    const double Rest = 0.5;
    /// Seconds of a frame that go to new pages at the start, when the player waits for them. Later one page a frame is enough.
    const double StartShare = 0.2;
    /// Frames after which a page that none of them showed leaves the memory.
    const int Forgotten = 1200;
    /// Pixels that a frame brings in; further pages come with the next ones.
    const int MostPixels = 1_000_000;

    public readonly Art Art = art;
    readonly PageCache cache = new(cacheFolder);
    PictureLoad? load;
    List<TexturePage> pages = [], old = [];
    float scale, wanted;
    double changedAt;
    int frame;
    /// Pages have come since the last frame, perhaps in place of some that it showed.
    bool isRenewed;

    public float Progress => load?.Progress ?? 0;
    /// What a start needs first is there.
    public bool CanBegin { get; private set; }

    /// Once a frame. Throws when a picture is broken.
    public void Update(float windowScale, double now)
    {
        int step = 0;
        while (step < Scales.Length - 1 && Scales[step] < windowScale * Sharp) step++;
        float next = Scales[step];
        if (next != wanted) (wanted, changedAt) = (next, now);
        if (wanted != scale && (load == null || now - changedAt >= Rest)) Begin();
        double end = Window.Now + (old.Count > 0 ? 0 : StartShare);
        while (load!.TryTake(out var delivery))
        {
            Place(delivery);
            if (delivery.Stored == null && Window.Now >= end) break;
        }
    }

    public void WaitForAll(float windowScale)
    {
        do
        {
            Update(windowScale, 0);
            if (load!.Ready.Count == 0) Thread.Sleep(1);
        } while (Progress < 1);
    }

    void Begin()
    {
        load?.Stop();
        old.AddRange(pages);
        pages = [];
        scale = wanted;
        load = new(Art, cache, scale, Math.Min(scale > 1 ? 4096 : 2048, Gl.LargestTexture));
    }

    void Place(PictureLoad.Delivery d)
    {
        var (width, height) = (d.Page.Width, d.Page.Height);
        var page = d.Stored == null ? new TexturePage(width, height) : new StoredPage(d.Page, d.Stored, d.Index);
        page.MarkClean();
        if (d.Stored == null) Fill(page, d.Page);
        pages.Add(page);
        isRenewed = true;
        foreach (var (picture, at, trim) in d.Page.Places)
            d.Sheet.Files[picture].Sprite.Region = new(page, at.X / width, at.Y / height, (at.X + at.Width) / width, (at.Y + at.Height) / height, trim);
        CanBegin = true;
        // After a start the game frees memory itself, once it has loaded too.
        if (Progress < 1 || old.Count == 0) return;
        foreach (var last in old) Gl.Delete(last.Texture);
        old.Clear();
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    static void Fill(TexturePage page, PicturePage finished)
    {
        page.Texture = Gl.Texture(finished.Pixels, page.Width, page.Height, finished.Smaller);
        finished.GiveBack();
    }

    /// Before a frame is drawn: brings in the pages that it shows, if need be `all` at once, and lets go what hasn't been seen for long.
    public void Show(DrawList list, bool all)
    {
        frame++;
        int pixels = 0;
        all |= isRenewed;
        isRenewed = false;
        foreach (ref readonly var run in list.Runs)
        {
            if (run.Page is not StoredPage page) continue;
            page.Seen = frame;
            int size = page.Width * page.Height;
            if (page.Texture != 0 || !all && pixels > 0 && pixels + size > MostPixels) continue;
            if (cache.Read(page.Sheet, ArrayPool<byte>.Shared) is { } read)
            {
                Fill(page, read[page.Index]);
                pixels += size;
            }
            // Somebody has emptied the folder: everything is drawn anew, unless it already is.
            else if (old.Count == 0) scale = 0;
        }
        foreach (var page in pages)
            if (page is StoredPage { Texture: not 0 } stored && frame - stored.Seen > Forgotten)
            {
                Gl.Delete(page.Texture);
                page.Texture = 0;
            }
    }

    public void Stop() => load?.Stop();
}
