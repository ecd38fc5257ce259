using Trovanites.Engine;
using Trovanites.Game;

namespace Trovanites.Robot;

/// Does what lessons ask for, after a moment of reading.
sealed class LessonPlayer : IPlayerHabit
{
    const double Reading = 0.7;
    double next;

    /// Nothing else can be tapped.
    public static bool IsBusy => TutorialManager.Instance.HoldsTaps || GameViewManager.Instance.IsTeamBurstRunning;

    /// Past the first screen.
    public void Enter(double now) => Tap(now, LoadingManager.Instance.NewPlayerTaps);
    public void Step(double now) => Tap(now, TutorialManager.Instance.AsksForTapAt);

    void Tap(double now, Vector3? asked)
    {
        if (now < next || asked is not { } place) return;
        next = now + Reading;
        var (hand, point) = (GameEngine.Current.InputSink, Camera.Canvas.WorldToScreen(place));
        hand.PointerPressed(point);
        hand.PointerReleased(point);
    }
}
