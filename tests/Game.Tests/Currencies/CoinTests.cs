/*
 * Tests gold that flies as coins and is paid as they land. The constructor brings the game to a
 * quiet state with no gold, then writes down the balance after each change in `landed`; `Drop`
 * sets coins off, and the tests run the clock up to and past the landing.
 */
using System.Numerics;

namespace Trovanites.Game.Tests;

public sealed class CoinTests : IDisposable
{
    readonly TestGame game = TestGame.Started(2);
    readonly List<double> landed = [];

    static CurrencyManager Currency => CurrencyManager.Instance;

    public CoinTests()
    {
        // The order matters: gold that comes in during the five seconds is wiped, and listening
        // starts after that, so `landed` begins empty.
        TestGame.Enemies.PrestigeReset();
        game.Run(5);
        TestGame.Player.Gold = 0;
        TestGame.Player.OnGoldUpdated += () => landed.Add(TestGame.Player.Gold.ToDouble());
    }

    public void Dispose() => game.Dispose();

    static void Drop(double gold, int coins, CurrencyManager.ExplosionType type = CurrencyManager.ExplosionType.Jump, bool isHeld = false) =>
        Currency.CreateRectangleCoinExplosion(gold, coins, Vector3.Zero, new(new(0, -100, 0), 300, 50), type, isPauseFly: isHeld);

    /// <summary>
    /// Shares are whole, with the rest on the first coins: 10 in four is 3, 3, 2, 2, so the balance
    /// goes 3, 6, 8, 10. There are no more coins than gold, and 0.3 gives none. The tenfold row
    /// asks for 4 coins but gets 20.
    /// </summary>
    [Theory]
    [InlineData(3, 20, 1, "1 2 3")]
    [InlineData(10, 4, 1, "3 6 8 10")]
    [InlineData(119, 20, 1, "20 coins 119")]
    [InlineData(100, 4, 10, "20 coins 1000")]
    [InlineData(0, 4, 1, "")]
    [InlineData(0.3, 4, 1, "")]
    [InlineData(7e30, 12, 1, "12 coins 7E+30")]
    public void Coins_pay_their_shares_as_they_land(double gold, int coins, int times, string balance)
    {
        // A chance of 1 makes the extra gold certain.
        if (times > 1) GlobalStatManager.Instance.ApplyStat(new(StatModifier.Type.GetExtraGoldChance, 1));
        Drop(gold, coins);
        game.Run(1);
        Assert.Empty(landed);
        game.Run(1.2);
        Assert.Equal(balance, landed.Count > 10 ? $"{landed.Count} coins {landed[^1]:G6}" : string.Join(' ', landed));
    }

    /// <summary>
    /// `Fly` is for show and pays nothing by itself.
    /// </summary>
    [Theory]
    [InlineData(CurrencyManager.ExplosionType.Burst, 5)]
    [InlineData(CurrencyManager.ExplosionType.Rain, 5)]
    [InlineData(CurrencyManager.ExplosionType.Fly, 0)]
    public void Every_kind_arrives(CurrencyManager.ExplosionType type, int gold)
    {
        Drop(5, 5, type);
        game.Run(3);
        Assert.Equal(gold, TestGame.Player.Gold.ToDouble());
    }

    [Theory]
    [InlineData(12, 0)]
    [InlineData(25, 1)]
    public void A_heap_has_a_sound_of_its_own(int coins, int sounds)
    {
        AudioManager.Instance.isLogging = true;
        // Counts down from the expected number, so 0 at the end means exactly that many, neither
        // fewer nor more.
        Log.OnLine += (_, line, _) => { if (line.Contains("SFX_GOLD_HEAP")) sounds--; };
        Drop(1000, coins, CurrencyManager.ExplosionType.Burst);
        game.Run(3);
        Assert.Equal(0, sounds);
    }

    [Fact]
    public void Held_coins_wait_for_the_lesson()
    {
        Drop(5, 5, isHeld: true);
        game.Run(4);
        // Held coins are kept in `tutorialGold` and pay nothing, however long they wait.
        Assert.Equal((5, 0.0), (Currency.tutorialGold.Count, TestGame.Player.Gold.ToDouble()));
        Currency.ResumeGoldCoinsTween();
        game.Run(0.9);
        Assert.Equal(0, TestGame.Player.Gold.ToDouble());
        game.Run(0.2);
        Assert.Equal(5, TestGame.Player.Gold.ToDouble());
    }

    [Fact]
    public void The_higher_the_farther_back()
    {
        // Between heights of -580 and 500 the depth goes evenly from 100 to 990, so -40, the
        // middle, gives 545; beyond that it is held at the ends.
        Assert.Equal([990, 990, 545, 100, 100], new float[] { 600, 500, -40, -580, -700 }.Select(y => CurrencyManager.CalculateZPos(new(0, y, 0)).Z));
    }
}
