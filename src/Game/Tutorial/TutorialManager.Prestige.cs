/*
 * Holds two lessons that share no steps. The first leads to the perk tab, has the player open the
 * prestige window, explains the souls there in two texts and then leaves him the window, whose
 * closing completes it. The window arrives with the event and is kept in prestigePopUp, which the
 * later steps read. The second waits until no pop-up is in the way and shows one text about
 * choosing heroes.
 */
using MenuType = Trovanites.Game.UIManager.MenuType;

namespace Trovanites.Game;

/// The end of a run, which the player may choose at once or later, and his first choice of a team.
partial class TutorialManager
{
    const float PrestigeInfoY = -700, SoulsBeside = 215;
    static readonly Vector2 PrestigeScene = new(1000, 400);

    PrestigePopUp prestigePopUp = null!;

    void StartPrestigeTutorial(RewardType reward)
    {
        if (reward == RewardType.Prestige) StartPrestigeTutorial();
    }

    void StartPrestigeTutorial()
    {
        if (HasUnlockPrestige) return;
        // Whoever has a prestige behind him gets the completion without the lesson, even while the
        // screen is busy.
        bool isKnown = PlayerManager.Instance.Prestige > 0;
        if (!isKnown && !IsScreenFree(StartPrestigeTutorial)) return;
        MilestoneManager.Instance.OnMilestoneClaim -= StartPrestigeTutorial;
        if (isKnown) EndPrestigeLesson();
        else LeadToTab(MenuType.Perk, "TRANSCEND1", PrestigeOnMenuOpen);
    }

    void PrestigeOnMenuOpen()
    {
        PerkMenu.TutorialForceScrollContent();
        AskForTap(PerkMenu.PrestigeButton, PrestigeScene);
        // Same size as the hole that AskForTap has just made, but placed on the button's parent,
        // so the surroundings are lit too.
        SetOverlayMask(PerkMenu.PrestigeButton.Transform.Parent!, PrestigeScene);
        PerkMenu.OnTutorialPrestige += PrestigePopUpOpen;
    }

    void PrestigePopUpOpen(PrestigePopUp popUp)
    {
        PerkMenu.OnTutorialPrestige -= PrestigePopUpOpen;
        EndTap(PerkMenu.PrestigeButton);
        // Must be stored before the delayed step runs, since that one places its arrow by the
        // window's text.
        prestigePopUp = popUp;
        Tweens.AfterReal(0.05f, PrestigeShowSouls).Id(this);
    }

    void PrestigeShowSouls()
    {
        ShowHole(MASK_SIZE);
        ArrowBeside(MiddleOf(prestigePopUp.ArcanaTextTransform), SoulsBeside);
        Say("TRANSCEND2", y: PrestigeInfoY);
        OnTap(() =>
        {
            HideArrow();
            Say("TRANSCEND3", y: PrestigeInfoY);
            OnTap(PrestigeButtonTutorial);
        });
    }

    /// The window is his now. When it closes the lesson is over, also by the prestige itself, which then takes the screen.
    void PrestigeButtonTutorial()
    {
        HideInfo();
        HideHole();
        PointAt(prestigePopUp.GetPrestigeButton().Transform);
        prestigePopUp.GetInfoButton().OnClick += () => clickIndicator.GameObject.SetActive(false);
        prestigePopUp.onCloseCallback += () =>
        {
            AnalyticsManager.Instance.TrackTutorialCompleted("16Transcendence");
            EndPrestigeLesson();
            ReleaseScreen();
        };
    }

    void EndPrestigeLesson()
    {
        flags.prestige = true;
        MilestoneManager.Instance.TutorialIncreaseMilestoneClaim(true);
        GameManager.Instance.SaveGame(true);
    }

    void StartSelectHeroTutorial()
    {
        // Unsubscribed before the flag is looked at, so the event is spent whether or not the
        // lesson is still due.
        GameManager.Instance.OnPrestigeHeroSelection -= StartSelectHeroTutorial;
        if (!HasFirstSelectHero) StartRoutine(TellOfSelection());
    }

    IEnumerator<Wait> TellOfSelection()
    {
        // A gift may lie over the heroes.
        yield return Wait.Until(static () => !PopUpManager.Instance.HasPopStack(true));
        // Set after the wait, so the lesson doesn't count as running while a pop-up is still being
        // read.
        ToggleTutorialRunning(true);
        ShowHole(Vector2.Zero);
        Say("SELECTHERO");
        OnTap(EndSelectHeroTutorial);
    }

    /// <summary>
    /// Undoes just what TellOfSelection set up. It did not call TakeScreen, so ReleaseScreen isn't
    /// used here.
    /// </summary>
    void EndSelectHeroTutorial()
    {
        HideHole();
        HideInfo();
        ToggleTutorialRunning(false);
        flags.selectHero = true;
    }
}
