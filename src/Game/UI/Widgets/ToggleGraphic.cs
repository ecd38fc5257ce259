namespace Trovanites.Game;

/// One property of a picture or text that shows an enabled or a disabled look.
public abstract class ToggleGraphic : Component
{
    bool isEnabled = true;
    protected bool statusIsChanged;
    protected Status currentStatus;

    public virtual bool IsEnabled
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value && !(HasStatus && statusIsChanged)) return;
            isEnabled = value;
            UpdateGraphic();
        }
    }

    protected virtual bool HasStatus => false;

    /// Seen at the next change of `IsEnabled`.
    public Status CurrentStatusChecking { set => (statusIsChanged, currentStatus) = (currentStatus != value, value); }

    protected abstract void UpdateGraphic();
    protected override void OnStart() => UpdateGraphic();
}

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

public sealed class ToggleRichText : ToggleGraphic
{
    public Text textLabel = null!;
    public Color enabledTint = Color.White, disabledTint = Palette.Soft;

    protected override void UpdateGraphic() => textLabel.Color = IsEnabled ? enabledTint : disabledTint;
    public void SetText(string text) => textLabel.Value = text;
    public void SetTextWithSprite(string text, Util.SpriteType type) => Util.SetTextWithSprite(textLabel, type, text);
}

public sealed class ToggleLocalizedText : ToggleGraphic
{
    public Text textLabel = null!;
    public StringTableEntry enabledEntry, disabledEntry;

    protected override void UpdateGraphic() => textLabel.Value = (IsEnabled ? enabledEntry : disabledEntry).GetString();
}

/// Its enabled colour depends on the status.
public sealed class ToggleStatusImageTint : ToggleGraphic
{
    public Image image = null!;
    public Color disabledTint;
    public (Status status, Color tint)[] enabledStatusTintList = [];
    protected override bool HasStatus => true;

    protected override void UpdateGraphic()
    {
        if (!IsEnabled) { image.Color = disabledTint; return; }
        foreach (var (status, tint) in enabledStatusTintList) if (status == currentStatus) { image.Color = tint; return; }
    }
}

public sealed class ToggleStatusImageSprite : ToggleGraphic
{
    public Image image = null!;
    public Sprite? disabledSprite;
    public (Status status, Sprite? sprite)[] enabledStatusSpriteList = [];
    protected override bool HasStatus => true;

    protected override void UpdateGraphic()
    {
        if (!IsEnabled) { image.Sprite = disabledSprite; return; }
        foreach (var (status, sprite) in enabledStatusSpriteList) if (status == currentStatus) { image.Sprite = sprite; return; }
    }
}

public sealed class ToggleStatusTextTint : ToggleGraphic
{
    public Text textLabel = null!;
    public Color disabledTint;
    public (Status status, Color tint)[] enabledStatusTintList = [];
    protected override bool HasStatus => true;

    protected override void UpdateGraphic()
    {
        if (!IsEnabled) { textLabel.Color = disabledTint; return; }
        foreach (var (status, tint) in enabledStatusTintList) if (status == currentStatus) { textLabel.Color = tint; return; }
    }

    public void SetText(string text) => textLabel.Value = text;
    public void SetFontSize(float size) => textLabel.Size = size;
}

public sealed class ToggleGraphicsGroup : Component
{
    public ToggleGraphic[] toggleGraphics = [];

    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            foreach (var graphic in toggleGraphics) graphic.IsEnabled = value;
        }
    }
}
