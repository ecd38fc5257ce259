namespace Trovanites.Game;

partial class GameManager
{
    /// What the player is told at a start, one after the other.
    IEnumerator<Wait> CheckStartGamePopUp(bool isStartGame)
    {
        yield return Wait.Frame;
        CheckOfflineGold(isStartGame);
        CheckOffensiveNamePopUp();
        // The game may have been closed while a reward waited to be taken.
        if (TutorialManager.Instance.HasStartedGame) MilestoneManager.Instance.CheckMilestoneClaim();
    }

    static void CheckOffensiveNamePopUp()
    {
        if (PlayerManager.Instance.CurrentOffensiveNameState == OffensiveNameState.PendingName)
            PopUpManager.Instance.OpenPop(PopUpManager.PopupWindowType.CHANGE_OFFENSIVE_NAME, new ChangeOffensiveNamePopUp.Data(false));
    }
}
