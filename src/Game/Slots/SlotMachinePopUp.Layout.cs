/*
 * Builds the slot machine window in code and keeps its counters up to date. `Build` lays out the
 * machine first and then the winnings, the token with its arrows and the veil for bought tokens,
 * filling the fields that the rest of the class works with. `ShowTokens` and `ShowWinnings` read
 * the player's values afresh at each call, so they must be called after those values change.
 * Positions are shared through constants: the token and the entry effect use the same heights as
 * the dragging code.
 */
namespace Trovanites.Game;

partial class SlotMachinePopUp
{
    const float MachineY = 200, TotalsY = 760, TokenSize = 190, ButtonsY = -700, CountersWidth = 1020;
    /// <summary>
    /// The text table for `Words`. The close buttons ask for "game" instead, because their label
    /// comes from there.
    /// </summary>
    const string Texts = "slot";

    SlotMachine machine = null!;
    RectTransform tokenRect = null!, inventoryBg = null!;
    Image tokenImage = null!;
    Image[] arrowImages = [];
    GameObject tokenTextBg = null!;
    Text tokenText = null!, gemText = null!, arcanaText = null!, runeText = null!, maskText = null!, perkText = null!, eventCurrencyText = null!;
    ImageButton closeButton2 = null!;
    internal ImageButton watchAdsButton = null!;
    BaseButton extraTokenBgButton = null!;
    ParticleSystem slotEntryEffect = null!;

    static string Words(string key, params ReadOnlySpan<object?> values) => Language.Format(key, Texts, values);

    void ShowTokens()
    {
        Util.SetTextWithSprite(tokenText, Util.SpriteType.Token, Player.FateToken.ToString());
        // At zero tokens the number takes the colour of a price that can't be paid.
        tokenText.Color = Player.FateToken > 0 ? Color.White : Palette.TooDear;
    }

    void ShowWinnings()
    {
        Util.SetTextWithSprite(gemText, Util.SpriteType.Gem, $"x{Player.InventoryGem}");
        Util.SetTextWithSprite(arcanaText, Util.SpriteType.Souls, $"x{NumberUtils.ToGameDisplayString(Player.InventorySouls)}");
        runeText.Value = $"x{Player.InventoryRune}";
        maskText.Value = $"x{Player.InventoryMask}";
        perkText.Value = $"x{Player.InventoryPerk}";
        EventsManager_OnEventCurrencyUpdated();
    }

    void EventsManager_OnEventCurrencyUpdated() =>
        Util.SetTextWithSprite(eventCurrencyText, Util.SpriteType.EventCurrency, $"x{EventsManager.Instance.InventoryEventCurrency}");

    /// <summary>
    /// Draws the picture beside a total by the same rule as `DescribeTotal`: no hero at the key
    /// means the buff to all.
    /// </summary>
    static void DrawTotal(PrizePicture picture, int key)
    {
        if (PrizePicture.HeroAt(key) is { } hero) picture.ShowHero(hero);
        else picture.Show(SlotType.AllBuff);
    }

    public static SlotMachinePopUp Build() => PopUpFrame.FullScreen<SlotMachinePopUp>(static pop =>
    {
        var main = pop.popMain;
        main.Glow("effects/glow", 0, MachineY, 1900, 1900).Color = Palette.Edge.WithAlpha(0.5f);
        main.Picture("reveal/rays", 0, MachineY, 1900, 1900).Turning(60).Color = Palette.Edge.WithAlpha(0.35f);
        main.Effect("slot-motes", 0, 0, true);

        pop.popUpInputDetector = main.TapArea<PopUpInputDetector>();
        pop.machine = SlotMachine.Build(main, MachineY, TotalsY, false, DrawTotal);
        // A tap beside the window's content hurries the machine along instead of closing anything.
        pop.clickableOuterArea!.OnClick += pop.machine.Hurry;

        pop.AddWinnings(main);
        pop.AddToken(main);
        pop.closeButton = main.TextButton(Language.Get("UI_REWARD_PAGE_CLOSE_BUTTON", "game"), -250, ButtonsY, 400, 140, "secondary");
        pop.closeButton2 = main.TextButton(Language.Get("UI_REWARD_PAGE_CLOSE_BUTTON", "game"), 0, ButtonsY, 400, 140).WayOut();
        pop.watchAdsButton = main.TextButton(Util.InsertSprite(Util.SpriteType.WatchAd) + Words("UI_POPUP_SLOT_FREESPIN"), 230, ButtonsY, 460, 140);
        VipPointReward.Build(pop.watchAdsButton.Transform, 0, -98, 1);
        pop.machine.AddResults(main);
        pop.AddBoughtTokens(main);
        // The machine asks these two for its bubble texts, which keeps the wording out of
        // `SlotMachine`.
        pop.machine.Describe = Describe;
        pop.machine.DescribeTotal = DescribeTotal;
    });

    /// What the spins have brought so far, along the upper edge.
    void AddWinnings(RectTransform main)
    {
        inventoryBg = SlotMachine.Strip(main, "Winnings", 130);
        // The sixth column is for the event's currency. Without an event the five others spread
        // over the same 1020 units.
        int count = PlayerManager.HasCurrencyEvent ? 6 : 5;
        float step = CountersWidth / count;
        Text Count(int place, string? picture)
        {
            // Centres the row on zero. With six columns the step is 170 and the first stands at
            // -2.5 * 170 = -425; with five it is 204 and the first stands at -408.
            float x = (place - (count - 1) / 2f) * step;
            // No picture means that the text brings its own sprite, set later by `ShowWinnings`,
            // so it can use the whole column.
            if (picture == null) return inventoryBg.Label("", x, -64, TextKind.Value, width: step - 16);
            inventoryBg.Picture(picture, x - 40, -64, 64, 64);
            return inventoryBg.Label("", x, -64, TextKind.Value, align: TextAlign.Left, width: 100);
        }
        (gemText, arcanaText) = (Count(0, null), Count(1, null));
        (runeText, maskText, perkText) = (Count(2, "icons/rune-blue-hexagon"), Count(3, "icons/new-mask"), Count(4, "tabs/charms"));
        // Made even without an event, because `ShowWinnings` writes to it each time. It is then
        // switched off, and its place at 612 lies outside the row of five.
        eventCurrencyText = Count(5, null);
        eventCurrencyText.GameObject.SetActive(PlayerManager.HasCurrencyEvent);
    }

    void AddBoughtTokens(RectTransform main)
    {
        var veil = main.Surface(Color.Black.WithAlpha(0.75f));
        veil.Rectangle.Fill();
        // Keeps taps from reaching the window beneath while the bought tokens are shown.
        veil.TakesInput = true;
        extraTokenBgButton = veil.GameObject.Add<BaseButton>().WayOut();
        veil.Transform.Glow("effects/glow", 0, 60, 1000, 1000).Color = Palette.Gold;
        veil.Transform.Picture("icons/token", 0, 60, 330, 330).Bouncing();
        veil.Transform.Label(Words("UI_POPUP_BUY_TOKEN_BOUGHT"), 0, 360, 92, width: 1000);
        // Stays hidden until `OnBuyTokenPopUpClosed` switches it on after a purchase.
        extraTokenBgButton.Hidden();
    }

    void AddToken(RectTransform main)
    {
        // The arrows stand at -590, -508 and -426, on the token's way up to the entrance. They
        // start fully clear, and `PlayArrowFadeEffect` brings them in.
        arrowImages = [.. Enumerable.Range(0, 3).Select(i =>
        {
            var arrow = main.Picture("slots/arrow-lit", 0, -590 + i * 82, 92, 92);
            arrow.Transform.LocalEuler = new(0, 0, 180);
            arrow.Color = Color.White.WithAlpha(0);
            return arrow;
        })];
        tokenTextBg = main.Picture("kit/pill", 0, -902, 230, 70).GameObject;
        tokenText = tokenTextBg.Transform.Amount(Util.SpriteType.Token, "", 0, 1, align: TextAlign.Center, width: 200);
        // Movement and scale act on this group and fading on the image inside it. Tweens for both
        // use the group as their id, so one kill stops them together.
        tokenRect = main.Group("Token", 0, TOKEN_START_POS, TokenSize, TokenSize);
        tokenImage = tokenRect.Picture("icons/token", 0, 0, TokenSize, TokenSize);
        slotEntryEffect = main.Effect("slot-entry", 0, ENTRANCE_POS);
    }
}
