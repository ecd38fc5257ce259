namespace Trovanites.Game;

/// The season's currency, and the results of the event's slot machine.
partial class EventsManager
{
    public int EventCurrency { get; private set; }
    /// Won on a slot machine and not yet handed over.
    public int InventoryEventCurrency { get; private set; }

    public event Action? OnEventCurrencyUpdated, OnInventoryEventCurrencyUpdated;

    public void AddEventCurrency(int num)
    {
        EventCurrency += num;
        OnEventCurrencyUpdated.Raise();
    }

    public void AddInventoryEventCurrency(int num)
    {
        InventoryEventCurrency += num;
        OnInventoryEventCurrencyUpdated.Raise();
    }
}
