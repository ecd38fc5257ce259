namespace Trovanites.Game;

/// A pot that gives back twice what it is given, tier after tier.
partial class EventsManager
{
    public GemPotEventData? GemPotData => GetEvent(EventCode.GemPot)?.GetData<GemPotEventData>();
    /// The next one to fill. After the last it is their number.
    public int GemPotTier { get; private set; }

    public void UpdateGemPotTier(int tier) => GemPotTier = tier;

    /// The gems are back, doubled, with the answer.
    public void FillGemPot(long gem, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.UpdateGemPotEvent(GetEvent(EventCode.GemPot)!.Id, gem, ServerManager.Book<int>(nextTier =>
        {
            AnalyticsManager.TrackCrystalSource(AnalyticsManager.ResourceItemType.CrystalShrineEvent, $"CrystalShrineTier{GemPotTier}", gem);
            UpdateGemPotTier(nextTier);
            PlayerManager.Instance.AddGem(GemPotEventData.PayoutOf(gem) - gem);
        }, callback));
}
