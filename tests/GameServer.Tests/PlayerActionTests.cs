/*
 * Sends player actions to a server on a real file through TestServer and checks the status, the
 * answer and the stored player. xUnit builds a new instance for each test and each data row, so no
 * case sees the gems, counters or records of another. Set brings the player close to a limit where
 * a test needs it, then Act sends a sealed request. Within a test the order of calls matters,
 * since a success changes what the next request finds.
 */
using System.Text.Json.Nodes;
using static Trovanites.Rules.PlayerActionStatus;

namespace Trovanites.GameServer.Tests;

/// Names, small rewards, milestones, prestige.
public sealed class PlayerActionTests : IDisposable
{
    readonly TestServer server = new();
    /// <summary>
    /// The sums below start from these 500 gems, and 110 is also the default stage count of
    /// Prestige, so that claim stays within what the server knows.
    /// </summary>
    public PlayerActionTests() => server.Set(turn => (turn.Player.gems, turn.Player.maxStage) = (500, 110));
    public void Dispose() => server.Dispose();

    /// <summary>
    /// The data is raw JSON, so a row can leave out a field or carry a forbidden value. Two fairy
    /// gems pass where 500 don't, and a name of 17 characters is refused. The prestige numbered 1
    /// is ahead of a player who has none yet, which gives SERVER_DATA_NEWER.
    /// </summary>
    [Theory]
    [InlineData(SUCCESS, "player.claimFairyGems", """{"amount":2}""")]
    [InlineData(ACTION_INVALID, "player.claimFairyGems", """{"amount":500}""")]
    [InlineData(ACTION_INVALID, "player.resetTalents", """{"spentPoints":0}""")]
    [InlineData(ACTION_INVALID, "player.claimResetRewards", "{}")]
    [InlineData(ACTION_INVALID, "player.claimDailyQuest", """{"gemsQuantity":999,"hasChestReward":true}""")]
    [InlineData(ACTION_INVALID, "player.claimAdSlotResult", """{"soulMultiplier":1,"hasEventCurrency":false}""")]
    [InlineData(ACTION_INVALID, "player.spendGemsClient", """{"type":"OrbFever","amount":20}""")]
    [InlineData(SUCCESS, "player.updatePlayerName", """{"name":" Mole "}""")]
    [InlineData(ACTION_INVALID, "player.updatePlayerName", """{"name":"  "}""")]
    [InlineData(ACTION_INVALID, "player.updatePlayerName", """{"name":"<b>Mole"}""")]
    [InlineData(ACTION_INVALID, "player.updatePlayerName", """{"name":"Mole\n2"}""")]
    [InlineData(ACTION_INVALID, "player.updatePlayerName", """{"name":"Seventeen letters"}""")]
    [InlineData(ACTION_INVALID, "player.updatePlayerName", """{"name":"the Admin"}""")]
    [InlineData(SUCCESS, "player.updatePlayerName", """{"name":"Łoś Жук ώ"}""")]
    [InlineData(ACTION_INVALID, "player.updatePlayerName", """{"name":"狐"}""")]
    [InlineData(ACTION_INVALID, "player.updatePlayerOffensiveName", """{"name":"Mole"}""")]
    [InlineData(ACTION_INVALID, "player.claimPreregistrationReward", "{}")]
    [InlineData(ACTION_INVALID, "player.claimFollowUs", """{"amount":25}""")]
    [InlineData(ACTION_INVALID, "player.claimFollowUs", """{"amount":25,"followIndex":5}""")]
    [InlineData(ACTION_INVALID, "milestones.claimSouls", """{"amount":300,"stage":345}""")]
    [InlineData(SUCCESS, "artifacts.buy", """{"artifactId":1000}""")]
    [InlineData(ACTION_INVALID, "artifacts.buy", """{"artifactId":1001}""")]
    [InlineData(SERVER_DATA_NEWER, "player.prestige",
        """{"stages":70,"multiplier":1,"prestigeMasks":0,"fateTokens":1,"prestige":1,"isSuperPrestige":false,"soulEventMultiplier":1,"isSubscriber":false,"hasEventCurrency":false}""")]
    [InlineData(ACTION_INVALID, "player.prestige",
        """{"stages":70,"multiplier":1,"prestigeMasks":0,"fateTokens":1,"prestige":0,"isSuperPrestige":true,"soulEventMultiplier":1,"isSubscriber":false,"hasEventCurrency":false}""")]
    public void Requests(PlayerActionStatus expected, string action, string data) => server.Expect(expected, action, data);

    [Fact]
    public void Things_given_once_are_given_once()
    {
        // Without this flag the preregistration reward is refused, as a row of Requests shows.
        server.Set(turn => turn.Player.isPrereg = true);
        foreach (var (action, data) in new (string, object)[]
        {
            ("player.claimRateUs", new { amount = 9999 }), ("player.claimFollowUs", new { amount = 9999, followIndex = 3 }),
            ("player.claimPreregistrationReward", new { }), ("player.claimPreregistrationReward2", new { }), ("deeplink.claimDeeplinkGift", new { giftCode = "FIRST-SPARK" }),
        })
        {
            // Act makes a new request id for each call, so the second answer comes from what the
            // player already has and not from a repeated request.
            Assert.Equal(SUCCESS, server.Act(action, data).Status);
            Assert.Equal(ITEM_ALREADY_OWNED, server.Act(action, data).Status);
        }
        // The claimed 9999 has no effect: the server pays its own amounts, which makes 875 with
        // the starting gems, and the repeats add nothing.
        Assert.Equal(500 + 50 + 25 + 200 + 100, server.Player.gems);
        var records = server.Load();
        var costume = records["heroes"]!["unlockSkins"]![0]!;
        Assert.Equal((true, 1, 1), ((bool)records["player"]!["followYT"]!, (int)costume["heroId"]!, (int)costume["costumeIndex"]![0]!));
    }

    [Fact]
    public void A_milestone_pays_once_and_only_what_stands_on_the_road()
    {
        var mask = TestServer.Content.Milestones.First(static m => m.RewardType == RewardType.MaskRare);
        server.Set(turn => turn.Player.maxStage = mask.Stage);
        int masks = server.State.Masks.Count;
        PlayerActionStatus Claim(int amount, RarityType rarity) => server.Act("milestones.claimMasks", new { amount, rarity = (int)rarity, stage = mask.Stage }).Status;
        // The claims run from left to right: wrong rarity, one mask too many, the right claim, the
        // same again. The success in third place shows that a refusal doesn't use up the
        // milestone.
        Assert.Equal([ACTION_INVALID, ACTION_INVALID, SUCCESS, ACTION_INVALID],
            [Claim(mask.Count, RarityType.Normal), Claim(mask.Count + 1, RarityType.Rare), Claim(mask.Count, RarityType.Rare), Claim(mask.Count, RarityType.Rare)]);
        Assert.Equal(masks + mask.Count, server.State.Masks.Count);
        var runes = server.Act<ShopReturnData>("milestones.claimSameRunes", new { amount = 2, stage = 22 }).newRunesWithId;
        Assert.Equal((runes[0].color, runes[0].shape, 1), (runes[1].color, runes[1].shape, runes[1].level));
    }

    /// The bounds lie where no honest player comes; masks above them stay with the game.
    [Fact]
    public void The_day_limits_what_the_game_alone_vouches_for()
    {
        // Fills the day's counters almost to their limits, which leaves room for 1 fairy claim, 10
        // masks, 2 fate tokens and 1 prestige.
        server.Set(turn =>
        {
            turn.Count("smallFairyGems", 959, 960);
            turn.Count("identifiedMasks", 1990, 2000);
            turn.Count("fateTokens", 1998, 2000);
            turn.Count("prestiges", 499, 500);
        });
        // Three tokens are sent but two are left for the day, so the prestige goes through with
        // two spins instead of being refused.
        Assert.Equal(2, server.Act<PrestigeReturnData>("player.prestige", Prestige(0)).slotResults.Length);
        // After one prestige the number 1 is right, so this refusal is due to the day's limit and
        // not to a wrong count.
        Assert.Equal(ACTION_INVALID, server.Act("player.prestige", Prestige(1)).Status);
        Assert.Equal([SUCCESS, ACTION_INVALID], [server.Act("player.claimFairyGems", new { amount = 2 }).Status, server.Act("player.claimFairyGems", new { amount = 2 }).Status]);
        Assert.Equal(10, server.Act("masks.identify", new { maskCount = 30 }).Result["newMasksWithId"]!.AsArray().Count);
        Assert.Equal(ACTION_INVALID, server.Act("masks.identify", new { maskCount = 1 }).Status);
    }

    [Fact]
    public void Names_cost_gems_after_the_free_change()
    {
        (int, bool) Rename(string name) => server.Act("player.updatePlayerName", new { name }).Result is var r ? ((int)r["gemCost"]!, (bool)r["hasFreeNameChange"]!) : default;
        // The first name is free and keeps the free change, the second uses it up, and the third
        // costs 200 of the 500 gems.
        Assert.Equal([(0, true), (0, false), (200, false)], [Rename("Mole"), Rename("Vole"), Rename("Shrew")]);
    }

    [Fact]
    public void The_day_limits_quests_and_a_chest_needs_nine()
    {
        int gems = TestServer.Content.Quests.Datas[0].Gem;
        // Select is lazy: the 30 requests go out while the assertion below reads the sequence, and
        // reading it again would send 30 more.
        var chests = Enumerable.Range(0, 30).Select(_ => server.Act<ShopReturnData>("player.claimDailyQuest", new { gemsQuantity = gems, hasChestReward = true }).maskDustQuantity > 0);
        // Each request asks for a chest and succeeds, but the dust of a chest comes with the 9th,
        // 18th and 27th quest, at indexes 8, 17 and 26.
        Assert.Equal([8, 17, 26], chests.Index().Where(c => c.Item).Select(c => c.Index));
        Assert.Equal(ACTION_INVALID, server.Act("player.claimDailyQuest", new { gemsQuantity = gems, hasChestReward = false }).Status);
        server.Now = TestServer.Begin.AddDays(1);
        Assert.Equal(SUCCESS, server.Act("player.claimDailyQuest", new { gemsQuantity = gems, hasChestReward = false }).Status);
        Assert.Equal(500 + 31 * gems, server.Player.gems);
    }

    /// <summary>
    /// The count has to match the prestiges the player already has. The multipliers 1.5 and 9 are
    /// exaggerated on purpose: the expected souls are worked out with 1.1 and 1 instead.
    /// </summary>
    static object Prestige(long count, int stages = 110, bool isSuper = false, int tokens = 3) => new
    {
        stages, multiplier = 1.5, prestigeMasks = 0, fateTokens = tokens, prestige = count, isSuperPrestige = isSuper, soulEventMultiplier = 9, isSubscriber = true, hasEventCurrency = true,
    };

    [Fact]
    public void A_prestige_pays_souls_and_spins()
    {
        // Its ability is a tenth more, whatever the game says.
        server.Set(static turn => turn.State.Artifacts.Put(new() { id = 43 }));
        var first = server.Act<PrestigeReturnData>("player.prestige", Prestige(0));
        Assert.Equal(FormulaCalculations.CalculateSoulsAmount(110, 1.1, 1), first.souls);
        Assert.Equal((3, 5, 0), (first.slotResults.Length, first.maskDropStages.Length, (int)first.gemCost));
        Assert.Equal(first.souls + first.slotResults.SelectMany(r => r.rewardDataList).Sum(r => r.soulQuantity), server.Player.souls);

        // Requests shows this claim refused for a player without a prestige; after one it can be
        // made once.
        Assert.Equal(SUCCESS, server.Act("player.claimAdSlotResult", new { soulMultiplier = 1, hasEventCurrency = false }).Status);
        Assert.Equal(ITEM_ALREADY_OWNED, server.Act("player.claimAdSlotResult", new { soulMultiplier = 1, hasEventCurrency = false }).Status);

        Assert.Equal(ACTION_INVALID, server.Act("player.prestige", Prestige(1, stages: 59)).Status);
        // Stages that the server can't know of count up to a bound, a super prestige counts twice.
        var second = server.Act<PrestigeReturnData>("player.prestige", Prestige(1, stages: 5000, isSuper: true, tokens: 0));
        // The 5000 stages count as 160, which is 50 above the maxStage of 110.
        Assert.Equal((2 * FormulaCalculations.CalculateSoulsAmount(160, 1.1, 1), 150), (second.souls, (int)second.gemCost));
        Assert.Null(server.Player.adsSlotData);
    }

    [Fact]
    public void A_subscriber_has_one_free_super_prestige_a_day()
    {
        string transaction = server.Buy("trovanites.subscription1.normal", TestServer.Begin.AddDays(30));
        server.Act("shop.claimIAP", new { transactionId = transaction, productId = "trovanites.subscription1.normal", service = "googlePlay", selection = (object?)null });
        server.Set(turn => turn.Player.prestige = 4);
        var free = server.Act<PrestigeReturnData>("player.prestige", Prestige(4, isSuper: true, tokens: 0));
        // The clock stands still between the two calls, so the second falls on the same day and
        // costs the usual 150 gems.
        Assert.Equal((0, TestServer.Begin), ((int)free.gemCost, free.superTranscendTime));
        Assert.Equal(150, server.Act<PrestigeReturnData>("player.prestige", Prestige(5, isSuper: true, tokens: 0)).gemCost);
    }
}
