/*
 * Runs tweens once a frame and finds them by key or target. `Step` moves each by scaled or
 * unscaled time, then sweeps out those that have ended or belong to a sequence. Killing only
 * clears a flag, so an entry can end while a loop runs over the list.
 */
namespace Trovanites.Engine;

sealed class TweenList(GameEngine engine)
{
    readonly List<Tween> running = [];
    public float Scale = 1;

    public T Add<T>(T tween) where T : Tween
    {
        tween.MadeIn = engine.Frame;
        running.Add(tween);
        return tween;
    }

    /// It moves with its sequence from now on.
    public void Adopt(Tween tween)
    {
        tween.InSequence = true;
        // One just added is last and leaves at once; any other is skipped by its flag until the
        // sweep in `Step`.
        int i = running.LastIndexOf(tween);
        if (i >= 0 && i == running.Count - 1) running.RemoveAt(i);
    }

    public void Step()
    {
        double scaled = engine.Time.Delta * Scale, real = engine.Time.UnscaledDelta * Scale;
        // The count is taken beforehand, so tweens added by callbacks wait behind it for the next
        // frame.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var t = running[i];
            if (!t.IsAlive || t.InSequence || t.IsPaused || t.MadeIn == engine.Frame) continue;
            try { t.MoveTo(t.Elapsed + (t.IsUnscaled ? real : scaled)); }
            catch (Exception e)
            {
                // A setter or callback that throws ends its own tween; the rest still move.
                Log.Fault(e, t.Target ?? t.Key);
                t.IsAlive = false;
            }
        }
        running.RemoveAll(static t => !t.IsAlive || t.InSequence);
    }

    static bool Answers(Tween t, object key) =>
        t.IsAlive && !t.InSequence && (ReferenceEquals(t.Key, key) || ReferenceEquals(t.Target, key) || key is string text && t.Key is string own && own == text);

    public int ForEach(object key, Action<Tween> act)
    {
        int hit = 0;
        for (int i = 0, count = running.Count; i < count && i < running.Count; i++)
        {
            var t = running[i];
            if (!Answers(t, key)) continue;
            hit++;
            try { act(t); } catch (Exception e) { Log.Fault(e, t.Target ?? t.Key); }
        }
        return hit;
    }

    public bool Any(object key)
    {
        foreach (var t in running) if (Answers(t, key)) return true;
        return false;
    }

    public void KillAll()
    {
        foreach (var t in running) t.IsAlive = false;
    }
}
