/*
 * Plays out what happens when a game starts or synchronises: the game sends its own saved run, and
 * the server takes it in, refuses it or hands back the one it holds. A test usually prepares the
 * player through `server.Set`, sends a run by `Synchronise` or `server.Load`, then looks at the
 * answer, at `server.Player` and `server.State`, or at the database itself. The saved run also
 * tells the server which actions the game knows of, and those it doesn't name are undone. Many
 * steps therefore depend on the loads before them and can't be reordered. `server.Restart` and a
 * changed `server.Now` stand for crashes and wrong clocks.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using static Trovanites.Rules.PlayerActionStatus;

namespace Trovanites.GameServer.Tests;

/// How server and game find together at a start, also after a crash of either.
public sealed class LoadTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test and each row of inline data, so one
    /// test's player is never seen by another.
    /// </summary>
    readonly TestServer server = new();
    public void Dispose() => server.Dispose();

    /// <summary>
    /// Builds the text of a game's save. `stage` goes into both the player and the milestones,
    /// while `passedStage` and `notClaimStages` say which milestones count as paid. Heroes 1 and 3
    /// and the notification for pet 0 are fixed, and tests look for them on the server afterwards.
    /// </summary>
    static string Run(int prestige = 0, int stage = 20, int passedStage = 0, int version = 320, params int[] notClaimStages) => JsonSerializer.Serialize(new
    {
        PLAYER = new { stage, prestige },
        milestone = new { passedStage, stage, notClaimStages },
        HEROES = new { heroDatas = new[] { new { heroId = 1, isUnlocked = true, maskId = 2 }, new { heroId = 3, isUnlocked = true, maskId = 0 } } },
        PETS = new { petsNotification = new Dictionary<string, object> { ["0"] = new { isNew = true } } },
        VERSION = version,
    });

    (bool, string) Synchronise(string run) => server.Sealed("syncCurrentRunData", new { version = 320, clientRunDataString = run }) is var a ? ((bool)a["isSuccess"]!, (string)a["error"]!) : default;

    /// <summary>
    /// Pins what a first load answers, down to the order of the records, since the sequences are
    /// compared item by item.
    /// </summary>
    [Fact]
    public void A_new_player_has_his_first_things()
    {
        var records = server.Load();
        Assert.Equal(["saveDataVersion", "serverCurrentVersion", "player", "heroes", "pets", "runes", "masks", "artifacts", "shop", "events", "inbox"], records.Select(r => r.Key));
        Assert.Equal([1, 2, 3, 4, 5, 6, 7, 8, 50], records["masks"]!["owned"].Deserialize<long[]>()!);
        Assert.Equal([50], records["runes"]!["owned"].Deserialize<long[]>()!);
        // Two different times mean "never" here: the chest begins at the smallest DateTime, the
        // pet core at the Unix epoch. They are compared as text, so the format counts too.
        Assert.Equal(("0001-01-01T00:00:00Z", "1970-01-01T00:00:00Z"), ((string)records["shop"]!["lastFreeChest"]!, (string)records["pets"]!["lastFreeCore"]!));
        Assert.Equal((TestServer.Content.Game.VersionCode, true), ((int)records["serverCurrentVersion"]!, (bool)records["player"]!["freeNameChange"]!));
        Assert.Equal(4f, (float)records["shop"]!["beginnerPackDuration"]!);
    }

    /// <summary>
    /// A run is weighed by its prestige and its version. The stored run changes along the way, so
    /// later lines build on earlier ones.
    /// </summary>
    [Fact]
    public void Only_newer_saves_are_taken_in()
    {
        // Leaves hero 1 alone, so that hero 3 at index 1 can only have come from the run.
        server.Set(static turn => turn.Player.unlockedHeroes = [1]);
        Assert.Equal((true, ""), Synchronise(Run(prestige: 2, stage: 90)));
        Assert.Equal((90, 3, 1), (server.Player.maxStage, server.Player.unlockedHeroes[1], server.State.Pets.Find(0)!.level));
        // A run that is merely older is turned down with an empty error, unlike the unreadable
        // texts below.
        Assert.Equal((false, ""), Synchronise(Run(prestige: 1)));
        Assert.Equal((false, ""), Synchronise(Run(prestige: 2, version: 319)));
        // The last text is 5 << 20, or 5,242,880, spaces. Each has to come back as an error
        // message and not as an exception.
        Assert.All(["not JSON", "[]", new string(' ', 5 << 20)], text => Assert.NotEmpty(Synchronise(text).Item2));

        // No `current` means that the game may go on with what it sent. Stage 5 is lower than the
        // stored 90 but the prestige is equal, so this run replaces the stored one, as the next
        // line shows.
        Assert.Null(server.Load(Run(prestige: 2, stage: 5))["current"]);
        // With nothing usable or a lower prestige from the game, the server hands back its own
        // copy, which is now the one at stage 5.
        Assert.All(["", "damaged{", Run(prestige: 1)], text => Assert.Equal(5, (int)server.Load(text)["current"]!["PLAYER"]!["stage"]!));
    }

    /// Who plays an older build for a day gets his new pets back with the newer one.
    [Fact]
    public void What_this_build_doesnt_know_stays_in_the_database()
    {
        // The id 9999 plays the part of content that this build lacks.
        server.Set(static turn =>
        {
            turn.State.Masks.Put(new() { id = 9999, heroId = 99 });
            turn.State.Pets.Put(new() { id = 9999, level = 3 });
            turn.State.Artifacts.Put(new() { id = 9999 });
        });
        // Makes the server read its state from the database again, where the unknown rows have to
        // be passed over.
        server.Restart();
        server.Load(Run());
        Assert.Equal((false, false, false), (server.State.Masks.Has(9999), server.State.Pets.Has(9999), server.State.Artifacts.Has(9999)));
        // Asks the tables directly, because the state no longer shows these rows although they
        // must still be stored.
        Assert.All(["mask", "pet", "artifact"], table => Assert.Equal(1L, server.Database.Scalar($"SELECT count(*) FROM {table} WHERE id = 9999")));
    }

    /// Unless it is his by custom: his own saves have named the other before.
    [Fact]
    public void Another_users_save_is_not_taken_in()
    {
        // With two dollar signs, single braces are plain JSON and double ones are filled in. The
        // `userId` is what sets these runs apart from those of `Run`.
        static string RunOf(string user, int stage) => $$"""{"PLAYER":{"userId":"{{user}}","stage":{{stage}}},"VERSION":320}""";
        // The server has no run of its own yet, so it answers with one that holds nothing but a
        // version, and nothing of stage 60 gets through.
        Assert.Equal("VERSION", server.Load(RunOf("mole", 60))["current"]!.AsObject().Single().Key);
        Assert.Equal((true, ""), Synchronise(RunOf(server.User.objectId, 9)));
        // Stage 60 would be further than the stored 9, so it is the user's name that decides here.
        Assert.Equal((false, ""), Synchronise(RunOf("mole", 60)));
        Assert.Equal((9, 9), ((int)server.Load(RunOf("mole", 60))["current"]!["PLAYER"]!["stage"]!, server.Player.maxStage));
        // Puts a run with the other name straight into the store, past the check. From then on
        // that name counts as the player's own, and the next run under it is accepted.
        RunStore.Add(server.Database, server.User.objectId, RunOf("mole", 9));
        Assert.Equal((true, ""), Synchronise(RunOf("mole", 10)));
    }

    [Fact]
    public void After_a_new_beginning_no_earlier_run_comes_back()
    {
        // Gives the server a run that it would hand back at the next start if the reset left it in
        // place.
        Synchronise(Run(stage: 90));
        server.Call("resetPlayerData", new { version = 320, platform = "android" });
        Assert.Null(server.Load()["current"]);
    }

    /// <summary>
    /// The stored run must survive a start with an older build, and the older build must still be
    /// able to play.
    /// </summary>
    [Fact]
    public void What_a_newer_build_has_saved_waits_for_it()
    {
        Synchronise(Run(prestige: 1, stage: 90));
        // Marks the stored run as written by a build one version above the server's own.
        server.Set(static turn => turn.Player.runVersion = TestServer.Content.Game.VersionCode + 1);
        // The older game hears that all went well, yet the next line still finds stage 90: its run
        // did not replace the newer one.
        Assert.Equal((true, ""), Synchronise(Run(stage: 5)));
        Assert.Equal(90, (int)server.Load("")["current"]!["PLAYER"]!["stage"]!);
        // A run whose own version lies above the server's is refused, even at the same prestige.
        Assert.Equal((false, ""), Synchronise(Run(prestige: 1, version: TestServer.Content.Game.VersionCode + 1)));
    }

    /// <summary>
    /// The server has carried out a prestige, but the game crashed before saving it and comes back
    /// with prestige 0.
    /// </summary>
    [Fact]
    public void A_prestige_that_the_game_never_saved_is_undone()
    {
        Synchronise(Run(stage: 110));
        // Values that differ from a new player's, so that the comparison notices if the undoing
        // loses them.
        server.Set(turn => (turn.Player.gems, turn.Player.maskDropStages) = (400, [7]));
        // Keeps the whole answer as text, so that any field the undoing forgets will show.
        string before = server.Load(Run(stage: 110)).ToJsonString();
        var prestige = new
        {
            stages = 110, multiplier = 1, prestigeMasks = 0, fateTokens = 30, prestige = 0, isSuperPrestige = false, soulEventMultiplier = 1, isSubscriber = false, hasEventCurrency = false,
        };
        server.Act<PrestigeReturnData>("player.prestige", prestige);

        // This run still says prestige 0, which tells the server that the prestige never reached
        // the game's save.
        var after = server.Load(Run(stage: 110));
        // Ids handed out in between stay used, so `nextId` is the one value allowed to differ and
        // is copied over before comparing. `DeepClone` is needed because a JsonNode can't have two
        // parents.
        after["masks"]!["nextId"] = JsonNode.Parse(before)!["masks"]!["nextId"]!.DeepClone();
        after["runes"]!["nextId"] = JsonNode.Parse(before)!["runes"]!["nextId"]!.DeepClone();
        Assert.Equal(before, after.ToJsonString());

        // The same request again, this time followed by a run with prestige 1, so it has to last.
        server.Act<PrestigeReturnData>("player.prestige", prestige);
        // The saves no longer name its request. An older copy of the server's data doesn't know that.
        server.Load(Run(prestige: 1));
        // The 30 slot entries match the 30 `fateTokens` of the request: they were given once, and
        // the second start neither took nor doubled them.
        Assert.Equal((1, 30), ((int)server.Player.prestige, server.Player.slotDatas.Count));
    }

    /// Two milestones pay an epic mask. One waits, since its claim failed twice.
    [Fact]
    public void Milestones_that_the_game_counts_as_open_are_paid_anew()
    {
        // `Waiting` lies before `Next` on the road, so a save can have passed 400 while 330 is
        // still open.
        const int Waiting = 330, Next = 400;
        server.Set(turn => turn.Player.maxStage = 400);
        // Claims one mask of rarity 2 and returns its id. The index fails the test if nothing was
        // paid.
        long Claim(int stage) => server.Act<ShopReturnData>("milestones.claimMasks", new { amount = 1, rarity = 2, stage }).newMasksWithId[0].id;
        long next = Claim(Next);
        server.Act("artifacts.buy", new { artifactId = 1001 });
        // A round number to compare with at the end, when the upgrade has been undone.
        server.Set(static turn => turn.Player.souls = 1000);
        server.Act("artifacts.upgrade", new { artifactId = 1001, startUpgrade = 0, totalUpgradeCount = 3 });
        // Makes sure that the upgrade did cost something, as the refund checked below would
        // otherwise prove nothing.
        Assert.True(server.Player.souls < 1000);
        // The game has passed 400 and lists 330 as open. This keeps the first claim and leaves 330
        // to be claimed.
        server.Load(Run(passedStage: Next, notClaimStages: Waiting));
        long late = Claim(Waiting);
        Assert.Equal((true, true, true), (server.State.Masks.Has(next), server.State.Masks.Has(late), server.State.Artifacts.Has(1001)));
        // A change that shows later whether the mask came back as first drawn or as it was left.
        server.Set(turn => turn.State.Masks.Find(late)!.enhance = 3);
        // The second claim was never saved.
        server.Load(Run(passedStage: Next, notClaimStages: Waiting));
        // 330 is still listed as open, so its mask is taken back, while 400 isn't listed and keeps
        // its own.
        Assert.Equal((true, false), (server.State.Masks.Has(next), server.State.Masks.Has(late)));
        // It is the same mask as at first: ending the game draws no better one.
        server.Restart();
        // The id is the same, even after a restart, but the enhancement is back at 0.
        Assert.Equal((late, 0), (Claim(Waiting), server.State.Masks.Find(late)!.enhance));
        // Now the save ends at 150, before both milestones, so both masks go. Nine are left, as
        // many as a new player owns, the artifact is gone and the souls are back at 1000.
        server.Load(Run(passedStage: 150));
        Assert.Equal((9, false, 1000), (server.State.Masks.Count, server.State.Artifacts.Has(1001), server.Player.souls));
        // The milestone must be open again after being undone.
        Claim(Next);
    }

    /// Earlier builds named milestones by their places, the save as well as the server's records.
    [Fact]
    public void A_road_that_was_walked_in_an_earlier_build_is_paid_once()
    {
        (PlayerActionStatus, int) Claim(int stage) => (server.Act("milestones.claimMasks", new { amount = 1, rarity = 2, stage }).Status, server.State.Masks.Count);
        server.Set(static turn => turn.Player.maxStage = 400);
        int masks = server.State.Masks.Count;
        // The calls run from left to right and each adds one mask, hence the growing counts.
        Assert.Equal([(SUCCESS, masks + 1), (SUCCESS, masks + 2)], [Claim(330), Claim(400)]);
        server.Restart();
        // Rewrites the records to the old form, in which stage 330 was place 33 and stage 400
        // place 37. CASE has no ELSE, so another key would become NULL.
        server.Database.Execute("UPDATE claim SET key = CASE key WHEN 'stage 330' THEN '33' WHEN 'stage 400' THEN '37' END");
        // An old save too: claimed up to place 38, except for 33. Translated, stage 400 is paid
        // and stage 330 is open.
        server.Load("""{"PLAYER":{"stage":400},"milestone":{"lastClaim":38,"stage":400,"notClaim":[33]},"VERSION":321}""");
        // 400 is refused, and the count is one lower because the load took back the mask of 330.
        // Claiming 330 then brings it up to two again.
        Assert.Equal([(ACTION_INVALID, masks + 1), (SUCCESS, masks + 2)], [Claim(400), Claim(330)]);
    }

    [Fact]
    public void What_was_drawn_for_another_road_is_not_paid_in_place_of_souls()
    {
        // Looks the milestone up in the content, so the test still holds when the road is
        // rearranged.
        var souls = TestServer.Content.Milestones.First(static m => m.RewardType == RewardType.Arcana);
        server.Set(turn =>
        {
            (turn.Player.maxStage, turn.Player.souls) = (souls.Stage, 0);
            // Plants a mask as already drawn for this very stage, as if the milestone there had
            // once paid masks.
            turn.State.Claims.Put(new() { kind = "drawnMilestone", key = Turn.StageKey(souls.Stage), granted = new() { newMasksWithId = [.. turn.NewMasks(1)] } });
        });
        server.Expect(SUCCESS, "milestones.claimSouls", $$"""{"amount":{{souls.Count}},"stage":{{souls.Stage}}}""");
        // Starting from 0, the exact count shows that souls were paid in full and the stored mask
        // was passed over.
        Assert.Equal(souls.Count, server.Player.souls);
    }

    /// The road may have been another one, and the save may be an older one.
    [Fact]
    public void A_relic_is_the_players_if_it_lies_behind_him()
    {
        int relic = TestServer.Content.Milestones.First(static m => m.IsRelic).Stage;
        server.Set(static turn => turn.Player.maxStage = 100);
        // The null check is there to run the load before the look at the state.
        bool IsHis(string run) => server.Load(run) != null && server.State.Artifacts.Has(1000);
        // Four starts in order: just short of the relic, past it but listed as unclaimed, past it
        // and claimed, and short of it again. Only the third gives the relic, and the fourth takes
        // it back.
        Assert.Equal([false, false, true, false], [IsHis(Run(passedStage: relic - 1)), IsHis(Run(passedStage: relic, notClaimStages: relic)), IsHis(Run(passedStage: relic)), IsHis(Run(passedStage: relic - 1))]);
        // After being taken back, the relic must still be open to a purchase.
        server.Expect(SUCCESS, "artifacts.buy", """{"artifactId":1000}""");
    }

    /// The records of a start, without the numbers that never come again.
    string Start(params string[] receipts)
    {
        // `receipts` names the actions that the game has saved. Called without any, this is a
        // start after which unsaved actions are undone.
        var records = server.Load(JsonSerializer.Serialize(new { PLAYER = new { prestige = 0, receipts }, VERSION = 320 }));
        foreach (string kind in (string[])["masks", "runes"]) records[kind]!.AsObject().Remove("nextId");
        return records.ToJsonString();
    }

    /// What a carved mask costs goes by the kinds that both know.
    [Fact]
    public void A_mask_that_the_game_never_saved_leaves_no_trace()
    {
        // Books a legendary mask of heroes 1 and 2. Only with `isSaved` false is it also kept
        // under `Turn.Identified`, which lets the next load take it back.
        void Find(bool isSaved) => server.Set(turn =>
        {
            var found = turn.Book(new ShopReturnData { newMasksWithId = [turn.NewMask(RarityType.Legendary, 1, 2, Element.Fire)] });
            if (!isSaved) turn.Keep(Turn.Identified, found);
        });
        Find(isSaved: false);
        server.Load(Run());
        Assert.Equal(0, server.State.MaskPairs.Count);
        // Two masks of the same pair, one of which will be undone. The pair must remain, as the
        // other mask still stands for it.
        Find(isSaved: false);
        Find(isSaved: true);
        server.Load(Run());
        Assert.Equal(1, server.State.MaskPairs.Count);
        // The same again with the pair already known from before: undoing the new mask mustn't
        // take the pair along.
        Find(isSaved: false);
        server.Load(Run());
        Assert.Equal(1, server.State.MaskPairs.Count);
    }

    /// All that belongs together with something in the game's own save.
    [Fact]
    public void What_the_game_never_saved_is_undone_and_can_be_asked_for_anew()
    {
        // Gives the player what the actions below ask for: gems, finished spins, quests, joined
        // events with the first two nodes bought, and event currency.
        server.Set(static turn =>
        {
            (turn.Player.gems, turn.Player.slotResetTime, turn.Player.hasFinishedSpins, turn.Player.questsSinceChest) = (5000, turn.Now, true, 8);
            foreach (var code in (EventCode[])[EventCode.PickUp, EventCode.PickUpShop, EventCode.OrbTournament, EventCode.HeroBirthday])
                turn.State.Events.Put(new() { id = Occurrence.At(turn.Content.Events.Of(code), turn.Now).Id, joinDate = turn.Now, endDate = turn.Now.AddDays(1), boughtNodes = [1, 2] });
            turn.EventCurrency = 100;
        });
        string transaction = server.Buy("trovanites.tokens");
        // Each action is tried alone, but they share one player and their order matters: the
        // pick-up slots are bought before they are claimed.
        foreach (var (action, data) in new (string, object)[]
        {
            ("perks.purchase", new { perkIndex = 1 }), ("player.resetTalents", new { spentPoints = 9 }), ("player.spendGemsClient", new { type = "OrbFever", amount = 20 }),
            ("player.claimDailyQuest", new { gemsQuantity = TestServer.Content.Quests.Datas[0].Gem, hasChestReward = true }),
            ("events.claimEventQuest", new { gemsQuantity = 15, hasChestReward = true }),
            ("masks.identify", new { maskCount = 2 }), ("inbox.claimGift", new { messageId = "welcome" }), ("deeplink.claimDeeplinkGift", new { giftCode = "MASK-MAKER" }),
            ("events.buyPickUpRewards", new { eventId = "PickUpShop-700", itemId = 5 }), ("events.buyPickUpSlots", new { eventId = "PickUp-700", gem = 180, isSubscriber = false }),
            ("events.claimPickUpSlot", new { eventId = "PickUp-700", spins = 1, isSubscriber = false }), ("events.claimPickUpSlot", new { eventId = "PickUp-700", spins = 3, isSubscriber = false }),
            ("shop.claimIAP", new { transactionId = transaction, productId = "trovanites.tokens", service = "" }),
        })
        {
            // The state to return to, taken by a start so that both sides of the comparison went
            // through the same steps.
            string before = Start();
            // The action's name stands on both sides only so that a failure tells which one it
            // was.
            Assert.Equal((action, SUCCESS), (action, server.Act(action, data).Status));
            // The game names no receipt, so every trace of the action has to be gone.
            Assert.Equal(before, Start());
            // Undoing must also free the request itself, or the player could never repeat it.
            Assert.Equal((action, SUCCESS), (action, server.Act(action, data).Status));
            // This start names the receipt of the second attempt, so now its effect must stay.
            Assert.NotEqual(before, Start(server.Receipts[^1]));
        }
    }

    /// There is no tree any more to ask again.
    [Fact]
    public void A_seasons_charm_that_was_never_saved_is_worth_its_price_after_the_season()
    {
        server.Set(static turn => turn.State.Events.Put(new() { id = "PickUpShop-700", joinDate = turn.Now, endDate = turn.Now.AddDays(1), boughtNodes = [1, 2] }));
        server.Set(static turn => turn.EventCurrency = 100);
        int charm = server.Act<EventShopReturnData>("events.buyPickUpRewards", new { eventId = "PickUpShop-700", itemId = 5 }).shopReturnData!.newPerksWithIndex.Single().index;
        // The event ended after one day, so the purchase can no longer be repeated and is to be
        // paid out.
        server.Now = server.Now.AddDays(2);
        // Two starts, because the second mustn't pay the price again.
        for (int i = 0; i < 2; i++) Start();
        Assert.Equal(TestServer.Content.Perks.CostOf(charm, false), server.Player.gems);
    }

    /// <summary>
    /// A day, a month and about ten years off, in either direction.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    [InlineData(30)]
    [InlineData(-30)]
    [InlineData(3653)]
    [InlineData(-3653)]
    public void A_day_on_a_wrong_clock_locks_nothing(int days)
    {
        // Uses what has a waiting time or a daily limit and joins what is open. Run on the wrong
        // day and again on the right one, it finds out whether the first left a lock behind.
        void PlayAll()
        {
            foreach (var (action, data) in new (string, object)[]
            {
                ("pets.hatchFree", new { freeCoreCooldownReductionInMinutes = 0 }), ("shop.refreshDailyItems", new { }),
                ("shop.buyChest", new { chestIndex = 0, freeChestCooldownReduction = 0, chestPointMultiply = 1, eventId = "" }),
            }) Assert.Equal((action, SUCCESS), (action, server.Act(action, data).Status));
            foreach (var e in server.Act<EventsServerSaveData.Event[]>("events.refreshNewEvents", new { isEditorMode = false }))
                if (e.state == EventState.Open) server.Act("events.joinEvent", new { eventId = e.id, score = 0, isEditorMode = false });
            foreach (var offer in server.Load()["shop"]!["promotions"]!.AsArray()) server.Act("shop.joinPromotion", new { promoId = (string)offer!["id"]! });
        }

        server.Now = TestServer.Begin.AddDays(days);
        PlayAll();
        server.Now = TestServer.Begin;
        server.Restart();
        var known = server.Load()["events"]!["available"].Deserialize<EventsServerSaveData.Event[]>(WireJson.Options)!;
        // An end date may not lie beyond the event's closing plus its duration, whatever the clock
        // said on joining. A missing one becomes the smallest date and passes.
        Assert.All(known, e => Assert.InRange(e.endDate ?? default, DateTime.MinValue, e.closeDate.AddHours(e.durationHours)));
        // One day after the true beginning all must be free again, even if it was last used years
        // ahead.
        server.Now = TestServer.Begin.AddDays(1);
        PlayAll();
    }

    /// As after a flat battery.
    [Fact]
    public void A_start_on_a_clock_that_is_behind_ends_nothing()
    {
        server.Load();
        // Joined and received on the right clock. Both must outlast the start in 1970.
        string season = server.Join(EventCode.PickUp), mail = server.State.Messages.All.First(static m => m.gifts.Length > 0).id;
        server.Now = new(1970, 1, 1, 0, 0, 10, DateTimeKind.Utc);
        // In 1970 the season isn't among the events, which makes the server go through a start
        // without it.
        Assert.DoesNotContain(season, server.Load()["events"]!["available"]!.AsArray().Select(static e => (string?)e!["id"]));
        server.Now = TestServer.Begin.AddHours(1);
        Assert.Equal((int)EventState.Joined, (int)server.Load()["events"]!["available"]!.AsArray().Single(e => (string?)e!["id"] == season)!["state"]!);
        Assert.Equal(SUCCESS, server.Act("inbox.claimGift", new { messageId = mail }).Status);
    }

    /// Ranks take more since then.
    [Theory]
    [InlineData(399, 4)]
    [InlineData(1250, 10)]
    [InlineData(9000, 23)]
    public void Rune_mastery_of_earlier_builds_keeps_its_rank(int experience, int rank)
    {
        // With `keepsMastery` false the experience still counts by the earlier scale.
        server.Set(turn => (turn.Player.masteryExp, turn.Player.keepsMastery) = (experience, false));
        // The first start converts the experience and the second must leave it alone. For 1250
        // both must give rank 10.
        for (int start = 0; start < 2; start++) Assert.Equal(rank, TestServer.Content.Runes.RankAt((int)server.Load()["runes"]!["masteryExp"]!));
    }

    /// The other day lies in another season, or in this one before it was joined.
    [Theory]
    [InlineData(28, true)]
    [InlineData(-28, true)]
    [InlineData(-1, false)]
    public void A_season_outlives_a_start_on_another_day(int days, bool isOthers)
    {
        (string, DateTime?) Season()
        {
            var events = server.Load()["events"].Deserialize<EventsServerSaveData>(WireJson.Options)!;
            // Puts currency and bought nodes into one text, such as "50: 1 2", next to the end
            // date of the shop.
            return ($"{events.eventCurrency}: {string.Join(' ', events.pickUpReward!)}", events.available.First(static e => e.eventCode == nameof(EventCode.PickUpShop)).endDate);
        }

        server.Join(EventCode.PickUp);
        string shop = server.Join(EventCode.PickUpShop);
        var before = Season();
        // Where an earlier build kept it.
        server.Set(static turn => turn.Player.eventCurrency = 80);
        server.Now = TestServer.Begin.AddDays(days);
        // Another season begins with nothing, while a day earlier in the same one the 80 already
        // shows.
        Assert.Equal(isOthers ? "0: " : "80: ", Season().Item1);
        // Either plays a different season meanwhile, or buys the first node of this one before the
        // day on which it was joined.
        if (isOthers) foreach (var code in (EventCode[])[EventCode.PickUp, EventCode.PickUpShop]) server.Join(code);
        else Buy(1);
        server.Now = TestServer.Begin;
        server.Restart();
        if (isOthers) Buy(1);
        Buy(2);
        // Nodes 1 and 2 have cost 30 of the 80, whichever day node 1 was bought on. The end date
        // is the one from before the trip.
        Assert.Equal(("50: 1 2", before.Item2), Season());

        void Buy(int node) => server.Act("events.buyPickUpRewards", new { eventId = shop, itemId = node });
    }

    [Fact]
    public void A_repeated_request_gets_the_first_answer_until_it_is_taken_in()
    {
        long cost = TestServer.Content.Server.Chests[ChestsSettings.Refined].Cost;
        // Enough for exactly three chests, so the gems left tell how many were really paid.
        server.Set(turn => turn.Player.gems = 3 * cost);
        // Two deliveries of one request, as when the game asks again because no answer came.
        var (first, second) = (new CloudCall(), new CloudCall());
        object chest = new { chestIndex = ChestsSettings.Refined, freeChestCooldownReduction = 0, chestPointMultiply = 1, eventId = (string?)null };
        string answer = server.Act("shop.buyChest", chest, first, "mine").Result.ToJsonString();
        // The same request name brings the stored answer and costs nothing: two chests' worth of
        // gems are left.
        Assert.Equal(answer, server.Act("shop.buyChest", chest, second, "mine").Result.ToJsonString());
        Assert.Equal(2 * cost, server.Player.gems);
        // The same wish once more, without waiting.
        Assert.NotEqual(answer, server.Act("shop.buyChest", chest, new()).Result.ToJsonString());
        Assert.Equal(cost, server.Player.gems);
        // Reports the answer as received. After that "mine" is free again, and the next call buys
        // the third chest.
        second.Taken();
        server.Act("shop.buyChest", chest, request: "mine");
        Assert.Equal(0, server.Player.gems);
    }

    [Fact]
    public void Envelopes_are_checked_in_order()
    {
        PlayerActionStatus Status(object envelope) => (PlayerActionStatus)(int)server.Sealed("submitPlayerAction", envelope)["status"]!;
        // These envelopes have several faults at once, and the status shows which is looked at
        // first: the platform, then the action, then the rest.
        Assert.Equal(PLATFORM_UNKNOWN, Status(new { action = "?", version = 0, checkVersion = true, platform = "ios", data = 1 }));
        Assert.Equal(ACTION_UNDEFINED, Status(new { action = "?", version = 0, checkVersion = true, platform = "android", data = 1 }));
        Assert.Equal(ACTION_INVALID, Status(new { action = "player.claimRateUs", version = 0, checkVersion = true, platform = "android", data = 1 }));
        // Sent without sealing, so the server can't decrypt it. The refusal itself is encrypted
        // and has to be opened with the password.
        string? refusal = (string?)server.Call("submitPlayerAction", new { encryptedParams = "AAAA" });
        Assert.Equal((long)DECRYPTION_FAILED, SecureUtils.DecryptDictionary(server.Password, refusal)!["status"]);
    }
}
