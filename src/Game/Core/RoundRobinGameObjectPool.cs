/*
 * Keeps pooled objects in one list, inactivePool, which serves as a ring and still holds them
 * while they are in use. GetObject asks the predicate about the object at currentIndex, has a new
 * one made in that place if it is busy, and steps on. Setup and teardown yield between batches, so
 * their work is spread over frames.
 */
namespace Trovanites.Game;

/// Hands its objects out in turn. An object is free again when the predicate says so; a busy one makes the ring grow.
public class RoundRobinGameObjectPool<T> : GameObjectPool<T> where T : Component
{
    readonly Func<T, bool> checkActiveFunction;
    readonly int allocatedCapacity = 10;
    int currentIndex;

    public RoundRobinGameObjectPool(Template<T>? objectPrefab, int capacity, Func<T, bool> checkActiveFunction, Transform? parent = null,
        Action<T>? instantiateFunction = null, bool isAsync = false, int allocatedCapacity = 10)
        : base(objectPrefab, capacity, parent, instantiateFunction, isAsync)
    {
        this.checkActiveFunction = checkActiveFunction;
        this.allocatedCapacity = allocatedCapacity;
    }

    protected override IEnumerator<Wait> InitPoolAsync(int capacity)
    {
        if (IsInit) yield break;
        if (objectPrefab != null) InstantiateNewObject();
        // Set after the first object, so the pool counts as ready while the loop below still adds
        // the rest over later frames.
        IsInit = true;
        if (objectPrefab == null) yield break;
        for (int i = 1; i < capacity; i++)
        {
            if (i % ASYNC_LOAD_COUNT == 0 || i % allocatedCapacity == 0) yield return Wait.Frame;
            InstantiateNewObject();
        }
    }

    protected override void InsertObjectIntoList(T made) => inactivePool.Insert(Math.Min(currentIndex, inactivePool.Count), made);

    public override T GetObject()
    {
        if (currentIndex >= inactivePool.Count) currentIndex = 0;
        // The predicate's true means free. With [A, B, C], index 1 and B busy,
        // InsertObjectIntoList makes it [A, N, B, C]: N is handed out and B is asked next time.
        if (inactivePool.Count == 0 || !checkActiveFunction(inactivePool[currentIndex])) InstantiateNewObject();
        return inactivePool[currentIndex++];
    }

    /// <summary>
    /// Nothing to move, since a used object has never left the list.
    /// </summary>
    public override void ReturnObject(T used) { }

    protected override IEnumerator<Wait> WaitAndDestroyPool()
    {
        while (!inactivePool.TrueForAll(o => checkActiveFunction(o))) yield return Wait.Seconds(1);
        for (int i = 0; i < inactivePool.Count; i++)
        {
            inactivePool[i].GameObject.Destroy();
            if (i % ASYNC_LOAD_COUNT == 0 || i % allocatedCapacity == 0) yield return Wait.Frame;
        }
        inactivePool.Clear();
    }
}

/// Of objects without a component of their own.
public sealed class RoundRobinGameObjectPool(
    Template<Transform> objectPrefab, int capacity, Func<Transform, bool> checkInactiveFunction, Transform? parent = null, Action<Transform>? instantiateFunction = null)
    : RoundRobinGameObjectPool<Transform>(objectPrefab, capacity, checkInactiveFunction, parent, instantiateFunction)
{
    public override void DestroyPool() => DestroyAtOnce();
}
