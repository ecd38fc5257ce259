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

    /// A clear rectangle to tap.
    public static void Area(Transform parent, Vector2 at, Vector2 size, Action tapped)
    {
        var area = Surface(parent, at, size, "#00000000");
        area.TakesInput = true;
        area.GameObject.Add<Tap>().Tapped = tapped;
    }

    sealed class Tap : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public Action Tapped = null!;
        public void OnPointerDown(PointerEvent e) => Transform.LocalScale = new(0.97f);
        public void OnPointerUp(PointerEvent e) => Transform.LocalScale = Vector3.One;
        public void OnPointerClick(PointerEvent e) => Tapped();
    }
}
