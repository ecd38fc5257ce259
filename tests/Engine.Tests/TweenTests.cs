/*
 * Checks tweens, sequences and delayed calls by stepping an engine by hand and comparing the place
 * of one transform, or the order of words that callbacks add to `log`. Each test case gets new
 * fields from xUnit, so `log` starts empty. Steps of chosen length make the expected values plain
 * arithmetic, mostly with linear easing.
 */
namespace Trovanites.Engine.Tests;

public class TweenTests
{
    /// <summary>
    /// Fields are set from top to bottom, so the engine exists before the game object below is
    /// made.
    /// </summary>
    readonly TestEngine test = new();
    readonly Transform t = new GameObject("a").Transform;
    readonly List<string> log = [];

    float X => t.Position.X;

    [Fact]
    public void It_starts_in_the_next_frame_and_reads_its_start_after_the_delay()
    {
        t.MoveXTo(10, 1).Ease(Ease.Linear).Delay(0.5f);
        Assert.Equal(0, X);
        test.Step(0.4);
        t.Position = new(5, 0, 0);
        test.Step(0.6);
        // One second less the delay of 0.5 leaves half the way, counted from the 5 set during the
        // delay: 5 + 5 * 0.5.
        Assert.Equal(7.5, X, 3);
        test.Step(1);
        Assert.Equal(10, X);
        Assert.False(Tweens.IsTweening(t));
    }

    [Fact]
    public void From_elsewhere_to_what_the_value_was()
    {
        Tween Set(Func<ValueTween<Transform, float>, Tween> from)
        {
            t.Position = new(5, 0, 0);
            return from(Tweens.Make(t, static t => t.Position.X, static (t, x) => t.Position = new(x, 0, 0), 8, 1)).Ease(Ease.Linear);
        }
        void Check(float now, float halfway)
        {
            Assert.Equal(now, X);
            test.Step(0.5);
            Assert.Equal(halfway, X, 3);
            test.Step(0.5);
            Assert.Equal(5, X);
        }
        // The tween's end value 8 becomes its start, and it runs back to 5, so halfway is 6.5.
        // Relative, the start is 5 + 8 = 13. Without setting at once, X stays 5 until the first
        // step and then runs from 1.
        Set(static tween => tween.From());
        Check(8, 6.5f);
        Set(static tween => tween.From(isRelative: true));
        Check(13, 9);
        Set(static tween => tween.From(1, setsAtOnce: false));
        Check(5, 3);
    }

    [Fact]
    public void A_sequence_runs_its_moments_in_time_order_however_long_the_step()
    {
        Tweens.Sequence().Append(t.MoveXTo(1, 0.2f).OnComplete(() => log.Add("moved"))).Call(() => log.Add($"call {X}"))
            .Append(t.MoveXTo(3, 0.2f)).CallAt(0.1f, () => log.Add("early")).OnComplete(() => log.Add($"end {X}"));
        test.Step(5);
        // One step of 5 covers everything, yet the call still sees X at 1, before the second move.
        // "early" was added last but belongs to 0.1 seconds.
        Assert.Equal(["early", "moved", "call 1", "end 3"], log);
    }

    [Theory]
    [InlineData("kill", 0f, "")]
    [InlineData("complete", 3f, "tween end")]
    [InlineData("finish", 3f, "")]
    public void Ending_early(string way, float x, string calls)
    {
        Tweens.Sequence().Id("key").Append(t.MoveXTo(3, 1).OnComplete(() => log.Add("tween"))).Call(() => log.Add("placed")).OnComplete(() => log.Add("end"));
        Tweens.After(3, () => log.Add("other"));
        test.Step(0);
        // A new string with the same letters is another object, so this works only if ids are
        // compared by value.
        string key = new(['k', 'e', 'y']);
        _ = way switch { "kill" => Tweens.Kill(key), "complete" => Tweens.Complete(key), _ => Tweens.Finish(key) };
        Assert.Equal(x, X);
        // Kill leaves X alone, the other two take it to the end. Only complete runs the OnComplete
        // callbacks, and even that leaves out the placed call.
        Assert.Equal(calls, string.Join(" ", log));
        test.Step(1);
        Assert.Equal(calls, string.Join(" ", log));
    }

    [Fact]
    public void Completing_a_delayed_call_calls_it_once_now()
    {
        Tweens.After(5, () => log.Add("now")).Id(this);
        Tweens.Complete(this);
        test.Step(10);
        Assert.Equal(["now"], log);
    }

    [Fact]
    public void It_vanishes_with_its_owner_but_a_call_without_one_runs()
    {
        Tweens.After(1, () => log.Add("owned")).Id(t);
        Tweens.After(1, () => log.Add("free"));
        t.MoveXTo(1, 0.5f).OnComplete(() => log.Add("moved"));
        t.GameObject.Destroy();
        test.Step(2);
        Assert.Equal(["free"], log);
    }

    [Fact]
    public void Loops_yoyo_and_restart()
    {
        t.MoveXTo(1, 1).Ease(Ease.Linear).Loops(-1, LoopType.Yoyo);
        test.Step(0.75);
        Assert.Equal(0.75, X, 3);
        test.Step(0.5);
        // After 1.25 seconds the way back has used 0.25, so X is 1 - 0.25.
        Assert.Equal(0.75, X, 3);
        Tweens.Restart(t);
        Assert.Equal(0, X);
        test.Step(0.25);
        Assert.Equal(0.25, X, 3);

        var s = new GameObject("b").Transform;
        Tweens.Sequence().Append(s.MoveXTo(1, 0.5f).Ease(Ease.Linear)).Append(s.MoveXTo(0, 0.5f).Ease(Ease.Linear)).Call(() => log.Add("lap")).Loops(3);
        test.Step(2.25);
        // A lap lasts 1 second: 2.25 is two laps and half of the third lap's first move.
        Assert.Equal(0.5, s.Position.X, 3);
        Assert.Equal(2, log.Count);
        test.Step(5);
        Assert.Equal(3, log.Count);
    }

    [Fact]
    public void Adding_moves_add_up_and_a_punch_returns()
    {
        t.MoveAdding(new(10, 0, 0), 1);
        t.MoveAdding(new(5, 0, 0), 0.5f);
        t.PunchScale(new(0.5f), 0.2f);
        test.Step(0.1);
        // Halfway through its 0.2 seconds the punch is at its full 0.5 above the scale of 1.
        Assert.Equal(1.5, t.LocalScale.X, 2);
        test.Step(2);
        Assert.Equal(15, X, 3);
        Assert.Equal(1, t.LocalScale.X, 3);
    }

    [Fact]
    public void Paused_time_and_slow_motion()
    {
        t.MoveXTo(1, 1).Ease(Ease.Linear);
        var real = new GameObject("real").Transform;
        real.MoveXTo(1, 1).Ease(Ease.Linear).Unscaled();
        Clock.Scale = 0.2f;
        test.Step(0.5);
        // Half a second at scale 0.2 is 0.1 for the normal tween, while the unscaled one gets all
        // of it. Tweens.TimeScale below stops that one too.
        Assert.Equal((0.1f, 0.5f), (MathF.Round(X, 3), real.Position.X));
        Tweens.TimeScale = 0;
        test.Step(5);
        Assert.Equal(0.5f, real.Position.X);
    }
}
