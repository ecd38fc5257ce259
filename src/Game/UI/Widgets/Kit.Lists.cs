namespace Trovanites.Game;

partial class Kit
{
    /// `x` and `y` are the middle of its upper edge, as for all that hangs in it.
    public static ScrollRect ScrollList(this Transform parent, float x, float y, float width, float height, out RectTransform content) =>
        parent.ScrollList<ScrollRect>(x, y, width, height, out content);

    public static T ScrollList<T>(this Transform parent, float x, float y, float width, float height, out RectTransform content) where T : ScrollRect, new()
    {
        var port = parent.Group("List", x, y, width, height);
        port.Pivot = new(0.5f, 1);
        port.GameObject.Add<Viewport>();
        var surface = port.GameObject.Add<Image>();
        (surface.Color, surface.TakesInput) = (Color.Clear, true);
        var scroll = port.GameObject.Add<T>();
        content = port.Group("Content", 0, 0, width, height).Anchor(0.5f, 1);
        content.Pivot = new(0.5f, 1);
        scroll.Content = content;
        return scroll;
    }

    /// Rows one below the other; the list grows with them.
    public static ScrollRect StackList(this Transform parent, float x, float y, float width, float height, float spacing, out Stack rows) =>
        parent.StackList<ScrollRect>(x, y, width, height, spacing, out rows);

    public static T StackList<T>(this Transform parent, float x, float y, float width, float height, float spacing, out Stack rows) where T : ScrollRect, new()
    {
        var list = parent.ScrollList<T>(x, y, width, height, out var content);
        rows = content.GameObject.Add<Stack>();
        (rows.Spacing, rows.FitSize) = (spacing, true);
        return list;
    }

    /// Equal pieces at even steps, going down.
    public static T[] Column<T>(this Transform parent, int count, float x, float y, float step, Func<Transform, float, float, T> build)
    {
        var pieces = new T[count];
        for (int i = 0; i < count; i++) pieces[i] = build(parent, x, y - i * step);
        return pieces;
    }

    /// Equal pieces at even steps, from left to right around `x`.
    public static T[] Line<T>(this Transform parent, int count, float x, float y, float step, Func<Transform, float, float, T> build)
    {
        var pieces = new T[count];
        for (int i = 0; i < count; i++) pieces[i] = build(parent, x + (i - (count - 1) / 2f) * step, y);
        return pieces;
    }
}
