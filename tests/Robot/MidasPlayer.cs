/*
 * Wakes taps the cat while it is on screen and below its highest level, and Act then taps the
 * window's ad button as long as that is enabled.
 */
namespace Trovanites.Robot;

/// Watches films until the golden cat is wide awake.
static class MidasPlayer
{
    public static bool Wakes()
    {
        var cat = HUDUIManager.Instance.MidasButton;
        if (!cat.GameObject.ActiveInHierarchy || MidasManager.Instance.Level == MidasManager.MAX_ADCOUNT) return false;
        Hand.Tap(cat);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        if (popUp is not ClawOfMidasPopUp { GetFirstAdButton.IsEnabled: true } window) return false;
        Hand.Tap(window.GetFirstAdButton);
        return true;
    }
}
