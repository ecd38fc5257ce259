/*
 * Draws a rune as layers: a coloured setting, the stone on it and up to two digits for the number.
 * Build makes the layers and fixes the size, after which Show or ShowEmpty can be called
 * repeatedly to change what is seen. Both end in Place, which lays out the digits or hides them.
 */
namespace Trovanites.Game;

/// A rune's stone in its setting, with its level on it.
public sealed class RuneFace : Component
{
    /// Of the stone, which is as large as asked for.
    const float SettingSize = 1.375f, DigitHeight = 0.42f;

    Image setting = null!, stone = null!;
    Image[] digits = [];
    /// <summary>
    /// Edge of the stone, set once by Build; digit height follows from it, so a stone of 108 has
    /// digits 45.36 high.
    /// </summary>
    float size;

    public void Show(RuneData rune)
    {
        stone.Sprite = rune.IconSprite;
        setting.Sprite = rune.SettingSprite;
        setting.Color = Color.Lerp(Palette.Of(rune.Color), Color.White, 0.35f);
        // Also brings the setting back after ShowEmpty has hidden it.
        setting.GameObject.SetActive(setting.Sprite != null);
        var (first, second) = rune.NumberSprites;
        Place(first, second);
    }

    public void Tint(Color color) => stone.Color = color;

    /// A slot that holds none.
    public void ShowEmpty(ShapeType shape)
    {
        stone.Sprite = RuneData.EmptySprite(shape);
        setting.GameObject.SetActive(false);
        // Without numbers both digits are hidden.
        Place();
    }

    /// Side by side, in the middle together.
    void Place(params ReadOnlySpan<Sprite?> numbers)
    {
        float height = size * DigitHeight, width = 0;
        foreach (var number in numbers) width += WidthOf(number, height);
        // Digits 20 and 30 wide start at -25, so their middles lie at -15 and 10. A missing one
        // has no width, which leaves a single digit centred.
        float x = -width / 2;
        for (int i = 0; i < digits.Length; i++)
        {
            var number = i < numbers.Length ? numbers[i] : null;
            digits[i].GameObject.SetActive(number != null);
            float own = WidthOf(number, height);
            digits[i].Sprite = number;
            digits[i].Rectangle.SizeDelta = new(own, height);
            digits[i].Rectangle.AnchoredPosition = new(x + own / 2, 0);
            x += own;
        }
    }

    static float WidthOf(Sprite? number, float height) => number == null ? 0 : height * number.Width / number.Height;

    /// Put in or taken out.
    public void Wobble()
    {
        // Ends a punch still running, so that the new one starts from the resting scale.
        Tweens.Complete(this);
        Transform.PunchScale(Vector3.One, 0.2f, 20, 0).Delay(0.1f).Unscaled().Id(this);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public static RuneFace Build(Transform parent, float x, float y, float size)
    {
        var root = parent.Group("Rune", x, y, size, size);
        var face = root.GameObject.Add<RuneFace>();
        face.size = size;
        face.setting = root.Place(0, 0, size * SettingSize, size * SettingSize);
        face.stone = root.Place(0, 0, size, size);
        face.digits = [root.Place(0, 0, 0, 0), root.Place(0, 0, 0, 0)];
        return face;
    }
}
