/*
 * Tests the goods other than dropped coins: gems, souls, dust, tokens and points that fly to a
 * counter. `Send` starts one kind of flight by name, and `Wallet` puts all that the player owns
 * into one line to compare. What is still in the air is owed as a promise in `Pending`; `Settle`
 * pays it at once, and the flight must not pay it again when it lands.
 */
using System.Numerics;
using static Trovanites.Game.CurrencyManager;

namespace Trovanites.Game.Tests;

public sealed class PickUpTests : ShellTest
{
    static CurrencyManager Currency => CurrencyManager.Instance;
    static Text Counter => HUDUIManager.Instance.GemText;

    /// What there is: "gem 7 dust 3".
    static string Wallet => string.Join(' ', new (string Name, double Amount)[]
    {
        ("gem", Player.Gem), ("won gem", Player.InventoryGem), ("soul", Player.Souls), ("won soul", Player.InventorySouls),
        ("dust", Player.MaskDust), ("token", Player.FateToken), ("gold", Player.Gold.ToDouble()),
    }.Where(static i => i.Amount != 0).Select(static i => $"{i.Name} {Math.Round(i.Amount, 3)}"));

    /// Total and most pieces → shares, with the rest on the first ones and on the last.
    [Theory]
    [InlineData(7, 3, "3 2 2", "2 2 3")]
    [InlineData(2, 20, "1 1", "1 1")]
    [InlineData(0, 20, "", "")]
    [InlineData(-5, 20, "", "")]
    public void Amounts_are_shared_whole(long total, int most, string first, string last) =>
        Assert.Equal((first, last), (string.Join(' ', Share(total, most)), string.Join(' ', Share(total, most, restOnLast: true))));

    /// <summary>
    /// Sends 7 of something in at most three pieces. The names are those of the test's rows; an
    /// unknown one does nothing, so a row that expects an empty wallet would pass with a misspelt
    /// name.
    /// </summary>
    static void Send(string what)
    {
        var (at, most, target) = (Vector3.Zero, 3, new Vector3(300, 300, 0));
        switch (what)
        {
            case "circle gems": Currency.CreateCircleGemExplosion(7, most, at, at, 500, ExplosionType.Burst, isUI: true); break;
            case "rectangle gems": Currency.CreateRectangleGemExplosion(7, most, new(at, 200, 10), new(at, 700, 700), ExplosionType.Jump, flight: new(HasOwnStart: true)); break;
            case "gem sequence": Currency.CreateFlyingGemSequence(7, most, at, Counter, isUI: true, unscaledTime: true, 0.3f); break;
            case "raining gems": Currency.CreateCircleGemExplosion(7, most, at, at, 500, ExplosionType.Rain); break;
            case "souls": Currency.CreateSoulExplosion(7, most, at, new(at, 700, 700), null, unscaledTime: true, 0.2f, 0.2f, 0, addCurrency: true); break;
            case "shown souls": Currency.CreateSoulExplosion(7, most, at, new(at, 700, 700), Counter, unscaledTime: true, 0.2f, 0.2f, 0, addCurrency: false); break;
            case "soul sequence": Currency.CreateFlyingSoulSequence(7, most, at, Counter, isUI: true, unscaledTime: false, 0.3f); break;
            case "dust": Currency.CreateMaskDustExplosion(7, most, at, new(at, 800, 500), target, true); break;
            case "dust sequence": Currency.CreateFlyingDustSequence(7, most, at, Counter, unscaledTime: true, 0.3f, 0.2f, 0.78f, dustIsAdded: false); break;
            case "added dust sequence": Currency.CreateFlyingDustSequence(7, most, at, Counter, unscaledTime: true, 0.3f, 0.2f, 0.78f, dustIsAdded: true); break;
            case "token currency": Currency.CreateCircleCurrencyExplosion(CurrencyType.Token, 7, most, at, at, 200, Counter, isUI: true, unscaledTime: false, 0.25f); break;
            case "event currency": Currency.CreateCircleCurrencyExplosion(CurrencyType.EventCurrency, 7, most, at, at, 200, Counter, isUI: true, unscaledTime: false, 0.25f); break;
            // Says 1000 but pays 7: what `totalAmountLong` gives is what reaches the player.
            case "gold sequence": Currency.CreateFlyingCurrencySequence(CurrencyType.Gold, 1000, most, at, Counter, isUI: true, unscaledTime: true, 0.3f, totalAmountLong: 7); break;
        }
    }

    /// Nothing is paid early, and everything when the game ends before the landing.
    [Theory]
    [InlineData("circle gems", "gem 7")]
    [InlineData("rectangle gems", "gem 7")]
    [InlineData("gem sequence", "won gem 7")]
    [InlineData("raining gems", "")]
    [InlineData("souls", "soul 7")]
    [InlineData("shown souls", "")]
    [InlineData("soul sequence", "won soul 7")]
    [InlineData("dust", "")]
    [InlineData("dust sequence", "dust 7")]
    [InlineData("added dust sequence", "")]
    [InlineData("token currency", "token 7")]
    [InlineData("event currency", "")]
    [InlineData("gold sequence", "gold 7")]
    public void Goods_are_paid_once_when_they_land(string what, string wallet)
    {
        // The gold owned at the start would show in `Wallet`.
        Player.Gold = 0;
        Send(what);
        game.Run(0.1);
        // Nothing may be paid at the start of the flight.
        Assert.Equal("", Wallet);
        game.Run(2.5);
        Assert.Equal(wallet, Wallet);
        // False means that nothing was owed any more: the landing has redeemed its own promise.
        Assert.False(Pending.Settle());

        Send(what);
        game.Run(0.2);
        // Stands for a game that ends in mid-flight. Both sendings are now paid, so 7 becomes 14,
        // and an empty wallet stays empty.
        Pending.Settle();
        string landed = Wallet;
        Assert.Equal(wallet.Replace("7", "14"), landed);
        // The pieces still in the air land now, and the wallet must not change.
        game.Run(2.5);
        Assert.Equal(landed, Wallet);
    }

    /// <summary>
    /// The failing promise comes first on purpose: the second is paid nonetheless, and the
    /// exception ends up in `game.Faults` instead of leaving `Settle`.
    /// </summary>
    [Fact]
    public void One_promise_that_fails_costs_no_other()
    {
        Player.Gold = 0;
        Pending.Promise(static () => throw new InvalidOperationException("Nobody is there"));
        Pending.Promise(static () => Player.AddGold(7));
        Assert.True(Pending.Settle());
        Assert.Equal("gold 7", Wallet);
        Assert.Single(game.Faults);
        // This fault was expected, so it is taken off the list again.
        game.Faults.Clear();
    }

    [Fact]
    public void Each_point_tells_of_its_landing()
    {
        // One counter for each of the five kinds of landing.
        var (at, told) = (Vector3.Zero, new int[5]);
        Currency.OnMaskDustEffectDone += () => told[0]++;
        Currency.OnHeroTalentPointEffectDone += () => told[1]++;
        Currency.CreateMaskDustExplosion(100, 20, at, new(at, 800, 500), at, true);
        Currency.CreateHeroTalentPointExplosion(3, 20, at, new(at, 800, 300), at, true);
        Currency.CreateChestPointExplosion(10, 10, at, new(at, 800, 500), at, true, () => told[2]++);
        Currency.CreateFlyingVipPointSequence(10, 3, at, at, true, () => told[3]++, 0, ExplosionType.Fly, 0.7f);
        Currency.CreateVipPointExplosion(2, 9, at, new(at, 800, 500), at, true, () => told[4]++, ExplosionType.Burst);
        game.Run(2);
        // The calls count pieces, not amounts: 100 dust in at most 20 pieces tells 20 times, 10
        // points in at most 3 pieces 3 times. Where the amount is smaller than the limit, as with
        // 2 of at most 9, there are just 2.
        Assert.Equal([20, 3, 10, 3, 2], told);
    }
}
