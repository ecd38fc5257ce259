using Trovanites.Engine;

namespace Trovanites.Robot;

/// Taps at once, where nobody watches the finger.
static class Hand
{
    static Vector2 PlaceOf(Component button) => Camera.Canvas.WorldToScreen(button.Transform.ToWorld(new(button.Rectangle.Rect.Center, 0)));

    public static void Tap(Component button) => TapAt(PlaceOf(button));

    /// In sight, and nothing lies on it.
    public static bool Reaches(Component button)
    {
        List<GameObject> hits = [];
        Input.HitAll(PlaceOf(button), hits);
        var hit = hits.FirstOrDefault()?.Transform;
        while (hit != null && hit != button.Transform) hit = hit.Parent;
        return hit != null;
    }

    public static void TapAt(Vector2 point)
    {
        GameEngine.Current.InputSink.PointerPressed(point);
        GameEngine.Current.InputSink.PointerReleased(point);
    }

    /// After scrolling to it. False while it still scrolls.
    public static bool TapIn(ScrollRect list, Component button)
    {
        float place = list.Transform.ToLocal(button.Transform.Position).Y, half = button.Rectangle.Size.Y / 2;
        var seen = list.Rectangle.Rect;
        bool isAbove = place + half > seen.Y + seen.Height, isBelow = place - half < seen.Y;
        if (isAbove || isBelow) Scroll(list, isAbove ? 1 : -1);
        else Tap(button);
        return !isAbove && !isBelow;
    }

    /// Also where it lies in a list. False while he can't reach it yet.
    public static bool Finds(Component button)
    {
        bool reaches = Reaches(button);
        if (button.GameObject.GetInParents<ScrollRect>() is { } list) return TapIn(list, button) && reaches;
        Tap(button);
        return reaches;
    }

    static void Scroll(ScrollRect list, float notches)
    {
        var middle = list.Transform.ToWorld(new(list.Rectangle.Rect.Center, 0));
        GameEngine.Current.InputSink.WheelTurned(Camera.Canvas.WorldToScreen(middle), notches);
    }
}
