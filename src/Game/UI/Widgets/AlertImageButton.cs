namespace Trovanites.Game;

/// Tells why it can't be used: a tap on the disabled button raises an event of its own.
public partial class AlertImageButton : ImageButton
{
    public event Action<AlertImageButton>? OnDisableClick;

    public override void OnPointerClick(PointerEvent e)
    {
        PlayClickAudio();
        CloseHudDialogues();
        if (isClickTriggered) return;
        if (IsEnabled) TriggerClick();
        else Refuse();
    }

    protected override bool Explain()
    {
        bool explains = base.Explain();
        OnDisableClick.Raise(this);
        return explains || OnDisableClick != null;
    }
}
