/*
 * Counts the player's points locally and sends them to the server, one request at a time. Scores
 * enter through UpdateScore, which also lifts the player in the ranking. UpdateServerScore sends
 * when the server is behind, and ScoreAnswered stores what the server confirmed and follows up on
 * forced requests. Score and gems are saved with the game's local data; what the server has
 * confirmed is not.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// The points that this device has counted, and how they reach the server.
partial class EventTournamentManager : ILocalSaveDataHandler
{
    internal const string SAVE_KEY = "eventTournament";
    /// <summary>
    /// In seconds. After a failure the shorter one applies until an update succeeds.
    /// </summary>
    const double SCORE_UPDATE_INTERVAL = 30, SCORE_UPDATE_INTERVAL_FAST = 5;

    internal sealed class EventTournamentLocalSaveData
    {
        public int score;
        public long gem;
    }

    EventTournamentLocalSaveData saved = new();
    /// <summary>
    /// The score last confirmed by the server, and the forced sends that wait for the running one.
    /// </summary>
    int serverScore, forceUpdateCount;
    bool isUpdatingScore;

    public int CurrentScore => saved.score;
    public bool IsServerScoreUpdated => serverScore >= saved.score;
    public bool IsScoreUpdateFailed { get; private set; }
    public DateTime? LastScoreUpdateTime { get; private set; }
    double ScoreUpdateInterval => IsScoreUpdateFailed ? SCORE_UPDATE_INTERVAL_FAST : SCORE_UPDATE_INTERVAL;

    /// Whether the server hasn't got it.
    public event Action<bool>? OnScoreUpdated;

    public void AddScore(int addValue) => UpdateScore(saved.score + addValue);

    /// It only grows.
    public void UpdateScore(int score)
    {
        if (score <= saved.score) return;
        saved.score = score;
        // The row must have the new score before it is moved, since its place is found by
        // comparing scores.
        if (selfRankingData != null) selfRankingData.Score = score;
        UpdateLocalRankingDataList();
    }

    public void AddGemSpent(long addValue) => saved.gem += addValue;

    /// A forced one that finds another under way follows it.
    public void UpdateServerScore(bool isForceUpdate)
    {
        if (tournamentPlayerId == "" || IsServerScoreUpdated) return;
        if (!isUpdatingScore) SendScore();
        else if (isForceUpdate) forceUpdateCount++;
    }

    void SendScore()
    {
        isUpdatingScore = true;
        var scored = tournamentEvent;
        ServerManager.Instance.UpdateEventTournamentScore(tournamentPlayerId, saved.score, saved.gem, result =>
        {
            // An answer for an earlier event is dropped; Follow has already reset isUpdatingScore.
            if (scored == tournamentEvent) ScoreAnswered(result);
        });
    }

    void ScoreAnswered(ServerManager.PlayerActionResult result)
    {
        IsScoreUpdateFailed = !result.isSuccess;
        LastScoreUpdateTime = Now;
        // Must come before SendForcedScore, whose request would otherwise be turned away as a
        // second one.
        isUpdatingScore = false;
        if (result.isSuccess)
        {
            // Points won during the request leave this below saved.score, so the next update sends
            // them.
            serverScore = result.value!["score"]!.To<int>();
            SendForcedScore();
        }
        OnScoreUpdated.Raise(IsScoreUpdateFailed);
    }

    /// <summary>
    /// Each success uses up one waiting send, but if the server has caught up the rest are dropped.
    /// After a failure they wait for the next success.
    /// </summary>
    void SendForcedScore()
    {
        if (forceUpdateCount == 0) return;
        if (IsServerScoreUpdated)
        {
            forceUpdateCount = 0;
            return;
        }
        forceUpdateCount--;
        UpdateServerScore(false);
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(saved);
    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject) => saved = saveDataObject.To<EventTournamentLocalSaveData>()!;
    void ILocalSaveDataHandler.ClearSaveData() { }
}
