/*
 * Plays animations on numbered tracks and turns them into bone places. Set and Queue fill a
 * RigLayer per track; once a frame Animate first serves the interrupted tracks, then advances each
 * layer, then moves the followers. Nothing is composed at that point unless someone asks: Pose
 * rebuilds `pose` and `places` only while `stale` is set, so whatever changes a track, a layer or
 * `own` must call Touch. Handlers run in the middle of all this and may replace tracks, which is
 * why the loops keep checking their state.
 */
namespace Trovanites.Engine;

partial class Rig : IAnimated
{
    readonly List<RigLayer> layers = [];
    /// Interrupted plays whose events still come.
    readonly List<RigTrack> leaving = [];
    internal readonly List<BoneFollower> Followers = [];
    /// <summary>
    /// `own` is the rest pose plus what code has changed, and it outlives animations. `pose` is
    /// scratch that Compose overwrites.
    /// </summary>
    RigPose own = new(RigData.Empty.Rest), pose = new(RigData.Empty.Rest);
    Affine[] places = [];
    bool stale = true;

    /// Holds the pose.
    public bool Frozen;
    public float TimeScale = 1;
    public bool Unscaled;

    public event Action<RigTrack>? OnTrackStart;
    public event Action<RigTrack, RigEvent>? OnEvent;

    public RigTrack? Current(int track) => track < layers.Count ? layers[track].Now : null;

    /// Replaces what plays and drops the queue. Track 1 lies over track 0.
    public RigTrack Set(int track, RigAnimation animation, bool loop)
    {
        var layer = LayerOf(track);
        layer.Queue.Clear();
        layer.Wait = -1;
        return Begin(layer, Make(track, animation, loop), GameEngine.Current.Frame);
    }

    /// Follows what plays at its end (a looping one: at the end of its lap), or `delay` after that. With nothing playing it starts at once.
    public RigTrack Queue(int track, RigAnimation animation, bool loop, float delay = 0)
    {
        var layer = LayerOf(track);
        // With a delay the entry is queued even on an idle track, and Advance counts the delay
        // down.
        if (layer.Now == null && layer.Queue.Count == 0 && delay <= 0) return Set(track, animation, loop);
        var entry = Make(track, animation, loop);
        entry.Delay = Math.Max(0, delay);
        layer.Queue.Add(entry);
        return entry;
    }

    /// What plays gives way to the rest pose, or on track 1 to track 0.
    public void SetEmpty(int track, float mix)
    {
        if (track >= layers.Count) return;
        // The snapshot must come before Clear, which drops the track it is taken from.
        if (mix > 0) Capture(layers[track], mix);
        Clear(track, mix);
    }

    public void Clear(int track)
    {
        if (track < layers.Count) Clear(track, 0);
    }

    void Clear(int track, float mix)
    {
        var layer = layers[track];
        // A jumped track still owes its remaining events and outlives the clearing; those that
        // were merely fading out on this track are dropped.
        if (layer.Now is { Jumped: true, Ended: false } jumped) leaving.Add(jumped);
        leaving.RemoveAll(e => e.Index == track && !e.Jumped);
        layer.End();
        if (mix <= 0) layer.EndBlend();
        Touch();
    }

    /// The pose and all that follows a bone, as of now.
    public void ApplyNow()
    {
        Touch();
        Follow();
    }

    /// <summary>
    /// Keys hold bone and slot indexes, which fit only the very RigData they were made for.
    /// </summary>
    RigTrack Make(int track, RigAnimation animation, bool loop) =>
        animation.Data == data ? new(this, track, animation, loop) : throw new ArgumentException($"{this} is '{data.Name}' and can't play '{animation}'");

    RigLayer LayerOf(int track)
    {
        while (layers.Count <= track) layers.Add(new());
        return layers[track];
    }

    RigTrack Begin(RigLayer layer, RigTrack entry, long frame)
    {
        // The snapshot has to be taken while the layer still holds `before`. Its mix is 0 because
        // the new track's own Mix sets the length of the blend.
        var before = layer.Now;
        // Nothing to blend from: the first play, and whatever follows a jump to the end.
        if (before == null ? entry.Index > 0 || layer.IsBlending : !(before.Jumped && before.Ended)) Capture(layer, 0);
        else layer.EndBlend();
        // Tracks still fading from earlier changes now measure their fade by the newest track's
        // Mix, but keep the time already faded.
        foreach (var e in leaving) if (e.Index == entry.Index) e.Successor = entry;
        if (before is { Ended: false } && (before.Jumped || before.EventsWhileFading))
        {
            (before.Successor, before.Faded) = (entry, 0);
            leaving.Add(before);
        }
        entry.Since = frame;
        layer.Now = entry;
        Touch();
        return entry;
    }

    void Capture(RigLayer layer, float mix)
    {
        // Layers above this one stay out of the snapshot, as they are laid over it again later.
        // Composing overwrites the shared `pose`, hence the Touch below.
        Compose(layers.IndexOf(layer) + 1);
        layer.BlendFrom(pose, mix);
        Touch();
    }

    void IAnimated.Animate(float delta, float unscaledDelta)
    {
        float step = Frozen ? 0 : (Unscaled ? unscaledDelta : delta) * Math.Max(0, TimeScale);
        long frame = GameObject.Engine.Frame;
        if (leaving.Count > 0) FinishLeaving(step);
        for (int i = 0; i < layers.Count && IsInEffect; i++) Advance(layers[i], step, frame);
        if (step > 0) Touch();
        Follow();
    }

    void FinishLeaving(float step)
    {
        // Finished entries are only marked here and removed after the loop, so indexes hold while
        // handlers add more.
        for (int i = 0; i < leaving.Count && IsInEffect; i++)
        {
            var e = leaving[i];
            if (e.Ended) continue;
            if (e.Jumped)
            {
                if (!e.Told) TellStart(e);
                if (!e.MoveTo(e.Animation.Duration, alone: true)) return;
                e.Ended = true;
                e.TellComplete();
                continue;
            }
            // Events come only while the fade lasts. With Mix 0.2, Faded 0.15 and a step of 0.1,
            // the track moves on by 0.05 seconds, and the next frame finds nothing left and ends
            // it.
            float rest = e.Successor!.Mix - e.Faded;
            if (rest <= 0 || e.Successor.Since == GameObject.Engine.Frame) { e.Ended |= rest <= 0; continue; }
            e.Faded += step;
            float way = Math.Min(step, rest) * Math.Max(0, e.TimeScale);
            while (e.Loop && way >= e.Left)
            {
                way -= e.Left;
                if (!e.MoveTo(e.Animation.Duration, alone: true)) return;
                e.Rewind();
            }
            if (!e.MoveTo(Math.Min(e.Animation.Duration, e.Time + way), alone: true)) return;
            e.Ended |= e.Left <= 0;
        }
        leaving.RemoveAll(static e => e.Ended);
    }

    /// Moves one track, through as many ends and laps as the step holds.
    void Advance(RigLayer layer, double step, long frame)
    {
        // A track set during this frame shows its first moment before time moves it.
        if (layer.Now?.Since == frame) step = 0;
        layer.Advance((float)step);
        while (IsInEffect)
        {
            var now = layer.Now;
            if (now is { Told: false }) { TellStart(now); if (layer.Now != now) return; }
            // Each pass covers the time up to the nearest of three points: the end of the step,
            // the end of the wait, or the end of the track.
            double slice = layer.Wait >= 0 ? Math.Min(step, layer.Wait) : step;
            bool ends = false;
            if (now is { Ended: false })
            {
                // Time left counts in the layer's seconds: 0.3 left at speed 2 takes 0.15, so a
                // step of 0.2 leaves 0.05 for the next pass. At speed 0 the end is never reached.
                double speed = Math.Max(0, now.TimeScale), left = now.Jumped ? 0 : speed == 0 ? double.PositiveInfinity : now.Left / speed;
                ends = left <= slice;
                if (ends) slice = left;
                if (!now.MoveTo(ends ? now.Animation.Duration : (float)(now.Time + slice * speed))) return;
            }
            step -= slice;
            if (layer.Wait >= 0) layer.Wait -= slice;
            if (ends)
            {
                now!.Ended = !now.Loop;
                now.TellComplete();
                if (layer.Now != now) return;
            }
            // A looping track only gives way at the end of a lap, and plays on while the delay
            // runs.
            if (layer.Wait < 0 && layer.Queue.Count > 0 && (ends || now is null or { Ended: true })) layer.Wait = layer.Queue[0].Delay;
            // Exactly 0 is reached, since a wait that runs out was itself the slice subtracted.
            if (layer.Wait == 0)
            {
                // Marked as ended so that Begin doesn't keep it among the leaving tracks.
                now?.Ended = true;
                var next = layer.Queue[0];
                layer.Queue.RemoveAt(0);
                layer.Wait = -1;
                // Frame -1 lets the new track use the rest of this step at once; its fresh blend
                // gets the same rest below.
                Begin(layer, next, -1);
                layer.Advance((float)step);
                continue;
            }
            if (ends && now!.Loop) now.Rewind();
            if (step <= 0) return;
        }
    }

    void TellStart(RigTrack entry)
    {
        entry.TellStart();
        OnTrackStart.Raise(entry);
    }

    internal void TellEvent(RigTrack entry, RigEvent moment) => OnEvent.Raise(entry, moment);

    /// Handlers find bones and followers where they are at the event's moment.
    internal void BeforeEvent()
    {
        Touch();
        Follow();
    }

    void Follow()
    {
        // By index, because a follower that leaves or joins during the pass would make a foreach
        // throw.
        for (int i = 0; i < Followers.Count; i++) Followers[i].Follow();
    }

    internal void Touch() => stale = true;

    /// Computed when first needed: for drawing, a bone's place, a follower.
    void Pose()
    {
        if (!stale) return;
        Compose(layers.Count);
        pose.Place(data, places);
        stale = false;
    }

    void Compose(int count)
    {
        // Starting from `own` keeps code's changes wherever no track has keys; higher tracks then
        // overwrite lower ones.
        pose.Take(own);
        for (int i = 0; i < count; i++) layers[i].Apply(pose);
    }

    internal Affine Stretch => new(Scale.X, 0, 0, Scale.Y, 0, 0, 0);

    internal ref readonly Affine PlaceOf(int bone)
    {
        Pose();
        // Refers into the shared array, which the next composition overwrites, so callers should
        // read it at once.
        return ref places[bone];
    }

    internal void SetOwn(int bone, int value, float to)
    {
        // `value` runs from 0 to 4: turn, x, y, width, height. The x of bone 2 is at 2 * 5 + 1 =
        // 11.
        own.Values[bone * RigPose.BoneWidth + value] = to;
        Touch();
    }
}
