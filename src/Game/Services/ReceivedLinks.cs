namespace Trovanites.Game;

/// The links that opened the game, for the services that read them. Anybody may have written one.
static class ReceivedLinks
{
    sealed class Waiting { public readonly List<string> Links = []; }

    public const string TrackedValue = "?deep_link_value=";

    /// The oldest. Tracked ones belong to a campaign.
    public static string? Take(bool isTracked)
    {
        var waiting = GameEngine.Current.Single<Waiting>().Links;
        while (GameEngine.Current.Host.TakeLink() is { } received) waiting.Add(received);
        for (int i = 0; i < waiting.Count; i++)
        {
            string link = waiting[i];
            if (link.Contains(TrackedValue) != isTracked) continue;
            waiting.RemoveAt(i);
            return link;
        }
        return null;
    }
}
