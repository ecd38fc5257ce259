/*
 * Lists the inbox, deletes messages and pays the gifts of messages and gift codes.
 * UpdateLatestInbox delivers before it reads, so what has just arrived is in the answer. The
 * paying itself is left to Turn, by GiveMail or GiveForCode.
 */
namespace Trovanites.GameServer;

/// The inbox and gift links.
sealed class GiftActions : PlayerActions
{
    [Answers("inbox.updateLatestInbox")]
    public InboxServerSaveData UpdateLatestInbox(bool isSubscriber)
    {
        var inbox = new Inbox(Turn);
        inbox.Deliver();
        return inbox.Messages();
    }

    [Answers("inbox.claimGift")]
    public ShopReturnData ClaimGift(string messageId)
    {
        var message = new Inbox(Turn).Find(messageId, Settings.Limits.EventGraceSeconds);
        // A missing message makes this comparison false, so it is refused just like one without
        // gifts, and the message is not null below.
        Refusal.Unless(message?.gifts.Length > 0);
        return Turn.GiveMail(message!);
    }

    /// Unknown and deleted ones are fine. Those that are over stay: the clock may only have been ahead.
    [Answers("inbox.deleteMessage")]
    public void DeleteMessage(string[] messageIds)
    {
        var inbox = new Inbox(Turn);
        foreach (string id in messageIds)
            if (inbox.Find(id) is { } message) message.isDeleted = true;
    }

    [Answers("deeplink.claimDeeplinkGift")]
    public DeeplinkGiftReturnData ClaimDeeplinkGift(string giftCode)
    {
        var gift = Settings.Grants.GiftCodes.FirstOrDefault(g => g.Code == giftCode) ?? throw Refusal.Invalid;
        return new() { gifts = Inbox.Gifts(gift.Gifts), giftShopReturnData = Turn.GiveForCode(gift) };
    }
}
