/*
 * Teaches the golden cat after its milestone reward is claimed. The lesson takes the screen, asks
 * for a tap on the HUD button, and goes on when the HUD reports the opened window. After the
 * explanation the player may use the window freely, and the video or the closing ends the lesson.
 * With NoAdsVip the text is a different one and the lesson ends at the next tap.
 */
namespace Trovanites.Game;

/// The golden cat wakes for a video.
partial class TutorialManager
{
    static readonly Vector2 MidasWindow = new(1050, 1186);

    void StartMidasTutorial(RewardType reward)
    {
        if (reward == RewardType.Midas) StartMidasTutorial();
    }

    void StartMidasTutorial()
    {
        if (HasUnlockMidas || !IsScreenFree(StartMidasTutorial)) return;
        MilestoneManager.Instance.OnMilestoneClaim -= StartMidasTutorial;
        TakeScreen();
        Say("MIDAS1", isTapOnTarget: true);
        Tweens.AfterReal(InfoOpens, () =>
        {
            HUDUIManager.Instance.OnTutorialMidasPopUpOpen += OpenMidasPopUp;
            AskForTap(HUDUIManager.Instance.MidasButton, HUDUIManager.Instance.MidasButton.Rectangle.Size);
        }).Id(this);
    }

    void OpenMidasPopUp(ClawOfMidasPopUp popUp)
    {
        HUDUIManager.Instance.OnTutorialMidasPopUpOpen -= OpenMidasPopUp;
        EndTap(HUDUIManager.Instance.MidasButton);
        SetOverlayMask(popUp.Transform, MidasWindow);
        bool isFree = MidasManager.Instance.NoAdsVip;
        Say(isFree ? "MIDAS3" : "MIDAS2", y: -800);
        OnTap(() => ShowMidasAd(popUp, isFree));
    }

    /// The whole window can be used; a tap on the video ends the lesson, and so does closing it.
    void ShowMidasAd(ClawOfMidasPopUp popUp, bool isFree)
    {
        HideInfo();
        HideHole();
        var video = popUp.GetFirstAdButton;
        if (isFree)
        {
            // Nothing is attached yet on this path; removing a handler that isn't there does
            // nothing.
            End();
            return;
        }
        PointAt(video.Transform);
        video.OnClick += End;
        popUp.onCloseCallback += End;
        // Both handlers go together, so closing the window after tapping the video does not end
        // the lesson a second time.
        void End()
        {
            video.OnClick -= End;
            popUp.onCloseCallback -= End;
            flags.midas = true;
            AnalyticsManager.Instance.TrackTutorialCompleted("13FortuneCat");
            ReleaseScreen();
            GameManager.Instance.SaveGame(true);
        }
    }
}
