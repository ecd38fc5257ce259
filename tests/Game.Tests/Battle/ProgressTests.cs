/*
 * Sets stage, wave and counters of the player by hand, applies a stat where one matters, and
 * compares what the player and the flow make of them. No test here steps the game, so each result
 * must stand as soon as the call returns. Player and stats are static, hence a new game for each
 * case.
 */
namespace Trovanites.Game.Tests;

/// Rules of the player's run, without a battle.
public sealed class ProgressTests : IDisposable
{
    readonly TestGame game = TestGame.WithHeroes();

    static PlayerManager Player => TestGame.Player;
    static void Give(StatModifier.Type stat, float amount) => GlobalStatManager.Instance.ApplyStat(new(stat, amount));

    public void Dispose() => game.Dispose();

    /// <summary>
    /// He waits 15 stages below the highest: 100 gives 85. At 10 that would be below zero, and the
    /// highest stage itself is taken.
    /// </summary>
    [Theory]
    [InlineData(100, 85)]
    [InlineData(120, 105)]
    [InlineData(10, 10)]
    public void The_jester_waits_near_the_highest_stage(int highest, int stage)
    {
        Player.MaxStage = highest;
        Assert.Equal(stage, Player.JesterStage);
    }

    /// <summary>
    /// The highest stage rises only when it is passed: 40 + 3 = 43 lifts 41, while 10 + 1 = 11
    /// leaves 50 alone. A step back to 0 tells nobody, and the wave stays at 6 throughout.
    /// </summary>
    [Theory]
    [InlineData(40, 41, 3, 43, 43, "next progress stage")]
    [InlineData(10, 50, 1, 11, 50, "next progress stage")]
    [InlineData(1, 0, -1, 0, 0, "")]
    public void Stages_tell_what_changed(int stage, int highest, int more, int nowAt, int nowHighest, string told)
    {
        (Player.Stage, Player.MaxStage, Player.CurrentWave) = (stage, highest, 6);
        var events = new List<string>();
        Player.OnEnterNextStage += () => events.Add("next");
        Player.OnProgressUpdated += () => events.Add("progress");
        Player.OnStageUpdated += () => events.Add("stage");
        Player.IncreaseStages(more, 0, 0, false);
        Assert.Equal((nowAt, nowHighest, 6, told), (Player.Stage, Player.MaxStage, Player.CurrentWave, string.Join(' ', events)));
    }

    /// <summary>
    /// With two waves fewer the total is 8, and 6 + 5 = 11 stops there instead of running over.
    /// </summary>
    [Fact]
    public void Fewer_waves_end_a_stage_sooner()
    {
        Give(StatModifier.Type.SkipMonsterWave, 2);
        Player.CurrentWave = 6;
        Player.IncreaseWaves(5, 0, 0, false);
        Assert.Equal((8, 8), (Player.TotalWaves, Player.CurrentWave));
    }

    /// <summary>
    /// The same skip stat is worth less the higher the stage.
    /// </summary>
    [Theory]
    [InlineData(20, 3)]
    [InlineData(60, 2)]
    [InlineData(100, 1)]
    public void A_boss_may_be_worth_several_stages(int stage, int stages)
    {
        Give(StatModifier.Type.SkipMonsterStage, 100);
        Assert.Equal(stages, TestGame.Flow.GetStagesIncreased(stage));
    }

    /// <summary>
    /// With 100 as the highest stage the jester waits at 85. From 82, 83 and 84 even a skip of 9999
    /// gives just 3, 2 and 1, so the player lands on him exactly.
    /// </summary>
    [Fact]
    public void Nobody_skips_the_jester()
    {
        Give(StatModifier.Type.SkipMonsterStage, 9999);
        (Player.Prestige, Player.MaxStage) = (1, 100);
        Assert.Equal([3, 2, 1], ((int[])[3, 2, 1]).Select(static before => TestGame.Flow.GetStagesIncreased(Player.JesterStage - before)));
    }

    /// <summary>
    /// One kill uses up the drop at 12, so the next is due at 37, not at 36, and not while 20 masks
    /// wait. Without drops the last kill counts: after 120 the next comes at 140, not at 130.
    /// </summary>
    [Theory]
    // Drop stages, killed, stage, highest stage, last beyond them, waiting masks.
    [InlineData("12 37", 1, 36, 90, 0, 0, false)]
    [InlineData("12 37", 1, 37, 90, 0, 0, true)]
    [InlineData("12 37", 1, 37, 90, 0, 20, false)]
    [InlineData("", 0, 140, 140, 120, 0, true)]
    [InlineData("", 0, 120, 120, 120, 0, false)]
    [InlineData("", 0, 130, 140, 120, 0, false)]
    public void Mask_monsters_come_where_the_server_put_them_and_then_every_twenty_stages(string drops, int killed, int stage, int highest, int last, int waiting, bool comes)
    {
        Player.maskDropStages = [.. drops.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];
        Player.AddMaskMonsterKilled(killed);
        if (last > 0)
        {
            // The kill is booked at the stage where the player stands, so the stage must be set
            // first; the real one follows below.
            Player.Stage = last;
            Player.AddMaskMonsterKilled(1);
        }
        (Player.Stage, Player.MaxStage, Player.UnidentifiedMasks) = (stage, highest, waiting);
        Assert.Equal(comes, Player.IsMaskMonsterWave);
    }

    /// <summary>
    /// Asking can change the count. At stage 70 of 100 the answer is no and the 101 are kept; at 60
    /// it is yes and the count starts again from 0.
    /// </summary>
    [Fact]
    public void After_a_hundred_failures_a_void_monster_is_certain()
    {
        (Player.Stage, Player.MaxStage, Player.VoidMonsterPityCount) = (70, 100, 101);
        Assert.False(Player.IsVoidMonsterWave());
        Assert.Equal(101, Player.VoidMonsterPityCount);
        Player.Stage = 60;
        Assert.True(Player.IsVoidMonsterWave());
        Assert.Equal(0, Player.VoidMonsterPityCount);
    }

    /// <summary>
    /// A hundred points are taken off once per call: 95 + 10 leaves 5, but 5 + 245 = 250 leaves
    /// 150. Of the tokens, 4 moved less 1 paid leave 3, and the four calls may give only two
    /// notices.
    /// </summary>
    [Fact]
    public void Points_and_tokens_count_as_they_should()
    {
        Player.AddChestPoints(95);
        Player.AddChestPoints(10);
        Assert.Equal(5, Player.ChestPoints);
        Player.AddChestPoints(245);
        Assert.Equal(150, Player.ChestPoints);
        int told = 0;
        Player.OnFateTokenUpdated += () => told++;
        Player.MoveDeeplinkTokenToRealToken();
        Player.AddFateTokenDeeplink(4);
        Player.MoveDeeplinkTokenToRealToken();
        Player.PrestigeSlotIndex = 0;
        Player.AddFateToken(-1, nextPrestige: true);
        Assert.Equal((3, 0, 1, 2), (Player.FateToken, Player.FateTokenDeeplink, Player.PrestigeSlotIndex, told));
    }
}
