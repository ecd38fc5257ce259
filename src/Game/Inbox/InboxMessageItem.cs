/*
 * Runs one row of the inbox: shows a message, opens and closes it, claims its gifts and asks for
 * its removal. `SetInboxMessage` fills a freshly built row and connects the buttons. Changes go to
 * the shared `Message` and to `InboxManager`, while events tell the window to restack rows, update
 * the badge or play the gift effect.
 */
namespace Trovanites.Game;

/// A message that opens below its title. Mail counts as read when its gifts are taken.
public sealed partial class InboxMessageItem : Component
{
    const float ArrowTime = 0.1f, FadeTime = 0.2f;
    /// <summary>
    /// An end more than this many calendar years ahead counts as no end at all.
    /// </summary>
    const int EndlessYears = 100;

    static readonly Color normalTopPlateColor = Palette.Raised, noOpenMsgTopPlateColor = Color.Hex("#7A55C7"), normalTimeColor = Palette.Soft, goingExpiredTimeColor = Palette.TooDear,
        normalArrowColor = Palette.Soft, noOpenMsgArrowColor = Color.White, serverTimeColor = Palette.Soft;

    readonly List<GiftItem> giftItemList = [];
    InboxManager.Message message = null!;
    /// <summary>
    /// `messageIsRead` is what the row shows, kept apart from `message.IsRead`. A claim sets the
    /// latter before `MarkRead` runs, and the row must still fade its colours then.
    /// </summary>
    bool messageIsOpened, messageIsRead;

    public event Action<InboxMessageItem>? OnMessageClicked, OnMessageDeleted;
    public event Action? OnNotificationToggled;
    /// With the place they come from.
    public event Action<List<GiftItem>, Transform>? OnGiftsClaimed;

    /// <summary>
    /// Changes with each opening and closing, so the rows below have to be placed anew afterwards.
    /// </summary>
    public float InboxMessageHeight => TOP_BACKGROUND_SIZE_Y + contentRect.Size.Y;
    public bool IsNotificationPlaying => notification.ActiveSelf;
    public bool IsOver => InboxManager.IsOver(message);

    /// <summary>
    /// Call it once for a row: it adds tiles and click handlers and takes none away.
    /// </summary>
    public void SetInboxMessage(InboxManager.Message shown)
    {
        message = shown;
        messageIsRead = shown.IsRead;
        titleText.Value = shown.Title;
        messageText.Value = UIManager.GetParseLinkTextFormatting(UIManager.ParseInboxContentTextFormatting(shown.MessageBody));
        ShowTime(TimeManager.Instance.ServerUtcTime);
        arrowImage.Color = messageIsRead ? normalArrowColor : noOpenMsgArrowColor;
        topBackground.Color = messageIsRead ? normalTopPlateColor : noOpenMsgTopPlateColor;
        arrowFloatEffect.playOnEnable = !messageIsRead;
        notification.SetActive(!messageIsRead);
        CreateGiftItems();
        ToggleMessageContent(false);
        messageButton.OnClick += MessageButton_OnClick;
        claimButton.OnClick += ClaimButton_OnClick;
        deleteButton.OnClick += DeleteButton_OnClick;
    }

    /// How old a notice is, or how long mail will stay.
    void ShowTime(DateTime now)
    {
        bool isNotice = message.IsServerMessage, isEndless = message.EndDate.Year > now.Year + EndlessYears;
        dateTimeText.GameObject.SetActive(!isEndless);
        // With no time below it, the title moves to the middle of the plate.
        if (isEndless) titleText.Rectangle.SetAnchoredPositionY(0);
        dateTimeIcon.GameObject.SetActive(!isEndless && !isNotice);
        // A notice has no clock icon, so its time starts where the icon would be.
        if (isNotice) dateTimeText.Rectangle.SetAnchoredPositionX(Left);
        dateTimeText.Value = isNotice ? DateTimeEx.InboxTimePassed(message.SentDate, now) : DateTimeEx.InboxTime(now, message.EndDate);
        // Mail with less than a day left gets the warning colour; notices keep their own.
        dateTimeText.Color = dateTimeIcon.Color = isNotice ? serverTimeColor : message.EndDate < now.AddDays(1) ? goingExpiredTimeColor : normalTimeColor;
    }

    void MessageButton_OnClick()
    {
        // The height has to change before the event, as the window stacks the rows by it.
        ToggleArrow(!messageIsOpened);
        OnMessageClicked.Raise(this);
    }

    void ToggleArrow(bool openMessage)
    {
        messageIsOpened = openMessage;
        arrowImage.Transform.Parent!.LocalRotateTo(openMessage ? 180 : 0, ArrowTime).Unscaled().Id(this);
        // A notice counts as read once opened, even with gifts still to take.
        if (openMessage && (message.IsServerMessage || !message.HasGifts || message.IsGiftClaimed)) MarkRead();
        ToggleMessageContent(openMessage);
    }

    void MarkRead()
    {
        message.IsRead = true;
        if (messageIsRead) return;
        messageIsRead = true;
        // Without this the arrow could bob again when its tab is hidden and shown.
        arrowFloatEffect.playOnEnable = false;
        arrowFloatEffect.StopEffect();
        arrowImage.ColorTo(normalArrowColor, FadeTime).Unscaled().Id(this);
        topBackground.ColorTo(normalTopPlateColor, FadeTime).Unscaled().Id(this);
        notification.SetActive(false);
        // Raised after the badge is off, because the window looks at `IsNotificationPlaying` to
        // set the one on the tab.
        OnNotificationToggled.Raise();
    }

    /// What can't be taken has to wait.
    void ClaimButton_OnClick()
    {
        // Both checks come before the server is asked, so the gifts stay claimable. One gift that
        // doesn't fit holds back the whole message.
        if (giftItemList.Exists(static g => g.AssignedItemType == ItemType.Masks) && !MaskFullPopUp.HasRoom()) return;
        if (giftItemList.Exists(static g => g.AssignedItemType == ItemType.Token) && PlayerManager.Instance.FateToken >= TOKEN_LIMIT)
        {
            PopUpManager.Alert("UI_TOKEN_FULL_ALERT");
            return;
        }
        // Stops a second tap from sending another claim while the answer is awaited. Only a
        // failure enables the button again; after a success it is hidden.
        claimButton.IsEnabled = false;
        this.Ask(done => InboxManager.Instance.ClaimMessageGift(message, done), _ => ShowClaimed(), _ => claimButton.IsEnabled = true);
    }

    void ShowClaimed()
    {
        foreach (var gift in giftItemList) gift.UpdateClaimed(true);
        MarkRead();
        ShowButtons();
        // A notice too has no more to give.
        deleteButton.GameObject.SetActive(messageIsOpened);
        OnGiftsClaimed.Raise(giftItemList, claimButton.Transform);
    }

    void DeleteButton_OnClick()
    {
        // The row may live on while it shrinks away, and must not be deleted twice.
        deleteButton.IsEnabled = false;
        InboxManager.Instance.RemoveMessage(message);
        OnMessageDeleted.Raise(this);
    }

    /// <summary>
    /// The turn and the colour fades carry this row as their id, so they end with it.
    /// </summary>
    protected override void OnDestroyed() => Tweens.Kill(this);
}
