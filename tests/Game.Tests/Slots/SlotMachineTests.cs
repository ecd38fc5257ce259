/*
 * Plays the slot machine that is fed with fate tokens, from taps and drags to the sums the player
 * ends up with. Results come from three sources, each with its own setter: the ordinary ones, the
 * bought ones and the one for a video. Open hands over ordinary results and tokens, GoOn does what
 * the popup on top asks for, and PlayToTheEnd repeats that until no popup is left. Several tests
 * set the indexes by hand to stand for a game that was closed in the middle. What results will win
 * is then taken out of the balance with the Hide methods and has to come back exactly once.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

public sealed class SlotMachineTests : IDisposable
{
    /// A save may name one that the game no longer has.
    const int GoneCharm = 99;

    readonly TestGame game = TestGame.Started(stage: 30);

    static PlayerManager Player => TestGame.Player;
    /// <summary>
    /// Looked up anew at each use, so it needs the machine to be in the scene.
    /// </summary>
    static SlotMachinePopUp Machine => Scenes.Find<SlotMachinePopUp>()!;
    /// <summary>
    /// One text for each hero's place, empty where no buff is registered. Amounts are factors that
    /// start at 1, so a buff of 0.1 reads "1.1".
    /// </summary>
    static string[] Buffs => [.. TestGame.Heroes.SlotMachineBuffs.Select(static b => b?.Amount.ToString("0.0#") ?? "")];

    /// <summary>
    /// Three more heroes make a team of four, which is why the lists of buffs below have four
    /// entries and single buffs can name a place.
    /// </summary>
    public SlotMachineTests()
    {
        foreach (int id in (int[])[TestGame.Mouse, TestGame.Cat, TestGame.Hen]) TestGame.Heroes.UnlockHero(TestGame.Heroes.GetHeroDataByHeroId(id)!);
        game.Run(1);
    }

    public void Dispose() => game.Dispose();

    static SlotRewardReturnData Gems(long gems) => new() { gemsQuantity = gems };
    static SlotRewardReturnData Souls(long souls) => new() { soulQuantity = souls };
    /// <summary>
    /// A place of -1 goes with AllBuff and means the whole team.
    /// </summary>
    static SlotRewardReturnData Buff(int place, double amount) => new() { heroBuff = new() { heroIndex = place, buffAmount = amount } };
    static SlotRewardReturnData Lanterns(int amount) => new() { eventCurrency = amount };
    static SlotRewardReturnData Charms(params int[] indexes) => new() { newPerksWithIndex = [.. indexes.Select(static i => new PerkReturnData { index = i, quantity = 1 })] };

    static SlotReturnData Spin(params (SlotType Type, SlotRewardReturnData Reward)[] reels) =>
        new() { slotTypeList = [.. reels.Select(static r => r.Type)], rewardDataList = [.. reels.Select(static r => r.Reward)] };
    /// <summary>
    /// The three reels show the same, but only the first carries the prize; the others are empty,
    /// so a sum over the reels counts it once.
    /// </summary>
    static SlotReturnData Jackpot(SlotType type, SlotRewardReturnData reward) => new() { isJackpot = true, slotTypeList = [type, type, type], rewardDataList = [reward, new(), new()] };
    /// <summary>
    /// A spin that wins gems and nothing else, for tests that only need to know which spins were
    /// counted.
    /// </summary>
    static SlotReturnData Plain(long gems) => Spin((SlotType.Gem, Gems(gems)), (SlotType.Empty, new()), (SlotType.Empty, new()));

    /// <summary>
    /// Tokens and results are set apart from each other, so a test can also give tokens that have
    /// no results.
    /// </summary>
    void Open(int tokens, params SlotReturnData[] results)
    {
        Player.SetSlotDatas(results);
        Player.FateToken = tokens;
        PopUpManager.Show(SLOT_MACHINE);
    }

    void TapBeside() => game.TapAt(new(-500, -420, 0));

    /// Taps on whatever waits for a tap, declines what is sold, and leaves. In a hurry it also taps beside the machine.
    void PlayToTheEnd(bool isHasty = false) => game.RunUntil(() =>
    {
        GoOn();
        // Tapping beside the machine cuts its animations short, and a prize must survive that.
        if (isHasty && PopUpManager.Instance.GetFirstPopUp() is SlotMachinePopUp) TapBeside();
        return !PopUpManager.Instance.HasPopStack(true);
    });

    void GoOn()
    {
        var shown = PopUpManager.Instance.GetFirstPopUp();
        // A request for a tap goes first. Only popups that may be cancelled are closed, and the
        // one for a new rank only after its animation.
        if (shown is IAsksForTap { AsksForTapAt: { } place }) game.TapAt(place);
        else if (shown is OpenChestPopUp { isCancellable: true } or VipRankUpPopUp { IsAnimating: false, isCancellable: true }) shown.CloseThePop();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_prize_counts_once(bool isHasty)
    {
        int charms = PerksManager.Instance.AllPerks.Sum(static p => p.InventoryCount);
        var chest = Samples.Given([RarityType.Rare, RarityType.Normal], 1, 0, 30);
        chest.newRunesWithId[0].id = 8000;
        // Six tokens for six results, so none of either is left at the end.
        Open(6,
            Spin((SlotType.Gem, Gems(12)), (SlotType.Buff2, Buff(1, 0.1)), (SlotType.Arcana, Souls(40))),
            Spin((SlotType.Perk, Charms(2, GoneCharm)), (SlotType.Buff2, Buff(1, 0.1)), (SlotType.AllBuff, Buff(-1, 0.1))),
            Jackpot(SlotType.Gem, Gems(200)), Jackpot(SlotType.Perk, Charms(0, 1, 2, 3, 4)), Jackpot(SlotType.AllBuff, Buff(-1, 1)),
            Jackpot(SlotType.Empty, new() { newMasksWithId = chest.newMasksWithId, newRunesWithId = chest.newRunesWithId, maskDustQuantity = 30 }));
        // Read before the first spin, so that only what the spins add is compared.
        var (dust, masks) = (Player.MaskDust, MasksManager.Instance.GetAllMasks().Count);
        PlayToTheEnd(isHasty);
        game.Run(4);
        // Gems are 12 + 200. Charms are 1 + 5 = 6, as the one that the game no longer has is left
        // out.
        Assert.Equal((212, 40, 2, 1, 6), ((int)Player.InventoryGem, (int)Player.InventorySouls, Player.InventoryMask, Player.InventoryRune, Player.InventoryPerk));
        Assert.Equal((0, dust + 30, masks + 2), (Player.FateToken, Player.MaskDust, MasksManager.Instance.GetAllMasks().Count));
        Assert.Equal(charms + 6, PerksManager.Instance.AllPerks.Sum(static p => p.InventoryCount));
        // The team gets 0.1 and then 1, which makes 2.1. The hero at place 1 has two buffs of 0.1
        // on top and reaches 2.3.
        Assert.Equal(["2.1", "2.3", "2.1", "2.1"], Buffs);
    }

    [Fact]
    public void Reels_that_a_tap_stops_are_heard_no_longer()
    {
        Open(1, Plain(12));
        // Keeps tapping until the reels turn, since their sound starts only then.
        game.RunUntil(() =>
        {
            GoOn();
            return Machine.GameObject.GetInChildren<SlotMachine>()!.IsSpinning;
        });
        game.Run(0.3);
        Assert.Single(Heard());
        TapBeside();
        // No time passes after the tap: the sound must stop with it and not fade away later.
        Assert.Empty(Heard());

        // Finds the playing sources by the start of their object's name, which leaves other sounds
        // out of the count.
        static IEnumerable<AudioSource> Heard() => AudioManager.Instance.All<AudioSource>().Where(static s => s.IsPlaying && s.GameObject.Name.StartsWith("Instance Limited"));
    }

    /// Bought results and the video's too: what was won before is among the winnings, what is on show will be won again, the rest waits.
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(1, 0, 0)]
    [InlineData(3, 0, 3)]
    [InlineData(3, 1, 7)]
    [InlineData(3, 2, 15)]
    [InlineData(4, 2, 31)]
    public void A_start_in_the_middle_loses_and_doubles_nothing(int prestigeSpins, int boughtSpins, long won)
    {
        // Each spin wins a different power of two, 1 to 32, so a sum shows which spins are in it:
        // 7 can only be 1 + 2 + 4.
        Player.SetSlotDatas(Plain(1), Plain(2), Plain(4));
        Player.SetIapSlotDatas([Plain(8), Plain(16)]);
        // A fourth ordinary spin exists only with the video's result, which isn't among the three
        // set above.
        if (prestigeSpins == 4) Player.SetAdsSlotData(Plain(32));
        (Player.PrestigeSlotIndex, Player.IapSlotIndex, Player.FateToken) = (prestigeSpins, boughtSpins, 0);
        long gems = 31 + (prestigeSpins == 4 ? 32 : 0);
        // The balance holds the prizes of all results from the start, as if the server had booked
        // them.
        Player.AddGem(gems);
        long before = Player.Gem;
        Player.HidePrestigeSlotDatas(true);
        Player.HideIapSlotDatas();
        // The last result started is the one on show. With three ordinary spins and one bought, 1,
        // 2, 4 and 8 have started and 8 is on show.
        long onShow = Player.StartedSlotResults.LastOrDefault()?.rewardDataList[0].gemsQuantity ?? 0;
        // Hiding takes everything out of the balance, and what was won before goes to the
        // winnings. In the same example these are 15 - 8 = 7.
        Assert.Equal((before - gems, Player.StartedSlotResults.Sum(static r => r.rewardDataList[0].gemsQuantity) - onShow), (Player.Gem, Player.InventoryGem));
        PopUpManager.Show(SLOT_MACHINE);
        // Opening the machine works out the tokens from the five results given at first. Three
        // ordinary spins and one bought leave 5 - 3 - 1 = 1.
        Assert.Equal(5 - Math.Min(3, prestigeSpins) - boughtSpins, Player.FateToken);
        PlayToTheEnd();
        Assert.Equal(gems, Player.InventoryGem);
        Assert.True(Player.InventoryGem >= won);
    }

    /// Unlike gems and souls it is the player's with the spin that brings it.
    [Fact]
    public void Dust_stays_after_a_start_in_the_middle()
    {
        Player.SetSlotDatas(Spin((SlotType.Empty, new() { maskDustQuantity = 30 })), Spin((SlotType.Empty, new() { maskDustQuantity = 5 })));
        Player.PrestigeSlotIndex = 1;
        Player.AddMaskDust(35);
        long before = Player.MaskDust;
        Player.HidePrestigeSlotDatas(true);
        // The first spin has begun, so its 30 stay; only the 5 of the spin still to come are taken
        // out.
        Assert.Equal(before - 5, Player.MaskDust);
    }

    [Fact]
    public void Buffs_are_the_same_after_a_start_in_the_middle()
    {
        // The 0.2 is what the first spin has already given to the hero at place 0, twice 0.1.
        TestGame.Heroes.RegisterSlotMachineBuff(0, 0.2f);
        Player.SetSlotDatas(
            Spin((SlotType.Buff1, Buff(0, 0.1)), (SlotType.Empty, new()), (SlotType.Buff1, Buff(0, 0.1))),
            Spin((SlotType.AllBuff, Buff(-1, 0.1)), (SlotType.Gem, Gems(5)), (SlotType.Empty, new())));
        Player.PrestigeSlotIndex = 2;
        PopUpManager.Show(SLOT_MACHINE);
        PlayToTheEnd();
        // Only the second spin, on show, is added again: 1 + 0.2 + 0.1 = 1.3. Counting the first
        // one twice would give 1.5.
        Assert.Equal(["1.3", "1.1", "1.1", "1.1"], Buffs);
    }

    /// <summary>
    /// Either speed or length is enough. 160 in 0.1 seconds is quick, and 170 in half a second is
    /// slow but long. 70 in half a second is neither, 8 is too short even when quick, and -160 goes
    /// the wrong way.
    /// </summary>
    [Theory]
    [InlineData(160, 0.1, true)]
    [InlineData(-160, 0.1, false)]
    [InlineData(170, 0.5, true)]
    [InlineData(70, 0.5, false)]
    [InlineData(8, 0.1, false)]
    public void A_flick_or_a_long_drag_sends_the_token(float way, double seconds, bool spins)
    {
        Open(1, Plain(1));
        game.RunUntil(static () => Machine.AsksForTapAt != null);
        var from = Camera.Canvas.WorldToScreen(new(200, -700, 0));
        game.Engine.InputSink.PointerPressed(from);
        int steps = (int)(seconds / TestGame.Frame);
        // Moves evenly, one step for each frame, because the speed is measured over time; one jump
        // to the end would look like a flick in each row.
        for (int i = 1; i <= steps; i++)
        {
            game.Engine.InputSink.PointerMoved(from + new System.Numerics.Vector2(0, way * i / steps));
            game.Step();
        }
        game.Engine.InputSink.PointerReleased(from + new System.Numerics.Vector2(0, way));
        // Leaves time for the token to arrive and be spent, which is how the test knows that it
        // was sent.
        game.Run(0.7);
        Assert.Equal(spins ? 0 : 1, Player.FateToken);
    }

    /// <summary>
    /// Each reel with event currency becomes a buff of 0.1 for the team, so two give 0.2. If that
    /// makes three buffs, the spin turns into a jackpot worth 1, also when two of them were buffs
    /// before.
    /// </summary>
    [Theory]
    [InlineData(SlotType.EventCurrency, SlotType.Gem, SlotType.EventCurrency, 0.2, false)]
    [InlineData(SlotType.EventCurrency, SlotType.EventCurrency, SlotType.EventCurrency, 1, true)]
    [InlineData(SlotType.AllBuff, SlotType.AllBuff, SlotType.EventCurrency, 1, true)]
    public void Without_its_event_currency_turns_into_strength(SlotType first, SlotType second, SlotType third, double buff, bool isJackpot)
    {
        static SlotRewardReturnData Of(SlotType type) => type switch { SlotType.Gem => Gems(1), SlotType.AllBuff => Buff(-1, 0.1), _ => Lanterns(10) };
        var result = Spin((first, Of(first)), (second, Of(second)), (third, Of(third)));
        // The second time must change nothing, neither add to the buffs nor make another jackpot.
        for (int i = 0; i < 2; i++) result.ReplaceEventCurrency();
        // Rounded, since 0.1 can't be added exactly in floating point.
        Assert.Equal((buff, isJackpot), (Math.Round(result.Buffs().Sum(static b => b.Amount), 6), result.isJackpot));
        Assert.DoesNotContain(SlotType.EventCurrency, result.slotTypeList);
    }

    [Fact]
    public void A_click_on_a_prize_or_a_sum_leaves_time_to_read()
    {
        Player.SetSlotDatas(Spin((SlotType.Buff1, Buff(0, 0.1)), (SlotType.Gem, Gems(5)), (SlotType.AllBuff, Buff(-1, 0.1))), Plain(1));
        // The first spin is done and one token is left, so the machine opens with a result to
        // click on and waits for a tap.
        Player.PrestigeSlotIndex = Player.FateToken = 1;
        PopUpManager.Show(SLOT_MACHINE);
        game.RunUntil(static () => Machine.AsksForTapAt != null);
        game.Run(1);
        var machine = Machine.GameObject.GetInChildren<SlotMachine>()!;
        InfoBubble[] Shown() => [.. Machine.All<InfoBubble>().Where(static b => b.IsShown)];
        foreach (var clicked in (Transform[])[machine.normalResults[0].Transform, machine.Totals.Transform.Child(0)])
        {
            game.TapAt(clicked.Position);
            game.Run(1);
            // One bubble is still there after a second and gone after three. A single one also
            // means that the click did nothing else, such as open a second.
            Assert.Single(Shown());
            game.Run(2);
            Assert.Empty(Shown());
        }
    }

    [Fact]
    public void Tokens_without_results_leave_a_way_out()
    {
        Open(3);
        PlayToTheEnd();
        // The tokens are kept, as no spin was made for them.
        Assert.Equal(3, Player.FateToken);
    }

    /// The game ended between the video and its spin.
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_videos_result_is_spun_by_itself(int tokensSpent)
    {
        // The ordinary results are all spent before the video's is added, so only that one can
        // still be spun.
        Player.SetSlotDatas([.. Enumerable.Repeat(Plain(1), tokensSpent)]);
        (Player.PrestigeSlotIndex, Player.OfferedTokenPack) = (tokensSpent, true);
        Player.SetAdsSlotData(Spin((SlotType.Perk, Charms(1)), (SlotType.Gem, Gems(7)), (SlotType.Empty, new())));
        int charms = PerksManager.Instance.GetPerkByIndex(1)!.InventoryCount;
        PopUpManager.Show(SLOT_MACHINE);
        PlayToTheEnd();
        // The video's spin needs no token and moves the same index as ordinary spins. One gem more
        // comes from the spin made before, if there was one.
        Assert.Equal((7L + tokensSpent, charms + 1, tokensSpent + 1), (Player.InventoryGem, PerksManager.Instance.GetPerkByIndex(1)!.InventoryCount, Player.PrestigeSlotIndex));
    }

    [Fact]
    public void A_video_gives_one_more_spin()
    {
        game.Server.Give(more: static turn => turn.Player.prestige = 1);
        (Player.OfferedTokenPack, CurrentGame.Videos) = (true, new QuickVideos());
        // The offer of bought tokens counts as made already, so it doesn't get between this spin
        // and the video.
        Open(1, Plain(1));
        game.RunUntil(static () => Machine.AsksForTapAt != null);
        game.TapAt(Machine.AsksForTapAt!.Value);
        game.RunUntil(static () => Machine.watchAdsButton.IsEnabled);
        game.Tap(Machine.watchAdsButton.GameObject);
        // Nobody taps here: once the video is over its spin has to start by itself.
        game.RunUntil(static () => Player.PrestigeSlotIndex == 2);
        PlayToTheEnd();
        Assert.Equal((0, 2), (Player.FateToken, Player.PrestigeSlotIndex));
    }

    [Fact]
    public void Ten_bought_tokens_are_offered_once()
    {
        Open(1, Plain(1));
        static BuyTokenPopUp? Offer() => PopUpManager.Instance.GetFirstPopUp() as BuyTokenPopUp;
        // Waits for the end of the offer's animation as well, so that the place to decline is the
        // final one when it is read.
        game.RunUntil(() =>
        {
            if (Machine.AsksForTapAt is { } place) game.TapAt(place);
            return Offer() is { IsAnimating: false };
        });
        // Who wants to leave is asked, also when he clicks twice.
        var declines = Offer()!.AsksForTapAt;
        game.Run(1);
        // The two taps are 0.15 seconds apart, and the second must not answer the question that
        // the first has brought up.
        for (int i = 0; i < 2; i++)
        {
            game.TapAt(new(0, -900, 0));
            game.Run(0.15);
        }
        // A different place to tap shows that the popup now asks whether to leave.
        Assert.NotEqual(declines, Offer()!.AsksForTapAt);
        // Closing at the question leads back to the offer, so the button to buy can still be
        // tapped below.
        Offer()!.CloseThePop();
        game.Run(1);
        game.Tap(Offer()!.buyButton.GameObject);
        game.AnswerStore();
        game.RunUntil(static () => Player.SpinsLeft == 10);
        game.RunUntil(() =>
        {
            GoOn();
            return Player.IapSlotIndex == 1;
        });
        // The game was killed before a save could tell.
        Player.OfferedTokenPack = false;
        // Reads true right after it was set to false: bought results alone prove that the offer
        // was made. Ten spins less the one started leave nine.
        Assert.Equal((9, 1, true), (Player.SpinsLeft, Player.IapSlotIndex, Player.OfferedTokenPack));
    }
}
