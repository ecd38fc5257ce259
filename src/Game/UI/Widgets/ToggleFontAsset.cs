namespace Trovanites.Game;

public sealed class ToggleFontAsset : ToggleGraphic
{
    public readonly record struct FontAssetData(Font fontAsset, TextStyle material);

    public Text textLabel = null!;
    public FontAssetData enabledFontAsset, disabledFontAsset;

    protected override void UpdateGraphic() => (textLabel.Font, textLabel.Style) = IsEnabled ? enabledFontAsset : disabledFontAsset;
}
