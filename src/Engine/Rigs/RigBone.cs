using System.Numerics;

namespace Trovanites.Engine;

/// A bone of one figure. What running animations don't key keeps what code gives it.
public sealed class RigBone : EngineObject
{
    readonly Rig rig;
    internal readonly int Index;

    internal RigBone(Rig rig, int index) => (this.rig, Index) = (rig, index);

    public string Name => rig.Data.Bones[Index].Name;

    /// In the figure's own space: origin on the ground below it, y up.
    public Vector2 Position
    {
        get { ref readonly var p = ref rig.PlaceOf(Index); return new(p.X, p.Y); }
        set
        {
            if (Destroyed) return;
            int parent = rig.Data.Bones[Index].Parent;
            var local = parent < 0 ? new(value, 0) : rig.PlaceOf(parent).Undo(new(value, 0));
            rig.SetOwn(Index, 1, local.X);
            rig.SetOwn(Index, 2, local.Y);
        }
    }

    public Vector3 WorldPosition => rig.ToWorld(Position);

    /// Back to the rest pose.
    public void Reset()
    {
        for (int i = 0; i < RigPose.BoneWidth; i++) rig.SetOwn(Index, i, rig.Data.Rest.Values[Index * RigPose.BoneWidth + i]);
    }

    public override string ToString() => $"{rig}: {Name}";
}

public static class RigBoneTweens
{
    /// In the figure's own space. `Tweens.Kill(bone)` ends it.
    public static Tween MoveTo(this RigBone bone, Vector2 end, float duration) =>
        Tweens.Make(bone, Vector2Plugin.Instance, static b => b.Position, static (b, v) => b.Position = v, end, duration);
}
