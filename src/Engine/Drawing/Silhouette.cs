namespace Trovanites.Engine;

/// Covers the picture or figure beside it with its shape in one colour, and a rim around that.
public sealed class Silhouette : Renderer
{
    const int Directions = 8;

    readonly PropertyBlock flat = new() { Grayscale = 1 };
    Renderer? shown;

    public Color Rim = Color.White;
    /// In units of the screen.
    public float RimWidth = 4;

    Renderer? Shown => (shown ??= Get<Renderer>()) is { IsInEffect: true } other && other != this ? other : null;

    public override Rect Bounds => Shown?.Bounds ?? base.Bounds;

    protected internal override void Paint(DrawList list, in Affine place, float alpha)
    {
        if (Shown is not { } shown) return;
        var (color, own) = (shown.Color, shown.OwnProperties);
        shown.Properties = flat;
        shown.Color = flat.Black = Rim;
        // Where all of them lie on each other they are as dense as one.
        float each = 1 - MathF.Pow(1 - alpha, 1f / Directions);
        for (int i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2 * MathF.PI / Directions);
            shown.Paint(list, new(place.A, place.B, place.C, place.D, place.X + cos * RimWidth, place.Y + sin * RimWidth, place.Z), each);
        }
        shown.Color = flat.Black = Color;
        shown.Paint(list, place, alpha);
        (shown.Color, shown.Properties) = (color, own!);
    }
}
