/*
 * Checks that two players on one device keep their own runs when one signs in over the other, even
 * if the process dies or the network fails midway. The constructor lets the other player reach
 * stage 12 under a Google login, clears the device and leaves the game running as "me" at stage 7.
 * A test then sets up trouble on the network, calls ChooseOther to begin the change, waits for the
 * outcome itself and ends mostly in CheckBoth, which compares the running game and the server's
 * database with the expected stages. The folder and the running game are shared with the base
 * class, and the folder outlives each restart.
 */
using Trovanites.GameServer;

namespace Trovanites.Game.Tests;

/// Two players share a device. The process dies, or answers get lost, while one makes room for the other.
public sealed class AccountChangeTests : RestartTest
{
    /// <summary>
    /// The two stages must differ, since the stage is what tells whose run is loaded.
    /// </summary>
    const int MyStage = 7, OthersStage = 12;

    readonly string me, other;
    FaultyNetwork network = null!;

    static PlayerManager Player => TestGame.Player;

    public AccountChangeTests()
    {
        game = Start();
        AccountManager.Connect(ParseAccountType.GOOGLE, null);
        game.RunUntil(static () => AccountManager.IsUserAvailable);
        other = Play(OthersStage);
        // Saving is switched off before the logout, and the local traces are deleted after it, so
        // that the second player does not begin with the first one's run.
        SaveSystem.Instance.IsSaveEnabled = false;
        ParseAgent.Instance.logoutCurrentUser(null);
        game.RunUntil(static () => !AccountManager.IsUserAvailable);
        foreach (string trace in (string[])["GAMEDATA", "GAMEDATA_USER", "CACHEDATA"]) Preferences.Delete(trace);
        game.Dispose();
        game = Start();
        me = Play(MyStage);
        Assert.NotEqual(other, me);
    }

    /// <summary>
    /// The same folder makes each start a return to the same device. A new network is made each
    /// time, so faults set on the earlier one are gone and must be set again after a restart.
    /// </summary>
    TestGame Start() => new(folder, server => network = new(server));

    string Play(int stage)
    {
        game.Load(isNew: true);
        // IncreaseStages takes a difference: from stage 1 to 12 it is 11.
        Player.IncreaseStages(stage - Player.Stage, 0, 0, true);
        TestGame.Flow.SaveGame(true);
        // The save needs this second of game time to reach the server; CheckBoth later reads it
        // from there.
        game.Run(1);
        return AccountManager.UserId;
    }

    void Return(DateTime now)
    {
        game = Start();
        // The clock goes on from the given time and must be set before Begin, so that the start
        // already sees it.
        game.Host.UtcNow = now;
        GameStart.Begin();
        game.AwaitBattle();
    }

    /// <summary>
    /// Returns right after the tap that confirms the change, taken to be the last button of the
    /// pop-up. Nothing has been answered by then, so callers can still step in and must wait for
    /// the new user themselves.
    /// </summary>
    void ChooseOther()
    {
        AccountManager.Connect(ParseAccountType.GOOGLE, AccountSignInPopUp.ShowResult);
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ChangeUserPopUp);
        game.Run(0.5);
        game.Tap(PopUpManager.Instance.GetFirstPopUp()!.All<ImageButton>()[^1].GameObject);
    }

    /// What the server would give each of them on another device.
    void CheckBoth(int myStage = MyStage)
    {
        Assert.Equal(AccountManager.UserId == me ? myStage : OthersStage, Player.Stage);
        // The running game is saved first and the server left to finish, so the database is read
        // after the last write. A run saved under the wrong user would show there as a wrong
        // stage.
        TestGame.Flow.SaveGame(true);
        game.Run(1);
        game.Server.WaitIdle();
        foreach (var (user, stage) in new[] { (me, myStage), (other, OthersStage) })
            Assert.Equal(stage, RunStore.Newest(game.Server.Server.Store.Database, user, CurrentGame.Content.Game.VersionCode)!.Value.Document.Stage);
    }

    /// The last preferences may not have reached the disk.
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    [InlineData(90, true)]
    public void A_death_during_the_change_costs_nobody_his_run(int framesLater, bool arePreferencesOld)
    {
        Preferences.Flush();
        string preferences = Path.Combine(folder, "preferences.json");
        // A copy of the preferences from before the change. Put back after the death, it stands
        // for a disk that missed the later writes; written earlier, the running game could
        // overwrite it.
        byte[] before = File.ReadAllBytes(preferences);
        ChooseOther();
        game.RunUntil(() => network.Calls.Contains("logIn"));
        game.Step(framesLater);
        var now = game.Die();
        if (arePreferencesOld) File.WriteAllBytes(preferences, before);
        Return(now);
        CheckBoth();
        // Depending on the moment of death, either player may come up. If it is still the first,
        // the change is made again and must now succeed.
        if (AccountManager.UserId == me)
        {
            ChooseOther();
            game.RunUntil(() => AccountManager.UserId == other);
            game.AwaitBattle();
            CheckBoth();
        }
    }

    [Fact]
    public void A_present_for_who_was_away_waits_for_him_alone()
    {
        // The login has to be read before the change, because getLinkedID answers for whoever is
        // signed in at the time.
        string login = ParseAgent.Instance.getLinkedID(ParseAccountType.ANONYMOUS);
        Player.IsComeback = true;
        ChooseOther();
        game.RunUntil(() => AccountManager.UserId == other);
        game.AwaitBattle();
        Assert.Equal((OthersStage, false), (Player.Stage, Player.IsComeback));
        ComeBack(login);
        Assert.Equal((MyStage, true), (Player.Stage, Player.IsComeback));
    }

    /// Refused, answered too late, or without any connection from then on. The question stays for another try.
    [Theory]
    [InlineData("refused", "Closed [USER.1.-3.1]")]
    [InlineData("late", "Timeout [USER.1.-3.-1]")]
    [InlineData("gone", "Timeout [USER.1.-3.-1]")]
    public void A_change_that_fails_is_told_and_changes_nothing(string how, string told)
    {
        if (how == "refused") network.Refuse("logIn", "Closed");
        if (how == "late") network.HeldAnswer = "logIn";
        // The function that counts users is still answered as usual, so the question can appear;
        // the calls after it get an empty answer.
        if (how == "gone") network.Answer = static function => function == "countUsers" ? null : new();
        ChooseOther();
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ErrorPopUp);
        Assert.Equal(told, ((ErrorPopUp)PopUpManager.Instance.GetFirstPopUp()!).PopUpData.desc);
        // The held answer arrives after the failure was shown and must no longer sign the other
        // player in.
        if (how == "late") network.Deliver();
        // Null lets calls through to the server again, which CheckBoth needs for its save.
        network.Answer = static _ => null;
        game.Run(2);
        Assert.Equal((me, true), (AccountManager.UserId, SaveSystem.Instance.IsSaveEnabled));
        PopUpManager.Instance.GetFirstPopUp()!.CloseThePop();
        game.Run(0.5);
        Assert.IsType<ChangeUserPopUp>(PopUpManager.Instance.GetFirstPopUp());
        CheckBoth();
    }

    /// His run has come with him.
    [Fact]
    public void Who_is_let_in_needs_no_further_answer()
    {
        network.HeldAnswer = "logIn";
        ChooseOther();
        game.RunUntil(() => network.Calls.Contains("logIn"));
        // One more step with the login still held; then all later answers are lost and just this
        // one is delivered. The change must finish with what it carries.
        game.Step();
        network.LosesAnswers = true;
        network.Deliver();
        game.RunUntil(() => AccountManager.UserId == other);
        game.RunUntil(static () => LoadingManager.isInstanceReady);
        game.AwaitBattle();
        Assert.Equal(OthersStage, Player.Stage);
        network.LosesAnswers = false;
        CheckBoth();
    }

    /// Each goes on where he was, though the server has missed the last of it.
    [Fact]
    public void Who_comes_back_finds_his_own_save()
    {
        string login = ParseAgent.Instance.getLinkedID(ParseAccountType.ANONYMOUS);
        // The server's copy of the run is cut off while the other calls go through. Stage 8 can
        // thus come back from what the device has kept.
        network.Answer = static function => function == "syncCurrentRunData" ? new() : null;
        Player.IncreaseStages(1, 0, 0, true);
        ChooseOther();
        game.RunUntil(() => AccountManager.UserId == other);
        game.AwaitBattle();
        ComeBack(login);
        Assert.Equal(MyStage + 1, Player.Stage);
    }

    /// <summary>
    /// Signs the first player in again with the login noted before the change. Saving is off
    /// meanwhile, and signing in waits for the logout's callback, as a login is refused while a
    /// user is present. The restart then loads the run.
    /// </summary>
    void ComeBack(string login)
    {
        SaveSystem.Instance.IsSaveEnabled = false;
        ParseAgent.Instance.logoutCurrentUser((_, _, _) => ParseAgent.Instance.signInAnonymous(login, null));
        game.RunUntil(() => AccountManager.UserId == me);
        RestartManager.RestartFromLoading(false);
        game.AwaitBattle();
    }

    /// He has paid, and the answer comes when somebody else plays.
    [Theory]
    [InlineData("trovanites.gems1", 80, 0)]
    [InlineData("trovanites.tokens", 0, 10)]
    public void What_is_bought_during_a_change_stays_the_buyer_s(string product, int gems, int tokens)
    {
        string login = ParseAgent.Instance.getLinkedID(ParseAccountType.ANONYMOUS);
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded);
        game.Run(1);
        network.HeldAnswer = "submitPlayerAction";
        ShopManager.Instance.RequestItemPurchase(ShopManager.Instance.FindItem(product)!, null);
        game.RunUntil(static () => Scenes.Find<NativeDialog>() != null);
        Scenes.Find<NativeDialog>()!.Answer(true);
        game.RunUntil(() => network.Calls.Contains("submitPlayerAction"));
        // The purchase is now under way with its answer held back. It is delivered after the other
        // player has signed in, who must get nothing from it; the goods appear once the buyer is
        // back.
        game.Step(3);
        network.HeldAnswer = "";
        ChooseOther();
        game.RunUntil(() => AccountManager.UserId == other);
        network.Deliver();
        game.AwaitBattle();
        game.Run(3);
        Assert.Equal((0, 0), (Player.Gem, Player.FateToken));
        ComeBack(login);
        game.Run(3);
        Assert.Equal((gems, tokens), (Player.Gem, Player.FateToken));
    }

    /// While he plays, or before the game began without a connection.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_has_lost_his_login_is_no_new_player(bool isOffline)
    {
        if (isOffline)
        {
            var now = game.Die();
            // The file is deleted while no process runs, so the next start finds the save but no
            // user. In the other case the login is lost in the middle of play.
            File.Delete(Path.Combine(folder, "user.json"));
            game = Start();
            game.Host.UtcNow = now;
            network.IsConnectionReachable = false;
            GameStart.Begin();
            game.AwaitBattle();
            network.IsConnectionReachable = true;
        }
        else ParseAgent.Instance.logoutCurrentUser(null);
        game.RunUntil(static () => !AccountManager.IsUserAvailable);
        bool isDone = false;
        // Asking the server for something is enough to get the login back; it must be the old
        // user, not a new one.
        ServerManager.Instance.RefreshDailyItems(false, _ => isDone = true);
        game.RunUntil(() => isDone);
        Assert.Equal(me, AccountManager.UserId);
        CheckBoth();
    }

    /// The save is lost, and the server says nothing at the start: a new game begins. The further one goes on.
    [Theory]
    [InlineData(3, MyStage, "preferences.json")]
    [InlineData(3, MyStage, "preferences.json", "user.json")]
    [InlineData(9, 9, "preferences.json", "user.json")]
    public void A_game_begun_blindly_replaces_no_better_one(int stage, int kept, params string[] lost)
    {
        var now = game.Die();
        // A lone brace is broken JSON, so these files exist but cannot be read. The backup is
        // spoilt too, or the save could be restored from it.
        foreach (string file in (string[])["preferences.json.bak", .. lost]) File.WriteAllText(Path.Combine(folder, file), "{");
        game = Start();
        game.Host.UtcNow = now;
        network.LosesAnswers = true;
        GameStart.Begin();
        game.EnterAsGuest();
        TutorialManager.Instance.SkipTutorial();
        game.RunUntil(static () => TestGame.Enemies.MonsterCount > 0);
        Assert.Equal(1, Player.Stage);
        network.LosesAnswers = false;
        game.Faults.Clear();
        // What was asked before is given up.
        game.Run(30);
        ServerManager.Instance.RefreshDailyItems(false, null);
        game.Run(1);
        // The new game is taken to stage 3 or 9. Against the stage 7 on the server, 3 loses and 7
        // is kept, while 9 wins.
        Player.IncreaseStages(stage - Player.Stage, 0, 0, true);
        for (int i = 0; i < 5; i++)
        {
            TestGame.Flow.SaveGame(true);
            game.Run(1);
        }
        // The pop-up shows that the game has noticed the clash; the restart below settles which
        // run goes on.
        Assert.NotNull(Scenes.Find<RestartPopUp>());
        game.Dispose();
        Return(now);
        CheckBoth(kept);
    }
}
