namespace Trovanites.Game;

/// Gives an `Image` or a `SpriteRenderer` the variant of its picture for the present language, where there is one.
public sealed class LocalizedAsset : Component
{
    public Renderer? localizeTarget;

    protected override void OnCreated()
    {
        Language.ChangedLanguage += ChangedLanguage;
        LocalizeAsset(localizeTarget);
    }

    protected override void OnDestroyed() => Language.ChangedLanguage -= ChangedLanguage;
    void ChangedLanguage(LanguageCode language) => LocalizeAsset(localizeTarget);

    public static void LocalizeAsset(Renderer? target)
    {
        switch (target)
        {
            case null: Log.Error("LocalizedAsset target is null"); break;
            case Image image: image.Sprite = Variant(image.Sprite); break;
            case SpriteRenderer renderer: renderer.Sprite = Variant(renderer.Sprite); break;
            default: Log.Error("Could not localize this object type: " + target.GetType().Name); break;
        }
    }

    /// What is shown may be the variant for another language.
    static Sprite? Variant(Sprite? shown) =>
        shown == null ? null : Language.GetAsset(shown.Name.StartsWith("Languages/") ? shown.Name.Split('/', 3)[2] : shown.Name) ?? shown;
}
