namespace Trovanites.Game;

/// The battle grows quieter behind pop-ups and the menu, the music in large moments.
partial class GameManager
{
    void PopUpManager_OnAnyPopUpChanged(PopUp _)
    {
        if (CurrentGameScene is GameScene.Battle or GameScene.TeamBurst) RestoreSound();
    }

    /// As the screen is now: what has ended may lie behind something else. An orb fever takes the menu's place.
    public void RestoreSound()
    {
        var (view, windows) = (GameViewManager.Instance, PopUpManager.Instance);
        bool isBehindMenu = UIManager.Living is { IsMenuOpen: true } && !OrbsRailUIView.Instance.IsExpanded;
        AudioManager.Instance.TransitionToSnapshot(isPrestigeHeard ? AudioSnapshot.PRESTIGE
            : view.IsBurstOnStage ? AudioSnapshot.ULTIMATE
            : windows.HasFullScreenPop ? AudioSnapshot.UI_FULLSCREEN
            : windows.HasPopStack(true) ? AudioSnapshot.UI
            : GameViewManager.IsTimeSlow ? AudioSnapshot.ULTIMATE
            : isBehindMenu ? AudioSnapshot.UI : AudioSnapshot.BATTLE);
    }
}
