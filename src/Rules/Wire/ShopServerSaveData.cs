/*
 * Carries the shop's state for one player: daily offers and purchases, VIP standing, subscriptions
 * and promotions. Subscriptions must be looked up through `KeyOf`, since their keys differ from
 * the product ids.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Rules;

public sealed class ShopServerSaveData
{
    public sealed class Subscription
    {
        public string transactionId = "";
        public DateTime expiry;

        /// Under which a product stands in `subscriptions`.
        public static string KeyOf(string productId) => productId.Replace('.', '_');
    }

    public sealed class PromoPackData
    {
        public string productId = "";
        /// <summary>
        /// In hours, fractions included: 1.5 is 90 minutes.
        /// </summary>
        public float[] durationsInHours = [];
    }

    public sealed class Promotion
    {
        public string id = "", productId = "";
        public DateTime showDate, openDate, closeDate;
        /// <summary>
        /// Null when there is no such date, as opposed to the fixed dates above.
        /// </summary>
        public DateTime? joinDate, endDate;
        /// In hours.
        public int duration;
        public int buyLimit;
        /// <summary>
        /// Raw JSON, or null.
        /// </summary>
        public JsonObject? shopItem;
    }

    public DateTime lastFreeChest, dailyDate;
    /// <summary>
    /// Null differs from an empty array, while `dailyPurchased` starts as an empty list.
    /// </summary>
    public DailyDeal[]? dailyItems;
    public List<int> dailyPurchased = [];
    public int vipLevel, vipPoints;
    /// By product id, with "_" for ".".
    public Dictionary<string, Subscription>? subscriptions;
    public PromoPackData? rotatingPackData;
    public float beginnerPackDuration;
    public List<Promotion> promotions = [];
}
