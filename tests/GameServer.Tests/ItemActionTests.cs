using System.Text.Json.Nodes;
using static Trovanites.Rules.PlayerActionStatus;

namespace Trovanites.GameServer.Tests;

/// Masks, runes, artifacts, pets, perks.
public sealed class ItemActionTests : IDisposable
{
    const long Plain = 200, Maxed = 201, Legend = 202;
    readonly TestServer server = new();

    public ItemActionTests() => server.Set(turn =>
    {
        (turn.Player.maskDust, turn.Player.souls, turn.Player.gems, turn.Player.maxStage) = (300, 10, 1000, 60);
        MaskReturnData Mask(long id, RarityType rarity)
        {
            var mask = turn.NewMask(rarity, 1, 0, Element.Fire);
            mask.id = id;
            return turn.State.Masks.Put(mask);
        }
        Mask(Plain, RarityType.Normal);
        Mask(Maxed, RarityType.Rare).enhance = 10;
        Mask(Legend, RarityType.Legendary);
        for (int id = 300; id < 304; id++) turn.State.Runes.Put(new() { id = id, level = id == 303 ? 2 : 1 });
        (turn.Player.nextMaskId, turn.Player.nextRuneId) = (203, 304);
    });

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData(SUCCESS, "masks.enhance", """{"maskId":200,"costReduction":0}""")]
    [InlineData(ACTION_INVALID, "masks.enhance", """{"maskId":201,"costReduction":0}""")]
    [InlineData(ACTION_INVALID, "masks.enhance", """{"maskId":999,"costReduction":0}""")]
    [InlineData(ACTION_INVALID, "masks.enhance", """{"maskId":200,"costReduction":-1}""")]
    [InlineData(ACTION_INVALID, "masks.enhance", """{"maskId":"200","costReduction":0}""")]
    [InlineData(ACTION_INVALID, "masks.enhance", """{"maskId":200}""")]
    [InlineData(SUCCESS, "masks.reroll", """{"maskId":200,"bonusIndex":0,"discount":1}""")]
    [InlineData(ACTION_INVALID, "masks.reroll", """{"maskId":200,"bonusIndex":1,"discount":1}""")]
    [InlineData(ACTION_INVALID, "masks.reroll", """{"maskId":200,"bonusIndex":3,"discount":1}""")]
    [InlineData(SUCCESS, "masks.reroll", """{"maskId":202,"bonusIndex":3,"discount":1}""")]
    [InlineData(SUCCESS, "masks.disenchant", """{"maskId":200}""")]
    [InlineData(SUCCESS, "masks.disenchant", """{"maskIdList":[200,201]}""")]
    [InlineData(ACTION_INVALID, "masks.disenchant", """{"maskIdList":[200,200]}""")]
    [InlineData(ACTION_INVALID, "masks.disenchant", """{"maskIdList":[200,999]}""")]
    [InlineData(ACTION_INVALID, "masks.disenchant", "{}")]
    [InlineData(SUCCESS, "masks.craft", """{"amount":1,"rarity":2,"heroId":7,"skinIndex":4,"element":3,"dustCost":0}""")]
    [InlineData(COST_INSUFFICIENT, "masks.craft", """{"amount":1,"rarity":3,"heroId":1,"skinIndex":4,"element":3,"dustCost":0}""", 200)]
    [InlineData(ACTION_INVALID, "masks.craft", """{"amount":1,"rarity":1,"heroId":7,"skinIndex":4,"element":3,"dustCost":0}""")]
    [InlineData(ACTION_INVALID, "masks.craft", """{"amount":1,"rarity":2,"heroId":7,"skinIndex":5,"element":3,"dustCost":0}""")]
    [InlineData(ACTION_INVALID, "masks.identify", """{"maskCount":0}""")]
    [InlineData(SUCCESS, "runes.fuseMultiple", """{"runeList":[300,301]}""")]
    [InlineData(ACTION_INVALID, "runes.fuseMultiple", """{"runeList":[300,301,302]}""")]
    [InlineData(ACTION_INVALID, "runes.fuseMultiple", """{"runeList":[300,300]}""")]
    [InlineData(ACTION_INVALID, "runes.fuseMultiple", """{"runeList":[300,303]}""")]
    [InlineData(ACTION_INVALID, "runes.fuse", """{"runeId1":300,"runeId2":999}""")]
    [InlineData(SUCCESS, "artifacts.discover", """{"isReroll":false}""")]
    [InlineData(SUCCESS, "artifacts.discover", """{"isReroll":true}""")]
    [InlineData(ACTION_INVALID, "artifacts.buy", """{"artifactId":1}""")]
    [InlineData(ACTION_INVALID, "artifacts.buy", """{"artifactId":1002}""")]
    [InlineData(ACTION_INVALID, "artifacts.sell", """{"artifactId":1}""")]
    [InlineData(SUCCESS, "pets.hatchFree", """{"freeCoreCooldownReductionInMinutes":0}""")]
    [InlineData(SUCCESS, "perks.purchase", """{"perkIndex":0}""")]
    [InlineData(ACTION_INVALID, "perks.purchase", """{"perkIndex":6}""")]
    [InlineData(ACTION_UNDEFINED, "masks.polish", "{}")]
    public void Requests(PlayerActionStatus expected, string action, string data, int dust = 300)
    {
        server.Set(turn => turn.Player.maskDust = dust);
        server.Expect(expected, action, data);
    }

    [Fact]
    public void Dust_goes_into_a_mask_and_partly_comes_back()
    {
        Assert.Equal(5, server.Act<SpendDustReturnData>("masks.enhance", new { maskId = Plain, costReduction = 0 }).dustCost);
        // The reduction is bounded: 90 % of 10.
        Assert.Equal(1, server.Act<SpendDustReturnData>("masks.enhance", new { maskId = Plain, costReduction = 5 }).dustCost);
        server.Act("masks.disenchant", new { maskId = Plain });
        Assert.Equal(300 - 6 + 2 + 1, server.Player.maskDust);
    }

    [Fact]
    public void Rerolls_get_dearer_and_never_repeat_a_bonus()
    {
        for (int i = 0; i < 4; i++)
        {
            var before = server.State.Masks.Find(Legend)!.rollable.ToArray();
            var result = server.Act("masks.reroll", new { maskId = Legend, bonusIndex = 1, discount = 1 }).Result;
            Assert.Equal(2 << i, (int)result["rerollCost"]!);
            Assert.DoesNotContain((StatModifier.Type)(int)result["newBonus"]!, before);
        }
    }

    [Fact]
    public void Crafting_costs_more_for_each_combination_that_the_hero_ever_had()
    {
        server.Set(static turn => turn.Player.maskDust = 420);
        int Craft(int heroId) => (int)server.Act("masks.craft", new { amount = 1, rarity = 2, heroId, skinIndex = 2, element = 1, dustCost = 0 }).Result["dustCost"]!;
        Assert.Equal([120, 120, 140], (int[])[Craft(2), Craft(1), Craft(1)]);
        Assert.Equal((40, 2), ((int)server.Player.maskDust, server.State.Masks.All.Count(m => m is { rarity: RarityType.Epic, heroId: 1, skin: 2, element: Element.Ice })));
    }

    [Fact]
    public void A_new_mastery_rank_lifts_weaker_runes()
    {
        server.Set(static turn => turn.Player.masteryExp = turn.Content.Runes.RuneMasteryExpReq[0] - 2);
        var fused = server.Act<FuseMultipleRuneReturnData>("runes.fuseMultiple", new { runeList = new[] { 300, 301 } });
        Assert.Equal((300, 301, 2, true), (fused.upgradedRunes.Single(), fused.removedRunes.Single(), fused.expReward, fused.isMasteryLevelUp));
        Assert.Equal([50, 302], fused.masteryUpgradedRunes);
        Assert.Equal([2, 2, 2, 2], server.State.Runes.All.Select(r => r.level));
    }

    [Fact]
    public void Two_mastery_ranks_at_once_lift_weaker_runes_twice()
    {
        server.Set(static turn =>
        {
            for (int id = 40; id < 42; id++) turn.State.Runes.Put(new() { id = id, level = turn.Content.Runes.RuneMasteryExpReq[1] });
        });
        var fused = server.Act<FuseMultipleRuneReturnData>("runes.fuseMultiple", new { runeList = new[] { 40, 41 } });
        Assert.Equal([50, 300, 301, 302, 50, 300, 301, 302, 303], fused.masteryUpgradedRunes);
        Assert.Equal([3, 3, 3, 3, 3], server.State.Runes.All.Where(static r => r.id > 40).Select(static r => r.level));
    }

    [Fact]
    public void Artifacts_take_souls_and_give_them_back()
    {
        server.Set(static turn => turn.Player.souls = 0);
        static string Bonuses(int[] offer) => string.Join(' ', offer.Select(static id => TestServer.Content.Artifacts.Find(id)!.AbilityBonusList[^1].StatModifier).Distinct().Order());
        var offer = server.Act<DiscoverArtifactReturnData>("artifacts.discover", new { isReroll = false }).discoverList;
        Assert.Equal(offer, server.Act<DiscoverArtifactReturnData>("artifacts.discover", new { isReroll = false }).discoverList);
        server.Set(static turn => turn.Player.gems += 20 * 25);
        for (int i = 0; i < 20; i++)
        {
            int[] others = server.Act<DiscoverArtifactReturnData>("artifacts.discover", new { isReroll = true }).discoverList;
            Assert.Empty(offer.Intersect(others));
            Assert.Equal((3, "AttackDamageIncrease MonsterGoldIncrease"), (others.Length, Bonuses(others)));
            offer = others;
        }
        var bought = server.Act("artifacts.buy", new { artifactId = offer[0] }).Result;
        Assert.Equal((1, 0), ((int)bought["cost"]!, (int)server.Player.souls));
        Assert.Equal(COST_INSUFFICIENT, server.Act("artifacts.discover", new { isReroll = false }).Status);
        server.Set(static turn => turn.Player.souls = 10);
        Assert.Equal("AttackDamageIncrease MaxHealthIncrease MonsterGoldIncrease", Bonuses(server.Act<DiscoverArtifactReturnData>("artifacts.discover", new { isReroll = false }).discoverList));

        Assert.Equal(COST_INSUFFICIENT, server.Act("artifacts.upgrade", new { artifactId = offer[0], startUpgrade = 0, totalUpgradeCount = 11 }).Status);
        Assert.Equal(SUCCESS, server.Act("artifacts.upgrade", new { artifactId = offer[0], startUpgrade = 0, totalUpgradeCount = 2 }).Status);
        Assert.Equal(ACTION_INVALID, server.Act("artifacts.upgrade", new { artifactId = offer[0], startUpgrade = 3, totalUpgradeCount = 1 }).Status);
        // The game hasn't heard of the first two.
        Assert.Equal(SUCCESS, server.Act("artifacts.upgrade", new { artifactId = offer[0], startUpgrade = 0, totalUpgradeCount = 3 }).Status);
        Assert.Equal(SUCCESS, server.Act("artifacts.upgrade", new { artifactId = offer[0], startUpgrade = 0, totalUpgradeCount = 1 }).Status);
        Assert.Equal(3, server.State.Artifacts.Find(offer[0])!.upgrades);
        long spent = server.State.Artifacts.Find(offer[0])!.spent;
        Assert.Equal(10 - spent, server.Player.souls);

        var sold = server.Act("artifacts.sell", new { artifactId = offer[0] }).Result;
        Assert.Equal((spent + 1, 25), ((long)sold["soulsRegained"]!, (int)sold["gemCost"]!));
        Assert.Equal((11, 975), ((int)server.Player.souls, (int)server.Player.gems));
    }

    [Fact]
    public void Hatching_keeps_the_time_of_the_next_core()
    {
        Assert.Equal(2, server.Act<HatchPetReturnData>("pets.hatchFree", new { freeCoreCooldownReductionInMinutes = 0 }).newPets.Sum(p => p.level));
        server.Now = TestServer.Begin.AddHours(5);
        var hatched = server.Act<HatchPetReturnData>("pets.hatchFree", new { freeCoreCooldownReductionInMinutes = 0 });
        Assert.Equal((1, TestServer.Begin.AddHours(4)), (hatched.newPets.Length, hatched.newLastFreeCoreDate));
        Assert.Equal(ACTION_INVALID, server.Act("pets.hatchFree", new { freeCoreCooldownReductionInMinutes = 100 }).Status);
        // No reduction makes it shorter than an hour.
        Assert.Equal(SUCCESS, server.Act("pets.hatchFree", new { freeCoreCooldownReductionInMinutes = 99999 }).Status);
    }
}
