namespace Trovanites.Game;

/// The battle grows quieter behind pop-ups and the menu.
partial class GameManager
{
    int fullScreenPopUpCount;

    void PopUpManager_OnAnyPopUpOpen(PopUp pop) => CountPopUp(pop, 1);
    void PopUpManager_OnAnyPopUpRemoved(PopUp pop) => CountPopUp(pop, -1);

    /// A pop-up may outlast the scene in which it opened.
    void CountPopUp(PopUp pop, int change)
    {
        if (pop.Size == PopUp.SizeType.FullScreen) fullScreenPopUpCount += change;
        if (CurrentGameScene == GameScene.Battle) RestoreSound();
    }

    /// As the screen is now: what has ended may lie behind something else. An orb fever takes the menu's place.
    public void RestoreSound()
    {
        bool isBehindMenu = UIManager.isInstanceReady && UIManager.Instance.IsMenuOpen && !OrbsRailUIView.Instance.IsExpanded;
        AudioManager.Instance.TransitionToSnapshot(IsInPrestige ? AudioSnapshot.PRESTIGE
            : fullScreenPopUpCount > 0 ? AudioSnapshot.UI_FULLSCREEN
            : isBehindMenu || PopUpManager.Instance.HasPopStack(true) ? AudioSnapshot.UI : AudioSnapshot.BATTLE);
    }
}
