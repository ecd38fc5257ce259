/*
 * Buys chests through the server and books what its answer holds. Items, gem cost, points and dust
 * are taken from that answer, not worked out here. Both purchases give the items first, then
 * settle the payment in TakeChestPayment, report to the statistics and save last, so that the save
 * comes after the changes.
 */
namespace Trovanites.Game;

/// Chests for gems, and the free one.
partial class ShopManager
{
    public void BuyChest(ChestSettings chest, Action<ServerManager.PlayerActionResult>? callback)
    {
        var events = EventsManager.Instance;
        // Null unless the event is active, and then the chest is bought without a season.
        string? season = events.CheckIsEventActive(EventCode.PickUp) ? events.GetEvent(EventCode.PickUp)!.Id : null;
        ServerManager.Instance.BuyChest(chest.Index, GlobalStatManager.Instance.GetStatAmount(StatModifier.Type.FreeChestCooldownReduction), ServerManager.Book<ShopChestReturnData>(opened =>
        {
            GiveItems(opened);
            TakeChestPayment(opened.gemCost, opened.chestPoints, opened.chestPointsMask);
            // The free chest restarts its cooldown and isn't reported as a sale.
            if (chest.IsFree) ResetLastFreeChestDate();
            else ReportChest(AnalyticsManager.ResourceItemType.Chest, NameInStatistics(chest.Index), opened.gemCost, opened.maskDustQuantity);
            GameManager.Instance.SaveGame(false);
        }, callback), (float)events.GetMultiplier(EventCode.ChestPoint), season);
    }

    /// A limited offer: the finest chest twice.
    public void BuyDoubleChest(Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.BuyChest(ChestsSettings.Double, 0, ServerManager.Book<ShopMultipleChestReturnData>(opened =>
    {
        // Items come per chest, but cost, points and a full bar's mask come once for the pair.
        foreach (var chest in opened.chests) GiveItems(chest);
        TakeChestPayment(opened.gemCost, opened.chestPoints, opened.chestPointsMask);
        // Dust is reported as one sum: 40 and 60 give 100.
        ReportChest(AnalyticsManager.ResourceItemType.IAP, "BuyChestDouble", opened.gemCost, opened.chests.Sum(static c => c.maskDustQuantity));
        RemoveServerPromotion(ProductSettings.DoubleChest);
        GameManager.Instance.SaveGame(false);
    }, callback));

    /// <summary>
    /// `gems` is the cost as a positive number and is negated here. `fullBar` is null when the
    /// answer brings no such mask.
    /// </summary>
    static void TakeChestPayment(long gems, int points, MaskReturnData? fullBar)
    {
        if (fullBar != null) MasksManager.Instance.AddMaskFromServerReturnData(fullBar);
        PlayerManager.Instance.AddGem(-gems);
        PlayerManager.Instance.AddChestPoints(points);
    }

    static void ReportChest(AnalyticsManager.ResourceItemType kind, string name, long gems, long dust)
    {
        AnalyticsManager.TrackCrystalSink(kind, name, gems);
        if (dust > 0) AnalyticsManager.TrackDustSource(kind, name, dust);
    }

    /// <summary>
    /// An index that isn't listed counts as the refined chest.
    /// </summary>
    static string NameInStatistics(int chestIndex) => chestIndex switch
    {
        ChestsSettings.Imperial => "ImperialChest",
        ChestsSettings.Sacred => "SacredChest",
        _ => "RefinedChest",
    };
}
