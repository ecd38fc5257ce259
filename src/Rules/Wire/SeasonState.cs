namespace Trovanites.Rules;

/// What the player has of a season. Each answer tells it anew, so that nobody has to add up.
public sealed class SeasonState
{
    /// Of the season's shop.
    public string id = "";
    public int currency;
    public List<int> rewards = [];
    /// What spins have won of it, by their requests, until saves are known to name them.
    public Dictionary<string, int> unsaved = [];
    /// How often the currency has changed: answers may overtake each other.
    public int changes;
}
