namespace Trovanites.Game.Tests;

/// The season's event and its shop, which the player has joined, on the server and in the game.
static class Season
{
    /// `bought`: rewards of the tree, from its root on.
    public static void Join(EmbeddedServer server, int bought = 0, int eventCurrency = 0, double hours = 24, double shopHours = 96, Action<Turn>? more = null)
    {
        server.Give(more: turn =>
        {
            foreach (var (code, time) in (ReadOnlySpan<(EventCode, double)>)[(EventCode.PickUp, hours), (EventCode.PickUpShop, shopHours)])
                turn.State.Events.Put(new()
                {
                    id = Occurrence.At(turn.Content.Events.Of(code), turn.Now).Id, joinDate = turn.Now, endDate = turn.Now.AddHours(time),
                    boughtNodes = [.. Enumerable.Range(1, code == EventCode.PickUpShop ? bought : 0)],
                });
            turn.EventCurrency = eventCurrency;
            more?.Invoke(turn);
        });
        foreach (var code in (EventCode[])[EventCode.PickUp, EventCode.PickUpShop]) EventsManager.Instance.GetEvent(code)?.IsShownOnStart = true;
    }
}
