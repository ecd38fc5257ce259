/*
 * Gives a test's player goods by changing the server's record and passing the difference on to the
 * running game. `Give` books the goods in a `Turn`; `Change` takes the records before and after it
 * and loads the changed fields into the game's handlers. Fate tokens go to the game's player
 * directly.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

/// What a test's player owns: `game.Server.Give(gems: 200, masks: 3)`. The server knows it as well as the game.
static class Goods
{
    /// `more` prepares whatever else the server keeps.
    public static void Give(this EmbeddedServer server, long gems = 0, long dust = 0, long souls = 0, int tokens = 0, int eventCurrency = 0, int masks = 0, int runes = 0, int pets = 0, int relics = 0,
        Action<Turn>? more = null)
    {
        Change(server, turn =>
        {
            var goods = new ShopReturnData { gemsQuantity = gems, maskDustQuantity = dust, soulQuantity = souls, eventCurrency = eventCurrency };
            goods.newMasksWithId.AddRange(turn.NewMasks(masks));
            goods.newRunesWithId.AddRange(turn.NewRunes(runes, turn.Settings.Draws.RewardRunes));
            turn.AddPets(goods, pets);
            turn.Book(goods);
            // Relics already owned are passed over, so a second call adds others, and fewer come
            // when not enough are left.
            foreach (var relic in turn.Content.Artifacts.AllArtifacts.Where(a => !turn.State.Artifacts.Has(a.Id)).Take(relics))
                turn.State.Artifacts.Put(new() { id = relic.Id, order = turn.Player.nextOrder++ });
            more?.Invoke(turn);
        });
        PlayerManager.Instance.AddFateToken(tokens);
    }

    /// The game takes in what differs afterwards, as it does with all records at a start.
    static void Change(EmbeddedServer embedded, Action<Turn> change)
    {
        // No earlier call may still be at work on the record while it is compared.
        embedded.WaitIdle();
        var server = embedded.Server;
        JsonObject before = [], after = [];
        server.Store.Change(AccountManager.UserId, player =>
        {
            var turn = new Turn(server, player);
            new PlayerRecords(turn).AddTo(before);
            change(turn);
            new PlayerRecords(turn).AddTo(after);
            return 0;
        });
        foreach (var (key, handler) in ServerManager.Instance.handlers)
        {
            // Starts from what the game itself holds, so that fields the gift didn't touch keep
            // the game's value.
            var record = handler.GetSaveData()!.AsObject();
            bool isChanged = false;
            foreach (var (field, value) in after[key]!.AsObject())
            {
                if (JsonNode.DeepEquals(value, before[key]![field])) continue;
                // Cloned, because a `JsonNode` can have only one parent and this one still belongs
                // to `after`.
                record[field] = value?.DeepClone();
                isChanged = true;
            }
            if (isChanged) handler.LoadSaveData(ServerManager.Instance.LoadedServerDataVersion, record);
        }
    }
}
