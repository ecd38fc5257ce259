/*
 * Plays tweens and calls along a shared time line that is itself a tween. Append, Join, Interval
 * and the calls fill `items`, sorted by start, and stretch Lap to the latest end. Apply finishes
 * the laps passed since the last step, then Travel goes on to the new position, or TravelBack
 * returns when it lies earlier. `reached`, `lap` and `fresh` hold how far playing has come; Begin
 * resets them.
 */
using EaseKind = Trovanites.Engine.Ease;

namespace Trovanites.Engine;

/// Tweens and calls at set moments of one time line.
public sealed class Sequence : Tween
{
    struct Item
    {
        public double At;
        public Tween? Tween;
        public Action? Call;
        /// <summary>
        /// Covers the tween's Total and not just one lap.
        /// </summary>
        public readonly double End => Tween == null ? At : At + Tween.Total;
    }

    readonly List<Item> items = [];
    /// <summary>
    /// `last` is where Join starts, `reached` the time played up to in this lap.
    /// </summary>
    double last, reached;
    int lap;
    /// <summary>
    /// True until the first step of a lap; without it calls at time 0 would be missed, as 0 is not
    /// after `reached`.
    /// </summary>
    bool fresh = true;

    internal Sequence() => Easing = EaseKind.Linear;

    /// <summary>
    /// These hide the base methods to return a Sequence, so that Append and the like can follow in
    /// a chain.
    /// </summary>
    public new Sequence Ease(EaseKind ease) { base.Ease(ease); return this; }
    public new Sequence Delay(float seconds) { base.Delay(seconds); return this; }
    public new Sequence Unscaled(bool on = true) { base.Unscaled(on); return this; }
    public new Sequence Id(object? key) { base.Id(key); return this; }
    public new Sequence Loops(int count, LoopType type = LoopType.Restart) { base.Loops(count, type); return this; }
    public new Sequence OnComplete(Action call) { base.OnComplete(call); return this; }

    /// After everything so far.
    public Sequence Append(Tween tween) => Insert((float)Lap, tween);
    /// Together with what was appended last.
    public Sequence Join(Tween tween) => Insert(last, tween);
    public Sequence Insert(float at, Tween tween) => Insert((double)at, tween);
    /// <summary>
    /// A Join after this starts with the pause, not after it.
    /// </summary>
    public Sequence Interval(float seconds) { last = Lap; Lap += seconds; return this; }
    public Sequence Call(Action call) => CallAt(Lap, call);
    public Sequence CallAt(float at, Action call) => CallAt((double)at, call);

    Sequence CallAt(double at, Action call)
    {
        Add(new Item { At = at, Call = call });
        return this;
    }

    Sequence Insert(double at, Tween tween)
    {
        // Its end would never come, so nothing could be appended after it.
        if (tween.IsEndless) throw new ArgumentException("An endless tween has no place in a sequence");
        GameEngine.Current.TweenList.Adopt(tween);
        last = at;
        Add(new Item { At = at, Tween = tween });
        return this;
    }

    void Add(Item item)
    {
        // Searches from the back and stops at an equal start, so items of the same moment keep the
        // order in which they were added.
        int i = items.Count;
        while (i > 0 && items[i - 1].At > item.At) i--;
        items.Insert(i, item);
        Lap = Math.Max(Lap, item.End);
    }

    internal override void Begin()
    {
        reached = 0;
        lap = 0;
        fresh = true;
    }

    internal override void Apply(double local, bool ends)
    {
        // One long frame may pass several laps; each is played to its end, so its calls are not
        // lost.
        var (position, laps) = Locate(local, ends);
        while (lap < laps && IsAlive) NextLap();
        if (Lap > 0 && Easing != EaseKind.Linear) position = Easing.At((float)(position / Lap)) * Lap;
        Travel(position);
    }

    void NextLap()
    {
        // In a yoyo every second lap runs from the end back to 0.
        bool back = Looping == LoopType.Yoyo && (lap & 1) == 1;
        Travel(back ? 0 : Lap);
        lap++;
        // The next yoyo lap starts where this one stopped, so nothing is reset.
        if (Looping == LoopType.Yoyo) return;
        // Backwards, so that of several tweens on one property the earliest restores its start
        // last.
        for (int i = items.Count - 1; i >= 0; i--)
            if (items[i].Tween is { } t)
            {
                if (Looping == LoopType.Restart) t.Rewind();
                t.Revive();
            }
        reached = 0;
        fresh = true;
    }

    /// Moments between here and there happen in time order, equal ones in the order added.
    void Travel(double to)
    {
        if (to < reached) { TravelBack(to); return; }
        while (IsAlive)
        {
            // The next stop is the earliest call or tween end still ahead. With a call at 1 and a
            // tween ending at 1.5, going from 0 to 2 stops at 1, 1.5 and 2.
            double next = to;
            foreach (var item in items)
            {
                double moment = item.Tween == null ? item.At : item.End;
                if ((moment > reached || fresh && moment == 0) && moment < next) next = moment;
            }
            // Kept from before the step, as the loop below needs them to tell which calls are due.
            bool first = fresh;
            double from = reached;
            fresh = false;
            reached = next;
            for (int i = 0; i < items.Count && IsAlive; i++)
            {
                var item = items[i];
                if (item.Tween is { } tween)
                {
                    // The second condition lets a tween without length run at its own moment.
                    if (tween.IsAlive && (next > item.At || item.End <= next)) Move(tween, next - item.At);
                }
                else if (item.At <= next && (item.At > from || first && item.At == 0)) Run(item.Call!);
            }
            if (next >= to) break;
        }
    }

    /// <summary>
    /// Sets tweens to an earlier time, last item first. Placed calls do not run on the way back.
    /// </summary>
    void TravelBack(double to)
    {
        reached = to;
        for (int i = items.Count - 1; i >= 0; i--)
        {
            if (items[i].Tween is not { } tween || tween.IsOrphan) continue;
            // Time within the tween after its wait, from 0 to the end of its laps.
            double local = Math.Clamp(to - items[i].At - tween.Wait, 0, tween.Lap * tween.LapCount);
            if (items[i].At > to && local <= 0) tween.Rewind();
            else tween.Apply(local, local >= tween.Lap * tween.LapCount);
        }
    }

    void Move(Tween tween, double time)
    {
        // A tween that throws is logged and dropped, while the rest of the sequence plays on.
        try { tween.MoveTo(time); }
        catch (Exception e) { Log.Fault(e, tween.Target ?? Key); tween.IsAlive = false; }
    }

    void Run(Action call)
    {
        try { call(); } catch (Exception e) { Log.Fault(e, Key); }
    }

    internal override void Rewind()
    {
        for (int i = items.Count - 1; i >= 0; i--)
            if (items[i].Tween is { } tween) { if (!tween.IsOrphan) tween.Rewind(); tween.Revive(); }
    }

    internal override void Revive()
    {
        base.Revive();
        foreach (var item in items) item.Tween?.Revive();
    }

    /// Ends all in the order of their ends; placed calls are skipped.
    internal override void Finishing(bool callbacks)
    {
        // Gathered before any is ended, because ending them changes IsAlive.
        var open = items.FindAll(static i => i.Tween is { IsAlive: true });
        open.Sort(static (a, b) => a.End.CompareTo(b.End));
        foreach (var item in open) if (callbacks) item.Tween!.Complete(); else item.Tween!.Finish();
    }
}
