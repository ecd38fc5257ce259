namespace Trovanites.Game;

/// The pieces from which all screens are laid out. Places count from the middle of the parent, or from the upper edge on a `Panel`.
public static class Kit
{
    public static readonly Color SoftText = Color.Hex("#C3B8EE"), GoldText = Color.Hex("#FFD95E"), TooDear = Color.Hex("#FF9A9A"), Ink = Color.Hex("#1B1532"),
        Ground = Color.Hex("#2A2052"), Good = Color.Hex("#6FDC6A"), Harm = Color.Hex("#FF5A5F");

    public static Color Of(RarityType rarity) => rarity switch
    {
        RarityType.Rare => Color.Hex("#4FA8FF"),
        RarityType.Epic => Color.Hex("#C06BFF"),
        RarityType.Legendary => Color.Hex("#FFB52E"),
        _ => Color.Hex("#B8C0D4"),
    };

    /// Holds pieces that belong together.
    public static RectTransform Group(this Transform parent, string name, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        var group = GameObject.Rect(name, parent).Rectangle;
        group.SizeDelta = new(width, height);
        group.AnchoredPosition = new(x, y);
        return group;
    }

    /// A picture in its own size unless told. "white" is a plain surface.
    public static Image Picture(this Transform parent, string picture, float x = 0, float y = 0, float width = 0, float height = 0)
    {
        var sprite = Art.Sprite(picture);
        var image = parent.Group(picture, x, y, width > 0 ? width : sprite?.Width ?? 100, height > 0 ? height : sprite?.Height ?? 100).GameObject.Add<Image>();
        image.Sprite = sprite;
        image.KeepsAspect = sprite is { IsSliced: false } && picture != "white";
        return image;
    }

    /// With a width it shrinks to fit; with `wrap` it takes several lines.
    public static Text Label(this Transform parent, string value, float x, float y, float size, Color? color = null, TextAlign align = TextAlign.Center, float width = 0, bool wrap = false, float height = 0)
    {
        var text = parent.Group("Text", x, y, width, height > 0 ? height : size * 1.3f).GameObject.Add<Text>();
        (text.Value, text.Size, text.Color, text.Align, text.Wrap) = (value, size, color ?? Color.White, align, wrap);
        if (width > 0) text.MinSize = MathF.Min(size, 22);
        if (align != TextAlign.Center) text.Rectangle.Pivot = new(align == TextAlign.Left ? 0 : 1, 0.5f);
        if (size < 36) text.Font = Font.Bold;
        return text;
    }

    public static T Button<T>(this Transform parent, string picture, float x, float y, float width = 0, float height = 0) where T : BaseButton, new()
    {
        var image = parent.Picture(picture, x, y, width, height);
        image.TakesInput = true;
        var button = image.GameObject.Add<T>();
        (button.enablePressEffect, button.findScrollRect) = (true, true);
        return button;
    }

    /// "primary", "secondary", "price": the words stand on it, and it greys when it can't be used.
    public static ImageButton TextButton(this Transform parent, string text, float x, float y, float width = 420, float height = 130, string look = "primary") =>
        parent.TextButton<ImageButton>(text, x, y, width, height, look);

    public static T TextButton<T>(this Transform parent, string text, float x, float y, float width = 420, float height = 130, string look = "primary") where T : ImageButton, new()
    {
        var button = parent.Button<T>("kit/button-" + look, x, y, width, height);
        var ground = button.GameObject.Add<ToggleImage>();
        (ground.image, ground.enabledSprite, ground.disabledSprite) = (button.Get<Image>()!, Art.Sprite("kit/button-" + look), Art.Sprite("kit/button-disabled"));
        var label = button.GameObject.Add<ToggleRichText>();
        label.textLabel = button.Transform.Label(text, 0, 4, MathF.Min(46, height * 0.4f), width: width - 50);
        button.toggleGraphics = [ground, label];
        return button;
    }

    public static Text LabelOf(this ImageButton button) => ((ToggleRichText)button.toggleGraphics[1]).textLabel;

    public static ImageButton CloseButton(this Transform parent, float x, float y)
    {
        var button = parent.Button<ImageButton>("kit/close", x, y, 88, 88);
        button.enabledAudio = AudioItem.UI_UNSELECT;
        return button;
    }

    /// Value, icon first: "gold 48.2K".
    public static Text Amount(this Transform parent, Util.SpriteType type, string value, float x, float y, float size = 44, TextAlign align = TextAlign.Left, float width = 0)
    {
        var text = parent.Label("", x, y, size, align: align, width: width);
        Util.SetTextWithSprite(text, type, value);
        return text;
    }

    /// A bar with its ground. The text lies on it.
    public static ProgressBar Bar(this Transform parent, string fill, float x, float y, float width, float height)
    {
        parent.Picture("kit/bar", x, y, width, height);
        var image = parent.Picture(fill, x, y, width - 8, height - 8);
        (image.Kind, image.KeepsAspect) = (ImageKind.Filled, false);
        var bar = image.GameObject.Add<ProgressBar>();
        bar.bar = image;
        return bar;
    }

    /// A number or "!" over the upper right corner.
    public static Text Badge(this Transform parent, float x, float y, string value = "!")
    {
        var badge = parent.Picture("kit/badge-alert", x, y, 52, 52);
        badge.KeepsAspect = false;
        return badge.Transform.Label(value, 0, 1, 32);
    }

    public static ScrollRect ScrollList(this Transform parent, float x, float y, float width, float height, out RectTransform content)
    {
        var port = parent.Group("List", x, y, width, height);
        port.Pivot = new(0.5f, 1);
        port.GameObject.Add<Viewport>();
        var surface = port.GameObject.Add<Image>();
        (surface.Color, surface.TakesInput) = (Color.Clear, true);
        var scroll = port.GameObject.Add<ScrollRect>();
        content = port.Group("Content", 0, 0, width, height);
        content.AnchorMin = content.AnchorMax = content.Pivot = new(0.5f, 1);
        scroll.Content = content;
        return scroll;
    }

    /// Its origin is the middle of the parent's upper edge.
    public static RectTransform Top(this RectTransform parent)
    {
        var top = parent.Group("Top");
        top.Anchor(0.5f, 1);
        return top;
    }
}
