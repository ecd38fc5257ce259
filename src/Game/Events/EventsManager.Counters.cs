namespace Trovanites.Game;

/// What the player has reached in running events.
partial class EventsManager
{
    public int DailyPickUp { get; private set; } = Content.Events.PickUps.PerDay;
    public DateTime DailyPickUpResetTime { get; private set; }
    /// Today's pick-ups that come with a video.
    public List<int> DailyAdsDropSet { get; private set; } = [];
    /// The shop's button tells when the next reward can be paid.
    public int PickUpNotifyCost { get => PresentSeason.pickUpNotifyCost; private set => PresentSeason.pickUpNotifyCost = value; }
    public bool PickUpNotify { get => PresentSeason.pickUpNotify; private set => PresentSeason.pickUpNotify = value; }
    public PickUpShopEventData? PickUpShopData { get; private set; }
    /// The trader of the first pick-up event has been sent on.
    public bool TriggerFirstEventTrader { get; set; }
    public DateTime? OrbFeverNextAvailableTime { get => saved.orbFeverNextAvailableTime; private set => saved.orbFeverNextAvailableTime = value; }
    /// The rail opens the tournament's window after the first fever.
    public bool OrbTournamentNewJoined { get; set; }
    /// When the birthday's gift was last taken. It comes back at midnight.
    public DateTime? EventGiftClaimedTime { get => PresentGift.eventGiftClaimedTime; private set => PresentGift.eventGiftClaimedTime = value; }

    public void CheckPickUpNotification()
    {
        if (PickUpNotify && EventCurrency >= PickUpNotifyCost) HUDUIManager.Instance.GetEventButton(EventCode.PickUpShop)?.ToggleNotification(true);
    }

    public void ClaimEventCurrency(EventCurrencyReturnData claimed) =>
        (DailyPickUp, DailyPickUpResetTime, DailyAdsDropSet) = (claimed.dailyPickUp, claimed.dailyPickUpResetTime, [.. claimed.dailyAdsDropSet]);

    /// They come back at midnight, as on the server.
    public void RefreshPickUps()
    {
        if (Now < DailyPickUpResetTime) return;
        var day = Content.Events.PickUps;
        (DailyPickUp, DailyPickUpResetTime, DailyAdsDropSet) = (day.PerDay, Now.Date.AddDays(1), [.. day.AdsDropSet]);
    }

    public void RemoveDailyAdsDropSet(int index) => DailyAdsDropSet.Remove(index);

    void TakeInPickUps(EventsServerSaveData answer)
    {
        (DailyPickUp, DailyPickUpResetTime, SlotResetTime) = (answer.dailyPickUp, answer.dailyPickUpResetTime, answer.slotResetTime);
        if (answer.dailyAdsDropSet != null) DailyAdsDropSet = [.. answer.dailyAdsDropSet];
    }

    public void InitPickUpShopEventData()
    {
        if (GetEvent(EventCode.PickUpShop) is { } shop) PickUpShopData = shop.GetData<PickUpShopEventData>();
    }

    public PickUpShopRewardData? GetPickUpShopData(int id)
    {
        if (PickUpShopData == null) InitPickUpShopEventData();
        return PickUpShopData?.PickUpRewards.FirstOrDefault(r => r.Id == id);
    }

    public bool AllPickUpRewardIsClaimed() => PickUpShopData is { } shop && PickUpReward.Count >= shop.PickUpRewards.Length;

    /// Begins the pause until the next orb fever, or ends it.
    public void SetOrbFeverNextAvailableTime(bool resetToNull)
    {
        if (GetEvent(EventCode.OrbTournament) is not { } tournament) return;
        bool isRunning = CheckIsEventOpen(EventCode.OrbTournament) || CheckIsEventActive(EventCode.OrbTournament);
        OrbFeverNextAvailableTime = isRunning && !resetToNull ? Now.AddMinutes(tournament.GetData<OrbTournamentEventData>()!.OrbFever.CooldownMinutes) : null;
        GameManager.Instance.SaveGame(false);
    }

    /// Ends the pause for gems. The save tells that it was paid for.
    public void BuyOrbFever(int price, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.SpendGemsForClientReward("OrbFever", price, ServerManager.Book<SpendGemReturnData>(paid =>
        {
            OrbFeverNextAvailableTime = null;
            EventTournamentManager.Instance.AddGemSpent(paid.gemCost);
            PlayerManager.Instance.PayForSavedGoods(paid.gemCost);
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Event, "OrbRoyaleCooldown", paid.gemCost);
        }, callback));

    public void ResetEventGiftClaimedTime() => EventGiftClaimedTime = Now;
    public double GetEventGiftCountdown() => EventGiftClaimedTime is { } taken ? (taken.Date.AddDays(1) - Now).TotalSeconds : 0;

    void RemindOfGift()
    {
        if (CheckIsEventActive(EventCode.HeroBirthday)
            && HUDUIManager.Instance.GetEventButton(EventCode.HeroBirthday) is { NotificationIsActive: false } button && GetEventGiftCountdown() <= 0)
            button.ToggleNotification(true);
    }

    public SeasonalEventSetting CurrentSeasonalEventSetting => Content.Events.SeasonOf(GetEvent(EventCode.PickUpShop)?.OpenDate ?? Now);
}
