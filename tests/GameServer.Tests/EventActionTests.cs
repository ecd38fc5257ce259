using System.Text.Json.Nodes;
using static Trovanites.Rules.PlayerActionStatus;

namespace Trovanites.GameServer.Tests;

public sealed class EventActionTests : IDisposable
{
    readonly TestServer server = new();
    public EventActionTests() => server.Set(turn => (turn.Player.gems, turn.Player.unlockedHeroes) = (2000, [1, 3]));
    public void Dispose() => server.Dispose();

    static DateTime Day(int day) => EventsSettings.FirstDay.AddDays(day).AddHours(10);

    [Theory]
    [InlineData(SUCCESS, "events.joinEvent", """{"eventId":"PickUp-700","score":0,"isEditorMode":false}""")]
    [InlineData(ACTION_INVALID, "events.joinEvent", """{"eventId":"PickUp-0700","score":0,"isEditorMode":false}""")]
    [InlineData(ACTION_INVALID, "events.joinEvent", """{"eventId":"PickUp-701","score":0,"isEditorMode":false}""")]
    [InlineData(ACTION_INVALID, "events.joinEvent", """{"eventId":"PickUp-672","score":0,"isEditorMode":false}""")]
    [InlineData(ACTION_INVALID, "events.joinEvent", """{"eventId":"GemPot-707","score":0,"isEditorMode":false}""")]
    [InlineData(ACTION_INVALID, "events.joinEvent", """{"eventId":"Picnic-700","score":0,"isEditorMode":false}""")]
    [InlineData(ACTION_INVALID, "events.updateJoinDate", """{"eventId":"PickUp-700","joinDateUnix":0}""")]
    [InlineData(ACTION_INVALID, "events.claimEventCurrency", """{"eventId":"PickUp-700","currency":6,"pickUpCount":1}""")]
    [InlineData(ACTION_INVALID, "events.claimPickUpSlot", """{"eventId":"PickUp-700","spins":1,"isSubscriber":false}""")]
    [InlineData(ACTION_INVALID, "events.updateGemPotEvent", """{"eventId":"GemPot-707","gem":50}""")]
    [InlineData(ACTION_INVALID, "events.claimEventQuest", """{"gemsQuantity":10,"hasChestReward":false}""")]
    [InlineData(ACTION_INVALID, "events.updateEventTournamentScore", """{"tournamentPlayerId":"x","score":5,"gemSpent":0}""")]
    [InlineData(ACTION_INVALID, "events.claimEventTournamentReward", """{"eventId":"OrbTournament-700"}""")]
    [InlineData(SUCCESS, "events.trackSeenEventAnalytics", """{"eventId":"anything"}""")]
    public void Requests(PlayerActionStatus expected, string action, string data) => server.Expect(expected, action, data);

    [Fact]
    public void The_schedule_shows_what_is_open_and_what_was_joined()
    {
        string[] Shown() =>
            [.. server.Act("events.refreshNewEvents", new { isEditorMode = false }).Result.AsArray().Select(e => $"{(string)e!["id"]!} {(EventState)(int)e["state"]!}")];
        server.Set(static turn => turn.Player.maxStage = 32);
        Assert.DoesNotContain("MaskReroll-702 Open", Shown());
        server.Set(static turn => turn.Player.maxStage = 33);
        Assert.Empty(new[] { "MaskWraith-702 Open", "MaskReroll-702 Open", "OrbTournament-700 Open", "PickUp-700 Open", "PickUpShop-700 Open" }.Except(Shown()));
        Assert.DoesNotContain(Shown(), e => e.StartsWith("GemPot"));
        server.Join(EventCode.MaskReroll);
        Assert.Contains("MaskReroll-702 Joined", Shown());
        // Joined before the schedule was changed.
        server.Set(static turn => turn.State.Events.Put(new() { id = "HeroBirthday-699", joinDate = turn.Now, endDate = turn.Now.AddDays(1) }));
        Assert.Contains("HeroBirthday-699 Joined", Shown());
        server.Now = Day(705);
        Assert.DoesNotContain(Shown(), e => e.StartsWith("MaskReroll-702"));
        Assert.Contains("MaskReroll-706 Visible", Shown());
    }

    /// In every time zone, and at whatever hour.
    [Fact]
    public void Who_plays_only_at_weekends_meets_every_event()
    {
        const int Saturday = 5 * 24, FurthestEast = 14, FurthestWest = 12, Weeks = 52;
        static bool IsOpen(EventSetting e, int hour) => EventsSettings.FirstDay.AddHours(hour) is var now && Occurrence.At(e, now).Open <= now;
        Assert.Empty(
            from e in TestServer.Content.Events.Kinds
            from hour in Enumerable.Range(Saturday - FurthestEast, 24 + FurthestEast + FurthestWest)
            where !Enumerable.Range(0, Weeks).Any(week => IsOpen(e, week * 168 + hour) || IsOpen(e, week * 168 + hour + 24))
            select $"{e.Code} at {hour}");
    }

    /// It begins on a Sunday evening and ends when the next one has long been open.
    [Fact]
    public void A_tournament_of_one_weekend_pays_on_the_next_and_the_next_one_begins()
    {
        server.Now = Day(706);
        server.Join(EventCode.OrbTournament);
        server.Now = Day(712);
        server.Expect(SUCCESS, "events.claimEventTournamentReward", """{"eventId":"OrbTournament-700"}""");
        Assert.Equal("OrbTournament-707", server.Join(EventCode.OrbTournament));
    }

    [Fact]
    public void Running_events_change_prices_and_rewards()
    {
        server.Now = Day(704);
        server.Join(EventCode.KoiBonus);
        server.Join(EventCode.TranscendBonus);
        int large = TestServer.Content.Fairy.LargeGemAmount, small = TestServer.Content.Fairy.SmallGemAmount;
        Assert.Equal(ACTION_INVALID, server.Act("player.claimFairyGems", new { amount = small + 1 }).Status);
        Assert.Equal(2 * large, server.Act<ShopReturnData>("player.claimFairyGems", new { amount = 2 * large }).gemsQuantity);
        // The game may have asked before or after the event's last second.
        server.Now = Day(705).AddSeconds(59);
        Assert.Equal((SUCCESS, SUCCESS), (server.Act("player.claimFairyGems", new { amount = 2 * small }).Status, server.Act("player.claimFairyGems", new { amount = small }).Status));
        server.Now = Day(705).AddSeconds(61);
        Assert.Equal(ACTION_INVALID, server.Act("player.claimFairyGems", new { amount = 2 * small }).Status);
        // Her video may end so late, but she wasn't caught before the event was joined, nor weeks ago.
        PlayerActionStatus Claim(DateTime caughtAt) => server.Act("player.claimFairyGems", new { amount = 2 * small, caughtAt }).Status;
        Assert.Equal((SUCCESS, ACTION_INVALID), (Claim(Day(704).AddHours(1)), Claim(Day(704).AddHours(-1))));
        server.Now = Day(719);
        Assert.Equal(ACTION_INVALID, Claim(Day(704).AddHours(1)));
    }

    [Fact]
    public void A_tournament_room_keeps_its_ranks_and_pays_once()
    {
        string id = server.Join(EventCode.OrbTournament), room = server.State.Events.Find(id)!.roomId!;
        RankingData[] Ranking() => server.Call<EventTournamentRoomRankingReturnData>("getEventTournamentRoomRankingData", new { roomId = room }).rankingResult;
        Assert.Equal(Enumerable.Range(1, 20), Ranking().Select(r => r.Rank));

        server.Now = server.Now.AddHours(1);
        object Score(int score) => new { tournamentPlayerId = server.User.objectId, score, gemSpent = 0 };
        Assert.Equal(9000, (int)server.Act("events.updateEventTournamentScore", Score(9000)).Result["score"]!);
        Assert.Equal(9000, (int)server.Act("events.updateEventTournamentScore", Score(8000)).Result["score"]!);
        Assert.Equal(3600 * 500, (int)server.Act("events.updateEventTournamentScore", Score(int.MaxValue)).Result["score"]!);

        Assert.Equal(ACTION_INVALID, server.Act("events.claimEventTournamentReward", new { eventId = id }).Status);
        server.Now = server.Now.AddDays(3);
        // Made offline, heard of late.
        Assert.Equal(72 * 3600 * 500, (int)server.Act("events.updateEventTournamentScore", Score(int.MaxValue)).Result["score"]!);
        var before = Ranking();
        Assert.Equal((server.User.objectId, 10), (before[0].UserID, before.Skip(1).Count(r => r.playerName != "")));
        Assert.InRange(before[1].Score, 17_000, 23_000);
        server.Restart();
        Assert.Equal(before.Select(r => (r.UserID, r.Score)), Ranking().Select(r => (r.UserID, r.Score)));

        var reward = server.Act<EventTournamentRewardReturnData>("events.claimEventTournamentReward", new { eventId = id });
        Assert.Equal((1, 300, RarityType.Epic), (reward.rank, (int)reward.itemsReturnData!.gemsQuantity, reward.itemsReturnData.newMasksWithId.Single().rarity));
        Assert.Equal(ITEM_ALREADY_OWNED, server.Act("events.claimEventTournamentReward", new { eventId = id }).Status);
        Assert.Equal(ACTION_INVALID, server.Act("events.updateEventTournamentScore", Score(1)).Status);
    }

    [Fact]
    public void A_seen_event_begins_its_time_once()
    {
        string id = server.Join(EventCode.MaskWraith);
        var row = server.State.Events.Find(id)!;
        server.Now = TestServer.Begin.AddHours(2);
        foreach (var sent in new[] { server.Now.AddYears(1), server.Now.AddYears(2) })
            Assert.Equal(SUCCESS, server.Act("events.updateJoinDate", new { eventId = id, joinDateUnix = (long)(sent - DateTime.UnixEpoch).TotalMilliseconds }).Status);
        Assert.Equal((TestServer.Begin.AddHours(2), TestServer.Begin.AddHours(26)), (row.joinDate, row.endDate));

        // One that is over stays so.
        server.Now = Day(704);
        id = server.Join(EventCode.KoiBonus);
        server.Now = Day(710);
        server.Act("events.updateJoinDate", new { eventId = id, joinDateUnix = (long)(server.Now - DateTime.UnixEpoch).TotalMilliseconds });
        Assert.Equal(Day(705), server.State.Events.Find(id)!.endDate);
    }

    [Fact]
    public void Pick_ups_are_counted_and_buy_the_tree_from_below()
    {
        string pickUp = server.Join(EventCode.PickUp), shop = server.Join(EventCode.PickUpShop);
        object Claim(int currency) => new { eventId = pickUp, currency, pickUpCount = 1 };
        for (int i = 0; i < 6; i++) server.Act("events.claimEventCurrency", Claim(6));
        // The 24th from the end pays more for a video.
        Assert.Equal(66, server.Act<EventCurrencyReturnData>("events.claimEventCurrency", Claim(30)).eventCurrency);
        Assert.Equal(ACTION_INVALID, server.Act("events.claimEventCurrency", Claim(30)).Status);

        (PlayerActionStatus, int) Buy(int item) => (server.Act("events.buyPickUpRewards", new { eventId = shop, itemId = item }).Status, server.State.Events.Find(pickUp)!.currency);
        Assert.Equal([(ACTION_INVALID, 66), (SUCCESS, 56), (ITEM_ALREADY_OWNED, 56), (SUCCESS, 36), (ACTION_INVALID, 36), (SUCCESS, 6), (ACTION_INVALID, 6)],
            new[] { Buy(2), Buy(1), Buy(1), Buy(2), Buy(6), Buy(4), Buy(-1) });
        server.Set(turn => (turn.EventCurrency, turn.State.Events.Find(shop)!.boughtNodes) = (400, [.. Enumerable.Range(1, 24)]));
        Assert.Equal([(SUCCESS, 200), (SUCCESS, 0), (COST_INSUFFICIENT, 0)], new[] { Buy(-1), Buy(-1), Buy(-1) });

        var spin = server.Act<EventSlotReturnData>("events.claimPickUpSlot", new { eventId = pickUp, spins = 1, isSubscriber = true });
        Assert.Equal((1, TestServer.Begin.Date.AddDays(1)), (spin.slotResults.Length, spin.resetTime));
        Assert.Equal(ACTION_INVALID, server.Act("events.claimPickUpSlot", new { eventId = pickUp, spins = 1, isSubscriber = true }).Status);
        long gems = server.Player.gems;
        Assert.Equal((5, gems - 180), (server.Act("events.buyPickUpSlots", new { eventId = pickUp, gem = 180, isSubscriber = false }).Result.AsArray().Count, server.Player.gems));

        server.Now = TestServer.Begin.AddDays(1);
        Assert.Equal(30, (int)server.Load()["events"]!["dailyPickUp"]!);
        // Opened before midnight, watched after it.
        Assert.Equal(SUCCESS, server.Act("events.claimEventCurrency", Claim(30)).Status);
        Assert.Equal(ACTION_INVALID, server.Act("events.claimEventCurrency", Claim(30)).Status);
    }

    /// The next season's tree leads through the same masks.
    [Fact]
    public void Clothes_are_sold_once()
    {
        const int Mask = 20;
        string[] Offers() => [.. server.Load()["shop"]!["promotions"]!.AsArray().Select(static p => (string)p!["id"]!)];
        JsonNode Shown() => server.Load()["events"]!["available"]!.AsArray().Last(static e => (string?)e!["eventCode"] == "PickUpShop")!["data"]!["pickUpRewards"]![Mask - 1]!["items"]![0]!;
        ShopReturnData BuyMask(int season)
        {
            server.Now = Day(season);
            string shop = server.Join(EventCode.PickUpShop);
            server.Set(turn => (turn.Player.gems, turn.EventCurrency, turn.State.Events.Find(shop)!.boughtNodes) = (5000, 400, [17]));
            return server.Act<EventShopReturnData>("events.buyPickUpRewards", new { eventId = shop, itemId = Mask }).shopReturnData!;
        }

        Assert.Equal([2], BuyMask(700).newMaskSkins.Single().maskIndex);
        Assert.NotNull(Shown()["skinData"]);
        server.Act("shop.joinPromotion", new { promoId = "crystals.seasonal.skins-700" });
        Assert.Equal(SUCCESS, server.Act("shop.buyPromotion", new { promoId = "crystals.seasonal.skins-700" }).Status);

        server.Now = Day(728);
        Assert.Equal((ItemType.Gems, 100), ((ItemType)(int)Shown()["type"]!, (int)Shown()["quantity"]!));
        Assert.DoesNotContain("crystals.seasonal.skins-728", Offers());
        Assert.Equal((100, 0), (BuyMask(728) is var given ? ((int)given.gemsQuantity, given.newMaskSkins.Count) : default));

        // The dog's birthday comes again once all heroes had theirs.
        server.Now = Day(717);
        server.Set(static turn => turn.Player.heroTurns = []);
        Assert.Contains("trovanites.skins.bday-717", Offers());
        server.Set(static turn =>
        {
            turn.Book(turn.Reward(turn.Settings.Grants.Find("trovanites.skins.bday")!.Items, 1));
            // Everybody gets another costume of his.
            Assert.False(turn.OwnsAll([turn.Settings.Grants.Preregistration.Single(static i => i.Type == ItemType.Costume)]));
        });
        Assert.DoesNotContain("trovanites.skins.bday-717", Offers());
        Assert.Empty(server.Act<EventsServerSaveData>("events.joinEvent", new { eventId = "HeroBirthday-717", score = 0, isEditorMode = false }).promos);
    }

    /// Each begins on the day; the first one on the last of November. Party masks hang there all year, the winter's don't.
    [Theory]
    [InlineData(2520, SeasonalEvent.Christmas)]
    [InlineData(2576, SeasonalEvent.Christmas)]
    [InlineData(2604, SeasonalEvent.None)]
    [InlineData(2772, SeasonalEvent.None)]
    [InlineData(2800, SeasonalEvent.Halloween)]
    public void Clothes_belong_to_their_season(int day, SeasonalEvent season)
    {
        server.Now = Day(day);
        server.Join(EventCode.PickUpShop);
        // It stays what it is to its end.
        server.Now = server.Now.AddDays(13);
        Assert.Equal(season, TestServer.Content.Events.SeasonOf(EventsSettings.FirstDay.AddDays(day)).SeasonalEventType);
        bool areThere = season == SeasonalEvent.Christmas;
        var loaded = server.Load();
        var tree = loaded["events"]!["available"]!.AsArray().First(static e => (string?)e!["eventCode"] == "PickUpShop")!["data"]!["pickUpRewards"]!.AsArray();
        var masks = tree.SelectMany(static n => n!["items"]!.AsArray()).Select(static i => (int?)i!["skinData"]?["maskIndex"]).ToArray();
        Assert.Equal((areThere, areThere, true),
            (loaded["shop"]!["promotions"]!.AsArray().Any(static p => (string?)p!["productId"] == "crystals.seasonal.skins"), masks.Contains(2), masks.Contains(1)));
    }

    [Fact]
    public void The_last_pick_ups_spins_wait_over_midnight()
    {
        string id = server.Join(EventCode.PickUp);
        PlayerActionStatus Spin() => server.Act("events.claimPickUpSlot", new { eventId = id, spins = 3, isSubscriber = false }).Status;
        server.Set(static turn => turn.Player.dailyPickUp = 2);
        foreach (var expected in (PlayerActionStatus[])[ACTION_INVALID, SUCCESS])
        {
            server.Act("events.claimEventCurrency", new { eventId = id, currency = 6, pickUpCount = 1 });
            server.Now = expected == SUCCESS ? server.Now.Date.AddDays(1) : server.Now;
            Assert.Equal(expected, Spin());
        }
        Assert.Equal(ACTION_INVALID, Spin());
    }

    [Fact]
    public void The_gem_pot_pays_back_double()
    {
        server.Now = Day(707);
        string id = server.Join(EventCode.GemPot);
        Assert.Equal(1, (int)server.Act("events.updateGemPotEvent", new { eventId = id, gem = 50 }).Result);
        Assert.Equal(ACTION_INVALID, server.Act("events.updateGemPotEvent", new { eventId = id, gem = 50 }).Status);
        Assert.Equal(2050, server.Player.gems);
        Assert.Equal(1, (int)server.Load()["events"]!["gemPotData"]!["currentTier"]!);
    }

    [Fact]
    public void The_last_dance_opens_its_pack()
    {
        server.Now = Day(721);
        string id = server.Join(EventCode.CrystalDance);
        // Nobody makes 200 points in a second.
        server.Now = server.Now.AddSeconds(1);
        Assert.Equal(ACTION_INVALID, server.Act("events.claimCrystalDanceEvent", new { eventId = id, tier = 0, promoId = "" }).Status);
        server.Now = server.Now.AddMinutes(2);
        var claims = Enumerable.Range(0, 5).Select(tier => server.Act<GemDanceReturnData>("events.claimCrystalDanceEvent", new { eventId = id, tier, promoId = "" })).ToList();
        Assert.Equal([null, null, null, null, "trovanites.crystal.dance"], claims.Select(c => c.joinedPromo?.productId));
        Assert.Equal((3000, 2590), ((int)claims[4].joinedPromo!.shopItem!["gem"]!, (int)server.Player.gems));
    }

    [Fact]
    public void What_the_dance_owes_waits_until_the_next_one_comes_into_sight()
    {
        server.Now = Day(721);
        string id = server.Join(EventCode.CrystalDance);
        GemDanceReturnData Claim(int tier) => server.Act<GemDanceReturnData>("events.claimCrystalDanceEvent", new { eventId = id, tier, promoId = "" });
        bool IsListed() => server.Load()["events"]!["available"]!.AsArray().Any(e => (string?)e!["id"] == id);
        server.Now = Day(747);
        Assert.True(IsListed());
        Assert.Equal([30, 60, 100, 150], Enumerable.Range(0, 4).Select(t => (int)Claim(t).gems));
        server.Now = Day(748);
        Assert.False(IsListed());
        var last = Claim(4);
        Assert.Equal((250, null), (last.gems, last.joinedPromo));
    }

    [Fact]
    public void A_birthday_has_its_hero_pack_and_quests()
    {
        server.Now = Day(717);
        string id = "HeroBirthday-717";
        var joined = server.Act<EventsServerSaveData>("events.joinEvent", new { eventId = id, score = 0, isEditorMode = false });
        Assert.Equal((1, "trovanites.skins.bday"), ((int)joined.available[0].data!["heroId"]!, joined.promos.Single().productId));
        int[] gems = [10, 15, 20, 25, 30];
        Assert.Equal([0, 0, 0, 0, 8], gems.Select(g => server.Act<ShopReturnData>("events.claimEventQuest", new { gemsQuantity = g, hasChestReward = true }).newMasksWithId.Count));
        Assert.Equal(ACTION_INVALID, server.Act("events.claimEventQuest", new { gemsQuantity = 30, hasChestReward = true }).Status);

        server.Now = Day(745);
        Assert.Equal(3, (int)server.Load()["events"]!["available"]!.AsArray().Single(e => (string)e!["id"]! == "HeroBirthday-745")!["data"]!["heroId"]!);
    }
}
