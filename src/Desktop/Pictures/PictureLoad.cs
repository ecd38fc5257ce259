using System.Buffers;
using System.Collections.Concurrent;

namespace Trovanites.Desktop;

/// One drawing of all the art at one scale, on workers.
sealed class PictureLoad
{
    /// `Stored` names the sheet in the cache if the page can wait there until it is seen.
    public readonly record struct Delivery(PictureSheet Sheet, PicturePage Page, int Index, string? Stored);

    /// Finished pages that wait for the window. Each takes up to 90 MB.
    const int MostReady = 3;
    /// One less than there are cores, or whatever else the game has to do beside its frames would wait for seconds. Each takes some 10 MB.
    public static readonly int Workers = Math.Clamp(Environment.ProcessorCount - 1, 1, 8);

    readonly CancellationTokenSource stop = new();
    readonly Task work;
    readonly float scale;
    public readonly BlockingCollection<Delivery> Ready = new(MostReady);
    int total, delivered;

    public PictureLoad(Art art, PageCache cache, float scale, int pageSize)
    {
        this.scale = scale;
        work = Task.Run(() => Run(art, cache, pageSize), stop.Token);
    }

    public float Progress => total == 0 ? 0 : (float)delivered / total;
    /// The last worker has gone too, and with it the memory that they shared.
    public bool IsOver => Progress == 1 && work.IsCompleted;

    void Run(Art art, PageCache cache, int pageSize)
    {
        var files = art.Keys().Select(key => PictureFile.Of(art, key)).ToArray();
        total = files.Length;
        var buffers = ArrayPool<byte>.Create(pageSize * pageSize * 4, Workers);
        var sheets = PictureSheet.Divide(files, scale, pageSize);
        foreach (var sheet in sheets.Where(static s => s.Stays)) Finish(sheet);
        Parallel.ForEach(sheets.Where(static s => !s.Stays), new ParallelOptions { CancellationToken = stop.Token, MaxDegreeOfParallelism = Workers }, Finish);
        cache.Tidy();

        void Finish(PictureSheet sheet)
        {
            string name = sheet.Name;
            var pages = cache.Read(name, buffers);
            bool isStored = pages != null;
            if (pages == null)
            {
                pages = sheet.Draw(stop.Token);
                isStored = cache.Write(name, pages);
                // By itself the collector would come only when hundreds of megabytes lie about.
                GC.Collect(2, GCCollectionMode.Forced, blocking: false);
            }
            bool waits = isStored && !sheet.Stays;
            for (int i = 0; i < pages.Count; i++) Ready.Add(new(sheet, pages[i], i, waits ? name : null), stop.Token);
        }
    }

    /// The next page that is finished. Throws when a picture is broken.
    public bool TryTake(out Delivery delivery)
    {
        if (work.IsFaulted) throw work.Exception!.Flatten().InnerExceptions[0];
        if (!Ready.TryTake(out delivery)) return false;
        delivered += delivery.Page.Places.Length;
        return true;
    }

    /// What has begun to be written is written to its end.
    public void Stop()
    {
        stop.Cancel();
        ((IAsyncResult)work).AsyncWaitHandle.WaitOne();
    }
}
