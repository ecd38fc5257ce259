/*
 * Drives the shop of a running test game and checks what it offers, sells and refuses. State goes
 * in as a local save through Load, as a server record, or as an account changed on the game's
 * server. Requests that need an answer go through Ask, which runs the game until the callback has
 * fired and then compares the status. The tests then read the shop's public state, so they have to
 * wait for the answer or load the data first.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

/// Deals, the free chest, the pack of the week and the server's promotions.
public sealed class ShopStateTests : ShellTest
{
    const string Beginner = ShopManager.BEGINNER_PACK_ID, Dust = "trovanites.dust", Masks = "trovanites.masks.random";

    /// <summary>
    /// Looked up at each use instead of being kept, so it gives the instance that is current at
    /// that moment.
    /// </summary>
    static ShopManager Shop => ShopManager.Instance;
    static DateTime Now => TimeManager.Instance.ServerUtcTime;

    /// <summary>
    /// The shop takes local and server data through two interfaces that both have LoadSaveData; the
    /// cast picks the local one. The version tells the shop which layout to expect.
    /// </summary>
    static void Load(string local, int version = 316) => ((ILocalSaveDataHandler)Shop).LoadSaveData(version, JsonNode.Parse(local)!);

    /// <summary>
    /// Builds the local save of a pack that ends endsIn hours from the server's present time: 1 is
    /// still running, -1 ended an hour ago, and null leaves the end date out, as for a pack that
    /// nobody has looked at.
    /// </summary>
    static string Pack(string product, int? endsIn, bool isPurchased) => WireJson.ToText(new ShopManager.ShopLocalSaveData
    {
        firstPackIsOffered = true, currentRotatingPack = new() { productId = product, duration = 9, isPurchased = isPurchased, expireDate = endsIn is { } hours ? Now.AddHours(hours) : null },
    });

    /// <summary>
    /// Hands the request a callback that stores the result, then steps the game until it is there,
    /// as the answer may take some frames. A refusal comes the same way, so a test that expects one
    /// has to name its status.
    /// </summary>
    void Ask(Action<Action<ServerManager.PlayerActionResult>> request, PlayerActionStatus expected = PlayerActionStatus.SUCCESS)
    {
        ServerManager.PlayerActionResult? result = null;
        request(r => result = r);
        game.RunUntil(() => result != null);
        Assert.Equal(expected, result!.status);
    }

    /// The server names the dust pack. It comes once the present pack has had its time, or if nobody looked at it. Only the beginner's waits for that.
    [Theory]
    [InlineData(Beginner, null, false, Beginner, true)]
    [InlineData(Beginner, 1, false, Beginner, true)]
    [InlineData(Beginner, -1, false, Dust, true)]
    [InlineData(Masks, null, false, Dust, true)]
    [InlineData(Masks, 1, true, Masks, false)]
    [InlineData(Masks, -1, true, Dust, true)]
    [InlineData(Dust, -1, false, Dust, false)]
    [InlineData("trovanites.gone", -1, false, Beginner, true)]
    public void Packs_take_turns(string product, int? endsIn, bool isPurchased, string shown, bool isAvailable)
    {
        // Starts from the shop's own record and replaces just the pack, so that the rest of the
        // server's data stays as it was.
        var record = ((IServerSaveDataHandler)Shop).GetSaveData()!;
        record["rotatingPackData"] = JsonNode.Parse($$"""{"productId":"{{Dust}}","durationsInHours":[24]}""");
        ((IServerSaveDataHandler)Shop).LoadSaveData(0, record);
        Load(Pack(product, endsIn, isPurchased));
        // Masks bought with an hour left stay on show but can't be had; an hour after their end
        // the dust takes over and is available. Dust that has ended is followed by the same dust,
        // so it stays unavailable. A product that the shop doesn't know gives way to the
        // beginner's pack.
        Assert.Equal((shown, isAvailable), (Shop.RotatingPromotionItem.ProductId, Shop.IsRotatingPromotionAvailable));
        // The save says 9, so 4 shows that a beginner's pack without an end date doesn't take its
        // duration from there.
        if (product == Beginner && endsIn == null) Assert.Equal(4, Shop.RotatingPromotionItemDuration);
    }

    [Fact]
    public void Saved_choices_come_back_under_the_heroes_keys()
    {
        // Version 315 keyed the colours by the whole product id. Loading cuts that down to "dog"
        // and reads 0, 1, 2 as red, blue, green.
        const string Colors = """{"characterPackRuneColors":{"trovanites.character.dog":[0,1,2]},"iapSelection":{"hero":[3]}}""";
        Load(Colors, 315);
        Assert.Equal([ColorType.Red, ColorType.Blue, ColorType.Green], Shop.CharacterPackRuneColors["dog"]);
        // Writes the save and reads it again as version 316: the short key must come through
        // unchanged, without a second entry beside it.
        Load(((ILocalSaveDataHandler)Shop).GetSaveData()!.ToJsonString());
        Assert.Equal("dog", Assert.Single(Shop.CharacterPackRuneColors).Key);
        Assert.Equal("[3]", ((ILocalSaveDataHandler)Shop).GetSaveData()!["iapSelection"]!["hero"]!.ToJsonString());
    }

    /// Until the server names it again.
    [Fact]
    public void An_offer_that_the_server_doesnt_know_is_left_out()
    {
        const string Product = ProductSettings.DoubleChest;
        // The offer is put into the shop alone, so joining it is what brings out that the server
        // has none. The refusal must drop the offer and open no window.
        Shop.Add(new() { id = Product + "-10", productId = Product, openDate = Now });
        Ask(r => Shop.JoinServerPromotion(Product, (result, _) => r(result)), PlayerActionStatus.ACTION_INVALID);
        Assert.Equal((null, false), (Shop.GetServerPromo(Product), PopUpManager.Instance.HasPopStack()));
    }

    [Fact]
    public void A_deal_is_sold_once_at_the_price_shown()
    {
        // VIP level 7 brings the factor of 0.7 that the price is checked against below.
        game.Server.Give(gems: 5000, more: static turn => (turn.Player.vipLevel, turn.Player.vipPoints) = (7, 12000));
        game.RunUntil(static () => Shop.DailyDealItems.Length > 0);
        Ask(r => Shop.RefreshDailyItems(true, r), PlayerActionStatus.ACTION_INVALID);
        Assert.Equal(["CurrencyShopItem", "MaskShopItem", "MaskShopItem", "RuneShopItem", "RuneShopItem", "PetShopItem"], Shop.DailyDealItems.Select(static d => d!.GetType().Name));

        var deal = Shop.DailyDealItems[5]!;
        // Counts from before the purchase. It must still be 1 after the second, refused attempt,
        // so a refusal raises no event.
        int updates = 0;
        deal.OnItemUpdated += () => updates++;
        Ask(r => Shop.BuyDailyItem(5, r));
        // The price paid is what is missing from the 5000 gems, so nothing else may spend or bring
        // gems in between.
        long cost = 5000 - TestGame.Player.Gem;
        Assert.Equal((ShopManager.GetDealCost(deal), (long)Math.Round(deal.Price * 0.7)), (cost, cost));
        Ask(r => Shop.BuyDailyItem(5, r), PlayerActionStatus.ITEM_ALREADY_OWNED);
        Assert.Equal((true, 1), (deal.IsOutOfStock, updates));
        Ask(r => Shop.RefreshDailyItems(false, r), PlayerActionStatus.ACTION_INVALID);
        // The refused refresh has restocked nothing: the pet at index 5 stays sold out and the
        // others keep their one.
        Assert.Equal([1, 1, 1, 1, 1, 0], Shop.DailyDealItems.Select(static d => d!.StockAmount));
        // A type that the shop can't build gives null, not an exception.
        Assert.Null(ShopManager.CreateShopItemFromServerShopItem(new() { type = (ItemType)99 }));
    }

    [Fact]
    public void The_free_chest_comes_back_sooner_with_its_stat()
    {
        // Positive seconds are still to wait, negative ones are overdue. The tolerance of one
        // second covers the time that passes during the test.
        Assert.Equal(-8 * 3600, Shop.GetFreeChestCountdown(), 1.0);
        Shop.ResetLastFreeChestDate();
        Assert.Equal(8 * 3600, Shop.GetFreeChestCountdown(), 1.0);
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.FreeChestCooldownReduction, 2.5f));
        // The 2.5 hours count as 2 whole ones: 8 - 2 = 6.
        Assert.Equal(6 * 3600, Shop.GetFreeChestCountdown(), 1.0);
    }

    [Fact]
    public void A_promotion_is_joined_once()
    {
        string product = CurrentGame.Content.Shop.Products.Select(static p => p.ProductId)
            .First(static p => p.StartsWith("trovanites.character.", StringComparison.Ordinal) && Shop.GetServerPromo(p) != null);
        ShopManager.ServerPromo? joined = null;
        Shop.OnServerPromoJoined += p => joined = p;
        Ask(r => Shop.JoinServerPromotion(product, (result, id) => { Assert.Equal(product, id); r(result); }));
        Assert.Equal(product, joined!.ProductId);
        // Little more than the lower bound may be left of a promotion; the extra 0.01 hours above
        // 48 allow for the clock.
        Assert.InRange((joined.EndDate!.Value - Now).TotalHours, 0.1, 48.01);
        Assert.Equal(3, Shop.CharacterPackRuneColors[product["trovanites.character.".Length..]].Length);

        // Reads the message straight after the call without running the game, so these refusals
        // have to come at once; a later one would leave the text empty.
        string Refusal(string id)
        {
            string text = "";
            Shop.JoinServerPromotion(id, (result, _) => text = result.error!.message);
            return text;
        }
        Assert.Equal(("Promotion is joined", "Product not found"), (Refusal(product), Refusal("trovanites.gems1")));
        // Removal turns the refusal from "is joined" into "not found", so the shop no longer holds
        // the promotion at all.
        Shop.RemoveServerPromotion(product);
        Assert.Equal("Product not found", Refusal(product));
    }
}
