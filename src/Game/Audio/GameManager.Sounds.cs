namespace Trovanites.Game;

/// The battle grows quieter behind pop-ups and the menu.
partial class GameManager
{
    void PopUpManager_OnAnyPopUpChanged(PopUp _)
    {
        if (CurrentGameScene == GameScene.Battle) RestoreSound();
    }

    /// As the screen is now: what has ended may lie behind something else. An orb fever takes the menu's place.
    public void RestoreSound()
    {
        bool isBehindMenu = UIManager.isInstanceReady && UIManager.Instance.IsMenuOpen && !OrbsRailUIView.Instance.IsExpanded;
        AudioManager.Instance.TransitionToSnapshot(IsInPrestige ? AudioSnapshot.PRESTIGE
            : PopUpManager.Instance.HasFullScreenPop ? AudioSnapshot.UI_FULLSCREEN
            : isBehindMenu || PopUpManager.Instance.HasPopStack(true) ? AudioSnapshot.UI : AudioSnapshot.BATTLE);
    }
}
