namespace Trovanites.Game;

/// The pieces that all screens are laid out from. Places count from the middle of the parent; on a pop-up's `Panel`, below `Top` and in lists from the middle of the upper edge.
public static partial class Kit
{
    /// Holds pieces that belong together.
    public static RectTransform Group(this Transform parent, string name, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        var group = GameObject.Rect(name, parent).Rectangle;
        if (parent is RectTransform { Pivot: { X: 0.5f, Y: 1 } }) group.Anchor(0.5f, 1);
        group.SizeDelta = new(width, height);
        group.AnchoredPosition = new(x, y);
        return group;
    }

    /// Its origin is the middle of the parent's upper edge.
    public static RectTransform Top(this RectTransform parent) => parent.Group("Top").Anchor(0.5f, 1);

    /// In its own size unless told. Keeps its proportions, unless it is made to stretch.
    public static Image Picture(this Transform parent, string picture, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        var sprite = Art.Sprite(picture);
        var image = parent.Group(picture, x, y, width > 0 ? width : sprite?.Width ?? 100, height > 0 ? height : sprite?.Height ?? 100).GameObject.Add<Image>();
        image.Sprite = sprite;
        image.KeepsAspect = sprite is { IsSliced: false };
        return image;
    }

    /// For a picture that comes later.
    public static Image Place(this Transform parent, float x, float y, float width, float height)
    {
        var image = parent.Group("Picture", x, y, width, height).GameObject.Add<Image>();
        image.KeepsAspect = true;
        return image;
    }

    public static Image Surface(this Transform parent, Color color, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        var image = parent.Group("Surface", x, y, width, height).GameObject.Add<Image>();
        image.Color = color;
        return image;
    }

    /// With a width it shrinks to fit; with a height too it breaks into lines.
    public static Text Label(this Transform parent, string value, float x, float y, TextKind kind, Color? color = null, TextAlign align = TextAlign.Center, float width = 0, float height = 0)
    {
        var text = parent.Group("Text", x, y, width, height > 0 ? height : kind.Size * 1.3f).GameObject.Add<Text>();
        (text.Value, text.Size, text.Font, text.Color, text.Align, text.Wrap) = (value, kind.Size, kind.Font, color ?? kind.Color, align, height > 0);
        if (width > 0) text.MinSize = MathF.Min(kind.Size, 18);
        text.Rectangle.Pivot = new((int)align % 3 * 0.5f, 0.5f);
        return text;
    }

    /// Icon and number: "gold 48.2K". Pieces fly from and to its icon.
    public static Text Amount(this Transform parent, Util.SpriteType type, string value, float x, float y, TextKind? kind = null, TextAlign align = TextAlign.Left, float width = 0)
    {
        var text = parent.Label("", x, y, kind ?? TextKind.Amount, align: align, width: width);
        text.PictureScale = 1.3f;
        Util.SetTextWithSprite(text, type, value);
        return text;
    }

    /// The same on a dark plate.
    public static Text Counter(this Transform parent, Util.SpriteType type, string value, float x, float y, float width = 300, float height = 66) =>
        parent.Picture("kit/pill", x, y, width, height).Transform.Amount(type, value, 0, 1, align: TextAlign.Center, width: width - 30);

    /// What the player owns, on such a plate. It keeps itself right.
    public static Text Balance(this Transform parent, Util.SpriteType currency, float x, float y, float width = 300, float height = 66)
    {
        var text = parent.Counter(currency, "", x, y, width, height);
        Game.Balance.Keep(text, currency);
        return text;
    }

    /// A bar on its ground. What stands on it is laid onto the bar: `bar.Transform.Label("3/5", 0, 0, TextKind.Number)`.
    public static ProgressBar Bar(this Transform parent, float x, float y, float width, float height = 48, string fill = "kit/bar-charge") =>
        parent.Picture("kit/bar", x, y, width, height).Transform.Filling(fill);

    /// A second one on the same ground, which covers what both show.
    public static ProgressBar Over(this ProgressBar under, string fill = "kit/bar-charge") => under.Transform.Parent!.Filling(fill);

    static ProgressBar Filling(this Transform ground, string fill)
    {
        const float Rim = 4;
        var size = ground.GetRectSize() - new Vector2(2 * Rim);
        var image = ground.Picture(fill, 0, 0, size.X, size.Y);
        image.Kind = ImageKind.Filled;
        var bar = image.GameObject.Add<ProgressBar>();
        bar.bar = image;
        return bar;
    }

    /// Shines while shown: the next step fills the bar. Hidden until then.
    public static GameObject Flash(this ProgressBar bar, float width, float height)
    {
        var flash = bar.Transform.Surface(Color.White.WithAlpha(0), 0, 0, width, height);
        var shine = flash.GameObject.Add<ShineEffect>();
        (shine.playOnEnable, shine.isLoop, shine.interval, shine.defaultColor, shine.effectColor) = (true, true, 0.6f, flash.Color, Color.White.WithAlpha(0.5f));
        flash.GameObject.SetActive(false);
        return flash.GameObject;
    }

    /// News: a number or "!" over the upper right corner. It bounces while shown.
    public static BounceEffect Badge(this Transform parent, float x, float y, out Text number)
    {
        var badge = parent.Picture("kit/badge-alert", x, y).GameObject.Add<BounceEffect>();
        badge.playOnEnable = true;
        number = badge.Transform.Label("!", 0, 1, TextKind.Number, width: 40);
        return badge;
    }

    /// The same, bobbing; hidden until it is toggled on.
    public static FloatEffect BobbingBadge(this Transform parent, float x, float y, out Text number)
    {
        var badge = parent.Picture("kit/badge-alert", x, y).Bobbing(0, 10, 0.35f);
        number = badge.Transform.Label("!", 0, 1, TextKind.Number, width: 40);
        return badge.Hidden();
    }

    /// The round "i", which becomes a moving mark while something waits behind it.
    public static void ShowNews(this LoopedEffect info, bool isNew)
    {
        info.Get<Image>()!.Sprite = Art.Sprite(isNew ? "kit/badge-alert" : "kit/info");
        info.Move(isNew);
    }

    /// How much more an event brings: "x2". Hidden until it runs.
    public static BounceEffect BonusBadge(this Transform parent, float x, float y, out Text factor)
    {
        var badge = parent.Picture("kit/badge-good", x, y, 96, 96).GameObject.Add<BounceEffect>();
        badge.playOnEnable = true;
        factor = badge.Transform.Label("", 0, 1, TextKind.Number, width: 80);
        return badge.Hidden();
    }

    /// A heading over a part of a screen.
    public static Text Header(this Transform parent, string words, float x, float y, float width = 0) =>
        parent.Label(words, x, y, TextKind.Heading, align: TextAlign.Left, width: width);

    /// A plain plate in any colour, for lines, name bands and tabs.
    public static Image Plate(this Transform parent, Color color, float x, float y, float width, float height)
    {
        var plate = parent.Picture("kit/plate", x, y, width, height);
        plate.Color = color;
        return plate;
    }

    /// A framed field for masks, runes and rewards, in the colour of its rarity.
    public static Image Tile(this Transform parent, RarityType rarity, float x, float y, float width, float height) =>
        parent.Picture(TileOf(rarity), x, y, width, height);

    /// A line of a list.
    public static Image Row(this Transform parent, float y, float width = 1080, float height = 200) => parent.Picture("kit/row", 0, y, width, height);

    /// Whoever isn't found yet is a shape in the dark.
    public static void ShowFound(this Renderer figure, bool isFound)
    {
        figure.Color = isFound ? Color.White : Palette.Unfound;
        if (figure.GameObject.Get<Silhouette>() is not { } shape)
        {
            if (isFound) return;
            shape = figure.GameObject.Add<Silhouette>();
            (shape.Color, shape.Rim) = (Palette.Unfound, Palette.Edge);
        }
        shape.Enabled = !isFound;
    }

    public static string TileOf(RarityType rarity) => "kit/tile-" + rarity.ToString().ToLowerInvariant();
    public static string PopUpOf(RarityType rarity) => "kit/popup-" + rarity.ToString().ToLowerInvariant();
}
