/*
 * Draws a rune as a picture with its level as text. Show copies the present state, so it must be
 * called again after the rune has changed.
 */
namespace Trovanites.Game;

/// A rune's stone with its level on it.
public sealed class RuneFace : Component
{
    Image stone = null!;
    Text level = null!;

    public void Show(RuneData rune)
    {
        stone.Sprite = rune.IconSprite;
        level.Value = rune.Level.ToString();
    }

    public static RuneFace Build(Transform parent, float x, float y, float size)
    {
        // Text and offset grow with `size`: 100 gives letters of 44.
        var stone = parent.Place(x, y, size, size);
        var face = stone.GameObject.Add<RuneFace>();
        (face.stone, face.level) = (stone, stone.Transform.Label("", 0, size * 0.02f, size * 0.44f, width: size * 0.7f));
        return face;
    }
}
