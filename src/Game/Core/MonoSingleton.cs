namespace Trovanites.Game;

/// A manager: one live instance for each running game.
public abstract class MonoSingleton<T> : Component where T : MonoSingleton<T>, new()
{
    sealed class Slot { public T? Instance; }

    protected bool isInit;

    static Slot Current => GameEngine.Current.Single<Slot>();

    /// The live instance. Missing in the scene: an error in the log and null; what may run without it asks `Living`.
    public static T Instance
    {
        get
        {
            var slot = Current;
            if (slot.Instance.Exists()) return slot.Instance;
            slot.Instance = Scenes.Find<T>();
            if (slot.Instance == null) Log.Error("Missing MonoSingleton: " + typeof(T).Name);
            else if (!slot.Instance.isInit) slot.Instance.init();
            return slot.Instance!;
        }
    }

    /// Null before its scene is built and after it has gone.
    public static T? Living => GameEngine.IsRunning && Current.Instance is { } instance && instance.Exists() ? instance : null;
    public static bool isInstanceReady => Living != null;

    public static void createInstance()
    {
        if (isInstanceReady) return;
        var made = new GameObject(typeof(T).Name).Add<T>();
        if (Current.Instance == made) return;
        Current.Instance = made;
        made.init();
    }

    public static void DestroyInstance()
    {
        if (isInstanceReady) Current.Instance!.Destroy();
    }

    /// One-time set-up. Overrides call the base first.
    protected virtual void init() => isInit = true;

    protected override void OnCreated()
    {
        var slot = Current;
        if (slot.Instance == this) return;
        if (slot.Instance.Exists()) { GameObject.Destroy(); return; }
        slot.Instance = (T)this;
        init();
    }

    protected override void OnAppQuit() => Current.Instance = null;

    protected override void OnDestroyed()
    {
        if (Current.Instance == this) Current.Instance = null;
    }
}
