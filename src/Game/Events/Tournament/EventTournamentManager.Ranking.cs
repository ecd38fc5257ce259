/*
 * Keeps the room's ranking and moves the player within it as his points grow.
 * GetLatestRankingDataList starts a request, and its answer goes through TakeIn, which replaces
 * the list and merges the player's score with the local one. UpdateLocalRankingDataList then lifts
 * his row, and it does the same after points are added between answers. Listeners are told last,
 * when the list and the times are up to date.
 */
namespace Trovanites.Game;

/// The room as the server last told it. Between two answers the player climbs by his own points.
partial class EventTournamentManager
{
    /// <summary>
    /// Seconds until the next request after a good answer, and after a failed one.
    /// </summary>
    const double RANKING_UPDATE_INTERVAL = 300, RetryRankingAfter = 30;

    RankingData? selfRankingData;
    DateTime nextRankingUpdate;

    /// First the best.
    public List<RankingData> RankingDataList { get; } = [];
    public DateTime? LastRankingUpdateTime { get; private set; }
    public bool IsRetrieveInProgress { get; private set; }
    /// -1 until the room is known.
    public int CurrentRank => selfRankingData?.Rank ?? -1;

    public event Action<ServerManager.Result>? OnServerRankingRetrieved;
    public event Action? OnPlayerRankUpdated;

    public void GetLatestRankingDataList()
    {
        // Does nothing without a room or while a request is under way, so callers may ask freely.
        if (roomId != "" && !IsRetrieveInProgress) AskForRanking();
    }

    void AskForRanking()
    {
        IsRetrieveInProgress = true;
        var asked = tournamentEvent;
        ServerManager.Instance.GetEventTournamentRoomRankingData(roomId, result =>
        {
            // Follow has already cleared the progress flag for the new event, so a late answer
            // must leave it alone.
            if (asked != tournamentEvent) return;
            int before = CurrentRank;
            bool isKnown = result.isSuccess && TakeIn(result.value.To<EventTournamentRoomRankingReturnData>());
            // Cleared before the events are raised, so a listener may ask again at once.
            IsRetrieveInProgress = false;
            nextRankingUpdate = Now.AddSeconds(isKnown ? RANKING_UPDATE_INTERVAL : RetryRankingAfter);
            if (isKnown) LastRankingUpdateTime = Now;
            if (CurrentRank != before) OnPlayerRankUpdated.Raise();
            OnServerRankingRetrieved.Raise(result);
        });
    }

    /// <summary>
    /// False means that there was no usable answer. A room without the player still counts as one.
    /// </summary>
    internal bool TakeIn(EventTournamentRoomRankingReturnData? answer)
    {
        if (answer == null) return false;
        RankingDataList.Clear();
        RankingDataList.AddRange(answer.rankingResult);
        selfRankingData = RankingDataList.FindLast(static r => r.UserID == AccountManager.UserId);
        if (selfRankingData is not { } own) return true;
        own.IsSelf = true;
        // After a start on a wrong clock only the server knows them.
        saved.score = Math.Max(saved.score, serverScore = own.Score);
        // With 120 points here and 90 on the server, 120 is kept and shown, and the row may have
        // to climb.
        own.Score = CurrentScore;
        UpdateLocalRankingDataList();
        return true;
    }

    /// Who has as many points stays above.
    void UpdateLocalRankingDataList()
    {
        if (selfRankingData is not { } own) return;
        // Relies on a list sorted from the best. With 100, 80, 80 and own 90 at index 3, the row
        // moves to index 1.
        int from = RankingDataList.IndexOf(own), to = from;
        while (to > 0 && RankingDataList[to - 1].Score < own.Score) to--;
        if (to == from) return;
        RankingDataList.RemoveAt(from);
        RankingDataList.Insert(to, own);
        // The rows between the old and the new place have shifted by one; the others keep their
        // rank.
        for (int i = to; i <= from; i++) RankingDataList[i].Rank = i + 1;
        OnPlayerRankUpdated.Raise();
    }
}
