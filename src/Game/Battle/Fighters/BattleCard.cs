/*
 * Builds the parts of a fighter's card as plain UI objects: a frame, groups, pictures, bars and
 * numbers. Frame comes first, as its transform is the parent for the rest; Bar and Fill are both
 * built on Picture.
 */
namespace Trovanites.Game;

/// The pieces of which the small cards of heroes and monsters are made. Heights count from the card's lower edge.
static class BattleCard
{
    const float Rim = 4;

    public static GameObject Frame(string name, Transform parent, float width, float height)
    {
        var card = GameObject.Rect(name, parent);
        // The pivot at the middle of the lower edge is what makes a child's y a height above that
        // edge, and x = 0 the card's centre line.
        card.Rectangle.Pivot = new(0.5f, 0);
        card.Rectangle.SetSize(width, height);
        var ground = card.Add<Image>();
        ground.Sprite = Art.Sprite("kit/row");
        return card;
    }

    /// Holds pieces that are shown together.
    public static GameObject Group(string name, Transform card)
    {
        var group = GameObject.Rect(name, card);
        group.Transform.LocalPosition = Vector3.Zero;
        return group;
    }

    public static Image Picture(Transform parent, string? picture, float width, float height, float y, float x = 0)
    {
        var image = GameObject.Rect(picture ?? "Picture", parent).Add<Image>();
        if (picture != null) image.Sprite = Art.Sprite(picture);
        // Without a name the sprite is set later by the caller and keeps its proportions; a named
        // picture is stretched to the given size.
        image.KeepsAspect = picture == null;
        image.Rectangle.SetSize(width, height);
        image.Transform.LocalPosition = new(x, y, 0);
        return image;
    }

    public static ProgressBar Bar(Transform parent, string fill, float width, float height, float y)
    {
        // The trough is made before the fill, which is inset by Rim on each side: a bar of 100 by
        // 20 gets a fill of 92 by 12, and starts full.
        Picture(parent, "kit/bar", width, height, y);
        return Fill(parent, fill, width, height, y);
    }

    public static ProgressBar Fill(Transform parent, string fill, float width, float height, float y)
    {
        var image = Picture(parent, fill, width - 2 * Rim, height - 2 * Rim, y);
        image.Kind = ImageKind.Filled;
        var bar = image.GameObject.Add<ProgressBar>();
        bar.bar = image;
        bar.Value = 1;
        return bar;
    }

    public static Text Number(Transform parent, float y)
    {
        var text = GameObject.Rect("Number", parent).Add<Text>();
        text.Size = 26;
        text.Transform.LocalPosition = new(0, y, 0);
        return text;
    }
}
