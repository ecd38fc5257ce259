/*
 * Loads sprites and writes them into images or sprite renderers when they arrive. The methods that
 * fill targets first put TransparentSprite into them, then hang a callback on OnLoaded that writes
 * the picture through SetSpriteToAll. That method skips targets that no longer exist, so a screen
 * may be gone before its picture comes. Nothing is released by itself: a load by address returns
 * the handle for ReleaseHandle, and a load by reference is ended with ReleaseAssetRef.
 */
namespace Trovanites.Game;

/// Puts pictures on screens as they arrive. What was loaded must be released as often.
public sealed class AssetManager : MonoSingleton<AssetManager>
{
    /// Stands in until the picture is there.
    public static readonly Sprite TransparentSprite = new("transparent", 4, 4);

    public AssetHandle<Sprite> LoadSpriteToImages(string address, params Image?[] images)
    {
        // Has to come before the callback is added; otherwise a picture that arrived at once would
        // be overwritten by the transparent one.
        SetSpriteToAll(images, TransparentSprite);
        var handle = Assets.Load<Sprite>(address);
        handle.OnLoaded += sprite => SetSpriteToAll(images, sprite);
        return handle;
    }

    /// <summary>
    /// A part of a sheet is addressed in brackets: "icons" and "coin" become "icons[coin]".
    /// </summary>
    public AssetHandle<Sprite> LoadSpriteToImages(string address, string subSpriteName, params Image?[] images) =>
        LoadSpriteToImages($"{address}[{subSpriteName}]", images);

    public void LoadSprite(AssetReference<Sprite> assetReference, Action<Sprite?>? callback) => LoadAssetRef(assetReference, callback);

    public void LoadAssetRef<T>(AssetReference<T> assetReference, Action<T?>? callback) where T : class
    {
        var handle = assetReference.Load();
        // Without a callback the reference is loaded all the same, so it has to be released too.
        if (callback != null) handle.OnLoaded += callback;
    }

    public void SetSpriteRefToImages(AssetReference<Sprite> assetReference, params Image?[] images)
    {
        SetSpriteToAll(images, TransparentSprite);
        assetReference.Load().OnLoaded += sprite => SetSpriteToAll(images, sprite);
    }

    public void SetSpriteRefToSprites(AssetReference<Sprite> assetReference, params SpriteRenderer?[] spriteRenderers)
    {
        SetSpriteToAll(spriteRenderers, TransparentSprite);
        assetReference.Load().OnLoaded += sprite => SetSpriteToAll(spriteRenderers, sprite);
    }

    public void SetSpriteToAll(Image?[] images, Sprite? sprite)
    {
        foreach (var image in images) if (image.Exists()) image.Sprite = sprite;
    }

    public void SetSpriteToAll(SpriteRenderer?[] spriteRenderers, Sprite? sprite)
    {
        foreach (var renderer in spriteRenderers) if (renderer.Exists()) renderer.Sprite = sprite;
    }

    public void ReleaseAssetRef<T>(AssetReference<T> assetReference) where T : class => assetReference.Release();
    public void ReleaseHandle<T>(AssetHandle<T>? handle) where T : class => handle?.Release();
}
