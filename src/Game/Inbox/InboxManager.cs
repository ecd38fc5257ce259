using static Trovanites.Game.ServerManager;

namespace Trovanites.Game;

/// Notices to everybody, and mail with gifts. The server keeps them; only this device knows which were read.
public sealed partial class InboxManager : MonoSingleton<InboxManager>
{
    const float CHECK_INTERVAL = 3600, AfterTheHour = 5;

    /// In real time: mail also comes while the game rests.
    double checkDue = double.PositiveInfinity;

    /// In the order of their arrival.
    public List<Message> AllMessages { get; } = [];
    /// Also those that have left the list: they don't come back before the next start.
    readonly HashSet<string> allMessagesIdList = [];
    readonly List<string> toDeleteMessages = [];

    /// New messages have come.
    public event Action? OnServerUpdated;

    public bool HasUnreadMessages => AllMessages.Exists(static m => !m.IsRead && !IsOver(m));
    internal static bool IsOver(Message message) => message.EndDate <= TimeManager.Instance.ServerUtcTime;

    /// The first hourly look comes just after the hour on the player's clock.
    public void Load()
    {
        ServerManager.Instance.RegisterDataHandler(SAVE_KEY, this);
        SaveSystem.Instance.RegisterSaveDataHandler(SAVE_KEY, this);
        UpdateMessagesFromServer();
        checkDue = Clock.Real + (60 - Clock.UtcNow.ToLocalTime().Minute) * 60 + AfterTheHour;
    }

    protected override void OnUpdate()
    {
        if (Clock.Real < checkDue) return;
        checkDue = Clock.Real + CHECK_INTERVAL;
        UpdateMessagesFromServer();
    }

    public void UpdateMessagesFromServer() => ServerManager.Instance.UpdateLatestInbox(ShopManager.Instance.IsSubscriptionActive, Book<InboxServerSaveData>(inbox =>
    {
        if (AddNew(inbox)) OnServerUpdated.Raise();
    }, null));

    bool AddNew(InboxServerSaveData inbox)
    {
        int before = AllMessages.Count;
        foreach (var record in inbox.messages)
            if (allMessagesIdList.Add(record.messageId)) AllMessages.Add(new(record) { IsRead = loadedReadMessagesIdList.Contains(record.messageId) });
        return AllMessages.Count > before;
    }

    /// The gifts are the player's when the callback runs.
    public void ClaimMessageGift(Message message, Action<PlayerActionResult>? callback) => ServerManager.Instance.ClaimInboxGift(message.MessageId, Book<ShopReturnData>(given =>
    {
        message.IsGiftClaimed = message.IsRead = true;
        if (given.gemsQuantity > 0) AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.Special, "InboxGift", given.gemsQuantity);
        if (given.maskDustQuantity > 0) AnalyticsManager.TrackDustSource(AnalyticsManager.ResourceItemType.Special, "InboxGift", given.maskDustQuantity);
        ShopManager.Instance.GiveItems(given);
        GameManager.Instance.SaveGame(true);
    }, callback));

    /// The server hears of it with the next `DeleteMessages`.
    public void RemoveMessage(Message messageItem)
    {
        AllMessages.Remove(messageItem);
        if (!toDeleteMessages.Contains(messageItem.MessageId)) toDeleteMessages.Add(messageItem.MessageId);
    }

    /// Of what the player has deleted and what is over. All of it is sent each time, since nobody waits for the answer.
    public void DeleteMessages()
    {
        foreach (var over in AllMessages.FindAll(IsOver)) RemoveMessage(over);
        if (toDeleteMessages.Count > 0) ServerManager.Instance.DeleteInboxMessages([.. toDeleteMessages]);
    }
}
