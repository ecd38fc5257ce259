/*
 * Plays a lantern season through the running game: the reward shop, the fairies that bring
 * lanterns, the slot machine, the trader, and the button and banner that lead there. The
 * constructor builds a game whose server sits behind a FaultyNetwork, moves the player on and
 * clears the windows of the start. A test then sets up the season with Season.Join or by moving
 * the host's clock, acts through taps or manager calls, and lets game time pass before it looks.
 * Those waits matter, because windows, answers and flying lanterns need game time. Tests switch
 * the network's flags and the clock midway to lose answers or to end a season.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class PickUpSeasonTests : IDisposable
{
    readonly QuickVideos videos = new();
    readonly TestGame game;
    /// <summary>
    /// Filled by the callback that the constructor hands to TestGame, hence the null! until then.
    /// Tests flip its flags between two steps.
    /// </summary>
    FaultyNetwork network = null!;

    static EventsManager Events => EventsManager.Instance;
    static FairyManager Guests => FairyManager.Instance;
    /// <summary>
    /// Read anew at every use, so it can be polled inside RunUntil. Null when no window is open.
    /// </summary>
    static PopUp? Shown => PopUpManager.Instance.GetFirstPopUp();

    public PickUpSeasonTests()
    {
        game = new(null, server => network = new(server));
        game.Load(isNew: true);
        // Heroes that don't attack keep the battle from moving on by itself while a test waits.
        foreach (var hero in TestGame.Heroes.Heroes) hero.ForceDisableAttack = true;
        TestGame.Player.IncreaseStages(29, 0, 0, true);
        CurrentGame.Videos = videos;
        game.Run(3);
        // The start may bring windows of its own. They must go, or Shown would find them before
        // those a test opens.
        PopUpManager.Instance.TerminateAllPop();
    }

    /// <summary>
    /// xUnit builds a new instance for each case and disposes it afterwards, so no game outlives
    /// its test.
    /// </summary>
    public void Dispose() => game.Dispose();

    EventPickUpPopUp OpenShop()
    {
        // The cast doubles as a check: any other window type throws here.
        var shop = (EventPickUpPopUp)PopUpManager.Show(EVENT_PICK_UP, new EventPopUp.Data(false));
        game.Run(1);
        return shop;
    }

    /// <summary>
    /// Closes whatever a purchase shows, until the shop is in front again. It hangs on windows
    /// covering the shop, so call it only after a purchase that goes through.
    /// </summary>
    void CloseReveal()
    {
        // The shop stays in front until the purchase is answered. Without this wait the next loop
        // would find the shop at once and end before the reveal has come.
        game.RunUntil(static () => Shown is not EventPickUpPopUp);
        game.RunUntil(() =>
        {
            // A close button counts only when it is active and has grown to full scale. The
            // condition runs again and again, so several windows in a row are closed too.
            if (Shown is { closeButton: { GameObject.ActiveSelf: true, Transform.LocalScale.X: 1 } button } and not EventPickUpPopUp) game.Tap(button.GameObject);
            return Shown is EventPickUpPopUp;
        });
        game.Run(0.5);
    }

    /// Also when the first answer never came.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_reward_is_paid_and_given_once_and_opens_the_next_ones(bool isFirstAnswerLost)
    {
        Season.Join(game.Server, eventCurrency: 29);
        var shop = OpenShop();
        var (root, left, right) = (shop.rewardButtons[0], shop.rewardButtons[1], shop.rewardButtons[2]);
        // At first only the root can be had. The two beside it stay unlinked until it is bought.
        Assert.Equal((false, true, true), (root.IsNotLinked, left.IsNotLinked, right.IsNotLinked));
        game.Tap(root.GameObject);
        game.Run(0.3);
        if (isFirstAnswerLost)
        {
            network.LosesAnswers = true;
            game.Tap(shop.rewardInfo.buyButton.GameObject);
            // The wait for the lost answer ends in an error window. The network must work again
            // before the second try.
            game.RunUntil(static () => Shown is ErrorPopUp);
            network.LosesAnswers = false;
            game.Run(0.3);
            Shown!.CloseThePop();
            game.Run(0.3);
            // Without an answer the game changes nothing: still 29 lanterns and no gems.
            Assert.Equal((29, 0), (Events.EventCurrency, TestGame.Player.Gem));
        }
        game.Tap(shop.rewardInfo.buyButton.GameObject);
        CloseReveal();
        // 29 - 10 = 19 lanterns and 20 gems, whether or not the first answer was lost. Had the
        // second try been charged as well, 9 would be left.
        Assert.Equal((19, 20, true, false), (Events.EventCurrency, TestGame.Player.Gem, root.IsBought, left.IsNotLinked));

        game.Tap(left.GameObject);
        game.Run(0.3);
        // With 19 lanterns the next reward is out of reach. The tap on the disabled button must
        // change neither the count nor the window in front.
        Assert.False(shop.rewardInfo.buyButton.IsEnabled);
        game.Tap(shop.rewardInfo.buyButton.GameObject);
        game.Run(0.5);
        Assert.Equal((19, shop), (Events.EventCurrency, Shown));
    }

    [Fact]
    public void The_button_tells_once_and_after_a_start_that_the_next_reward_can_be_paid()
    {
        Season.Join(game.Server, eventCurrency: 30);
        var button = HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop)!;
        // 30 - 10 leaves 20, which just meets nextCost. One lantern less and there would be
        // nothing to tell.
        Events.BuyPickUpReward(Events.GetPickUpShopData(1)!, nextCost: 20, null);
        game.RunUntil(() => button.NotificationIsActive);
        // Put out by hand. It must stay out while the game runs on, and only the setup after
        // loading, as at a start, may light it again.
        button.ToggleNotification(false);
        Events.TrackSeenEvent("");
        game.Run(1);
        Assert.False(button.NotificationIsActive);
        HUDUIManager.Instance.InitAfterDataLoaded();
        Assert.True(button.NotificationIsActive);
    }

    /// Unseen, it would take Escape. It stands above its reward and leaves the list first.
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void What_is_told_of_a_reward_goes_when_it_is_out_of_sight(float scrolledTo, bool stays)
    {
        Season.Join(game.Server, eventCurrency: 29);
        var shop = OpenShop();
        shop.scrollRect.NormalizedPosition = 1;
        // One step lets the list take its new position, so that the tap meets the button where it
        // now stands.
        game.Step();
        game.Tap(shop.rewardButtons[15].GameObject);
        game.Run(0.3);
        shop.scrollRect.NormalizedPosition = scrolledTo;
        game.Run(0.5);
        Assert.Equal(stays, shop.rewardInfo.IsShown);
        // Escape shows what is in front. Scrolled to 1, the info is still shown and takes the key,
        // so the shop stays. Scrolled to 0, the info is gone and the same key closes the shop.
        game.Engine.InputSink.KeyPressed(Key.Escape);
        game.Run(1);
        Assert.Equal(stays, shop.Exists());
    }

    [Fact]
    public void Masks_need_room()
    {
        const int Mask = 7;
        // Six are bought, so the seventh, at index 6, is next. 100 lanterns rule out a refusal for
        // want of currency.
        Season.Join(game.Server, bought: Mask - 1, eventCurrency: 100);
        game.Server.Give(masks: MASK_LIMIT);
        var shop = OpenShop();
        game.Tap(shop.rewardButtons[Mask - 1].GameObject);
        game.Run(0.3);
        game.Tap(shop.rewardInfo.buyButton.GameObject);
        game.Run(0.5);
        Assert.IsType<MaskFullPopUp>(Shown);
        // The refusal comes before any payment: all 100 lanterns are still there.
        Assert.Equal(100, Events.EventCurrency);
    }

    [Fact]
    public void The_last_reward_leads_to_one_that_can_be_had_again_and_again()
    {
        // With 23 bought, the last button is the one left to buy. It takes 120, and the other 400
        // pay for the repeatable reward twice.
        Season.Join(game.Server, bought: 23, eventCurrency: 120 + 400);
        var shop = OpenShop();
        game.Tap(shop.rewardButtons[^1].GameObject);
        game.Run(0.3);
        game.Tap(shop.rewardInfo.buyButton.GameObject);
        CloseReveal();
        for (int i = 1; i <= 2; i++)
        {
            Assert.True(shop.finalRewardBuyButton.IsEnabled);
            game.Tap(shop.finalRewardBuyButton.GameObject);
            CloseReveal();
            // Each round takes 200 and gives 50 gems: 200 lanterns and 50 gems after the first, 0
            // and 100 after the second. The button must then be disabled.
            Assert.Equal((400 - 200 * i, 50 * i), (Events.EventCurrency, TestGame.Player.Gem));
        }
        Assert.False(shop.finalRewardBuyButton.IsEnabled);
    }

    /// Whether it was open then or is opened later, when the server has forgotten the first half.
    [Theory]
    [InlineData(10)]
    [InlineData(-1)]
    public void When_nothing_more_flies_its_window_goes_on_until_the_shop_ends_too(double secondsLeft)
    {
        // The times are fractions of an hour: the season ends in 10 seconds or ended one second
        // ago, the shop ends in 30. The divisor 3600.0 keeps 30 / 3600 from becoming 0 in integer
        // division.
        Season.Join(game.Server, eventCurrency: 50, hours: secondsLeft / 3600, shopHours: 30 / 3600.0);
        Assert.Equal(EVENT_PICK_UP, Events.GetPopupType(EventCode.PickUpShop));
        var shop = OpenShop();
        Assert.Equal(secondsLeft > 0, shop.dailyLimitButton.GameObject.ActiveSelf);
        // One second in OpenShop and these 12 pass the tenth second, yet stay well within the
        // shop's 30.
        game.Run(12);
        Assert.False(shop.dailyLimitButton.GameObject.ActiveSelf);
        game.Tap(shop.rewardButtons[0].GameObject);
        game.Run(0.3);
        game.Tap(shop.rewardInfo.buyButton.GameObject);
        CloseReveal();
        Assert.Equal(40, Events.EventCurrency);
        // Now the shop's end has passed too. 40 lanterns are left, so the disabled button below
        // comes from the time and not from the price.
        game.Run(30);
        game.Tap(shop.rewardButtons[1].GameObject);
        game.Run(0.3);
        Assert.False(shop.rewardInfo.buyButton.IsEnabled);
        game.Tap(shop.closeButton!.GameObject);
        game.Run(0.5);
        Assert.False(shop.Exists());
    }

    /// With the answer at once, on the second try, or granted by an answer that was lost.
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void The_lantern_fairy_pays_once(bool isOffline, bool isAnswerLost)
    {
        Season.Join(game.Server, eventCurrency: 10);
        Guests.SpawnEventFairy();
        game.Run(2);
        var fairy = Guests.EventFairy!;
        (network.IsConnectionReachable, network.LosesAnswers) = (!isOffline, isAnswerLost);
        Guests.DeactivateFairy(fairy, true);
        // A second tap before the answer to the first. It must not bring lanterns twice.
        Guests.DeactivateFairy(fairy, true);
        if (isOffline || isAnswerLost)
        {
            // The fairy waits in this state after a failed claim and can be tapped again once the
            // network works.
            game.RunUntil(() => fairy.CurrentState == Fairy.State.NoInternet);
            (network.IsConnectionReachable, network.LosesAnswers) = (true, false);
            Guests.DeactivateFairy(fairy, true);
            game.Run(0.5);
            Shown!.CloseThePop();
        }
        game.Run(3);
        // 10 + 6 = 16 and one fairy fewer for the day. If the lost answer had been granted a
        // second time, it would be 22.
        Assert.Equal((16, 29, null), (Events.EventCurrency, Events.DailyPickUp, Guests.EventFairy));
    }

    /// Fairies and chests bring them. They are the player's at once.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Lanterns_are_counted_when_they_land(bool comesFromChest)
    {
        Season.Join(game.Server, eventCurrency: 10);
        HUDUIManager.Instance.UpdateEventButton(EventCode.PickUpShop, false, false);
        game.Run(1);
        // This alone changes the count. The chest or Collect below only lets lanterns fly, so the
        // count stays 16 and doesn't become 22.
        Events.AddEventCurrency(6);
        if (comesFromChest) UIManager.Instance.GetMenuUI<ShopMenuUI>().PlayChestPurchaseEffectComplete(default, new() { eventCurrency = 6 }, null);
        else EventPickUpShopButton.Collect(6, 6, default, 300);
        var counter = comesFromChest ? HUDUIManager.Instance.EventCurrencyText : ((EventPickUpShopButton)HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop)!).EventCurrencyText;
        var lanterns = CurrencyManager.Instance.All<ItemDropInGame>();
        game.Run(0.8);
        // The player already owns 16 while the counter still ends in 10, because the lanterns are
        // in the air. Only the last two characters are compared.
        Assert.Equal((16, "10"), (Events.EventCurrency, counter.Value[^2..]));
        Assert.Contains(lanterns, static l => l.GameObject.ActiveInHierarchy);
        game.RunUntil(() => counter.Value.EndsWith("16"));
        // Checked at the moment the counter turns to 16: no lantern may still be flying then.
        Assert.DoesNotContain(lanterns, static l => l.GameObject.ActiveInHierarchy);
    }

    /// Also when the season ends before the video does, or before it begins. Once the shop is over, too, she goes.
    [Theory]
    [InlineData(0, 0, 30)]
    [InlineData(0, 2, 30)]
    [InlineData(2, 0, 30)]
    [InlineData(8, 0, 0)]
    public void Some_of_the_days_fairies_bring_more_for_a_video(int daysBefore, int daysWatching, int more)
    {
        Season.Join(game.Server);
        for (int i = 0; i < 7; i++)
        {
            Guests.SpawnEventFairy();
            game.Run(1);
            Guests.DeactivateFairy(Guests.EventFairy!, true);
            game.Run(1);
        }
        // Seven were tapped but six paid: 6 * 6 = 36, and the day's count went from 30 to 24. The
        // other one left the offer of a video.
        Assert.Equal((36, 24), (Events.EventCurrency, Events.DailyPickUp));
        var offer = Assert.IsType<FairyEventPopUp>(Shown);
        void Pass(int days) => game.Host.UtcNow = game.Host.UtcNow.AddDays(days);
        Pass(daysBefore);
        game.Run(2);
        // Two days later the offer still stands, after eight it is gone and there is nothing left
        // to tap.
        Assert.Equal(more > 0, offer.Exists());
        if (more == 0) return;
        // The clock jumps while the video plays, so the claim is made on a later day than the tap.
        // The 30 must come all the same.
        videos.Watching = () => Pass(daysWatching);
        game.Tap(offer.watchAdButton.GameObject);
        game.Run(3);
        Assert.Equal((36 + more, false), (Events.EventCurrency, offer.Exists()));
    }

    /// <summary>
    /// Leaves one fairy for the day and sends her out. Callers tap her themselves.
    /// </summary>
    void AwaitLastFairy()
    {
        Season.Join(game.Server, more: static turn =>
        {
            // The refresh comes first, so that it can't overwrite the 1 set after it. The reset
            // time at the next midnight keeps that count valid for today.
            turn.RefreshPickUps();
            (turn.Player.dailyPickUp, turn.Player.slotResetTime) = (1, turn.NextMidnight);
        });
        Guests.SpawnEventFairy();
        game.Run(1);
    }

    /// Also when the machine went before they were spun.
    [Fact]
    public void The_days_last_fairy_brings_three_spins()
    {
        AwaitLastFairy();
        Guests.DeactivateFairy(Guests.EventFairy!, true);
        game.RunUntil(static () => Shown is SlotMachineEventPopUp);
        // Closes the machine with its spins unused. They stay owed, and the trader must come to
        // offer them again.
        PopUpManager.Instance.TerminateAllPop();
        game.RunUntil(static () => Guests.EventTraderObjIsActive);
        Guests.DeactivateFairy(Guests.EventTrader, true);
        game.PlayMachine();
        game.Run(5);
        Assert.Equal((false, false, false), (Events.OwesFinishedSpins, Guests.EventTraderObjIsActive, TestGame.Flow.IsPause));
        // The fairy's own lanterns are 6, so anything above that was won by the spins.
        Assert.True(Events.EventCurrency > 6);
    }

    [Fact]
    public void The_machine_holds_the_battle_only_while_somebody_is_there()
    {
        AwaitLastFairy();
        Guests.DeactivateFairy(Guests.EventFairy!, true);
        game.RunUntil(static () => Shown is SlotMachineEventPopUp);
        // Twice, because a player who comes back must stop the battle again, not only the first
        // one to touch the machine.
        for (int visit = 0; visit < 2; visit++)
        {
            game.TapAt(new(0, 900, 0));
            game.Run(1);
            Assert.True(TestGame.Flow.IsPause);
            game.Run(30);
            // After 30 seconds without a touch the battle goes on and orbs spawn, although the
            // machine is still open.
            Assert.Equal((false, true), (TestGame.Flow.IsPause, TestGame.Rail.IsSpawningOrbs));
        }
        // The pointer moves before it clicks.
        game.Engine.InputSink.PointerMoved(new(1, 1));
        game.Run(0.3);
        // Value throws if the machine asks for no tap, so this also checks that it is still
        // waiting for one.
        game.TapAt(((SlotMachineEventPopUp)Shown!).AsksForTapAt!.Value);
        game.Run(1);
        Assert.NotEmpty(Events.EventSlotDatas);
        game.PlayMachine();
        game.Run(1);
        Assert.False(TestGame.Flow.IsPause);
    }

    /// No wave comes while the machine stops the battle.
    [Fact]
    public void Her_spins_wait_for_a_team_burst_that_is_due()
    {
        AwaitLastFairy();
        // Clears the trader away, so that finding her at the end means the spins brought her.
        Guests.SetEventTraderActive(false);
        TestGame.Player.Prestige = 1;
        // One short of full, so that the single orb below sets the burst off.
        TestGame.Rail.TeamBurstCharge = OrbsRailUIView.MAX_TEAM_BURST_CHARGE - 1;
        game.AddOrbs("d");
        Guests.DeactivateFairy(Guests.EventFairy!, true);
        TestGame.Rail.Orbs[0].Activate();
        game.RunUntil(static () => GameViewManager.Instance.IsTeamBurstRunning);
        // While the burst runs the spins are owed but the battle isn't paused. A pause here would
        // leave the burst waiting for a wave that can't come.
        Assert.Equal((true, false), (Events.OwesFinishedSpins, TestGame.Flow.IsPause));
        game.RunUntil(static () => Guests.EventTraderObjIsActive);
    }

    [Fact]
    public void A_trader_without_a_connection_gives_the_battle_back()
    {
        game.Host.UtcNow = new(2026, 1, 26, 10, 0, 0, DateTimeKind.Utc);
        Events.RefreshNewEvents();
        game.RunUntil(static () => Guests.EventTraderObjIsActive);
        PopUpManager.Instance.TerminateAllPop();
        // Cut only after the trader has come, so that it is her tap that fails.
        network.IsConnectionReachable = false;
        Guests.DeactivateFairy(Guests.EventTrader, true);
        game.Run(1);
        Assert.IsType<InternetRequiredPopUp>(Shown);
        // The tap may stop the battle for the machine. With no machine to open, that pause must be
        // lifted again.
        Assert.False(TestGame.Flow.IsPause);
    }

    /// Her figure may fly for another one when the answer comes at last.
    [Fact]
    public void A_fairy_whom_the_seasons_end_took_along_waits_for_no_answer()
    {
        Season.Join(game.Server, hours: 3 / 3600.0);
        Guests.SpawnEventFairy();
        game.Run(2);
        var fairy = Guests.EventFairy!;
        // Her claim stays unanswered beyond the season's end, which takes her away in the
        // meantime.
        network.LosesAnswers = true;
        Guests.DeactivateFairy(fairy, true);
        game.RunUntil(() => !fairy.GameObject.ActiveSelf);
        bool isAnswered = false;
        // Sent after the fairy's own claim, as a marker: when this one is given up, the earlier
        // one should be over too.
        ServerManager.Instance.ClaimEventCurrency("", 0, _ => isAnswered = true);
        // Figures are used again. This sends out ordinary fairies until the same figure flies, and
        // stops after nine if it never does.
        for (int i = 0; i < 9 && !fairy.GameObject.ActiveSelf; i++) Guests.SpawnFairy(false);
        Assert.NotEqual(Fairy.Type.Event, fairy.Kind);
        game.RunUntil(() => isAnswered);
        // The late failure of the old claim must not put the new fairy into the state of a failed
        // one.
        Assert.NotEqual(Fairy.State.NoInternet, fairy.CurrentState);
    }

    /// The banner is open when it begins. What the tree says then isn't meant for the season's end.
    [Fact]
    public void A_season_can_be_looked_at_before_its_trader_comes()
    {
        // Fifteen seconds before the season. Five of them pass below, so the banner is opened
        // while it can't be joined yet.
        game.Host.UtcNow = new(2026, 1, 25, 23, 59, 45, DateTimeKind.Utc);
        Events.RefreshNewEvents();
        game.Run(5);
        PopUpManager.Instance.TerminateAllPop();
        var banner = (EventPickUpBannerPopUp)PopUpManager.Show(EVENT_PICK_UP_BANNER, new EventPopUp.Data(false));
        game.RunUntil(static () => Events.CheckIsEventJoinable(EventCode.PickUp));
        game.Run(0.5);
        Assert.True(banner.goButton.GameObject.ActiveInHierarchy);
        game.Tap(banner.goButton.GameObject);
        game.RunUntil(() => Shown is EventPickUpPopUp);
        game.Run(0.5);
        var shop = (EventPickUpPopUp)Shown!;
        Assert.Equal((true, false), (shop.infoButton.GameObject.ActiveSelf, shop.dailyLimitButton.GameObject.ActiveSelf));
        // The final reward's button takes the height of the hidden daily limit button, so no gap
        // is left.
        Assert.Equal(shop.dailyLimitButton.Transform.Position.Y, shop.finalRewardButton.Transform.Position.Y);
    }

    /// The game runs on from one season into the next.
    [Fact]
    public void A_season_begins_with_nothing_also_before_it_is_joined()
    {
        Season.Join(game.Server, bought: 3, eventCurrency: 50);
        game.Host.UtcNow = new(2026, 2, 23, 0, 0, 1, DateTimeKind.Utc);
        Events.RefreshNewEvents();
        game.RunUntil(static () => Events.CheckIsEventJoinable(EventCode.PickUpShop));
        PopUpManager.Instance.TerminateAllPop();
        // Without a connection no answer can bring fresh counts. The game itself must have dropped
        // the 50 lanterns and 3 rewards of the season before.
        network.IsConnectionReachable = false;
        Assert.Equal((0, 0), (Events.EventCurrency, OpenShop().rewardButtons.Count(static b => b.IsBought)));
    }

    [Fact]
    public void A_greeting_leads_to_the_tree_before_the_trader_comes()
    {
        game.Host.UtcNow = new(2026, 1, 26, 10, 0, 0, DateTimeKind.Utc);
        Events.RefreshNewEvents();
        game.Run(5);
        PopUpManager.Instance.TerminateAllPop();
        TestGame.Flow.CheckEventPopUps();
        game.RunUntil(static () =>
        {
            // Closes the other greetings one after another, each only when it has finished moving,
            // until the banner is in front.
            if (Shown is { IsAnimating: false, GameObject.ActiveSelf: true } and not EventPickUpBannerPopUp) Shown.CloseThePop();
            return Shown is EventPickUpBannerPopUp { IsAnimating: false };
        });
        game.Run(0.5);
        game.Tap(((EventPickUpBannerPopUp)Shown!).goButton.GameObject);
        game.RunUntil(static () => Shown is EventPickUpPopUp);
        game.Run(1);
        game.Tap(Shown!.closeButton!.GameObject);
        var button = HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop)!;
        game.RunUntil(() => button.GameObject.ActiveInHierarchy);
        game.Run(0.5);
        Assert.Same(Art.Sprite("events/pick-up"), button.Icon.Sprite);

        // Whoever looks the season up himself can close it.
        game.Tap(button.GameObject);
        game.RunUntil(static () => Shown is EventPickUpBannerPopUp { IsAnimating: false });
        game.Tap(Shown!.closeButton!.GameObject);
        game.Run(1);
        Assert.Null(Shown);
    }

    /// While the game runs from before the season until after it.
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_seasons_button_counts_from_its_beginning_and_leaves_when_nothing_is_left_to_do(bool isJoined)
    {
        var button = HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop)!;
        // Asks for the whole hierarchy, since the bar may be active itself under a hidden parent.
        bool IsCounting() => button.GameObject.GetInChildren<ProgressBar>()!.GameObject.ActiveInHierarchy;
        game.Host.UtcNow = new(2026, 1, 25, 23, 59, 50, DateTimeKind.Utc);
        Events.RefreshNewEvents();
        game.Run(1);
        HUDUIManager.Instance.UpdateAllEventButtonsWithCheck();
        // Ten seconds before the beginning the button is there but shows no countdown.
        Assert.Equal((true, false), (button.GameObject.ActiveSelf, IsCounting()));
        game.RunUntil(static () => Events.CheckIsEventJoinable(EventCode.PickUp));
        Assert.True(IsCounting());
        if (isJoined) Events.JoinEvent(EventCode.PickUp, null);
        game.RunUntil(static () => Events.CheckIsEventActive(EventCode.PickUpShop));
        // Lanterns to spend are what keeps the button for a player who joined. Without them there
        // would be nothing left to do.
        if (isJoined) game.Server.Give(eventCurrency: 6);
        // A new start greets with it only while it can be joined.
        game.Host.UtcNow = game.Host.UtcNow.AddDays(8);
        game.Run(61);
        HUDUIManager.Instance.UpdateAllEventButtonsWithCheck();
        game.Run(1);
        // Eight days on, only the shop is left. The button stays for those who joined and goes for
        // the others.
        Assert.Equal(isJoined, button.GameObject.ActiveSelf);
        game.Host.UtcNow = game.Host.UtcNow.AddDays(7);
        // Fifteen days on the shop is over too. No update is called by hand here, so the button
        // must leave by itself.
        game.Run(1);
        Assert.False(button.GameObject.ActiveSelf);
    }

    [Fact]
    public void Greetings_lead_to_the_tree_and_leave_its_button()
    {
        Season.Join(game.Server);
        var button = HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop)!;
        TestGame.Flow.CheckEventPopUps();
        game.RunUntil(static () =>
        {
            if (Shown is { IsAnimating: false, GameObject.ActiveSelf: true } and not EventPickUpPopUp) Shown.CloseThePop();
            return Shown is EventPickUpPopUp { IsAnimating: false };
        });
        // The button stays away while the greeting has the tree open, and comes back usable once
        // it is closed.
        Assert.False(button.GameObject.ActiveSelf);
        game.Run(1);
        game.Tap(Shown!.closeButton!.GameObject);
        game.RunUntil(() => button is { GameObject.ActiveSelf: true, IsEnabled: true });
    }

    [Fact]
    public void A_season_that_ends_takes_its_guests_along()
    {
        Season.Join(game.Server, hours: 20 / 3600.0);
        Guests.SpawnEventFairy();
        Guests.SetEventTraderActive(false);
        game.Run(3);
        // Both guests must have been there, or their absence at the end would prove nothing. The
        // season has 20 seconds, of which 3 are gone.
        Assert.True(Guests.EventTraderObjIsActive);
        game.Run(30);
        Assert.Equal((null, false), (Guests.EventFairy, Guests.EventTraderObjIsActive));
    }
}
