namespace Trovanites.Game;

/// The way of a branch: down its side, then inwards to the talent that joins both. It fills from the first talent on.
sealed class TalentBranchLine : Component
{
    public const float ItemFill = 0.107f, ProgressFill = 0.115f;
    const float Width = 22;

    Image down = null!, inwards = null!;
    float height, width, step;

    /// Five talents and the four links between them share it.
    public float FillAmount
    {
        get;
        set
        {
            field = value;
            float place = (value - ItemFill / 2) / (ItemFill + ProgressFill), length = place <= 3 ? place * step : 3 * step + (place - 3) * (height + width - 3 * step);
            down.FillAmount = Math.Clamp(length / height, 0, 1);
            inwards.FillAmount = Math.Clamp((length - height) / width, 0, 1);
        }
    }

    /// With that many talents connected after the first.
    public static float FillOf(int connected) => (connected + 1) * ItemFill + ProgressFill / 2 + connected * ProgressFill;

    public Tween FillTo(float amount, float duration) => Tweens.Make(this, static l => l.FillAmount, static (l, v) => l.FillAmount = v, amount, duration);

    public Tween FadeTo(float alpha, float duration) => Get<CanvasGroup>()!.FadeTo(alpha, duration);

    /// From the first talent at (x, 0) by `height` down, then to x = 0. Talents stand `step` apart.
    public static TalentBranchLine Build(Transform parent, float x, float top, float height, float step)
    {
        var root = parent.Group("Branch", x, top);
        root.GameObject.Add<CanvasGroup>();
        var line = root.GameObject.Add<TalentBranchLine>();
        (line.height, line.width, line.step) = (height, MathF.Abs(x), step);
        Part(root, Palette.Ink, 0, -height / 2, Width + 10, height + Width + 10);
        Part(root, Palette.Ink, -x / 2, -height, line.width + Width + 10, Width + 10);
        Part(root, Palette.Raised, 0, -height / 2, Width, height + Width);
        Part(root, Palette.Raised, -x / 2, -height, line.width + Width, Width);
        line.down = Part(root, Palette.Gold, 0, -height / 2, Width, height + Width);
        line.inwards = Part(root, Palette.Gold, -x / 2, -height, line.width + Width, Width);
        (line.down.Kind, line.down.FillMethod, line.down.FillOrigin) = (ImageKind.Filled, FillMethod.Vertical, FillOrigin.End);
        (line.inwards.Kind, line.inwards.FillOrigin) = (ImageKind.Filled, x < 0 ? FillOrigin.Start : FillOrigin.End);
        return line;
    }

    static Image Part(Transform root, Color color, float x, float y, float width, float height) => root.Surface(color, x, y, width, height);
}
