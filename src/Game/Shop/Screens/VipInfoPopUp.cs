/*
 * Shows the player's VIP level and points in a header, above a scrolling list of levels with their
 * bonuses. Build lays out the frame with empty texts and an empty list; ReadyThePop then fills
 * both from the shop's current state. The list is stacked by hand, each block placed by the height
 * of those before it. Nothing here follows later changes of the points.
 */
namespace Trovanites.Game;

/// The VIP ladder from the player's level up, and the way to the next one.
public sealed class VipInfoPopUp : PopUp
{
    const float Height = 1640, Width = 928, HeaderHeight = 180, BlockSpacing = 8;

    static readonly VipItemList.ColorSetting
        currentVipSetting = new(Palette.Raised, Palette.Gold, Color.White, Color.White),
        lockVipSetting = new(Palette.Ground, Palette.Raised, Color.White, Palette.Soft);

    RectTransform vipItemListParent = null!;
    GameObject nextVip = null!, vipMax = null!;
    Image vipIcon = null!;
    ProgressBar vipPointBar = null!;
    Text vipNameText = null!, nextVipText = null!, vipPointText = null!, vipMaxPointText = null!;

    /// The player's own level and points.
    public RectTransform VipPointsItem { get; private set; } = null!;

    static ShopManager Shop => ShopManager.Instance;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        InitList();
        UpdateVipPoints();
    }

    void InitList()
    {
        float y = -BlockSpacing;
        // A player at level 0 starts with block 1, and it is locked. At the highest level a single
        // block is left.
        for (int level = Math.Max(1, Shop.VipLevel); level <= MAX_VIP_LEVEL; level++)
        {
            var block = VipItemList.Build(vipItemListParent, y, Width);
            block.AssignVipItemList(level, level > Shop.VipLevel ? lockVipSetting : currentVipSetting);
            // The height is read after AssignVipItemList, which sets it by the number of bonuses.
            // A first block of 200 at y = -8 puts the next at -8 - 200 - 8 = -216.
            y -= block.ItemParentHeight + BlockSpacing;
        }
        // y already includes the gap below the last block, so the list ends with the same space
        // that it starts with.
        vipItemListParent.SetHeight(-y);
    }

    void UpdateVipPoints()
    {
        int next = Shop.VipLevel + 1;
        bool hasNext = next <= MAX_VIP_LEVEL;
        vipIcon.Sprite = ShopManager.GetVipSetting(Shop.VipLevel)?.vipIcon;
        vipNameText.Value = ShopManager.GetVipLevelName(Shop.VipLevel);
        vipMax.SetActive(!hasNext);
        nextVip.SetActive(hasNext);
        Util.SetTextWithSprite(vipMaxPointText, Util.SpriteType.VipPoint, Shop.VipPoints.ToString());
        // Without a setting for the next level there is no target to divide by. Badge, name and
        // total are written by then, and at the highest level the bar is hidden anyway.
        if (ShopManager.GetVipSetting(next) is not { vipPointsTarget: var target }) return;
        vipPointBar.Value = (float)Shop.VipPoints / target;
        vipPointText.Value = $"{Shop.VipPoints}/{target}";
        nextVipText.Value = Language.Format("UI_VIP_NEXT", "vip", next);
    }

    protected override void OnDestroyed() => Tweens.Kill(this);

    public static VipInfoPopUp Build() => PopUpFrame.Large<VipInfoPopUp>(Language.Get("UI_VIP_TITLE", "vip"), static pop =>
    {
        // Left = 190 - 464 = -274 and Right = 464 - 40 = 424, so the bar below is 698 wide around
        // x = 75.
        const float Left = 190 - Width / 2, Right = Width / 2 - 40, ListY = PopUpFrame.ContentY - HeaderHeight - 6;
        var header = pop.Panel.Group("Header", 0, PopUpFrame.ContentY - HeaderHeight / 2, Width, HeaderHeight);
        pop.VipPointsItem = header;
        pop.vipIcon = header.Place(100 - Width / 2, 0, 150, 150);
        pop.vipNameText = header.Label("", Left, 38, TextKind.Heading, align: TextAlign.Left, width: 300);
        var next = header.Group("Next", 0, 0, Width, HeaderHeight);
        pop.nextVip = next.GameObject;
        pop.nextVipText = next.Label("", Right, 34, TextKind.Label, align: TextAlign.Right, width: 300);
        pop.vipPointBar = next.Bar((Left + Right) / 2, -32, Right - Left, 56);
        pop.vipPointText = pop.vipPointBar.Transform.Label("", 0, 0, TextKind.Number);
        pop.vipMaxPointText = header.Amount(Util.SpriteType.VipPoint, "", Left, -34, TextKind.Heading);
        pop.vipMax = pop.vipMaxPointText.GameObject;
        // ListY is the list's upper edge, counted down from the panel's top, so adding it to
        // Height leaves the room below, less the margin.
        pop.Panel.ScrollList(0, ListY, Width, Height + ListY - PopUpFrame.Margin, out pop.vipItemListParent);
    }, Height);
}
