/*
 * Runs the sliding menu panel: its tabs, its screens and the cards that stand for the battle while
 * the panel is up. A tap or a call reaches ShowUpgradeMenuByIndex, which opens the panel with
 * ShowMenu, switches to one screen and marks its tab; HideMenu slides the panel down and clears
 * the mark but leaves the screen on. Slide moves the panel, and OnUpdate reads its place to fade
 * shade and fighters. MeasureMenu and LoadMenu have to run before the first opening.
 */
namespace Trovanites.Game;

partial class UIManager
{
    /// <summary>
    /// The values serve as indices into menuUIList and menuButtons, so the order must match both.
    /// </summary>
    public enum MenuType { Perk, Hero, God, Artifact, Pet, Shop }

    const float ClosedY = 94, OpenAboveMiddle = 290, TabHeight = 80, SlowestSlide = 3000, CardDelay = 0.05f, CardsAway = 0.5f, CoversFrom = 450;
    const int None = -1;

    RectTransform menuRectTransform = null!;
    MenuUI[] menuUIList = [];
    MenuButton[] menuButtons = [];
    HeroUIView[] heroUIViews = [];
    EnemyUIView[] enemyUIViews = [];
    EnemyUIView bossUIView = null!;
    GameObject statusCards = null!;
    Image cardsShade = null!;
    LockedTabNote lockedTabNote = null!;
    /// The tab whose button stands out, and the one whose screen is up, also behind the closed panel.
    int lastOpenedMenuIndex = None, currentOpenedMenuIndex = None;

    public bool IsMenuOpen { get; private set; }
    /// 0 while the battle lies open, 1 while only its cards are seen.
    public float Covered { get; private set; }
    public bool IsOpenAt(MenuType type) => IsMenuOpen && currentOpenedMenuIndex == (int)type;
    public IReadOnlyList<HeroUIView> HeroUIViews => heroUIViews;
    internal IEnumerable<EnemyUIView> EnemyUIViews => [.. enemyUIViews, bossUIView];
    public IReadOnlyList<MenuButton> MenuButtons => menuButtons;
    public float MenuOpenedAnchorPositionY { get; private set; }
    public static float MenuClosedAnchorPositionY => ClosedY;
    internal int CurrentOpenedMenuIndex => currentOpenedMenuIndex;
    /// Drags that begin on a button of a tab move the panel.
    internal IDragHandler MenuDrag => inputDetector;

    /// The player only watches the battle: what is new may show itself.
    public static bool IsScreenQuiet => !Instance.IsMenuOpen && !PopUpManager.Instance.HasPopStack(true) && !ScreenHold.Instance.IsTaken
        && !MilestoneManager.Instance.IsBusy && !GameManager.Instance.IsInPrestige && !OrbsRailUIView.Instance.IsTeamBurstDue;

    public event Action? OnMenuOpen, OnMenuClose;

    void MeasureMenu()
    {
        // With a safe area 1920 high the edge opens at 960 + 290 = 1250, and the panel gets a
        // height of 1170, without the tab row's 80.
        MenuOpenedAnchorPositionY = SafeAreaSize.Y / 2 + OpenAboveMiddle;
        menuRectTransform.SetHeight(MenuOpenedAnchorPositionY - TabHeight);
    }

    void LoadMenu()
    {
        foreach (var button in menuButtons)
        {
            button.OnClickImageButton += MenuButton_OnImageButtonClicked;
            button.OnDisableClick += MenuButton_OnDisable;
            // One changed mark restarts them all, which brings them back into step.
            button.OnNotificationUpdated += ReplayAllNotifications;
            button.IsEnabled = true;
        }
        HideCards();
    }

    /// Souls that have no other counter fly here.
    public Text ArtifactMenuSoulText => GetMenuUI<ArtifactsMenuUI>().soulsIconText;
    /// <summary>
    /// Throws if the list holds no screen of that type; GetMenuUIByIndex gives null for a bad index
    /// such as -1.
    /// </summary>
    public T GetMenuUI<T>() where T : MenuUI => menuUIList.OfType<T>().First();
    public MenuUI? GetMenuUIByIndex(int index) => menuUIList.ElementAtOrDefault(index);
    public void EnableMenuDrag(bool on) => inputDetector.EnableInput(on);

    void MenuButton_OnImageButtonClicked(ImageButton imageButton) => ShowUpgradeMenuByIndex(Array.IndexOf(menuButtons, imageButton), true, SlowestSlide);
    void MenuButton_OnDisable(AlertImageButton button) => lockedTabNote.Show((MenuButton)button);

    /// `isTap`: a second tap on the open tab closes the panel.
    public void ShowUpgradeMenuByIndex(int index, bool isTap = false, float speed = SlowestSlide)
    {
        if (menuButtons[index].IsLock) return;
        // A call from code slides the panel up in any case. A tap does so only when it is closed,
        // since a tap on the open tab is about to close it.
        if (!IsMenuOpen || !isTap) ShowMenu(speed);
        if (index == lastOpenedMenuIndex && isTap)
        {
            HideMenu();
            return;
        }
        currentOpenedMenuIndex = index;
        // Needs the old and the new index at once, so it comes between the two assignments.
        SetMenuButtonSprite();
        lastOpenedMenuIndex = index;
        HideAllMenuList(index);
        menuUIList[index].SetActive(true);
        // Raised on a change of tab too, not only when the panel comes up.
        OnMenuOpen.Raise();
    }

    public void ShowMenu(float speed = SlowestSlide)
    {
        IsMenuOpen = true;
        HUDUIManager.Instance.HideSideHUD();
        Slide(MenuOpenedAnchorPositionY, speed);
        SetActiveUIViews(true);
        AudioManager.Instance.PlayAudio(AudioItem.UI_SLIDE);
        GameManager.Instance.RestoreSound();
    }

    /// <summary>
    /// Without parameters, so that it fits the close button's click event.
    /// </summary>
    public void HideMenu() => HideMenu(SlowestSlide);

    public void HideMenu(float speed)
    {
        // Cleared first, so that IsOpenAt is already false when the tab's button is set anew.
        // currentOpenedMenuIndex stays, so ShowMenu brings the same screen back.
        IsMenuOpen = false;
        HUDUIManager.Instance.ShowSideHUD();
        if (menuButtons.HasIndex(lastOpenedMenuIndex)) menuButtons[lastOpenedMenuIndex].SetMenuButton();
        lastOpenedMenuIndex = None;
        SetActiveUIViews(false);
        Slide(ClosedY, speed);
        AudioManager.Instance.PlayAudio(AudioItem.UI_SLIDE);
        GameManager.Instance.RestoreSound();
        OnMenuClose.Raise();
    }

    void Slide(float y, float speed)
    {
        Tweens.Kill(menuRectTransform);
        // The speed has a floor: a caller who asks for 1000 gets 3000.
        menuRectTransform.AnchorYTo(y, MathF.Max(speed, SlowestSlide)).AtSpeed().Ease(Ease.InOutSine).Unscaled();
    }

    /// The panel never opens empty.
    public void ShowDefaultMenuList()
    {
        if (currentOpenedMenuIndex >= 0) return;
        // None is -1 and matches no index, so this switches every screen off.
        HideAllMenuList(None);
        currentOpenedMenuIndex = (int)MenuType.Hero;
        menuUIList[currentOpenedMenuIndex].SetActive(true);
    }

    void HideAllMenuList(int excludedIndex)
    {
        for (int i = 0; i < menuUIList.Length; i++) if (i != excludedIndex) menuUIList[i].SetActive(false);
    }

    void SetMenuButtonSprite()
    {
        if (lastOpenedMenuIndex == currentOpenedMenuIndex) return;
        // None has no button, so the first opening only sets the new one.
        if (menuButtons.HasIndex(lastOpenedMenuIndex)) menuButtons[lastOpenedMenuIndex].SetMenuButton();
        menuButtons[currentOpenedMenuIndex].SetMenuButton();
    }

    /// Goes by where the panel stands, so also while a hand drags it.
    protected override void OnUpdate()
    {
        // 1 with the panel fully up, 0.5 at 225 below that, 0 from 450 below on.
        Covered = Math.Clamp(1 - (MenuOpenedAnchorPositionY - menuRectTransform.AnchoredPosition.Y) / CoversFrom, 0, 1);
        cardsShade.SetAlpha(Covered);
        GameViewManager.Living?.ShowFighters(1 - Covered);
    }

    /// The cards stand for the battle, one after another.
    void SetActiveUIViews(bool isActive)
    {
        // Drops calls still waiting from the last change; otherwise a quick reopening could have
        // its cards switched off by the earlier closing.
        Tweens.Kill(statusCards);
        var sequence = Tweens.Sequence().Unscaled().Id(statusCards);
        if (isActive && !statusCards.ActiveSelf)
        {
            statusCards.SetActive(true);
            // Resets the views before their timed calls, so that each comes in at its own moment.
            HideCards();
        }
        foreach (var (i, view) in heroUIViews.Index()) sequence.CallAt(i * CardDelay, () => view.SetActive(isActive, true));
        foreach (var (i, view) in enemyUIViews.Index()) sequence.CallAt(i * CardDelay, () => view.SetActive(isActive, true));
        sequence.CallAt(2 * CardDelay, () => bossUIView.SetActive(isActive, true));
        // The parent goes off only after 0.5 seconds; the last monster card has its call at 0.15
        // and needs the parent until it is gone.
        if (!isActive) sequence.CallAt(CardsAway, () => statusCards.SetActive(false));
    }

    void HideCards()
    {
        foreach (var view in heroUIViews) view.SetActive(false);
        foreach (var view in enemyUIViews) view.SetActive(false);
        bossUIView.SetActive(false);
    }

    void CheckMenuButtonsLock()
    {
        var player = PlayerManager.Instance;
        bool stillLocked = false;
        foreach (var button in menuButtons)
        {
            // A prestige above 0 opens the tabs whatever the stage.
            bool isLocked = !DebugTools.UnlockAllMinStages && player.Prestige <= 0 && player.Stage < MenuButton.OpensAt(button.menuType);
            button.ToggleLock(isLocked);
            stillLocked |= isLocked;
        }
        // With nothing left to lock, later stages need no check.
        if (!stillLocked) player.OnStageUpdated -= CheckMenuButtonsLock;
    }

    /// All marks bob in step, also the green ones that tabs hang onto their buttons.
    public void ReplayAllNotifications()
    {
        var menuNotifications = new List<FloatEffect>();
        foreach (var button in menuButtons) button.GameObject.GetInChildren(menuNotifications);
        foreach (var mark in menuNotifications) mark.Replay();
    }
}
