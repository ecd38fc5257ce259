/*
 * Stores the player's saves and reads them back; SettleWhatIsSafe compares a new save's receipts
 * with those of OldestRun.
 */
namespace Trovanites.GameServer;

sealed partial class Turn
{
    public void KeepRun(string text) => RunStore.Add(server.Store.Database, State.User, text);
    public (string Text, RunDocument Document)? NewestRun() => RunStore.Newest(server.Store.Database, State.User, Content.Game.VersionCode);
    RunDocument? OldestRun() => RunStore.Oldest(server.Store.Database, State.User);
}
