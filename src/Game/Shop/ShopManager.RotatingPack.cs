/*
 * Holds the one pack of items on offer and decides when the server's next one replaces it.
 * CreateCatalogue sets the beginner's pack. RefreshItemPacks brings the server's proposal,
 * TakeRotatingPack stores it, and CheckCurrentRotatingPromoPack swaps it in if the present pack
 * allows. A new pack has no end date until InitRotatingPromoPackExpireDate starts its clock.
 */
namespace Trovanites.Game;

/// One pack of items at a time: the beginner's first, then those that the server names.
partial class ShopManager
{
    /// Its time begins when the player first sees it.
    public sealed class PromoPack(IAPShopItem shopItem, float durationInHours, DateTime? expireDate = null, bool isPurchased = false)
    {
        public IAPShopItem ShopItem => shopItem;
        public float DurationInHours => durationInHours;
        public DateTime? ExpireDate { get; private set; } = expireDate;
        public bool IsPurchased { get; private set; } = isPurchased;
        /// <summary>
        /// A comparison with null is false, so a pack whose clock hasn't started isn't expired.
        /// </summary>
        public bool IsExpired => ExpireDate < TimeManager.Instance.ServerUtcTime;

        DateTime LatestEnd => TimeManager.Instance.ServerUtcTime.AddHours(durationInHours);

        /// <summary>
        /// Later calls keep the first date, so looking again doesn't prolong the offer.
        /// </summary>
        public void InitExpireDate() => ExpireDate ??= LatestEnd;
        public void SetPurchased() => IsPurchased = true;

        /// <summary>
        /// Cuts an end that lies further off than a full duration. With 4 hours at 10:00, an end at
        /// 18:00 becomes 14:00, while 12:00 or no date stays.
        /// </summary>
        public void SettleTheClock()
        {
            if (ExpireDate > LatestEnd) ExpireDate = LatestEnd;
        }
    }

    const float BEGINNER_PACK_DURATION = 4;

    /// <summary>
    /// Null until CreateCatalogue has run, and the properties below read it unchecked.
    /// </summary>
    PromoPack rotatingPromotionPack = null!;
    /// <summary>
    /// Kept after a refusal, so that the check can be repeated later.
    /// </summary>
    ShopServerSaveData.PromoPackData? serverPromoPackData;

    public bool FirstPackIsOffered { get; private set; }
    /// The present pack has been seen flying to its button.
    public bool NewItemPackEffectIsTriggered { get; private set; }
    public float BeginnerPackDuration { get; private set; } = BEGINNER_PACK_DURATION;

    public event Action? OnRotatingPromotionUpdated;

    public IAPShopItem RotatingPromotionItem => rotatingPromotionPack.ShopItem;
    public DateTime? RotatingPromotionExpireDate => rotatingPromotionPack.ExpireDate;
    public float RotatingPromotionItemDuration => rotatingPromotionPack.DurationInHours;
    public bool IsRotatingPromotionAvailable => rotatingPromotionPack is { IsExpired: false, IsPurchased: false };
    public bool ItemPackHasExpireDate => rotatingPromotionPack.ExpireDate != null;

    public void InitRotatingPromoPackExpireDate() => rotatingPromotionPack.InitExpireDate();

    public void SetFirstPackIsOffered()
    {
        FirstPackIsOffered = true;
        GameManager.Instance.SaveGame(false);
    }

    /// The server's pack comes when the present one's time isn't running. Only a beginner's pack waits to be looked at. True when it came.
    public bool CheckCurrentRotatingPromoPack()
    {
        // Needs at least one duration to draw from, and the first pack must have been offered.
        if (serverPromoPackData is not { durationsInHours: [_, ..] hours } || !FirstPackIsOffered) return false;
        var (item, end) = (RotatingPromotionItem, RotatingPromotionExpireDate);
        bool isRunning = end > TimeManager.Instance.ServerUtcTime, isSame = item.ProductId == serverPromoPackData.productId,
            isUnseenBeginner = item.ProductId == BEGINNER_PACK_ID && end == null;
        // A bought pack still blocks while its time runs. A beginner's pack that ended at 9:00
        // gives way at 10:00, and another pack gives way even before its clock has started.
        if (isRunning || isSame || isUnseenBeginner || FindItem(serverPromoPackData.productId) is not { } next) return false;
        // The duration is drawn from the server's list. Without an end date the clock stands
        // still.
        rotatingPromotionPack = new(next, hours[GameRandom.Range(0, hours.Length)]);
        return true;
    }

    bool TakeRotatingPack(ShopServerSaveData.PromoPackData? pack)
    {
        if (pack == null) return false;
        // Stored first, because the check reads the field.
        serverPromoPackData = pack;
        bool isNew = CheckCurrentRotatingPromoPack();
        // Cleared for a new pack, so its flight is still to come. Otherwise it counts as played.
        NewItemPackEffectIsTriggered = !isNew;
        return isNew;
    }

    /// Also brings new promotions.
    public void RefreshItemPacks() => ServerManager.Instance.RefreshItemPacks(result =>
    {
        if (!result.isSuccess || result.value.To<ShopServerSaveData>() is not { } record) return;
        if (TakeRotatingPack(record.rotatingPackData)) GameManager.Instance.RefreshItemPackButton();
        // Add gives null for a promotion already known, so listeners hear of new ones alone.
        foreach (var promotion in record.promotions) if (Add(promotion) is { } added) OnServerPromoRefreshed.Raise(added);
    });
}
