namespace Trovanites.GameServer;

/// What the store has sold to a user, and what of it was granted. Grants outlive a reset of the player.
sealed class StoreGrants(Database database, StoreLedger ledger, string user)
{
    /// Null unless this user bought this product in this transaction.
    public StoreLedger.Purchase? Find(string transaction, string product) =>
        ledger.Read().Find(p => p.transactionId == transaction && p.productId == product && p.userId == user);

    /// Null if the ledger doesn't tell. Nobody waits for one that can't be opened.
    public DateTime? BeginOf(string transaction)
    {
        try { return ledger.Read().Find(p => p.transactionId == transaction)?.time; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return null; }
    }

    public bool IsGranted(string transaction) => database.Scalar("SELECT 1 FROM store_grant WHERE id = $0", transaction) != null;

    public void Grant(StoreLedger.Purchase purchase) =>
        database.Execute("INSERT OR REPLACE INTO store_grant (id, user, product, expiry) VALUES ($0, $1, $2, $3)", purchase.transactionId, user, purchase.productId, purchase.expiry?.Ticks);

    /// For what the store will bring once more: it still holds the purchase.
    public bool TryForget(string transaction) =>
        ledger.Read().Exists(p => p.transactionId == transaction && !p.isConfirmed) && database.Execute("DELETE FROM store_grant WHERE id = $0", transaction) > 0;

    public List<(string Transaction, string Product, DateTime Expiry)> Subscriptions()
    {
        List<(string, string, DateTime)> found = [];
        using var grants = database.Read("SELECT id, product, expiry FROM store_grant WHERE user = $0 AND expiry IS NOT NULL ORDER BY expiry", user);
        while (grants.Read()) found.Add((grants.GetString(0), grants.GetString(1), new(grants.GetInt64(2), DateTimeKind.Utc)));
        return found;
    }
}
