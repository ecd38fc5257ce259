namespace Trovanites.Game;

/// Acts for a while. Its time stands still while the game is paused.
public abstract class PowerUp : Component
{
    float activeDuration;

    /// In seconds, as it is without a bonus.
    public float Duration { get; private set; }
    public float ActualDuration { get; private set; }
    public bool IsActive { get; private set; }
    public virtual float DurationRemaining => ActualDuration - activeDuration;

    public void Init(float duration) => Duration = ActualDuration = duration;
    public void UpdateDuration(float multiplier) => ActualDuration = Duration * multiplier;
    /// So many seconds are left.
    public void SetDuration(float fixDuration) => activeDuration = ActualDuration - fixDuration;

    /// One that runs isn't begun anew.
    public void Activate()
    {
        if (IsActive) return;
        (IsActive, activeDuration) = (true, 0);
        Begin();
    }

    public void Deactivate()
    {
        if (!IsActive) return;
        IsActive = false;
        End();
    }

    protected abstract void Begin();
    protected abstract void End();

    public void Pass(float seconds)
    {
        activeDuration += seconds;
        if (DurationRemaining <= 0) Deactivate();
    }

    protected override void OnUpdate()
    {
        if (IsActive && !GameManager.Instance.IsPause) Pass(Clock.Delta);
    }
}
