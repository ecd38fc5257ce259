/*
 * Keeps a button's current status and finds the settings entry that matches it. A new status is
 * stored, announced through the event, then its entry is handed to ApplyStatusSettings, which does
 * nothing until a subclass overrides it. OnStart applies the initial status the same way, without
 * the event.
 */
namespace Trovanites.Game;

/// How a button looks and sounds in one state.
public abstract class StatusButtonSettings<T> where T : struct, Enum
{
    public T status;
    public AudioItem statusAudio;
}

/// A button with states of its own.
public abstract class MultiStatusButton<TStatus, TSettings> : BaseButton where TStatus : struct, Enum where TSettings : StatusButtonSettings<TStatus>
{
    public TSettings[] statusSettingsList = [];

    public event Action? OnStatusChanged;
    public TStatus CurrentStatus { get; private set; }

    public virtual void UpdateStatus(TStatus status)
    {
        if (EqualityComparer<TStatus>.Default.Equals(status, CurrentStatus)) return;
        CurrentStatus = status;
        // Listeners already read the new CurrentStatus here, while the new settings are not
        // applied yet.
        OnStatusChanged.Raise();
        ApplyStatusSettings(GetStatusSettings(status));
    }

    protected virtual TSettings? GetStatusSettings(TStatus status) =>
        Array.Find(statusSettingsList, s => EqualityComparer<TStatus>.Default.Equals(s.status, status));
    protected virtual void ApplyStatusSettings(TSettings? statusSettings) { }

    protected override void OnStart()
    {
        base.OnStart();
        ApplyStatusSettings(GetStatusSettings(CurrentStatus));
    }

    public override void PlayClickAudio() => AudioManager.Instance.PlayAudio(GetStatusSettings(CurrentStatus)?.statusAudio ?? AudioItem.NONE);
}
