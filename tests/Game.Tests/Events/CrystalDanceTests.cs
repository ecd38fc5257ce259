/*
 * Tests the crystal dance, an event whose points climb a ladder of five tiers that pay gems. Start
 * builds the game on a folder that a restart shares and puts in a network whose answers can be
 * made to get lost; the constructor calls it for a new player, and one test calls it again after
 * the game has died. The Open that takes points joins the event first, the other just shows the
 * window. The tests then tap buttons and let the game run, because claims, windows and animations
 * need game time before their outcome can be checked.
 */
using Trovanites.Robot;
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class CrystalDanceTests : RestartTest
{
    FaultyNetwork network = null!;

    static EventsManager Events => EventsManager.Instance;
    static PopUp? Shown => PopUpManager.Instance.GetFirstPopUp();
    static EventCrystalDanceButton Button => (EventCrystalDanceButton)HUDUIManager.Instance.GetEventButton(EventCode.CrystalDance)!;

    public CrystalDanceTests() => game = Start(default);

    /// <summary>
    /// The default date stands for a new player: a fresh game, a clock on day 721 and gifts from
    /// the server. With another date the saved game is loaded and goes on from that time, so a
    /// restart passes on what Die returned. The steps below work through the game field, which is
    /// why it is set here before anything else.
    /// </summary>
    TestGame Start(DateTime now)
    {
        bool isNew = now == default;
        game = new(folder, server => network = new(server));
        game.Host.UtcNow = isNew ? EventsSettings.FirstDay.AddDays(721) : now;
        game.Load(isNew, hasOffers: true);
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        // Prestige 2 is beyond what unlocks this event, so it isn't held back for want of
        // progress. A restart has to find this in its save.
        if (isNew) game.Server.Give(more: static turn => (turn.Player.prestige, turn.Player.maxStage) = (2, 60));
        game.Run(3);
        // Shown looks at the first window only, so whatever greets the player has to go before a
        // test opens its own.
        PopUpManager.Instance.TerminateAllPop();
        return game;
    }

    EventCrystalDancePopUp Open(int points, double hours = 24)
    {
        // The join has to come first: the flag below is set on the event that it makes known.
        JoinedEvent.Join(game.Server, EventCode.CrystalDance, hours);
        JoinedEvent.SetDancePoints(points);
        Events.GetEvent(EventCode.CrystalDance)!.IsShownOnStart = true;
        return Open();
    }

    EventCrystalDancePopUp Open()
    {
        // Shown directly, without the button, so it also works after the event has ended. The half
        // second lets the window settle before it is read or tapped.
        var dance = (EventCrystalDancePopUp)PopUpManager.Show(EVENT_CRYSTAL_DANCE, new EventPopUp.Data(false));
        game.Run(0.5);
        return dance;
    }

    /// On a tier the even mark; just past one the mark is turned upwards.
    [Theory]
    [InlineData(0, -544, false, -5, "0 0 0 0 0")]
    [InlineData(1, -509.7, false, -5, "0.1 0 0 0 0")]
    [InlineData(99, -435.3, false, -5, "0.9 0 0 0 0")]
    [InlineData(100, -426, true, 30, "1 0 0 0 0")]
    [InlineData(101, -409.4, false, 67.7, "1 0.1 0 0 0")]
    [InlineData(180, -293.2, false, -5, "1 0.8 0 0 0")]
    [InlineData(4000, 238, true, 30, "1 1 1 1 1")]
    public void The_mark_climbs_the_ladder(int points, float height, bool isOnTier, float scoreY, string filled)
    {
        // The first tier lies at 100 points, the last at 4000. One point already fills 0.1 of a
        // bar and 99 fill no more than 0.9, so a bar never looks empty once begun or full too
        // early. 101 points give a full bar and 0.1 of the next, 180 give 0.8 of it.
        var dance = Open(points);
        Assert.Equal((height, scoreY), (MathF.Round(dance.milestone.AnchoredPosition.Y, 1), dance.scoreRect.AnchoredPosition.Y));
        Assert.Equal(isOnTier, dance.milestoneBg2.ActiveSelf);
        Assert.Equal(filled, string.Join(' ', dance.progressBars.Select(static b => MathF.Round(b.Value, 2))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_tier_pays_once(bool isFirstAnswerLost)
    {
        // 700 points reach two tiers, and the second is taken first. When the answer is lost the
        // first tap ends in an error window; the tap after it must still bring 60 gems in all,
        // neither none nor 120.
        var dance = Open(700);
        if (isFirstAnswerLost)
        {
            network.LosesAnswers = true;
            game.Tap(dance.rewardButtons[1].GameObject);
            game.RunUntil(static () => Shown is ErrorPopUp);
            network.LosesAnswers = false;
            game.Run(0.3);
            Shown!.CloseThePop();
            game.Run(0.3);
        }
        game.Tap(dance.rewardButtons[1].GameObject);
        game.Run(0.5);
        // Tiers are claimed one by one, so the lower one is still there to be taken.
        Assert.Equal((true, false), (dance.rewardButtons[0].IsEnabled, dance.rewardButtons[1].IsEnabled));
        // This tap comes while the reward is on its way and doesn't close the window; the same tap
        // does so further down.
        game.Tap(dance.closeButton!.GameObject);
        game.Run(3);
        Assert.Equal(dance, Shown);
        game.CheckGems(60);
        game.Run(0.5);
        game.Tap(dance.closeButton!.GameObject);
        game.Run(0.5);
        Assert.Null(Shown);
        // The first tier still waits, and the button says so.
        Assert.True(Button.NotificationIsActive);
    }

    /// Who doesn't wait for the hammer has the gems too. The offer can't be joined before it is granted, but the game tries when it is announced.
    [Theory]
    [InlineData(5)]
    [InlineData(1)]
    public void The_last_tier_leads_to_the_pig(double watched)
    {
        Open(4000);
        ShopManager.Instance.JoinServerPromotion(EVENT_GEMDANCE_OFFER_PRODUCT_ID, null);
        // Stops at the offer, or as soon as Act returns false for the window that is shown. The
        // cast at the tap below fails if that window isn't the offer.
        game.RunUntil(static () => Shown is BuyCrystalDancePopUp || !GemEventPlayer.Act(Shown!));
        game.Run(1);
        game.CheckGems(590);
        // Taking the last tier ends the dance at once, though it was joined for 24 hours, and its
        // button goes with it.
        Assert.False(Events.CheckIsEventActive(EventCode.CrystalDance));
        Assert.False(Button.GameObject.ActiveSelf);

        Assert.Contains("3000", Shown!.Words());
        game.Tap(((BuyCrystalDancePopUp)Shown!).buyButton.GameObject);
        game.AnswerStore();
        game.RunUntil(static () => Shown is PigBreakPopUp);
        // What was bought isn't in the balance while the pig is on the screen. It must be there at
        // the end, 590 + 3000 = 3590, whether the pig was watched or not.
        Assert.Equal(590, TestGame.Player.Gem);
        game.Run(watched);
        // Only a pig that has come to rest is closed by hand; one still moving is left to itself.
        if (Shown is PigBreakPopUp { IsAnimating: false } pig) pig.CloseThePop();
        game.Run(1);
        game.CheckGems(590 + 3000);
        Assert.Null(ShopManager.Instance.GetServerPromo(EVENT_GEMDANCE_OFFER_PRODUCT_ID));
    }

    [Fact]
    public void What_was_reached_can_be_taken_after_the_end_and_after_a_restart()
    {
        // Three seconds. The divisor is written 3600.0 because 3 / 3600 in whole numbers would be
        // 0.
        var dance = Open(700, hours: 3 / 3600.0);
        game.Run(3);
        Assert.Equal(EventState.Ended, Events.GetEvent(EventCode.CrystalDance)!.State);
        game.Run(2 * 60);
        // The window was opened before the end and still pays two minutes after it.
        game.Tap(dance.rewardButtons[0].GameObject);
        game.Run(5);
        game.CheckGems(30);
        // As for somebody who never opened its window.
        var known = Events.GetEvent(EventCode.CrystalDance)!;
        (known.IsShownOnStart, known.HasNotification) = (false, true);
        GameManager.Instance.SaveGame(false);
        Start(game.Die());
        Assert.True(Button.GameObject.ActiveSelf);
        // The earlier window belonged to the game that died, so a new one is opened before the
        // second tier is tapped.
        dance = Open();
        game.Tap(dance.rewardButtons[1].GameObject);
        game.Run(5);
        // 30 from before the restart and 60 now. Nothing is left to take, so the button goes.
        game.CheckGems(90);
        Assert.False(Button.GameObject.ActiveSelf);
    }

    [Fact]
    public void What_was_reached_goes_when_the_next_dance_comes_into_sight()
    {
        var dance = Open(700, hours: 3 / 3600.0);
        game.Run(4);
        Assert.True(Button.GameObject.ActiveSelf);
        // Day 748 and one hour: 28 days after the first dance, less one. The next dance is then in
        // sight but not yet open, and it takes the place of the ended one.
        game.Host.UtcNow = EventsSettings.FirstDay.AddDays(721 + 28 - 1).AddHours(1);
        Events.RefreshNewEvents();
        game.Run(2);
        Assert.Equal((EventState.Visible, false), (Events.GetEvent(EventCode.CrystalDance)!.State, Button.GameObject.ActiveSelf));
        // Who looks at it just then loses nothing.
        game.Tap(dance.rewardButtons[0].GameObject);
        game.Run(5);
        game.CheckGems(30);
    }

    [Fact]
    public void Long_chains_bring_points_and_show_them_on_the_button()
    {
        Open(95).CloseThePop();
        game.Run(0.5);
        // With no orbs on the rail but the ones added below, no chance chain can score.
        TestGame.Rail.ToggleOrbSpawn(false);
        TestGame.Rail.DebugClearOrbs();
        // The stat is added to what the hero has, so the difference brings the longest chain to
        // exactly 5.
        game.Hero.ApplyStat(new(StatModifier.Type.MaxChainLengthIncrease, 5 - game.Hero.MaxChainLength));
        List<int> made = [];
        Events.OnGemDanceScored += made.Add;
        // Three orbs score nothing, four score 1 and five score 5, which makes 95 + 1 + 5 = 101.
        // Before the last chain there are 96 points, still short of the tier at 100, so the mark
        // must be off at the start of every round.
        foreach (string chain in (string[])["ddd", "dddd", "ddddd"])
        {
            Assert.False(Button.NotificationIsActive);
            game.AddOrbs(chain);
            TestGame.Rail.Orbs[^1].Activate();
            game.Run(1);
        }
        Assert.Equal([1, 5], made);
        Assert.Equal((101, true), (Events.GemDancePoints, Button.NotificationIsActive));
        // The panel goes back in 2 seconds after it came out, whatever is added meanwhile.
        game.Run(2.5);
        // A result means that the panel came out anew, null that it was out already. It comes out
        // at 0 s and is still there at 1.5 s. At 3 s it is gone, which it wouldn't be if the
        // points added at 1.5 s had begun its 2 seconds again.
        Assert.NotNull(Button.ShowPointsEarned(1));
        game.Run(1.5);
        Assert.Null(Button.ShowPointsEarned(1));
        game.Run(1.5);
        Assert.NotNull(Button.ShowPointsEarned(1));
    }
}
