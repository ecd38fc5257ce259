namespace Trovanites.Game;

/// From the chosen team through the merchant's visit into the new run.
partial class GameManager
{
    const float CameraBack = 0.7f, MerchantComes = 2, DialogY = -750, FirstWaveAfter = 3;
    /// Seconds without a touch after which nobody will come to spin.
    const double MachineWaits = 300;

    /// The battle of the new run has begun.
    public event Action? OnPrestigeComplete;

    public void ReturnFromHeroSelection()
    {
        SaveGame(true);
        AnalyticsManager.Instance.TrackAdShown("SlotMachine");
        StartRoutine(PrestigeReturnCoroutine(true));
    }

    IEnumerator<Wait> PrestigeReturnCoroutine(bool moveCamera)
    {
        var (player, view) = (PlayerManager.Instance, GameViewManager.Instance);
        if (moveCamera)
        {
            UIManager.Instance.PrestigeComplete();
            UIManager.Instance.HideBottomPrestigePanel();
            yield return Wait.For(Camera.Battle.Transform.LocalMoveYTo(0, CameraBack));
        }
        yield return Wait.For(StartRoutine(StartGameDeeplinkPopUpCheck()));
        yield return Wait.For(StartRoutine(StartSlotMachineMerchant()));

        player.ClearPrestigeSlotDatas();
        AudioManager.Instance.PlayAudio(AudioItem.SFX_PRESTIGE_END);
        yield return Wait.Seconds(1.1f);
        Tweens.After(1.5f, static () => { foreach (var hero in HeroesManager.Instance.Heroes) hero.PlayPrestigeFloatAnimation(false); });
        view.PrestigeExplodeGlow();
        yield return Wait.Seconds(3);
        yield return Wait.For(view.ShowWhiteOverlay(0.5f));

        UIManager.Instance.Show(HideTime);
        HUDUIManager.Instance.ToggleShowInventoryArcana(false);
        view.ChangePerksPetsLayering(false, BehindScene);
        view.SetBackgroundSprite(false);
        IsReturnFromPrestige = true;
        StartGame(FirstWaveAfter);
        view.HideWhiteOverlay(1);
        yield return Wait.Seconds(1.5f);
        EndPrestigeAudio();
        foreach (var hero in HeroesManager.Instance.Heroes) hero.TogglePauseAnimation(false);
        yield return Wait.Seconds(0.2f);
        // Greetings let it go on when they are over.
        if (!TutorialManager.Instance.HoldsBattle) TogglePause(false, isPrestige: true);
        yield return Wait.Seconds(0.5f);

        HUDUIManager.Instance.TogglePhantomBanditInfo();
        SaveGame(true);
        yield return Wait.Seconds(0.5f);
        CurrentGameScene = GameScene.Battle;
        IsReturnFromPrestige = false;
        // An absence during the prestige brings the new run nothing.
        player.IsOfflineGoldChecked = true;
        // A window may have opened by now.
        RestoreSound();
        GoOn();
        yield return Wait.Until(static () => !ScreenHold.Instance.IsTaken);
        ShowFirstTournament();
        OnPrestigeComplete.Raise();
    }

    /// It opens with the first prestige.
    static void ShowFirstTournament()
    {
        var events = EventsManager.Instance;
        if (PlayerManager.Instance.Prestige == 1 && !TutorialManager.Instance.HasFirstOrbTournament && events.CheckIsEventOpen(EventCode.OrbTournament)
            && events.GetEvent(EventCode.OrbTournament) is { State: not (EventState.Ended or EventState.Claimed) }) HUDUIManager.Instance.UpdateEventButton(EventCode.OrbTournament, true);
    }

    /// Who was interrupted at the machine gets there at once.
    IEnumerator<Wait> StartSlotMachineMerchant()
    {
        var (player, lessons, view) = (PlayerManager.Instance, TutorialManager.Instance, GameViewManager.Instance);
        bool isKnown = lessons.HasUnlockSlotMachine;
        view.ShowMerchantNPC();
        if (player.PrestigeSlotIndex == 0)
        {
            yield return Wait.Seconds(MerchantComes);
            yield return Say(isKnown ? Language.Get("DIALOG_MERCHANT_START", "dialog") : Lesson("MERCHANT"));
            view.ShowSlotMachineAnimation();
            yield return Wait.Seconds(1);
        }
        PopUpManager.Instance.OpenPop(PopupWindowType.SLOT_MACHINE);
        // More spins may be on their way from the store, or from a video.
        yield return Wait.Until(static () => !PopUpManager.Instance.HasPopStack(true) || Input.IdleSeconds >= MachineWaits && !UIManager.Instance.IsCovered);
        bool isLeft = PopUpManager.Instance.HasPopStack(true), isMissed = isLeft && player.PrestigeSlotIndex == 0;
        if (isLeft)
        {
            lessons.ResumeSpinningSlotMachine();
            PopUpManager.Instance.TerminateAllPop();
            player.WinUnseenResults();
        }
        yield return Wait.Seconds(1);
        if (isKnown) yield return Say(Language.Get(player.PrestigeSlotIndex != 0 || player.PrestigeSlotDatas.Count > 0 ? "DIALOG_MERCHANT_END" : "DIALOG_MERCHANT_END_NOADS", "dialog"));
        // Whoever has left before his first spin is taught at his next visit.
        else if (!isMissed)
        {
            lessons.EndSlotMachineTutorial();
            yield return Say(Lesson("MERCHANT2"));
            yield return Say(Lesson("MERCHANT3"));
        }
        DialogManager.Instance.ResetCharacter();
        view.HideMerchantNPC();
    }

    static string Lesson(string key) => UIManager.GetParsedTutorialString("TUTORIAL_INFO_" + key, "tutorial", useBlue: true);

    static Wait Say(string line)
    {
        bool isOpen = true;
        DialogManager.Instance.SetDialogBox(DialogY, line, () => isOpen = false);
        return Wait.Until(() => !isOpen);
    }
}
