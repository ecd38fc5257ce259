/*
 * Sets single coordinates of transforms, and moves and turns them in the plane. A setter reads the
 * whole vector, replaces a part and writes it back, because a coordinate can't be assigned through
 * the property. The XY setters keep z as it is at that moment, and as the XY tweens write through
 * them, a z changed by others during the tween survives.
 */
namespace Trovanites.Game;

public static class TransformExtensions
{
    public static void SetPositionX(this Transform t, float x) => t.Position = t.Position with { X = x };
    public static void SetPositionY(this Transform t, float y) => t.Position = t.Position with { Y = y };
    public static void SetPositionZ(this Transform t, float z) => t.Position = t.Position with { Z = z };
    public static void SetPositionXY(this Transform t, Vector2 xy) => t.Position = new(xy, t.Position.Z);
    public static void SetPositionXY(this Transform t, Vector3 xy) => t.SetPositionXY(xy.ToXY());

    public static void SetLocalPositionX(this Transform t, float x) => t.LocalPosition = t.LocalPosition with { X = x };
    public static void SetLocalPositionY(this Transform t, float y) => t.LocalPosition = t.LocalPosition with { Y = y };
    public static void SetLocalPositionZ(this Transform t, float z) => t.LocalPosition = t.LocalPosition with { Z = z };
    public static void SetLocalPositionXY(this Transform t, Vector2 xy) => t.LocalPosition = new(xy, t.LocalPosition.Z);
    public static void SetLocalPositionXY(this Transform t, Vector3 xy) => t.SetLocalPositionXY(xy.ToXY());

    /// <summary>
    /// Only for a RectTransform; the cast throws on any other.
    /// </summary>
    public static Vector2 GetRectSize(this Transform t) => ((RectTransform)t).Size;

    public static void ClearChildren(this Transform t)
    {
        // Runs from the last child to the first, so the indexes still to come stay right even if a
        // destroyed child leaves at once.
        for (int i = t.ChildCount - 1; i >= 0; i--) t.Child(i).GameObject.Destroy();
    }

    /// Turns the x axis towards the target.
    public static void LookAtX2D(this Transform t, Vector3 targetPosition, bool flip = false)
    {
        var way = targetPosition - t.Position;
        // Atan2 gets x before y, so this is the angle clockwise from the y axis, in degrees: 0 for
        // a target straight above, 90 for one to the right. Depth plays no part.
        float angle = MathF.Atan2(way.X, way.Y) * 57.29578f;
        // 90 minus that angle counts from the x axis instead: a target above gives a turn of 90,
        // one to the right 0. `flip` takes off another 180, so that the left side points at the
        // target.
        t.Euler = new(0, 0, (flip ? -90 : 90) - angle);
    }
}

public static class RectTransformExtensions
{
    public static void SetAnchoredPositionX(this RectTransform t, float x) => t.AnchoredPosition = t.AnchoredPosition with { X = x };
    public static void SetAnchoredPositionY(this RectTransform t, float y) => t.AnchoredPosition = t.AnchoredPosition with { Y = y };
}

public static class TweenMoveExtensions
{
    /// <summary>
    /// The static lambdas get the transform as an argument and capture nothing, so no closure is
    /// made for each tween.
    /// </summary>
    public static Tween DOMoveXY(this Transform t, Vector2 value, float duration) =>
        Tweens.Make(t, Vector2Plugin.Instance, static t => t.Position.ToXY(), static (t, v) => t.SetPositionXY(v), value, duration);

    public static Tween DOLocalMoveXY(this Transform t, Vector2 value, float duration) =>
        Tweens.Make(t, Vector2Plugin.Instance, static t => t.LocalPosition.ToXY(), static (t, v) => t.SetLocalPositionXY(v), value, duration);
}

public static class SkeletonBoneExtensions
{
    public static Tween DOMoveSkeletonSpace(this RigBone bone, Vector2 endValue, float duration) => bone.MoveTo(endValue, duration);
}
