/*
 * Taps the first visible guest beside the battle, then answers the window that it opens, by the
 * video or by the button that needs none. HeroPlayer calls Catches when no window is open and Act
 * when one is.
 */
using Trovanites.Engine;

namespace Trovanites.Robot;

/// Catches every fairy in sight, and the season's trader, and watches the video that she asks for.
static class FairyPlayer
{
    /// <summary>
    /// Only the horizontal place counts; the screen's height isn't checked.
    /// </summary>
    static bool IsInSight(Component guest) => Camera.Canvas.WorldToScreen(guest.Transform.Position) is { X: > 0 } place && place.X < Screen.Size.X;

    public static bool Catches()
    {
        var guests = FairyManager.Instance.Fairies.Append(FairyManager.Instance.EventTrader);
        if (guests.FirstOrDefault(static f => f is { GameObject.ActiveInHierarchy: true, IsWaiting: false } && IsInSight(f)) is not { } fairy) return false;
        Hand.Tap(fairy);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        ImageButton[] buttons = popUp switch
        {
            FairyPopUp offer => [offer.watchAdButton, offer.noAdsButton],
            FairyEventPopUp offer => [offer.watchAdButton, offer.noAdsButton],
            _ => [],
        };
        if (!popUp.IsAnimating && Array.Find(buttons, static b => b is { GameObject.ActiveSelf: true, IsEnabled: true }) is { } button) Hand.Tap(button);
        // True for an offer even if nothing was tapped, so that it isn't closed while it moves or
        // its buttons are disabled.
        return buttons.Length > 0;
    }
}
