namespace Trovanites.Game;

/// The main screen outside the battle: menu, status cards, overlays, back key.
public sealed partial class UIManager : MonoSingleton<UIManager>
{
    const float BottomHidden = -1000, RailAloneY = -80, BlackTime = 0.2f, UnseenWaiting = 0.3f, WaitingFades = 0.2f;

    public Canvas canvas = null!;
    public RectTransform topLayerUIParent = null!;
    /// In the sky above the fighters, which the open menu leaves free, in front of the buttons at the sides.
    public RectTransform fairyContainer = null!;
    RectTransform safeAreaRectTransform = null!, bottomContainer = null!, bottomPrestige = null!;
    internal HeroSelectionUI heroSelectionUI = null!;
    GameObject loadingOverlay = null!;
    internal CanvasGroup waitingLook = null!;
    int awaitedAnswers;
    Image startGameBlackOverlay = null!;
    InputDetector inputDetector = null!;

    /// A video, a purchase or a question to the server runs.
    public bool IsCovered => loadingOverlay.ActiveSelf;
    /// Off while a lesson runs, too.
    public bool IsBackButtonEnabled { get => field && !IsCovered; set; }
    /// The window of the birthday's quests is open.
    public bool EventQuestPopUpIsShowing { get; set; }
    /// The window of a hero leads on to all heroes, or only to those of the team.
    public bool ShowAllHeroInfo { get; set; }
    public Vector2 SafeAreaSize => safeAreaRectTransform.Size;

    public event Action? OnPrestigeReset, OnPrestigeComplete, OnOrbFeverEndedHideMenu;

    protected override void OnStart() => MeasureMenu();

    public void Load()
    {
        IsBackButtonEnabled = true;
        Input.OnBack += OnBack;
        Input.OnClose += OnClose;
        MeasureMenu();
        LoadMenu();
        LoadNotices();
        HeroesManager.Instance.heroUIViews = heroUIViews;
        MonstersManager.Instance.SetViews(enemyUIViews, bossUIView);
        OrbsRailUIView.Instance.Load();
        OrbsRailUIView.Instance.HeroUltimateUI.Load();
        HUDUIManager.Instance.Load();
        foreach (var menu in menuUIList) menu.Load();
        loadingOverlay.SetActive(false);
        PlayerManager.Instance.OnStageUpdated += CheckMenuButtonsLock;
        CheckMenuButtonsLock();
    }

    public void InitAfterDataLoaded()
    {
        foreach (var menu in menuUIList) menu.InitAfterDataLoaded();
        HUDUIManager.Instance.InitAfterDataLoaded();
        OrbsRailUIView.Instance.CheckTeamBurstAvailable(false);
    }

    /// The black of the loading screen gives way.
    public void StartGame()
    {
        startGameBlackOverlay.Color = Palette.Ink;
        startGameBlackOverlay.GameObject.SetActive(true);
        startGameBlackOverlay.FadeTo(0, BlackTime).OnComplete(() => startGameBlackOverlay.GameObject.SetActive(false));
        ShowDefaultMenuList();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Input.OnBack -= OnBack;
        Input.OnClose -= OnClose;
    }

    void OnBack()
    {
        // A question hears the key itself, also one of the store.
        if (!IsBackButtonEnabled || Scenes.Find<NativeDialog>() != null || TolvoAgent.Instance.IsCovering) return;
        var popUps = PopUpManager.Instance;
        if (popUps.HasAnyPopAppear())
        {
            var first = popUps.GetFirstPopUp()!;
            if (!first.isCancellable && first.CloseOverlay == null) return;
            if (!first.IsAnimating) AudioManager.Instance.PlayAudio(AudioItem.UI_UNSELECT);
            popUps.CloseFirstPopUp();
        }
        else if (HUDUIManager.Instance.IsMenuOpen) HUDUIManager.Instance.CloseDialogues();
        else if (IsMenuOpen) HideMenu();
        // The next greeting would wait behind the question.
        else if (!GameManager.Instance.IsGreeting) AskToQuit();
    }

    static string QuitQuestion => Preferences.IsFailing ? "UI_QUIT_UNSAVED" : GameManager.FindsIdleGold ? "UI_QUIT_MSG" : "UI_QUIT_EARLY";

    static void AskToQuit() => PluginAgent.Instance.callDialogBox(
        "", Language.Get(QuitQuestion, "game"), Language.Get("UI_OK", "game"), Language.Get("UI_CANCEL", "game"), OnQuitReturned, true, Preferences.IsFailing ? null : "scenes/sleeping-dog");

    /// Only somebody who would lose something is asked, and only once.
    static void OnClose()
    {
        if (Preferences.IsFailing && !PluginAgent.Instance.HasDialog) AskToQuit();
        else Quit();
    }

    /// The room hears of the last points.
    static void Quit()
    {
        EventTournamentManager.Instance.UpdateServerScore(true);
        Application.Quit();
    }

    static void OnQuitReturned(bool yes)
    {
        if (!yes) return;
        GameManager.Instance.SaveGame(true);
        Quit();
    }

    /// A switch, not a count: one hide ends any number of shows. Only what `Cover` waits for keeps it there.
    public void ShowLoadingOverlay()
    {
        if (loadingOverlay.ActiveSelf) return;
        loadingOverlay.SetActive(true);
        WaitUnseen();
    }

    /// Most answers come within a picture or two, in which it would only flicker.
    internal void WaitUnseen()
    {
        HideWaiting();
        waitingLook.FadeTo(1, WaitingFades).Delay(UnseenWaiting).Unscaled().Id(waitingLook);
    }

    /// While the player is asked something, nobody waits.
    internal void HideWaiting()
    {
        Tweens.Kill(waitingLook);
        waitingLook.Alpha = 0;
    }

    public void HideLoadingOverlay() => loadingOverlay.SetActive(awaitedAnswers > 0);

    /// Blocks the game until the answer comes. Only the first one counts.
    public static Action<T> Cover<T>(Action<T> whenAnswered)
    {
        bool isAnswered = false;
        var covered = Living;
        covered?.awaitedAnswers += 1;
        covered?.ShowLoadingOverlay();
        return answer =>
        {
            if (isAnswered) return;
            isAnswered = true;
            covered?.awaitedAnswers -= 1;
            if (covered.Exists()) covered.HideLoadingOverlay();
            whenAnswered(answer);
        };
    }

    /// Everything leaves the screen in `speed` seconds.
    public void Hide(float speed)
    {
        HUDUIManager.Instance.CloseDialogues();
        HUDUIManager.Instance.StopBossMessage();
        HUDUIManager.Instance.Hide(speed);
        SlideBottom(false, speed);
        EnableMenuDrag(false);
    }

    /// Rail and menu alone.
    public void SlideBottom(bool isShown, float speed)
    {
        SlideBottom(isShown ? 0 : BottomHidden, speed, true);
        GameViewManager.Instance.SpreadGround(!isShown, speed);
    }

    /// Lower, where the menu will be.
    public void ShowRailAlone(float speed) => SlideBottom(RailAloneY, speed, false);

    void SlideBottom(float y, float speed, bool hasMenu)
    {
        menuRectTransform.GameObject.SetActive(hasMenu);
        bottomContainer.AnchorYTo(y, speed).Unscaled();
    }

    public void Show(float speed)
    {
        HUDUIManager.Instance.Show(speed);
        SlideBottom(true, speed);
        EnableMenuDrag(true);
    }

    public void ShowBottomPrestigePanel()
    {
        bottomPrestige.GameObject.SetActive(true);
        bottomPrestige.SetAnchoredPositionY(BottomHidden);
        bottomPrestige.AnchorYTo(0, 0.5f).Unscaled();
    }

    public void HideBottomPrestigePanel() => bottomPrestige.AnchorYTo(BottomHidden, 0.7f).Unscaled().OnComplete(() => bottomPrestige.GameObject.SetActive(false));
    public void StartHeroSelection() => heroSelectionUI.BeginHeroSelection();
    public void PrestigeReset() => OnPrestigeReset.Raise();
    public void PrestigeComplete() => OnPrestigeComplete.Raise();
    public void UnlockHeroUltimate(Hero hero) => OrbsRailUIView.Instance.HeroUltimateUI.UnlockHeroUltimate(hero);
}
