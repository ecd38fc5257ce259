namespace Trovanites.Game.Tests;

public sealed class OutsideServiceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("services").FullName;
    TestGame game;

    static GameAgent Agent => GameAgent.Instance;
    static LocalGames Service => (LocalGames)CurrentGame.Games;

    public OutsideServiceTests() => game = new(folder);

    public void Dispose()
    {
        Assert.Empty(game.Faults);
        game.Dispose();
        Directory.Delete(folder, true);
    }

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
        Assert.Equal(GSCode.NOT_LOGINED, Answer<GSCode>(a => Agent.submitScore("waves", 5, (code, _, _) => a(code))));
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.connect));
        Assert.True(Agent.IsSameAccount);
        Agent.submitScore("waves", 5, null);
        Agent.reportAchievement("first", 0.5, null);
        Assert.Equal(GSCode.BAD_INPUT, Answer<GSCode>(a => Agent.saveCloudData("slot", "", a)));
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(a => Agent.saveCloudData("slot", "secret", a)));
        Assert.DoesNotContain("secret", File.ReadAllText(Path.Combine(folder, "games.txt")));
        string id = Agent.GoogleId;

        game.Dispose();
        game = new(folder);
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.connect));
        Assert.Equal((id, true), (Agent.GoogleId, Agent.IsSameAccount));
        Assert.Equal((GSCode.SUCCESS, "secret"), Answer<(GSCode, string)>(a => Agent.loadCloudData("slot", (code, text) => a((code, text)))));
        Achievement[] known = [];
        Agent.OnAchievementLoaded += loaded => known = loaded;
        Assert.True(Agent.getAchievements());
        game.RunUntil(() => known.Length > 0);
        Assert.Equal(("first", 50), (known[0].Id, known[0].Percent));
    }

    [Fact]
    public void A_refused_login_isn_t_tried_again_without_being_asked_for()
    {
        Service.Mood = ServiceMood.Refuses;
        Assert.Equal(GSCode.FAIL, Answer<GSCode>(Agent.connect));
        Service.Mood = ServiceMood.Answers;
        Agent.setupClient();
        Assert.False(Agent.IsLoggingIn);
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.connect));
        Assert.Equal(GSCode.SUCCESS, Answer<GSCode>(Agent.logout));
        Agent.setupClient();
        Assert.Equal(GSCode.LOGGING_IN, Answer<GSCode>(Agent.connect));
        game.RunUntil(() => Agent.IsLogined);
    }

    [Theory]
    [InlineData(ParseAccountType.SIGNIN_WITH_APPLE)]
    [InlineData(ParseAccountType.GOOGLE)]
    public void A_login_leads_back_to_its_game(ParseAccountType provider)
    {
        game.Begin();
        string user = AccountManager.UserId;
        AccountManager.Result Connect()
        {
            AccountManager.Result? result = null;
            AccountManager.Connect(provider, r => result = r);
            game.RunUntil(() => result != null);
            return result!;
        }
        Assert.True(Connect().isSuccess);
        Assert.Equal((true, false), (ParseAgent.Instance.isUserLinked(provider), AccountManager.IsAnonymousUserAccount));
        bool isOut = false;
        ParseAgent.Instance.logoutCurrentUser((_, _, _) => isOut = true);
        game.RunUntil(() => isOut);
        Assert.True(Connect().isSuccess);
        Assert.Equal(user, AccountManager.UserId);
    }

    /// Silence ends after 30 seconds with a sentence.
    [Fact]
    public void A_silent_provider_blocks_nobody()
    {
        game.Begin();
        ((LocalSiwa)CurrentGame.Siwa).Mood = ServiceMood.IsSilent;
        AccountManager.Result? result = null;
        AccountManager.Connect(ParseAccountType.SIGNIN_WITH_APPLE, r => result = r);
        game.RunUntil(() => result != null);
        Assert.Equal("Timeout", result!.error!.message);
    }

    [Fact]
    public void Changes_of_other_devices_are_read_by_their_lengths()
    {
        List<iCloudExternalChange> told = [];
        iCloudAgent.Instance.ExternalChanges = told.Add;
        iCloudAgent.Instance.KeyValueStoreDidChangeExternally("3.2.1.3.2.1.0.0.abcb");
        iCloudAgent.Instance.KeyValueStoreDidChangeExternally("0.2.2.2.4.1.1.2.hp1.25x42");
        foreach (string odd in (string[])["", "1.x", "1.9.1", "0.1.1.3.99.ab", "0.-1."]) iCloudAgent.Instance.KeyValueStoreDidChangeExternally(odd);
        Assert.Equal(2, told.Count);
        Assert.Equal([new("a", iCloudValueType.iCloudDataString, "bc"), new("b", iCloudValueType.iCloudDataNull, null)], told[0].ChangedKeyValues);
        Assert.Equal([new("hp", iCloudValueType.iCloudDataFloat, 1.25f), new("x", iCloudValueType.iCloudDataInt, 42)], told[1].ChangedKeyValues);
    }

    [Fact]
    public void A_phone_without_its_usual_folder_takes_the_next_that_can_be_written()
    {
        Assert.Equal(folder, InternalPersistentDataPath.FindOnAndroid(folder, "game"));
        Assert.Null(InternalPersistentDataPath.FindOnAndroid(null, "game"));
        string[] parts = Path.Combine(folder, "files").Split(Path.DirectorySeparatorChar, StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(Path.Combine(folder, "files"), InternalPersistentDataPath.GetPersistentDataPath(parts));
        Assert.Null(InternalPersistentDataPath.GetPersistentDataPath([.. parts, "missing", "files"]));
        Assert.Throws<ArgumentException>(static () => QuorvantaUtils.SaveToFile("../out", "text"));
        Assert.True(QuorvantaUtils.ReadFromFile("nothing", out string text) && text == "");
    }
}
