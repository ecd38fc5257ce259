namespace Trovanites.Game;

/// What is on its way, or waits on a show, is done once: when its time comes, or at once when the game ends before.
partial class CurrencyManager
{
    readonly List<(Action Pay, Action<PlayerLocalSaveData>? Save)> flights = [];

    /// Call the answer on arrival. `save` adds to a save made meanwhile what only the device knows of.
    public Action TakeOff(Action pay, Action<PlayerLocalSaveData>? save = null)
    {
        flights.Add((pay, save));
        return () =>
        {
            int index = flights.FindIndex(f => f.Pay == pay);
            if (index < 0) return;
            flights.RemoveAt(index);
            pay();
        };
    }

    public void SaveFlights(PlayerLocalSaveData saved)
    {
        foreach (var flight in flights) flight.Save?.Invoke(saved);
    }

    /// False when nothing was on its way.
    public bool LandAll()
    {
        if (flights.Count == 0) return false;
        while (flights.Count > 0)
        {
            var (pay, _) = flights[0];
            flights.RemoveAt(0);
            pay();
        }
        return true;
    }
}
