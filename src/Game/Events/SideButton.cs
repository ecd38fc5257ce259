namespace Trovanites.Game;

/// A button in the HUD's right column that belongs to an event. After a while it slides half out of sight.
public abstract class SideButton : ImageButton
{
    public const float Home = 465;
    const float HalfHidden = Home + 57, Hidden = Home + 150, SlideTime = 0.2f, StaysFor = 3;

    public Image Icon { get; internal set; } = null!;
    internal FloatEffect notification = null!;
    bool isTracking;

    public EventCode EvtCode { get; internal set; } = EventCode.Unknown;
    /// The next appearance is a flight from the middle of the screen.
    public bool IsTriggerFly { get; protected set; }
    public bool NotificationIsActive => notification.GameObject.ActiveSelf;
    protected EventsManager.Event? Evt => EventsManager.Instance.GetEvent(EvtCode);

    /// Whether it is meant to be seen.
    public bool IsTracking
    {
        get => isTracking;
        set
        {
            if (isTracking == value) return;
            isTracking = value;
            if (value) SetButtonTimer();
            TellStatus(value);
        }
    }

    /// The HUD shows and hides it.
    protected abstract void TellStatus(bool on);

    public void SetButtonTimer()
    {
        StopTimer();
        Tweens.After(StaysFor, ShowHalfButton).Id(notification);
    }

    void StopTimer() => Tweens.Kill(notification);

    public Tween HideButton() => SlideTo(Hidden);
    public void ShowHalfButton() => SlideTo(HalfHidden);

    /// Null while it waits for its flight.
    public Tween? ShowButton(bool setTimer)
    {
        if (IsTriggerFly)
        {
            PlaceOutside();
            return null;
        }
        var slide = SlideTo(Home);
        return setTimer ? slide.OnComplete(SetButtonTimer) : slide;
    }

    protected void PlaceOutside()
    {
        Tweens.Kill(this);
        Transform.SetLocalPositionX(Hidden);
    }

    Tween SlideTo(float x)
    {
        Tweens.Kill(this);
        return Transform.LocalMoveXTo(x, SlideTime).Unscaled().Id(this);
    }

    public override void TriggerClick()
    {
        base.TriggerClick();
        StopTimer();
        ShowButton(false);
    }

    protected override void OnDestroyed()
    {
        StopTimer();
        Tweens.Kill(this);
        base.OnDestroyed();
    }
}
