/*
 * Runs iterators of Wait values across frames. Start runs a routine at once up to its first unmet
 * wait; Step then looks at the running ones, and where IsMet agrees, Advance runs the routine on
 * through waits that are met at once. Stop only ends and marks a routine; Step takes it out of the
 * list afterwards.
 */
namespace Trovanites.Engine;

/// Steps that run over several frames. It ends when its component's object is hidden or destroyed.
public sealed class Routine
{
    internal readonly Component? Owner;
    internal readonly IEnumerator<Wait> Steps;
    internal Wait Waits;
    internal double Left;
    /// <summary>
    /// The frame of the last advance; Step asks for an earlier one, so it moves a routine at most
    /// once a frame.
    /// </summary>
    internal long Since;
    internal bool Stepping;

    internal Routine(Component? owner, IEnumerator<Wait> steps) => (Owner, Steps) = (owner, steps);

    public bool IsRunning { get; internal set; }

    /// From inside, the routine ends at its next wait.
    public void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        if (Owner != null) Owner.RoutineCount--;
        // An iterator mustn't be disposed while its MoveNext runs; Advance does it afterwards in
        // that case.
        if (!Stepping) Steps.Dispose();
    }
}

sealed class RoutineList(GameEngine engine)
{
    readonly List<Routine> running = [];

    public Routine Start(Component? owner, IEnumerator<Wait> steps)
    {
        var routine = new Routine(owner, steps);
        if (owner != null && (owner.Destroyed || !owner.GameObject.ActiveInHierarchy))
        {
            Log.Warning($"{owner} is hidden or destroyed and starts no routine");
            return routine;
        }
        routine.IsRunning = true;
        if (owner != null) owner.RoutineCount++;
        running.Add(routine);
        Advance(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        for (int i = 0; i < running.Count; i++) if (running[i].Owner == owner) running[i].Stop();
    }

    public void Step(bool onlyAnswers = false)
    {
        bool ended = false;
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var r = running[i];
            // IsMet comes last because it counts the time down: it may run only for a routine
            // whose turn it is.
            if (r.IsRunning && r.Since < engine.Frame && (!onlyAnswers || r.Waits.What == Wait.Kind.Answer) && IsMet(r)) Advance(r);
            ended |= !r.IsRunning;
        }
        if (ended) running.RemoveAll(static r => !r.IsRunning);
    }

    bool IsMet(Routine r)
    {
        switch (r.Waits.What)
        {
            // The small tolerance keeps rounding in the summed deltas from costing another frame.
            case Wait.Kind.Seconds: return (r.Left -= engine.Time.Delta) <= 1e-6;
            case Wait.Kind.RealSeconds: return (r.Left -= engine.Time.UnscaledDelta) <= 1e-6;
            case Wait.Kind.Frame: return true;
            default:
                try { return IsMetAtOnce(r.Waits); }
                catch (Exception e) { Log.Fault(e, r.Owner); r.Stop(); return false; }
        }
    }

    /// <summary>
    /// The check right after a yield. A Frame wait is unmet here, so it lasts at least until the
    /// next frame; zero seconds are met and cost none.
    /// </summary>
    static bool IsMetAtOnce(in Wait wait) => wait.What switch
    {
        Wait.Kind.Until or Wait.Kind.Answer => ((Func<bool>)wait.On!)(),
        Wait.Kind.Routine => !((Routine)wait.On!).IsRunning,
        Wait.Kind.Tween => !((Tween)wait.On!).IsAlive,
        Wait.Kind.Frame => false,
        _ => wait.Time <= 0,
    };

    void Advance(Routine r)
    {
        r.Stepping = true;
        try
        {
            while (r.IsRunning)
            {
                if (!r.Steps.MoveNext()) { r.Stop(); break; }
                // Stopped from inside during MoveNext: the wait it yielded is ignored.
                if (!r.IsRunning) break;
                r.Waits = r.Steps.Current;
                r.Left = r.Waits.Time;
                if (!IsMetAtOnce(r.Waits)) break;
            }
        }
        catch (Exception e)
        {
            Log.Fault(e, r.Owner);
            r.Stop();
        }
        r.Stepping = false;
        r.Since = engine.Frame;
        if (!r.IsRunning) r.Steps.Dispose();
    }
}
