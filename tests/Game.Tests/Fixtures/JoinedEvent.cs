namespace Trovanites.Game.Tests;

/// An event that the player has joined and seen, on the server and in the game.
static class JoinedEvent
{
    public static void Join(EmbeddedServer server, EventCode code, double hours = 24, long gems = 0)
    {
        server.Give(gems: gems, more: turn => turn.State.Events.Put(new() { id = Occurrence.At(turn.Content.Events.Of(code), turn.Now).Id, joinDate = turn.Now, endDate = turn.Now.AddHours(hours) }));
        EventsManager.Instance.GetEvent(code)!.IsShownOnStart = true;
        HUDUIManager.Instance.UpdateEventButton(code, playAppear: false);
    }

    /// As if chains had brought them.
    public static void SetDancePoints(int points)
    {
        string dance = EventsManager.Instance.GetEvent(EventCode.CrystalDance)!.Id;
        var saved = new EventsManager.EventsLocalSaveData { dances = new() { [dance] = new() { gemDancePoints = points } } };
        ((ILocalSaveDataHandler)EventsManager.Instance).LoadSaveData(0, WireJson.ToNode(saved)!);
    }
}
