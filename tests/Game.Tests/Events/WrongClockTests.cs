/*
 * Checks that a wrong clock, or one moved while the game runs, costs the player nothing of what he
 * has joined, earned or waits for. The constructor starts a new game in the base class's folder
 * with the host's clock at `today`. The tests then set `game.Host.UtcNow` and let time pass, so
 * that the game notices. `StartAt` ends the running game and loads the next from the same folder,
 * which stands for a restart on another day.
 */
namespace Trovanites.Game.Tests;

public sealed class WrongClockTests : RestartTest
{
    /// <summary>
    /// Counted by `Held` and joined by the player wherever the wrong day offers them. On `today`
    /// four of these five are active, as the expected text below shows.
    /// </summary>
    static readonly EventCode[] Joined = [EventCode.PickUp, EventCode.PickUpShop, EventCode.CrystalDance, EventCode.HeroBirthday, EventCode.OrbTournament];

    /// The second day of a season.
    readonly DateTime today = EventsSettings.FirstDay.AddDays(2213).AddHours(12);

    /// <summary>
    /// Asked for anew at each use, so that after `StartAt` the tests read the instance that is
    /// current then.
    /// </summary>
    static EventsManager Events => EventsManager.Instance;
    static MissionManager Quests => MissionManager.Instance;
    static ShopManager Shop => ShopManager.Instance;

    public WrongClockTests()
    {
        // The clock is set before `Load`, so that the new game begins on `today` and not on the
        // date of the machine.
        game = new(folder);
        game.Host.UtcNow = today;
        game.Load(isNew: true);
        TestGame.Player.IncreaseStages(59, 0, 0, true);
        game.Run(1);
    }

    /// <summary>
    /// The old game is disposed before the next one opens its folder. With `isAnswered` false each
    /// call gets an Internal error instead of reaching the server; otherwise `Answer` gives null
    /// and the call passes.
    /// </summary>
    void StartAt(DateTime time, bool isAnswered = true)
    {
        game.Dispose();
        game = new(folder, server => new FaultyNetwork(server) { Answer = _ => isAnswered ? null : FaultyNetwork.Answered(null, new(CloudError.Internal, "Down")) });
        game.Host.UtcNow = time;
        game.Load();
        game.Run(1);
    }

    public enum Wrong { FromTheStart, WithoutTheServer, WhileTheGameRuns }

    /// On other days others dance, have birthday or trade, and the player joins them. A time service may put the clock right at any moment.
    [Theory]
    [InlineData(-28, Wrong.FromTheStart, false)]
    [InlineData(-14, Wrong.FromTheStart, false)]
    [InlineData(-7, Wrong.FromTheStart, false)]
    [InlineData(28, Wrong.FromTheStart, false)]
    [InlineData(28, Wrong.WithoutTheServer, false)]
    [InlineData(28, Wrong.FromTheStart, true)]
    [InlineData(-28, Wrong.FromTheStart, true)]
    [InlineData(-600, Wrong.FromTheStart, true)]
    [InlineData(10, Wrong.WhileTheGameRuns, true)]
    [InlineData(28, Wrong.WhileTheGameRuns, true)]
    public void Another_day_costs_nothing_of_an_event(int days, Wrong wrong, bool isPutRightMeanwhile)
    {
        Season.Join(game.Server, bought: 3, eventCurrency: 50);
        Birthday.Join(game.Server);
        JoinedEvent.Join(game.Server, EventCode.CrystalDance);
        JoinedEvent.SetDancePoints(300);
        Events.SetEventSlotDatas([new() { slotTypeList = [SlotType.Gold], rewardDataList = [new() { gold = 1 }] }], null);
        Quests.TriggerMissionObjective(Quests.EventMission!.AssignedData.MissionType, 2, Quests.EventMission.AssignedData.HeroId);
        // Saved now, since the restart cases need to find the points, the spin and the quest's
        // progress in the folder.
        TestGame.Flow.SaveGame(true);
        game.Run(1);
        string before = Held();
        // Pins the start down, so that the comparisons below can't succeed with nothing joined.
        Assert.Equal("4 events, 50 lanterns, 3 rewards, 1 spins, 300 points, quest 1 at 2", before);

        // Either the clock jumps under the running game, or the game starts on the wrong day, with
        // a server that answers only for `FromTheStart`.
        if (wrong == Wrong.WhileTheGameRuns) game.Host.UtcNow = today.AddDays(days);
        else StartAt(today.AddDays(days), isAnswered: wrong == Wrong.FromTheStart);
        game.Run(5);
        // What the wrong day offers is joined too, and must not take the place of what is held.
        foreach (var code in Joined) if (Events.CheckIsEventJoinable(code)) Events.JoinEvent(code, null);
        game.Run(5);
        // Shows that the wrong day had an effect. Without it the equalities that follow would
        // prove nothing.
        Assert.NotEqual(before, Held());
        if (isPutRightMeanwhile)
        {
            // The running game has to find its way back by itself, before any restart.
            game.Host.UtcNow = today.AddMinutes(1);
            game.Run(6);
            Assert.Equal(before, Held());
        }
        // The cases whose clock was not put right meanwhile recover here, through a restart with a
        // server that answers.
        StartAt(today.AddMinutes(2));
        Assert.Equal(before, Held());

        // One text for all values: a single comparison covers them, and a failure shows which
        // number moved.
        static string Held() =>
            $"{Joined.Count(Events.CheckIsEventActive)} events, {Events.EventCurrency} lanterns, {Events.PickUpReward.Count} rewards, {Events.EventIapSlotDatas.Count} spins, "
            + $"{Events.GemDancePoints} points, quest {Quests.EventMission?.AssignedData.ChainPlace} at {Quests.EventMission?.Progress}";
    }

    [Theory]
    [InlineData(EventCode.OrbTournament, PopUpManager.PopupWindowType.EVENT_ORB_TOURNAMENT)]
    [InlineData(EventCode.GemPot, PopUpManager.PopupWindowType.EVENT_GEM_POT)]
    public void An_event_that_had_not_ended_after_all_leaves_no_window_behind(EventCode code, PopUpManager.PopupWindowType type)
    {
        JoinedEvent.Join(game.Server, code);
        while (PopUpManager.Instance.HasPopStack(true)) PopUpManager.Instance.TerminateAllPop();
        var window = PopUpManager.Show(type, new EventPopUp.Data(false));
        game.Run(1);
        // Four days on the event is over for the game. Once the clock is back the window has to be
        // gone, and the event has to count as active again.
        game.Host.UtcNow = today.AddDays(4);
        game.RunUntil(() => !Events.CheckIsEventActive(code));
        game.Run(1);
        game.Host.UtcNow = today.AddMinutes(1);
        game.RunUntil(() => !window.Exists());
        Assert.True(Events.CheckIsEventActive(code));
    }

    /// The next of its kind would count as joined for the game alone.
    [Fact]
    public void An_answer_from_before_the_clock_was_put_right_joins_no_other_event()
    {
        var network = new FaultyNetwork(game.Server);
        CurrentGame.Cloud = network;
        // Both occurrences share the code, so the id is what tells the right day's event from the
        // later one.
        string wanted = Events.GetEvent(EventCode.KoiBonus)!.Id;
        game.Host.UtcNow = today.AddDays(4);
        game.RunUntil(() => Events.GetEvent(EventCode.KoiBonus)!.Id != wanted);
        // Only the answer is held: the server acts on the join at once, while the game hears of it
        // at `Deliver`, when the clock is right again. The answer then belongs to another id, so
        // the multiplier has to stay at 1.
        network.HeldAnswer = "submitPlayerAction";
        Events.JoinEvent(EventCode.KoiBonus, null);
        game.Run(0.5);
        network.HeldAnswer = "";
        game.Host.UtcNow = today.AddMinutes(1);
        game.RunUntil(() => Events.GetEvent(EventCode.KoiBonus)!.Id == wanted);
        network.Deliver();
        game.Run(1);
        Assert.Equal(1, Events.GetMultiplier(EventCode.KoiBonus));
    }

    /// Game and server agree on when the next egg is ready.
    [Fact]
    public void A_clock_put_back_while_the_game_runs_lets_nothing_wait_longer_than_its_time()
    {
        PetsManager.Instance.HatchFree(null);
        CurrentGame.Videos = new QuickVideos();
        MidasManager.Instance.ClaimBoost(null);
        game.Run(1);
        // An end time left as it was would now be three hours further off: a wait with 60 seconds
        // left would show 10860.
        game.Host.UtcNow -= TimeSpan.FromHours(3);
        game.Run(1);
        Assert.InRange(MidasManager.Instance.GetClawOfMidasCountdown(), 0, CurrentGame.Content.PowerUps.MonsterGoldBoost);
        Assert.InRange(Shop.RotatingPromotionExpireDate!.Value, game.Host.UtcNow, game.Host.UtcNow.AddHours(Shop.RotatingPromotionItemDuration));
        Assert.InRange(PetsManager.Instance.CoreTimer, 0, PetsManager.FreeCoreCooldown);
        // Waits just as long as the game's own countdown says. The hatching succeeds only if the
        // server reckons with no later time.
        game.Host.UtcNow = game.Host.UtcNow.AddSeconds(PetsManager.Instance.CoreTimer);
        game.Run(1);
        bool isHatched = false;
        PetsManager.Instance.HatchFree(result => isHatched = result.isSuccess);
        game.RunUntil(() => isHatched);
    }
}
