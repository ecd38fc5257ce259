using System.Numerics;

namespace Trovanites.Engine;

/// What is seen on a canvas and may take taps.
public abstract class Graphic : Renderer
{
    public bool TakesInput;

    /// `screen` counts from the screen's lower left corner.
    public virtual bool IsHit(Vector2 screen)
    {
        var p = Transform.ToLocal(new(screen.X - 540, screen.Y - 960, 0));
        return Rectangle.Rect.Contains(new(p.X, p.Y));
    }
}
