/*
 * Keeps the purchases behind the local store: it sells, confirms, renews and cancels them, and
 * writes receipts from them. The list is read from the ledger on first use and then shared by all
 * methods, which change it in memory and write it out whole. Sales are appended, so a user's last
 * entry for a product is the one that counts. Renewal has no timer; it is caught up when
 * GetSubscriptionInfo is called.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class LocalStore
{
    static StoreLedger Ledger => new(Application.DataFolder!);
    /// None while the ledger can't be opened: the store doesn't sell then.
    List<StoreLedger.Purchase> Purchases => TryOpen() ? purchases! : [];

    /// <summary>
    /// A failed read leaves `purchases` null, so the next call tries again. Other exceptions pass
    /// through.
    /// </summary>
    bool TryOpen()
    {
        try
        {
            purchases ??= Ledger.Read();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The store can't open its ledger: {e.Message}");
            return false;
        }
    }

    /// Nothing is sold that can't be written down.
    void Sell(string productId, StoreLedger.Purchase? replaced = null, Action<bool>? answer = null)
    {
        if (!TryOpen())
        {
            answer?.Invoke(false);
            return;
        }
        var (settings, now) = (SettingsOf(productId), Clock.UtcNow);
        // With 7 free days the first purchase expires after 7 days and any later one after 30.
        // Last must be asked before the new sale is added, or no sale would count as the first.
        int days = settings.FreeDays > 0 && Last(productId) == null ? settings.FreeDays : PeriodDays;
        StoreLedger.Purchase sold = new()
        {
            transactionId = Guid.NewGuid().ToString("N"), productId = productId, userId = UserId, time = now,
            expiry = settings.Type == ProductType.Subscription ? now.AddDays(days) : null,
            isConfirmed = productId == IAPManager.PREREG_PRODUCT_ID,
        };
        // Added before the write, which takes the whole list, and removed again if the write
        // fails.
        Purchases.Add(sold);
        Ledger.Write(Purchases).Then(isWritten =>
        {
            // The old subscription ends only once the new one is written. It needs isCancelled as
            // well as the expiry, or the next look at it would renew it.
            if (!isWritten) Purchases.Remove(sold);
            else if (replaced != null)
            {
                (replaced.isCancelled, replaced.expiry) = (true, now);
                Write();
            }
            answer?.Invoke(isWritten);
        });
    }

    /// Never over a ledger that couldn't be read.
    void Write()
    {
        // Uses the field, since the property gives an empty list for an unreadable ledger, and
        // that would be written over it.
        if (purchases != null) Ledger.Write(purchases).Then();
    }

    public void ConfirmPendingPurchase(string productId)
    {
        // Marks every purchase of this product by the user, not just the last. A consumable loses
        // its receipt with that.
        foreach (var purchase in Purchases.Where(p => p.userId == UserId && p.productId == productId)) purchase.isConfirmed = true;
        Write();
    }

    public string? GetReceipt(string productId)
    {
        if (Last(productId) is not { } purchase || !Holds(purchase)) return null;
        // Both inner objects go in as text, the shape that getIAPVerifiedProduct unpacks.
        var json = new JsonObject { ["productId"] = productId, ["purchaseTime"] = purchase.time.ToUnix() }.ToJsonString();
        var payload = new JsonObject { ["json"] = json, ["signature"] = purchase.transactionId }.ToJsonString();
        return new JsonObject { ["Store"] = "LocalStore", ["TransactionID"] = purchase.transactionId, ["Payload"] = payload }.ToJsonString();
    }

    /// <summary>
    /// Expects the last purchase of its product, as GetSubscriptionInfo looks at that one. That
    /// call can also renew and write.
    /// </summary>
    bool Holds(StoreLedger.Purchase purchase) => SettingsOf(purchase.productId).Type switch
    {
        ProductType.Consumable => !purchase.isConfirmed,
        ProductType.Subscription => GetSubscriptionInfo(purchase.productId) is { IsExpired: false },
        _ => true,
    };

    /// A subscription renews itself until it is cancelled.
    public SubscriptionInfo? GetSubscriptionInfo(string productId)
    {
        if (Last(productId) is not { expiry: { } expiry } purchase) return null;
        // With an expiry on day 7 and today day 70, the loop goes over 37 and 67 to 97. A
        // cancelled one stays at 7 and counts as expired.
        var now = Clock.UtcNow;
        while (expiry < now && !purchase.isCancelled) expiry = expiry.AddDays(PeriodDays);
        if (expiry != purchase.expiry)
        {
            purchase.expiry = expiry;
            Write();
        }
        var settings = SettingsOf(productId);
        // True in the first period of the first purchase. With 7 free days the expiry starts at
        // day 7 and the trial flag is set; after renewal it is day 37, past day 30, and both flags
        // drop.
        bool isFirst = expiry <= purchase.time.AddDays(PeriodDays) && purchase == Purchases.Find(p => p.userId == UserId && p.productId == productId);
        return new(productId, purchase.time, expiry, expiry < now, purchase.isCancelled,
            isFirst && expiry == purchase.time.AddDays(settings.FreeDays), isFirst && settings.IntroductoryPrice != null);
    }

    /// Ended, it runs on until its last paid day.
    public void ManageSubscription(string productId, Action? changed = null)
    {
        // The player must have bought the product before, or this is null and the next line
        // throws.
        var purchase = Last(productId)!;
        var (body, change, leave) = purchase.isCancelled ? ("STORE_ENDS", "STORE_RENEW", "STORE_LET_END") : ("STORE_RENEWS", "STORE_END", "STORE_KEEP");
        Ask(productId, body, change, leave, changes =>
        {
            // Yes flips the state either way, no leaves it. `changed` is raised after both.
            purchase.isCancelled ^= changes;
            Write();
            changed.Raise();
        });
    }
}
