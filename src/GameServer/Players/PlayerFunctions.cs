/*
 * Answers encrypted requests about a player's state, and a few plain ones. Encrypted ones are
 * opened first, then the user is checked, and the work runs inside Store.Change with a Turn made
 * for that call. Player actions are looked up by name and bound by Endpoint, while loading and
 * syncing go through PlayerLoad. Answers to actions are kept in server.Repeated, so that a
 * repeated request gets its first answer; loading or resetting forgets them.
 */
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// What the game asks of a player's state.
sealed class PlayerFunctions(Request request)
{
    /// <summary>
    /// A key given twice makes parsing throw, which Open turns into null.
    /// </summary>
    static readonly JsonDocumentOptions EachKeyOnce = new() { AllowDuplicateProperties = false };
    /// <summary>
    /// Built once by reflection: a new subclass of PlayerActions with marked public methods is
    /// found without being registered.
    /// </summary>
    static readonly Dictionary<string, Endpoint> Actions = Endpoint.In(typeof(PlayerFunctions).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(PlayerActions))));

    readonly Server server = request.Server;

    public static IEnumerable<string> ActionNames => Actions.Keys;

    [Answers("submitPlayerAction")]
    public string SubmitPlayerAction(string? encryptedParams)
    {
        if (Open(encryptedParams) is not { } envelope) return Seal(PlayerActionStatus.DECRYPTION_FAILED);
        if (request.User is not { } user) return Seal(PlayerActionStatus.USER_IS_NULL);
        // Refusals from the checks, from binding and from the action itself all end here and
        // become a sealed status.
        try { return Encrypt(Perform(user, envelope)); }
        catch (Refusal refusal) { return Seal(refusal.Status, refusal.Result); }
    }

    /// <summary>
    /// Returns the answer unencrypted, since that is the form server.Repeated keeps. Whatever is
    /// wrong with the envelope is refused before the player's state is touched.
    /// </summary>
    string Perform(string user, JsonObject envelope)
    {
        if (Read<string>(envelope, "platform") is not ("android" or "editor")) throw new Refusal(PlayerActionStatus.PLATFORM_UNKNOWN);
        if (Read<bool>(envelope, "checkVersion")) CheckVersion(envelope);
        string? action = Read<string>(envelope, "action");
        if (action == null || !Actions.TryGetValue(action, out var endpoint)) throw new Refusal(PlayerActionStatus.ACTION_UNDEFINED);
        var data = Read<JsonObject>(envelope, "data") ?? throw Refusal.Invalid;
        string name = Read<string>(envelope, "request") ?? throw Refusal.Invalid;

        // A request name seen before gets its first answer, and the action isn't performed a
        // second time.
        if (server.Repeated.Find(user, name, request.Call) is { } first) return first;
        string answer = server.Store.Change(user, player =>
        {
            // A new object for each call, because it holds the Turn of that call.
            var actions = (PlayerActions)Activator.CreateInstance(endpoint.Owner)!;
            var turn = actions.Turn = new(server, player, name);
            object? result = endpoint.Answer(actions, data);
            // Serialized inside Change, while the player's state is still at hand. The request's
            // name serves as the receipt, if the turn has one.
            return Answer(PlayerActionStatus.SUCCESS, result, turn.HasReceipt ? name : null, turn.SeasonState);
        });
        // Reached only when the change went through. A refused action throws before this, so its
        // name isn't kept and the game may try it again.
        server.Repeated.Keep(user, name, answer, request.Call);
        return answer;
    }

    [Answers("getPlayerGameData")]
    public string GetPlayerGameData(string? encryptedParams)
    {
        if (Open(encryptedParams) is not { } parameters) return Seal(PlayerActionStatus.DECRYPTION_FAILED);
        if (request.User is not { } user) return Seal(PlayerActionStatus.USER_IS_NULL);
        try
        {
            CheckVersion(parameters);
            string run = ReadRun(parameters);
            // Comes after the version check, so a build that is refused leaves the kept answers
            // alone.
            server.Repeated.Forget(user);
            return Encrypt(server.Store.Change(user, player => Answer(PlayerActionStatus.SUCCESS, new PlayerLoad(new(server, player)).Answer(run))));
        }
        catch (Refusal refusal) { return Seal(refusal.Status); }
    }

    [Answers("syncCurrentRunData")]
    public string SyncCurrentRunData(string? encryptedParams)
    {
        if (Open(encryptedParams) is not { } parameters) return Result(false, nameof(PlayerActionStatus.DECRYPTION_FAILED));
        if (request.User is not { } user) return Result(false, nameof(PlayerActionStatus.USER_IS_NULL));
        string run = ReadRun(parameters);
        // A run that was too large is empty by now and has to pass this reading too.
        if (RunDocument.Read(run) is not { } document) return Result(false, "The run's data can't be read");
        // Null means that the save wasn't taken in, and becomes isSuccess false. An empty list is
        // a success with nothing settled.
        string[]? settled = server.Store.Change(user, player =>
        {
            var turn = new Turn(server, player);
            if (!new PlayerLoad(turn).TryTakeIn(run, document)) return null;
            // Settles only when the game says that this run is on its disk; otherwise the save is
            // taken in and nothing more.
            return Read<bool?>(parameters, "isOnDisk") == true ? turn.SettleWhatIsSafe(document) : [];
        });
        server.Store.CopyOncePerDay();
        return Result(settled != null, "", settled);

        string Result(bool isSuccess, string error, string[]? settled = null) => Encrypt(JsonSerializer.Serialize(new { isSuccess, error, settled }));
    }

    /// Empty if it is too large to be a save.
    string ReadRun(JsonObject parameters)
    {
        string run = Read<string>(parameters, "clientRunDataString") ?? "";
        // Counts bytes, not characters: an "é" takes two in UTF-8.
        return Encoding.UTF8.GetByteCount(run) <= server.Content.Server.Limits.MaxRunDocumentBytes ? run : "";
    }

    [Answers("resetPlayerData")]
    public object ResetPlayerData()
    {
        if (request.User is not { } user) return new { status = PlayerActionStatus.USER_IS_NULL };
        // Answers from before the reset must not be repeated to a player who begins anew.
        server.Repeated.Forget(user);
        var result = server.Store.Reset(user, player => new PlayerLoad(new(server, player)).FreshAnswer());
        return new { status = PlayerActionStatus.SUCCESS, result };
    }

    /// <summary>
    /// Only a room among the player's own events is found; any other id ends with ObjectNotFound.
    /// </summary>
    [Answers("getEventTournamentRoomRankingData")]
    public EventTournamentRoomRankingReturnData GetEventTournamentRoomRankingData(string roomId) => server.Store.Change(request.DemandUser(), player =>
        player.Events.All.FirstOrDefault(e => e.roomId == roomId) is { } joined
            ? new EventTournamentRoomRankingReturnData { rankingResult = new TournamentRoom(new(server, player), joined).Ranking() }
            : throw new CloudException(CloudError.ObjectNotFound, "Room not found"));

    void CheckVersion(JsonObject parameters)
    {
        if (Read<int?>(parameters, "version") < server.Content.Server.Limits.MinimumVersion) throw new Refusal(PlayerActionStatus.VERSION_TOO_LOW);
    }

    /// <summary>
    /// A missing key gives null for a nullable type or a class. For a plain `bool` it is refused,
    /// since JSON null can't become one, so "checkVersion" must be sent while "isOnDisk" may be
    /// left out.
    /// </summary>
    static T? Read<T>(JsonObject from, string key)
    {
        try { return from[key] is JsonValue value ? value.GetValue<T>() : from[key].Deserialize<T>(WireJson.Options); }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException) { throw Refusal.Invalid; }
    }

    /// <summary>
    /// Null when the decrypted text isn't JSON or isn't an object. Callers report that as
    /// DECRYPTION_FAILED.
    /// </summary>
    JsonObject? Open(string? encrypted)
    {
        try { return JsonNode.Parse(SecureUtils.Decrypt(server.Password, encrypted), documentOptions: EachKeyOnce) as JsonObject; }
        catch (JsonException) { return null; }
    }

    /// The game writes the receipt into its save.
    static string Answer(PlayerActionStatus status, object? result, string? receipt = null, SeasonState? season = null) =>
        JsonSerializer.Serialize(new { status, result = result ?? new object(), receipt, season }, WireJson.Options);
    /// <summary>
    /// Without a result the answer still carries an empty object, never null.
    /// </summary>
    string Seal(PlayerActionStatus status, object? result = null) => Encrypt(Answer(status, result));
    string Encrypt(string answer) => SecureUtils.Encrypt(server.Password, answer);
}
