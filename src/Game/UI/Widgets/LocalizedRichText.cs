namespace Trovanites.Game;

/// Fills a text once, from the texts of the language.
public sealed class LocalizedRichText : Component
{
    /// The object's own unless set.
    public Text? textMesh;
    public string key = "", sheet = "";
    public Util.SpriteType prependSprite = Util.SpriteType.None;
    /// For the places of the text, in their order.
    public Color[] formatColors = [];

    protected override void OnCreated() => LocalizeTextMesh();

    public void LocalizeTextMesh()
    {
        if (key == "" || sheet == "") return;
        string text = Language.Get(key, sheet);
        if (formatColors.Length > 0) text = string.Format(text, [.. formatColors.Select(static c => c.ToColorTag())]);
        Util.SetTextWithSprite(textMesh ?? Get<Text>()!, prependSprite, text);
    }
}
