namespace Trovanites.Game;

/// Fills a text that stands in the battle, from the first sheet.
public sealed class LocalizedTextMesh : Component
{
    public string keyValue = "";

    protected override void OnCreated()
    {
        if (keyValue == "") Log.Error($"Please set the KeyValue that should be used for this TextMesh ({GameObject.Name})");
        else Get<Text>()!.Value = Language.Get(keyValue);
    }
}
