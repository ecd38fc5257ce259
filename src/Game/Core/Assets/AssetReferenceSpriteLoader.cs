/*
 * Loads a sprite when its object is enabled, shows it, and releases it when the object is
 * disabled. `loaded` remembers which reference was asked for, since the wanted one can change
 * while the load runs. Deactivate does nothing during Activating, so Complete settles what
 * happened meanwhile: it unloads if the object was hidden, and starts again if another reference
 * is wanted by then.
 */
namespace Trovanites.Game;

/// Keeps the picture of a sprite loaded exactly while its object is shown.
public sealed class AssetReferenceSpriteLoader : Component
{
    enum State { Activated, Activating, Deactivated }

    public SpriteRenderer spriteRenderer = null!;
    public AssetReference<Sprite> assetReference = new();
    AssetReference<Sprite>? tempAssetReference, loaded;
    State currentState = State.Deactivated;

    public AssetReference<Sprite>? GetAssetReference() => tempAssetReference ?? (assetReference.IsSet ? assetReference : null);

    protected override void OnCreated()
    {
        spriteRenderer ??= Get<SpriteRenderer>()!;
        RemoveSprite();
    }

    protected override void OnEnabled() => Activate();
    protected override void OnDisabled() => Deactivate();

    /// A load that is still on its way would find nobody.
    protected override void OnDestroyed()
    {
        if (currentState == State.Activating) loaded!.Release();
    }

    public void Activate()
    {
        // While a load runs or its picture is held, a further call does nothing, so each load is
        // matched by one Release.
        if (currentState != State.Deactivated || GetAssetReference() is not { } reference) return;
        // State and `loaded` are set before the load starts, because Complete relies on both, even
        // if it is called at once.
        currentState = State.Activating;
        loaded = reference;
        AssetManager.Instance.LoadSprite(reference, Complete);
    }

    void Complete(Sprite? sprite)
    {
        // Must come first: Deactivate returns early in any other state.
        currentState = State.Activated;
        if (!GameObject.ActiveInHierarchy) Deactivate();
        else if (loaded == GetAssetReference()) spriteRenderer.Sprite = sprite;
        else
        {
            Unload();
            Activate();
        }
    }

    public void Deactivate()
    {
        if (currentState != State.Activated) return;
        Unload();
        tempAssetReference = null;
    }

    void Unload()
    {
        RemoveSprite();
        loaded!.Release();
        currentState = State.Deactivated;
    }

    public void RemoveSprite() => spriteRenderer.Sprite = AssetManager.TransparentSprite;

    /// Another picture until the object is hidden.
    public void SetTempAssetReference(AssetReference<Sprite>? reference)
    {
        // Goes before the assignment, as Deactivate clears tempAssetReference. During a load
        // neither this nor Activate does anything; Complete then notices the new reference.
        if (GameObject.ActiveInHierarchy) Deactivate();
        tempAssetReference = reference;
        if (GameObject.ActiveInHierarchy) Activate();
    }
}
