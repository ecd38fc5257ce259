namespace Trovanites.Game;

/// An event beside the battle: what it is, how much time is left, and whether there is news.
public partial class EventButton : SideButton
{
    const float SecondsAnHour = 3600;

    protected EventSetting settings = null!;
    bool waitsForScreen;
    GameObject timerBackground = null!;
    ProgressBar timerBar = null!;

    public bool IsTournament => settings.IsTournament;
    public override bool IsUsingNormalButton => settings.IsUsingNormalButton;
    public bool ShowOnlyIfJoined => settings is { AutoJoin: true, IsAnnounced: false };
    /// The icon's place while the button is wholly out.
    public Vector3 Position { get; private set; }

    public event Action<EventButton>? OnEventButtonClick;
    public event Action<EventButton, bool>? OnStatusChange;
    public event Action<EventCode>? OnFlyTriggered;

    protected override void TellStatus(bool on) => OnStatusChange.Raise(this, on);

    protected override void OnUpdate()
    {
        if (!UIManager.Instance.IsMenuOpen && Transform.LocalPosition.X <= Home) Position = Icon.Transform.Position;
        if (!IsTracking || !timerBackground.ActiveSelf || Evt is not { } known) return;
        double left = GetTimeLeft(known);
        timerBar.Value = (float)(left / (known.DurationInHours * SecondsAnHour));
        if (left > 0) return;
        if (HasRewardLeft) ToggleTimer(false);
        else IsTracking = false;
    }

    /// Until it closes for those who haven't joined, then until it ends.
    double GetTimeLeft(EventsManager.Event known)
    {
        var end = !ShowOnlyIfJoined && !EventsManager.Instance.CheckIsEventActive(EvtCode) ? known.CloseDate : known.EndDate;
        return end is { } until ? (until - TimeManager.Instance.ServerUtcTime).TotalSeconds : 0;
    }

    /// Decides whether it is shown. With `playAppear` it comes in as soon as the screen is quiet.
    public void UpdateIsTracking(bool playAppear, bool triggerFly = false)
    {
        if (!EventsManager.Instance.CheckIfCanUnlockEvent(EvtCode)) return;
        IsTriggerFly = triggerFly;
        IsTracking = IsWanted();
        UpdateTimer();
        if (!playAppear || !IsTracking) return;
        Evt!.HasNotification = !Evt.IsShownOnStart;
        GameManager.Instance.SaveGame(false);
        PlaceOutside();
        IsEnabled = false;
        if (!waitsForScreen) HUDUIManager.Instance.StartRoutine(AppearWhenQuiet());
    }

    bool IsComingSoon => settings.IsAnnounced && Evt is { State: EventState.Visible };

    /// It stays after the end until that is taken.
    public virtual bool HasRewardLeft => IsTournament && Evt is { State: EventState.Ended };

    protected virtual bool IsWanted()
    {
        var events = EventsManager.Instance;
        if (Evt is not { } known) return false;
        if (IsComingSoon || events.CheckIsEventActive(EvtCode) || HasRewardLeft) return true;
        if (ShowOnlyIfJoined) return false;
        if (IsTournament) return events.CheckIsEventOpen(EvtCode) && known.State != EventState.Claimed || known.State is not (EventState.Closed or EventState.Visible or EventState.Claimed);
        return events.CheckIsEventOpen(EvtCode) && known.State != EventState.Closed && known.EndDate == null;
    }

    IEnumerator<Wait> AppearWhenQuiet()
    {
        waitsForScreen = true;
        yield return Wait.Until(static () => UIManager.IsScreenQuiet);
        waitsForScreen = false;
        // It may be over by now.
        if (IsTracking) TriggerShow();
    }

    protected override void TellFlight() => OnFlyTriggered.Raise(EvtCode);

    protected override Tween? SlideIn()
    {
        void Mark() => ToggleNotification(Evt is { HasNotification: true });
        if (IsUsingNormalButton) Mark();
        return base.SlideIn()?.OnComplete(Mark);
    }

    /// Some tell until the player has joined.
    public void ToggleNotification(bool showNotification)
    {
        bool isAwaited = Evt is { EndDate: null } && EventsManager.CheckIsShowNotiIfNotJoined(EvtCode);
        notification.Toggle(showNotification || isAwaited);
    }

    public void ToggleTimer(bool show) => timerBackground.SetActive(show);
    /// What is only announced has no time left yet, and some count only for those who have joined.
    public void UpdateTimer() => ToggleTimer(!IsComingSoon && (settings.AutoJoin || EventsManager.Instance.CheckIsEventActive(EvtCode)));

    /// For buttons that show more than time.
    public virtual void InitAfterDataLoaded() { }

    public override void TriggerClick()
    {
        base.TriggerClick();
        notification.Toggle(false);
        OnEventButtonClick.Raise(this);
    }
}
