using System.Diagnostics;
using Trovanites.Desktop;

namespace Trovanites.Bench;

/// Everything at once, drawn to the end: the whole frame against its finished quad list alone.
static class WorstMoment
{
    public static void Measure(string content)
    {
        var options = new DesktopOptions();
        using var window = new Window("Bench", options.Width, options.Height, hidden: true);
        var pictures = new Pictures(Art.In(content), DesktopOptions.PictureFolder);
        pictures.WaitForAll(window.Box.Scale);
        DrawList? drawn = null;
        var drawer = new QuadDrawer();
        void Draw(DrawList list)
        {
            drawer.Draw(drawn = list, window.Box);
            unsafe { Gl.Finish(); }
        }
        var engine = new GameEngine(new HeadlessHost(draw: Draw), new() { Stepped = true, ContentFolder = content });
        Load.Background();
        Load.Figures(12);
        Load.Sparks();
        Load.Orbs(63);
        Load.Screen(400);
        Load.Texts(270, 20);
        Load.Coins(200);
        double whole = 0, list = 0;
        for (int i = -60; i < 240; i++)
        {
            double frame = Time(() => engine.Step(1 / 60.0)), again = Time(() => Draw(drawn!));
            if (i < 0) continue;
            whole += frame / 240;
            list += again / 240;
        }
        Console.WriteLine(FormattableString.Invariant($"the worst moment: a frame {whole:0.00} ms, its list of {drawn!.QuadCount} quads in {drawn.Runs.Length} calls alone {list:0.00} ms; ratio {whole / list:0.00}"));
        pictures.Stop();
    }

    static double Time(Action run)
    {
        long start = Stopwatch.GetTimestamp();
        run();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
