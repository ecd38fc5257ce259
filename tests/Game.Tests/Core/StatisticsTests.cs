/*
 * Tests how a statistic takes in a new value and how the career's statistics are saved and loaded.
 * The saved form uses the numbers of `CareerStats` as keys, so giving an entry another number
 * would break existing saves.
 */
using System.Text.Json.Nodes;
using CareerStats = Trovanites.Game.StatisticsManager.CareerStats;

namespace Trovanites.Game.Tests;

public sealed class StatisticsTests
{
    /// <summary>
    /// The statistic starts at 10. A cumulative update of 0 counts as a change and raises the
    /// event, though the value stays; a record takes any different value, even a lower one.
    /// </summary>
    [Theory]
    [InlineData(StatisticProgressType.Cumulative, 0, true, 10)]
    [InlineData(StatisticProgressType.Highest, 7, false, 10)]
    [InlineData(StatisticProgressType.Highest, 12, true, 12)]
    [InlineData(StatisticProgressType.Lowest, 7, true, 7)]
    [InlineData(StatisticProgressType.Record, 10, false, 10)]
    [InlineData(StatisticProgressType.Record, 4, true, 4)]
    public void Updates_combine_by_type(StatisticProgressType type, long update, bool changes, long result)
    {
        int events = 0;
        var statistic = new LongStatisticProgress();
        statistic.ChangeProgressType(type);
        statistic.SetProgress(10);
        statistic.OnProgressUpdated += () => events++;
        Assert.Equal((changes, result, changes ? 1 : 0), (statistic.UpdateProgress(update), statistic.GetProgress(), events));
    }

    [Fact]
    public void Careers_are_saved_by_number()
    {
        using var game = new TestGame();
        StatisticsManager.createInstance();
        var manager = StatisticsManager.Instance;
        // Large numbers are kept as two parts, `s` and `e`, all others as plain ones.
        Assert.Equal("""{"careerStats":{"0":0,"1":{"s":0,"e":0},"2":0,"3":0,"4":0,"5":0,"6":0,"7":0,"8":0,"9":{"s":0,"e":0},"10":0,"11":0}}""", manager.GetSaveData()!.ToJsonString());

        manager.UpdateCareerStats(CareerStats.OrbsUsedL, 5L);
        // An entry that the save lacks keeps its present value, here the 5, and the unknown number
        // 42 is passed over. `s` 2 with `e` 3 is 2 × 10³ = 2000.
        manager.LoadSaveData(1, JsonNode.Parse("""{"careerStats":{"3":17,"42":5,"9":{"s":2,"e":3}}}""")!);
        Assert.Equal(5L, manager.GetCareerStats<long>(CareerStats.OrbsUsedL));
        Assert.Equal(17L, manager.GetCareerStats<long>(CareerStats.BossesDefeatedL));
        Assert.Equal(new BigFloat(2000), manager.GetCareerStats<BigFloat>(CareerStats.SoulsEarnedBF));
    }
}
