/*
 * Builds the reports that need several values: the start of a game, the player's id, the chosen
 * team, blessings, skins and purchases. Names are joined with colons and go out through
 * TrackDesignEvent, while ids and purchases go to both Analytics and Attribution, in an
 * Outside.Ask call of their own for either service. TrackCrystalPurchased sets
 * IsCrystalPurchasedThisSession, which TrackCrystalSink later uses up and SetCustomId clears.
 */
namespace Trovanites.Game;

/// Reports that are put together from several values.
partial class AnalyticsManager
{
    const string USER_SUFFIX_GLOBAL = "G";
    const int CriticalFrameRate = 20;

    /// <summary>
    /// Reports are switched on before WriteDown hands over the faults held since loading. WriteDown
    /// also ends the listening of LoadingFaults, so later errors are left to the started service.
    /// </summary>
    public void StartGame()
    {
        Outside.Ask(static () => Analytics.StartReports(CriticalFrameRate));
        TrackErrorEvent(LogType.Log, $"Start Game on {Content.Game.VersionNumber} ({Content.Game.VersionCode})");
        LoadingFaults.Current.WriteDown();
    }

    public static void TrackErrorEvent(LogType type, string message) => Outside.Ask(() => Analytics.AddErrorEvent(SeverityOf(type), message));

    /// <summary>
    /// Plain log lines and asserts both end up as Info.
    /// </summary>
    internal static ErrorSeverity SeverityOf(LogType type) => type switch
    {
        LogType.Exception => ErrorSeverity.Critical,
        LogType.Error => ErrorSeverity.Error,
        LogType.Warning => ErrorSeverity.Warning,
        _ => ErrorSeverity.Info,
    };

    public void SetCustomId(string userId)
    {
        // A spend under the new id must not count as following a purchase made before it.
        IsCrystalPurchasedThisSession = false;
        // User 42 becomes 42-G for both services. With another suffix, known players would look
        // like new ones.
        string customId = $"{userId}-{USER_SUFFIX_GLOBAL}";
        Outside.Ask(() => Analytics.SetCustomId(customId));
        Outside.Ask(() => Attribution.SetCustomerUserId(customId));
    }

    /// Who fights, and who fights beside whom. Places may be empty.
    public static void TrackHeroesSelection(HeroSettings?[] heroes)
    {
        HeroSettings[] team = [.. heroes.OfType<HeroSettings>()];
        for (int i = 0; i < team.Length; i++)
        {
            TrackDesignEvent("Trovanites:Used:" + team[i].StringTableKey, 1);
            // Pairs a hero just with those after it, so three heroes give three pairs and no pair
            // comes twice.
            foreach (var other in team[(i + 1)..])
            {
                // The lower HeroId is named first, so that the same two heroes share one event
                // name whatever places they stand in.
                bool isFirst = team[i].HeroId < other.HeroId;
                TrackDesignEvent($"Trovanites:AllyPair:{(isFirst ? team[i] : other).StringTableKey}-{(isFirst ? other : team[i]).StringTableKey}", 1);
            }
        }
    }

    /// <summary>
    /// The index becomes a letter right before the name: 0 gives A, 2 gives C.
    /// </summary>
    public static void TrackGodBlessingsChosen(string godName, int blessingIndex, string analyticsName) =>
        TrackDesignEvent($"Guardian:{godName}:Blessing:{(char)('A' + blessingIndex)}{analyticsName}");

    public static void TrackSeasonalEventMaskSkin(HeroSettings hero, int maskSkinIndex, string eventName) =>
        TrackDesignEvent($"SeasonalEvent:{eventName}:GetMaskMorph:{hero.GetCosmeticMaskSkinAnalyticName(maskSkinIndex)}");

    public void TrackCrystalPurchased(string productId)
    {
        IsCrystalPurchasedThisSession = true;
        TrackDesignEvent("IAP:Crystals:" + productId);
    }

    public static void TrackIAP(ShopManager.IAPShopItem item, IAPVerifiedProduct? purchase, string cartType) =>
        TrackBusinessEvent(item.Price, item.CurrencyCode, item.AnalyticsItemType, item.ProductId, cartType, purchase);

    /// A first month may be free or cost less.
    public static void TrackSubscription(ShopManager.SubscriptionShopItem item, IAPVerifiedProduct? purchase, string cartType)
    {
        // An introductory price has a currency field of its own, so the two are taken together.
        // Without any info the pattern doesn't match and the regular price is reported.
        if (item.GetInfo() is { IsFreeTrial: true } or { IsIntroductoryPricePeriod: true })
            TrackBusinessEvent(item.IntroductoryPrice, item.IntroductoryCurrencyCode, item.AnalyticsItemType, item.ProductId, cartType, purchase);
        else TrackIAP(item, purchase, cartType);
    }

    /// With the price in cents. Only what the store has a receipt for counts.
    public static void TrackBusinessEvent(double price, string currencyCode, string itemType, string itemId, string cartType, IAPVerifiedProduct? purchase)
    {
        if (purchase == null) return;
        // A price such as 19.99 times 100 can land just below 1999 in binary, and a bare cast
        // would cut it to 1998. Attribution below gets the unrounded price.
        int cents = (int)Math.Round(price * 100, MidpointRounding.AwayFromZero);
        Outside.Ask(() => Analytics.AddBusinessEvent(currencyCode, cents, itemType, itemId, cartType, purchase));
        Outside.Ask(() => Attribution.ReportPurchase(purchase, price, currencyCode));
    }
}
