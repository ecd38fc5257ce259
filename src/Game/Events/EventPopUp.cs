namespace Trovanites.Game;

/// Shows one event.
public partial class EventPopUp : PopUp<EventPopUp.Data>
{
    /// `isStartGame`: the game opened it by itself.
    public readonly record struct Data(bool isStartGame);

    public EventCode EventCode { get; internal set; } = EventCode.Unknown;
    protected Text? descText, countdownText;
    protected Image descGround = null!;
    protected EventsManager.Event? evt;

    public event Action<EventCode>? OnEventPopUpClose;

    public EventPopUp() => growth = (0.2f, Ease.InSine);

    protected static DateTime Now => TimeManager.Instance.ServerUtcTime;
    protected static string Words(string key, params object[] values) => Language.Format(key, "live_ops", values);
    /// Until a moment, as in "2d 04h".
    protected static string TimeUntil(DateTime moment) => DateTimeEx.SecondsToHourMinutesString((moment - Now).TotalSeconds, showHourInTwoDigit: true);

    /// What was joined, claimed or seen meanwhile needs no window any more.
    protected override object? News => evt is { } known ? (EventCode, known.State, known.IsShownOnStart) : null;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        evt = EventsManager.Instance.GetEvent(EventCode);
        UpdateDescText();
    }

    public override void OpenThePop()
    {
        base.OpenThePop();
        if (evt is { IsShownOnStart: false }) ShownFirst(evt);
    }

    /// Of an event that was joined before its player saw it, the time begins now. One that is over stays so, as on the server.
    void ShownFirst(EventsManager.Event known)
    {
        var events = EventsManager.Instance;
        if (known.State == EventState.Joined && (!known.HasNotification || EventCode == EventCode.GemPot)) events.UpdateEventJoinTime(EventCode, Now, null);
        events.MarkSeen(known);
    }

    public override void CloseThePop()
    {
        if (isAnimating) return;
        base.CloseThePop();
        OnEventPopUpClose.Raise(EventCode);
    }

    protected override void OnUpdate()
    {
        if (countdownText != null && EventsManager.Instance.CheckIsEventActive(EventCode)) UpdateCountdownText();
    }

    protected virtual void UpdateCountdownText()
    {
        if (evt?.EndDate is { } end) countdownText!.Value = Words("UI_EVENT_END_COUNTDOWN", TimeUntil(end));
    }

    protected virtual void UpdateDescText()
    {
        if (descText != null && evt != null) descText.Value = Description(evt);
    }

    static string Description(EventsManager.Event known)
    {
        string key = EventKind.Of(known.Code).Texts + "DESC";
        return known.Code switch
        {
            EventCode.OrbTournament or EventCode.GemPot or EventCode.CrystalDance => Words(key),
            EventCode.HeroBirthday when known.GetData<HeroBirthdayEventData>() is { } birthday && HeroesManager.Instance.GetHeroDataByHeroId(birthday.HeroId) is { } hero =>
                Words(key + "_2", birthday.BuffPercentage + 1, hero.HeroSettings.NameNonCaps),
            EventCode.HeroBirthday => "",
            // In per cent, for it lowers a price.
            EventCode.MaskReroll when known.GetData<BasicEventData>() is { } price => Words(key, price.Multiplier * 100),
            _ when known.GetData<BasicEventData>() is { } bonus => Words(key, bonus.Multiplier),
            _ => "",
        };
    }
}
