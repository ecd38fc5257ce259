namespace Trovanites.GameServer;

sealed class Inbox(Turn turn)
{
    public static readonly DateTime Never = new(9999, 12, 31, 0, 0, 0, DateTimeKind.Utc);

    /// Everybody gets the welcome mails once, subscribers one for each day. Old ones stay known, so that a clock set back brings none again.
    public void Deliver()
    {
        foreach (var mail in turn.Settings.Grants.Mails)
        {
            if (!mail.IsForSubscribers) Deliver(mail, mail.Id, turn.Now);
            else foreach (var day in SubscribedDays(mail.Days)) Deliver(mail, $"{mail.Id}-{day:yyyyMMdd}", day);
        }
    }

    /// Up to today. Those before count if he had subscribed by then, also when nobody played: they were paid for.
    IEnumerable<DateTime> SubscribedDays(int days)
    {
        var subscriptions = turn.Store.Subscriptions().ConvertAll(s => (Begin: turn.Store.BeginOf(s.Transaction), s.Expiry));
        for (int ago = 0; ago < days; ago++)
        {
            var day = turn.Now.AddDays(-ago);
            if (subscriptions.Exists(s => s.Expiry > day && (ago == 0 || s.Begin?.Date <= day.Date))) yield return day;
        }
    }

    void Deliver(GrantSettings.Mail mail, string id, DateTime sent)
    {
        if (turn.State.Messages.Has(id)) return;
        var end = mail.Days > 0 ? sent.AddDays(mail.Days) : Never;
        turn.State.Messages.Put(new() { id = id, templateType = mail.TemplateType, sentDate = sent, endDate = end, gifts = Gifts(mail.Gifts) });
    }

    public static InboxServerSaveData.Gift[] Gifts(IEnumerable<ItemData> items) =>
        [.. items.Select(i => new InboxServerSaveData.Gift { ItemType = i.Type, Amount = (int)i.Quantity })];

    /// Null when it is deleted or over. A request on its way may come a little late.
    public MessageRow? Find(string id, double graceSeconds = 0) =>
        turn.State.Messages.Find(id) is { isDeleted: false } message && message.endDate > turn.Now.AddSeconds(-graceSeconds) ? message : null;

    public InboxServerSaveData Messages() => new()
    {
        messages = [.. turn.State.Messages.All.Where(m => Find(m.id) != null).OrderBy(m => m.sentDate).Select(m => new InboxServerSaveData.Message
        {
            messageId = m.id, templateType = m.templateType, sentDate = m.sentDate < turn.Now ? m.sentDate : turn.Now, endDate = m.endDate, gifts = m.gifts, giftClaimed = m.isClaimed,
        })],
    };
}
