namespace Trovanites.Game;

/// The battle grows quieter behind pop-ups and the menu.
partial class GameManager
{
    /// A team burst sounds by itself as long as it takes no taps.
    void PopUpManager_OnAnyPopUpChanged(PopUp _)
    {
        if (CurrentGameScene is GameScene.Battle or GameScene.TeamBurst && !UIManager.Instance.blockInputOverlay.ActiveSelf) RestoreSound();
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
