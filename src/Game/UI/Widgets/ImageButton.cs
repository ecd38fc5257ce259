/*
 * Passes the enabled state on to `toggleGraphics`, whose members change the looks. The setter does
 * so only when the value changes, so `OnStart` does it once for the initial state, which
 * `BaseButton` may have set directly in the field for a delayed start.
 */
namespace Trovanites.Game;

/// A button whose pictures and texts show whether it can be used.
public partial class ImageButton : BaseButton
{
    public ToggleGraphic[] toggleGraphics = [];

    public event Action<ImageButton>? OnClickImageButton;

    public override bool IsEnabled
    {
        get => base.IsEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            UpdateGraphics();
        }
    }

    void UpdateGraphics()
    {
        foreach (var graphic in toggleGraphics) graphic.IsEnabled = isEnabled;
    }

    protected override void OnStart()
    {
        base.OnStart();
        UpdateGraphics();
    }

    public override void TriggerClick()
    {
        base.TriggerClick();
        OnClickImageButton.Raise(this);
    }
}
