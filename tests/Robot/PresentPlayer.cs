/*
 * LooksIn opens a waiting present from the HUD, and Act then claims it in either of the two reward
 * windows; both return true only after a tap.
 */
namespace Trovanites.Robot;

/// Takes the presents for early friends.
static class PresentPlayer
{
    public static bool LooksIn()
    {
        if (HUDUIManager.Instance.WaitingPresent is not { } present) return false;
        Hand.Tap(present);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        var claim = (popUp as PreregRewardsPopUp)?.claimButton ?? (popUp as PreregRewards2PopUp)?.claimButton;
        if (claim is not { IsEnabled: true }) return false;
        Hand.Tap(claim);
        return true;
    }
}
