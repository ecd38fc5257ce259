using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer.Tests;

/// Runs the tests. One of them starts it once more, with a folder and a session, and ends it in the middle of its work.
static class Program
{
    static Task<int> Main(string[] arguments)
    {
        if (arguments is not [var folder, var session] || !Directory.Exists(folder)) return Xunit.Runner.InProc.SystemConsole.ConsoleRunner.Run(arguments);
        Play(folder, session);
        return Task.FromResult(0);
    }

    /// 200 random actions on the server. Says each that was answered.
    static void Play(string folder, string session)
    {
        using var server = new EmbeddedServer(folder, TestServer.Content, () => TestServer.Begin, 1) { SessionToken = session };
        string password = TestServer.Content.Game.ServerPassword(folder);
        var random = new Random();
        for (int i = 0; i < 200; i++)
        {
            bool isChest = random.Next(2) == 0;
            object data = isChest
                ? new { chestIndex = ChestsSettings.Refined, freeChestCooldownReduction = 0, chestPointMultiply = 1, eventId = (string?)null }
                : new { maskId = random.Next(1, 9), costReduction = 0 };
            var call = server.Call("submitPlayerAction", SecureUtils.EncryptCloudCodeParams(password, new Dictionary<string, object?>
            {
                ["action"] = isChest ? "shop.buyChest" : "masks.enhance", ["version"] = 320, ["checkVersion"] = true, ["platform"] = "android", ["data"] = data, ["request"] = $"{i}",
            }));
            server.WaitIdle();
            call.Taken();
            var answer = SecureUtils.DecryptAndDeserialize<JsonObject>(password, call.Text)!;
            if ((int)answer["status"]! == 0) Console.WriteLine(isChest ? "chest" : "mask");
        }
    }
}
