/*
 * Shows points as they are scored, in a panel that slides out beside the button, and badges the
 * button while a reward waits. OnGemDanceScored drives it, once InitAfterDataLoaded has
 * subscribed.
 */
namespace Trovanites.Game;

/// The crystal dance's button beside the battle, with the points just made.
public sealed class EventCrystalDanceButton : EventButton
{
    const float PointsStay = 2;

    EarningsPanel panel = null!;

    static EventsManager Events => EventsManager.Instance;
    public override bool HasRewardLeft => Evt is { State: EventState.Ended } && Events.HasGemDanceReward;

    protected override void AddBehind() => panel = EarningsPanel.Build(Transform, Size);

    public override void InitAfterDataLoaded() => Events.OnGemDanceScored += points => ShowPointsEarned(points);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Readiness is asked first, as the button may be enabled before the manager exists.
        if (EventsManager.isInstanceReady && (Events.CheckIsEventActive(EvtCode) || HasRewardLeft)) CheckNotification();
    }

    /// Null when the panel is out already.
    public Tween? ShowPointsEarned(int score)
    {
        var slide = panel.Show($"+{score}");
        panel.Punch();
        CheckNotification();
        // Points scored while the panel is out change its text but start no further timer.
        if (slide != null) panel.HideAfter(PointsStay, () => HidePointsEarned());
        return slide;
    }

    public Tween? HidePointsEarned() => panel.Hide();

    public void CheckNotification()
    {
        // Only ever turns the badge on; EventCrystalDancePopUp turns it off after a claim.
        if (Events.HasGemDanceReward) ToggleNotification(true);
    }
}
