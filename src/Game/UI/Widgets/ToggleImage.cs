namespace Trovanites.Game;

/// Two looks of a picture; what isn't set stays as it is.
public sealed class ToggleImage : ToggleGraphic
{
    public Image? image;
    public Sprite? enabledSprite, disabledSprite;
    /// The picture is as large as its sprite.
    public bool matchNativeSize;
    public PropertyBlock? enableMat, disableMat;
    public Color? enabledTint, disabledTint;
    /// Takes the two sizes, also without a picture.
    public RectTransform? rectTransform;
    public Vector2 enabledSize, disabledSize;

    protected override void UpdateGraphic()
    {
        if ((IsEnabled ? enabledSprite : disabledSprite) is { } sprite)
        {
            image?.Sprite = sprite;
            if (matchNativeSize) image?.SetNativeSize();
        }
        if ((IsEnabled ? enableMat : disableMat) is { } material) image?.Properties = material;
        if ((IsEnabled ? enabledTint : disabledTint) is { } tint) image?.Color = tint;
        var size = IsEnabled ? enabledSize : disabledSize;
        rectTransform?.SetSize(size.X, size.Y);
    }

    public void SetSprites(Sprite? enable, Sprite? disable)
    {
        (enabledSprite, disabledSprite) = (enable, disable);
        UpdateGraphic();
    }
}
