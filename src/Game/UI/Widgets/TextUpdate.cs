/*
 * Passes a string on to `text`, which must be set first.
 */
namespace Trovanites.Game;

public sealed class TextUpdate : Component
{
    public Text text = null!;
    public void UpdateText(string value) => text.Value = value;
}
