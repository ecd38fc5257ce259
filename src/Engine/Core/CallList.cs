/*
 * Runs components' timers and delayed destructions, both on game time, so they slow down with
 * Clock.Scale. Component and GameObject hand them in, and GameEngine.Play calls Step once a frame,
 * between the routines and the tweens. Entries are only marked as ended while they are walked and
 * are swept out afterwards.
 */
namespace Trovanites.Engine;

/// Components' housekeeping timers.
sealed class CallList(GameEngine engine)
{
    sealed class Entry(Component owner, Action method, double due, double period)
    {
        public readonly Component Owner = owner;
        public readonly Action Method = method;
        public double Due = due;
        public readonly double Period = period;
        public bool Ended;
    }

    readonly List<Entry> entries = [];
    readonly List<(GameObject Object, double Due)> doomed = [];

    public void Add(Component owner, Action method, float delay, float period)
    {
        if (owner.Destroyed) { Log.Warning($"{owner} is destroyed and starts no timer"); return; }
        entries.Add(new(owner, method, engine.Time.Game + Math.Max(0, delay), period));
    }

    public void Cancel(Component owner, Action method)
    {
        // Marking instead of removing keeps the indexes right when a timer's method cancels timers
        // during Step. Delegates are equal by target and method, so a method group passed anew
        // finds its entry.
        foreach (var e in entries) if (e.Owner == owner && e.Method == method) e.Ended = true;
    }

    public void DestroyLater(GameObject o, float delay) => doomed.Add((o, engine.Time.Game + delay));

    public void Step()
    {
        double now = engine.Time.Game;
        bool ended = false;
        // The count is taken beforehand: a timer added by a method called here waits for the next
        // Step, even with no delay.
        for (int i = 0, count = entries.Count; i < count; i++)
        {
            var e = entries[i];
            // Catches up after a long frame: due at 0.1 with period 0.1, it runs twice when the
            // time is 0.25. The small tolerance absorbs rounding from the repeated additions.
            while (!e.Ended && !e.Owner.Destroyed && e.Due <= now + 1e-6)
            {
                // Moved on before the call, so a method that throws isn't tried again for the same
                // moment.
                if (e.Period > 0) e.Due += e.Period;
                else e.Ended = true;
                try { e.Method(); } catch (Exception x) { Log.Fault(x, e.Owner); }
            }
            ended |= e.Ended || e.Owner.Destroyed;
        }
        if (ended) entries.RemoveAll(static e => e.Ended || e.Owner.Destroyed);
        // Backwards, so that RemoveAt doesn't shift entries still to be visited.
        for (int i = doomed.Count - 1; i >= 0; i--)
            if (doomed[i].Due <= now) { doomed[i].Object.Destroy(); doomed.RemoveAt(i); }
    }
}
