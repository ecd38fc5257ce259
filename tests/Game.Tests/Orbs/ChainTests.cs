/*
 * Checks single orb chains on a rail without a whole battle: what a chain is worth when fired, how
 * chains merge or change owner, and which gift a long one leaves. Orbs are written as letters, one
 * letter for each hero, and AddOrbs puts them on the rail, where neighbours of one hero join.
 * TestGame.Shown reads the rail back in the same notation.
 */
namespace Trovanites.Game.Tests;

public sealed class ChainTests : IDisposable
{
    readonly TestGame game = TestGame.WithRail();

    static OrbsRailUIView Rail => TestGame.Rail;

    public void Dispose() => game.Dispose();

    /// A capital is a power orb; `souls` more become soul orbs.
    [Theory]
    [InlineData("d", 0, 1, 0, 1, 0, 0, 1, 1, 1, 1, 0)]
    [InlineData("dddDD", 1, 1, 0, 5, 2, 1, 10, 8, 2.25, 15, 0)]
    [InlineData("ddd", 0, 1, 0.5, 3, 0, 0, 3, 3, 1, 5, 1.5)]
    [InlineData("ddD", 0, 2, 0.5, 3, 1, 0, 3, 4, 3, 6, 0)]
    public void A_chain_is_worth(string orbs, int souls, float damage, float gold, int length, int power, int soul, int ultimate, int revive, double multiplier, int burst, float extraGold)
    {
        // Five lets the longest sample, dddDD, join into one chain. GetData of the first chain
        // then covers all its orbs.
        TestGame.Heroes.Heroes[0].MaxChainLength = 5;
        game.AddOrbs(orbs);
        Rail.UpgradeRandomOrbs(OrbSpecialType.Soul, souls, true);
        // The damage and gold given here go into the result. Each power orb multiplies the damage
        // by 1.5, so ddD at 2 gives 3 and dddDD at 1 gives 2.25. Gold of 0.5 on three plain orbs
        // gives 1.5.
        Rail.Orbs[0].ClickOrb(damage, gold);
        var expected = new OrbChain.Data
        {
            Length = length, PowerOrbCount = power, SoulOrbCount = soul, UltimateChargeIncrease = ultimate, ReviveTimerReduction = revive,
            OrbAttackDamageMultiplier = (float)multiplier, TeamBurstCharge = burst, ExtraGoldPercent = extraGold,
        };
        Assert.Equal(expected, Rail.OrbChains[0].GetData());
    }

    [Fact]
    public void The_chain_in_front_takes_what_fits()
    {
        game.AddOrbs("dddcddd");
        // A limit of four leaves the front chain of three one free place. It takes one orb, so the
        // back chain shrinks to two and starts at place 5 instead of 4. Being full, the front
        // can't merge again.
        TestGame.Heroes.Heroes[0].MaxChainLength = 4;
        var (front, back) = (Rail.OrbChains[0], Rail.OrbChains[2]);
        front.MergeFrom(back);
        Assert.Equal((4, 2, 5), (front.ChainLength, back.ChainLength, back.ChainStartIndex));
        Assert.False(front.CheckCanMerge(back));
    }

    /// Each link snaps in for longer than the next orb needs.
    [Fact]
    public void Links_come_to_rest_however_quickly_a_chain_grows()
    {
        game.AddOrbs("ddddd");
        Assert.All(Rail.OrbChains[0].All<Image>(), static link => Assert.Equal(Vector3.One, link.Transform.LocalScale));
    }

    /// <summary>
    /// Changing the middle orb has to turn its neighbours as well. The damage multiplier that was
    /// set for the old owner falls back to 1.
    /// </summary>
    [Fact]
    public void A_new_owner_takes_the_whole_chain()
    {
        game.AddOrbs("ddd");
        var chain = Rail.OrbChains[0];
        chain.SetExtraOrbDamageMultiplier(3);
        Rail.Orbs[1].ChangeOwner(TestGame.Heroes.Heroes[2]);
        Assert.Equal(("ccc", 1f), (TestGame.Shown, chain.GetData().OrbAttackDamageMultiplier));
    }

    [Fact]
    public void Long_chains_leave_a_gift()
    {
        var gifts = new HashSet<Orb.BoostType>();
        int specials = 0;
        Rail.OnBoostOrbSpawned += o => gifts.Add(o.Boost);
        Rail.OnSpecialOrbSpawned += _ => specials++;
        // The gift is drawn at random, so thirty rounds give each of the five kinds its chance to
        // turn up.
        for (int i = 0; i < 30; i++)
        {
            game.AddOrbs("ddddd");
            Rail.Orbs[0].Activate();
            game.Run(1);
            // Both are read before the gift is fired, since the orb is gone afterwards and its own
            // orbs raise the event.
            var (boost, before) = (Rail.Orbs[0].Boost, specials);
            Assert.Equal("*", TestGame.Shown);
            Rail.Orbs[0].Activate();
            game.Run(3);
            int orbs = boost switch { Orb.BoostType.Orbs => Orb.CHAIN5_ORBS, Orb.BoostType.PowerOrb or Orb.BoostType.SoulOrb => Orb.CHAIN5_SPORBS, _ => 0 };
            // The kind stands on both sides only so that a failure names it. Plain orbs raise no
            // special event, while power and soul orbs raise one each.
            Assert.Equal((boost, orbs, boost == Orb.BoostType.Orbs ? 0 : orbs), (boost, Rail.Orbs.Count, specials - before));
            Rail.DebugClearOrbs();
        }
        Assert.Equal(5, gifts.Count);
    }
}
