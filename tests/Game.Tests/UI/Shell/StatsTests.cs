/*
 * Checks the numbers in the statistics window against the state of a running game. The tests
 * change managers or heroes directly, let the game step, and read the amounts back from the rows
 * through `AmountOf`. One test stays on the global panel, which must follow changes while it is
 * open. The other switches to the heroes panel and walks between two heroes with the arrow
 * buttons.
 */
namespace Trovanites.Game.Tests;

public sealed class StatsTests : ShellTest
{
    static string AmountOf(StatItemList[] lists, DisplayStat stat)
    {
        // `Single` throws unless exactly one row in the lists has the stat, so a missing or
        // doubled row fails here.
        string text = lists.SelectMany(static l => l.Rows).Single(r => r.DisplayStatType == stat).Amount;
        // Cuts off the colour tags: `<#FFFFFFFF>+12%</color>` gives `+12%`.
        return text[(text.IndexOf('>') + 1)..text.LastIndexOf('<')];
    }

    [Fact]
    public void Amounts_follow_the_game_while_they_are_read()
    {
        var stats = Open<StatsPopUp>(PopUpManager.PopupWindowType.STATS);
        Assert.Equal("+0%", AmountOf(stats.globalStatItemLists, DisplayStat.GoldDrop));
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.MonsterGoldIncrease, 0.12f));
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.OrbsUsedL, 3L);
        game.Step();
        Assert.Equal(("+12%", "3"), (AmountOf(stats.globalStatItemLists, DisplayStat.GoldDrop), AmountOf(stats.globalStatItemLists, DisplayStat.OrbsUsed)));
        // The next change comes after the window is closed, and the step after it must still run
        // through.
        Escape();
        StatisticsManager.Instance.UpdateCareerStats(StatisticsManager.CareerStats.OrbsUsedL, 1L);
        game.Step();
    }

    [Fact]
    public void Each_hero_of_the_team_shows_his_own_numbers_and_talents()
    {
        var heroes = HeroesManager.Instance;
        heroes.UnlockHero(heroes.GetHeroDataByHeroId(TestGame.Mouse)!);
        game.Run(3);
        var (dog, mouse) = (heroes.Heroes[0], heroes.Heroes[1]);
        // Level 1 plus 5 gives the 6 that is expected of the highest-level row below.
        dog.LevelUp(5, true);
        dog.Data.UpgradePassiveSkill(dog.Data.AllPassiveSkillData[0].Id);
        var stats = Open<StatsPopUp>(PopUpManager.PopupWindowType.STATS);
        stats.tabs.Select(1);
        Assert.Equal((false, true), (stats.globalPanel.ActiveSelf, stats.heroesPanel.ActiveSelf));
        Assert.True(stats.rightButton.All<FloatEffect>()[0].IsPlaying);

        string Shown() =>
            $"{stats.Talents.Count} {stats.leftButton.GameObject.ActiveSelf} {stats.rightButton.GameObject.ActiveSelf} {AmountOf(stats.heroesStatItemLists, DisplayStat.Health)}";
        string Of(Hero hero) => NumberUtils.ToGameDisplayString(hero.MaxHealth, truncate: true);
        Assert.Equal($"1 False True {Of(dog)}", Shown());
        Assert.Equal($"Lv 1/{dog.Data.AllPassiveSkillData[0].MaxLevel}", stats.Talents[0].Level);
        // Only above the highest level that he ever had do new ones bring talent points.
        Assert.Equal("6", AmountOf(stats.heroesStatItemLists, DisplayStat.SingleHighestHeroLevel));
        Tap(stats.rightButton);
        Assert.Equal($"0 True False {Of(mouse)}", Shown());
        // A click past the last hero must not count: had it moved on, one tap to the left would
        // not bring the dog back.
        stats.rightButton.TriggerClick();
        Tap(stats.leftButton);
        Assert.Equal($"1 False True {Of(dog)}", Shown());
    }
}
