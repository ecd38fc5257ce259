using static Trovanites.Rules.GlobalDef;
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class StatTextTests : IDisposable
{
    readonly TestGame game = TestGame.InBattle();

    public void Dispose() => game.Dispose();

    static string Bare(string text) => text == "" ? "" : text["<#FFFFFFFF>".Length..^"</color>".Length];
    string OfHero(DisplayStat stat) => Bare(UIManager.GetHeroDisplayStatAmountString(stat, Color.White, false, game.Hero));
    static string OfAll(DisplayStat stat) => Bare(UIManager.GetGlobalDisplayStatAmountString(stat, Color.White, false));

    [Fact]
    public void Amounts_are_written_by_their_kind()
    {
        Assert.Equal("10%", OfHero(DisplayStat.CriticalChance));
        Assert.Equal("+0%", OfHero(DisplayStat.AttackSpeed));
        Assert.Equal("1", OfHero(DisplayStat.SingleHighestHeroLevel));
        Assert.Equal("-0%", OfAll(DisplayStat.UpgradeCostReduction));
        Assert.Equal("+0%", OfAll(DisplayStat.GoldDrop));
        GlobalStatManager.Instance.ApplyStat(new(Stat.MonsterGoldIncrease, 0.12f));
        Assert.Equal("+12%", OfAll(DisplayStat.GoldDrop));
        StatisticsManager.Instance.SetCareerStats(StatisticsManager.CareerStats.OrbsUsedL, 1234567L);
        Assert.Equal("1,234,567", OfAll(DisplayStat.OrbsUsed));
        StatisticsManager.Instance.SetCareerStats(StatisticsManager.CareerStats.TimePlayedD, 90_061.0);
        Assert.Equal("25H 1M", OfAll(DisplayStat.TimePlayed));
    }

    [Fact]
    public void A_hero_shows_the_rows_of_his_masks_element_only()
    {
        game.Hero.maskData = new(500, new() { heroId = TestGame.Dog, element = Element.Ice });
        Assert.EndsWith("%", OfHero(DisplayStat.FrostChance));
        Assert.Equal("", OfHero(DisplayStat.BurnChance));
        Assert.Equal("", OfHero(DisplayStat.StaticDamage));
    }

    /// Each row is found in at least one list; rows that a list doesn't know are told in the log.
    [Fact]
    public void Every_row_has_a_name_and_an_amount()
    {
        foreach (var stat in Enum.GetValues<DisplayStat>().Skip(1))
        {
            Assert.DoesNotContain("#!#", UIManager.GetDisplayStatNameFormat(stat));
            game.Warnings.Clear();
            _ = OfHero(stat) + OfAll(stat);
            Assert.True(game.Warnings.Count < 2, stat.ToString());
        }
    }
}
