/*
 * Tests how `StatModifierContainer` adds up permanent modifiers and timed buffs, and how
 * `GlobalStatManager` spreads them over its containers. Modifiers are live objects: changing one's
 * amount changes the container that holds it. The game's clock is run by hand to let buffs end.
 * Attack damage is multiplied and rests at 1, attack speed is summed and rests at 0, which
 * explains the different expected values.
 */
using static Trovanites.Rules.StatModifier.Type;

namespace Trovanites.Game.Tests;

public sealed class StatTests : IDisposable
{
    readonly TestGame game = new();
    readonly StatModifierContainer stats = new GameObject("Fighter").Add<StatModifierContainer>();

    public void Dispose() => game.Dispose();

    static StatModifier[] Of(StatModifier.Type type, float amount) => [new(type, amount)];

    [Fact]
    public void Permanent_modifiers_count_once_and_follow_their_amount()
    {
        var told = new List<StatModifier.Type>();
        stats.OnStatsUpdated += (type, _) => told.Add(type);
        // `a` and `b` have equal amounts but are two objects, and both count; the same object
        // added again is refused.
        StatModifier a = new(AttackDamageIncrease, 0.5f), b = new(AttackDamageIncrease, 0.5f), nothing = new(AttackSpeedIncrease, 0);

        Assert.True(stats.AddPermanentStat(a));
        Assert.False(stats.AddPermanentStat(a));
        stats.AddPermanentStat(b);
        stats.AddPermanentStat(nothing);
        // 1.5 × 1.5 = 2.25. Two events were told: neither the refused `a` nor the modifier of 0
        // raises one.
        Assert.Equal(2.25, stats.GetStatAmount(AttackDamageIncrease), 6);
        Assert.Equal(2, told.Count);

        // 1.5 × 2 = 3, without adding `b` again.
        b.UpdateAmount(1);
        Assert.Equal(3, stats.GetStatAmount(AttackDamageIncrease), 6);
        stats.RemovePermanentStat(a);
        stats.RemovePermanentStat(b);
        Assert.False(stats.RemovePermanentStat(b));
        // Once removed, a modifier has lost its tie to the container, so the 9 must not show.
        b.UpdateAmount(9);
        Assert.Equal(1, stats.GetStatAmount(AttackDamageIncrease), 6);
    }

    /// <summary>
    /// The first buff is 0.2 for 10 seconds. A weaker one two seconds later leaves the amount at
    /// 0.2 but still moves the end, so the full 10 seconds are left again.
    /// </summary>
    [Theory]
    [InlineData(0.1f, 0.2, 10)]
    [InlineData(0.3f, 0.3, 10)]
    public void Of_most_buffs_the_stronger_counts_until_the_latest_end(float second, double amount, double left)
    {
        stats.AddBuff(BuffType.SpeedStag, Of(AttackSpeedIncrease, 0.2f), 10, false);
        game.Run(2);
        stats.AddBuff(BuffType.SpeedStag, Of(AttackSpeedIncrease, second), 10, false);
        Assert.Equal(amount, stats.GetStatAmount(AttackSpeedIncrease), 6);
        Assert.Equal(left, stats.GetBuffRemainingDuration(BuffType.SpeedStag), 3);

        game.Run(9.9);
        Assert.Equal(1, stats.GetBuffsCount);
        game.Run(0.2);
        Assert.Equal(0, stats.GetBuffsCount);
        Assert.Equal(0, stats.GetStatAmount(AttackSpeedIncrease), 6);
    }

    [Fact]
    public void Stacking_debuffs_end_one_by_one()
    {
        // Each weakening keeps its own end: 0.9 × 0.9 = 0.81, and after the first second one 0.9
        // remains.
        stats.AddBuff(BuffType.Weaken, Of(AttackDamageReduction, 0.1f), 1, false);
        stats.AddBuff(BuffType.Weaken, Of(AttackDamageReduction, 0.1f), 2, false);
        Assert.Equal((0.81, 2, true), (Math.Round(stats.GetStatAmount(AttackDamageReduction), 6), stats.GetBuffCount(BuffType.Weaken), stats.HasDebuffs));
        game.Run(1.1);
        Assert.Equal(0.9, stats.GetStatAmount(AttackDamageReduction), 6);
    }

    [Fact]
    public void A_modifier_that_changes_during_its_buff_leaves_nothing_behind()
    {
        var modifier = Of(AttackDamageIncrease, 0.5f);
        stats.AddBuff(BuffType.DamageDog, modifier, 1, false);
        // The buff went in with 0.5 and ends with 3. Taking away anything but its present effect
        // would leave the stat off 1.
        modifier[0].UpdateAmount(3);
        game.Run(1.1);
        Assert.Equal(1, stats.GetStatAmount(AttackDamageIncrease), 6);
    }

    [Fact]
    public void Death_spares_lasting_buffs_and_a_pause_all()
    {
        GameManager.createInstance();
        // The container in the field was made before there was a `GameManager`, so this test makes
        // its own afterwards.
        var fighter = new GameObject("Fighter").Add<StatModifierContainer>();
        game.Step();
        fighter.AddBuff(BuffType.SpeedDog, Of(AttackSpeedIncrease, 1), 5, true);
        fighter.AddBuff(BuffType.HealPet, Of(RegenerateHealth, 1), 5, false);
        GameManager.Instance.TogglePause(true);
        // Even a clearing of all buffs does nothing during the pause, and the 20 seconds don't
        // count against the five.
        fighter.ClearBuffs(true);
        game.Run(20);
        Assert.Equal(2, fighter.GetBuffsCount);
        // By a shot that was on its way.
        fighter.AddBuff(BuffType.Stun, Of(Stun, 1), 3, false);

        GameManager.Instance.TogglePause(false);
        Assert.Equal((5, 3), (fighter.GetBuffRemainingDuration(BuffType.SpeedDog), fighter.GetBuffRemainingDuration(BuffType.Stun)));
        // Here the last argument of `AddBuff` tells: the one added with true stays, the other two
        // go.
        fighter.ClearBuffs(false);
        Assert.Equal(1, fighter.GetBuffsCount);
        game.Run(5.1);
        Assert.Equal(0, fighter.GetBuffsCount);
    }

    [Fact]
    public void Global_stats_stand_on_the_side_where_they_act()
    {
        GlobalStatManager.createInstance();
        var global = GlobalStatManager.Instance;
        global.ApplyStat(new(MonsterGoldIncrease, 1));
        global.ApplyStat(new(BossTimerIncrease, 5));
        global.ApplyBuff(BuffType.GoldMouse, new StatModifier(MonsterGoldIncrease, 1), 5);
        // The permanent 1 and the buff's 1 make 2 for gold. The boss timer counts in the whole,
        // yet the enemies' container stays at 0.
        Assert.Equal((2.0, 5.0), (global.GetStatAmount(MonsterGoldIncrease), global.GetStatAmount(BossTimerIncrease)));
        Assert.Equal((2.0, 0.0), (global.StatContainer.GetStatAmount(MonsterGoldIncrease), global.EnemyStatContainer.GetStatAmount(BossTimerIncrease)));
    }
}
