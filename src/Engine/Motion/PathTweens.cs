/*
 * Moves a Vector3 property of any object along shapes that need more than a start and an end.
 * MotionTween.Begin stores the Origin and lets the subclass prepare; Apply then turns the time
 * into an eased share and writes what At returns. Most shapes compute from the Origin, so the same
 * share gives the same place. AddingTween instead builds on the present value and remembers what
 * it has given.
 */
using System.Numerics;

namespace Trovanites.Engine;

/// Motions of a place or size that are more than a way from here to there: punch, shake, jump, path, adding.
abstract class MotionTween : Tween
{
    readonly Func<object, Vector3> get;
    readonly Action<object, Vector3> set;
    protected Vector3 Origin;

    protected MotionTween(object target, Func<object, Vector3> get, Action<object, Vector3> set, float duration)
    {
        (this.get, this.set) = (get, set);
        (Target, Lap) = (target, Math.Max(0, duration));
        Easing = Trovanites.Engine.Ease.Linear;
    }

    protected Vector3 Value { get => get(Target!); set => set(Target!, value); }

    internal override void Begin()
    {
        // Taken before Prepare, which builds the path from it.
        Origin = Value;
        Prepare();
    }

    protected virtual void Prepare() { }

    internal override void Apply(double local, bool ends)
    {
        var (position, laps) = Locate(local, ends);
        // A tween without length goes straight to its end, which also avoids dividing by 0.
        Value = At(Lap <= 0 ? 1 : Easing.At((float)(position / Lap)), laps);
    }

    protected abstract Vector3 At(float share, int laps);
    internal override void Rewind() => Value = Origin;
}

/// Swells of falling strength, each an out-quad step; the last returns to the start.
sealed class SwingTween(object target, Func<object, Vector3> get, Action<object, Vector3> set, float duration, Vector3 strength, int vibrato, float elasticity)
    : MotionTween(target, get, set, duration)
{
    /// <summary>
    /// Vibrato counts swings per second: 10 over half a second makes 5 steps. Two are the least,
    /// one out and one back.
    /// </summary>
    readonly int steps = Math.Max(2, (int)(vibrato * duration));

    /// <summary>
    /// Where each step ends, relative to the Origin. With 5 steps, strength 10 and elasticity 1:
    /// 10, -8, 6, -4, 0.
    /// </summary>
    Vector3 Stop(int step)
    {
        if (step < 0 || step >= steps - 1) return Vector3.Zero;
        float left = 1 - (float)step / steps;
        return strength * ((step & 1) == 0 ? left : -elasticity * left);
    }

    protected override Vector3 At(float share, int laps)
    {
        // A share of 1 would give a step past the last one, so it is capped.
        int step = Math.Min(steps - 1, (int)(share * steps));
        return Origin + Vector3.Lerp(Stop(step - 1), Stop(step), Trovanites.Engine.Ease.OutQuad.At(Math.Clamp(share * steps - step, 0, 1)));
    }
}

/// Like a punch, but each step goes about opposite to the last.
sealed class ShakeTween(object target, Func<object, Vector3> get, Action<object, Vector3> set, float duration, Vector2 strength, int vibrato, float randomness, bool fades)
    : MotionTween(target, get, set, duration)
{
    readonly Vector2[] stops = new Vector2[Math.Max(2, (int)(vibrato * duration))];

    protected override void Prepare()
    {
        // Directions are drawn here and not in At, which must find the same stops in every frame.
        float angle = EffectRandom.Range(0f, 360f);
        for (int i = 0; i < stops.Length - 1; i++)
        {
            // A randomness of 90 turns each step by 90 to 270 degrees from the last; 0 makes it
            // exactly opposite.
            if (i > 0) angle += 180 + EffectRandom.Range(-randomness, randomness);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            stops[i] = new Vector2(cos, sin) * strength * (fades ? 1 - (float)i / stops.Length : 1);
        }
        stops[^1] = Vector2.Zero;
    }

    protected override Vector3 At(float share, int laps)
    {
        int step = Math.Min(stops.Length - 1, (int)(share * stops.Length));
        var from = step == 0 ? Vector2.Zero : stops[step - 1];
        return Origin + new Vector3(Vector2.Lerp(from, stops[step], Trovanites.Engine.Ease.OutQuad.At(Math.Clamp(share * stops.Length - step, 0, 1))), 0);
    }
}

/// <summary>
/// A straight way with `count` equal arcs on top, along Y. Each arc peaks at `power`: with two
/// jumps a share of 0.25 is the top of the first.
/// </summary>
sealed class JumpTween(object target, Func<object, Vector3> get, Action<object, Vector3> set, float duration, Vector3 end, float power, int count)
    : MotionTween(target, get, set, duration)
{
    protected override Vector3 At(float share, int laps)
    {
        float u = share * Math.Max(1, count);
        u = share >= 1 ? 1 : u - MathF.Floor(u);
        // Asked at each step, since IsRelative is not known yet when the tween is constructed.
        var way = IsRelative ? end : end - Origin;
        return Origin + way * share + new Vector3(0, power * 4 * u * (1 - u), 0);
    }
}

/// A smooth way through points at even speed.
sealed class PathTween(object target, Func<object, Vector3> get, Action<object, Vector3> set, float duration, Vector3[] points, int resolution, bool closed)
    : MotionTween(target, get, set, duration)
{
    /// <summary>
    /// Samples along the curve, and in `lengths` the distance from the start to each; At searches
    /// the second to find its place in the first.
    /// </summary>
    Vector3[] way = [];
    float[] lengths = [];

    protected override void Prepare()
    {
        var through = new List<Vector3> { Origin };
        foreach (var point in points)
        {
            var p = IsRelative ? Origin + point : point;
            // Points equal to the start are left out until the path has left it, to avoid a first
            // stretch of no length.
            if (through.Count > 1 || p != Origin) through.Add(p);
        }
        if (closed) through.Add(Origin);
        int n = through.Count, parts = Math.Max(1, n - 1) * Math.Max(1, resolution);
        way = new Vector3[parts + 1];
        lengths = new float[parts + 1];
        // Neighbours for the spline. A closed path wraps round, leaving out its last entry, which
        // repeats the Origin; an open one repeats its end points.
        Vector3 P(int i) => closed ? through[(i + n - 1) % (n - 1)] : through[Math.Clamp(i, 0, n - 1)];
        for (int i = 0; i <= parts; i++)
        {
            float u = n < 2 ? 0 : (float)i / parts * (n - 1);
            // The last sample falls on the last point and belongs to the stretch before it, at its
            // very end.
            int s = Math.Min(Math.Max(0, n - 2), (int)u);
            way[i] = n < 2 ? Origin : Spline(P(s - 1), P(s), s + 1 == n - 1 ? through[^1] : P(s + 1), P(s + 2), u - s);
            if (i > 0) lengths[i] = lengths[i - 1] + Vector3.Distance(way[i - 1], way[i]);
        }
    }

    /// <summary>
    /// Catmull-Rom: passes through b at 0 and c at 1, while a and d only shape the bend.
    /// </summary>
    static Vector3 Spline(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));

    protected override Vector3 At(float share, int laps)
    {
        if (share <= 0) return way[0];
        float wanted = share * lengths[^1];
        int i = Array.BinarySearch(lengths, wanted);
        // Without an exact match the search returns the complement of the next larger index.
        if (i < 0) i = ~i;
        if (i <= 0) return way[0];
        if (i >= way.Length) return way[^1];
        float span = lengths[i] - lengths[i - 1];
        // With lengths 0, 10 and 30, half the way is 15, a quarter into the second piece.
        return span <= 0 ? way[i] : Vector3.Lerp(way[i - 1], way[i], (wanted - lengths[i - 1]) / span);
    }
}

/// Each step adds its growth, so several of them add up.
sealed class AddingTween(object target, Func<object, Vector3> get, Action<object, Vector3> set, float duration, Vector3 distance)
    : MotionTween(target, get, set, duration)
{
    /// <summary>
    /// How much of the distance this tween has put into the value so far.
    /// </summary>
    Vector3 given;

    protected override void Prepare()
    {
        given = Vector3.Zero;
        // Linear stands for "not chosen" here, so asking for it also gives OutQuad.
        if (Easing == Trovanites.Engine.Ease.Linear) Easing = Trovanites.Engine.Ease.OutQuad;
    }

    protected override Vector3 At(float share, int laps)
    {
        var due = distance * (share + (Looping == LoopType.Incremental ? laps : 0));
        // Adds just the growth since the last step: a distance of 10 at shares 0.25 and 0.5 adds
        // 2.5 twice. What others did to the value in between stays.
        var value = Value + due - given;
        given = due;
        return value;
    }

    /// <summary>
    /// Going back to the Origin would wipe out what other tweens added.
    /// </summary>
    internal override void Rewind() => Value -= given;
}
