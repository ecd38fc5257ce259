/*
 * Feeds wrong values to the server from two sides, its requests and its database, and checks that
 * a start still works. The first test finds the answering methods by reflection and sends each of
 * their parameters every odd value in turn. The last one fills a database with rows, overwrites
 * one column at a time and restores the tables from a copy after each try. A refusal by
 * `CloudException` is fine for requests, while any other exception fails the test with the input
 * that caused it.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Trovanites.GameServer.Tests;

/// Values that nobody should ever send or store. None may break a request of the player's, and least of all the next start.
public sealed class OddityTests : IDisposable
{
    /// <summary>
    /// These are JSON texts put into a request as they stand: wrong types, the limits of int and
    /// long, strings that hold JSON or name an event, and lists and objects of a wrong shape.
    /// </summary>
    static readonly string[] OddValues =
    [
        "null", "true", "-1", "0", "7", "2147483647", "9223372036854775807", "1e300", "0.5",
        "\"\"", "\"7\"", "\"GemPot-707\"", "\"PickUp-2100000000\"", "\"trovanites.empress\"", "\"[null]\"", "\"[{}]\"",
        "[]", "[null]", "[[1]]", "[7,7]", "{}", """{"id":null}""", """{"id":"x"}""",
    ];

    readonly TestServer server = new();
    public void Dispose() => server.Dispose();

    /// <summary>
    /// A plausible value for the parameters that aren't being tested, so that a request isn't
    /// refused for them first. Names go before types, and bool before the other value types, as it
    /// is one itself and would get a 1.
    /// </summary>
    static string Likely(ParameterInfo key) => key.Name switch
    {
        "authType" => "\"anonymous\"",
        "authData" => """{"id":"x"}""",
        "eventId" => "\"PickUp-700\"",
        "promoId" => "\"crystals.chests.double-710\"",
        "maskId" or "heroId" or "amount" or "maskCount" => "1",
        _ when key.ParameterType == typeof(string) => "\"x\"",
        _ when key.ParameterType == typeof(bool) => "false",
        _ when key.ParameterType.IsArray => "[1,2]",
        _ when key.ParameterType.IsValueType => "1",
        _ => "{}",
    };

    [Fact]
    public void Any_odd_value_is_refused_or_harmless()
    {
        // 1 << 30 is about a billion, so hardly a request fails for its price before it reaches
        // the odd value.
        server.Set(turn => (turn.Player.gems, turn.Player.maskDust, turn.Player.souls, turn.Player.maxStage) = (1 << 30, 1 << 30, 1 << 30, 200));
        // Goes by the attribute, so a newly added method is tested without being listed here.
        foreach (var method in typeof(Server).Assembly.GetTypes().SelectMany(t => t.GetMethods()).Where(m => m.IsDefined(typeof(AnswersAttribute))))
        {
            var (name, keys) = (method.GetCustomAttribute<AnswersAttribute>()!.Name, method.GetParameters());
            if (name is "logOut" or "resetPlayerData" or "signUp" or "signIn") continue;
            foreach (var odd in keys)
                foreach (string value in OddValues)
                {
                    // One key gets the odd value and the others a likely one. For `maskId` and
                    // `heroId` with -1 this gives {"maskId":-1,"heroId":1}.
                    string text = $"{{{string.Join(",", keys.Select(k => $"\"{k.Name}\":{(k == odd ? value : Likely(k))}"))}}}";
                    try
                    {
                        if (method.DeclaringType!.IsSubclassOf(typeof(PlayerActions))) server.Act(name, JsonNode.Parse(text));
                        else server.Call(name, JsonNode.Parse(text));
                    }
                    catch (CloudException) { }
                    catch (Exception e) { Assert.Fail($"{name} {text}: {e}"); }
                }
        }
        // Values that were accepted may have been stored, so the start has to cope with them from
        // the database too.
        server.Restart();
        Assert.NotEmpty(server.Load());
    }

    /// <summary>
    /// A repeated key outside, a repeated key within the data, and a list in place of an object.
    /// </summary>
    [Theory]
    [InlineData("""{"action":"player.claimRateUs","action":"player.claimRateUs","platform":"android","data":{"amount":1}}""")]
    [InlineData("""{"action":"player.claimRateUs","platform":"android","data":{"amount":1,"amount":1}}""")]
    [InlineData("""["player.claimRateUs"]""")]
    public void An_envelope_that_says_things_twice_is_none(string envelope)
    {
        // Encrypted with the right password, so it can only be the content that is refused.
        object sent = new { encryptedParams = SecureUtils.Encrypt(server.Password, envelope) };
        var answer = SecureUtils.DecryptAndDeserialize<JsonObject>(server.Password, (string?)server.Call("submitPlayerAction", sent));
        Assert.Equal((int)PlayerActionStatus.DECRYPTION_FAILED, (int)answer!["status"]!);
    }

    /// <summary>
    /// A SQLite column that isn't strict stores other types than its own, so numbers, text and
    /// bytes may all turn up.
    /// </summary>
    static readonly object[] OddCells = [-1L, 99L, long.MaxValue, 1e300, "x", "[null]", "[99]", new byte[] { 0, 255 }];

    /// <summary>
    /// SQLite's result code for a broken constraint.
    /// </summary>
    const int ConstraintBroken = 19;

    [Fact]
    public void No_odd_cell_keeps_a_player_out()
    {
        // This and the actions below are there to fill tables, since an UPDATE on an empty one
        // would test nothing.
        server.Set(turn =>
        {
            (turn.Player.gems, turn.Player.maxStage) = (100_000, 200);
            turn.State.Artifacts.Put(new() { id = 1 });
            turn.State.Pets.Put(new() { id = 1, level = 2 });
        });
        foreach (var code in (EventCode[])[EventCode.OrbTournament, EventCode.PickUp, EventCode.PickUpShop, EventCode.MaskReroll]) server.Join(code);
        server.Act("milestones.claimMasks", new { amount = 1, rarity = 1, stage = 98 });
        server.Act("masks.identify", new { maskCount = 1 });
        server.Act("perks.purchase", new { perkIndex = 1 });
        server.Act("player.prestige", new
        {
            stages = 200, multiplier = 1, prestigeMasks = 0, fateTokens = 3, prestige = 0, isSuperPrestige = false, soulEventMultiplier = 1, isSubscriber = false, hasEventCurrency = false,
        });
        server.Act("shop.refreshDailyItems");
        server.Act("deeplink.claimDeeplinkGift", new { giftCode = "FIRST-SPARK" });
        server.Act("player.claimAdReward");

        // Doesn't wait for the disk, as the tables are rewritten very often.
        server.Database.Execute("PRAGMA synchronous=OFF");
        server.Database.Execute("ATTACH $0 AS good", "");
        string[] tables = Names("SELECT name FROM sqlite_master WHERE type = 'table'");
        // Copies the rows with their columns in the same order, which the `SELECT *` of the
        // restoring relies on.
        foreach (string table in tables) server.Database.Execute($"CREATE TABLE good.\"{table}\" AS SELECT * FROM main.\"{table}\"");
        // The tables and the column that tie the rows to the player stay as they are.
        foreach (string table in tables.Except(["user", "login"]))
            foreach (string column in Names($"SELECT name FROM pragma_table_info('{table}') WHERE name != 'user'"))
                foreach (object odd in OddCells)
                {
                    // Without a WHERE it changes all rows. If a constraint forbids the value,
                    // nothing was changed and there is nothing to restore.
                    try { server.Database.Execute($"UPDATE main.\"{table}\" SET \"{column}\" = $0", odd); }
                    catch (SqliteException e) when (e.SqliteErrorCode == ConstraintBroken) { continue; }
                    // The player must be read anew, or the start would use what is in memory and
                    // miss the odd cell.
                    server.Forget();
                    try
                    {
                        Assert.NotEmpty(server.Load("""{"PLAYER":{"prestige":0,"stage":5,"receipts":[]},"VERSION":1}"""));
                        // `Act` would look into the database, too.
                        object chest = new { chestIndex = 3, freeChestCooldownReduction = 0, chestPointMultiply = 1, eventId = "" };
                        // The answer doesn't matter here, only that no exception comes.
                        server.Sealed("submitPlayerAction", new { action = "shop.buyChest", version = 320, checkVersion = true, platform = "android", data = chest });
                    }
                    catch (Exception e) { Assert.Fail($"{table}.{column} = {odd}: {e}"); }
                    server.Database.Transact(() =>
                    {
                        // Emptied in reverse order and filled forwards, so that rows go before
                        // those they refer to and come back after them.
                        foreach (string each in tables.Reverse()) server.Database.Execute($"DELETE FROM main.\"{each}\"");
                        foreach (string each in tables) server.Database.Execute($"INSERT INTO main.\"{each}\" SELECT * FROM good.\"{each}\"");
                    });
                }
    }

    /// <summary>
    /// Reads the first column into an array, which closes the reader before the caller changes the
    /// tables.
    /// </summary>
    string[] Names(string sql)
    {
        List<string> names = [];
        using var reader = server.Database.Read(sql);
        while (reader.Read()) names.Add(reader.GetString(0));
        return [.. names];
    }
}
