using System.Text.Json;
using Trovanites.Files;

namespace Trovanites.Rules;

/// What the local store has sold. The store writes it; the game server grants only what stands here.
public sealed class StoreLedger(string dataFolder)
{
    public sealed class Purchase
    {
        public string transactionId = "", productId = "", userId = "";
        public DateTime time;
        public DateTime? expiry;
        public bool isConfirmed, isCancelled;
    }

    readonly string path = Path.Combine(dataFolder, "store.json");

    /// A ledger that can't be read is set aside. What was granted from it stays granted.
    public List<Purchase> Read()
    {
        try { return SafeFile.Read(path) is { } text ? JsonSerializer.Deserialize<List<Purchase?>>(text, WireJson.Options)?.OfType<Purchase>().ToList() ?? [] : []; }
        catch (JsonException e)
        {
            RulesHost.Warn($"The store's ledger is damaged and set aside: {e.Message}");
            File.Move(path, path + ".damaged", overwrite: true);
            return [];
        }
    }

    public Task Write(List<Purchase> purchases) => SafeFile.Write(path, JsonSerializer.Serialize(purchases, WireJson.Options));
}
