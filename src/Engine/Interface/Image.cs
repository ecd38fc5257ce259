/*
 * Draws a sprite, or a plain surface, into its rectangle: whole, sliced or partly filled. Paint
 * first settles the full rectangle, then the part of it that is seen, and hands both to Slices, so
 * that a cut doesn't squeeze the picture. Radial fillings go to RadialFill instead.
 */
using System.Numerics;

namespace Trovanites.Engine;

public enum ImageKind { Simple, Sliced, Filled }
public enum FillMethod { Horizontal, Vertical, Radial }
/// Where a filling begins: left or bottom, right or top. A radial one begins at the top and runs clockwise, or against it.
public enum FillOrigin { Start, End }

public class Image : Graphic
{
    Sprite? sprite;

    /// No sprite: a plain surface in the image's colour.
    public Sprite? Sprite
    {
        get => sprite;
        // A sliced sprite turns Simple into Sliced, but leaves Filled alone. A plain sprite set
        // later doesn't turn it back; Paint then draws it whole, as it also asks the sprite.
        set { sprite = value; if (value is { IsSliced: true } && Kind == ImageKind.Simple) Kind = ImageKind.Sliced; }
    }

    public ImageKind Kind;
    public float FillAmount = 1;
    public FillMethod FillMethod;
    public FillOrigin FillOrigin;
    /// Keeps the picture's proportions within the rectangle.
    public bool KeepsAspect;

    public void SetNativeSize()
    {
        if (sprite != null) Rectangle.SetSize(sprite.Width, sprite.Height);
    }

    protected internal override void Paint(DrawList list, in Affine place, float alpha)
    {
        if (Color.A * alpha <= 0) return;
        var r = Rectangle.Rect;
        var ink = InkOf(Color, alpha);
        var picture = sprite ?? Sprite.White;
        if (sprite != null && KeepsAspect)
        {
            // The smaller ratio wins: a 50 by 50 sprite in 200 by 100 gets min(4, 2) = 2 and
            // becomes 100 by 100, centred.
            float fit = MathF.Min(r.Width / sprite.Width, r.Height / sprite.Height);
            r = Rect.Around(r.Center, sprite.Size * fit);
        }
        bool isFilled = Kind == ImageKind.Filled && FillAmount < 1;
        if (isFilled && FillMethod == FillMethod.Radial) { RadialFill.Paint(list, picture, place, r, ink, FillAmount, FillOrigin == FillOrigin.End); return; }
        var seen = isFilled ? Filled(r) : r;
        if (VisibleShare < 1) seen = seen.Intersect(r with { Width = r.Width * VisibleShare });
        if (seen.Width <= 0 || seen.Height <= 0) return;
        if (Kind != ImageKind.Simple && picture.IsSliced) Slices.Paint(list, picture, place, r, seen, ink);
        else Slices.PaintWhole(list, picture, place, r, seen, ink);
    }

    Rect Filled(in Rect r)
    {
        // Paint comes here only below 1, so only the lower end is clamped. With width 200, amount
        // 0.25 and End, rest is 0.75: the part begins at 150 and is 50 wide.
        float amount = MathF.Max(0, FillAmount), rest = FillOrigin == FillOrigin.End ? 1 - amount : 0;
        return FillMethod == FillMethod.Horizontal
            ? r with { X = r.X + r.Width * rest, Width = r.Width * amount }
            : r with { Y = r.Y + r.Height * rest, Height = r.Height * amount };
    }
}
