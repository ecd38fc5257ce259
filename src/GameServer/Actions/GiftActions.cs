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
        var message = new Inbox(Turn).Find(messageId);
        Refusal.Unless(message?.gifts.Length > 0);
        Refusal.IfOwned(message!.isClaimed);
        message.isClaimed = true;
        State.Messages.Put(message);
        return Turn.Book(Turn.Reward(message.gifts.Select(g => new ItemData(g.ItemType, g.Amount))));
    }

    /// Unknown and deleted ones are fine.
    [Answers("inbox.deleteMessage")]
    public void DeleteMessage(string[] messageIds)
    {
        foreach (string id in messageIds)
        {
            if (State.Messages.Find(id) is not { } message) continue;
            message.isDeleted = true;
            State.Messages.Put(message);
        }
    }

    [Answers("deeplink.claimDeeplinkGift")]
    public DeeplinkGiftReturnData ClaimDeeplinkGift(string giftCode)
    {
        var gift = Settings.Grants.GiftCodes.FirstOrDefault(g => g.Code == giftCode) ?? throw Refusal.Invalid;
        Turn.ClaimOnce("giftCode", giftCode);
        return new() { gifts = Inbox.Gifts(gift.Gifts), giftShopReturnData = Turn.Book(Turn.Reward(gift.Gifts)) };
    }
}
