/*
 * Plays through the hero birthday party: its buttons and team bonus, the daily gift, the quest
 * chain and the pack on sale. The constructor loads a new game before the party begins, raises the
 * player's stages and clears the greeting windows. Tests then start the party by moving the clock
 * or through Join, and act by tapping what is shown. Restart kills the game and loads it again
 * from the same folder, to check that rewards are neither lost nor paid twice.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class BirthdayTests : RestartTest
{
    /// <summary>
    /// Set while the constructor builds the game, which asks for its network through the lambda
    /// given there.
    /// </summary>
    FaultyNetwork network = null!;

    static MissionManager Quests => MissionManager.Instance;
    static HUDUIManager Hud => HUDUIManager.Instance;
    static Component[] PartyButtons => [Hud.GetEventButton(EventCode.HeroBirthday)!, Hud.EventQuestBtn, Hud.HeroBirthdayPackBtn];
    /// <summary>
    /// Null when no window is open.
    /// </summary>
    static PopUp? Shown => PopUpManager.Instance.GetFirstPopUp();

    public BirthdayTests()
    {
        game = new(folder, server => network = new(server));
        game.Host.UtcNow = new(2026, 1, 5, 20, 0, 0, DateTimeKind.Utc);
        game.Load(isNew: true);
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        // The start check opens windows of its own, so it has to be over before they are cleared
        // away.
        game.RunUntil(static () => TestGame.Flow.IsStartGamePopUpCheckComplete);
        TestGame.Player.IncreaseStages(39, 0, 0, true);
        game.Run(3);
        PopUpManager.Instance.TerminateAllPop();
        game.Run(0.5);
    }

    /// <summary>
    /// Replaces the game, so windows and quests fetched before belong to the dead one and must be
    /// fetched again.
    /// </summary>
    void Restart()
    {
        game = TestGame.Returned(folder, game.Die());
        game.Run(3);
        PopUpManager.Instance.TerminateAllPop();
        game.Run(0.5);
    }

    /// <summary>
    /// Needs an open window with a close button. The waits let it finish opening before the tap and
    /// let a following window appear after it.
    /// </summary>
    void Close()
    {
        game.Run(0.3);
        game.Tap(Shown!.closeButton!.GameObject);
        game.Run(0.3);
    }

    EventHeroBirthdayPopUp OpenParty()
    {
        game.Tap(Hud.GetEventButton(EventCode.HeroBirthday)!.GameObject);
        game.Run(0.5);
        return (EventHeroBirthdayPopUp)Shown!;
    }

    /// <summary>
    /// Starts a party of the given length on the server; the wait lets the game learn of it.
    /// </summary>
    void Join(double hours = 100)
    {
        Birthday.Join(game.Server, hours);
        game.Run(0.5);
    }

    /// <summary>
    /// Reports far more progress than needed, for the quest's own hero. This only completes the
    /// quest; the reward still has to be claimed.
    /// </summary>
    void Finish(Mission quest) => Quests.TriggerMissionObjective(quest.AssignedData.MissionType, 1000, quest.AssignedData.HeroId);

    [Fact]
    public void A_party_that_begins_brings_its_buttons_and_a_stronger_team_until_it_ends()
    {
        static (double Damage, double Health) Buff() =>
            (GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.GlobalAttackDamageIncrease), GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.GlobalMaxHealthIncrease));
        var plain = Buff();
        // Both stats must be 1.2 times what they were before the party. The ratio is rounded since
        // it may be off by a tiny fraction.
        void CheckIsStronger() => Assert.Equal((1.2, 1.2), (Math.Round(Buff().Damage / plain.Damage, 3), Math.Round(Buff().Health / plain.Health, 3)));
        game.Host.UtcNow = new(2026, 1, 15, 8, 0, 0, DateTimeKind.Utc);
        EventsManager.Instance.RefreshNewEvents();
        game.RunUntil(static () => EventsManager.Instance.CheckIsEventActive(EventCode.HeroBirthday));
        CheckIsStronger();
        game.Run(3);
        // The buttons wait until the greetings are over.
        Assert.False(Hud.IsHeroBirthdayFlyTriggered);
        // Greetings come one after another, so they are closed at every check until the buttons
        // have flown in.
        game.RunUntil(static () =>
        {
            PopUpManager.Instance.TerminateAllPop();
            return Hud.IsHeroBirthdayFlyTriggered;
        });
        game.Run(2);
        Assert.All(PartyButtons, static b => Assert.True(b.GameObject.ActiveInHierarchy));
        // The buttons lead there by themselves.
        OpenParty();
        Close();
        Assert.Null(Shown);
        Restart();
        CheckIsStronger();

        game.Host.UtcNow = game.Host.UtcNow.AddDays(7);
        game.Run(1);
        Assert.Equal(plain, Buff());
        Assert.All(PartyButtons, static b => Assert.False(b.GameObject.ActiveSelf));
    }

    [Fact]
    public void Every_day_has_a_gift_for_who_can_carry_it()
    {
        // The clock stands at 20:00, so 30 hours reach past the next midnight, which brings the
        // second gift.
        Join(30);
        TestGame.Player.FateToken = 30;
        var party = OpenParty();
        game.Tap(party.claimButton.GameObject);
        game.Run(2);
        // With 30 tokens the gift is refused, and the button stays enabled so that it can still be
        // taken later.
        Assert.Equal((30, true), (TestGame.Player.FateToken, party.claimButton.IsEnabled));

        TestGame.Player.FateToken = 29;
        game.Tap(party.claimButton.GameObject);
        // The second tap must not pay again: 29 + 5 = 34 is expected after the restart, not 39.
        // Only the count before the gift is held against the limit, so the gift may go beyond 30.
        game.Tap(party.claimButton.GameObject);
        // The game dies while the tokens fly.
        game.Run(0.2);
        Assert.Equal(29, TestGame.Player.FateToken);
        Restart();
        Assert.Equal(34, TestGame.Player.FateToken);

        party = OpenParty();
        Assert.False(party.claimButton.IsEnabled);
        TestGame.Player.FateToken = 0;
        game.Host.UtcNow = game.Host.UtcNow.Date.AddDays(1);
        // The open window has to notice the new day by itself.
        game.RunUntil(() => party.claimButton.IsEnabled);
        game.Tap(party.claimButton.GameObject);
        game.Run(3);
        Assert.Equal((5, false), (TestGame.Player.FateToken, party.claimButton.IsEnabled));
    }

    [Fact]
    public void The_party_leads_to_quests_and_pack_once()
    {
        Join();
        // The first closing leads on to the quests and then to the pack; the second, further down,
        // must lead nowhere.
        Birthday.Event.IsShownOnStart = false;
        OpenParty();
        Close();
        Assert.IsType<EventHeroBirthdayQuestPopUp>(Shown);
        Close();
        Assert.IsType<BuyHeroBirthdayPackPopUp>(Shown);
        Close();
        game.Run(1);
        Assert.Null(Shown);
        Assert.True(Hud.EventQuestBtn.GameObject.ActiveInHierarchy);
        OpenParty();
        Close();
        Assert.Null(Shown);
    }

    [Fact]
    public void Who_has_only_taken_the_gift_is_led_on_at_the_next_start()
    {
        Join();
        EventsManager.Instance.ResetEventGiftClaimedTime();
        TestGame.Flow.StartRoutine(TestGame.Flow.CheckStartGamePopUp(true));
        List<Type> told = [];
        game.RunUntil(() =>
        {
            // A window is closed only when it has finished opening, and its type is noted first.
            if (Shown is { GameObject.ActiveSelf: true, IsAnimating: false } open)
            {
                told.Add(open.GetType());
                open.CloseThePop();
            }
            return TestGame.Flow.IsStartGamePopUpCheckComplete;
        });
        // Other greetings may come in between and are left out. The party window itself must not
        // be among those shown.
        Assert.Equal([typeof(EventHeroBirthdayQuestPopUp), typeof(BuyHeroBirthdayPackPopUp)], told.Where(static t => t.Name.Contains("Birthday")));
    }

    /// The first answer may get lost.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Finished_quests_pay_one_after_the_other_and_the_last_one_brings_a_chest(bool isFirstAnswerLost)
    {
        Join();
        long gems = TestGame.Player.Gem;
        game.Tap(Hud.EventQuestBtn.GameObject);
        game.Run(0.5);
        var window = (EventHeroBirthdayQuestPopUp)Shown!;
        // The server does its work but its answer is lost, so the player sees an error and claims
        // again. The total must be 100 gems either way, so the first quest may not pay twice.
        network.LosesAnswers = isFirstAnswerLost;
        for (int place = 1; place <= 5; place++)
        {
            Assert.False(window.claimButton.GameObject.ActiveSelf);
            Finish(Quests.EventMission!);
            game.Tap(window.claimButton.GameObject);
            if (network.LosesAnswers)
            {
                game.RunUntil(static () => Shown is ErrorPopUp);
                network.LosesAnswers = false;
                Close();
                game.Tap(window.claimButton.GameObject);
            }
            // Gives the next quest of the chain time to take its place before the loop looks at
            // the button.
            game.Run(1.4);
        }
        game.RunUntil(static () => Shown is OpenChestPopUp);
        game.Run(2);
        Assert.Equal((gems + 100, false, false), (TestGame.Player.Gem, window.Exists(), Hud.EventQuestBtn.IsTracking));
    }

    [Fact]
    public void A_quest_is_paid_once_when_the_game_dies_meanwhile()
    {
        Join();
        long gems = TestGame.Player.Gem;
        game.Tap(Hud.EventQuestBtn.GameObject);
        game.Run(0.5);
        Finish(Quests.EventMission!);
        // The finished quest has to be saved before the claim, or the restart might forget it.
        TestGame.Flow.SaveGame(true);
        game.Run(1);
        game.Tap(((EventHeroBirthdayQuestPopUp)Shown!).claimButton.GameObject);
        game.Run(0.1);
        Restart();
        // The game dies 0.1 s after the tap, so both outcomes are allowed: the second quest with
        // 10 more gems, or the first still completed and unpaid. A mixture would mean a lost or
        // doubled reward.
        bool wasPaid = Quests.EventMission!.AssignedData.ChainPlace == 2;
        Assert.Equal((gems + (wasPaid ? 10 : 0), !wasPaid), (TestGame.Player.Gem, Quests.EventMission.Completed));
    }

    [Fact]
    public void What_was_finished_in_time_is_paid_after_the_end()
    {
        // Twenty seconds: enough to finish one quest, and long over after the 200 s below.
        Join(20 / 3600.0);
        long gems = TestGame.Player.Gem;
        game.Tap(Hud.EventQuestBtn.GameObject);
        Finish(Quests.EventMission!);
        game.Run(200);
        Assert.Equal(EventState.Ended, Birthday.Event.State);
        var window = (EventHeroBirthdayQuestPopUp)Shown!;
        game.Tap(window.claimButton.GameObject);
        game.Run(4);
        // The finished quest still pays its 10 gems, but no next one follows. The buttons leave
        // only after the window is closed.
        Assert.Equal((gems + 10, null, false), (TestGame.Player.Gem, Quests.EventMission, window.claimButton.GameObject.ActiveSelf));
        Close();
        game.Run(1);
        Assert.False(Hud.EventQuestBtn.GameObject.ActiveSelf || Hud.GetEventButton(EventCode.HeroBirthday)!.GameObject.ActiveSelf);
    }

    [Fact]
    public void A_bought_pack_dresses_the_hero_and_leaves()
    {
        Join();
        Hud.HeroBirthdayButtonChecking();
        // The pack can't be bought before the store's products are loaded.
        game.RunUntil(static () => IAPManager.Instance.IsProductLoaded);
        game.Tap(Hud.HeroBirthdayPackBtn.GameObject);
        game.Run(0.5);
        var offer = (BuyHeroBirthdayPackPopUp)Shown!;
        var hero = TestGame.Heroes.GetHeroDataByHeroId(offer.PopUpData.heroId)!;
        game.Tap(offer.buyButton.GameObject);
        // The purchase stays open until the store answers; the reward window comes only after
        // that.
        game.AnswerStore();
        game.RunUntil(static () => Shown is ClaimEventRewardPopUp);
        game.Run(1);
        Assert.Equal(hero.HeroSettings.CostumeSeasons[0].Index, Assert.Single(hero.UnlockSkinIndex));
        Assert.Equal((false, false), (offer.Exists(), Hud.HeroBirthdayPackBtn.GameObject.ActiveSelf));
    }
}
