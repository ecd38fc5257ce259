/*
 * Shows the inbox in two tabs, notices and mail, each a `MessageList` with its own rows, empty
 * text and badge. `RefreshInbox` builds the rows from `InboxManager.AllMessages` and runs again
 * when new messages come. Each row reports through events, after which its list is restacked by
 * `Rearrange` and its badge set by `ToggleNotification`. Deletions reach the server only when the
 * window closes.
 */
namespace Trovanites.Game;

/// What the server has to say: notices to everybody, and the player's own mail.
public sealed partial class InboxPopUp : PopUp
{
    const float SPACING = 20, FirstY = -30, DeleteTime = 0.2f;

    /// One of the two tabs.
    internal sealed record MessageList(bool IsServer, GameObject Panel, RectTransform Content, GameObject EmptyText, FloatEffect Notification)
    {
        /// From top to bottom.
        public readonly List<InboxMessageItem> Items = [];
    }

    internal MessageList serverList = null!, userList = null!;
    internal TabBar tabs = null!;
    Text bottomText = null!;

    static InboxManager Inbox => InboxManager.Instance;

    public override void ReadyThePop()
    {
        base.ReadyThePop();
        promotionPlace = AdManager.CROSSPROMOLOC_INBOX;
        tabs.OnSelected += tab => TogglePanel(tab == 0);
        // Shows what is already known at once, without waiting for the server's answer.
        RefreshInbox();
        Inbox.UpdateMessagesFromServer();
        TogglePanel(true);
        Inbox.OnServerUpdated += RefreshInbox;
    }

    void TogglePanel(bool isServer)
    {
        bottomText.Value = Language.Get(isServer ? "UI_POPUP_INBOX_NOTICE_DESC" : "UI_POPUP_INBOX_MAIL_DESC", "game");
        serverList.Panel.SetActive(isServer);
        userList.Panel.SetActive(!isServer);
    }

    /// <summary>
    /// Rows are thrown away and made anew, so one that was open comes back closed.
    /// </summary>
    void RefreshInbox()
    {
        foreach (var list in (ReadOnlySpan<MessageList>)[serverList, userList])
        {
            foreach (var item in list.Items) item.GameObject.Destroy();
            list.Items.Clear();
        }
        // What is over gives nothing any more. It is deleted when this window closes.
        var shown = Inbox.AllMessages.Where(static m => !InboxManager.IsOver(m)).OrderByDescending(static m => m.SentDate);
        foreach (var message in shown) Add(message, message.IsServerMessage ? serverList : userList);
        foreach (var list in (ReadOnlySpan<MessageList>)[serverList, userList])
        {
            Rearrange(list, 0);
            ToggleNotification(list);
        }
    }

    /// <summary>
    /// Appends at the end, so messages must be passed newest first. The row has no place until
    /// `Rearrange` runs.
    /// </summary>
    void Add(InboxManager.Message message, MessageList list)
    {
        var item = InboxMessageItem.Build(list.Content);
        item.SetInboxMessage(message);
        item.OnMessageClicked += _ => Rearrange(list, 0);
        item.OnMessageDeleted += deleted => Delete(list, deleted);
        item.OnNotificationToggled += () => ToggleNotification(list);
        item.OnGiftsClaimed += MessageItem_OnGiftsClaimed;
        list.Items.Add(item);
    }

    /// Mail may end while the window is open.
    protected override void OnUpdate()
    {
        // `Delete` changes the list, so only the first match is taken from each; if several end
        // together, the others follow in later frames.
        foreach (var list in (ReadOnlySpan<MessageList>)[serverList, userList])
            if (list.Items.Find(static i => i.IsOver) is { } over) Delete(list, over);
    }

    /// Mail glides together over what leaves.
    void Delete(MessageList list, InboxMessageItem deleted)
    {
        // Taken out first, so that `Rearrange` closes the gap at once and `OnUpdate` doesn't find
        // the row again while it shrinks.
        list.Items.Remove(deleted);
        if (list.IsServer) deleted.GameObject.Destroy();
        else deleted.Transform.ScaleYTo(0, DeleteTime).Unscaled().Id(this).OnComplete(() => deleted.GameObject.Destroy());
        // Notices jump to their new places with a time of 0; mail glides while the deleted row
        // shrinks.
        Rearrange(list, list.IsServer ? 0 : DeleteTime);
        ToggleNotification(list);
    }

    void Rearrange(MessageList list, float time)
    {
        // `y` runs downwards from -30. A closed row is 140 + 28 = 168 high, so the second stands
        // at -30 - 168 - 20 = -218. After two such rows `y` is -406 and the content becomes 406
        // high.
        float y = FirstY;
        foreach (var item in list.Items)
        {
            // A glide still under way would otherwise go on pulling the row to its old place. The
            // id is the row's transform, so its colour fades, which use another id, keep running.
            Tweens.Kill(item.Transform);
            if (time > 0) item.Rectangle.AnchorYTo(y, time).Unscaled().Id(item.Transform);
            else item.Rectangle.SetAnchoredPositionY(y);
            y -= item.InboxMessageHeight + SPACING;
        }
        list.Content.SetHeight(-y);
        list.EmptyText.SetActive(list.Items.Count == 0);
    }

    /// <summary>
    /// The tab's badge stays on as long as one row in the list still shows its own.
    /// </summary>
    static void ToggleNotification(MessageList list) => list.Notification.Toggle(list.Items.Exists(static i => i.IsNotificationPlaying));

    /// The player has them already. They are only counted up again.
    static void MessageItem_OnGiftsClaimed(List<GiftItem> giftItems, Transform effectPos)
    {
        // The claim has already added the gifts. With 100 gems and a gift of 50 the player stands
        // at 150, goes back to 100 here, and the panel is handed the 50. Types outside the switch
        // are not taken back, but the panel is still called for them.
        var player = PlayerManager.Instance;
        foreach (var gift in giftItems)
        {
            switch (gift.AssignedItemType)
            {
                case ItemType.Gems: player.AddGem(-gift.Amount); break;
                case ItemType.MaskDust: player.AddMaskDust(-gift.Amount); break;
                case ItemType.Token: player.AddFateToken(-gift.Amount); break;
            }
            UIManager.Instance.ShowSideCurrencyPanel(gift.AssignedItemType, effectPos.Position, gift.Amount);
        }
    }

    public override void callCloseCallback()
    {
        // Sends the messages deleted here together with those that are over, in one request.
        Inbox.DeleteMessages();
        base.callCloseCallback();
    }

    protected override void OnDestroyed()
    {
        Tweens.Kill(this);
        // Only mail rows are ever moved with a tween, so the notices have none to end here.
        foreach (var item in userList.Items) Tweens.Kill(item.Transform);
        // The manager may be gone before the window, hence `Living?`. A handler left behind would
        // refresh a destroyed window.
        InboxManager.Living?.OnServerUpdated -= RefreshInbox;
    }

    public static InboxPopUp Build() => PopUpFrame.Create<InboxPopUp>(Language.Get("UI_INBOX", "game"), Width, Height, static pop =>
    {
        pop.tabs = TabBar.Build(pop.Panel, 0, TabsY, ListWidth, (Language.Get("UI_POPUP_INBOX_NOTICES", "game"), Color.Hex("#2F7FB8")),
            (Language.Get("UI_POPUP_INBOX_MAIL", "game"), Color.Hex("#D98A1E")));
        pop.bottomText = pop.Panel.Label("", 0, -Height + 76, TextKind.Label, width: ListWidth - 40);
        pop.serverList = AddList(pop.Panel, true, -ListWidth / 4);
        pop.userList = AddList(pop.Panel, false, ListWidth / 4);
    });

    /// <summary>
    /// `TabsY` is negative, so it is added: the list is 1600 - 314 - 126 = 1160 high.
    /// </summary>
    const float Width = 1060, Height = 1600, ListWidth = 988, TabsY = -314, ListHeight = Height + TabsY - 126;

    static MessageList AddList(Transform panel, bool isServer, float tabX)
    {
        var scroll = panel.ScrollList(0, TabsY, ListWidth, ListHeight, out var content);
        var empty = scroll.Transform.Label(Language.Get(isServer ? "UI_POPUP_INBOX_NO_NOTICES" : "UI_POPUP_INBOX_NO_MAIL", "game"), 0, -ListHeight / 2, TextKind.Label, width: 800);
        // The badge sits 20 inside the right edge of its tab: -247 + 247 - 20 = -20 for notices,
        // 247 + 247 - 20 = 474 for mail.
        var notification = panel.BobbingBadge(tabX + ListWidth / 4 - 20, TabsY + 84, out _);
        notification.playOnEnable = true;
        return new(isServer, scroll.GameObject, content, empty.GameObject, notification);
    }
}
