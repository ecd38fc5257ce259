using Trovanites.Engine;

namespace Trovanites.Robot;

/// Taps at once, where nobody watches the finger.
static class Hand
{
    public static void Tap(Component button) => TapAt(Camera.Canvas.WorldToScreen(button.Transform.ToWorld(new(button.Rectangle.Rect.Center, 0))));

    public static void TapAt(Vector2 point)
    {
        GameEngine.Current.InputSink.PointerPressed(point);
        GameEngine.Current.InputSink.PointerReleased(point);
    }
}
