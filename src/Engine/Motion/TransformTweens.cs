/*
 * Offers tweens for the place, scale, turn and size of transforms. Plain ways to a target go to
 * Tweens.Make with a typed getter and setter. Jumps, paths, punches, shakes and adding build a
 * motion class and hand it to Tweens.Add, sharing the accessors kept in the static fields.
 * ShortestTurn supplies the arithmetic for turning to an angle.
 */
using System.Numerics;

namespace Trovanites.Engine;

public static class TransformTweens
{
    /// <summary>
    /// The motion classes take any object, so these cast; the target must be a Transform. Being
    /// static, one delegate serves all tweens.
    /// </summary>
    static readonly Func<object, Vector3> GetPlace = static t => ((Transform)t).LocalPosition,
        GetScale = static t => ((Transform)t).LocalScale, GetTurn = static t => ((Transform)t).LocalEuler;
    static readonly Action<object, Vector3> SetPlace = static (t, v) => ((Transform)t).LocalPosition = v,
        SetScale = static (t, v) => ((Transform)t).LocalScale = v, SetTurn = static (t, v) => ((Transform)t).LocalEuler = v;
    /// <summary>
    /// An anchored position has no depth: Z is read as 0 and dropped on writing. The anchor pair
    /// needs a RectTransform.
    /// </summary>
    static readonly Func<object, Vector3> GetWorld = static t => ((Transform)t).Position, GetAnchor = static t => new(((RectTransform)t).AnchoredPosition, 0);
    static readonly Action<object, Vector3> SetWorld = static (t, v) => ((Transform)t).Position = v, SetAnchor = static (t, v) => ((RectTransform)t).AnchoredPosition = new(v.X, v.Y);

    /// <summary>
    /// Writes the whole world position at each step, so a tween of a single axis beside it would be
    /// overridden.
    /// </summary>
    public static Tween MoveTo(this Transform t, Vector3 end, float duration) =>
        Tweens.Make(t, Vector3Plugin.Instance, static t => t.Position, static (t, v) => t.Position = v, end, duration);
    /// <summary>
    /// Rereads the position at each step and replaces X alone, so MoveYTo can run at the same time.
    /// </summary>
    public static Tween MoveXTo(this Transform t, float end, float duration) =>
        Tweens.Make(t, static t => t.Position.X, static (t, v) => t.Position = t.Position with { X = v }, end, duration);
    public static Tween MoveYTo(this Transform t, float end, float duration) =>
        Tweens.Make(t, static t => t.Position.Y, static (t, v) => t.Position = t.Position with { Y = v }, end, duration);
    public static Tween MoveZTo(this Transform t, float end, float duration) =>
        Tweens.Make(t, static t => t.Position.Z, static (t, v) => t.Position = t.Position with { Z = v }, end, duration);
    /// <summary>
    /// The end is in the parent's space, so the motion goes along when the parent moves.
    /// </summary>
    public static Tween LocalMoveTo(this Transform t, Vector3 end, float duration) =>
        Tweens.Make(t, Vector3Plugin.Instance, static t => t.LocalPosition, static (t, v) => t.LocalPosition = v, end, duration);
    public static Tween LocalMoveXTo(this Transform t, float end, float duration) =>
        Tweens.Make(t, static t => t.LocalPosition.X, static (t, v) => t.LocalPosition = t.LocalPosition with { X = v }, end, duration);
    public static Tween LocalMoveYTo(this Transform t, float end, float duration) =>
        Tweens.Make(t, static t => t.LocalPosition.Y, static (t, v) => t.LocalPosition = t.LocalPosition with { Y = v }, end, duration);

    /// <summary>
    /// The same factor goes to all three axes, Z included.
    /// </summary>
    public static Tween ScaleTo(this Transform t, float end, float duration) => t.ScaleTo(new Vector3(end), duration);
    public static Tween ScaleTo(this Transform t, Vector3 end, float duration) =>
        Tweens.Make(t, Vector3Plugin.Instance, static t => t.LocalScale, static (t, v) => t.LocalScale = v, end, duration);
    /// <summary>
    /// Keeps Y and Z as they are at each step, so both axes can be scaled by separate tweens.
    /// </summary>
    public static Tween ScaleXTo(this Transform t, float end, float duration) =>
        Tweens.Make(t, static t => t.LocalScale.X, static (t, v) => t.LocalScale = t.LocalScale with { X = v }, end, duration);
    public static Tween ScaleYTo(this Transform t, float end, float duration) =>
        Tweens.Make(t, static t => t.LocalScale.Y, static (t, v) => t.LocalScale = t.LocalScale with { Y = v }, end, duration);

    /// The shortest way round.
    public static Tween LocalRotateTo(this Transform t, float degrees, float duration) =>
        Tweens.Make(t, ShortestTurn.Instance, static t => t.LocalEuler.Z, static (t, v) => t.LocalEuler = t.LocalEuler with { Z = v }, degrees, duration);
    /// <summary>
    /// Takes all three angles as they are given; ShortestTurn has no part in it.
    /// </summary>
    public static Tween LocalRotateTo(this Transform t, Vector3 euler, float duration) =>
        Tweens.Make(t, Vector3Plugin.Instance, static t => t.LocalEuler, static (t, v) => t.LocalEuler = v, euler, duration);
    /// Added to the present turn, beyond 360 too.
    public static Tween RotateBy(this Transform t, float degrees, float duration) =>
        Tweens.Make(t, static t => t.LocalEuler.Z, static (t, v) => t.LocalEuler = t.LocalEuler with { Z = v }, degrees, duration).Relative();

    /// <summary>
    /// Several of these on one transform add up, since each writes only its own growth.
    /// </summary>
    public static Tween MoveAdding(this Transform t, Vector3 distance, float duration) => Tweens.Add(new AddingTween(t, GetPlace, SetPlace, duration, distance));
    /// <summary>
    /// The growth is added, not multiplied: 0.5 on a scale of 2 gives 2.5.
    /// </summary>
    public static Tween ScaleAdding(this Transform t, Vector3 growth, float duration) => Tweens.Add(new AddingTween(t, GetScale, SetScale, duration, growth));

    /// <summary>
    /// The end is a world place and the arcs rise along world Y. A count below 1 makes one jump.
    /// </summary>
    public static Tween Jump(this Transform t, Vector3 end, float power, int count, float duration) =>
        Tweens.Add(new JumpTween(t, GetWorld, SetWorld, duration, end, power, count));
    /// <summary>
    /// Both the end and the height of the arcs are in the parent's space.
    /// </summary>
    public static Tween LocalJump(this Transform t, Vector3 end, float power, int count, float duration) =>
        Tweens.Add(new JumpTween(t, GetPlace, SetPlace, duration, end, power, count));
    /// <summary>
    /// Starts from the place held when the tween begins, so the points need not contain it.
    /// Resolution is the number of samples per stretch: an open path through 5 further points at 10
    /// has 50 pieces.
    /// </summary>
    public static Tween Path(this Transform t, Vector3[] points, float duration, int resolution = 10, bool closed = false) =>
        Tweens.Add(new PathTween(t, GetWorld, SetWorld, duration, points, resolution, closed));
    /// <summary>
    /// Like Path, with points in the parent's space.
    /// </summary>
    public static Tween LocalPath(this Transform t, Vector3[] points, float duration, int resolution = 10, bool closed = false) =>
        Tweens.Add(new PathTween(t, GetPlace, SetPlace, duration, points, resolution, closed));

    /// <summary>
    /// Vibrato counts per second, so longer punches swing more often. An elasticity of 0 swings to
    /// one side only, and 1 swings back in full, apart from the fading.
    /// </summary>
    public static Tween PunchPosition(this Transform t, Vector3 strength, float duration, int vibrato = 10, float elasticity = 1) =>
        Tweens.Add(new SwingTween(t, GetPlace, SetPlace, duration, strength, vibrato, elasticity));
    /// <summary>
    /// Strength is added to the scale: 0.2 on a scale of 1 first swells to 1.2.
    /// </summary>
    public static Tween PunchScale(this Transform t, Vector3 strength, float duration, int vibrato = 10, float elasticity = 1) =>
        Tweens.Add(new SwingTween(t, GetScale, SetScale, duration, strength, vibrato, elasticity));
    /// <summary>
    /// Swings all three local angles around those held at the beginning.
    /// </summary>
    public static Tween PunchRotation(this Transform t, Vector3 strength, float duration, int vibrato = 10, float elasticity = 1) =>
        Tweens.Add(new SwingTween(t, GetTurn, SetTurn, duration, strength, vibrato, elasticity));
    /// <summary>
    /// Moves X and Y and keeps the Z of the beginning. Without `fades` each stop but the last has
    /// full strength; the last returns to the start in either case.
    /// </summary>
    public static Tween ShakePosition(this Transform t, float duration, Vector2 strength, int vibrato = 10, float randomness = 90, bool fades = true) =>
        Tweens.Add(new ShakeTween(t, GetPlace, SetPlace, duration, strength, vibrato, randomness, fades));

    /// <summary>
    /// Writes both coordinates at each step, unlike the two single-axis forms that follow.
    /// </summary>
    public static Tween AnchorTo(this RectTransform t, Vector2 end, float duration) =>
        Tweens.Make(t, Vector2Plugin.Instance, static t => t.AnchoredPosition, static (t, v) => t.AnchoredPosition = v, end, duration);
    public static Tween AnchorXTo(this RectTransform t, float end, float duration) =>
        Tweens.Make(t, static t => t.AnchoredPosition.X, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { X = v }, end, duration);
    public static Tween AnchorYTo(this RectTransform t, float end, float duration) =>
        Tweens.Make(t, static t => t.AnchoredPosition.Y, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { Y = v }, end, duration);
    public static Tween SizeTo(this RectTransform t, Vector2 end, float duration) =>
        Tweens.Make(t, Vector2Plugin.Instance, static t => t.SizeDelta, static (t, v) => t.SizeDelta = v, end, duration);
    /// <summary>
    /// Each step is set from the anchored position at the beginning, so another tween of it would
    /// be overwritten meanwhile.
    /// </summary>
    public static Tween ShakeAnchor(this RectTransform t, float duration, Vector2 strength, int vibrato = 10, float randomness = 90, bool fades = true) =>
        Tweens.Add(new ShakeTween(t, GetAnchor, SetAnchor, duration, strength, vibrato, randomness, fades));

    /// <summary>
    /// Angles in degrees that take the nearer side round.
    /// </summary>
    sealed class ShortestTurn : ITweenPlugin<float>
    {
        public static readonly ShortestTurn Instance = new();
        /// <summary>
        /// The sum still passes through Change: 270 more would become 90 back, which is why
        /// RotateBy does without this plugin.
        /// </summary>
        public float RelativeEnd(float start, float end) => start + end;
        /// <summary>
        /// Brings the difference to between -180 and 180: from 350 to 10 it is 20, not -340.
        /// </summary>
        public float Change(float start, float end) => MathF.IEEERemainder(end - start, 360);
        /// <summary>
        /// At 45 degrees a second a change of 90 takes 2 seconds, whichever way it goes.
        /// </summary>
        public float SpeedDuration(float speed, float change) => MathF.Abs(change) / speed;
        /// <summary>
        /// The result may leave 0 to 360: 350 plus 20 ends at 370, the same turn as 10.
        /// </summary>
        public float Evaluate(float start, float change, float share) => start + change * share;
    }
}
