/*
 * Maps the share of time passed to the share of a motion done. The private formulas describe the
 * way in; Out turns one around and InOut joins both halves, which gives the ready-made eases.
 * Curve overrides At to follow points instead, so its base formula goes unused.
 */
namespace Trovanites.Engine;

/// How a motion runs from 0 to 1.
public class Ease
{
    readonly Func<float, float> formula;
    protected Ease(Func<float, float> formula) => this.formula = formula;

    public virtual float At(float t) => formula(t);

    const float Overshoot = 1.70158f, Wide = Overshoot * 1.525f, Period = 0.3f;

    /// <summary>
    /// For Quad at 0.25 this gives 1 - 0.75 * 0.75 = 0.4375.
    /// </summary>
    static Ease Out(Func<float, float> f) => new(t => 1 - f(1 - t));
    /// <summary>
    /// Each half runs at double pace over half the height: InOutQuad gives 0.125 at 0.25.
    /// </summary>
    static Ease InOut(Func<float, float> f) => new(t => t < 0.5f ? f(2 * t) / 2 : 1 - f(2 - 2 * t) / 2);

    static float Sine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);
    static float Quad(float t) => t * t;
    static float Cubic(float t) => t * t * t;
    static float Quart(float t) => t * t * t * t;
    static float Quint(float t) => t * t * t * t * t;
    /// <summary>
    /// The power is still about 0.001 at 0, so the start is set to 0 outright.
    /// </summary>
    static float Expo(float t) => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1));
    /// <summary>
    /// The floor of 0 keeps the root real when t lies outside 0 to 1.
    /// </summary>
    static float Circ(float t) => 1 - MathF.Sqrt(MathF.Max(0, 1 - t * t));
    static float Back(float t) => t * t * ((Overshoot + 1) * t - Overshoot);
    static float Elastic(float t) => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - Period / 4) * 2 * MathF.PI / Period);

    public static readonly Ease Linear = new(t => t);
    public static readonly Ease InSine = new(Sine), OutSine = Out(Sine), InOutSine = InOut(Sine);
    public static readonly Ease InQuad = new(Quad), OutQuad = Out(Quad), InOutQuad = InOut(Quad);
    public static readonly Ease InCubic = new(Cubic), OutCubic = Out(Cubic), InOutCubic = InOut(Cubic);
    public static readonly Ease InQuart = new(Quart), OutQuart = Out(Quart), InOutQuart = InOut(Quart);
    public static readonly Ease InQuint = new(Quint), OutQuint = Out(Quint), InOutQuint = InOut(Quint);
    public static readonly Ease InExpo = new(Expo), OutExpo = Out(Expo), InOutExpo = InOut(Expo);
    public static readonly Ease InCirc = new(Circ), OutCirc = Out(Circ), InOutCirc = InOut(Circ);
    public static readonly Ease InBack = new(Back), OutBack = Out(Back);
    /// <summary>
    /// InOut halves the dip, so Wide deepens it first; both kinds of back dip to about -0.1.
    /// </summary>
    public static readonly Ease InOutBack = InOut(t => t * t * ((Wide + 1) * t - Wide));
    public static readonly Ease InElastic = new(Elastic), OutElastic = Out(Elastic), InOutElastic = InOut(Elastic);
}

/// An authored curve through points with a value and a slope. Fits wherever an `Ease` does.
public sealed class Curve : Ease
{
    public readonly record struct Point(float Time, float Value, float Slope = 0);

    readonly Point[] points;

    /// <summary>
    /// Points must come in rising time, as At takes the first one not before t.
    /// </summary>
    public Curve(params Point[] points) : base(static t => t) => this.points = points;

    public override float At(float t)
    {
        // Without points it is linear; before the first and after the last their values hold.
        if (points.Length == 0) return t;
        if (t <= points[0].Time) return points[0].Value;
        for (int i = 1; i < points.Length; i++)
        {
            if (t > points[i].Time) continue;
            var (a, b) = (points[i - 1], points[i]);
            float span = b.Time - a.Time, u = span <= 0 ? 1 : (t - a.Time) / span, u2 = u * u, u3 = u2 * u;
            // A cubic Hermite curve. Slopes are per unit of time, hence the factor `span`. From 0
            // to 1 over one unit with flat slopes, t = 0.25 gives 0.15625.
            return (2 * u3 - 3 * u2 + 1) * a.Value + (u3 - 2 * u2 + u) * span * a.Slope + (3 * u2 - 2 * u3) * b.Value + (u3 - u2) * span * b.Slope;
        }
        return points[^1].Value;
    }
}
