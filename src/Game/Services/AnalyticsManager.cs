/*
 * Accepts reports of stages reached, crystals spent and dust won or spent, and does nothing with
 * them: the bodies are empty, so a call has no effect. ResourceItemType tells what an amount was
 * for.
 */
namespace Trovanites.Game;

public sealed partial class AnalyticsManager : MonoSingleton<AnalyticsManager>
{
    /// What gems and dust are won and spent on.
    public enum ResourceItemType
    {
        IAP, DailyDeal, Charm, Chest, Special, DailyQuest, Koi, Transcend, Milestone, Reset, Relic, Event, MaskCraft, MaskReroll, MaskEnhance, MaskDisenchant,
        SlotMachine, CrystalShrineEvent, SeasonalEvent,
    }

    public void TrackStageReached(int stageReached) { }
    public static void TrackCrystalSink(ResourceItemType itemType, string itemId, float amount) { }
    public static void TrackDustSource(ResourceItemType itemType, string itemId, float amount) { }
    public static void TrackDustSink(ResourceItemType itemType, string itemId, float amount) { }
}
