/*
 * LooksIn opens the quest window only when a quest can be claimed or exchanged, and Act then makes
 * one tap per call there, so several rewards take several calls.
 */
namespace Trovanites.Robot;

/// Takes what finished quests pay, and exchanges the one that would take the longest.
static class QuestPlayer
{
    /// <summary>
    /// `or` belongs to the pattern and binds tighter than `&amp;&amp;`, so a completed mission of
    /// any of the four types is never too long.
    /// </summary>
    static bool IsTooLong(Mission mission) => mission.AssignedData.MissionType is MissionType.TranscendCount or MissionType.PetCount or MissionType.MaskCount
        or MissionType.MaskDisenchantCount && !mission.Completed;

    static bool HasSomethingToDo => MissionManager.Instance.Missions.Any(static m => m.Completed || MissionManager.Instance.RerollAvailable && IsTooLong(m));

    public static bool LooksIn()
    {
        if (!MissionManager.IsOpen || !HasSomethingToDo) return false;
        Hand.Tap(HUDUIManager.Instance.DailyQuestButton);
        return true;
    }

    public static bool Act(PopUp popUp)
    {
        if (popUp is DailyQuestRerollPopUp { yesButton.IsEnabled: true } question)
        {
            Hand.Tap(question.yesButton);
            return true;
        }
        if (popUp is not DailyQuestPopUp window) return false;
        // Leaves out cards whose mission is no longer in the manager's list.
        var cards = window.dailyQuestItems.Where(static c => c.AssignedMission is { } mission && MissionManager.Instance.Missions.Contains(mission)).ToList();
        // Claims come before an exchange.
        var button = cards.Find(static c => c.claimButton.IsEnabled)?.claimButton ?? cards.Find(static c => c.rerollButton.GameObject.ActiveSelf && IsTooLong(c.AssignedMission!))?.rerollButton;
        if (button != null) Hand.Tap(button);
        return button != null;
    }
}
