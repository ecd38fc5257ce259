namespace Trovanites.Game;

/// Managers that the first scene needs and all later ones use.
public static class BackendManagers
{
    public static void Create()
    {
        LoadingFaults.Current.Listen();
        CoroutineHelper.createInstance();
        TimeoutHelper.createInstance();
        TimerManager.createInstance();
        AssetManager.createInstance();
        ServerManager.createInstance();
        TimeManager.createInstance();
        DeeplinkManager.createInstance();
    }
}
