/*
 * Turns what happens in the game into named events and passes them to Analytics and Attribution
 * through Outside.Ask. TrackDesignEvent is the common way for free-form names, and
 * TrackResourceEvent for crystals and dust. What must not be reported twice is remembered in sent,
 * which travels with the save once Load has registered this object as a handler. The mark
 * IsCrystalPurchasedThisSession isn't part of that data and lives in memory.
 */
using System.Text.Json.Nodes;

namespace Trovanites.Game;

/// Every report of what players do goes through here.
public sealed partial class AnalyticsManager : MonoSingleton<AnalyticsManager>, ILocalSaveDataHandler
{
    /// <summary>
    /// Saved games hold the data under this key, so another key would lose what was marked as sent.
    /// </summary>
    internal const string SAVEKEY = "ANALYTICS";

    /// What gems and dust are won and spent on.
    public enum ResourceItemType
    {
        /// <summary>
        /// The names themselves are sent as text, so renaming a member splits its reports in two.
        /// </summary>
        IAP, DailyDeal, Charm, Chest, Special, DailyQuest, Koi, Transcend, Milestone, Reset, Relic, Event, MaskCraft, MaskReroll, MaskEnhance, MaskDisenchant,
        SlotMachine, CrystalShrineEvent, SeasonalEvent,
    }

    public enum ResourceFlowType { Source, Sink }
    public enum ResourceCurrency { Crystal, Dust }
    public enum PlayerJoinSegment { EarlyAccess, Preregistered, Others }
    /// <summary>
    /// These are kept in the save through uniqueTracked. Renaming or renumbering them can make an
    /// old mark stand for nothing or for another event.
    /// </summary>
    public enum UniqueEvents { EmpressPromoShown = 1, EmpressPromoBought, SeasonalEventStarted }

    internal sealed class AnalyticsLocalSaveData
    {
        public HashSet<UniqueEvents> uniqueTracked = [];
        /// <summary>
        /// Index of the next amount in VIP_POINT_TRACKER_AMOUNT that hasn't been reported; 4 means
        /// that all four have been.
        /// </summary>
        public int vipPointTrackerIndex;
    }

    /// <summary>
    /// Must stay ascending. The save holds an index into it, so an amount put in between would
    /// shift the milestones of existing players.
    /// </summary>
    static readonly int[] VIP_POINT_TRACKER_AMOUNT = [20, 100, 2000, 12000];

    AnalyticsLocalSaveData sent = new();

    /// Gems were bought and none spent since.
    public bool IsCrystalPurchasedThisSession { get; set; }

    public void Load() => SaveSystem.Instance.RegisterSaveDataHandler(SAVEKEY, this);

    JsonNode? ILocalSaveDataHandler.GetSaveData() => WireJson.ToNode(sent);
    void ILocalSaveDataHandler.LoadSaveData(int versionNumber, JsonNode saveDataObject) => sent = saveDataObject.To<AnalyticsLocalSaveData>()!;
    /// <summary>
    /// Clearing leaves sent as it is, so its marks are still there and go into the next save.
    /// </summary>
    void ILocalSaveDataHandler.ClearSaveData() { }

    public static void TrackDesignEvent(string eventName, double? value = null) => Outside.Ask(() => Analytics.AddDesignEvent(eventName, value));

    public void TrackNewGame() => TrackDesignEvent("NewGame");
    public void TrackTutorialCompleted(string name) => TrackDesignEvent("Tutorial:" + name);
    public void TrackStageReached(int stageReached) => Outside.Ask(() => Analytics.AddProgressionEvent(stageReached));
    public void TrackAdShown(string placement) => TrackDesignEvent($"Ads:{placement}:Shown");

    public void TrackAdWatched(string placement)
    {
        TrackDesignEvent($"Ads:{placement}:Watched");
        Outside.Ask(() => Attribution.Track("af_ad_view", "af_adrev_ad_type", placement));
    }

    /// <summary>
    /// Others gets the dimension but no event. EarlyAccess also sends segment_earlyaccess, lowered
    /// without regard to the language of the device.
    /// </summary>
    public static void SetPlayerJoinSegment(PlayerJoinSegment segment)
    {
        Outside.Ask(() => Analytics.SetDimension(segment.ToString()));
        if (segment != PlayerJoinSegment.Others) TrackDesignEvent("segment_" + segment.ToString().ToLowerInvariant());
    }

    public static void TrackCrystalSource(ResourceItemType itemType, string itemId, float amount) =>
        TrackResourceEvent(ResourceFlowType.Source, ResourceCurrency.Crystal, itemType, itemId, amount);

    public static void TrackCrystalSink(ResourceItemType itemType, string itemId, float amount)
    {
        TrackResourceEvent(ResourceFlowType.Sink, ResourceCurrency.Crystal, itemType, itemId, amount);
        // Also returns when there is no living manager, since null doesn't match the inner
        // pattern.
        if (Living is not { IsCrystalPurchasedThisSession: true }) return;
        // Cleared with the first spend, so that later ones send the resource event alone until
        // crystals are bought again.
        Instance.IsCrystalPurchasedThisSession = false;
        TrackDesignEvent($"FirstCrystalSinkAfterPurchase:{itemType}:{itemId}");
    }

    public static void TrackDustSource(ResourceItemType itemType, string itemId, float amount) =>
        TrackResourceEvent(ResourceFlowType.Source, ResourceCurrency.Dust, itemType, itemId, amount);
    public static void TrackDustSink(ResourceItemType itemType, string itemId, float amount) =>
        TrackResourceEvent(ResourceFlowType.Sink, ResourceCurrency.Dust, itemType, itemId, amount);

    static void TrackResourceEvent(ResourceFlowType flow, ResourceCurrency currency, ResourceItemType itemType, string itemId, float amount) =>
        Outside.Ask(() => Analytics.AddResourceEvent(flow, currency, amount, itemType.ToString(), itemId));

    public bool CheckIsUniqueDesignEventTracked(UniqueEvents uniqueEvent) => sent.uniqueTracked.Contains(uniqueEvent);

    /// Once per player.
    public void TrackUniqueDesignEvent(UniqueEvents uniqueEvent)
    {
        if (CheckIsUniqueDesignEventTracked(uniqueEvent)) return;
        // Marked in memory here; it outlasts the program only when the save is written afterwards.
        sent.uniqueTracked.Add(uniqueEvent);
        TrackDesignEvent(uniqueEvent switch
        {
            UniqueEvents.EmpressPromoShown => "Promo:Empress:Shown",
            UniqueEvents.EmpressPromoBought => "Promo:Empress:Bought",
            _ => $"SeasonalEvent:{EVENT_SEASON_ANALYTICS}:Started",
        });
    }

    /// <summary>
    /// Reports one milestone per call at most. With 150 points and nothing reported yet, the first
    /// call sends vip_point_20 and the second vip_point_100; a third sends nothing, as 150 is below
    /// 2000.
    /// </summary>
    public void TrackVipPoints(int points)
    {
        // HasIndex comes first, because after the last milestone the index points past the end of
        // the array.
        if (!VIP_POINT_TRACKER_AMOUNT.HasIndex(sent.vipPointTrackerIndex) || points < VIP_POINT_TRACKER_AMOUNT[sent.vipPointTrackerIndex]) return;
        int milestone = VIP_POINT_TRACKER_AMOUNT[sent.vipPointTrackerIndex++];
        Outside.Ask(() => Attribution.Track("vip_point_" + milestone));
    }
}
