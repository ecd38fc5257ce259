/*
 * Turns the shop's state into JSON and back, once for the server's save and once for the local
 * one. ShopManager.Load registers this object for both under SAVEKEY_SERVER, and the handler
 * methods are explicit, so they are reached only through their interfaces. Loading writes straight
 * into the manager's own state and then raises the events that make listeners read it again. The
 * two saves meet in the beginner pack: its length comes with the server's data, but the local load
 * may need it.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

partial class ShopManager : IServerSaveDataHandler, ILocalSaveDataHandler
{
    public const string SAVEKEY_SERVER = "shop";
    /// Up to this version packs were saved by product.
    const int VersionWithProductKeys = 315;

    internal sealed class ShopLocalSaveData
    {
        public sealed class PromoPackData
        {
            public string productId = "";
            public DateTime? expireDate;
            /// In hours.
            public float duration;
            public bool isPurchased;
        }

        public bool firstPackIsOffered;
        public PromoPackData? currentRotatingPack;
        public JsonObject? iapSelection;
        public Dictionary<string, ColorType[]>? characterPackRuneColors;
    }

    /// For a start without the server: deals, promotions and subscriptions come back only from there.
    JsonNode? IServerSaveDataHandler.GetSaveData() => WireJson.ToNode(new ShopServerSaveData
    {
        lastFreeChest = LastFreeChestDate, vipLevel = VipLevel, vipPoints = VipPoints, beginnerPackDuration = BeginnerPackDuration, rotatingPackData = serverPromoPackData,
    });

    void IServerSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<ShopServerSaveData>()!;
        (LastFreeChestDate, LastDailyRefreshDate) = (saved.lastFreeChest, saved.dailyDate);
        (VipLevel, VipPoints, BeginnerPackDuration) = (saved.vipLevel, saved.vipPoints, saved.beginnerPackDuration);
        TakeDailyDeals(saved);
        // A subscription that the server doesn't name keeps the date it has.
        foreach (var item in (SubscriptionShopItem[])[SubscriptionItemNormal, SubscriptionItemPrereg])
            if (saved.subscriptions?.GetValueOrDefault(ShopServerSaveData.Subscription.KeyOf(item.ProductId)) is { } subscription) item.SetCachedExpireDate(subscription.expiry);
        if (TakeRotatingPack(saved.rotatingPackData)) OnRotatingPromotionUpdated.Raise();
        // Emptied first, so that a promotion missing from this data doesn't linger.
        serverPromoDict.Clear();
        foreach (var promotion in saved.promotions) Add(promotion);
        // Reads VipLevel, so it has to come after the level was taken over above.
        UpdateVipStats();
        // Set before the event and CheckOwnedItems, so that whatever they set off already finds
        // the data loaded.
        isDataLoaded = true;
        OnFreeChestTimeUpdated.Raise();
        CheckOwnedItems();
    }

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(new ShopLocalSaveData
    {
        firstPackIsOffered = FirstPackIsOffered,
        currentRotatingPack = new()
        {
            productId = RotatingPromotionItem.ProductId, expireDate = RotatingPromotionExpireDate, duration = RotatingPromotionItemDuration, isPurchased = rotatingPromotionPack.IsPurchased,
        },
        iapSelection = WireJson.ToNode(saveIapSelection)!.AsObject(),
        characterPackRuneColors = CharacterPackRuneColors,
    });

    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject)
    {
        var saved = saveDataObject.To<ShopLocalSaveData>()!;
        FirstPackIsOffered = saved.firstPackIsOffered;
        if (saved.currentRotatingPack is { } pack)
        {
            // An unknown product leaves the current pack in place, yet the check and the event
            // below still run. A beginner pack without an expiry date starts from
            // BeginnerPackDuration; any other keeps its saved duration, date and bought state.
            if (FindItem(pack.productId) is { } item)
                rotatingPromotionPack = item.ProductId == BEGINNER_PACK_ID && pack.expireDate == null
                    ? new(item, BeginnerPackDuration) : new(item, pack.duration, pack.expireDate, pack.isPurchased);
            NewItemPackEffectIsTriggered = !CheckCurrentRotatingPromoPack();
            OnRotatingPromotionUpdated.Raise();
        }
        // The values stay JSON nodes: after a load, readers of saveIapSelection meet JsonNode
        // objects and not the types once put in.
        if (saved.iapSelection != null) saveIapSelection = saved.iapSelection.ToDictionary(static s => s.Key, static s => (object?)s.Value);
        if (saved.characterPackRuneColors is not { } colors) return;
        // A save of version 315 is still converted, one of 316 isn't. Converting cuts the
        // CharacterPack prefix off a key and keeps the rest; a key without it passes unchanged.
        CharacterPackRuneColors = versionNumber > VersionWithProductKeys ? colors
            : colors.ToDictionary(static c => c.Key.StartsWith(ProductSettings.CharacterPack, StringComparison.Ordinal) ? c.Key[ProductSettings.CharacterPack.Length..] : c.Key, static c => c.Value);
    }

    void ILocalSaveDataHandler.ClearSaveData() { }
}
