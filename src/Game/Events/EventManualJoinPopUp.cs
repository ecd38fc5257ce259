/*
 * Lets the player join an event and shows how it stands: open, joined or over. ReadyThePop picks
 * the first look from the event's state, and each look goes through Show, which switches buttons
 * and colours. OnUpdate then keeps the countdown going and turns to the end look when the event
 * ends or closes under an open window. A join runs from the button to the server and back to
 * JoinEventCallback, which closes the window on success.
 */
namespace Trovanites.Game;

/// An event that the player joins by hand.
public sealed partial class EventManualJoinPopUp : EventPopUp
{
    const float PulseTime = 0.15f, PulseRest = 1, PulseSize = 1.1f;

    internal ImageButton joinButton = null!;
    ImageButton joinedButton = null!, eventEndButton = null!;
    Text eventDurationText = null!;
    bool isEnded;

    static EventsManager Events => EventsManager.Instance;
    EventButton? EvtButton => HUDUIManager.Instance.GetEventButton(EventCode);

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        joinButton.OnClick += JoinButton_OnClick;
        joinedButton.OnClick += CloseThePop;
        eventEndButton.OnClick += CloseThePop;
        switch (evt?.State)
        {
            case null: break;
            case EventState.Joined: UpdateToJoinedUI(); break;
            // Not UpdateToEndUI directly, because UpdateCountdownText sets the words for the end
            // and then calls it.
            case EventState.Ended: UpdateCountdownText(); break;
            default: UpdateToOpenUI(); break;
        }
    }

    void JoinButton_OnClick()
    {
        if (!Events.CheckIsEventJoinable(EventCode)) return;
        // Stops a second request while the first is under way; JoinEventCallback enables it again.
        joinButton.IsEnabled = false;
        var answered = UIManager.Cover<ServerManager.PlayerActionResult>(JoinEventCallback);
        Events.JoinEvent(EventCode, (result, _) => answered(result));
    }

    /// Whoever couldn't join can try again.
    void JoinEventCallback(ServerManager.PlayerActionResult result)
    {
        // The window may have been destroyed while the server was answering.
        if (!this.Exists()) return;
        joinButton.IsEnabled = true;
        if (!result.isSuccess) return;
        PopUpManager.Instance.PlayEventJoinedEffect(new(Words("UI_EVENT_JOINED_EFFECT_TEXT", TitleText!.Value)));
        CloseThePop();
    }

    protected override void OnUpdate()
    {
        // Doesn't call the base, which counts only for an active event; here time also runs before
        // joining. Once isEnded is set, the end look isn't set again.
        if (!isEnded) UpdateCountdownText();
    }

    protected override void UpdateCountdownText()
    {
        if (evt is { State: EventState.Ended or EventState.Closed })
        {
            countdownText!.Value = Words("UI_EVENT_END");
            UpdateToEndUI();
        }
        else if (evt is { State: EventState.Open }) countdownText!.Value = Words("UI_EVENT_CLOSE_COUNTDOWN", TimeUntil(evt.CloseDate));
        else base.UpdateCountdownText();
    }

    void UpdateToOpenUI()
    {
        // Has to come before the pulse starts, since Show kills the tweens of joinButton.
        Show(joinButton, isJoined: false);
        eventDurationText.Value = Words("UI_EVENT_DURATION", evt!.DurationInHours);
        // One round takes 0.15 + 0.15 + 1 = 1.3 seconds and repeats without end, until Show or
        // OnDestroyed kills it by its id.
        Tweens.Sequence().Unscaled().Id(joinButton).Loops(-1)
            .Append(joinButton.Transform.ScaleTo(PulseSize, PulseTime)).Append(joinButton.Transform.ScaleTo(1, PulseTime)).Interval(PulseRest);
    }

    void UpdateToJoinedUI() => Show(joinedButton, isJoined: true);

    void UpdateToEndUI()
    {
        isEnded = true;
        Show(eventEndButton, isJoined: false);
    }

    void Show(ImageButton shown, bool isJoined)
    {
        Tweens.Kill(joinButton);
        foreach (var button in (ReadOnlySpan<ImageButton>)[joinButton, joinedButton, eventEndButton]) button.GameObject.SetActive(button == shown);
        eventDurationText.GameObject.SetActive(shown == joinButton);
        descGround.Color = isJoined ? JoinedGround : Palette.Ground;
        descText!.Color = countdownText!.Color = isJoined ? JoinedWords : Color.White;
    }

    public override void CloseThePop()
    {
        base.CloseThePop();
        // A click on the event's button has put its badge out, so it is lit again if there is
        // still news. This runs even when the base has refused to close.
        if (evt != null) EvtButton?.ToggleNotification(evt.HasNotification);
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(joinButton);
        base.OnDestroyed();
    }
}
