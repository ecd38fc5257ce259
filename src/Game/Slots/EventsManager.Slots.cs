namespace Trovanites.Game;

/// The season's currency, and the results of the event's slot machine.
partial class EventsManager
{
    /// As the server has told last.
    readonly ByEvent<SeasonState> toldSeasons = [];
    SeasonState ToldSeason => toldSeasons.Of(EventCode.PickUpShop);

    /// Without what spins have won whose answer is still to come: if it never does, the next start takes that back.
    int ReceivedCurrency => ToldSeason.currency - ToldSeason.unsaved.Sum(static s => PlayerManager.Instance.HasReceipt(s.Key) ? 0 : s.Value);
    /// The server counts at once what the machine has still to hand over, and takes the price of rewards whose answers were lost.
    public int EventCurrency => ReceivedCurrency - EventSlotDatas.Sum(CurrencyOf) - EventIapSlotDatas.Sum(CurrencyOf) + LostRewards.Sum(id => GetPickUpShopData(id)!.Cost);
    /// Won on a slot machine and not yet handed over.
    public int InventoryEventCurrency { get => PresentSeason.inventoryEventCurrency; private set => PresentSeason.inventoryEventCurrency = value; }

    /// Free results come back at `SlotResetTime`; bought ones are shown first. The indices tell how many were revealed.
    public List<SlotReturnData> EventSlotDatas { get => PresentSeason.eventSlotDatas; private set => PresentSeason.eventSlotDatas = value; }
    public List<SlotReturnData> EventIapSlotDatas { get => PresentSeason.eventIapSlotDatas; private set => PresentSeason.eventIapSlotDatas = value; }
    public int EventSlotIndex { get => PresentSeason.eventSlotIndex; private set => PresentSeason.eventSlotIndex = (ushort)value; }
    public int EventIapSlotIndex { get => PresentSeason.eventIapSlotIndex; private set => PresentSeason.eventIapSlotIndex = (ushort)value; }
    public DateTime SlotResetTime { get; private set; }

    public event Action? OnEventCurrencyUpdated, OnInventoryEventCurrencyUpdated;

    public void TakeIn(SeasonState told)
    {
        if (told.id != GetEvent(EventCode.PickUpShop)?.Id || told.changes < ToldSeason.changes) return;
        (ToldSeason.id, ToldSeason.rewards, ToldSeason.unsaved, ToldSeason.changes) = (told.id, told.rewards, told.unsaved, told.changes);
        if (told.currency != ToldSeason.currency) AddEventCurrency(told.currency - ToldSeason.currency);
    }

    public void AddEventCurrency(int num)
    {
        ToldSeason.currency += num;
        TellCurrency();
    }

    void TellCurrency()
    {
        CheckPickUpNotification();
        OnEventCurrencyUpdated.Raise();
    }

    public void AddInventoryEventCurrency(int num)
    {
        InventoryEventCurrency += num;
        OnInventoryEventCurrencyUpdated.Raise();
    }

    /// Without a reset time they are bought ones.
    public void SetEventSlotDatas(IEnumerable<SlotReturnData> slots, DateTime? resetTime)
    {
        if (resetTime is { } reset) (EventSlotDatas, EventSlotIndex, SlotResetTime) = ([.. slots], 0, reset);
        else (EventIapSlotDatas, EventIapSlotIndex) = ([.. slots], 0);
    }

    public void AddEventSlotIndex(int num, bool isIap)
    {
        if (isIap) EventIapSlotIndex += num;
        else EventSlotIndex += num;
    }

    public void ClearEventSlotDatas()
    {
        EventSlotDatas = [];
        EventIapSlotDatas = [];
        EventSlotIndex = EventIapSlotIndex = InventoryEventCurrency = 0;
        TellCurrency();
    }

    /// The gold of the result on show is on its way, and a save made now has it.
    public bool IsEventSlotPaid { get => PresentSeason.isSlotPaid; set => PresentSeason.isSlotPaid = value; }

    /// Those whose spin has begun. The last one is on show.
    public IEnumerable<SlotReturnData> StartedEventSlots => EventSlotDatas.Take(EventSlotIndex).Concat(EventIapSlotDatas.Take(EventIapSlotIndex));

    /// The next result; bought ones come first.
    public SlotReturnData? TakeEventSlot()
    {
        bool isBought = EventIapSlotDatas.HasIndex(EventIapSlotIndex);
        if (!isBought && !EventSlotDatas.HasIndex(EventSlotIndex)) return null;
        var next = isBought ? EventIapSlotDatas[EventIapSlotIndex] : EventSlotDatas[EventSlotIndex];
        AddEventSlotIndex(1, isBought);
        IsEventSlotPaid = false;
        return next;
    }

    /// After a start in the middle of it: the last result can be won once more.
    public void HideEventSlotDatas()
    {
        SlotReturnData[] started = [.. StartedEventSlots];
        AddInventoryEventCurrency(started.SkipLast(1).Sum(CurrencyOf) - InventoryEventCurrency);
        if (!IsEventSlotPaid || started.Length == 0) return;
        IsEventSlotPaid = false;
        PlayerManager.Instance.AddGold(PlayerManager.Instance.GetCurrentStageMonsterGold() * -started[^1].rewardDataList.Sum(static r => r.gold));
    }

    /// The day's pick-ups are used up, and what that brings is still to come.
    public bool OwesFinishedSpins => CheckIsEventActive(EventCode.PickUp) && DailyPickUp < 1 && Now < DailyPickUpResetTime && saved.finishedSpinsTaken != DailyPickUpResetTime;

    static int CurrencyOf(SlotReturnData result) => result.rewardDataList.Sum(static r => r.eventCurrency);

    /// The day's free spins, or those for its last pick-up.
    public void ClaimPickUpSlot(int spins, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.ClaimPickUpSlot(GetEvent(EventCode.PickUp)?.Id ?? "", spins, ShopManager.Instance.IsSubscriptionActive, ServerManager.Book<EventSlotReturnData>(answer =>
        {
            SetEventSlotDatas(answer.slotResults, answer.resetTime);
            if (spins > 1) FinishedSpinsTaken();
            GameManager.Instance.SaveGame(true);
        }, result =>
        {
            if (spins > 1 && result.status == PlayerActionStatus.ACTION_INVALID) FinishedSpinsTaken();
            callback.Raise(result);
        }));

    /// With the machine open a new day may have begun. Its own are still to come.
    void FinishedSpinsTaken()
    {
        if (DailyPickUp < 1) saved.finishedSpinsTaken = DailyPickUpResetTime;
    }

    public void BuyPickUpSlots(long gem, Action<ServerManager.PlayerActionResult>? callback) =>
        ServerManager.Instance.BuyPickUpSlots(GetEvent(EventCode.PickUp)?.Id ?? "", gem, ShopManager.Instance.IsSubscriptionActive, ServerManager.Book<List<SlotReturnData>>(bought =>
        {
            PlayerManager.Instance.AddGem(-gem);
            SetEventSlotDatas(bought, null);
            AnalyticsManager.TrackCrystalSink(AnalyticsManager.ResourceItemType.Event, "SlotXMAS20", gem);
            AnalyticsManager.TrackDesignEvent("SeasonalEvent:XMAS20:BuySlot");
            GameManager.Instance.SaveGame(true);
        }, callback));
}
