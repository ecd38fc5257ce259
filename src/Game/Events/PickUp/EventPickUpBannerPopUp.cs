namespace Trovanites.Game;

/// Announces the season, and leads on to its tree once it has begun.
public sealed partial class EventPickUpBannerPopUp : EventPopUp
{
    public bool showShopRightAfter { get; set; } = true;

    /// After the shop, if that opened.
    public event Action<EventCode>? OnEventBannerPopUpClose;

    bool IsComingSoon => evt is { State: EventState.Visible };

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        if (evt == null) return;
        ShowLook();
        comingSoonText.Value = DateTimeEx.DaysHoursMinutesString(Now, evt.OpenDate);
        Colour(EventsManager.Instance.CurrentSeasonalEventSetting);
    }

    void ShowLook()
    {
        activeEvent.SetActive(!IsComingSoon);
        futureEvent.SetActive(IsComingSoon);
    }

    /// It may begin meanwhile.
    protected override void OnUpdate()
    {
        if (futureEvent.ActiveSelf && !IsComingSoon) ShowLook();
    }

    public override void CloseThePop()
    {
        if (isAnimating) return;
        // This window is gone when the tree closes.
        var closed = OnEventBannerPopUpClose;
        if (showShopRightAfter && evt != null && !IsComingSoon)
            ((EventPopUp)PopUpManager.Instance.OpenPop(PopupWindowType.EVENT_PICK_UP, new Data(false), PopInsertType.RIGHT_AFTER_THIS)).OnEventPopUpClose += _ => closed.Raise(EventCode.PickUpShop);
        else closed.Raise(EventCode.PickUpShop);
        base.CloseThePop();
    }
}
