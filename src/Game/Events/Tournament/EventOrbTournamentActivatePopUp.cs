/*
 * Counts down to the next orb fever and offers to start it early for gems. ReadyThePop takes the
 * fever's data from the tournament, and OnUpdate then redraws the time and the falling price. A
 * click pays through the server, or costs nothing once the time is up; both ways lead to Begin,
 * which starts the fever as the pop-up closes. If the tournament ends first, the button gives way
 * to one that opens its result.
 */
namespace Trovanites.Game;

/// The pause between two orb fevers. Gems end it; the longer one waits, the fewer.
public sealed class EventOrbTournamentActivatePopUp : PopUp
{
    const float FreeSize = 44;

    Text activeCountdownText = null!, descText = null!;
    internal PriceButton activateButton = null!;
    ImageButton eventEndedButton = null!;
    EventsManager.Event? evt;
    OrbTournamentEventData.OrbFeverData fever = null!;

    static EventsManager Events => EventsManager.Instance;
    static string Words(string key, params object[] values) => Language.Format(key, "live_ops", values);
    /// <summary>
    /// Negative when the time has passed, and also when none is set, so both count as ready.
    /// </summary>
    static double SecondsLeft => Events.OrbFeverNextAvailableTime is { } next ? (next - TimeManager.Instance.ServerUtcTime).TotalSeconds : -1;

    /// Falls by one gem at a steady pace.
    internal int FinalActivateCost
    {
        // With a pause of 10 minutes and a cost of 20, a gem falls off every 30 seconds: at 450
        // seconds left, 150 * 20 / 600 = 5 are gone and 15 remain. The cast drops the fraction, so
        // a gem goes only after its full share of time, and the last one stays until the pause is
        // over.
        get
        {
            double pause = fever.CooldownMinutes * 60;
            return SecondsLeft < 0 ? 0 : Math.Max(0, fever.ActivateCost - (int)((pause - SecondsLeft) * fever.ActivateCost / pause));
        }
    }

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        activateButton.OnClick += ActivateButton_OnClick;
        eventEndedButton.OnClick += EventEndedButton_OnClick;
        evt = Events.GetEvent(EventCode.OrbTournament);
        if (evt?.GetData<OrbTournamentEventData>() is not { } data) return;
        fever = data.OrbFever;
        descText.Value = Words("UI_ORB_TOURNAMENT_ORB_FEVER_DESC", fever.DurationSeconds);
        evt.OnStateUpdated += Event_StateUpdated;
        // Fills in time and price at once instead of leaving them empty until the next update.
        OnUpdate();
    }

    protected override void OnUpdate()
    {
        // Stops for a missing event as well as for a finished one. Without it the countdown would
        // write over the text that Event_StateUpdated sets at the end.
        if (evt is not { State: not (EventState.Hidden or EventState.Ended) }) return;
        bool isOver = SecondsLeft < 0;
        activeCountdownText.Value = isOver ? Words("UI_POPUP_ORB_FEVER_READY") : Words("UI_POPUP_ORB_FEVER_COUNTDOWN", DateTimeEx.SecondsToMinutesString((float)SecondsLeft));
        activateButton.Price.GameObject.SetActive(!isOver);
        // Nothing to pay: with the price hidden, the words move to the middle and grow.
        if (isOver)
        {
            activateButton.Words.Transform.SetLocalPositionY(0);
            activateButton.Words.Size = FreeSize;
        }
        else activateButton.Show(Util.SpriteType.Gem, FinalActivateCost.ToString());
    }

    void ActivateButton_OnClick()
    {
        // Read once, because the price falls with time: the sum that is checked against the
        // balance must be the one sent to the server. At 0 no purchase is made; otherwise Begin
        // waits for the answer.
        int cost = FinalActivateCost;
        if (cost == 0)
        {
            Events.SetOrbFeverNextAvailableTime(true);
            Begin();
        }
        else if (NotEnoughGemPoUp.CanPay(cost)) this.Ask(done => Events.BuyOrbFever(cost, done), _ => Begin());
    }

    void Begin()
    {
        // Must be added before CloseThePop, so that it is there when the closing calls it.
        onCloseCallback += UIManager.Instance.StartOrbFever;
        CloseThePop();
    }

    void Event_StateUpdated(EventsManager.Event changed, EventState old, EventState now)
    {
        // From here on OnUpdate returns early, so the texts and buttons set below stay as they
        // are.
        if (now is not (EventState.Hidden or EventState.Ended)) return;
        changed.OnStateUpdated -= Event_StateUpdated;
        eventEndedButton.GameObject.SetActive(true);
        activateButton.GameObject.SetActive(false);
        closeButton!.GameObject.SetActive(false);
        activeCountdownText.Value = Words("UI_POPUP_ORB_FEVER_EVENT_ENDED");
    }

    void EventEndedButton_OnClick()
    {
        PopUpManager.Show(Events.GetPopupType(EventCode.OrbTournament), new EventPopUp.Data(false));
        CloseThePop();
    }

    protected override void OnDestroyed()
    {
        // Null if ReadyThePop found no tournament. A second removal after Event_StateUpdated does
        // no harm.
        if (evt != null) evt.OnStateUpdated -= Event_StateUpdated;
    }

    public static EventOrbTournamentActivatePopUp Build() => PopUpFrame.Small<EventOrbTournamentActivatePopUp>(Words("UI_POPUP_ORB_FEVER_TITLE"), static pop =>
    {
        pop.Panel.Balance(Util.SpriteType.Gem, 0, -264);
        pop.descText = pop.Panel.Label("", 0, -370, TextKind.Words, width: 720, height: 110);
        pop.activeCountdownText = pop.Panel.Label("", 0, -474, TextKind.Name, Palette.Gold, width: 720);
        pop.activateButton = pop.Panel.PriceButton(Words("UI_POPUP_ORB_FEVER_ACTIVATE"), Util.SpriteType.Gem, "", 0, -600, 480, 150);
        // Lies where the activate button is; only one of them is shown at a time.
        pop.eventEndedButton = pop.Panel.TextButton(Words("UI_POPUP_ORB_FEVER_RESULT"), 0, -600).Hidden();
    }, 730);
}
