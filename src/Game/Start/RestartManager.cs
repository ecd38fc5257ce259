namespace Trovanites.Game;

/// Begins the whole game anew from its loading screen.
public sealed class RestartManager : Component
{
    sealed class State { public bool ClearSaveData = true; }

    public static bool ClearSaveData { get => GameEngine.Current.Single<State>().ClearSaveData; private set => GameEngine.Current.Single<State>().ClearSaveData = value; }

    public static void RestartFromLoading(bool clearSaveData)
    {
        ClearSaveData = clearSaveData;
        Pending.Settle();
        Scenes.Load("Restart", additive: false);
    }

    /// A show that breaks off leaves the screen, the taps and the battle held. The save has none of that.
    public static void RestartAfterFault() => Tweens.AfterReal(0, static () =>
    {
        Pending.Settle();
        GameManager.Instance.SaveGame(false);
        RestartFromLoading(false);
    });

    protected override void OnStart()
    {
        Tweens.KillAll();
        AudioManager.Instance.StopSounds();
        if (ClearSaveData)
        {
            SaveSystem.Instance.ClearSaveData();
            ServerManager.ClearCacheData();
        }
        SaveSystem.DestroyInstance();
        ServerManager.DestroyInstance();
        Scenes.Load("Loading", additive: false);
    }
}
