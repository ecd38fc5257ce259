using System.Numerics;

namespace Trovanites.Engine;

/// A cut-out figure, in the world or on a canvas. Its origin is the ground below it.
public partial class Rig : Renderer
{
    RigData data = RigData.Empty;
    RigSkin? skin;
    RigPicture?[] worn = [];
    RigPart[] parts = [new()];
    RigBone?[] bones = [];

    public RigData Data { get => data; set => Load(value); }

    /// What it wears over its own pictures. After adding to a skin call `ResetSlots`.
    public RigSkin? Skin { get => skin; set { skin = value; Dress(); } }

    /// Stretches the figure; -1 mirrors it.
    public Vector2 Scale = Vector2.One;

    /// Split at the slots that the data marks; each with its own `Properties`.
    public IReadOnlyList<RigPart> Parts => parts;

    /// Whether a window has drawn all that it wears.
    public bool IsDrawn => Array.TrueForAll(worn, static picture => picture?.Sprite.IsDrawn != false);

    /// Takes another figure and starts anew: nothing plays, its own skin.
    public void Load(RigData data)
    {
        foreach (var bone in bones) bone?.Destroyed = true;
        this.data = data;
        (own, pose) = (new(data.Rest), new(data.Rest));
        places = new Affine[data.Bones.Length];
        bones = new RigBone?[data.Bones.Length];
        parts = new RigPart[data.PartCount];
        for (int i = 0; i < parts.Length; i++) parts[i] = new();
        foreach (var layer in layers) layer.End();
        layers.Clear();
        leaving.Clear();
        foreach (var follower in Followers) follower.Index = -1;
        Skin = null;
        Touch();
    }

    /// All slots back to the present skin's pictures.
    public void ResetSlots()
    {
        data.Rest.Pictures.CopyTo(own.Pictures, 0);
        Dress();
        Touch();
    }

    /// Bones and slots that code has changed go back to the rest pose.
    public void ResetPose()
    {
        own.Take(data.Rest);
        ResetSlots();
    }

    /// One of the slot's named parts; "" its own picture, null nothing.
    public void SetAttachment(string slot, string? name)
    {
        int i = data.SlotIndex(slot);
        RigPicture? picture = name == "" ? RigPicture.Own : null;
        if (i < 0 || !string.IsNullOrEmpty(name) && !data.Slots[i].Pictures.TryGetValue(name, out picture)) { Log.Warning($"{this}: the slot '{slot}' has no part '{name}'"); return; }
        own.Pictures[i] = picture;
        Touch();
    }

    /// Null when the figure has none of this name.
    public RigBone? Bone(string name) => data.BoneIndex(name) is var i and >= 0 ? bones[i] ??= new(this, i) : null;

    public Vector2 ToSkeleton(Vector3 world)
    {
        var p = Transform.ToLocal(world);
        return new(Scale.X == 0 ? 0 : p.X / Scale.X, Scale.Y == 0 ? 0 : p.Y / Scale.Y);
    }

    public Vector3 ToWorld(Vector2 skeleton) => Transform.ToWorld(new(skeleton * Scale, 0));

    void Dress()
    {
        if (worn.Length != data.Slots.Length) worn = new RigPicture?[data.Slots.Length];
        bool masked = false;
        for (int i = 0; i < worn.Length; i++)
        {
            var slot = data.Slots[i];
            worn[i] = skin != null && skin.Pictures.TryGetValue(slot.Name, out var picture) ? picture : slot.Picture;
            masked |= slot.IsMask && worn[i] != null;
        }
        if (!masked) return;
        for (int i = 0; i < worn.Length; i++) if (data.Slots[i].IsBare) worn[i] = null;
    }

    protected internal override void OnDestroyed()
    {
        foreach (var bone in bones) bone?.Destroyed = true;
    }

    public override Rect Bounds
    {
        get
        {
            Pose();
            var figure = Transform.World.Then(Stretch);
            Rect? bounds = null;
            for (int i = 0; i < worn.Length; i++)
            {
                if (PictureOf(i) is not { } picture) continue;
                var size = picture.Sprite.Size * data.Slots[i].Scale;
                var part = new Rect(-picture.Pivot.X * size.X, -picture.Pivot.Y * size.Y, size.X, size.Y).In(figure.Then(places[data.Slots[i].Bone]));
                bounds = bounds?.Join(part) ?? part;
            }
            return bounds ?? base.Bounds;
        }
    }

    RigPicture? PictureOf(int slot) => pose.Pictures[slot] is var picture && ReferenceEquals(picture, RigPicture.Own) ? worn[slot] : picture;

    protected internal override void Paint(DrawList list, in Affine place, float alpha)
    {
        Pose();
        alpha *= pose.Alpha;
        if (Color.A * alpha <= 0) return;
        var figure = place.Then(Stretch);
        foreach (int i in pose.Order)
        {
            if (PictureOf(i) is not { } picture) continue;
            var slot = data.Slots[i];
            var look = pose.Values.AsSpan(pose.SlotAt(i), RigPose.SlotWidth);
            if (look[0] <= 0) continue;
            var ink = Ink.Of(new Color(look[1], look[2], look[3], look[0]) * Color, alpha, parts[slot.Part].Own ?? OwnProperties, Blend);
            list.Sprite(picture.Sprite, figure.Then(places[slot.Bone]), picture.Sprite.Size * slot.Scale, picture.Pivot, ink);
        }
    }
}
