/*
 * Keeps a birthday's pack button, its quest button and the button shown while a team is chosen in
 * step with the event. LoadBirthdayButtons hooks them up: when the event's own button takes
 * flight, the quests and then the pack follow on timers, and the end of the event slides the team
 * button away. IsHeroBirthdayFlyTriggered remembers that the pack has had its turn, which decides
 * between a quiet placing and a flight when the event or its promotion is joined later.
 */
namespace Trovanites.Game;

/// What a birthday brings besides its event's button: quests, a pack, and a way to its window while a new team is chosen.
partial class HUDUIManager
{
    const EventCode Birthday = EventCode.HeroBirthday;
    const float QuestsFollow = 0.5f, PackFollows = 1, BirthdaySlide = 0.2f, BirthdayOutside = 155, PrestigeButtonY = -330;

    HeroBirthdayPackButton heroBirthdayPackButton = null!;
    ImageButton prestigeHeroBirthdayButton = null!;

    public HeroBirthdayPackButton HeroBirthdayPackBtn => heroBirthdayPackButton;
    internal ImageButton PrestigeHeroBirthdayBtn => prestigeHeroBirthdayButton;
    /// The pack has flown to its button: the birthday's window needn't lead there any more.
    public bool IsHeroBirthdayFlyTriggered { get; private set; }

    /// <summary>
    /// A promotion counts only when it has an end date; otherwise this is null and the pack's
    /// button isn't brought out.
    /// </summary>
    static ShopManager.ServerPromo? BirthdayPromotion => ShopManager.Instance.GetServerPromo(HERO_BIRTHDAY_PRODUCT_ID) is { EndDate: not null } joined ? joined : null;
    static bool IsBirthday => EventsManager.Instance.CheckIsEventActive(Birthday);

    /// It stays when the rest has left the screen.
    void AddPrestigeBirthdayButton(Transform parent)
    {
        prestigeHeroBirthdayButton = EdgeButton.Round<ImageButton>(Edge(parent, "Birthday", 0.5f), SideButton.Home, PrestigeButtonY);
        prestigeHeroBirthdayButton.Transform.Picture(EventKind.Of(Birthday).Picture, 0, 0, 82, 82);
        prestigeHeroBirthdayButton.Hidden();
    }

    void LoadBirthdayButtons()
    {
        eventQuestButton.OnEventButtonClick += static button =>
            PopUpManager.Show(PopupWindowType.EVENT_HERO_BIRTHDAY_QUEST).onCloseCallback += button.SetButtonTimer;
        eventQuestButton.OnStatusChange += ToggleEventButton;
        MissionManager.Instance.OnAllEventMissionCompleted += () => UpdateEventQuestButton(false);
        prestigeHeroBirthdayButton.OnClick += static () =>
            ((EventHeroBirthdayPopUp)PopUpManager.Show(PopupWindowType.EVENT_HERO_BIRTHDAY, new EventPopUp.Data(false))).HideGiftPanel();
        // Needs the birthday's own button, so the event buttons must have been built before. Both
        // timers run in real time, and the pack comes half a second after the quests.
        GetEventButton(Birthday)!.OnFlyTriggered += _ =>
        {
            Tweens.AfterReal(QuestsFollow, () => UpdateEventQuestButton(playAppear: true, triggerFly: true)).Id(this);
            Tweens.AfterReal(PackFollows, TriggerHeroBirthdayPack).Id(this);
        };
        EventsManager.Instance.OnEventJoinedAfterCallback += code =>
        {
            if (code == Birthday) HeroBirthdayButtonChecking();
        };
        EventsManager.Instance.OnEventStateUpdated += (changed, _, now) =>
        {
            if (changed.Code == Birthday && now == EventState.Ended) ToggleHeroBirthdayButton(false);
        };
    }

    public void ToggleHeroBirthdayPackButton(bool on, bool animateMoveButtons = true) => ToggleOfferButton(heroBirthdayPackButton, on, animateMoveButtons);

    /// The birthday was joined, or its promotion.
    public void HeroBirthdayButtonChecking()
    {
        if (!IsBirthday) return;
        // Three cases: with IsTriggerFly set only the item is assigned; before the pack's turn, or
        // with its button already out, it is placed without a flight; after a turn that left the
        // button hidden it flies now.
        if (GetEventButton(Birthday)!.IsTriggerFly) heroBirthdayPackButton.AssignItemPack();
        else if (!IsHeroBirthdayFlyTriggered || heroBirthdayPackButton.GameObject.ActiveSelf) UpdateHeroBirthdayPackButton();
        else TriggerHeroBirthdayPack();
    }

    void UpdateHeroBirthdayPackButton()
    {
        if (!IsBirthday) return;
        heroBirthdayPackButton.AssignItemPack();
        if (BirthdayPromotion == null) return;
        ToggleHeroBirthdayPackButton(on: true, animateMoveButtons: false);
        heroBirthdayPackButton.SetButtonTimer();
    }

    void TriggerHeroBirthdayPack()
    {
        if (!IsBirthday) return;
        // Set even without a promotion, so one joined later finds the turn taken and the button
        // hidden, and HeroBirthdayButtonChecking comes back here for the flight.
        IsHeroBirthdayFlyTriggered = true;
        if (BirthdayPromotion == null) return;
        ToggleHeroBirthdayPackButton(true);
        // Hidden directly and not through the toggle, which would undo the step before; the effect
        // is handed the button.
        heroBirthdayPackButton.GameObject.SetActive(false);
        ShopManager.PlayHeroBirthdayPackEffect(heroBirthdayPackButton);
    }

    /// After a prestige the birthday flies in first.
    public void HideBirthdayPackButtonChecking()
    {
        if (IsBirthday && EventsManager.Instance.GetEvent(Birthday) is { IsShownOnStart: false }) heroBirthdayPackButton.GameObject.SetActive(false);
    }

    /// While a new team is chosen: he makes it stronger.
    public void ToggleHeroBirthdayButton(bool on)
    {
        var button = prestigeHeroBirthdayButton;
        // A slide out that is still running would switch the button off after it had been shown
        // again.
        Tweens.Kill(button);
        if (!on || !IsBirthday) button.Transform.LocalMoveXTo(SideButton.Home + BirthdayOutside, BirthdaySlide).Unscaled().Id(button).OnComplete(() => button.GameObject.SetActive(false));
        else if (EventsManager.Instance.GetEvent(Birthday) is { IsShownOnStart: true })
        {
            button.Transform.SetLocalPositionX(SideButton.Home);
            button.GameObject.SetActive(true);
        }
    }
}
