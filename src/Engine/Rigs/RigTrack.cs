namespace Trovanites.Engine;

/// One play of an animation.
public sealed class RigTrack
{
    internal readonly Rig Rig;
    internal readonly int Index;
    internal bool Told, Ended, Jumped;
    internal float Delay, Faded;
    /// Frame in which code started it: it moves from the next one on.
    internal long Since = -1;
    internal RigTrack? Successor;
    float time;
    int next;

    internal RigTrack(Rig rig, int index, RigAnimation animation, bool loop) => (Rig, Index, Animation, Loop) = (rig, index, animation, loop);

    public RigAnimation Animation { get; }
    public bool Loop;
    public float TimeScale = 1;
    /// Seconds in which the pose before it gives way; 0 starts without blending.
    public float Mix = 0.1f;
    /// Its events still come while another animation replaces it.
    public bool EventsWhileFading;

    public event Action<RigTrack>? OnStart;
    /// At the end, each lap when looping; never when another animation interrupted it.
    public event Action<RigTrack>? OnComplete;
    public event Action<RigTrack, RigEvent>? OnEvent;

    /// Within the lap. Events before a time that is set don't come.
    public float Time
    {
        get => time;
        set
        {
            time = Math.Clamp(value, 0, Animation.Duration);
            Ended = false;
            next = 0;
            while (next < Animation.Events.Length && Animation.Events[next].Time < time) next++;
            Rig.Touch();
        }
    }

    /// The remaining events and the end come in the next update, even if another animation has taken the track by then.
    public void JumpToEnd()
    {
        if (Ended) return;
        Jumped = true;
        Rig.Touch();
    }

    internal void TellStart()
    {
        Told = true;
        OnStart.Raise(this);
    }

    internal void TellComplete() => OnComplete.Raise(this);

    internal float Left => Animation.Duration - time;

    internal void Rewind()
    {
        time = 0;
        next = 0;
        Jumped = false;
    }

    /// Moves within the lap and tells each event passed at its own moment. False when a handler took the track away.
    internal bool MoveTo(float end, bool alone = false)
    {
        while (next < Animation.Events.Length && Animation.Events[next].Time <= end)
        {
            var (at, moment) = Animation.Events[next++];
            time = Math.Max(time, at);
            Rig.BeforeEvent();
            OnEvent.Raise(this, moment);
            Rig.TellEvent(this, moment);
            if (!Rig.IsInEffect || !alone && Rig.Current(Index) != this) return false;
        }
        time = end;
        return true;
    }
}
