using System.Buffers;
using System.Collections.Concurrent;

namespace Trovanites.Desktop;

/// One drawing of all the art at one scale, on workers.
sealed class PictureLoad
{
    public readonly record struct Delivery(PictureSheet Sheet, PicturePage Page);

    /// Finished pages that wait for the window. Each takes up to 90 MB.
    const int MostReady = 3;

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

    void Run(Art art, PageCache cache, int pageSize)
    {
        var files = art.Keys().Select(key => PictureFile.Of(art, key)).ToArray();
        total = files.Length;
        var writing = new List<Task>();
        var buffers = ArrayPool<byte>.Create(pageSize * pageSize * 4, MostReady * 2);
        try
        {
            foreach (var sheet in PictureSheet.Divide(files, scale, pageSize))
            {
                var pages = cache.Read(sheet, buffers);
                if (pages == null)
                {
                    pages = sheet.Draw(stop.Token);
                    writing.Add(Task.Run(() => cache.Write(sheet, pages)));
                    // By itself the collector would come only when hundreds of megabytes lie about.
                    GC.Collect(2, GCCollectionMode.Forced, blocking: false);
                }
                foreach (var page in pages) Ready.Add(new(sheet, page), stop.Token);
            }
        }
        finally { Task.WaitAll(writing); }
        cache.Tidy();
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
