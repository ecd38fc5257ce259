/*
 * Holds the keys of one animation and writes their values for a given time into a RigPose.
 * RigLayer calls Apply with its track's time, lower tracks first, so a later animation replaces
 * just the values it has keys for. Bones and slots are indexes into the arrays of `Data`, which
 * must be set before Apply or ToString is used.
 */
namespace Trovanites.Engine;

/// A named moment of an animation. Compared by identity.
public sealed class RigEvent(string name)
{
    public readonly string Name = name;
    public override string ToString() => Name;
}

public sealed class RigAnimation
{
    /// <summary>
    /// A null list means not keyed, and Apply then leaves that value alone.
    /// </summary>
    internal readonly record struct BoneKeys(int Bone, RigKeys? Rotate, RigKeys? Move, RigKeys? Scale);
    internal readonly record struct SlotKeys(int Slot, RigKeys? Alpha, RigKeys? Color, RigSteps<RigPicture?>? Pictures);

    public required string Name { get; init; }
    public required float Duration { get; init; }
    /// The author's hint; the caller decides.
    public bool Loop { get; init; }
    internal RigData Data = null!;
    internal BoneKeys[] Bones = [];
    internal SlotKeys[] Slots = [];
    internal RigKeys? Alpha;
    internal RigSteps<int[]>? Order;
    internal (float Time, RigEvent Event)[] Events = [];

    /// Lays this moment over a pose. Keys count from the rest pose; what isn't keyed stays.
    internal void Apply(float t, RigPose pose)
    {
        var values = pose.Values.AsSpan();
        var rest = Data.Rest.Values;
        foreach (ref readonly var b in Bones.AsSpan())
        {
            int at = b.Bone * RigPose.BoneWidth;
            // Added to the rest value, not to what the pose holds: rest 30 and key 10 give 40,
            // whatever a lower track wrote.
            if (b.Rotate != null) values[at] = rest[at] + b.Rotate.At(t);
            if (b.Move != null)
            {
                b.Move.At(t, values.Slice(at + 1, 2));
                values[at + 1] += rest[at + 1];
                values[at + 2] += rest[at + 2];
            }
            // Scale replaces the value outright, without the rest pose.
            b.Scale?.At(t, values.Slice(at + 3, 2));
        }
        foreach (ref readonly var s in Slots.AsSpan())
        {
            int at = pose.SlotAt(s.Slot);
            if (s.Alpha != null) values[at] = s.Alpha.At(t);
            s.Color?.At(t, values.Slice(at + 1, 3));
            // Before the first key the slot shows its own picture.
            if (s.Pictures != null) pose.Pictures[s.Slot] = s.Pictures.At(t, RigPicture.Own);
        }
        if (Alpha != null) values[^1] = Alpha.At(t);
        // Hands over the array itself, shared with other poses, so an order must never be changed
        // in place.
        if (Order != null) pose.Order = Order.At(t, Data.Rest.Order);
    }

    public override string ToString() => $"{Data.Name}: {Name}";
}
