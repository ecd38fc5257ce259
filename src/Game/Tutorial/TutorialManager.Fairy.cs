namespace Trovanites.Game;

/// The first fairy, who waits to be tapped, and the one who asks how the game is liked.
partial class TutorialManager
{
    const float FairyArrives = 2;
    const int FeedbackStage = 30;
    static readonly Vector2 FairyHole = new(250, 250);

    public void StartFairyTutorial()
    {
        if (!HasFirstFairy && IsScreenFree(StartFairyTutorial)) FairyManager.Instance.SpawnFairy(true);
    }

    public void PauseOnFairyTutorial(Fairy fairy)
    {
        TakeScreen();
        Say("FAIRY", isTapOnTarget: true);
        Tweens.AfterReal(FairyArrives, () =>
        {
            Tag(fairy, true);
            SetOverlayMask(fairy.Transform, FairyHole);
            PointAt(fairy.Transform);
        }).Id(this);
        FairyManager.Instance.OnGiveFairyReward += End;
        void End()
        {
            FairyManager.Instance.OnGiveFairyReward -= End;
            Tag(fairy, false);
            flags.fairy = true;
            AnalyticsManager.Instance.TrackTutorialCompleted("03Koi");
            ReleaseScreen();
            GameManager.Instance.SaveGame(true);
            UnlockFairyFeverEvent();
        }
    }

    void UnlockFairyFeverEvent()
    {
        if (EventsManager.Instance.CheckIsEventOpen(EventCode.KoiBonus) && IsScreenFree(UnlockFairyFeverEvent)) EventsManager.Instance.UnlockEventInGame(EventCode.KoiBonus, false);
    }

    void NextFairyGiveFeedback()
    {
        if (PlayerManager.Instance.Stage < FeedbackStage) return;
        PlayerManager.Instance.OnStageUpdated -= NextFairyGiveFeedback;
        FairyManager.Instance.SetFeedbackFairy();
    }

    public void FeedbackShown() => flags.feedback = true;
}
