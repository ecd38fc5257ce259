/*
 * Builds the buttons of the game's look as extension methods on a parent transform. `Button` makes
 * a picture that takes input and carries the component; the text, price and icon buttons add their
 * content to it and fill `toggleGraphics`, through which `ImageButton` shows whether it is
 * enabled. `SmallButton` goes another way, placing its picture on an unseen `TapArea`. Methods
 * such as `Dear` and `WayOut` return the button, so calls can be chained.
 */
namespace Trovanites.Game;

partial class Kit
{
    /// <summary>
    /// The least side of a small button's tap area: a picture of 64 still gets 88 by 88.
    /// </summary>
    const float LeastTouch = 88;

    /// <summary>
    /// `findScrollRect` makes the button look for a list among its parents when it starts, so a
    /// drag that begins on it still scrolls.
    /// </summary>
    public static T Button<T>(this Transform parent, string picture, float x, float y, float width = 0, float height = 0) where T : BaseButton, new()
    {
        var image = parent.Picture(picture, x, y, width, height);
        image.TakesInput = true;
        var button = image.GameObject.Add<T>();
        (button.enablePressEffect, button.findScrollRect) = (true, true);
        return button;
    }

    /// "primary" for the one step forward, "price" for what costs something, "secondary" for everything else.
    public static ImageButton TextButton(this Transform parent, string words, float x, float y, float width = 420, float height = 130, string look = "primary") =>
        parent.TextButton<ImageButton>(words, x, y, width, height, look);

    public static T TextButton<T>(this Transform parent, string words, float x, float y, float width = 420, float height = 130, string look = "primary") where T : ImageButton, new()
    {
        // `look` is part of the picture's name, so "kit/button-" with it must exist as a sprite.
        var button = parent.Button<T>("kit/button-" + look, x, y, width, height);
        var label = button.Transform.Label(words, 0, height * 0.03f, height < 110 ? TextKind.Words : TextKind.Name, width: width - 50);
        // The order counts: `LabelOf` takes the second entry and casts it to `ToggleRichText`.
        button.toggleGraphics = [button.GroundToggle(look), button.WordsToggle(label)];
        // The "price" look alone makes the button dear; others need `Dear`.
        button.isDear = look == "price";
        return button;
    }

    /// Words above, price with icon below; without words only the price. Grey when it can't be used, mostly for its price: `whenOff` colours that.
    public static PriceButton PriceButton(this Transform parent, string words, Util.SpriteType currency, string price, float x, float y, float width = 420, float height = 130,
        Color? whenOff = null)
    {
        var button = parent.Button<PriceButton>("kit/button-price", x, y, width, height);
        bool hasWords = words != "";
        // At a height of 130 this is 36.4 with words and 54.6 without, but no more than the
        // heading's size. The words get nine tenths of it.
        float size = MathF.Min(TextKind.Heading.Size, height * (hasWords ? 0.28f : 0.42f));
        button.Words = button.Transform.Label(words, 0, height * 0.19f, size * 0.9f, width: width - 40);
        // With words the price sits below the middle, at -16.9 for a height of 130; alone it sits
        // slightly above, at 3.9.
        button.Price = button.Transform.Label("", 0, height * (hasWords ? -0.13f : 0.03f), size, width: width - 40);
        // Made after the labels, because `WordsToggle` keeps the colour a text has at that moment.
        button.toggleGraphics = [button.GroundToggle("price"), button.WordsToggle(button.Words), button.WordsToggle(button.Price, whenOff ?? Palette.TooDear)];
        // Comes last, when the labels for words and price have been assigned.
        button.Show(currency, price);
        return button;
    }

    /// Nobody gives it up unread.
    public static T Dear<T>(this T button) where T : BaseButton
    {
        // `BaseButton` reports this through `IPointerClick.IsDear`.
        button.isDear = true;
        return button;
    }

    /// Quick clicks go on from it to the next window that closes, or the next reward.
    public static T WayOut<T>(this T button) where T : BaseButton
    {
        // Its clicks then name `Repeats.WayOut` as their series instead of the button itself, so
        // different buttons of this kind share one series.
        button.repeats = Repeats.WayOut;
        return button;
    }

    /// A square with a picture.
    public static ImageButton IconButton(this Transform parent, string icon, float x, float y, float size = 120, string look = "secondary") =>
        parent.IconButton<ImageButton>(icon, x, y, size, look);

    public static T IconButton<T>(this Transform parent, string icon, float x, float y, float size = 120, string look = "secondary") where T : ImageButton, new()
    {
        var button = parent.Button<T>("kit/button-" + look, x, y, size, size);
        var picture = button.Transform.Picture(icon, 0, size * 0.03f, size * 0.72f, size * 0.72f);
        // When disabled, the ground changes its picture and the icon turns half transparent. There
        // is no text toggle here, so `LabelOf` doesn't fit such a button.
        button.toggleGraphics = [button.GroundToggle(look), picture.Toggle(Color.White, Color.White.WithAlpha(0.5f))];
        return button;
    }

    public static ImageButton CloseButton(this Transform parent, float x, float y)
    {
        var button = parent.Button<ImageButton>("kit/close", x, y);
        // Closing sounds like the disabled click of other buttons, whose default is the same item.
        button.enabledAudio = AudioItem.UI_UNSELECT;
        return button;
    }

    /// The round "i".
    public static ImageButton InfoButton(this Transform parent, float x, float y, float size = 64) => parent.SmallButton<ImageButton>("kit/info", x, y, size);

    /// Takes taps unseen; without a size, all over its parent.
    public static T TapArea<T>(this Transform parent, float x = 0, float y = 0, float width = 0, float height = 0) where T : Component, new()
    {
        // A surface with a clear colour isn't seen but can still take input.
        var area = parent.Surface(Color.Clear, x, y, width, height);
        area.TakesInput = true;
        // The width alone decides: at 0 or less the area fills its parent, whatever height was
        // given.
        if (width <= 0) area.Rectangle.Fill();
        return area.GameObject.Add<T>();
    }

    /// A small picture that is easier to hit than it is large.
    public static T SmallButton<T>(this Transform parent, string picture, float x, float y, float size) where T : BaseButton, new()
    {
        // Only the tap area is enlarged; the picture below keeps `size`.
        var button = parent.TapArea<T>(x, y, MathF.Max(size, LeastTouch), MathF.Max(size, LeastTouch));
        button.Transform.Picture(picture, 0, 0, size, size);
        (button.enablePressEffect, button.findScrollRect) = (true, true);
        return button;
    }

    /// Its two colours, or pictures. Buttons switch them by their `toggleGraphics`.
    public static ToggleImage Toggle(this Image picture, Color enabled, Color disabled)
    {
        // The toggle sits on the picture's own object and only holds the two looks; it changes
        // nothing until its `IsEnabled` is set.
        var toggle = picture.GameObject.Add<ToggleImage>();
        toggle.image = picture;
        (toggle.enabledTint, toggle.disabledTint) = (enabled, disabled);
        return toggle;
    }

    public static ToggleImage Toggle(this Image picture, string enabled, string disabled)
    {
        var toggle = picture.GameObject.Add<ToggleImage>();
        toggle.image = picture;
        (toggle.enabledSprite, toggle.disabledSprite) = (Art.Sprite(enabled), Art.Sprite(disabled));
        return toggle;
    }

    /// <summary>
    /// Each look has its own enabled picture, but they share one for disabled.
    /// </summary>
    static ToggleImage GroundToggle(this ImageButton button, string look) => button.Get<Image>()!.Toggle("kit/button-" + look, "kit/button-disabled");

    static ToggleRichText WordsToggle(this ImageButton button, Text text, Color? disabled = null)
    {
        // Added to the button's object, not the text's, so a price button carries two of them. The
        // text's present colour becomes the enabled one; a colour set on the text later would be
        // lost at the next switch.
        var words = button.GameObject.Add<ToggleRichText>();
        (words.textLabel, words.enabledTint, words.disabledTint) = (text, text.Color, disabled ?? Palette.Soft);
        return words;
    }

    /// What a text button says.
    public static Text LabelOf(this ImageButton button) => ((ToggleRichText)button.toggleGraphics[1]).textLabel!;
}
