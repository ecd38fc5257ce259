/*
 * Checks when routines, which are iterators that yield waits, go on and when they end.
 * StartRoutine runs on a component of a test engine, the steps let time pass, and a shared log
 * shows which parts of an iterator have run. Repeated calls, which are not routines, are checked
 * for the opposite behaviour when their object is hidden.
 */
namespace Trovanites.Engine.Tests;

public class RoutineTests
{
    sealed class Owner : Component;

    readonly TestEngine test = new();
    readonly Owner owner = new GameObject("owner").Add<Owner>();
    readonly List<string> log = [];

    [Fact]
    public void The_first_step_runs_at_once_and_met_waits_cost_no_frame()
    {
        bool open = false;
        IEnumerator<Wait> Steps()
        {
            log.Add("begin");
            yield return Wait.Seconds(0);
            yield return Wait.Until(() => true);
            log.Add("same frame");
            yield return Wait.Seconds(0.25f);
            log.Add("later");
            yield return Wait.Until(() => open);
            log.Add("open");
        }
        var routine = owner.StartRoutine(Steps());
        Assert.Equal(["begin", "same frame"], log);
        // Two steps make 0.2 seconds, short of the 0.25 waited for.
        test.Step(0.1, 2);
        Assert.Equal(2, log.Count);
        test.Step();
        Assert.Equal("later", log[^1]);
        open = true;
        test.Step();
        Assert.Equal("open", log[^1]);
        Assert.False(routine.IsRunning);
    }

    [Fact]
    public void It_ends_when_its_object_is_hidden_and_does_not_resume()
    {
        // One tick comes from the start itself and one from the step, so a count of 2 at the end
        // proves that showing the object again adds none.
        IEnumerator<Wait> Count() { while (true) { log.Add("tick"); yield return Wait.Frame; } }
        var routine = owner.StartRoutine(Count());
        test.Step();
        owner.GameObject.SetActive(false);
        Assert.False(routine.IsRunning);
        owner.GameObject.SetActive(true);
        test.Step(0.1, 3);
        Assert.Equal(2, log.Count);
    }

    [Fact]
    public void Waiting_for_one_that_was_stopped_or_threw_ends_the_wait()
    {
        // Throws when it is resumed after its first frame, not at the start.
        IEnumerator<Wait> Broken() { yield return Wait.Frame; throw new InvalidOperationException(); }
        IEnumerator<Wait> Long() { yield return Wait.Seconds(100); }
        var broken = owner.StartRoutine(Broken());
        var stopped = owner.StartRoutine(Long());
        var killed = owner.Transform.MoveTo(new(1), 100);
        // Waits for the three in turn, so "done" needs all of them to count as over: one threw,
        // one was stopped and one is a killed movement.
        IEnumerator<Wait> Waiting() { yield return Wait.For(broken); yield return Wait.For(stopped); yield return Wait.For(killed); log.Add("done"); }
        owner.StartRoutine(Waiting());
        test.Step();
        stopped.Stop();
        killed.Kill();
        test.Step(0.1, 2);
        Assert.Equal(["done"], log);
    }

    [Fact]
    public void Housekeeping_calls_go_on_while_hidden_and_end_when_cancelled()
    {
        int count = 0;
        void Tick() => count++;
        owner.Repeat(Tick, 0.2f, 0.1f);
        owner.GameObject.SetActive(false);
        test.Step(0.1, 4);
        // Calls are due at 0.2, 0.3 and 0.4 of the four steps.
        Assert.Equal(3, count);
        owner.CancelCalls(Tick);
        test.Step(0.1, 4);
        Assert.Equal(3, count);
    }
}
