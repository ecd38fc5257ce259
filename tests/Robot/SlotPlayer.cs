namespace Trovanites.Robot;

/// Spins as long as there is something to spin, in a hurry, and watches the video for one more. Buys nothing.
static class SlotPlayer
{
    /// Beside all buttons.
    static readonly Vector3 Aside = new(-500, -420, 0);

    public static bool Act(PopUp popUp)
    {
        if (popUp is not IAsksForTap asking) return false;
        if (popUp is SlotMachinePopUp { watchAdsButton: { IsEnabled: true } video }) Hand.Tap(video);
        else Hand.TapAt(Camera.Canvas.WorldToScreen(asking.AsksForTapAt ?? Aside));
        return true;
    }
}
