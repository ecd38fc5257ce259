/*
 * Builds several loads in one engine whose host draws each list within the step. Each list is then
 * drawn once more alone, and the ratio of both times tells what the engine adds to the drawing.
 */
namespace Trovanites.Bench;

/// Everything at once, drawn to the end: the whole frame against its finished quad list alone.
static class WorstMoment
{
    public static void Measure(string content, Display display)
    {
        DrawList? drawn = null;
        var engine = new GameEngine(new HeadlessHost(draw: list => display.Draw(drawn = list)), new() { Stepped = true, ContentFolder = content });
        Load.Background();
        Load.Figures(12);
        Load.Sparks();
        Load.Orbs(63);
        Load.Screen(400);
        Load.Texts(270, 20);
        Load.Coins(200);
        double whole = 0, list = 0;
        // The 60 frames below zero only warm up. The other 120 each add a 120th of their time, so
        // the sums are averages.
        for (int i = -60; i < 120; i++)
        {
            double frame = Display.Time(() => engine.Step(1 / 60.0)), again = Display.Time(() => display.Draw(drawn!));
            if (i < 0) continue;
            whole += frame / 120;
            list += again / 120;
        }
        Console.WriteLine(
            $"the worst moment: a frame {whole:0.00} ms, its list of {drawn!.QuadCount} quads in {drawn.Runs.Length} calls alone {list:0.00} ms; "
            + $"ratio {whole / list:0.00}{Limit.Check(whole / list, Moments.MostPerList)}");
    }
}
