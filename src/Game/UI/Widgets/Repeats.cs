namespace Trovanites.Game;

/// What a button makes of clicks that follow the first one in its place without a rest.
public enum Repeats
{
    /// A double click is one, and what the first has opened or switched stays so. Only what also repeats while it is held counts each.
    Ignored,
    /// For levels, arrows and whatever else is clicked on and on.
    Counted,
    /// From one orb to the next.
    Orbs,
    /// From one window that closes, or one reward that is taken, to the next.
    WayOut,
}
