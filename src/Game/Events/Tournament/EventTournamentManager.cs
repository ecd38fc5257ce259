namespace Trovanites.Game;

/// The player's side of an orb tournament: his room, his points, and who is ahead of him.
public sealed partial class EventTournamentManager : MonoSingleton<EventTournamentManager>
{
    EventsManager.Event? tournamentEvent;
    /// Both are empty without a tournament.
    string roomId = "", tournamentPlayerId = "";

    public bool IsInTournament => roomId != "" && tournamentPlayerId != "";

    static DateTime Now => TimeManager.Instance.ServerUtcTime;

    public void Load() => SaveSystem.Instance.RegisterSaveDataHandler(SAVE_KEY, this);

    public void SetEventTournament(EventsManager.Event evt, string? room, string? playerId)
    {
        Follow(evt);
        (roomId, tournamentPlayerId) = (room ?? "", playerId ?? "");
        GetLatestRankingDataList();
    }

    /// The gems spent stay: the server counts them on.
    public void ResetEventTournament()
    {
        Follow(null);
        (roomId, tournamentPlayerId) = ("", "");
        saved.score = serverScore = forceUpdateCount = 0;
        IsScoreUpdateFailed = false;
        selfRankingData = null;
        RankingDataList.Clear();
    }

    /// Answers about another tournament don't count any more.
    void Follow(EventsManager.Event? evt)
    {
        if (tournamentEvent != null) tournamentEvent.OnStateUpdated -= Event_StateUpdated;
        if (evt != null) evt.OnStateUpdated += Event_StateUpdated;
        tournamentEvent = evt;
        IsRetrieveInProgress = isUpdatingScore = false;
    }

    void Event_StateUpdated(EventsManager.Event evt, EventState old, EventState now)
    {
        if (old == EventState.Joined && now == EventState.Ended) UpdateServerScore(true);
    }

    public void SettleTheClock()
    {
        if (LastScoreUpdateTime is { } last) LastScoreUpdateTime = TimeManager.Instance.Passed(last);
        if (nextRankingUpdate > Now.AddSeconds(RANKING_UPDATE_INTERVAL)) nextRankingUpdate = Now;
    }

    protected override void OnUpdate()
    {
        if (nextRankingUpdate < Now) GetLatestRankingDataList();
        if (LastScoreUpdateTime is not { } last || last.AddSeconds(ScoreUpdateInterval) < Now) UpdateServerScore(false);
    }

    protected override void OnAppPaused(bool paused)
    {
        if (!isUpdatingScore) UpdateServerScore(true);
    }

    public static string PlayerNameOf(RankingData row) => row.playerName != "" ? row.playerName : GetAnonymousName(row.UserID);

    /// Every device shows the same name for the same player.
    public static string GetAnonymousName(string userId)
    {
        int hash = HashOf(userId), value = hash < 0 ? unchecked(-hash) : hash;
        string digits = value.ToString();
        return "Trovanite" + (digits.Length < 6 ? value.ToString("D5") : digits[..5]);
    }

    /// The runtime's own hash changes with every start.
    static int HashOf(string text)
    {
        int even = 5381, odd = 5381;
        for (int i = 0; i < text.Length && text[i] != 0; i += 2)
        {
            even = unchecked(even * 33) ^ text[i];
            if (i + 1 == text.Length || text[i + 1] == 0) break;
            odd = unchecked(odd * 33) ^ text[i + 1];
        }
        return unchecked(even + odd * 1566083941);
    }
}
