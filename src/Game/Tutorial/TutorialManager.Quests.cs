/*
 * Introduces the daily quests from the battle screen: a tap on the quest button, then two texts
 * inside the window it opens. The HUD's event hands the opened window to OpenDailyQuestPopUp, and
 * the texts follow one another by taps. The lesson is marked and saved after the last text, while
 * the screen is released when the player closes the window.
 */
namespace Trovanites.Game;

/// The first daily quests.
partial class TutorialManager
{
    static readonly Vector2 QuestButtonHole = new(166, 100), QuestCards = new(1000, 720), QuestPoints = new(1050, 234), AboveCard = new(0, 523);

    public void StartDailyQuestTutorial()
    {
        // A failed condition leaves the method subscribed to OnStageUpdated, so the next stage
        // tries again. The screen is asked for last, when everything else already fits.
        if (HasUnlockDailyQuest || !MissionManager.IsOpen || !PlayerManager.Instance.IsOfflineGoldChecked || !IsScreenFree(StartDailyQuestTutorial)) return;
        PlayerManager.Instance.OnStageUpdated -= StartDailyQuestTutorial;
        var (hud, button) = (HUDUIManager.Instance, HUDUIManager.Instance.DailyQuestButton);
        TakeScreen();
        Say("DAILYQUEST1", isTapOnTarget: true);
        Tweens.AfterReal(InfoOpens, () =>
        {
            MissionManager.Instance.TutorialRefreshMission();
            hud.OnTutorialDailyQuestPopUpOpen += OpenDailyQuestPopUp;
            AskForTap(button, QuestButtonHole);
        }).Id(this);
    }

    void OpenDailyQuestPopUp(DailyQuestPopUp popUp)
    {
        HUDUIManager.Instance.OnTutorialDailyQuestPopUpOpen -= OpenDailyQuestPopUp;
        EndTap(HUDUIManager.Instance.DailyQuestButton);
        Say("DAILYQUEST2", y: -800);
        ShowHole(MASK_SIZE);
        Tweens.AfterReal(InfoOpens, () => SetOverlayMask(popUp.Item2Transform, QuestCards)).Id(this);
        OnTap(() =>
        {
            Say("DAILYQUEST3");
            // Placed by the same card as before, but flatter and shifted by 523, so the light
            // moves from the cards to the points.
            SetOverlayMask(popUp.Item2Transform, QuestPoints, AboveCard);
            OnTap(() =>
            {
                flags.dailyQuest = true;
                GameManager.Instance.SaveGame(true);
                HideInfo();
                HideHole();
                // The window can be left from here on, and closing it is what gives the screen
                // back.
                UIManager.Instance.IsBackButtonEnabled = true;
                popUp.onCloseCallback += ReleaseScreen;
            });
        });
    }
}
