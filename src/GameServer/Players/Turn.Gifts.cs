namespace Trovanites.GameServer;

/// Gifts of mails and codes are given once. Until the next load the server remembers what they were, since only then does it see whether they reached the game's save.
sealed partial class Turn
{
    const string Mail = "mail", GiftCode = "giftCode";

    public ShopReturnData GiveMail(MessageRow message)
    {
        Refusal.IfOwned(message.isClaimed);
        message.isClaimed = true;
        State.Messages.Put(message);
        var given = Book(Reward(message.gifts.Select(static g => new ItemData(g.ItemType, g.Amount))));
        State.Claims.Put(new() { kind = Mail, key = message.id, granted = given });
        return given;
    }

    public ShopReturnData GiveForCode(GrantSettings.GiftCode gift)
    {
        Refusal.IfOwned(HasClaimed(GiftCode, gift.Code));
        var given = Book(Reward(gift.Gifts));
        ClaimOnce(GiftCode, gift.Code, given);
        return given;
    }

    /// What the game never received can be claimed again.
    public void TakeBackGifts(RunDocument run)
    {
        foreach (var claim in State.Claims.All.Where(static c => c.kind is Mail or GiftCode && c.granted != null).ToList())
        {
            bool isReceived = run.Gifts?.Contains(claim.key) != false;
            State.Claims.Remove((claim.kind, claim.key));
            if (isReceived && claim.kind == GiftCode) ClaimOnce(GiftCode, claim.key);
            if (!isReceived && (claim.kind == GiftCode || Reopen(claim.key))) TakeBack(claim.granted!);
        }
    }

    /// False for a mail that has gone meanwhile.
    bool Reopen(string messageId)
    {
        if (new Inbox(this).Find(messageId) is not { } message) return false;
        message.isClaimed = false;
        State.Messages.Put(message);
        return true;
    }
}
