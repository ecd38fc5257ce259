namespace Trovanites.Desktop;

/// Where the canvas lies in the window, in pixels from the upper left corner.
readonly record struct Letterbox(int X, int Y, int Width, int Height, int WindowHeight)
{
    public static Letterbox Fit(int width, int height)
    {
        float scale = MathF.Min(width / 1080f, height / 1920f);
        int w = Math.Max(1, (int)MathF.Round(1080 * scale)), h = Math.Max(1, (int)MathF.Round(1920 * scale));
        return new((width - w) / 2, (height - h) / 2, w, h, height);
    }

    /// Window pixels for one canvas unit.
    public float Scale => Width / 1080f;

    /// Canvas units from the lower left corner.
    public Vector2 ToScreen(float x, float y) => new((x - X) * 1080 / Width, 1920 - (y - Y) * 1920 / Height);

    public Vector2 ToWindow(Vector2 screen) => new(X + screen.X * Width / 1080, Y + (1920 - screen.Y) * Height / 1920);

    /// As OpenGL counts: pixels from the lower left corner of the window.
    public void Scissor(Rect area, out int x, out int y, out int width, out int height)
    {
        int below = WindowHeight - Y - Height;
        x = X + (int)MathF.Round((area.X + 540) * Width / 1080);
        y = below + (int)MathF.Round((area.Y + 960) * Height / 1920);
        width = Math.Max(0, X + (int)MathF.Round((area.X + area.Width + 540) * Width / 1080) - x);
        height = Math.Max(0, below + (int)MathF.Round((area.Y + area.Height + 960) * Height / 1920) - y);
    }
}
