/*
 * Ties the fever button to the orb tournament, its cooldown and the connection. LoadOrbFever reads
 * the tournament once and then follows the event manager; whether the button is active also serves
 * as the answer of OrbFeverModeAvailable. OnUpdate turns the time of the next fever into bar, text
 * and enabled state. A click goes through OrbFeverButton_OnClick, directly or by a confirmation
 * window, to TriggerOrbFever, which joins the tournament if needed and starts the fever.
 */
namespace Trovanites.Game;

/// The button that starts an orb fever while the tournament is on.
partial class HeroUltimateUI
{
    public const float ORB_FEVER_BUTTON_DEFAULT_X = 448, ORB_FEVER_BUTTON_HIDE_X = 816.5f;

    AlertImageButton orbFeverButton = null!;
    Text orbFeverCooldownText = null!;
    ProgressBar orbFeverCooldownTimer = null!;
    GameObject noInternetObject = null!;
    float cooldownInSeconds;
    int shownCooldown;

    /// The fever button takes a slot.
    public bool OrbFeverModeAvailable => orbFeverButton.GameObject.ActiveSelf;
    internal AlertImageButton OrbFeverButton => orbFeverButton;
    /// Every click on the fever button.
    public event Action? OnOrbTournamentTutorial;

    /// <summary>
    /// Looked up anew at each read; a null fails the property patterns below, so it counts as
    /// neither open nor joined.
    /// </summary>
    static EventsManager.Event? Tournament => EventsManager.Instance.GetEvent(EventCode.OrbTournament);
    static bool IsBanned => PlayerManager.Instance.CurrentOffensiveNameState != OffensiveNameState.None;

    void LoadOrbFever()
    {
        InitOrbTournamentEvent();
        EventsManager.Instance.OnEventListUpdated += InitOrbTournamentEvent;
        EventsManager.Instance.OnEventStateUpdated += Event_OnStateUpdated;
        orbFeverButton.OnClick += OrbFeverButton_OnClick;
        orbFeverButton.OnDisableClick += OrbFeverButton_OnDisableClick;
        Repeat(CheckOrbFeverNoInternet, 0, EventsManager.OnlineCheck);
    }

    protected override void OnDestroyed()
    {
        // Living may be null when the manager goes first, and then there is nothing to unhook.
        EventsManager.Living?.OnEventListUpdated -= InitOrbTournamentEvent;
        EventsManager.Living?.OnEventStateUpdated -= Event_OnStateUpdated;
    }

    void InitOrbTournamentEvent()
    {
        // Five minutes become 300 seconds; without data the last value stays.
        if (Tournament?.GetData<OrbTournamentEventData>() is { } data) cooldownInSeconds = data.OrbFever.CooldownMinutes * 60;
        bool isOn = Tournament is { State: EventState.Open or EventState.Joined, IsShownOnStart: true };
        // Only a real change goes on, so a repeated update does not move the panel again.
        if (isOn != OrbFeverModeAvailable) SetActiveOrbFeverButton(isOn);
    }

    public void SetActiveOrbFeverButton(bool active)
    {
        // First, because OrbFeverModeAvailable reads this state and the calls below may depend on
        // it.
        orbFeverButton.GameObject.SetActive(active);
        CheckOrbFeverNoInternet();
        OrbsRailUIView.Instance.OrbFeverButtonUpdated();
        MoveToTarget();
    }

    void CheckOrbFeverNoInternet()
    {
        noInternetObject.SetActive(!EventsManager.IsOnline);
        orbFeverCooldownText.GameObject.SetActive(EventsManager.IsOnline && EventsManager.Instance.OrbFeverNextAvailableTime > TimeManager.Instance.ServerUtcTime);
    }

    protected override void OnUpdate()
    {
        if (!OrbFeverModeAvailable) return;
        // With no next time set the fever counts as ready.
        bool isReady = true;
        if (EventsManager.Instance.OrbFeverNextAvailableTime is { } next)
        {
            float left = (float)(next - TimeManager.Instance.ServerUtcTime).TotalSeconds;
            ShowCooldown(left);
            isReady = left <= 0;
        }
        ToggleOrbFeverButton(isReady);
    }

    void ShowCooldown(float left)
    {
        // With 300 seconds of cooldown and 75 left the bar stands at 0.75.
        orbFeverCooldownTimer.Value = 1 - left / cooldownInSeconds;
        // The text is rewritten only when the whole second changes, not in every frame.
        if (shownCooldown == (int)left) return;
        shownCooldown = (int)left;
        orbFeverCooldownText.Value = DateTimeEx.SecondsToMinutesString(MathF.Max(0, shownCooldown));
    }

    public void ToggleOrbFeverButton(bool isEnable)
    {
        // Comes before the early return: 30 seconds past a cooldown of 300, ShowCooldown has just
        // set 1.1.
        if (isEnable) orbFeverCooldownTimer.Value = 1;
        if (isEnable == orbFeverButton.IsEnabled) return;
        orbFeverButton.IsEnabled = isEnable;
        orbFeverCooldownText.GameObject.SetActive(!isEnable && (ServerManager.IsConnectionReachable || !TimeManager.Instance.IsServerTimeSync));
    }

    void Event_OnStateUpdated(EventsManager.Event changed, EventState before, EventState now)
    {
        if (changed.Code != EventCode.OrbTournament || now is not (EventState.Ended or EventState.Closed)) return;
        // A running fever keeps its button until its menu is hidden.
        if (OrbsRailUIView.Instance.OrbFeverStarted) UIManager.Instance.OnOrbFeverEndedHideMenu += CloseOrbFeverButton;
        else CloseOrbFeverButton();
    }

    void CloseOrbFeverButton()
    {
        // Unhooked first, so that the next fever's end does not close the button again.
        UIManager.Instance.OnOrbFeverEndedHideMenu -= CloseOrbFeverButton;
        if (OrbFeverModeAvailable) SetActiveOrbFeverButton(false);
        EventsManager.Instance.SetOrbFeverNextAvailableTime(true);
    }

    void OrbFeverButton_OnClick()
    {
        // The button is back before the new run is.
        if (GameManager.Instance.IsInPrestige) return;
        var lessons = TutorialManager.Instance;
        // Raised before the checks below, so listeners hear of the click even if no fever follows.
        OnOrbTournamentTutorial.Raise();
        if (!lessons.IsOrbTournamentTutorialReady && !lessons.HasFirstOrbTournament) lessons.SetHasFirstOrbTournament();
        if (!EventsManager.IsOnline) PopUpManager.Show(PopupWindowType.INTERNET_REQUIRED).onCloseCallback += lessons.EndOrbTournamentTutorial;
        else if (!lessons.HasFirstOrbTournament || lessons.IsOrbTournamentTutorialReady || Tournament is { State: EventState.Joined }) TriggerOrbFever();
        // The window gets what its "yes" does.
        else PopUpManager.Show(PopupWindowType.EVENT_ORB_FEVER_MODE_CONFIRMATION, TriggerOrbFever);
    }

    /// <summary>
    /// Being offline outranks a ban, and a ban outranks the usual window.
    /// </summary>
    static void OrbFeverButton_OnDisableClick(AlertImageButton button) =>
        PopUpManager.Show(!EventsManager.IsOnline ? PopupWindowType.INTERNET_REQUIRED : IsBanned ? PopupWindowType.EVENT_ORB_TOURNAMENT_BAN : PopupWindowType.EVENT_ORB_FEVER_MODE);

    /// The fever waits for the answer to the joining.
    internal void TriggerOrbFever()
    {
        // The team may have left already.
        if (GameManager.Instance.IsInPrestige) return;
        var lessons = TutorialManager.Instance;
        if (IsBanned)
        {
            PopUpManager.Show(PopupWindowType.EVENT_ORB_TOURNAMENT_BAN);
            lessons.EndOrbTournamentTutorial();
            return;
        }
        // Worked out before JoinEvent, which may change the state it reads.
        EventsManager.Instance.OrbTournamentNewJoined = Tournament is { State: EventState.Open } || !lessons.HasFirstOrbTournament || lessons.HoldsOrbFever;
        if (Tournament is { State: not EventState.Joined }) EventsManager.Instance.JoinEvent(EventCode.OrbTournament, JoinTournamentCallback);
        // Called in the same pass, whether or not the join has been answered.
        UIManager.Instance.StartOrbFever();
    }

    static void JoinTournamentCallback(ServerManager.PlayerActionResult result, EventCode code)
    {
        if (result.isSuccess) HUDUIManager.Instance.UpdateEventButton(code, false);
    }

    public void ShowOrbFeverButton() => SlideOrbFeverButton(ORB_FEVER_BUTTON_DEFAULT_X);
    public void HideOrbFeverButton() => SlideOrbFeverButton(ORB_FEVER_BUTTON_HIDE_X);

    void SlideOrbFeverButton(float x)
    {
        // A slide still running is finished first, so two do not pull at the same position.
        Tweens.Finish(orbFeverButton.Transform);
        orbFeverButton.Transform.LocalMoveXTo(x, SlideTime).Unscaled();
    }
}
