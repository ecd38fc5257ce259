/*
 * Tints a label by its enabled state, while its words are set separately through the two text
 * methods; without a label each of them does nothing.
 */
namespace Trovanites.Game;

public sealed class ToggleRichText : ToggleGraphic
{
    public Text? textLabel;
    public Color enabledTint = Color.White, disabledTint = Palette.Soft;

    protected override void UpdateGraphic() => textLabel?.Color = IsEnabled ? enabledTint : disabledTint;
    public void SetText(string text) => textLabel?.Value = text;

    public void SetTextWithSprite(string text, Util.SpriteType type)
    {
        if (textLabel != null) Util.SetTextWithSprite(textLabel, type, text);
    }
}
