namespace Trovanites.Game;

public sealed class ToggleImage : ToggleGraphic
{
    public Image image = null!;
    public Sprite? enabledSprite, disabledSprite;
    public Color? enabledTint, disabledTint;
    public Vector2? enabledSize, disabledSize;

    protected override void UpdateGraphic()
    {
        if ((IsEnabled ? enabledSprite : disabledSprite) is { } sprite) image.Sprite = sprite;
        if ((IsEnabled ? enabledTint : disabledTint) is { } tint) image.Color = tint;
        if ((IsEnabled ? enabledSize : disabledSize) is { } size) image.Rectangle.SetSize(size.X, size.Y);
    }

    public void SetSprites(Sprite? enable, Sprite? disable)
    {
        (enabledSprite, disabledSprite) = (enable, disable);
        UpdateGraphic();
    }
}
