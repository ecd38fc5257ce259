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
