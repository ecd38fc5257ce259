/*
 * Builds the season's full-screen window: a scrolling tree of rewards, a page for the final reward
 * in the same place, a header above both and three small panels that share one spot. Build makes
 * it all without colours, and UIUpdateBasedOnSeasonalEvent paints it when the window opens. Parts
 * are added from back to front, so the order of the Add calls decides what covers what.
 * AddFinalRewardPage also has to run before AddPanels, because the two fill one list of glows.
 */
namespace Trovanites.Game;

partial class EventPickUpPopUp
{
    /// <summary>
    /// Measured on a screen of 1080 by 1920. The tree gets the 1520 below the header, and its
    /// content is 380 + 2 * 1000 + 330 = 2710 high, so it has to scroll. Panels have their middle
    /// at -590, which leaves one of height 300 a gap of 40 under the header.
    /// </summary>
    const float HeaderHeight = 400, TreeHeight = 1920 - HeaderHeight, Crown = 380, Root = 330, HalfTree = 1000, PanelY = -HeaderHeight - 190;
    /// How many rewards stand in each row, from the root up.
    static readonly int[] Rows = [1, 2, 3, 2, 3, 2, 3, 2, 3, 2, 1];

    internal SeasonalEventRewardButton[] rewardButtons = [];
    internal RewardInfoDialogue rewardInfo = null!;
    internal ScrollRect scrollRect = null!;
    Text currencyOwnedText = null!, dailyLimitCountText = null!, dailyLimitInfoCountText = null!, dailyLimitRefreshText = null!, dailyLimitTitle = null!, finalRewardPageTitle = null!;
    internal ImageButton infoButton = null!, dailyLimitButton = null!, finalRewardButton = null!, finalRewardPageButton = null!;
    internal PriceButton finalRewardBuyButton = null!;
    ProgressBar dailyLimitBar = null!;
    GameObject infoBackground = null!, dailyLimitInfo = null!, finalRewardInfo = null!, allRewardsObject = null!, finalRewardObject = null!, disableOverlay = null!;
    Image background = null!, titleBg = null!, countdownBg = null!, eventCurrencyBg = null!, fairyLimitBg = null!, fairyLimitBarBg = null!, infoButtonBg = null!;
    Image header = null!, star = null!, snow = null!, finalRays = null!;
    Image[] boughs = [], boughLights = [], bulbs = [], finalGlows = [];
    ParticleSystem finalStars = null!, flakes = null!;
    Color timeLeftToClaimColor = Palette.Gold;

    static string Reused(string key, params object[] values) => Language.Format(key, "seasonal_reuse", values);

    /// <summary>
    /// Some colours are mixed from ones set a few lines earlier: the header and the snow from the
    /// background, the glows, rays and bulbs from the stars. Those sources have to stay first. It
    /// also overwrites the alpha of the bulbs, so OpenThePop calls it before it starts their
    /// twinkling.
    /// </summary>
    void UIUpdateBasedOnSeasonalEvent(SeasonalEventSetting setting)
    {
        var season = setting.PickUpPopUpUiSetting;
        TitleText!.Value = setting.Title;
        star.Sprite = setting.Picture;
        descText!.Color = Color.Hex(season.DescTextColor);
        (background.Color, titleBg.Color, countdownBg.Color, eventCurrencyBg.Color) =
            (Color.Hex(season.BackgroundColor), Color.Hex(season.TitleBgColor), Color.Hex(season.CountdownBgColor), Color.Hex(season.EventCurrencyBgColor));
        (infoButtonBg.Color, closeButton!.Get<Image>()!.Color) = (Color.Hex(season.InfoButtonBgColor), Color.Hex(season.CloseButtonImageColor));
        (fairyLimitBg.Color, fairyLimitBarBg.Color, dailyLimitBar.Bar.Color) =
            (Color.Hex(season.FairyLimitBgColor), Color.Hex(season.FairyLimitBarBgColor), Color.Hex(season.FairyLimitBarColor));
        (dailyLimitTitle.Color, dailyLimitRefreshText.Color, finalRewardPageTitle.Color) =
            (Color.Hex(season.FairyLimitTitleColor), Color.Hex(season.FairyLimitCountdownColor), Color.Hex(season.FinalRewardPageTitleColor));
        finalStars.StartColor = Color.Hex(season.FinalRwardStarEffectColor);
        flakes.StartColor = Color.Hex(season.DescTextColor).WithAlpha(0.7f);
        header.Color = Color.Lerp(background.Color, Color.Black, 0.25f);
        foreach (var glow in finalGlows) (glow.Sprite, glow.Color) = (Art.Sprite(season.FinalRewardGlowSprite), finalStars.StartColor.WithAlpha(0.5f));
        finalRays.Color = finalStars.StartColor.WithAlpha(0.5f);
        foreach (var bough in boughs) bough.Color = Color.Hex(season.EventCurrencyBgColor);
        foreach (var light in boughLights) light.Color = Color.Hex(season.DescTextColor).WithAlpha(0.55f);
        snow.Color = Color.Lerp(background.Color, descText.Color, 0.4f);
        foreach (var chain in bulbs) chain.Color = finalStars.StartColor;
        foreach (var node in rewardButtons) node.Colour(season);
    }

    /// Near the crown, and where the header is close.
    static bool HasNoRoomAbove(SeasonalEventRewardButton node) =>
        node.Rectangle.AnchoredPosition.Y > (node.RewardData!.Kind == ItemType.MaskSkin ? 497.5f : 832) || node.Transform.Position.Y > 1920 / 2 - HeaderHeight - 360;

    public static EventPickUpPopUp Build() => PopUpFrame.FullScreen<EventPickUpPopUp>(static pop =>
    {
        pop.EventCode = EventCode.PickUp;
        pop.background = pop.popMain.Surface(Color.White);
        // Reaches 200 beyond each edge, as the header and the offline cover do at the sides, so
        // that no gap shows on screens of another shape.
        pop.background.Rectangle.Fill(-200, -200, -200, -200);
        pop.background.TakesInput = true;
        pop.background.Transform.SetAsFirst();
        pop.AddWayOut(pop.background.GameObject.Add<BaseButton>());
        pop.AddTree();
        pop.AddFinalRewardPage();
        pop.AddHeader();
        pop.AddPanels();
        // Lies over everything added so far and takes the taps while the game is offline; OnUpdate
        // shows and hides it.
        var cover = pop.Panel.Surface(Color.Black.WithAlpha(0.6f), 0, -960, 1480, 2320);
        cover.TakesInput = true;
        cover.Transform.Label(Language.Get("UI_POPUP_INTERNET_TITLE", "game"), 0, 0, TextKind.Heading, width: 900);
        pop.disableOverlay = cover.Hidden().GameObject;
        // Added after the cover, so the window can still be closed while offline.
        pop.closeButton = pop.Panel.CloseButton(474, -74);
    });

    /// A tap beside an open panel closes it.
    void AddWayOut(BaseButton ground)
    {
        // The ground isn't felt as a button, so a tap on it makes no sound.
        ground.enabledAudio = AudioItem.NONE;
        ground.OnClick += CloseInfoOverlay_OnClick;
        ground.OnClick += OuterArea_OnClick;
    }

    void AddTree()
    {
        const float Height = Crown + 2 * HalfTree + Root;
        scrollRect = Panel.ScrollList(0, -HeaderHeight, 1080, TreeHeight, out var content);
        content.SizeDelta = new(1080, Height);
        allRewardsObject = scrollRect.GameObject;
        // As large as the whole content and added before the tree, so it gets just the taps that
        // no node takes.
        var ground = content.TapArea<BaseButton>(0, -Height / 2, 1080, Height);
        ground.findScrollRect = true;
        AddWayOut(ground);

        var tree = content.Group("Tree", 0, -Crown - HalfTree);
        AddBoughs(tree);
        // Hangs on the panel and not on the content, so the flakes stay in place while the tree
        // scrolls.
        flakes = Panel.Effect("season-flakes", 0, -HeaderHeight, true);
        // Made before the nodes, so that what is put in here lies beneath them.
        var paths = tree.Group("Paths");
        List<SeasonalEventRewardButton> nodes = [];
        // Numbers the rewards from 1 at the root, row by row and from left to right, 24 in all.
        // Each row is centred with two steps between neighbours: three nodes stand at -2, 0 and 2
        // steps, two at -1 and 1. So a node is always one step aside from its neighbours in the
        // next row.
        for (int row = 0; row < Rows.Length; row++)
            for (int i = 0; i < Rows[row]; i++)
                nodes.Add(SeasonalEventRewardButton.Build(tree, nodes.Count + 1, (2 * i - Rows[row] + 1) * SeasonalEventRewardButton.StepX, row * SeasonalEventRewardButton.StepY - HalfTree));
        rewardButtons = [.. nodes];
        // A second pass, because a node leads to nodes of the row above, which are built after it.
        foreach (var node in rewardButtons)
            foreach (var next in rewardButtons)
            {
                var way = next.Rectangle.AnchoredPosition - node.Rectangle.AnchoredPosition;
                // One row up and one step aside makes a path: from 0 to -1 and 1, from -2 only to
                // -1. The comparison is exact, so the steps must be numbers that a float adds and
                // subtracts without rounding.
                if (way.Y == SeasonalEventRewardButton.StepY && MathF.Abs(way.X) == SeasonalEventRewardButton.StepX) node.LeadTo(next, paths);
            }
        // Built last to lie over the nodes, and inside the tree so that it scrolls along with the
        // node it belongs to.
        rewardInfo = RewardInfoDialogue.Build(tree);
    }

    void AddBoughs(RectTransform tree)
    {
        const int Tiers = 8;
        const float Step = 285;
        tree.Picture("events/fir-trunk", 0, -HalfTree - 170);
        snow = tree.Picture("events/fir-ground", 0, -HalfTree - Root + 110, 1180, 240);
        snow.KeepsAspect = false;
        tree.Picture("events/gifts", 0, -HalfTree - Root + 165, 640, 210);
        // From the bottom up, so each tier overlaps the one below. The lower six are 1180 wide and
        // the last two taper: i = 6 gives 1180 - 190 = 990, i = 7 gives 1180 - 380 = 800.
        for (int i = 0; i < Tiers; i++)
        {
            float width = i < Tiers - 2 ? 1180 : 1180 - (i - Tiers + 3) * 190, y = -HalfTree + 150 + i * Step;
            boughs = [.. boughs, tree.Picture("events/fir", 0, y, width, 480)];
            boughLights = [.. boughLights, tree.Picture("events/fir-light", 0, y, width, 480)];
            bulbs = [.. bulbs, tree.Glow("events/fir-bulbs", 0, y, width, 480)];
        }
        // The widths change while the height stays 480, so these pictures have to stretch.
        foreach (var picture in (Image[])[.. boughs, .. boughLights]) picture.KeepsAspect = false;
        tree.Glow("effects/glow", 0, HalfTree + 215, 620, 620).Color = Palette.Gold.WithAlpha(0.4f);
        star = tree.Place(0, HalfTree + 215, 250, 240);
        star.Bouncing();
    }

    void AddHeader()
    {
        // Spans from 200 above the screen down to -400, where the tree begins. It takes input, so
        // nodes that scroll beneath it can't be tapped through it.
        header = Panel.Surface(Color.White, 0, -HeaderHeight / 2 + 100, 1480, HeaderHeight + 200);
        header.TakesInput = true;
        AddWayOut(header.GameObject.Add<BaseButton>());
        titleBg = Panel.Plate(Color.White, 0, -76, 560, 104);
        TitleText = titleBg.Transform.Label("", 0, 2, TextKind.Title, width: 500);
        eventCurrencyBg = Panel.Plate(Color.White, -410, -76, 210, 80);
        currencyOwnedText = eventCurrencyBg.Transform.Label("", 0, 1, TextKind.Amount, width: 186);
        descText = Panel.Label("", -140, -196, TextKind.Words, width: 720, height: 100);
        countdownBg = Panel.Plate(Color.White, -140, -310, 560, 74);
        countdownText = countdownBg.Transform.Label("", 0, 1, TextKind.Words, width: 520);
        infoButtonBg = Panel.Picture("kit/round-light", -474, -310, 92, 92);
        infoButton = Panel.InfoButton(-474, -310, 74);
        dailyLimitButton = AddHeaderButton(300, "UI_POPUP_EVENT_DAILY");
        Util.SetTextWithSprite(dailyLimitButton.Transform.Label("", 0, 44, 70), Util.SpriteType.EventCurrency, "");
        dailyLimitCountText = dailyLimitButton.Transform.Label("", 0, -16, TextKind.Words, width: 120);
        finalRewardButton = AddHeaderButton(454, "UI_POPUP_EVENT_FINAL");
        AddUrn(finalRewardButton.Transform.Group("Urn", 0, 24), 124);
    }

    /// A picture, and below it what it stands for.
    ImageButton AddHeaderButton(float x, string words)
    {
        var button = Panel.Button<ImageButton>("kit/button-secondary", x, -258, 146, 200);
        button.Transform.Label(Reused(words), 0, -62, TextKind.Note, Color.White, width: 126);
        return button;
    }

    static void AddUrn(Transform parent, float size)
    {
        // Both pictures have the same size and place; together they make one urn.
        foreach (string part in (ReadOnlySpan<string>)["lid", "body"]) parent.Picture("shop/container-event-" + part, 0, 0, size, size);
    }

    GameObject AddPanel(float height, out Image ground)
    {
        ground = Panel.Picture("kit/row", 0, PanelY, 960, height);
        // Without this a tap on the panel would reach the ground behind it, which closes the
        // panel.
        ground.TakesInput = true;
        return ground.Hidden().GameObject;
    }

    void AddPanels()
    {
        infoBackground = AddPanel(300, out var info);
        info.Transform.Label(Reused("UI_POPUP_EVENT_INFO"), 0, 0, TextKind.Number, width: 860, height: 250);

        dailyLimitInfo = AddPanel(300, out _);
        fairyLimitBg = dailyLimitInfo.Transform.Plate(Color.White, 0, 0, 920, 260);
        dailyLimitTitle = fairyLimitBg.Transform.Label(Reused("UI_POPUP_EVENT_DAILY_LIMIT"), 0, 80, TextKind.Name, width: 860);
        dailyLimitBar = fairyLimitBg.Transform.Bar(0, 0, 780, 62);
        // The bar's own image is only the part that fills; the plate behind it is the image of its
        // parent, and is coloured separately.
        fairyLimitBarBg = dailyLimitBar.Transform.Parent!.GameObject.Get<Image>()!;
        dailyLimitBar.Bar.Sprite = Art.Sprite("kit/plate");
        dailyLimitInfoCountText = dailyLimitBar.Transform.Label("", 0, 0, TextKind.Number);
        dailyLimitRefreshText = fairyLimitBg.Transform.Label("", 0, -80, TextKind.Words, width: 860);

        finalRewardInfo = AddPanel(320, out var final);
        // Appends to the list that AddFinalRewardPage began. In the other order that assignment
        // would drop this glow, and it would never get the season's sprite and colour.
        finalGlows = [.. finalGlows, final.Transform.Glow("effects/glow", -350, 0, 330, 330)];
        AddUrn(final.Transform.Group("Urn", -350), 190);
        var gifts = Content.Events.PickUps.FinalReward;
        // First throws when the final reward has no gift of that type, so the content must hold
        // Runes, Pets and Gems, or the window can't be built.
        object QuantityOf(ItemType type) => gifts.First(g => g.Type == type).Quantity;
        string price = Util.InsertSprite(Util.SpriteType.EventCurrency) + EventsManager.FinalRewardCost;
        final.Transform.Label(Reused("UI_POPUP_EVENT_FINAL_DESC", QuantityOf(ItemType.Runes), QuantityOf(ItemType.Pets), QuantityOf(ItemType.Gems), price),
            110, 0, TextKind.Number, width: 620, height: 270);
    }

    void AddFinalRewardPage()
    {
        // The middle of the space below the header: -(1920 + 400) / 2 = -1160, which is 760 below
        // the header's edge at -400.
        var page = Panel.Group("Final", 0, -(1920 + HeaderHeight) / 2);
        finalRewardObject = page.GameObject;
        finalRays = page.Glow("reveal/rays", 0, 120, 1300, 1300).Turning(40);
        finalGlows = [page.Glow("effects/glow", 0, 120, 900, 900)];
        finalStars = page.Effect("season-final", 0, 120, true);
        finalRewardPageTitle = page.Label(Reused("UI_POPUP_EVENT_FINAL_TITLE"), 0, 560, TextKind.Title, width: 960);
        finalRewardPageButton = page.Button<ImageButton>("kit/round-light", 0, 120, 420, 420);
        // The round image is invisible but still gives the button its area for taps; what is seen
        // is the urn.
        finalRewardPageButton.GameObject.Get<Image>()!.Color = Color.Clear;
        AddUrn(finalRewardPageButton.Transform, 400);
        // Its price stays empty until UpdateCurrencyOwned fills it in.
        finalRewardBuyButton = page.PriceButton("", Util.SpriteType.EventCurrency, "", 0, -320, 460, 150);
    }
}
