/*
 * Makes the images, labels, buttons, fields and whole pages that gallery pages are put together
 * from. Picture is the base: Surface colors its image, while Button, Choose and Field set theirs
 * up as a ground for other pieces. Taps reach the caller's action through the Tap component, which
 * Button and Area add. Choose lays two clear areas over one button, and these step the Index of
 * its Choice.
 */
namespace Trovanites.Gallery;

/// The few pieces that pages are made of.
static class Kit
{
    public static Image Surface(Transform parent, Vector2 at, Vector2 size, string color)
    {
        var image = Picture(parent, "white", at, size);
        image.Color = Color.Hex(color);
        return image;
    }

    public static Image Picture(Transform parent, string key, Vector2 at, Vector2 size = default)
    {
        var image = GameObject.Rect(key, parent).Add<Image>();
        image.Sprite = Art.Sprite(key);
        image.SetNativeSize();
        // A size of zero counts as not given, because that is the default; the native size set
        // just before then stays.
        if (size != default) image.Rectangle.SizeDelta = size;
        image.Rectangle.AnchoredPosition = at;
        return image;
    }

    public static Text Label(Transform parent, string value, Vector2 at, float size = 32, float width = 1000)
    {
        var text = GameObject.Rect("label", parent).Add<Text>();
        text.Rectangle.SizeDelta = new(width, size * 1.4f);
        text.Rectangle.AnchoredPosition = at;
        (text.Value, text.Size) = (value, size);
        return text;
    }

    public static Image Button(Transform parent, string value, Vector2 at, float width, Action tapped)
    {
        var image = Picture(parent, "kit/button-secondary", at, new(width, 84));
        image.TakesInput = true;
        image.GameObject.Add<Tap>().Tapped = tapped;
        Label(image.Transform, value, default, 36, width);
        return image;
    }

    public static Transform Page(string name)
    {
        var page = Canvas.Create(name, 0).Transform;
        Surface(page, default, new(1080, 1920), "#1F1842");
        return page;
    }

    /// In rows of four.
    public static void Buttons(Transform parent, float y, params (string Name, Action Tapped)[] buttons)
    {
        // The remainder picks the column and the whole division the row. Button 5 with y = 840
        // gets x = 1 * 256 - 384 = -128 and y = 840 - 96 = 744. A width of 246 and a height of 84
        // leave gaps of 10 and 12 between neighbours.
        for (int i = 0; i < buttons.Length; i++) Button(parent, buttons[i].Name, new(i % 4 * 256 - 384, y - i / 4 * 96), 246, buttons[i].Tapped);
    }

    /// A text of several lines between here and the lower edge.
    public static Text Message(Transform parent, float y)
    {
        var text = Label(parent, "", default, 30, 1000);
        (text.Wrap, text.Align) = (true, TextAlign.Left);
        // With the pivot on the top edge, y says where the text begins and its height reaches
        // downwards from there.
        text.Rectangle.Pivot = new(0.5f, 1);
        text.Rectangle.AnchoredPosition = new(0, y);
        // Keeps the lower edge at -940 whatever y is: for y = 500 the height is 1440, and 500 -
        // 1440 = -940. That is 20 above the edge of a page 1920 high.
        text.Rectangle.SetHeight(y + 940);
        return text;
    }

    public static InputField Field(Transform parent, string placeholder, Vector2 at, float width)
    {
        var ground = Picture(parent, "kit/pill", at, new(width, 70));
        ground.TakesInput = true;
        var field = InputField.Create(placeholder, ground.Transform);
        field.Rectangle.Fill(0, 0, 0, 0);
        field.Placeholder!.Value = placeholder;
        return field;
    }

    /// One of several: the halves of the button turn the pages.
    public static Choice Choose(Transform parent, Vector2 at, float width, params IEnumerable<string> options)
    {
        var choice = Picture(parent, "kit/button-secondary", at, new(width, 84)).GameObject.Add<Choice>();
        choice.Label = Label(choice.Transform, "", default, 34, width - 120);
        choice.Label.MinSize = 16;
        Label(choice.Transform, "<", new(30 - width / 2, 0), 44, 50);
        Label(choice.Transform, ">", new(width / 2 - 30, 0), 44, 50);
        // Each area is half the width and centred a quarter from the middle, so the two meet
        // without overlapping. For a width of 400 they cover -200 to 0 and 0 to 200.
        Area(choice.Transform, new(-width / 4, 0), new(width / 2, 84), () => choice.Index--);
        Area(choice.Transform, new(width / 4, 0), new(width / 2, 84), () => choice.Index++);
        // Must come after Label is set, because SetOptions writes the first option into it.
        choice.SetOptions(options);
        return choice;
    }

    public sealed class Choice : Component
    {
        public Text Label = null!;
        string[] options = [];
        int index;

        public event Action<int>? OnChanged;

        public string Text => options.Length > 0 ? options[index] : "";

        public int Index
        {
            get => index;
            set
            {
                // Without options there is nothing to step to, and the remainder below would
                // divide by zero. The event isn't raised either.
                if (options.Length == 0) return;
                // Adding the length lets a step back from the first option wrap to the last: of
                // three options, -1 becomes 2 and 3 becomes 0. The value must be no lower than
                // minus the length, since a remainder in C# keeps its sign.
                index = (value + options.Length) % options.Length;
                Label.Value = Text;
                OnChanged.Raise(index);
            }
        }

        /// <summary>
        /// Copies the names and goes back to the first one without raising OnChanged, so a listener
        /// that needs the starting option has to read Index or Text itself.
        /// </summary>
        public void SetOptions(IEnumerable<string> names)
        {
            (options, index) = ([.. names], 0);
            Label.Value = Text;
        }
    }

    /// A clear rectangle to tap.
    public static void Area(Transform parent, Vector2 at, Vector2 size, Action tapped)
    {
        // The image is there only to receive the pointer. Tap shrinks this clear image and not
        // what lies beneath it, so a press on an area doesn't show.
        var area = Surface(parent, at, size, "#00000000");
        area.TakesInput = true;
        area.GameObject.Add<Tap>().Tapped = tapped;
    }

    /// <summary>
    /// Shrinks its object to 97% while pressed and runs the action on the click. Tapped has to be
    /// set right after the component is added, as the click calls it without a null check.
    /// </summary>
    sealed class Tap : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public Action Tapped = null!;
        public void OnPointerDown(PointerEvent e) => Transform.LocalScale = new(0.97f);
        public void OnPointerUp(PointerEvent e) => Transform.LocalScale = Vector3.One;
        public void OnPointerClick(PointerEvent e) => Tapped();
    }
}
