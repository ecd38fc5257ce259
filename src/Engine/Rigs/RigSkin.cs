using System.Numerics;

namespace Trovanites.Engine;

/// One picture of a slot. `Pivot` is the point that lies on the bone, as a fraction from the lower left corner.
sealed record RigPicture(Sprite Sprite, Vector2 Pivot)
{
    /// Stands for whatever the slot wears: the skin's picture or its own.
    public static readonly RigPicture Own = new(Sprite.White, default);
}

/// What a figure wears: pictures for some of its slots. Skins combine; the later one wins.
public sealed class RigSkin(string name)
{
    internal readonly Dictionary<string, RigPicture?> Pictures = [];
    /// One that came with the figure's data is shared and can't be added to.
    internal bool IsShared;

    public readonly string Name = name;

    public void Add(RigSkin? other)
    {
        if (IsShared) throw new InvalidOperationException($"The skin '{Name}' belongs to the figure's data; add it to a new one instead");
        if (other == null) return;
        foreach (var (slot, picture) in other.Pictures) Pictures[slot] = picture;
    }

    public override string ToString() => Name;
}
