/*
 * Asks the player to confirm, and runs the action it was opened with when he does. ReadyThePop
 * hooks up the buttons and watches the tournament. If that closes or hides meanwhile, the "yes"
 * and close buttons give way to one that only closes, so the action can no longer be started from
 * here.
 */
namespace Trovanites.Game;

/// The first orb fever of a tournament joins it. The value is what "yes" does.
public sealed class EventOrbFeverConfirmationPopUp : PopUp<Action>
{
    Text descText = null!;
    internal ImageButton activateButton = null!;
    ImageButton eventEndedButton = null!;
    EventsManager.Event? evt;

    static string Words(string key, params object[] values) => Language.Format(key, "live_ops", values);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        activateButton.OnClick += ActivateButton_OnClick;
        eventEndedButton.OnClick += CloseThePop;
        evt = EventsManager.Instance.GetEvent(EventCode.OrbTournament);
        // Without a tournament the description stays empty and there is no state to watch, but the
        // buttons are already hooked up.
        if (evt == null) return;
        descText.Value = Words("UI_POPUP_ORB_FEVER_CONFIRMATION_DESC", evt.DurationInHours);
        evt.OnStateUpdated += Event_StateUpdated;
    }

    void ActivateButton_OnClick()
    {
        // Closing comes before the action, so whatever the action opens or starts comes after this
        // pop-up's call to close.
        CloseThePop();
        PopUpData();
    }

    void Event_StateUpdated(EventsManager.Event changed, EventState old, EventState now)
    {
        if (now is not (EventState.Closed or EventState.Hidden)) return;
        // The swap of buttons is needed once, so later changes of state aren't listened to.
        changed.OnStateUpdated -= Event_StateUpdated;
        eventEndedButton.GameObject.SetActive(true);
        activateButton.GameObject.SetActive(false);
        closeButton!.GameObject.SetActive(false);
    }

    protected override void OnDestroyed()
    {
        // Needed when the pop-up goes while the event still runs. Removing a handler that
        // Event_StateUpdated has already removed does nothing.
        if (evt != null) evt.OnStateUpdated -= Event_StateUpdated;
    }

    public static EventOrbFeverConfirmationPopUp Build() => PopUpFrame.Small<EventOrbFeverConfirmationPopUp>(Words("UI_POPUP_ORB_FEVER_TITLE"), static pop =>
    {
        pop.Panel.Glow("effects/glow", 0, -300, 300, 220);
        pop.Panel.Picture(EventKind.Of(EventCode.OrbTournament).Picture, 0, -300, 160, 160);
        pop.descText = pop.Panel.Label("", 0, -456, TextKind.Words, width: 720, height: 130);
        pop.activateButton = pop.Panel.TextButton(Words("UI_POPUP_ORB_FEVER_ACTIVATE"), 0, -600, 480);
        // Takes the same place as the "yes" button and stays hidden until the event is over.
        pop.eventEndedButton = pop.Panel.TextButton(Words("UI_EVENT_END"), 0, -600, look: "secondary").Hidden();
    }, 730);
}
