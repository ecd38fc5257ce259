namespace Trovanites.Game;

/// Lessons: one at a time, each given once.
public sealed partial class TutorialManager : MonoSingleton<TutorialManager>
{
    /// Real seconds without a touch after which the player counts as gone.
    const double GoneAfter = 30;

    /// A lesson came up while nobody was there; the battle goes on until somebody is.
    bool waitsForPlayer;
    /// Nobody reads what holds the battle. It goes on meanwhile.
    bool isUnread;
    /// What the lesson points at: the battle may take it away unread.
    (Func<bool> IsThere, Action Forget)? subject;

    public static bool IsPlayerGone => Input.IdleSeconds >= GoneAfter;
    /// Nor is he there while he decides about a purchase.
    static bool IsPlayerThere => !IsPlayerGone && !UIManager.Instance.IsCovered;

    /// Also while somebody else holds the screen. Who asks for it waits.
    public bool IsTutorialRunning => ScreenHold.Instance.IsTaken;
    /// A lesson waits until the pop-ups are closed; the battle stands still.
    public bool IsPopUpRunning { get; private set; }
    public bool TutorialSkip { get; private set; }
    /// For a reader.
    public bool HoldsBattle { get; private set; }

    public void Load()
    {
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY, this);
        PopUpManager.Instance.OnAllPopUpClosed += OnAllPopUpClosedResumeTutorial;
        MilestoneManager.Instance.OnHeroClaim += StartHeroUnlockTutorial;
        if (!HasFirstRune) MilestoneManager.Instance.OnMilestoneClaim += StartRuneTutorial;
        if (!HasFirstMask) MilestoneManager.Instance.OnMilestoneClaim += StartMaskTutorial;
        if (!HasFirstMaskUpgrade) PlayerManager.Instance.OnMaskDustUpdated += StartMaskUpgradeTutorial;
        if (!HasFirstArcana) MilestoneManager.Instance.OnMilestoneClaim += StartArcanaTutorial;
        KeepFirstSoul();
        if (!HasFirstPet) MilestoneManager.Instance.OnMilestoneClaim += StartPetTutorial;
        if (!HasUnlockShop) MilestoneManager.Instance.OnMilestoneClaim += StartShopTutorial;
        if (!HasVipTutorial) UIManager.Instance.OnMenuOpen += StartVipTutorial;
        if (!HasUnlockMidas) MilestoneManager.Instance.OnMilestoneClaim += StartMidasTutorial;
        if (!HasUnlockPerk) MilestoneManager.Instance.OnMilestoneClaim += StartPerkTutorial;
        if (!HasUnlockDailyQuest) PlayerManager.Instance.OnStageUpdated += StartDailyQuestTutorial;
        if (!HasUnlockPrestige) MilestoneManager.Instance.OnMilestoneClaim += StartPrestigeTutorial;
        AwaitFirstGod();
        if (!FairyFeedback) PlayerManager.Instance.OnStageUpdated += NextFairyGiveFeedback;
        if (!HasUnlockAstralBurst) PlayerManager.Instance.OnStageUpdated += StartAstralBurstTutorial;
        if (!HasFirstSelectHero) GameManager.Instance.OnPrestigeHeroSelection += StartSelectHeroTutorial;
        GameManager.Instance.OnLeaveBoss += StartLeaveBossTutorial;
        MonstersManager.Instance.OnSpecialMonsterSpawned += StartMonsterTutorial;
        var rail = OrbsRailUIView.Instance;
        rail.OnSpecialOrbSpawned += StartOrbTutorial;
        rail.OnPetOrbSpawned += StartOrbTutorial;
        rail.OnBoostOrbSpawned += StartOrbTutorial;
        HeroesManager.Instance.OnHeroActivated += CheckHeroUltiTutorial;
        foreach (var hero in HeroesManager.Instance.Heroes) AddHeroDeathTutorial(hero);
    }

    public void ToggleTutorialRunning(bool on)
    {
        if (on) ScreenHold.Instance.Take(ScreenHolder.Lesson);
        else ScreenHold.Instance.GiveBack(ScreenHolder.Lesson);
    }

    public void EnqueueTutorialAction(Action tutorialAction) => ScreenHold.Instance.Await(tutorialAction);
    public void DequeueRunTutorialAction() => ScreenHold.Instance.BeginNext();

    /// True when a lesson may begin now; otherwise `later` runs when it may.
    bool IsScreenFree(Action later)
    {
        if (!IsPlayerThere) waitsForPlayer = true;
        else if (!IsTutorialRunning && GameManager.Instance is { IsInPrestige: false, IsGreeting: false })
        {
            // Also one that waits for another to close, or follows one that is closing: taking the screen would drop it unseen.
            if (!PopUpManager.Instance.popUpRunning) return true;
            TogglePopUpRunningOnTutorial(true);
        }
        EnqueueTutorialAction(later);
        return false;
    }

    void WelcomePlayerBack()
    {
        if (!waitsForPlayer || !IsPlayerThere) return;
        waitsForPlayer = false;
        DequeueRunTutorialAction();
    }

    /// The first battle waits for its player: each of its steps needs the one before.
    void FollowReader()
    {
        // Whoever looks up would read it beside something else.
        if (isUnread && subject is { } about && !about.IsThere()) about.Forget();
        bool isGone = HoldsBattle && HasStartedGame && IsPlayerGone;
        if (isGone == isUnread) return;
        isUnread = isGone;
        if (HoldsBattle) StopBattle(!isGone);
        Tweens.Kill(veil);
        // Only a lesson would be tapped away unread.
        veil.SetActive(HoldsTaps);
        if (isGone) return;
        Tweens.AfterReal(BoxWaits, () => veil.SetActive(false)).Id(veil);
    }

    void TakeScreen(bool keepsMenu = false)
    {
        ToggleTutorialRunning(true);
        ToggleTutorialOverlayAndPause(true);
        PopUpManager.Instance.TerminateAllPop();
        if (!keepsMenu) UIManager.Instance.HideMenu();
        // The dark still has the last lesson's opening.
        ShowHole(MASK_SIZE);
    }

    void ReleaseScreen()
    {
        // The player may have left its last words by the back key.
        afterTap = null;
        subject = null;
        clickIndicator.GameObject.SetActive(false);
        arrowIndicator.GameObject.SetActive(false);
        ToggleTutorialOverlayAndPause(false);
        ToggleTutorialRunning(false);
    }

    /// For what wants its player's eyes: the battle waits as long as he is there.
    public void Pause(bool on)
    {
        HoldsBattle = on;
        StopBattle(on && !isUnread);
    }

    static void StopBattle(bool on)
    {
        GameManager.Instance.TogglePause(on);
        GameManager.Instance.ToggleAnimationPause(on);
        OrbsRailUIView.Instance.ToggleOrbSpawn(!on);
    }

    public void ToggleTutorialOverlayAndPause(bool on, bool skipToggleBackButton = false, bool enableInput = true)
    {
        Pause(on);
        if (on)
        {
            // A finger that drags a list would draw it away from under the lesson.
            GameEngine.Current.InputSink.PointerLost();
            PopUpManager.AwaitRest();
            // The hand may still show the way back to a boss.
            clickIndicator.GameObject.SetActive(false);
        }
        if (enableInput) UIManager.Instance.EnableMenuDrag(!on);
        if (!skipToggleBackButton) UIManager.Instance.IsBackButtonEnabled = !on;
        overlay.GameObject.SetActive(on);
        if (on) return;
        HideHole();
        infoBox.GameObject.SetActive(false);
    }

    void TogglePopUpRunningOnTutorial(bool on)
    {
        IsPopUpRunning = on;
        Pause(on);
    }

    void OnAllPopUpClosedResumeTutorial(bool _)
    {
        if (!IsPopUpRunning) return;
        IsPopUpRunning = false;
        if (!HoldsTaps) Pause(false);
        DequeueRunTutorialAction();
    }

    /// A milestone or a portal holds the screen. Its end brings the next wave, unless a reader holds the battle: then his end does.
    public void MilestoneClaiming(bool on, bool toggleSwipe = true, ScreenHolder holder = ScreenHolder.Reward)
    {
        if (toggleSwipe) UIManager.Instance.EnableMenuDrag(!on);
        if (!on) Pause(HoldsBattle);
        if (on) ScreenHold.Instance.Take(holder);
        else ScreenHold.Instance.GiveBack(holder);
    }
}
