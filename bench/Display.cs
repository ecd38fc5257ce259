/*
 * Draws finished quad lists into a hidden window for the benchmarks. The constructor waits for the
 * pictures before it returns, so that loading them doesn't fall into a measured drawing, and Time
 * gives the milliseconds that an action took.
 */
using System.Diagnostics;
using Trovanites.Desktop;

namespace Trovanites.Bench;

/// A hidden window with all pictures. Each drawing is waited for, so that its time can be taken.
sealed class Display : IDisposable
{
    readonly Window window;
    readonly Pictures pictures;
    readonly QuadDrawer drawer;

    public Display(string content)
    {
        var options = new DesktopOptions();
        window = new("Bench", options.Width, options.Height, hidden: true);
        pictures = new(Art.In(content), DesktopOptions.PictureFolder);
        pictures.WaitForAll(window.Box.Scale);
        drawer = new();
    }

    public unsafe void Draw(DrawList list)
    {
        pictures.Prepare(list, all: true);
        drawer.Draw(list, window.Box);
        // Drawing calls may return before the graphics processor is done. Without this wait Time
        // would mostly measure how fast they are queued.
        Gl.Finish();
    }

    public static double Time(Action run)
    {
        long start = Stopwatch.GetTimestamp();
        run();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    public void Dispose()
    {
        pictures.Stop();
        window.Dispose();
    }
}
