namespace Trovanites.Desktop;

/// Gives the sprites of the art their pixels at the window's scale.
sealed class Pictures(Art art, string cacheFolder)
{
    static readonly float[] Scales = [0.5f, 0.75f, 1, 1.5f, 2];
    /// Seconds without a change of size before the art is drawn anew.
    const double Rest = 0.5;
    /// Seconds of a frame that go to new pages at the start, when the player waits for them. Later one page a frame is enough.
    const double StartShare = 0.2;

    public readonly Art Art = art;
    readonly PageCache cache = new(cacheFolder);
    PictureLoad? load;
    List<TexturePage> pages = [], old = [];
    float scale, wanted;
    double changedAt;

    public float Progress => load?.Progress ?? 0;
    /// What a start needs first is there.
    public bool CanBegin { get; private set; }

    /// Once a frame. Throws when a picture is broken.
    public void Update(float windowScale, double now)
    {
        int step = 0;
        while (step < Scales.Length - 1 && Scales[step] < windowScale - 0.001f) step++;
        float next = Scales[step];
        if (next != wanted) (wanted, changedAt) = (next, now);
        if (wanted != scale && (load == null || now - changedAt >= Rest)) Begin();
        double end = Window.Now + (old.Count > 0 ? 0 : StartShare);
        while (load!.TryTake(out var delivery))
        {
            Place(delivery);
            if (Window.Now >= end) break;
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
        var page = new TexturePage(width, height) { Texture = Gl.Texture(d.Page.Pixels, width, height, d.Page.Smaller) };
        page.MarkClean();
        d.Page.GiveBack();
        pages.Add(page);
        foreach (var (picture, at, trim) in d.Page.Places)
            d.Sheet.Files[picture].Sprite.Region = new(page, at.X / width, at.Y / height, (at.X + at.Width) / width, (at.Y + at.Height) / height, trim);
        CanBegin = true;
        // After a start the game frees memory itself, once it has loaded too.
        if (Progress < 1 || old.Count == 0) return;
        foreach (var last in old) Gl.Delete(last.Texture);
        old.Clear();
        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    public void Stop() => load?.Stop();
}
