/*
 * Builds a message row and works out its sizes: a title plate of fixed height, and below it a
 * content panel that grows when opened. `Build` makes the parts once, `CreateGiftItems` adds a
 * tile for each gift, and `ToggleMessageContent` sets the heights and places the tiles. The tiles
 * must exist before that last step, because `GiftRows` counts them and not the gifts in the
 * message.
 */
namespace Trovanites.Game;

partial class InboxMessageItem
{
    const float SPACING_BETWEEN_CLAIMBUTTON = 74, SPACING_FOR_TEXT_ONLY_CONTENT = 70, GIFT_ITEM_SPACING_X = 10, GIFT_ITEM_SPACING_Y = 10, GIFT_ITEM_SIZE = 174, CLAIM_BUTTON_SIZE_Y = 100,
        TOP_BACKGROUND_SIZE_Y = 140, NO_OPEN_CONTENT_SIZE_Y = 28;
    const int MAX_GIFT_PER_ROW = 5;

    /// <summary>
    /// `Left` is measured from the middle: 34 - 480 = -446. `ClaimY` is the button's middle above
    /// the lower edge of the content: 55 + 50 = 105.
    /// </summary>
    const float Width = 960, Left = 34 - Width / 2, TextWidth = Width - 90, TextTop = 30, Overlap = 60, ClaimY = 55 + CLAIM_BUTTON_SIZE_Y / 2;

    RectTransform contentRect = null!, ground = null!;
    Image topBackground = null!, arrowImage = null!, dateTimeIcon = null!;
    Text titleText = null!, dateTimeText = null!, messageText = null!;
    FloatEffect arrowFloatEffect = null!;
    GameObject notification = null!;
    internal BaseButton messageButton = null!;
    internal ImageButton claimButton = null!, deleteButton = null!;

    /// <summary>
    /// Rounds up: 5 gifts make one row, 6 make two, none make zero.
    /// </summary>
    int GiftRows => (giftItemList.Count + MAX_GIFT_PER_ROW - 1) / MAX_GIFT_PER_ROW;

    /// Text, then gifts, then the button that takes them.
    float TotalContentHeight => TextTop + messageText.PreferredHeight + SPACING_FOR_TEXT_ONLY_CONTENT
        + (message.HasGifts ? GiftRows * (GIFT_ITEM_SIZE + GIFT_ITEM_SPACING_Y) + SPACING_BETWEEN_CLAIMBUTTON + CLAIM_BUTTON_SIZE_Y : 0);

    /// Rows are centred, full or not.
    void CreateGiftItems()
    {
        const float Step = GIFT_ITEM_SIZE + GIFT_ITEM_SPACING_X;
        for (int i = 0; i < message.GiftList.Count; i++)
        {
            var (row, place) = (i / MAX_GIFT_PER_ROW, i % MAX_GIFT_PER_ROW);
            int inRow = Math.Min(message.GiftList.Count - row * MAX_GIFT_PER_ROW, MAX_GIFT_PER_ROW);
            // The step is 184, so a last row of two stands at -92 and 92, and a single gift at 0.
            // The height is 0 for now; `ToggleMessageContent` sets it.
            var gift = GiftItem.Build(contentRect, (place - (inRow - 1) / 2f) * Step, 0, GIFT_ITEM_SIZE, GIFT_ITEM_SIZE);
            gift.AssignGiftItem(message.GiftList[i].ItemType, message.GiftList[i].Amount);
            gift.UpdateClaimed(message.IsGiftClaimed);
            giftItemList.Add(gift);
        }
    }

    void ToggleMessageContent(bool showMessage)
    {
        // With a text 100 high and one row of gifts, the open height is 30 + 100 + 70 + 184 + 74 +
        // 100 = 558.
        float height = showMessage ? TotalContentHeight : NO_OPEN_CONTENT_SIZE_Y;
        contentRect.SetHeight(height);
        // The ground starts 60 above the content, so it needs 60 more to reach the lower edge.
        ground.SetHeight(height + Overlap);
        messageText.GameObject.SetActive(showMessage);
        messageText.Rectangle.SetHeight(messageText.PreferredHeight);
        for (int i = 0; i < giftItemList.Count; i++)
        {
            // Rows are counted from the bottom, so the first is the highest: of two rows, the
            // first lies 276 up and the second 92.
            float up = (GiftRows - i / MAX_GIFT_PER_ROW - 0.5f) * (GIFT_ITEM_SIZE + GIFT_ITEM_SPACING_Y);
            // The sum is a height above the lower edge; taking off `height` turns it into a
            // distance from the top, where the content has its pivot. One row in a height of 558
            // gives 105 + 50 + 37 + 92 - 558 = -274.
            giftItemList[i].Rectangle.SetAnchoredPositionY(ClaimY + CLAIM_BUTTON_SIZE_Y / 2 + SPACING_BETWEEN_CLAIMBUTTON / 2 + up - height);
            giftItemList[i].GameObject.SetActive(showMessage);
        }
        ShowButtons();
    }

    /// Gifts have to be taken before the message can go. Notices stay.
    void ShowButtons()
    {
        // The content panel stays active when the row is closed, so both buttons also depend on
        // `messageIsOpened`.
        bool canClaim = message.HasGifts && !message.IsGiftClaimed;
        claimButton.GameObject.SetActive(messageIsOpened && canClaim);
        deleteButton.GameObject.SetActive(messageIsOpened && !canClaim && !message.IsServerMessage);
    }

    public static InboxMessageItem Build(Transform content)
    {
        var root = content.Group("Message", 0, 0, Width, TOP_BACKGROUND_SIZE_Y);
        // With pivots at the top edge, a change of height moves only the lower edge.
        root.Pivot = new(0.5f, 1);
        var item = root.GameObject.Add<InboxMessageItem>();
        item.contentRect = root.Group("Content", 0, -TOP_BACKGROUND_SIZE_Y, Width);
        item.contentRect.Pivot = new(0.5f, 1);
        item.ground = item.contentRect.Plate(Palette.Ground, 0, Overlap, Width - 16, NO_OPEN_CONTENT_SIZE_Y + Overlap).Rectangle;
        item.ground.Pivot = new(0.5f, 1);
        item.messageText = item.contentRect.Label("", 0, -TextTop, TextKind.Words, align: TextAlign.TopLeft, width: TextWidth, height: 100);
        item.messageText.Rectangle.Pivot = new(0.5f, 1);
        item.messageText.TakesInput = true;
        item.messageText.GameObject.Add<OpenLinks>();
        item.claimButton = item.contentRect.TextButton(Language.Get("UI_POPUP_INBOX_BUTTON_CLAIM", "game"), 0, 0, 420, CLAIM_BUTTON_SIZE_Y).WayOut();
        item.claimButton.Rectangle.Anchor(0.5f, 0).AnchoredPosition = new(0, ClaimY);
        item.deleteButton = item.contentRect.SmallButton<ImageButton>("icons/delete", 0, 0, 64);
        item.deleteButton.Rectangle.Anchor(0.5f, 0).AnchoredPosition = new(Width / 2 - 62, 52);
        // Added after the content, so that the title plate covers the part of the ground that
        // reaches up behind it.
        item.AddTop(root);
        return item;
    }

    void AddTop(RectTransform root)
    {
        topBackground = root.Plate(normalTopPlateColor, 0, -TOP_BACKGROUND_SIZE_Y / 2, Width, TOP_BACKGROUND_SIZE_Y);
        topBackground.TakesInput = true;
        messageButton = topBackground.GameObject.Add<BaseButton>();
        messageButton.findScrollRect = true;
        var top = topBackground.Transform;
        titleText = top.Label("", Left, 24, TextKind.Value, align: TextAlign.Left, width: Width - 190);
        dateTimeIcon = top.Picture("icons/time", Left + 18, -32, 38, 38);
        dateTimeText = top.Label("", Left + 48, -32, TextKind.Label, align: TextAlign.Left, width: 500);
        // The group turns when the row opens, while the picture inside keeps its own angle and
        // bobs. `ToggleArrow` finds the group as the picture's parent, so this nesting has to
        // stay.
        var turning = top.Group("Arrow", Width / 2 - 70);
        arrowImage = turning.Picture("kit/arrow", 0, 0, 60, 58);
        arrowImage.Transform.LocalEuler = new(0, 0, -90);
        arrowFloatEffect = arrowImage.Bobbing(0, -10, 0.4f);
        notification = top.Badge(Width / 2 - 22, 54, out _).GameObject;
    }
}
