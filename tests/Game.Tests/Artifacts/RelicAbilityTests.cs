/*
 * Holds the relics against the live game: each test gives relics with Own and then measures
 * damage, health, gold, chances or souls. Own feeds ArtifactsManager through the same LoadSaveData
 * that takes the server's records, and calling it with no relics takes them all away. What a test
 * leaves owned goes into its next measurement, so a clean value needs a fresh call of Own first.
 */
using System.Text.Json.Nodes;
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

/// Every relic is held against the number in its description.
public sealed class RelicAbilityTests : AbilityTests
{
    static ArtifactsManager Relics => ArtifactsManager.Instance;

    /// <summary>
    /// Both owned and data are filled, so the record replaces what was there before instead of
    /// being merged with it.
    /// </summary>
    static void Own(params (int Id, int Upgrades)[] relics) => ((IServerSaveDataHandler)Relics).LoadSaveData(0, WireJson.ToNode(new ArtifactsServerSaveData
    {
        owned = [.. relics.Select(static r => r.Id)], data = relics.ToDictionary(static r => r.Id, static r => new ArtifactsServerSaveData.Artifact { upgrades = r.Upgrades }),
    })!);

    /// What the server leaves out of its record stays.
    [Theory]
    [InlineData("{}", "3:7 1:2")]
    [InlineData("""{"data":{"1":{"upgrades":4}}}""", "3:7 1:4")]
    [InlineData("""{"owned":[1,99]}""", "1:2")]
    [InlineData("""{"owned":[1,3],"data":{"1":{"upgrades":5},"3":{"upgrades":6}}}""", "1:5 3:6")]
    public void A_record_takes_only_what_it_names(string record, string owned)
    {
        Own((3, 7), (1, 2));
        ((IServerSaveDataHandler)Relics).LoadSaveData(0, JsonNode.Parse(record)!);
        // From 3:7 and 1:2, data alone changes the steps of relic 1 and keeps relic 3. A list of
        // owned relics alone drops 3, keeps the two steps of 1 and leaves out 99.
        var saved = ((IServerSaveDataHandler)Relics).GetSaveData().To<ArtifactsServerSaveData>()!;
        Assert.Equal(owned, string.Join(' ', saved.owned!.Select(id => $"{id}:{saved.data![id].upgrades}")));
    }

    [Fact]
    public void Every_relic_does_what_it_promises()
    {
        List<string> wrong = [];
        // Their other bonuses would blur what is measured.
        var still = new StatModifier(ArtifactBonusIncrease, -1);
        foreach (var relic in Relics.AllArtifactSets.SelectMany(static s => s.Artifacts))
        {
            if (relic.AbilityDescription(Color.White, Color.White).Contains('-') && !relic.AbilityPerLevel.StartsWith('-')) wrong.Add($"{relic.Name}: seems to become weaker");
            if (Effect(relic.AbilityType) is not var (measure, change, tolerance))
            {
                wrong.Add($"{relic.Name}: nothing shows {relic.AbilityType}");
                continue;
            }
            // The relic whose ability is the general bonus itself has to be measured without the
            // modifier that silences that bonus, or its own effect would vanish too.
            bool isBonus = relic.AbilityType == ArtifactBonusIncrease;
            if (!isBonus) GlobalStatManager.Instance.ApplyStat(still);
            double before = measure();
            // Six steps make a level and the first level needs none, so 6 * 9 = 54 steps stand for
            // level 10. A relic that ends earlier gets its last level: with a MaxLevel of 5 that
            // is 6 * 4 = 24 steps.
            Own((relic.Id, 6 * (relic.MaxLevel is > 0 and < 10 ? relic.MaxLevel - 1 : 9)));
            double promise = Promise(relic.AbilityDescription(Color.White, Color.White)), after = measure();
            Own();
            // Has to go before the next relic, whose value before is measured with just one such
            // modifier.
            if (!isBonus) GlobalStatManager.Instance.RemoveStat(still);
            double found = change == Change.Factor ? after / before - 1 : after - before;
            // Failures are collected, so that one run names every relic that breaks its word. Half
            // a percent of the promise is allowed on top of the tolerance that Effect gives.
            if (Math.Abs(found - promise) > tolerance + Math.Abs(promise) * 0.005) wrong.Add($"{relic.Name} {relic.AbilityType}: promises {promise}, gives {found:0.####}");
        }
        Assert.True(wrong.Count == 0, string.Join(Environment.NewLine, wrong));
    }

    /// As after each start.
    [Fact]
    public void A_full_set_that_is_loaded_gives_its_bonus()
    {
        var set = Relics.AllArtifactSets[0];
        double before = GlobalStatManager.Instance.GetStatAmount(set.SetStatBonus.ModifierType);
        // Zero upgrades are enough, as the bonus of the set depends on owning its relics and not
        // on their levels.
        Own([.. set.Artifacts.Select(static a => (a.Id, 0))]);
        Assert.Equal(before * (1 + set.SetStatBonus.Amount), GlobalStatManager.Instance.GetStatAmount(set.SetStatBonus.ModifierType), 3);
    }

    /// The server would refuse them all.
    [Fact]
    public void A_held_button_buys_no_steps_above_the_last_level()
    {
        var relic = Relics.GetArtifactById(2)!;
        // This is 16 steps short of the last level, and the souls added next are meant to be no
        // limit. Of the 100 steps asked for, AffordableSteps must therefore grant just 16.
        Own((relic.Id, 6 * (relic.MaxLevel - 4) + 2));
        Player.AddSouls(1_000_000_000);
        Assert.Equal(6 * (relic.MaxLevel - 1), relic.Upgrades + relic.AffordableSteps(100));
    }

    /// Also the one that ends a level, and while another relic makes them all stronger.
    [Fact]
    public void Every_upgrade_adds_the_bonus_that_its_window_names()
    {
        const int FirstSeed = 44;
        Func<double>[] measures = [static () => Dog.AttackDamage.ToDouble(), static () => Dog.MaxHealth.ToDouble(), static () => Boss().Gold.ToDouble()];
        // The first set has one of each.
        foreach (var (relic, measure) in Relics.AllArtifactSets[0].Artifacts.Zip(measures))
        {
            Own((FirstSeed, 0));
            // Dividing by the bonus in force gives the value without any relic, against which each
            // step is measured below.
            double plain = measure() / (1 + Relics.GetAllBonusStat(relic.BonusType));
            // The steps taken are the fifth to the eighth, and the sixth is the one that ends a
            // level.
            for (int steps = 4; steps < 8; steps++)
            {
                Own((FirstSeed, 0), (relic.Id, steps));
                // Worked out before the step, as the window would show it, and then compared with
                // both the new bonus and its measured effect.
                float promised = Relics.GetAllBonusStat(relic.BonusType) + relic.BonusPerStep;
                Own((FirstSeed, 0), (relic.Id, steps + 1));
                Assert.Equal(promised, Relics.GetAllBonusStat(relic.BonusType), 0.01f);
                Assert.InRange(measure() / plain / (1 + promised), 0.999, 1.001);
            }
        }
    }

    /// One that helped monsters as much would leave it as long as before.
    [Fact]
    public void A_relic_for_the_best_rune_makes_the_fight_shorter()
    {
        const int WorldRoot = 45;
        static double Blows() => Boss().MaxHealth.ToDouble() / Hit(Character.AttackType.Normal);
        double without = Blows();
        Own((WorldRoot, 60));
        Assert.InRange(Blows() / without, 0.9, 0.95);
    }

    /// What has no highest level may add to strength and gold only.
    [Fact]
    public void A_thousand_levels_of_every_relic_leave_the_game_its_surprises()
    {
        foreach (var god in GodsManager.Instance.GetGodList) god.LevelUp(GOD_MAX_LEVEL);
        double souls = SoulsAt(9000);
        // Relics with a last level get that level, all others level 1000, which is 6 * 999 = 5994
        // steps.
        Own([.. CurrentGame.Content.Artifacts.AllArtifacts.Select(static a => (a.Id, 6 * ((a.MaxLevel > 0 ? a.MaxLevel : 1000) - 1)))]);
        // More souls buy more steps, which must not bring more souls for ever.
        Assert.InRange(SoulsAt(9000) / souls, 1.01, 3);
        Assert.InRange(TestGame.Enemies.CalculateGoldenMonsterChance(), 0.01, 0.35);
        Assert.Equal(1, TestGame.Flow.GetStagesIncreased(500));
        // The lower bound of -1 lets a chance below zero pass, as only a chance that grows too
        // high would spoil the surprises.
        foreach (double chance in (double[])[Player.VoidMonsterChance, Dog.PowerOrbChance, Dog.SoulOrbChance, Dog.DodgeChance, Dog.CriticalChance]) Assert.InRange(chance, -1, 0.35);
    }
}
