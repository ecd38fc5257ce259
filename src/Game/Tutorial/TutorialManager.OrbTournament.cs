namespace Trovanites.Game;

/// The first orb fever of a tournament.
partial class TutorialManager
{
    static readonly Vector2 OrbFeverHole = new(130, 130);

    static HeroUltimateUI Ultimates => OrbsRailUIView.Instance.HeroUltimateUI;

    /// Its lesson waits for the first orb fever, or runs it.
    public bool IsOrbTournamentTutorialReady { get; private set; }
    /// The lesson keeps the screen until the tournament's window has closed.
    public bool HoldsOrbFever => IsOrbTournamentTutorialReady && HasFirstOrbTournament;

    /// Whoever finds the button himself needs no lesson.
    public void SetHasFirstOrbTournament()
    {
        flags.orbTournament = true;
        GameManager.Instance.SaveGame(true);
    }

    /// Whoever plays one while its lesson still waits for others needs it no more.
    public void OrbFeverBegins()
    {
        if (HasFirstOrbTournament) return;
        IsOrbTournamentTutorialReady = false;
        SetHasFirstOrbTournament();
    }

    /// All others go first.
    public void StartOrbTournamentTutorial()
    {
        if (HasFirstOrbTournament) return;
        IsOrbTournamentTutorialReady = true;
        bool isWindowComing = !IsTutorialRunning && PopUpManager.Instance.HasPopStack(true);
        if (isWindowComing) TogglePopUpRunningOnTutorial(true);
        if (isWindowComing || ScreenHold.Instance.IsAwaited) EnqueueTutorialAction(StartOrbTournamentTutorial);
        else if (IsScreenFree(StartOrbTournamentTutorial))
        {
            TakeScreen();
            Tweens.AfterReal(InfoOpens, () => StartRoutine(AskForOrbFever())).Id(this);
        }
    }

    IEnumerator<Wait> AskForOrbFever()
    {
        Ultimates.OnOrbTournamentTutorial += OnOrbFeverFlowStarted;
        OrbsRailUIView.Instance.OnOrbTournamentPopUpClosed += EndOrbTournamentTutorial;
        if (Ultimates.OrbFeverModeAvailable)
        {
            AskForTap(Ultimates.OrbFeverButton, OrbFeverHole);
            Say("ORB_TOURNAMENT", isTapOnTarget: true);
        }
        yield return Wait.Until(() => HasFirstOrbTournament || !Ultimates.OrbFeverModeAvailable);
        if (HasFirstOrbTournament) yield break;
        // The tournament is over; the next one brings the lesson back.
        HideOrbFeverLesson();
        EndOrbTournamentTutorial();
    }

    void OnOrbFeverFlowStarted()
    {
        HideOrbFeverLesson();
        SetHasFirstOrbTournament();
    }

    void HideOrbFeverLesson()
    {
        Ultimates.OnOrbTournamentTutorial -= OnOrbFeverFlowStarted;
        EndTap(Ultimates.OrbFeverButton);
        ToggleTutorialOverlayAndPause(false);
    }

    /// Also when no fever came of the tap.
    public void EndOrbTournamentTutorial()
    {
        if (!IsOrbTournamentTutorialReady || !ScreenHold.Instance.IsHeldBy(ScreenHolder.Lesson)) return;
        OrbsRailUIView.Instance.OnOrbTournamentPopUpClosed -= EndOrbTournamentTutorial;
        IsOrbTournamentTutorialReady = false;
        ToggleTutorialRunning(false);
    }
}
