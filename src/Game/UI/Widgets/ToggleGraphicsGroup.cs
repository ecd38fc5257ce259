/*
 * Hands one enabled state to several graphics in array order, even when the value is the same.
 */
namespace Trovanites.Game;

public sealed class ToggleGraphicsGroup : Component
{
    public ToggleGraphic[] toggleGraphics = [];

    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            foreach (var graphic in toggleGraphics) graphic.IsEnabled = value;
        }
    }
}
