/*
 * Checks how the game loads when the network, the save or the version is not as expected. Start
 * opens a game on the test's folder and puts a FaultyNetwork before its server, which a test can
 * cut off, silence or make refuse a call. Most of the scenarios close the game and start it again
 * on the same folder, so what the first one saved is what the next one finds. GameStart.Begin
 * comes after the faults are set, since it sets the loading going.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class LoadingTests : RestartTest
{
    /// <summary>
    /// Replaced by each Start, so the calls counted belong to the latest start of the program
    /// alone.
    /// </summary>
    FaultyNetwork network = null!;

    public LoadingTests() => game = Start();

    TestGame Start() => new(folder, server => network = new(server));

    int Count(string function) => network.Calls.Count(c => c == function);

    [Fact]
    public void A_game_begun_without_a_server_gets_its_user_later()
    {
        network.IsConnectionReachable = false;
        GameStart.Begin();
        game.Step(2);
        LoadingManager.Instance.skipTutButton.TriggerClick();
        game.EnterAsGuest();
        game.RunUntil(() => MonstersManager.Instance.MonsterCount > 0);
        Assert.False(AccountManager.IsUserAvailable);
        // From stage 1 this leads to stage 7, the number looked for after each later start.
        PlayerManager.Instance.IncreaseStages(6, 0, 0, true);
        GameManager.Instance.SaveGame(true);
        game.Dispose();

        // Somebody who has played comes in without a tap.
        game = Start();
        GameStart.Begin();
        game.RunUntil(static () => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        Assert.Equal((true, 7), (AccountManager.IsUserAvailable, PlayerManager.Instance.Stage));
        Assert.Equal(0, Count("extendSessionToken"));
        game.RunUntil(() => !LoadingManager.isInstanceReady);
        game.Dispose();

        // Somebody who is known has his login renewed once for each start of the program.
        game = Start();
        GameStart.Begin();
        // The second pass follows a restart within the same program, on the same network. Both
        // counts are still 1 then, so the restart has neither fetched the user nor renewed the
        // login again.
        for (int i = 0; i < 2; i++)
        {
            game.RunUntil(() => LoadingManager.isInstanceReady);
            game.RunUntil(() => !LoadingManager.isInstanceReady);
            Assert.Equal((7, 1, 1), (PlayerManager.Instance.Stage, Count("fetchUser"), Count("extendSessionToken")));
            RestartManager.RestartFromLoading(false);
        }
    }

    [Fact]
    public void What_goes_wrong_while_loading_is_reported()
    {
        GameStart.Begin();
        game.Step(2);
        game.EnterAsGuest();
        for (int i = 0; i < 7; i++) Log.Error("A \"fault\"\nin loading");
        for (int i = 0; i < 12; i++) Log.Warning($"Warning {i}");
        // The errors above were logged on purpose and must not count as faults of the run.
        game.Faults.Clear();
        game.RunUntil(() => !LoadingManager.isInstanceReady);
        Log.Warning("Later");
        game.Run(1);
        Assert.Equal(5, Count("addErrorLog"));
        // Reads the names in the analytics file, cut at the first double space, from the start
        // entry on.
        string[] told =
        [
            .. File.ReadLines(Path.Combine(folder, "analytics.jsonl"))
                .Select(static l => ((string)JsonNode.Parse(l)!["name"]!).Split("  ")[0]).SkipWhile(static n => !n.StartsWith("Info:Start")),
        ];
        // Entry 0 is the start itself, and 1 to 11 are one error and ten warnings. Seven equal
        // errors are thus told once, with plain quotes and no line break, and of twelve warnings
        // the last two are dropped.
        Assert.Equal(["Error:A 'fault' in loading", .. Enumerable.Range(0, 10).Select(static i => $"Warning:Warning {i}")], told[1..12]);
        Assert.DoesNotContain("Warning:Later", told);
    }

    /// There is nobody to ask for.
    [Fact]
    public void A_silent_server_keeps_no_new_player_waiting()
    {
        network.LosesAnswers = true;
        GameStart.Begin();
        game.Run(4);
        Assert.NotNull(LoadingManager.Instance.NewPlayerTaps);
    }

    /// What the server knows of the player opens windows that no beginner has.
    [Fact]
    public void The_older_copy_of_a_newer_game_gives_no_first_lesson()
    {
        game.Load(isNew: true);
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        TestGame.Flow.SaveGame(false);
        // Both generations of the file are the newer game's.
        for (int i = 1; i <= 2; i++)
        {
            // Puts a digit before the version number, so that 107, for example, would become 1107
            // and look newer than this program.
            SaveSystem.Instance.SetSaveData(SaveSystem.Instance.LastSaveData.Replace("\"VERSION\":", $"\"VERSION\":{i}"));
            Preferences.Flush();
        }
        // Closing the game would otherwise write over the altered file.
        SaveSystem.Instance.IsSaveEnabled = false;
        game.Server.Give(more: static turn => turn.Player.runVersion = 9999);
        game.Dispose();

        // He is told so each time.
        for (int i = 1; i <= 2; i++)
        {
            game = Start();
            GameStart.Begin();
            game.RunUntil(static () => Scenes.Find<MessagePopUp>() != null);
            game.Run(1);
            game.Tap(Scenes.Find<MessagePopUp>()!.closeButton!.GameObject);
            game.AwaitBattle();
            game.RunUntil(static () => MonstersManager.Instance.MonsterCount > 0);
            Assert.Equal((1, true, false), (TestGame.Player.Stage, TutorialManager.Instance.HasStartedGame, TutorialManager.Instance.IsTutorialRunning));
            game.Close();
        }
        // The loop has closed its last game, so the field gets a live one again.
        game = Start();
    }

    [Fact]
    public void A_player_of_an_early_version_gets_his_career_and_the_Empress()
    {
        game.Load(isNew: true);
        TestGame.Player.IncreaseStages(20, 0, 0, true);
        game.Server.Give(souls: 100, relics: 2, masks: 3);
        game.Dispose();

        game = Start();
        // With the server's copy refused, the records changed below are what the game loads.
        network.Refuse("getPlayerGameData");
        string records = Preferences.GetText("CACHEDATA");
        // Has to happen between Start and Begin, before loading reads the text. Replace changes
        // nothing when it doesn't find the current version written exactly like this.
        Preferences.SetText("CACHEDATA", records.Replace($"\"saveDataVersion\":{CurrentGame.Content.Game.VersionCode}", "\"saveDataVersion\":107"));
        GameStart.Begin();
        game.AwaitBattle();
        var career = StatisticsManager.Instance;
        // Both numbers lie above the 100 souls and 3 masks given here, so the career also counts
        // what the player had besides.
        Assert.Equal((new BigFloat(104), 4), (career.GetCareerStats<BigFloat>(StatisticsManager.CareerStats.SoulsEarnedBF), career.GetCareerStats<long>(StatisticsManager.CareerStats.MasksEarnedL)));
        var empress = HUDUIManager.Instance.All<Image>().Find(static p => p.GameObject.Name == "charms/empress")!.GameObject;
        Assert.False(empress.ActiveInHierarchy);
        // Closes one window at each check until the picture of the Empress appears.
        game.RunUntil(() =>
        {
            PopUpManager.Instance.CloseFirstPopUp();
            return empress.ActiveInHierarchy;
        });
    }
}
