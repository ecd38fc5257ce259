namespace Trovanites.Engine;

/// One asset by its key, with the load that its users share.
public sealed class AssetReference<T>(string key = "") where T : class
{
    public bool IsSet => key.Length > 0;
    public AssetHandle<T>? Handle { get; private set; }

    /// Joins the present load, or begins one. Each call needs one `Release`.
    public AssetHandle<T> Load()
    {
        if (Handle is { IsValid: true }) Handle.Acquire();
        else Handle = Assets.Load<T>(key);
        return Handle;
    }

    public void Release() => Handle?.Release();
}
