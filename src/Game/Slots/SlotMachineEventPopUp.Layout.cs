/*
 * Lays out the event window and words its prizes. Build puts the glow, machine, counters, buttons
 * and banner into popMain in drawing order, then lets the machine add its results on top and hands
 * it Describe and DescribeTotal. A click on the outer area goes to the machine's Hurry, which
 * brings on whatever is awaited. The same two text methods serve the single tiles and the sums, so
 * both read alike.
 */
namespace Trovanites.Game;

partial class SlotMachineEventPopUp
{
    const float MachineY = 130, TotalsY = 700, BuyY = -438, ButtonsY = -600, BannerY = -480;

    SlotMachine machine = null!;
    internal PriceButton buyButton = null!;
    internal ImageButton subscribeButton = null!;
    ImageButton spinButton = null!, closeButton2 = null!;
    RectTransform subscribeRect = null!, balances = null!;
    Image spinAmountBg = null!;
    internal Text spinAmountText = null!;
    Text gemText = null!, goldText = null!, eventCurrencyText = null!;
    GameObject goldBg = null!;
    CanvasGroup eventCurrencyBg = null!;

    /// <summary>
    /// A new array on each call, so it holds the buttons as they are then; closeButton must have
    /// been set by Build.
    /// </summary>
    ImageButton[] Buttons => [spinButton, buyButton, closeButton!, closeButton2];

    static string Words(string key, params ReadOnlySpan<object?> values) => Language.Format(key, "slot", values);

    void ShowGold() => Util.SetTextWithSprite(goldText, Util.SpriteType.Gold, NumberUtils.ToGameDisplayString(PlayerManager.Instance.Gold, true));

    void ShowCurrency()
    {
        // The counter also stays at an amount of zero once a slot index above 0 is reached, so
        // that it does not vanish during a run.
        eventCurrencyBg.GameObject.SetActive(Events.InventoryEventCurrency > 0 || Events.EventSlotIndex > 0);
        Util.SetTextWithSprite(eventCurrencyText, Util.SpriteType.EventCurrency, $"x{Events.InventoryEventCurrency}");
    }

    /// <summary>
    /// Keys are those given to Totals.Add: GoldBoost draws the gold buff, and whatever else comes
    /// draws the attack one. A third key would need its own case here and in DescribeTotal.
    /// </summary>
    static void DrawTotal(PrizePicture picture, int key) => picture.Show(key == GoldBoost ? SlotType.GoldBuff : SlotType.AttackHpBuff);

    static (string, Vector2)? Describe(SlotRewardDisplayItem tile)
    {
        // The first amount that is set decides, in the order currency, gold, gold buff, attack
        // buff. A tile with none of them returns null and gets no bubble.
        if (tile.EventCurrency >= 1) return (Words("UI_HOLD_REWARD_EVENTCURRENCY", tile.EventCurrency), InfoBubble.Short);
        if (tile.Gold > 0) return (Words("UI_HOLD_REWARD_GOLD", NumberUtils.ToGameDisplayString(tile.Gold, true)), InfoBubble.Short);
        if (tile.GoldBuff > 0) return (WithNote(DescribeTotal(GoldBoost, tile.GoldBuff)), InfoBubble.Taller);
        if (tile.AttackHPBuff > 0) return (WithNote(DescribeTotal(AttackHpBoost, tile.AttackHPBuff)), InfoBubble.Taller);
        return null;
    }

    static string WithNote(string text) => $"{text}\n{Words("UI_BUFF_INFO_EXTRA2").WrapWithColorTag(Palette.Soft)}";

    static string DescribeTotal(int key, double sum)
    {
        // Only the titles follow one pattern, UI_BUFF_GOLD_INFO_TITLE and
        // UI_BUFF_ATTACKHP_INFO_TITLE. The attack text has the plain key UI_BUFF_INFO, so it
        // cannot be formed from the name.
        string name = key == GoldBoost ? "GOLD" : "ATTACKHP", text = Words(key == GoldBoost ? "UI_BUFF_GOLD_INFO" : "UI_BUFF_INFO", SlotTotals.Percent(sum));
        return $"{Words($"UI_BUFF_{name}_INFO_TITLE")}\n{text.WrapWithColorTag(Palette.Good)}";
    }

    public static SlotMachineEventPopUp Build() => PopUpFrame.FullScreen<SlotMachineEventPopUp>(static pop =>
    {
        var main = pop.popMain;
        main.Glow("effects/glow", 0, MachineY, 1700, 1700).Color = Palette.Gold.WithAlpha(0.35f);
        main.Effect("slot-motes", 0, 0, true);
        pop.machine = SlotMachine.Build(main, MachineY, TotalsY, true, DrawTotal);
        pop.clickableOuterArea!.OnClick += pop.machine.Hurry;

        var strip = pop.balances = SlotMachine.Strip(main, "Balances", 150);
        pop.gemText = strip.Balance(Util.SpriteType.Gem, -340, -74);
        (pop.eventCurrencyText, pop.goldText) = (strip.Counter(Util.SpriteType.EventCurrency, "", 0, -74), strip.Counter(Util.SpriteType.Gold, "", 340, -74));
        (pop.eventCurrencyBg, pop.goldBg) = (pop.eventCurrencyText.Transform.Parent!.GameObject.Add<CanvasGroup>(), pop.goldText.Transform.Parent!.GameObject);
        // Gold is shown only while it flies in; Fly switches the counter on and off again.
        pop.goldBg.SetActive(false);

        // What comes after the last spin costs nothing where the hand has just clicked.
        pop.spinButton = main.TextButton("", 0, ButtonsY, 480, 140).WayOut();
        // A child of the button, so the count grows and shrinks with it.
        pop.spinAmountBg = pop.spinButton.Transform.Picture("kit/badge", 216, 64, 92, 60);
        pop.spinAmountText = pop.spinAmountBg.Transform.Label("", 0, 1, TextKind.Number, width: 84);
        pop.buyButton = main.PriceButton(Words("UI_POPUP_EVENT_SLOT_MORESPIN", SpinsOfBatch), Util.SpriteType.Gem, SPIN_COST.ToString(), 0, BuyY, 480, 140);
        pop.closeButton = main.TextButton(Language.Get("UI_REWARD_PAGE_CLOSE_BUTTON", "game"), 0, ButtonsY, 480, 140, "secondary");
        pop.closeButton2 = main.TextButton(Language.Get("UI_REWARD_PAGE_CLOSE_BUTTON", "game"), 0, ButtonsY, 480, 140).WayOut();

        // Starts at BannerHidden within a group at -480, so at -924 in all; ShowSubscription lifts
        // it to -780.
        var banner = main.Group("Subscription", 0, BannerY).Picture("kit/row", 0, BannerHidden, 980, 130);
        (pop.subscribeRect, banner.TakesInput) = (banner.Rectangle, true);
        banner.Transform.Label(Util.InsertSprite(Util.SpriteType.MonthlySub) + Words("UI_POPUP_EVENT_SLOT_SUBSCRIBE", ShopManager.Instance.SubscriptionName), -120, 0, TextKind.Words, width: 660);
        pop.subscribeButton = banner.Transform.TextButton(Words("UI_POPUP_EVENT_SLOT_SUBSCRIBE_BUTTON"), 350, 0, 240, 96);
        pop.subscribeRect.GameObject.SetActive(false);

        // Comes after the counters, buttons and banner, so that veil, tiles and jackpot cover
        // them.
        pop.machine.AddResults(main);
        pop.machine.Describe = Describe;
        pop.machine.DescribeTotal = DescribeTotal;
    });
}
