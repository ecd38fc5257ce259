namespace Trovanites.Engine;

/// A counted load. Each `Assets.Load` and `Acquire` needs one `Release`; after the last one the asset may go.
public sealed class AssetHandle<T> where T : class
{
    int count = 1;
    Action<T?>? onLoaded;

    public bool IsValid => count > 0;
    public bool IsDone { get; private set; }
    /// Null until done, and when loading failed.
    public T? Result { get; private set; }

    /// At once when the load is done, and never after the last `Release`.
    public event Action<T?> OnLoaded
    {
        add
        {
            if (!IsValid) return;
            if (IsDone) value.Raise(Result);
            else onLoaded += value;
        }
        remove => onLoaded -= value;
    }

    public void Acquire()
    {
        if (IsValid) count++;
    }

    public void Release()
    {
        if (!IsValid || --count > 0) return;
        Result = null;
        onLoaded = null;
    }

    internal void Complete(T? result)
    {
        if (!IsValid) return;
        (IsDone, Result) = (true, result);
        onLoaded.Raise(result);
        onLoaded = null;
    }
}
