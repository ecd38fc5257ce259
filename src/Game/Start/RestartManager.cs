/*
 * A restart runs in two steps: RestartFromLoading stores the choice to wipe, settles pending
 * promises and loads the Restart scene. There OnStart silences tweens and sounds, clears save and
 * cache if asked, drops both singletons and goes on to Loading.
 */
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

    protected override void OnStart()
    {
        Tweens.KillAll();
        AudioManager.Instance.StopSounds();
        if (ClearSaveData)
        {
            SaveSystem.Instance.ClearSaveData();
            ServerManager.ClearCacheData();
        }
        // Comes after the clearing, which still needs the SaveSystem instance.
        SaveSystem.DestroyInstance();
        ServerManager.DestroyInstance();
        Scenes.Load("Loading", additive: false);
    }
}
