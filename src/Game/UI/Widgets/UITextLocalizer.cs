namespace Trovanites.Game;

/// Keeps the text of its object in the present language.
public sealed class UITextLocalizer : Component
{
    public string key = "";
    /// The first one if empty.
    public string sheet = "";

    protected override void OnEnabled()
    {
        Language.ChangedLanguage += ChangedLanguage;
        ChangedLanguage(Language.CurrentLanguage());
    }

    protected override void OnDisabled() => Language.ChangedLanguage -= ChangedLanguage;

    void ChangedLanguage(LanguageCode language) => Get<Text>()!.Value = key == "" ? "" : sheet == "" ? Language.Get(key) : Language.Get(key, sheet);
}
