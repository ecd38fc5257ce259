using Trovanites.Engine;

namespace Trovanites.Robot;

/// Taps as soon as a tap counts there, like somebody who looks first. Nobody watches the finger.
static class Hand
{
    /// Where each goes then: lists move meanwhile.
    sealed class Taps : Queue<Func<Vector2?>>
    {
        public Taps() => GameEngine.Current.OnFrameEnd += Step;
    }

    static Taps Waiting => GameEngine.Current.Single<Taps>();
    public static bool IsWaiting => Waiting.Count > 0;

    static void Step()
    {
        if (!Waiting.TryPeek(out var place)) return;
        var target = place();
        if (target is { } heard && !Input.Hears(heard)) return;
        Waiting.Dequeue();
        if (target is not { } point) return;
        GameEngine.Current.InputSink.PointerPressed(point);
        GameEngine.Current.InputSink.PointerReleased(point);
    }

    static Vector2 PlaceOf(Component button) => Camera.Canvas.WorldToScreen(button.Transform.ToWorld(new(button.Rectangle.Rect.Center, 0)));

    public static void Tap(Component button) => Waiting.Enqueue(() => button.Exists() ? PlaceOf(button) : null);

    /// Beside the picture, and in no list that would bring it back.
    public static bool HasSlidOut(Component button) => !new Rect(0, 0, Screen.Size.X, Screen.Size.Y).Contains(PlaceOf(button)) && button.GameObject.GetInParents<ScrollRect>() == null;

    /// In sight, and nothing lies on it.
    public static bool Reaches(Component button)
    {
        List<GameObject> hits = [];
        Input.HitAll(PlaceOf(button), hits);
        var hit = hits.FirstOrDefault()?.Transform;
        while (hit != null && hit != button.Transform) hit = hit.Parent;
        return hit != null;
    }

    public static void TapAt(Vector2 point) => Waiting.Enqueue(() => point);
    /// Something else has come up.
    public static void Forget() => Waiting.Clear();

    /// After scrolling to it. False while he can't reach it yet.
    public static bool TapIn(ScrollRect list, Component button)
    {
        bool reaches = Reaches(button);
        if (reaches) Tap(button);
        else Scroll(list, list.Transform.ToLocal(button.Transform.Position).Y > list.Rectangle.Rect.Center.Y ? 1 : -1);
        return reaches;
    }

    /// Also where it lies in a list.
    public static bool Finds(Component button)
    {
        if (button.GameObject.GetInParents<ScrollRect>() is { } list) return TapIn(list, button);
        bool reaches = Reaches(button);
        Tap(button);
        return reaches;
    }

    static void Scroll(ScrollRect list, float notches)
    {
        var middle = list.Transform.ToWorld(new(list.Rectangle.Rect.Center, 0));
        GameEngine.Current.InputSink.WheelTurned(Camera.Canvas.WorldToScreen(middle), notches);
    }
}
