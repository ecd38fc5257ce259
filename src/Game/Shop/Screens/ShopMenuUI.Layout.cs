/*
 * Builds the shop page as nested groups, placed by the constants here. Build makes the scrolling
 * page with VIP card, subscription, Empress tile, chests and deals; Load adds the gem packs later
 * through AddGemPacks, as they come from the catalogue. Chest heading and event title hang from
 * mainSections, the rest of the sections from belowEventTitle inside it, so UpdateMenuArrangement
 * can make room by moving just these two groups. The fields marked null! may be used only once
 * Build has filled them.
 */
namespace Trovanites.Game;

partial class ShopMenuUI
{
    /// Without what stands above the main sections.
    const float DEFAULT_CONTENT_SIZE = 3502, SPECIAL_ITEM_SPACE = 300, ITEM_WIDTH = 356;
    /// The page goes on behind the line with gems and close button.
    const float TopLine = 118, Unseen = 60, TopSpace = 310, EventLine = 40;
    /// <summary>
    /// ChestsY counts from the upper edge of mainSections, the other heights from that of
    /// belowEventTitle. The two edges meet until an event line pushes the second one down.
    /// </summary>
    const float Left = -505, ChestsY = -62, PointsY = -130, ChestRowY = -390, ChestRowStep = 421, ChestColumn = 267;
    const float DealsY = -1110, DealRowY = -1418, DealRowStep = 508, PacksY = -2264, PackRowY = -2596, PackRowStep = 560;
    const int DealRows = 2, ItemsPerRow = 3;
    /// As they stand on the page.
    static readonly int[] ChestOrder = [ChestsSettings.Free, ChestsSettings.Refined, ChestsSettings.Imperial, ChestsSettings.Sacred];

    CustomScrollRect scrollRect = null!;
    /// As much of it as can be seen.
    RectTransform page = null!;
    RectTransform content = null!, mainSections = null!, belowEventTitle = null!;
    Text eventTitleText = null!, chestPointText = null!, dailyDealsCountdownText = null!, vipNameText = null!, vipNextText = null!, vipPointText = null!, vipMaxPointText = null!;
    GameObject dailyItemsDisabledOverlayObject = null!, dailyItemsRefreshOverlayObject = null!, vipNotMax = null!, vipMax = null!;
    Image chestPointIcon = null!, vipIcon = null!;
    ProgressBar chestPointBar = null!, vipPointBar = null!;
    RectTransform[] itemRowTransform = [];
    internal ChestShopUIItem[] chestShopUIItems = [];
    /// <summary>
    /// Empty until Load calls AddGemPacks, so a loop over it before that does nothing.
    /// </summary>
    internal GemShopUIItem[] gemShopUIItems = [];
    internal SpecialPerkUIItem empressUIItem = null!;
    internal MonthlySubUIItem monthlySubUIItem = null!;

    public ScrollRect Scroll => scrollRect;
    public BaseButton VipInfoButton { get; private set; } = null!;
    /// <summary>
    /// Relies on ChestOrder naming Free first; with another order the free chest's mark would land
    /// on the wrong chest.
    /// </summary>
    public ChestShopUIItem FreeChest => chestShopUIItems[0];

    public static ShopMenuUI Build(RectTransform panel, InputDetector menuDrag) => Create<ShopMenuUI>(panel, (tab, top) =>
    {
        Balance.Keep(top.Amount(Util.SpriteType.Gem, "", -502, WalletY, width: 300), Util.SpriteType.Gem);
        tab.page = tab.Rectangle.Group("Window").Fill(0, Unseen, 0, TopLine);
        tab.page.GameObject.Add<Viewport>();
        tab.scrollRect = tab.page.ScrollList<CustomScrollRect>(0, 0, 1080, 0, out tab.content);
        // The negative inset undoes the window's TopLine, so the list reaches up behind the line
        // while the window itself ends below it.
        tab.scrollRect.Rectangle.Fill(0, 0, 0, -TopLine);
        menuDrag.Follow(tab.scrollRect);
        tab.AddVip(tab.content.Plate(Color.White, -193, -212, 668, MonthlySubUIItem.Height));
        tab.monthlySubUIItem = MonthlySubUIItem.Build(tab.content, 342, -212);
        // Middle of the space kept for the tile: -310 - 150 = -460. At 284 high it ends at -602,
        // just above the sections, which then begin at -610.
        tab.empressUIItem = SpecialPerkUIItem.Build(tab.content, 0, -TopSpace - SPECIAL_ITEM_SPACE / 2);
        tab.mainSections = tab.content.Group("Sections", 0, -TopSpace);
        // With the pivot on the upper edge, the group's y is where the sections begin.
        // UpdateMenuArrangement counts on that.
        tab.mainSections.Pivot = new(0.5f, 1);
        tab.AddChests();
        tab.AddDeals();
    });

    void AddVip(Image card)
    {
        const float NameX = -170, BarX = 22, BarWidth = 384, BarY = -28;
        (card.Sprite, card.Color) = (Art.Sprite("kit/row"), Color.White);
        vipIcon = card.Transform.Place(-254, 0, 120, 120);
        vipNameText = card.Transform.Label("", NameX, 40, TextKind.Amount, align: TextAlign.Left, width: 200);
        // Label and bar share this group so that ShowMax hides them together.
        // PlayMaxVipLevelEffect reaches it as the bar's parent, so nothing may be put between the
        // two.
        var next = card.Transform.Group("Next");
        vipNotMax = next.GameObject;
        vipNextText = next.Label("", BarX + BarWidth / 2, 36, TextKind.Label, align: TextAlign.Right, width: 180);
        vipPointBar = next.Bar(BarX, BarY, BarWidth, 50);
        vipPointBar.enableFillAnimation = true;
        vipPointText = vipPointBar.Transform.Label("", 0, 0, TextKind.Number);
        vipMaxPointText = card.Transform.Amount(Util.SpriteType.VipPoint, "", NameX, BarY, TextKind.Heading);
        vipMax = vipMaxPointText.GameObject;
        VipInfoButton = card.Transform.InfoButton(274, 0, 72);
    }

    void AddChests()
    {
        mainSections.Header(Language.Get("UI_SHOP_CHESTS", "shop"), Left, ChestsY);
        eventTitleText = mainSections.Label("", Left, ChestsY - 56, TextKind.Words, Palette.Gold, TextAlign.Left, 800);
        belowEventTitle = mainSections.Group("Below");
        belowEventTitle.Pivot = new(0.5f, 1);
        var points = belowEventTitle.Group("Points", 0, PointsY);
        chestPointIcon = points.Picture("icons/chest-point", -474, 0, 76, 76);
        chestPointBar = points.Bar(-16, 0, 800, 52);
        chestPointBar.enableFillAnimation = true;
        chestPointText = chestPointBar.Transform.Label("", 0, 0, TextKind.Number);
        var prize = points.Tile(RarityType.Legendary, 467, 28, 120, 120);
        prize.Transform.Picture("shop/container-legendary", 0, 0, 92, 92);
        points.Label(Language.Get("UI_SHOP_CHESTPOINTS", "game"), 392, 62, TextKind.Note, align: TextAlign.Right, width: 560);
        // Two columns, filled row by row. The whole division i / 2 comes before the product:
        // chests 0 and 1 stand at -390, chests 2 and 3 at -390 - 421 = -811.
        chestShopUIItems = [.. ChestOrder.Select((chest, i) =>
            ChestShopUIItem.Build(belowEventTitle, i % 2 == 0 ? -ChestColumn : ChestColumn, ChestRowY - i / 2 * ChestRowStep, Content.Server.Chests[chest]))];
    }

    void AddDeals()
    {
        var sections = belowEventTitle;
        sections.Header(Language.Get("UI_SHOP_DEALS", "shop"), Left, DealsY);
        dailyDealsCountdownText = sections.Label("", -Left, DealsY, TextKind.Label, align: TextAlign.Right, width: 460);
        itemRowTransform = [.. Enumerable.Range(0, DealRows).Select(row => sections.Group("Deals", 0, DealRowY - row * DealRowStep))];
        // A cover reaches half a step beyond the middle of both rows: centre -1418 - 254 = -1672,
        // height 1016, so from -1164 to -2180. Two rows are written into both values, so they must
        // change along with DealRows.
        const float Middle = DealRowY - DealRowStep / 2, High = 2 * DealRowStep;
        dailyItemsDisabledOverlayObject = Cover("UI_SHOP_DEALS_COMING");
        dailyItemsRefreshOverlayObject = Cover("UI_SHOP_DEALS_REFRESH");

        GameObject Cover(string words)
        {
            var cover = sections.Plate(Palette.Screen.WithAlpha(0.85f), 0, Middle, 1064, High);
            // Catches presses that would otherwise reach the deals beneath.
            cover.TakesInput = true;
            cover.Transform.Label(Language.Get(words, "shop"), 0, 0, TextKind.Value, Palette.Soft, width: 900);
            return cover.Hidden().GameObject;
        }
    }

    /// They show what the catalogue holds, so they come when it is there.
    void AddGemPacks()
    {
        belowEventTitle.Header(Language.Get("UI_GEM_CAPS", "shop"), Left, PacksY);
        gemShopUIItems = [.. Shop.AllGemItemDatas.Select((pack, i) =>
        {
            // Columns are -1, 0 and 1 times ITEM_WIDTH: pack 4 stands at x = 0, y = -2596 - 560 =
            // -3156. DEFAULT_CONTENT_SIZE has room for two rows; a third, at -3716, would lie
            // beyond it.
            var item = GemShopUIItem.Build(belowEventTitle, (i % ItemsPerRow - 1) * ITEM_WIDTH, PackRowY - i / ItemsPerRow * PackRowStep);
            item.analyticsCartType = PopUpCartType.Shop.ToString();
            item.AssignGemItem(pack, GemShopUIItem.PraiseOf(pack));
            return item;
        })];
    }
}
