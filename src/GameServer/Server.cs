/*
 * Turns the name of a called function into an answer in JSON. The constructor sets up what the
 * answers share. Answer then finds the endpoint by name, gives its owner a Request that leads back
 * to this server, and serializes the result.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// Everything that answers share. Only the server's own thread comes here.
sealed class Server : IDisposable
{
    static readonly Dictionary<string, Endpoint> Functions = Endpoint.In(typeof(AccountFunctions), typeof(PlayerFunctions), typeof(CommonFunctions));

    readonly Func<DateTime> utcNow;

    public readonly string Folder, Key, Password;
    public readonly GameContent Content;
    public readonly ServerStore Store;
    public readonly Sessions Sessions;
    public readonly StoreLedger Ledger;
    public readonly RepeatedRequests Repeated = new();
    public readonly Random Random;

    public Server(string dataFolder, GameContent content, Func<DateTime> utcNow, int seed)
    {
        (Folder, Content, this.utcNow, Random) = (dataFolder, content, utcNow, new(seed));
        Key = InstallationKey.Get(dataFolder);
        Password = content.Game.ServerPassword(dataFolder);
        Store = new(dataFolder, content, utcNow);
        // Sessions are built on the store's database and the key, so both must exist by now.
        Sessions = new(Store.Database, Key);
        Ledger = new(dataFolder);
    }

    /// <summary>
    /// This marks the time as UTC without shifting it, so the given clock must already tell UTC.
    /// </summary>
    public DateTime Now => DateTime.SpecifyKind(utcNow(), DateTimeKind.Utc);

    public JsonNode? Answer(string function, JsonObject parameters, string? session, CloudCall call)
    {
        if (!Functions.TryGetValue(function, out var endpoint)) throw new CloudException(CloudError.UnknownFunction, $"Invalid function: \"{function}\"");
        // A new owner for each call, so its instance fields carry nothing over to the next. Only a
        // Refusal is translated here; other exceptions go on to the caller.
        try { return JsonSerializer.SerializeToNode(endpoint.Answer(Activator.CreateInstance(endpoint.Owner, new Request(this, session, call))!, parameters), WireJson.Options); }
        catch (Refusal) { throw new CloudException(CloudError.InvalidParameters, $"{function}: a parameter is missing or invalid"); }
    }

    public void Dispose() => Store.Dispose();
}
