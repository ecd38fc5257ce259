/*
 * Submits the player's actions on the inbox, events and deeplink gifts. Each method puts its
 * arguments in an anonymous object and gives it to SubmitPlayerAction with the action's name; the
 * outcome comes back through `callback`. Members of that object take their names from the
 * parameters, so renaming a parameter changes the submitted data. IsPickUpRewardLost is the
 * exception: it submits nothing and asks at once about an earlier purchase.
 */
namespace Trovanites.Game;

public sealed partial class ServerManager
{
    /// <summary>
    /// Tests the platform's name, not Content.Game.IsEditorMode. Both end up in a member called
    /// `isEditorMode`: RefreshNewEvents sends this one, JoinEvent the other.
    /// </summary>
    static bool IsEditorPlatform => CurrentPlatform == "editor";

    public void ClaimInboxGift(string messageId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("inbox.claimGift", new { messageId }, callback);
    public void UpdateLatestInbox(bool isSubscriber, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("inbox.updateLatestInbox", new { isSubscriber }, callback);
    /// <summary>
    /// The whole array goes in one action, so there is one result for all the messages and not one
    /// for each.
    /// </summary>
    public void DeleteInboxMessages(string[] messageIds, Action<PlayerActionResult>? callback = null) =>
        SubmitPlayerAction("inbox.deleteMessage", new { messageIds }, callback);

    public void JoinEvent(string eventId, int score, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.joinEvent", new { eventId, score, isEditorMode = Content.Game.IsEditorMode }, callback, 2);

    /// <summary>
    /// Sends the date as a number under `joinDateUnix`, whereas ClaimEventCurrency leaves its
    /// `caughtAt` a DateTime.
    /// </summary>
    public void UpdateEventJoinDate(string eventId, DateTime joinDate, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.updateJoinDate", new { eventId, joinDateUnix = joinDate.ToUnix() }, callback);

    /// <summary>
    /// The entry is named by `tournamentPlayerId`; no event ID goes with it.
    /// </summary>
    public void UpdateEventTournamentScore(string tournamentPlayerId, int score, long gemSpent, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.updateEventTournamentScore", new { tournamentPlayerId, score, gemSpent }, callback, 3);

    public void ClaimEventTournamentReward(string eventId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.claimEventTournamentReward", new { eventId }, callback, 2);

    public void TrackSeenEvent(string eventId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.trackSeenEventAnalytics", new { eventId }, callback);
    public void RefreshNewEvents(Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.refreshNewEvents", new { isEditorMode = IsEditorPlatform }, callback);

    public void UpdateGemPotEvent(string eventId, long gem, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.updateGemPotEvent", new { eventId, gem }, callback);

    /// `caughtAt`: of a fairy who asks for a video.
    public void ClaimEventCurrency(string eventId, int currency, Action<PlayerActionResult>? callback, int pickUpCount = 1, DateTime? caughtAt = null) =>
        SubmitPlayerAction("events.claimEventCurrency", new { eventId, currency, pickUpCount, caughtAt }, callback);

    /// -1 buys the final reward.
    public void BuyPickUpRewards(string eventId, int itemId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.buyPickUpRewards", new { eventId, itemId }, callback);

    /// <summary>
    /// Builds the same action name and the same members as BuyPickUpRewards, since that is how the
    /// purchase is looked up. Change both together. An `itemId` of -1 asks about the final reward
    /// here too.
    /// </summary>
    public bool IsPickUpRewardLost(string eventId, int itemId) => IsUnanswered("events.buyPickUpRewards", new { eventId, itemId });

    /// <summary>
    /// Takes a number of spins, whereas BuyPickUpSlots below is told the gems.
    /// </summary>
    public void ClaimPickUpSlot(string eventId, int spins, bool isSubscriber, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.claimPickUpSlot", new { eventId, spins, isSubscriber }, callback);

    public void BuyPickUpSlots(string eventId, long gem, bool isSubscriber, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.buyPickUpSlots", new { eventId, gem, isSubscriber }, callback);

    /// <summary>
    /// Carries no event ID: the request consists of the gems and the chest flag.
    /// </summary>
    public void ClaimEventQuest(int gemsQuantity, bool hasChestReward, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.claimEventQuest", new { gemsQuantity, hasChestReward }, callback);

    public void ClaimCrystalDanceEvent(string eventId, int tier, string promoId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("events.claimCrystalDanceEvent", new { eventId, tier, promoId }, callback);

    public void ClaimDeeplinkGift(string giftCode, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("deeplink.claimDeeplinkGift", new { giftCode }, callback);
}
