namespace Trovanites.Robot;

/// Takes the birthday's gift of the day, and what its finished quests pay.
static class BirthdayPlayer
{
    /// Who carries too many tokens can't take more.
    public static bool HasGift => EventsManager.Instance.GetEventGiftCountdown() <= 0 && PlayerManager.Instance.FateToken < TOKEN_LIMIT;

    public static bool LooksIn()
    {
        if (MissionManager.Instance.EventMission is not { Completed: true } || HUDUIManager.Instance.EventQuestBtn is not { IsEnabled: true, GameObject.ActiveInHierarchy: true } button) return false;
        Hand.Tap(button);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        var button = popUp switch
        {
            EventHeroBirthdayPopUp party when HasGift => party.claimButton,
            EventHeroBirthdayQuestPopUp quests => quests.claimButton,
            _ => null,
        };
        if (button is not { IsEnabled: true, GameObject.ActiveInHierarchy: true }) return false;
        Hand.Tap(button);
        return true;
    }
}
