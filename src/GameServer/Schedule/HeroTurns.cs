namespace Trovanites.GameServer;

/// Whose birthday or pack an occurrence is: the unlocked heroes take turns, and a choice once shown stays.
static class HeroTurns
{
    const int Kept = 8;

    public static int Of(PlayerRow player, string kind, string id, IReadOnlyList<int> unlocked)
    {
        var turns = player.heroTurns;
        if (turns.FirstOrDefault(t => t.Id == id) is { } known) return known.Hero;
        int last = turns.LastOrDefault(t => t.Kind == kind)?.Hero ?? -1;
        int[] ordered = [.. unlocked.Order()];
        int next = ordered.FirstOrDefault(h => h > last, ordered[0]);
        player.heroTurns = [.. turns.TakeLast(Kept - 1), new(kind, id, next)];
        return next;
    }
}

sealed record HeroTurn(string Kind, string Id, int Hero);
