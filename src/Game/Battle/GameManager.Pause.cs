namespace Trovanites.Game;

/// Lessons and windows hold the battle. Time goes on, and fighters wait.
partial class GameManager
{
    public bool IsPause { get; private set; }
    /// Also asked where no game runs yet, or none any more.
    public static bool FightersWait => Living is { IsPause: true };
    /// While paused, the game time at which the pause began; afterwards its length.
    public double PauseTime { get; private set; }

    /// The end of a pause also brings the next wave when nobody is left to fight.
    public void TogglePause(bool on, bool isPrestige = false)
    {
        if (on)
        {
            if (!IsPause) PauseTime = Clock.Game;
            IsPause = true;
        }
        else
        {
            if (IsPause)
            {
                PauseTime = Clock.Game - PauseTime;
                OnBeforeResume.Raise();
            }
            IsPause = false;
            if (!isPrestige && CurrentGameScene == GameScene.Battle && MonstersManager.Instance.MonsterCount == 0 && nextWave is not { IsAlive: true }) SpawnNextWave();
        }
        OnPauseToggle.Raise();
    }

    public void ToggleAnimationPause(bool on)
    {
        foreach (var hero in HeroesManager.Instance.Heroes) hero.TogglePauseAnimation(on);
        MonstersManager.Instance.TogglePauseAnimation(on);
    }
}
