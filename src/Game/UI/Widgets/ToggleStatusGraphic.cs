/*
 * Picks a look by status while enabled and a fixed one while disabled, and hands it to Apply,
 * where each subclass sets one property of its image or text. The status comes in through the
 * base's CurrentStatusChecking and shows only once IsEnabled is assigned afterwards.
 */
namespace Trovanites.Game;

/// Its enabled look depends on the status; one without a look of its own changes nothing.
public abstract class ToggleStatusGraphic<T> : ToggleGraphic
{
    public T disabledLook = default!;
    public (Status status, T look)[] enabledLooks = [];

    /// <summary>
    /// Lets the base's setter go on when IsEnabled stays the same but the status has changed.
    /// </summary>
    protected override bool HasStatus => true;
    protected abstract void Apply(T look);

    protected override void UpdateGraphic()
    {
        if (!IsEnabled) { Apply(disabledLook); return; }
        // The first match wins, so a second entry for the same status has no effect.
        foreach (var (status, look) in enabledLooks) if (status == currentStatus) { Apply(look); return; }
    }
}

public sealed class ToggleStatusImageTint : ToggleStatusGraphic<Color>
{
    public Image? image;
    protected override void Apply(Color look) => image?.Color = look;
}

public sealed class ToggleStatusImageSprite : ToggleStatusGraphic<Sprite?>
{
    public Image? image;
    protected override void Apply(Sprite? look) => image?.Sprite = look;
}

public sealed class ToggleStatusTextTint : ToggleStatusGraphic<Color>
{
    public Text? textLabel;
    protected override void Apply(Color look) => textLabel?.Color = look;
    public void SetText(string text) => textLabel?.Value = text;
    public void SetFontSize(float size) => textLabel?.Size = size;
}

public sealed class ToggleStatusTextFont : ToggleStatusGraphic<int>
{
    public Text? textLabel;
    protected override void Apply(int look) => textLabel?.Size = look;
    public void SetText(string text) => textLabel?.Value = text;
}
