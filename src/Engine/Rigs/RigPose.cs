using System.Numerics;

namespace Trovanites.Engine;

/// A figure at one moment. For each bone turn, x, y, width, height; for each slot alpha, red, green, blue; last the alpha of the whole.
sealed class RigPose
{
    public const int BoneWidth = 5, SlotWidth = 4;

    readonly int bones;
    public readonly float[] Values;
    public readonly RigPicture?[] Pictures;
    public int[] Order;

    public RigPose(int bones, int slots)
    {
        this.bones = bones;
        Values = new float[bones * BoneWidth + slots * SlotWidth + 1];
        Values.AsSpan(bones * BoneWidth).Fill(1);
        for (int i = 0; i < bones; i++) Values[i * BoneWidth + 3] = Values[i * BoneWidth + 4] = 1;
        Pictures = new RigPicture?[slots];
        Array.Fill(Pictures, RigPicture.Own);
        Order = [.. Enumerable.Range(0, slots)];
    }

    public RigPose(RigPose other)
    {
        bones = other.bones;
        Values = [.. other.Values];
        Pictures = [.. other.Pictures];
        Order = other.Order;
    }

    public int SlotAt(int slot) => bones * BoneWidth + slot * SlotWidth;
    public float Alpha => Values[^1];

    public void Take(RigPose other)
    {
        other.Values.CopyTo(Values, 0);
        other.Pictures.CopyTo(Pictures, 0);
        Order = other.Order;
    }

    /// Goes back towards `old`; turns take the shortest way. Pictures and order change at once.
    public void Blend(RigPose old, float share)
    {
        float back = 1 - share;
        for (int i = 0; i < Values.Length; i++)
        {
            float way = old.Values[i] - Values[i];
            if (way == 0) continue;
            if (i < bones * BoneWidth && i % BoneWidth == 0) way = MathF.IEEERemainder(way, 360);
            Values[i] += way * back;
        }
    }

    /// The bone's place in its parent's space.
    public Affine Local(int bone, float turned = 0)
    {
        var v = Values.AsSpan(bone * BoneWidth, BoneWidth);
        float sin = 0, cos = 1, turn = v[0] + turned;
        if (turn != 0) (sin, cos) = MathF.SinCos(turn * (MathF.PI / 180));
        return new(cos * v[3], sin * v[3], -sin * v[4], cos * v[4], v[1], v[2], 0);
    }

    /// Places of all bones in the figure's own space.
    public void Place(RigData data, Affine[] into)
    {
        for (int i = 0; i < data.Bones.Length; i++)
        {
            ref readonly var b = ref data.Bones[i];
            var parent = b.Parent < 0 ? Affine.Identity : into[b.Parent];
            into[i] = parent.Then(Local(i));
            if (b.AimAt < 0 || b.AimStrength == 0) continue;
            // Turns along with its target, seen from where the target rests: at rest nothing changes.
            ref readonly var target = ref data.Bones[b.AimAt];
            var home = (target.Parent < 0 ? Affine.Identity : into[target.Parent]).Apply(target.X, target.Y);
            var from = new Vector2(into[i].X, into[i].Y);
            float turn = Angle(new Vector2(into[b.AimAt].X, into[b.AimAt].Y) - from) - Angle(home - from);
            into[i] = parent.Then(Local(i, MathF.IEEERemainder(turn, 360) * b.AimStrength));
        }
    }

    public static float Angle(Vector2 v) => MathF.Atan2(v.Y, v.X) * (180 / MathF.PI);
}
