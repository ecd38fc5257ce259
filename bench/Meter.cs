using System.Diagnostics;

namespace Trovanites.Bench;

/// Prints the time of one run, the middle of many, and the bytes it allocates.
static class Meter
{
    const int Rounds = 15;
    /// The runtime compiles busy code anew in the meantime.
    const double WarmUp = 1;

    public static double Measure(string name, Action run, int times = 60, long mostBytes = 0)
    {
        for (long begun = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(begun).TotalSeconds < WarmUp;) run();
        var rounds = new double[Rounds];
        long bytes = long.MaxValue;
        for (int r = 0; r < Rounds; r++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
            for (int i = 0; i < times; i++) run();
            rounds[r] = Stopwatch.GetElapsedTime(start).TotalMilliseconds / times;
            bytes = Math.Min(bytes, (GC.GetAllocatedBytesForCurrentThread() - before) / times);
        }
        Array.Sort(rounds);
        Console.WriteLine($"{name,-58}{rounds[Rounds / 2],9:0.0000} ms {bytes,8} bytes{Limit.Check(bytes, mostBytes)}");
        return rounds[Rounds / 2];
    }
}
