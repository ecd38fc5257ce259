/*
 * Times three calls to an embedded server that keeps its data in a temporary folder. The local
 * function Call waits until the server is idle, so a measurement covers the whole work, and Sealed
 * encrypts the parameters first, which is therefore timed as well. The login has to come first,
 * since its session token is set on the server before the measured calls.
 */
using System.Text.Json;
using Trovanites.GameServer;

namespace Trovanites.Bench;

/// The game server on the disk that holds the temporary files: from the call to its answer.
static class ServerCalls
{
    /// The run's text, read and sealed.
    const long MostBytes = 4_000_000;

    public static void Measure(string contentFolder)
    {
        var content = GameContent.Load(contentFolder);
        string folder = Directory.CreateTempSubdirectory("server").FullName, password = content.Game.ServerPassword(folder);
        // The block ends before the folder is deleted, so the server is disposed while its files
        // still exist.
        using (var server = new EmbeddedServer(folder, content, () => DateTime.UtcNow, 1))
        {
            // An error throws, so that a refused call can't pass for a fast one.
            CloudCall Call(string function, IReadOnlyDictionary<string, object?> parameters)
            {
                var call = server.Call(function, parameters);
                server.WaitIdle();
                call.Taken();
                return call.Error == null ? call : throw new InvalidOperationException(call.Error.Message);
            }

            CloudCall Sealed(string function, Dictionary<string, object?> parameters) => Call(function, SecureUtils.EncryptCloudCodeParams(password, parameters));

            var user = Call("logIn", new Dictionary<string, object?> { ["authType"] = "anonymous", ["authData"] = new { id = "bench" } });
            server.SessionToken = user.Result.Deserialize<CloudUser>(WireJson.Options)!.sessionToken;
            var action = new Dictionary<string, object?>
            {
                ["action"] = "player.claimFairyGems",
                ["version"] = 320,
                ["checkVersion"] = true,
                ["platform"] = "android",
                ["data"] = new { amount = 2 },
                ["request"] = "fairy",
            };
            // The byte limit counts what the calling thread allocates, not what other threads do.
            Meter.Measure("player action", () => Sealed("submitPlayerAction", action), 30, 10_000);

            // Each entry is about 50 characters of JSON, so 4000 of them make a run of nearly 200
            // KB.
            var filler = Enumerable.Range(0, 4000).Select(i => new { id = i, name = "something kept", isNew = false });
            string run = JsonSerializer.Serialize(new { PLAYER = new { stage = 100, prestige = 0 }, filler, VERSION = 320 });
            Meter.Measure($"synchronisation of {run.Length / 1000} KB", () => Sealed("syncCurrentRunData", new() { ["version"] = 320, ["clientRunDataString"] = run }), 10, MostBytes);
            var load = new Dictionary<string, object?> { ["version"] = 320, ["clientRunDataString"] = run, ["platform"] = "android", ["isEditorMode"] = false };
            Meter.Measure("loading a player", () => Sealed("getPlayerGameData", load), 10, MostBytes);
        }
        Directory.Delete(folder, true);
    }
}
