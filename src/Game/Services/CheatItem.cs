/*
 * Shows one cheat as a button with its text. Build creates the button and fills both fields, so
 * Setup and UpdateCheatText need an item that came from Build.
 */
namespace Trovanites.Game;

/// A row of the panel of cheats.
public sealed class CheatItem : Component
{
    ImageButton button = null!;
    Text textMesh = null!;

    public void Setup(string cheatText, Action cheatFunction)
    {
        UpdateCheatText(cheatText);
        // Handlers add up: a second Setup would make one click run both functions.
        button.OnClick += cheatFunction;
    }

    public void UpdateCheatText(string text) => textMesh.Value = text;

    public static CheatItem Build(Transform parent, float width)
    {
        var button = parent.TextButton("", 0, 0, width, 84, "secondary");
        var item = button.GameObject.Add<CheatItem>();
        (item.button, item.textMesh) = (button, button.GameObject.GetInChildren<Text>()!);
        return item;
    }
}
