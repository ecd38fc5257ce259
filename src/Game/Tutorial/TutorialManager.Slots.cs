namespace Trovanites.Game;

/// The merchant's machine, and the jester who brings its tokens.
partial class TutorialManager
{
    const float JesterArrow = 330;
    static readonly Vector2 JesterInfo = new(500, 100);

    /// In the midst of the prestige.
    public void StartSlotMachineTutorial() => StartRoutine(TellOfMachine());

    IEnumerator<Wait> TellOfMachine()
    {
        // A gift may lie over it.
        yield return Wait.Until(static () => PopUpManager.Instance.GetFirstPopUp() is SlotMachinePopUp || !PopUpManager.Instance.HasPopStack(true));
        // Nobody came to read it.
        if (PopUpManager.Instance.GetFirstPopUp() is not SlotMachinePopUp) yield break;
        ToggleTutorialRunning(true);
        ShowHole(MASK_SIZE);
        Say("SLOT");
        OnTap(ResumeSpinningSlotMachine);
    }

    /// Read, or left unread.
    public void ResumeSpinningSlotMachine()
    {
        if (!HoldsTaps) return;
        afterTap = null;
        HideInfo();
        HideHole();
        ToggleTutorialRunning(false);
    }

    /// When the machine has closed for the first time.
    public void EndSlotMachineTutorial()
    {
        flags.slotMachine = true;
        GameManager.Instance.SaveGame(true);
    }

    /// Once the jester's box tells of his stage.
    public void StartJesterStageTutorial()
    {
        if (HasUnlockJesterStage || !HasUnlockSlotMachine || !IsScreenFree(StartJesterStageTutorial)) return;
        ToggleTutorialRunning(true);
        ToggleTutorialOverlayAndPause(true);
        var box = HUDUIManager.Instance.JesterInfoBox;
        HUDUIManager.Instance.KeepPhantomBanditInfo();
        SetOverlayMask(box, JesterInfo, new(20, 0));
        ArrowBeside(MiddleOf(box), -JesterArrow);
        Say("JESTER_STAGE");
        OnTap(EndJesterStageTutorial);
    }

    void EndJesterStageTutorial()
    {
        HideInfo();
        HideArrow();
        flags.jesterStage = true;
        HUDUIManager.Instance.TogglePhantomBanditInfo();
        ReleaseScreen();
        GameManager.Instance.SaveGame(true);
    }
}
