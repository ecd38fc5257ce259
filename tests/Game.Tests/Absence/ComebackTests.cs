/*
 * Checks that an absence of more than three days brings the ComebackPopUp, and that its gift can
 * be claimed only once. The constructor starts a game in folder, and CloseFor closes it and loads
 * it again the given number of days later.
 */
namespace Trovanites.Game.Tests;

public sealed class ComebackTests : RestartTest
{
    public ComebackTests() => game = TestGame.Started(20, folder: folder);

    void CloseFor(double days)
    {
        game = TestGame.Returned(folder, game.Close().AddDays(days));
        game.Run(0.5);
    }

    static ComebackPopUp? Window => PopUpManager.Instance.GetFirstPopUp() as ComebackPopUp;

    [Fact]
    public void Whoever_comes_back_after_three_days_gets_a_charm_once()
    {
        CloseFor(2.9);
        Assert.Null(Window);
        CloseFor(3.1);
        Assert.NotNull(Window);
        // The game ends before it is taken.
        CloseFor(0.1);
        Assert.NotNull(Window);
        var gold = TestGame.Player.Gold;
        game.Tap(Window.claimButton.GameObject);
        game.Run(3);
        // What was gained, divided by the gold of one monster of the current stage, must come to
        // the perk's goldMultiplier.
        Assert.Equal(((GoldPerk)PerksManager.Instance.AllPerks[0]).goldMultiplier, ((TestGame.Player.Gold - gold) / TestGame.Player.GetCurrentStageMonsterGold()).ToDouble(), 1.0);
        CloseFor(4);
        Assert.Null(Window);
    }

    [Fact]
    public void A_start_that_is_cut_short_does_not_cost_it()
    {
        var end = game.Close();
        game = new(folder);
        game.Host.UtcNow = end.AddDays(4);
        game.Begin();
        // This game is closed as soon as it has loaded, so the window must still come at the next
        // start, a mere 0.1 days later.
        game.RunUntil(static () => GameManager.isInstanceReady && GameManager.Instance.IsLoadCompleted);
        CloseFor(0.1);
        Assert.NotNull(Window);
    }

    [Fact]
    public void Who_had_minimised_the_game_gets_it_at_the_next_start()
    {
        game.Away(4 * 86400);
        game.Run(1);
        CloseFor(0.1);
        Assert.NotNull(Window);
    }
}
