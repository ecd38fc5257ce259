/*
 * Tests repeating and single timers by running the game's clock and counting calls in `fired`.
 */
namespace Trovanites.Game.Tests;

public sealed class TimerTests : IDisposable
{
    readonly TestGame game = new();
    int fired;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Even 0 repeats fire once, and -1 never ends: 4.2 seconds hold eight halves. The one long
    /// step of 1.2 seconds must make up for two of them.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(3, 3)]
    [InlineData(-1, 8)]
    public void Repeats_are_counted_unless_endless(int repeats, int times)
    {
        var timer = TimerManager.Instance.CreateRepeatingTimer(0.5f, repeats, () => fired++);
        game.Engine.Step(1.2);
        Assert.Equal(Math.Min(times, 2), fired);
        game.Run(3);
        Assert.Equal(times, fired);
        timer.Stop();
        game.Run(2);
        Assert.Equal(times, fired);
    }

    [Fact]
    public void A_timer_can_wait_and_hurry()
    {
        var timer = TimerManager.Instance.CreateSingleTimer(4, () => fired++);
        game.Run(1);
        Assert.Equal(0.25f, timer.GetPercentage(), 3);
        timer.Pause();
        game.Run(10);
        timer.Unpause();
        timer.SetTimeScale(2);
        game.Run(1);
        // One second at normal speed and one at double make 3; the pause adds nothing.
        Assert.Equal(3, timer.GetCurrentTime(), 2);
        // This reaches the 4 seconds, but the call waits for the next frame.
        timer.FastForward(1);
        Assert.Equal(0, fired);
        game.Step();
        Assert.Equal(1, fired);
    }
}
