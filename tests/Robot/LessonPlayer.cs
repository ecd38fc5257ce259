using Trovanites.Engine;
using Trovanites.Game;

namespace Trovanites.Robot;

/// Does what lessons ask for, after a moment of reading.
sealed class LessonPlayer : IPlayerHabit
{
    const double Reading = 0.7;
    double next;

    /// Nothing else can be tapped.
    public static bool IsBusy => TutorialManager.Instance.HoldsTaps;

    public void Step(double now)
    {
        if (now < next || TutorialManager.Instance.AsksForTapAt is not { } place) return;
        next = now + Reading;
        var (hand, point) = (GameEngine.Current.InputSink, Camera.Canvas.WorldToScreen(place));
        hand.PointerPressed(point);
        hand.PointerReleased(point);
    }
}
