/*
 * Simulates displays to check how many refreshes Pace gives each picture. It is told a rate, which
 * may be wrong, and then fed the time that each picture took. The number must settle on the
 * expected value and return to it after spells of heavy work.
 */
using Trovanites.Desktop;

namespace Trovanites.Window.Tests;

public class PaceTests
{
    [Theory]
    [InlineData(60, 60, 1)]
    [InlineData(75, 75, 1)]
    [InlineData(90, 90, 1)]
    [InlineData(96, 95.9, 2)]
    [InlineData(100, 100, 2)]
    [InlineData(120, 120, 2)]
    [InlineData(144, 144, 2)]
    [InlineData(165, 165, 3)]
    [InlineData(240, 240, 4)]
    [InlineData(100, 60, 1)]    // slower than the system tells
    [InlineData(240, 75, 1)]
    [InlineData(240, 120, 2)]
    public void Pictures_stay_equally_long_also_after_a_busy_moment(double told, double display, int refreshes)
    {
        var pace = new Pace(told);
        Show(3, 0.004);
        Assert.Equal(refreshes, pace.Refreshes);
        // Short and long spells of slow pictures, each followed by 1.5 seconds of light work in
        // which Pace must find back.
        foreach (double busy in (double[])[0.5, 0.75, 5])
        {
            Show(busy, 0.035);
            Show(1.5, 0.004);
            Assert.Equal(refreshes, pace.Refreshes);
        }

        void Show(double seconds, double work)
        {
            for (double took; seconds > 0; seconds -= took)
            {
                // A picture stays until a whole refresh, and at least as many as Pace asks for. At
                // 60 Hz, 0.035 s of work is 2.1 refreshes, so it takes 3 / 60 = 0.05 s.
                took = Math.Max(pace.Refreshes, Math.Ceiling(work * display)) / display;
                pace.Follow(took);
            }
        }
    }
}
