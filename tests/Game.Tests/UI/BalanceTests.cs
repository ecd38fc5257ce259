/*
 * Checks that a displayed balance follows the player's holdings by the next frame, with its
 * currency's sprite in front.
 */
namespace Trovanites.Game.Tests;

public sealed class BalanceTests : ShellTest
{
    [Theory]
    [InlineData(Util.SpriteType.Gem)]
    [InlineData(Util.SpriteType.MaskDust)]
    [InlineData(Util.SpriteType.Souls)]
    [InlineData(Util.SpriteType.Token)]
    public void A_balance_follows_what_the_player_owns(Util.SpriteType currency)
    {
        var text = PopUpManager.Instance.popupParent.Balance(currency, 0, 0);
        // The changes add up: 7, then 200,007, which is shortened to 200K, then back to 0.
        foreach (var (change, shown) in ((int, string)[])[(7, "7"), (200_000, "200K"), (-200_007, "0")])
        {
            (Player.Gem, Player.MaskDust, Player.Souls, Player.FateToken) = (Player.Gem + change, Player.MaskDust + change, Player.Souls + change, Player.FateToken + change);
            game.Step();
            Assert.Equal(Util.InsertSprite(currency) + shown, text.Value);
        }
    }
}
