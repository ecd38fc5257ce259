namespace Trovanites.Game;

/// A place on a figure, looked up only when it is needed.
public sealed class BonePoint : Component
{
    public Rig rig = null!;
    public string bone = "";

    public static BonePoint Add(Rig rig, string bone)
    {
        var point = new GameObject(bone, rig.Transform).Add<BonePoint>();
        (point.rig, point.bone) = (rig, bone);
        return point;
    }

    public void Refresh()
    {
        if (rig.Bone(bone) is { } found) Transform.Position = found.WorldPosition;
    }
}
