/*
 * Tests the gem pot, an event in which a player puts gems in and gets twice as many back, over
 * five tiers with growing stakes. Start builds the game, new or from the saved folder, with a
 * network that can lose answers; Open joins the event with a given number of gems and shows its
 * window. The tests tap the invest button and let the ceremony run, or break it off, and then
 * check gems, tier and buttons.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class GemPotTests : RestartTest
{
    FaultyNetwork network = null!;

    static EventsManager Events => EventsManager.Instance;
    static PopUp? Shown => PopUpManager.Instance.GetFirstPopUp();
    static EventButton Button => HUDUIManager.Instance.GetEventButton(EventCode.GemPot)!;

    public GemPotTests() => game = Start(isNew: true);

    TestGame Start(bool isNew = false)
    {
        game = new(folder, server => network = new(server));
        game.Load(isNew);
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        // Only a new player is moved up; after a restart the stage has to come from the save.
        if (isNew) TestGame.Player.IncreaseStages(19, 0, 0, true);
        game.Run(3);
        PopUpManager.Instance.TerminateAllPop();
        return game;
    }

    EventGemPotPopUp Open(long gems, double hours = 24)
    {
        JoinedEvent.Join(game.Server, EventCode.GemPot, hours, gems);
        var pot = (EventGemPotPopUp)PopUpManager.Show(EVENT_GEM_POT, new EventPopUp.Data(false));
        game.Run(0.5);
        return pot;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_goes_in_comes_back_twice(bool isFirstAnswerLost)
    {
        // 50 gems are just enough for the first tier.
        var pot = Open(gems: 50);
        if (isFirstAnswerLost)
        {
            network.LosesAnswers = true;
            game.Tap(pot.investButton.GameObject);
            game.RunUntil(static () => Shown is ErrorPopUp);
            network.LosesAnswers = false;
            game.Run(0.3);
            Shown!.CloseThePop();
            game.Run(0.3);
            // Without an answer nothing has changed for the player: the stake is back and the tier
            // not counted, so the same tap can be tried again.
            Assert.Equal((50, 0), (TestGame.Player.Gem, Events.GemPotTier));
        }
        game.Tap(pot.investButton.GameObject);
        game.Run(1);
        // One second in, the stake is gone and the window can't be closed; the 100 gems arrive
        // with the ceremony.
        Assert.Equal((0, 1, false), (TestGame.Player.Gem, Events.GemPotTier, pot.closeButton!.IsEnabled));
        game.Run(5);
        game.CheckGems(100);
        Assert.True(pot.investButton.IsEnabled && pot.closeButton.IsEnabled);

        // A second tier takes 100, a third one 200.
        game.Tap(pot.investButton.GameObject);
        game.Run(6);
        // Two tiers leave 200 gems, exactly the third stake. One less and the tap must do nothing,
        // not even ask the server.
        game.Server.Give(more: static turn => turn.Player.gems--);
        int calls = network.Calls.Count;
        game.Tap(pot.investButton.GameObject);
        game.Run(0.5);
        Assert.Equal((199, 2, calls), (TestGame.Player.Gem, Events.GemPotTier, network.Calls.Count));
    }

    /// While gems go in, before the belly opens, while they come out; by a closed window or a killed game.
    [Theory]
    [InlineData(0.4, false)]
    [InlineData(2, false)]
    [InlineData(2.9, false)]
    [InlineData(3.5, false)]
    [InlineData(0.4, true)]
    [InlineData(2.9, true)]
    public void A_ceremony_that_breaks_off_has_paid(double after, bool isKilled)
    {
        // Wherever it stops, the sum is the same: 60 - 50 + 100 = 110.
        var pot = Open(gems: 60);
        game.Tap(pot.investButton.GameObject);
        game.Run(after);
        if (isKilled)
        {
            game.Die();
            Start();
        }
        else
        {
            pot.CloseThePopImmediately();
            game.Run(0.2);
            // All 20 flying gems have to be back in their pool and still exist, or the next
            // ceremony would lack them.
            Assert.Equal(20, UIManager.Instance.GemObjectPool.InactivePool.Count(static gem => gem.Exists()));
        }
        game.CheckGems(110);
        Assert.Equal(1, Events.GemPotTier);
    }

    [Fact]
    public void After_the_last_tier_the_fox_says_good_night_and_his_button_goes()
    {
        var pot = Open(gems: 500);
        Assert.True(Button.GameObject.ActiveSelf);
        for (int i = 0; i < 5; i++)
        {
            game.Tap(pot.investButton.GameObject);
            game.Run(6);
        }
        // Each tier returns its stake and as much again, so the gain equals the five stakes
        // together, 1150.
        game.CheckGems(500 + 1150);
        Assert.False(pot.isCancellable);
        // The last button grows into view and is tapped only at its full size.
        game.RunUntil(() => pot.maxTierCloseButton.Transform.LocalScale.X >= 1);
        game.Tap(pot.maxTierCloseButton.GameObject);
        game.Run(1);
        Assert.Equal((null, false), (Shown, Button.GameObject.ActiveSelf));

        pot = (EventGemPotPopUp)PopUpManager.Show(EVENT_GEM_POT, new EventPopUp.Data(false));
        // All tiers are used up, so a window opened again offers nothing to invest in.
        Assert.False(pot.investButton.IsEnabled);
    }

    [Fact]
    public void A_pot_that_ends_while_it_is_open_takes_nothing_more()
    {
        // Four seconds: the tap comes after about three, and the pot ends during the ceremony.
        // That tier is still paid in full, 500 - 50 + 100 = 550, and the window can be closed.
        var pot = Open(gems: 500, hours: 4 / 3600.0);
        game.Run(2.5);
        game.Tap(pot.investButton.GameObject);
        game.Run(6);
        game.CheckGems(550);
        Assert.Equal((false, true), (pot.investButton.IsEnabled, pot.closeButton!.IsEnabled));
    }
}
