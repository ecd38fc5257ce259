namespace Trovanites.Rules;

public sealed class InboxServerSaveData
{
    public sealed class Gift
    {
        public ItemType ItemType;
        public int Amount;
    }

    public sealed class Message
    {
        public string messageId = "";
        /// 0, or the number of the texts to show instead of title and body.
        public int templateType;
        public string? title, body;
        public DateTime sentDate, endDate;
        public Gift[] gifts = [];
        public bool giftClaimed;
    }

    public Message[] messages = [];
}
