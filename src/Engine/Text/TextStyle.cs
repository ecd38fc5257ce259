using System.Numerics;

namespace Trovanites.Engine;

/// The edge of letters and what lies under them. Lengths are shares of the text's size. To change one text's look: `text.Style = text.Style with { ... }`.
public sealed record TextStyle
{
    static readonly Color Ink = Color.Hex("#1B1532");

    public static readonly TextStyle Plain = new();
    /// The house style: a dark edge that stands on a base of its own.
    public static readonly TextStyle Outlined = new() { OutlineColor = Ink, OutlineWidth = 0.19f, OutlineAtLeast = 5, UnderlayColor = Ink, UnderlayOffset = new(0, -0.05f) };

    public Color OutlineColor { get; init; } = Color.Black;
    /// Of the whole stroke: half of it shows around the letter.
    public float OutlineWidth { get; init; }
    /// In units, for small texts.
    public float OutlineAtLeast { get; init; }
    /// The outlined letters once more, below all; clear for none.
    public Color UnderlayColor { get; init; } = Color.Clear;
    /// Added to the outline's stroke.
    public float UnderlayDilate { get; init; }
    public float UnderlaySoftness { get; init; }
    public Vector2 UnderlayOffset { get; init; }

    public TextStyle With(int property, Color value) => ShaderProperty.Name(property) switch
    {
        "_OutlineColor" => this with { OutlineColor = value },
        "_UnderlayColor" => this with { UnderlayColor = value },
        var name => throw new ArgumentException($"{name} is no colour of a text"),
    };

    public TextStyle With(int property, float value) => ShaderProperty.Name(property) switch
    {
        "_UnderlayDilate" => this with { UnderlayDilate = value },
        "_UnderlaySoftness" => this with { UnderlaySoftness = value },
        var name => throw new ArgumentException($"{name} is no number of a text"),
    };
}
