namespace Trovanites.Engine;

/// What plays on one track, what follows it, and the pose it replaces.
sealed class RigLayer
{
    public RigTrack? Now;
    public readonly List<RigTrack> Queue = [];
    /// Seconds until the next in the queue begins; below 0 while the present one still plays.
    public double Wait = -1;
    RigPose? old;
    float blended, duration;

    public bool IsBlending => old != null && blended < Duration;
    float Duration => Now?.Mix ?? duration;

    /// `emptyMix` counts when nothing follows.
    public void BlendFrom(RigPose pose, float emptyMix = 0)
    {
        if (old == null) old = new(pose); else old.Take(pose);
        (blended, duration) = (0, emptyMix);
    }

    public void End()
    {
        Now = null;
        Queue.Clear();
        Wait = -1;
    }

    public void EndBlend() => blended = float.PositiveInfinity;
    public void Advance(float seconds) => blended += seconds;

    public void Apply(RigPose pose)
    {
        Now?.Animation.Apply(Now.Time, pose);
        if (IsBlending) pose.Blend(old!, blended / Duration);
    }
}
