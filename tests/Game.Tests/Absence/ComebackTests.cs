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
        var gold = TestGame.Player.Gold;
        game.Tap(Window.claimButton.GameObject);
        game.Run(3);
        Assert.Equal(100, ((TestGame.Player.Gold - gold) / TestGame.Player.GetCurrentStageMonsterGold()).ToDouble(), 1.0);
        CloseFor(4);
        Assert.Null(Window);
    }
}
