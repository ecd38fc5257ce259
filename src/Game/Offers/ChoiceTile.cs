/*
 * A button that shows whether it is chosen, by a mark in its corner and a golden ground. The
 * generic Build makes the button, lets the caller add the content, then lays the mark over it and
 * hides it. Subclasses bring their own content through it, while the public Build adds a picture
 * above words.
 */
namespace Trovanites.Game;

/// Something to choose: golden with a mark while it is chosen.
public class ChoiceTile : ImageButton
{
    GameObject mark = null!;

    public Image Picture { get; private set; } = null!;
    public Text Words { get; private set; } = null!;

    /// <summary>
    /// The mark's active state is the only record of the choice, so the two cannot disagree.
    /// </summary>
    public bool IsChosen
    {
        get => mark.ActiveSelf;
        set
        {
            mark.SetActive(value);
            this.Get<Image>()!.Sprite = Art.Sprite(value ? "kit/tile-gold" : "kit/tile");
        }
    }

    /// What `add` brings lies under the mark.
    protected static T Build<T>(Transform parent, float x, float y, float width, float height, Action<T> add) where T : ChoiceTile, new()
    {
        var tile = parent.Button<T>("kit/tile", x, y, width, height);
        add(tile);
        // Centred 30 in from the corner and 52 wide, the mark keeps 30 - 26 = 4 from both edges.
        tile.mark = tile.Transform.Picture("kit/checkbox-on", width / 2 - 30, height / 2 - 30, 52, 52).GameObject;
        tile.mark.SetActive(false);
        return tile;
    }

    /// Picture above, words in up to `lines` lines below.
    public static ChoiceTile Build(Transform parent, float x, float y, float width, float height, TextKind kind, int lines) => Build<ChoiceTile>(parent, x, y, width, height, tile =>
    {
        // The words take their height first and the picture gets the rest: a height of 300 with
        // two lines of size 40 gives 92 for words and 300 - 92 - 36 = 172 for the picture.
        float words = lines * kind.Size * 1.15f, picture = height - words - 36;
        tile.Picture = tile.Transform.Place(0, words / 2, picture, picture);
        tile.Words = tile.Transform.Label("", 0, (words - height) / 2 + 14, kind, Color.White, width: width - 20, height: lines > 1 ? words : 0);
    });
}
