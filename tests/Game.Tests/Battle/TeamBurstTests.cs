/*
 * Checks that one blow of pierce damage carries on through wave after wave until it is spent.
 * Begin sets up the same battle each time, and Burst strikes and lets the battle settle. The long
 * test first clears the waves singly to learn the right stage, wave and gold, then starts a second
 * game and strikes once.
 */
using WaveType = Trovanites.Game.GameManager.WaveType;

namespace Trovanites.Game.Tests;

public sealed class TeamBurstTests : IDisposable
{
    const int Seen = 5, Start = 41;

    TestGame game = Begin();

    static PlayerManager Player => TestGame.Player;
    static MonstersManager Enemies => TestGame.Enemies;
    static GameManager Flow => TestGame.Flow;
    static OrbsRailUIView Rail => TestGame.Rail;
    static bool IsBossWave => Flow.CurrentWaveType is WaveType.Boss or WaveType.MiniBoss;

    /// On the second wave of a stage that only plain monsters live on.
    static TestGame Begin()
    {
        var game = TestGame.Started(Start, 1);
        Player.maskDropStages = [];
        Player.DefeatedJester();
        GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GoldenMonsterChanceIncrease, -1));
        // All waves of a later area are worth the same.
        AreaManager.Instance.LoadNextArea(1);
        game.Run(1);
        game.Clear();
        game.Run(3);
        // Gold starts from nothing, so whatever the player holds later was earned by the waves
        // under test.
        Player.Gold = 0;
        Rail.ToggleOrbSpawn(false);
        Rail.DebugClearOrbs();
        return game;
    }

    public void Dispose()
    {
        Assert.Empty(game.Faults);
        game.Dispose();
    }

    static BigFloat WaveHealth => Enemies.GetAllTargets(false).Aggregate((BigFloat)0, static (sum, m) => sum + m.CurrentHealth);
    static BigFloat Cost(int stage, bool isBoss) => FormulaCalculations.CalculateMonsterHealth(stage, isBoss ? MonsterType.Boss : MonsterType.Normal);

    void Burst(BigFloat damage)
    {
        Flow.DealPierceDamage(damage);
        game.RunUntil(static () => !TutorialManager.Instance.IsTutorialRunning && Flow.CurrentGameScene == GameManager.GameScene.Battle);
        game.Run(2);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(5)]
    [InlineData(8)]
    [InlineData(30)]
    public void It_comes_as_far_as_the_heroes_wave_by_wave_and_earns_the_same(int waves)
    {
        BigFloat damage = WaveHealth, unseen = 0;
        for (int i = 1; i <= waves; i++)
        {
            // The first wave is measured on the field; each later one is added by formula just
            // before it is cleared, while stage and wave type still belong to it.
            if (i > 1) damage += Cost(Player.Stage, IsBossWave);
            if (i > Seen) unseen += FormulaCalculations.CalculateMonsterGold(Player.Stage, IsBossWave ? MonsterType.Boss : MonsterType.Normal, 1, GlobalStatManager.Instance);
            // With 8 waves, what the player holds after wave 5 is taken over here, and waves 6, 7
            // and 8 are added by the line above.
            if (i == Seen + 1) unseen += Player.Gold;
            game.Clear();
            game.Run(3);
        }
        var reached = (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType);
        double gold = (waves > Seen ? unseen : Player.Gold).ToDouble();
        game.Dispose();

        game = Begin();
        // The small surplus keeps rounding from leaving the last monster barely alive.
        Burst(damage * 1.00001);
        Assert.Equal(reached, (Player.Stage, Player.CurrentWave, Flow.CurrentWaveType));
        Assert.Equal(1, Player.Gold.ToDouble() / gold, 1e-4);
        Assert.True(Enemies.MonsterCount > 0);
    }

    [Fact]
    public void Too_weak_for_the_wave_it_strikes_everybody_five_times()
    {
        var before = Enemies.GetAllTargets(false);
        var damage = WaveHealth / 2;
        int hits = 0;
        before[0].OnHealthUpdated += _ => hits++;
        Burst(damage);
        Assert.Equal((Start, 2, 5), (Player.Stage, Player.CurrentWave, hits));
        // Half of the wave's health H was dealt, so H/2 of H remains, which is 0.5: the five hits
        // share the blow between them.
        Assert.Equal(0.5, (WaveHealth / (damage * 2)).ToDouble(), 0.01);
    }
}
