namespace Trovanites.Game;

/// The flow of the game.
public partial class GameManager : MonoSingleton<GameManager>
{
    public bool IsPause { get; private set; }
    /// While paused, the game time at which the pause began; afterwards its length.
    public double PauseTime { get; private set; }
    public event Action? OnBeforeResume;
    /// The run begins anew after a prestige.
    public bool IsReturnFromPrestige { get; set; }

    public void TogglePause(bool on)
    {
        if (IsPause == on) return;
        PauseTime = on ? Clock.Game : Clock.Game - PauseTime;
        if (!on) OnBeforeResume.Raise();
        IsPause = on;
    }

    public void SaveGame(bool syncToServer)
    {
        if (!SaveSystem.Instance.IsSaveEnabled) return;
        SaveSystem.Instance.Save();
        ServerManager.Instance.SaveCache();
        if (syncToServer) ServerManager.Instance.SyncCurrentRunData(SaveSystem.Instance.LastSaveData, null);
    }
}
