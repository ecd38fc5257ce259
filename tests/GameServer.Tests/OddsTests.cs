/*
 * Compares the chances in the settings with what a great many draws really give, and the highest
 * bonuses in the content with the server's limits. `AssertOdds` counts draws by their index in the
 * shown chances, and `AssertShares` decides whether the counts are close enough. The draws run
 * inside `server.Set`, as they need a turn.
 */
namespace Trovanites.GameServer.Tests;

/// What is shown is what is drawn.
public sealed class OddsTests : IDisposable
{
    const int Draws = 100_000;
    readonly TestServer server = new();
    public void Dispose() => server.Dispose();

    /// <summary>
    /// `shown` is in percent, and `draw` must return an index into it.
    /// </summary>
    static void AssertOdds(IEnumerable<float> shown, Func<int> draw)
    {
        float[] expected = [.. shown];
        int[] drawn = new int[expected.Length];
        for (int i = 0; i < Draws; i++) drawn[draw()]++;
        AssertShares(expected, drawn);
    }

    /// Within four standard deviations.
    static void AssertShares(float[] expected, int[] drawn)
    {
        int all = drawn.Sum();
        Assert.All(expected.Zip(drawn), pair =>
        {
            // For 25 percent of 100,000 draws this allows 25,000 give or take about 552. The added
            // 4 leaves room where the share is close to zero.
            double share = pair.First / 100, room = 4 * Math.Sqrt(all * share * (1 - share)) + 4;
            Assert.InRange(pair.Second, all * share - room, all * share + room);
        });
    }

    [Fact]
    public void Masks_runes_and_deals() => server.Set(turn =>
    {
        var settings = turn.Settings;
        AssertOdds(settings.Draws.MaskRarity, () => (int)turn.NewMask().rarity);
        AssertOdds([25, 25, 25, 25], () => (int)turn.NewMask(RarityType.Normal).element);
        foreach (var chest in settings.Chests.Chests)
        {
            // A chest's masks are drawn together, because its promise holds for the whole batch.
            // They are then counted one by one.
            Queue<MaskReturnData> masks = [];
            AssertOdds(settings.Draws.MaskRarityIn(chest), () =>
            {
                if (masks.Count == 0) masks = new(turn.NewMasks(chest.Masks, chest.Promise));
                return (int)masks.Dequeue().rarity;
            });
        }
        // Pins the real numbers for one chest, as the draws would also agree with wrongly computed
        // chances.
        Assert.Equal([42, 48, 7, 3], settings.Draws.MaskRarityIn(settings.Chests[ChestsSettings.Refined]).Select(static p => MathF.Round(p)));
        foreach (var odds in settings.Chests.Chests.Select(c => c.RuneStars).Append(settings.Draws.RewardRunes))
            AssertOdds(odds.Chances, () => turn.NewRunes(1, odds).Single().level - odds.Lowest(1));
    });

    /// <summary>
    /// The refusal at the end is expected. A failed assertion throws something else and still fails
    /// the test.
    /// </summary>
    [Fact]
    public void Both_slot_machines() => Assert.Throws<Refusal>(() => server.Set(turn =>
    {
        foreach (var (machine, spin) in new (SlotMachineSettings, Func<SlotReturnData>)[]
        {
            (turn.Settings.Slots.Tokens, new SlotDraw(turn).Token), (turn.Settings.Slots.Event, new SlotDraw(turn).Event),
        })
        {
            var types = machine.Symbols.Select(s => s.Type).ToList();
            int[] jackpots = new int[types.Count];
            int reel = 0;
            AssertOdds(machine.Symbols.Select(s => s.Chance), () =>
            {
                // Jackpots are counted aside and the machine is spun on until there is none, since
                // the symbols' ordinary chances hold for the other spins only.
                SlotReturnData result;
                while ((result = spin()).isJackpot) jackpots[types.IndexOf(result.slotTypeList[0])]++;
                Assert.True(result.slotTypeList.Distinct().Count() > 1);
                // The last one changes where three would be equal.
                return types.IndexOf(result.slotTypeList[reel++ % 2]);
            });
            AssertShares([.. machine.Symbols.Select(s => s.JackpotChance)], jackpots);
            // There are exactly `Draws` spins without a jackpot, so both counts together are all
            // the spins.
            AssertShares([machine.JackpotChance, 100 - machine.JackpotChance], [jackpots.Sum(), Draws]);
        }
        // Leaves nothing of all the prizes.
        throw Refusal.Invalid;
    }));

    /// Honest players never meet a bound.
    [Fact]
    public void No_stat_exceeds_what_the_server_believes()
    {
        var (content, limits) = (TestServer.Content, TestServer.Content.Server.Limits);
        // Adds up the highest VIP level and all artifacts at their last level. One without a last
        // level counts as infinite and so breaks the bound.
        double Most(StatModifier.Type stat) => VipBonuses.Totals(MAX_VIP_LEVEL).GetStatAmount(stat)
            + content.Artifacts.AllArtifacts.Where(a => a.AbilityBonusList[0].StatModifier == stat).Sum(a => a.MaxLevel > 0 ? a.AbilityBonusList[0].AmountAt(a.MaxLevel, 0) : double.PositiveInfinity);
        // The lower bounds catch a stat that nothing raises any more, for which the upper one
        // would prove nothing.
        Assert.InRange(Most(StatModifier.Type.FreeChestCooldownReduction), 1, limits.MaxChestReductionHours);
        Assert.InRange(Most(StatModifier.Type.FreePetCoreCooldownReduction), 1, limits.MaxCoreReductionMinutes);
        Assert.InRange(Most(StatModifier.Type.MaskEnhanceCostReduction), 0.1, limits.MaxMaskCostReduction);
        Assert.InRange(Most(StatModifier.Type.ChestPointsRequirementReduction), 1, content.Server.Chests.PointTarget / 2);
    }
}
