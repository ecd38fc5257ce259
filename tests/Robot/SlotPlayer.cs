namespace Trovanites.Robot;

/// Spins as long as there is something to spin, in a hurry, and watches the video for one more. Buys spins of the season as far as his gems reach.
static class SlotPlayer
{
    /// Beside all buttons.
    static readonly Vector3 Aside = new(-500, -420, 0);
    static bool CanSpin(BaseButton spin) =>
        spin is { IsEnabled: true, GameObject.ActiveInHierarchy: true, Transform.LocalScale.X: >= 1 } && PlayerManager.Instance.Gem >= SlotMachineEventPopUp.SPIN_COST;

    public static bool Act(PopUp popUp)
    {
        if (popUp is not IAsksForTap asking) return false;
        if (popUp is SlotMachinePopUp { watchAdsButton: { IsEnabled: true } video }) Hand.Tap(video);
        else if (popUp is SlotMachineEventPopUp { buyButton: var spins } && CanSpin(spins)) Hand.Tap(spins);
        else Hand.TapAt(Camera.Canvas.WorldToScreen(asking.AsksForTapAt ?? Aside));
        return true;
    }
}
