namespace Trovanites.Game;

/// Shows one event.
public partial class EventPopUp : PopUp<EventPopUp.Data>
{
    /// `isStartGame`: the game opened it by itself.
    public readonly record struct Data(bool isStartGame);

    const float GrowTime = 0.2f;
    protected Ease growEase = Ease.InSine;

    public EventCode EventCode { get; internal set; } = EventCode.Unknown;
    protected Text? descText, countdownText;
    protected Image descGround = null!;
    protected EventsManager.Event? evt;

    public event Action<EventCode>? OnEventPopUpClose;

    protected static DateTime Now => TimeManager.Instance.ServerUtcTime;
    protected static string Words(string key, params object[] values) => Language.Format(key, "live_ops", values);
    /// Until a moment, as in "2d 04h".
    protected static string TimeUntil(DateTime moment) => DateTimeEx.SecondsToHourMinutesString((moment - Now).TotalSeconds, false, true, false);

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
        popMain.LocalScale = Vector3.Zero;
        popMain.ScaleTo(1, GrowTime).Ease(growEase).Unscaled().Id(popMain);
    }

    /// Of an event that was joined before its player saw it, the time begins now.
    void ShownFirst(EventsManager.Event known)
    {
        var events = EventsManager.Instance;
        if (known.JoinDate != null && (!known.HasNotification || EventCode == EventCode.GemPot)) events.UpdateEventJoinTime(EventCode, Now, null);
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
        string Multiplied(string key, float by = 1) => Words(key, (known.GetData<BasicEventData>()?.Multiplier ?? 1) * by);
        return known.Code switch
        {
            EventCode.KoiBonus => Multiplied("UI_POPUP_FAIRY_FEVER_DESC"),
            EventCode.TranscendBonus => Multiplied("UI_POPUP_SOUL_FEVER_DESC"),
            EventCode.MaskWraith => Multiplied("UI_POPUP_MASK_FEVER_DESC"),
            EventCode.ChestPoint => Multiplied("UI_POPUP_CHEST_POINT_DESC"),
            EventCode.MaskReroll => Multiplied("UI_POPUP_MASK_REROLL_DESC", 100),
            EventCode.OrbTournament => Words("UI_POPUP_ORB_TOURNAMENT_DESC"),
            EventCode.GemPot => Words("UI_POPUP_GEM_POT_DESC"),
            EventCode.CrystalDance => Words("UI_POPUP_CRYSTAL_DANCE_DESC"),
            EventCode.HeroBirthday when known.GetData<HeroBirthdayEventData>() is { } birthday && HeroesManager.Instance.GetHeroDataByHeroId(birthday.HeroId) is { } hero =>
                Words("UI_POPUP_HERO_BIRTHDAY_EVENT_DESC_2", birthday.BuffPercentage + 1, hero.HeroSettings.NameNonCaps),
            _ => "",
        };
    }
}
