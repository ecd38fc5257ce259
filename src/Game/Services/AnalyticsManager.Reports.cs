/*
 * Puts several values together into one event name and sends it through TrackDesignEvent, with
 * business events carrying the price as a rounded number of cents. SetCustomId and
 * TrackCrystalPurchased share the mark IsCrystalPurchasedThisSession: a purchase sets it, a new id
 * clears it.
 */
namespace Trovanites.Game;

/// Reports that are put together from several values.
partial class AnalyticsManager
{
    const string USER_SUFFIX_GLOBAL = "G";

    public void StartGame()
    {
        TrackDesignEvent($"Start Game on {Content.Game.VersionCode}");
        // Sends the faults held during loading after the start event, and ends their collection.
        LoadingFaults.Current.WriteDown();
    }

    public void SetCustomId(string userId)
    {
        IsCrystalPurchasedThisSession = false;
        TrackDesignEvent($"User:{userId}-{USER_SUFFIX_GLOBAL}");
    }

    /// Who fights, and who fights beside whom. Places may be empty.
    public static void TrackHeroesSelection(HeroSettings?[] heroes)
    {
        HeroSettings[] team = [.. heroes.OfType<HeroSettings>()];
        for (int i = 0; i < team.Length; i++)
        {
            TrackDesignEvent("Trovanites:Used:" + team[i].StringTableKey, 1);
            // Looks only at later places, so four heroes make six pairs, without repeats.
            foreach (var other in team[(i + 1)..])
            {
                // Sorting by HeroId gives heroes 7 and 3 the same event name as heroes 3 and 7.
                bool isFirst = team[i].HeroId < other.HeroId;
                TrackDesignEvent($"Trovanites:AllyPair:{(isFirst ? team[i] : other).StringTableKey}-{(isFirst ? other : team[i]).StringTableKey}", 1);
            }
        }
    }

    /// <summary>
    /// Blessing 1 is written as B, directly followed by its name.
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

    /// With the price in cents.
    public static void TrackBusinessEvent(double price, string currencyCode, string itemType, string itemId, PopUpCartType cartType) =>
        TrackDesignEvent($"Business:{cartType}:{itemType}:{itemId}:{currencyCode}", Math.Round(price * 100, MidpointRounding.AwayFromZero));
}
