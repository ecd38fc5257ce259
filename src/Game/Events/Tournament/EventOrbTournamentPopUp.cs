/*
 * Runs the tournament window from its first look to the claim. ReadyThePop picks the face from the
 * event's state and subscribes to the manager and the event; OnDestroyed takes those two
 * subscriptions back. OnUpdate then drives the texts, notices the end of the event and waits out
 * the tally. Ranking answers arrive in ServerRankingRetrieved, which plans the next request or,
 * after the end, makes the result final. Claiming closes the window whether it succeeds or fails,
 * but a failure keeps the HUD button for another try.
 */
namespace Trovanites.Game;

/// The tournament: what can be won, then the room with its ranking, then the final rank and its reward.
public sealed partial class EventOrbTournamentPopUp : EventPopUp
{
    /// <summary>
    /// In seconds: between rankings while joined, between tries for the final ranking, from the end
    /// date to the end of the tally, and until a tap outside counts.
    /// </summary>
    const float LEADERBOARD_REFRESH_INTERVAL = 120, FINAL_RANKING_RETRIEVE_INTERVAL = 30, TALLY_FINAL_SCORE_BUFFER = 60, OuterRest = 2;

    /// <summary>
    /// The first two together unlock the claim. The third keeps the connection pop-up from coming
    /// back at each failed try.
    /// </summary>
    bool isTallyResultDone, isRetriveResultSuccess, errorPopUpIsShown;
    /// Real times, for dots that grow.
    double updatingSince, retrievingSince;

    static EventTournamentManager Tournament => EventTournamentManager.Instance;
    /// <summary>
    /// Null when there is no such button or it has another type, so callers use it with a null
    /// check.
    /// </summary>
    static EventOrbTournamentButton? HudButton => HUDUIManager.Instance.GetEventButton(EventCode.OrbTournament) as EventOrbTournamentButton;

    public event Action? OnEventEnded;

    public EventOrbTournamentPopUp() => growth.Ease = Ease.OutBack;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        updatingSince = Clock.Real;
        if (evt?.GetData<OrbTournamentEventData>() is { } data) orbFeverDescText.Value = Words("UI_ORB_TOURNAMENT_ORB_FEVER_DESC", data.OrbFever.DurationSeconds);
        switch (evt?.State)
        {
            // The request runs in the background, so the ranking known so far is shown meanwhile.
            case EventState.Joined:
                Tournament.GetLatestRankingDataList();
                UpdateLeaderboard();
                ShowJoined();
                break;
            case EventState.Ended:
                UpdateLeaderboard();
                EventEndedUpdate();
                break;
            // Also reached without an event; ShowOpen then shows the face and leaves its list
            // unfilled.
            default:
                ShowOpen();
                break;
        }
        claimButton.OnClick += ClaimButton_OnClick;
        infoButton.OnClick += static () => PopUpManager.Show(PopupWindowType.EVENT_ORB_TOURNAMENT_INFO);
        closeAllInfoButton.OnClick += CloseAllInfo;
        // The manager outlives this window, so this must be undone in OnDestroyed.
        Tournament.OnServerRankingRetrieved += ServerRankingRetrieved;
        evt?.OnStateUpdated += Event_StateUpdated;
    }

    /// Only a clock that was ahead had ended it: there is nothing to claim yet.
    void Event_StateUpdated(EventsManager.Event changed, EventState old, EventState now)
    {
        if (old == EventState.Ended && now == EventState.Joined) CloseThePop();
    }

    public override void OpenThePop()
    {
        // A second call on an open window would start the connection check twice.
        if (GameObject.ActiveSelf) return;
        if (evt is { IsShownOnStart: false })
        {
            EventsManager.Instance.SetOrbFeverNextAvailableTime(true);
            if (PopUpData.isStartGame) RestOuterArea();
            // Its time doesn't begin anew with this first look.
            if (evt.State == EventState.Ended) EventsManager.Instance.MarkSeen(evt);
        }
        base.OpenThePop();
        Repeat(CheckConnection, 0, EventsManager.OnlineCheck);
    }

    /// It opened by itself: a tap that was meant for the battle doesn't close it.
    void RestOuterArea()
    {
        clickableOuterArea!.IsEnabled = false;
        // The outer area is also the timer's id, so the timer can be found and stopped by it.
        Tweens.AfterReal(OuterRest, () => clickableOuterArea.IsEnabled = true).Id(clickableOuterArea);
    }

    void CheckConnection() => internetNotStableLayer.SetActive(!EventsManager.IsOnline);

    protected override void OnUpdate()
    {
        if (countdownText!.GameObject.ActiveInHierarchy) UpdateCountdownText();
        if (lastUpdateText.GameObject.ActiveInHierarchy) ShowLastUpdate();
        // Until the tally is done this runs each frame. With an end at 12:00:00 it counts down to
        // 12:01:00, and after that the retrieve text takes over until a ranking has come.
        if (evt?.EndDate is { } end && !isTallyResultDone) Tally(end.AddSeconds(TALLY_FINAL_SCORE_BUFFER));
        else if (isTallyResultDone && !isRetriveResultSuccess) tallyAndRetrieveResultText.Value = WithDots("UI_POPUP_ORB_TOURNAMENT_RETRIEVE_RESULT", retrievingSince);
    }

    protected override void UpdateCountdownText()
    {
        if (evt is not { } known) return;
        // Once the end date is known it is the one that counts; before that, the time runs to the
        // close date.
        if (known.EndDate is { } end)
        {
            countdownText!.Value = Words("UI_POPUP_ORB_TOURNAMENT_END_COUNTDOWN", TimeUntil(end));
            // The state can change while the window is open, and this is where the joined face
            // gives way to the ended one.
            if (known.State == EventState.Ended) EndWhileOpen();
        }
        else if (known.State != EventState.Closed) countdownText!.Value = Words("UI_POPUP_ORB_TOURNAMENT_CLOSE_COUNTDOWN", TimeUntil(known.CloseDate));
        else
        {
            disableOverlay.SetActive(true);
            countdownText!.Value = Words("UI_EVENT_END");
            closeButton!.LabelOf().Value = Language.Get("UI_OK", "game");
        }
    }

    void EndWhileOpen()
    {
        // Stops the refresh planned for the joined face. From here the requests are timed by
        // tallyAndRetrieveResultText.
        Tweens.Kill(lastUpdateText);
        UpdateLeaderboard();
        EventEndedUpdate();
        HudButton?.ToggleNotification(false);
        OnEventEnded.Raise();
    }

    /// Last points may still be on their way.
    void Tally(DateTime done)
    {
        if (Now <= done)
        {
            tallyAndRetrieveResultText.Value = $"{Words("UI_POPUP_ORB_TOURNAMENT_TALLY_RESULT")}: {DateTimeEx.SecondsToMinutesString((float)(done - Now).TotalSeconds)}";
            return;
        }
        // The flag must be set before EventEndedUpdate, which reads it and asks for the final
        // ranking if none has come yet.
        isTallyResultDone = true;
        retrievingSince = Clock.Real;
        EventEndedUpdate();
    }

    void ShowLastUpdate()
    {
        // No time is known before the first good answer, so that too reads as updating.
        if (Tournament.IsRetrieveInProgress || Tournament.LastRankingUpdateTime is not { } last)
        {
            lastUpdateText.Value = WithDots("UI_UPDATING", updatingSince);
            return;
        }
        // Moved along while nothing is under way, so the dots of the next request start from none.
        updatingSince = Clock.Real;
        double minutes = (Now - last).TotalMinutes;
        // Full minutes count: 0.9 reads as just now, 1.9 as 1.
        lastUpdateText.Value = minutes < 1 ? Words("UI_LAST_UPDATE_JUST_NOW") : Words("UI_LAST_UPDATE", Math.Floor(minutes));
    }

    /// None to three, one more each second.
    static string WithDots(string key, double since) => Words(key) + new string('.', (int)(Clock.Real - since) % 4);

    /// <summary>
    /// Called for each answer the manager takes in, also for those it asked for by itself.
    /// </summary>
    void ServerRankingRetrieved(ServerManager.Result result)
    {
        UpdateLeaderboard();
        if (evt is { State: EventState.Joined }) RefreshAfter(lastUpdateText, LEADERBOARD_REFRESH_INTERVAL);
        if (evt is not { State: EventState.Ended }) return;
        // A good answer stops the planned retry. The first failure opens the connection pop-up and
        // waits for it to be closed; later ones try again quietly after 30 seconds.
        if (result.isSuccess)
        {
            Tweens.Kill(tallyAndRetrieveResultText);
            isRetriveResultSuccess = true;
            EventEndedUpdate();
        }
        else if (errorPopUpIsShown) RefreshAfter(tallyAndRetrieveResultText, FINAL_RANKING_RETRIEVE_INTERVAL);
        else
        {
            errorPopUpIsShown = true;
            PopUpManager.Show(PopupWindowType.INTERNET_REQUIRED).onCloseCallback += () =>
            {
                // This window may be destroyed while the other pop-up is open.
                if (this.Exists()) RefreshAfter(tallyAndRetrieveResultText, FINAL_RANKING_RETRIEVE_INTERVAL);
            };
            HudButton?.CheckInternet();
        }
    }

    /// <summary>
    /// The text serves as the timer's id. Killing the old timer first leaves one request planned
    /// per text, however many answers come in.
    /// </summary>
    static void RefreshAfter(Text told, float seconds)
    {
        Tweens.Kill(told);
        Tweens.AfterReal(seconds, Tournament.GetLatestRankingDataList).Id(told);
    }

    void ClaimButton_OnClick()
    {
        // Without room for masks nothing is sent, and this window stays open for another try.
        if (!MaskFullPopUp.HasRoom()) return;
        // Points made without a connection count for the rank that is paid.
        Tournament.UpdateServerScore(true);
        this.Ask(done => EventsManager.Instance.ClaimEventTournamentReward(EventCode, done), Claimed, _ => KeepHudButton());
    }

    void Claimed(ServerManager.PlayerActionResult result)
    {
        // The reward window is queued right behind this one, so it has to be added before this one
        // closes. An answer without items just closes.
        if (result.value.To<EventTournamentRewardReturnData>()?.itemsReturnData is { } items)
            PopUpManager.Instance.OpenPop(PopupWindowType.CLAIM_EVENT_REWARD, new ClaimEventRewardPopUp.Data(items), PopInsertType.RIGHT_AFTER_THIS);
        CloseThePop();
    }

    /// The reward can be claimed later.
    void KeepHudButton()
    {
        if (HudButton is { } button)
        {
            button.ToggleTimer(false);
            if (!button.GameObject.ActiveSelf) HUDUIManager.Instance.ToggleEventButton(button, true);
        }
        CloseThePop();
    }

    public override void CloseThePop()
    {
        base.CloseThePop();
        // As long as the event hasn't ended, closing hands over to the orb fever button.
        if (evt is { State: EventState.Hidden or EventState.Visible or EventState.Open or EventState.Joined }) OrbsRailUIView.Instance.ActivateOrbFeverButton();
        HudButton?.CheckInternet();
    }

    protected override void OnDestroyed()
    {
        // Living may be null when the manager is already gone, for instance while the game shuts
        // down.
        EventTournamentManager.Living?.OnServerRankingRetrieved -= ServerRankingRetrieved;
        evt?.OnStateUpdated -= Event_StateUpdated;
        base.OnDestroyed();
    }
}
