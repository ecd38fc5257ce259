using static Trovanites.Rules.EventCode;

namespace Trovanites.Game;

/// Events that the player takes part in without asking, and those he is told of at the start.
partial class GameManager
{
    /// The start waits no longer for answers; what comes later is on its own.
    public bool IsTimeOut { get; set; }
    /// Examined, and joined where they had to be.
    public int CheckedEventCount { get; private set; }
    public bool EventPopUpIsChecked { get; private set; }

    public void AutoJoinEventsChecking()
    {
        var events = EventsManager.Instance;
        CheckedEventCount = 0;
        foreach (var (code, known) in events.EventDictionary)
        {
            if (known.State == EventState.Open && EventsManager.CheckIsEventAutoJoin(code)
                && events.CheckIfCanUnlockEvent(code) && events.CheckIsEventOpen(code)) events.JoinEvent(code, CountJoined);
            else CheckedEventCount++;
        }
    }

    /// What is joined after all when nobody waits for it any more still gets its button.
    void CountJoined(ServerManager.PlayerActionResult result, EventCode code)
    {
        if (!IsTimeOut) CheckedEventCount++;
        else if (EventPopUpIsChecked) EventsManager.Instance.CheckPopUpAndButton(code, false);
        else HUDUIManager.Instance.UpdateEventButtonWithCheck(code);
    }

    public void CheckEventPopUps()
    {
        int told = 0;
        foreach (var (code, known) in EventsManager.Instance.EventDictionary)
        {
            if (!EventsManager.Instance.CheckIfCanUnlockEvent(code)) continue;
            bool isAnnounced = IsAnnounced(code, known);
            if (isAnnounced) told++;
            if (!isAnnounced && !IsToldAtStart(code, known, ref told))
            {
                if (code == HeroBirthday && known.IsShownOnStart && EventsManager.Instance.CheckIsEventActive(code)) LeadOnFromBirthday(known);
                continue;
            }
            if (code == PreRegister)
            {
                known.IsShownOnStart = true;
                HUDUIManager.Instance.CheckPreregRewards2Button(false);
            }
            if (code == PreRegister || ButtonsOnly.Contains(code)) continue;
            var window = isAnnounced ? PopupWindowType.EVENT_PICK_UP_BANNER : EventsManager.Instance.GetPopupType(code == PickUp ? PickUpShop : code);
            var popUp = (EventPopUp)PopUpManager.Instance.OpenPop(window, new EventPopUp.Data(true));
            popUp.OnEventPopUpClose += OnEventPopUpClose;
            if (popUp is EventPickUpBannerPopUp banner)
            {
                banner.showShopRightAfter = EventsManager.Instance.CheckIsEventActive(PickUp);
                banner.OnEventBannerPopUpClose += OnEventPopUpClose;
            }
            if (told == 1) popUp.delayOpenDuration = GetDelayTime();
        }
        EventPopUpIsChecked = true;
    }

    /// Each once. After a gift the birthday's own window leads there.
    static void LeadOnFromBirthday(EventsManager.Event birthday)
    {
        if (!birthday.IsRelatedPopUpShown) EventHeroBirthdayQuestPopUp.Open(PopInsertType.QUEUE);
        if (!birthday.IsIAPPopUpShown) BuyHeroBirthdayPackPopUp.Open(PopInsertType.QUEUE, PopUpCartType.LaunchGamePopUp);
    }

    /// What was told of stays at hand.
    static void OnEventPopUpClose(EventCode code)
    {
        if (code == PickUp || code == OrbTournament && EventsManager.Instance.GetEvent(code) is { State: EventState.Ended or EventState.Claimed }) return;
        HUDUIManager.Instance.UpdateEventButton(code, true);
        if (code == HeroBirthday) HUDUIManager.Instance.GetEventButton(code)?.ToggleNotification(true);
    }

    /// The season is announced once a day, before it begins and while it runs.
    static bool IsAnnounced(EventCode code, EventsManager.Event known)
    {
        if (code != PickUp || !NoticeManager.Instance.ShouldNoticeBeShowned(nameof(PickUp), known.State == EventState.Visible, true)) return false;
        NoticeManager.Instance.SetNoticeShowned(nameof(PickUp));
        return true;
    }

    static bool IsToldAtStart(EventCode code, EventsManager.Event known, ref int told)
    {
        var events = EventsManager.Instance;
        bool isActive = events.CheckIsEventActive(code);
        bool isNews = known.IsShownOnStart ? code == HeroBirthday && isActive && events.GetEventGiftCountdown() <= 0
            : events.CheckIsEventOpen(code) && (isActive || !EventsManager.CheckIsEventAutoJoin(code));
        if (isNews) told++;
        return isNews || known is { IsTournament: true, State: EventState.Ended };
    }
}
