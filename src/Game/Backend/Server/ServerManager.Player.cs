/*
 * Submits actions on the player's own progress and account: prestige, talents, quests, names, ads
 * and one-time rewards. Each method turns its arguments into the action's data and hands it to
 * SubmitPlayerAction, whose result reaches the caller through `callback`. Claims without arguments
 * pass null, so the action's name is all that tells them apart.
 */
namespace Trovanites.Game;

public sealed partial class ServerManager
{
    /// <summary>
    /// `prestigeCount` is sent as `prestige`; the other members keep the names of their parameters.
    /// </summary>
    public void Prestige(long prestigeCount, int stages, double multiplier, int prestigeMasks, int fateTokens, bool isSuperPrestige, int soulEventMultiplier,
        bool isSubscriber, bool hasEventCurrency, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.prestige", new
        {
            stages,
            multiplier,
            prestigeMasks,
            fateTokens,
            prestige = prestigeCount,
            isSuperPrestige,
            soulEventMultiplier,
            isSubscriber,
            hasEventCurrency,
        }, callback);

    /// `caughtAt` tells the next fairy's gift from a repeated request.
    public void ClaimFairyGems(int amount, DateTime caughtAt, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.claimFairyGems", new { amount, caughtAt }, callback);
    public void ResetTalents(int spentPoints, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.resetTalents", new { spentPoints }, callback);
    public void ClaimResetRewards(Action<PlayerActionResult>? callback) => SubmitPlayerAction("player.claimResetRewards", null, callback);

    public void ClaimDailyQuest(int gemsQuantity, bool hasChestReward, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.claimDailyQuest", new { gemsQuantity, hasChestReward }, callback);

    public void ClaimAdSlotResult(double soulMultiplier, bool hasEventCurrency, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.claimAdSlotResult", new { soulMultiplier, hasEventCurrency }, callback);

    public void SpendGemsForClientReward(string type, int amount, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.spendGemsClient", new { type, amount }, callback);

    public void UpdatePlayerName(string name, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.updatePlayerName", new { name }, callback);
    /// <summary>
    /// Takes the same data as UpdatePlayerName but is an action of its own, so the caller has to
    /// choose between them.
    /// </summary>
    public void UpdatePlayerOffensiveName(string name, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.updatePlayerOffensiveName", new { name }, callback);
    public void ClaimAdReward(Action<PlayerActionResult>? callback) => SubmitPlayerAction("player.claimAdReward", null, callback);

    /// <summary>
    /// The caller gives the transaction and the product; the store's name is added here from
    /// StoreService.
    /// </summary>
    public void UpdatePreregistration(string transactionId, string productId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("player.updatePreregistration", new { transactionId, productId, service = StoreService }, callback);

    public void ClaimPreregistrationReward(Action<PlayerActionResult>? callback) => SubmitPlayerAction("player.claimPreregistrationReward", null, callback);
    /// <summary>
    /// A separate action from the one above, told apart by the final 2 in its name.
    /// </summary>
    public void ClaimPreregistrationReward2(Action<PlayerActionResult>? callback) => SubmitPlayerAction("player.claimPreregistrationReward2", null, callback);

    public void ClaimFollowUs(int amount, string url, Action<PlayerActionResult>? callback)
    {
        // A dictionary and not an anonymous object, because `followIndex` is left out when the
        // link isn't a known one.
        var data = new Dictionary<string, object?> { ["amount"] = amount };
        // The position in this array is what gets sent: FACEBOOK_URL is 0 and NEWSLETTER_URL is 4.
        // Reordering it or inserting a link would change the meaning of the numbers, so new links
        // belong at the end.
        string[] links = [FACEBOOK_URL, INSTAGRAM_URL, TWITTER_URL, YOUTUBE_URL, NEWSLETTER_URL];
        // The URL has to equal an entry exactly. Any other still submits the claim, with the
        // amount alone.
        if (links.Contains(url)) data["followIndex"] = links.IndexOf(url);
        SubmitPlayerAction("player.claimFollowUs", data, callback);
    }

    public void ClaimRateUs(int amount, Action<PlayerActionResult>? callback) => SubmitPlayerAction("player.claimRateUs", new { amount }, callback);
}
