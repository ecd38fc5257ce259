/*
 * Wraps a server record for display and adds the two flags that change on the device, read and
 * claimed. Texts are settled once when the message is made, while ids, dates and gifts are read
 * through to the record.
 */
namespace Trovanites.Game;

partial class InboxManager
{
    public sealed class Message(InboxServerSaveData.Message record)
    {
        const string Notice = "svr-";

        public string MessageId => record.messageId;
        public string Title { get; } = TextOf(record, "TITLE", record.title);
        public string MessageBody { get; } = TextOf(record, "BODY", record.body);
        public DateTime SentDate => record.sentDate;
        public DateTime EndDate => record.endDate;
        public IReadOnlyList<InboxServerSaveData.Gift> GiftList => record.gifts;
        public bool IsRead { get; set; }
        public bool IsGiftClaimed { get; set; } = record.giftClaimed;

        public bool HasGifts => GiftList.Count > 0;
        /// To everybody.
        public bool IsServerMessage => MessageId.StartsWith(Notice, StringComparison.Ordinal);

        /// <summary>
        /// Type 0 carries its own text, null becoming empty. Type 3 with part TITLE looks up
        /// `TEMPLATE3_TITLE` instead.
        /// </summary>
        static string TextOf(InboxServerSaveData.Message record, string part, string? own) =>
            record.templateType == 0 ? own ?? "" : Language.Get($"TEMPLATE{record.templateType}_{part}", "inbox_messages");

        /// <summary>
        /// The read flag is left out, since the local save keeps it. Template texts go out as null
        /// and are looked up again by type.
        /// </summary>
        public InboxServerSaveData.Message GetSaveData() => new()
        {
            messageId = MessageId, sentDate = SentDate, endDate = EndDate, giftClaimed = IsGiftClaimed, gifts = record.gifts, templateType = record.templateType,
            title = record.templateType == 0 ? Title : null, body = record.templateType == 0 ? MessageBody : null,
        };
    }
}
