namespace Trovanites.Game;

/// Leads to the birthday hero's quests, from below his event.
public sealed class EventQuestButton : SideButton
{
    /// It has flown in, and nobody has looked yet.
    bool isNew;

    public event Action<EventQuestButton>? OnEventButtonClick;
    public event Action<EventQuestButton, bool>? OnStatusChange;

    protected override void TellStatus(bool on) => OnStatusChange.Raise(this, on);

    protected override void OnUpdate()
    {
        notification.Toggle(isNew || MissionManager.Instance.EventMission is { Completed: true });
        if (!(Evt?.EndDate > TimeManager.Instance.ServerUtcTime)) IsTracking = false;
    }

    /// Decides whether it is shown. With `playAppear` it comes in at once.
    public void UpdateIsTracking(bool playAppear, bool triggerFly = false)
    {
        if (!EventsManager.Instance.CheckIfCanUnlockEvent(EvtCode)) return;
        IsTriggerFly = triggerFly;
        IsTracking = EventsManager.Instance.CheckIsEventActive(EvtCode) && !MissionManager.Instance.EventQuestsCompleted;
        if (!playAppear || !IsTracking) return;
        PlaceOutside();
        TriggerShow();
    }

    protected override void TellFlight() => isNew = true;

    public override void TriggerClick()
    {
        isNew = false;
        base.TriggerClick();
        OnEventButtonClick.Raise(this);
    }

    /// Hidden until its event shows it.
    public static EventQuestButton Build(Transform parent)
    {
        var button = Round<EventQuestButton>(parent, Home);
        button.EvtCode = EventCode.HeroBirthday;
        button.Icon = button.Transform.Picture("icons/quest", 0, 0, Size * 0.7f, Size * 0.7f);
        button.notification = button.Transform.BobbingBadge(-BadgeAside, BadgeAside, out _);
        return button.Hidden();
    }
}
