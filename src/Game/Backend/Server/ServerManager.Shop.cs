/*
 * Sends the player's shop actions, from chests to store purchases, to the server. Each method
 * packs its arguments into a payload and hands it to SubmitPlayerAction under a "shop." name.
 * Nothing is booked here: callers learn the outcome from the callback. Most payload keys are taken
 * from the parameter names, so renaming a parameter changes the request.
 */
namespace Trovanites.Game;

public sealed partial class ServerManager
{
    const string StoreService = "googlePlay";

    public void BuyChest(int chestIndex, double freeChestCooldownReduction, Action<PlayerActionResult>? callback, float chestPointMultiply = 1, string? eventId = null) =>
        SubmitPlayerAction("shop.buyChest", new
        {
            chestIndex,
            freeChestCooldownReduction,
            chestPointMultiply,
            eventId,
        }, callback);

    /// `dealsSince` tells the same place of another day from a repeated request.
    public void BuyDailyItem(int itemIndex, DateTime dealsSince, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("shop.buyDailyItem", new { itemIndex, dealsSince }, callback);

    /// The server alone decides whether new deals are due.
    public void RefreshDailyItems(bool isForce, Action<PlayerActionResult>? callback) => SubmitPlayerAction("shop.refreshDailyItems", null, callback);
    /// <summary>
    /// If a purchase ends in an error, buying the same pack again gives the same action and
    /// payload, so Submit reuses the old request name and the repeat can be recognized.
    /// </summary>
    public void BuyPack(string packId, Action<PlayerActionResult>? callback) => SubmitPlayerAction("shop.buyPack", new { packId }, callback);

    /// Old builds may claim too: the money is spent.
    public void ClaimIAP(string transactionId, string productId, DateTime? subscriptionExpiryDate, Dictionary<string, object?>? selection, Action<PlayerActionResult>? callback)
    {
        // A dictionary rather than an anonymous object, so that the expiry key can be left out
        // altogether when there is no expiry date.
        var data = new Dictionary<string, object?> { ["transactionId"] = transactionId, ["productId"] = productId, ["service"] = StoreService, ["selection"] = selection };
        if (subscriptionExpiryDate is { } expiry) data["subscriptionExpiryDateUnix"] = expiry.ToUnix();
        SubmitPlayerAction("shop.claimIAP", data, checkVersion: false, callback);
    }

    /// <summary>
    /// Only the two ids of each product go out, as JSON text inside the payload.
    /// </summary>
    public void RestorePurchases(List<IAPVerifiedProduct> products, bool isVerifyOnly, Dictionary<string, object?>? selection, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("shop.restorePurchases", new
        {
            purchasesJson = WireJson.ToText(products.ConvertAll(static p => new PurchaseData { productId = p.productId, transactionId = p.transactionId })),
            service = StoreService,
            isVerifyOnly,
            selection,
        }, checkVersion: false, callback);

    /// <summary>
    /// Sent up to four times, the first try and three more, all under one request name; the
    /// callback hears only the last result.
    /// </summary>
    public void UpdateSubscriptionDate(string productId, string transactionId, DateTime subscriptionExpiryDate, Action<PlayerActionResult>? callback = null) =>
        SubmitPlayerAction("shop.updateSubscriptionDate", new
        {
            productId,
            transactionId,
            subscriptionExpiryDateUnix = subscriptionExpiryDate.ToUnix(),
        }, callback, 3);

    public void RefreshItemPacks(Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("shop.refreshItemPacks", new { isEditorMode = IsEditorPlatform }, callback);
    public void JoinPromotion(string promoId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("shop.joinPromotion", new { promoId }, callback, 2);
    public void BuyPromotion(string promoId, Action<PlayerActionResult>? callback) =>
        SubmitPlayerAction("shop.buyPromotion", new { promoId }, callback);
}
