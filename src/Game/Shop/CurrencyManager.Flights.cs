namespace Trovanites.Game;

/// What is on its way, or waits on a show, is done once: when its time comes, or at once when the game ends before.
partial class CurrencyManager
{
    readonly List<Action> flights = [];

    /// Call the answer on arrival.
    public Action TakeOff(Action pay)
    {
        flights.Add(pay);
        return () =>
        {
            if (flights.Remove(pay)) pay();
        };
    }

    /// False when nothing was on its way.
    public bool LandAll()
    {
        if (flights.Count == 0) return false;
        while (flights.Count > 0)
        {
            var pay = flights[0];
            flights.RemoveAt(0);
            pay();
        }
        return true;
    }
}
