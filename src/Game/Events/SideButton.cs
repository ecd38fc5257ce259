namespace Trovanites.Game;

/// A button in the HUD's right column that belongs to an event.
public abstract class SideButton : EdgeButton
{
    public const float Home = 483;

    public Image Icon { get; internal set; } = null!;
    /// A tap doesn't call it back from half out of sight.
    internal bool skipShowButtonOnClick;
    bool isTracking;

    public EventCode EvtCode { get; internal set; } = EventCode.Unknown;
    /// The next appearance is a flight from the middle of the screen.
    public bool IsTriggerFly { get; protected set; }
    public bool NotificationIsActive => notification.GameObject.ActiveSelf;
    protected EventsManager.Event? Evt => EventsManager.Instance.GetEvent(EvtCode);
    protected override float ShownX => Home;
    protected override float HalfX => Home + 57;
    protected override float HiddenX => Home + 150;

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

    /// Null also while it waits for its flight.
    public override Tween? ShowButton(bool setTimer)
    {
        if (!IsTriggerFly) return base.ShowButton(setTimer);
        PlaceOutside();
        return null;
    }

    protected void PlaceOutside()
    {
        StopTimer();
        PlaceAt(HiddenX);
    }

    public void TriggerShow()
    {
        if (IsTracking) TellStatus(true);
        if (!IsTriggerFly || IsUsingNormalButton)
        {
            SlideIn();
            return;
        }
        EventsManager.PlayNewEventEffect(Icon.Sprite, Icon.Transform.ToWorld(new(Home - Transform.LocalPosition.X, 0, 0)), null, () =>
        {
            IsTriggerFly = false;
            SlideIn();
        });
        TellFlight();
    }

    protected virtual void TellFlight() { }

    /// Another slide may cut this one short; the button works all the same.
    protected virtual Tween? SlideIn()
    {
        IsEnabled = !HasLeft;
        return ShowButton(true);
    }

    public override void TriggerClick()
    {
        base.TriggerClick();
        StopTimer();
        if (!skipShowButtonOnClick) ShowButton(false);
    }
}
