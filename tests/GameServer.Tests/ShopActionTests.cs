/*
 * Checks what the shop and the inbox charge, give and refuse, with a new server and player for
 * each test and data row. Purchases take two steps: Buy writes a sale to the store's ledger, then
 * shop.claimIAP or shop.restorePurchases asks the server to grant it by its transaction id. Tests
 * that depend on time move server.Now themselves, so the order of clock changes and requests is
 * part of what they check. Expected prices and contents come partly from the loaded content and
 * partly from fixed numbers.
 */
using System.Text.Json.Nodes;
using static Trovanites.Rules.PlayerActionStatus;

namespace Trovanites.GameServer.Tests;

/// Chests, daily deals, purchases, offers, the inbox.
public sealed class ShopActionTests : IDisposable
{
    readonly TestServer server = new();
    /// <summary>
    /// The 3000 gems are the base of the chest sums, and the unlocked heroes decide which hero a
    /// custom mask may be made for.
    /// </summary>
    public ShopActionTests() => server.Set(turn => (turn.Player.gems, turn.Player.unlockedHeroes) = (3000, [0, 1, 3]));
    public void Dispose() => server.Dispose();

    /// <summary>
    /// Asks for 50 times the chest points, while the tests expect the plain points of the content.
    /// The reduction is likewise just what the game claims.
    /// </summary>
    static object Chest(int index, double reduction = 0) =>
        new { chestIndex = index, freeChestCooldownReduction = reduction, chestPointMultiply = 50.0, eventId = (string?)null };

    /// <summary>
    /// Expect also checks that a refusal leaves the save as it was. The made-up transaction fails
    /// because no sale was written for it, while deleting an unknown message along with a real one
    /// still succeeds.
    /// </summary>
    [Theory]
    [InlineData(SUCCESS, "shop.buyChest", """{"chestIndex":2,"freeChestCooldownReduction":0,"chestPointMultiply":1,"eventId":null}""")]
    [InlineData(ACTION_INVALID, "shop.buyChest", """{"chestIndex":4,"freeChestCooldownReduction":0,"chestPointMultiply":1,"eventId":null}""")]
    [InlineData(ACTION_INVALID, "shop.buyChest", """{"chestIndex":5,"freeChestCooldownReduction":0,"chestPointMultiply":1,"eventId":null}""")]
    [InlineData(ACTION_INVALID, "shop.buyDailyItem", """{"itemIndex":0}""")]
    [InlineData(ACTION_INVALID, "shop.buyPack", """{"packId":""}""")]
    [InlineData(ACTION_INVALID, "shop.claimIAP", """{"transactionId":"made-up","productId":"trovanites.gems6","service":"googlePlay","selection":null}""")]
    [InlineData(ACTION_INVALID, "shop.joinPromotion", """{"promoId":"crystals.chests.double-10"}""")]
    [InlineData(ACTION_INVALID, "shop.joinPromotion", """{"promoId":"trovanites.crystal.dance-721"}""")]
    [InlineData(ACTION_INVALID, "shop.buyPromotion", """{"promoId":"crystals.seasonal.skins-700"}""")]
    [InlineData(SUCCESS, "inbox.claimGift", """{"messageId":"welcome"}""")]
    [InlineData(ACTION_INVALID, "inbox.claimGift", """{"messageId":"svr-welcome"}""")]
    [InlineData(SUCCESS, "inbox.deleteMessage", """{"messageIds":["welcome","unknown"]}""")]
    [InlineData(ACTION_INVALID, "deeplink.claimDeeplinkGift", """{"giftCode":"' OR 1=1 --"}""")]
    public void Requests(PlayerActionStatus expected, string action, string data) => server.Expect(expected, action, data);

    [Fact]
    public void Chests_hold_what_they_promise()
    {
        var chests = TestServer.Content.Server.Chests;
        var (promised, dearer) = (chests[ChestsSettings.Refined], chests[ChestsSettings.Imperial]);
        var refined = server.Act<ShopChestReturnData>("shop.buyChest", Chest(ChestsSettings.Refined));
        Assert.Equal((promised.Cost, promised.Masks, promised.Runes), (refined.gemCost, refined.newMasksWithId.Count, refined.newRunesWithId.Count));
        Assert.Equal((promised.Points, 0), (refined.chestPoints, refined.eventCurrency));
        Assert.Contains(refined.newMasksWithId, m => m.rarity == RarityType.Rare);
        Assert.InRange(refined.maskDustQuantity, promised.Dust[0], promised.Dust[1]);

        // Puts the player where this chest takes him two points past the target. With a target of
        // 1000 and a chest of 100 points he would start at 902 and reach 1002; the Legendary mask
        // takes 1000 and 2 remain.
        server.Set(turn => turn.Player.chestPoints = chests.PointTarget - dearer.Points + 2);
        var imperial = server.Act<ShopChestReturnData>("shop.buyChest", Chest(ChestsSettings.Imperial));
        Assert.Equal((RarityType.Legendary, 2), (imperial.chestPointsMask!.rarity, server.Player.chestPoints));
        Assert.Equal(3000 - promised.Cost - dearer.Cost, server.Player.gems);
        // One gem short gives COST_INSUFFICIENT, a different answer from the ACTION_INVALID of a
        // chest that isn't on offer.
        server.Set(turn => turn.Player.gems = chests[ChestsSettings.Sacred].Cost - 1);
        Assert.Equal(COST_INSUFFICIENT, server.Act("shop.buyChest", Chest(ChestsSettings.Sacred)).Status);
    }

    [Fact]
    public void The_free_chest_needs_its_time()
    {
        Assert.Equal(SUCCESS, server.Act("shop.buyChest", Chest(ChestsSettings.Free)).Status);
        server.Now = TestServer.Begin.AddMinutes(59);
        // A reduction of 100 doesn't open the chest after 59 minutes, so the server doesn't take
        // the claimed value in full.
        Assert.Equal(ACTION_INVALID, server.Act("shop.buyChest", Chest(ChestsSettings.Free, reduction: 100)).Status);
        server.Now = TestServer.Begin.AddHours(6);
        // Six hours are too few without a reduction and enough with 2.5. The refused tries in
        // between don't start the wait anew.
        Assert.Equal(ACTION_INVALID, server.Act("shop.buyChest", Chest(ChestsSettings.Free)).Status);
        Assert.Equal(SUCCESS, server.Act("shop.buyChest", Chest(ChestsSettings.Free, reduction: 2.5)).Status);
    }

    [Fact]
    public void Deals_change_every_eight_hours_and_sell_once()
    {
        server.Set(turn => turn.Player.gems = 100_000);
        // A new player has no deals, and buying one before this refresh is refused, as Requests
        // shows.
        Assert.Equal(SUCCESS, server.Act("shop.refreshDailyItems").Status);
        var deals = server.Player.dailyItems;
        Assert.True(deals[0].type is ItemType.Gems or ItemType.MaskDust);
        Assert.Equal([ItemType.Masks, ItemType.Masks, ItemType.Runes, ItemType.Runes, ItemType.Pets], deals[1..].Select(static d => d.type));
        var again = server.Act("shop.refreshDailyItems");
        // A refresh that comes too early is refused, yet its answer still carries the six current
        // deals.
        Assert.Equal((ACTION_INVALID, 6), (again.Status, again.Result["dailyItems"]!.AsArray().Count));

        var free = server.Act<ShopReturnData>("shop.buyDailyItem", new { itemIndex = 0 });
        Assert.Equal((0, 1), ((int)free.gemCost, free.vipPointsReward));
        Assert.Equal(ITEM_ALREADY_OWNED, server.Act("shop.buyDailyItem", new { itemIndex = 0 }).Status);
        var mask = server.Act<ShopReturnData>("shop.buyDailyItem", new { itemIndex = 1 }).newMasksWithId.Single();
        Assert.Equal((deals[1].maskData!.heroId, deals[1].maskData!.rarity, deals[1].maskData!.skinIndex), (mask.heroId, mask.rarity, mask.skin));
        // Has to be set before the purchase: at this level a deal costs 70 percent of its listed
        // price, rounded, so 200 gems become 140.
        server.Set(turn => turn.Player.vipLevel = 7);
        Assert.Equal(Math.Round(deals[5].price * 0.7), server.Act<ShopReturnData>("shop.buyDailyItem", new { itemIndex = 5 }).gemCost);

        // From 10:00 to 16:00 is just six hours, so the deals change at fixed times of the day and
        // not eight hours after the last refresh.
        server.Now = TestServer.Begin.AddHours(6);
        Assert.Equal(SUCCESS, server.Act("shop.refreshDailyItems").Status);
        Assert.Empty(server.Player.dailyPurchased);
    }

    /// <summary>
    /// Each call writes a new sale to the ledger and returns the request that claims it. To claim
    /// the same sale twice, keep the returned object, as the test of repeated purchases does.
    /// </summary>
    object Claim(string product, object? selection = null) =>
        new { transactionId = server.Buy("trovanites." + product), productId = "trovanites." + product, service = "googlePlay", selection };

    [Fact]
    public void Every_product_gives_what_it_says()
    {
        ShopReturnData Grant(string product, object? selection = null) => server.Act<ShopReturnData>("shop.claimIAP", Claim(product, selection));

        // The pattern with var matches whatever comes and merely names the answer, so that two of
        // its values can be compared in one expression.
        Assert.Equal((80, 10), (Grant("gems1") is var gems ? ((int)gems.gemsQuantity, gems.vipPointsReward) : default));
        // One point below the last target and one level below the highest, so the 10 points of
        // gems1 lift him by exactly one level. The next Set takes him back down, which lets the
        // beginner pack raise his level again.
        server.Set(static turn => (turn.Player.vipPoints, turn.Player.vipLevel) = (TestServer.Content.Shop.VipPointsTarget[^1] - 1, MAX_VIP_LEVEL - 1));
        Assert.Equal((1, MAX_VIP_LEVEL), (Grant("gems1").vipLevelIncrease, server.Player.vipLevel));
        server.Set(static turn => (turn.Player.vipPoints, turn.Player.vipLevel) = (10, 0));
        // The ten tokens are spun at once: the answer holds ten spins and no tokens.
        Assert.Equal((10, 0), (Grant("tokens") is var tokens ? (tokens.extraReturnData!.slotResults.Length, tokens.tokenQuantity) : default));
        var beginner = Grant("beginner");
        Assert.Equal((5, 5), (beginner.newMasksWithId.Count, beginner.newRunesWithId.Count(r => r.level == 3)));
        Assert.Equal((150, 1), ((int)beginner.gemsQuantity, beginner.vipLevelIncrease));
        Assert.Equal([4, 4, 4, 4, 4, 4, 4], Grant("wisps.damage").newPetsWithId.Select(p => p.level));
        Assert.Equal(30, Grant("wisps.random").newPetsWithId.Sum(p => p.level));

        // Read before the grant, because this product's answer names no gems although the balance
        // grows by 3000. In the tuple below the grant runs first and the new balance is read after
        // it.
        long before = server.Player.gems;
        Assert.Equal((0, 3000), ((int)Grant("crystal.dance").gemsQuantity, (int)(server.Player.gems - before)));

        // The chosen colours 2, 1, 0 come back as Green, Blue, Red in that order; the shapes
        // aren't part of the choice.
        var cat = Grant("character.cat", new { runeColor = new[] { 2, 1, 0 } });
        Assert.Equal((6, RarityType.Legendary, ProductSettings.OfferedMaskSkin), (cat.newMasksWithId[0].heroId, cat.newMasksWithId[0].rarity, cat.newMasksWithId[0].skin));
        Assert.Equal([(ColorType.Green, ShapeType.Diamond, 5), (ColorType.Blue, ShapeType.Round, 5), (ColorType.Red, ShapeType.Diamond, 5)],
            cat.newRunesWithId.Select(r => (r.color, r.shape, r.level)));

        var custom = Grant("masks.custom", new { hero = new[] { 3 }, element = new[] { 3 }, item = new[] { 1, 4 } });
        Assert.Equal((3, Element.Fire, 300, 75), (custom.newMasksWithId[0].heroId, custom.newMasksWithId[0].element, (int)custom.gemsQuantity, (int)custom.maskDustQuantity));
        // Each selection comes with a valid sale, so the refusal is due to the selection alone: a
        // hero who isn't unlocked, one item where two are needed, and nothing chosen.
        foreach (object wrong in new object[]
        {
            new { hero = new[] { 7 }, element = new[] { 3 }, item = new[] { 1, 4 } }, new { hero = new[] { 3 }, element = new[] { 3 }, item = new[] { 1 } }, new { },
        })
            Assert.Equal(ACTION_INVALID, server.Act("shop.claimIAP", Claim("masks.custom", wrong)).Status);
        // The remaining priced products are granted without a selection, and Grant fails the test
        // on a status other than SUCCESS. The prefix is cut off because Claim puts it back.
        Assert.All(TestServer.Content.Shop.Products.Where(p => p.Price > 0 && !p.ProductId.Contains("custom")), p => Grant(p.ProductId["trovanites.".Length..]));
    }

    [Fact]
    public void Levels_that_a_grown_up_pet_cant_take_go_to_others()
    {
        int[] kinds = [.. TestServer.Content.Pets.Select(static p => p.Id)];
        void Grow(int count) => server.Set(turn => { foreach (int id in kinds.Take(count)) turn.State.Pets.Put(new() { id = id, level = PET_MAX_LEVEL }); });
        // Reads the state anew at each call and counts a pet the player doesn't have as level 0.
        var levels = () => kinds.Select(id => server.State.Pets.Find(id)?.level ?? 0).ToArray();

        Grow(1);
        Assert.Equal(7 * 4, server.Act<ShopReturnData>("shop.claimIAP", Claim("wisps.damage")).newPetsWithId.Sum(static p => p.level));
        // The full pet stays at its maximum, and its share of the 28 levels shows up in the sum of
        // the others, which began at 0.
        Assert.Equal((PET_MAX_LEVEL, PET_MAX_LEVEL + 7 * 4), (levels()[0], levels().Sum()));
        Grow(kinds.Length);
        // This Act doesn't check the status; what counts is that no pet goes past the maximum when
        // there is nowhere left to put the levels.
        server.Act("shop.claimIAP", Claim("wisps.random"));
        Assert.All(levels(), static l => Assert.Equal(PET_MAX_LEVEL, l));
    }

    [Fact]
    public void A_purchase_is_granted_once_and_survives_a_new_beginning()
    {
        object claim = Claim("empress");
        Assert.Equal(["empress"], server.Act<ShopReturnData>("shop.claimIAP", claim).specialItems);
        Assert.Equal(ITEM_ALREADY_OWNED, server.Act("shop.claimIAP", claim).Status);
        // The gems are sold but not yet claimed. Buy appends to the ledger, so its first entry is
        // the empress sale made above.
        string gems = server.Buy("trovanites.gems1"), empress = new StoreLedger(server.Folder).Read()[0].transactionId;
        string owned = $$"""
            [
              {"productId":"trovanites.empress","transactionId":"{{empress}}"},
              {"productId":"trovanites.gems1","transactionId":"{{gems}}"}, {"productId":"trovanites.gems1","transactionId":"x"}
            ]
            """;
        int[] Restore(bool isVerifyOnly) =>
            [
                .. server.Act<RestorePurchasesReturnData>("shop.restorePurchases", new { purchasesJson = owned, service = "googlePlay", isVerifyOnly, selection = new { } })
                    .purchaseResults.Select(r => (int)r.status),
            ];

        // Verifying grants nothing: the gems are 12 here and turn to 0 in the next pass, which
        // pays them out. Transaction x has no sale in the ledger and stays 12 throughout.
        Assert.Equal([13, 12, 12], Restore(isVerifyOnly: true));
        Assert.Equal([13, 0, 12], Restore(isVerifyOnly: false));
        server.Call("resetPlayerData", new { version = 320, platform = "android" });
        Assert.Equal((0, false), ((int)server.Player.gems, server.Player.empress));
        // The reset takes the gems and the empress from the player, but not the memory of what was
        // paid out: the empress is granted again, the gems are not.
        Assert.Equal([0, 13, 12], Restore(isVerifyOnly: false));
        Assert.True(server.Player.empress);
    }

    [Fact]
    public void Offers_can_be_joined_and_bought_once()
    {
        // The number in an offer's id is its day counted from FirstDay, so the clock has to stand
        // on day 710 for this one.
        server.Now = EventsSettings.FirstDay.AddDays(700 + 10);
        string id = "crystals.chests.double-710";
        Assert.Contains(id, server.Act("shop.refreshItemPacks", new { isEditorMode = false }).Result["promotions"]!.AsArray().Select(p => (string)p!["id"]!));
        var joined = server.Act<ShopServerSaveData.Promotion>("shop.joinPromotion", new { promoId = id });
        Assert.Equal(server.Now.AddHours(48), joined.endDate);
        server.Now = server.Now.AddHours(1);
        // Joining again an hour later returns the first end date, so the 48 hours can't be
        // stretched.
        Assert.Equal(joined.endDate, server.Act<ShopServerSaveData.Promotion>("shop.joinPromotion", new { promoId = id }).endDate);

        var (settings, sacred) = (TestServer.Content.Server.Chests, TestServer.Content.Server.Chests[ChestsSettings.Sacred]);
        // The gems cover exactly one double chest. The event is put in by hand so that the chest
        // has somewhere to pay its currency.
        server.Set(turn =>
        {
            turn.Player.gems = settings.DoubleCost;
            turn.State.Events.Put(new() { id = "PickUp-700", joinDate = turn.Now, endDate = turn.Now.AddDays(1) });
        });
        var chests = server.Act<ShopMultipleChestReturnData>("shop.buyChest", Chest(ChestsSettings.Double));
        Assert.Equal((settings.DoubleCost, 2 * sacred.Points, 2 * sacred.EventCurrency), (chests.gemCost, chests.chestPoints, chests.eventCurrency));
        Assert.Equal(chests.eventCurrency, server.State.Events.Find("PickUp-700")!.currency);
        Assert.All(chests.chests, c => Assert.Contains(c.newMasksWithId, m => m.rarity >= RarityType.Epic));
        // The gems are gone too, but the answer is ACTION_INVALID and not COST_INSUFFICIENT, so it
        // is the used-up offer that refuses.
        Assert.Equal(ACTION_INVALID, server.Act("shop.buyChest", Chest(ChestsSettings.Double)).Status);
        Assert.DoesNotContain(id, server.Act("shop.refreshItemPacks", new { isEditorMode = false }).Result["promotions"]!.AsArray().Select(p => (string)p!["id"]!));
    }

    [Fact]
    public void Subscribers_get_a_mail_a_day()
    {
        int Mails() => server.Act<InboxServerSaveData>("inbox.updateLatestInbox", new { isSubscriber = true }).messages.Length;
        // The request claims a subscription, but without a sale no subscriber's mail is added to
        // the two that are there.
        Assert.Equal(2, Mails());
        string transaction = server.Buy("trovanites.subscription1.normal", TestServer.Begin.AddDays(30));
        server.Act("shop.claimIAP", new { transactionId = transaction, productId = "trovanites.subscription1.normal", service = "googlePlay", selection = (object?)null });
        Assert.Equal((3, 3), (Mails(), Mails()));
        // Also for days without a game, as long as their mails would still wait.
        server.Now = TestServer.Begin.AddDays(3);
        // While another program has the store's ledger open, today's comes all the same.
        using (File.Open(Path.Combine(server.Folder, "store.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None)) Assert.Equal(4, Mails());
        // With the ledger readable again, the two days missed in between are made up: two mails
        // from the start and four for days 0 to 3.
        Assert.Equal(6, Mails());
        // A clock that is ahead for a while brings nothing twice and takes nothing away.
        string first = server.State.Messages.All.Where(static m => m.templateType == 3).MinBy(static m => m.sentDate)!.id;
        Assert.Equal(SUCCESS, server.Act("inbox.claimGift", new { messageId = first }).Status);
        server.Now = TestServer.Begin.AddDays(20);
        Assert.Equal(9, Mails());
        server.Act("inbox.deleteMessage", new { messageIds = new[] { first } });
        server.Now = TestServer.Begin.AddDays(3);
        server.Load();
        // Seven more than the 6 counted on this day before the clock ran ahead. The first gift
        // stays claimed even after its message was deleted and the clock set back.
        Assert.Equal(13, Mails());
        Assert.Equal(ITEM_ALREADY_OWNED, server.Act("inbox.claimGift", new { messageId = first }).Status);
        server.Now = TestServer.Begin.AddDays(4);
        Assert.Equal(14, Mails());
        server.Now = TestServer.Begin.AddDays(33);
        // The subscription ended on day 30, so the number falls instead of growing with the days.
        Assert.Equal(4, Mails());
        Assert.Equal(TestServer.Begin.AddDays(30), server.Load()["shop"]!["subscriptions"]!["trovanites_subscription1_normal"]!["expiry"]!.GetValue<DateTime>());
    }

    [Theory]
    [InlineData(30, SUCCESS)]
    [InlineData(90, ACTION_INVALID)]
    public void A_gift_claimed_in_its_last_second_is_paid(int secondsLate, PlayerActionStatus expected)
    {
        // Loads the player while the clock still stands at the beginning, then moves it to the
        // gift's end. Being 30 seconds late is forgiven, 90 seconds are not.
        server.Load();
        server.Now = TestServer.Begin.AddDays(30).AddSeconds(secondsLate);
        Assert.Equal(expected, server.Act("inbox.claimGift", new { messageId = "welcome" }).Status);
    }
}
