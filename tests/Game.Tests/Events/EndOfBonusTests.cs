/*
 * Checks that what an event doubles or halves counts only while the event lasts, in rewards, in
 * prices and in the words of an open window. Tests about the end call Begin, which joins an event
 * for five seconds, then read a value at once and again after running the game past that end.
 * Offer makes the other state, an event that is open but not joined, to see where windows ask for
 * it. Each test case has its own game, which holds the state behind the static managers and is
 * disposed afterwards.
 */
using static Trovanites.Game.PopUpManager.PopupWindowType;

namespace Trovanites.Game.Tests;

/// An event that doubles or halves something ends while its player looks at the number.
public sealed class EndOfBonusTests : IDisposable
{
    readonly TestGame game = TestGame.Started(60, 1);

    static PopUp? Shown => PopUpManager.Instance.GetFirstPopUp();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The windows of the start get two seconds to appear and are cleared before the join, because
    /// the five seconds count from there. The assertion stops a test whose event never began.
    /// </summary>
    void Begin(EventCode code)
    {
        game.Run(2);
        PopUpManager.Instance.TerminateAllPop();
        JoinedEvent.Join(game.Server, code, hours: 5 / 3600.0);
        Assert.True(EventsManager.Instance.CheckIsEventActive(code));
    }

    [Theory]
    [InlineData(EventCode.TranscendBonus, PRESTIGE)]
    [InlineData(EventCode.ChestPoint, CHEST_SHOP_ITEM_B)]
    [InlineData(EventCode.PickUp, CHEST_SHOP_ITEM_B)]
    public void An_open_window_tells_what_counts_now(EventCode code, PopUpManager.PopupWindowType type)
    {
        // The first reading falls about one second into the event's five, the second about seven
        // seconds after the join. The window stays open in between, so it has to renew its text by
        // itself.
        Begin(code);
        var window = Samples.Open(type);
        game.Run(1);
        var during = window.Words();
        game.Run(6);
        Assert.NotEqual(during, window.Words());
    }

    /// Waits to be joined.
    static (EventsManager.Event Waiting, string Question) Offer(EventCode code)
    {
        // The event goes straight into the dictionary under its code, in place of any other there.
        // It opened an hour ago, closes in an hour and has no join date, so it counts as open but
        // not joined. The question is put together from the same texts as in the window, with the
        // event's own title.
        var now = TimeManager.Instance.ServerUtcTime;
        var waiting = EventsManager.Instance.EventDictionary[code] = new(new()
        {
            id = code.ToString(), eventCode = code.ToString(), state = EventState.Open, openDate = now.AddHours(-1), closeDate = now.AddHours(1),
        });
        return (waiting, Language.Format("UI_EVENT_JOIN_FIRST", "live_ops", Language.Get(EventKind.Of(code).Texts + "TITLE", "live_ops")));
    }

    /// Whoever keeps its hours for this moment mustn't forget them now.
    [Theory]
    [InlineData(EventCode.TranscendBonus, PRESTIGE)]
    [InlineData(EventCode.MaskReroll, MASK_STAT_REROLL)]
    public void Where_it_would_pay_an_event_asks_to_be_joined(EventCode code, PopUpManager.PopupWindowType type)
    {
        var (waiting, question) = Offer(code);
        var now = TimeManager.Instance.ServerUtcTime;
        var window = Samples.Open(type);
        game.Run(1);
        Assert.Contains(question, window.Words());
        // The window isn't told of this; it has to drop the question by itself within a tenth of a
        // second.
        waiting.SetJoinedData(now, now.AddHours(1));
        game.Run(0.1);
        Assert.DoesNotContain(question, window.Words());
    }

    /// Its hours would pass before the stage that opens the way.
    [Fact]
    public void Who_cant_begin_anew_yet_isnt_asked_to_join_what_doubles_it()
    {
        // One stage below the first that allows a prestige: the event is on offer, yet the window
        // keeps quiet about it.
        PlayerManager.Instance.Stage = PrestigePopUp.OpensAt - 1;
        var (_, question) = Offer(EventCode.TranscendBonus);
        var window = PopUpManager.Show(PRESTIGE);
        game.Run(1);
        Assert.DoesNotContain(question, window.Words());
    }

    /// Or some begin anew as soon as they may, and never see anything new.
    [Theory]
    [InlineData(60)]
    [InlineData(2000)]
    public void A_prestige_tells_truly_that_going_on_pays(int stage)
    {
        PlayerManager.Instance.Stage = stage;
        var window = PopUpManager.Show(PRESTIGE);
        game.Run(1);
        Assert.Contains("Twice as far, four times the souls", window.Words());
        // Holds the formula to the words above, for example stage 120 against stage 60. The ratio
        // may fall a little short of four, down to 3.9, and the cast keeps its fraction.
        Assert.InRange(FormulaCalculations.CalculateSoulsAmount(2 * stage, 1, 1) / (double)FormulaCalculations.CalculateSoulsAmount(stage, 1, 1), 3.9, 12);
    }

    [Theory]
    [InlineData(EventCode.MaskWraith, null)]
    [InlineData(EventCode.KoiBonus, FairyBonus.Player_GoldSmall)]
    [InlineData(EventCode.KoiBonus, FairyBonus.Skill_OrbSpeed)]
    public void What_masks_and_fairies_bring_is_doubled_until_the_end(EventCode code, FairyBonus? fairys)
    {
        // Fetches one reward and measures it: masks when no fairy bonus is given, gold for
        // Player_GoldSmall, otherwise how long the power-up lasts. It is called before, during and
        // after the event, so each call makes its own starting point.
        double Bring()
        {
            if (fairys is not { } bonus) return PlayerManager.MasksOf(1, false);
            bool asksForVideo = bonus != FairyBonus.Player_GoldSmall;
            // A video is on hand only for the power-up, which is paid for by watching one; the
            // gold has to come without it.
            CurrentGame.Videos = new QuickVideos { IsThere = asksForVideo };
            if (asksForVideo)
            {
                var offer = (FairyPopUp)PopUpManager.Show(FAIRY, new FairyPopUp.Data(Fairy.Type.Ad, bonus));
                game.Run(0.5);
                game.Tap(offer.watchAdButton.GameObject);
                game.RunUntil(() => !offer.Exists());
                return FairyManager.PowerUpOf(bonus)!.ActualDuration;
            }
            var fairies = FairyManager.Instance;
            // The gold is set to zero after the spawn and before the tap, so the balance at the
            // end is this fairy's gift alone. Settle has to run before that balance is read.
            fairies.SpawnFairy(false);
            (fairies.isFeedback, TestGame.Player.Gold) = (false, 0);
            fairies.DeactivateFairy(fairies.Fairies[^1], isTap: true);
            Pending.Settle();
            return TestGame.Player.Gold.ToDouble();
        }

        // The order matters: the first reading is taken before the join, the second within the
        // five seconds, and the third inside the assertion, once the event is over.
        double usual = Bring();
        Begin(code);
        double during = Bring();
        game.Run(6);
        Assert.Equal((2 * usual, usual), (during, Bring()));
    }

    /// The server gives nothing for it any more.
    [Fact]
    public void An_event_that_ended_unseen_doesnt_begin_anew_with_its_window()
    {
        Begin(EventCode.ChestPoint);
        // The event runs out after five seconds without its window having been shown. Opening the
        // window after that must leave the multiplier at 1, the value that changes nothing.
        EventsManager.Instance.GetEvent(EventCode.ChestPoint)!.IsShownOnStart = false;
        game.Run(6);
        PopUpManager.Show(EVENT_CHEST_POINT, new EventPopUp.Data(false));
        game.Run(1);
        Assert.Equal(1, EventsManager.Instance.GetMultiplier(EventCode.ChestPoint));
    }

    [Fact]
    public void A_price_that_has_risen_is_asked_for_anew()
    {
        // While the event lasts a reroll costs one dust instead of two, and the window below is
        // opened at that price.
        Begin(EventCode.MaskReroll);
        game.Server.Give(dust: 100, masks: 1);
        var mask = MasksManager.Instance.GetAllMasks().MaxBy(static m => m.MaskId)!;
        var info = (MaskInfoPopUp)PopUpManager.Show(MASK_INFO, mask);
        game.Run(0.5);
        game.Tap(info.rerollButton.First(static b => b.GameObject.ActiveInHierarchy).GameObject);
        game.Run(0.5);
        Assert.Equal(1, ((MaskStatRerollPopUp)Shown!).PopUpData.maskDustCost);
        // Far beyond the end of the event, with the window still showing the old price.
        game.Run(70);
        // This yes was given to a price of 1, so it spends nothing: the window comes back with 2
        // and the dust stays at 100.
        game.Tap(((MaskStatRerollPopUp)Shown!).yesButton.GameObject);
        game.Run(0.5);
        Assert.Equal((2, 100), (((MaskStatRerollPopUp)Shown!).PopUpData.maskDustCost, TestGame.Player.MaskDust));
        // The second yes agrees to the new price. 100 - 2 = 98, and the mask's own window is on
        // top again.
        game.Tap(((MaskStatRerollPopUp)Shown!).yesButton.GameObject);
        game.Run(1);
        Assert.Equal((info, 98), (Shown, TestGame.Player.MaskDust));
    }
}
