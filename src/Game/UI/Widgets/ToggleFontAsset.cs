/*
 * Switches the font and the style of a label together when the enabled state changes, by way of
 * the base's UpdateGraphic; without a label it does nothing.
 */
namespace Trovanites.Game;

public sealed class ToggleFontAsset : ToggleGraphic
{
    public readonly record struct FontAssetData(Font fontAsset, TextStyle material);

    public Text? textLabel;
    public FontAssetData enabledFontAsset, disabledFontAsset;

    protected override void UpdateGraphic()
    {
        var look = IsEnabled ? enabledFontAsset : disabledFontAsset;
        textLabel?.Font = look.fontAsset;
        textLabel?.Style = look.material;
    }
}
