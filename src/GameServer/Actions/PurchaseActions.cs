/*
 * Turns purchases that the store knows into rewards. A single claim goes straight to Grant; a list
 * of restored purchases goes through Restore, one at a time. Both rely on the records in
 * Turn.Store, which say whether a transaction exists and whether it was granted before.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Trovanites.GameServer;

/// Grants what the store has sold, once for each transaction.
sealed class PurchaseActions : PlayerActions
{
    [Answers("shop.claimIAP")]
    public ShopReturnData ClaimIAP(string transactionId, string productId, string service, JsonObject? selection, long? subscriptionExpiryDateUnix) =>
        Grant(transactionId, productId, selection, false);

    ShopReturnData Grant(string transaction, string product, JsonObject? selection, bool isRestored)
    {
        // Both the transaction and the product must match a purchase in the store, else the claim
        // ends here.
        var purchase = Turn.Store.Find(transaction, product) ?? throw Refusal.Invalid;
        // The order counts: TryUndoUnanswered runs only for a transaction already granted that is
        // not the lost Empress. If it succeeds, the reward is booked anew below instead of being
        // refused as owned.
        Refusal.IfOwned(Turn.Store.IsGranted(transaction) && !IsEmpressLost(product) && !Turn.TryUndoUnanswered(Turn.BoughtTokens, transaction));
        var reward = new ProductGrant(Turn, selection, isRestored).Book(product);
        // Follows the booking, so a refusal thrown by Book leaves the purchase unrecorded and it
        // can be claimed again.
        Turn.Store.Grant(purchase);
        // Tokens are in the game's save alone.
        if (reward.tokenQuantity > 0 || reward.extraReturnData != null) Turn.Keep(Turn.BoughtTokens, reward, transaction);
        return reward;
    }

    /// She is permanent, so a player who began anew gets her again.
    bool IsEmpressLost(string product) => product == ProductSettings.Empress && !Player.empress;

    /// When only verifying, the answer says what was granted earlier: the store may then forget it.
    [Answers("shop.restorePurchases")]
    public RestorePurchasesReturnData RestorePurchases(string purchasesJson, string service, bool isVerifyOnly, JsonObject? selection)
    {
        List<PurchaseData?> purchases;
        try { purchases = JsonSerializer.Deserialize<List<PurchaseData?>>(purchasesJson, WireJson.Options) ?? []; }
        catch (JsonException) { throw Refusal.Invalid; }
        // One incomplete entry refuses the whole list before anything is granted. Restore relies
        // on both ids being there.
        Refusal.Unless(purchases.All(p => p is { productId: not null, transactionId: not null }));
        return new() { purchaseResults = [.. purchases.Select(p => Restore(p!, isVerifyOnly, selection))] };
    }

    /// <summary>
    /// A refusal becomes this purchase's status instead of ending the action, so the others in the
    /// list still get their turn.
    /// </summary>
    PurchaseResults Restore(PurchaseData purchase, bool isVerifyOnly, JsonObject? selection)
    {
        var result = new PurchaseResults { productId = purchase.productId };
        try
        {
            // Verifying grants nothing and leaves by a refusal in each case. Only a transaction
            // granted earlier gets the status of IfOwned; one that is known but not yet granted
            // falls through to Invalid.
            if (isVerifyOnly)
            {
                Refusal.Unless(Turn.Store.Find(purchase.transactionId, purchase.productId) != null);
                Refusal.IfOwned(Turn.Store.IsGranted(purchase.transactionId));
                throw Refusal.Invalid;
            }
            result.shopReturnData = Grant(purchase.transactionId, purchase.productId, selection, true);
        }
        catch (Refusal refusal) { result.status = refusal.Status; }
        return result;
    }

    [Answers("shop.updateSubscriptionDate")]
    public void UpdateSubscriptionDate(string productId, string transactionId, long subscriptionExpiryDateUnix)
    {
        // The purchase must have an expiry in the store's record, so one that isn't a subscription
        // is refused.
        var purchase = Turn.Store.Find(transactionId, productId);
        Refusal.Unless(purchase?.expiry != null);
        Turn.Store.Grant(purchase!);
    }
}
