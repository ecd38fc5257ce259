namespace Trovanites.Game;

/// One that may go on for a while after it was stopped.
public abstract class DelayedStopSubEffect : SubEffect
{
    public float stopDelay;

    /// A new play doesn't call the end off.
    public override void Stop()
    {
        if (stopDelay > 0) Tweens.AfterReal(stopDelay, Kill);
        else Kill();
    }

    /// The angles at `end` that lie nearest to `start`.
    protected static Vector3 ShortestWay(Vector3 start, Vector3 end) =>
        start + new Vector3(MathF.IEEERemainder(end.X - start.X, 360), MathF.IEEERemainder(end.Y - start.Y, 360), MathF.IEEERemainder(end.Z - start.Z, 360));
}
