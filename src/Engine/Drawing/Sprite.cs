using System.Numerics;

namespace Trovanites.Engine;

/// Widths of the edges that keep their size when a piece is stretched.
public readonly record struct Border(float Left, float Top, float Right, float Bottom);

/// Where the pixels of a picture lie. `Trim` is the part of the picture that is not clear, from its lower left corner, in units.
public readonly record struct SpriteRegion(TexturePage Page, float U0, float V0, float U1, float V1, Rect Trim);

/// A picture of known size. A window fills in the region; without one only the size counts.
public sealed class Sprite(string name, float width, float height)
{
    public readonly string Name = name;
    public readonly float Width = width, Height = height;
    public Vector2 Size => new(Width, Height);
    /// The point that lies on the object's place, as a fraction from the lower left corner.
    public Vector2 Pivot { get; init; } = new(0.5f);
    public Border Border { get; init; }
    public bool IsSliced => Border != default;
    /// Pixels for one that others have: more where the picture is also shown much larger than it is.
    public float Detail { get; init; } = 1;

    /// Clear until a window has drawn the picture.
    public SpriteRegion Region = new(TexturePage.Blank, 0.75f, 0.5f, 0.75f, 0.5f, new Rect(0, 0, width, height));
    public bool IsDrawn => Region.Page != TexturePage.Blank;

    /// One white dot, for plain surfaces.
    public static readonly Sprite White = new("white", 4, 4) { Region = new(TexturePage.Blank, 0.25f, 0.5f, 0.25f, 0.5f, new Rect(0, 0, 4, 4)) };

    public override string ToString() => Name;
}
