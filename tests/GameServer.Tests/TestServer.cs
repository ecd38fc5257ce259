using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer.Tests;

/// A server on a real file with a clock and luck of its own, and one signed-up player.
sealed class TestServer : IDisposable
{
    /// A Wednesday, 100 weeks after events began: the four-week events have been open for two days.
    public static readonly DateTime Begin = new(2021, 12, 8, 10, 0, 0, DateTimeKind.Utc);
    public static readonly GameContent Content = GameContent.Load(GameFiles.Content);

    readonly bool ownsFolder;
    Server server;

    public string Folder { get; }
    public DateTime Now { get; set; } = Begin;
    public CloudUser User { get; }

    public TestServer(string? folder = null, CloudUser? user = null)
    {
        ownsFolder = folder == null;
        Folder = folder ?? Directory.CreateTempSubdirectory("server").FullName;
        server = Open();
        User = user ?? Call<CloudUser>("logIn", new { authType = "anonymous", authData = new { id = Guid.NewGuid().ToString() } });
    }

    Server Open() => new(Folder, Content, () => Now, 7);

    public void Restart(Action? meanwhile = null)
    {
        server.Dispose();
        meanwhile?.Invoke();
        server = Open();
    }

    public Database Database => server.Store.Database;

    /// The player is read from the database again.
    public void Forget() => Assert.Throws<OperationCanceledException>(() => Set(_ => throw new OperationCanceledException()));

    public PlayerState State => server.Store.Player(User.objectId);
    public PlayerRow Player => State.Player;

    /// Prepares the player as a test needs him.
    public void Set(Action<Turn> change) => server.Store.Change(User.objectId, player =>
    {
        change(new(server, player, nameof(Set)));
        return 0;
    });

    public JsonNode? Call(string function, object? parameters = null, CloudCall? call = null, string? session = null) =>
        server.Answer(function, JsonSerializer.SerializeToNode(parameters ?? new { }, WireJson.Options)!.AsObject(), session ?? User?.sessionToken, call ?? new());

    public T Call<T>(string function, object? parameters = null, string? session = null) =>
        Call(function, parameters, session: session).Deserialize<T>(WireJson.Options)!;

    public string Password => server.Password;

    public JsonObject Sealed(string function, object parameters, CloudCall? call = null, string? session = null)
    {
        string sent = SecureUtils.Encrypt(Password, JsonSerializer.Serialize(parameters, WireJson.Options));
        return SecureUtils.DecryptAndDeserialize<JsonObject>(Password, (string?)Call(function, new { encryptedParams = sent }, call, session))!;
    }

    /// Of all answers that the game has to note in its save.
    public List<string> Receipts { get; } = [];

    /// A player action whose answer the game takes in at once. Without the name of an earlier one it is a new request.
    public (PlayerActionStatus Status, JsonNode Result) Act(string action, object? data = null, CloudCall? call = null, string? request = null)
    {
        bool isTaken = call == null;
        call ??= new();
        request ??= Guid.NewGuid().ToString();
        var answer = Sealed("submitPlayerAction", new { action, version = 320, checkVersion = true, platform = "android", data = data ?? new { }, request }, call);
        if ((string?)answer["receipt"] is { } receipt) Receipts.Add(receipt);
        if (isTaken) call.Taken();
        var status = (PlayerActionStatus)(int)answer["status"]!;
        // What it changed only in memory would be lost at the next start.
        if (status == PlayerActionStatus.SUCCESS) Assert.Equal(Text(new(Database, User.objectId, Content)), Text(State));
        return (status, answer["result"]!);

        static string Text(PlayerState state) => JsonSerializer.Serialize(state, WireJson.Options);
    }

    /// What is refused changes nothing.
    public void Expect(PlayerActionStatus expected, string action, string data)
    {
        string before = Load().ToJsonString();
        Assert.Equal(expected, Act(action, JsonNode.Parse(data)).Status);
        if (expected != PlayerActionStatus.SUCCESS) Assert.Equal(before, Load().ToJsonString());
    }

    public T Act<T>(string action, object? data = null)
    {
        var (status, result) = Act(action, data);
        Assert.Equal(PlayerActionStatus.SUCCESS, status);
        return result.Deserialize<T>(WireJson.Options)!;
    }

    public JsonObject Load(string run = "") =>
        Sealed("getPlayerGameData", new { version = 320, clientRunDataString = run, platform = "android", isEditorMode = false })["result"]!.AsObject();

    /// Sells a product as the store does.
    public string Buy(string productId, DateTime? expiry = null)
    {
        var ledger = new StoreLedger(Folder);
        string transaction = Guid.NewGuid().ToString();
        ledger.Write([.. ledger.Read(), new() { transactionId = transaction, productId = productId, userId = User.objectId, time = Now, expiry = expiry }]);
        return transaction;
    }

    public string Join(EventCode code)
    {
        string id = Occurrence.At(Content.Events.Of(code), Now).Id;
        Act<EventsServerSaveData>("events.joinEvent", new { eventId = id, score = 0, isEditorMode = false });
        return id;
    }

    public void Dispose()
    {
        server.Dispose();
        if (ownsFolder) Directory.Delete(Folder, true);
    }
}
