/*
 * Keeps the tournament's score and the gems spent, saves them on the device and sends them to the
 * server. Points come in through AddScore or UpdateScore, and UpdateServerScore reports the totals
 * under the player id from SetEventTournament. That id isn't saved, so it has to be set anew after
 * a start before anything is sent.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// The points that this device has counted.
partial class EventTournamentManager : ILocalSaveDataHandler
{
    internal const string SAVE_KEY = "eventTournament";

    internal sealed class EventTournamentLocalSaveData
    {
        public int score;
        public long gem;
    }

    EventTournamentLocalSaveData saved = new();

    /// In the room that the server chose; empty without one.
    string tournamentPlayerId = "";

    public int CurrentScore => saved.score;

    protected override void init()
    {
        base.init();
        SaveSystem.Instance.RegisterSaveDataHandler(SAVE_KEY, this);
    }

    public void AddScore(int addValue) => UpdateScore(saved.score + addValue);
    /// <summary>
    /// The score only rises: at 100, UpdateScore(80) leaves 100 and UpdateScore(120) makes it 120.
    /// AddScore with a negative value therefore changes nothing.
    /// </summary>
    public void UpdateScore(int score) => saved.score = Math.Max(saved.score, score);
    public void AddGemSpent(long addValue) => saved.gem += addValue;

    public void SetEventTournament(EventsManager.Event tournament, string? roomId, string? playerId) => tournamentPlayerId = playerId ?? "";
    /// <summary>
    /// The one way to bring the score down; it drops the id too, so nothing is sent until the next
    /// SetEventTournament.
    /// </summary>
    public void ResetEventTournament() => (tournamentPlayerId, saved) = ("", new());

    public void UpdateServerScore(bool isForceUpdate)
    {
        // Sends totals, not what was added since the last call.
        if (tournamentPlayerId != "") ServerManager.Instance.UpdateEventTournamentScore(tournamentPlayerId, saved.score, saved.gem, null);
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(saved);
    /// <summary>
    /// Replaces the whole object, so points counted before loading are lost.
    /// </summary>
    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject) => saved = saveDataObject.To<EventTournamentLocalSaveData>()!;
    void ILocalSaveDataHandler.ClearSaveData() { }
}
