namespace Trovanites.Robot;

/// Doubles his gems in the fox's pot whenever they suffice, and takes what he has danced for. Leaves the pig alone.
static class GemEventPlayer
{
    static EventsManager Events => EventsManager.Instance;
    static bool CanFillPot =>
        Events.CheckIsEventActive(EventCode.GemPot) && Events.GemPotData is { } pot && Events.GemPotTier < pot.Tier.Length && PlayerManager.Instance.Gem >= pot.Tier[Events.GemPotTier];

    public static bool LooksIn()
    {
        if (!CanFillPot || HUDUIManager.Instance.GetEventButton(EventCode.GemPot) is not { IsEnabled: true, GameObject.ActiveInHierarchy: true } button) return false;
        Hand.Tap(button);
        return true;
    }

    public static bool Act(PopUp popUp) => popUp switch
    {
        EventGemPotPopUp { closeButton.IsEnabled: false } pot => Tap(pot.maxTierCloseButton),
        EventGemPotPopUp pot => CanFillPot && Tap(pot.investButton),
        EventCrystalDancePopUp dance when Array.Find(dance.rewardButtons, static b => b is { IsEnabled: true, GameObject.ActiveSelf: true }) is { } reward => Tap(reward),
        // The pig grows, or gems still fly.
        EventCrystalDancePopUp { gemTextParent.GameObject.ActiveSelf: true } => true,
        _ => false,
    };

    /// Also when it isn't there yet.
    static bool Tap(ImageButton button)
    {
        if (button is { IsEnabled: true, Transform.LocalScale.X: > 0 }) Hand.Tap(button);
        return true;
    }
}
