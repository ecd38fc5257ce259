namespace Trovanites.Robot;

/// Counts the heroes who fall.
sealed class Falls
{
    const double Memory = 600;
    const int Many = 3;

    readonly Queue<double> remembered = [];
    int lying;

    public int Count { get; private set; }
    /// So many of late that a player wants his heroes to endure more.
    public bool Hurt => remembered.Count > Many;

    public void Step(double now)
    {
        int dead = HeroesManager.Instance.Heroes.Count(static h => h.CurrentState == Character.State.Dead);
        for (; lying < dead; lying++)
        {
            Count++;
            remembered.Enqueue(now);
        }
        lying = dead;
        while (remembered.TryPeek(out double first) && first < now - Memory) remembered.Dequeue();
    }
}
