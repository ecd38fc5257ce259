/*
 * Moves one value of an object from a start to an end through a getter, a setter and a plugin that
 * does the arithmetic for its type. `Begin` runs once the delay is over and fixes start and
 * change; `Apply` then turns local time into an eased share and writes the result. `From` swaps
 * the direction by taking the present value as the end. The plugins hold no state, so one instance
 * of each serves many tweens.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// How a type of value is moved.
public interface ITweenPlugin<T>
{
    T RelativeEnd(T start, T end);
    /// <summary>
    /// It must fit `Evaluate`: start and change at share 1 have to give the end.
    /// </summary>
    T Change(T start, T end);
    /// Seconds that `change` takes at `unitsPerSecond`.
    float SpeedDuration(float unitsPerSecond, T change);
    /// `share` runs from 0 to 1 and may swing beyond.
    T Evaluate(T start, T change, float share);
}

public sealed class FloatPlugin : ITweenPlugin<float>
{
    public static readonly FloatPlugin Instance = new();
    public float RelativeEnd(float start, float end) => start + end;
    public float Change(float start, float end) => end - start;
    public float SpeedDuration(float speed, float change) => MathF.Abs(change) / speed;
    public float Evaluate(float start, float change, float share) => start + change * share;
}

sealed class IntPlugin : ITweenPlugin<int>
{
    public static readonly IntPlugin Instance = new();
    public int RelativeEnd(int start, int end) => start + end;
    public int Change(int start, int end) => end - start;
    public float SpeedDuration(float speed, int change) => Math.Abs(change) / speed;
    /// <summary>
    /// Worked out in double, then rounded with halves to the even number: from 0 by 5, share 0.5
    /// gives 2.5 and so 2.
    /// </summary>
    public int Evaluate(int start, int change, float share) => (int)Math.Round(start + change * (double)share);
}

public sealed class Vector2Plugin : ITweenPlugin<Vector2>
{
    public static readonly Vector2Plugin Instance = new();
    public Vector2 RelativeEnd(Vector2 start, Vector2 end) => start + end;
    public Vector2 Change(Vector2 start, Vector2 end) => end - start;
    public float SpeedDuration(float speed, Vector2 change) => change.Length() / speed;
    public Vector2 Evaluate(Vector2 start, Vector2 change, float share) => start + change * share;
}

sealed class Vector3Plugin : ITweenPlugin<Vector3>
{
    public static readonly Vector3Plugin Instance = new();
    public Vector3 RelativeEnd(Vector3 start, Vector3 end) => start + end;
    public Vector3 Change(Vector3 start, Vector3 end) => end - start;
    public float SpeedDuration(float speed, Vector3 change) => change.Length() / speed;
    public Vector3 Evaluate(Vector3 start, Vector3 change, float share) => start + change * share;
}

public sealed class ColorPlugin : ITweenPlugin<Color>
{
    public static readonly ColorPlugin Instance = new();
    public Color RelativeEnd(Color start, Color end) => new(start.R + end.R, start.G + end.G, start.B + end.B, start.A + end.A);
    public Color Change(Color start, Color end) => new(end.R - start.R, end.G - start.G, end.B - start.B, end.A - start.A);
    public float SpeedDuration(float speed, Color c) => MathF.Sqrt(c.R * c.R + c.G * c.G + c.B * c.B + c.A * c.A) / speed;
    public Color Evaluate(Color s, Color c, float share) => new(s.R + c.R * share, s.G + c.G * share, s.B + c.B * share, s.A + c.A * share);
}

/// One value of `owner` on its way to `end`. Getter and setter are static lambdas, so a tween is one allocation.
public sealed class ValueTween<TOwner, T> : Tween where TOwner : class
{
    readonly TOwner owner;
    readonly Func<TOwner, T> get;
    readonly Action<TOwner, T> set;
    readonly ITweenPlugin<T> plugin;
    T start = default!, change = default!, end;
    /// <summary>
    /// Set by `From`; `Begin` then keeps the given start instead of reading the owner.
    /// </summary>
    bool isFrom;

    internal ValueTween(TOwner owner, ITweenPlugin<T> plugin, Func<TOwner, T> get, Action<TOwner, T> set, T end, float duration)
    {
        (this.owner, this.plugin, this.get, this.set, this.end) = (owner, plugin, get, set, end);
        (Target, Lap) = (owner, Math.Max(0, duration));
    }

    /// Jumps to its end and runs from there to what the value was.
    public Tween From(bool isRelative = false) => From(isRelative ? plugin.RelativeEnd(get(owner), end) : end);

    /// Runs from `value` to what it was.
    public Tween From(T value, bool setsAtOnce = true)
    {
        (start, end, isFrom) = (value, get(owner), true);
        // The old value was read as the end above, before this overwrites it. Without it the owner
        // keeps that value until the delay is over.
        if (setsAtOnce) set(owner, value);
        return this;
    }

    internal override void Begin()
    {
        // Read now and not at creation, so changes made during the delay count.
        if (!isFrom) start = get(owner);
        // `end` itself stays as given, so a restart can add it to the start again: 10 with a
        // relative end of 5 goes to 15, a change of 5.
        change = plugin.Change(start, IsRelative ? plugin.RelativeEnd(start, end) : end);
        if (!IsAtSpeed) return;
        // `Lap` held units per second until here: 50 over a distance of 100 becomes 2 seconds.
        Lap = Lap > 0 ? plugin.SpeedDuration((float)Lap, change) : 0;
        // Otherwise a restart would take those seconds for a speed.
        IsAtSpeed = false;
    }

    internal override void Apply(double local, bool ends)
    {
        var (position, laps) = Locate(local, ends);
        // Without a duration it goes straight to the end, which also avoids dividing by zero.
        float share = Lap <= 0 ? 1 : Easing.At((float)(position / Lap));
        // Each finished lap adds a whole change: from 0 by 10, halfway through the third lap at
        // linear easing the share is 2.5 and the value 25.
        if (Looping == LoopType.Incremental) share += laps;
        set(owner, plugin.Evaluate(start, change, share));
    }

    /// <summary>
    /// Needs the start that `Begin` or `From` stored; `Restart` calls it only after a begin.
    /// </summary>
    internal override void Rewind() => set(owner, start);
}
