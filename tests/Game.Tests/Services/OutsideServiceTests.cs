/*
 * Checks the outside services: the games service, the login providers, iCloud values and the
 * search for a writable folder. Answer and Connect turn callbacks into return values by running
 * the game until the callback has come. Many tests dispose of the game and open a new one over the
 * same folder, so what they read afterwards must have been kept on disk. Service.Mood decides how
 * the games service behaves, and a test that changes it must set it back before expecting success.
 */
using System.Reflection;

namespace Trovanites.Game.Tests;

public sealed class OutsideServiceTests : RestartTest
{
    static GameAgent Agent => GameAgent.Instance;
    /// <summary>
    /// Looked up at each use, so it follows a restart. The cast holds as long as no test has put
    /// another kind of service in place.
    /// </summary>
    static LocalGames Service => (LocalGames)CurrentGame.Games;

    public OutsideServiceTests() => game = new(folder);

    /// <summary>
    /// The struct constraint makes T? a real nullable, so null means "no answer yet" even when the
    /// answer is a code with the value 0. It works for callbacks that come at once and for later
    /// ones.
    /// </summary>
    T Answer<T>(Action<Action<T>> ask) where T : struct
    {
        T? answer = null;
        ask(a => answer = a);
        game.RunUntil(() => answer != null);
        return answer!.Value;
    }

    [Fact]
    public void The_games_service_keeps_what_it_is_given()
    {
        // Without a login a score is turned away; the same call succeeds once connected.
        Assert.Equal(GSCode.NOT_LOGINED, Answer<GSCode>(a => Agent.submitScore("waves", 5, (code, _, _) => a(code))));
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.connect));
        Assert.True(Agent.IsSameAccount);
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(a => Agent.submitScore("waves", 5, (code, _, _) => a(code))));
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(a => Agent.reportAchievement("first", 0.5, (code, _) => a(code))));
        Assert.Equal(GSCode.BAD_INPUT, Answer<GSCode>(a => Agent.saveCloudData("slot", "", a)));
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(a => Agent.saveCloudData("slot", "secret", a)));
        Assert.DoesNotContain("secret", File.ReadAllText(Path.Combine(folder, "games.txt")));
        // A folder with the name of the temporary file makes writing fail, so the score must be
        // reported as FAIL and not as kept. With the folder gone the same score goes through.
        string id = Agent.GoogleId, inItsWay = Directory.CreateDirectory(Path.Combine(folder, "games.txt.new")).FullName;
        Assert.Equal(GSCode.FAIL, Answer<GSCode>(a => Agent.submitScore("waves", 6, (code, _, _) => a(code))));
        Directory.Delete(inItsWay);
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(a => Agent.submitScore("waves", 6, (code, _, _) => a(code))));

        game.Dispose();
        game = new(folder);
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.connect));
        Assert.Equal((id, true), (Agent.GoogleId, Agent.IsSameAccount));
        Assert.Equal((GSCode.SUCCESS, "secret"), Answer<(GSCode, string)>(a => Agent.loadCloudData("slot", (code, text) => a((code, text)))));
        Achievement[] known = [];
        // Subscribed before asking, since the list arrives through the event and not as a return
        // value.
        Agent.OnAchievementLoaded += loaded => known = loaded;
        Assert.True(Agent.getAchievements());
        game.RunUntil(() => known.Length > 0);
        // Progress is reported as a fraction and comes back in percent: 0.5 becomes 50.
        Assert.Equal(("first", 50), (known[0].Id, known[0].Percent));

        // The same progress was reported before the restart, so it is recognised from what was
        // kept. The refusal below uses progress 1, which is new and therefore gets as far as the
        // service.
        Assert.Equal(GSCode.ALREADY_REPORTED, Answer<GSCode>(a => Agent.reportAchievement("first", 0.5, (code, _) => a(code))));
        Service.Mood = ServiceMood.Refuses;
        Assert.Equal(GSCode.FAIL, Answer<GSCode>(a => Agent.reportAchievement("first", 1, (code, _) => a(code))));
        Service.Mood = ServiceMood.Answers;

        Agent.logout(null);
        Agent.showLeaderBoardUI("waves");
        // After the logout the leaderboard can't open at once; its dialog comes only while the
        // game runs on.
        Assert.False(PluginAgent.Instance.HasDialog);
        game.RunUntil(static () => PluginAgent.Instance.HasDialog);
    }

    [Fact]
    public void A_refused_login_isnt_tried_again_without_being_asked_for()
    {
        Service.Mood = ServiceMood.Refuses;
        Assert.Equal(GSCode.FAIL, Answer<GSCode>(Agent.connect));
        Service.Mood = ServiceMood.Answers;
        // After a refusal setupClient must not begin a login by itself, though the service would
        // now accept it. Only an explicit connect does.
        Agent.setupClient();
        Assert.False(Agent.IsLoggingIn);
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.connect));
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.logout));
        Agent.setupClient();
        // After a login that succeeded, setupClient does begin one by itself, so an explicit
        // connect meets it under way.
        Assert.Equal(GSCode.LOGGING_IN, Answer<GSCode>(Agent.connect));
        game.RunUntil(() => Agent.IsLogined);
    }

    [Theory]
    [InlineData(ParseAccountType.SIGNIN_WITH_APPLE)]
    [InlineData(ParseAccountType.GOOGLE)]
    public void A_login_leads_back_to_its_game(ParseAccountType provider)
    {
        AccountManager.SignUpAnonymousUser(null);
        game.RunUntil(static () => AccountManager.IsUserAvailable);
        string user = AccountManager.UserId;
        Assert.True(Connect(provider).isSuccess);
        // Connecting while an anonymous user is logged in links the provider to that user, who
        // keeps his id and stops being anonymous.
        Assert.Equal((true, false), (ParseAgent.Instance.isUserLinked(provider), AccountManager.IsAnonymousUserAccount));
        bool isOut = false;
        ParseAgent.Instance.logoutCurrentUser((_, _, _) => isOut = true);
        game.RunUntil(() => isOut);
        Assert.True(Connect(provider).isSuccess);
        Assert.Equal(user, AccountManager.UserId);

        // Even if the game itself has forgotten everything.
        game.Dispose();
        // The backup must go too, or the preferences could be restored from it. The services' own
        // files stay, so the provider can still tell who it is.
        foreach (string file in (string[])["preferences.json", "preferences.json.bak", "user.json"]) File.Delete(Path.Combine(folder, file));
        game = new(folder);
        // Shows that the game has really forgotten the user, so the match below comes from the
        // provider's login.
        Assert.Equal("", AccountManager.UserId);
        Assert.True(Connect(provider).isSuccess);
        Assert.Equal(user, AccountManager.UserId);
    }

    AccountManager.Result Connect(ParseAccountType provider)
    {
        AccountManager.Result? result = null;
        AccountManager.Connect(provider, r => result = r);
        game.RunUntil(() => result != null);
        return result!;
    }

    /// Nobody is let in unchecked, not even with the login of last time.
    [Theory]
    [InlineData(ParseAccountType.SIGNIN_WITH_APPLE, "FAIL")]
    [InlineData(ParseAccountType.GOOGLE, "Google ID is Empty")]
    [InlineData(ParseAccountType.FACEBOOK, "The login was refused")]
    public void A_provider_that_refuses_or_is_silent_blocks_nobody(ParseAccountType provider, string refusal)
    {
        game.Begin();
        // Each provider first gets a login that works, so the failures below happen although an
        // earlier login exists.
        if (provider == ParseAccountType.FACEBOOK) Assert.True(Connect(provider).isSuccess);
        else Answer<GSCode>(provider == ParseAccountType.GOOGLE ? Agent.connect : a => SiwaAgent.Instance.Login((code, _) => a(code)));
        LocalService[] services = [Service, (LocalSiwa)CurrentGame.Siwa, (LocalFacebook)CurrentGame.Facebook];
        foreach (var (mood, message) in new[] { (ServiceMood.IsSilent, "Timeout"), (ServiceMood.Refuses, refusal) })
        {
            foreach (var service in services) service.Mood = mood;
            // Silence ends in the same "Timeout" for each provider, while a refusal carries the
            // provider's own text. Reaching the second round also shows that the first left
            // nothing blocked.
            Assert.Equal(message, Connect(provider).error!.message);
        }
    }

    [Fact]
    public void A_login_under_way_outlives_neither_patience_nor_a_restart()
    {
        game.Begin();
        (Service.Mood, Service.AnswersAfter) = (ServiceMood.IsSilent, 5);
        AccountManager.Connect(ParseAccountType.GOOGLE, null);
        Assert.Equal(GSCode.LOGGING_IN, Answer<GSCode>(Agent.connect));
        RestartManager.RestartFromLoading(false);
        // Long enough for the login begun before the restart to run out of time; after that a new
        // one must be accepted.
        game.Run(31);
        Service.Mood = ServiceMood.Answers;
        Assert.True(Connect(ParseAccountType.GOOGLE).isSuccess);
    }

    class Broken : DispatchProxy
    {
        /// <summary>
        /// Questions answered by bool or string get false or "", so the game can ask about a state.
        /// Calls with other return types throw, and so do void methods.
        /// </summary>
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.ReturnType == typeof(bool) ? false : method.ReturnType == typeof(string) ? "" : throw new InvalidOperationException("Broken");
    }

    [Fact]
    public void Without_any_service_the_game_starts_plays_and_keeps_its_run()
    {
        // Put in place before GameStart.Begin, so starting up already meets the broken services.
        CurrentGame.Games = DispatchProxy.Create<IGamesService, Broken>();
        CurrentGame.Siwa = DispatchProxy.Create<ISiwaService, Broken>();
        CurrentGame.Facebook = DispatchProxy.Create<IFacebookLogin, Broken>();
        CurrentGame.Promotion = DispatchProxy.Create<ITolvoClient, Broken>();
        CurrentGame.Attribution = DispatchProxy.Create<IAttributionService, Broken>();
        CurrentGame.Analytics = DispatchProxy.Create<IAnalyticsService, Broken>();
        GameStart.Begin();
        game.EnterAsGuest();
        TutorialManager.Instance.SkipTutorial();
        game.RunUntil(() => MonstersManager.Instance.MonsterCount > 0);
        PlayerManager.Instance.IncreaseStages(6, 0, 0, true);

        game.Dispose();
        game = new(folder);
        GameStart.Begin();
        game.EnterAsGuest();
        // The first stage is 1, and six more make 7, which must be read back after the restart.
        Assert.Equal(7, PlayerManager.Instance.Stage);
    }

    /// Whatever lies in their place, services begin anew and keep what they are given then.
    [Theory]
    [InlineData("{")]
    [InlineData("null")]
    [InlineData("[1]")]
    [InlineData("{\"slots\":5}")]
    public void Odd_files_of_services_stop_nothing(string text)
    {
        string login = Path.Combine(folder, "Z3NlcnZpY2VfaWQ=.dat");
        foreach (string name in (string[])["games.txt", "account-values-.txt"]) File.WriteAllText(Path.Combine(folder, name), text);
        File.WriteAllText(login, text);
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.connect));
        // The unreadable login file names no earlier account, so there is none to be the same as.
        Assert.False(Agent.IsSameAccount);
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(a => Agent.saveCloudData("slot", "text", a)));
        iCloudAgent.SetInt("wins", 3);
        iCloudAgent.Save();
        Agent.logout(null);
        File.Delete(login);
        // A folder stands in the way of the new login file, so it can't be written; connecting
        // must succeed all the same.
        Directory.CreateDirectory(login + ".new");
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.connect));
        // Clears what the odd files and the blocked write may have reported, before the game is
        // ended.
        game.Faults.Clear();

        game.Dispose();
        game = new(folder);
        Assert.Equal(3, iCloudAgent.GetInt("wins"));
        Assert.Equal((GSCode.SUCCESS, "text"), Answer<(GSCode, string)>(a => Agent.loadCloudData("slot", (code, read) => a((code, read)))));
    }

    [Fact]
    public void Changes_of_other_devices_are_read_by_their_lengths()
    {
        List<iCloudExternalChange> told = [];
        iCloudAgent.Instance.ExternalChanges = told.Add;
        // After the first two numbers, of which the second counts the entries, each entry has
        // three: key length, type and value length. Then follow the texts without separators:
        // 1.3.2 and 1.0.0 cut "abcb" into "a", "bc" and "b", the last with no value.
        iCloudAgent.Instance.KeyValueStoreDidChangeExternally("3.2.1.3.2.1.0.0.abcb");
        // The dot in "1.25" does no harm because values are cut by length: 2.2.4 gives "hp" and
        // "1.25", 1.1.2 gives "x" and "42".
        iCloudAgent.Instance.KeyValueStoreDidChangeExternally("0.2.2.2.4.1.1.2.hp1.25x42");
        // Empty text, a count that is no number, too few numbers, a length beyond the text, a
        // negative count, and a count that overflows: 1431655765 × 3 is 4294967295, which is -1 in
        // 32 bits. None of them may throw or raise a change.
        foreach (string odd in (string[])["", "1.x", "1.9.1", "0.1.1.3.99.ab", "0.-1.", "0.1431655765."]) iCloudAgent.Instance.KeyValueStoreDidChangeExternally(odd);
        Assert.Equal(2, told.Count);
        Assert.Equal([new("a", iCloudValueType.iCloudDataString, "bc"), new("b", iCloudValueType.iCloudDataNull, null)], told[0].ChangedKeyValues);
        Assert.Equal([new("hp", iCloudValueType.iCloudDataFloat, 1.25f), new("x", iCloudValueType.iCloudDataInt, 42)], told[1].ChangedKeyValues);
    }

    [Fact]
    public void A_phone_without_its_usual_folder_takes_the_next_that_can_be_written()
    {
        Assert.Equal(folder, InternalPersistentDataPath.FindOnAndroid(folder, "game"));
        Assert.Null(InternalPersistentDataPath.FindOnAndroid(null, "game"));
        // A name that leads out of the data folder is refused before anything is written.
        Assert.Throws<ArgumentException>(static () => QuorvantaUtils.SaveToFile("../out", "text"));
        // A missing file counts as read, with empty text, so callers can't tell it from an empty
        // one by the result.
        Assert.True(QuorvantaUtils.ReadFromFile("nothing", out string text) && text == "");
        // No phone has drives.
        if (OperatingSystem.IsWindows()) return;
        // Splitting drops the leading separator, so the expected path shows that the method puts
        // it back.
        string[] parts = Path.Combine(folder, "files").Split(Path.DirectorySeparatorChar, StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(Path.Combine(folder, "files"), InternalPersistentDataPath.GetPersistentDataPath(parts));
        Assert.Null(InternalPersistentDataPath.GetPersistentDataPath([.. parts, "missing", "files"]));
    }
}
