namespace Trovanites.Game;

/// A door to the system or to one of its services: made when it is first needed, and there for all scenes.
public abstract class Plugin<T> : Component where T : Plugin<T>, new()
{
    const string HostName = "Plugins";

    sealed class Slot { public T? Instance; }

    public static T Instance
    {
        get
        {
            createInstanceIfNeed();
            return GameEngine.Current.Single<Slot>().Instance!;
        }
    }

    public static bool getIsInitialized => GameEngine.Current.Single<Slot>().Instance.Exists();

    public static void createInstanceIfNeed()
    {
        var slot = GameEngine.Current.Single<Slot>();
        if (getIsInitialized) return;
        slot.Instance = (Scenes.Find(HostName) ?? new GameObject(HostName)).Add<T>();
        slot.Instance.GameObject.KeepAcrossScenes();
    }
}
