/*
 * Shows one sprite around its pivot, mirrored if wanted. Paint sends it whole to the draw list, or
 * through MaskedSprite when a mask exists.
 */
using System.Numerics;

namespace Trovanites.Engine;

public class SpriteRenderer : Renderer
{
    Sprite? sprite;
    /// <summary>
    /// Null follows the sprite, even when that is exchanged; a size once set stays.
    /// </summary>
    Vector2? size;

    public Sprite? Sprite { get => sprite; set => sprite = value; }
    /// The picture's own unless set.
    public Vector2 Size { get => size ?? sprite?.Size ?? Vector2.Zero; set => size = value; }
    public bool FlipX;
    /// Rectangles that cover this sprite, or through which alone it is seen.
    public SpriteMask? HiddenBy, SeenThrough;

    Rect Area
    {
        get
        {
            var pivot = sprite?.Pivot ?? new(0.5f);
            return new(-pivot.X * Size.X, -pivot.Y * Size.Y, Size.X, Size.Y);
        }
    }

    /// <summary>
    /// The mirror acts in the sprite's own space, before `place`, so it turns about the pivot.
    /// </summary>
    Affine Flipped(in Affine place) => FlipX ? place.Then(new Affine(-1, 0, 0, 1, 0, 0, 0)) : place;

    public override Rect Bounds => Area.In(Flipped(Transform.World));

    /// <summary>
    /// Mirrors the point instead of the area: with the pivot at the left edge and a width of 100, a
    /// flipped sprite lies from -100 to 0, and -30 is tested as 30.
    /// </summary>
    protected internal override bool Covers(Vector2 point) => Area.Contains(FlipX ? point with { X = -point.X } : point);

    protected internal override void Paint(DrawList list, in Affine place, float alpha)
    {
        if (sprite == null || Color.A * alpha <= 0) return;
        var at = Flipped(place);
        var paint = InkOf(Color, alpha);
        if (HiddenBy.Exists() || SeenThrough.Exists()) MaskedSprite.Paint(list, this, at, paint);
        else list.Sprite(sprite, at, Size, sprite.Pivot, paint, VisibleShare);
    }
}
