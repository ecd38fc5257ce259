/*
 * Plays the slot machine of the season's event and checks its prizes, its pause and the ways out
 * of it. Season.Join sets up the event on the server and SetEventSlotDatas hands over results;
 * TakeEventSlot starts them one by one. The player's balance may already hold what results will
 * win, so HideEventSlotDatas takes that out again until the machine has shown it. Open pauses the
 * battle before the popup appears, and most tests check that the pause ends at the right time.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class EventSlotMachineTests : IDisposable
{
    readonly TestGame game = TestGame.Started(stage: 30);

    static PlayerManager Player => TestGame.Player;
    static EventsManager Events => EventsManager.Instance;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// One spin with a different prize on each reel. Gold is given in units of what a monster of
    /// the current stage pays, not as a sum.
    /// </summary>
    static SlotReturnData Spin(int lanterns, double gold, double boost) => new()
    {
        slotTypeList = [SlotType.EventCurrency, SlotType.Gold, SlotType.GoldBuff],
        rewardDataList = [new() { eventCurrency = lanterns }, new() { gold = gold }, new() { goldBuff = boost }],
    };

    /// <summary>
    /// The pause comes first, as the machine expects a waiting battle and gives it back when it is
    /// done.
    /// </summary>
    void Open(float spins = 1)
    {
        TestGame.Flow.TogglePause(true);
        PopUpManager.Show(SLOT_MACHINE_EVENT, spins);
        game.Run(1);
    }

    /// A void monster fell while nobody was there.
    [Fact]
    public void The_battle_waits_behind_it_though_a_portal_closes()
    {
        Season.Join(game.Server);
        FairyManager.OpenEventSlots(1);
        // A portal opens and closes while the machine is up. Its closing must not end a pause that
        // the machine still needs.
        foreach (bool isOpen in (bool[])[true, false]) TutorialManager.Instance.MilestoneClaiming(isOpen, holder: ScreenHolder.Warp);
        Assert.True(TestGame.Flow.IsPause);
        // Nobody taps here, and after 31 seconds the battle must go on by itself.
        game.Run(31);
        Assert.False(TestGame.Flow.IsPause);
    }

    /// The server's balance has it already.
    [Fact]
    public void What_is_still_in_the_machine_doesnt_come_with_an_answer()
    {
        Season.Join(game.Server, eventCurrency: 40);
        Events.SetEventSlotDatas([Spin(10, 2, 0.1)], null);
        Events.JoinEvent(EventCode.PickUpShop, null);
        game.Run(0.5);
        // The server's 40 include the 10 of the waiting spin, so 30 may be shown.
        Assert.Equal(30, Events.EventCurrency);
    }

    /// After a start in the middle, too: with its gold paid already, or still unpaid.
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    public void What_it_wins_comes_once(int shown, bool isPaid)
    {
        // Exactly the sum of the three spins: 10 + 300 + 5. Once they are hidden nothing is left,
        // and once they are played everything is back.
        Season.Join(game.Server, eventCurrency: 315);
        var unit = Player.GetCurrentStageMonsterGold();
        // Gold to spare, so that taking back a prize can't run into zero.
        Player.AddGold(unit * 100);
        var before = Player.Gold;
        var jackpot = new SlotReturnData
        {
            isJackpot = true, slotTypeList = [SlotType.EventCurrency, SlotType.EventCurrency, SlotType.EventCurrency], rewardDataList = [new() { eventCurrency = 300 }, new(), new()],
        };
        Events.SetEventSlotDatas([Spin(10, 2, 0.1), jackpot], DateTime.MaxValue);
        // A second delivery is added to the first and doesn't replace it: the sums below need all
        // three spins.
        Events.SetEventSlotDatas([Spin(5, 3, 0.2)], null);
        for (int i = 0; i < shown; i++)
        {
            var spin = Events.TakeEventSlot()!;
            // Pays the spins before the last one shown, and that one only if isPaid. With one
            // shown and paid the player has 2 units more; with one shown and unpaid he has nothing
            // yet.
            if (i < shown - 1 || isPaid) Player.AddGold(unit * spin.rewardDataList.Sum(static r => r.gold));
        }
        // Tells the hiding below whether the gold of the spin on show is in the balance and has to
        // be taken back before it is won again.
        Events.IsEventSlotPaid = isPaid;
        Events.HideEventSlotDatas();
        Assert.Equal(0, Events.EventCurrency);
        Open();
        game.PlayMachine();
        game.Run(1);
        Assert.Equal((315, 0, 0), (Events.EventCurrency, Events.InventoryEventCurrency, Events.EventSlotDatas.Count));
        // The spins bring 2 + 0 + 3 = 5 units in each of the rows, measured from before any was
        // paid. A tenth of a unit is left for rounding.
        Assert.Equal((before + unit * 5).ToDouble(), Player.Gold.ToDouble(), unit.ToDouble() / 10);
        // The boosts of the two plain spins add up, 0.1 + 0.2; the jackpot brings none.
        Assert.Equal(0.3f, ((GrowingPowerUp)PowerUpManager.Instance.GetPowerUp(PowerUpManager.PowerUpType.GoldBoost)).Amount, 0.001f);
        Assert.False(TestGame.Flow.IsPause);
    }

    /// <summary>
    /// The first spin is marked as paid and the second has only begun. If the mark outlived the
    /// start of the second, hiding would take 2 units that nobody was given.
    /// </summary>
    [Fact]
    public void A_start_takes_nothing_for_a_spin_that_has_just_begun()
    {
        Season.Join(game.Server);
        Player.AddGold(Player.GetCurrentStageMonsterGold() * 100);
        var before = Player.Gold;
        Events.SetEventSlotDatas([Spin(10, 2, 0.1), Spin(10, 2, 0.1)], DateTime.MaxValue);
        Events.TakeEventSlot();
        Events.IsEventSlotPaid = true;
        Events.TakeEventSlot();
        Events.HideEventSlotDatas();
        Assert.Equal(before, Player.Gold);
    }

    /// It can't cover what a spin wins, and the spin that was free isn't counted again.
    [Fact]
    public void The_pass_offered_below_waits_for_the_spin()
    {
        Season.Join(game.Server);
        // Just enough for one purchase, so the count of gems at the end shows that it was paid
        // once.
        game.Server.Give(gems: SlotMachineEventPopUp.SPIN_COST);
        Open();
        var machine = (SlotMachineEventPopUp)PopUpManager.Instance.GetFirstPopUp()!;
        game.RunUntil(() => machine.AsksForTapAt != null);
        game.TapAt(machine.AsksForTapAt!.Value);
        // The index goes up when a spin starts, so the tap that follows meets turning reels.
        game.RunUntil(static () => Events.EventSlotIndex == 1);
        game.Tap(machine.subscribeButton.GameObject);
        game.RunUntil(() =>
        {
            // Checked again and again until the spin is over: the early tap may neither open the
            // pass at once nor be kept for later.
            Assert.Same(machine, PopUpManager.Instance.GetFirstPopUp());
            if (machine.AsksForTapAt is { } place && !machine.buyButton.IsEnabled) game.TapAt(place);
            return machine.buyButton.IsEnabled;
        });
        // The same tap works now, which shows that only the spin had held it back.
        game.Tap(machine.subscribeButton.GameObject);
        game.Run(1);
        Assert.NotSame(machine, PopUpManager.Instance.GetFirstPopUp());
        PopUpManager.Instance.CloseFirstPopUp();
        game.Run(1);
        game.Tap(machine.buyButton.GameObject);
        game.RunUntil(static () => Events.EventIapSlotDatas.Count > 0);
        game.Run(2);
        // The amount is that of the bought spins alone.
        Assert.Equal($"x{Events.EventIapSlotDatas.Count}", machine.spinAmountText.Value);
        game.CheckGems(0);
    }

    [Fact]
    public void The_battle_waits_until_the_shop_opens_for_the_first_time()
    {
        Season.Join(game.Server, eventCurrency: 10);
        // Makes the shop count as not yet seen, so that it opens by itself after the machine.
        Events.GetEvent(EventCode.PickUpShop)!.IsShownOnStart = false;
        Events.SetEventSlotDatas([Spin(10, 2, 0.1)], DateTime.MaxValue);
        Open();
        game.PlayMachine();
        // Stops at the first moment without a pause. The shop must be there already, or the battle
        // would run for a while between the two popups.
        game.RunUntil(static () => !TestGame.Flow.IsPause);
        Assert.True(PopUpManager.Instance.GetFirstPopUp() is EventPickUpPopUp { GameObject.ActiveSelf: true });
    }

    /// Of today the player has had them.
    [Fact]
    public void Refused_spins_give_the_battle_back()
    {
        // The server already has a reset time that lies ahead, so it refuses the spins asked for
        // below.
        Season.Join(game.Server, more: static turn => turn.Player.slotResetTime = DateTime.MaxValue);
        Open();
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is SlotMachineEventPopUp { AsksForTapAt: not null });
        game.TapAt(((IAsksForTap)PopUpManager.Instance.GetFirstPopUp()!).AsksForTapAt!.Value);
        game.RunUntil(static () => PopUpManager.Instance.GetFirstPopUp() is ErrorPopUp);
        // The pause ends with the error itself, not only when the player closes it.
        Assert.False(TestGame.Flow.IsPause);
    }

    /// Asked for the first spin, or for more.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_season_that_ends_with_the_machine_open_takes_it_along(bool hasSpun)
    {
        // 0.01 hours are 36 seconds, so the 40 seconds below go past the end of the season.
        Season.Join(game.Server, eventCurrency: 10, hours: 0.01);
        game.Server.Give(gems: SlotMachineEventPopUp.SPIN_COST);
        if (hasSpun) Events.SetEventSlotDatas([Spin(10, 2, 0.1)], DateTime.MaxValue);
        Open();
        var machine = (SlotMachineEventPopUp)PopUpManager.Instance.GetFirstPopUp()!;
        game.RunUntil(() => machine.AsksForTapAt != null);
        if (hasSpun)
        {
            game.TapAt(machine.AsksForTapAt!.Value);
            game.RunUntil(() => machine.buyButton.IsEnabled);
        }
        game.Run(40);
        // The last tap comes too late, either on the button for more spins or on the place for the
        // first.
        game.TapAt(hasSpun ? machine.buyButton.Transform.Position : machine.AsksForTapAt!.Value);
        game.Run(2);
        // Neither gems nor lanterns change. The 10 of the spin were part of the balance from the
        // start and aren't added again.
        Assert.Equal((false, false, 10, SlotMachineEventPopUp.SPIN_COST), (PopUpManager.Instance.HasPopStack(true), TestGame.Flow.IsPause, Events.EventCurrency, Player.Gem));
    }
}
