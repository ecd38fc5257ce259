/*
 * Registers itself with a Rig, which calls Follow once its tracks have advanced, and copies the
 * place and turn of the named bone onto its own Transform.
 */
namespace Trovanites.Engine;

/// Takes place and turn of a bone, at any depth of the tree.
public sealed class BoneFollower : Component
{
    Rig? rig;
    string bone = "";

    public Rig? Rig
    {
        get => rig;
        set
        {
            rig?.Followers.Remove(this);
            rig = value;
            rig?.Followers.Add(this);
        }
    }

    public string Bone { get => bone; set { bone = value; Index = -1; } }
    /// <summary>
    /// Cached result of the name lookup; below 0, Follow searches again. Rig.Load resets it too,
    /// since an index belongs to one figure's data.
    /// </summary>
    internal int Index = -1;

    protected internal override void OnStart() => Follow();
    protected internal override void OnDestroyed() => Rig = null;

    /// At once; else it follows whenever the figure has moved.
    public void Follow()
    {
        if (Destroyed || !rig.Exists()) return;
        if (Index < 0) Index = rig.Data.BoneIndex(bone);
        if (Index < 0) return;
        var place = rig.Transform.World.Then(rig.Stretch).Then(rig.PlaceOf(Index));
        Transform.Position = new(place.X, place.Y, Transform.Position.Z);
        var turn = new System.Numerics.Vector3(place.A, place.B, 0);
        // Undo also takes off the parent's position, so that is added first and only the direction
        // is converted.
        if (Transform.Parent is { } parent) turn = parent.World.Undo(turn + new System.Numerics.Vector3(parent.World.X, parent.World.Y, 0));
        Transform.LocalEuler = Transform.LocalEuler with { Z = RigPose.Angle(new(turn.X, turn.Y)) };
    }
}
