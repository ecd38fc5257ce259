/*
 * Checks how the game is covered while a question to the server is open, and how it is released
 * afterwards. The constructor builds a game over a network that can be made to fail, then gives
 * the player 100 gems and a hero with three spent talent points. Confirm pays for a reset and
 * returns while the answer is still due; other tests refuse the connection or use the cover
 * directly.
 */
using System.Text.Json.Nodes;
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class AskingTests : IDisposable
{
    /// <summary>
    /// Set by the callback that the constructor of TestGame is given, so it can be used once that
    /// constructor has returned.
    /// </summary>
    FaultyNetwork network = null!;
    readonly TestGame game;

    static HeroData Dog => TestGame.Heroes.GetHeroDataByHeroId(TestGame.Dog)!;
    /// <summary>
    /// A disabled back button is taken as the sign that the screen is covered.
    /// </summary>
    static bool IsCovered => !UIManager.Instance.IsBackButtonEnabled;

    public AskingTests()
    {
        game = new(null, server => network = new(server));
        game.Load(isNew: true);
        game.Server.Give(gems: 100);
        Dog.IncreasePassiveSkillPoints(3);
        for (int i = 0; i < 3; i++) Dog.UpgradePassiveSkill(1);
    }

    public void Dispose() => game.Dispose();

    ResetSkillPopUp Confirm()
    {
        var pop = (ResetSkillPopUp)PopUpManager.Show(HERO_TALENT_RESET, Dog);
        game.Run(0.3);
        game.Tap(pop.yesButton.GameObject);
        // The cover must already be there right after the tap, before the answer has had time to
        // arrive.
        Assert.True(IsCovered);
        return pop;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_paid_for_arrives_though_its_window_has_gone(bool isClosed)
    {
        var pop = Confirm();
        int shown = 0;
        pop.OnReset = points => shown += points;
        if (isClosed) PopUpManager.Instance.TerminateAllPop();
        game.Run(1);
        // The reset costs 10 of the 100 gems and returns the three points whether or not the
        // window is still open. Only the callback of the closed window stays silent, so shown
        // remains 0 there.
        Assert.Equal((90, 3, isClosed ? 0 : 3, false, false), (TestGame.Player.Gem, Dog.PassiveSkillPoints, shown, pop.Exists(), IsCovered));
    }

    [Fact]
    public void A_refusal_leaves_the_window_as_it_was()
    {
        network.IsConnectionReachable = false;
        var pop = (ResetSkillPopUp)PopUpManager.Show(HERO_TALENT_RESET, Dog);
        game.Run(0.3);
        game.Tap(pop.yesButton.GameObject);
        Assert.IsType<InternetRequiredPopUp>(PopUpManager.Instance.GetFirstPopUp());
        Assert.Equal((100, 3, true, true, false), (TestGame.Player.Gem, Dog.SpentPassiveSkillPoints, pop.Exists(), pop.yesButton.IsEnabled, IsCovered));
    }

    [Fact]
    public void The_answer_to_one_question_doesnt_release_the_game_for_another()
    {
        // Two covers are open at once. The screen comes free only when both have been answered, so
        // answering the first changes nothing visible.
        var (first, second) = (UIManager.Cover<int>(static _ => { }), UIManager.Cover<int>(static _ => { }));
        first(0);
        Assert.True(IsCovered);
        second(0);
        Assert.False(IsCovered);
    }

    [Fact]
    public void A_question_that_cant_be_asked_releases_the_game()
    {
        // The question throws while it is being asked, so no answer will ever lift the cover; the
        // failure itself has to do it and show an error window.
        UIManager.Instance.Ask(static _ => throw new InvalidOperationException("faulty"));
        game.Run(0.3);
        Assert.IsType<ErrorPopUp>(PopUpManager.Instance.GetFirstPopUp());
        Assert.False(IsCovered);
        Assert.Contains(game.Faults, static f => f.Contains("faulty"));
        game.Faults.Clear();
    }
}
