/*
 * Carries its object round `centerObject` frame by frame and turns it by the same angle.
 */
namespace Trovanites.Game;

/// Circles another object.
public sealed class RotateAroundEffect : Component
{
    public enum AxisEnum { Up, Right }
    public enum SpaceEnum { Local, World }

    public Transform centerObject = null!;
    /// Degrees a second.
    public float speed;
    public AxisEnum axis;
    public SpaceEnum spaceRotate;

    protected override void OnUpdate()
    {
        var along = axis == AxisEnum.Up ? Vector3.UnitY : Vector3.UnitX;
        float angle = speed * Clock.Delta;
        // `Local` tilts the axis by the object's own Z rotation alone: at 90 degrees, up becomes
        // (-1, 0, 0).
        var turn = spaceRotate == SpaceEnum.World ? along : Vector3.Transform(along, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Transform.Euler.Z * (MathF.PI / 180)));
        var center = centerObject.Position;
        // The distance is measured afresh each frame, so it stays the same only while the centre
        // stands still.
        Transform.Position = center + Vector3.Transform(Transform.Position - center, Quaternion.CreateFromAxisAngle(turn, angle * (MathF.PI / 180)));
        Transform.Euler += along * angle;
    }
}
