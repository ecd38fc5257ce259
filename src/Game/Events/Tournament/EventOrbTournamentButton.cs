namespace Trovanites.Game;

/// The tournament's button beside the battle: the player's rank, and the points just made.
public sealed partial class EventOrbTournamentButton : EventButton
{
    const float ScoreStays = 2;

    EarningsPanel panel = null!;
    Text rankText = null!;
    GameObject noInternetObject = null!;
    /// Ordinary points wait until the total of a fever has left.
    bool isOrbFeverShowScore;

    public override void InitAfterDataLoaded()
    {
        EventsManager.Instance.OnEventStateUpdated += Event_OnStateUpdated;
        EventTournamentManager.Instance.OnScoreUpdated += noInternetObject.SetActive;
        Repeat(CheckInternet, 0, EventsManager.OnlineCheck);
        UpdateRank();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (EventsManager.isInstanceReady) UpdateRank();
    }

    public void CheckInternet() => noInternetObject.SetActive(!EventsManager.IsOnline);

    void Event_OnStateUpdated(EventsManager.Event changed, EventState old, EventState now)
    {
        if (changed.Code != EventCode.OrbTournament) return;
        if (now == EventState.Ended) ToggleNotification(true);
        UpdateRank();
    }

    public void UpdateRank()
    {
        rankText.GameObject.SetActive(EventsManager.Instance.CheckIsEventActive(EvtCode) || Evt is { State: EventState.Ended });
        rankText.Value = RankText;
    }

    internal static string RankText => EventTournamentManager.Instance.CurrentRank is > 0 and var rank ? rank.ToString() : "-";

    /// Null when the panel is out already, or holds a fever's total.
    public Tween? ShowScore(int score, bool isOrbFever)
    {
        if (isOrbFeverShowScore) return null;
        isOrbFeverShowScore = isOrbFever;
        return panel.Show($"+{score}")?.OnComplete(UpdateRank);
    }

    public void HideScore() => panel.Hide()?.OnComplete(() => isOrbFeverShowScore = false);

    public void NormalOrbShowScore(int score)
    {
        // The total leaves in its own time, however fast the player scores on.
        if (isOrbFeverShowScore) return;
        ShowScore(score, false);
        panel.Punch();
        panel.HideAfter(ScoreStays, HideScore);
    }

    /// The first spark that arrives brings it out.
    public void ShowFeverScore(int total, float stay)
    {
        if (ShowScore(total, true) == null) return;
        AudioManager.Instance.PlayAudio(AudioItem.SFX_ORB_FEVER_END_P2);
        panel.HideAfter(stay, HideScore);
    }
}
