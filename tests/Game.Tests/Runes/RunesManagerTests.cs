/*
 * Checks RunesManager against a fresh TestGame with heroes for each test: server loads, equipping,
 * fusing, hiding, sorting and the stats that runes give. Add sends a rune in the way the server's
 * returned data comes and hands back the manager's own RuneData, so tests can watch that object
 * change. Results are read through Ids, one string of ids and levels, and AttackBonus, the hero's
 * current stat. Runes is a static singleton, so its state belongs to the running game and ends
 * with Dispose.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game.Tests;

public sealed class RunesManagerTests : IDisposable
{
    readonly TestGame game = TestGame.WithHeroes();
    static RunesManager Runes => RunesManager.Instance;

    public void Dispose() => game.Dispose();

    static RuneData Add(long id, int level, ColorType color = ColorType.Red, ShapeType shape = ShapeType.Round)
    {
        Runes.AddRuneFromServerReturnData(new() { id = id, level = level, color = color, shape = shape });
        return Runes.GetRuneDataById(id)!;
    }

    /// <summary>
    /// Worked out anew at each read, so a value to compare with must be stored before runes change.
    /// </summary>
    double AttackBonus => game.Hero.GetLocalAndGlobalStatAmount(StatModifier.Type.AttackDamageIncrease);
    /// <summary>
    /// Keeps the manager's own order, so an expected string such as "102:5 103:1" checks order as
    /// well as content.
    /// </summary>
    static string Ids => string.Join(' ', Runes.GetAllRuneDataList().Select(r => $"{r.RuneId}:{r.Level}"));

    [Fact]
    public void The_server_says_which_runes_there_are()
    {
        Add(101, 2);
        Add(102, 3);
        var dog = game.Hero.Data;
        dog.EquipRune(0, 101);
        dog.EquipRune(1, 102);
        double bonus = AttackBonus;
        // Experience equal to the second requirement must give mastery 3, since mastery starts at
        // 1.
        int third = CurrentGame.Content.Runes.RuneMasteryExpReq[1];
        ((IServerSaveDataHandler)Runes).LoadSaveData(320, JsonNode.Parse($$"""
            {"owned":[102,103,104],"masteryExp":{{third}},"data":{"102":{"color":0,"shape":1,"level":5},"103":{"color":2,"shape":0,"level":1} } }
            """)!);
        // 101 is dropped because "owned" lacks it, 102 rises from 3 to 5, and 104 doesn't appear
        // because it has no entry under "data".
        Assert.Equal(("102:5 103:1", third, 3, 7, 5), (Ids, Runes.RuneMasteryExp, Runes.RuneMastery, Runes.RuneMasteryMaxStar, Runes.HighestRuneLevel));
        // Losing 101 also empties its slot, which then reads 0, while 102 stays where it was worn.
        Assert.Equal([0, 102, 0], dog.EquippedRuneIds);
        Assert.Equal(FormulaCalculations.CalculateRuneStat(5, RunesManager.GetRuneSettings(ColorType.Red, ShapeType.Round).BaseAmount, false), Runes.GetRuneDataById(102)!.GetStat().Amount);
        ((IServerSaveDataHandler)Runes).LoadSaveData(320, new JsonObject { ["nextId"] = 7 });
        // Written before the last fuse.
        ((ILocalSaveDataHandler)Runes).LoadSaveData(320, new JsonObject { ["runeMasteryExp"] = 20 });
        // A server load without "owned" or "masteryExp" leaves both alone, and the 20 in the local
        // save doesn't replace the server's figure.
        Assert.Equal(("102:5 103:1", third), (Ids, Runes.RuneMasteryExp));
    }

    [Fact]
    public void A_rune_that_makes_room_for_another_is_free()
    {
        var (old, next) = (Add(101, 3), Add(102, 3));
        game.Hero.Data.EquipRune(0, 101);
        game.Hero.Data.EquipRune(0, 102);
        Assert.Equal((true, false), (old.EquippedHero == null, next.EquippedHero == null));
    }

    [Fact]
    public void Fusing_keeps_the_first_takes_the_second_and_reaches_its_wearer()
    {
        double withoutRune = AttackBonus;
        var (worn, used) = (Add(101, 3), Add(102, 3));
        Add(103, 1);
        var dog = game.Hero.Data;
        dog.EquipRune(0, 101);
        dog.EquipRune(1, 102);
        // Read by position, the pairs are 101 with 102, 999 with 103 and 103 with 998. Only in the
        // first are both runes owned, so 101 goes from 3 to 4, 102 is used up, and 103 is neither
        // raised nor taken.
        Runes.FuseMultipleRune(new() { upgradedRunes = [101, 999, 103], removedRunes = [102, 103, 998], expReward = 4 });
        Assert.Equal(("101:4 103:1", 4, 4), (Ids, Runes.RuneMasteryExp, Runes.HighestRuneLevel));
        Assert.Equal(withoutRune * (1 + worn.GetStat().Amount), AttackBonus, 4);
        Assert.Null(used.EquippedHero);

        // Several ranks at once list a weak one several times.
        Runes.FuseMultipleRune(new() { expReward = CurrentGame.Content.Runes.RuneMasteryExpReq[0], masteryUpgradedRunes = [103, 102, 103, 103, 103], isMasteryLevelUp = true });
        // 103 is listed four times and climbs from 1 to 5; 102 is gone and is skipped. The 4
        // experience from before plus the first requirement make rank 2 with 4 left over.
        Assert.Equal(("101:4 103:5", 5, 2, 4), (Ids, Runes.HighestRuneLevel, Runes.RuneMastery, Runes.RuneMasteryExpInRank));
    }

    /// One that serves the wearer, and one that serves the team.
    [Theory]
    [InlineData(ColorType.Red, ShapeType.Round)]
    [InlineData(ColorType.Blue, ShapeType.Hexagon)]
    public void The_strongest_runes_leave_nothing_behind_when_they_are_taken_off(ColorType color, ShapeType shape)
    {
        double withoutRunes = AttackBonus;
        var dog = game.Hero.Data;
        for (int slot = 0; slot < 3; slot++) dog.EquipRune(slot, Add(101 + slot, 45 - slot, color, shape).RuneId);
        for (int slot = 0; slot < 3; slot++) dog.UnequipRune(slot);
        // Two decimals leave room for rounding when large bonuses are added and taken away again.
        Assert.Equal(withoutRunes, AttackBonus, 2);
    }

    [Fact]
    public void A_hidden_rune_is_revealed_and_not_doubled()
    {
        var rune = Add(101, 1);
        // Cleared by hand, so that a later true can only come from adding the rune again.
        rune.IsNew = false;
        Runes.HideRune(101);
        Assert.Empty(Runes.GetAllVisibleRuneDataList());
        Add(101, 1);
        Assert.Equal((true, false), (rune.IsNew, rune.IsHidden));
        Add(101, 1);
        Assert.Equal("101:1", Ids);
    }

    /// <summary>
    /// The chosen rune 1 leads although its level is the lowest. Among equals the higher level
    /// comes first here: of the blue ones 3 precedes 2, of the round ones 5 precedes 2.
    /// </summary>
    [Theory]
    [InlineData(RunesManager.SortType.Color, "1 5 3 2 4")]
    [InlineData(RunesManager.SortType.Shape, "1 3 5 2 4")]
    [InlineData(RunesManager.SortType.Level, "1 4 5 3 2")]
    public void Runes_are_sorted_behind_a_chosen_one(RunesManager.SortType order, string expected)
    {
        List<RuneData> runes = [Add(1, 1, ColorType.Green), Add(2, 2, ColorType.Blue), Add(3, 3, ColorType.Blue, ShapeType.Diamond), Add(4, 9, ColorType.Green, ShapeType.Hexagon), Add(5, 4)];
        RunesManager.SortList(runes, order, runes[0]);
        Assert.Equal(expected, string.Join(' ', runes.Select(r => r.RuneId)));
    }

    [Fact]
    public void Levels_strengthen_everybody_and_colours_their_runes()
    {
        Runes.Load();
        var rune = Add(101, 10);
        float plain = rune.GetStat().Amount;
        StatModifier perLevel = new(StatModifier.Type.RuneStarDamageAndHealthIncrease, 0.02f);
        GlobalStatManager.Instance.ApplyStat(perLevel);
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.RuneRedBonusIncrease, 0.5f));
        // One rune of level 10 at 0.02 per level gives 1 + 10 × 0.02 = 1.2, and the red bonus of
        // 0.5 multiplies the red rune's own stat by 1.5.
        Assert.Equal((1.2f, plain * 1.5f), (Runes.RuneLevelDamageAndHealthBoost, rune.GetStat().Amount));
        GlobalStatManager.Instance.RemoveStat(perLevel);
        Assert.Equal(1, Runes.RuneLevelDamageAndHealthBoost);
    }
}
