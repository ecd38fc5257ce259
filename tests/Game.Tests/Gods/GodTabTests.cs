/*
 * Checks the god tab on a started game: what a row offers for a given amount of gold, and that
 * steps and talents bought by taps survive a restart. Row and God are looked up at each use, so
 * they lead to the new game's objects after Reopen has replaced the game.
 */
using Status = Trovanites.Game.UpgradeButton.Status;

namespace Trovanites.Game.Tests;

public sealed class GodTabTests : RestartTest
{
    static PlayerManager Player => TestGame.Player;
    static GodUpgradeUI Tab => UIManager.Instance.GetMenuUI<GodUpgradeUI>();
    static GodUpgradeUIListItem Row => Tab.listItems[0];
    static God God => Row.AssignedGod;

    public GodTabTests()
    {
        game = TestGame.Started(folder: folder);
        Open();
    }

    void Open()
    {
        UIManager.Instance.ShowUpgradeMenuByIndex((int)UIManager.MenuType.God);
        game.Run(1);
    }

    /// <summary>
    /// Adds the difference, which is negative when the player has more than wanted.
    /// </summary>
    static void SetGold(double amount) => Player.AddGold(amount - Player.Gold);

    /// Steps bought, gold in prices of the next step → affordable level-ups and steps after them, the button's look.
    [Theory]
    [InlineData(0, 0.99, 0, 0, Status.DISABLED)]
    [InlineData(0, 1, 1, 0, Status.UNLOCK)]
    [InlineData(0, 99, 1, 0, Status.UNLOCK)]
    [InlineData(1, 4.01, 0, 2, Status.UPGRADE)]
    // A third of the next price, the next, and three times as much.
    [InlineData(5, 13.01, 1, 1, Status.UPGRADE)]
    [InlineData(6, 0.99, 0, 0, Status.DISABLED)]
    [InlineData(6, 1.01, 1, 0, Status.LEVELUP_TALENTPOINT)]
    // Nothing follows the last level.
    [InlineData(24, 1e9, 1, 0, Status.LEVELUP_TALENTPOINT)]
    [InlineData(25, 0, 0, 0, Status.DISABLED)]
    public void A_row_tells_what_the_gold_pays_for(int steps, double gold, int levelUps, int stepsAfter, Status look)
    {
        for (int i = 0; i < steps; i++) God.Upgrade();
        // Each price is three times the one before. After 5 steps, 13.01 prices pay 1 + 3 for the
        // level-up and 9 for one step after it.
        SetGold(God.CostOf(false).ToDouble() * gold);
        Assert.Equal((levelUps, stepsAfter, look), (Row.TotalAvailableLevelUp, Row.TotalAvailableUpgrades, Row.upgradeButton.CurrentStatus));
    }

    [Fact]
    public void Gold_becomes_steps_and_both_are_kept()
    {
        SetGold(1e6);
        game.Tap(Row.upgradeButton.GameObject);
        game.Run(2);
        game.Tap(Row.upgradeButton.GameObject);
        Assert.Equal((1, 1), (God.Level, God.Exp));
        game.Tap(Tab.upgradeMaxButton!.GameObject);
        SetGold(1e7);
        // Read before the tap, since the purchase changes the price.
        var spent = God.CostOf(true);
        game.Tap(Row.upgradeButton.GameObject);
        Assert.Equal((2, 0, true), (God.Level, God.Exp, God.NewTalentIsUnlocked));
        Assert.Equal(1e7 - spent.ToDouble(), Player.Gold.ToDouble(), 1.0);

        game.Run(1);
        game.Tap(Row.infoButton.GameObject);
        game.Run(1.5);
        var window = (GodInfoPopUp)PopUpManager.Instance.GetFirstPopUp()!;
        // The second offer of the first tier is talent 1, which is what slot 0 of TalentUnlock
        // holds afterwards.
        game.Tap(window.talentTreeUI.offers[1].selectButton.GameObject);
        game.Run(2);
        Assert.Equal((1, false), (God.TalentUnlock[0], God.NewTalentIsUnlocked));

        // Taken before the restart; the cooldown shows whether a bonus that touches it was lost or
        // counted twice in loading.
        var (gold, cooldown) = (Player.Gold, game.Hero.AttackCooldown);
        Reopen();
        Assert.Equal((2, 0, 1), (God.Level, God.Exp, God.TalentUnlock[0]));
        Assert.Equal((gold, cooldown), (Player.Gold, game.Hero.AttackCooldown));
    }

    void Reopen() => game = TestGame.Returned(folder, game.Close());
}
