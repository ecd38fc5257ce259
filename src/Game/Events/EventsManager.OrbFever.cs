using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// The pause between two orb fevers.
partial class EventsManager : ILocalSaveDataHandler
{
    internal const string SAVEKEY_LOCAL = "events";

    internal sealed class EventsLocalSaveData { public DateTime? orbFeverNextAvailableTime; }

    EventsLocalSaveData saved = new();

    public DateTime? OrbFeverNextAvailableTime => saved.orbFeverNextAvailableTime;
    /// The coming fever is the player's first one in this tournament.
    public bool OrbTournamentNewJoined { get; set; }

    protected override void init()
    {
        base.init();
        SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY_LOCAL, this);
    }

    /// Begins the pause until the next orb fever, or ends it.
    public void SetOrbFeverNextAvailableTime(bool resetToNull)
    {
        if (GetEvent(EventCode.OrbTournament) is not { } tournament) return;
        bool isOn = CheckIsEventOpen(EventCode.OrbTournament) || CheckIsEventActive(EventCode.OrbTournament);
        saved.orbFeverNextAvailableTime = isOn && !resetToNull ? Now.AddMinutes(tournament.GetData<OrbTournamentEventData>()!.OrbFever.CooldownMinutes) : null;
        GameManager.Instance.SaveGame(false);
    }

    /// Ends the pause for gems. The save tells that it was paid for.
    public void BuyOrbFever(int price, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.SpendGemsForClientReward("OrbFever", price, ServerManager.Book<SpendGemReturnData>(paid =>
        {
            saved.orbFeverNextAvailableTime = null;
            EventTournamentManager.Instance.AddGemSpent(paid.gemCost);
            PlayerManager.Instance.PayForSavedGoods(paid.gemCost);
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Event, "OrbRoyaleCooldown", paid.gemCost);
        }, callback));

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(saved);
    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject) => saved = saveDataObject.To<EventsLocalSaveData>()!;
    void ILocalSaveDataHandler.ClearSaveData() { }
}
