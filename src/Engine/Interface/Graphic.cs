using System.Numerics;

namespace Trovanites.Engine;

/// What is seen on a canvas and fills a rectangle there.
public abstract class Graphic : Renderer
{
    public override Rect Bounds => Rectangle.Rect.In(Transform.World);

    protected internal override bool Covers(Vector2 point) => Rectangle.Rect.Contains(point);
}
