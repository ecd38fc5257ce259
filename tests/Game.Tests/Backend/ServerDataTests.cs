/*
 * Runs ServerManager against a test game whose server calls pass through a FaultyNetwork, so a
 * test can choose an answer before it makes the call. Start builds the game and, through the
 * callback it hands over, fills the network field as well; the constructor and Restart both use
 * it, so game and network belong together. Most tests sign up, start a request whose callback
 * fills a local variable, and step the game until that variable is set. The outcome is then read
 * from a Record, from SaveSystem or from the result's status and error text.
 */
using System.Text.Json.Nodes;
using static Trovanites.Game.ServerManager.ResultStatus;

namespace Trovanites.Game.Tests;

public sealed class ServerDataTests : RestartTest
{
    sealed class Record : IServerSaveDataHandler
    {
        /// <summary>
        /// Stays null until LoadSaveData is called, which is how a test sees that a handler was
        /// given nothing.
        /// </summary>
        public JsonNode? Loaded;
        public int Version;
        /// <summary>
        /// A JsonNode can have only one parent, so a clone is handed out; the node itself could not
        /// be put into a second tree.
        /// </summary>
        public JsonNode? GetSaveData() => Loaded?.DeepClone();
        public void LoadSaveData(int versionNumber, JsonNode saveDataObject) => (Version, Loaded) = (versionNumber, saveDataObject);
    }

    /// <summary>
    /// Set by the callback in Start. After Restart this is a new object, so an Answer set on the
    /// old one is gone and has to be set again.
    /// </summary>
    FaultyNetwork network = null!;

    public ServerDataTests() => game = Start();

    TestGame Start() => new(folder, server => network = new(server));

    /// <summary>
    /// The old game is disposed before the next one opens the same folder, so the new one starts
    /// from what was stored there.
    /// </summary>
    void Restart()
    {
        game.Dispose();
        game = Start();
    }

    static ServerManager Server => ServerManager.Instance;
    static int Version => CurrentGame.Content.Game.VersionCode;

    /// <summary>
    /// Only SUCCESS sets isDone; after any other code the condition stays unmet, so no test goes on
    /// without an account.
    /// </summary>
    void SignUp()
    {
        bool isDone = false;
        ParseAgent.Instance.signUpAnonymous((code, _, _) => isDone = code == PFCode.SUCCESS);
        game.RunUntil(() => isDone);
    }

    [Fact]
    public void Records_come_from_the_server_and_then_from_the_last_start()
    {
        // Loading before the sign-up already sets the loaded version to the build's own, while the
        // server's version stays 0.
        game.Run(Server.LoadAsync());
        Assert.Equal((Version, 0), (Server.LoadedServerDataVersion, Server.ServerCurrentVersion));

        SignUp();
        Record player = new(), second = new(), unknown = new();
        // player is registered before the load and is filled by it. second comes afterwards under
        // a key already taken, and unknown under a key without a record, so both stay empty.
        Server.RegisterDataHandler("player", player);
        game.Run(Server.LoadAsync());
        Server.RegisterDataHandler("player", second);
        Server.RegisterDataHandler("dragons", unknown);
        Assert.Equal((Version, Version, false), (player.Version, Server.ServerCurrentVersion, Server.IsLoadedFromCache));
        // The expression is null only if both are null, so one assertion covers both handlers.
        Assert.Null(second.Loaded ?? unknown.Loaded);
        Server.SaveCache();

        Restart();
        // Each call now ends in an error, so the record that stored receives can only be the one
        // SaveCache wrote before the restart.
        network.Answer = _ => FaultyNetwork.Answered(null, new(CloudError.Internal, "Down"));
        var stored = new Record();
        game.Run(Server.LoadAsync());
        Server.RegisterDataHandler("player", stored);
        Assert.True(JsonNode.DeepEquals(player.Loaded, stored.Loaded));
        TimeManager.Instance.LoadData(DateTime.UnixEpoch);
        Assert.Equal((true, false), (Server.IsLoadedFromCache, TimeManager.Instance.IsServerTimeSync));
    }

    [Fact]
    public void Stored_records_that_cannot_be_read_are_kept_aside()
    {
        // The text is no valid JSON and has to be in place before LoadAsync reads it. The load
        // reports one fault, keeps the text under GAMEDATA_BACKUP and still fills player from the
        // server.
        Preferences.SetText("CACHEDATA", "{]");
        SignUp();
        var player = new Record();
        Server.RegisterDataHandler("player", player);
        game.Run(Server.LoadAsync());
        Assert.NotNull(player.Loaded);
        Assert.Contains("{]", Preferences.GetText("GAMEDATA_BACKUP"));
        Assert.Single(game.Faults);
        game.Faults.Clear();
    }

    [Fact]
    public void The_servers_copy_replaces_an_older_run()
    {
        SignUp();
        // With two dollar signs single braces are plain JSON, and only the doubled ones insert the
        // version.
        string run = $$"""{"PLAYER":{"prestige":1,"stage":70},"VERSION":{{Version}}}""";
        var answers = new List<ServerManager.Result>();
        Server.SyncCurrentRunData(run, answers.Add);
        // The first call is still under way, so this one is turned down at once, before any frame
        // runs. That makes answers[0] the reply to the second call and answers[1] the reply to the
        // first.
        Server.SyncCurrentRunData(run, answers.Add);
        Assert.Equal("Sync In Progress [SVR.1.-9.-1]", Assert.Single(answers).ToErrorString());
        game.RunUntil(() => answers.Count == 2);
        Assert.True(answers[1].isSuccess);

        // Prestige 0, stage 5 is behind the synchronised prestige 1, stage 70, so the load
        // overwrites the local save. Sending prestige 0 afterwards is refused for the same reason.
        SaveSystem.Instance.SetSaveData($$"""{"PLAYER":{"prestige":0,"stage":5},"VERSION":{{Version}}}""");
        game.Run(Server.LoadAsync());
        Assert.Equal(run, SaveSystem.Instance.GetSaveData());
        Server.SyncCurrentRunData("""{"PLAYER":{"prestige":0}}""", answers.Add);
        game.RunUntil(() => answers.Count == 3);
        Assert.Equal(SERVER_DATA_NEWER, answers[2].status);
    }

    /// <summary>
    /// An answer without isSuccess counts as success. A false isSuccess means newer data on the
    /// server if no error comes with it, and a failure with that text if one does. An array is not
    /// the expected object and ends as a format error.
    /// </summary>
    [Theory]
    [InlineData("{}", SUCCESS, "SUCCESS")]
    [InlineData("""{"isSuccess":false}""", SERVER_DATA_NEWER, "SERVER_DATA_NEWER")]
    [InlineData("""{"isSuccess":false,"error":"x"}""", FAILED, "x [SVR.1.-3.-1]")]
    [InlineData("[]", FAILED, "Return Format incorrect [SVR.1.-3.-1]")]
    public void Synchronisations_end_as_the_server_says(string answer, ServerManager.ResultStatus status, string error)
    {
        SignUp();
        network.AnswerSealed("syncCurrentRunData", answer);
        ServerManager.Result? result = null;
        Server.SyncCurrentRunData("{}", r => result = r);
        game.RunUntil(() => result != null);
        Assert.Equal((status, error), (result!.status, result.ToErrorString()));
    }

    /// <summary>
    /// The save is missed in two ways: with false the network cannot be reached, with true the call
    /// goes out and is refused.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_save_that_the_server_has_missed_it_gets_the_next(bool isSent)
    {
        game.Load(isNew: true);
        game.Run(1);
        network.IsConnectionReachable = isSent;
        network.Refuse("syncCurrentRunData");
        GameManager.Instance.SaveGame(true);
        game.Step(2);
        (network.IsConnectionReachable, network.Answer) = (true, static _ => null);
        // Forgets the failed attempt, so that the count below covers only what is sent once the
        // network works again. The test makes no further save in those 11 seconds, so the one call
        // is the game's own repeat.
        network.Calls.Clear();
        game.Run(11);
        Assert.Single(network.Calls, "syncCurrentRunData");

        // The second has to wait for the first one's answer, but not for the next save.
        network.Calls.Clear();
        GameManager.Instance.SaveGame(true);
        // Changes the game between the two saves, so the second has something new to send.
        PlayerManager.Instance.AddGold(100);
        GameManager.Instance.SaveGame(true);
        game.Run(1);
        Assert.Equal(2, network.Calls.Count(static c => c == "syncCurrentRunData"));
    }

    [Fact]
    public void A_reset_begins_anew()
    {
        SignUp();
        SaveSystem.Instance.SetSaveData("old");
        ServerManager.PlayerActionResult? result = null;
        Server.ResetPlayerData(false, r => result = r);
        game.RunUntil(() => result != null);
        Assert.Equal(PlayerActionStatus.SUCCESS, result!.status);
        Assert.Equal($$"""{"VERSION":{{Version}}}""", SaveSystem.Instance.GetSaveData());

        network.Answer = _ => FaultyNetwork.Answered(new JsonObject { ["status"] = 0 });
        // Without this the wait below would end at once on the result of the first reset.
        result = null;
        Server.ResetPlayerData(false, r => result = r);
        game.RunUntil(() => result != null);
        Assert.Equal("Return Format incorrect [PA.-3.-1]", result!.ToErrorString());
    }

    [Fact]
    public void An_outdated_build_asks_for_the_update_and_ends()
    {
        SignUp();
        network.AnswerSealed("getPlayerGameData", """{"status":4}""");
        // Started as a routine and not awaited through game.Run, because the load stays open
        // behind the dialog until the player answers it.
        var loading = CoroutineHelper.Instance.StartRoutine(Server.LoadAsync());
        game.RunUntil(() => Scenes.Find<NativeDialog>() != null);
        game.Run(5);
        Assert.True(loading.IsRunning);
        Assert.False(game.Engine.WantsToQuit);

        // Only the tap opens the update page and asks to quit; the five seconds before it did
        // neither.
        game.Tap(Scenes.Find(Language.Get("UI_OK", "game"))!);
        Assert.True(game.Engine.WantsToQuit);
        Assert.Equal([APP_UPDATE_URL], game.Host.OpenedUrls);
    }
}
