namespace Trovanites.Game;

/// The battle grows quieter behind pop-ups.
partial class GameManager
{
    int fullScreenPopUpCount;

    void PopUpManager_OnAnyPopUpOpen(PopUp pop)
    {
        if (CurrentGameScene != GameScene.Battle) return;
        if (pop.Size == PopUp.SizeType.FullScreen) fullScreenPopUpCount++;
        SetPopUpSound();
    }

    void PopUpManager_OnAnyPopUpRemoved(PopUp pop)
    {
        if (CurrentGameScene != GameScene.Battle) return;
        if (pop.Size == PopUp.SizeType.FullScreen) fullScreenPopUpCount--;
        if (PopUpManager.Instance.HasPopStack(true)) SetPopUpSound();
        else RestoreSound();
    }

    /// After a pop-up, the menu or an ultimate. A prestige may have begun meanwhile, or an orb fever, which takes the menu's place.
    public void RestoreSound()
    {
        bool isBehindMenu = UIManager.isInstanceReady && UIManager.Instance.IsMenuOpen && !OrbsRailUIView.Instance.IsExpanded;
        AudioManager.Instance.TransitionToSnapshot(IsInPrestige ? AudioSnapshot.PRESTIGE : isBehindMenu ? AudioSnapshot.UI : AudioSnapshot.BATTLE);
    }

    void SetPopUpSound() => AudioManager.Instance.TransitionToSnapshot(fullScreenPopUpCount < 1 ? AudioSnapshot.UI : AudioSnapshot.UI_FULLSCREEN);
}
