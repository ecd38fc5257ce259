namespace Trovanites.Game;

/// The season's currency, and the results of the event's slot machine.
partial class EventsManager
{
    public int EventCurrency { get; private set; }
    /// Won on a slot machine and not yet handed over.
    public int InventoryEventCurrency { get; private set; }

    /// Free results come back at `SlotResetTime`; bought ones are shown first. The indices tell how many were revealed.
    public List<SlotReturnData> EventSlotDatas { get; private set; } = [];
    public List<SlotReturnData> EventIapSlotDatas { get; private set; } = [];
    public int EventSlotIndex { get; private set; }
    public int EventIapSlotIndex { get; private set; }
    public DateTime SlotResetTime { get; private set; }

    public event Action? OnEventCurrencyUpdated, OnInventoryEventCurrencyUpdated;

    public void AddEventCurrency(int num)
    {
        EventCurrency += num;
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
    }

    /// Takes back what the last revealed result granted: the machine opens again and grants it anew.
    public void HideEventSlotDatas()
    {
        bool isIap = EventIapSlotDatas.Count > 0 && EventIapSlotIndex > 0;
        var (results, index) = isIap ? (EventIapSlotDatas, EventIapSlotIndex) : (EventSlotDatas, EventSlotIndex);
        if (results.HasIndex(index - 1)) foreach (var reward in results[index - 1].rewardDataList) TakeBack(reward);
        if (InventoryEventCurrency > 0) AddEventCurrency(-InventoryEventCurrency);
    }

    void TakeBack(SlotRewardReturnData reward)
    {
        if (reward.eventCurrency > 0)
        {
            AddInventoryEventCurrency(-reward.eventCurrency);
            AddEventCurrency(-reward.eventCurrency);
        }
        if (reward.gold > 0) PlayerManager.Instance.AddGold(-PlayerManager.Instance.GetCurrentStageMonsterGold() * reward.gold);
    }
}
