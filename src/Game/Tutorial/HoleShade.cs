namespace Trovanites.Game;

/// Darkens the screen around an opening.
sealed class HoleShade : Component
{
    const float Reach = 3000;

    public RectTransform hole = null!;
    Image above = null!, below = null!, left = null!, right = null!, rim = null!;

    protected override void OnLateUpdate()
    {
        var middle = hole.Position;
        var half = hole.Size / 2;
        float top = middle.Y + half.Y, bottom = middle.Y - half.Y;
        Put(above, -Reach, top, Reach, Reach);
        Put(below, -Reach, -Reach, Reach, bottom);
        Put(left, -Reach, bottom, middle.X - half.X, top);
        Put(right, middle.X + half.X, bottom, Reach, top);
        Put(rim, middle.X - half.X, bottom, middle.X + half.X, top);
        rim.Enabled = half.X > 0;
    }

    static void Put(Image side, float x0, float y0, float x1, float y1)
    {
        side.Rectangle.SizeDelta = new(MathF.Max(0, x1 - x0), MathF.Max(0, y1 - y0));
        side.Transform.Position = new((x0 + x1) / 2, (y0 + y1) / 2, 0);
    }

    public static HoleShade Build(Transform parent)
    {
        var shade = parent.Group("Dark").GameObject.Add<HoleShade>();
        Image Side() => shade.Transform.Surface(new(0.04f, 0.02f, 0.1f, 0.78f));
        (shade.above, shade.below, shade.left, shade.right) = (Side(), Side(), Side(), Side());
        shade.rim = shade.Transform.Picture("kit/opening", 0, 0, 0, 0);
        return shade;
    }
}
