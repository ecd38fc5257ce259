/*
 * StartOrbFever takes the screen hold and starts OrbFeverCoroutine, which waits until the
 * tournament is no longer joining, slides the menu out, waits for the rail's own coroutine and
 * then brings the menu back. The hold must be given back on every way out: the two early exits do
 * it through GiveUpOrbFever, the normal end does it directly.
 */
namespace Trovanites.Game;

/// Clears the menu out of the way, lets the rail run its orb fever, and restores the screen.
partial class UIManager
{
    const float MenuAway = -1550, ButtonsAway = -150, MenuAwayTime = 0.4f, ButtonsAwayTime = 0.2f, Rest = 0.8f;

    RectTransform menuContainerRectTransform = null!, menuButtonsContainerRectTransform = null!;

    /// Where the score flies to.
    public Vector3 OrbFeverButtonPos { get; set; }

    public void StartOrbFever()
    {
        var lessons = TutorialManager.Instance;
        // Somebody has the screen, or a prestige is about to take it. One fever at a time.
        if (ScreenHold.Instance.IsTaken && !lessons.HoldsOrbFever || GameManager.Instance.IsInPrestige)
        {
            // With the rail not expanded, this method hands itself to Await, so a later call
            // passes the same checks anew; with it expanded, the request is dropped.
            if (!OrbsRailUIView.Instance.IsExpanded) ScreenHold.Instance.Await(StartOrbFever);
            return;
        }
        // Taken before the coroutine starts, so the screen is already held while the tournament is
        // still joining.
        ScreenHold.Instance.Take(ScreenHolder.Fever);
        StartRoutine(OrbFeverCoroutine());
    }

    static void GiveUpOrbFever()
    {
        TutorialManager.Instance.EndOrbTournamentTutorial();
        ScreenHold.Instance.GiveBack(ScreenHolder.Fever);
    }

    IEnumerator<Wait> OrbFeverCoroutine()
    {
        ShowLoadingOverlay();
        if (HUDUIManager.Instance.GetEventButton(EventCode.OrbTournament) is { } button) OrbFeverButtonPos = button.Position;
        // May be null: the patterns below then don't match, and the fever runs without a
        // tournament if OrbFeverData is there.
        var tournament = EventsManager.Instance.GetEvent(EventCode.OrbTournament);
        // Nothing to play for.
        if (OrbsRailUIView.Instance.OrbFeverData == null || tournament is { State: EventState.Ended })
        {
            HideLoadingOverlay();
            GiveUpOrbFever();
            yield break;
        }
        while (tournament is { CurrentSyncState: EventsManager.Event.SyncState.Joining }) yield return Wait.Frame;
        HideLoadingOverlay();
        // Still Open or Closed once joining is over counts as missed and brings the pop-up; a name
        // state other than None ends the fever silently.
        bool isMissed = tournament is { State: EventState.Open or EventState.Closed };
        if (tournament != null && (isMissed || PlayerManager.Instance.CurrentOffensiveNameState != OffensiveNameState.None))
        {
            GiveUpOrbFever();
            if (isMissed) PopUpManager.Show(PopupWindowType.INTERNET_REQUIRED);
            yield break;
        }

        TutorialManager.Instance.OrbFeverBegins();
        var rail = OrbsRailUIView.Instance;
        if (!IsMenuOpen) ShowMenu();
        rail.ToggleOrbFeverOverlay(true);
        rail.InitOrbFever();
        rail.Expand();
        GameManager.Instance.RestoreSound();
        EnableMenuDrag(false);
        IsBackButtonEnabled = false;
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ORB_FEVER_START);
        yield return Wait.For(Tweens.Sequence().Append(menuContainerRectTransform.AnchorYTo(MenuAway, MenuAwayTime))
            .Append(menuButtonsContainerRectTransform.AnchorYTo(ButtonsAway, ButtonsAwayTime)));
        yield return Wait.For(StartRoutine(rail.RunOrbFever()));

        // Not awaited: buttons and menu return in 0.2 + 0.4 = 0.6 seconds, which the pause of 0.8
        // outlasts at normal game speed before dragging is allowed again.
        Tweens.Sequence().Append(menuButtonsContainerRectTransform.AnchorYTo(0, ButtonsAwayTime)).Append(menuContainerRectTransform.AnchorYTo(0, MenuAwayTime));
        rail.Shrink();
        IsBackButtonEnabled = true;
        HideMenu();
        OnOrbFeverEndedHideMenu.Raise();
        ScreenHold.Instance.GiveBack(ScreenHolder.Fever);
        yield return Wait.RealSeconds(Rest);
        rail.HeroUltimateUI.ToggleOrbFeverButton(false);
        rail.ToggleOrbFeverOverlay(false);
        EnableMenuDrag(true);
    }
}
