/*
 * Queues actions from any thread and runs them in OnUpdate. The queue belongs to the engine's
 * shared record, so it outlives a single component.
 */
namespace Trovanites.Game;

/// Carries work from other threads to the game's own. They need a reference taken on the game's thread.
public sealed class MainThreadDispatcher : Component
{
    sealed class Shared
    {
        public MainThreadDispatcher? Instance;
        public readonly Queue<Action> EventQueue = new();
    }

    const string HostName = "Plugins";

    /// <summary>
    /// Fetched at construction, so enqueue needs no engine lookup on a foreign thread.
    /// </summary>
    readonly Queue<Action> m_eventQueue = Current.EventQueue;

    static Shared Current => GameEngine.Current.Single<Shared>();

    public static MainThreadDispatcher Instance
    {
        get
        {
            CreateInstanceIfNeeded();
            return Current.Instance!;
        }
    }

    public static void CreateInstanceIfNeeded()
    {
        if (!Current.Instance.Exists()) Current.Instance = (Scenes.Find(HostName) ?? new GameObject(HostName)).Add<MainThreadDispatcher>();
    }

    protected override void OnCreated()
    {
        // A further component leaves the first in charge.
        if (Current.Instance.Exists()) return;
        Current.Instance = this;
        GameObject.KeepAcrossScenes();
    }

    public void enqueue(Action action)
    {
        lock (m_eventQueue) m_eventQueue.Enqueue(action);
    }

    public void enqueue(IEnumerator<Wait> routine) => enqueue(() => StartRoutine(routine));

    protected override void OnUpdate()
    {
        // An action may enqueue another: the lock lets its own thread in again, and the loop runs
        // the new one in the same frame.
        lock (m_eventQueue)
            while (m_eventQueue.TryDequeue(out var action)) action();
    }
}
