/*
 * Builds objects ahead so that they can be taken and given back instead of made anew. The
 * constructor fills inactivePool, at once or as a routine over several frames; GetObject takes
 * from its end and ReturnObject puts back there. activeCount counts what is out, and activePool
 * lists it if tracking was asked for. GetObject and ReturnObject neither show nor hide.
 * DestroyPool waits until everything is back.
 */
namespace Trovanites.Game;

/// Objects that are built once and used again. The caller shows what it gets.
public class GameObjectPool<T> where T : Component
{
    /// <summary>
    /// How many objects a routine builds or destroys before it lets a frame pass.
    /// </summary>
    protected const int ASYNC_LOAD_COUNT = 50;

    protected readonly List<T> inactivePool;
    protected readonly List<T>? activePool;
    protected readonly Template<T>? objectPrefab;
    protected readonly Transform? parent;
    protected readonly Action<T>? instantiateFunction;
    protected int activeCount;

    public bool IsInit { get; protected set; }
    public IReadOnlyList<T> ActivePool => activePool ?? [];
    public IReadOnlyList<T> InactivePool => inactivePool;

    public sealed record Settings(Template<T> objectPrefab, Transform? parent, int capacity, bool isAsync = false, bool isTrackingActive = false);

    public GameObjectPool(Settings settings, Action<T>? instantiateFunction = null)
        : this(settings.objectPrefab, settings.capacity, settings.parent, instantiateFunction, settings.isAsync, settings.isTrackingActive) { }

    public GameObjectPool(Template<T>? objectPrefab, int capacity, Transform? parent = null, Action<T>? instantiateFunction = null, bool isAsync = false, bool isTrackingActive = false)
    {
        (this.objectPrefab, this.parent, this.instantiateFunction) = (objectPrefab, parent, instantiateFunction);
        inactivePool = new(capacity);
        if (isTrackingActive) activePool = new(capacity);
        // The constructor returns without waiting for the whole pool to be built.
        if (isAsync) { CoroutineHelper.Instance.StartRoutine(InitPoolAsync(capacity)); return; }
        for (int i = 0; i < capacity; i++) InstantiateNewObject();
        IsInit = true;
    }

    protected virtual IEnumerator<Wait> InitPoolAsync(int capacity)
    {
        if (IsInit) yield break;
        if (objectPrefab != null) InstantiateNewObject();
        // Set after the first object already, while the rest follow over later frames. GetObject
        // can be used meanwhile, as it builds what is missing.
        IsInit = true;
        if (objectPrefab == null) yield break;
        for (int i = 1; i < capacity; i++)
        {
            if (i % ASYNC_LOAD_COUNT == 0) yield return Wait.Frame;
            InstantiateNewObject();
        }
    }

    public T InstantiateNewObject()
    {
        // Needs a prefab. The object is made hidden, and it is in the list before
        // instantiateFunction sees it.
        var made = objectPrefab!.Create(parent, active: false);
        InsertObjectIntoList(made);
        instantiateFunction?.Invoke(made);
        return made;
    }

    /// <summary>
    /// Also reached from the base constructor, so an override runs before the constructor body of
    /// its own class and can't count on what is set there.
    /// </summary>
    protected virtual void InsertObjectIntoList(T made) => inactivePool.Add(made);

    /// <summary>
    /// `newIndex` counts in the list after the removal: in A B C, moving A from 0 to 2 gives B C A.
    /// </summary>
    public virtual void RemoveAndAppendObject(T newObject, int initialIndex, int newIndex)
    {
        inactivePool.RemoveAt(initialIndex);
        inactivePool.Insert(newIndex, newObject);
    }

    public virtual T GetObject()
    {
        if (inactivePool.Count == 0) InstantiateNewObject();
        // Taking the last one shifts no others, and a newly built object lies there too. So the
        // object returned last is the first to go out again.
        var taken = inactivePool[^1];
        inactivePool.RemoveAt(inactivePool.Count - 1);
        activePool?.Add(taken);
        activeCount++;
        return taken;
    }

    public virtual void ReturnObject(T used)
    {
        // Return an object once for each GetObject; activeCount has to match what is out, since
        // WaitAndDestroyPool goes by it.
        inactivePool.Add(used);
        activePool?.Remove(used);
        activeCount--;
    }

    public virtual void ReturnAndHideAllObjects()
    {
        // Backwards, because ReturnObject takes the object out of activePool during the loop.
        // Works only with tracking, as activePool is null without it.
        for (int i = activePool!.Count - 1; i >= 0; i--)
        {
            var used = activePool[i];
            ReturnObject(used);
            used.GameObject.SetActive(false);
        }
    }

    /// <summary>
    /// Needs tracking too, but leaves the objects as visible as they were.
    /// </summary>
    public virtual void ReturnAllObjects()
    {
        while (activePool!.Count > 0) ReturnObject(activePool[0]);
    }

    /// <summary>
    /// Returns at once. The routine looks once a second whether all objects are back, so one that
    /// is never returned keeps the whole pool alive.
    /// </summary>
    public virtual void DestroyPool() => CoroutineHelper.Instance.StartRoutine(WaitAndDestroyPool());

    protected virtual IEnumerator<Wait> WaitAndDestroyPool()
    {
        while (activeCount > 0) yield return Wait.Seconds(1);
        for (int i = 0; i < inactivePool.Count; i++)
        {
            inactivePool[i].GameObject.Destroy();
            if (i % ASYNC_LOAD_COUNT == 0) yield return Wait.Frame;
        }
        inactivePool.Clear();
    }

    protected void DestroyAtOnce()
    {
        foreach (var pooled in inactivePool) pooled.GameObject.Destroy();
        inactivePool.Clear();
    }
}

/// Of objects without a component of their own.
public sealed class GameObjectPool(Template<Transform> objectPrefab, int capacity, Transform? parent = null, Action<Transform>? instantiateFunction = null)
    : GameObjectPool<Transform>(objectPrefab, capacity, parent, instantiateFunction)
{
    /// <summary>
    /// Doesn't wait as the base does: what lies in the pool is destroyed now, and objects in use
    /// are left alone.
    /// </summary>
    public override void DestroyPool() => DestroyAtOnce();
}
