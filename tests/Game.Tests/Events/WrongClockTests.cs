namespace Trovanites.Game.Tests;

public sealed class WrongClockTests : IDisposable
{
    static readonly EventCode[] Joined = [EventCode.PickUp, EventCode.PickUpShop, EventCode.CrystalDance, EventCode.HeroBirthday, EventCode.OrbTournament];

    readonly string folder = Directory.CreateTempSubdirectory("clock").FullName;
    /// The second day of a season.
    readonly DateTime today = EventsSettings.FirstDay.AddDays(2213).AddHours(12);
    TestGame game;

    static EventsManager Events => EventsManager.Instance;
    static MissionManager Quests => MissionManager.Instance;
    static ShopManager Shop => ShopManager.Instance;

    public WrongClockTests()
    {
        game = new(folder);
        game.Host.UtcNow = today;
        game.Load(isNew: true);
        TestGame.Player.IncreaseStages(59, 0, 0, true);
        game.Run(1);
    }

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, true);
    }

    void StartAt(DateTime time)
    {
        game.Dispose();
        game = TestGame.Returned(folder, time);
        game.Run(1);
    }

    /// On other days others dance, have birthday or trade, and the player joins them.
    [Theory]
    [InlineData(-28)]
    [InlineData(-14)]
    [InlineData(-7)]
    [InlineData(28)]
    public void A_start_on_another_day_costs_nothing_of_an_event(int days)
    {
        Season.Join(game.Server, eventCurrency: 50);
        Birthday.Join(game.Server);
        JoinedEvent.Join(game.Server, EventCode.CrystalDance);
        JoinedEvent.SetDancePoints(300);
        Events.SetEventSlotDatas([new() { slotTypeList = [SlotType.Gold], rewardDataList = [new() { gold = 1 }] }], null);
        Quests.TriggerMissionObjective(Quests.EventMission!.AssignedData.MissionType, 2, Quests.EventMission.AssignedData.HeroId);
        TestGame.Flow.SaveGame(true);
        game.Run(1);
        string before = Held();
        Assert.Equal("50 lanterns, 1 spins, 300 points, quest 1 at 2", before);

        StartAt(today.AddDays(days));
        foreach (var code in Joined) if (Events.CheckIsEventJoinable(code)) Events.JoinEvent(code, null);
        game.Run(5);
        Assert.NotEqual(before, Held());
        StartAt(today.AddMinutes(1));
        Assert.Equal(before, Held());

        static string Held() =>
            $"{Events.EventCurrency} lanterns, {Events.EventIapSlotDatas.Count} spins, {Events.GemDancePoints} points, quest {Quests.EventMission?.AssignedData.ChainPlace} at {Quests.EventMission?.Progress}";
    }

    /// Game and server agree on when the next egg is ready.
    [Fact]
    public void A_clock_put_back_while_the_game_runs_lets_nothing_wait_longer_than_its_time()
    {
        PetsManager.Instance.HatchFree(null);
        CurrentGame.Videos = new QuickVideos();
        MidasManager.Instance.ClaimBoost(null);
        game.Run(1);
        game.Host.UtcNow -= TimeSpan.FromHours(3);
        game.Run(1);
        Assert.InRange(MidasManager.Instance.GetClawOfMidasCountdown(), 0, CurrentGame.Content.PowerUps.MonsterGoldBoost);
        Assert.InRange(Shop.RotatingPromotionExpireDate!.Value, game.Host.UtcNow, game.Host.UtcNow.AddHours(Shop.RotatingPromotionItemDuration));
        Assert.InRange(PetsManager.Instance.CoreTimer, 0, PetsManager.FreeCoreCooldown);
        game.Host.UtcNow = game.Host.UtcNow.AddSeconds(PetsManager.Instance.CoreTimer);
        game.Run(1);
        bool isHatched = false;
        PetsManager.Instance.HatchFree(result => isHatched = result.isSuccess);
        game.RunUntil(() => isHatched);
    }
}
