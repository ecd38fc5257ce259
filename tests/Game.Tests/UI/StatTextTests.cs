/*
 * Checks the texts that the game writes for stats and bonuses. Amounts are read through `OfHero`
 * and `OfAll`, which ask `UIManager` in plain white, and `Bare` takes the colour tags off so that
 * only the number is compared. Other tests go through whole sets, the display stats, the VIP
 * levels and the settings files, and look for the mark `#!#` that must not appear in a text. The
 * battle in `game` is made for each test and disposed after it, so stats applied in one don't
 * reach the next.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Stat = Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class StatTextTests : IDisposable
{
    readonly TestGame game = TestGame.InBattle();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// A row that doesn't apply gives an empty text without tags, and slicing that would throw.
    /// Otherwise 11 characters go from the front and 8 from the end.
    /// </summary>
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
        // Fractions become percents: 0.5 is shown as +50% and 0.25 as +25%.
        TestGame.Heroes.IncreaseTeamRuneStats(Stat.AttackDamageIncrease, 0.5);
        game.Hero.ApplyStat(new(Stat.CriticalDamageIncreaseAdd, 0.25f));
        Assert.Equal(("+50%", "+25%"), (OfAll(DisplayStat.TeamDamage), OfHero(DisplayStat.CriticalDamage)));
        StatisticsManager.Instance.SetCareerStats(StatisticsManager.CareerStats.OrbsUsedL, 1234567L);
        Assert.Equal("1,234,567", OfAll(DisplayStat.OrbsUsed));
        // 90,061 seconds are 25 hours, 1 minute and 1 second. Hours are not folded into days, and
        // the odd second is dropped.
        StatisticsManager.Instance.SetCareerStats(StatisticsManager.CareerStats.TimePlayedD, 90_061.0);
        Assert.Equal("25H 1M", OfAll(DisplayStat.TimePlayed));
    }

    /// An orb that draws both is a soul orb.
    [Fact]
    public void Power_orbs_have_the_share_that_soul_orbs_leave()
    {
        // Adding the difference to what the hero already has brings both chances to 0.4, whatever
        // he started with.
        foreach (var type in (Stat[])[Stat.SpawnPowerOrbChance, Stat.SpawnSoulOrbChance]) game.Hero.ApplyStat(new(type, 0.4f - (float)game.Hero.GetLocalAndGlobalStatAmount(type)));
        game.Hero.RecalculateStats();
        // Soul orbs take their 0.4 first, and power orbs get 0.4 of the remaining 0.6, which is
        // 0.24.
        Assert.Equal(("24%", "40%"), (OfHero(DisplayStat.PowerOrbChance), OfHero(DisplayStat.SoulOrbChance)));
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
        // The first value is skipped, as it stands for no row.
        foreach (var stat in Enum.GetValues<DisplayStat>().Skip(1))
        {
            Assert.DoesNotContain("#!#", UIManager.GetDisplayStatNameFormat(stat));
            // Cleared for each stat, so that the count below belongs to this one alone.
            game.Warnings.Clear();
            // Both lists are asked, and one of them may warn that it doesn't know the row. Two
            // warnings mean that neither does.
            _ = OfHero(stat) + OfAll(stat);
            Assert.True(game.Warnings.Count < 2, stat.ToString());
        }
    }

    [Fact]
    public void Every_bonus_that_content_grants_has_its_words()
    {
        foreach (var bonus in Enumerable.Range(1, MAX_VIP_LEVEL).SelectMany(VipBonuses.GetVipStats)) Assert.DoesNotContain("#!#", ShopManager.GetVipBonusName(bonus.ModifierType, bonus.Amount));
        HashSet<Stat> granted = [];
        foreach (string file in (string[])["masks", "runes", "artifacts", "gods", "perks", "pets"])
            Collect(JsonNode.Parse(File.ReadAllText(Path.Combine(GameFiles.Content, "settings", file + ".json")))!, granted);
        // Guards the loop below, which would pass without checking anything if `Collect` found no
        // bonuses.
        Assert.True(granted.Count > 60);
        foreach (var type in granted)
        {
            var stat = new StatModifier(type, 0.25f);
            string words = stat.GetName(Color.White) + stat.GetDescription(Color.White, Color.Black);
            Assert.DoesNotContain("#!#", words);
            // Two spaces in a row would betray a part of the sentence that came out empty.
            Assert.DoesNotContain("  ", words);
        }
    }

    /// <summary>
    /// Walks down objects and arrays and adds each string value that parses as a bonus type other
    /// than `None`. Property names are not looked at, null nodes and other values are passed over,
    /// and the set merges repeats.
    /// </summary>
    static void Collect(JsonNode? node, HashSet<Stat> into)
    {
        if (node is JsonObject fields) foreach (var (_, value) in fields) Collect(value, into);
        else if (node is JsonArray entries) foreach (var value in entries) Collect(value, into);
        else if (node?.GetValueKind() == JsonValueKind.String && Enum.TryParse((string?)node, out Stat type) && type != Stat.None) into.Add(type);
    }

    [Fact]
    public void The_number_of_a_bonus_has_its_own_colour()
    {
        var stat = new StatModifier(Stat.AttackDamageIncrease, 0.5f);
        // The multiplier works on the amount before it is written: 0.5 times 2 is +100%. With
        // colours the same 0.5 is written with one decimal, and the second colour starts right
        // after the number.
        Assert.Equal("+100% damage", stat.GetDescription(multiplier: 2));
        Assert.Equal("<#FFFFFFFF>+50.0%<#000000FF> damage", stat.GetDescription(Color.White, Color.Black));
    }

    /// <summary>
    /// The pictures are counted from 0 to 11, and an index on either side of that gives null
    /// instead of an exception.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(11, true)]
    [InlineData(12, false)]
    [InlineData(-1, false)]
    public void Rune_levels_are_drawn_with_twelve_pictures(int index, bool isThere) => Assert.Equal(isThere, NumberSpriteDictionary.GetSprite(index) != null);
}
