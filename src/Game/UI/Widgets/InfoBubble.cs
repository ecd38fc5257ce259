namespace Trovanites.Game;

/// A field that tells of something, with a pointer to it. Wherever it points, the field keeps to the middle of the screen.
public class InfoBubble : Component
{
    public static readonly Vector2 Short = new(350, 104), Long = new(900, 104), Tall = new(900, 129), Taller = new(900, 160);

    public const float Growth = 0.1f;
    const float Gap = 12;

    protected Image field = null!;
    Image pointer = null!;
    Text? words;

    public bool IsShown { get; private set; }

    /// A short one stays with its pointer.
    public void Show(Vector3 place, string text, Vector2 size, bool hangs = false)
    {
        words!.Value = text;
        words.Rectangle.SizeDelta = size - new Vector2(50, 20);
        field.Rectangle.SizeDelta = size;
        PointAt(place, hangs);
        Toggle(true);
        if (size == Short) field.Rectangle.SetAnchoredPositionX(0);
    }

    /// In front of all that stands beside it. `hangs`: below the place.
    public void PointAt(Vector3 place, bool hangs = false)
    {
        int up = hangs ? -1 : 1;
        field.Rectangle.Pivot = new(0.5f, hangs ? 1 : 0);
        field.Rectangle.SetAnchoredPositionY(up * Gap);
        pointer.Transform.LocalScale = new(1, up, 1);
        Transform.SetPositionXY(place);
        Transform.SetAsLast();
    }

    public void Toggle(bool isShow, float duration = Growth)
    {
        Tweens.Complete(this);
        if (!isShow && !IsShown) return;
        IsShown = isShow;
        if (isShow)
        {
            GameObject.SetActive(true);
            Transform.LocalScale = Vector3.Zero;
            field.Rectangle.SetAnchoredPositionX(-Rectangle.AnchoredPosition.X);
        }
        Transform.ScaleTo(isShow ? 1 : 0, duration).Unscaled().Id(this).OnComplete(() => GameObject.SetActive(IsShown));
    }

    /// Scrolled out of sight, where it would still take the next tap, or Escape. While it grows, its list may yet make room for it.
    public bool IsLostIn(ScrollRect list)
    {
        static Rect PlaceOf(Component part) => part.Rectangle.Rect.In(part.Transform.World);
        return IsShown && Transform.LocalScale == Vector3.One && PlaceOf(list).Intersect(PlaceOf(field)).Height == 0;
    }

    public static InfoBubble Build(Transform parent)
    {
        var bubble = Build<InfoBubble>(parent, "kit/row", Long);
        bubble.words = bubble.field.Transform.Label("", 0, 0, TextKind.Words, width: 850, height: 84);
        return bubble;
    }

    protected static T Build<T>(Transform parent, string ground, Vector2 size) where T : InfoBubble, new()
    {
        var bubble = parent.Group("Bubble").GameObject.Add<T>();
        bubble.field = bubble.Transform.Picture(ground, 0, 0, size.X, size.Y);
        bubble.pointer = bubble.Transform.Picture("kit/tab-mark");
        return bubble.Hidden();
    }
}
