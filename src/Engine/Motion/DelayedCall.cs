/*
 * Waits as an empty tween whose lap is the delay, at least 0, and calls at its end or when
 * finished early with callbacks.
 */
namespace Trovanites.Engine;

sealed class DelayedCall : Tween
{
    readonly Action call;

    public DelayedCall(Action call, float delay)
    {
        this.call = call;
        Lap = Math.Max(0, delay);
    }

    internal override void Begin() { }

    internal override void Apply(double local, bool ends)
    {
        if (ends) call();
    }

    internal override void Rewind() { }

    internal override void Finishing(bool callbacks)
    {
        if (callbacks) call();
    }
}
