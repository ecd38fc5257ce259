namespace Trovanites.Robot;

/// What a player does with his orbs.
enum Hands
{
    /// Leaves them in his lap.
    None,
    /// Taps every orb and every ultimate at once.
    Hasty,
    /// Taps the longest chain every few seconds, sees to the levels now and then, and buys no charms.
    Ordinary,
    /// Waits for the longest chains, and with ultimates for bosses.
    Patient,
}
