using EaseKind = Trovanites.Engine.Ease;

namespace Trovanites.Engine;

public enum LoopType { Restart, Yoyo, Incremental }

/// A value on its way, a delayed call or a sequence of them. It starts by itself in the frame after it was made.
public abstract class Tween
{
    internal object? Target, Key;
    internal bool IsUnscaled, IsRelative, IsAtSpeed, IsPaused, InSequence;
    internal LoopType Looping;
    internal int LapCount = 1;
    internal double Lap, Wait, Elapsed;
    internal long MadeIn;
    internal EaseKind Easing = EaseKind.OutQuad;
    internal Action? Started, Completed;
    protected bool begun;

    /// False once it has ended or was killed.
    public bool IsAlive { get; internal set; } = true;
    internal bool IsEndless => LapCount < 0;
    /// With its delay; infinite when endless.
    internal double Total => IsEndless ? double.PositiveInfinity : Wait + Lap * LapCount;
    public float Duration => (float)Lap;

    public Tween Ease(EaseKind ease) { Easing = ease; return this; }
    public Tween Delay(float seconds) { Wait = Math.Max(0, seconds); return this; }
    /// Follows unscaled time.
    public Tween Unscaled(bool on = true) { IsUnscaled = on; return this; }
    /// A key for `Tweens.Kill` and the others. It vanishes with a destroyed owner.
    public Tween Id(object? key) { Key = key; return this; }
    public Tween Loops(int count, LoopType type = LoopType.Restart) { (LapCount, Looping) = (count == 0 ? 1 : count, type); return this; }
    /// The end is meant as a distance from the start.
    public Tween Relative() { IsRelative = true; return this; }
    /// The duration means units per second.
    public Tween AtSpeed() { IsAtSpeed = true; return this; }
    /// After the delay.
    public Tween OnStart(Action call) { Started += call; return this; }
    public Tween OnComplete(Action call) { Completed += call; return this; }

    public void Kill() => IsAlive = false;
    public void Pause() => IsPaused = true;
    public void Resume() => IsPaused = false;

    /// Jumps to the end; end steps run, calls placed inside are skipped. Endless ones go on.
    public void Complete() => JumpToEnd(true);
    /// Jumps to the end without any callback.
    public void Finish() => JumpToEnd(false);

    /// Puts values back and runs again with the delay.
    public void Restart()
    {
        if (!IsAlive) return;
        if (begun) Rewind();
        Elapsed = 0;
        begun = false;
        IsPaused = false;
        MadeIn = GameEngine.Current.Frame;
    }

    void JumpToEnd(bool callbacks)
    {
        if (!IsAlive || IsEndless) return;
        if (IsOrphan) { IsAlive = false; return; }
        Start(callbacks);
        if (!IsAlive) return;
        IsAlive = false;
        Finishing(callbacks);
        if (callbacks) Completed?.Invoke();
    }

    internal bool IsOrphan => Key is EngineObject { Destroyed: true } || Target is EngineObject { Destroyed: true };

    void Start(bool callbacks = true)
    {
        if (begun) return;
        begun = true;
        Begin();
        if (callbacks) Started?.Invoke();
    }

    /// `time` counts from the start of the delay.
    internal void MoveTo(double time)
    {
        if (!IsAlive) return;
        if (IsOrphan) { IsAlive = false; return; }
        Elapsed = time;
        double local = time - Wait;
        if (local < 0) return;
        Start();
        if (!IsAlive) return;
        bool ends = time >= Total - 1e-9;
        Apply(ends ? Lap * LapCount : local, ends);
        if (!ends || !IsAlive) return;
        IsAlive = false;
        Completed?.Invoke();
    }

    /// Position within the lap and the laps done before it; a yoyo's way back is mirrored.
    protected (double Position, int Laps) Locate(double local, bool ends)
    {
        if (Lap <= 0) return (Lap, ends ? LapCount - 1 : 0);
        int laps = ends ? LapCount - 1 : (int)(local / Lap);
        double position = ends ? Lap : local - laps * Lap;
        if (Looping == LoopType.Yoyo && (laps & 1) == 1) position = Lap - position;
        return (position, laps);
    }

    internal abstract void Begin();
    internal abstract void Apply(double local, bool ends);
    internal abstract void Rewind();
    internal virtual void Finishing(bool callbacks) => Apply(Lap * LapCount, true);
    internal virtual void Revive() { IsAlive = true; begun = false; }
}
