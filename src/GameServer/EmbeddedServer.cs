using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Trovanites.GameServer;

/// The game server inside the game's process. One thread of its own answers calls in order of arrival.
public sealed class EmbeddedServer : ICloudClient, IDisposable
{
    sealed record Request(string Function, string Parameters, string? Session, CloudCall Call);

    readonly BlockingCollection<Request> requests = [];
    /// Tests change it while no call is on its way.
    internal readonly Server Server;
    readonly Thread worker;
    readonly object gate = new();
    int waiting;

    /// `utcNow` and `seed` decide everything that depends on time and luck. Throws an `IOException` or `UnauthorizedAccessException` if the data folder can't be used.
    public EmbeddedServer(string dataFolder, GameContent content, Func<DateTime> utcNow, int seed)
    {
        try { Server = new(dataFolder, content, utcNow, seed); }
        catch (SqliteException e) { throw new IOException($"server.db can't be opened: {e.Message}", e); }
        worker = new(Work) { Name = "Game server", IsBackground = true };
        worker.Start();
    }

    /// A function that threw, and what. On the server's own thread, before the call is answered.
    public event Action<string, Exception>? OnFault;

    /// All that a player can ask for.
    public static IEnumerable<string> PlayerActionNames => PlayerFunctions.ActionNames;

    /// Tests switch it off; then calls end as without a network.
    public bool IsConnectionReachable { get; set; } = true;
    public string? SessionToken { get; set; }

    public CloudCall Call(string function, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        var call = new CloudCall();
        if (!IsConnectionReachable)
        {
            call.Complete(null, new(CloudError.ConnectionFailed, "No Internet"));
            return call;
        }
        lock (gate) waiting++;
        requests.Add(new(function, JsonSerializer.Serialize(parameters ?? new Dictionary<string, object?>(), WireJson.Options), SessionToken, call));
        return call;
    }

    /// Returns when every call made so far is answered. For hosts that step the game.
    public void WaitIdle()
    {
        lock (gate)
            while (waiting > 0) Monitor.Wait(gate);
    }

    void Work()
    {
        foreach (var (function, parameters, session, call) in requests.GetConsumingEnumerable())
        {
            try { call.Complete(Server.Answer(function, JsonNode.Parse(parameters)!.AsObject(), session, call)); }
            catch (CloudException e) { call.Complete(null, e.Error); }
            catch (Exception e)
            {
                RulesHost.Warn($"Game server: {function}: {(Database.IsFullDisk(e) ? e.Message : e.ToString())}");
                OnFault?.Invoke(function, e);
                call.Complete(null, new(CloudError.Internal, "Internal server error"));
            }
            lock (gate)
            {
                waiting--;
                Monitor.PulseAll(gate);
            }
        }
    }

    /// Answers what is waiting, then closes the store.
    public void Dispose()
    {
        if (requests.IsAddingCompleted) return;
        requests.CompleteAdding();
        worker.Join();
        Server.Dispose();
    }
}
