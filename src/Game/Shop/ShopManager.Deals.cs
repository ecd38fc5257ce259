/*
 * Keeps the daily deals and the clock of the free chest, and buys deals and packs for gems.
 * RefreshDailyItems takes over the server's record, and TakeDailyDeals turns it into shop items at
 * the same positions. That position and the refresh date together name a deal when BuyDailyItem
 * asks for it. The free chest's next time is worked out from the date of the last one, which
 * ResetLastFreeChestDate sets.
 */
namespace Trovanites.Game;

/// Daily deals, the free chest, and packs sold for gems.
partial class ShopManager
{
    /// <summary>
    /// Placeholders of each kind: two masks, two runes and two pets make six.
    /// </summary>
    const int DealGroup = 2;

    /// In the server's order. Null for a kind that this version doesn't know.
    public ShopItem?[] DailyDealItems { get; private set; } = [];
    /// Fill the page until there are real ones.
    public ShopItem[] FakeDailyDealItems { get; } = CreateFakeDailyDealItems();
    /// <summary>
    /// Sent back with a purchase, so it has to belong to the deals now shown.
    /// </summary>
    public DateTime LastDailyRefreshDate { get; private set; }
    /// `default` when none was ever taken.
    public DateTime LastFreeChestDate { get; private set; }

    public event Action? OnFreeChestTimeUpdated;

    /// <summary>
    /// Static because a property initializer can't call instance methods.
    /// </summary>
    static ShopItem[] CreateFakeDailyDealItems()
    {
        static int Any(int count) => EffectRandom.Range(0, count);
        return
        [
            .. Enumerable.Range(0, DealGroup).Select(static _ => new MaskShopItem(new() { heroId = Any(4), skinIndex = Any(5), rarity = (RarityType)Any(4) }, 0)),
            .. Enumerable.Range(0, DealGroup).Select(static _ => new RuneShopItem(new() { color = (ColorType)Any(3), shape = (ShapeType)Any(3), level = 1 + Any(5) }, 0)),
            .. Enumerable.Range(0, DealGroup).Select(static _ => new PetShopItem(new() { petId = Any(6), level = Any(3) switch { 0 => 1, 1 => 3, _ => 10 } }, 0)),
        ];
    }

    /// While the deals are still good, the server refuses and sends them along.
    public void RefreshDailyItems(bool isForce, Action<ServerManager.PlayerActionResult>? callback) => ServerManager.Instance.RefreshDailyItems(isForce, result =>
    {
        // An answer without a readable record leaves date and deals as they were.
        if (result.status is PlayerActionStatus.SUCCESS or PlayerActionStatus.ACTION_INVALID && result.value.To<ShopServerSaveData>() is { } record)
        {
            LastDailyRefreshDate = record.dailyDate;
            TakeDailyDeals(record);
        }
        // Comes last, and for failures too, so the receiver already finds the new deals.
        callback.Raise(result);
    });

    void TakeDailyDeals(ShopServerSaveData record)
    {
        // A record without deals keeps the old ones, though its date was taken.
        if (record.dailyItems == null) return;
        // Unknown kinds stay as null entries. Dropping them would shift the positions that
        // dailyPurchased and BuyDailyItem count by.
        DailyDealItems = [.. record.dailyItems.Select(CreateShopItemFromServerShopItem)];
        // With dailyPurchased holding 1, the second deal gets stock 0 and the others 1. Without a
        // name entry the item falls back to its own name.
        for (int i = 0; i < DailyDealItems.Length; i++)
            if (DailyDealItems[i] is { } deal)
                (deal.StockAmount, deal.nameEntry) = (record.dailyPurchased.Contains(i) ? 0 : 1, record.dailyItems[i].nameEntry is { } name ? new(name.sheet, name.key) : null);
    }

    /// <summary>
    /// A kind whose data is missing, such as a mask without maskData, also ends as null.
    /// </summary>
    public static ShopItem? CreateShopItemFromServerShopItem(DailyDeal? deal) => deal switch
    {
        { type: ItemType.Gems or ItemType.MaskDust } => new CurrencyShopItem(deal.type, deal.quantity, deal.price),
        { type: ItemType.Masks, maskData: { } mask } => new MaskShopItem(mask, deal.price),
        { type: ItemType.Runes, runeData: { } rune } => new RuneShopItem(rune, deal.price),
        { type: ItemType.Pets, petData: { } pet } => new PetShopItem(pet, deal.price),
        _ => null,
    };

    public void BuyDailyItem(int itemIndex, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.BuyDailyItem(itemIndex, LastDailyRefreshDate, ServerManager.Book<ShopReturnData>(bought =>
    {
        PlayerManager.Instance.AddGem(-bought.gemCost);
        GiveItems(bought);
        // The list may have been replaced while the server answered, so a missing position or a
        // null entry is passed over.
        DailyDealItems.ElementAtOrDefault(itemIndex)?.Purchase();
        GameManager.Instance.SaveGame(false);
    }, callback));

    public void BuyPack(ShopItemPack? pack, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.BuyPack(pack?.PackId ?? "", ServerManager.Book<BuyPackReturnData>(bought =>
    {
        PlayerManager.Instance.AddGem(-bought.gemCost);
        GiveItems(bought.shopReturnData);
        GameManager.Instance.SaveGame(true);
    }, callback));

    /// In gems, as the server charges it.
    public static long GetDealCost(ShopItem deal) => FormulaCalculations.CalculateDailyDealCost(deal.Price, GlobalStatManager.Instance);

    public DateTime GetNextFreeChestTime()
    {
        int hours = Content.Server.Chests.FreeChestHours;
        // Without an earlier chest the time lies in the past: with 4 hours it was due 4 hours ago,
        // and the countdown gives -14400.
        return LastFreeChestDate == default ? TimeManager.Instance.ServerUtcTime.AddHours(-hours)
            : LastFreeChestDate + Content.Server.Limits.FreeChestCooldown(hours, GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.FreeChestCooldownReduction));
    }

    /// In seconds; 0 or less when it waits.
    public double GetFreeChestCountdown() => (GetNextFreeChestTime() - TimeManager.Instance.ServerUtcTime).TotalSeconds;

    public void ResetLastFreeChestDate()
    {
        // Set before the event, so that listeners read the new time.
        LastFreeChestDate = TimeManager.Instance.ServerUtcTime;
        OnFreeChestTimeUpdated.Raise();
    }
}
