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
    /// Seconds of a frame that go to new pages at the start, when the player waits for them, and later.
    const double StartShare = 0.2, LaterShare = 0.002;
    /// Frames after which a page that none of them showed leaves the memory.
    const int Forgotten = 1200;

    public readonly Art Art = art;
    readonly PageCache cache = new(cacheFolder);
    readonly ArrayPool<byte> buffers = ArrayPool<byte>.Create(1 << 24, 1);
    PictureLoad? load;
    List<TexturePage> pages = [], old = [];
    float scale, wanted;
    double changedAt;
    int frame;
    /// A page on its way into the frames that show it: one at a time, for each takes some 10 MB meanwhile.
    (StoredPage Page, Task<PicturePage?> Pixels)? coming;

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
        double end = Window.Now + (old.Count > 0 ? LaterShare : StartShare);
        while (load!.TryTake(out var delivery))
        {
            Place(delivery);
            if (Window.Now >= end) break;
        }
        if (old.Count > 0 && load.IsOver) DropOld();
    }

    /// One picture at a size of its own, before all others.
    public TexturePage Alone(string key, float width)
    {
        var file = PictureFile.Of(Art, key);
        var sheet = new PictureSheet([file], width / file.Sprite.Width, Gl.LargestTexture);
        string name = sheet.Name;
        var pages = cache.Read(name, buffers);
        if (pages == null) cache.Write(name, pages = sheet.Draw(default));
        return new(pages[0].Width, pages[0].Height, pages[0].Pixels);
    }

    public void WaitForAll(float windowScale)
    {
        do
        {
            Update(windowScale, 0);
            if (load!.Ready.Count == 0) Thread.Sleep(1);
        } while (Progress < 1 || old.Count > 0);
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
        var page = d.Stored == null ? new TexturePage(width, height) : new StoredPage(d.Page, d.Stored, d.Index) { Seen = frame };
        page.MarkClean();
        // Where the window has another size, what the player sees stays sharp.
        bool isSeen = d.Page.Places.Any(p => d.Sheet.Files[p.Picture].Sprite.Region.Page is StoredPage last && last.Seen == frame);
        if (d.Stored == null || isSeen) Fill(page, d.Page);
        d.Page.GiveBack();
        pages.Add(page);
        foreach (var (picture, at, trim) in d.Page.Places)
            d.Sheet.Files[picture].Sprite.Region = new(page, at.X / width, at.Y / height, (at.X + at.Width) / width, (at.Y + at.Height) / height, trim);
        CanBegin = true;
    }

    /// All of it has been drawn anew.
    void DropOld()
    {
        foreach (var last in old)
        {
            (last as StoredPage)?.Blur();
            Gl.Delete(last.Texture);
        }
        coming = null;
        old.Clear();
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    static void Fill(TexturePage page, PicturePage finished) => page.Texture = Gl.Texture(finished.Pixels, page.Width, page.Height, finished.Smaller);

    /// Before a frame is drawn: sends for a page that it shows, if need be waits for `all`, and lets go what hasn't been seen for long.
    public void Prepare(DrawList list, bool all)
    {
        frame++;
        if (coming is { Pixels.IsCompleted: true } ready)
        {
            Sharpen(ready.Page, ready.Pixels.Result);
            coming = null;
        }
        StoredPage? top = null;
        foreach (ref readonly var run in list.Runs)
        {
            if (run.Page is not StoredPage page) continue;
            page.Seen = frame;
            if (page.IsSharp) continue;
            if (all) Sharpen(page, Read(page));
            else top = page;
        }
        if (top != null && coming == null) SendFor(top);
        foreach (var page in pages)
            if (page is StoredPage stored && frame - stored.Seen > Forgotten) stored.Blur();
    }

    void SendFor(StoredPage page) => coming = (page, Task.Run(() => Read(page)));

    PicturePage? Read(StoredPage page) => cache.Read(page.Sheet, buffers)?[page.Index];

    void Sharpen(StoredPage page, PicturePage? finished)
    {
        if (finished != null)
        {
            // A frame that was kept may have been quicker.
            if (!page.IsSharp) Fill(page, finished);
            finished.GiveBack();
        }
        // Somebody has emptied the folder: everything is drawn anew, unless it already is.
        else if (old.Count == 0) scale = 0;
    }

    public void Stop() => load?.Stop();
}
