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

    /// After a pop-up, the menu or an ultimate. A prestige may have begun meanwhile.
    public void RestoreSound() =>
        AudioManager.Instance.TransitionToSnapshot(IsInPrestige ? AudioSnapshot.PRESTIGE : UIManager.isInstanceReady && UIManager.Instance.IsMenuOpen ? AudioSnapshot.UI : AudioSnapshot.BATTLE);

    void SetPopUpSound() => AudioManager.Instance.TransitionToSnapshot(fullScreenPopUpCount < 1 ? AudioSnapshot.UI : AudioSnapshot.UI_FULLSCREEN);
}
