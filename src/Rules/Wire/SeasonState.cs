namespace Trovanites.Rules;

/// What the player has of a season. Each answer tells it anew, so that nobody has to add up.
public sealed class SeasonState
{
    /// Of the season's shop.
    public string id = "";
    public int currency;
    public List<int> rewards = [];
    /// How often the currency has changed: answers may overtake each other.
    public int changes;
}
