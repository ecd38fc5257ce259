namespace Trovanites.Desktop;

/// Where the canvas lies in the window, in pixels from the upper left corner.
readonly record struct Letterbox(int X, int Y, int Width, int Height, int WindowHeight)
{
    static Vector2 Canvas => Screen.DefaultSize;

    public static Letterbox Fit(int width, int height)
    {
        float scale = MathF.Min(width / Canvas.X, height / Canvas.Y);
        int w = Math.Max(1, (int)MathF.Round(Canvas.X * scale)), h = Math.Max(1, (int)MathF.Round(Canvas.Y * scale));
        return new((width - w) / 2, (height - h) / 2, w, h, height);
    }

    /// Window pixels for one canvas unit.
    public float Scale => Width / Canvas.X;

    /// Canvas units from the lower left corner.
    public Vector2 ToScreen(float x, float y) => new((x - X) * Canvas.X / Width, Canvas.Y - (y - Y) * Canvas.Y / Height);

    public Vector2 ToWindow(Vector2 screen) => new(X + screen.X * Width / Canvas.X, Y + (Canvas.Y - screen.Y) * Height / Canvas.Y);

    /// As OpenGL counts: pixels from the lower left corner of the window.
    public void Scissor(Rect area, out int x, out int y, out int width, out int height)
    {
        Vector2 from = Pixels(area.Min), to = Pixels(area.Min + area.Size);
        (x, y) = (X + (int)from.X, WindowHeight - Y - Height + (int)from.Y);
        (width, height) = ((int)MathF.Max(0, to.X - from.X), (int)MathF.Max(0, to.Y - from.Y));
    }

    Vector2 Pixels(Vector2 drawn) => Vector2.Round((drawn + Screen.Middle) * new Vector2(Width, Height) / Canvas);
}
