/*
 * Builds one button for each kind of event that has one, plus the birthday's quest button, and
 * moves them in and out of the right column. State changes and joins from EventsManager lead to
 * UpdateEventButton, which lets the button work out whether it is tracked, or to HideEventButton;
 * a button's OnStatusChange then leads to ToggleEventButton, which slides it and updates the
 * column through Place. Flights start in PlayEventButtonTriggerFly, for events not yet shown on
 * start. Around a milestone's reward the column is slid out and brought back.
 */
namespace Trovanites.Game;

/// The buttons of events, in the right column. A birthday has a second one for its quests.
partial class HUDUIManager
{
    EventButton[] allEventButtons = [];
    EventQuestButton eventQuestButton = null!;

    public EventQuestButton EventQuestBtn => eventQuestButton;
    public EventButton? GetEventButton(EventCode code) => Array.Find(allEventButtons, b => b.EvtCode == code);
    IEnumerable<SideButton> SideButtons => [.. allEventButtons, eventQuestButton];

    void AddEventButtons()
    {
        // An event without a class of its own gets a plain EventButton; one without HasButton gets
        // none, so GetEventButton may return null.
        allEventButtons = [.. Content.Events.Kinds.Where(static s => s.HasButton).Select(s => s.Code switch
        {
            EventCode.OrbTournament => EventButton.Build<EventOrbTournamentButton>(rightContainer, s),
            EventCode.CrystalDance => EventButton.Build<EventCrystalDanceButton>(rightContainer, s),
            EventCode.PickUpShop => EventButton.Build<EventPickUpShopButton>(rightContainer, s),
            _ => EventButton.Build<EventButton>(rightContainer, s),
        })];
        eventQuestButton = EventQuestButton.Build(rightContainer);
    }

    void LoadEventButtons()
    {
        foreach (var button in allEventButtons)
        {
            button.OnEventButtonClick += EventButton_OnClick;
            // The tournament's status can only bring its button in; going out is left to
            // HideEventButton.
            button.OnStatusChange += button.IsTournament ? ToggleTournamentEventButton : ToggleEventButton;
        }
        LoadBirthdayButtons();
        EventsManager.Instance.OnEventStateUpdated += Event_OnStateUpdated;
        EventsManager.Instance.OnEventJoined += code =>
        {
            GetEventButton(code)?.UpdateTimer();
            // It may have closed while its player was joining.
            if (EventsManager.CheckIsManualJoinPopUp(code)) UpdateEventButton(code, false);
        };
        EventTournamentManager.Instance.OnPlayerRankUpdated += () => (GetEventButton(EventCode.OrbTournament) as EventOrbTournamentButton)?.UpdateRank();
    }

    void InitEventButtons()
    {
        foreach (var button in allEventButtons)
        {
            button.ToggleNotification(EventsManager.Instance.GetEvent(button.EvtCode) is { HasNotification: true });
            button.InitAfterDataLoaded();
        }
        UpdateAllEventButtonsWithCheck();
        if (EventsManager.Instance.CheckIsEventActive(EventCode.PickUpShop)) EventsManager.Instance.CheckPickUpNotification();
    }

    void Place(BaseButton button, bool on)
    {
        button.GameObject.SetActive(on);
        AddOrRemoveButtonFromList(button, on, false);
    }

    /// A tap doesn't hold back one that leaves.
    public void ToggleEventButton(SideButton button, bool on)
    {
        button.IsEnabled = on;
        if (!on)
        {
            // The place is given up only when the slide has ended, so the others don't close up
            // under a moving button. If it has already left, nothing happens.
            button.Leave(() => Place(button, false));
            return;
        }
        // Return must come first: until HasLeft is cleared, ShowButton does nothing. The new slide
        // also kills one still going out, whose end would remove the button.
        button.Return();
        Place(button, true);
        button.ShowButton(true);
    }

    /// It stays until its reward is claimed.
    void ToggleTournamentEventButton(EventButton button, bool on)
    {
        if (on) ToggleEventButton(button, true);
    }

    void EventButton_OnClick(EventButton button)
    {
        var (events, code) = (EventsManager.Instance, button.EvtCode);
        bool isBanned = code == EventCode.OrbTournament && PlayerManager.Instance.CurrentOffensiveNameState != OffensiveNameState.None;
        if (isBanned)
        {
            PopUpManager.Show(PopupWindowType.EVENT_ORB_TOURNAMENT_BAN).onCloseCallback += button.SetButtonTimer;
            return;
        }
        var popUp = (EventPopUp)PopUpManager.Show(events.GetPopupType(code), new EventPopUp.Data(false));
        popUp.OnEventPopUpClose += _ => button.SetButtonTimer();
        // Before the trader has come only the banner's own button leads on.
        if (popUp is EventPickUpBannerPopUp banner && events.GetEvent(EventCode.PickUp) is { State: EventState.Visible or EventState.Open }) banner.showShopRightAfter = false;
        if (code == EventCode.OrbTournament) popUp.OnEventPopUpClose += static _ => TutorialManager.Instance.StartOrbTournamentTutorial();
    }

    void Event_OnStateUpdated(EventsManager.Event changed, EventState old, EventState now)
    {
        var code = changed.Code;
        GetEventButton(code)?.UpdateTimer();
        if (code == EventCode.OrbTournament || EventsManager.CheckIsManualJoinPopUp(code))
        {
            // Ended lets the button judge again whether to stay; Closed, Claimed and Visible send
            // it off at once.
            if (now == EventState.Ended) UpdateEventButton(code, false);
            else if (now is EventState.Closed or EventState.Claimed or EventState.Visible) HideEventButton(code);
        }
        // Reads as (Closed or Ended) before and (Open or Joined) now: an event that begins anew,
        // from Ended to Open for example, has its button checked again.
        if (old is EventState.Closed or EventState.Ended && now is EventState.Open or EventState.Joined) UpdateEventButton(code, false);
        if (code == EventCode.PickUp && now == EventState.Closed) HideEventButton(EventCode.PickUpShop);
    }

    /// The next event of its kind can bring it back.
    public void HideEventButton(EventCode code)
    {
        if (GetEventButton(code) is not { } button) return;
        // Tracking stops even for a button that is out of sight; only an active one needs to slide
        // away.
        button.IsTracking = false;
        if (button.GameObject.ActiveSelf) ToggleEventButton(button, false);
    }

    /// The quests follow the flight of their event.
    public void UpdateEventButton(EventCode code, bool playAppear, bool triggerFly = false)
    {
        GetEventButton(code)?.UpdateIsTracking(playAppear, triggerFly);
        if (code != eventQuestButton.EvtCode) return;
        // The quests don't fly from here: with triggerFly their object stays hidden until
        // UpdateEventQuestButton lets them follow, half a second after the event's OnFlyTriggered.
        eventQuestButton.UpdateIsTracking(false);
        if (eventQuestButton.IsTracking) eventQuestButton.GameObject.SetActive(!triggerFly);
    }

    public void UpdateEventQuestButton(bool playAppear, bool triggerFly = false) => eventQuestButton.UpdateIsTracking(playAppear, triggerFly);

    /// Those that the player was told of come back at the start, or won't be told of any more.
    public void UpdateAllEventButtonsWithCheck()
    {
        var events = EventsManager.Instance;
        foreach (var button in allEventButtons)
        {
            if (events.GetEvent(button.EvtCode) is not { } known) continue;
            // While the PickUp season is open, it decides for the shop's button instead of the
            // shop's own event.
            if (button.EvtCode == EventCode.PickUpShop && events.GetEvent(EventCode.PickUp) is { State: EventState.Open } season) known = season;
            Return(button, known.IsShownOnStart || known.State == EventState.Visible);
        }
    }

    void Return(EventButton button, bool on)
    {
        var (events, code) = (EventsManager.Instance, button.EvtCode);
        bool isUntold = events.CheckIsEventActive(code) && !events.CheckIsEventOpen(code);
        // An event active but not open gets its button even if not shown before, and so does one
        // with a reward left. Otherwise only tracking is switched off here, for a birthday on both
        // its buttons.
        if (on || isUntold || button.HasRewardLeft) UpdateEventButton(code, false);
        else foreach (var own in SideButtons) if (own.EvtCode == code) own.IsTracking = false;
    }

    public void UpdateEventButtonWithCheck(EventCode code)
    {
        if (GetEventButton(code) is { } button && EventsManager.Instance.GetEvent(code) is { } known) Return(button, known.IsShownOnStart);
    }

    /// After the greetings of the start all that is new flies in.
    public void PlayEventButtonsTriggerFly(IReadOnlyList<EventCode>? eventsToSkipList)
    {
        foreach (var button in allEventButtons)
            if (eventsToSkipList?.Contains(button.EvtCode) != true) PlayEventButtonTriggerFly(button.EvtCode, orOpen: true);
    }

    public void PlayEventButtonTriggerFly(EventCode code) => PlayEventButtonTriggerFly(code, orOpen: false);

    void PlayEventButtonTriggerFly(EventCode code, bool orOpen)
    {
        var events = EventsManager.Instance;
        if (!events.CheckIfCanUnlockEvent(code) || events.GetEvent(code) is not { IsShownOnStart: false }) return;
        // Active events fly in either case; those merely open only with orOpen and a pop-up for
        // joining by hand.
        if (events.CheckIsEventActive(code) || orOpen && CheckManualJoin(code)) UpdateEventButton(code, playAppear: true, triggerFly: true);
    }

    static bool CheckManualJoin(EventCode code) => EventsManager.CheckIsManualJoinPopUp(code) && EventsManager.Instance.CheckIsEventOpen(code);

    /// Around the flight of a milestone's reward.
    public void HideAllEventButtonsAndRearrange()
    {
        foreach (var button in SideButtons)
        {
            button.HideButton();
            // The object stays active though it leaves the column: that is how
            // ShowAllEventButtonsAndRearrange knows whom to put back.
            if (button.GameObject.ActiveSelf) AddOrRemoveButtonFromList(button, isVisible: false, isLeft: false);
        }
    }

    public void ShowAllEventButtonsAndRearrange()
    {
        ShowAllEventButtons();
        // Whoever still has its place is skipped by the list; the others are added at the bottom
        // in the order of SideButtons, the quests last.
        foreach (var button in SideButtons) if (button.GameObject.ActiveSelf) AddOrRemoveButtonFromList(button, isVisible: true, isLeft: false);
    }

    public void ShowAllEventButtons()
    {
        // Those that have left don't move; the rest slide in and start their timer when they
        // arrive.
        foreach (var button in SideButtons) button.ShowButton(true);
    }
}
