using Trovanites.Engine;

namespace Trovanites.Robot;

/// Catches every fairy in sight and watches the video that she asks for.
static class FairyPlayer
{
    public static bool Catches()
    {
        if (FairyManager.Instance.Fairies.FirstOrDefault(static f => Camera.Canvas.WorldToScreen(f.Transform.Position) is { X: > 0 } place && place.X < Screen.Size.X) is not { } fairy) return false;
        Hand.Tap(fairy);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        if (popUp is not FairyPopUp offer) return false;
        var button = offer.watchAdButton.GameObject.ActiveSelf ? offer.watchAdButton : offer.noAdsButton;
        if (button.IsEnabled && !offer.IsAnimating) Hand.Tap(button);
        return true;
    }
}
