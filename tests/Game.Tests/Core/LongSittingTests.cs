/*
 * Lets a game run for a month in a single step, then checks that turning, pulsing and timers still
 * go evenly.
 */
namespace Trovanites.Game.Tests;

/// Some leave the game open for weeks.
public sealed class LongSittingTests : IDisposable
{
    /// <summary>
    /// That is 2,592,000 seconds. A float of this size moves in steps of 0.25, too coarse to tell
    /// one frame from the next.
    /// </summary>
    const double Month = 30 * 86400;

    readonly TestGame game = TestGame.WithRail("dddd");

    public void Dispose() => game.Dispose();

    [Fact]
    public void Pictures_still_turn_evenly()
    {
        var star = new GameObject("Star").Add<SpriteRenderer>().Turning(-3);
        game.Step(2);
        game.Engine.Step(Month);
        float before = star.Transform.LocalEuler.Z;
        game.Step();
        // The remainder keeps the difference between -180 and 180, so passing the full circle does
        // no harm.
        Assert.Equal(-360 * TestGame.Frame / 3, MathF.IEEERemainder(star.Transform.LocalEuler.Z - before, 360), 2);
    }

    [Fact]
    public void Long_chains_still_pulse_evenly()
    {
        game.Engine.Step(Month);
        var colors = new HashSet<Color>();
        for (int i = 0; i < 10; i++)
        {
            game.Step();
            colors.Add(TestGame.Rail.All<Image>().First(static i => i.GameObject is { Name: "kit/capsule", ActiveInHierarchy: true }).Color);
        }
        Assert.Equal(10, colors.Count);
    }

    [Fact]
    public void Timers_still_keep_time()
    {
        int fired = 0;
        TimerManager.Instance.CreateRepeatingTimer(1, -1, () => fired++);
        game.Engine.Step(Month);
        // However often it fired during the leap, only the pace afterwards counts.
        fired = 0;
        game.Run(10);
        Assert.InRange(fired, 9, 11);
    }
}
