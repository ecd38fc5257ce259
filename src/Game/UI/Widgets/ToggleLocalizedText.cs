/*
 * Shows one of two string table entries, fetched anew at each UpdateGraphic.
 */
namespace Trovanites.Game;

public sealed class ToggleLocalizedText : ToggleGraphic
{
    public Text? textLabel;
    public StringTableEntry enabledEntry, disabledEntry;

    protected override void UpdateGraphic() => textLabel?.Value = (IsEnabled ? enabledEntry : disabledEntry).GetString();
}
