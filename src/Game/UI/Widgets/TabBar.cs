/*
 * Builds a row of tab buttons above a coloured bar and keeps track of the chosen one. A click
 * calls Select, which stores the index, lets Show restyle the plates, words and bar, and then
 * raises OnSelected. Build is the way to make one, since it fills the list and the bar that Show
 * relies on.
 */
namespace Trovanites.Game;

/// The tabs of a pop-up. The chosen one is taller, and the bar below takes its colour.
public sealed class TabBar : Component
{
    const float Closed = 70, Open = 80, BarHeight = 14, Gap = 10;
    static readonly Color Resting = Color.Hex("#3B3170");

    readonly List<(Image Plate, Text Words, Color Color)> tabs = [];
    Image bar = null!;

    public int Selected { get; private set; }
    public event Action<int>? OnSelected;

    public BaseButton ButtonOf(int index) => tabs[index].Plate.GameObject.Get<BaseButton>()!;

    public void Select(int index)
    {
        // Selected begins at 0, so choosing the first tab right after Build raises nothing.
        if (index == Selected) return;
        Selected = index;
        Show();
        OnSelected.Raise(index);
    }

    void Show()
    {
        for (int i = 0; i < tabs.Count; i++)
        {
            var (plate, words, color) = tabs[i];
            bool isOpen = i == Selected;
            plate.Color = isOpen ? color : Resting;
            // The plate also covers the height of the bar: 94 when open, 84 when closed.
            plate.Rectangle.SetHeight((isOpen ? Open : Closed) + BarHeight);
            words.Color = isOpen ? Color.White : Palette.Soft;
        }
        // Needs at least one tab.
        bar.Color = tabs[Selected].Color;
    }

    /// `y` is the lower edge of the bar.
    public static TabBar Build(Transform parent, float x, float y, float width, params ReadOnlySpan<(string Words, Color Color)> tabs)
    {
        var root = parent.Group("Tabs", x, y, width, Open + BarHeight);
        root.Pivot = new(0.5f, 0);
        var made = root.GameObject.Add<TabBar>();
        float step = width / tabs.Length;
        for (int i = 0; i < tabs.Length; i++)
        {
            int index = i;
            // With a width of 600 and three tabs the step is 200, so the centres lie at -200, 0
            // and 200 and each plate is 190 wide.
            var button = root.Button<BaseButton>("kit/plate", (i - (tabs.Length - 1) / 2f) * step, 0, step - Gap, Closed);
            button.enablePressEffect = false;
            button.Rectangle.Anchor(0.5f, 0).Pivot = new(0.5f, 0);
            button.OnClick += () => made.Select(index);
            made.tabs.Add((button.Get<Image>()!, button.Transform.Label(tabs[i].Words, 0, BarHeight / 2, TextKind.Words, width: step - 50), tabs[i].Color));
        }
        made.bar = root.Surface(Color.White, 0, BarHeight / 2, width - Gap, BarHeight);
        made.bar.Rectangle.Anchor(0.5f, 0);
        made.Show();
        return made;
    }
}
