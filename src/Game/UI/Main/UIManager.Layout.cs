/*
 * Builds the main interface in code and fills fields that the rest of UIManager works with. Build
 * sets up the Main canvas and calls the Add methods in an order that lets each find its parent:
 * the bottom container comes before the notices, the orb rail and the menu that hang in it. Battle
 * cards and the prestige container start inactive. AddLayers makes a second canvas with a higher
 * order for what lies on top, such as the loading overlay.
 */
namespace Trovanites.Game;

partial class UIManager
{
    const float CardStep = 132, CardsY = 312, FirstCardX = -465, LastCardX = 465, PanelBehind = 60;
    const int TopOrder = 200, MonsterCards = 4;

    public static UIManager Build()
    {
        var canvas = Canvas.Create("Main", 0);
        var manager = canvas.GameObject.Add<UIManager>();
        manager.canvas = canvas;
        canvas.GameObject.Add<CustomCanvasScaler>();
        manager.safeAreaRectTransform = canvas.Transform.Group("Safe area").Fill();
        manager.safeAreaRectTransform.GameObject.Add<SafeAreaContainer>();
        manager.AddCards(canvas.Transform);
        manager.bottomContainer = canvas.Transform.Group("Bottom").Fill();
        manager.AddNotices(manager.bottomContainer);
        OrbsRailUIView.Build(manager.bottomContainer);
        manager.AddMenu(manager.bottomContainer);
        manager.fairyContainer = HUDUIManager.Build(canvas.Transform).fairies;
        manager.AddPrestige(canvas.Transform);
        manager.AddOverlays(canvas.Transform);
        manager.AddCounters();
        manager.AddLayers();
        return manager;
    }

    void AddCards(Transform parent)
    {
        cardsShade = parent.Picture("kit/shade", 0, 0, 1080, 1580);
        (cardsShade.KeepsAspect, cardsShade.Rectangle.AnchoredPosition) = (false, new(0, -170));
        // Clear at first; OnUpdate sets the alpha from how far the menu covers the battle.
        cardsShade.SetAlpha(0);
        var cards = parent.Group("Cards").Fill();
        statusCards = cards.GameObject;
        // Heroes stand from the left inwards: -465, -333, -201 and so on.
        heroUIViews = [.. Enumerable.Range(0, HeroesManager.TEAM_SIZE).Select(i => Placed(HeroUIView.Build(cards), FirstCardX + i * CardStep))];
        // Monsters stand from the right inwards: 465, 333, 201, 69.
        enemyUIViews = [.. Enumerable.Range(0, MonsterCards).Select(i => Placed(EnemyUIView.Build(cards, false), LastCardX - i * CardStep))];
        // Shares its place with the first monster card.
        bossUIView = Placed(EnemyUIView.Build(cards, true), LastCardX);
        statusCards.SetActive(false);
    }

    static T Placed<T>(T card, float x) where T : Component
    {
        card.Rectangle.AnchoredPosition = new(x, CardsY);
        card.GameObject.SetActive(false);
        return card;
    }

    /// Its upper edge is its place; the tabs hang from there, the screens below them.
    void AddMenu(Transform parent)
    {
        // The height is 0 only until MeasureMenu works it out from the safe area.
        menuRectTransform = parent.Group("Menu", 0, 0, 1080, 0);
        // Pivot at the top, anchor at the parent's bottom: y tells how high the upper edge stands,
        // so sliding the panel changes y alone.
        menuRectTransform.Anchor(0.5f, 0).Pivot = new(0.5f, 1);
        menuRectTransform.AnchoredPosition = new(0, ClosedY);
        menuContainerRectTransform = menuRectTransform.Group("Screens").Fill();
        menuButtonsContainerRectTransform = menuRectTransform.Group("Tabs").Fill();
        var panel = menuContainerRectTransform.Group("Panel").Fill(0, -TabHeight - PanelBehind, 0, TabHeight);
        var ground = panel.GameObject.Add<Image>();
        (ground.Sprite, ground.TakesInput) = (Art.Sprite("kit/panel"), true);
        // Made before the screens, because four of them take it as an argument.
        inputDetector = panel.GameObject.Add<InputDetector>();
        inputDetector.menuRectTransform = menuRectTransform;
        // Must keep the order of MenuType: the same index picks a screen here and a button in
        // menuButtons. With two screens swapped, each would open under the other's tab.
        menuUIList =
        [
            PerksUI.Build(panel, inputDetector), HeroUpgradeUI.Build(panel), GodUpgradeUI.Build(panel),
            ArtifactsMenuUI.Build(panel, inputDetector), PetMenuUI.Build(panel, inputDetector), ShopMenuUI.Build(panel, inputDetector),
        ];
        // GetValues goes by rising value, so button i belongs to the type with value i.
        menuButtons = [.. Enum.GetValues<MenuType>().Select(type => MenuButton.Build(menuButtonsContainerRectTransform, type))];
        lockedTabNote = LockedTabNote.Build(menuRectTransform);
    }

    /// For the choice of a new team and the merchant's words.
    void AddPrestige(Transform parent)
    {
        bottomPrestige = parent.Group("Prestige").Anchor(0.5f, 0);
        bottomPrestige.AnchoredPosition = new(0, BottomHidden);
        heroSelectionUI = HeroSelectionUI.Build(bottomPrestige);
        bottomPrestige.GameObject.SetActive(false);
        DialogManager.Build(parent);
    }

    void AddLayers()
    {
        var top = Canvas.Create("Top", TopOrder);
        // GemObjectPool takes this parent when it is first read, so that must not happen before
        // this line has run.
        topLayerUIParent = top.Transform.Group("Layer").Fill();
        UnsavedNotice.Build(top.Transform);
        var blocker = top.Transform.Surface(Color.Black.WithAlpha(0.35f));
        // Reaches 200 beyond the canvas on each side.
        blocker.Rectangle.Fill(-200, -200, -200, -200);
        blocker.TakesInput = true;
        loadingOverlay = blocker.GameObject;
        waitingLook = loadingOverlay.Add<CanvasGroup>();
        loadingOverlay.Transform.Picture("icons/new-mask", 0, 0, 150, 150).Turning(-1.4f);
        startGameBlackOverlay = top.Transform.Surface(Palette.Ink);
        startGameBlackOverlay.Rectangle.Fill(-200, -200, -200, -200);
        startGameBlackOverlay.GameObject.SetActive(false);
    }
}
